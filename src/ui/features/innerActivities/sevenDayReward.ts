/*
 * Draws the bounty of the current day: its tasks two to a row, and a bar of points that leads to a
 * box. Everything is drawn anew from the activity's info at each update and the page keeps no
 * state of its own. Claiming the box sends a request, and its result shows when the next info is
 * drawn.
 */
import { InnerActivityProtoMgr } from '../../../data/config/activities/innerActivityProtoMgr';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import {
  InnerActivityId,
  type InnerActivityInfo,
  InnerState,
} from '../../../data/nodes/activities/innerActivityInfo';
import { lang } from '../../../framework/utils/lang';
import { inGreen } from '../../../framework/utils/markup';
import type { ActivityView } from '../../common/activities/activityView';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { fillList } from '../../common/activities/rewardIcons';
import { setPageTextTip } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { SetProcessRect } from '../../framework/utils/styling';
import { PageNewActivity } from '../../packages/PageNewActivity';
import { clockText, previewBox } from './pageParts';
import { drawTask, progressText, type Task, taskButton, taskOf, wayTo } from './taskRows';

const View = layout(PageNewActivity, 'SevenDayBounty', {
  tasks: 'm_tasks',
  bar: 'm_progress',
  time: 'm_time',
  tip: 'm_tip',
});

/**
 * Mission types: the tasks have one mission each, found by their row, while the box has a single
 * one with id 0.
 */
const Mission = { task: 1, box: 2 } as const;
/**
 * The item id under which the points have their icon.
 */
const BOUNTY_POINTS = -501;

const config = InnerActivityProtoMgr.Instance;

/** The seven-day bounty: the tasks of the day, whose points open the day's box. */
export class SevenDayReward extends innerPage(View, InnerActivityId.bounty) {
  override initLogic() {
    setPageTextTip(this.ui.tip, lang('1806'));
  }

  override onDisplay() {
    this.followActivity(this.draw, seconds => {
      this.ui.time.html = clockText(seconds);
    });
  }

  private draw(info: InnerActivityInfo): void {
    const { version, week, day } = info;
    const tasks = config.sevenDayReward
      .getTasks(version, week, day)
      .map(row => taskOf(info, Mission.task, row));
    // Every even task opens a row and takes the next one along. Five tasks give three rows, the
    // last with undefined on its right.
    const pairs = tasks.flatMap((task, i) => (i % 2 ? [] : [[task, tasks[i + 1]]]));
    this.drawBar(info);
    fillList(this.ui.tasks, pairs, (row, [left, right]) => {
      drawHalf(row.m_left, left);
      drawHalf(row.m_right, right);
    });
  }

  private drawBar(info: InnerActivityInfo): void {
    const { bar } = this.ui;
    // A box whose mission isn't there counts as not yet earned.
    const state = info.getMission(Mission.box, 0)?.getBtnState() ?? InnerState.notYet;
    bar.m_icon.url = itemIconUrl(BOUNTY_POINTS);
    bar.m_barTxt.ubb = `${inGreen(info.points)}/${config.bountyMax}`;
    SetProcessRect(bar.m_progressBar, info.points, config.bountyMax);
    bar.m_type.selectedIndex = state;
    // The handler keeps the state of this drawing, so the bar must be drawn again when the box
    // changes. A box that is ready is claimed; in any other state, also once claimed, a tap shows
    // what is in it.
    this.click(bar.m_boxIcon, () => {
      if (state === InnerState.ready) this.node.reqInnerMissionDo(this.id, 0, Mission.box);
      else previewBox([config.sevenDayReward.getFinishRewards(info.version, info.week, info.day)], '264');
    });
  }
}

function drawHalf(half: ActivityView<'BountyTask'>, task: Task | undefined): void {
  // The right half of an odd last row has no task. Hiding and showing are both set here, so a
  // reused row gets its half back.
  half.visible = !!task;
  if (!task) return;
  const parts = { text: half.m_desc, rewards: half.m_rewards, button: half.m_button };
  drawTask(
    parts,
    task,
    `${task.row.q_task_desp} (${progressText(task)})`,
    taskButton(task, wayTo(task.row.q_goto)),
  );
}
