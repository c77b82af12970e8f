/*
 * Lists the offers of gold for diamonds and carries out an exchange. The list is filled from the
 * server's answers, both on refresh and after an exchange, so the page does not count the
 * remaining exchanges itself. A row's button passes on its offer's id, cost and reason for
 * refusal.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import {
  type GoldOffer,
  ReqGoldExchangeInfoMsg,
  ReqGoldExchangeMsg,
  ResGoldExchangeInfoMsg,
  ResGoldExchangeMsg,
} from '../../../protocol/goldExchange';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI } from '../../framework/icons/itemIcon';
import { setIconItem3 } from '../../framework/icons/labels';
import { layout } from '../../framework/layout';
import { neighbours } from '../../framework/neighbours';
import { PageGod } from '../../packages/PageGod';
import type { GodView } from './parts';

const View = layout(PageGod, 'GoldExchange', { frame: 'm_bgCom', tip: 'm_tip', offers: 'm_offers' });

/** Gold for diamonds, a few times a day. */
export class GoldExchangeWindow extends dialog(View) {
  override initLogic() {
    this.title = lang('goldExchange');
    this.ui.tip.text = lang('goldExchangeTip');
    this.ui.offers.rows<GoldOffer>((offer, row) => this.drawOffer(offer, row));
  }

  override refresh() {
    // Emptied first, so that no old offer can be pressed while the answer is awaited.
    this.ui.offers.items = [];
    this.askForOffers();
  }

  private askForOffers() {
    this.request(new ReqGoldExchangeInfoMsg(), ResGoldExchangeInfoMsg, ({ offers }) => {
      this.ui.offers.items = offers;
    });
  }

  private drawOffer(offer: GoldOffer, row: GodView<'GoldOffer'>) {
    const { id, gold, price, left } = offer;
    itemUI(row.m_item, GOLD, { click: ItemClick.none });
    row.m_gold.text = shortNumberByUnit(gold);
    row.m_left.text = lang('goldExchangeLeft', left);
    // An offer with price 0 hides the price, and its button says that it is free.
    row.m_price.visible = price > 0;
    setIconItem3(row.m_price, itemIconUrl(DIAMONDS), price);
    row.m_buy.title = lang(price ? 'buyItem' : 'free');
    row.m_buy.m_color.selectedPage = left ? 'gold' : 'grey';
    this.offers(row.m_buy, () => ({
      whyNot: !left && lang('goldExchangeOver'),
      costs: [{ id: DIAMONDS, num: price }],
      priceField: row.m_price.m_txt,
      does: () => this.exchange(id),
    }));
  }

  private exchange(id: number) {
    this.order(new ReqGoldExchangeMsg({ id }), ResGoldExchangeMsg, ({ offers }) => {
      // The answer brings the offers anew, which redraws the rows with their new counts and
      // prices.
      this.ui.offers.items = offers;
      // The page below may have asked for the gold.
      neighbours.frame?.showAnew();
    });
  }
}
