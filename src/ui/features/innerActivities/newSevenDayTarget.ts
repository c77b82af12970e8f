/*
 * Shows the week's tasks by day and page, with a bar of rewards for the points. followActivity()
 * calls draw() with the info; draw() settles which day and page are shown, fills the three lists
 * and, if the points mission exists, updates the bar. A tap on a day or tab goes through choose(),
 * which stores the choice and draws again from the info at hand. Markers on the bar are kept
 * between draws and looked up by their target.
 */
import { ResPath } from '../../../core/resPath';
import { InnerActivityProtoMgr } from '../../../data/config/activities/innerActivityProtoMgr';
import type { TypedInnerTask } from '../../../data/config/activities/innerActivityTables';
import {
  InnerActivityId,
  type InnerActivityInfo,
  InnerState,
  POINTS_MISSION,
} from '../../../data/nodes/activities/innerActivityInfo';
import { lang } from '../../../framework/utils/lang';
import { inGreen } from '../../../framework/utils/markup';
import { GetNumArray } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { createView } from '../../../platform/kit/build';
import { ResInnerMissionInfoChangeMsg } from '../../../protocol/innerActivities';
import { ItemInfo } from '../../../protocol/itemRecords';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { fillList } from '../../common/activities/rewardIcons';
import { layout } from '../../framework/layout';
import { getItemDialogShow00 } from '../../framework/utils/itemDialogs';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { drawDays, drawMarker, drawTabs, type Marker, markerX, moveBar, nowDayOf } from './pageParts';
import * as tasks from './taskRows';

const View = layout(PageNewActivity, 'SevendayTarget', {
  banner: 'm_n0',
  days: 'm_n1',
  tabs: 'm_n3',
  targets: 'm_n4',
  progress: 'm_n5',
  time: 'm_n7',
});

const BAR_MAX = 10000;
const BAR_TIME = 250;
const MARKER_Y = 30;

const config = InnerActivityProtoMgr.Instance.sevenDayTarget;

/** How full a bar is whose rising targets stand at equal distances. */
export function weekBarShare(points: number, targets: readonly number[]): number {
  // As the targets rise, this count is also the index of the next target to reach.
  const reached = targets.filter(target => points >= target).length;
  // Full once all targets are reached, and 0 when there are none, which also avoids a division by
  // 0 below.
  if (reached === targets.length) return Math.min(reached, 1);
  const from = targets[reached - 1] ?? 0;
  // With targets 20, 40 and 80, 50 points reach two and go 10 of the 40 towards the third: (2 +
  // 0.25) / 3 = 0.75.
  return (reached + (points - from) / (targets[reached] - from)) / targets.length;
}

/** The week target: seven days of tasks, on up to three pages each, and rewards for the week's points. */
export class NewSevenDayTarget extends innerPage(View, InnerActivityId.weekTarget) {
  /** What the player has chosen. Until then it is the day's first page. */
  private day?: number;
  private page?: number;
  /** By their targets. */
  private readonly markers = new Map<number, Marker>();

  override initLogic() {
    this.ui.banner.url = `${ResPath.CommonUIPath}hd_7rmb_pic.jpg`;
    this.ui.progress.m_n0.max = BAR_MAX;
    this.ui.targets.steadyBy = ({ row }: tasks.Task) => row;
  }

  override onDisplay() {
    // Comes before followActivity(), because draw() reads the titles through config.getTitle().
    config.setSDTargetTitle();
    this.followActivity(this.draw, seconds => {
      this.ui.time.text = toDateTime(seconds);
    });
  }

  override onOpen() {
    // Clears the choice, so that the page opens on the current day again rather than on the one
    // last looked at.
    this.day = this.page = undefined;
  }

  /**
   * A tap on a day passes no page, which drops the former one: the new day starts at its own first
   * page.
   */
  private choose(day: number, page?: number): void {
    this.day = day;
    this.page = page;
    if (this.innerInfo) this.draw(this.innerInfo);
    this.ui.targets.scrollTo(0);
  }

  private draw(info: InnerActivityInfo, cause?: object): void {
    const { version, week } = info;
    const nowDay = nowDayOf(info);
    const day = this.day ?? nowDay;
    const titles = config.getTitle(day);
    // Undefined for a day without titles; targetsOf() then falls back to page 0.
    const shown = this.page ?? titles[0]?.page;
    const targetsOf = (day: number, page = 0) =>
      tasks.sortedTasks(info, config.get_q_inneract_seven_target(version, week, day, page));
    const isOpen = (day: number) => config.isOpenDay(version, week, day, nowDay);
    // A closed day is never due, even if it holds a claimable task.
    const isDue = (day: number, page: number) => isOpen(day) && targetsOf(day, page).some(tasks.isClaimable);

    drawDays(this.ui.days, {
      chosen: day,
      isOpen,
      isDue: day => config.getTitle(day).some(({ page }) => isDue(day, page)),
      choose: day => this.choose(day),
    });
    drawTabs(
      this.ui.tabs,
      titles.map(({ page, title }) => ({
        title,
        isChosen: page === shown,
        isDue: isDue(day, page),
        choose: () => this.choose(day, page),
      })),
    );
    fillList(this.ui.targets, targetsOf(day, shown), (row, task) => drawTarget(row, task, nowDay));
    // The bar glides only if a mission change caused this draw. A draw from choose() has no cause,
    // so the bar is set at once.
    if (info.getMission(POINTS_MISSION, 0))
      this.drawProgress(info, cause instanceof ResInnerMissionInfoChangeMsg);
  }

  private drawProgress(info: InnerActivityInfo, moves: boolean): void {
    const { progress } = this.ui;
    const rewards = config.get_q_inneract_seven_target_reach(info.version, info.week);
    const targets = rewards.map(row => row.q_target_values);
    progress.m_n3.text = String(info.points);
    // Takes the marker off the bar but leaves it in the map; should its target return, it is found
    // there and added again.
    for (const [target, marker] of this.markers) if (!targets.includes(target)) marker.removeSelf();
    rewards.forEach(({ q_id, q_mission_type, q_reward, q_target_values: target }, k) => {
      // Two rewards with the same target would share one marker, so the targets have to differ.
      const marker = this.markers.get(target) ?? createView(PageNewActivity, 'SDTReward');
      this.markers.set(target, marker);
      if (!marker.parent) progress.add(marker);
      // Markers stand at equal distances, as weekBarShare() assumes: with four rewards the second
      // is at 2 / 4, whatever its target.
      marker.setPosition(markerX(marker, progress.m_n0, (k + 1) / rewards.length), MARKER_Y);
      const state = info.getMission(q_mission_type, q_id)?.getBtnState();
      const isReady = state === InnerState.ready;
      const [itemModelId, num] = GetNumArray(q_reward);
      drawMarker(marker, [itemModelId, num], { target, isReady, isClaimed: state === InnerState.done });
      // Set with each draw, since the handler holds the isReady of this draw.
      this.click(marker, () => {
        if (isReady) this.node.reqInnerMissionDo(this.id, q_id, q_mission_type);
        else getItemDialogShow00(new ItemInfo({ itemModelId, num }));
      });
    });
    moveBar(progress.m_n0, BAR_MAX * weekBarShare(info.points, targets), moves ? BAR_TIME : 0);
  }
}

function drawTarget(view: tasks.TaskRow, task: tasks.Task<TypedInnerTask>, nowDay: number): void {
  const { q_task_desp, q_target_values, q_goto, q_day } = task.row;
  // Used only where taskButton() gives nothing: on day 4, a task of day 2 then gets the off look.
  // The current day is at most 7, so a task of day 7 is never missed.
  const missed = nowDay > q_day ? ({ look: 'off', title: lang('4003') } as const) : undefined;
  tasks.drawTask(
    tasks.partsOf(view),
    task,
    q_task_desp,
    tasks.taskButton(task, tasks.wayTo(q_goto)) ?? missed,
  );
  view.m_type.selectedPage = 'task';
  view.m_new.selectedPage = 'yes';
  view.m_n2.ubb = `${inGreen(task.progress)}/${q_target_values}`;
  view.m_n2.visible = tasks.isCounted(task);
}
