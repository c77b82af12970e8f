import { fights } from '../../core/fights';
import { GameConfig } from '../../core/gameConfig';
import { running } from '../../core/running';
import { tutorial } from '../../core/tutorial';
import { D3Cfg } from '../../d3/core/d3Cfg';
import { D3Const } from '../../d3/core/d3Const';
import type { MonsterGroupStruct } from '../../data/config/monsterGroups';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import type { ResExpedDropsMsg } from '../../protocol/expedition';
import type { SglDropMsgInfo } from '../../protocol/itemRecords';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { BaseFightAdapter, letAct, letDragonsEnter } from '../entry/baseFightAdapter';
import { GameCenter } from '../entry/gameCenter';
import { DisplayEffect } from '../entry/godPlacing';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { FightObjectTagHook, type ShowRecord } from '../records';
import { CopyUtil } from '../zone/copyUtil';
import { EndType } from '../zone/endRecord';
import { makeEnemy, standInFormation } from '../zone/enemyTeam';
import { giveStartingAnger, giveStuckBonus, splitIntoPiles, teachBosses } from './bossBonuses';
import { HookBossFight, RoundResult } from './hookBossFight';
import { HookChallenge } from './hookChallenge';
import { HookDataCtrl } from './hookDataCtrl';
import { HookFightHelper } from './hookFightHelper';
import { reloadGodWithChooseDatas } from './hookGods';
import { Phase, setPhaseFlags } from './hookPhases';

/** Milliseconds from a round's start until its bosses appear. */
const BOSS_DELAY = 500;
const USUAL_FIGHT_PAGE = 0;

/** The rounds of a boss challenge, from the entry of the first troop until the last is decided. */
export abstract class HookRounds extends HookChallenge {
  override readonly m_hookBossFight: HookBossFight = new HookBossFight(this);
  /** The challenge is decided, and can't be left any more. */
  m_lockLeaveBtn = false;
  /** One for each round that was fought. */
  m_records: ShowRecord[][] = [];
  m_isBossRoundFirstMonster = false;
  /** Those of this round, the fallen too. */
  m_bossList: Player3D[] = [];
  m_thisRoundLoadBossNum = 0;
  /** The gods of this round have entered. */
  m_onStandardInitFSMOver = false;

  private m_bossDrop: readonly SglDropMsgInfo[] | null = null;
  /** The round's bosses stand, and wait for the gods. */
  private areBossesWaiting = false;

  abstract _onFightFinish(isWon: boolean): void;

  get zoneId(): number {
    return this.m_resEnterSglZoneMsg?.zoneModelId ?? 0;
  }

  /** While a boss may be left or skipped. */
  get isBossUndecided(): boolean {
    return this.m_fightingBoss && !this.m_lockLeaveBtn;
  }

  getNowRoundGod() {
    return this.m_hookBossFight.m_godTeams[this.m_nowBossRound - 1] ?? [];
  }

  getNowBossGroup(): string {
    return this.m_bossConfig?.q_mon_info ?? '';
  }

  // the start

  protected override _nowToFightBoss(drops: ResExpedDropsMsg, zoneId: number) {
    const { page } = fightScreen;
    fightScreen.effects.deleteHookTips();
    this.talk.hush();
    this.m_bossDrop = drops.allDropinfosList[0]?.monDropList ?? null;
    this.camera.setTestFightAddCamera();
    this.m_nowWave = 1;
    this.m_fightingBoss = this.m_isBossRoundFirstMonster = true;
    setPhaseFlags(this, Phase.boss);
    this.stopPlayerUpdate = false;
    this.enterRoundGods();

    GameCenter.displayFight = this;
    running.process.changeState(GameConfig.StateBattleTemp);
    fights.mainPage?.OpenFightPage(USUAL_FIGHT_PAGE);
    this._setAutoFight();
    const stage = this.m_expeditionStageCfgForBoss;
    page.setCopyName('', stage ? D3Cfg.getStageName(stage) : '');
    page.showEnterFightEffect(this.bars.collectGodInfo());
    page.setZoneModelId(zoneId);
    page.setExpedSkipBtnShow(true);

    this.m_records = [];
    this.getFightRecordManager().clear();
    this.beginRound();
    tutorial.guide?.checkEnterExpedFightGuide();
    this.m_hookBossFight.m_fightResult = [];
    this.m_hookBossFight.markRound();
  }

  /** The troop of the round, and the dragons with it. */
  enterRoundGods() {
    this.restartFight();
    this.skillLimits.clearTeamSkillLimt(TEAM_MY);
    this.skillLimits.clearTeamSkillLimt(TEAM_ENEMY);
    this.m_onStandardInitFSMOver = this.areBossesWaiting = this.m_lockLeaveBtn = false;
    reloadGodWithChooseDatas(this, this.getNowRoundGod(), DisplayEffect.inTurn, this.m_nowBossRound - 1);
    letDragonsEnter(this);
    fightScreen.page.dragonSkill.showAll();
    this.getDragonFightManager().onBeginFight();
    clock.clear(this, this.makeRoundBosses);
    clock.clear(this, this.refreshRound);
  }

  beginRound() {
    this.countdown.beginUILimitTime(D3Cfg.getHookLimitTime());
    this.clearField();
    this.getFightDieManager().clear();
    HookFightHelper.recoverHp(this);
    HookFightHelper.resetSp(this);
    this.bars.updateUIMsg();
    this._initSpOnBossFight();
    this.refreshBossRound();
  }

  protected override _setAutoFight() {
    const stageId = this.m_expeditionStageCfgForBoss?.q_stageId ?? 0;
    if (CopyUtil.hideAutoFightOnHook(stageId)) GameCenter.setAutoUseBigSkill(false, lang('1300'));
    else if (HookDataCtrl.Instance.isChallengeBossStopAutoChapter(stageId))
      GameCenter.setAutoUseBigSkill(false);
    // the switch stays as it is, but an earlier stage's lock goes
    else GameCenter.setAutoUseBigSkill(GameCenter.autoUseBigSkill);
  }

  _initSpOnBossFight() {
    const stage = this.m_expeditionStageCfgForBoss;
    if (stage) giveStartingAnger(this.fightersOf(TEAM_MY, true), stage);
  }

  override addHookBossAttr(gods: readonly Player3D[]) {
    this.addHookBossAttrImpl(gods, services.data.ExpeditonNode.getData());
  }

  addHookBossAttrImpl(gods: readonly Player3D[], stage: { stagnateTime: number } | undefined) {
    if (this.m_bossConfig) giveStuckBonus(gods, this.m_bossConfig, stage?.stagnateTime ?? 0);
  }

  // the bosses

  refreshBossRound() {
    clock.once(BOSS_DELAY, this, this.makeRoundBosses);
  }

  makeBossList(ids: readonly number[], { level, copyID }: MonsterGroupStruct) {
    const places = CopyUtil.monsterIDListToMonsterIDPos(ids);
    const bosses = places.flatMap(({ id, pos }) => {
      const boss = makeEnemy(this, id, level, copyID);
      if (!boss) return [];
      boss.teamPos = pos;
      boss.getFightData().fightObjectTag = Object.assign(new FightObjectTagHook(), { fromBossFight: true });
      return boss;
    });
    if (this.rules.team2ElementTroop) BaseFightAdapter.handleGodElementAttr(bosses);
    const made = bosses.map(boss => boss.getMonsterCfg()?.q_id ?? 0);
    // the page names the first who comes
    for (const boss of bosses.toSorted((a, b) => Number(b.isBoss) - Number(a.isBoss))) {
      this.addPlayer(boss);
      this.onRefreshMonster(boss);
      this._onMakeBoss(made, boss);
    }
  }

  _onMakeBoss(ids: readonly number[], boss: Player3D) {
    this.m_bossList.push(boss);
    this.m_thisRoundLoadBossNum++;
    this.areBossesWaiting = this.m_bossList.length === ids.length;
    standInFormation(boss, D3Const.ENEMY_BEGIN_X, D3Const.ENEMY_BEGIN_Z_16, true);
    if (this.areBossesWaiting) this.bars.countHpMaxTeam2();
    this.tryInitBossSkill();
  }

  override onRefreshMonster(monster: Player3D) {
    if (this.m_isBossRoundFirstMonster && this.m_fightingBoss) {
      this.m_isBossRoundFirstMonster = false;
      fightScreen.page.setEnemyName(monster.getMonsterCfg()?.q_name ?? '');
      tutorial.guide?.onHookBossRefresh();
    }
    super.onRefreshMonster(monster);
  }

  override onStandardInitFSM() {
    if (--this.m_openEntries > 0) return;
    this.m_onStandardInitFSMOver = true;
    if (this.m_fightingBoss) this.tryInitBossSkill();
    else this.openings.handleGodSkillAfterBeginFight();
  }

  /** The round begins when both sides are there, whichever comes second. */
  tryInitBossSkill() {
    if (!this.m_onStandardInitFSMOver || !this.areBossesWaiting || this.m_checkedFightOver) return;
    this.areBossesWaiting = false;
    this.addEnemySkill();
    this.bars.countElementDataToUI();
    this.hallows.beginAddHallowTime();
    letAct(this.m_bossList);
    this.openings.handleGodSkillAfterBeginFight();
  }

  addEnemySkill() {
    teachBosses(this.m_bossList, this.m_bossConfig);
  }

  override _clearMonster() {
    super._clearMonster();
    // the fallen are in no team any more
    for (const boss of this.m_bossList.splice(0)) boss.onDelete();
    this.m_thisRoundLoadBossNum = 0;
  }

  /** What the server has promised falls once in a challenge. */
  override _randomDropForBoss(): SglDropMsgInfo[] {
    const drops = this.m_bossDrop;
    this.m_bossDrop = null;
    return drops?.length ? splitIntoPiles(drops) : this._randomDrop(1);
  }

  // the end of a round

  /** If both sides fall at once, the round is lost. */
  override checkFightOver() {
    super.checkFightOver();
    if (!this.m_fightingBoss || this.m_checkedFightOver || !this.m_bossList.length) return;
    const teams = this.getPlayerManager().teamIDArray;
    if (teams.length < 2) this.next(teams);
  }

  override onUILimitTimeOver() {
    if (!this.m_checkedFightOver) this.next([TEAM_ENEMY]);
  }

  next(teamsLeft: readonly number[]) {
    if (teamsLeft[0] === TEAM_MY) this.onWin();
    else if (this.m_fightingBoss) this.onLose();
  }

  onWin() {
    if (!this.m_fightingBoss) return;
    this.haltRound();
    this.m_hookBossFight.onWinForFightingBoss();
  }

  /** Nobody fights on, and nothing ends the round a second time. */
  protected haltRound() {
    clock.clear(this, this.makeRoundBosses);
    this.onFightOver();
  }

  protected cancelClosing() {
    this.m_hookBossFight.stop();
    clock.clear(this, this._checkFightOverFinish);
  }

  override onDelete() {
    if (this.isDeleted) return;
    this.m_hookBossFight.onDelete();
    for (const boss of this.m_bossList.splice(0)) boss.onDelete();
    super.onDelete();
  }

  private makeRoundBosses() {
    this.m_hookBossFight.innerRefreshRoundBoss(this.getNowBossGroup());
  }

  private onLose() {
    this.haltRound();
    this.m_lockLeaveBtn = true;
    this.m_hookBossFight.markRound(RoundResult.lost);
    CopyUtil.sendRemainGodMsg(this.zoneId, this.gods.getAliveGodLongIDs(), this, EndType.other);
    this.reports.sendFightEndCheckInfo(this.zoneId);
    this.camera.setHookFightAddCamera();
    this.countdown.stopUILimitTime();
    setPhaseFlags(this, Phase.idle);
    this.m_records.push(this.reports.buildInjureRecord());
    this.bars.stopUIMsg();
    clock.once(D3Const.OVER_FIGHT_DELAY, this, this._checkFightOverFinish);
  }

  private _checkFightOverFinish() {
    this._onFightFinish(false);
  }
}
