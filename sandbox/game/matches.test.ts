/*
 * Overfills a player's record with 3000 fight reports in each of four modes and 3000 takings from
 * one statue, then lets him come back to the same world. His return must cut each report list to
 * KEPT_REPORTS, while the statue's evolCnt still counts all 3000 takings.
 */
import { expect, test } from 'vitest';
import { GbsId } from '../../src/data/config/copies/gbsProtoMgr';
import {
  ReqStatueInfoMsg,
  ReqStatueReportMsg,
  ResStatueInfoMsg,
  ResStatueReportMsg,
} from '../../src/protocol/statue';
import { only, Visitor } from '../../test/visitor';
import { KEPT_REPORTS } from './matches';

const YEARS = 3000;

test('who has fought every day for years plays on, and his statues keep their levels', () => {
  const address = '192.0.2.1';
  const visitor = new Visitor(undefined, address);
  visitor.play('veteran');
  const { id: by, kept } = visitor.player;
  const modes = ['crossArena', 'ladder', 'extraRank', 'logbook'].map(
    name => kept[name] as { reports: object[] },
  );
  // The lists are replaced inside the objects that the player's record holds, so the last check
  // can read through the same `modes` what his return has left.
  for (const mode of modes) mode.reports = Array<object>(YEARS).fill(mode.reports[0] ?? { by });
  const modelId = GbsId.epic1;
  Object.assign(kept.statues, { takings: { [modelId]: Array<object>(YEARS).fill({ by, time: 0 }) } });
  visitor.leave();

  const back = new Visitor(visitor.world, address);
  back.play('veteran');
  const [{ statueList }] = only(back.ask(new ReqStatueInfoMsg()), ResStatueInfoMsg);
  expect(statueList.find(statue => statue.modelId === modelId)?.evolCnt).toBe(YEARS);
  const [{ reportList }] = only(back.ask(new ReqStatueReportMsg({ modelId })), ResStatueReportMsg);
  expect([reportList, ...modes.map(({ reports }) => reports)].map(({ length }) => length)).toEqual(
    Array(5).fill(KEPT_REPORTS),
  );
});
