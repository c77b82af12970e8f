/*
 * Lists the plunder reports, each row with its outcome, opponent, loot, replay and revenge button.
 * A refresh empties the list and asks the voyage node for the reports. They come back through the
 * update message, whose handler reads them from the node's data and hands them to the list.
 * Drawing the last row asks for the next page, so the list grows as the player scrolls.
 */
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { isDefenceReport, Revenge } from '../../../data/nodes/voyage/sailRecords';
import { SailRobModel } from '../../../data/nodes/voyage/sailRobModel';
import { voyage } from '../../../data/nodes/voyage/sailRobUtils';
import { lang } from '../../../framework/utils/lang';
import { timeAgo } from '../../../framework/utils/times';
import { GREY } from '../../../platform/node';
import type { UWReportBean } from '../../../protocol/voyage';
import { drawReportType, drawRole } from '../../common/arenas/crossRows';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageOnePiece } from '../../packages/PageOnePiece';
import { type Part, showAmounts } from './shipParts';

const View = layout(PageOnePiece, 'RecordDlgCom', { frame: 'm_n0', list: 'm_list', empty: 'm_empty' });

const LOOT_WIDTH = 160;

/** Whom the player has plundered and who has come for him, with replays and revenge. */
export class RecordDlg extends dialog(View) {
  /** How many reports were there when the next page was last asked for. */
  private askedAt = 0;

  override initLogic() {
    this.title = lang('117004');
    this.ui.empty.text = lang('voyageNoReports');
    this.ui.list.rows<UWReportBean>((report, row, index) => {
      this.drawReport(report, row);
      // Goes on only for the last row, and only once for each list length. With 20 reports, row 19
      // sets askedAt to 20 and asks; drawn again, it finds 20 > 19 and stays quiet. If no more
      // reports come, nothing further is asked.
      if (index + 1 < this.ui.list.items.length || this.askedAt > index) return;
      this.askedAt = index + 1;
      voyage().reqRobReports();
    });
    this.listen(SailRobModel.MSG_UPDATE_ROB_REPORT, () => this.show(voyage().getData().robReports));
    this.listen(SailRobModel.MSG_NEW_REVENGE_REPORT, this.refresh);
  }

  override refresh() {
    // Must go back to 0, or a shorter list would find its last row below the old mark and never
    // ask for its next page.
    this.askedAt = 0;
    this.ui.list.items = [];
    // Hidden until the answer is here, so that waiting doesn't look like having no reports.
    this.ui.empty.visible = false;
    voyage().openReports();
  }

  private show(reports: readonly UWReportBean[]) {
    this.ui.list.items = reports;
    this.ui.empty.visible = !reports.length;
  }

  private drawReport(report: UWReportBean, row: Part<'Report'>) {
    const { type, efacade, resources, revenge, time } = report;
    // What a defender lost gets a minus, what an attacker won a plus. A count of zero is passed on
    // as a plain 0, without a sign.
    const sign = isDefenceReport(report) ? '-' : '+';
    drawReportType(type, row.m_mark, row.m_outcome);
    drawRole(new RoleInfo(efacade), row.m_head, row.m_server, row.m_name);
    row.m_time.text = timeAgo(time);
    showAmounts(
      row.m_loot,
      resources.resources.map(count => (count ? sign + count : 0)),
      LOOT_WIDTH,
    );
    row.m_replay.title = lang('voyageReplay');
    row.m_revenge.title = lang(revenge === Revenge.taken ? 'voyageAvenged' : 'voyageRevenge');
    // In any state but open or taken the button is hidden. Taken revenge keeps it in view, but
    // grey and with another title.
    row.m_revenge.visible = revenge === Revenge.open || revenge === Revenge.taken;
    row.m_revenge.saturation = revenge === Revenge.taken ? GREY : 0;
    this.click(row.m_replay, () => voyage().playReport(report));
    this.click(row.m_revenge, () => voyage().reqRobRevenge(report));
  }
}
