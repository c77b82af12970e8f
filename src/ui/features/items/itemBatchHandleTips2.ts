/*
 * Asks for a count at one price or none, reading the offer afresh on each refresh and answering
 * with the count.
 */
import { lang } from '../../../framework/utils/lang';
import type { BatchTips2Args, Offered } from '../../framework/alerts';
import { CountDialog } from './countDialog';

/** For things that have one price, or none. */
export class ItemBatchHandleTips2 extends CountDialog {
  private offer!: BatchTips2Args;

  override fill(_args: Offered<BatchTips2Args>) {
    this.refresh();
  }

  override refresh() {
    const args = this.args.offer();
    // Kept for costs and changed, so it must be set before the bar is asked below.
    this.offer = args;
    const { btnSubTitle, costId, btnSubData } = args;
    this.callback = args.sureCall;
    this.title = args.title;
    this.setSubDesc(args.subDesc);
    if (btnSubTitle && costId && btnSubData) this.setButton(btnSubTitle, costId);
    else this.setButton(args.btnFullTitle ?? lang('469'));
    this.bar.ask(args.maxNum);
  }

  protected get costs() {
    // A price of 240 and a count of 3 give one cost of 720. Without a costId the list is empty,
    // and changed writes 0.
    const { costId, btnSubData } = this.offer;
    return costId ? [{ id: costId, num: (btnSubData ?? 0) * this.bar.count }] : [];
  }

  protected changed(count: number) {
    this.ui.button.m_num.text = String(this.costs[0]?.num ?? 0);
    this.offer.changeCall?.(this, count);
  }

  protected _btnClick() {
    this.answer(this.bar.count);
  }
}
