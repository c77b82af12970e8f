/*
 * Takes a challenge from its request to the result window, and replays earlier fights from their
 * reports. A fresh fight waits for the end panel, loads the record it names and then plays or
 * skips it; if the panel has to be looked for, it is rebuilt from the server's reports and joins
 * the same path. A replayed report starts at the loading of the record. Both ways meet in
 * onPlayVideoFinish, which tells them apart by whether there is a report.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import { askServer } from '../../../core/orders';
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
import { type ReplayObject, RoundResult } from '../../replays/replayObject';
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
/**
 * The order carries meaning: getServerData takes the values below attackLost as won, so 0 and 1
 * are victories and 2 and 3 defeats.
 */
export const CrossReportType = { attackWon: 0, defenceWon: 1, attackLost: 2, defenceLost: 3 } as const;

/**
 * A result that isn't listed here, such as one without a winner, stays as it is when the sides are
 * swapped.
 */
const MIRRORED: Readonly<Record<number, number>> = {
  [RoundResult.team1Won]: RoundResult.team2Won,
  [RoundResult.team2Won]: RoundResult.team1Won,
};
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
  /**
   * Seconds until the next challenge may start. While it is above zero, start does nothing.
   */
  fightCDTime = 0;
  private readonly road = new ZoneFight();
  /**
   * A replayed report shows the loading and may be left early; a fresh fight does neither.
   */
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

  /** Fights the opponent who was challenged last. Until that has begun nobody else may be challenged. */
  start(): void {
    if (this.fightCDTime > 0) return;
    askServer(this, new ReqCrossArenaSelectGodMsg(), ResGodInfosMsg, () => {
      // The wait begins with the server's answer, not with the request. It goes 3, 2, 1, 0 at one
      // step a second, and at 0 reset stops the loop.
      this.fightCDTime = FIGHT_COOLDOWN;
      clock.loop(1000, this, this.coolDown);
      this.road.serverFight(
        panel => this.onFought(panel, targetPlayerInfo(panel)),
        since => this.findLost(since),
      );
    });
  }

  playReport(report: CrossArenaReport): void {
    this.replays.PlayVideoRecord(report.recordId, { target: targetPlayerInfo(report), report });
  }

  /**
   * Without a record there are no rounds and the damage is null, so the window gets by with the
   * opponent and the outcome.
   */
  onPlayVideoFinish({ target, panel, report }: Fought, record?: ReplayObject): void {
    const { damage, ...rounds } = record ? roundsOf(record) : { damage: null };
    const others = { ...rounds, target, report };
    // A fresh fight brings the server's own panel; for a report one is made from its type.
    const end = panel ?? (report && getServerData(report));
    if (!report) this.node.mayHaveCards = true;
    // Not by what was asked for last: a fight may end while the player watches an earlier one.
    const foot = report ? CrossArenaFoot.records : CrossArenaFoot.challenge;
    // The second argument runs when the window is hidden. The opponents are opened after the page,
    // so that they lie on top of it, and only for a fresh fight.
    showResultDialog(ofReport(report, warResult(CopyTypeName.troyWar, end, damage, others)), () => {
      this.node.ReqCrossArenaInfo();
      services.windows.openCrossPage(PageUIType.crossArena, foot);
      if (!report) this.node.ReqCrossFightDialog();
    });
  }

  private coolDown(): void {
    if (--this.fightCDTime <= 0) this.reset();
  }

  private findLost(since: number): void {
    askServer(this, new ReqCrossArenaReportMsg(), ResCrossArenaReportMsg, ({ reports }) => {
      // Fights in which the player was attacked are passed over, and so are those from before this
      // one began. With a start at 500, an attack at 480 is ignored and one at 500 is taken.
      const report = reports.find(
        ({ type, time }) =>
          (type === CrossReportType.attackWon || type === CrossReportType.attackLost) && time >= since,
      );
      if (!report) return;
      const panel = getServerData(report);
      // onFought drops a panel without a record id, so the one made from the report must be given
      // it.
      panel.dynamicInfos = toDynamicInfos({ recordId: report.recordId });
      this.onFought(panel, targetPlayerInfo(report));
    });
  }

  private onFought(panel: EndPanelMsg, target: CrossArenaPlayerSimple): void {
    // A missing field ends the matter here, while an empty id goes on to a result without rounds.
    if (dynamicInfo(panel, 'recordId') === undefined) return;
    const recordId = recordIdOf(panel) ?? '';
    // The rounds are told by the record, so it is needed for a skipped fight too.
    this.replays.load(recordId, record => {
      // The windows of the challenge stay open until the loading has called back, with or without
      // a record.
      closeDialogByType(DialogWindowType.ArenaFightTeamDialog);
      closeDialogByType(DialogWindowType.CrossOpponentsDlg);
      const isSkipped = services.data.arenaSeasonNode.GetFightSkipFlg(CopyTypeName.troyWar) === 1;
      if (record && !isSkipped) this.replays.onPlayFightVideo(recordId, record, { target, panel });
      else this.replays.onPlayVideoFinish(recordId, record, { target, panel });
    });
    this.node.ReqCrossArenaMatch(false);
    this.node.ReqCrossArenaInfo();
  }
}

/** The rounds of a record with the player as the first team. In the record that may be who has attacked him. */
function roundsOf(record: ReplayObject) {
  const gods = [
    VideoFightUtil.getTeam1CrossArenaGodInfo(record),
    VideoFightUtil.getTeam2CrossArenaGodInfo(record),
  ];
  const results = VideoFightUtil.getRoundResults(record);
  const damage = VideoFightUtil.getInjureRecordListFromVideo(record);
  const { personId } = services.data.CharactorInfo;
  // One god of the player's in the second team is enough to show that he was the one attacked.
  // Gods, round results and damage rows must then all be turned round together, or the window
  // would credit the opponent with the player's deeds.
  if (gods[1].flat().some(god => god.ownerId === personId)) {
    gods.reverse();
    for (const round of results) round.result = MIRRORED[round.result] ?? round.result;
    const { TEAM_ID_MY, TEAM_ID_ENEMY } = GameConfig;
    // Whatever isn't TEAM_ID_MY becomes TEAM_ID_MY, so the rows are taken to know just two teams.
    for (const row of damage.flat()) row.teamID = row.teamID === TEAM_ID_MY ? TEAM_ID_ENEMY : TEAM_ID_MY;
  }
  return { damage, result: { results }, selfGods: gods[0], targetGods: gods[1] };
}

export function getServerData({ type }: CrossArenaReport): EndPanelMsg {
  const status = type < CrossReportType.attackLost ? EndStatus.won : EndStatus.lost;
  return endPanelOfReport({ zoneModelId: CopyTypeName.troyWar, status });
}
