import { DIAMONDS } from '../../../data/config/currencies';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ReqFastFightingInfoMsg, ReqFastFightingResultMsg } from '../../../protocol/fastFight';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { mustWait } from '../../framework/utils/mustWait';
import { OffLine } from '../../packages/OffLine';

const View = layout(OffLine, 'FastWarBuy', {
  frame: 'm_frame',
  question: 'm_question',
  cancel: 'm_cancel',
  sure: 'm_sure',
});

/** Asks whether a quick fight is worth its price, and buys it. */
export class QuickFightBuy extends dialog(View) {
  /** In diamonds. Unknown until the server has told. */
  private price: number | undefined;

  override initLogic() {
    const { cancel, sure } = this.ui;
    this.title = lang('quickFight');
    cancel.title = lang('cancel');
    sure.title = lang('sure');
    this.click(cancel, () => this.onHideSelf());
    this.offers(sure, () => ({ costs: [{ id: DIAMONDS, num: this.price ?? 0 }], does: () => this.buy() }));
    this.listen(services.data.QuickFightNode.updateNotify, () =>
      this.refill(services.data.QuickFight?.diamondRequired),
    );
  }

  /** A lesson opens this before anybody has asked for the price, and a new day has another. */
  override onDisplay() {
    this.MsgDispatcher.sendNetData(new ReqFastFightingInfoMsg());
  }

  override fill(price = services.data.QuickFight?.diamondRequired) {
    this.price = price;
    this.ui.question.html =
      price === undefined ? '' : price ? lang('quickFightPrice', price) : lang('quickFightFree');
  }

  private buy() {
    const { price, isShowing } = this;
    if (!isShowing) return;
    // With `told` the tap would wait for the price, and pay what he hasn't read.
    if (price === undefined || !services.data.QuickFightNode.knowsPrice) {
      mustWait(true);
      return;
    }
    this.onHideSelf();
    this.MsgDispatcher.sendNetData(new ReqFastFightingResultMsg());
  }
}
