/*
 * Shows the tower's dialogs: two task lists, the ranking and the chances of the prizes. The task
 * dialogs share a base, whose subclasses supply icon, item tap and text and call `showTasks` from
 * `fill`; the data's update message refills them. The ranking dialog passes the loaded units
 * through the shared data object, which attaches the rewards, and reads the entries back. The
 * preview works from a plain list of weights.
 */
import { WHOLE } from '../../../../data/config/shares';
import type { ActSimProbability } from '../../../../data/nodes/activities/activityRecords';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { inColor } from '../../../../framework/utils/markup';
import { getDigits } from '../../../../framework/utils/text';
import type { CrossRankUnitInfo } from '../../../../protocol/rankings';
import { fillList } from '../../../common/activities/rewardIcons';
import { drawTaskButton } from '../../../common/activities/taskButton';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { RewardListRollCtrl } from '../../../framework/widgets/rewardListRollCtrl';
import { CommonCom } from '../../../packages/CommonCom';
import { PageNewActivity } from '../../../packages/PageNewActivity';
import { isDone, isReady, pressMission, type TowerTask } from '../missions';
import { fillItemsAndHeroes } from '../parts';
import { BoardRankDlg, type RankEntries } from '../rankings/boardRankDlg';
import { ICON_TITLES, TowerData, TowerIcon } from './towerData';

const TaskView = layout(PageNewActivity, 'TowerTaskCom', {
  frame: 'm_n0',
  picture: 'm_n1',
  tasks: 'm_n2',
  roundsBox: 'm_n4',
  rounds: 'm_n8',
});
const PreviewView = layout(CommonCom, 'PreviewDialogCom', { frame: 'm_bg', prizes: 'm_gods' });

/**
 * Falls back to the language text for an empty title as well as for an icon that is not there yet.
 */
const titleOf = (data: TowerData, icon: number) => data.icons[icon]?.title || lang(ICON_TITLES[icon]);

abstract class TowerTaskList extends dialog(TaskView) {
  /** A `TowerIcon`. */
  protected abstract readonly icon: number;
  protected abstract readonly itemClick: number;
  protected abstract textOf(task: TowerTask): string;

  override initLogic() {
    this.listen(TowerData.UPDATE_TOWERDATA_MSG, (data: TowerData) => this.refill(data));
  }

  override onRemove() {
    // `showTasks` registers the reward lists of its rows under this dialog with a shared
    // controller, so they must be taken out again here.
    RewardListRollCtrl.Inst.remove(this);
  }

  protected showTasks(data: TowerData, tasks: readonly TowerTask[]): void {
    this.title = titleOf(data, this.icon);
    this.ui.picture.url = data.icons[this.icon]?.bg ?? '';
    fillList(this.ui.tasks, tasks, (row, task, i) => {
      const { button } = task;
      row.m_n3.ubb = this.textOf(task);
      fillItemsAndHeroes(row.m_n1, task.rewards, this.itemClick);
      RewardListRollCtrl.Inst.addList(this, row.m_n1, i);
      const title = button?.buttonInfo.text;
      const claim = () => pressMission(data.activityID, button);
      // Done is tested before ready, and a task that is neither gets a button without a tap.
      if (isDone(button)) drawTaskButton(row.m_n2, { look: 'done' });
      else if (isReady(button)) drawTaskButton(row.m_n2, { look: 'claim', title, tap: claim });
      else drawTaskButton(row.m_n2, { look: 'off', title });
    });
  }
}

/** The player's own tasks, which come in rounds. */
export class TowerTaskDlg extends TowerTaskList {
  protected readonly icon = TowerIcon.tasks;
  protected readonly itemClick = ItemClick.tips;

  override fill(data: TowerData) {
    // With 10 rounds in total and `round` at 4, 6 are left and shown in green; 0 or less turns
    // red.
    const left = data.roundTotal - data.round;
    this.showTasks(data, data.tasks);
    this.ui.rounds.ubb = lang('212003') + inColor(left > 0 ? GlobalConst.GREEN : GlobalConst.RED, left);
  }

  protected textOf({ desc, curProcess, maxProcess }: TowerTask): string {
    // A description "Build" at 3 of 10 reads "Build(3/10)", with only the 3 in colour.
    return `${desc}(${inColor(GlobalConst.GREEN, curProcess)}/${maxProcess})`;
  }
}

/** What all players earn together. */
export class TowerTaskServerDlg extends TowerTaskList {
  protected readonly icon = TowerIcon.serverTasks;
  protected readonly itemClick = ItemClick.tipsAndWays;

  override fill(data: TowerData) {
    // The layout is shared with the player's own tasks, so the parts for rounds have to be hidden
    // here.
    this.ui.roundsBox.visible = this.ui.rounds.visible = false;
    this.showTasks(data, data.serverTasks);
  }

  protected textOf({ desc }: TowerTask): string {
    return desc;
  }
}

/** Those who have built the most. */
export class TowerRankDlg extends BoardRankDlg {
  override fill(data: TowerData) {
    // Takes the ranking of the builders; the panel draws its floors from `buildType` instead.
    this.showRanking(data.rankType, titleOf(data, TowerIcon.ranking));
  }

  protected entriesOf(units: readonly CrossRankUnitInfo[], own?: CrossRankUnitInfo): RankEntries {
    // The panel passes its own data object when it opens this dialog, so the entries set here are
    // stored there too. Units outside the reward bands do not come back in `ranks`.
    const data: TowerData = this.args;
    data.setRankData(units);
    data.setMyRankData(own);
    return { ranks: data.ranks, own: data.myRank };
  }
}

/** What a build may bring, with the chances. */
export class TowerRewardPreviewDlg extends dialog(PreviewView) {
  override fill(prizes: readonly ActSimProbability[] = []) {
    // The probabilities are weights, and their sum is the base for each share.
    const total = prizes.reduce((sum, { probability = 0 }) => sum + probability, 0);
    this.title = lang('2801');
    fillList(this.ui.prizes, prizes, (icon, { item, probability = 0 }) => {
      showItem(icon, item?.itemModelId ?? 0, item?.num);
      // A weight of 1 in a total of 4 gets a quarter of `WHOLE`, rounded before it is formatted. A
      // total of 0 shows 0 instead of dividing by it.
      icon.m_name.text = `${getDigits(total ? Math.round((WHOLE * probability) / total) : 0)}%`;
      Object.assign(icon.m_name, { visible: true, alpha: 1 });
    });
  }
}
