/*
 * Checks that the window keeps showing the clash the player asked for, whatever other reports
 * arrive meanwhile. The tests send requests through the node, answer them with `tell`, and compare
 * the id of `reportMix` with the number of duels held.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import {
  CrossGvgReport,
  ResCrossGvgChallengeMsg,
  ResCrossGvgDieOutReportMsg,
  ResCrossGvgReportDetailMsg,
  ResCrossGvgReportMsg,
  WarReportTroops,
} from '../../../protocol/crossGuildWar';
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
  // Nobody has asked for 8, so only its length is kept: the window stays at 7 with its 2 duels.
  arrives(8n, 5);
  expect([model.reportMix?.id, model.detailList.length]).toEqual(['7', 2]);
  expect([...model.fightEndTimeDict]).toEqual([
    ['7', 2 * model.reportDelay],
    ['8', 5 * model.reportDelay],
  ]);
});

test('the duels of a clash whose report comes late are not shown as those of the next one', () => {
  const { data, tell } = givenPlayer();
  const { gvgReport } = data;
  const reports = [7n, 8n].map(id => new CrossGvgReport({ id, stage: Period.points }));
  tell(new ResCrossGvgReportMsg({ reports }));
  for (const { id } of reports) gvgReport.ReqCrossGvgReport(id, Period.points);
  // The answers carry no report id. The first, with 3 duels, belongs to the request for 7 and is
  // dropped, as 8 has been asked for since; the second fills the list with 1.
  const shown = [3, 1].map(duels => {
    tell(
      new ResCrossGvgReportDetailMsg({
        warReport: Array.from({ length: duels }, () => new WarReportTroops()),
      }),
    );
    return [gvgReport.getData().reportMix?.id, gvgReport.reportDetail.length];
  });
  expect(shown).toEqual([
    ['8', 0],
    ['8', 1],
  ]);
});

test('a challenge that ends leaves the clash alone for whose report the player waits', () => {
  const { data, tell } = givenPlayer();
  const { gvgReport } = data;
  const report = (id: bigint) => new CrossGvgReport({ id, stage: Period.points });
  tell(new ResCrossGvgReportMsg({ reports: [report(7n)] }));
  gvgReport.ReqCrossGvgReport(7n, Period.points);
  // This puts 8 into the model for a moment. The answer for 7 must then bring back its own report
  // along with its duels.
  tell(new ResCrossGvgChallengeMsg({ report: report(8n) }));
  tell(new ResCrossGvgReportDetailMsg({ warReport: [new WarReportTroops()] }));
  expect([gvgReport.getData().reportMix?.id, gvgReport.reportDetail.length]).toEqual(['7', 1]);
});
