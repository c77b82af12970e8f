/*
 * Lists the war's log. Opening it asks the server for the log, and both log messages lead to
 * refresh, which hands the stored list to the rows; logLines turns each entry into an icon and a
 * text.
 */
import { CampArenaModel } from '../../../data/nodes/campWar/campArenaModel';
import type { CampLog } from '../../../data/nodes/campWar/campRecords';
import { lang } from '../../../framework/utils/lang';
import { logTime } from '../../common/players/visitLog';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PagePowerWar } from '../../packages/PagePowerWar';
import { getIcon, textOfLine } from './logLines';
import { war } from './parts';

const View = layout(PagePowerWar, 'CampJournalDlg', { frame: 'm_n0', lines: 'm_list' });

/** All that has happened in the war, the newest first. */
export class CampJournalDlg extends dialog(View) {
  override initLogic() {
    this.title = lang('zm103');
    this.ui.lines.rows<CampLog>((line, row) => {
      row.m_time.text = logTime(line.time);
      row.m_icon.url = getIcon(line);
      row.m_content.ubb = textOfLine(line);
    });
    this.listen(CampArenaModel.MSG_UPDATE_PUSH_LOG, this.refresh);
    this.listen(CampArenaModel.MSG_UPDATE_ALL_LOG, this.refresh);
  }

  override onDisplay() {
    war().reqLog();
  }

  /**
   * Nothing is sorted here: the rows stand in the order of logList.
   */
  override refresh() {
    this.ui.lines.items = war().getData().logList;
  }
}
