/*
 * Lists the statue tasks with their rewards and lets the player collect those that are ready. The
 * state of a task is never stored here: rows, buttons and sorting each work it out from the statue
 * data, so a refresh after an update is enough to move a collected task down the list.
 */
import { ResPath } from '../../../core/resPath';
import { q_statue_task } from '../../../data/config/copies/gbsProtoMgr';
import type { Row } from '../../../data/config/table';
import { GrabStatueModel } from '../../../data/nodes/copies/grabStatueModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { ResStatueInfoMsg } from '../../../protocol/statue';
import { dialog } from '../../framework/dialog';
import { rollRewards } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { PageDailyCopy } from '../../packages/PageDailyCopy';

type Task = Row<typeof q_statue_task>;

const View = layout(PageDailyCopy, 'GbsRewardDlg', {
  frame: 'm_bg',
  banner: 'm_bg1',
  heading: 'm_title',
  list: 'm_listReward',
});

/** The pages of a row, which are also the order of the list. */
const State = { ready: 0, ahead: 1, done: 2 } as const;

/**
 * A reward already collected is tested first, so it counts as done whatever `hasTaskReward` says.
 */
function stateOf({ q_id }: Task): number {
  const statues = services.data.grabStatue;
  if (statues.isGotReward(q_id)) return State.done;
  return statues.hasTaskReward(q_id) ? State.ready : State.ahead;
}

/** The tasks of the statues. */
export class GbsRewardDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('statueTitle');
    this.ui.heading.text = lang('116017');
    this.hideUntilTold(ResStatueInfoMsg, this.ui.list);
    this.ui.banner.url = `${ResPath.CommonUIPath}zsgh_t_bz.png`;
    this.ui.list.rows<Task>((task, row) => {
      row.m_labelDesc.ubb = task.q_desc;
      rollRewards(row.m_listReward, numberPairs(task.q_reward));
      row.m_c1.selectedIndex = stateOf(task);
      row.m_btnGet.title = lang('132');
      this.offers(row.m_btnGet, () => ({
        whyNot: stateOf(task) !== State.ready && lang('taskNotDone'),
        does: () => services.data.grabStatue.reqTaskReward(task.q_id),
      }));
    });
    this.listen(GrabStatueModel.MSG_UPDATE_INFO, this.refresh);
  }

  override refresh() {
    // The state number is the first sorting key and the id settles ties. With task 1 done, 2 ready
    // and 3 ahead, the order is 2, 3, 1. `toSorted` works on a copy, so the order of the source
    // array is left alone.
    this.ui.list.items = q_statue_task
      .values()
      .toSorted((a, b) => stateOf(a) - stateOf(b) || a.q_id - b.q_id);
  }
}
