/*
 * Checks that what the game tells about old fights agrees with the records of these fights. One
 * veteran, played once, serves all the tests. Each case asks for a list of reports and turns it
 * into pairs of a record's id and whether the attacker has won, as that list's own codes say. The
 * stored record is then read for the same id, and both results must match in order.
 */
import { expect, test } from 'vitest';
import { GbsId } from '../../src/data/config/copies/gbsProtoMgr';
import { ReportType } from '../../src/data/nodes/voyage/sailRecords';
import { ReqGetArenaReportsMsg, ResArenaReportInfosMsg } from '../../src/protocol/arena';
import { ReqCrossArenaReportMsg, ResCrossArenaReportMsg } from '../../src/protocol/crossArena';
import { ReqCrossLadderReportMsg, ResCrossLadderReportMsg } from '../../src/protocol/crossLadder';
import { ReqStatueReportMsg, ResStatueReportMsg } from '../../src/protocol/statue';
import { ReqExtraReportsMsg, ResExtraReportsMsg } from '../../src/protocol/superRank';
import { ReqTopReportMsg, ResTopReportMsg } from '../../src/protocol/topArena';
import { ReqUWReportsMsg, ResUWReportsMsg } from '../../src/protocol/voyage';
import type { MessageClass, WireMessage } from '../../src/protocol/wire';
import { only, Visitor } from '../../test/visitor';
import { sideOf, toldRecord } from './matches';
import { seasonOf } from './peakArena/season';
import { recordFile } from './recordStore';
import { VETERAN } from './veteran';

const veteran = new Visitor();
veteran.play(VETERAN);
/**
 * Sends a request and gives the first message of the wanted class among the answers.
 */
const ask = <M extends WireMessage>(request: WireMessage, answer: MessageClass<M>) =>
  only(veteran.ask(request), answer)[0];

/** Whether the attacker wins in a record; nothing if there is none. */
async function isWonIn(recordId: string): Promise<boolean | undefined> {
  const file = await recordFile(veteran.world, recordId);
  // The last entry of the record's last part tells the outcome: 1 means that the attacker has won.
  // A missing file stays undefined, so that it can't pass for a defeat.
  return file === undefined ? undefined : JSON.parse(file).record.at(-1).at(-1) === 1;
}

/** Each record with whether its attacker has won. */
type Told = [recordId: string, isWon: boolean][];
const STATUES = [GbsId.god, GbsId.legend1, GbsId.epic2];

// The cases hold functions and not lists, so the requests are sent when a test runs and not while
// the table is built. Each kind of report has its own codes for a victory, which is why every case
// translates them itself.
test.each<[string, () => Told]>([
  [
    'the arena',
    () =>
      ask(new ReqGetArenaReportsMsg(), ResArenaReportInfosMsg).reports.map(({ recordId, result }) => [
        recordId,
        [1, 12].includes(result),
      ]),
  ],
  [
    'the cross arena',
    () =>
      ask(new ReqCrossArenaReportMsg(), ResCrossArenaReportMsg).reports.map(({ recordId, type }) => [
        recordId,
        [0, 3].includes(type),
      ]),
  ],
  [
    'the ladder',
    () =>
      ask(new ReqCrossLadderReportMsg(), ResCrossLadderReportMsg).reports.map(({ recordId, type }) => [
        recordId,
        [0, 11].includes(type),
      ]),
  ],
  [
    'the extra rank',
    () =>
      ask(new ReqExtraReportsMsg({ from: 1, cnt: 9 }), ResExtraReportsMsg).reports.map(
        ({ videoId, type }) => [videoId, [0, 11].includes(type)],
      ),
  ],
  [
    'the voyage',
    () =>
      ask(new ReqUWReportsMsg({ cnt: 9 }), ResUWReportsMsg).reports.map(({ videoId, type }) => [
        videoId,
        type === ReportType.defenceLost,
      ]),
  ],
  [
    'the statues',
    () =>
      STATUES.flatMap(modelId =>
        ask(new ReqStatueReportMsg({ modelId }), ResStatueReportMsg).reportList.map(
          ({ recordId }): Told[number] => [recordId, true],
        ),
      ),
  ],
  [
    'the peak arena',
    () =>
      [1, 4].flatMap(period => {
        // The parts are the season's number, 1, the period and 1: in season 3 the two ids would be
        // 3-1-1-1 and 3-1-4-1.
        const reportId = `${seasonOf(veteran.world).number}-1-${period}-1`;
        return ask(new ReqTopReportMsg({ reportId }), ResTopReportMsg).detailList.map(
          ({ fightRecId, whoWin }): Told[number] => [fightRecId, whoWin === 1],
        );
      }),
  ],
])('the old fights of %s end as they are told, with the troops as they are', async (_, reports) => {
  const told = reports();
  const ends = [];
  for (const [id] of told) ends.push(await isWonIn(id));
  // Two empty lists would be equal, so the comparison below proves something only if there are
  // reports. A record without a file puts undefined into the list and fails there.
  expect(ends.length).toBeGreaterThan(1);
  expect(ends).toEqual(told.map(([, isWon]) => isWon));
});

test('a record ends as its fight was told, or there is none', async () => {
  const { world, player } = veteran;
  // The veteran's side fights against itself, so both outcomes must be possible with equal troops.
  // The empty object is a side without any troops.
  const [strong, nobody] = [sideOf(player), {}];
  const end = (defender: typeof strong, isWon: boolean) =>
    isWonIn(toldRecord(world, { zone: 0, attacker: [strong], defender: [defender] }, isWon));
  expect([await end(strong, true), await end(strong, false)]).toEqual([true, false]);
  // An attacker can't be told to lose against nobody, so no file is found for this fight.
  expect(await end(nobody, false)).toBeUndefined();
});
