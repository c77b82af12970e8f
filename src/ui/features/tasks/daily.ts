/*
 * Runs three tabs in one dialog, with `_uitype` as the shared state that tells the drawing,
 * countdown and claiming code whose data to use. fill leads to setTab, which draws the tasks and
 * then the points; for the day and the week, drawing the tasks also starts a countdown that renews
 * itself each second. When it runs out the server is asked anew, and the next drawTasks starts it
 * again. onRemove notes the tab and resets the state for the next showing.
 */
import { hasTold } from '../../../core/orders';
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { TaskProtoManager } from '../../../data/config/tasks/taskTables';
import { TaskFunction } from '../../../data/nodes/tasks/taskNode';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { untilClock } from '../../../framework/utils/calendar';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { toNumber } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { clamp } from '../../../platform/clamp';
import { clock } from '../../../platform/clock';
import { ReqPanelOpenReportMsg } from '../../../protocol/connection';
import {
  type ActiveLevelRewardBean,
  ReqReceiveActiveLevelRewardsMsg,
  ResDailyActivitySimpleInfoMsg,
} from '../../../protocol/dailyActivity';
import { ReqWeekActiveRewardMsg, ResWeekTasksMsg } from '../../../protocol/tasks';
import { PartDetails } from '../../common/activities/partDetails';
import { followLink, goToTarget } from './dailyTargets';
import { drawRewards, Form, type TaskRow } from './parts';
import { PointsBar } from './pointsBar';
import { TaskDialogBase } from './taskDialogBase';
import {
  DAILY_POINTS,
  dailyLine,
  drawLine,
  entryLine,
  type TaskLine,
  WEEKLY_POINTS,
  weeklyLine,
} from './taskLines';

/**
 * The order has to match both `Form` and tabButtons, as one tab number indexes all three.
 */
const TABS = [
  { id: TaskFunction.daily, icon: 'huoyuedu_hyrenwu', title: '553' },
  { id: TaskFunction.weekly, icon: 'huoyuedu_zhouchang', title: '1501' },
  { id: TaskFunction.achievements, icon: 'huoyuedu_cjrenwu', title: '554' },
] as const;

/** The global value with the hour at which a day begins. */
const RESET_HOUR = 10103;
const Event = { dailyScore: 21, weekScore: 22 } as const;
const LIST_Y = 321;
const ListRoom = { withPoints: 652, without: 862 } as const;
const ROW_HEIGHT = 140;
const ROW_GAP = 8;
const MOST_PINNED = 5;
/**
 * Differs from all real tabs, so that setTab after a reset doesn't return early.
 */
const NO_TAB = -1;

/** The tasks of the day and of the week with their points, and the achievements. */
export class Daily extends TaskDialogBase {
  private readonly levelNode = services.data.PlayerNewActiveLevelDataNode;
  private _uitype = NO_TAB;
  private lastTab = NO_TAB;
  /**
   * Assigned in initLogic, so nothing may use it earlier.
   */
  private bar!: PointsBar;
  /** Of those that add to the boxes. */
  private readonly addingActivities = new PartDetails();

  override initLogic() {
    super.initLogic();
    const { ui } = this;
    const { data } = services;
    ui.pinned.opaque = false;
    ui.header.url = `${ResPath.CommonUIPath}huoyuedu_xxh.png`;
    ui.caption.text = lang('tasks_title');
    this.bar = new PointsBar(ui.pointsBar, this.click.bind(this), box => this.claimBox(box));
    for (const [tab, button] of this.tabButtons.entries()) {
      button.m_icon.url = `${ResPath.sysUrl}${TABS[tab].icon}.png`;
      button.title = getFuncName(TABS[tab].id);
      this.click(button, () => this.setTab(tab));
    }
    ui.list.rows<TaskLine>((line, row, index) => this.drawRow(line, row, index));
    // Pinned rows get the keys -1, -2 and so on, while the list uses 0, 1 and up. Both roll their
    // rewards under the same owner, so shared keys would clash.
    ui.pinned.rows<TaskLine>((line, row, index) => this.drawRow(line, row, -1 - index));
    this.listen(data.onFuncOpenChange, this.drawTabs);
    this.listen(data.onRPDataChange, this.drawTabs);
    this.listen(data.onChangeActivityLevels, this.movePoints);
    this.listen(Message.PASSED_OVER, this.movePoints);
  }

  override onDisplay() {
    this.MsgDispatcher.sendNetData(new ReqPanelOpenReportMsg({ funId: TaskFunction.dailyTab, panelFlg: 0 }));
  }

  override onRemove() {
    super.onRemove();
    // Ends the movement of the bar, which would otherwise go on after the dialog is gone.
    this.bar.stop();
    this.addingActivities.end();
    // Its timers have ended, so the next showing begins anew on any tab.
    this.lastTab = this._uitype;
    this._uitype = NO_TAB;
  }

  override fill(tab: number | null = Form.daily) {
    // The default covers only an omitted tab, so the type check turns null into the daily tab.
    // Numbers outside the range are clamped: 7 becomes 2.
    const wanted = typeof tab === 'number' ? clamp(tab, 0, Form.achievements) : Form.daily;
    // The wanted tab counts on the first fill; later ones return to the tab that onRemove noted.
    this.setTab(this.isFirstFill ? wanted : this.lastTab);
    this.drawTabs();
  }

  // tabs

  private get tabButtons() {
    return [this.ui.dailyTab, this.ui.weekTab, this.ui.achieveTab];
  }

  private setTab(tab: number) {
    // Choosing the open tab again keeps its scroll position and its timers.
    if (tab === this._uitype) return;
    const { ui } = this;
    ui.list.scrollPane?.scrollToStart();
    // Set before the drawing below, which reads `_uitype` to choose its data.
    ui.form.selectedIndex = this._uitype = tab;
    for (const [i, button] of this.tabButtons.entries()) button.selected = i === tab;
    // Ends the timers of the tab being left, or two countdowns would run side by side. It has to
    // come before drawTasks, which starts the new one.
    for (const step of [this.tick, this.askAnew]) clock.clear(this, step);
    this.drawTasks();
    // Achievements have neither points nor boxes.
    if (tab === Form.achievements) return;
    ui.pointsIcon.url = itemIconUrl(tab === Form.daily ? DAILY_POINTS : WEEKLY_POINTS);
    // Sets the bar at once, as a slide from the other tab's points would mean nothing. For the
    // week it also cuts short the movement that drawTasks has just begun.
    this.drawPoints(false);
  }

  private drawTabs() {
    const { FuncOpenData, RPData } = services.data;
    const { dailyTab, weekTab, achieveTab } = this.ui;
    for (const [tab, button] of this.tabButtons.entries()) {
      button.visible = FuncOpenData.funcHasOpen(TABS[tab].id);
      button.m_RP.visible = RPData.hasRP(TABS[tab].id);
    }
    // Keeps the gap between the first two tabs. With those at 20 and 140, the third goes to 260,
    // or to 140, the place of the week, when that one is hidden.
    achieveTab.x = (weekTab.visible ? weekTab.x : dailyTab.x) + weekTab.x - dailyTab.x;
  }

  // the countdown

  /** Tells whether time is left. */
  private drawCountdown(): boolean {
    const isDaily = this._uitype === Form.daily;
    // Whole seconds, rounded down: 1500 milliseconds show as 1, and the last part of a second
    // counts as none left.
    const seconds = Math.floor((isDaily ? untilReset() : this.node.leftTime) / 1000);
    const time = `${lang('538')} [color=#00FF00]${toDateTime(seconds, isDaily)}[/color]`;
    // A time of zero is shown only once the answer has come; before that the text stays empty.
    this.ui.countdown.ubb = seconds > 0 || this.isTold ? time : '';
    // Only a countdown with time left schedules its next step, so it stops by itself at zero.
    if (seconds > 0) this.later(1000, this.tick);
    return seconds > 0;
  }

  private tick() {
    // Part of a second is left, in which the server would still tell of the tasks that end.
    if (!this.drawCountdown()) this.later(1000, this.askAnew);
  }

  /**
   * Asks once and sets no timer. The countdown goes on when drawTasks runs again.
   */
  private askAnew() {
    if (this._uitype === Form.daily) this.levelNode.ReqDailyActivityInfo();
    else this.node.ReqWeekTasks();
  }

  // points

  private movePoints() {
    this.drawPoints(true);
  }

  /** The day and the week have an answer each. */
  private get isTold(): boolean {
    return hasTold(this._uitype === Form.daily ? ResDailyActivitySimpleInfoMsg : ResWeekTasksMsg);
  }

  private drawPoints(moves: boolean) {
    // The listeners call this on whichever tab is open, and the achievements have nothing to
    // update.
    if (this._uitype === Form.achievements) return;
    const isDaily = this._uitype === Form.daily;
    const points = isDaily ? this.levelNode.getData() : this.node.activeVal;
    // Invisible until the answer has come, so that points not yet told don't show as a real zero.
    for (const part of [this.ui.points, this.ui.pointsBar]) part.alpha = Number(this.isTold);
    this.ui.points.text = String(points);
    // The boxes go in as a function, so a tap later reads the list as it is then. `isDaily` is
    // fixed here, which ties the taps to the tab that was drawn.
    this.bar.show(
      points,
      () => (isDaily ? this.node.dailyRewardList : this.node.activeLevelRewardList),
      moves,
    );
    for (const type of TaskProtoManager.Instance.activityTypesArray)
      this.addingActivities.get(services.data.ActivityNode.getActivityIdByType(type));
  }

  /**
   * The day and the week are claimed by different messages; the same rewardId travels as `boxId`
   * for the week.
   */
  private claimBox({ rewardId, activeLevelRequired }: ActiveLevelRewardBean) {
    const isDaily = this._uitype === Form.daily;
    const key = isDaily ? 'dailyScore' : 'weekScore';
    SDKOperate.fireBaseNotify(Event[key], key, activeLevelRequired);
    this.MsgDispatcher.sendNetData(
      isDaily
        ? new ReqReceiveActiveLevelRewardsMsg({ rewardId })
        : new ReqWeekActiveRewardMsg({ boxId: rewardId }),
    );
  }

  // tasks

  protected drawTasks() {
    const { ui, node, _uitype: tab } = this;
    // Achievements come as a pair, the pinned ones and the rest. On the other tabs both are empty,
    // which folds the pinned list away.
    const [top, achievements] = tab === Form.achievements ? node.achieveTasks : [[], []];
    const room = tab === Form.achievements ? ListRoom.without : ListRoom.withPoints;
    // Rows with gaps between them but none after the last: 3 rows take 148 * 3 - 8 = 436. No rows
    // would give -8, hence the floor of 0, and 6 rows would take 880, which is cut to the room of
    // 862.
    const pinnedHeight = Math.min(room, Math.max((ROW_HEIGHT + ROW_GAP) * top.length - ROW_GAP, 0));
    // Stays 0 without pinned rows, so the list then starts at its usual place. With 3 pinned rows
    // it is 444, which puts the list at 765 with a height of 418.
    const above = top.length && pinnedHeight + ROW_GAP;
    ui.listTitle.text = lang(TABS[tab].title);
    ui.pinned.visible = top.length > 0;
    ui.pinned.height = pinnedHeight;
    ui.pinned.items = top.map(entryLine);

    // Five pinned rows leave the list 122 of the height, less than one row; from six on it is
    // hidden.
    ui.list.visible = top.length <= MOST_PINNED;
    ui.list.y = LIST_Y + above;
    ui.list.height = Math.max(room - above, 0);
    if (tab === Form.daily) ui.list.items = node.activityList.map(dailyLine);
    else ui.list.items = tab === Form.weekly ? node.weeklyTasks.map(weeklyLine) : achievements.map(entryLine);
    this.slideRowsIn();
    // The server may have told of new tasks, and until when they last.
    if (tab !== Form.achievements) this.drawCountdown();
    // A claim of the week brings its points with the task.
    if (tab === Form.weekly) this.movePoints();
  }

  private drawRow(line: TaskLine, row: TaskRow, key: number) {
    drawLine(row, line, this._uitype);
    drawRewards(row.m_reward_list, line.rewards, { owner: this, key });
    this.click(row.m_Button_Go, () => this.go(line));
    this.click(row.m_Button_Get, line.claim);
  }

  /**
   * A number is looked up among the known targets, which also decide whether the dialog closes. A
   * link closes it first and is then followed, and a line without a goal does nothing.
   */
  private go({ goal }: TaskLine) {
    // Read before hiding, because onRemove resets `_uitype`.
    const tab = this._uitype;
    if (typeof goal === 'number') goToTarget(goal, tab, () => this.onHideSelf());
    else if (goal) {
      this.onHideSelf();
      followLink(goal, tab);
    }
  }
}

/** Milliseconds until the server's next day begins. */
export const untilReset = (): number =>
  untilClock(GameUtils.SrvZoneTimeMs, toNumber(services.globalValue(RESET_HOUR)));
