import { expect, test } from 'vitest';
import { GbsId } from '../../src/data/config/copies/gbsProtoMgr';
import { ReportType } from '../../src/data/nodes/voyage/sailRecords';
import { ReqGetArenaReportsMsg, ResArenaReportInfosMsg } from '../../src/protocol/arena';
import { ReqCrossArenaReportMsg, ResCrossArenaReportMsg } from '../../src/protocol/crossArena';
import { ReqCrossLadderReportMsg, ResCrossLadderReportMsg } from '../../src/protocol/crossLadder';
import { ReqStatueReportMsg, ResStatueReportMsg } from '../../src/protocol/statue';
import { ReqExtraReportsMsg, ResExtraReportsMsg } from '../../src/protocol/superRank';
import { ReqUWReportsMsg, ResUWReportsMsg } from '../../src/protocol/voyage';
import type { MessageClass, WireMessage } from '../../src/protocol/wire';
import { only, Visitor } from '../../test/visitor';
import { recordFile } from './recordStore';
import { VETERAN } from './veteran';

const veteran = new Visitor();
veteran.play(VETERAN);
const ask = <M extends WireMessage>(request: WireMessage, answer: MessageClass<M>) =>
  only(veteran.ask(request), answer)[0];

/** Each record with whether its attacker has won. */
type Told = [recordId: string, isWon: boolean][];
const STATUES = [GbsId.god, GbsId.legend1, GbsId.epic2];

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
])('the old fights of %s end as they are told, with the troops as they are', async (_, reports) => {
  const told = reports();
  const ends = [];
  for (const [id] of told)
    ends.push(
      JSON.parse((await recordFile(veteran.world, id))!)
        .record.at(-1)
        .at(-1) === 1,
    );
  expect(ends.length).toBeGreaterThan(1);
  expect(ends).toEqual(told.map(([, isWon]) => isWon));
});
