/*
 * Plays the sandbox through a visitor that sends the client's requests, and checks the answers and
 * the player's state afterwards. Most tests start with a new player, give him goods by command and
 * compare what was told or gained. Time is moved in two ways: through the world's own clock, or
 * through a test machine whose clock can also be set back. Since rewards may arrive by mail,
 * diamonds are counted only after the letters have been emptied.
 */
import { expect, test } from 'vitest';
import { EXPEDITION_BUTTONS } from '../../src/data/config/gods/godExpeditionTables';
import { q_shop } from '../../src/data/config/shopProtoManager';
import { DevilState } from '../../src/data/nodes/devil/devilBosses';
import { sum } from '../../src/framework/mathUtils';
import { DAY, HOUR } from '../../src/framework/utils/durations';
import { ReqBuyArenaEnterCntMsg } from '../../src/protocol/arena';
import { ReqFindBackInfoMsg, ResFindBackInfoMsg } from '../../src/protocol/benefits';
import { ReqMChapterGetBoxRewardMsg, ResMChapterGetBoxRewardMsg } from '../../src/protocol/chapter';
import { GmCommandMsg, ReqHeartMsg } from '../../src/protocol/connection';
import { ResEntryInfoStateChangeMsg } from '../../src/protocol/devilBefall';
import { ReqDragonOpenPanelMsg, ResDragonGetInfosMsg } from '../../src/protocol/dragons';
import {
  ReqExpedTargetRewardMsg,
  ReqExpedWinMsg,
  ReqJoinExpedFBMsg,
  ResExpedStageIdChangeMsg,
} from '../../src/protocol/expedition';
import { ResOfflinebenefitsMsg } from '../../src/protocol/fastFight';
import { ResFuncOpenUpdateListMsg } from '../../src/protocol/functionOpen';
import {
  GodArmGroup,
  ReqGodArmBaptizeMsg,
  ReqGodArmOneKeyCompMsg,
  ResGodArmBaptizeMsg,
  ResGodArmOneKeyCompMsg,
} from '../../src/protocol/godArms';
import {
  ReqGodExpedInfoMsg,
  ReqGodExpedStartMsg,
  ResGodExpedInfoMsg,
} from '../../src/protocol/godExpedition';
import {
  ReqComposeGodMsg,
  ReqGodUpLvlMsg,
  ResComposeGodMsg,
  ResGodLevelChangeMsg,
  ResGodPackMsg,
  ResGodPictorialsMsg,
} from '../../src/protocol/gods';
import { ReqAddGuildHelpInfosMsg } from '../../src/protocol/guildHelp';
import { ReqUseItemMsg, ResItemAddMsg, ResItemChangeMsg, ResItemRemoveMsg } from '../../src/protocol/items';
import { ReqMailDeleteMsg, ReqMailItemsMsg, ResMailDeleteStatusMsg } from '../../src/protocol/mail';
import { PersonalNoticeMsg } from '../../src/protocol/notice';
import {
  ResGoldChangeMsg,
  ResMyPlayerInfoMsg,
  ResPlayerTotalFightPowerChangeMsg,
} from '../../src/protocol/player';
import { ReqPlayerInfoMsg, ResPlayerInfoMsg } from '../../src/protocol/playerInfo';
import { ReqLifeCardRewardMsg, ReqRechargeMsg, ResRechargeSuccessMsg } from '../../src/protocol/recharge';
import {
  ReqAllRedPointInfoMsg,
  ResAllRedPointInfoMsg,
  ResRedPointInfoMsg,
} from '../../src/protocol/redPoint';
import {
  ReqBuyItemMsg,
  ReqRefreshItemsMsg,
  ReqShopInfoMsg,
  ResBuySuccessMsg,
  ResShopInfoMsg,
} from '../../src/protocol/shop';
import {
  ReqSelectZoneFightGodsMsg,
  ResZoneFightGodsMsg,
  ResZoneFightSelectorMsg,
} from '../../src/protocol/troops';
import { ReqEnterSglZoneMsg, ResEndPanelItemsMsg, ResOnEnterSglZoneMsg } from '../../src/protocol/zoneFight';
import { mailsOf } from '../../test/mails';
import { only, testMachine, Visitor } from '../../test/visitor';
import { armId, GEM_DUST, SPECIAL } from '../content/arms';
import { piecesOf } from '../content/gear';
import { DIAMONDS, GOLD } from '../content/items';
import { offers } from '../content/offers';
import { welfare } from '../content/welfare';
import { countItems } from './bag';
import { press } from './buttons';
import { camp } from './heroes';
import { World } from './index';
import { newPlayer } from './player';
import { inMemory } from './records';
import { amountOf } from './wallet';

/**
 * The ids of the two letters that a new player finds in his mailbox are 2 and 1.
 */
const GRANNY = 2n;
/** What a parcel by mail holds. */
const PARCEL = 1500470002;
const WELCOME = 1n;
const CHEST = 1500470001;

function player() {
  const visitor = new Visitor();
  visitor.play();
  return visitor;
}

/** All that she has, with what her letters hold. */
function diamondsOf(visitor: Visitor): number {
  // Asks for the ids 0 to 49 without looking which of them exist. A test that brings a letter with
  // a higher id would not have it counted.
  visitor.ask(new ReqMailItemsMsg({ mailIds: Array.from({ length: 50 }, (_, i) => BigInt(i)) }));
  return amountOf(visitor.player, DIAMONDS);
}

test('presents in a letter can be taken once, then the letter may go and its red point with it', () => {
  const anna = player();
  anna.ask(new ReqAllRedPointInfoMsg());
  const simples = mailsOf(anna);
  expect(simples).toHaveLength(2);

  const taken = anna.ask(new ReqMailItemsMsg({ mailIds: [GRANNY, WELCOME] }));
  expect(only(taken, ResItemAddMsg)).toHaveLength(2);
  // Both letters are emptied by one request, and the red point is told once, with its final
  // number.
  expect(only(taken, ResRedPointInfoMsg)).toMatchObject([{ redPoint: { funcId: 108, num: 0 } }]);
  // Taking from an emptied letter adds nothing.
  expect(only(anna.ask(new ReqMailItemsMsg({ mailIds: [GRANNY] })), ResItemAddMsg)).toEqual([]);
  const gone = anna.ask(new ReqMailDeleteMsg({ mailIds: [GRANNY] }));
  expect(gone).toMatchObject([new ResMailDeleteStatusMsg({ mailIds: [GRANNY] })]);
});

test('a full mailbox loses nothing that it holds', () => {
  const anna = player();
  const before = amountOf(anna.player, PARCEL);
  // The box holds 200 letters, so 50 of these parcels find no room. The total of 250 below shows
  // that the contents of those 50 must reach the player in another way.
  for (let i = 0; i < 250; i++) press(anna.world, 'A parcel by mail');
  const simples = mailsOf(anna);
  expect(simples).toHaveLength(200);
  anna.ask(new ReqMailItemsMsg({ mailIds: simples.map(({ mailId }) => mailId) }));
  expect(amountOf(anna.player, PARCEL) - before).toBe(250);
});

test('whoever only looks hears that a devil has run away', () => {
  const machine = testMachine();
  const anna = new Visitor(new World(machine));
  anna.play('veteran');
  press(anna.world, 'A devil comes');
  // Only the machine's clock moves here. The heartbeat is the first request after it, so the news
  // must come without the devil's panel being opened.
  machine.pass(DAY);
  expect(only(anna.ask(new ReqHeartMsg()), ResEntryInfoStateChangeMsg)).toContainEqual(
    new ResEntryInfoStateChangeMsg({ befallId: 1n, state: DevilState.gone }),
  );
});

test('what the guild gives to a member who has left waits in his mail', () => {
  const machine = testMachine();
  const world = new World(machine);
  const asker = new Visitor(world);
  asker.play('veteran');
  asker.ask(new ReqAddGuildHelpInfosMsg({ itemId: piecesOf(1001) }));
  asker.leave();
  machine.pass(DAY / 24);
  const again = new Visitor(world);
  // The same account name brings back the same player, now through a new visitor.
  again.play('veteran');
  const simples = mailsOf(again);
  // The guild's letter is expected at the head of the list.
  expect(simples[0]).toMatchObject({ title: 'Your guild helps', isAttachment: 1 });
});

test("a player's card shows the troops that guard him in the mode from which it is opened", () => {
  const anna = player();
  const FIRST_STRANGER = 3_000_000_000n;
  const troopsFrom = (type: number) => {
    const request = new ReqPlayerInfoMsg({ playerId: FIRST_STRANGER, type });
    const [{ troops }] = only(anna.ask(request), ResPlayerInfoMsg);
    // One number for each troop, namely how many heroes stand in it. Three troops of five read [5,
    // 5, 5], and no troops at all read [].
    return troops.map(({ gods }) => gods.length);
  };
  const From = { chat: 0, ladder: 2, crossArena: 4 };
  expect(troopsFrom(From.crossArena)).toEqual([5, 5, 5]);
  expect(troopsFrom(From.ladder)).toEqual([5]);
  expect(troopsFrom(From.chat)).toEqual([]);
});

test("a player's card counts all his dragons, as his own profile does", () => {
  const anna = new Visitor();
  anna.play('veteran');
  const [{ dragonInfos }] = only(anna.ask(new ReqDragonOpenPanelMsg()), ResDragonGetInfosMsg);
  const [{ dragons }] = only(anna.ask(new ReqPlayerInfoMsg({ playerId: anna.player.id })), ResPlayerInfoMsg);
  // Sums are compared because the two messages list the dragons in records of their own; only the
  // fight power has to agree.
  const powerOf = (list: readonly { fightPower: number }[]) => sum(list.map(({ fightPower }) => fightPower));
  expect(powerOf(dragons)).toBe(powerOf(dragonInfos));
});

test('a chest turns into what it holds', () => {
  const anna = player();
  // Both chests come as one stack, with one itemId that serves for all the uses below.
  const [{ item }] = only(anna.ask(new GmCommandMsg({ command: `give ${CHEST} 2` })), ResItemAddMsg);
  const one = anna.ask(new ReqUseItemMsg({ itemId: item.itemId, num: 1 }));
  expect(only(one, ResItemChangeMsg)).toMatchObject([{ item: { num: 1 } }]);
  expect(only(one, ResGoldChangeMsg)).toMatchObject([{ gold: 5000 }]);
  // One chest is left. An order for two is turned down as a whole and does not open the one that
  // is there.
  const tooMany = anna.ask(new ReqUseItemMsg({ itemId: item.itemId, num: 2 }));
  expect(only(tooMany, ResGoldChangeMsg)).toEqual([]);
  // The last of a stack is told as removed, where the earlier use was told as a change.
  const last = anna.ask(new ReqUseItemMsg({ itemId: item.itemId, num: 1 }));
  expect(only(last, ResItemRemoveMsg)).toHaveLength(1);
});

test('a shop sells what it shows, while there is money and stock', () => {
  const anna = player();
  const shop = { shopModelId: 1 };
  const [{ shopDynItems }] = only(anna.ask(new ReqShopInfoMsg(shop)), ResShopInfoMsg);
  const [{ shopId }] = shopDynItems;
  const poor = anna.ask(new ReqBuyItemMsg({ ...shop, shopId, num: 1 }));
  expect(only(poor, ResBuySuccessMsg)).toEqual([]);
  // A purchase that fails for lack of money names the currency that is missing.
  expect(only(poor, PersonalNoticeMsg)).toMatchObject([{ values: ['Gold'] }]);

  // In these commands -1 stands for gold and -2 for diamonds.
  anna.ask(new GmCommandMsg({ command: 'give -1 1000000' }));
  const bought = anna.ask(new ReqBuyItemMsg({ ...shop, shopId, num: 1 }));
  expect(only(bought, ResBuySuccessMsg)).toHaveLength(1);
  expect(anna.ask(new ReqShopInfoMsg(shop))).toMatchObject([{ shopItems: [{ shopId, times: 1 }] }]);
  // An order that is too large sells nothing, not even a part of it.
  const tooMany = anna.ask(new ReqBuyItemMsg({ ...shop, shopId, num: 100 }));
  expect(only(tooMany, ResBuySuccessMsg)).toEqual([]);
  // The first refresh is free. It forgets what was bought, and one free refresh remains.
  const fresh = anna.ask(new ReqRefreshItemsMsg(shop));
  expect(fresh).toMatchObject([{ shopItems: [], shopExInfos: { leftFreeCount: 1 } }]);

  anna.ask(new GmCommandMsg({ command: 'give -2 1000' }));
  // Of these 12 refreshes one is still free, which leaves 11 to be paid for. The count ends at 10,
  // so the last one is not granted.
  for (let time = 0; time < 12; time++) anna.ask(new ReqRefreshItemsMsg(shop));
  expect(anna.ask(new ReqShopInfoMsg(shop))).toMatchObject([{ shopExInfos: { useBuyCount: 10 } }]);
});

test('goods by term are sold at the price of the chosen term, and go when it is over', () => {
  const anna = player();
  // Taken from the table, so the test holds for whichever goods are the first with a choice of
  // term.
  const goods = q_shop.values().find(({ q_term_select }) => q_term_select)!;
  const buy = (shopId: number) =>
    only(anna.ask(new ReqBuyItemMsg({ shopModelId: goods.q_type, shopId, num: 1 })), ResBuySuccessMsg).length;
  // Exactly the price of 30 days, with nothing to spare.
  anna.ask(new GmCommandMsg({ command: `give ${goods.q_cost_id} ${goods.q_now_30cost}` }));
  // Tried in this order: the goods themselves, the purchase for ever and the one for 30 days. The
  // first two must fail without taking money, or the third could not be paid.
  expect([goods.q_id, goods.q_buy_foreverid, goods.q_buy_30id].map(buy)).toEqual([0, 0, 1]);
  const held = () => countItems(anna.player, goods.q_item_id);
  // After 29 days the goods are still held; the thirtieth day takes them away and tells of it
  // once.
  anna.world.moveClock(29 * DAY);
  expect(held()).toBe(1);
  anna.world.moveClock(DAY);
  expect(held()).toBe(0);
  expect(anna.hear(ResItemRemoveMsg)).toHaveLength(1);
});

test('five entries to the arena cost the same at once as one by one', () => {
  const anna = player();
  const paidFor = (...orders: number[]) => {
    const before = amountOf(anna.player, DIAMONDS);
    for (const buyCnt of orders) anna.ask(new ReqBuyArenaEnterCntMsg({ buyCnt }));
    return before - amountOf(anna.player, DIAMONDS);
  };
  expect(paidFor(5)).toBe(paidFor(1, 1, 1, 1, 1));
});

test('money buys diamonds and a VIP level', () => {
  const anna = player();
  const told = anna.ask(new ReqRechargeMsg({ qid: 3, oid: 'a' }));
  expect(only(told, ResGoldChangeMsg)).toMatchObject([{ diamond: 1360 }]);
  expect(only(told, ResRechargeSuccessMsg)).toMatchObject([{ oid: 'a' }]);
  // The same purchase raises the VIP level to 1 and the room for heroes to 110.
  expect(anna.player.vip).toBe(1);
  expect(only(told, ResGodPackMsg)).toMatchObject([{ godBagMax: 110 }]);
});

test('the card for life has a red point while something waits, also from days without a claim', () => {
  const anna = player();
  anna.ask(new ReqAllRedPointInfoMsg());
  // Each call returns only the messages that have not been heard before. This is why the expected
  // lists hold one number each and do not grow.
  const points = () =>
    anna
      .hear(ResRedPointInfoMsg)
      .filter(({ redPoint }) => redPoint?.funcId === welfare.lifeCard.id)
      .map(({ redPoint }) => redPoint?.num);
  const claim = () => {
    const before = amountOf(anna.player, GOLD);
    anna.ask(new ReqLifeCardRewardMsg());
    return amountOf(anna.player, GOLD) - before;
  };
  anna.ask(new ReqRechargeMsg({ qid: offers.lifeCard.id }));
  expect(points()).toEqual([1]);
  // The array is filled from left to right, so the claim is made before the points are read.
  expect([claim(), points()]).toEqual([10_000, [0]]);
  anna.world.moveClock(9 * DAY);
  // Nine days without a claim bring a single message with the number 9, and the next claim pays 9
  // times 10,000.
  expect(points()).toEqual([9]);
  expect([claim(), points()]).toEqual([90_000, [0]]);
  expect(claim()).toBe(0);
});

test('a clock that is put right takes nothing away that was bought while it ran ahead', () => {
  const machine = testMachine();
  const anna = new Visitor(new World(machine));
  anna.play();
  const gold = () => {
    const before = amountOf(anna.player, GOLD);
    anna.ask(new ReqLifeCardRewardMsg());
    return amountOf(anna.player, GOLD) - before;
  };
  // The purchases are made while the clock runs 50 days ahead, and the first day's gold is claimed
  // before it is set back.
  machine.pass(50 * DAY);
  for (const qid of [offers.lifeCard.id, offers.angel.id]) anna.ask(new ReqRechargeMsg({ qid }));
  anna.ask(new ReqLifeCardRewardMsg());
  machine.pass(-50 * DAY);
  anna.world.moveClock(HOUR);
  // That claim still counts under the corrected clock, so the same gold is not paid twice.
  expect(gold()).toBe(0);
  // Counting empties the letters, so the difference below holds only what the next day brings.
  const before = diamondsOf(anna);
  anna.world.moveClock(DAY);
  expect(diamondsOf(anna) - before).toBe(60);
  expect(gold()).toBe(10_000);
});

test('what pays every day for a month pays for each of the 30 days, also for those without a login', () => {
  const anna = player();
  for (const qid of [1202, offers.angel.id]) anna.ask(new ReqRechargeMsg({ qid }));
  const paid = (days: number) => {
    const before = diamondsOf(anna);
    anna.world.moveClock(days * DAY);
    return diamondsOf(anna) - before;
  };
  // A day brings 140 diamonds: 80 from the pass 1202 and 60 from the angel. After 1 and 9 paid
  // days, 20 of the 30 are left, so 50 days away pay for 20 and the day after for none.
  expect([0.1, 1, 9, 50, 1].map(paid)).toEqual([0, 140, 9 * 140, 20 * 140, 0]);
  // Both month cards, with what VIP 5 adds to the big one.
  for (const _ of [1, 2, 3, 4]) anna.ask(new ReqRechargeMsg({ qid: 3 }));
  // By now the pass and the angel have run out, so the 208 diamonds come from the cards alone.
  expect([anna.player.vip, paid(1)]).toEqual([5, 30 + 128 + 50]);
});

test('a pass that is bought again before its end pays for both months, and no more when the clock was wrong', () => {
  const machine = testMachine();
  const anna = new Visitor(new World(machine));
  anna.play();
  const before = diamondsOf(anna);
  const paidAfter = (days: number) => {
    machine.pass(days * DAY);
    anna.ask(new ReqHeartMsg());
    // The pass pays 80 diamonds a day, so the result is the number of days paid since the start.
    return (diamondsOf(anna) - before) / 80;
  };
  anna.ask(new ReqRechargeMsg({ qid: 1202 }));
  expect(paidAfter(10)).toBe(10);
  anna.ask(new ReqRechargeMsg({ qid: 1202 }));
  // The second pass is bought on day 10, which makes 60 days in all. Day 30 has paid 30; setting
  // the clock back 20 days adds nothing; the next 10 days pay again and make 40; of the 40 days
  // after that only 20 are still owed.
  expect([20, -20, 10, 40].map(paidAfter)).toEqual([30, 30, 40, 60]);
});

test('what an older version has sold for a month pays on', () => {
  const machine = testMachine();
  const now = machine.now();
  // The records are written by hand in the older form, with the end of a card and the time of a
  // purchase, as they would be loaded from storage.
  const owner = {
    ...newPlayer(1n, 'Anna', now),
    account: 'anna',
    kept: {
      cards: { ends: { 2: now + 30 * DAY }, paidDay: Math.floor(now / DAY) },
      purchaseTimes: { 1202: now },
    },
  };
  // Only loading is replaced, so the world starts with this one player.
  const anna = new Visitor(new World(machine, { ...inMemory, load: () => [owner] }));
  anna.play();
  const before = diamondsOf(anna);
  anna.world.moveClock(40 * DAY);
  // Forty days pass, but just 30 are paid: 30 times 110 makes 3300.
  expect(diamondsOf(anna) - before).toBe(30 * (30 + 80));
});

test("a knight's pass adds to the gold of a night away what it promises", () => {
  const anna = player();
  const foundAtNight = () => {
    press(anna.world, 'Come back after a night');
    const [{ specialItems }] = anna.hear(ResOfflinebenefitsMsg);
    return Number(specialItems.find(({ itemId }) => itemId === GOLD)!.itemCount);
  };
  const usual = foundAtNight();
  anna.ask(new ReqRechargeMsg({ qid: 1202, oid: 'a' }));
  // A precision of -1 allows a difference of less than 5, which leaves room for rounding.
  expect(foundAtNight()).toBeCloseTo(1.1 * usual, -1);
  // It ends four hours before he is back.
  anna.world.moveClock(30 * DAY + 4 * HOUR);
  // Half of the 10 percent remains, since the pass counts only for the part of the night before
  // its end.
  expect(foundAtNight()).toBeCloseTo(1.05 * usual, -1);
});

test('a won stage opens the next, brings levels, and levels open functions', () => {
  const anna = player();
  // The steps build on each other: joining offers the troops, one of them is chosen, and only then
  // is the stage entered.
  const [{ zoneModelId, groups }] = only(anna.ask(new ReqJoinExpedFBMsg()), ResZoneFightSelectorMsg);
  const chosen = anna.ask(new ReqSelectZoneFightGodsMsg({ zoneModelId, troopIndex: groups[0].troopIndex }));
  expect(only(chosen, ResZoneFightGodsMsg)[0].gods).toHaveLength(5);
  expect(only(anna.ask(new ReqEnterSglZoneMsg()), ResOnEnterSglZoneMsg)).toMatchObject([
    { subModelId: 10001 },
  ]);

  const won = anna.ask(new ReqExpedWinMsg());
  expect(only(won, ResExpedStageIdChangeMsg)).toMatchObject([{ nStageId: 10002, doneStageId: 10001 }]);
  expect(only(won, ResEndPanelItemsMsg)).toMatchObject([{ panelInfo: { endStatus: { status: 0 } } }]);
  expect(only(won, ResFuncOpenUpdateListMsg)[0].updateList.length).toBeGreaterThan(0);
  // The stage has been won and no new fight joined, so a second report of victory is met with
  // silence.
  expect(anna.ask(new ReqExpedWinMsg())).toEqual([]);
});

test('a reward for coming far is given when the player has come so far, and once', () => {
  const anna = player();
  const diamonds = () => anna.player.money[-2] ?? 0;
  const take = () => anna.ask(new ReqExpedTargetRewardMsg({ targetId: 1 }));
  // Too early, as no stage has been won. This attempt must not use up the reward either.
  take();
  expect(diamonds()).toBe(0);
  for (let stage = 0; stage < 5; stage++) {
    anna.ask(new ReqJoinExpedFBMsg());
    anna.ask(new ReqExpedWinMsg());
  }
  take();
  // The second request after the five stages adds nothing, so the sum stays at 100.
  take();
  expect(diamonds()).toBe(100);
});

test('a waiting troop earns by the time that has passed, for half a day at most', () => {
  const machine = testMachine();
  const anna = new Visitor(new World(machine));
  anna.play();
  const earned = (hours: number) => {
    machine.pass(hours * 3_600_000);
    const [answer] = only(anna.ask(new ReqMChapterGetBoxRewardMsg()), ResMChapterGetBoxRewardMsg);
    // Undefined if there is no answer or the reward list is empty, as happens when no time has
    // passed.
    return answer?.rewardList[0]?.nNum;
  };
  const anHour = earned(1);
  expect(anHour).toBeGreaterThan(0);
  // The 100 hours are cut to 12. Each claim starts the count anew, so the 2 hours are not mixed
  // with the first one.
  expect([earned(0), earned(2), earned(100)]).toEqual([undefined, 2 * anHour, 12 * anHour]);
  // The claims add up: 1 + 2 + 12 hours.
  expect(anna.player.money[-1]).toBe(15 * anHour);
});

test('enough pieces of a hero bring the hero', () => {
  const anna = player();
  const pieces = piecesOf(1012);
  const compose = () =>
    only(anna.ask(new ReqComposeGodMsg({ itemModelId: pieces, num: 1 })), ResComposeGodMsg);
  // Enough for one hero but not for two, so the second attempt finds too few pieces left.
  anna.ask(new GmCommandMsg({ command: `give ${pieces} 31` }));
  expect(compose()).toMatchObject([{ listModelId: [{ godModelId: 1012 }] }]);
  expect(compose()).toEqual([]);
  // A new visitor in the same world receives everything afresh, which shows that the hero was kept
  // and not merely announced.
  const [{ hasGods }] = only(new Visitor(anna.world).play(), ResGodPictorialsMsg);
  expect(hasGods).toContain(1012);
});

test('who comes back later sees that his heroes are home from their expedition', () => {
  const machine = testMachine();
  const sender = new Visitor(new World(machine));
  sender.play('veteran');
  // Finds the number on the expedition's red point, or undefined if the list has no such entry.
  const homecomers = (visitor: Visitor) =>
    only(visitor.ask(new ReqAllRedPointInfoMsg()), ResAllRedPointInfoMsg)[0].redPointList.find(
      ({ funcId }) => funcId === EXPEDITION_BUTTONS[0],
    )?.num;
  const [{ tasks }] = only(sender.ask(new ReqGodExpedInfoMsg()), ResGodExpedInfoMsg);
  const godIds = camp(sender.player).heroes.map(({ id }) => id);
  // All heroes leave on a single task, so its return counts as 1 and not as the number of heroes.
  sender.ask(new ReqGodExpedStartMsg({ taskId: tasks[0].taskId, godIds }));
  expect(homecomers(sender)).toBe(0);
  machine.pass(DAY);
  // The day is over before she leaves, and no request in between has told her. The later visitor
  // must learn it from the first list of red points.
  sender.leave();
  const later = new Visitor(sender.world);
  later.play('veteran');
  expect(homecomers(later)).toBe(1);
});

// Each row gives the arm that is held and the one arm that may come out of the change.
test.each([
  ['an arm', armId(1, 1, 2), armId(1, 2, 2)],
  ['an enchanted arm', armId(SPECIAL, 1, 2, 5), armId(SPECIAL, 2, 2)],
])('whoever pays to have %s changed gets another one', (_, modelId, other) => {
  const anna = player();
  for (const goods of [`${modelId} 1`, `${GEM_DUST} 1000`, '-1 1000000'])
    anna.ask(new GmCommandMsg({ command: `give ${goods}` }));
  // Eight draws make it likely that a wrong result shows. The set must hold the other arm alone:
  // drawing the same arm again would add its id, and a draw that fails would add undefined.
  const draws = Array.from(
    { length: 8 },
    () => only(anna.ask(new ReqGodArmBaptizeMsg({ modelId })), ResGodArmBaptizeMsg)[0]?.targetId,
  );
  expect(new Set(draws)).toEqual(new Set([other]));
});

// Two orders of three arms each. In the first row the arms suffice for one order only, in the
// second the gold does.
test.each([
  ['arms', 3, 1_000_000],
  ['gold', 6, 10_000],
])('%s that an earlier order has used up are told as no failure', (_, count, gold) => {
  const anna = player();
  const arm = armId(2, 1, 1);
  anna.player.money[GOLD] = gold;
  anna.ask(new GmCommandMsg({ command: `give ${arm} ${count}` }));
  // Both groups name the same arms, so the second depends on what the first has left.
  const groups = [1, 2].map(() => new GodArmGroup({ modelId: [arm, arm, arm] }));
  const answer = anna.ask(new ReqGodArmOneKeyCompMsg({ groups }));
  // One status for two orders: the second is passed over quietly, without a notice about missing
  // goods or money.
  expect(only(answer, ResGodArmOneKeyCompMsg)[0].status).toHaveLength(1);
  expect(only(answer, PersonalNoticeMsg)).toEqual([]);
});

test('heroes grow for their price, and the fight power with them', () => {
  const { world } = player();
  const anna = new Visitor(world);
  // The answer to a login holds the heroes and the total fight power, the values from which the
  // test starts.
  const again = anna.play();
  const [hero] = only(again, ResGodPictorialsMsg)[0].pictorialInfos;
  const [{ totalFightPower }] = only(again, ResMyPlayerInfoMsg);
  expect(hero.fightPower).toBeGreaterThan(0);
  // The total is a bigint and the hero's own power a number, hence the conversion. It is larger
  // than the first hero's, as he is not the only source of it.
  expect(totalFightPower).toBeGreaterThan(BigInt(hero.fightPower));

  // The level here is the number of levels to add: from 1 the hero reaches 5.
  const grow = new ReqGodUpLvlMsg({ godId: hero.godId, level: 4 });
  // Without the means, the answer repeats the unchanged level.
  expect(only(anna.ask(grow), ResGodLevelChangeMsg)).toMatchObject([{ level: 1 }]);
  anna.ask(new GmCommandMsg({ command: 'give -1 100000' }));
  // Growing takes this second currency as well as gold.
  anna.ask(new GmCommandMsg({ command: 'give -12 100000' }));
  const grown = anna.ask(grow);
  expect(only(grown, ResGodLevelChangeMsg)).toMatchObject([{ level: 5 }]);
  expect(only(grown, ResPlayerTotalFightPowerChangeMsg)).toHaveLength(1);
});

test('a day without the player can be had back until the next reset', () => {
  const anna = player();
  const missed = () =>
    only(anna.ask(new ReqFindBackInfoMsg()), ResFindBackInfoMsg)[0].items.map(({ num }) => num);
  expect(missed()).toEqual([]);
  anna.world.moveClock(2 * DAY);
  // Two kinds of goods can be had back, one of each, for the day that was missed.
  expect(missed()).toEqual([1, 1]);
  anna.world.moveClock(DAY);
  // One more day closes the offer and brings no new one.
  expect(missed()).toEqual([]);
});
