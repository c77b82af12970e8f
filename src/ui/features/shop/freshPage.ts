import type { ShopRule } from '../../../data/config/shopProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { canPay } from '../../framework/utils/costs';
import { PageShop } from '../../packages/PageShop';
import { ReqRefreshItemsMsg } from './shopUtils';

const View = layout(PageShop, 'refresh', {
  frame: 'm_bg',
  sure: 'm_sureBtn',
  cancel: 'm_QX',
  question: 'm_freeFresh',
});

export interface FreshPageArgs {
  shopId: number;
  shopRule: ShopRule;
  msg: string;
}

/** Asks before a shop gets other goods. */
export class FreshPage extends dialog(View) {
  override readonly renewal = 'closes';

  override initLogic() {
    this.ui.sure.title = lang('sure');
    this.ui.cancel.title = lang('cancel');
    this.click(this.ui.cancel, () => this.onHideSelf());
    this.click(this.ui.sure, () => this.refreshShop());
  }

  override fill(args: FreshPageArgs) {
    this.title = lang('201');
    this.ui.question.html = args.msg;
  }

  private refreshShop() {
    const { shopId, shopRule } = this.args;
    const cost = services.data.ShopNode.getRefreshCost(shopId);
    if (canPay([shopRule.q_cost_id, cost])) ReqRefreshItemsMsg(shopId);
    this.onHideSelf();
  }
}
