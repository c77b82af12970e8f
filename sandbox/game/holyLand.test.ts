/*
 * Plays the veteran's hallows and dragons, and a newcomer's first dragon, through the client's own
 * data nodes. Requests go out through the nodes, and the tests then wait until the client's state
 * shows what the answers changed. The steps build on one another: later expectations count on the
 * levels, slots and troop left by earlier requests.
 */
import { expect, test } from 'vitest';
import { DragonRedPointCtrl } from '../../src/data/nodes/holyLand/dragonRedPointCtrl';
import { MsgDispatcher } from '../../src/framework/msgDispatcher';
import { services } from '../../src/framework/services';
import { ReqDecomposeGodMsg } from '../../src/protocol/gods';
import { cashier, play } from '../../test/headless';
import { pieceOfDragon } from '../content/dragons';
import { MAIN_TROOP } from './heroes';

test("the veteran's hallows and dragons grow by every request", async () => {
  cashier.lookAway();
  const player = await play({ account: 'veteran' });
  const { HallowsNode: hallows, DragonNode: node } = services.data;
  const dragons = node.getData();
  // Dialogs that the answers would open do nothing here.
  services.openDialog = () => {};
  await player.until(() => hallows.anyHolyunLock, 'the hallows');
  expect([hallows.holyIds, hallows.GetTroopHolyId(MAIN_TROOP), dragons.fightDragons]).toEqual([
    [1, 2, 3],
    1,
    [1, 2, 3],
  ]);

  // the second hallow stands before a break
  hallows.ReqHolyUpgrade(2);
  hallows.ReqHolyUpStage(2);
  await player.wait(500);
  hallows.ReqHolyUpgrade(2);
  hallows.ReqHolyRefine(2);
  hallows.ReqHaloUpdate(2, 202);
  for (let i = 0; i < 3; i++) {
    hallows.ReqHaloUpdate(1, 101);
    await player.wait(500);
  }
  hallows.ReqHolySpiritActive(1);
  // The troop wears hallow 1 already, so naming it again takes it off.
  hallows.ReqGodTroopEditHoly(MAIN_TROOP, 1);
  await player.until(() => !hallows.GetTroopHolyId(MAIN_TROOP), 'the hallow to be taken off');
  expect(hallows.getLvStage(2)).toEqual({ level: 6, stage: 1, count: 1, spirit: 0 });
  expect([hallows.GethaloLv(2, 202), hallows.getLvStage(1).spirit]).toEqual([2, 1]);
  hallows.ReqHolyReset(2);
  await player.until(() => hallows.getLvStage(2).level === 1, 'the reset');
  // The reset of the second hallow leaves the first at its level, and there is nothing more to
  // reset in the second.
  expect([hallows.getLvStage(1).level, hallows.canReSet(2)]).toEqual([12, false]);

  expect(dragons.isOpenTrain(2, 1)).toBe(false);
  node.reqActivate(6);
  node.reqFeed(6, 1500630012, 1);
  node.reqStarsUp(2);
  node.reqSkillUp(2, 201);
  node.reqActivateTrain(12);
  // The same god is sent to two slots in turn. He ends up in the later one, so position 1 of
  // dragon 1 is free again and position 2 is taken.
  node.reqDragonTrain(11, 1n);
  node.reqDragonTrain(12, 1n);
  // Of this set the first 6 stays. The repeated 6 and the 8 come back as 0.
  node.reqFightSet([MAIN_TROOP], [6, 6, 8]);
  await player.until(() => dragons.fightDragons[0] === 6, 'the new fight set');
  expect([dragons.getLv(6), dragons.getDragonInfo(2)?.stars, dragons.getMainSkillLv(2)]).toEqual([3, 3, 3]);
  expect([1, 2].map(pos => dragons.isGodTrain(1, pos))).toEqual([false, true]);
  expect([dragons.isOpenTrain(2, 1), dragons.fightDragons]).toEqual([true, [6, 0, 0]]);

  // a trainer who is dismissed leaves his slot
  MsgDispatcher.Instance.sendNetData(new ReqDecomposeGodMsg({ godIds: [1n] }));
  node.reqOpenPanel();
  await player.until(() => !dragons.isGodTrain(1, 2), 'the free slot');
});

test('a dragon that can take a step is marked', async () => {
  // He pays without a tap.
  cashier.lookAway();
  const player = await play({ account: 'hatcher' });
  const isMarked = () => DragonRedPointCtrl.Instance.getDragonRp(1);
  services.openDialog = () => {};
  expect(isMarked()).toBe(false);
  // The pieces alone light the mark, and hatching the dragon puts it out.
  await player.receive(`${pieceOfDragon(1)},30`);
  expect(isMarked()).toBe(true);
  services.data.DragonNode.reqActivate(1);
  await player.until(() => !isMarked(), 'the dragon to have hatched');
});
