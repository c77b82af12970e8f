/*
 * Keeps, for each player and zone, the day's entries and purchases and the highest difficulty won,
 * and lets these decide on fights, sweeps and purchases. The handlers reach the counts through
 * `today`, which renews them when the day has changed, and they check before they pay or change
 * anything. A sweep takes its entry at once, while a fight hands callbacks to `prepareFight` and
 * takes one only in `win`. A fight that runs out of time ends in two steps, joined by `timedOut`.
 */
import { priceAt } from '../../src/data/config/arenas/ticketPrices';
import { dailyCopyOf, difficultiesOf } from '../../src/data/config/copies/dailyCopies';
import { q_sgl_zone_drop } from '../../src/data/config/copies/dropOutManager';
import { q_vip } from '../../src/data/config/vipProtoManager';
import { q_sglzone_cfg } from '../../src/data/config/zoneTables';
import { numberPairs } from '../../src/framework/utils/text';
import * as wire from '../../src/protocol/copies';
import { BaseEndPanelStatus, EndPanelItemsGods, ResEndPanelItemsGodsMsg } from '../../src/protocol/zoneFight';
import { SglZoneAwardItem, WingFBInfo } from '../../src/protocol/zoneRecords';
import { GOLD_DIFFICULTIES } from '../content/dailyCopy';
import { DIAMONDS } from '../content/items';
import { DAILY_TROOP } from '../content/troops';
import { zoneId as zoneNamed } from '../content/zones';
import { beganToday, countFights, endFight, prepareFight } from './fights';
import { on, onReport, type Turn } from './handlers';
import { readyTroop } from './heroes';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { type Goods, give, giveInPassing, pay, valueItems } from './wallet';

const FIRST_WIN = `${DIAMONDS},20`;

interface Copy {
  /** The day of the two counts. */
  day: number;
  /**
   * Goes up with sweeps and with wins, not with fights that are lost.
   */
  enterTimes: number;
  buyTimes: number;
  /**
   * The highest difficulty won so far. It outlives the day, unlike the two counts.
   */
  diffMax: number;
}

const copies = keep('dailyCopies', () => ({}) as Record<number, Copy>);
/** Their clients wait for the end panel of a fight whose time is over. */
const timedOut = new WeakSet<Player>();

export const dropOf = (dropId = 0): Goods => q_sgl_zone_drop.get(dropId)?.q_show ?? '';

/** What the next purchases in a zone cost together. */
export function priceOfPurchases(zoneId: number, bought: number, count: number): Goods {
  // The pairs are flattened into one list of numbers, in which `priceAt` looks up each purchase by
  // its position. With 2 bought and 3 wanted, positions 2, 3 and 4 are added up. A count of 0
  // costs 0.
  const prices = numberPairs(q_sglzone_cfg.get(zoneId)?.q_buycost).flat();
  const each = Array.from({ length: count }, (_, k) => priceAt(prices, bought + k));
  return `${DIAMONDS},${each.reduce((sum, price) => sum + price, 0)}`;
}

/** Hands out a reward some times over, and shows it as a win. */
export function paySweep(turn: Turn, zoneModelId: number, reward: Goods, times = 1): void {
  give(turn, reward, { shownBy: ResEndPanelItemsGodsMsg }, times);
  const awards = valueItems(reward, times).map(
    ({ itemMId, num }) => new SglZoneAwardItem({ itemModelId: itemMId, num }),
  );
  const endStatus = new BaseEndPanelStatus({ zoneModelId });
  turn.send(new ResEndPanelItemsGodsMsg({ panelInfo: new EndPanelItemsGods({ endStatus, awards }) }));
  countFights(turn, zoneModelId, times - 1);
}

/**
 * The first call of a new day puts a fresh record in place of the old one and carries over only
 * `diffMax`. Don't hold a record across a fight: after midnight, changes to the old one would be
 * lost.
 */
function today({ player, world: { day } }: Turn, zoneId: number): Copy {
  const all = copies(player);
  if (all[zoneId]?.day !== day)
    all[zoneId] = { day, enterTimes: 0, buyTimes: 0, diffMax: all[zoneId]?.diffMax ?? 0 };
  return all[zoneId];
}

function infoOf(turn: Turn, zoneId: number): WingFBInfo {
  // The copy names the column of the VIP table that limits its purchases. Without a copy or a VIP
  // row the limit is 0, and nothing can be bought.
  const column = dailyCopyOf(zoneId)?.vipLimit;
  const buyTimesMax = (column && q_vip.get(turn.player.vip)?.[column]) ?? 0;
  const { enterTimes, buyTimes, diffMax } = today(turn, zoneId);
  return new WingFBInfo({ enterTimes, buyTimes, diffMax, buyTimesMax });
}

/**
 * With 2 entries a day, 1 bought and 3 taken, 2 + 1 - 3 leaves 0.
 */
function entriesLeft(turn: Turn, zoneId: number): number {
  const { buyTimes, enterTimes } = today(turn, zoneId);
  return (q_sglzone_cfg.get(zoneId)?.q_enter_num ?? 0) + buyTimes - enterTimes;
}

const rewardOf = (zoneId: number, difficulty: number) =>
  dropOf(difficultiesOf(zoneId).find(row => row.q_difficulty === difficulty)?.q_win_id);

/**
 * Doesn't look at the VIP limit, so callers check it first. The price depends on the purchases
 * made before, so the count goes up only after the payment.
 */
function buy(turn: Turn, zoneId: number, count: number): boolean {
  const copy = today(turn, zoneId);
  if (!pay(turn, priceOfPurchases(zoneId, copy.buyTimes, count))) return false;
  copy.buyTimes += count;
  return true;
}

const tellInfo = (turn: Turn, zoneId: number) =>
  turn.send(new wire.ResWingPanelInfoMsg({ zoneId, WingFBInfo: infoOf(turn, zoneId) }));

on(wire.ReqWingPanelInfoMsg, (turn, { zoneId }) => tellInfo(turn, zoneId));

on(wire.ReqWingFBBuyCntMsg, (turn, { zoneId, buyCnt }) => {
  const { buyTimes, buyTimesMax } = infoOf(turn, zoneId);
  // With a limit of 5 and 3 bought, 2 more pass and 3 are refused. The lower bound keeps out zero
  // and negative counts.
  if (buyCnt < 1 || buyTimes + buyCnt > buyTimesMax) return refuse(turn);
  if (buy(turn, zoneId, buyCnt))
    turn.send(new wire.ResBuyCntInfoMsg({ zoneId, WingFBInfo: infoOf(turn, zoneId) }));
});

on(wire.ReqWingFBSweepMsg, (turn, { zoneId, nDiffId }) => {
  const copy = today(turn, zoneId);
  if (nDiffId > copy.diffMax || entriesLeft(turn, zoneId) < 1) return refuse(turn);
  copy.enterTimes++;
  paySweep(turn, zoneId, rewardOf(zoneId, nDiffId));
});

on(wire.ReqWingFBOnekeySweepMsg, (turn, { zoneId }) => {
  const { diffMax, buyTimes, buyTimesMax } = infoOf(turn, zoneId);
  // Counts what is left and what can still be bought. With 2 entries a day, 1 bought, 1 taken and
  // a limit of 3, that is 2 + 3 - 1 = 4 sweeps, after which 5 entries are taken out of 2 + 3.
  const times = entriesLeft(turn, zoneId) + buyTimesMax - buyTimes;
  if (!diffMax || times < 1) return refuse(turn);
  // Buys all that the limit still allows, or nothing: if the payment fails, no sweep happens and
  // the counts stay.
  if (!buy(turn, zoneId, buyTimesMax - buyTimes)) return;
  today(turn, zoneId).enterTimes += times;
  paySweep(turn, zoneId, rewardOf(zoneId, diffMax), times);
});

/** Two copies have rewards for aims that are reached in the fight. Here the first win of a difficulty reaches them. */
function rewardFirstWin(turn: Turn, zoneId: number, difficulty: number): void {
  if (zoneId === zoneNamed('copyGold'))
    turn.send(new wire.ResHurtRewardGoldSglMsg({ modelIds: [difficulty] }));
  else if (zoneId === zoneNamed('copyEXP'))
    turn.send(new wire.ResExpArriveTargetMsg({ targetIdList: [difficulty] }));
  else return;
  giveInPassing(turn, FIRST_WIN);
}

// Only a win takes an entry.
on(wire.ReqJoinWingFBMsg, (turn, { zoneId, FBIndex: difficulty }) => {
  const reward = rewardOf(zoneId, difficulty);
  // Difficulties open one after another: with 2 as the highest won, 3 may be tried but not 4.
  if (!reward || difficulty > today(turn, zoneId).diffMax + 1 || entriesLeft(turn, zoneId) < 1)
    return refuse(turn);
  const win = () => {
    // Fetched again, since the day may have changed during the fight.
    const copy = today(turn, zoneId);
    if (beganToday(turn)) copy.enterTimes++;
    // Has to come before `diffMax` is raised, or no win would count as the first.
    if (difficulty > copy.diffMax) rewardFirstWin(turn, zoneId, difficulty);
    copy.diffMax = Math.max(copy.diffMax, difficulty);
    turn.send(new wire.ResWingDiffInfoUpdateMsg({ zoneId, diffMax: copy.diffMax }));
    return reward;
  };
  // Only marks the player and tells the client. The fight is closed when the client answers with
  // `ReqWingEndFinalAddExpMsg`.
  const timeOver = ({ player, send }: Turn) => {
    timedOut.add(player);
    send(new wire.ResWingFbEndMsg({ zoneId }));
  };
  const begin = () => [new wire.ResWingFBDropsMsg({ zoneId })];
  prepareFight(turn, { zone: zoneId, place: difficulty, begin, win, timeOver, namesHeroes: true }, [
    readyTroop(turn, DAILY_TROOP),
  ]);
});

onReport(wire.ReqWinWaveWingFBMsg);
on(wire.ReqWinWingFBMsg, turn => endFight(turn, true));
on(wire.ReqWingEndFinalAddExpMsg, turn => {
  // `delete` is true only if the mark was there, so one timeout closes a fight once, and the
  // request does nothing without it.
  if (timedOut.delete(turn.player)) endFight(turn, false);
});

forVeteran(turn => {
  today(turn, zoneNamed('copyGold')).diffMax = GOLD_DIFFICULTIES;
  for (const zone of ['copyEXP', 'copyWing', 'copyGem'] as const) today(turn, zoneNamed(zone)).diffMax = 2;
});
