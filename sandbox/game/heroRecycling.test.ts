/*
 * Sends the messages that undo or replace a hero's growth as a simulated player, then compares
 * what he holds before and after. Every test builds its own Visitor in the veteran's state, so
 * none depends on another. Heroes are read straight from the camp and sometimes changed there to
 * set up a case, while the change under test comes from a message.
 */
import { expect, test } from 'vitest';
import { ReqGodBackMsg } from '../../src/protocol/godArms';
import {
  ReqGodConfirmExchangeMsg,
  ReqGodExchangeMsg,
  ResExchangeNewGodDetailInfoMsg,
} from '../../src/protocol/godExchange';
import {
  ConditionGod,
  ReqGodResetMsg,
  ReqReincarnateMsg,
  ReqStarUpMsg,
  ResGodResetMsg,
} from '../../src/protocol/gods';
import { ReqPantheonRemoveMsg } from '../../src/protocol/pantheon';
import { only, Visitor } from '../../test/visitor';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD } from '../content/items';
import { countItems } from './bag';
import { press } from './buttons';
import { addHero, camp } from './heroes';

test('a reset takes the potential that it refunds', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  // A hero with divine fire would have the reset refused, so the search passes over him.
  const hero = camp(veteran.player).heroes.find(one => one.level > 1 && !one.fire)!;
  // Cloned, because otherwise both heroes would hold the same potential object.
  hero.potential = structuredClone(camp(veteran.player).heroes[0].potential);
  // With an empty potential the last check would pass although nothing had been taken away.
  expect(Object.keys(hero.potential!)).not.toEqual([]);
  const [{ detail }] = only(veteran.ask(new ReqGodResetMsg({ godId: hero.id })), ResGodResetMsg);
  expect(detail).toMatchObject([{ level: 1, talents: [] }]);
});

test('a hero in the pantheon gives back what his own levels have cost, once, and has them no more', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const { money } = veteran.player;
  const hero = camp(veteran.player).heroes.find(one => one.ownLevel === 50)!;
  const reset = () => {
    const before = { ...money };
    veteran.ask(new ReqGodResetMsg({ godId: hero.id }));
    return [GOLD, DIAMONDS].map(id => money[id] - before[id]);
  };
  expect(hero.level).toBe(150);
  // The first reset pays for the 50 levels of his own, not for the 150 that he shows, and costs
  // 500 diamonds. It leaves ownLevel at 1, so the second finds nothing to refund and is refused
  // before it costs anything.
  expect([reset(), reset()]).toEqual([
    [152_500, -500],
    [0, 0],
  ]);
  veteran.ask(new ReqPantheonRemoveMsg({ index: 0 }));
  expect(hero.level).toBe(1);
});

test('a hero in the pantheon has no levels of his own any more when divine fire is lit in him', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const { world, player } = veteran;
  press(world, 'Heroes for divine fire and its trial', player);
  const hero = camp(player).heroes.at(-2)!;
  // A set ownLevel is what marks a hero as having a lent level, so he needs no place in the
  // pantheon here.
  hero.ownLevel = hero.level;
  veteran.ask(new ReqReincarnateMsg({ godId: hero.id }));
  expect(hero).toMatchObject({ fire: 1, ownLevel: 1 });
});

test('a return gives back each hero, all gold and all stones that the stars have cost', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const { player, world } = veteran;
  // The first hero rises twice: food of 5, 3 and 3 stars takes him from five to six, then 3, 3 and
  // 4 take him to seven.
  const [hero, ...food] = [5, 5, 3, 3, 3, 3, 4].map(stars => {
    world.act(player, turn => addHero(turn, 1009, { stars }));
    return camp(player).heroes.at(-1)!;
  });
  // Stars are sorted because returned heroes join the end of the list, in another order than
  // before.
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

test('an exchanged hero doesn’t wear the skin of the old one, which would give him the old face', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  const { player, world } = veteran;
  world.act(player, turn => addHero(turn, 1001, { stars: 5, skin: 8101 }));
  const godId = camp(player).heroes.at(-1)!.id;
  veteran.ask(new ReqGodExchangeMsg({ godId }));
  const [{ detail }] = only(
    veteran.ask(new ReqGodConfirmExchangeMsg({ godId })),
    ResExchangeNewGodDetailInfoMsg,
  );
  expect(detail[0].modelId).not.toBe(1001);
  expect(detail[0].skinModelId).toBe(0);
});
