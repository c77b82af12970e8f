/*
 * Holds two dialogs that ask for a count and hand it to the caller, with the base they share. fill
 * sets the callback, the title and the texts and then starts the bar; the bar reports counts to
 * changed, which writes the price and tells the caller. A press on the button answers with the
 * count that the bar holds. One dialog works with a single price, the other gets its price from
 * ladderPrice.
 */
import { H5Console } from '../../../framework/h5Console';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { CountBar } from '../../common/countBar';
import type { BatchTips2Args, BatchTips3Param } from '../../framework/alerts';
import { dialog } from '../../framework/dialog';
import { DialogWindowVO } from '../../framework/dialogVo';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';
import { ladderPrice } from './prices';

const Counter = layout(CommonCom, 'BatchCount', {
  frame: 'm_bg',
  count: 'm_count',
  line: 'm_subDesc',
  button: 'm_button',
});

type Text = string | null;

/** Asks for a number. */
abstract class CountDialog extends dialog(Counter) {
  protected override answersFirst = true;
  protected bar!: CountBar;

  protected abstract changed(count: number): void;
  protected abstract _btnClick(): void;

  override initLogic() {
    this.bar = new CountBar(this.ui.count, count => this.changed(count));
    this.click(this.ui.button, () => this._btnClick());
  }

  override performDisplay(vo?: unknown): void {
    if (vo instanceof DialogWindowVO && vo.args) super.performDisplay(vo);
    else H5Console.error('itemRefID [%d] no item ref data!!!');
  }

  setSubDesc(text?: Text): void {
    this.ui.line.html = UBB2HTML(text);
  }

  /** With an icon, the button has room for a price. */
  protected setButton(title: string, costIcon?: Text): void {
    // The type decides, not the content: any string selects the cost page, even an empty one,
    // while null or undefined selects the plain page.
    const { button } = this.ui;
    const hasCost = typeof costIcon === 'string';
    button.m_form.selectedPage = hasCost ? 'cost' : 'plain';
    button.title = hasCost ? '' : title;
    button.m_costTitle.text = title;
    button.m_costIcon.url = costIcon ?? '';
  }
}

/** For things that have one price, or none. */
export class ItemBatchHandleTips2 extends CountDialog {
  override fill(args: BatchTips2Args) {
    const { btnSubTitle, btnSubIconUrl, btnSubData } = args;
    this.callback = args.sureCall;
    this.title = args.title;
    this.setSubDesc(args.subDesc);
    // Title, icon and price must all be there; a price of 0 leads to the plain button as well.
    if (btnSubTitle && btnSubIconUrl && btnSubData) this.setButton(btnSubTitle, btnSubIconUrl);
    else this.setButton(args.btnFullTitle ?? lang('469'));
    this.bar.ask(args.maxNum, 1);
  }

  protected changed(count: number) {
    const { btnSubData, isChangeBtnData, changeCall } = this.args;
    // With a price of 240 and a count of 3 this writes 720 if isChangeBtnData is set, otherwise
    // 240.
    this.ui.button.m_num.text = String((btnSubData ?? 0) * (isChangeBtnData ? count : 1));
    changeCall?.(this, count);
  }

  protected _btnClick() {
    this.answer(this.bar.count);
  }
}

/** For things whose price rises with the purchases already made. */
export class ItemBatchHandleTips3 extends CountDialog {
  override fill(param: BatchTips3Param) {
    this.callback = param.sureCb ?? null;
    this.title = param.title ?? lang('buyItem');
    this.setSubDesc(param.subDesc);
    this.setButton(param.btnTitle ?? '', param.btnShowCost ? (param.btnIcon ?? '') : null);
    // defBuyCount is one less than the count asked for: 4 starts at 5, and without it the bar
    // starts at 1.
    this.bar.ask(param.max, (param.defBuyCount ?? 0) + 1);
  }

  private get price(): number {
    // The count comes from the bar, not from the parameter of changed, so the bar must already
    // hold its new count when it calls back.
    return ladderPrice(this.args.prices, this.args.boughtCount, this.bar.count);
  }

  protected changed(count: number) {
    this.ui.button.m_num.text = String(this.price);
    this.args.changeCb?.(this, count, this.price);
  }

  protected _btnClick() {
    // The callback gets the price along with the count, worked out at the press.
    this.answer(this.bar.count, this.price);
  }
}
