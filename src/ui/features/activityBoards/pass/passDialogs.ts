/*
 * Two dialogs of a pass, one that sells its advanced track and one that lists its tasks. Both
 * start from a `Title30Info` and listen for `TITLE30_UPDATE`, which brings a new one after each
 * refresh; `refill` then draws the dialog again from it. A press only sends a request through
 * `pressMission` and changes nothing here, so a new state shows when the next update arrives.
 */
import { lang } from '../../../../framework/utils/lang';
import { drawButton } from '../../../common/activities/activityUtils';
import type { ActivityView } from '../../../common/activities/activityView';
import { fillList } from '../../../common/activities/rewardIcons';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { link_Click } from '../../../framework/utils/links';
import { PageNewActivity } from '../../../packages/PageNewActivity';
import { isDone, isReady, pressMission } from '../missions';
import { drawRoundBar, fillItemsAndHeroes } from '../parts';
import { type PassTask, TITLE30_UPDATE, type Title30Info } from './title30Info';

/**
 * The parts that both layouts have. The keys are the names used on `this.ui`, the values those of
 * the children in the layout.
 */
const shared = { frame: 'm_bgCom', picture: 'm_bg', tips: 'm_tips' } as const;
const BuyView = layout(PageNewActivity, 'Title30BuyDlg', {
  ...shared,
  rewards: 'm_rewards',
  buy: 'm_button',
});
const TaskView = layout(PageNewActivity, 'Title30TaskDlg', { ...shared, tasks: 'm_tasks' });

/** What the advanced pass brings, and the button that buys it. */
export class Title30BuyDlg extends dialog(BuyView) {
  /** It is worth what has been reached in this round, and the next may have begun. */
  override readonly renewal = 'closes';

  override initLogic() {
    this.ui.tips.ubb = lang('secret_order3');
    this.listen(TITLE30_UPDATE, (pass: Title30Info) => this.refill([pass]));
  }

  override fill([{ activityId, buyAdvanced }]: readonly [pass: Title30Info]) {
    const { picture, rewards, buy } = this.ui;
    const { button } = buyAdvanced;
    this.title = lang('secret_order2');
    picture.url = buyAdvanced.bgUrl;
    fillItemsAndHeroes(rewards, buyAdvanced.rewards);
    // A missing button gets an empty title and counts as not ready.
    drawButton(buy, button?.buttonInfo.text ?? '', isReady(button));
    this.click(buy, () => pressMission(activityId, button));
  }
}

/** The tasks that earn the points of a pass. */
export class Title30TaskDlg extends dialog(TaskView) {
  override initLogic() {
    this.listen(TITLE30_UPDATE, (pass: Title30Info) => this.refill([pass]));
  }

  override fill([{ activityId, taskInfo }]: readonly [pass: Title30Info]) {
    const { picture, tasks, tips } = this.ui;
    this.title = lang('secret_order2');
    picture.url = taskInfo.bgUrl;
    // The note on renewal belongs to tasks that are renewed; for others it is hidden and emptied.
    tips.visible = taskInfo.isTaskReset;
    tips.ubb = taskInfo.isTaskReset ? taskInfo.resetDesc : '';
    fillList(tasks, taskInfo.tasks, (row, task) => this.drawTask(row, task, activityId));
  }

  private drawTask(row: ActivityView<'Title30Task'>, task: PassTask, activityId: bigint): void {
    const { getButton: button, funcID } = task;
    // A row has three forms: done shows the mark in place of the button, ready has a gold button
    // that claims, and the rest have a blue one that leads to where the task is done.
    const isDue = isReady(button);
    row.m_desc.text = task.desc;
    drawRoundBar(row.m_roundBar, task.progress, task.target);
    fillItemsAndHeroes(row.m_rewards, task.rewards);
    row.m_got.visible = isDone(button);
    row.m_button.visible = !isDone(button);
    const look = isDue ? 'gold' : 'blue';
    // An unfinished task still counts as usable when it has a panel to lead to: with a `funcID` of
    // 12 the press follows `panel_12`.
    drawButton(row.m_button, button?.buttonInfo.text ?? '', isDue || funcID > 0, look);
    this.click(row.m_button, () => {
      // `isDue` is the state at the time of drawing; each refill draws the rows again and sets
      // this handler anew.
      if (isDue) {
        pressMission(activityId, button);
        return;
      }
      // Hidden first, so that the dialog is not left standing over the place the link opens.
      this.onHideSelf();
      link_Click(`panel_${funcID}`);
    });
  }
}
