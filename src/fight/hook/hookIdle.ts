import { playSound, SoundType } from '../../core/soundType';
import { D3Const } from '../../d3/core/d3Const';
import { D3WXCache } from '../../d3/res/d3WXCache';
import { point3 } from '../../d3/ui/stageCamera';
import { ExpeditionProtoManager2, type Stage } from '../../data/config/campaignTables';
import { CopyAllProtoManager } from '../../data/config/copyAllProtoManager';
import { D3ProtoManager } from '../../data/config/d3ProtoManager';
import type { MonsterGroupStruct } from '../../data/config/monsterGroups';
import type { q_expedition_mon_build, q_hook_mon_build } from '../../data/config/monsterTables';
import type { Row } from '../../data/config/table';
import type { q_sglzone_cfg } from '../../data/config/zoneTables';
import { askServer } from '../../framework/askServer';
import { H5Console } from '../../framework/h5Console';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { SECOND } from '../../framework/utils/durations';
import { clock } from '../../platform/clock';
import { gameScreen } from '../../platform/screen';
import { ReqExpedGetStageIdMsg, ResExpedGetStageIdMsg } from '../../protocol/expedition';
import { SglDropMsgInfo } from '../../protocol/itemRecords';
import { BaseFight } from '../base/baseFight';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { DropFuncParam } from '../field/dropItemManager';
import { EVERYBODY } from '../field/whoCounts';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { CopyUtil } from '../zone/copyUtil';
import { HookFightHelper } from './hookFightHelper';
import { dropPendingContinue, hookStatics, NextFight } from './hookPhases';
import { IdleTalk } from './idleTalk';
import { type MonsterPoint, ReplenishMonsterOperator } from './replenishMonsterOperator';

export type BossBuild = Row<typeof q_expedition_mon_build>;

export const NO_STAGE = -1;
const FIRST_STAGE = 10001;
/** The first stage goes to and fro between two points; a global value names those of all others. */
const FIRST_STAGE_POINTS = ['5002', '5005'];
const MONSTER_POINTS = 1400002;
const STOCK_OF_A_KIND = 6;
const MOST_MONSTERS = 10;
const DROP_GROUP = 1;
/** Milliseconds until the next pack comes, unless the gods have just come back. */
const REFRESH_DELAY = 600;
/** Seconds of an empty field: from when on it is logged, and when a pack is sent for. */
const WATCHDOG = { logAfter: 3, refreshAt: 7 };
/** The share of their hit points that gods on the road get back in a second, and milliseconds for which they lie dead. */
const RECOVERY = 0.1;
const REVIVAL_DELAY = 3000;
const HALF_DESIGN_WIDTH = 360;

const tables = D3ProtoManager.Instance;

/**
 * The idle fight on the road: pack after pack, for ever. `HookFight` is one class, written in layers by topic: this
 * one, `HookStages`, `HookChallenge`, `HookRounds`. Only `HookFight` is ever made.
 */
export abstract class HookIdle extends BaseFight {
  m_begined = false;
  /** The stage of the road, and the wave of it that comes next. */
  m_nowCopy = 1;
  m_nowWave = 1;
  m_config: Row<typeof q_hook_mon_build> | undefined;
  m_zoneCfg: Row<typeof q_sglzone_cfg> | undefined;

  /** From a boss' first round until the return to the road. */
  m_fightingBoss = false;
  /** The stage of the next boss. */
  m_bossCopy = 1;
  m_expeditionStageCfgForBoss: Stage | undefined;
  /** On the road that of the road's stage, for the monsters' account level. */
  m_bossConfig: BossBuild | undefined;
  m_maxHookWave = 0;
  m_nowHookWave = 0;

  /** What the drops of 30 seconds add up to. They only show: the server counts the gains. */
  m_goldIn30 = 100;
  m_crystalIn30 = 100;
  m_allKill = 1;
  /** In seconds. */
  m_hookRunTime = 1;
  /** Entries of gods that aren't over. The last of them counts. */
  m_openEntries = 0;

  protected _replenishMonsterOperator: ReplenishMonsterOperator | null = null;
  /** 0 for the usual. */
  protected _refreshMonsterDelay = 0;
  protected readonly talk: IdleTalk = new IdleTalk(this, () => this.isShow && !this.m_fightingBoss);
  private m_needDropItem = false;
  private readonly m_d3Pos = point3();
  private readonly m_outPos = point3();
  private m_fixCount = 0;
  private m_isPos1 = true;

  abstract onHookFightBoss(goToNext?: boolean): void;
  abstract addHookBossAttr(gods: readonly Player3D[]): void;
  protected abstract _setAutoFight(): void;
  protected abstract _randomDropForBoss(): SglDropMsgInfo[];

  constructor() {
    super();
    this.reports.counts = fighter => !this.isOfOtherPhase(fighter);
  }

  getConfig() {
    return this.m_config;
  }

  setInfo(stageId: number, wave: number, _value: number) {
    this.setStage(stageId, wave);
    const map = tables.getQMapbaseProto(this.m_config?.q_map);
    if (map) D3WXCache.writeHookMapResUrlToCache(map.modelId);
    this.scene.initSceneWithMapData(map);
    if (map) this.scene.beginAtBirthPoint(map);
    this._getNewStage();
    clock.loop(SECOND, this, this.addHookRunTime);
  }

  _getNewStage() {
    askServer(
      this,
      new ReqExpedGetStageIdMsg(),
      ResExpedGetStageIdMsg,
      ({ nStageId, nHookStageId, nLeftTime }) => {
        this.m_bossCopy = nStageId;
        this.m_bossConfig = tables.getExpeditionMonBuildProto(nHookStageId);
        if (nStageId === NO_STAGE) {
          this.m_maxHookWave = this.m_nowHookWave = 0;
          return;
        }
        this.m_expeditionStageCfgForBoss = ExpeditionProtoManager2.Instance.GetStageById(nStageId);
        this._setAutoFight();
        this.m_nowHookWave = Math.max(this.m_maxHookWave - Math.max(nLeftTime, 0), 0);
      },
    );
  }

  override beginFight() {
    if (this.isDeleted) return;
    this.m_begined = true;
    this._replenishMonsterOperator = new ReplenishMonsterOperator(this);
    this.autoRecoverHp();
    clock.loop(SECOND, this, this._autoFixBug);
    if (!CopyUtil.isPlayerSayEnd()) this._autoSay();
    const { x, y, z } = this.scene.getMainCharBeginPos();
    this.camera.cameraLookPos(x, y, z, true);
    this.delayToRefresh();
    this.takePendingContinue();
    this.rules.m_cancelInitGodSkill = true;
    super.beginFight();
  }

  override onDelete() {
    if (this.isDeleted) return;
    MsgDispatcher.Instance.removeNetListenOnce(this);
    this._replenishMonsterOperator?.clear();
    this.talk.onDelete();
    super.onDelete();
  }

  // packs

  delayToRefresh() {
    clock.once(this._refreshMonsterDelay || REFRESH_DELAY, this, this.refreshRound);
    this._refreshMonsterDelay = 0;
  }

  /** After the last wave the first comes again. */
  refreshRound() {
    if (this.m_fightingBoss) return;
    const monsterInfo = this.m_config?.q_mon_info ?? '';
    this.innerRefreshRound(monsterInfo);
    this.m_nowWave = CopyUtil.tMonInfoToMap(monsterInfo).get(this.m_nowWave + 1) ? this.m_nowWave + 1 : 1;
  }

  innerRefreshRound(monsterInfo: string) {
    const wave = CopyUtil.tMonInfoToMap(monsterInfo).get(this.m_nowWave);
    if (!wave) return;
    const group = CopyUtil.groupTextOf(wave);
    this.bars.setFightMaxHpCount(1);
    this.bars.m_lockShowEnemyMaxHp = true;
    this.makeMonsterList(CopyUtil.configToList(group), wave);
    this.prepareDrop(CopyUtil.configToMonsterNum(group));
  }

  makeMonsterList(ids: readonly number[], { level, copyID }: MonsterGroupStruct) {
    const replenisher = this._replenishMonsterOperator;
    this.getPlayer3DPreparer().prepareMonsterIDList(ids, level, copyID, STOCK_OF_A_KIND);
    replenisher?.setMonsterIDList(CopyUtil.monsterIDListToMonsterIDPos(ids), level, copyID);
    replenisher?.setCanUsePreparer(true);
    replenisher?.replenishMonsterInPointList(MOST_MONSTERS, this.getMonsterPosList());
  }

  getMonsterPosList(): MonsterPoint[][] {
    const text =
      this.m_nowCopy === FIRST_STAGE
        ? FIRST_STAGE_POINTS[this.m_isPos1 ? 0 : 1]
        : services.globalValue(MONSTER_POINTS);
    this.m_isPos1 = !this.m_isPos1;
    return CopyUtil.tMonPosToListList(text).map(ids => ids.flatMap(id => tables.getMapMonPosProto(id) ?? []));
  }

  override onRefreshMonster(monster: Player3D) {
    this.bars.m_lockShowEnemyMaxHp = false;
    monster.setAccountLevelMonster(this.m_bossConfig?.q_level ?? 0);
    super.onRefreshMonster(monster);
  }

  /** Whatever has gone wrong, the road is not empty for long. */
  _autoFixBug() {
    if (this.m_fightingBoss) return;
    if (this.isDeleted) clock.clear(this, this._autoFixBug);
    else if (this.getPlayerManager().hasTeam(TEAM_ENEMY)) this.m_fixCount = 0;
    else if (++this.m_fixCount >= WATCHDOG.refreshAt) {
      this.m_fixCount = 0;
      this.delayToRefresh();
    }
    if (this.m_fixCount > WATCHDOG.logAfter)
      H5Console.log(`The road has been empty for ${this.m_fixCount} seconds`);
  }

  _clearMonster() {
    if (this.isDeleted) return;
    const fighters = this.getPlayerManager();
    for (const enemy of fighters.getAllTeamPlayer(TEAM_ENEMY, EVERYBODY)) {
      if (!this.m_fightingBoss && tagOf(enemy)) this.saveMonster(enemy);
      else fighters.deletePlayer(enemy);
    }
  }

  /** Pets and phantoms aren't kept: they end with their own kind. */
  saveMonster(monster: Player3D) {
    if (tagOf(monster)) this._replenishMonsterOperator?.saveMonster(monster);
  }

  // deaths

  override onPeopleDie(fighter: Player3D) {
    if (fighter.isSaved || this.isOfOtherPhase(fighter)) return;
    super.onPeopleDie(fighter);
    if (fighter.teamID === TEAM_MY) this.handleTeam1Die(fighter);
    const hasThrownGold = fighter.teamID === TEAM_ENEMY && this.handleTeam2Die(fighter);
    if (hasThrownGold && !fightScreen.mainPage.mainCityIsInContainer())
      clock.frameOnce(1, this, this.playGoldSound);
    this.checkFightOver();
  }

  /** On the road nobody stays dead. */
  handleTeam1Die(god: Player3D) {
    if (this.m_fightingBoss || god.isPhantom() || god.isPetBB()) return;
    clock.once(REVIVAL_DELAY, this, () => {
      if (!god.isDeleted && god.isDie()) HookFightHelper.revive(god);
    });
  }

  /** Tells whether gold was thrown, as it is for every second monster of the road. */
  handleTeam2Die(monster: Player3D): boolean {
    const throwsGold = !this.m_fightingBoss && this.m_needDropItem;
    if (throwsGold) this.throwGold(monster);
    this.m_needDropItem = !this.m_needDropItem;
    if (tagOf(monster)) this.dropAt(monster);
    if (this.m_fightingBoss) this.removePlayer(monster);
    else this.saveMonster(monster);
    this.m_allKill++;
    return throwsGold;
  }

  override checkFightOver() {
    if (!this.m_fightingBoss && !this.fightersOf(TEAM_ENEMY).length) this.delayToRefresh();
  }

  // drops

  prepareDrop(monsterCount: number) {
    const drops = this.getDropItemManager();
    drops.setDropItemInfo(this.m_fightingBoss ? this._randomDropForBoss() : this._randomDrop(1), DROP_GROUP);
    drops.prepareDrop(monsterCount, DROP_GROUP);
  }

  /** So many piles of gold, and then as many of experience. */
  _randomDrop(count: number): SglDropMsgInfo[] {
    const piles = (modelId: number, in30: number) =>
      Array.from(
        { length: count },
        () => new SglDropMsgInfo({ modelId, num: Math.round(in30 / this.getKillIn30()) }),
      );
    return [
      ...piles(D3Const.itemIDGold, this.m_goldIn30),
      ...piles(D3Const.itemIDGodExp, this.m_crystalIn30),
    ];
  }

  getKillIn30(): number {
    return (30 * this.m_allKill) / this.m_hookRunTime;
  }

  // for the layers above

  protected setStage(stageId: number, wave: number) {
    this.m_nowCopy = stageId;
    this.m_nowWave = wave;
    this.m_config = tables.getHookMonBuildProto(stageId);
    this.m_zoneCfg = CopyAllProtoManager.Instance.getSglzone_Cfg_Proto(0);
    if (!this.m_zoneCfg) H5Console.error('Severe warning: q_sglzone_cfg has no row 0');
  }

  protected takePendingContinue() {
    if (!hookStatics.autoFightBossOnce) return;
    const goToNext = hookStatics.enterFightState === NextFight.nextStage;
    dropPendingContinue();
    this.onHookFightBoss(goToNext);
  }

  private addHookRunTime() {
    this.m_hookRunTime++;
  }

  private _autoSay() {
    this.talk.start();
  }

  private autoRecoverHp() {
    clock.loop(SECOND, this, () => {
      if (this.m_fightingBoss) return;
      for (const god of this.fightersOf(TEAM_MY)) {
        god.setHp(Math.min(god.getHp() + Math.ceil(RECOVERY * god.getHpMax()), god.getHpMax()));
      }
    });
  }

  private isOfOtherPhase(fighter: Player3D | null): boolean {
    const tag = fighter?.teamID === TEAM_ENEMY ? tagOf(fighter) : null;
    return !!tag && tag.fromBossFight !== this.m_fightingBoss;
  }

  private throwGold(monster: Player3D) {
    if (!this.isShow) return;
    const camera = this.camera._camera;
    if (camera && !camera.destroyed) {
      this.m_d3Pos.x = monster.getX();
      this.m_d3Pos.z = monster.getZ();
      camera.project(this.m_d3Pos, this.m_outPos);
    }
    const { stageWidth, stageHeight, canvasWidth, canvasHeight } = gameScreen.fit;
    const x = (this.m_outPos.x * stageWidth) / canvasWidth - (stageWidth / 2 - HALF_DESIGN_WIDTH);
    fightScreen.effects.player2DUIGoldEffect(x, (this.m_outPos.y * stageHeight) / canvasHeight);
  }

  private playGoldSound() {
    playSound(SoundType.GOLD);
  }

  /** What the road gives flies to the box, what a boss leaves to the leader. */
  private dropAt(monster: Player3D) {
    const [x, z] = [monster.getX(), monster.getZ()];
    const how = { showMapItem: this.isShow, flyToUI: !this.m_fightingBoss };
    this.getDropItemManager().drop(new DropFuncParam({ dropGroup: DROP_GROUP, x, z, ...how }));
  }
}

const tagOf = (fighter: Player3D) => fighter.getFightData().fightObjectTag;
