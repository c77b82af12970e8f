import { MsgDispatcher } from '../../../framework/msgDispatcher';
import {
  ReqTopReportMsg,
  ResTopReportMsg,
  type TopPlayerInfo,
  type TopReportDetail,
} from '../../../protocol/topArena';
import { DataNode } from '../dataNode';
import { TopGuessModel } from './topGuessModel';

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
  /** The matches of which the player has seen who won. */
  private readonly seen = new Set<string>();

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

  hasSeen(reportId: string): boolean {
    return this.seen.has(reportId);
  }

  /** For the windows that name the winner of a match: from then on the other screens do, too. */
  noteSeen(reportId: string): void {
    if (this.seen.has(reportId)) return;
    this.seen.add(reportId);
    MsgDispatcher.Instance.sendEvent(TopGuessModel.MSG_UPDATE_GUESS);
  }

  private keep(reportId: string, { time, player1, player2, detailList }: ResTopReportMsg): void {
    const displayList = detailList.sort((a, b) => a.order - b.order).map(info => new TopDetailMix(info));
    Object.assign(this.model, { reportId, startTime: time, player1, player2, displayList });
    MsgDispatcher.Instance.sendEvent(TopReportModel.MSG_UPDATE_REPORT, this);
  }
}
