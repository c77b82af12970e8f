/*
 * Draws the page of a pass and handles its presses. Each `draw` builds a new `Title30Info`, keeps
 * it in `pass`, sends it out with `TITLE30_UPDATE` for dialogs that are open, and then redraws the
 * ladder and the foot's buttons. The handlers set in `initLogic` read `this.pass` when they run,
 * so they work with the newest state. `mayJump` carries a decision from a press to the redraw that
 * follows it: whether the ladder may scroll.
 */
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import type { ActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import { DialogWindowType as Type } from '../../../../framework/dialogTypes';
import { UIMsgType } from '../../../../framework/uiMsgType';
import { lang } from '../../../../framework/utils/lang';
import { LvStr } from '../../../../framework/utils/text';
import type { Component } from '../../../../platform/kit/component';
import { showShare } from '../../../../platform/kit/progressBar';
import { type ActivityView, activityView } from '../../../common/activities/activityView';
import { widget } from '../../../common/activities/newActivityCom';
import { fillList } from '../../../common/activities/rewardIcons';
import { BatchTips4Param, batchHandleTips04 } from '../../../framework/alerts';
import { ItemClick, setTap } from '../../../framework/icons/clicks';
import { showItem } from '../../../framework/icons/itemIcon';
import { clearSleTween, itemSleTween } from '../../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../../framework/icons/overlay';
import { drawOffer, type Offer, takeUp } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { showHelpDialog } from '../../../framework/utils/confirmations';
import { listSplitFrameHandler } from '../../../framework/utils/listGrowth';
import { type PassLevel, type PassReward, TITLE30_UPDATE, Title30Info, Track } from './title30Info';

const ROW_HEIGHT = 135;
const ROWS_A_FRAME = 3;
const MOST_PURCHASES = 99;
/** The foot's buttons, by how many are shown. */
const FOOT = [
  { width: 306, xs: [207] },
  { width: 236, xs: [74, 410] },
  { width: 180, xs: [40, 269, 500] },
] as const;

/** A pass: points reach levels, each with a free reward and with more for those who have bought it. */
export class NewActivityTitle_30 extends widget(activityView('title_30')) {
  static readonly TITLE30_UPDATE = TITLE30_UPDATE;

  /**
   * Unset until the first `draw`; later ones replace the object and do not change it.
   */
  private pass!: Title30Info;
  /** Whether the next redraw scrolls to what can be claimed. */
  private mayJump = true;

  override initLogic() {
    const { ui } = this;
    ui.m_levelTxt.text = ui.m_title1.text = lang('secret_order8');
    ui.m_title2.text = lang('secret_order9');
    ui.m_title3.text = lang('secret_order10');
    // The list of rows lies inside the panel, which has a scroll pane of its own. Its touch
    // scrolling is off so that lanes, bar and rows move together.
    ui.m_panel.m_n2.scrollPane.touch = false;
    // Rows are looked up in the current pass, so `pass` has to be set before the list is given its
    // count.
    ui.m_panel.m_n2.itemRenderer = (i, row) => this.drawLevel(row, this.pass.items[i]);
    this.click(ui.m_help, () => showHelpDialog(null, this.pass.helpTitle, this.pass.helpContent));
    this.click(ui.m_taskButton, () => openDialog(Type.Title30TaskDlg, [this.pass], { isModal: true }));
    this.click(ui.m_buyButton, this.offerAdvanced);
    // The offer is a function, so whether there is something to claim is worked out when it is
    // asked for, not when the page is built.
    const claimAll = (): Offer => ({
      whyNot: !this.pass.getOneKeyRp() && lang('nothingToClaim'),
      does: () => this.pressInPlace(this.pass.oneKeyGetButton),
    });
    this.clickSilently(ui.m_onekeyButton, () => takeUp(claimAll));
    drawOffer(ui.m_onekeyButton, claimAll);
    // Points go on sale from a certain day: if that is day 5, day 3 gets the text instead and day
    // 5 opens the purchase.
    this.offers(ui.m_buyScoreButton, () => ({
      whyNot: this.pass.day < this.pass.buyScore.day && lang('secret_order13'),
      does: () => this.offerPoints(),
    }));
  }

  override onDisplay() {
    // Showing the page allows the jump again, even if an earlier press in place was not followed
    // by a redraw.
    this.mayJump = true;
    this.sendUIMsg(UIMsgType.background, '', { ignoreAnim: true });
  }

  override onResize() {
    this.fillPage();
  }

  draw() {
    const pass = new Title30Info(this.activityId, this.widgets);
    const { m_bg, m_time, m_icon, m_level, m_score } = this.ui;
    // Set before the drawing below, which takes everything from `this.pass`.
    this.pass = pass;
    this.MsgDispatcher.sendEvent(TITLE30_UPDATE, pass);
    m_bg.url = pass.bgUrl;
    if (pass.timeWid) this.SetText(pass.timeWid, m_time);
    const next = pass.getCurInfo();
    // Missing only when the pass has no levels; the icon and texts then stay as they were. On a
    // full pass it is the last level.
    if (next) {
      m_icon.url = itemIconUrl(pass.itemMid);
      m_level.text = String(pass.getCurLevel());
      m_score.text = `${pass.score}/${next.score}`;
    }
    this.drawLadder();
    this.drawButtons();
  }

  private drawButtons(): void {
    const { pass } = this;
    const { m_taskButton, m_buyButton, m_onekeyButton, m_buyScoreButton } = this.ui;
    m_taskButton.title = pass.taskInfo.title;
    m_taskButton.m_redPoint.visible = pass.getTaskButtonRp();
    m_onekeyButton.title = pass.oneKeyGetButton?.buttonInfo.text ?? '';
    m_onekeyButton.m_redPoint.visible = pass.getOneKeyRp();
    m_buyButton.title = pass.btnTxt1;
    m_buyButton.visible = !pass.isBought;
    m_buyScoreButton.title = pass.btnTxt2;
    m_buyScoreButton.visible = !pass.isFull;
    // This method never hides the claim-all button, so the count depends on the other two. With
    // the pass bought but not yet full, two are left, each 236 wide, at 74 and 410.
    const shown = [m_buyButton, m_onekeyButton, m_buyScoreButton].filter(button => button.visible);
    const { width, xs } = FOOT[shown.length - 1];
    for (const [i, button] of shown.entries()) Object.assign(button, { width, x: xs[i] });
  }

  private drawLadder(): void {
    const { pass } = this;
    const { m_n0: lanes, m_n1: bar, m_n2: levels, scrollPane } = this.ui.m_panel;
    const count = pass.items.length;
    lanes.numItems = count;
    lanes.fitToRows();
    // The rows are made a few at a time, so their list takes its full height from the lanes at
    // once and does not grow while it fills.
    levels.height = lanes.height;
    listSplitFrameHandler(levels, false, count, ROWS_A_FRAME);
    bar.visible = count > 1;
    // The bar runs from the first level to the last, one row less than their count: 5 levels give
    // 4 × 135 = 540.
    bar.height = ROW_HEIGHT * Math.max(count - 1, 0);
    bar.value = pass.getCurProccess();
    showShare(bar.m_bar_v, bar.share, 'top');
    scrollPane.refresh();
    // One row is one level, so index 3 scrolls to 405.
    if (this.mayJump) scrollPane.setPos(0, ROW_HEIGHT * pass.getCanGetIndex());
    // Holding the ladder still is good for one redraw; the next may scroll again.
    this.mayJump = true;
  }

  private drawLevel(row: ActivityView<'Title30Level'>, level: PassLevel): void {
    const [free] = level.freeRewards;
    row.m_get.selectedIndex = Number(this.pass.isReached(level));
    row.m_icon.url = itemIconUrl(this.pass.itemMid);
    row.m_level.text = `${LvStr}${level.level}`;
    row.m_score.text = String(level.score);
    // The row has a single place for a free reward, hidden when the level has none.
    row.m_freeReward.visible = !!free;
    if (free) this.drawReward(row.m_freeReward, level, free);
    fillList(row.m_advancedRewards, level.advancedRewards, (icon, one) => this.drawReward(icon, level, one));
  }

  private drawReward(icon: Component, level: PassLevel, entry: PassReward): void {
    const { pass } = this;
    // Each track has one claim button for all levels, so `missionIndex` goes along with the press
    // to say which level is meant.
    const { reward, state: isClaimed, missionIndex } = entry;
    const isAdvanced = entry.type === Track.advanced;
    const isEarned = pass.isEarned(level, entry);
    showItem(icon, reward.itemModelId, reward.num, ItemClick.none);
    // Locked stands for both a level that is not reached and an advanced reward while the pass is
    // not bought.
    if (isEarned) itemUIMask(icon, isClaimed ? Overlay.ticked : Overlay.none);
    else itemUIMask(icon, Overlay.locked);
    // Advanced rewards move until they are claimed, even while locked; free ones move only when
    // they can be claimed. The other branch stops a movement that an earlier drawing may have
    // started on the same icon.
    if (!isClaimed && (isAdvanced || isEarned)) itemSleTween(icon);
    else clearSleTween(icon);
    // The order of the cases matters. Without the pass, a tap on any advanced reward offers the
    // purchase, whatever the level; after that, rewards not earned or already claimed show their
    // item, and what is left is claimed.
    setTap(icon, () => {
      if (isAdvanced && !pass.isBought) this.offerAdvanced();
      else if (!isEarned || isClaimed) this.onItemClick(reward.itemModelId);
      else this.press(isAdvanced ? pass.advancedGetButton : pass.freeGetButton, missionIndex);
    });
  }

  private offerAdvanced(): void {
    openDialog(Type.Title30BuyDlg, [this.pass], { isModal: true });
  }

  private offerPoints(): void {
    const { pass } = this;
    const { singleBuyItem, cost, button } = pass.buyScore;
    const item = q_item.find(singleBuyItem.itemModelId);
    // The count starts at 0 and ends at what fills the pass, but at most 99. With 250 points
    // missing and 10 in each purchase the limit is 25.
    batchHandleTips04(() => ({
      ...new BatchTips4Param(),
      title: pass.btnTxt2,
      curCount: 0,
      max: Math.min(MOST_PURCHASES, pass.getBuyMaxScoreCount()),
      name: item?.q_name,
      quality: item?.q_quality,
      icon: itemIconUrl(singleBuyItem.itemModelId),
      num: Number(singleBuyItem.num),
      costId: Number(cost.itemModelId),
      prices: [Number(cost.num)],
      // A count of 0 sends nothing and leaves `mayJump` alone.
      sureCb: count => count > 0 && this.pressInPlace(button, count),
    }));
  }

  /** The ladder stays where it is when the answer comes. */
  private pressInPlace(button: ActButtonInfo | undefined, attachParam?: number): void {
    // Set before the request, so that it already holds whenever the redraw comes.
    this.mayJump = false;
    this.press(button, attachParam);
  }

  private press(button: ActButtonInfo | undefined, attachParam?: number): void {
    if (button) this.OnMisButtonClick(this.activityId, button.index, button.ctrlIndex, true, attachParam);
  }
}
