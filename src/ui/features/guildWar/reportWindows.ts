/*
 * Shows the guild's clashes in one window and the duels of a single clash in another. The list
 * window asks for a summary and redraws when its signal comes; a tap on a row opens the details.
 * The detail window clears itself in fill, requests its report if it was given an id, and redraws
 * in updateInfo on each playback signal. Both draw a clash through drawClash, and sides puts every
 * pair of values in the order on screen. Results of a knockout stay concealed until isPlayedOut
 * says that the clash is over.
 */
import { CutName } from '../../../core/playerName';
import { sysPicture } from '../../../core/resPath';
import { type GVGGuildMix, Period } from '../../../data/nodes/guildWar/gvgMatchModel';
import {
  DuelState,
  type GVGDetailMix,
  type GVGReportMix,
  GVGReportModel,
} from '../../../data/nodes/guildWar/gvgReportDataNode';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { warpWords } from '../../../framework/utils/text';
import { secondToTimeStr } from '../../../framework/utils/times';
import type { CrossGvgGodTroop, CrossGvgGuildSimple, CrossGvgReport } from '../../../protocol/crossGuildWar';
import { GVGUtils, longestClash, WarTab } from '../../common/guildWar/gvgUtils';
import { THAT_IS_YOU } from '../../common/players/roleHead';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { CheckPlayer } from '../../framework/utils/playerLookup';
import { PageGVG } from '../../packages/PageGVG';
import { drawOwner, green, medalUrl, type Part, red, serverName } from './parts';

const Records = layout(PageGVG, 'GVGFightRcdWindow', { frame: 'm_n0', reports: 'm_n1' });
const Detail = layout(PageGVG, 'FightDetailWindow', {
  frame: 'm_n0',
  header: 'm_n2',
  duels: 'm_n1',
  leftWins: 'm_n23',
  rightWins: 'm_n24',
  leftAlive: 'm_n25',
  rightAlive: 'm_n26',
});

const NAME_LENGTH = 6;
const CARD_ORIGIN = 3;
/**
 * Each of these signals leads to the same full redraw in updateInfo.
 */
const playbackEvents = [
  GVGReportModel.MSG_UPDATE_TIMER,
  GVGReportModel.MSG_UPDATE_DISPLAY,
  GVGReportModel.MSG_REFRESH_DETAILS,
];

/** The guild's clashes, newest first. */
export class Window_GVG_0 extends dialog(Records) {
  override initLogic() {
    this.title = lang('111006');
    this.ui.reports.rows<GVGReportMix>(({ info }, row) => this.reportRender(info, row));
    this.listen(GVGReportModel.MSG_REFRESH_SUMMARY, this.refresh);
  }

  override onDisplay() {
    // The outcomes of the knockout come out with the time.
    if (GVGUtils.is_race_dieout) this.every(SECOND, () => this.ui.reports.redraw());
    // The list is not filled here: the answer arrives as MSG_REFRESH_SUMMARY, which calls refresh.
    services.data.gvgReport.reqReportSummary();
  }

  override onRemove() {
    services.data.gvgReport.stopTimer();
    GVGUtils.clearFightVideos();
    this.ui.reports.items = [];
  }

  override refresh() {
    const { ReportList } = services.data.gvgReport;
    this.ui.reports.items = ReportList;
  }

  private reportRender(report: CrossGvgReport, row: Part<'DetailChild'>) {
    const { id, stage, guild1, guild2, addScore1, addScore2 } = report;
    const isSwapped = GVGUtils.needSwapGuild(guild2.guildId);
    const [left, right] = sides(isSwapped, guild1, guild2);
    // The score change is swapped together with the guilds, so it belongs to the guild on the
    // left.
    const [added] = sides(isSwapped, addScore1, addScore2);
    drawClash(row, report, isSwapped);
    row.m_n3.visible = services.data.gvgReport.showScroe(report);
    // A change of 0 is shown as a green +0; a negative number brings its own minus sign.
    row.m_n3.html = `${lang('111035')} ${left.score} ${added >= 0 ? green(`+${added}`) : red(added)}`;
    row.m_over.selectedIndex = Number(!!left.name && !!right.name);
    row.m_n4.title = lang('gvgDetails');
    row.m_n13.text = lang('111031');
    // The text takes the place of the missing side: the right one if the left guild has a name,
    // otherwise the left one.
    row.m_n13.x = (left.name ? row.m_n2 : row.m_n1).x;
    this.click(row.m_n4, () => GVGUtils.showFightDetailWnd(id, stage, WarTab.main, guild1, guild2));
  }
}

/** One clash, with its duels and their replays. */
export class Window_GVG_1 extends dialog(Detail) {
  /**
   * Set by updateInfo before the duels are assigned, because renderPlayer reads it for each row.
   */
  private isSwapped = false;
  /**
   * The number of duels at the last redraw; 0 means that none have been shown since fill.
   */
  private shownDuels = 0;
  /** The clash that it was opened for, or else the player's last challenge. */
  private reportId?: bigint;

  override initLogic() {
    this.title = lang('111036');
    this.ui.duels.rows<GVGDetailMix>((duel, row) => this.renderPlayer(duel, row));
    for (const event of playbackEvents) this.listen(event, this.updateInfo);
  }

  override onRemove() {
    // updateInfo starts this timer on the shared report node, so closing the window has to stop
    // it.
    services.data.gvgReport.stopTimer();
  }

  override fill({ reportId }: { reportId?: bigint; period?: number }) {
    const { header, duels, leftWins, rightWins, leftAlive, rightAlive } = this.ui;
    // Until the report comes, the node has that of another clash.
    header.visible = false;
    for (const line of [leftWins, rightWins, leftAlive, rightAlive]) line.html = '';
    duels.items = [];
    this.shownDuels = 0;
    // Without an id the window adopts the report that the node already holds and can draw at once.
    // With one, it stays blank until a signal comes with the matching report.
    this.reportId = reportId ?? services.data.gvgReport.getData().reportMix?.info.id;
    if (reportId) this.askForReport();
    else this.updateInfo();
  }

  private askForReport() {
    const { reportId, period = Period.points } = this.args;
    if (reportId) services.data.gvgReport.ReqCrossGvgReport(reportId, period);
  }

  private updateInfo() {
    const { gvgReport, gvgMatch } = services.data;
    const { header, duels, leftWins, rightWins, leftAlive, rightAlive } = this.ui;
    const model = gvgReport.getData();
    const report = model.reportMix?.info;
    // The signals tell nothing about which clash they concern, so a report with another id is
    // ignored.
    if (!report || this.reportId !== report.id) return;
    const upper = (this.dataVO?.others as { guild1?: Partial<GVGGuildMix> } | undefined)?.guild1?.info;
    // The guild that the opener put first goes to the left. If it is not the report's guild1, the
    // sides are exchanged; if the opener named none, the report's order stands.
    const isSwapped = !!upper && upper.guildId !== report.guild1.guildId;
    const isKnockout = report.stage > Period.points;
    const isOver = isPlayedOut(report);
    this.isSwapped = isSwapped;
    header.visible = true;
    drawClash(header, report, isSwapped);

    [leftAlive.html, rightAlive.html] = sides(isSwapped, report.alive1, report.alive2).map(
      alive => `${lang('111050')} ${(alive > 0 ? green : red)(alive)}`,
    );
    leftAlive.visible = rightAlive.visible = isOver || !gvgMatch.lastSeasonCleared;
    // In the points race one guild's wins are the other's losses: counts of 3 and 2 give 3 won and
    // 2 lost on one side, 2 won and 3 lost on the other. The knockout has separate counts of wins
    // and losses for each guild, taken from the playback so far.
    [leftWins.html, rightWins.html] = isKnockout
      ? sides(isSwapped, tally(model.currWin1, model.currLost1), tally(model.currWin2, model.currLost2))
      : sides(isSwapped, tally(model.winCnt1, model.winCnt2), tally(model.winCnt2, model.winCnt1));

    for (const { info } of gvgReport.reportDetail) {
      // The report's guild name and badge are written onto the node's own troop objects, not onto
      // copies. Repeating it at each redraw does no harm, as the same values are written.
      Object.assign(info.troop1, { guildName: report.guild1.name, badgeQid: report.guild1.badgeQid });
      Object.assign(info.troop2, { guildName: report.guild2.name, badgeQid: report.guild2.badgeQid });
    }
    const shown = isKnockout ? gvgReport.getDieOutDetailList() : gvgReport.reportDetail;
    duels.items = shown;
    // The list follows a new duel only after an earlier fill: going from 4 to 5 scrolls to the
    // end, while the first fill leaves the position alone.
    if (isKnockout && this.shownDuels && shown.length > this.shownDuels) duels.scrollPane.scrollToEnd(true);
    this.shownDuels = shown.length;
    // Asked for again at each redraw until the clash is played out.
    if (!isOver) gvgReport.startTimer();
  }

  private renderPlayer(duel: GVGDetailMix, row: Part<'DuelChild'>) {
    const { whoWin, troop1, troop2 } = duel.info;
    const report = services.data.gvgReport.getData().reportMix?.info;
    // The halves of the row are exchanged instead of the troops, so troop1 stays paired with the
    // server of guild1.
    const [first, second] = sides(this.isSwapped, row.m_left, row.m_right);
    const isOver = duel.state === DuelState.played;
    drawDuellist(first, troop1, report?.guild1.serverId);
    drawDuellist(second, troop2, report?.guild2.serverId);
    // Index 0 shows no winner, which keeps the result back until the duel has been played.
    row.m_win.selectedIndex = isOver ? winningSide(whoWin, this.isSwapped) : 0;
    row.m_over.selectedIndex = Number(isOver);
    row.m_time.html = `${lang('111037')} ${green(secondToTimeStr(duel.passTime))}`;
    row.m_finished.text = lang('111038');
    row.m_replay.title = lang('resultReplay');
    this.click(row.m_replay, () => GVGUtils.watchFightVideo(duel));
  }
}

const sides = <T>(isSwapped: boolean, first: T, second: T): [left: T, right: T] =>
  isSwapped ? [second, first] : [first, second];
/**
 * Sides are numbered 1 and 2, so 3 - winner turns one into the other. A winner of 0 means none and
 * stays 0 even when swapped.
 */
const winningSide = (winner: number, isSwapped: boolean) => (winner && isSwapped ? 3 - winner : winner);

/** The words are made to follow their numbers, as in the ranking. */
function tally(wins: number, losses: number): string {
  const [won = '', lost = ''] = langList('111001');
  return `${wins}${green(warpWords(won, wins))} ${losses}${warpColorStr(GlobalConst.GRAY, warpWords(lost, losses))}`;
}

/** How long a clash is to be shown is known only when it was asked for. */
function isPlayedOut({ id, stage, time }: CrossGvgReport): boolean {
  const { gvgReport, gvgMatch } = services.data;
  // A clash in the points race counts as over at once. In the knockout it is over when the longest
  // possible clash would have ended, counted from its start, or earlier if the report node says
  // so.
  const isLongOver = gvgMatch.gvgServerTime >= GameUtils.timeToSrvZone(time) + longestClash();
  return stage <= Period.points || isLongOver || gvgReport.isReportFightEnd(id, stage);
}

function drawClash(view: Part<'DetailChild'>, report: CrossGvgReport, isSwapped: boolean): void {
  const [firstMark, secondMark] = GVGUtils.getStateUrls(report.type).map(sysPicture);
  // The two views are exchanged, so guild1 can be drawn into first below without a second check.
  const [first, second] = sides(isSwapped, view.m_n1, view.m_n2);
  // A type of 0 means that guild1 won, and other values mean guild2. With type 0 and swapped
  // sides, winningSide(1, true) gives 2, the right side. Until the clash is over the index is 0.
  view.m_win.selectedIndex = isPlayedOut(report) ? winningSide(report.type === 0 ? 1 : 2, isSwapped) : 0;
  [view.m_n11.url, view.m_n12.url] = sides(isSwapped, firstMark, secondMark);
  drawSide(first, report.guild1);
  drawSide(second, report.guild2);
}

function drawSide(view: Part<'ReportGuild'>, guild: CrossGvgGuildSimple): void {
  // A guild without a name marks an empty side, which is hidden as a whole.
  view.visible = !!guild.name;
  view.m_medal.url = medalUrl(guild.badgeQid);
  view.m_name.text = CutName(guild.name, false, NAME_LENGTH);
  view.m_server.m_n1.text = serverName(guild.serverId);
}

function drawDuellist(view: Part<'Duellist'>, troop: CrossGvgGodTroop, serverId?: number): void {
  drawOwner(view, troop, NAME_LENGTH);
  // A tap on the player's own head brings a prompt; other heads open that player's card, looked up
  // with the server id of the guild.
  onTap(view.m_head, () => {
    if (troop.playerId === services.data.CharactorInfo.personId) services.showPrompt(THAT_IS_YOU);
    else CheckPlayer(troop.playerId, CARD_ORIGIN, { serverId, showBtn: false });
  });
}
