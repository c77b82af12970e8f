/*
 * Shows a message above a hint and a single button. `fill` first sets the texts, then stretches
 * the window with room for the hint, and at last places the hint by the button.
 */
import { GameConfig } from '../../core/gameConfig';
import type { AlertOKArgs } from '../framework/alerts';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { AppPreload } from '../packages/AppPreload';
import { showOneTxt } from './messageMarkup';
import { alignAs, showOKButton } from './okButton';

const View = layout(AppPreload, 'AlertOKDialog3', {
  frame: 'm_n43',
  content: 'm_contentTxt',
  tip: 'm_tip',
  ok: 'm_QD',
});

const leastHeight = 180;

/** A message with one button and a line of its own for a hint. Answers as `AlertOKDialog` does. */
export class AlertOKDialog3 extends dialog(View) {
  protected override answersFirst = true;

  override initLogic() {
    this.click(this.ui.frame.m_closeBtn, () => this.answer(1));
    this.click(this.ui.ok, () => this.answer(2));
  }

  override fill({ msg, call = null, title, tip = '', ...button }: AlertOKArgs) {
    const { frame, content, ok } = this.ui;
    this.callback = call;
    this.title = title;
    frame.m_closeBtn.visible = button.showClose === true;
    showOKButton(ok, button);
    showOneTxt(content, msg);
    alignAs(this.dataVO?.others, content, GameConfig.IS_CN_TW);
    const hint = this.ui.tip;
    hint.text = tip;
    // The hint's full height has to be set before the next line reserves that much room for it.
    hint.height = hint.unshrunkHeight;
    this.stretchToText(content, leastHeight, hint.height);
    // The place counts up from the button after the stretch. With the button at 400 and a hint 30
    // high, the hint starts at 342.
    hint.y = ok.y - hint.height - 28;
  }
}
