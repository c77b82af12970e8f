/*
 * Lets simulated newcomers play the first days and holds the difficulty to fixed bounds. One
 * helper passes time, takes gifts, tries each boss and then passes it, so a lost trial never stops
 * the run. The tests then judge what was left after the fights, the stages that held a player up,
 * and the functions a night opens.
 */
import { expect, test } from 'vitest';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { sum } from '../../src/framework/mathUtils';
import { HOUR, MINUTE } from '../../src/framework/utils/durations';
import { Newcomer } from '../../test/newcomer';

/** What the bosses of the first land leave a player who takes all his gifts, from 1-1 on. */
function playFirstLand(newcomer: Newcomer, growsHeroes: boolean, bosses = 10): number[] {
  return Array.from({ length: bosses }, () => {
    newcomer.pass(4 * MINUTE);
    newcomer.takeGifts();
    if (growsHeroes) newcomer.growHeroes();
    const left = newcomer.tryBoss(5);
    newcomer.passBoss();
    // The mean over the tries, so that a single lucky or unlucky fight doesn't decide.
    return sum(left) / left.length;
  });
}

test('the bosses of the first land are fights: whoever grows his heroes wins them, and nobody else', () => {
  // The third to the eighth boss, six values; hence the six zeros expected below.
  const left = playFirstLand(new Newcomer(), true).slice(2, 8);
  for (const share of left) expect(share).toBeGreaterThan(0.2);
  for (const share of left) expect(share).toBeLessThan(0.7);
  expect(playFirstLand(new Newcomer(), false).slice(2, 8)).toEqual(Array(6).fill(0));
});

test('on the first day some bosses hold, never two in a row, and what the player has by then wins', () => {
  const held = new Newcomer(1).playDay();
  // Numbers stages in one row: 10003 becomes 13, 10010 becomes 20 and 20001 becomes 21, so
  // neighbours differ by one even across lands.
  const stages = [...held.keys()].map(stage => 10 * Math.floor(stage / 10_000) + (stage % 100));
  expect(stages.length).toBeGreaterThanOrEqual(3);
  expect(stages.length).toBeLessThanOrEqual(7);
  expect(stages.filter(stage => stage <= 15 || stages.includes(stage - 1))).toEqual([]);
  expect([...held.values()]).not.toContain('nothing');
});

test.each([3, 10])('a night after %i bosses opens a few new things, and not all of them', bosses => {
  const newcomer = new Newcomer();
  playFirstLand(newcomer, true, bosses);
  const before = newcomer.player.level;
  newcomer.pass(12 * HOUR);
  newcomer.takeGifts();
  const { level } = newcomer.player;
  // Counts only what these levels opened: going from 10 to 12 takes rows that need 11 or 12.
  const announced = q_funcopen
    .values()
    .filter(row => row.q_opendoor && row.q_needlv > before && row.q_needlv <= level);
  expect(level).toBeGreaterThan(before);
  expect(announced.length).toBeLessThanOrEqual(4);
});
