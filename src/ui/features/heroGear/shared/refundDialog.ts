import { orders } from '../../../../core/orders';
import type { CostInfo } from '../../../../data/config/gods/costs';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { services } from '../../../../framework/services';
import { fullVerPath } from '../../../../framework/utils/fileAddress';
import { lang } from '../../../../framework/utils/lang';
import type { WireMessage } from '../../../../protocol/wire';
import { dialog } from '../../../framework/dialog';
import { showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { mustWait } from '../../../framework/utils/mustWait';
import { PageGodGear } from '../../../packages/PageGodGear';

const View = layout(PageGodGear, 'RefundDlg', {
  frame: 'm_frame',
  about: 'm_labelDesc',
  items: 'm_itemList',
  button: 'm_reset',
});

/** Shows what a reset gives back, and its price on the button. */
export abstract class RefundDialog extends dialog(View) {
  override readonly renewal = 'closes';
  private price: readonly CostInfo[] = [];

  /** The orders that a reset would take back at once, for a price that nobody has seen. */
  protected abstract get upgrades(): readonly WireMessage[];
  protected abstract reset(): void;
  /** What doesn't come back. */
  protected losses: readonly string[] = [];

  override initLogic() {
    this.offers(this.ui.button, () => ({
      costs: this.price,
      loses: this.losses,
      does: () => {
        if (!mustWait(this.upgrades.some(upgrade => orders.isHandling(upgrade)))) this.reset();
      },
    }));
    this.ui.items.rows<CostInfo>(({ id, num }, icon) => {
      showItem(icon, id, num);
    });
    // What an earlier order has put in comes back, too, though it is answered only now.
    this.listen(services.data.onChangGod, () => this.nextFrame(() => this.fill(this.args)));
  }

  /** The button shows the first item of the price; all are paid. */
  protected showRefund(refund: readonly CostInfo[], price: readonly CostInfo[]): void {
    const [first] = price;
    const icon = first && `[img=40,40,0,middle]${fullVerPath(itemIconUrl(first.id))}[/img]`;
    this.price = price;
    this.ui.items.items = refund;
    this.ui.button.m_title.ubb = (first ? `${icon}${first.num}  ` : '') + lang('ReSet');
  }
}
