/*
 * Shows what each range of ranks earns, with the own guild's share below, and the schedule of the
 * week. Reward tiers come from the config table, while rank, registration and current period come
 * from the shared match data. The tier rows and the own row are drawn by the same method, which
 * picks the look by a style number and registers the row's reward list with a shared scroll
 * controller. News about the match redraws the own row alone, as the tiers don't depend on it.
 */
import { ResPath } from '../../../core/resPath';
import { q_gvg_award } from '../../../data/config/guildWar/gvgMatchProtoMgr';
import type { Row } from '../../../data/config/table';
import { GVGMatchModel, type GVGScheduleInfo } from '../../../data/nodes/guildWar/gvgMatchModel';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { numberPairs } from '../../../framework/utils/text';
import { clamp } from '../../../platform/clamp';
import { ResCrossGvgInfoMsg } from '../../../protocol/crossGuildWar';
import { dialog } from '../../framework/dialog';
import { setFrameCom } from '../../framework/icons/avatars';
import { showReward } from '../../framework/icons/rewardList';
import { layout } from '../../framework/layout';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageGVG } from '../../packages/PageGVG';
import { type Part, war } from './parts';

const Rewards = layout(PageGVG, 'GVGRwdWindow', {
  frame: 'm_n0',
  tiers: 'm_n1',
  rankHead: 'm_n4',
  rewardHead: 'm_n6',
  ownHead: 'm_n7',
  note: 'm_n9',
  own: 'm_n8',
});
const Schedule = layout(PageGVG, 'GVGScheduleWindow', { frame: 'm_n0', periods: 'm_n1' });

type Tier = Row<typeof q_gvg_award>;

/**
 * A tier that ends here or higher has no upper limit and is written with a plus sign.
 */
const OPEN_ENDED = 99999999;
/**
 * Key of the own row in the scroll controller. Tier rows use their index from 0 up, so it has to
 * stay above any index they can reach.
 */
const OWN_ROW = 1001;
/** Ranks 1 to 4 have a style each, with a medal. */
const Style = { none: 0, other: 5 } as const;
const FontSize = { rank: 40, unranked: 30 } as const;

/**
 * Sorting makes the last entry the lowest tier, which updateMyRank relies on for guilds without a
 * rank. toSorted returns a new array and leaves its source in order.
 */
const tiers = () => q_gvg_award.values().toSorted((a, b) => a.q_range_begin - b.q_range_begin);

/** What the ranks bring, and the own guild's. */
export class Window_GVG_2 extends dialog(Rewards) {
  override initLogic() {
    const { ui } = this;
    this.title = lang('111007');
    ui.rankHead.text = lang('111027');
    ui.rewardHead.text = lang('111039');
    ui.ownHead.text = lang('111040');
    ui.note.text = lang('111041');
    ui.tiers.rows<Tier>((tier, row, index) => {
      const { q_range_begin: begin, q_range_end: end } = tier;
      // The best rank of a tier picks its style: a tier from 3 on gets style 3, and tiers that
      // begin at 5 or later share style 5.
      this.updateRwdChild(row, tier, clamp(begin, Style.none, Style.other), index);
      // A tier from 2 to 4 reads "2-4", one from 4 to 4 reads "4", and one from 5 to 99999999
      // reads "5+".
      row.m_n2.text = end >= OPEN_ENDED ? `${begin}+` : end > begin ? `${begin}-${end}` : String(begin);
    });
    this.hideUntilTold(ResCrossGvgInfoMsg, ui.own);
    this.listen(GVGMatchModel.MSG_UPDATE_INFO, this.updateMyRank);
  }

  override onRemove() {
    // Hands back the reward lists that updateRwdChild registered under this window.
    RewardListRollCtrl.Inst.remove(this);
  }

  override refresh() {
    this.ui.tiers.items = tiers();
    this.updateMyRank();
  }

  private updateMyRank() {
    const { own } = this.ui;
    const { rank, isRegister } = war();
    // Both ends of a range belong to it. A rank that no tier covers finds nothing and so shows no
    // rewards.
    const tier =
      rank > 0 ? tiers().find(one => one.q_range_begin <= rank && rank <= one.q_range_end) : tiers().at(-1);
    // Ranks 1 to 4 keep their own style, and rank 7 becomes 5. An entered guild without a rank
    // also gets 5, and one that hasn't entered gets 0.
    const style = !isRegister ? Style.none : rank > 0 ? Math.min(rank, Style.other) : Style.other;
    // A guild that hasn't entered gets nothing.
    this.updateRwdChild(own, isRegister ? tier : undefined, style, OWN_ROW);
    own.m_n2.fontSize = rank > 0 ? FontSize.rank : FontSize.unranked;
    // Style 5 is the one with text here: rank 7 is written as "7", and no rank as a phrase, in
    // smaller type. For ranks 1 to 4 the medal already tells the place.
    own.m_n2.text = style !== Style.other ? '' : rank > 0 ? String(rank) : lang('111042');
  }

  private updateRwdChild(row: Part<'RwdChild'>, tier: Tier | undefined, style: number, key: number) {
    const frameId = Number(tier?.q_awards_avatar);
    // A missing tier gives NaN and a missing avatar counts as none, so both leave the frame out.
    // In the joined list a bare number is an avatar frame and a pair is an item with its amount;
    // the row drawer tells them apart by type.
    const rewards = [...(frameId ? [frameId] : []), ...numberPairs(tier?.q_rank_day_awards)];
    setStyle(row, style);
    row.m_n6.text = lang('111021');
    row.m_n3.rows<number | number[]>((reward, { m_frame: frame, m_item: item }) => {
      frame.visible = typeof reward === 'number';
      item.visible = !frame.visible;
      if (typeof reward === 'number') setFrameCom(frame, reward);
      else showReward(item, { itemModelId: reward[0], num: reward[1] });
    });
    row.m_n3.items = rewards;
    RewardListRollCtrl.Inst.addList(this, row.m_n3, key);
  }
}

function setStyle(row: Part<'RwdChild'>, style: number): void {
  row.m_index.selectedIndex = style;
  // The picture is cleared for the styles without a medal, since the own row may have shown one
  // before the guild's rank changed.
  row.m_n1.url = style > Style.none && style < Style.other ? ResPath.GVGIconPath(`gvg_place${style}`) : '';
}

/** The periods of the week. */
export class Window_GVG_3 extends dialog(Schedule) {
  override initLogic() {
    this.title = lang('111008');
    this.ui.periods.rows<GVGScheduleInfo>(({ id, bg, icon, desc, startTime, endTime }, row) => {
      row.m_now.visible = id === war().period;
      // Without a bg no path is built, which avoids a request for a picture with nothing but an
      // extension for a name.
      row.m_picture.url = bg && `${ResPath.GVGPath}${bg}.jpg`;
      row.m_n1.url = icon && ResPath.GVGIconPath(icon);
      row.m_n2.text = desc;
      row.m_n4.html = UBB2HTML(`${startTime.timeStr} - ${endTime.timeStr}`);
    });
    this.listen(GVGMatchModel.MSG_UPDATE_INFO, this.refresh);
  }

  override refresh() {
    this.ui.periods.items = war().scheduleList;
  }
}
