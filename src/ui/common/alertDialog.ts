/*
 * Shows a message above a cancel and an OK button, with an optional tip that has its own page of
 * the layout. `initLogic` ties the three ways out to their codes, and each `fill` sets the
 * callback and everything visible anew, so nothing of an earlier message remains.
 */
import { GameConfig } from '../../core/gameConfig';
import { lang } from '../../framework/utils/lang';
import type { AlertArgs } from '../framework/alerts';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { AppPreload } from '../packages/AppPreload';
import { alignMessage, showOneTxt } from './messageMarkup';

const View = layout(AppPreload, 'ConfirmDialog', {
  frame: 'm_n43',
  content: 'm_contentTxt',
  tip: 'm_tip',
  state: 'm_c1',
  cancel: 'm_QX',
  ok: 'm_QD',
});

const leastHeight = 228;

/** A message with two buttons. Answers 0 when it was closed, 1 for cancel and 2 for OK. */
export class AlertDialog extends dialog(View) {
  protected override answersFirst = true;

  override initLogic() {
    const { frame, cancel, ok } = this.ui;
    this.click(frame.m_closeBtn, () => this.answer(0));
    this.click(cancel, () => this.answer(1));
    this.click(ok, () => this.answer(2));
  }

  override fill({ msg, call = null, title, okTitle, cancelTitle, changeBtnPos, tip }: AlertArgs) {
    const { content, state, cancel, ok } = this.ui;
    this.callback = call;
    this.title = title;
    this.ui.tip.text = tip || '';
    state.selectedIndex = tip ? 1 : 0;
    // An empty title counts as none here and takes the usual text, as on the cancel button.
    ok.title = okTitle || lang('469');
    cancel.title = cancelTitle || lang('468');
    // Only the places are swapped, not the codes: with `changeBtnPos` OK stands at 86 and still
    // answers 2.
    [cancel.x, ok.x] = changeBtnPos ? [398, 86] : [86, 398];
    showOneTxt(content, msg);
    alignMessage(content, GameConfig.IS_CN_TW);
    // The tip lies in the lower part of the message's place.
    this.stretchToText(content, leastHeight, tip ? 2 * this.ui.tip.height : 0);
  }
}
