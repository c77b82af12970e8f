/*
 * Checks that the offered opponents repeat between two plain requests, and that after a counted
 * fight and a week's move of the clock none of the earlier ones is among them.
 */
import { expect, test } from 'vitest';
import { WEEK } from '../../../src/framework/utils/durations';
import { ReqGetChallengeRankMsg, ResArenaChallengeRankInfoMsg } from '../../../src/protocol/arena';
import { only, Visitor } from '../../../test/visitor';
import { countFight } from './season';

test('the opponents stay while he only looks, and are others when a new season has lowered his rank', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const offered = () =>
    only(veteran.ask(new ReqGetChallengeRankMsg()), ResArenaChallengeRankInfoMsg)[0].entrysInfos.map(
      ({ roleId }) => roleId,
    );
  const before = offered();
  expect(offered()).toEqual(before);
  // Only those who have fought get their points set back at the end of a season.
  veteran.world.act(veteran.player, countFight);
  veteran.world.moveClock(WEEK);
  const after = offered();
  expect(before.filter(id => after.includes(id))).toEqual([]);
});
