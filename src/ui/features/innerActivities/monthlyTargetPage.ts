/*
 * Shows the month's target and redraws it whenever followActivity() hands over new info. draw()
 * first feeds the info to MonthlyTargetData, then sets the boxes, the points and the tasks from
 * it. Choosing a tab redraws just the tabs and tasks, out of the data already held. A tap on a box
 * either claims it from the server or opens a preview.
 */
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import {
  InnerActivityId,
  type InnerActivityInfo,
  InnerState,
} from '../../../data/nodes/activities/innerActivityInfo';
import { activityView } from '../../common/activities/activityView';
import { innerPage } from '../../common/activities/innerActivityBasePage';
import { fillList } from '../../common/activities/rewardIcons';
import { setPageTextTip } from '../../framework/icons/labels';
import { AllBoxCom, BoxData } from '../../framework/widgets/allBoxCom';
import { type MonthBox, MonthlyTargetData, MonthMission } from './monthlyTargetData';
import { clockText, drawTabs, previewBox } from './pageParts';
import { drawTask, isClaimable, partsOf, progressText, taskButton, wayTo } from './taskRows';

const MONTH_POINTS = -503;

/** The month's target: tasks of the day and of the month, whose points open a row of boxes. */
export class MonthlyTargetPage extends innerPage(activityView('MonthlyTarget'), InnerActivityId.monthTarget) {
  override readonly data = new MonthlyTargetData();
  private boxRow!: AllBoxCom;
  private tab = 0;

  override initLogic() {
    this.boxRow = new AllBoxCom(this.ui.m_boxProgress);
  }

  override onOpen() {
    // Each opening starts at the first tab, while a redraw keeps the chosen one, as draw() leaves
    // it alone.
    this.tab = 0;
  }

  override onDisplay() {
    this.followActivity(this.draw, seconds => {
      this.ui.m_time.html = clockText(seconds);
    });
  }

  private draw(info: InnerActivityInfo): void {
    const { data, ui } = this;
    // Has to come before the rest: it fills boxProgress and tabs. Until then tabs is empty, and
    // drawTasks() would find no entry for the chosen tab.
    data.setInnerInfo(info);
    const { boxes, max, value } = data.boxProgress;
    const boxDatas = boxes.map(box =>
      Object.assign(new BoxData(), { value: box.value, state: box.state, boxClick: () => this.onBox(box) }),
    );
    ui.m_bg.url = data.bg;
    setPageTextTip(ui.m_tips, data.tips);
    this.boxRow.setAllBoxData({ max, value, boxDatas });
    ui.m_icon.url = itemIconUrl(MONTH_POINTS);
    ui.m_value.text = String(value);
    this.drawTasks();
  }

  private drawTasks(): void {
    const { data, ui } = this;
    drawTabs(
      ui.m_tab,
      data.tabs.map(({ title, tasks }, index) => ({
        title,
        isChosen: index === this.tab,
        isDue: tasks.some(isClaimable),
        choose: () => {
          this.tab = index;
          this.drawTasks();
        },
      })),
    );
    fillList(ui.m_tasks, data.tabs[this.tab].tasks, (view, task) => {
      const { q_task_desp, q_goto } = task.row;
      drawTask(partsOf(view), task, `${q_task_desp}(${progressText(task)})`, taskButton(task, wayTo(q_goto)));
    });
    ui.m_tasks.scrollTo(0);
  }

  private onBox(box: MonthBox): void {
    // A function, because the time left in the text shrinks: previewBox() gets both its present
    // result and the function itself.
    const tip = () => this.data.tipOf(box);
    // Only a ready box is requested; one that is claimed or not yet reached is previewed.
    if (box.state === InnerState.ready) this.node.reqInnerMissionDo(this.id, box.mId, MonthMission.box);
    else previewBox([box.rewards, '', false, tip(), Number(this.data.isAhead(box)), tip]);
  }
}
