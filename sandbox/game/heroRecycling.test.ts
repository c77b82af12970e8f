import { expect, test } from 'vitest';
import { ReqGodBackMsg } from '../../src/protocol/godArms';
import { ConditionGod, ReqGodResetMsg, ReqStarUpMsg, ResGodResetMsg } from '../../src/protocol/gods';
import { only, Visitor } from '../../test/visitor';
import { BREAKTHROUGH_STONE, GOLD } from '../content/items';
import { countItems } from './bag';
import { addHero, camp } from './heroes';

test('a reset takes the potential that it refunds', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const hero = camp(veteran.player).heroes.find(one => one.level > 1 && !one.fire)!;
  hero.potential = structuredClone(camp(veteran.player).heroes[0].potential);
  expect(Object.keys(hero.potential!)).not.toEqual([]);
  const [{ detail }] = only(veteran.ask(new ReqGodResetMsg({ godId: hero.id })), ResGodResetMsg);
  expect(detail).toMatchObject([{ level: 1, talents: [] }]);
});

test('a return gives back each hero, all gold and all stones that the stars have cost', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const { player, world } = veteran;
  const [hero, ...food] = [5, 5, 3, 3, 3, 3, 4].map(stars => {
    world.act(player, turn => addHero(turn, 1009, { stars }));
    return camp(player).heroes.at(-1)!;
  });
  const held = () => ({
    stars: camp(player)
      .heroes.map(({ stars }) => stars)
      .sort(),
    gold: player.money[GOLD],
    stones: countItems(player, BREAKTHROUGH_STONE),
  });
  const before = held();
  const godIds = food.map(({ id }) => id);
  for (const used of [godIds.slice(0, 3), godIds.slice(3)])
    veteran.ask(new ReqStarUpMsg({ godId: hero.id, conditionGods: [new ConditionGod({ godIds: used })] }));
  expect(hero.stars).toBe(7);
  veteran.ask(new ReqGodBackMsg({ godId: hero.id }));
  expect(held()).toEqual(before);
});
