/*
 * Shows the steps of a season as pictures with texts, and a countdown. The steps are read from the
 * tables once, when the dialog is set up. The line of text and the time are worked out again each
 * second from the season's current state, so the dialog follows a change of stage without
 * listening for a message.
 */
import { ResPath } from '../../../../core/resPath';
import { BattleRoyaleProtoMgr } from '../../../../data/config/battleRoyale/battleRoyaleProtoMgr';
import { royaleText } from '../../../../data/nodes/battleRoyale/battleRoyaleInfo';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang, langList } from '../../../../framework/utils/lang';
import { UBB2HTML } from '../../../../framework/utils/markup';
import { secondToTimeStr } from '../../../../framework/utils/times';
import { dialog } from '../../../framework/dialog';
import { layout } from '../../../framework/layout';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { BattleRoyaleUtils } from '../battleRoyaleUtils';
import { royaleData } from '../map/mapUtils';

const View = layout(PageBattleRoyale, 'BattleRoyaleProcessDlg', {
  frame: 'm_bgCom',
  steps: 'm_items',
  time: 'm_time',
  desc: 'm_desc',
});

/** How a season runs, in pictures, and the time until it does. */
export class BattleRoyaleProcessDlg extends dialog(View) {
  override initLogic() {
    const { steps, time } = this.ui;
    const flow = BattleRoyaleProtoMgr.Instance.getFlowsheets();
    this.title = lang('205032');
    time.m_title.color = GlobalConst.DEEP_GREEN;
    steps.rows<(typeof flow)[number]>((step, cell, index) => {
      cell.m_bg.url = ResPath.BattleRoyaleUrl + step.q_flowsheet_img + ResPath.FileType[1];
      cell.m_desc.html = UBB2HTML(royaleText(step.q_flowsheet_desc));
      // The last step gets page 0 and the others page 1: of four steps, indexes 0 to 2 give 1 and
      // index 3 gives 0.
      cell.m_state.selectedIndex = Number(index < flow.length - 1);
    });
    steps.items = flow;
    this.every(1000, this.refresh);
  }

  override refresh() {
    const { season } = royaleData();
    // Play may begin while a player waits for it here.
    this.ui.desc.text = season.isStageBegin ? (langList('109001')[0] ?? '') : lang('109013');
    // The season's own countdown is divided by 1000 to get seconds; the other time is used as it
    // comes. A moment already past gives 0 below, not a negative time.
    const seconds = season.hasSeason ? season.getSeasonCd() / 1000 : BattleRoyaleUtils.getStartSeasonTime();
    this.ui.time.m_title.text = secondToTimeStr(Math.max(seconds, 0));
  }
}
