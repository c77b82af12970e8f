/*
 * Runs one fight in two phases, the endless road and the boss of its stage, and leaves most of the
 * work to parts that hold this object and reach one another through it. setInfo picks stage and
 * map and asks for the next boss; beginFight comes later, once the scene is there, and sets
 * m_begined, for which boss calls, reselection of gods and the catch-up wait. After that
 * m_fightingBoss steers the callbacks: deaths go to packs and drops, a decided outcome to rounds,
 * leaving to results. A tagged enemy of the other phase is ignored when it dies.
 */
import { orders } from '../../core/orders';
import { D3WXCache } from '../../d3/res/d3WXCache';
import { q_mapbase } from '../../data/config/monsterTables';
import { GodDataCtrl } from '../../data/gods/godDataCtrl';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { BaseFight } from '../base/baseFight';
import { lastTeamStanding, type Outcome } from '../base/fightEnding';
import { TEAM_ENEMY, TEAM_MY } from '../constants';
import { GameCenter } from '../entry/gameCenter';
import { GodBuilder } from '../fighter/godBuilder';
import type { Player3D } from '../fighter/player3D';
import { fightScreen } from '../ports';
import { CopyUtil } from '../zone/copyUtil';
import { HookCampaign } from './hookCampaign';
import { HookChallenge } from './hookChallenge';
import { HookDrops } from './hookDrops';
import { HookPacks } from './hookPacks';
import { hookStatics, tagOf } from './hookPhases';
import { HookResults } from './hookResults';
import { HookRounds } from './hookRounds';
import { HookStages } from './hookStages';
import { IdleTalk } from './idleTalk';
import { MainHook } from './mainHook';

/** The fight behind the main page: the road, and the boss of its stage. */
export class HookFight extends BaseFight {
  // its parts
  readonly campaign = new HookCampaign(this);
  /**
   * The parts are built before the fields further down, so a part's constructor may keep the fight
   * but must not read m_begined or m_fightingBoss yet.
   */
  readonly packs = new HookPacks(this);
  readonly drops = new HookDrops(this);
  readonly stages = new HookStages(this);
  readonly challenge = new HookChallenge(this);
  readonly rounds = new HookRounds(this);
  readonly results = new HookResults(this);
  /**
   * The condition is passed as a function, so each call reads the phase and visibility of that
   * moment.
   */
  readonly talk: IdleTalk = new IdleTalk(this, () => this.isShow && !this.m_fightingBoss);

  m_begined = false;
  /** From a boss' first round until the return to the road. */
  m_fightingBoss = false;
  /** Entries of gods that aren't over. The last of them counts. */
  m_openEntries = 0;

  constructor() {
    super();
    // A monster of the road that is still about during a boss round would otherwise count in that
    // round's reports.
    this.reports.counts = fighter => !this.isOfOtherPhase(fighter);
  }

  // for the main page

  get autoFightBossOnce(): boolean {
    return hookStatics.autoFightBossOnce;
  }
  get isCallingBoss(): boolean {
    return this.challenge.isCalling;
  }
  get _cacheChapterId(): number {
    return CopyUtil._cacheChapterId;
  }
  get hookTime(): number {
    return services.data.MainData.hookTime;
  }

  /** While a boss may be left or skipped. */
  get isBossUndecided(): boolean {
    return this.m_fightingBoss && !this.rounds.m_lockLeaveBtn;
  }

  challengeBoss() {
    MsgDispatcher.Instance.sendEvent(Message.Hook_Fight_Boss);
  }

  onPageMainCreate() {
    fightScreen.mainPage.onHookFightMade();
  }

  /** Gods who have grown fight as they are now; if the troop is another, that comes. */
  onReSelectGods() {
    // During a boss round the troop stays as it is; before the beginning there is nobody to renew.
    if (this.m_fightingBoss || !this.m_begined) return;
    for (const god of this.fightersOf(TEAM_MY, true)) {
      const info = GodDataCtrl.Instance.getGodInfoByGodId(god.getFightData().tsLongID);
      if (info?.modelId === god.getFightData().tsModelID) GodBuilder.updateGodPlayer(god, info);
    }
    MainHook.Instance.onReSelectGods();
  }

  /** What has changed while nobody looked is caught up with, once the client is in its new state. */
  override show() {
    super.show();
    clock.frameOnce(1, this, this.catchUp);
  }

  // its course

  setInfo(stageId: number, wave: number, _value: number) {
    // The stage comes first, because the map is looked up through the m_config that it sets.
    this.campaign.setStage(stageId, wave);
    const map = q_mapbase.find(this.campaign.m_config?.q_map);
    if (map) D3WXCache.writeHookMapResUrlToCache(map.modelId);
    this.scene.initSceneWithMapData(map);
    if (map) this.scene.beginAtBirthPoint(map);
    // The answer comes later: until then knowsBoss is false, unless an earlier answer has already
    // settled it.
    this.campaign._getNewStage();
    this.drops.start();
  }

  override beginFight() {
    // Loading may outlast the fight, and a deleted one must not start its timers again.
    if (this.isDeleted) return;
    this.m_begined = true;
    this.packs.start();
    if (!CopyUtil.isPlayerSayEnd()) this.talk.start();
    const { x, y, z } = this.scene.getMainCharBeginPos();
    this.camera.cameraLookPos(x, y, z, true);
    this.packs.delayToRefresh();
    this.stages.takePendingContinue();
    // Needs m_begined to be true already: onHookFightBoss would otherwise only note the waiting
    // call again and return, and the boss would never be asked for.
    this.challenge.onRoadBegun();
    this.rules.m_cancelInitGodSkill = true;
    super.beginFight();
  }

  override onStandardInitFSM() {
    // With two entries open, the first call leaves 1 and returns, and the second leaves 0 and goes
    // on to the skills. A call with none open gives -1 and goes on too.
    if (--this.m_openEntries > 0) return;
    this.rounds.m_onStandardInitFSMOver = true;
    if (this.m_fightingBoss) this.rounds.tryInitBossSkill();
    else this.openings.handleGodSkillAfterBeginFight();
  }

  override onUpdate() {
    // a mode's fight has taken the screen
    if (this.m_fightingBoss && GameCenter.tempFight && !this.camera.pauseDragCamera) this.results.giveUp();
    super.onUpdate();
  }

  override onRefreshMonster(monster: Player3D) {
    this.rounds.onRefreshMonster(monster);
    this.bars.m_lockShowEnemyMaxHp = false;
    // Without a boss config the level given is 0.
    monster.identity.setAccountLevelMonster(this.campaign.m_bossConfig?.q_level ?? 0);
    super.onRefreshMonster(monster);
  }

  override onPeopleDie(fighter: Player3D) {
    // A saved monster is kept for reuse and one of the other phase no longer matters, so neither
    // brings drops, a new pack or an end of the fight.
    if (fighter.isSaved || this.isOfOtherPhase(fighter)) return;
    super.onPeopleDie(fighter);
    if (fighter.teamID === TEAM_MY) this.packs.handleTeam1Die(fighter);
    if (fighter.teamID === TEAM_ENEMY) this.drops.handleTeam2Die(fighter);
    // Only the road refills itself; in a boss round an empty enemy team is left to checkFightOver.
    if (!this.m_fightingBoss && !this.fightersOf(TEAM_ENEMY).length) this.packs.delayToRefresh();
    this.checkFightOver();
  }

  /** Of a boss round; the road has no end. */
  override outcome(): Outcome | undefined {
    // While m_bossList is empty there is no outcome, so a round whose bosses aren't listed yet
    // can't be decided.
    return this.m_fightingBoss && this.rounds.m_bossList.length ? lastTeamStanding(this) : undefined;
  }

  override onDecided(outcome: Outcome) {
    if (outcome === 'won') this.rounds.onWin();
    else this.rounds.onLose();
  }

  override onBtnLeaveImpl() {
    if (this.isBossUndecided) this.results._sendToServerLeave();
  }

  override onCopyRewardPanelClose() {
    this.results.onCopyRewardPanelClose();
  }

  override onSocketClosed() {
    this.challenge.onSocketClosed();
    this.results.onSocketClosed();
  }

  override onReconnect() {
    this.results.onReconnect();
  }

  override onDelete() {
    if (this.isDeleted) return;
    // The parts let go of their timers and shared flags before the base class takes down what they
    // rely on. The challenge, for one, resets WarTeamMsg.aboutToFight, which is static and would
    // outlive this fight.
    this.rounds.onDelete();
    this.challenge.onDelete();
    // Two askers, because the challenge asks in the name of the fight but the campaign in its own;
    // leaving just one would let the other's answers reach a deleted fight.
    for (const asker of [this, this.campaign]) orders.leave(asker);
    this.packs.onDelete();
    this.drops.onDelete();
    this.results.onDelete();
    this.talk.onDelete();
    super.onDelete();
  }

  /** Whoever belongs to the road while a boss is fought, or to a boss who is over. */
  private isOfOtherPhase(fighter: Player3D | null): boolean {
    // The own team and untagged enemies belong to both phases. A road monster, with fromBossFight
    // false, is of the other phase just while m_fightingBoss is true.
    const tag = fighter?.teamID === TEAM_ENEMY ? tagOf(fighter) : null;
    return !!tag && tag.fromBossFight !== this.m_fightingBoss;
  }

  private catchUp() {
    if (this.m_fightingBoss || !this.m_begined) return;
    MainHook.Instance.followStage();
    // followStage may replace this fight, so isDeleted is asked again before the gods are
    // compared.
    if (!this.isDeleted) MainHook.Instance.onReSelectGods();
  }
}
