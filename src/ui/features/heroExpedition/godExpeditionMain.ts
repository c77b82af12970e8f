/*
 * Shows the missions and turns taps into orders: send off, hurry, claim, or ask for other
 * missions. News of the missions runs through refresh and m_isDataDirty to redrawIfDue, which
 * draws the refresh button, the list and the text for an empty list together. The countdowns run
 * apart from this on a slower timer that leaves the list alone. Sending off goes through the
 * editor dialog, which gets the mission's id and its cost; the other orders go straight to the
 * data node or the proto manager.
 */
import { hasTold } from '../../../core/orders';
import { tutorial } from '../../../core/tutorial';
import { DIAMONDS } from '../../../data/config/currencies';
import { GodExpeditionProtoManager } from '../../../data/config/gods/godExpeditionProtoManager';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import * as wire from '../../../protocol/godExpedition';
import { privilegeText } from '../../common/privilegeText';
import { NorTipsParam, norTips } from '../../framework/alerts';
import { drawByMeans } from '../../framework/drawnByMeans';
import { layout } from '../../framework/layout';
import type { Offer } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { page } from '../../framework/page';
import { showPriceNumber } from '../../framework/utils/itemTexts';
import { link_Click } from '../../framework/utils/links';
import { mustWait } from '../../framework/utils/mustWait';
import { setObjPos } from '../../framework/utils/placing';
import { PageGodExpedition } from '../../packages/PageGodExpedition';
import { dispatchCost, drawCountdown, drawTask, type TaskItem } from './taskItem';

const View = layout(PageGodExpedition, 'GodExpeditionMainPanel', {
  tasks: 'm_taskList',
  refresh: 'm_refreshButton',
  privilege: 'm_privilegeButton',
  collectAll: 'm_oneKeyButton',
  empty: 'm_noText',
});

const protos = GodExpeditionProtoManager.Instance;
const missions = () => services.data.GodExpeditionDataNode;
/** Before that nobody knows whether a refresh is still free today. */
const hasToldPrice = () => hasTold(wire.ResGodExpedInfoMsg);

/**
 * The longest that news normally waits for its redraw, give or take the timer's own delay.
 */
const REDRAW_MS = 200;
const TICK_MS = 1000;
const FIRST_DISPATCH = 100058;
const PRIVILEGES = [
  { card: 1003, title: '728', about: '729' },
  { card: 1004, title: '730', about: '731' },
] as const;
const PRIVILEGE_LINK = 'panel_128_197';
const TIP_PRESSED = 2;
/** The tip turns each of these line ends into a <br>. */
const PARAGRAPH = '\r\n\r\n';

/** The missions: waiting, running and finished. */
export class GodExpeditionMain extends page(View) {
  private m_isDataDirty = false;
  /**
   * Tells the countdown which mission a row shows. A row that is used again simply gets a new
   * entry, and the weak keys don't keep discarded rows alive.
   */
  private readonly shownTasks = new WeakMap<object, wire.GodExpedTask>();

  override initLogic() {
    const { tasks, refresh, privilege, collectAll } = this.ui;
    privilege.m_name.text = lang('726');
    if (cfg.language === 'pl') privilege.m_name.setPivot(0.5, 0.5);
    collectAll.title = collectAll.m_n1.text = lang('736');
    // Measured after the title is set in the line above. A text 120 wide on a button 110 wide
    // selects page 1, a text that fits selects page 0.
    collectAll.m_type.selectedIndex = collectAll.m_title.textWidth < collectAll.width ? 0 : 1;
    this.offers(refresh, () => {
      // Read inside the function, not once in initLogic, because the price appears only when the
      // free refreshes are used up. Without a price the offer has no costs.
      const price = protos.refreshPrice;
      return { costs: price && [{ id: price[0], num: price[1] }], does: () => protos.refreshTask() };
    });
    this.click(privilege, () => this._onPrivilegeClick());
    this.offers(collectAll, () => this.collection);
    tasks.rows<wire.GodExpedTask>((task, row, index) => this._loadTaskItem(task, row, index));

    this.listen(missions().updateNotify, () => this.refresh());
    this.every(REDRAW_MS, () => this.redrawIfDue());
    this.every(TICK_MS, () => this._updateTimeCall());
  }

  override onDisplay() {
    // Asks only when no missions are held, so coming back to the page with a list at hand sends
    // nothing.
    if (!missions().godExpeditionTasks.length) missions().reqGodExpedInfo();
    this.refresh();
    // Draws at once; otherwise the page would show its old state until the next turn of the timer.
    this.redrawIfDue();
  }

  /** Only marks: a burst of replies costs one redraw. */
  override refresh() {
    this.m_isDataDirty = true;
  }

  private redrawIfDue() {
    if (!this.m_isDataDirty) return;
    // Cleared before drawing, so that a change reported while drawing marks the page again and
    // isn't lost.
    this.m_isDataDirty = false;
    const { tasks, empty } = this.ui;
    drawByMeans(this.ui.refresh, () => this.drawRefreshButton());
    tasks.items = missions().godExpeditionTasks;
    // Read after the items are set, since numItems must count the new list. As long as the
    // missions haven't been told, the text stays blank instead of claiming there are none.
    empty.text = tasks.numItems || !hasTold(wire.ResGodExpedInfoMsg) ? '' : lang('738');
  }

  private drawRefreshButton() {
    const { m_c1, m_icon, m_num, m_refreshIcon, m_refreshTxt, width } = this.ui.refresh;
    const price = protos.refreshPrice;
    this.ui.refresh.visible = hasToldPrice();
    m_c1.selectedIndex = price ? 1 : 0;
    m_icon.url = price ? itemIconUrl(price[0]) : '';
    showPriceNumber(m_num, price && { id: price[0], num: price[1] });
    // With a price the label is the plain word, otherwise it counts what is left: 3 free refreshes
    // with 1 used gives 2.
    m_refreshTxt.text = price
      ? lang('refresh')
      : lang('718', protos.getFreeRefreshReel() - missions().curRefresh);
    setObjPos(price ? [m_icon, m_num, m_refreshIcon] : [m_refreshIcon, m_refreshTxt], width / 2, 3);
  }

  private _loadTaskItem(task: wire.GodExpedTask, row: TaskItem, index: number) {
    // Set for each row drawn, before the countdown timer next looks for it.
    this.shownTasks.set(row, task);
    drawTask(row, task);
    this.click(row.m_expedButton.m_expedButton, () => this._on2ExpeditionCall(task, index));
    this.offers(row.m_speedUpButton, () => speedingUp(task, row));
    this.click(row.m_getButton, () => missions().reqGodExpedReward(task.taskId));
  }

  private _updateTimeCall() {
    for (const row of this.ui.tasks.children) {
      // A row for which no mission was noted is passed over.
      const task = this.shownTasks.get(row);
      if (task) drawCountdown(row as TaskItem, task);
    }
  }

  private _on2ExpeditionCall(task: wire.GodExpedTask, index: number) {
    const { taskId } = task;
    const cost = dispatchCost(task);
    // Ends here when the mission has no cost to hand on, or while an earlier order for it is still
    // unanswered.
    if (!cost || mustWait(missions().isStarting(taskId))) return;
    if (index === 0) tutorial.guide?.triggerGuideByCodeModel(FIRST_DISPATCH);
    // Looks the mission up again by its id, because the one captured when the row was drawn may
    // have left the node since.
    if (!missions().getTask(taskId)) H5Console.log(taskId ? `no task data [${taskId}]` : 'task id is null');
    else if (protos.isTaskOver()) protos.openTaskOverAlert();
    else openDialog(DialogWindowType.GodExpeditionEditorDialog, [taskId, cost], { isFullScreen: true });
  }

  /**
   * A getter, so reward and speed-up are looked at whenever the offer is made out, not once at the
   * start.
   */
  private get collection(): Offer {
    const { hasReward, isSpeedingUp } = missions();
    return {
      told: wire.ResGodExpedInfoMsg,
      whyNot: !hasReward && lang(isSpeedingUp ? 'stillOnItsWay' : '737'),
      does: () => missions().reqGodExpedOneKeyReward(),
    };
  }

  private _onPrivilegeClick() {
    const has = (card: number) => services.data.GiftPackNode.hasPrivileCard(card);
    const blocks = PRIVILEGES.map(({ card, title, about }) => privilegeText(card, title, about));
    // The button turns grey and dead only when both cards are held; with one of two it still leads
    // on to the link.
    const hasAll = PRIVILEGES.every(({ card }) => has(card));
    const tip = new NorTipsParam(blocks.join(PARAGRAPH));
    tip.buttonTitle = lang('741');
    tip.buttonColor = hasAll ? 'grey' : 'gold';
    tip.buttonTouchable = !hasAll;
    tip.call = answer => {
      if (answer === TIP_PRESSED) link_Click(PRIVILEGE_LINK);
    };
    norTips(tip, false);
  }
}

/**
 * The price follows from the time that remains when the offer is made out, so it has to be worked
 * out anew and not stored with the row.
 */
const speedingUp = ({ taskId }: wire.GodExpedTask, { m_speedUpButton: button }: TaskItem): Offer => ({
  costs: [{ id: DIAMONDS, num: protos.speedUpPrice(missions().getRemainTime(taskId)) }],
  priceField: button.m_txt,
  does: () => missions().reqSpeedup(taskId),
});
