import { orders } from '../../../../core/orders';
import type { CostInfo } from '../../../../data/config/gods/costs';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { services } from '../../../../framework/services';
import { fullVerPath } from '../../../../framework/utils/fileAddress';
import { lang } from '../../../../framework/utils/lang';
import { inColor } from '../../../../framework/utils/markup';
import type { WireMessage } from '../../../../protocol/wire';
import { dialog } from '../../../framework/dialog';
import { drawByMeans } from '../../../framework/drawnByMeans';
import { showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { priceColour } from '../../../framework/utils/itemTexts';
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

  /** The orders that a reset would take back at once, for a price that nobody has seen. */
  protected abstract get upgrades(): readonly WireMessage[];
  protected abstract reset(): void;

  override initLogic() {
    this.click(this.ui.button, () => {
      if (!mustWait(this.upgrades.some(upgrade => orders.isHandling(upgrade)))) this.reset();
    });
    this.ui.items.rows<CostInfo>(({ id, num }, icon) => {
      showItem(icon, id, num);
    });
    // What an earlier order has put in comes back, too, though it is answered only now.
    this.listen(services.data.onChangGod, () => this.nextFrame(() => this.fill(this.args)));
  }

  protected showRefund(refund: readonly CostInfo[], price: CostInfo | undefined, gap = '  '): void {
    const { items, button } = this.ui;
    items.items = refund;
    drawByMeans(button, () => {
      const { m_title } = button;
      const icon = price && `[img=40,40,0,middle]${fullVerPath(itemIconUrl(price.id))}[/img]`;
      const cost = price && icon + inColor(priceColour(price, m_title.color), price.num) + gap;
      m_title.ubb = (cost ?? '') + lang('ReSet');
    });
  }
}
