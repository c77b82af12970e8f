/*
 * Holds the campaign's tables, boss fights and rewards against each other. Each visit plays an
 * account in a new world, and judgeBoss settles fights straight from the heroes' state, with no
 * client involved. The tests set levels and breaks on the heroes directly and then ask who wins,
 * or they compare the ids of rewards with the drop tables. Several of them go through whole
 * tables, so a changed row can fail them without any change in code.
 */
import { expect, test } from 'vitest';
import { q_expedition_stage } from '../../src/data/config/campaignTables';
import { DropOutManager } from '../../src/data/config/copies/dropOutManager';
import { CopyAllProtoManager } from '../../src/data/config/copyAllProtoManager';
import { getBreachLvByLevel } from '../../src/data/config/gods/godLevels';
import { q_expedition_mon_build } from '../../src/data/config/monsterTables';
import { sum } from '../../src/framework/mathUtils';
import { numberPairs } from '../../src/framework/utils/text';
import { testMachine, Visitor } from '../../test/visitor';
import { COMET_SHARD, STAR_CHART, STARDUST } from '../content/constellation';
import { HALLOW_DUST, HALO_SPARK, REFINING_OIL } from '../content/hallows';
import { bossFight } from './campaign';
import { camp, MAIN_TROOP, troopPower } from './heroes';
import { World } from './index';
import { judgeBoss } from './skippedBoss';

/**
 * The same troops as BOSS_TROOPS in the campaign; the two lists must stay alike for these results
 * to hold in the game.
 */
const TROOPS = [MAIN_TROOP, 136, 137];

/**
 * The world is new each time, so heroes changed in one test do not reach another.
 */
function visit(account: string) {
  const visitor = new Visitor(new World(testMachine()));
  visitor.play(account);
  const { player, world } = visitor;
  return {
    player,
    world,
    // Messages are dropped, and the 0 stands where the campaign passes the minutes that a player
    // has been stuck.
    wins: (stage: number) => judgeBoss({ player, world, send() {} }, stage, TROOPS, 0).isWon,
  };
}

// Stages 10005 and 20010 are each tried from both sides: lost with weaker heroes, won with
// stronger ones.
test.each([
  { stage: 10002, level: 1, breaks: 0, isWon: true },
  { stage: 10005, level: 1, breaks: 0, isWon: false },
  { stage: 10005, level: 10, breaks: 0, isWon: true },
  { stage: 20010, level: 10, breaks: 0, isWon: false },
  { stage: 20010, level: 60, breaks: 3, isWon: true },
])('heroes must grow with the bosses: $stage at level $level', ({ stage, level, breaks, isWon }) => {
  const { player, wins } = visit('anna');
  for (const hero of camp(player).heroes) Object.assign(hero, { level, breaks });
  expect(wins(stage)).toBe(isWon);
});

test('the levels that players see rise from boss to boss, and the powers are about those that win', () => {
  const { player, wins } = visit('anna');
  const { heroes } = camp(player);
  // Starts again from level 1, so earlier calls leave no trace. Levels go round one by one until
  // the power is reached: with five heroes, seven rounds leave two at level 3 and three at level
  // 2.
  function winsWith(power: number, stage: number) {
    for (const hero of heroes) Object.assign(hero, { level: 1, breaks: 0 });
    for (let i = 0; troopPower(player) < power; i++) {
      const hero = heroes[i % heroes.length];
      hero.breaks = getBreachLvByLevel(++hero.level);
    }
    return wins(stage);
  }
  for (const [i, { q_id, q_mon_info, q_show_lv, q_troopNum }] of q_expedition_mon_build.values().entries()) {
    const { monsters } = CopyAllProtoManager.Instance.getEnemys(q_mon_info.split(';')[0]);
    // An empty place gives undefined here, so this also demands that all five places are filled.
    expect(monsters.map(monster => monster?.level)).toEqual(Array(5).fill(q_show_lv));
    expect(q_show_lv).toBe(2 + 2 * i);
    // The power below is that of the first enemy troop alone, so bosses with several troops are
    // left out.
    if (i < 2 || q_troopNum > 1) continue;
    const power = sum(monsters.map(monster => monster?.fightPower ?? 0));
    // For a boss of power 1000, heroes of about 800 must lose and those of about 1200 must win.
    expect([winsWith(0.8 * power, q_id), winsWith(1.2 * power, q_id)], `${q_id}`).toEqual([false, true]);
  }
});

test('each boss gives what his stage promises', () => {
  const { player, world } = visit('anna');
  for (const { q_stageId, q_hookItemDrop } of q_expedition_stage.values()) {
    const won = numberPairs(bossFight({ player, world, send() {} }, q_stageId).win()).map(([id]) => id);
    const promised = DropOutManager.Instance.getDropShow(q_hookItemDrop).map(([id]) => id);
    // Only ids are compared, and more may be won than promised, such as gold and experience.
    expect(won, String(q_stageId)).toEqual(expect.arrayContaining(promised));
  }
});

test('a troop at the end of the road goes on finding what hallows and constellations grow on', () => {
  const { q_hookItemDrop } = q_expedition_stage.values().at(-1)!;
  const found = DropOutManager.Instance.getDropShow(q_hookItemDrop).map(([id]) => id);
  const needed = [HALLOW_DUST, HALO_SPARK, REFINING_OIL, STAR_CHART, STARDUST, COMET_SHARD];
  expect(found).toEqual(expect.arrayContaining(needed));
});

// Needs the second and third troops that the campaign fills for the veteran.
test('the veteran’s three troops beat the last boss', () => {
  expect(visit('veteran').wins(50010)).toBe(true);
});
