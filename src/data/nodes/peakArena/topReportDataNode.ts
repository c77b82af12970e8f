import { MsgDispatcher } from '../../../framework/msgDispatcher';
import {
  ReqTopReportMsg,
  ResTopReportMsg,
  type TopPlayerInfo,
  type TopReportDetail,
} from '../../../protocol/topArena';
import { DataNode } from '../dataNode';

/** A battle of a match, as it is shown. */
export class TopDetailMix {
  state = 2;

  constructor(readonly info: TopReportDetail) {}
}

export class TopReportModel {
  static readonly MSG_UPDATE_REPORT = 'TopReport_updateReport';
  static readonly MSG_UPDATE_TIMER = 'TopReport_updateTimer';

  reportId = '';
  startTime = 0;
  player1?: TopPlayerInfo;
  player2?: TopPlayerInfo;
  displayList: readonly TopDetailMix[] = [];
}

/** The battles of the match of the peak arena that was told last. */
export class TopReportDataNode extends DataNode {
  private readonly model = new TopReportModel();
  private readonly read = new Set<string>();

  init(): void {}

  override getData(): TopReportModel {
    return this.model;
  }

  ReqTopReport(reportId: string, callback?: (report: ResTopReportMsg) => void): void {
    this.ask(new ReqTopReportMsg({ reportId }), ResTopReportMsg, report => {
      this.keep(reportId, report);
      callback?.(report);
    });
  }

  /** Whether the player has opened the report of a match, or has had it played. */
  hasRead(reportId: string): boolean {
    return this.read.has(reportId);
  }

  private keep(reportId: string, { time, player1, player2, detailList }: ResTopReportMsg): void {
    const displayList = detailList.sort((a, b) => a.order - b.order).map(info => new TopDetailMix(info));
    this.read.add(reportId);
    Object.assign(this.model, { reportId, startTime: time, player1, player2, displayList });
    MsgDispatcher.Instance.sendEvent(TopReportModel.MSG_UPDATE_REPORT, this);
  }
}
