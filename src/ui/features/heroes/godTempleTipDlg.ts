/*
 * Shows a notice with a heading and a text from the language table, and a button that leads on to
 * the panel of a fixed link. The dialog is stretched to its text at each refresh.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { ResPath } from '../../../core/resPath';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { lang, langList } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { link_Click } from '../../framework/utils/links';
import { PageNotices } from '../../packages/PageNotices';

const View = layout(PageNotices, 'GodTempleTip', {
  picture: 'm_n0',
  sure: 'm_n1',
  close: 'm_n2',
  title: 'm_n3',
  body: 'm_n4',
});

/** The server's word that the temple has something for the player's gods. */
export class GodTempleTipDlg extends dialog(View) {
  override initLogic() {
    const { picture, sure } = this.ui;
    picture.url = `${ResPath.CommonUIPath}tianshen_bg_tsgm.jpg`;
    sure.title = lang('sure');
    this.click(sure, () => {
      // This dialog and the god page are closed before the link is followed, so neither stays open
      // over the panel that it leads to.
      this.onHideSelf();
      closeDialogByType(DialogWindowType.GodInfoPage);
      link_Click('panel_604');
    });
  }

  override refresh() {
    const { title, body } = this.ui;
    // One language entry holds both parts, the heading first. An entry with no parts gives an
    // empty title.
    const [heading = '', text] = langList('107238');
    title.text = heading;
    body.html = UBB2HTML(text);
    // The text has to be in place first, since its length decides the height.
    this.stretchToText(body);
  }
}
