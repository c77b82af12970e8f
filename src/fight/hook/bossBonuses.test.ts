/*
 * Checks two helpers of the boss fight: how drops are halved into piles, and when a player stuck
 * on a stage gets a bonus. The first test compares only pile sizes, because the result comes back
 * shuffled. The second builds a real fight and takes a higher maximum of hit points as the sign
 * that the bonus was given, so the configured bonus must include something that raises it.
 */
import { expect, test } from 'vitest';
import { givenFight } from '../../../test/givenFight';
import { q_expedition_mon_build } from '../../data/config/monsterTables';
import { services } from '../../framework/services';
import { SglDropMsgInfo } from '../../protocol/itemRecords';
import { giveStuckBonus, splitIntoPiles } from './bossBonuses';

// 100 is halved evenly up to 8 piles of 12 or 13; each 12 then gives 6 and 6, each 13 gives 7 and
// 6, which makes 16 piles. 3 and 2 stop at five piles because ones can't be halved.
test.each([
  [[100], [...Array(12).fill(6), ...Array(4).fill(7)]],
  [
    [3, 2],
    [1, 1, 1, 1, 1],
  ],
])('the drops %j are split into piles', (counts, piles) => {
  const drops = counts.map((num, modelId) => new SglDropMsgInfo({ modelId, num }));
  expect(
    splitIntoPiles(drops)
      .map(({ num }) => num)
      .sort(),
  ).toEqual(piles);
});

// The first number is for VIP 0, the second for higher ones, and reaching it exactly counts. Level
// 6 is above the stage's 5, so '10,5' applies instead of `times`. A threshold of 0 or a list with
// one number gives nothing, however long the wait.
test.each([
  { vipLv: 1, level: 5, times: '30,20', minutes: 20, isHelped: true },
  { vipLv: 0, level: 5, times: '30,20', minutes: 20, isHelped: false },
  { vipLv: 0, level: 6, times: '30,20', minutes: 10, isHelped: true },
  { vipLv: 0, level: 5, times: '0,20', minutes: 99, isHelped: false },
  { vipLv: 0, level: 5, times: '30', minutes: 99, isHelped: false },
])(
  'stuck for $minutes minutes with $times, at level $level and VIP $vipLv',
  ({ vipLv, level, times, minutes, isHelped }) => {
    const { team1 } = givenFight({ team1: [1001], team2: [1002] });
    // giveStuckBonus reads these by default from the shared player data, so each case sets both
    // values.
    Object.assign(services.data.CharactorInfo, { vipLv, level });
    const build = {
      ...q_expedition_mon_build.get(10001)!,
      q_level: 5,
      q_stopTime: times,
      q_levelTime: '10,5',
    };
    const before = team1[0].health.getHpMax();
    giveStuckBonus(team1, build, minutes);
    expect(team1[0].health.getHpMax() > before).toBe(isHelped);
  },
);
