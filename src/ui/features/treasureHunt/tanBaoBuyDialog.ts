/*
 * Lets the player choose how many tickets to buy and sends that number in one request. The count
 * bar holds the choice: its callback writes the price, while the offer and the request read the
 * same count through `buyCnt`. `refresh` gives the bar its limit and its first count.
 */
import { HuntKind, HuntTicket, huntSetting } from '../../../data/config/holyLand/treasureHuntProtoMgr';
import { lang } from '../../../framework/utils/lang';
import { rich } from '../../../framework/utils/text';
import { ReqBuyTreasureHuntTicketMsg, ResBuyTreasureHuntTicketMsg } from '../../../protocol/treasureHunt';
import { CountBar } from '../../common/countBar';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageTanBao } from '../../packages/PageTanBao';
import { colouredName, iconInText } from './parts';

const View = layout(PageTanBao, 'TanBaoBuyDialog', {
  frame: 'm_n0',
  icon: 'm_n4',
  name: 'm_n5',
  count: 'm_count',
  buy: 'm_n9',
});
const BOUGHT = 1;

/** Sells tickets for the ordinary wheel. */
export class TanBaoBuyDialog extends dialog(View) {
  override readonly renewal = 'closes';
  private bar!: CountBar;

  get buyCnt(): number {
    return this.bar.count;
  }

  override initLogic() {
    this.title = lang('buyItem');
    this.bar = new CountBar(this.ui.count, count => {
      const [money, price] = huntSetting(HuntKind.ordinary, 'COST');
      // Without a price in the settings the button is hidden, and its text stays empty.
      this.ui.buy.visible = price !== undefined;
      this.ui.buy.m_n2.html = this.ui.buy.visible
        ? lang('664', rich(iconInText(money, 40)), count * price)
        : '';
    });
    // The costs are worked out inside the function, so they follow the count that is chosen when
    // it is called.
    this.offers(this.ui.buy, () => {
      const [id, price = 0] = huntSetting(HuntKind.ordinary, 'COST');
      return {
        costs: [{ id, num: this.buyCnt * price }],
        priceField: this.ui.buy.m_n2,
        does: () => this.buy(),
      };
    });
  }

  override refresh() {
    itemUI(this.ui.icon, HuntTicket.ordinary, { click: ItemClick.tips });
    this.ui.name.html = colouredName(HuntTicket.ordinary);
    // The wheel passes the number of tickets that are lacking; without an argument the count
    // starts at 1.
    this.bar.ask(huntSetting(HuntKind.ordinary, 'BUY_MAX')[0] ?? 1, (this.args as number | null) ?? 1);
  }

  private buy() {
    this.request(
      new ReqBuyTreasureHuntTicketMsg({ num: this.buyCnt }),
      ResBuyTreasureHuntTicketMsg,
      ({ state }) => {
        // With any other state the dialog stays open and keeps its count.
        if (state === BOUGHT) this.onHideSelf();
      },
    );
  }
}
