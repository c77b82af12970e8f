/*
 * Builds two celebration windows on one common frame: one shows the beads of an enchanting with
 * the share of each god, the other a newly reached god with what he produces. `celebration` makes
 * the base class for a given layout, sets the title and the text, and runs the frame's effect from
 * display to removal. The two subclasses add only their content, one from the altar's current gods
 * in `refresh`, the other from the level it is opened with in `fill`.
 */
import { BEADS, Profit, q_sacrifice_god } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { showReward } from '../../framework/icons/rewardList';
import { type Layout, layout } from '../../framework/layout';
import { HappyGetKuang } from '../../framework/widgets/happyGetKuang';
import { PageSacrifice } from '../../packages/PageSacrifice';
import { drawProduce, drawShares } from './parts';
import { altar, protos, type SacrificeView, setGodCard } from './sacrificeUtils';

/**
 * Both layouts must offer these four names. The base class relies on the first three, and each
 * window draws its own `rewards`.
 */
const shared = { kuang: 'm_kuang', closeTip: 'm_closeTip', about: 'm_desc', rewards: 'm_rewards' } as const;
const RewardView = layout(PageSacrifice, 'GetRewardDlg', { ...shared, beads: 'm_item' });
const UnlockingView = layout(PageSacrifice, 'UnlockingDlg', { ...shared, card: 'm_card' });

type Parts = SacrificeView<'UnlockingDlg'>;
interface Framed {
  kuang: Parts['m_kuang'];
  closeTip: Parts['m_closeTip'];
  about: Parts['m_desc'];
}

/** A window in the frame of rewards, which any tap closes. */
function celebration<Ui extends Framed>(view: Layout<Ui>, texts: () => { title: string; about: string }) {
  abstract class Celebration extends dialog(view) {
    override readonly renewal = 'goesOn';
    private frame!: HappyGetKuang;

    override initLogic() {
      // The texts come from a function, so `lang` is called when a window is set up and not while
      // the module loads.
      const { title, about } = texts();
      this.frame = new HappyGetKuang(this.ui.kuang);
      this.frame.setTitle(title);
      this.closesAnywhere(this.ui.closeTip);
      this.ui.about.html = warpColorStr(GlobalConst.ORANGE, about);
    }

    override onDisplay() {
      this.frame.playSoon();
    }

    override onRemove() {
      // Counterpart of `playSoon`: the effect has to go when the window does.
      this.frame.clearEffect();
    }
  }
  return Celebration;
}

/** The beads of an enchanting, and who brought them. */
export class SacrificeGetRewardDlg extends celebration(RewardView, () => ({
  title: lang('gxhd'),
  about: lang('123011'),
})) {
  override refresh() {
    const levels = altar().sacrificeGods;
    // The same total stands in the headline and measures the rows. Shares of 10, 20 and 30 give
    // 60, and the last row is drawn as 30 against 60.
    const total = protos.getBeadsProfit(levels, Profit.beads);
    showReward(this.ui.beads, { itemModelId: BEADS, num: total });
    drawShares(this.ui.rewards, levels, Profit.beads, total);
  }
}

/** A kind of god that the player has reached for the first time. */
export class SacrificeUnlockingDlg extends celebration(UnlockingView, () => ({
  title: lang('123014'),
  about: lang('123015'),
})) {
  override fill([level]: readonly [level: number]) {
    const { card, rewards } = this.ui;
    // A level without a row in the table hides card and rewards alike, leaving just the title and
    // the text.
    card.visible = rewards.visible = !!q_sacrifice_god.get(level);
    if (!card.visible) return;
    setGodCard(card, level);
    drawProduce(rewards, level);
    // The list can be fitted only after `drawProduce` has given it its rows.
    rewards.fitToRows();
  }
}
