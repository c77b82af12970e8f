import { askServer } from '../../../core/connection/askServer';
import { closeDialogByType } from '../../../core/dialogs';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import {
  type CrossArenaPlayerSimple,
  type CrossArenaReport,
  ReqCrossArenaReportMsg,
  ReqCrossArenaSelectGodMsg,
  ResCrossArenaReportMsg,
} from '../../../protocol/crossArena';
import { ResGodInfosMsg } from '../../../protocol/gods';
import { CopyTypeName } from '../../config/copyTypeName';
import type { ReplayObject } from '../../replays/replayObject';
import { VideoFightUtil } from '../../replays/videoFightUtil';
import {
  dynamicInfo,
  type EndPanelMsg,
  EndStatus,
  endPanelOfReport,
  recordIdOf,
  toDynamicInfos,
} from '../../zoneFights/endPanels';
import { ReplayRoad } from '../../zoneFights/replayRoad';
import { ofReport, showResultDialog, warResult } from '../../zoneFights/warResult';
import { ZoneFight } from '../../zoneFights/zoneFight';
import type { CrossArenaDataNode } from './crossArenaDataNode';
import { targetPlayerInfo } from './crossArenaPlayers';

/** The tabs of the page to which a result leads back. */
export const CrossArenaFoot = { challenge: 0, records: 1 } as const;
export const CrossReportType = { attackWon: 0, defenceWon: 1, attackLost: 2, defenceLost: 3 } as const;

/** Seconds */
const FIGHT_COOLDOWN = 3;

/** A fresh fight has its end panel, an earlier one its report. */
interface Fought {
  target: CrossArenaPlayerSimple;
  panel?: EndPanelMsg;
  report?: CrossArenaReport;
}

/** The fights of the cross arena and their replays, up to the way back from the result. */
export class CrossArenaFights {
  fightCDTime = 0;
  private _lastPageFoot: number = CrossArenaFoot.challenge;
  private readonly road = new ZoneFight();
  private readonly replays = new ReplayRoad<Fought>({
    play: (handler, args) => handler.onPlayFightVideoPVP(args),
    flags: ({ report }) => ({ showsLoading: !!report, canLeave: !!report }),
    showResult: ({ context, record }) => this.onPlayVideoFinish(context, record),
  });

  constructor(private readonly node: CrossArenaDataNode) {}

  reset(): void {
    this.fightCDTime = 0;
    clock.clearAll(this);
  }

  /** Fights the opponent who was challenged last. */
  start(): void {
    if (this.fightCDTime > 0) return;
    this._lastPageFoot = CrossArenaFoot.challenge;
    askServer(this, new ReqCrossArenaSelectGodMsg(), ResGodInfosMsg, () => {
      this.fightCDTime = FIGHT_COOLDOWN;
      clock.loop(1000, this, this.coolDown);
      this.road.serverFight(
        panel => this.onFought(panel, targetPlayerInfo(panel)),
        since => this.findLost(since),
      );
    });
  }

  playReport(report: CrossArenaReport): void {
    this._lastPageFoot = CrossArenaFoot.records;
    this.replays.PlayVideoRecord(report.recordId, { target: targetPlayerInfo(report), report });
  }

  onPlayVideoFinish({ target, panel, report }: Fought, record?: ReplayObject): void {
    const others = { ...(record && roundsOf(record)), target, report };
    const damage = record ? VideoFightUtil.getInjureRecordListFromVideo(record) : null;
    const end = panel ?? (report && getServerData(report));
    showResultDialog(ofReport(report, warResult(CopyTypeName.troyWar, end, damage, others)), () => {
      this.node.ReqCrossArenaInfo();
      services.windows.openCrossPage(PageUIType.crossArena, this._lastPageFoot);
      if (this._lastPageFoot === CrossArenaFoot.challenge) this.node.ReqCrossFightDialog();
    });
  }

  private coolDown(): void {
    if (--this.fightCDTime <= 0) this.reset();
  }

  private findLost(since: number): void {
    askServer(this, new ReqCrossArenaReportMsg(), ResCrossArenaReportMsg, ({ reports }) => {
      const report = reports.find(
        ({ type, time }) =>
          (type === CrossReportType.attackWon || type === CrossReportType.attackLost) && time >= since,
      );
      if (!report) return;
      const panel = getServerData(report);
      panel.dynamicInfos = toDynamicInfos({ recordId: report.recordId });
      this.onFought(panel, targetPlayerInfo(report));
    });
  }

  private onFought(panel: EndPanelMsg, target: CrossArenaPlayerSimple): void {
    if (dynamicInfo(panel, 'recordId') === undefined) return;
    const recordId = recordIdOf(panel) ?? '';
    // The rounds are told by the record, so it is needed for a skipped fight too.
    this.replays.load(recordId, record => {
      closeDialogByType(DialogWindowType.ArenaFightTeamDialog);
      closeDialogByType(DialogWindowType.CrossOpponentsDlg);
      const isSkipped = services.data.arenaSeasonNode.GetFightSkipFlg(CopyTypeName.troyWar) === 1;
      if (record && !isSkipped) this.replays.onPlayFightVideo(recordId, record, { target, panel });
      else this.replays.onPlayVideoFinish(recordId, record, { target, panel });
    });
    this.node.ReqCrossArenaMatch(false);
  }
}

const roundsOf = (record: ReplayObject) => ({
  result: { results: VideoFightUtil.getRoundResults(record) },
  selfGods: VideoFightUtil.getTeam1CrossArenaGodInfo(record),
  targetGods: VideoFightUtil.getTeam2CrossArenaGodInfo(record),
});

export function getServerData({ type }: CrossArenaReport): EndPanelMsg {
  const status = type < CrossReportType.attackLost ? EndStatus.won : EndStatus.lost;
  return endPanelOfReport({ zoneModelId: CopyTypeName.troyWar, status });
}
