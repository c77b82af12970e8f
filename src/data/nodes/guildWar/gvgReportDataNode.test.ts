import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { CrossGvgReport, ResCrossGvgDieOutReportMsg, WarReportTroops } from '../../../protocol/crossGuildWar';
import { Period } from './gvgMatchModel';

test('a report that the bracket asks for leaves the clash alone that a window shows', () => {
  const { data, tell } = givenPlayer();
  const model = data.gvgReport.getData();
  const arrives = (id: bigint, duels: number) =>
    tell(
      new ResCrossGvgDieOutReportMsg({
        report: new CrossGvgReport({ id, stage: Period.groups }),
        warReport: Array.from({ length: duels }, () => new WarReportTroops()),
      }),
    );
  data.gvgReport.ReqCrossGvgReport(7n, Period.groups);
  arrives(7n, 2);
  arrives(8n, 5);
  expect([model.reportMix?.id, model.detailList.length]).toEqual(['7', 2]);
  expect([...model.fightEndTimeDict]).toEqual([
    ['7', 2 * model.reportDelay],
    ['8', 5 * model.reportDelay],
  ]);
});
