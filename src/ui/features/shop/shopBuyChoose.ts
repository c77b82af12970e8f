/*
 * Lists the terms on offer for one goods entry and buys the one that is tapped. `fill` stores the
 * goods and hands the rows from `termsOf` to the list, and `drawTerm` turns each row into a button
 * with price, gain and any obstacle. A tap ends in `buy`, whose reply closes the dialog and shows
 * what was gained. The stored goods are shared by the drawing, `refresh` and `buy`, so `fill` has
 * to come first.
 */
import { orders } from '../../../core/orders';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import type { Goods } from '../../../data/config/shopProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { inColor } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { getTimeLimit } from '../../../framework/utils/times';
import type { View as ViewOf } from '../../../platform/kit/package';
import { ReqBuyItemMsg } from '../../../protocol/shop';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI, textQuality } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { colours } from '../../framework/theme';
import { attributeLines, itemType2Desc } from '../../framework/utils/itemTexts';
import { PageShop } from '../../packages/PageShop';
import { showBought } from './shopUtils';

const View = layout(PageShop, 'ShopChoose', {
  frame: 'm_content',
  icon: 'm_Item',
  terms: 'm_list',
  name: 'm_name',
  about: 'm_desp',
});
type TermButton = ViewOf<(typeof PageShop)['components']['TermButton']>;

/** The price of before, and what is saved. */
const PARTS_OF_A_SALE = ['m_sell', 'm_saved', 'm_red', 'm_sp_1', 'm_price_1'] as const;

interface Term {
  /**
   * Goes to `getTimeLimit` to word the duration, so it must keep matching the columns chosen in
   * `termsOf`.
   */
  kind: 0 | 1 | 2;
  goodsId: number;
  before: number;
  now: number;
}

/** The terms for which something can be bought. */
export const termsOf = (goods: Goods): Term[] =>
  [
    {
      kind: 0 as const,
      goodsId: goods.q_buy_7id,
      before: goods.q_original_7cost,
      now: goods.q_now_7cost,
    },
    {
      kind: 1 as const,
      goodsId: goods.q_buy_30id,
      before: goods.q_original_30cost,
      now: goods.q_now_30cost,
    },
    {
      kind: 2 as const,
      goodsId: goods.q_buy_foreverid,
      before: goods.q_original_forevercost,
      now: goods.q_now_forevercost,
    },
  ].filter(term => term.goodsId > 0);

/** Nobody needs a term for what never goes. */
const isKeptForGood = (itemId: number): boolean =>
  services.data.BagPack.some(({ itemModelId, lostTime }) => itemModelId === itemId && !lostTime);

/** Sells what lasts for a week, a month or for ever. */
export class ShopBuyChoose extends dialog(View) {
  override readonly renewal = 'closes';
  private goods!: Goods;

  override initLogic() {
    this.ui.terms.rows<Term>((term, button) => this.drawTerm(term, button as TermButton));
  }

  override fill(goods: Goods) {
    this.goods = goods;
    const item = ItemProtoManager.Instance.getProto(goods.q_item_id);
    this.title = lang('buyItem');
    this.ui.name.ubb = textQuality(item.q_quality, item.q_name);
    itemUI(this.ui.icon, goods.q_item_id, { click: ItemClick.none });
    // Terms without a goods id are dropped: with ids 11, 0 and 13 two rows remain, of kinds 0 and
    // 2. A row's index is therefore not its kind.
    this.ui.terms.items = termsOf(goods);
    this.refresh();
  }

  /** What it gives is told before he pays, and whether he has it. */
  override refresh() {
    const item = ItemProtoManager.Instance.getProto(this.goods.q_item_id);
    // An empty array adds nothing to the joined text, where an empty string would leave a blank
    // line at its end.
    const owned = isKeptForGood(item.q_id) ? [inColor(colours.good, lang('yoursForGood'))] : [];
    this.ui.about.ubb = [itemType2Desc(item.q_type), ...attributeLines(item), ...owned].join('\n');
  }

  private drawTerm({ kind, goodsId, before, now }: Term, button: TermButton) {
    const icon = itemIconUrl(this.goods.q_cost_id);
    button.m_sp_1.url = button.m_sp_2.url = icon;
    button.m_day.text = `${lang('372')} ${getTimeLimit(kind)}`;
    button.m_price_1.text = shortNumberByUnit(before);
    button.m_price_2.text = shortNumberByUnit(now);
    const isCheaper = now < before;
    // Written for both outcomes, so that a button drawn before for a sale doesn't keep these parts
    // when it shows a full price.
    for (const part of PARTS_OF_A_SALE) button[part].visible = isCheaper;
    // From 200 down to 150 gives 100 * (1 - 0.75), shown as -25%. Equal prices, zero included,
    // skip the division.
    button.m_saved.text = isCheaper ? `-${Math.round(100 * (1 - now / before))}%` : '';
    this.offers(button, () => ({
      whyNot: isKeptForGood(this.goods.q_item_id) && lang('yoursForGood'),
      costs: [{ id: this.goods.q_cost_id, num: now }],
      gains: `${ItemProtoManager.Instance.getProto(this.goods.q_item_id).q_name} (${getTimeLimit(kind)})`,
      priceField: button.m_price_2,
      does: () => this.buy(goodsId),
    }));
  }

  private buy(goodsId: number) {
    const { goods } = this;
    // Each term has goods of its own, and who taps two of them wants one.
    const isOrdered = ({ goodsId: shopId }: Term) =>
      orders.mustWaitFor(new ReqBuyItemMsg({ shopModelId: goods.q_type, shopId }));
    // Checks the other terms too: with terms 11 and 13, an order for 11 that must be waited for
    // also stops a tap on 13.
    if (termsOf(goods).some(isOrdered)) return;
    // Read at the tap, not in the reply, which comes later. `goods` is held in the same way, so
    // the gift shown belongs to this purchase.
    const close = this.closesThis;
    services.data.ShopNode.reqBuyItem(goods.q_type, goodsId, 1, () => {
      close();
      showBought(goods, 1);
    });
  }
}
