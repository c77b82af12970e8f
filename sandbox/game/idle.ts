/*
 * Turns time spent at a campaign stage into gold, experience, items and scrolls, and hands them
 * out by three ways: the box, the return after an absence, and quick fights. They share one
 * calculation and differ in where the seconds come from. The box and the return both count from
 * `since`, so emptying one empties the other; quick fights use a fixed time and leave the box
 * alone. The time in the box must be read before `since` is moved.
 */
import { q_expedition_stage } from '../../src/data/config/campaignTables';
import { DropOutManager } from '../../src/data/config/copies/dropOutManager';
import { EXPEDITION_SCROLLS } from '../../src/data/config/currencies';
import { q_main_hook_cfg } from '../../src/data/config/mainHookProto';
import { q_vip } from '../../src/data/config/vipProtoManager';
import { HOUR } from '../../src/framework/utils/durations';
import {
  MChapterRewardItem,
  ReqMChapterGetBoxRewardMsg,
  ResMChapterBoxInfoMsg,
  ResMChapterGetBoxRewardMsg,
} from '../../src/protocol/chapter';
import {
  ReqFastFightingInfoMsg,
  ReqFastFightingResultMsg,
  ResFastFightingInfoMsg,
  ResFastFightingResultMsg,
  ResOfflinebenefitsMsg,
} from '../../src/protocol/fastFight';
import { ItemCountPairFF } from '../../src/protocol/itemRecords';
import { IDLE_PERIOD } from '../content/globals';
import { DIAMONDS, EXPERIENCE, GOLD, HERO_EXPERIENCE } from '../content/items';
import { badge } from './badges';
import { playerButton } from './buttons';
import { waitingStage } from './campaign';
import { on, onEnter, onSettle, type Turn } from './handlers';
import { moreTimeForGold } from './paying/cards';
import { keep, onDay, type Player, passedSince } from './player';
import { amountOf, give, pay, valueItems } from './wallet';

// The troop earns something at its stage: into the box, while the player is away, and in quick fights.

const SECONDS_OF_HOUR = HOUR / 1000;
const SCROLL_LIMIT = 20_000;
/** Who was away for less finds it all in the box. */
const LONG_AWAY = HOUR / 6;

/** When the box was last emptied, and when the player was last heard of. */
const idle = keep('idle', ({ created }) => ({ since: created, seen: 0 }));

type Pairs = (readonly [id: number, count: number])[];
/**
 * Gives text such as `1,50;2,30`, as an array in a join is written with commas. When nothing was
 * earned it is empty, which callers test for.
 */
const asText = (pairs: Pairs) => pairs.filter(([, count]) => count > 0).join(';');
const onWire = (pairs: Pairs) =>
  pairs.map(([itemId, count]) => new ItemCountPairFF({ itemId, itemCount: BigInt(count) }));

/**
 * `extra` is what the VIP level adds; a player without one is shown that of the first, and doesn't get it. Gold is found
 * for `goldSeconds` more.
 */
function earnings(player: Player, seconds: number, goldSeconds = 0) {
  const stage = q_expedition_stage.get(waitingStage(player))!;
  // A period that is not over yields nothing: with periods of 60 seconds, 150 seconds count as 2.
  const periods = Math.floor(seconds / IDLE_PERIOD);
  // The extra time for gold may hold a part of a period, so gold is rounded down after the
  // multiplication.
  const coins: Pairs = [
    [GOLD, Math.floor(stage.q_hookGold * (periods + goldSeconds / IDLE_PERIOD))],
    [EXPERIENCE, stage.q_hookExp * periods],
    [HERO_EXPERIENCE, stage.q_hookGodExp * periods],
  ];
  // The table holds ten-thousandths: 2,500 is a quarter, and turns 130 gold into 32 more.
  const bonus = (q_vip.get(Math.max(player.vip, 1))?.q_hook_pro ?? 0) / 10_000;
  const extra: Pairs = coins.map(([id, count]) => [id, Math.floor(count * bonus)]);
  // Items drop by the full hour: 5,400 seconds bring those of one hour.
  const hours = Math.floor(seconds / SECONDS_OF_HOUR);
  const drops: Pairs = hours
    ? DropOutManager.Instance.getDropShow(stage.q_hookItemDrop).map(([id, count]) => [id, count * hours])
    : [];
  // Who holds 19,950 scrolls has room for 50. Who is over the limit already gets 0, not a negative
  // count.
  const room = Math.max(SCROLL_LIMIT - amountOf(player, EXPEDITION_SCROLLS), 0);
  const scrolls = Math.min(stage.q_hookFarWar * periods, room);
  const items: Pairs = scrolls ? [...drops, [EXPEDITION_SCROLLS, scrolls]] : drops;
  return { coins, extra, items, all: asText([...coins, ...(player.vip ? extra : []), ...items]) };
}

// the box

function secondsInBox({ player, world }: Turn): number {
  // In seconds, while the VIP row adds minutes: 43,200 and 30 minutes make 45,000. Time beyond it
  // earns nothing.
  const limit = (q_main_hook_cfg.get(1)?.q_max_time ?? 0) + 60 * (q_vip.get(player.vip)?.q_hook_inc_min ?? 0);
  return Math.min(Math.floor(passedSince(idle(player), 'since', world.now()) / 1000), limit);
}

const boxOf = (turn: Turn) =>
  new ResMChapterBoxInfoMsg({ hookTime: secondsInBox(turn), scrollLimit: SCROLL_LIMIT });

on(ReqMChapterGetBoxRewardMsg, turn => {
  const { all } = earnings(turn.player, secondsInBox(turn));
  const rewardList = valueItems(all).map(
    ({ itemMId, num }) => new MChapterRewardItem({ nItemId: itemMId, nNum: num }),
  );
  // Before the rewards, so that their window comes before that of a new level.
  turn.send(boxOf(turn), new ResMChapterGetBoxRewardMsg({ rewardList }));
  // Too short a time leaves `since` as it was, so that it goes on counting towards the first
  // period.
  if (!all) return;
  idle(turn.player).since = turn.world.now();
  give(turn, all, { shownBy: ResMChapterGetBoxRewardMsg });
  turn.send(boxOf(turn));
});

// being away

/** Empties the box for the player, and reports it, with the time that counted: a full box takes no more. */
function welcome(turn: Turn): void {
  const { player, send, world } = turn;
  const offlineTime = secondsInBox(turn);
  // Needs the old `since`, so it comes before the box is emptied.
  const goldTime = moreTimeForGold(turn, idle(player).since, offlineTime * 1000);
  const { coins, extra, items, all } = earnings(player, offlineTime, goldTime / 1000);
  // Read before the rewards, as their experience can raise the level. The message takes the new
  // level after them.
  const oldLevel = player.level;
  idle(player).since = world.now();
  give(turn, all, { shownBy: ResOfflinebenefitsMsg });
  send(
    new ResOfflinebenefitsMsg({
      mainChapterId: waitingStage(player),
      offlineTime,
      oldLevel,
      NewLevel: player.level,
      specialItems: onWire(coins),
      specialVipAddItems: onWire(extra),
      receivedItems: onWire(items),
    }),
  );
}

onEnter(turn => {
  // It is 0 until the player's first turn has settled, so a newcomer is not welcomed back.
  const { seen } = idle(turn.player);
  if (seen && turn.world.now() - seen >= LONG_AWAY) welcome(turn);
  turn.send(boxOf(turn));
});

onSettle(({ player, world }) => {
  idle(player).seen = world.now();
});

playerButton('The clock', 'Come back after a night', turn => {
  // `seen` stays as it is, so `welcome` is called directly. The limit of the box holds for these 8
  // hours too.
  idle(turn.player).since = turn.world.now() - 8 * HOUR;
  welcome(turn);
  turn.send(boxOf(turn));
});

// quick fights

const QUICK_FIGHT = 126;
const QUICK_SECONDS = 2 * SECONDS_OF_HOUR;
/** Diamonds for each of a day's. */
const PRICES = [0, 20, 50, 100];

const quickFights = keep('quickFights', () => ({ day: 0, fought: 0 }));

/**
 * The player's record for today. `fought` starts at 0 again on a new day.
 */
function today({ player, world }: Turn) {
  return onDay(world.day, quickFights(player), { fought: 0 });
}

/**
 * After the fourth fight none remain, and the price shown stays at the last one, 100, instead of
 * running off the list.
 */
function quickFightsOf(turn: Turn): ResFastFightingInfoMsg {
  const { day, fought } = today(turn);
  return new ResFastFightingInfoMsg({
    initialTime: QUICK_SECONDS,
    resetAt: turn.world.beginOf(day + 1) / 1000,
    totalTime: QUICK_SECONDS,
    remainingTimes: PRICES.length - fought,
    diamondRequired: PRICES[Math.min(fought, PRICES.length - 1)],
  });
}

on(ReqFastFightingInfoMsg, turn => turn.send(quickFightsOf(turn)));

on(ReqFastFightingResultMsg, turn => {
  const own = today(turn);
  // The count is checked before paying, so a fifth request costs nothing. The first fight of a day
  // costs 0.
  if (own.fought < PRICES.length && pay(turn, `${DIAMONDS},${PRICES[own.fought]}`)) {
    // Counted first, so that the result of the first fight says 3 remain.
    own.fought++;
    fightQuickly(turn, PRICES.length - own.fought);
  }
});

function fightQuickly(turn: Turn, remainingTimes: number): void {
  const { player } = turn;
  const { coins, extra, items, all } = earnings(player, QUICK_SECONDS);
  const [money, exp, crystal] = coins.map(([, count]) => count);
  // Without a VIP level the result shows zeros, unlike the report after an absence, which shows
  // the bonus of the first level.
  const [vipAdditionMoney, vipAdditionExp, vipAdditionCrystal] = extra.map(([, count]) =>
    player.vip ? count : 0,
  );
  turn.send(
    new ResFastFightingResultMsg({
      ...{ money, exp: BigInt(exp), crystal, vipAdditionMoney, vipAdditionExp, vipAdditionCrystal },
      fightTime: QUICK_SECONDS,
      receivedItems: onWire(items),
      remainingTimes,
      mainChapterId: waitingStage(player),
    }),
  );
  give(turn, all, { shownBy: ResFastFightingResultMsg });
}

// The point is lit until the free fight of the day is used.
badge(QUICK_FIGHT, turn => (today(turn).fought ? 0 : 1));
