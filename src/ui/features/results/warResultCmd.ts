/*
 * Shows how a fight has ended and leads the player out of it. fill keeps the result and lets
 * handlerData choose header, page and buttons while the view is hidden; appear places the buttons
 * on the next frame and shows the view. The buttons and the countdown leave through onHideHandler,
 * which may wait for cards or a mask before it calls exit. exit notes the wish for another fight
 * in goesOn, and onRemove carries it over to nextFightState of the result.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { tutorial } from '../../../core/tutorial';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { LangProtoMgr } from '../../../data/config/langProtoMgr';
import { funcHasOpen } from '../../../data/config/qFuncopenProtoManger';
import { NextFight } from '../../../data/zoneFights/warResult';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import type { Component } from '../../../platform/kit/component';
import { ReqLeaveSglZoneMsg } from '../../../protocol/zoneFight';
import { UIEffectManager } from '../../effects/uiEffectManager';
import { showReward } from '../../framework/icons/rewardList';
import { neighbours } from '../../framework/neighbours';
import { openDialog } from '../../framework/openDialog';
import { BackButtonHandler } from '../../framework/system/backButtonHandler';
import { link_Click } from '../../framework/utils/links';
import { setBtnTxtScale } from '../../framework/utils/styling';
import { WarResultVO } from '../../framework/warResults';
import { openRecordDialog } from './damageRecords';
import { REWARDS_IN_A_ROW, ResultContent } from './resultContent';
import { EffectType, Header, Page } from './resultView';

type Way = (typeof LangProtoMgr.Instance.StrongWayTip)[number];

const GuideCode = { closed: 200042, wayChosen: 200044 } as const;
const GUIDE_AFTER_DEFEAT = 11;
const GUIDE_AFTER_FRAMES = 2;
const EFFECT_AFTER_FRAMES = 10;
/** Above all windows. */
const MASK_ORDER = 99999;
const HIDE_CHAT = { type: 0, data: false };
/** By the number of buttons, less one. */
const BUTTON_WIDTHS = [306, 236, 180];
const TITLE_MARGIN = 20;
const ICON_IN_BUTTON = { x: 11, y: 20 } as const;

/** The window on which every fight ends. What follows it is its opener's business. */
export class WarResultCmd extends ResultContent {
  override readonly renewal = 'goesOn';
  /**
   * Zero while no countdown runs; _clearNextFightCD relies on this to tell whether the button's
   * title has to be restored.
   */
  private secondsLeft = 0;
  /** The player has asked for the next fight. */
  private goesOn = false;
  /** While the window waits for what is shown before it closes. */
  private isClosing = false;

  override initLogic() {
    const { banner, rewards, ways, buttons, skipped, hint } = this.ui;
    banner.alpha = 0;
    rewards.m_rewardsList.itemRenderer = (index, icon) => this.renderRewardListItem(index, icon);
    skipped.text = lang('3304');
    ways.m_failTipsTitle.text = lang('301');
    ways.m_failTipsTitle.color = GlobalConst.ORANGE;
    ways.m_list_fail.rows<Way>(({ title, icon, key }, row) => {
      row.m_title.text = title;
      row.m_icon.url = icon;
      row.data = key;
      this.click(row, () => this._strongWayClickHandler(row));
    });
    buttons.m_tongjiBtn.title = lang('jsshtj');
    this.click(buttons.m_sureBtn, () => this.onHideHandler());
    this.click(buttons.m_fightBtn, () => this.onHideHandler(false));
    this.click(buttons.m_tongjiBtn, this.openRecordDialog);
    this.closesAnywhere(hint, lang('409'), () => this.onHideHandler());
    // The server may tell how far a task has come after the result of the fight that brought it on.
    this.listen(services.data.taskNode.updateNotify, () => this.showTask());
    // This way goes straight to exit, without the guide trigger, the cards or the mask of
    // onHideHandler.
    this.listen(BackButtonHandler.CloseWarResultPageMsg, (flag: boolean) => this.exit(flag));
  }

  protected override get locked(): boolean {
    return this.isClosing;
  }

  /**
   * May run again on the same window with another result, so both flags of the way out are reset.
   * Data of another class is ignored and leaves the window as it was.
   */
  override fill(result: WarResultVO) {
    if (!(result instanceof WarResultVO)) return;
    this.shown = result;
    const mark = this.dataVO?.others;
    // Either the opener or the result can ask for this. It takes away the record button and its
    // icon, and a win then gets the effect type of a defeat.
    this.isClickLeave = mark === 1 || mark === true || result.othersData === 'clickLeave';
    this.isClosing = this.goesOn = false;
    const ways = LangProtoMgr.Instance.StrongWayTip;
    // A way without a key is listed in any case, the others once their function is open.
    this.ui.ways.m_list_fail.items = ways.filter(({ key }) => !key || funcHasOpen(key));
    this.handlerData();
    clock.frameOnce(GUIDE_AFTER_FRAMES, this, this.tellGuide);
    if (result.copyType === CopyTypeName.copyExped && this.isVin)
      services.data.ExpeditonNode.ReqExpedOneKeyList();
  }

  /**
   * Hides the view until appear has placed the buttons. The server data is read before
   * changeUIType, which picks the page by the outcome, the rewards and the dynamic infos.
   */
  private handlerData() {
    this.View!.visible = false;
    this.omitted.clear();
    this.omitted.add('mvp');
    this._initServerData(this.shown.serverMessageData);
    this.changeUIType();
    this._showRewardList();
    this.showTask();
  }

  /**
   * Runs two frames after fill, whereas appear is asked for on the next one. The abyss check
   * follows a win as well as a defeat, the other trigger a defeat alone.
   */
  private tellGuide() {
    const { copyType } = this.shown;
    if (CopyTypeName.isAbyssZone(copyType)) tutorial.guide?.checkAbyssFloor();
    if (copyType === CopyTypeName.copyExped && !this.isVin)
      tutorial.guide?.checkServerTrigger(GUIDE_AFTER_DEFEAT);
  }

  /** A tap on it tells about the item. */
  renderRewardListItem(index: number, icon: Parameters<typeof showReward>[0]) {
    showReward(icon, this.rewards[index]);
  }

  // the page

  changeUIType() {
    const { rewards, hint, desc } = this.ui;
    const page = this.isVin ? this.pageOfWin : this.pageOfDefeat;
    if (page === Page.mvp) this.showMVPGodInfo();
    this.choose({
      header: this.isVin ? Header.victory : Header.defeat,
      page,
      effectType: this.isVin && !this.isClickLeave ? EffectType.victory : EffectType.defeat,
    });
    this.setButtons();
    hint.visible = !this.dataVO?.isModal;
    desc.text = '';
    rewards.m_getRewardsTitle.text = lang(this.shown.isVideo ? 'resultThen' : 'jshdjl');
    rewards.m_getRewardsTitle.visible = this.showRewardsTitle;
  }

  /** Changes what is named. The effect and its sound wait until the last choice is made. */
  protected choose({ header, page, effectType }: { header?: number; page?: number; effectType?: number }) {
    // Compared with undefined because 0 is a valid index. What the caller leaves out keeps its
    // present value.
    if (header !== undefined) this.ui.header.selectedIndex = header;
    if (page !== undefined) this.ui.page.selectedIndex = page;
    this.effectType = effectType ?? this.effectType;
    // Each call drops the pending effect and starts the ten frames anew: choices at frames 0 and 4
    // play one effect, at frame 14, with the type chosen last.
    clock.clear(this, this.playSoundEffect);
    clock.frameOnce(EFFECT_AFTER_FRAMES, this, this.playSoundEffect);
  }

  /**
   * The first match wins: a skipped abyss fight shows its own page even if there is an MVP, and an
   * MVP goes before the number of rewards.
   */
  private get pageOfWin(): number {
    const isSkipped = this.getStringDynamiInfosByKey('skip') === '1';
    if (isSkipped && CopyTypeName.isAbyssZone(this.shown.copyType)) return Page.skippedAbyss;
    return this.dynamiData.has('mvpGodId') ? Page.mvp : this.pageOfRewards;
  }

  protected get pageOfRewards(): number {
    return this.rewards.length > REWARDS_IN_A_ROW ? Page.richWin : Page.win;
  }

  protected get pageOfDefeat(): number {
    return this.rewards.length ? Page.defeatWithRewards : Page.defeat;
  }

  // the buttons

  private setButtons() {
    // Decides which buttons there are, their width and titles, and leaves their places to appear.
    // The next fight is offered only when there is also a record.
    const { m_sureBtn, m_tongjiBtn, m_fightBtn } = this.ui.buttons;
    const { clientFightData, nextFightState, nextFightCD } = this.shown;
    const hasRecord = !!(
      clientFightData ||
      this.others.recordId ||
      this.getStringDynamiInfosByKey('otherMsg')
    );
    m_tongjiBtn.visible = this.ui.recordIcon.visible = hasRecord && !this.isClickLeave;
    m_fightBtn.visible = hasRecord && nextFightState > NextFight.none;
    m_sureBtn.m_color.selectedPage = m_fightBtn.visible ? 'blue' : 'gold';
    // The confirming button is always there, so the index counts the other two: alone it is 306
    // wide, with one more both are 236, with both all three are 180.
    const width = BUTTON_WIDTHS[Number(m_tongjiBtn.visible) + Number(m_fightBtn.visible)];
    m_sureBtn.width = m_tongjiBtn.width = m_fightBtn.width = width;

    const mayGoOn = nextFightState !== NextFight.none;
    m_sureBtn.title = lang(mayGoOn ? 'back' : 'sure');
    m_fightBtn.title = mayGoOn ? lang(nextFightState === NextFight.again ? 'nextFight' : 'jsNextStage') : '';
    // Ends a countdown left from an earlier result before a new one may start; otherwise the old
    // one could close the window too early.
    this._clearNextFightCD();
    if (nextFightState === NextFight.nextStage && nextFightCD > 0) this._setNextFightCD(nextFightCD);
    this.nextFrame(this.appear);
  }

  /**
   * The places match the widths set in setButtons. Two buttons of 236 reach from 86 to 322 and
   * from 398 to 634; three of 180 start at 43, 273 and 503, which leaves 50 between them.
   */
  private appear() {
    const { m_sureBtn: sure, m_tongjiBtn: record, m_fightBtn: fight } = this.ui.buttons;
    if (record.visible && fight.visible) [sure.x, record.x, fight.x] = [43, 273, 503];
    else if (record.visible) [record.x, sure.x] = [86, 398];
    else if (fight.visible) [sure.x, fight.x] = [86, 398];
    else sure.x = 207;
    for (const button of [sure, fight]) setBtnTxtScale(button.m_title, button.width - TITLE_MARGIN);
    setBtnTxtScale(record.m_title, record.m_title.width);
    this.stack();
    const { buttons, recordIcon } = this.ui;
    // The icon isn't placed relative to the button but from the sum of both positions, read after
    // stack has run. With three buttons it lies 273 + 11 = 284 to the right of buttons.x.
    recordIcon.setPosition(buttons.x + record.x + ICON_IN_BUTTON.x, buttons.y + ICON_IN_BUTTON.y);
    this.View!.visible = true;
  }

  /** At its end the next fight begins by itself. */
  _setNextFightCD(seconds: number) {
    // Sets itself again through countDown each second: from 3 the title shows 3, 2 and 1, and the
    // third tick leaves for the next fight.
    this.secondsLeft = seconds;
    this.ui.buttons.m_fightBtn.title = lang('resultNextIn', seconds);
    this.later(1000, this.countDown);
  }

  private countDown() {
    if (this.secondsLeft > 1) this._setNextFightCD(this.secondsLeft - 1);
    else this.onHideHandler(false);
  }

  /**
   * Can be called at any time, also twice. The plain title returns only if a countdown was
   * running, and an empty title stays empty.
   */
  _clearNextFightCD() {
    clock.clear(this, this.countDown);
    if (this.secondsLeft > 0) this.ui.buttons.m_fightBtn.title &&= lang('jsNextStage');
    this.secondsLeft = 0;
  }

  /**
   * Stops the countdown first, so that the window doesn't leave for the next fight while the
   * player reads the record. The last argument lets the dialog ask whether this window still
   * exists.
   */
  openRecordDialog() {
    this._clearNextFightCD();
    openRecordDialog(this.shown, this.getStringDynamiInfosByKey('otherMsg'), () => !this.isDispose);
  }

  // the ways out

  _strongWayClickHandler(row: Component) {
    // A way without a key gives 0, which closes the window but opens no link.
    const functionId = Number(row.data) || 0;
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.wayChosen);
    this._clearNextFightCD();
    closeDialogByType(DialogWindowType.ArenaFightWindow);
    // The window's own timers end with it.
    if (functionId) clock.frameOnce(1, WarResultCmd, () => link_Click(`Panel_${functionId}`));
    // Doesn't pass through exit, so goesOn stays false and onRemove cancels the next fight.
    this.onHideSelf(true);
    for (const scene of neighbours.explorations) if (scene.isActive) scene.close();
  }

  /** Only `false` asks for the next fight. */
  onHideHandler(flag?: boolean) {
    tutorial.guide?.triggerGuideByCodeModel(GuideCode.closed);
    // Comes after the guide trigger, which is thus sent even when the window has already gone.
    if (this.isDispose) return;
    this._clearNextFightCD();
    const { troyWar, starsMaze, copyBattleRoyale } = CopyTypeName;
    const zone = this.resultData.zoneModelId;
    const isWatchedMaze =
      zone === starsMaze && services.data.arenaSeasonNode.GetFightSkipFlg(starsMaze) !== 1;
    const exit = () => this.exit(flag);
    // Set before the branches because exit may run much later, after the cards or the mask; the
    // window counts as locked until then.
    this.isClosing = true;
    if (zone === troyWar && !this.isReport) this.flipCards(exit);
    else if (isWatchedMaze || zone === copyBattleRoyale)
      UIEffectManager.Instance.showHookSceneMask(false, exit, undefined, MASK_ORDER);
    else exit();
  }

  private get isReport(): boolean {
    return !!this.others.report;
  }

  private flipCards(then: () => void) {
    // The view gives way to the cards and returns when they close. It may have gone by then, hence
    // the check; exit makes its own.
    this.View!.visible = false;
    const hideHandler = () => {
      if (this.View) this.View.visible = true;
      then();
    };
    openDialog(DialogWindowType.ArenaCrossFlipCardDlg, null, {
      isModal: true,
      bgAlpha: 0.5,
      hideHandler,
      forceRunHandler: true,
    });
  }

  exit(flag?: boolean) {
    if (this.isDispose) return;
    // A missing flag means no, as does true: just the fight button, the countdown or a message
    // with false keep the next fight alive.
    this.goesOn = flag === false;
    this.onHideSelf();
  }

  override onRemove() {
    // The opener begins the next fight unless the state is 0, however the window was closed.
    if (!this.goesOn) this.shown.nextFightState = NextFight.none;
    // Also needed here, since a window that is closed from outside hasn't passed through
    // onHideHandler.
    this._clearNextFightCD();
    this.clearEffects();
    // A replay sends no request to leave the zone.
    if (!this.shown.isVideo) MsgDispatcher.Instance.sendNetData(new ReqLeaveSglZoneMsg());
    services.sendUIMsg(UIMsgType.notifyPage, HIDE_CHAT);
  }
}
