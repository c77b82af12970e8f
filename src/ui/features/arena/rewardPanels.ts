/*
 * Two panels list rewards by rank, one for each day and one for the season, and share their
 * drawing through an abstract base. Each subclass turns its config rows into rows with a common
 * `rewards` text. The base draws them, looks for the row that covers the player's rank and shows
 * its reward apart. Item lists are added to the shared RewardListRollCtrl with the panel as their
 * owner, and `remove` takes them out again. The season panel also has a countdown, which runs from
 * `refreshSelf` until `dispose`.
 */
import { ArenaProtoManager, q_arena_rank_day_award } from '../../../data/config/arenas/arenaProtoManager';
import { coversRank, type RankRange } from '../../../data/config/arenas/rankRanges';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { numberPairs } from '../../../framework/utils/text';
import { writeRank } from '../../common/arenas/rankLists';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem } from '../../framework/icons/itemIcon';
import { showGListEffect } from '../../framework/utils/listEffects';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { type ArenaView, SeasonCountdown } from './panelParts';

type Panel = ArenaView<'RewardPanel'>;
type RewardRow = RankRange & { readonly rewards: string };

/** A range that ends here goes on to the last rank. */
const OPEN_END = 9999999;
const PAID_AT = '21:00';
const CROWNED = 3;
/** The own reward's key among the lists that roll. */
const OWN_LIST = 1001;

/** Rewards by rank, with the player's own below them. */
abstract class RankRewardPanel {
  private myRank = 0;

  constructor(
    protected readonly panel: Panel,
    private readonly kind: 'daily' | 'season',
    private readonly allReward: readonly RewardRow[],
  ) {
    panel.m_rwList.itemRenderer = (index, item) => this.renderRwList(index, item);
    panel.m_lbl_rank.text = lang('101015');
    panel.m_lbl_reward.text = lang('107026');
    panel.m_tf_tips1.text = lang('107027');
  }

  refreshSelf(): void {
    // First, since the rows mark the own one.
    this.initMyRankAndReward();
    this.panel.m_rwList.numItems = this.allReward.length;
    showGListEffect(this.panel.m_rwList);
  }

  /** Others may take the player's place while he looks. */
  followMyRank(): void {
    // The rank is read before the redraw, because the rows compare themselves with it. The number
    // of rows can't change here, so the list isn't filled anew and its effect doesn't play again.
    this.initMyRankAndReward();
    this.panel.m_rwList.redraw();
  }

  remove(): void {
    RewardListRollCtrl.Inst.remove(this);
  }

  dispose(): void {}

  private renderRwList(index: number, item: ArenaView<'RewardCom2'>): void {
    const row = this.allReward[index];
    item.m_type.selectedPage = this.kind;
    // The first three ranks have pages of their own: a row that begins at 2 selects page 2, and
    // one that begins at 4 falls back to page 0.
    item.m_c1.selectedIndex = row.q_range_begin <= CROWNED ? row.q_range_begin : 0;
    item.m_rankingText.text = rangeText(row);
    loadRewards(item.m_itemList, row.rewards);
    // The row's index is its key and has to stay below `OWN_LIST`, or a row would share the key of
    // the player's own reward.
    RewardListRollCtrl.Inst.addList(this, item.m_itemList, index);
    item.m_c2.selectedPage = coversRank(row, this.myRank) ? 'own' : 'plain';
  }

  private initMyRankAndReward(): void {
    const { m_tf_my_rank, m_ls_item } = this.panel;
    const own = services.data.MyArenaRank;
    this.myRank = own?.myRank ?? 0;
    // The last argument tells a rank that isn't known yet from a known rank of 0, since both give
    // 0 here.
    writeRank(m_tf_my_rank, this.myRank, own ? undefined : '');
    const myReward = this.myRank > 0 ? this.allReward.find(row => coversRank(row, this.myRank)) : undefined;
    loadRewards(m_ls_item, myReward?.rewards ?? '');
    if (myReward && this.kind === 'season') RewardListRollCtrl.Inst.addList(this, m_ls_item, OWN_LIST);
  }
}

export class ArRewardPanel extends RankRewardPanel {
  constructor(panel: Panel) {
    const rows = q_arena_rank_day_award.values();
    super(
      panel,
      'daily',
      rows.map(row => ({ ...row, rewards: row.q_rank_day_awards })),
    );
    panel.m_tf_tips2.html = UBB2HTML(lang('107014', PAID_AT));
  }
}

export class ArSeasonPanel extends RankRewardPanel {
  private readonly countdown: SeasonCountdown;

  constructor(panel: Panel) {
    const rows = ArenaProtoManager.Instance.getRankSeasonAward();
    super(
      panel,
      'season',
      rows.map(row => ({ ...row, rewards: row.q_rank_season_awards })),
    );
    this.countdown = new SeasonCountdown(panel.m_tf_tips2);
  }

  override refreshSelf(): void {
    super.refreshSelf();
    this.countdown.startSeasonCD();
  }

  /**
   * The clock holds the countdown, which would go on writing into the field each second if it
   * weren't stopped here.
   */
  override dispose(): void {
    this.countdown.stopSeasonCD();
  }
}

/**
 * Begin 4 and end 10 give "4-10", begin 101 with the open end gives "101+", and begin 1 with end 0
 * gives "1".
 */
function rangeText({ q_range_begin: begin, q_range_end: end }: RankRange): string {
  if (end >= OPEN_END) return `${begin}+`;
  return end ? `${begin}-${end}` : String(begin);
}

function loadRewards(list: Panel['m_ls_item'], text: string): void {
  const rewards = numberPairs(text);
  // Set before the number of items, since the function holds the rewards of this call. With the
  // old one the icons would show the rewards loaded before.
  list.itemRenderer = (index, icon) => {
    showItem(icon, rewards[index][0], rewards[index][1], ItemClick.tipsAndWays);
  };
  list.numItems = rewards.length;
}
