/*
 * Lists the kill tasks with their progress and rewards, and requests a reward when its button is
 * pressed. The rows keep no progress of their own: the kill and reward messages trigger `refresh`,
 * which sorts the tasks again by their state in the dungeon node, and `drawTask` reads count and
 * state anew.
 */
import { type DgaTask, q_dungeon_task } from '../../../../data/config/adventure/dgaProtoMgr';
import { DgaTaskState } from '../../../../data/nodes/adventure/dgaNode';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { numberPairs } from '../../../../framework/utils/text';
import type { View as ViewOf } from '../../../../platform/kit/package';
import { ResDungeonBossKillMsg, ResDungeonKillTaskMsg } from '../../../../protocol/dungeon';
import { dialog } from '../../../framework/dialog';
import { showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { RewardListRollCtrl } from '../../../framework/widgets/rewardListRollCtrl';
import { PageDungeon } from '../../../packages/PageDungeon';
import { dungeon } from './dgaUtils';

type TaskRow = ViewOf<(typeof PageDungeon)['components']['TaskRow']>;

const View = layout(PageDungeon, 'DgaTaskDlg', { frame: 'm_n0', tasks: 'm_list' });

const stateOf = (task: DgaTask) => dungeon().getTaskState(task);

/** The rewards for killed bosses. */
export class DgaTaskDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('110202');
    this.ui.tasks.rows<DgaTask>((task, row) => this.drawTask(task, row));
    this.ui.tasks.steadyBy = (task: DgaTask) => task;
    this.listen(ResDungeonBossKillMsg, this.refresh);
    this.listen(ResDungeonKillTaskMsg, this.refresh);
  }

  override refresh() {
    // Lower states come first, and equal ones go by `q_id`: tasks 1, 2 and 3 with states 1, 0 and
    // 1 appear as 2, 1, 3. `toSorted` returns a new array and leaves the given one in its order.
    this.ui.tasks.items = q_dungeon_task
      .values()
      .toSorted((a, b) => stateOf(a) - stateOf(b) || a.q_id - b.q_id);
  }

  override onRemove() {
    // `drawTask` registers the reward lists under this dialog, so one call takes them all out.
    RewardListRollCtrl.Inst.remove(this);
  }

  private drawTask(task: DgaTask, row: TaskRow) {
    const { q_id, q_need_kill: needed, q_reward } = task;
    const kills = dungeon().dgaInfo?.killcount ?? 0;
    // With 3 kills of 5 the number is red, from 5 on it is green.
    const count = warpColorStr(kills >= needed ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, kills);
    const isReady = stateOf(task) === DgaTaskState.ready;
    row.m_description.html = `${lang('110211', needed)}(${count}/${needed})`;
    row.m_yilingqu.visible = stateOf(task) === DgaTaskState.taken;
    row.m_get.visible = !row.m_yilingqu.visible;
    row.m_get.m_color.selectedPage = isReady ? 'gold' : 'blue';
    row.m_get.title = lang(isReady ? '132' : 'gotodo');
    // Uses the state from the time of drawing, which the next refresh renews. Only a ready task
    // sends a request; otherwise the button just closes the dialog.
    this.click(row.m_get, () => (isReady ? dungeon().reqDgaGetTask(q_id) : this.onHideSelf()));
    row.m_rewards.rows<number[]>(([item, num], icon) => {
      showItem(icon, item, num);
    });
    row.m_rewards.items = numberPairs(q_reward);
    // The task's id tells this row's list from the others registered under the same dialog.
    RewardListRollCtrl.Inst.addList(this, row.m_rewards, q_id);
  }
}
