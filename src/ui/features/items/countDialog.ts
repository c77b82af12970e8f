/*
 * Serves as the base of dialogs in which the player picks a number on a CountBar and presses one
 * button. Subclasses supply the costs, the reaction to a new count and the action of the button,
 * while this class builds the bar, offers the button and writes the texts. initLogic creates the
 * bar, so it has to run before a subclass asks the bar for a count.
 */
import type { CostInfo } from '../../../data/config/gods/costs';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { H5Console } from '../../../framework/h5Console';
import { UBB2HTML } from '../../../framework/utils/markup';
import { CountBar } from '../../common/countBar';
import { dialog } from '../../framework/dialog';
import { DialogWindowVO } from '../../framework/dialogVo';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const Counter = layout(CommonCom, 'BatchCount', {
  frame: 'm_bg',
  count: 'm_count',
  line: 'm_subDesc',
  button: 'm_button',
});

type Text = string | null;

/** Asks for a number. */
export abstract class CountDialog extends dialog(Counter) {
  override readonly asksHowMany = true;
  protected override answersFirst = true;
  protected bar!: CountBar;

  /** What the chosen count takes from the player. */
  protected abstract get costs(): readonly CostInfo[];
  protected abstract changed(count: number): void;
  protected abstract _btnClick(): void;

  override initLogic() {
    this.bar = new CountBar(this.ui.count, count => this.changed(count));
    const { button } = this.ui;
    // The offer is a function, so the costs are read for the count that stands when it is called.
    this.offers(button, () => ({
      costs: this.costs,
      priceField: button.m_num,
      does: () => this._btnClick(),
    }));
  }

  override performDisplay(vo?: unknown): void {
    if (vo instanceof DialogWindowVO && vo.args) super.performDisplay(vo);
    else H5Console.error('itemRefID [%d] no item ref data!!!');
  }

  setSubDesc(text?: Text): void {
    this.ui.line.html = UBB2HTML(text);
  }

  /** With something to pay with, the button has room for a price. */
  protected setButton(title: string, costId?: number): void {
    // A costId of 0 counts as no cost and gives the plain page. The price itself is not written
    // here, which leaves m_num to the subclass.
    const { button } = this.ui;
    const hasCost = !!costId;
    button.m_form.selectedPage = hasCost ? 'cost' : 'plain';
    button.title = hasCost ? '' : title;
    button.m_costTitle.text = title;
    button.m_costIcon.url = costId ? itemIconUrl(costId) : '';
  }
}
