/*
 * Draws one row of a list of matches, with or without the player's bet. drawMatch fills in the
 * players, the result and the report button and hides the parts of the bet; drawBet builds on it
 * and turns those parts on again where they apply. A row is set completely at each drawing, so it
 * can be used again for another match.
 */
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { CHIP, q_peakedness_timetable } from '../../../data/config/peakArena/topArenaProtoMgr';
import { isReportId, knownWinner } from '../../../data/nodes/peakArena/peakRules';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import type { TopArenaPlayer, TopGuessRecord } from '../../../protocol/topArena';
import { PeakUtils } from '../../common/peakArena/peakUtils';
import { onPress } from '../../framework/buttonEffects';
import { setTap } from '../../framework/icons/clicks';
import { layout } from '../../framework/layout';
import { PagePeakArena } from '../../packages/PagePeakArena';
import { drawPlayer, type Part } from './parts';

type Row = Part<'GuessPlayerChild'>;

/**
 * Shares its name with the type above, which TypeScript allows because types and values are kept
 * apart.
 */
const Row = layout(PagePeakArena, 'GuessPlayerChild', {
  period: 'm_n12',
  currency: 'm_n1',
  balance: 'm_n13',
  betMark: 'm_n10',
  report: 'm_n11',
  wonMark: 'm_n14',
  lostMark: 'm_n15',
});

export interface ListedMatch {
  period: number;
  player1?: TopArenaPlayer;
  player2?: TopArenaPlayer;
  /** 1 or 2; 0 until it is decided. */
  whoWin: number;
  reportId: string;
}

/** Both players, who has won, and the way to the report, which leads back to the view `from`. */
export function drawMatch(row: Row, match: ListedMatch, from?: number): void {
  const ui = Row.parts(row);
  const sides = [
    [match.player1, { head: row.m_n2, server: row.m_n4, guild: row.m_n6, name: row.m_n8 }],
    [match.player2, { head: row.m_n3, server: row.m_n5, guild: row.m_n7, name: row.m_n9 }],
  ] as const;
  for (const [player, parts] of sides) {
    // Set for both cases, so a row that last showed a player doesn't keep his parts when the side
    // is empty.
    for (const part of Object.values(parts)) part.visible = !!player;
    if (player) drawPlayer(parts, player.info);
    setTap(parts.head, player && (() => PeakUtils.ShowPlayer(player)));
  }
  ui.period.text = q_peakedness_timetable.get(match.period)?.q_desc ?? '';
  const winner = knownWinner(match);
  // The marks rely on knownWinner, not on whoWin directly, so a match can have a report button
  // without showing who won.
  ui.wonMark.visible = ui.lostMark.visible = winner > 0;
  // The controller counts from 0: winner 2 selects page 1. Without a winner the page is left as it
  // was, since both marks are hidden.
  if (winner > 0) row.m_win.selectedIndex = winner - 1;
  ui.report.visible = match.whoWin > 0 && isReportId(match.reportId);
  ui.report.title = lang('peakReport');
  onPress(ui.report, () => PeakUtils.showDetailWind(match.reportId, from));
  // This is the state without a bet. drawBet therefore has to call drawMatch first, or its own
  // settings would be undone.
  ui.betMark.visible = ui.currency.visible = ui.balance.visible = false;
}

/** The same with the player's bet. */
export function drawBet(row: Row, record: TopGuessRecord, from?: number): void {
  const ui = Row.parts(row);
  const { guessWin, balance } = record;
  drawMatch(row, record, from);
  ui.betMark.url = ui.currency.url = itemIconUrl(CHIP);
  ui.betMark.visible = guessWin > 0;
  if (guessWin > 0) row.m_link.selectedIndex = guessWin - 1;
  // Before the match is decided, a server may tell the stake.
  const isDecided = record.whoWin > 0;
  // Once decided, the amount waits for a known winner. Before that it appears only if the balance
  // is negative, which is the stake.
  ui.currency.visible = ui.balance.visible = isDecided ? knownWinner(record) > 0 : balance < 0;
  // Decided, 300 reads +300 in green and -200 reads -200 in red. Undecided, -200 is turned round
  // and reads 200 in white, as a stake and not yet as a loss.
  ui.balance.text = isDecided && balance > 0 ? `+${balance}` : String(isDecided ? balance : -balance);
  const outcomeColour = balance > 0 ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED;
  ui.balance.color = isDecided ? outcomeColour : GlobalConst.WHITE;
}

/**
 * Sorts by descending period: 3, 7, 5 become 7, 5, 3.
 */
export const latestFirst = (a: { period: number }, b: { period: number }) => b.period - a.period;
