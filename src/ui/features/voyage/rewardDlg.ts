/*
 * Lists the voyage's tasks and lets the player claim their rewards. Showing the dialog asks for
 * the tasks, and the update message redraws the list from the model, so the rows don't change on a
 * tap but when that message comes.
 */
import { type SailTaskInfo, TaskState } from '../../../data/nodes/voyage/sailRecords';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { inGreen, UBB2HTML } from '../../../framework/utils/markup';
import { numberPairs, warpWords } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageOnePiece } from '../../packages/PageOnePiece';
import type { Part } from './shipParts';

const View = layout(PageOnePiece, 'SailTaskDlgCom', { frame: 'm_n0', list: 'm_n1' });

/** What can be claimed comes first, what has been claimed last. */
const urgency = (task: SailTaskInfo) => (task.state === TaskState.rewarded ? 2 : Number(!task.isReady));

/** The tasks of the voyage. */
export class RewardDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('117003');
    this.ui.list.rows<SailTaskInfo>((task, row) => this.drawTask(task, row));
    // Ties a row to its task's id, since a claim moves the task to another place in the list.
    this.ui.list.steadyBy = ({ id }: SailTaskInfo) => id;
    this.listen(SailRobModel.MSG_UPDATE_TASKS, this.refresh);
  }

  override onDisplay() {
    services.data.sailRob.reqGetTaskInfo();
  }

  override refresh() {
    const { taskList } = services.data.sailRob.getData();
    // Claimable tasks weigh 0, unfinished ones 1 and claimed ones 2; equal weights go by id. So a
    // claimed task 3, an unfinished 5 and a ready 9 are shown as 9, 5, 3. The sort reorders the
    // model's own array.
    this.ui.list.items = taskList.sort((a, b) => urgency(a) - urgency(b) || a.id - b.id);
  }

  private drawTask(task: SailTaskInfo, { m_n1: rewards, m_n2: button, m_n3: goal }: Part<'SailTask'>) {
    const { id, info, progress, total, isReady } = task;
    const isClaimed = task.state === TaskState.rewarded;
    rollRewards(rewards, numberPairs(info?.q_award));
    goal.html = UBB2HTML(`${warpWords(info?.q_desc ?? '', total)}(${inGreen(progress)}/${total})`);
    // Claimed is tested before isReady, so a task that is both never offers its reward again.
    button.m_type.selectedPage = isClaimed ? 'claimed' : isReady ? 'claim' : 'go';
    button.m_n2.text = isClaimed ? '' : lang(isReady ? '132' : 'gotodo');
    button.touchable = !isClaimed;
    // A ready task asks for its reward; an unfinished one only closes this dialog, to let the
    // player go and do it.
    this.click(button, () => (isReady ? services.data.sailRob.reqGetTaskReward(id) : this.onHideSelf()));
  }
}
