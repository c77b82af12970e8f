/*
 * Draws the knockout tree of one group in one zone. drawBracket collects the seats and reports
 * level by level, so that a seat or match is addressed by a single running index, then draws
 * lines, seats and match markers in turn. Seats 2m and 2m + 1 meet in match m, and the last seat
 * belongs to the winner. What a seat or marker reveals depends on the current period, checked
 * through isReached and markerState, and a press on a marker leads to the report.
 */
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { CHIP } from '../../../data/config/peakArena/topArenaProtoMgr';
import {
  baseWins,
  FINAL_GROUP,
  MATCHES,
  periodOfLevel,
  RiseState,
  type Seat,
  WINNER_LEVEL,
} from '../../../data/nodes/peakArena/bracket';
import { MatchStage } from '../../../data/nodes/peakArena/topArenaModel';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { TopBattleSimpleBean } from '../../../protocol/topArena';
import { UIIndex } from '../../common/notices/reminders';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { onPress } from '../../framework/buttonEffects';
import { setTap } from '../../framework/icons/clicks';
import { layout } from '../../framework/layout';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { drawPlayer, type Part } from './parts';

const SeatView = layout(PagePeakArena, 'HeadCom_1', {
  head: 'm_n1',
  server: 'm_n2',
  finalMark: 'm_n3',
  guild: 'm_n4',
  name: 'm_n5',
  vacancy: 'm_n6',
  betMark: 'm_n7',
});

/**
 * The pairs take the seats from 0 to 2 * MATCHES - 1, so the next index is the winner's.
 */
const WINNER_SEAT = 2 * MATCHES;
const Marker = { none: 0, waiting: 1, played: 2, fighting: 3 } as const;
/** Where the swords of a match stand while it is fought. */
const SWORDS = [3, 4, 3, 4, 1, 1, 4];
/** The lines on the right are drawn upside down. */
const TURNED_LINES = [2, 3];
/**
 * On a line drawn upside down, first and second swap places. States not listed here are used
 * unchanged.
 */
const TURNED: Readonly<Record<number, number>> = {
  [RiseState.first]: RiseState.second,
  [RiseState.second]: RiseState.first,
};
const NO_REPORT = 111015;

/** Draws the seats of a group, the lines between them and the markers of their matches. */
export function drawBracket(view: Part<'PeakPage_1'>, group: number, zone: number): void {
  const { topArena } = services.data;
  // The order of the levels matters: the flat list must agree with the numbering of the head_
  // children and with posIndexToLevel.
  const seats = [0, 1, 2, 3].flatMap(level => topArena.filterWinners(group, level, zone));
  const reports = [1, 2, 3].flatMap(level => topArena.filterReports(group, level, zone));
  const seatView = (seat: number) => view.child(`head_${seat}`) as Part<'HeadCom_1'>;
  // Runs before the seats are drawn, since drawSeat reads isDark from the entries.
  topArena.updatePosIsDark(seats, group);

  const lines = [view.m_n5, view.m_n6, view.m_n7, view.m_n8, view.m_n9, view.m_n10, view.m_n11];
  for (const { index, state } of topArena.getData().riseLines)
    lines[index].m_state.selectedIndex = TURNED_LINES.includes(index) ? (TURNED[state] ?? state) : state;

  for (let seat = 0; seat <= WINNER_SEAT; seat++) drawSeat(seatView(seat), seats[seat], seat, group);
  // Has to follow the loop, which sets m_detail of the winner's seat. The title shows as long as
  // that seat has no player drawn in full.
  view.m_title.visible = seatView(WINNER_SEAT).m_detail.selectedIndex === 0;

  for (let match = 0; match < MATCHES; match++) {
    const marker = view.child(`state_${match}`) as Part<'StateCom'>;
    const level = topArena.posIndexToLevel(2 * match);
    const report = reports[match];
    // Both seats must be taken and their level reached. Match 4, for example, needs seats 8 and 9;
    // otherwise its marker stays at none.
    const isPaired = !!seats[2 * match] && !!seats[2 * match + 1] && isReached(group, level);
    const state = isPaired ? markerState(periodOfLevel(group, level), report) : Marker.none;
    marker.m_state.selectedIndex = state;
    marker.m_n2.text = report ? score(report) : '';
    if (state === Marker.waiting) marker.m_swordPos.selectedIndex = 0;
    if (state === Marker.fighting) marker.m_swordPos.selectedIndex = SWORDS[match];
    // Waiting markers can't be pressed. A fighting one can, even if its report is still absent,
    // and openMatch deals with that.
    marker.touchable = state === Marker.played || state === Marker.fighting;
    onPress(marker, () => openMatch(report, group));
  }
}

const isReached = (group: number, level: number) =>
  PeakUtils.checkPeriod(services.data.topArena.getData().period, group, level);

function drawSeat(view: Part<'HeadCom_1'>, entry: Seat, seat: number, group: number): void {
  const { topArena } = services.data;
  const { period, guessPlayerId } = topArena.getData();
  const ui = SeatView.parts(view);
  const level = topArena.posIndexToLevel(seat);
  // The winner's seat has no further match, so its level is capped to that of the final match.
  const matchPeriod = periodOfLevel(group, Math.min(level, WINNER_LEVEL - 1));
  // An entry may exist before its level is due. Until then the seat is treated as vacant, so that
  // the result isn't given away.
  const player = isReached(group, level) ? entry : undefined;
  // Whoever has gone further is shown in full at his furthest seat only.
  const hasRisen = !!player && player.winCnt > baseWins(group) + level && isReached(group, level + 1);
  // With b base wins, a player with b + 2 wins is reduced at levels 0 and 1 once the next level is
  // reached, and full at level 2. The winner's seat is full whenever it has a player.
  const isFull = !!player && (!hasRisen || level === WINNER_LEVEL);

  if (player) drawPlayer(ui, player.info);
  ui.guild.visible = isFull && !!player.info.guildName;
  ui.vacancy.visible = !player;
  ui.vacancy.text = lang(isReached(group, level) ? '111031' : '111032');
  ui.finalMark.visible = !!player && group === FINAL_GROUP;
  ui.betMark.url = itemIconUrl(CHIP);
  // The mark belongs to the match of the current period. The winner's seat is excluded because its
  // capped level gives it the same period as the final match.
  ui.betMark.visible =
    player?.info.playerId === guessPlayerId && matchPeriod === period && seat !== WINNER_SEAT;
  view.m_state.selectedIndex = Number(!!player);
  view.m_detail.selectedIndex = Number(isFull);
  view.m_grey.selectedIndex = Number(!!player?.isDark);
  setTap(ui.head, player && (() => PeakUtils.ShowPlayer(player, 1)));
}

/**
 * The order of the checks decides. A match of this or a later period whose countdown still runs
 * has no marker. A past match with a report is played; the current one is fighting during the
 * fight stage. What remains is waiting, including a past match without a report.
 */
function markerState(matchPeriod: number, report?: TopBattleSimpleBean): number {
  const { topArena } = services.data;
  const { period } = topArena.getData();
  if (period <= matchPeriod && topArena.cd_fightStart2(matchPeriod) > 0) return Marker.none;
  if (report && period > matchPeriod) return Marker.played;
  return period === matchPeriod && topArena.nowMatchStage === MatchStage.fight
    ? Marker.fighting
    : Marker.waiting;
}

/**
 * The larger number comes first: 5 battles with 3 won by the winner give 3:2.
 */
function score({ matchBattleCnt, winnerWinCnt }: TopBattleSimpleBean): string {
  return [winnerWinCnt, matchBattleCnt - winnerWinCnt].sort((a, b) => b - a).join(':');
}

/**
 * Without a report a prompt appears, and a report without battles gives a short tip. Otherwise the
 * details open, with an index that tells the final group from the others.
 */
function openMatch(report: TopBattleSimpleBean | undefined, group: number): void {
  if (!report) services.showPrompt(NO_REPORT);
  else if (report.matchBattleCnt <= 0) services.floatTip(lang('113071'));
  else
    PeakUtils.showDetailWind(report.reportId, group === FINAL_GROUP ? UIIndex.FINALFIGHT : UIIndex.TEAMFIGHT);
}
