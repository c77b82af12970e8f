import { askForAll, askServer, orders } from '../../core/orders';
import { whenAll } from '../../core/orders/whenAll';
import { tutorial } from '../../core/tutorial';
import { ifStillHere, placeOfNow } from '../../core/whereabouts';
import { q_expedition_stage } from '../../data/config/campaignTables';
import { q_expedition_mon_build } from '../../data/config/monsterTables';
import { SelectGodPageParam } from '../../data/troops/selectGodPageParam';
import { type ArrangedTroops, OpeningType } from '../../data/troops/selectGodParam';
import { WarTeamMsg } from '../../data/troops/warTeamMsg';
import { DialogWindowType } from '../../framework/dialogTypes';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import { clock } from '../../platform/clock';
import {
  ReqExpedGetStageIdMsg,
  ReqJoinExpedFBMsg,
  ResExpedDropsMsg,
  ResExpedGetStageIdMsg,
} from '../../protocol/expedition';
import { ResZoneFightGodsMsg, ResZoneFightSelectorMsg } from '../../protocol/troops';
import { ReqEnterSglZoneMsg, ResEnterSglZoneMsg, ResOnEnterSglZoneMsg } from '../../protocol/zoneFight';
import { GameCenter } from '../entry/gameCenter';
import { fightScreen } from '../ports';
import { NO_STAGE } from './hookCampaign';
import type { HookFight } from './hookFight';
import { BOSS_TROOPS, HookFightHelper } from './hookFightHelper';
import { hookStatics } from './hookPhases';

/** Points of the game that the tutorial waits for. */
const GuideCode = { formationOpen: 100001, fightEntered: 100002 } as const;
const BossGuide = { none: 0, due: 1, told: 2 } as const;
/** Milliseconds in which the server answers a call, or never. */
const PATIENCE = 10_000;
const TROOP_WINDOWS = [DialogWindowType.SelectGodPage, DialogWindowType.HookBossTeamDialog];
/** The client fights, not the server. */
const CLIENT_FIGHT = 0;

const hub = MsgDispatcher.Instance;
const buildOf = q_expedition_mon_build.find;

/** From the tap on the boss until the server has let the troops into its zone. The road's fight goes on meanwhile. */
export class HookChallenge {
  m_trigBossGuide: number = BossGuide.none;

  m_resZoneFightSelector: ResZoneFightSelectorMsg | null = null;

  m_resZoneFightGods: ResZoneFightGodsMsg | null = null;

  m_resEnterSglZoneMsg: ResEnterSglZoneMsg | null = null;

  m_resExpedDrops: ResExpedDropsMsg | null = null;

  m_resOnEnterSglZone: ResOnEnterSglZoneMsg | null = null;

  private calledUntil = 0;

  /** Whether the player, who has called the boss before the road was there, is still where he did so. */
  private isAwaited = () => false;

  /** From the sending of the troops until the fight begins. */
  private isEntering = false;

  constructor(private readonly fight: HookFight) {}

  /** With `goToNext` the troops that have just won go on, without a window. */
  onHookFightBoss(goToNext = false) {
    if (!this.fight.m_begined) {
      this.isAwaited = placeOfNow();
      return;
    }
    // of a boss who isn't known yet, the server's answer decides
    if (this.fight.m_fightingBoss || (this.fight.campaign.knowsBoss && !this._checkCanFightBoss())) return;
    this.m_resZoneFightGods = this.m_resZoneFightSelector = null;
    this.isEntering = WarTeamMsg.aboutToFight = false;
    this.calledUntil = clock.now + PATIENCE;
    const isHere = placeOfNow();
    const open = this.windowForCall();
    this._getNewStageForFightBoss(stageId => {
      if (goToNext) this._enterNextFight(stageId);
      else if (isHere()) this._sendReqJoinExpedFBMsg(stageId, open);
    });
  }

  /** The road is there: its map may have taken long to load. */
  onRoadBegun() {
    if (this.isAwaited()) this.onHookFightBoss();
  }

  /** It takes two answers, and comes once, however often the player calls the boss until then. */
  private windowForCall() {
    return ifStillHere((show: () => void) => show(), undefined, this);
  }

  /** The player has called the boss: his formation or the fight comes with the server's answers, or he chooses his troops. */
  get isCalling(): boolean {
    const isChoosing = TROOP_WINDOWS.some(window => services.uiSystem.hasDialogOpening(window));
    return clock.now < this.calledUntil || WarTeamMsg.aboutToFight || isChoosing;
  }

  _checkCanFightBoss(showTips = true): boolean {
    if (!this.fight.m_begined || !fightScreen.mainPage.isCompeteTaskWithBoss()) return false;
    if (this.fight.campaign.m_bossCopy === NO_STAGE) {
      if (showTips) services.floatTip(lang('zz103'));
      return false;
    }
    const stage = this.fight.campaign.m_expeditionStageCfgForBoss;
    return (
      !!stage && HookFightHelper.checkCharLevel(stage, showTips) && HookFightHelper.checkBossTime(showTips)
    );
  }

  _getNewStageForFightBoss(goOn: (stageId: number) => void) {
    hub.sendEvent(Message.RESET_CHECK_OPEN_TIME);
    askServer(this.fight, new ReqExpedGetStageIdMsg(), ResExpedGetStageIdMsg, ({ nStageId }) => {
      this.fight.campaign.m_bossCopy = nStageId;
      this.fight.campaign.m_expeditionStageCfgForBoss = q_expedition_stage.find(nStageId);
      this.fight.campaign.m_bossConfig = buildOf(nStageId);
      // what was checked before the question may have been the stage that is won by now
      if (this._checkCanFightBoss()) goOn(nStageId);
      else this.calledUntil = 0;
    });
  }

  _sendReqJoinExpedFBMsg(stageId: number, open = this.windowForCall()) {
    if (troopsFor(stageId) > 1) {
      if (hookStatics.gameMemoryTest) this.joinAsTheyStand(stageId);
      else open(() => fightScreen.mainPage.openBossTroops(() => this.joinAsTheyStand(stageId)));
      tutorial.guide?.triggerGuideByCodeModel(GuideCode.formationOpen);
      return;
    }
    if (this.m_trigBossGuide === BossGuide.none) this.m_trigBossGuide = BossGuide.due;
    if (hookStatics.gameMemoryTest && WarTeamMsg.Instance.isFightTeamFull(BOSS_TROOPS[0]))
      this.joinAsTheyStand(stageId);
    else this._sendJoinExped(stageId, (...answer) => open(() => this.openFormation(...answer)));
  }

  resetTrigBossGuide() {
    this.m_trigBossGuide = BossGuide.none;
  }

  _sendFightGods(selector: ResZoneFightSelectorMsg | null) {
    if (!selector?.groups.length || this.fight.m_fightingBoss || this.fight.isDeleted) return;
    this.isEntering = WarTeamMsg.aboutToFight = true;
    this.m_resZoneFightGods = this.m_resEnterSglZoneMsg = null;
    const enter = (entry: ResEnterSglZoneMsg, gods: ResZoneFightGodsMsg) => {
      if (!this.isEntering) return;
      this.m_resEnterSglZoneMsg = entry;
      this.m_resZoneFightGods = gods;
      this.m_resExpedDrops = this.m_resOnEnterSglZone = null;
      this.fight.rounds.m_hookBossFight.combineGodTeams();
      this.fight.rounds.m_nowBossRound = 1;
      this._sendReqEnterSglZoneMsg(entry.zoneModelId);
    };
    const take = whenAll([ResEnterSglZoneMsg, ResZoneFightGodsMsg], enter);
    WarTeamMsg.Instance.sendFightGods(selector.zoneModelId, BOSS_TROOPS[0], take, this.fight);
  }

  _sendReqEnterSglZoneMsg(zoneId: number) {
    this.fight.rounds.m_hookBossFight.verify(zoneId);
    const replies = [ResExpedDropsMsg, ResOnEnterSglZoneMsg] as const;
    askForAll(this.fight, new ReqEnterSglZoneMsg(), replies, (drops, zone) => {
      this.m_resExpedDrops = drops;
      this.m_resOnEnterSglZone = zone;
      if (!this.isEntering) return;
      fightScreen.mainPage.closeTroopWindows();
      tutorial.guide?.triggerGuideByCodeModel(GuideCode.fightEntered);
      if (!GameCenter.tempFight) this.fight.rounds._nowToFightBoss(drops, zoneId);
      this.isEntering = WarTeamMsg.aboutToFight = false;
    });
  }

  /** A stage that needs a troop which the player hasn't filled yet shows its window all the same. */
  private _enterNextFight(stageId: number) {
    const { WarTeamData } = services.data;
    const troops = BOSS_TROOPS.slice(0, troopsFor(stageId));
    if (troops.every(troop => WarTeamData.getWarTeam(troop).some(Boolean))) this.joinAsTheyStand(stageId);
    else this._sendReqJoinExpedFBMsg(stageId);
  }

  private _sendJoinExped(
    nStageId: number,
    goOn: (selector: ResZoneFightSelectorMsg, request: ReqJoinExpedFBMsg) => void,
  ) {
    const request = new ReqJoinExpedFBMsg({ nStageId, fightType: CLIENT_FIGHT });
    askServer(this.fight, request, ResZoneFightSelectorMsg, selector => {
      this.m_resZoneFightSelector = selector;
      goOn(selector, request);
    });
  }

  private joinAsTheyStand(stageId: number) {
    this._sendJoinExped(stageId, selector => {
      WarTeamMsg.troopIndexs = [...BOSS_TROOPS];
      this._sendFightGods(selector);
    });
  }

  private openFormation(selector: ResZoneFightSelectorMsg, request: ReqJoinExpedFBMsg) {
    const enemy = SelectGodPageParam.buildEnemyInfo(fightScreen.mainPage.getEnemyInfo(0));
    const answered = (answer: unknown) => answer instanceof Map && this.saveTroops(answer, selector);
    WarTeamMsg.Instance.OpenSelectGodPage(selector, request, answered, OpeningType.fight, enemy);
    if (this.m_trigBossGuide !== BossGuide.due) return;
    this.m_trigBossGuide = BossGuide.told;
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.formationOpen);
  }

  private saveTroops(chosen: ArrangedTroops, selector: ResZoneFightSelectorMsg) {
    const saved = () => {
      this.m_trigBossGuide = BossGuide.none;
      this._sendFightGods(selector);
    };
    WarTeamMsg.Instance.ReqEditGodTroopGroup(WarTeamMsg.Instance.editsOf(chosen), saved, this.fight);
  }

  /** The answers won't come: the player is back on the road, and may tap the boss again. */
  onSocketClosed() {
    if (!this.isEntering) return;
    this.isEntering = WarTeamMsg.aboutToFight = false;
    orders.leave(this.fight);
    fightScreen.mainPage.closeTroopWindows();
  }

  onDelete() {
    if (this.isEntering) this.isEntering = WarTeamMsg.aboutToFight = false;
  }
}

const troopsFor = (stageId: number) => buildOf(stageId)?.q_troopNum || 1;
