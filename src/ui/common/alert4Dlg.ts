/*
 * Shows a question with a cancel and a sure button in a window that is stretched to its text, and
 * gives the pressed button's code to the question's callback. `performDisplay` decides whether
 * there is a question at all, and `fill` then replaces callback, title, button texts and message
 * together. `hasAsked` links `fill` to the click handlers.
 */
import { GameConfig } from '../../core/gameConfig';
import { lang } from '../../framework/utils/lang';
import type { Alert4Param } from '../framework/alerts';
import { dialog } from '../framework/dialog';
import { DialogWindowVO } from '../framework/dialogVo';
import { layout } from '../framework/layout';
import { AppPreload } from '../packages/AppPreload';
import { alignMessage, showOneTxt } from './messageMarkup';

const View = layout(AppPreload, 'AlertOKDialog4', {
  frame: 'm_bgCom',
  content: 'm_contentTxt',
  cancel: 'm_cancel',
  sure: 'm_sure',
});

const leastHeight = 200;

/** A question of any length. Answers 0 when it was closed, 1 for cancel and 2 for OK. */
export class Alert4Dlg extends dialog(View) {
  protected override answersFirst = true;
  private hasAsked = false;

  override initLogic() {
    const { frame, cancel, sure } = this.ui;
    // The place in this array is the answer, so reordering it changes what callers are told.
    [frame.m_closeBtn, cancel, sure].forEach((button, code) => {
      this.click(button, () => {
        // A press before the first question neither answers nor closes.
        if (this.hasAsked) this.answer(code);
      });
    });
  }

  /** Without a question the last one stays, and its callback. */
  override performDisplay(vo?: unknown) {
    if (vo instanceof DialogWindowVO && Array.isArray(vo.args) && vo.args[0]) super.performDisplay(vo);
  }

  override fill([param]: [param?: Alert4Param]) {
    if (!param) return;
    this.hasAsked = true;
    const { content, cancel, sure } = this.ui;
    this.callback = param.call ?? null;
    this.title = param.title;
    cancel.title = param.cancelText || lang('cancel');
    sure.title = param.sureText || lang('sure');
    showOneTxt(content, param.content ?? '');
    alignMessage(content, GameConfig.IS_CN_TW);
    this.stretchToText(content, leastHeight);
  }
}
