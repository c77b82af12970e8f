/*
 * Follows the drops of one wave from a death until they are gone. givenDrops hands four items to
 * the manager of a small fight; the tests then call drop and let time pass. The list called lying
 * is fetched before anything falls and read again later, so the manager has to fill and empty that
 * same array.
 */
import { expect, test, vi } from 'vitest';
import { givenFight } from '../../../test/givenFight';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { clock } from '../../platform/clock';
import { DropItem } from './dropItem';
import { DropFuncParam } from './dropItemManager';

const GOLD = -1;
const BREAD = 1500460001;
const items = [GOLD, GOLD, BREAD, BREAD].map(modelId => ({ modelId, num: 3 }));

function givenDrops(monsters: number) {
  const battle = givenFight({ team1: [1001], team2: [1002] });
  battle.fight.pauses.setPauseFighting(true);
  const drops = battle.fight.field.getDropItemManager();
  drops.setDropItemInfo(items, 1);
  drops.prepareDrop(monsters, 1);
  return { ...battle, drops, lying: drops.getDropItemListGroup(1) };
}

test('every item falls once over the deaths of its wave', () => {
  const { drops, lying, pass } = givenDrops(3);
  const how = new DropFuncParam({ dropGroup: 1, showMapItem: true, needFly: false, autoDelete: false });
  for (let death = 0; death < 3; death++) drops.drop(how);
  // Three deaths have used up the four items, so a fourth finds nothing to drop.
  expect(drops.drop(how)).toBe(false);
  pass(5000);
  // Without a function, sort() compares as text, which puts "-1" before "1500460001" as expected
  // here.
  expect(lying.map(item => item.m_itemID).sort()).toEqual([GOLD, GOLD, BREAD, BREAD]);
});

test('what is not laid down is announced, but for gold', () => {
  const { drops, shown } = givenDrops(1);
  expect(drops.drop(new DropFuncParam({ dropGroup: 1 }))).toBe(false);
  expect(shown('announceItem')).toEqual([
    [BREAD, 3],
    [BREAD, 3],
  ]);
});

test('in slow frames a drop still reaches the leader', () => {
  const { drops, lying, pass } = givenDrops(1);
  drops.drop(new DropFuncParam({ dropGroup: 1, showMapItem: true, autoDelete: false, x: 0, z: -10 }));
  pass(100);
  expect(lying).toHaveLength(4);
  // Six seconds go by in steps of 100 ms, so a flight that only ends in fine steps would leave
  // items in the list.
  for (let frame = 0; frame < 60; frame++) clock.step(100);
  expect(lying).toEqual([]);
});

test.each([
  ['on the ground', 2100, true],
  ['in the air', 2300, false],
])('the light of a chest that loads while it is %s', (_, ms, shines) => {
  const { fight, pass } = givenDrops(1);
  const load = vi.spyOn(Other3DResLoader.Instance, 'load').mockImplementation(() => {});
  const leader = fight.gods.getAliveLeader()!;
  const chest = new DropItem(fight);
  chest.setPosition(leader.getX(), 0, leader.getZ() - 40);
  chest.setItemID(BREAD);
  chest.delayToFly(false);
  pass(ms);
  const light = new Sprite3D();
  // The mocked load does nothing, so its callback, the second argument, runs only here, at the
  // moment that the test has chosen.
  load.mock.lastCall![1](light);
  expect([light.active, chest.isDeleted]).toEqual([shines, false]);
});

test('a drop that is shown as a flat picture takes it along when it goes', () => {
  const { fight } = givenDrops(1);
  const drop = new DropItem(fight);
  const root = drop.getGameObject();
  const pictures = () => root.getObjectsByProperty('isMesh', true).filter(mesh => mesh.scale.x === 0);
  drop._init('');
  drop._init('drop_gem');
  const [picture, ...others] = pictures();
  expect(others).toEqual([]);
  drop.onDelete();
  expect(picture).toMatchObject({ destroyed: true, parent: null });
});

test('the stock builds a kind once, and hands out only the level that is asked for', () => {
  const { fight } = givenFight({ team1: [1001], team2: [1002] });
  const stock = fight.field.getPlayer3DPreparer();
  stock.prepareMonsterIDList([1, 1], 4, 1, 2);
  // The stocked monsters are not among the fight's players, who are still the two gods.
  expect(fight.field.getPlayerManager().members()).toHaveLength(2);
  // Asking for level 5 gives null and takes nothing out, while level 4 hands one over and leaves 1
  // of 2.
  expect([stock.tryGet(1, 5, 1), stock.getList(1).length]).toEqual([null, 2]);
  expect([stock.tryGet(1, 4, 1)?.isSaved, stock.getList(1).length]).toEqual([true, 1]);
});
