/*
 * Shows a text in a window that grows with it and reports which way the player left it.
 * `initLogic` wires the two answers, and `fill` takes the callback from a `NorTipsParam` and sizes
 * the window around the text; any other argument leaves the window as it is.
 */
import { UBB2HTML } from '../../framework/utils/markup';
import { NorTipsParam } from '../framework/alerts';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { CommonCom } from '../packages/CommonCom';

const View = layout(CommonCom, 'NorTips', {
  well: 'm_well',
  content: 'm_contentTxt',
  button: 'm_button',
  colour: 'm_c1',
  close: 'm_Esc',
});

/** A text of any length. Answers 1 when it was closed and 2 for its button. */
export class NorTips extends dialog(View) {
  override readonly renewal = 'showsAnew';

  override initLogic() {
    this.ui.content.leading = 10;
    this.click(this.ui.close, () => this.answer(1));
    this.click(this.ui.button, () => this.answer(2));
  }

  override fill([param]: readonly unknown[]) {
    if (!(param instanceof NorTipsParam)) return;
    const { well, content, button, colour } = this.ui;
    this.callback = param.call ?? null;
    content.html = UBB2HTML(param.contentTxt ?? '');
    // The text must be set before this, as its height is measured. With 20 above a text of 200,
    // the well becomes 240: the same margin below.
    well.height = content.height + 2 * (content.y - well.y);
    button.visible = param.hasButton;
    button.touchable = param.buttonTouchable;
    button.title = param.buttonTitle;
    colour.selectedPage = param.buttonColor;
    this.growTo(content.y + content.height + 50 + (param.hasButton ? button.height + 30 : 0));
  }
}
