/*
 * A dialog with one text and one button that closes it. Fixed labels are set once in `initLogic`,
 * title and text in `fill`.
 */
import { lang } from '../../framework/utils/lang';
import { UBB2HTML } from '../../framework/utils/markup';
import { dialog } from '../framework/dialog';
import { layout } from '../framework/layout';
import { Login } from '../packages/Login';

const View = layout(Login, 'AgeLimitDlg', { frame: 'm_n0', text: 'm_n1', ok: 'm_n3' });

const LEAST_HEIGHT = 120;

/** Tells for whom the game is made. */
export class AgeLimit extends dialog(View) {
  override initLogic() {
    const { text, ok } = this.ui;
    ok.title = lang('469');
    this.click(ok, () => this.onHideSelf());
    text.m_font.leading = text.m_font.letterSpacing = 0;
  }

  override fill() {
    this.title = lang('107713');
    const { text } = this.ui;
    text.m_font.html = UBB2HTML(lang('107712'));
    // Measured only after the text is set. A short text still gets 120, a longer one its full
    // height.
    this.stretch(text, Math.max(text.m_font.unshrunkHeight, LEAST_HEIGHT));
  }
}
