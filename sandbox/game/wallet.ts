import { CURRENCY_FIELDS } from '../../src/data/config/currencies';
import { SPIRIT } from '../../src/data/config/holyLand/sacrificeProtoMgr';
import { q_item } from '../../src/data/config/itemTables';
import { q_character } from '../../src/data/config/roleProtoManagers';
import { q_levelup_gift } from '../../src/data/config/welfare/smallWelfareTables';
import { numberPairs } from '../../src/framework/utils/text';
import { ItemInfo, ValueItemInfo } from '../../src/protocol/itemRecords';
import { ResLoginAllValueItemsMsg } from '../../src/protocol/items';
import {
  ResCurrencyChangeMsg,
  ResGoldChangeMsg,
  ResPlayerExpChangeMsg,
  ResPlayerLevelUpMsg,
} from '../../src/protocol/player';
import { ResRewardSucMsg } from '../../src/protocol/rankings';
import { ResSpiritNumUpdateMsg } from '../../src/protocol/sacrifice';
import type { MessageClass } from '../../src/protocol/wire';
import { SglZoneAwardItem } from '../../src/protocol/zoneRecords';
import { DIAMONDS, EXPERIENCE, GOLD, HERO_EXPERIENCE, HONOUR } from '../content/items';
import { prompts } from '../content/prompts';
import { addItems, countItems, itemName, removeItems } from './bag';
import { playerButton } from './buttons';
import { onEnter, type Turn } from './handlers';
import type { Player } from './player';
import { inRecord } from './record';
import { notifyOfThings } from './refuse';
import { forVeteran } from './veteran';

/** "item,count;item,count", as tables write it. Ids below 0 are currencies. */
export type Goods = string;

const pairs = (goods: Goods, times: number) =>
  numberPairs(goods).map(([id, count = 1]) => [id, count * times] as const);

/** The same with each kind once. */
function sums(goods: Goods, times: number): (readonly [id: number, count: number])[] {
  const counts = new Map<number, number>();
  for (const [id, count] of pairs(goods, times)) counts.set(id, (counts.get(id) ?? 0) + count);
  return [...counts];
}

type Thing = ({ id: number } | { itemModelId: number }) & { num: number | bigint };

export const goodsOf = (things: readonly Thing[]): Goods =>
  things.map(thing => `${'id' in thing ? thing.id : thing.itemModelId},${thing.num}`).join(';');

/** Item and count, once for each item. */
export function sum(goods: readonly (string | undefined)[]): [item: number, count: number][] {
  const sums = new Map<number, number>();
  for (const [item, count] of goods.flatMap(numberPairs)) sums.set(item, (sums.get(item) ?? 0) + count);
  return [...sums].filter(([, count]) => count > 0);
}

/** Goods as some messages list them. */
export const valueItems = (goods: Goods, times = 1): ValueItemInfo[] =>
  sums(goods, times).map(([itemMId, num]) => new ValueItemInfo({ itemMId, num }));

/** Goods as the end of a fight lists them. */
export const awardsOf = (goods: Goods) =>
  pairs(goods, 1).map(([itemModelId, num]) => new SglZoneAwardItem({ itemModelId, num }));

export function amountOf(player: Player, id: number): number {
  return id < 0 ? (player.money[id] ?? 0) : countItems(player, id);
}

export const canPay = (player: Player, price: Goods): boolean =>
  sums(price, 1).every(([id, count]) => amountOf(player, id) >= count);

/** "Gold × 500, Wood × 20". Of several notices at once only the last would be seen. */
export const inWords = (goods: Goods, times = 1) =>
  sums(goods, times)
    .map(([id, count]) => `${itemName(id)} × ${count}`)
    .join(', ');

/** The message that the client shows a gain by. */
export interface Shown {
  shownBy: MessageClass;
}

/** Hands things over, and a window shows them. */
export function award(turn: Turn, goods: Goods, times = 1): void {
  stock(turn, goods, times);
  const items = valueItems(goods, times).map(
    ({ itemMId, num }) => new ItemInfo({ itemModelId: itemMId, num }),
  );
  turn.send(new ResRewardSucMsg({ items }));
}

/** The same where a window would be in the way: a line that floats up tells of it. */
export function giveInPassing(turn: Turn, goods: Goods, times = 1): void {
  stock(turn, goods, times);
  notifyOfThings(turn, prompts.gain, inWords(goods, times));
}

/** The same where the client itself shows what came, when it gets the reply that is named here. */
export function give(turn: Turn, goods: Goods, _how: Shown, times = 1): void {
  stock(turn, goods, times);
}

/**
 * The same without a word: for what testers ask for, and for what was the player's before. The monkey fails on
 * whatever else comes in silence.
 */
export function stock(turn: Turn, goods: Goods, times = 1): void {
  for (const [id, count] of pairs(goods, times)) {
    if (id === EXPERIENCE) gainExperience(turn, count);
    else if (id < 0) setMoney(turn, id, amountOf(turn.player, id) + count);
    else if (id > 0) addItems(turn, id, count);
  }
}

/** Takes the whole price, or nothing at all when something is missing. Tells whether it was paid. */
export function pay(turn: Turn, price: Goods, times = 1): boolean {
  const parts = sums(price, times);
  const missing = parts.find(([id, count]) => amountOf(turn.player, id) < count);
  if (missing) {
    notifyOfThings(turn, prompts.tooFew, itemName(missing[0]));
    return false;
  }
  for (const [id, count] of parts) {
    if (id < 0) setMoney(turn, id, amountOf(turn.player, id) - count);
    else if (id > 0) removeItems(turn, id, count);
  }
  return true;
}

/** The same for what a client lists, where a count may be anything. */
export const payAll = (turn: Turn, things: readonly Thing[]): boolean =>
  things.every(({ num }) => num > 0) && pay(turn, goodsOf(things));

function setMoney({ player, send }: Turn, id: number, amount: number): void {
  player.money[id] = amount;
  if (id === GOLD || id === DIAMONDS) send(goldOf(player));
  else if (id === SPIRIT) send(new ResSpiritNumUpdateMsg({ spiritNum: amount }));
  else send(new ResCurrencyChangeMsg({ currencyId: id, num: BigInt(amount) }));
}

const goldOf = (player: Player) =>
  new ResGoldChangeMsg({ gold: amountOf(player, GOLD), diamond: amountOf(player, DIAMONDS) });

function gainExperience(turn: Turn, gained: number): void {
  const { player, send } = turn;
  let experience = amountOf(player, EXPERIENCE) + gained;
  const neededOn = (level: number) => q_character.get(level)?.q_exp || Number.POSITIVE_INFINITY;
  const levelBefore = player.level;
  while (experience >= neededOn(player.level)) {
    experience -= neededOn(player.level);
    player.level++;
    send(new ResPlayerLevelUpMsg({ personId: player.id, currentLevel: player.level }));
  }
  player.money[EXPERIENCE] = experience;
  send(new ResPlayerExpChangeMsg({ exp: BigInt(experience) }));
  for (let level = levelBefore + 1; level <= player.level; level++)
    give(turn, q_levelup_gift.find(level)?.q_reward ?? '', { shownBy: ResPlayerLevelUpMsg });
}

inRecord(player => {
  const amount = (id: number) => amountOf(player, id);
  return {
    exp: BigInt(amount(EXPERIENCE)),
    gold: amount(GOLD),
    money: amount(DIAMONDS),
    wraithStone: amount(-5),
    honour: amount(HONOUR),
    exploit: amount(-7),
    abyssHeart: amount(-8),
    contribution: amount(-9),
    godheadDebris: amount(-11),
    crystal: BigInt(amount(HERO_EXPERIENCE)),
    elementalCrystal: amount(-22),
    treasureScores: amount(-23),
    seal: amount(-26),
    godhood: amount(-27),
    force: amount(-30),
  };
});

// The record has no field for diamonds alone, nor for most other currencies. Of what a player hasn't got nothing is told.
onEnter(({ player, send }) => {
  const others = Object.entries(player.money).filter(([id, num]) => num > 0 && !CURRENCY_FIELDS[Number(id)]);
  const infos = others.map(([id, num]) => new ValueItemInfo({ itemMId: Number(id), num }));
  send(goldOf(player), new ResLoginAllValueItemsMsg({ infos }));
});

/** What the veteran has of each currency of the item table. */
const PLENTY = 50_000;
const fortunes: Readonly<Record<number, number>> = {
  [GOLD]: 80_000_000,
  [HERO_EXPERIENCE]: 20_000_000,
  [EXPERIENCE]: 90_000,
};

forVeteran(({ player }) => {
  for (const { q_id, q_name } of q_item.values()) {
    if (q_id < 0 && q_name) player.money[q_id] = fortunes[q_id] ?? PLENTY;
  }
});

playerButton('Give', 'Gold and diamonds', turn => stock(turn, `${GOLD},100000;${DIAMONDS},5000`));
playerButton('Give', 'Experience', turn => stock(turn, `${EXPERIENCE},2000;${HERO_EXPERIENCE},20000`));
