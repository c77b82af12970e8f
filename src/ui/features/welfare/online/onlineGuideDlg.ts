/*
 * A small dialog with one way on: its button leads to the panel of function 1292, and the other
 * control just closes it. Heading and link are made from the same number, so they cannot name
 * different functions.
 */
import { ResPath } from '../../../../core/resPath';
import { getFuncName } from '../../../../data/config/qFuncopenProtoManger';
import { lang } from '../../../../framework/utils/lang';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { link_Click } from '../../../framework/utils/links';
import { CommonCom } from '../../../packages/CommonCom';

const View = layout(CommonCom, 'OnlineGuideDlg', {
  back: 'm_bg',
  heading: 'm_title',
  button: 'm_button',
  shut: 'm_close',
});

const OFFERS = 1292;

/** Leads to the day's offers. */
export class OnlineGuideDlg extends dialog(View) {
  override initLogic() {
    const { back, heading, button, shut } = this.ui;
    back.url = `${ResPath.UIPath}hd_mrth_bg.png`;
    heading.text = getFuncName(OFFERS);
    button.title = lang('200002');
    this.clickSilently(shut, () => this.onHideSelf());
    this.clickSilently(button, () => {
      // Closes before following the link, so the dialog is not left over the panel.
      this.onHideSelf();
      link_Click(`panel_${OFFERS}`);
    });
  }
}
