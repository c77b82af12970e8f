/*
 * Lists the awards by place and repeats the player's own award in a separate row. `refresh` sorts
 * the configured awards, finds the one whose range holds his rank and draws it with the same
 * `drawAward` that serves the list. The reward lists in the rows are registered with a shared
 * controller under this dialog, and `onRemove` takes them out again.
 */
import { hasTold } from '../../../core/orders';
import {
  type PeakAward,
  q_peakedness_award,
  TopArenaProtoMgr,
} from '../../../data/config/peakArena/topArenaProtoMgr';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import { ResTopArenaInfoMsg } from '../../../protocol/topArena';
import { dialog } from '../../framework/dialog';
import { showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PagePeakArena } from '../../packages/PagePeakArena';
import type { Part } from './parts';

const View = layout(PagePeakArena, 'PeakRewardDlg', {
  frame: 'm_n0',
  list: 'm_n1',
  own: 'm_n2',
  placeTitle: 'm_n3',
  rewardTitle: 'm_n4',
});
const Row = layout(PagePeakArena, 'RewardItem', {
  items: 'm_n2',
  frame: 'm_n3',
  title: 'm_n4',
  caption: 'm_n5',
  place: 'm_n6',
  note: 'm_n7',
});

/** What the places of a season bring, and the player's own. */
export class PeakRewardDlg extends dialog(View) {
  override initLogic() {
    const { list, own, placeTitle, rewardTitle } = this.ui;
    this.title = rewardTitle.text = lang('107026');
    placeTitle.text = lang('107031');
    own.m_me.selectedIndex = 1;
    Row.parts(own).caption.text = lang('jswdpm');
    list.rows<PeakAward>((award, row, index) => this.drawAward(award, row, index));
  }

  override onRemove() {
    RewardListRollCtrl.Inst.remove(this);
  }

  override refresh() {
    const { period, myRank } = services.data.topArena.getData();
    const protos = q_peakedness_award.values().toSorted((a, b) => a.q_range_begin - b.q_range_begin);
    // Both ends of the range count: 5 to 8 includes rank 8 but not 9. In period 0 no award is his,
    // whatever the rank says.
    const mine = protos.find(
      award => period > 0 && award.q_range_begin <= myRank && myRank <= award.q_range_end,
    );
    const own = Row.parts(this.ui.own);
    this.ui.list.items = protos;
    // The list rows use their index as key, so the length is the first free one: ten awards take 0
    // to 9 and his own row 10.
    this.drawAward(mine, this.ui.own, protos.length);
    // Before the server has sent the season's data the place stays blank, because a missing rank
    // does not yet mean that he has none.
    const unplaced = hasTold(ResTopArenaInfoMsg) ? lang('nomingci') : '';
    own.place.text = mine ? String(myRank) : unplaced;
    own.note.text = mine ? langList('113010')[1] : '';
  }

  /**
   * Without an award it empties the row: no title, no frame, and whatever rewards `numberPairs`
   * yields for undefined. `key` tells the row's reward list from the others of this dialog.
   */
  private drawAward(award: PeakAward | undefined, row: Part<'RewardItem'>, key: number) {
    const { title, frame, items } = Row.parts(row);
    const rewards = numberPairs(award?.q_reward);
    title.text = award?.q_rank_title ?? '';
    row.m_frame.selectedIndex = Number(!!award?.q_reward_avatar);
    // The closing fallback covers both an award without a frame and a frame for which no icon is
    // found.
    frame.url =
      (award?.q_reward_avatar && TopArenaProtoMgr.Instance.getFrameIcon(award.q_reward_avatar)) || '';
    // Each pair holds the item's model id and then its amount.
    items.rows<number[]>(([itemModelId, num], icon) => showReward(icon, { itemModelId, num }));
    items.items = rewards;
    RewardListRollCtrl.Inst.addList(this, items, key);
  }
}
