/*
 * Lists the reports of one statue, each with its new owner, the time and a replay. `fill` draws
 * the reports already held and then asks for newer ones, and the update message brings `refresh`
 * round again. A tap on a head looks at the owner, and one on the video plays that report.
 */
import { ResPath } from '../../../core/resPath';
import { GrabStatueModel } from '../../../data/nodes/copies/grabStatueModel';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { timeAgo } from '../../../framework/utils/times';
import type { StatueReport } from '../../../protocol/roleRecords';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageDailyCopy } from '../../packages/PageDailyCopy';
import { drawHolder, type GbsView, lookAt } from './parts';

const View = layout(PageDailyCopy, 'GbsRecordDlg', {
  frame: 'm_bg',
  picture: 'm_pic',
  list: 'm_items',
  none: 'm_text',
  type: 'm_type',
});

/** Who has taken a statue, with the replays. */
export class GbsRecordDlg extends dialog(View) {
  private readonly statues = services.data.grabStatue;
  private statueId = 0;

  override initLogic() {
    this.title = lang('116008');
    this.ui.picture.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    this.ui.none.text = lang('3307');
    this.ui.list.rows<StatueReport>((report, row) => this.draw(report, row));
    this.listen(GrabStatueModel.MSG_UPDATE_REPORT, this.refresh);
  }

  override fill([statueId]: [number]) {
    // `refresh` and the replay buttons read this field, so it is set before anything is drawn.
    this.statueId = statueId;
    this.refresh();
    this.statues.reqStatueReport(statueId);
  }

  override refresh() {
    const reports = this.statues.getReportList(this.statueId);
    // The node asks once a minute, so an opening may hear nothing new.
    const isTold = this.statues.getData().reportDict.has(this.statueId);
    // The text for an empty list appears only when the statue has an entry with no reports.
    // Without an entry the answer is still open, and the page for a filled list stays.
    this.ui.type.selectedPage = reports.length || !isTold ? 'some' : 'none';
    this.ui.list.items = reports;
  }

  private draw(report: StatueReport, row: GbsView<'RecordItem'>) {
    // One `RoleInfo` is made for each row and shared by the drawing and the tap, so the player
    // shown is the one looked at.
    const owner = new RoleInfo(report.owner.role);
    drawHolder(row, owner);
    row.m_atkText.text = langList('atkresult')[0] ?? '';
    row.m_breach.text = lang('116009', report.evolCnt);
    row.m_time.text = timeAgo(report.time);
    row.m_video.name = `replay${report.evolCnt}`;
    this.click(row.m_head, () => lookAt(owner));
    this.click(row.m_video, () => this.statues.playReportVideo(report, this.statueId));
  }
}
