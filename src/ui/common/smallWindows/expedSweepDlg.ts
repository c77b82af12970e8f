/*
 * Asks whether to pass the stages up to a named one, and sends the request on consent. The fixed
 * parts are set once, while the stage is looked up again at each refresh.
 */
import { ResPath } from '../../../core/resPath';
import { D3Cfg } from '../../../d3/core/d3Cfg';
import { q_expedition_stage } from '../../../data/config/campaignTables';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageNotices } from '../../packages/PageNotices';

const View = layout(PageNotices, 'ExpedSweep', {
  frame: 'm_frame',
  picture: 'm_picture',
  text: 'm_text',
  cancel: 'm_cancel',
  sure: 'm_sure',
});

/** Offers to pass the easy stages of the campaign at one stroke. */
export class ExpedSweepDlg extends dialog(View) {
  override initLogic() {
    const { picture, cancel, sure } = this.ui;
    picture.url = `${ResPath.CommonUIPath}map_t_xhh.png`;
    cancel.title = lang('cancel');
    sure.title = lang('sure');
    this.click(cancel, () => this.onHideSelf());
    this.click(sure, () => {
      // The dialog hides first and doesn't wait for the server's reply.
      this.onHideSelf();
      services.data.ExpeditonNode.ReqExpedOneKeyPass();
    });
  }

  override refresh() {
    // An id without a row leaves the text empty, and clears what an earlier refresh wrote.
    const stage = q_expedition_stage.find(services.data.ExpeditonNode.sweepStageId);
    this.ui.text.html = stage ? lang('zz109', D3Cfg.getStageName(stage)) : '';
  }
}
