/*
 * Asks a question with two buttons. The sure button answers, while cancel hides the window without
 * an answer. `fill` chooses the mode and sets the title, text and captions.
 */
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CommonCom } from '../../packages/CommonCom';

const View = layout(CommonCom, 'Reminder', {
  frame: 'm_n18',
  mode: 'm_reminder',
  content: 'm_Content',
  sure: 'm_sure',
  cancel: 'm_cancel',
});

/** Mode 0 shows a text. Mode 1 only keeps a list. */
export type ReminderArgs =
  | readonly [mode: 0, title: string, content: string, sure?: string, cancel?: string]
  | readonly [mode: 1, title: string, list: readonly unknown[]];

/** Asks for a yes, which runs the callback. */
export class ReminderDialog extends dialog(View) {
  protected override answersFirst = true;

  override initLogic() {
    this.click(this.ui.sure, () => this.answer());
    this.click(this.ui.cancel, () => this.onHideSelf());
  }

  override fill([mode, title, text, sureCaption, cancelCaption]: ReminderArgs) {
    const { content, sure, cancel } = this.ui;
    this.ui.mode.selectedIndex = mode;
    this.title = title;
    // In mode 1 the third argument is a list, so the text field is emptied.
    content.ubb = typeof text === 'string' ? text : '';
    // An empty caption counts as a missing one and gets the usual word too.
    sure.title = sureCaption || lang('sure');
    cancel.title = cancelCaption || lang('cancel');
  }
}
