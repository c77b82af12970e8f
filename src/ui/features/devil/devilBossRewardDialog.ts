/*
 * Shows what one devil gives, in groups that have a description, a title and a list of rewards.
 * `fill` takes the groups from `groupsOf` and adds their reward lists to the shared
 * `RewardListRollCtrl` in the name of this dialog, which `onRemove` has to undo. News from the
 * devils' node lets the dialog close once `hasGone` finds the devil gone.
 */
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageBoss } from '../../packages/PageBoss';
import { type DevilRwardInfo, rewardsOf, showDevilRewards } from './devilRwardInfo';
import { devils, isDevilGone, tables } from './parts';

const View = layout(PageBoss, 'DevilRewards', { frame: 'm_n0', groups: 'm_n2' });

type Group = readonly [description: string, title: string, rewards: readonly DevilRwardInfo[]];

/** What a devil leaves to the one who found it, and to those who help. */
export class DevilBossRewardDialog extends dialog(View) {
  override initLogic() {
    this.title = lang('showreward');
    this.closeWhenGone(devils().updateNotify);
  }

  override hasGone() {
    return isDevilGone(this.args);
  }

  override onRemove() {
    RewardListRollCtrl.Inst.remove(this);
  }

  override fill(befallId: bigint) {
    const groups = groupsOf(befallId);
    const { groups: list } = this.ui;
    list.itemRenderer = (index, row) => {
      const [description, title, rewards] = groups[index];
      row.m_n2.text = lang(description);
      row.m_n3.text = lang(title);
      showDevilRewards(row.m_n4, rewards);
      RewardListRollCtrl.Inst.addList(this, row.m_n4, index);
    };
    list.numItems = groups.length;
  }
}

function groupsOf(befallId: bigint): Group[] {
  const devil = devils().getDevilBoss(befallId);
  const [pool, normal] = [tables.getBossByPool(devil?.poolMid), tables.getNormalBoss(devil?.modelId)];
  // Without a config row for the devil's model there are no awards to read, so a single group with
  // its texts and an empty reward list is shown.
  if (!normal) return [['101071', '101070', []]];
  return [
    ['201008', '201009', rewardsOf(pool, normal.q_participation_award)],
    ['101073', 'joinreward', rewardsOf(pool, normal.q_participation_award_other)],
  ];
}
