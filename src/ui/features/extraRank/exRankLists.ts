/*
 * Fills two paged lists from the extra rank's data node, one with past champions and one with the
 * player's own fights. Both dialogs work alike: onDisplay sends a request without a page number,
 * the node announces its update, and refresh hands the list a copy of the rows that the node
 * holds. A Pager on each list asks the node for the page after the last one. Rows and page
 * counters live in the node, so the dialogs keep no list state of their own.
 */
import type { ExtraChampion, ExtraReport } from '../../../data/nodes/arenas/extraRankEntries';
import { ExtraRankModel } from '../../../data/nodes/arenas/extraRankModel';
import { hasRecord } from '../../../data/nodes/arenas/rankReplays';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { timeAgo } from '../../../framework/utils/times';
import { crowningTime, drawReportType, drawRole } from '../../common/arenas/crossRows';
import { ExRankUtils } from '../../common/arenas/exRankUtils';
import { dialog } from '../../framework/dialog';
import { setGMIcon, setGuildItem } from '../../framework/icons/portraits';
import { layout } from '../../framework/layout';
import { Pager } from '../../framework/widgets/pager';
import { PageSuperDan } from '../../packages/PageSuperDan';

const Champions = layout(PageSuperDan, 'ChampionDlg', { frame: 'm_n0', list: 'm_n1' });
const Reports = layout(PageSuperDan, 'ReportDlg', { frame: 'm_n0', list: 'm_n1' });

const ROWS_AHEAD = 7;

/** Who has won the past seasons, page by page. */
export class ExRankChampDlg extends dialog(Champions) {
  private readonly node = services.data.ExtraRank;

  override initLogic() {
    const { list } = this.ui;
    // Runs for each row that is drawn and sets every part of it, so a row that is used again shows
    // nothing of its former champion.
    list.rows<ExtraChampion>((champion, row) => {
      const { roleInfo: role } = champion;
      drawRole(role, row.m_n1, row.m_n2, row.m_n8);
      row.m_n3.m_Power.text = String(role.fightPower);
      row.m_n4.m_n1.text = String(champion.score);
      row.m_n9.text = crowningTime(champion.time);
      ExRankUtils.SetGradeIcon(row.m_n6, champion.grade);
      setGMIcon(row.m_n5, role.officeRank, role.totalMarkLv);
      setGuildItem(row.m_n7, role.guildName, role.guildBadge);
      this.clickSilently(row.m_n1, () => this.node.CheckPlayerInfo(champion, false));
    });
    // The pager is told how many rows the loaded pages stand for, not how long the list is: page 2
    // with a span of 10 counts as 20. Once champEnd is set, held gives undefined, which marks that
    // nothing more is to come.
    new Pager(list, {
      held: () => {
        const { champPage, champSpan, champEnd } = this.node.getData();
        return champEnd ? undefined : champPage * champSpan;
      },
      ahead: ROWS_AHEAD,
      // The page is read when the request goes out, so it follows the last one that the node has
      // recorded.
      ask: () => this.node.reqExtraPreChampions(this.node.getData().champPage + 1),
    });
    this.listen(ExtraRankModel.MSG_UPDATE_PRE_CHAMPIONS, this.refresh);
  }

  override onDisplay() {
    this.node.reqExtraPreChampions();
  }

  override refresh() {
    this.title = lang('129002');
    const { championList } = this.node.getData();
    // The copy gives the list an array of its own, apart from the one in which the node gathers
    // pages.
    this.ui.list.items = [...championList];
  }
}

/** The player's fights, page by page. */
export class ExRankReportDlg extends dialog(Reports) {
  private readonly node = services.data.ExtraRank;

  override initLogic() {
    const { list } = this.ui;
    list.rows<ExtraReport>((report, row) => {
      const { roleInfo: role } = report;
      drawRole(role, row.m_n3, row.m_n4, row.m_n11);
      drawReportType(report.type, row.m_n1, row.m_n9);
      row.m_n2.m_n1.text = String(report.score);
      row.m_n5.m_Power.text = String(role.fightPower);
      row.m_n10.text = lang('130011');
      row.m_n12.text = timeAgo(report.time);
      setGMIcon(row.m_n6, role.officeRank, role.totalMarkLv);
      ExRankUtils.SetGradeIcon(row.m_n7, report.grade);
      // Set both ways, because a fight without a record has nothing to play and its row must not
      // keep a button from an earlier report.
      row.m_n8.visible = hasRecord(report.videoId);
      this.click(row.m_n8, () => this.node.PlayReportVideo(report));
      this.clickSilently(row.m_n3, () => this.node.CheckPlayerInfo(report, false));
    });
    // Same contract as for the champions, with the report counters: page 3 with a span of 10
    // stands for 30 rows, and reportEnd ends the paging.
    new Pager(list, {
      held: () => {
        const { reportPage, reportSpan, reportEnd } = this.node.getData();
        return reportEnd ? undefined : reportPage * reportSpan;
      },
      ahead: ROWS_AHEAD,
      ask: () => this.node.reqExtraReports(this.node.getData().reportPage + 1),
    });
    this.listen(ExtraRankModel.MSG_UPDATE_REPORT_LIST, this.refresh);
  }

  override onDisplay() {
    this.node.reqExtraReports();
  }

  override refresh() {
    this.title = lang('107019');
    // The reports are read from the node itself, while their page counters come from getData().
    const { ReportList } = this.node;
    this.ui.list.items = [...ReportList];
  }
}
