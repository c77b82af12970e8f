import { D3Const } from '../../../d3/core/d3Const';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { D3ProtoManager } from '../../../data/config/d3ProtoManager';
import { ChapterRule, TsrProtoMgr, type TsrStage } from '../../../data/config/voyage/tsrProtoMgr';
import type { Health } from '../../../data/troops/health';
import type { EndPanelMsg } from '../../../data/zoneFights/endPanels';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import type { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { TEAM_ENEMY, TEAM_MY } from '../../constants';
import { BaseFightAdapter, letAct } from '../../entry/baseFightAdapter';
import type { Player3D } from '../../fighter/player3D';
import { fightScreen } from '../../ports';
import { CopyFight } from '../../zone/copyFight';
import { CopyUtil } from '../../zone/copyUtil';
import { EndType } from '../../zone/endRecord';
import { restoreHealth } from '../../zone/savedHealth';
import { OverRoadFightUtil as Rules } from './overRoadFightUtil';
import { OverRoadStarCounter } from './overRoadStarCounter';

export interface OverRoadInfo {
  stage: TsrStage;
  seconds: number;
  /** What the chapter has left of the gods, and the stage of its monsters, by their place from 1 on. */
  savedGods: readonly SglZoneAbilityBean[];
  enemyHealth(place: number): Health;
}

const ROAD_PAGE = 73;
const DEFEATED = 1;
/** Milliseconds after which the player goes on without the server's word. */
const RESULT_PATIENCE = 10_000;

/** A stage of the transcend road, under its chapter's rule. Both sides take their wounds into the next fight. */
export class OverRoadFight extends CopyFight {
  private info!: OverRoadInfo;
  /** Tells the server how the fight has ended, as long as that is not answered. */
  private report: (() => void) | null = null;

  setCopyInfo(info: OverRoadInfo) {
    this.info = info;
  }

  get chapter() {
    return TsrProtoMgr.Instance.getMainCfg(this.info.stage.q_chapter);
  }

  /** Without a row it is empty ground. */
  loadMap(mapId: number | undefined) {
    const map = D3ProtoManager.Instance.getQMapbaseProto(mapId);
    if (map) fightScreen.page.setCopyName(map.mapName, '');
    this.initSceneWithMapData(map);
    if (map) this.beginAtBirthPoint(map);
  }

  override beginFight() {
    if (this.isDeleted || this.m_checkedFightOver) return;
    const gods = this.fightersOf(TEAM_MY);
    this.applyRule(gods);
    Rules.setPlayersHp(gods, this.info.savedGods);
    this.loadEnemies();
    this.countHpMaxTeam1();
    this.countHpMaxTeam2();
    this.setFightMaxHpCount(1);
    this.updateGodInfo(false);
    this.startUpdateUIHp();
    this.beginUILimitTime(this.info.seconds);
    this.m_cancelInitGodSkill = true;
    super.beginFight();
    fightScreen.page.dragonSkill.showAll();
    // a stage without monsters
    this.checkFightOver();
  }

  override onStandardInitFSM() {
    if (this.m_checkedFightOver) return;
    letAct(this.fightersOf(TEAM_ENEMY));
    this.handleGodSkillAfterBeginFight();
  }

  override onPeopleDie(fighter: Player3D) {
    super.onPeopleDie(fighter);
    const { isPetBB, isPhantom } = fighter.getFightData();
    if (this.chapter && !isPetBB && !isPhantom) Rules.handleSceneType4(this, fighter, this.chapter);
    this.checkFightOver();
  }

  /** If both sides fall at once, the fight is lost. */
  override checkFightOver() {
    const teams = this.getPlayerManager()?.teamIDArray ?? [];
    if (teams.length < 2) this.end(teams[0] === TEAM_MY ? EndType.won : EndType.other);
  }

  override onUILimitTimeOver() {
    this.end(EndType.other);
  }

  /** Who leaves has lost, and keeps his wounds. */
  override onBtnLeaveImpl() {
    this.end(EndType.left);
  }

  override onSocketClosed() {
    super.onSocketClosed();
    clock.clear(this, this.giveUp);
  }

  override onReconnect() {
    super.onReconnect();
    this.report?.();
  }

  private applyRule(gods: readonly Player3D[]) {
    const { chapter } = this;
    if (chapter?.q_type === ChapterRule.weakerByUse) Rules.handleAttrReduce(gods, chapter);
    if (chapter?.q_type === ChapterRule.evenCrit) Rules.handleAttrCrit(gods);
    if (chapter?.q_type === ChapterRule.weakerByElements) Rules.handleAttrReduceType5(gods, chapter);
  }

  private loadEnemies() {
    const { stage, enemyHealth } = this.info;
    const round = CopyUtil.tMonInfoToMap(stage.q_mon_info).get(1);
    if (!round) return;
    const ids = CopyUtil.configToList(CopyUtil.groupTextOf(round));
    const living = ids.map((id, i) => (enemyHealth(i + 1).hp > 0 ? id : 0));
    const { ENEMY_BEGIN_X: x, ENEMY_BEGIN_Z: z } = D3Const;
    const monsters = CopyUtil.loadTeam2(this, living, round.level, round.copyID, x, z, true);
    if (this.team2ElementTroop) BaseFightAdapter.handleGodElementAttr(monsters);
    for (const monster of monsters) restoreHealth(monster, enemyHealth(monster.teamPos));
    const leader = CopyUtil.getBossCfgFromIDList(ids) ?? monsters[0]?.getMonsterCfg();
    fightScreen.page.setEnemyName(leader?.q_name ?? '');
  }

  private end(how: number) {
    if (this.m_checkedFightOver || this.isDeleted) return;
    this.m_checkedFightOver = true;
    this._isWin = how === EndType.won;
    const { inputs } = OverRoadStarCounter.exit(this, this.info.stage);
    const met = inputs.filter(({ finish }) => finish).map(({ config }) => config.q_key);
    this.stopUILimitTime();
    CopyUtil.sendRemainGodMsg(this.zoneModelId, this.getAliveGodLongIDs(), this, how);
    this.sendFightEndCheckInfoOnCopy();

    const node = services.data.transcendRoad;
    const show = (panel: EndPanelMsg) => this.showResult(panel, how === EndType.left);
    this.report = () => {
      clock.once(RESULT_PATIENCE, this, this.giveUp);
      Rules.uploadGodHpInfo(this);
      if (this._isWin) node.reqTranscendWinFB(this.zoneModelId, met, show);
      else node.reqTranscendFailFB(DEFEATED, show);
    };
    this.report();
    this.onFightOver();
  }

  private showResult(panel: EndPanelMsg, hasLeft: boolean) {
    if (this.isDeleted) return;
    this.report = null;
    clock.clear(this, this.giveUp);
    const { results } = fightScreen;
    const result = results.getWarResultVO(CopyTypeName.copyTsr, panel, this.buildInjureRecord(), null);
    if (result) results.openWarResult(result, () => results.openPage(ROAD_PAGE), hasLeft);
  }

  private giveUp() {
    this.delayFightOver(true, 0);
    fightScreen.results.openPage(ROAD_PAGE);
  }
}
