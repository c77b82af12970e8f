import { DIAMONDS } from '../../../data/config/currencies';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ReqFastFightingResultMsg } from '../../../protocol/fastFight';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { canPay } from '../../framework/utils/costs';
import { OffLine } from '../../packages/OffLine';

const View = layout(OffLine, 'FastWarBuy', {
  frame: 'm_frame',
  question: 'm_question',
  cancel: 'm_cancel',
  sure: 'm_sure',
});

/** Asks whether a quick fight is worth its price, and buys it. */
export class QuickFightBuy extends dialog(View) {
  private price = 0;

  override initLogic() {
    const { cancel, sure } = this.ui;
    this.title = lang('quickFight');
    cancel.title = lang('cancel');
    sure.title = lang('sure');
    this.click(cancel, () => this.onHideSelf());
    this.click(sure, this.buy);
  }

  override fill(price: number = services.data.QuickFight?.diamondRequired ?? 0) {
    this.price = price;
    this.ui.question.html = price ? lang('quickFightPrice', price) : lang('quickFightFree');
  }

  private buy() {
    if (!this.isShowing) return;
    this.onHideSelf();
    if (canPay([DIAMONDS, this.price])) this.MsgDispatcher.sendNetData(new ReqFastFightingResultMsg());
  }
}
