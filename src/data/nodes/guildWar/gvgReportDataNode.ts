/*
 * Keeps the list of war reports and the one clash that a window shows, with its duels in order. A
 * request notes the wanted id, and the answer goes through `onResDetail`, straight from the points
 * race or by way of `onResSummaryDetail` for knockout reports and challenges. For a knockout clash
 * the time since its start decides which duels are played, playing or waiting, and a timer repeats
 * that every second while it runs. Changes are announced through `MsgDispatcher`.
 */
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/crossGuildWar';
import { GVGMatchProtoMgr } from '../../config/guildWar/gvgMatchProtoMgr';
import { DataNode } from '../dataNode';
import { Period } from './gvgMatchModel';

export const DuelState = { waiting: 0, playing: 1, played: 2 } as const;

/** A clash of two guilds. */
export interface GVGReportMix {
  /**
   * The wire's bigint id as text, so that ids can be compared and used as keys in one form.
   */
  readonly id: string;
  readonly time: number;
  readonly info: wire.CrossGvgReport;
}

/** A duel of two troops. */
export class GVGDetailMix {
  readonly id: string;
  state: number = DuelState.played;
  /** Seconds into the duel that is being played. */
  passTime = 0;

  constructor(readonly info: wire.WarReportTroops) {
    this.id = info.recordId;
  }
}

export class GVGReportModel {
  static readonly MSG_REFRESH_SUMMARY = 'GVGReport_refreshSummary';
  static readonly MSG_REFRESH_DETAILS = 'GVGReport_refreshDetails';
  static readonly MSG_UPDATE_TIMER = 'GVGReport_updateTimer';
  static readonly MSG_UPDATE_DISPLAY = 'GVGReport_updateDisplay';

  reportList: GVGReportMix[] = [];

  reportId = '';
  reportMix: GVGReportMix | undefined;
  winCnt1 = 0;
  winCnt2 = 0;
  detailList: GVGDetailMix[] = [];

  dieOutDetailList: GVGDetailMix[] = [];
  /** By report: the seconds after the start of its period at which all its duels have been shown. */
  readonly fightEndTimeDict = new Map<string, number>();
  period = 0;
  startTime = 0;
  /**
   * How many duels had been played at the last update; -1 when no knockout clash is shown.
   */
  currIndex = -1;
  currWin1 = 0;
  currWin2 = 0;
  currLost1 = 0;
  currLost2 = 0;

  get reportDelay(): number {
    return GVGMatchProtoMgr.Instance.main_proto()?.q_reportDelay ?? 60;
  }
}

/**
 * What the answers for both kinds of clash share, so that `onResDetail` can take either.
 */
type Duels = Pick<wire.ResCrossGvgReportDetailMsg, 'winTimes1' | 'winTimes2' | 'warReport'>;

const mixOf = (info: wire.CrossGvgReport): GVGReportMix => ({
  id: String(info.id),
  time: info.time,
  info,
});

/** The reports of the guild war. Those of the knockout are revealed duel by duel. */
export class GVGReportDataNode extends DataNode {
  private data = new GVGReportModel();
  private isRunning = false;
  /** The clash at which the player wants to look. The result of a challenge may come before its report. */
  private asked = '';

  init(): void {
    this.on(wire.ResCrossGvgReportMsg, message => this.onResSummary(message));
    this.on(wire.ResCrossGvgDieOutReportMsg, wire.ResCrossGvgChallengeMsg, message =>
      this.onResSummaryDetail(message),
    );
  }

  override getData(): GVGReportModel {
    return this.data;
  }

  get ReportList(): GVGReportMix[] {
    return this.data.reportList;
  }
  get reportDetail(): GVGDetailMix[] {
    return this.data.detailList;
  }
  get isDieOutPeriod(): boolean {
    return this.data.period >= Period.groups && this.data.period <= Period.final;
  }
  get gvgServerTime(): number {
    return services.data.gvgMatch.gvgServerTime;
  }
  getDieOutDetailList(): GVGDetailMix[] {
    return this.data.dieOutDetailList;
  }
  getReportId(): string {
    return this.data.reportId;
  }
  getReportById(id: string): GVGReportMix | undefined {
    return this.data.reportList.find(report => report.id === id);
  }

  /** Only the own guild's reports show their score. */
  showScroe(report: wire.CrossGvgReport | undefined): boolean {
    const own = services.data.GuildData.mGuildData?.simpleInfo?.guildId;
    return !!report && (report.guild1.guildId === own || report.guild2.guildId === own);
  }

  /**
   * False as long as the report hasn't arrived or the period's start is unknown. With 5 duels of
   * 60 seconds it turns true 300 seconds after the start.
   */
  isReportFightEnd(reportId: bigint | undefined, period: number): boolean {
    const length = reportId ? this.data.fightEndTimeDict.get(String(reportId)) : undefined;
    const start = services.data.gvgMatch.periodStart(period);
    return length !== undefined && start !== undefined && this.gvgServerTime >= start + length;
  }

  reqReportSummary(): void {
    this.send(new wire.ReqCrossGvgReportMsg());
  }

  ReqCrossGvgReport(reportId: bigint, stage: number): void {
    const { data } = this;
    const id = String(reportId);
    // `asked` changes only here, whereas `reportId` also follows the outcome of a challenge.
    this.asked = data.reportId = id;
    if (stage === Period.points) {
      const reportMix = (data.reportMix = this.getReportById(id) ?? data.reportMix);
      this.ask(
        new wire.ReqCrossGvgReportDetailMsg({ reportId, stage }),
        wire.ResCrossGvgReportDetailMsg,
        detail => {
          // The player has picked another clash since, and these duels would appear under its
          // name.
          if (this.asked !== id) return;
          // The outcome of a challenge may have replaced both while the answer was on its way.
          Object.assign(data, { reportId: id, reportMix });
          this.onResDetail(detail);
        },
      );
    } else this.send(new wire.ReqCrossGvgDieOutReportMsg({ reportId }));
  }

  onResSummary({ reports }: wire.ResCrossGvgReportMsg): void {
    // Newest first. `toSorted` leaves the message's own array as it was.
    this.data.reportList = reports.toSorted((a, b) => b.time - a.time).map(mixOf);
    MsgDispatcher.Instance.sendEvent(GVGReportModel.MSG_REFRESH_SUMMARY, this.data);
  }

  onResSummaryDetail(message: Duels & { report: wire.CrossGvgReport }): void {
    const { data } = this;
    const report = mixOf(message.report);
    // Noted before the return below, since `isReportFightEnd` needs the length of clashes that
    // aren't shown, too.
    data.fightEndTimeDict.set(report.id, data.reportDelay * message.warReport.length);
    // The bracket asks how long its clashes last, while a window may be showing another one.
    const isOther = !!data.reportId && ![data.reportId, this.asked].includes(report.id);
    // A challenge's outcome is shown whatever was there before. `asked` counts beside `reportId`,
    // or a knockout report the player waits for would be dropped after such an outcome. While
    // `reportId` is still empty, the first report is taken.
    if (message instanceof wire.ResCrossGvgDieOutReportMsg && isOther) return;
    data.reportMix = report;
    data.reportId = report.id;
    this.onResDetail(message);
  }

  onResDetail(message: Duels): void {
    const { data } = this;
    data.winCnt1 = message.winTimes1;
    data.winCnt2 = message.winTimes2;
    // The place in this list decides when a duel is revealed, so it has to follow `order`.
    data.detailList = message.warReport
      .toSorted((a, b) => a.order - b.order)
      .map(duel => new GVGDetailMix(duel));
    // Has to come before `isDieOutPeriod` is read, which goes by this period.
    if (data.reportMix) data.period = data.reportMix.info.stage;
    if (this.isDieOutPeriod && data.reportMix) {
      // The war's clock reads the server's zone.
      data.startTime = GameUtils.timeToSrvZone(data.reportMix.time);
      this.updateDieOutDetailList();
    } else {
      data.startTime = 0;
      data.currIndex = -1;
    }
    MsgDispatcher.Instance.sendEvent(GVGReportModel.MSG_REFRESH_DETAILS, message);
  }

  startTimer(): void {
    // A second loop isn't started while one runs. The period must be known, so a call before the
    // first knockout details does nothing.
    if (!this.isDieOutPeriod || this.isRunning) return;
    this.isRunning = true;
    clock.loop(1000, this, this.updateDieOutDetailList);
    // Shows the present state at once instead of a second later.
    this.updateDieOutDetailList();
  }

  stopTimer(): void {
    this.isRunning = false;
    clock.clear(this, this.updateDieOutDetailList);
  }

  updateDieOutDetailList(): void {
    // The loop may still be running when a clash of the points race takes the window over; its
    // duels are all shown as played from the start.
    if (!this.isDieOutPeriod) return;
    const { data } = this;
    const elapsed = Math.max(this.gvgServerTime - data.startTime, 0);
    // The place of the duel being played. With a delay of 60 and 130 seconds gone it is 2: duels 0
    // and 1 are played, and duel 2 is 10 seconds in. Once all are over it is at least the length
    // of the list.
    const playing = Math.floor(elapsed / data.reportDelay);
    for (const [index, duel] of data.detailList.entries()) {
      duel.state =
        index < playing ? DuelState.played : index === playing ? DuelState.playing : DuelState.waiting;
      duel.passTime = index === playing ? elapsed - data.reportDelay * playing : 0;
    }
    // The played duels and the one being played; those still waiting stay hidden.
    data.dieOutDetailList = data.detailList.slice(0, playing + 1);
    const played = data.detailList.slice(0, playing);
    // While a duel is left, each tick is news because `passTime` moves. After that only a changed
    // count is, so three duels of 60 seconds give a last event at 180 and then silence. It has to
    // be worked out before `currIndex` is overwritten.
    const hasChanged = playing < data.detailList.length || played.length !== data.currIndex;
    [data.currWin1, data.currWin2] = [1, 2].map(
      side => played.filter(({ info }) => info.whoWin === side).length,
    );
    data.currIndex = played.length;
    // Whatever a side hasn't won counts as lost, so a duel with neither 1 nor 2 in `whoWin` is a
    // loss for both.
    data.currLost1 = played.length - data.currWin1;
    data.currLost2 = played.length - data.currWin2;
    if (hasChanged) MsgDispatcher.Instance.sendEvent(GVGReportModel.MSG_UPDATE_TIMER, data);
  }
}
