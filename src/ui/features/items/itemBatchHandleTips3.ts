/*
 * Asks how many of a thing to buy when earlier purchases raise its price. Each refresh reads the
 * opener's parameters again and keeps them in offer, from which the costs, the price and the texts
 * are worked out for the count on the bar. The button answers with both the count and the total
 * price.
 */
import { lang } from '../../../framework/utils/lang';
import type { BatchTips3Param, Offered } from '../../framework/alerts';
import { CountDialog } from './countDialog';
import { ladderPrice } from './prices';

/** For things whose price rises with the purchases already made. */
export class ItemBatchHandleTips3 extends CountDialog {
  private offer!: BatchTips3Param;

  override fill(_args: Offered<BatchTips3Param>) {
    this.refresh();
  }

  override refresh() {
    const param = this.args.offer();
    this.offer = param;
    this.callback = param.sureCb ?? null;
    this.title = param.title ?? lang('buyItem');
    this.setButton(param.btnTitle ?? '', param.costId);
    // defBuyCount is one less than the count asked for: 4 gives 5, and without it the count is 1.
    this.bar.ask(param.max, (param.defBuyCount ?? 0) + 1);
  }

  protected get costs() {
    const { costId } = this.offer;
    return costId ? [{ id: costId, num: this.price }] : [];
  }

  private get price(): number {
    // Prices 10, 20 and 50 with one bought and three wanted give 20 + 50 + 50 = 120, as the last
    // price repeats.
    return ladderPrice(this.offer.prices, this.offer.boughtCount, this.bar.count);
  }

  protected changed(count: number) {
    const { subDesc, changeCb } = this.offer;
    this.setSubDesc(typeof subDesc === 'function' ? subDesc(count) : subDesc);
    this.ui.button.m_num.text = String(this.price);
    changeCb?.(this, count, this.price);
  }

  protected _btnClick() {
    this.answer(this.bar.count, this.price);
  }
}
