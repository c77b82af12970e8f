/*
 * Explains a closed chapter in two lines, built from the stage to be passed and the stars to be
 * earned that the chapter's record names. The caller passes in the record, so nothing is asked of
 * the server.
 */
import { D3Cfg } from '../../../d3/core/d3Cfg';
import { q_expedition_stage } from '../../../data/config/campaignTables';
import type { TsrChapter } from '../../../data/config/voyage/tsrProtoMgr';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../framework/utils/markup';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageTranscendRoad } from '../../packages/PageTranscendRoad';
import { drawFace } from './parts';

const View = layout(PageTranscendRoad, 'TsrChapterLockDlgCom', {
  close: 'm_Close',
  caption: 'm_descName',
  god: 'm_Icon',
  condition: 'm_descTxt',
});

/** Tells what opens a chapter. */
export class TsrChapterLockDlg extends dialog(View) {
  override initLogic() {
    this.ui.caption.text = lang('110301');
  }

  override fill([{ q_head, q_needStageId, q_needStars }]: readonly [TsrChapter]) {
    // A stage id that the table lacks leaves an empty name in the sentence, and the dialog still
    // opens.
    const stage = q_expedition_stage.find(q_needStageId);
    const lines = [
      warpColorStr(GlobalConst.ORANGE, lang('110302')),
      UBB2HTML(lang('110303', stage ? D3Cfg.getStageName(stage) : '', q_needStars)),
    ];
    drawFace(this.ui.god, q_head);
    // Both lines are markup by now, so they are joined and set as html.
    this.ui.condition.html = lines.join('<br>');
  }
}
