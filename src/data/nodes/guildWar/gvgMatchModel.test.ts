/*
 * Checks how the war copes with messages that come in an awkward order: a zone before the clock, a
 * stage before the zone, an outcome just ahead of the next opponent. Each test starts from
 * `givenPlayer`, feeds server messages in with `tell`, lets time go by with `pass`, and reads the
 * state back from the data nodes.
 */
import { expect, onTestFinished, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DAY, SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  CrossGvgGuildInfo,
  CrossGvgGuildSimple,
  CrossGvgReport,
  PushCrossGvgZoneMsg,
  ResCrossGvgChallengeMsg,
  ResCrossGvgInfoMsg,
  ResCrossGvgMatchMsg,
} from '../../../protocol/crossGuildWar';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { SeenPoint } from './gvgMatchDataNode';
import { EntryCode, MatchingState, Period } from './gvgMatchModel';

const midnight = Date.UTC(2024, 5, 1);

test.each([
  ['before the server has told its time', 0, 2 * SECOND],
  ['a minute before the server is old enough', midnight - 60 * SECOND, 61 * SECOND],
])('a guild that is told of its zone %s enters the war later', (_, now, wait) => {
  const { data, tell, pass } = givenPlayer({ svrCreateTime: (midnight - 7 * DAY) / SECOND });
  const code = () => data.gvgMatch.getData().errCode;
  onTestFinished(() => {
    // `GameUtils` is shared by the tests, and `setErrCode` picks its retry delay by this field, so
    // it goes back to 0.
    GameUtils.ServerInitTime = 0;
  });
  GameUtils.ServerTime = now;
  GameUtils.ServerInitTime = now / SECOND;
  tell(new PushCrossGvgZoneMsg({ zoneId: 1, guildLevel: 5 }));
  expect(code()).toBe(EntryCode.serverTooYoung);
  // At time 0 the recheck is set for one second later, and must find the real time by then. In the
  // other case it is set 60 seconds ahead, which the wait of 61 just passes.
  if (!now) GameUtils.ServerTime = midnight;
  pass(wait);
  expect(code()).toBe(EntryCode.open);
});

test('the red point of the knockout comes with the zone, and outlives a lost connection', () => {
  const { data, tell } = givenPlayer();
  const count = () => data.RPData.getData().get(1701);
  // The stage alone gives no point, as `setWarRedPoints` counts neither knockout nor points race
  // while `zoneId` is 0.
  tell(new ResCrossGvgInfoMsg({ stage: Period.final }));
  expect(count()).toBe(0);
  tell(new PushCrossGvgZoneMsg({ zoneId: 1 }));
  expect(count()).toBe(1);
  tell(new ResMyPlayerInfoMsg());
  expect(count()).toBe(1);
});

test('nobody is reminded to set up troops before the server has told that he has none', () => {
  const { data, tell } = givenPlayer();
  const count = () => data.RPData.getData().get(1701);
  tell(new PushCrossGvgZoneMsg({ zoneId: 1 }));
  // The period starts here by the clock alone. An empty list of own troops means nothing until the
  // info message has come.
  data.gvgMatch.resetPeriodTime(Period.points);
  expect(count()).toBe(0);
  tell(new ResCrossGvgInfoMsg({ zoneId: 1, stage: Period.points }));
  expect(count()).toBe(1);
  tell(new ResMyPlayerInfoMsg());
  expect(count()).toBe(1);
});

test('an opponent who comes together with a late outcome stays', () => {
  const { data, tell, pass } = givenPlayer();
  const find = (guildId: bigint) => {
    const guildInfo = new CrossGvgGuildSimple({ guildId, name: `Guild ${guildId}` });
    tell(new ResCrossGvgMatchMsg({ guildInfo: new CrossGvgGuildInfo({ guildInfo }) }));
  };
  find(1n);
  pass(5 * SECOND);
  data.gvgMatch.ReqCrossGvgChallenge();
  pass(12 * SECOND);
  tell(new ResCrossGvgChallengeMsg({ report: new CrossGvgReport({ id: 7n }) }));
  find(2n);
  // Long enough for whatever the late outcome has set going to show itself on the second opponent.
  pass(5 * SECOND);
  expect(data.gvgMatch.getData()).toMatchObject({
    matchingGuild: { guildInfo: { guildId: 2n } },
    matchingFightState: MatchingState.ready,
  });
});

test('records that the player has looked at stay seen, though the server tells of them late', () => {
  const { data, tell } = givenPlayer();
  data.gvgMatch.ReqCrossGvgRedPoint(SeenPoint.reports);
  tell(new ResCrossGvgInfoMsg({ redPointReport: 1 }));
  expect(data.gvgMatch.getData().redPointReport).toBe(0);
});
