/*
 * Opens the dialog for a second match while the first report is still awaited, then lets both
 * answers arrive in the order of asking. The answer with three fights must leave the list empty,
 * and the one with two must fill it.
 */
import { expect, test } from 'vitest';
import { givenDialog } from '../../../../test/givenDialog';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { ResTopReportMsg, TopPlayerInfo, TopReportDetail } from '../../../protocol/topArena';
import { getDialogWindowVO } from '../../framework/descriptors';
import { PeakFightDetail } from './peakFightDetail';

test('of two matches whose reports are on their way the one that was opened last is shown', () => {
  const { tell, pass } = givenPlayer();
  const { dialog, part } = givenDialog(PeakFightDetail, 'first');
  const fights = () => part('n1').children.length;
  const arrives = (count: number) =>
    tell(
      new ResTopReportMsg({
        player1: new TopPlayerInfo(),
        player2: new TopPlayerInfo(),
        detailList: Array.from({ length: count }, () => new TopReportDetail()),
      }),
    );
  // Gives the request, which waits for the next frame, time to go out before the second match is
  // opened.
  pass(100);
  const vo = getDialogWindowVO(DialogWindowType.PeakFightDetail);
  vo.args = 'second';
  dialog.performDisplay(vo);
  pass(100);
  arrives(3);
  expect(fights()).toBe(0);
  arrives(2);
  expect(fights()).toBe(2);
});
