/*
 * Builds the main view, holds the parts made from it, and decides when each part is refreshed.
 * Data signals and messages are subscribed in follow() and lead to small refresh methods, which
 * pass the work on to the parts. The other driver is the mode, kept in m_type and changed through
 * the m_Type setter, which shows or hides widgets and reruns the refreshes that depend on it.
 * init() must run before initLogic(), which creates the parts; onDisplay() then enters the city,
 * and onRemove() resets the mode so that the next display starts afresh.
 */
import { announce } from '../../core/announcements';
import { fights } from '../../core/fights';
import { GameConfig } from '../../core/gameConfig';
import { running } from '../../core/running';
import { q_world_boss_zone } from '../../data/config/copies/wordBossProtoManager';
import { funcHasOpen } from '../../data/config/qFuncopenProtoManger';
import { setSmeltRP } from '../../data/gods/smeltRedPoints';
import { GuildBossDataNode } from '../../data/nodes/guild/guildBossDataNode';
import { NEW_GM_STATE_MESSAGE } from '../../data/nodes/player/newOffice';
import { GiftPackDataNode } from '../../data/nodes/welfare/giftPackDataNode';
import { cfg, isOn } from '../../framework/cfg';
import { DialogWindowType } from '../../framework/dialogTypes';
import { Message } from '../../framework/message';
import { PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { clock } from '../../platform/clock';
import { createView } from '../../platform/kit/build';
import { type DisplayNode, GREY } from '../../platform/node';
import { NotifyBRStageMsg, ResBRSeasonInfoMsg } from '../../protocol/battleRoyale';
import { ResMChapterGetBoxRewardMsg } from '../../protocol/chapter';
import { ResFastFightingResultMsg } from '../../protocol/fastFight';
import { ResPlayerVipInfoMsg } from '../../protocol/player';
import { ResRechargeMonenyChangeMsg } from '../../protocol/recharge';
import type { ResBossReviveWorldBossMsg } from '../../protocol/worldBoss';
import { REMINDERS_CHANGED } from '../common/notices/reminders';
import { Composite } from '../framework/composite';
import { neighbours } from '../framework/neighbours';
import { openDialog } from '../framework/openDialog';
import { openPage } from '../framework/openPage';
import { SrcollTextTips } from '../framework/tips/srcollTextTips';
import { PageMain } from '../packages/PageMain';
import { receivePlayer } from './arrival';
import { onClickButton, openWithoutPage } from './buttons/openFunction';
import { wireButtons } from './buttons/wireButtons';
import { ChatHost } from './chatHost';
import { hasVideoChannel } from './header/platformIcons';
import { showBoxRewards, showQuickFightRewards } from './hook/earnings';
import { enemyList, getEnemyInfo } from './hook/enemyTeam';
import { OnNonMobileScreen, placeAtFooter, placeDebugBox, placeIcons } from './mainLayout';
import type { ChatRequest, MainPageApi, MainPageMode } from './mainPageApi';
import { type MainParts, makeParts } from './mainParts';
import { MainRedPointSystem } from './mainRedPointSystem';
import type { MainView } from './mainView';
import { playMapMusic, stopMapMusic } from './mapMusic';
import { GameNoticeMgr } from './notices/gameNoticeMgr';
import type { PageState } from './pageState';

/**
 * Function id given to funcHasOpen in onFuncOpenChange; m_expeditionCom shows only while that
 * function is open.
 */
const JOURNEY = 331;
/** So often, in milliseconds, the page looks whether what calls the player still waits. */
const LOOK = 1000;
/** What other screens tell the page by the UI system. */
const Notice = { showChat: 0, privateChat: 2, resize: 3, showEntry: 4 } as const;

/** What the prompt icons tell of has changed. */
const promptEvents = [
  REMINDERS_CHANGED,
  Message.DEVIL_FRIEND_CALL,
  Message.GUILD_REDPKG_UPDATE,
  GuildBossDataNode.UPDATE_GUILD_BOSS_MSG,
  'TopArena_nextPeriod',
  'TopGuess_update_tip_type',
];
/** Activities come, go and change: so do their icons. */
const activityEvents = [
  Message.NewActivity_Refresh,
  Message.NewActivity_RedPoint,
  Message.NewActivity_AddActivity,
  Message.NewActivity_CloseActivity,
  'TopArena_updateActive',
];

/** What belongs to the idle fight, and shows with it only. */
const hookWidgets = ['officeCom', 'rewardBox', 'bossButton', 'worldMap', 'quickFightIcon'] as const;
/** These leave their room to a fight. */
const frameWidgets = ['top', 'footerGroup', 'leftButtons'] as const;

/**
 * The screen to which every other one returns: the player above, the functions below and at the sides. Its modes are
 * the main city, the idle fight, and a fight that needs the room. The parts are files of their own; this one says
 * when each of them is brought up to date.
 */
export class PageMainCmd extends Composite<MainView> implements MainPageApi, PageState {
  static Instance: PageMainCmd | null = null;

  /**
   * Read and written from outside through m_setGuide. onDisplay resets the field directly, because
   * it refreshes the same parts itself afterwards.
   */
  private isHeldByGuide = false;
  /**
   * Undefined until a mode is first set, and again after onRemove. The getter reports 0 meanwhile,
   * but the setter compares with this raw field, so setting 0 on a fresh display still counts as a
   * change and runs changeMode.
   */
  private m_type: MainPageMode | undefined;
  private parts!: MainParts;
  /**
   * The callback reads this.parts, which initLogic assigns, so it may run only after that. It is
   * an arrow function so that `this` stays the page.
   */
  private readonly chat = new ChatHost(() => {
    this.FreshLittleIcons();
    this.changeKFButton_TTGAME();
  });

  // the page's life

  override init(): void {
    this.ui = createView(PageMain, 'Main');
    // The page can be reached from elsewhere from here on, though its parts don't exist yet.
    // Methods that use this.parts work only once initLogic has run.
    PageMainCmd.Instance = neighbours.mainPage = this;
    fights.mainPage = this;
    this.setView(this.ui);
  }

  override get View(): MainView | undefined {
    return super.View as MainView | undefined;
  }

  override initLogic(): void {
    const { ui } = this;
    // Must come first: the footer call below, and nearly every handler registered in follow(),
    // read this.parts.
    this.parts = makeParts(ui, this);
    MainRedPointSystem.Instance.initRedPoint();
    this.parts.footer.initMainButton();
    wireButtons(ui, this);
    this.follow();
    // Skipped when there is no fight centre or no idle fight yet.
    fights.center?.hookFight?.onPageMainCreate();
    SrcollTextTips.Instance.setView(ui.m_BroadCast);
    SrcollTextTips.Instance.clearSrcollTextData();
  }

  /** Keeps the parts up to date with the player's data. */
  private follow(): void {
    const { data } = services;
    const display = () => this.performDisplay();
    // These signals rerun the whole of performDisplay, while most of the listeners below refresh
    // only the part that their news concerns.
    for (const signal of [data.onChangeVip, data.onChangeSet]) this.listen(signal, display);
    this.listen(data.onChangeCharactorInfo2, display);
    this.listen(data.onTaskChange, () => this.setOffice());
    this.listen(data.onMainDataChange, () => this.checkBox());
    this.listen(data.onChangeChat, () => this.updateChatDisplay());
    this.listen(ResMChapterGetBoxRewardMsg, showBoxRewards);
    this.listen(ResFastFightingResultMsg, showQuickFightRewards);
    this.listen(data.onExpedition, () => this.setChallengeLeaderInfo());
    this.listen(data.onRPDataChange, () => this.refreshRedPoints());
    this.listen(data.onExpedition, () => this.parts.hook._setMapInfo());
    this.listen(data.onExpedition, () => this.setOffice());
    for (const signal of [data.onChangeSoci, data.onChangeMail])
      this.listen(signal, () => this.FreshLittleIcons());
    const { header, columns, leftColumn, platformIcons, prompts } = this.parts;
    this.every(LOOK, () => prompts.follow());
    for (const news of [ResPlayerVipInfoMsg, ResRechargeMonenyChangeMsg])
      this.listen(news, () => platformIcons.setQQGameIcon());
    this.listen(data.onChangeBagPack, () => header.setHeadRp());
    this.listen(NEW_GM_STATE_MESSAGE, () => header.setHeadRp());

    // The arrow of a folded column tells what waits in it.
    const redraw = (ids: readonly number[]) => () => {
      // Calling redraw only builds the handler; the work is done when the event comes. With [9001,
      // 9003] both icons are redrawn first, then the arrow is set once, so that it reflects the
      // icons' new state.
      for (const id of ids) columns.redraw(id);
      leftColumn._setArrowRp();
    };
    this.listen(data.ongiftchange, redraw([601]));
    this.listen(Message.FRESH_ONLINE_GIFT_STATE, redraw([2001]));
    this.listen(Message.NewActivity_Refresh, redraw([9001, 9003]));
    this.listen(GiftPackDataNode.ONLINE_TENINFO_CHANGE, redraw([2004]));
    this.listen(GiftPackDataNode.ONLINE_DAILYINFO_CHANGE, redraw([2005]));
    this.listen(Message.Complete_Get_Guide_Info, () => this.followGuide());
    this.listen(Message.WroldBoss_Revive, tellOfBosses);
    for (const event of promptEvents) this.listen(event, () => this.refreshDowns());
    // The battle royale's season is told after the icons were first drawn.
    for (const news of [ResBRSeasonInfoMsg, NotifyBRStageMsg]) this.listen(news, () => this.refreshDowns());
    // Newcomers have an icon for the packs of their first week.
    for (const signal of [data.onFuncOpenChange, data.refreshGiftWeekNode.updateNotify])
      this.listen(signal, () => this.onFuncOpenChange());
    for (const event of activityEvents) this.listen(event, () => this.onFuncOpenChange());
  }

  /**
   * The order matters. The client state is changed before the mode, and the mode is set before the
   * refreshes, several of which read it. receivePlayer comes last, when the page already shows the
   * current player's data.
   */
  override onDisplay(): void {
    this.isHeldByGuide = false;
    running.process?.changeState(GameConfig.StateGameing);
    this.onResize();
    // Since m_type is undefined at this point on a fresh display, this runs changeMode in full,
    // which opens the city page and starts its icons and music.
    this.m_Type = 0;
    // The marks of whoever played before still stand.
    this.refreshRedPoints();
    this.followGuide();
    this.parts.hook._setMapInfo();
    this.performDisplay();
    setSmeltRP();
    this.parts.platformIcons.setQQGameIcon();
    // With a video channel the icon is also looked at once a second, besides the events that
    // refresh it.
    if (hasVideoChannel()) this.every(1000, () => this.parts.platformIcons.setQQGameIcon());
    receivePlayer(this);
  }

  /** The player goes back to the login. */
  override onRemove(): void {
    // Forgetting the mode makes the next onDisplay go through changeMode even if the player left
    // from the city. Without it, setting 0 over 0 would skip the city page and its music.
    this.m_type = undefined;
    this.changeBossGuideActivity(false);
    this.changeBoxGuideActivity(false);
    this.openLeftList();
    // performDisplay starts the ticker again by way of updateChatDisplay when the page is next
    // displayed.
    this.parts.ticker.stop();
    this.changeKFButton_TTGAME();
    this.chat.dispose();
    stopMapMusic();
    // Timers are booked under the object they call, as onResize does with prompts, so they are
    // cleared part by part here.
    for (const part of Object.values(this.parts)) clock.clearAll(part);
  }

  override onDispose(): void {
    // Undoes the three references set in init, so that nobody reaches a disposed page through
    // them.
    PageMainCmd.Instance = neighbours.mainPage = fights.mainPage = null;
  }

  // its modes

  get m_Type(): MainPageMode {
    return this.m_type ?? 0;
  }
  /**
   * changeMode runs only for a new mode, but the three calls after it run on every assignment.
   * Setting the current mode again is therefore a cheap way to renew icon places, pay buttons and
   * the fight hint.
   */
  set m_Type(mode: MainPageMode) {
    if (mode !== this.m_type) this.changeMode(mode);
    this.setIconsPosY();
    this.parts.payButtons._setVipShow();
    this.chageMainCityAttackGuide();
  }

  private changeMode(mode: MainPageMode): void {
    // Set before anything else, because _changeComVisible, onFuncOpenChange and the icon refreshes
    // below read the mode through the getter.
    this.m_type = mode;
    this.ui.m_type.selectedIndex = mode;
    this._changeComVisible();
    if (mode === 0) openPage(PageUIType.mainCity);
    else this.sendUIMsg(UIMsgType.closePage, PageUIType.mainCity);
    playMapMusic(mode === 0);
    if (mode === 1) {
      this.setOffice();
      this.checkBox();
      this.setChallengeLeaderInfo();
      this.changeBossGuideActivity();
    }
    this.parts.columns.stopAnimations();
    // A fight in mode 2 hides the function icons, so their rebuild waits until the page returns to
    // mode 0 or 1. The refreshes further down repeat some of that work so that mode 2 gets them
    // too.
    if (mode !== 2) this.onFuncOpenChange();
    this.ui.m_sendGM.visible = isOn(cfg.debug) && mode !== 2;
    this.ui.m_footerGroup.m_icon1.m_n91.visible = mode === 0;
    this.parts.footer.showWay(mode === 0);
    this.FreshLittleIcons();
    this.refreshDowns();
    this.changeKFButton_TTGAME();
    this.parts.recording.setRcdButton();
  }

  private _changeComVisible(): void {
    // Mode 0 shows the frame widgets without the hook widgets or the backdrop; mode 1 shows all
    // three; mode 2 leaves only the backdrop.
    for (const name of frameWidgets) this.ui[`m_${name}`].visible = this.m_Type !== 2;
    for (const name of hookWidgets) this.ui[`m_${name}`].visible = this.m_Type === 1;
    this.parts.backdrop.show(this.m_Type !== 0);
  }

  /** The button between the footer's functions: from the city to the fight, and back. */
  onChangeScence(): void {
    // From the city (0) this gives true and so mode 1; from mode 1, or any other, it gives false
    // and so mode 0.
    this.setBattleStatus(this.m_Type === 0);
  }
  setBattleStatus(on: boolean): void {
    // The client state changes before the mode, so whatever the mode change triggers finds the new
    // state in place.
    running.process?.changeState(on ? GameConfig.StateBattle : GameConfig.StateGameing);
    this.m_Type = on ? 1 : 0;
  }
  showHookFight(): void {
    this.setBattleStatus(true);
  }

  OpenFightPage(_fightType: number): void {
    // The page gives up its room before the fight page lays itself out. Unlike setBattleStatus,
    // this leaves the client state alone.
    this.m_Type = 2;
    fights.page?.setDisplay();
  }
  CloseFightPage(): void {
    fights.page?.close();
    // What comes next is known when the client has changed its state.
    this.nextFrame(() => {
      // Who logs out of a fight gets no city behind the login screen: it would miss the next account's arrival.
      if (!this.hasParent) return;
      // StateBattle leads to mode 1. StateBattleTemp leaves the mode as it is, so a page in mode 2
      // stays there. Any other state leads to the city, mode 0.
      const state = services.engineState();
      if (state !== GameConfig.StateBattleTemp) this.m_Type = state === GameConfig.StateBattle ? 1 : 0;
    });
  }

  // functions and their icons

  onFuncOpenChange(): void {
    // Many signals and messages end here, so a late one may find the page already disposed.
    if (this.isDispose) return;
    const { rightColumn, platformIcons, left2, columns, footer, leftColumn, header, payButtons } = this.parts;
    rightColumn._setChaterTaskIcon();
    platformIcons.setQQGameIcon();
    this.refreshDowns();
    left2.refresh();
    columns.rebuild();
    // News arriving during a mode 2 fight skips the footer; it catches up when the mode changes
    // back, since changeMode calls this method again.
    if (this.m_Type !== 2) footer.refresh();
    if (this.m_Type === 1) this.setOffice();
    this.parts.hook.setQuickFight();
    const hasJourney = funcHasOpen(JOURNEY);
    // Shown in mode 1 only. Entering mode 2 doesn't update it, but there its parent m_top is
    // hidden as a whole.
    this.ui.m_top.m_expeditionCom.visible = this.m_Type === 1 && hasJourney;
    leftColumn._setLeftBtnHeight();
    placeDebugBox(this.ui);
    header.setHeadRp();
    header._showDiamondAdd();
    payButtons._setVipShow();
    this.FreshLittleIcons();
  }

  onClickButton(functionId: number): void {
    // Calls the imported function of the same name, not this method.
    onClickButton(functionId);
  }
  openWithoutPage(functionId: number): void {
    openWithoutPage(functionId);
  }
  refreshIcons(): void {
    this.parts.columns.refresh();
    this.parts.leftColumn._setArrowRp();
    this.parts.payButtons._setVipShow();
  }
  private refreshRedPoints(): void {
    const { leftColumn, rightColumn, left2, payButtons } = this.parts;
    // The red points are worked out anew before the arrow is set, since the arrow tells what waits
    // in the folded column.
    MainRedPointSystem.Instance.setAllRegRp();
    leftColumn._setArrowRp();
    rightColumn._setChaterTaskIcon();
    left2.refresh();
    payButtons._setVipShow();
    this.FreshLittleIcons();
  }

  // its parts, for those who have news for them

  /** The player, his money and his place have changed. */
  override performDisplay(): void {
    // Bound to several signals, so it must do nothing once the page is disposed.
    if (this.isDispose) return;
    this.parts.header.refresh();
    this.parts.payButtons._setVipShow();
    this.setOffice();
    this.updateChatDisplay();
    this.setFightProfit();
  }
  private updateChatDisplay(): void {
    this.parts.ticker.start();
    this.FreshLittleIcons();
  }
  private setOffice(): void {
    this.parts.rightColumn._setChaterTaskIcon();
    this.parts.hook.setOffice();
  }
  private checkBox(): void {
    this.parts.rewardBox.checkBox();
    // The expedition display belongs to the idle fight, so in other modes only the reward box is
    // checked.
    if (this.m_Type === 1) this.parts.hook._delaySetExpedition();
  }
  FreshLittleIcons(): void {
    this.parts.smallIcons.FreshLittleIcons();
  }
  refreshDowns(): void {
    this.parts.prompts.refreshDowns();
  }
  setFightProfit(): void {
    this.parts.hook.setFightProfit();
  }
  changeKFButton_TTGAME(): void {
    this.parts.customerButton.setKFButton_TTGAME();
  }

  // the fight behind the page

  /** Why a boss can't be fought for yet, the player is told when he calls him. */
  get isCompeteTaskWithBoss(): boolean {
    // True as soon as an idle fight exists, whether or not its boss can be fought. That is why
    // chageMainCityAttackGuide asks isBossReady as well.
    return !!fights.center?.hookFight;
  }
  setChallengeLeaderInfo(): void {
    this.ui.m_bossButton.saturation = isBossReady() ? 0 : GREY;
  }
  /**
   * Renews what depends on the idle fight without changing the mode, for when the fight itself has
   * changed behind the page.
   */
  refreshIdleFight(): void {
    this.parts.backdrop.show(this.m_Type !== 0);
    this.parts.hook._setMapInfo();
    this.setChallengeLeaderInfo();
    this.chageMainCityAttackGuide();
  }
  readonly getEnemyInfo = getEnemyInfo;
  readonly enemyList = enemyList;
  get BoxSprite(): DisplayNode {
    return this.parts.rewardBox.anchor;
  }
  get mapInfoParent(): DisplayNode {
    return this.ui.m_top.m_mapCom;
  }

  // the tutorial

  get m_setGuide(): boolean {
    return this.isHeldByGuide;
  }
  set m_setGuide(isHeld: boolean) {
    // Setting the same value again refreshes nothing.
    if (isHeld === this.isHeldByGuide) return;
    this.isHeldByGuide = isHeld;
    this.parts.payButtons._setVipShow();
    this.parts.rightColumn._setChaterTaskIcon();
  }
  private followGuide(): void {
    this.setOffice();
    this.parts.payButtons._setVipShow();
    this.setTouchEffect();
  }
  changeBossGuideActivity(show?: boolean): void {
    // Called with no argument on entering mode 1, which leaves the decision to the hints; onRemove
    // passes false to hide it outright.
    this.parts.hints.showBoss(show);
  }
  changeBoxGuideActivity(show?: boolean): void {
    this.parts.hints.showBox(show);
  }
  /** In the city: the boss of the stage waits. */
  chageMainCityAttackGuide(): void {
    // All three conditions are needed: in mode 1 the hint stays off even when the boss is ready.
    this.parts.hints.showFight(this.m_Type === 0 && this.isCompeteTaskWithBoss && isBossReady());
  }
  openLeftList(): void {
    this.parts.leftColumn.open();
  }
  closeLeftList(): void {
    this.parts.leftColumn.close();
  }
  setTouchEffect(): void {
    this.parts.leftColumn.setTouchEffect();
  }
  setRightHide(): void {
    this.ui.m_right.visible = false;
  }
  setRightShow(): void {
    this.ui.m_right.visible = true;
  }

  // the chat, and notices from the UI system

  showChatAnew(): void {
    this.chat.showAnew();
  }
  showChatPanel(request: boolean | ChatRequest = {}): void {
    this.chat.showChatPanel(request);
  }

  override onNotify(code: number, _source: unknown, data: unknown): void {
    // The sender's data is cast without a check, so it must have the shape of a ChatRequest. Codes
    // outside Notice, such as 1, have no effect.
    if (code === Notice.showChat) this.showChatPanel(data as ChatRequest);
    else if (code === Notice.resize) this.onResize();
    else if (code === Notice.privateChat) this.chat.openPrivateChat(data);
    else if (code === Notice.showEntry) this.chat.openEntry(data);
  }

  // its place on the screen

  override onResize(): void {
    // Also called from onDisplay, before the mode is set; setIconsPosY then reads mode 0 from the
    // getter.
    const { header, rewardBox, prompts, recording, payButtons } = this.parts;
    placeAtFooter(this.ui);
    OnNonMobileScreen(this.ui);
    this.setIconsPosY();
    fights.page?.setFit();
    this.chat.onResize();
    GameNoticeMgr.resize();
    header.setExp();
    rewardBox._loadBoxEffect();
    // Put off by one frame, after the placing done here. It is booked under prompts, so the loop
    // in onRemove covers it.
    clock.frameOnce(1, prompts, prompts.setDownloadEffect);
    recording.setRcdButton();
    payButtons.setRightTopIconPos();
  }
  setIconsPosY(): void {
    // indexOf gives the position of the first 0 in ltIcons: for [5, 3, 0, 0] it is 2, and without
    // any 0 it is -1, which placeIcons must be able to take.
    placeIcons(this.ui, this.m_Type, this.parts.smallIcons.ltIcons.indexOf(0));
    this.parts.recording.place();
  }
}

/** Only of those whom the player may fight. Who was long away hears of the latest. */
function tellOfBosses({ qid }: ResBossReviveWorldBossMsg): void {
  const { ReviveBoss } = DialogWindowType;
  const { level } = services.data.CharactorInfo;
  // At level 80, bosses with limits 60 and 80 stay and one with 90 goes. An id missing from the
  // table counts as limit 0 and so stays.
  const bosses = qid.filter(id => (q_world_boss_zone.find(id)?.q_limit_lv ?? 0) <= level);
  // If no boss is left, nothing is announced. The dialog opens when the announcement's callback is
  // run, with the list filtered at the time of the message.
  if (bosses.length) announce('news', () => openDialog(ReviveBoss, bosses), ReviveBoss);
}

function isBossReady(): boolean {
  const { isDone, NeextFightCDTime } = services.data.ExpeditonNode;
  // Both must hold: the expedition isn't done and the countdown is exactly 0. With 5 left on it,
  // the boss isn't ready.
  return !isDone && NeextFightCDTime === 0;
}
