/*
 * Makes the player type a given phrase before the deletion can start. The phrase that is shown and
 * the one that is compared are the same text, so they agree in whatever language is loaded.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageSetting } from '../../packages/PageSetting';

const View = layout(PageSetting, 'DeleteAccountDlg', {
  frame: 'm_n0',
  cancel: 'm_n2',
  remove: 'm_n3',
  explanation: 'm_n4',
  toCopy: 'm_n5',
  input: 'm_n6',
});

/** Lets the player write out that he means it, then leaves the deletion to the shell. */
export class DeleteAccountDlg extends dialog(View) {
  override initLogic() {
    const { cancel, remove, explanation, toCopy, input } = this.ui;
    const verify = lang('107432');
    this.title = remove.title = lang('107430');
    cancel.title = lang('cancel');
    explanation.html = UBB2HTML(lang('107431'));
    toCopy.text = verify;
    this.click(cancel, () => this.onHideSelf());
    // The input must equal the phrase exactly: a single trailing space is enough to get the
    // refusal.
    this.offers(remove, () => ({
      whyNot: input.text !== verify && lang('107433'),
      does: () => SDKOperate.deleteAccount(),
    }));
  }

  /**
   * Empties the input, so that a phrase typed earlier can't stand ready for the next deletion.
   */
  override refresh() {
    this.ui.input.text = '';
  }
}
