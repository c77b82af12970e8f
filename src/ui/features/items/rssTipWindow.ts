/*
 * Shows the privileges of a subscription card and starts its purchase. `initLogic` sets up the
 * rows and the button, while `fill` supplies what depends on the product: the price, the banner,
 * the payment callback and the list. A tap on the button goes through `answer` to that callback.
 */
import { ResPath } from '../../../core/resPath';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import type { q_subscribe } from '../../../data/config/moneyTables';
import { RechargeProtoManager } from '../../../data/config/rechargeProtoManager';
import type { Row } from '../../../data/config/table';
import { showMoneyTxtById } from '../../../data/text/prices';
import { langList } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { split, warpWords } from '../../../framework/utils/text';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageBoxes } from '../../packages/PageBoxes';

const Tip = layout(PageBoxes, 'RssTip', { frame: 'm_n0', list: 'm_n1', buy: 'm_n4', banner: 'm_n8' });

/** The lesser cards, by product, with their pictures. Any other product is the great card. */
const lesserCards: Readonly<Record<number, string>> = { 1301: 'weekcard', 1202: 'monthcard_ry' };
const GREAT_CARD = 'monthcard_zz';
const LEADING = 16;

/** What a week's or a month's card brings, and the button that buys it. */
export class RssTipWindow extends dialog(Tip) {
  override initLogic() {
    const { list, buy } = this.ui;
    // The first text of this entry is the title; `fill` uses the second on the button.
    [this.title] = langList('546');
    this.click(buy, () => this.answer());
    list.rows<Row<typeof q_subscribe>>((privilege, row) => {
      // Each privilege has two sets of values. Products 1301 and 1202 take `q_values_month2`, any
      // other, such as 1201, takes `q_values_month`.
      const values = this.args in lesserCards ? privilege.q_values_month2 : privilege.q_values_month;
      row.m_n0.text = privilege.q_title;
      row.m_n1.leading = LEADING;
      row.m_n1.html = UBB2HTML(warpWords(privilege.q_text, split(values, ',')));
      // Measured last, since the height of the text depends on its leading and content.
      row.height = row.m_n1.y + row.m_n1.height;
    });
  }

  override fill(productId: number) {
    const { list, banner, buy } = this.ui;
    buy.title = `${langList('546')[1]} ${showMoneyTxtById(productId)}`;
    // Set with each fill, so that the button pays for the product now shown.
    this.callback = () => SDKOperate.pay(productId);
    banner.url = `${ResPath.UIPath}${lesserCards[productId] ?? GREAT_CARD}.jpg`;
    list.items = RechargeProtoManager.Instance.q_subscribe_protos;
  }
}
