/*
 * Follows one match of period 5, won by side 2, through what the player is allowed to know of it.
 * Two report ids go through the same steps, and only 'watched' is marked as seen, so that 'unseen'
 * shows what the period alone reveals.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResTopArenaInfoMsg, ResTopReportMsg } from '../../../protocol/topArena';
import { knownWinner } from './peakRules';

test('the winner of a match is known when the player has seen its end, not when its report comes, or when the period is over', () => {
  const { data, tell } = givenPlayer();
  const known = () => ['watched', 'unseen'].map(reportId => knownWinner({ period: 5, reportId, whoWin: 2 }));
  tell(new ResTopArenaInfoMsg({ period: 5 }));
  data.topReport.ReqTopReport('watched', () => {});
  tell(new ResTopReportMsg());
  // The report has been asked for and answered, yet neither winner is told.
  expect(known()).toEqual([0, 0]);
  data.topReport.noteSeen('watched');
  expect(known()).toEqual([2, 0]);
  tell(new ResTopArenaInfoMsg({ period: 6 }));
  expect(known()).toEqual([2, 2]);
});
