/*
 * Shows a message above a single button, with a close button only on request. `initLogic` keeps
 * the font size of the layout, and every `fill` starts from it, because the same text field serves
 * one message after another.
 */
import { GameConfig } from '../../core/gameConfig';
import type { AlertOKArgs } from '../framework/alerts';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { AppPreload } from '../packages/AppPreload';
import { showOneTxt } from './messageMarkup';
import { alignAs, showOKButton } from './okButton';

const View = layout(AppPreload, 'AlertOKDialog', { frame: 'm_n43', content: 'm_contentTxt', ok: 'm_QD' });

const leastHeight = 220;

/** A message with one button. Answers 1 when it was closed and 2 for OK. */
export class AlertOKDialog extends dialog(View) {
  protected override answersFirst = true;
  private ownSize = 0;

  override initLogic() {
    const { frame, ok, content } = this.ui;
    this.ownSize = content.fontSize;
    this.click(frame.m_closeBtn, () => this.answer(1));
    this.click(ok, () => this.answer(2));
  }

  override fill({ msg, call = null, title, fontSize, ...button }: AlertOKArgs) {
    const { frame, content, ok } = this.ui;
    this.callback = call;
    this.title = title;
    // Only an explicit true shows the close button. Left out, `showClose` also makes the message
    // one that has to be answered by OK.
    frame.m_closeBtn.visible = button.showClose === true;
    // What the player can't wave away, no lost connection takes away.
    this.renewal = button.showClose ? undefined : 'goesOn';
    showOKButton(ok, button);
    content.fontSize = fontSize || this.ownSize;
    showOneTxt(content, msg);
    // How the text is aligned depends on what the caller put into `others`, beside the message's
    // own arguments.
    alignAs(this.dataVO?.others, content, GameConfig.IS_CJK_LANGUAGE);
    this.stretchToText(content, leastHeight);
  }
}
