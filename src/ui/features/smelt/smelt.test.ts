/*
 * Drives the smelting pages through a headless client, tapping what the player sees and comparing
 * the goods held before and after. Most accounts are fresh and get their goods by a string, so the
 * counts expected follow from that string; the veterans bring or press for theirs. Waits and a
 * changeable delay decide whether a tap falls before or after a reply or an effect, which is what
 * several of the tests are about.
 */
import { expect, test } from 'vitest';
import { armId, SPECIAL } from '../../../../sandbox/content/arms';
import { gearId, JOB_SWORD } from '../../../../sandbox/content/gear';
import { Charm } from '../../../../sandbox/content/smelt';
import { cashier, outside, play } from '../../../../test/headless';
import { closeDialogByType } from '../../../core/dialogs';
import { q_skin } from '../../../data/config/godLookTables';
import { held } from '../../../data/config/gods/costs';
import { q_godequip } from '../../../data/config/gods/godEquipTables';
import { ArmCompoundParser } from '../../../data/gods/armCompoundParser';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ReqGodSkinxCompoundMsg, ResGodSkinUpdateMsg } from '../../../protocol/gods';
import { GodSkinBean } from '../../../protocol/roleRecords';
import { nameOfSkin } from '../../framework/icons/gearIcons';
import { openPage } from '../../framework/openPage';

/**
 * The id under which gold is both handed out and counted here. Goods are written as id,count pairs
 * joined by semicolons.
 */
const GOLD = -1;

/**
 * The goods arrive before the page opens, so its first drawing already counts them. Judging by the
 * tests, tab 0 holds equipment, 1 arms and 2 skins.
 */
async function inForge(account: string, goods: string, tab: number) {
  const player = await play({ account });
  await player.until(() => player.find('Market'), 'the city');
  await player.receive(goods);
  openPage(PageUIType.smelt, tab);
  await player.wait(1000);
  return player;
}

test('three swords become a better one, once for whoever taps again before he sees it', async () => {
  const anna = await inForge('anna', `${GOLD},50000;${gearId(1, 1)},7`, 0);
  // The second tap comes at once and the third half a second later, while the first order's result
  // is still to be shown.
  for (const pause of [0, 500, 1500]) {
    await anna.tap('Put together');
    await anna.wait(pause);
  }
  // One order takes 3 of the 7 and leaves 4. Had a second tap counted, this would read 1 and 2.
  expect([held(gearId(1, 1)), held(gearId(1, 2))]).toEqual([4, 1]);
  closeDialogByType(Type.GetGiftTip);
  await anna.wait(500);
  await anna.tap('Put together');
  // Leaves the page right after ordering, so the result has to open without the page that asked
  // for it.
  await anna.tap('LeavePageBox');
  await anna.wait(1500);
  expect(services.uiSystem.hasDialogOpening(Type.GetGiftTip)).toBe(true);
});

test('on a slow line a piece of another slot needn’t wait for the first', async () => {
  const anna = await inForge('annaOnASlowLine', `${GOLD},50000;${gearId(1, 1)},3;${gearId(2, 1)},3`, 0);
  // The delay is raised just for the taps, so that the second order is given while the first is
  // unanswered.
  outside.delay = 15;
  await anna.taps('Put together', 'tab1', 'Put together');
  outside.delay = 1;
  await anna.wait(3000);
  // Three pieces of each slot suffice for one product each. A lock held across slots would leave
  // the second at 0.
  expect([held(gearId(1, 2)), held(gearId(2, 2))]).toEqual([1, 1]);
});

test('what was used up is gone from the benches, though the reply was lost', async () => {
  const anna = await inForge('annaOnADeadLine', `${GOLD},90000;${gearId(1, 1)},7;${armId(2, 1, 1)},6`, 0);
  await anna.wait(1000);
  await anna.loseAnswerTo('Put together');
  // The anvil writes pieces owned over pieces needed: 7 less the 3 used up leaves 4.
  await anna.see('4/3');
  openPage(PageUIType.smelt, 1);
  await anna.taps('btnOneKey');
  await anna.see('arm0');
  await anna.loseAnswerTo('sure');
  // Six equal arms are two sets of three, so one order for the whole bench leaves none to offer.
  await anna.see('There are no three alike.');
});

test('who goes for diamonds while the effect plays can combine his arms when he is back', async () => {
  const sapphire = armId(2, 1, 1);
  const anna = await inForge('annaInAHurry', `${GOLD},50000;${sapphire},3`, 1);
  await anna.taps('arm0', 'Put in', 'Combine');
  await anna.tap('OK');
  // Opens another page while the effect of the first compounding may still play. Coming back, the
  // bench must accept a tap again.
  openPage(PageUIType.vip);
  await anna.wait(1500);
  await anna.taps('LeavePageBox', 'Combine', 'OK');
  await anna.wait(2000);
  // Asks only that some were used up, as the taps may have led to more than one outcome.
  expect(held(sapphire)).toBeLessThan(3);
});

test('three arms are put in, and compounded after a question', async () => {
  const [ruby, sapphire] = [armId(1, 1, 1), armId(2, 1, 1)];
  const ben = await inForge('ben', `${GOLD},50000;${sapphire},5;${ruby},1`, 1);
  const gold = held(GOLD);
  await ben.tap('Combine');
  expect(ben.text()).toContain('Put in three first.');
  // After one kind has been put in, the first arm of another tab is tapped. Mixing kinds is
  // refused with the message checked below.
  for (const what of ['arm0', 'Put in', 'tab2', 'arm0']) {
    await ben.tap(what);
    await ben.wait(500);
  }
  expect(ben.text()).toContain('the same colour and level');
  await ben.tap('Combine');
  await ben.wait(500);
  await ben.tap(lang('sure'));
  await ben.wait(2000);
  // One compounding costs 10,000 gold, and the difference shows that it was charged once.
  expect(gold - held(GOLD)).toBe(10_000);
  expect(held(sapphire)).toBeLessThan(5);
});

test('who comes back before the reply keeps the arms that he puts in', async () => {
  const bella = await inForge('bella', `${GOLD},50000;${armId(2, 1, 1)},7`, 1);
  await bella.taps('arm0', 'Put in', 'Combine');
  outside.delay = 50;
  await bella.tap(lang('sure'));
  await bella.wait(900);
  // Goes to another tab and back while the reply is still out, then fills the bench anew. The late
  // reply must not empty it.
  await bella.taps('Smelt', 'Arms', 'arm0', 'Put in');
  outside.delay = 1;
  await bella.wait(3000);
  // The first order took 3 of 7. The second set lies on the bench but is still owned, so 4 are
  // held.
  expect(held(armId(2, 1, 1))).toBe(4);
  expect(bella.text()).toContain('80%');
});

test('packets are ordered by level and type, have no enchanted arms, are paid for in turn and never sent twice', async () => {
  cashier.lookAway();
  const cleo = await inForge(
    'cleo',
    `${armId(2, 1, 1)},7;${armId(1, 1, 1)},2;${armId(1, 2, 1)},2;${armId(1, 1, 4)},3;${armId(SPECIAL, 1, 2, 6)},3`,
    1,
  );
  // Receives the difference, which may be negative, so that exactly 25,000 gold is held whatever
  // the account began with.
  await cleo.receive(`${GOLD},${25_000 - held(GOLD)}`);
  const { packetArr } = ArmCompoundParser.getResult(false, [], []);
  // Gold is given to the packets in their order. At 10,000 each, 25,000 pays for two and leaves
  // 5,000, so the third is marked as not affordable.
  expect(packetArr.map(({ type, gou }) => [type, gou])).toEqual([
    [1, true],
    [2, true],
    [2, false],
  ]);
  expect(ArmCompoundParser.hasRP()).toBe(false);

  await cleo.tap('btnOneKey');
  await cleo.wait(500);
  await cleo.tap('sure');
  await cleo.wait(1500);
  expect(held(GOLD)).toBe(5000);
  closeDialogByType(Type.GetGiftTip);
  await cleo.receive(`${GOLD},50000`);
  await cleo.wait(1000);
  await cleo.tap('sure');
  await cleo.wait(1000);
  // The 5,000 left over and the 50,000 received are both still there, so the further tap was not
  // charged.
  expect(held(GOLD)).toBe(55_000);
});

test('the veteran compounds all swords at once, one for a job with a charm, and three skins', async () => {
  const dora = await play({ account: 'veteranSmelts' });
  await dora.press('Swords and charms for the forge');
  // Pauses after each tap so that dialogs and replies can follow, then closes the reward window,
  // which would otherwise stand over the next steps.
  const tap = async (...taps: string[]) => {
    for (const what of taps) {
      await dora.tap(what);
      await dora.wait(700);
    }
    closeDialogByType(Type.GetGiftTip);
    await dora.wait(700);
  };
  await dora.open(PageUIType.smelt);
  await dora.wait(1000);
  await tap('oneKeyCompose', 'sureButton');
  expect(held(gearId(1, 1))).toBeLessThan(3);

  // Two steps down from the job sword: the piece that is consumed to make the sword's direct
  // predecessor.
  const needed = q_godequip.get(q_godequip.get(JOB_SWORD)!.q_previous)!;
  // Adds the pieces and gold that one making takes, so the order succeeds whatever the veteran
  // owned before.
  await dora.receive(`${needed.q_Id},${needed.q_alloy_costSelf};${GOLD},${needed.q_alloy_costGold}`);
  const [swords, charms] = [held(needed.q_Id), held(Charm.ember)];
  await tap('tab4', 'amulet', 'charm0', 'sure', 'Put together');
  // The slider stands at one making, which uses the pieces of one product and a single charm.
  expect([swords - held(needed.q_Id), charms - held(Charm.ember)]).toEqual([needed.q_alloy_costSelf, 1]);

  const skins = () => services.data.SkinData.skinValues.reduce((sum, skin) => sum + skin.num, 0);
  const before = skins();
  await tap('Skins', 'skin0', 'Put in', 'btnCompound', 'OK');
  // Three copies go in and one skin comes out, so the sum over all skins falls by 2.
  expect(skins()).toBe(before - 2);
});

test('the last copy of a skin is named before it goes', async () => {
  const player = await play({ account: 'veteran' });
  const [{ modelId }] = services.data.SkinData.skinValues;
  const godSkins = [new GodSkinBean({ modelId, num: 3 })];
  // The simulated server sets the count to exactly three, so compounding three would use up the
  // last copy.
  outside.world.act(player.record, ({ send }) => send(new ResGodSkinUpdateMsg({ godSkins })));
  openPage(PageUIType.smelt, 2);
  await player.taps('skin0', 'Put in', 'Combine');
  await player.wait(500);
  expect(player.text()).toContain(`• the skin “${nameOfSkin(q_skin.get(modelId)!)}”`);
  // The question must hold the order back: nothing is sent before the OK, and one message after
  // it.
  expect(player.sent(ReqGodSkinxCompoundMsg)).toEqual([]);
  await player.tap('OK');
  expect(player.sent(ReqGodSkinxCompoundMsg)).toHaveLength(1);
});
