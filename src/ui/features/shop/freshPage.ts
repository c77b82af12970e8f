/*
 * Puts the question before a refresh and sends the request when the player agrees. fill notes the
 * price for which the question was written, and the listener closes the window once ShopNode gives
 * another.
 */
import type { ShopRule } from '../../../data/config/shopProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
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
  /** What the question names. */
  private price = 0;

  override initLogic() {
    this.ui.sure.title = lang('sure');
    this.ui.cancel.title = lang('cancel');
    this.click(this.ui.cancel, () => this.onHideSelf());
    // Passed as a function, so the arguments and the cost are read when it is called and not while
    // initLogic runs.
    this.offers(this.ui.sure, () => ({
      costs: [{ id: this.args.shopRule.q_cost_id, num: this.cost }],
      does: () => {
        ReqRefreshItemsMsg(this.args.shopId);
        this.onHideSelf();
      },
    }));
    // An earlier refresh that was still on its way may have been the last free one.
    this.listen(services.data.ShopNode.updateNotify, () => this.cost !== this.price && this.onHideSelf());
  }

  override fill(args: FreshPageArgs) {
    this.title = lang('201');
    this.ui.question.html = args.msg;
    // Noted with each fill for the listener to compare: a question asked at 0 closes when the cost
    // becomes 20.
    this.price = this.cost;
  }

  private get cost(): number {
    return services.data.ShopNode.getRefreshCost(this.args.shopId);
  }
}
