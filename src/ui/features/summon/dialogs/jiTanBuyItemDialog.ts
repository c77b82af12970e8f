/*
 * Sells draw tickets in two rows, each with its own count bar, price and button. `sell` builds one
 * `Tickets` object for a row, and the bar's callback, the button's offer and `buy` all share it.
 * `refresh` later writes the price into that object and then asks the bar for a count. Until a
 * price is there, the offer names no costs, the button's label is left alone and `buy` sends
 * nothing.
 */
import { ResPath } from '../../../../core/resPath';
import { GlobalProto } from '../../../../data/config/globalProto';
import type { CostInfo } from '../../../../data/config/gods/costs';
import { DrawType, q_lucky_cost } from '../../../../data/config/holyLand/jiTanCostProtoManager';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import { ReqBuyAdvTicketMsg } from '../../../../protocol/luckyDraw';
import { CountBar } from '../../../common/countBar';
import { pricesOf, TYPE_ONE, TYPE_TEN } from '../../../common/draws/drawPrices';
import { dialog } from '../../../framework/dialog';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI, itemUICnt } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { PageJiTan2 } from '../../../packages/PageJiTan2';
import type { ViewOf } from '../tabs/drawButtons';

const View = layout(PageJiTan2, 'BuyItemWindow', { frame: 'm_n0', singles: 'm_n2', packs: 'm_n3' });

const MOST_SETTING = 1017001;
const USUAL_MOST = 99;

/** Tickets for so many draws at a time, and the number by which the server knows the offer. */
interface Tickets {
  type: number;
  draws: number;
  row: ViewOf<'BuyItemCom'>;
  bar: CountBar;
  price?: CostInfo;
}

/** Sells the tickets of the high summon, singly and in packs of ten. */
export class JiTanBuyItemDialog extends dialog(View) {
  private kinds: Tickets[] = [];

  override initLogic() {
    this.title = lang('buyItem');
    // The 1 and 2 are the offer types sent to the server; the other number is how many draws a
    // unit covers.
    this.kinds = [this.sell(1, TYPE_ONE, this.ui.singles), this.sell(2, TYPE_TEN, this.ui.packs)];
  }

  override refresh() {
    const kind = q_lucky_cost.find(DrawType.high);
    if (!kind) return;
    for (const tickets of this.kinds) {
      // `first` names the ticket that the row shows, `second` what one unit of the row costs.
      const { first, second } = pricesOf(kind, tickets.draws);
      tickets.price = second;
      // Without a first price the id is 0; an id that has no row in q_item leaves the row's
      // picture and name untouched.
      _setItemData(tickets, first?.id ?? 0);
      // Comes after the price is set, because the bar's callback writes no label without one. A
      // setting that is missing or 0 gives way to 99.
      tickets.bar.ask(GlobalProto.Instance.getValueByNumber(MOST_SETTING) || USUAL_MOST);
    }
  }

  private sell(type: number, draws: number, row: Tickets['row']): Tickets {
    // The callback refers to `tickets`, which is declared only afterwards, so CountBar must not
    // call it from its constructor: that would throw.
    const bar = new CountBar({ m_Slider: row.m_n3, m_Reduce: row.m_n4, m_Add: row.m_n5 }, () =>
      setButtonData(tickets),
    );
    const tickets: Tickets = { type, draws, row, bar };
    // Cost is worked out when the offer is asked for, from the count at that moment: a price of
    // 300 and a count of 4 make 1200.
    this.offers(row.m_n6, () => ({
      costs: tickets.price && [{ id: tickets.price.id, num: tickets.price.num * bar.count }],
      priceField: row.m_n6.m_n2,
      does: () => this.buy(tickets),
    }));
    return tickets;
  }

  private buy({ type, price, bar }: Tickets) {
    if (!price) return;
    this.MsgDispatcher.sendNetData(new ReqBuyAdvTicketMsg({ type, num: bar.count }));
  }
}

function _setItemData({ row, draws }: Tickets, ticketId: number): void {
  const ticket = q_item.find(ticketId);
  if (!ticket) return;
  row.m_n1.url = ResPath.ItemColor(ticket.q_quality);
  row.m_n7.text = ticket.q_name;
  row.m_n7.color = GlobalConst.EquiptColor[ticket.q_quality];
  itemUI(row.m_n2, ticketId, { click: ItemClick.tips });
  // Only the pack carries a number on its icon; a single ticket goes without.
  if (draws === TYPE_TEN) itemUICnt(row.m_n2, draws);
}

function setButtonData({ row, price, bar }: Tickets): void {
  if (!price) return;
  const icon = UBB2HTML(`[img=40,40,0,middle]${itemIconUrl(price.id)}[/img]`);
  // Must stay the same product as the cost in the offer, or the label and the charge would differ.
  row.m_n6.m_n2.html = lang('664', rich(icon), price.num * bar.count);
}
