/*
 * Sells and gives away packs in three forms: pages for the week and the month, a weekly chain, and
 * offers that run out after a while. Pages and chain count purchases in tallies whose names hold
 * the period, so a new period starts from nothing without a reset. Offers keep an end time and a
 * remaining count per player. A purchase passes through three handlers, one for each form, and
 * each ignores products that aren't its own. Free packs use the tallies of the pages through their
 * own request.
 */
import { q_inneract_week_gift_pack } from '../../../src/data/config/activities/innerActivityTables';
import { q_giftpack } from '../../../src/data/config/giftPackProtoManager';
import { q_freegift } from '../../../src/data/config/moneyTables';
import {
  InnerActivityId,
  InnerState,
  InnerWidgetType,
} from '../../../src/data/nodes/activities/innerActivityInfo';
import { DAY, HOUR } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/giftPack';
import { firstWeekPacks, PaidFunction, packPages, TimedPack } from '../../content/vip';
import { WEEKLY_PACKS, welfare } from '../../content/welfare';
import { lasting, tally } from '../activities/running';
import { badge } from '../badges';
import { playerButton } from '../buttons';
import { opensWhile } from '../functions';
import { on, onEnter, onPeriod, type Turn } from '../handlers';
import { innerActivity } from '../innerActivities/running';
import { keep } from '../player';
import { onPurchase } from '../recharge';
import { refuse } from '../refuse';
import { forVeteran } from '../veteran';
import { award } from '../wallet';

// packs of the week and of the month

const WEEKLY = 1;
const MONTHLY = 2;
/**
 * A type other than WEEKLY is taken as 30 days long.
 */
const daysOf = (type: number) => (type === WEEKLY ? 7 : 30);
/**
 * Periods run from the world's day 0, not by the calendar. On day 16 the week is floor(16 / 7) =
 * 2, which covers days 14 to 20, and endOf gives the beginning of day 21.
 */
const periodOf = ({ world }: Turn, type: number) => Math.floor(world.day / daysOf(type));
const endOf = (turn: Turn, type: number) => turn.world.beginOf((periodOf(turn, type) + 1) * daysOf(type));
const bought = (turn: Turn, type: number, product: number) =>
  tally(turn, lasting(`pack ${product} in ${periodOf(turn, type)}`));

/** What a page offers the player now, until when, and how often he has bought it. */
function pageOf(turn: Turn, type: number) {
  const { player, world } = turn;
  const endOfFirstWeek = player.created + 7 * DAY;
  // In his first seven days a player gets firstWeekPacks in place of the weekly page, while the
  // monthly one is the same for him. A type without a page yields an empty list.
  if (type !== WEEKLY || world.now() >= endOfFirstWeek) {
    const packs = packPages[type] ?? [];
    return { packs, end: endOf(turn, type), countOf: (product: number) => bought(turn, type, product) };
  }
  // The name has no period number: his first week can span two of the server's weeks, and the
  // count must survive the change.
  const countOf = (product: number) => tally(turn, lasting(`pack ${product} in the first week`));
  return { packs: firstWeekPacks, end: endOfFirstWeek, countOf };
}

on(wire.ReqPageMsg, (turn, { giftpackType: type }) => {
  const { packs, end, countOf } = pageOf(turn, type);
  const giftpack = packs.map(
    ({ q_id }) =>
      new wire.Giftpack({
        rechargeId: q_id,
        purchasedCount: countOf(q_id).value,
        free: Number(q_freegift.containsKey(q_id)),
      }),
  );
  // Milliseconds become seconds, rounded up: 1500 ms are told as 2, and the page doesn't show 0
  // before its end.
  const remainTime = Math.ceil((end - turn.world.now()) / 1000);
  turn.send(new wire.ResPageMsg({ giftpackType: type, remainTime, giftpack }));
});

// New packs come at the server's midnight.
onPeriod(
  turn => `${Object.keys(packPages).map(type => pageOf(turn, Number(type)).end)}`,
  ({ send }) => send(new wire.ResRefreshNotificationMsg()),
);

/** What a page has for nothing, and hasn't given yet. */
function freeGifts(turn: Turn, type: number) {
  const { packs, countOf } = pageOf(turn, type);
  return packs.filter(({ q_id, q_count }) => q_freegift.containsKey(q_id) && countOf(q_id).value < q_count);
}

on(wire.ReqFreeGiftMsg, (turn, { giftpackType, giftId }) => {
  // Searching among freeGifts covers the checks at once: a pack that costs money, one of another
  // page or one that is used up isn't found and is refused.
  const gift = freeGifts(turn, giftpackType).find(({ q_id }) => q_id === giftId);
  if (!gift) return refuse(turn);
  pageOf(turn, giftpackType).countOf(giftId).value++;
  award(turn, gift.q_reward);
  turn.send(new wire.ResFreeGiftMsg({ giftpackType, giftId }));
});

badge(WEEKLY_PACKS, turn => freeGifts(turn, WEEKLY).length);
badge(welfare.monthlyPacks.id, turn => freeGifts(turn, MONTHLY).length);

onPurchase((turn, product) => {
  for (const type of Object.keys(packPages).map(Number)) {
    // pageOf picks the tally that applies now, so a weekly pack bought in the player's first week
    // counts there and not for the server's week.
    const { packs, countOf } = pageOf(turn, type);
    if (packs.some(pack => pack.q_id === product)) countOf(product).value++;
  }
});

// chains of packs for growth

const chained = () => q_inneract_week_gift_pack.values();

onPurchase((turn, product) => {
  if (chained().some(pack => pack.q_recharge_id === product)) bought(turn, WEEKLY, product).value++;
});

innerActivity({
  id: InnerActivityId.weekPack,
  runs: () => true,
  round: turn => ({ number: periodOf(turn, WEEKLY), day: 1, end: endOf(turn, WEEKLY) }),
  missions: turn =>
    chained().map(({ q_id, q_recharge_id }) => {
      const isBought = bought(turn, WEEKLY, q_recharge_id).value > 0;
      // The pack before is the one whose q_next_id points here. The first of a chain has none and
      // is open at once. With A, B and C in a row and A bought this week, A is done, B is ready
      // and C is notYet.
      const before = chained().find(pack => pack.q_next_id === q_id);
      const isReached = !before || bought(turn, WEEKLY, before.q_recharge_id).value > 0;
      const unbought = isReached ? InnerState.ready : InnerState.notYet;
      const state = isBought ? InnerState.done : unbought;
      return {
        type: 0,
        id: q_id,
        widget: { type: InnerWidgetType.buttonProgress, state, value: Number(!isBought) },
      };
    }),
});

// packs that are offered for a while

const OFFER_LASTS = 12 * HOUR;
const News = { untold: 1, told: 2 } as const;

/** When each offer ends. */
const offers = keep('timedPacks', () => ({}) as Record<number, number>);
/** How often each may still be bought. */
const packsLeft = keep('timedPacksLeft', () => ({}) as Record<number, number>);

/**
 * Ended offers may still be stored, so the end time decides and not the presence of a key.
 */
const running = ({ player, world }: Turn) =>
  Object.keys(offers(player))
    .map(Number)
    .filter(id => offers(player)[id] > world.now());

const detailsOf = ({ player, world }: Turn, giftPackId: number, isFirst: number) =>
  new wire.GiftPackDetailed({
    giftPackId,
    isFirst,
    remainingTime: Math.ceil((offers(player)[giftPackId] - world.now()) / 1000),
    remainingCnt: packsLeft(player)[giftPackId] ?? 1,
    status: 1,
  });

function tellOffers(turn: Turn, ids: readonly number[], isFirst: number): void {
  const giftPacks = ids.map(id => detailsOf(turn, id, isFirst));
  if (giftPacks.length) turn.send(new wire.ResNewAvailableGiftPackMsg({ giftPacks }));
}

const offer =
  (id: number, count = 1) =>
  (turn: Turn) => {
    // End and count are stored before telling, because detailsOf reads both. Offering a pack again
    // starts its 12 hours and its count anew.
    offers(turn.player)[id] = turn.world.now() + OFFER_LASTS;
    packsLeft(turn.player)[id] = count;
    tellOffers(turn, [id], News.untold);
  };

opensWhile(PaidFunction.timedPacks, turn => running(turn).length > 0);
onEnter(turn => tellOffers(turn, running(turn), News.told));

onPurchase((turn, product) => {
  const giftPackId = q_giftpack.values().find(pack => pack.q_recharge_id === product)?.q_id;
  if (!giftPackId) return;
  // A pack without a stored count is taken as having one left. One offered with 2 goes to 1, and
  // the client gets an update; the next purchase brings it to 0, and the offer is deleted.
  const left = (packsLeft(turn.player)[giftPackId] ?? 1) - 1;
  packsLeft(turn.player)[giftPackId] = left;
  if (left > 0) {
    const giftPacks = [detailsOf(turn, giftPackId, News.told)];
    turn.send(new wire.ResGiftPackUpdateRemainingDataMsg({ giftPacks }));
    return;
  }
  delete offers(turn.player)[giftPackId];
  turn.send(new wire.ResGiftPackRemovedMsg({ giftPackId }));
});

playerButton('Welfare', 'Offer a rare pack', offer(TimedPack.stage, 2));
playerButton('Welfare', "Offer a hero's pack", offer(TimedPack.hero));

forVeteran(({ player, world }) => {
  // No count is stored here, so the fallback of 1 applies and one purchase ends the offer.
  offers(player)[TimedPack.level] = world.now() + OFFER_LASTS;
});
