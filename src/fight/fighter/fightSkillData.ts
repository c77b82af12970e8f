import { JQ_Map } from '../../framework/jqMap';
import type { FlyItemSword } from '../missiles/hoveringItems';
import type { TimeStatus } from './timeStatus';

const byId = <V = number>() => new JQ_Map<number, V>();

/** What skills remember about a fighter. Maps are keyed by skill unless they say otherwise. */
export class FightSkillData {
  extraAtkEventSectorRadiusMap = byId();
  /** By buff. */
  extraBuffTimeMap = byId();
  extraPhantomNumMap = byId();
  fixedBulletNumMap = byId();
  fixedBulletPenetrateCountMap = byId();
  fixedBulletMaxDistanceMap = byId();
  extraBulletPenetrateCountMap = byId();
  extraBulletPenetrateMaxCountMap = byId();
  fixedTotemTimeMap = byId();
  fixedSkillRateMap = byId();
  fiexdSkillValueMap = byId();
  fiexdSkillBuffIDMap = byId();
  fiexdSkillRatioMap = byId();
  sureCritSkillMap = byId();
  fixedSkillLimitTargetLenMap = byId();
  bulletEffectChangeMap = byId();
  meiDuShaBigSkillInjureMap = byId();
  /** The factor of a heal, of 10000, by the number of heals before it. */
  cureDecreaseMap = byId();

  /** The fighter's attacks get through seals. */
  ignoreSeal = false;
  extraDebuffTimerPer = 0;
  extraDebuffCutHpPer = 0;
  extraBeDebuffCutHpPer = 0;
  /** So many heals count in full; each later one is multiplied by `cureDecreasePer` once more. */
  cureDecreaseProtectCount = 5;
  cureDecreasePer = 5000;
  cureDecreaseCount = 0;
  /** Debuffs still to be ignored. */
  immuneDeBuffCount = 0;
  listForEmitterTargetPosRandomSp1: number[] = [];
  timeStatusList: TimeStatus[] = [];
  extraTotemTimeWithTeamJob = 0;
  limit93Value = -1;
  limit109Value = 500;
  limit104Value = 500;

  // single heroes, each field named after the hero and the skill that it serves; lists of targets hold their ids
  nvwaSp2RandomResult = 1;
  shanDeNvWangBigTargetList: number[] = [];
  shanDeNvWangSp1Tag = 0;
  xiaoTianQuanParam1 = 0;
  xiaoTianQuanParam2 = 0;
  xiaoTianQuanParam3 = 0;
  xiaoTianQuanSp2TargetList: number[] = [];
  wuzetianBounceBulletExtraLife = 0;
  wuzetianMiWuBullet = 0;
  suoerLeiYunCount = 0;
  lingfudaozhangFeiJian = 0;
  lingfudaozhangFeiJianAngle = 0;
  /** They are deleted with the fighter. */
  lingfudaozhangSwordList: FlyItemSword[] = [];
  yanQingSp3TargetList: number[] = [];
  qiuBiTeJinJianTargetList: number[] = [];
  qbtInjureDelayEnable = false;
  qbtInjureDelayNumber = 0;
  qbtInjureDelayPercent = 5000;
  qbtInjureDelayCutPercent = 1000;
  qbtQianJianTargetCount = 1;
  haiLaBoomExtraInjure = 0;
  aklsBeInjureCounterEnable = false;
  aklsBeInjureCounter = 0;
  aklsBeInjureSaveValue = 0;
  aklsSuckBloodTag = 0;
  luxifaHeiLongCount = 0;
  jiabailieSp1BuffTime = 0;
  luolanReliveCount = 0;
  niemoxisiIgnoreInjureCount = 0;
  niemoxisiMiWuIgnoreInjureCount = 0;
  yasewangBigSkillTag = 0;
}
