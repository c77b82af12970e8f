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
    this.offer = args;
    const { btnSubTitle, btnSubIconUrl, btnSubData } = args;
    this.callback = args.sureCall;
    this.title = args.title;
    this.setSubDesc(args.subDesc);
    if (btnSubTitle && btnSubIconUrl && btnSubData) this.setButton(btnSubTitle, btnSubIconUrl);
    else this.setButton(args.btnFullTitle ?? lang('469'));
    this.bar.ask(args.maxNum, 1);
  }

  protected changed(count: number) {
    const { btnSubData, isChangeBtnData, changeCall } = this.offer;
    this.ui.button.m_num.text = String((btnSubData ?? 0) * (isChangeBtnData ? count : 1));
    changeCall?.(this, count);
  }

  protected _btnClick() {
    this.answer(this.bar.count);
  }
}
