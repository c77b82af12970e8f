/*
 * Handles the draws of heroes, arms and dragons, and what they earn on the side. A draw is
 * checked, paid for, rolled and corrected by the guarantees of the high summon; then it adds to
 * the power or a score, and the prizes are handed over. Power buys a legend and scores unlock
 * rewards. All of it rests on one kept state by player, whose daily counters are to be reached
 * through `today`. The prices, pools and weights come from the config tables.
 */
import { q_god, q_god_star } from '../../src/data/config/godTables';
import * as tables from '../../src/data/config/holyLand/jiTanCostProtoManager';
import {
  q_dragon_award,
  q_godemblem_award,
  q_lucky_cost,
} from '../../src/data/config/holyLand/jiTanCostProtoManager';
import { HOUR } from '../../src/framework/utils/durations';
import { numberPairs } from '../../src/framework/utils/text';
import { ResSystemDotMsg } from '../../src/protocol/connection';
import * as wire from '../../src/protocol/luckyDraw';
import { ELEMENTS, FIRST_DRAW } from '../content/elementSummon';
import { ARM_ALTAR, DRAGON_ALTAR, DRAGON_CARD_PRODUCT, MOON_DRAW, Ticket } from '../content/summon';
import { badge } from './badges';
import { playerButton } from './buttons';
import { on, onSettle, type Turn } from './handlers';
import { addHero, camp, hasRoom } from './heroes';
import { dismissesWeakHeroes } from './heroRecycling';
import { keep, onDay, type Player } from './player';
import { boughtOn } from './recharge';
import { inRecord } from './record';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { award, canPay, give, giveInPassing, pay, stock } from './wallet';

// Every kind of draw: it rolls a pool by its weight, and a prize inside of it.

const { DrawType, Rolled } = tables;
const config = tables.JiTanCostProtoManager.Instance;

const ALTAR = 101;
/** Power, or score, for each draw. */
const GAIN = 10;
const WEAK_STARS = 2;
/**
 * This number and the next are used both as stars of a hero and as ids of the pools that prizes
 * are picked from.
 */
const RARE_STARS = 4;
const LEGEND_STARS = 5;
const ASK_FOR_RATING = 2;

/**
 * A function, so that arms and dragons each get an object and an array of their own. `modelIds`
 * holds the rewards already claimed.
 */
const newScore = () => ({ score: 0, modelIds: [] as number[] });
const altar = keep('summons', () => ({
  day: 0,
  /** Of today, by kind: free draws taken, and tens paid at the second price. */
  free: {} as Record<number, number>,
  tens: {} as Record<number, number>,
  power: 0,
  arms: newScore(),
  dragons: newScore(),
  /** Until when the moon summon is there, and the high summon's chance is doubled. */
  feastEnd: 0,
  /** What the client knows. */
  toldCard: 0,
  wasAskedToRate: false,
}));

function today({ player, world }: Turn) {
  return onDay(world.day, altar(player), { free: {}, tens: {} });
}

/**
 * Rounded up, so the feast shows a second for as long as any time is left: 1500 ms give 2. Once it
 * is over, the result stays at 0.
 */
const feastSeconds = (turn: Turn) =>
  Math.max(Math.ceil((altar(turn.player).feastEnd - turn.world.now()) / 1000), 0);
const hasDragonCard = (turn: Turn) => boughtOn(turn, DRAGON_CARD_PRODUCT) !== undefined;
/**
 * Takes the last entry whose level the player has reached, so the entries must be in rising order:
 * with levels 3 and 6, vip 5 gets the card of level 3. 0 means no card.
 */
const blackCardOf = ({ vip }: Player) =>
  [...config.vip_blackId].findLast(([level]) => level <= vip)?.[1] ?? 0;

/**
 * A black draw is open only if it is the player's current card, so reaching the next card closes
 * the draw of the one before.
 */
function isOpen(turn: Turn, type: number): boolean {
  if (config.isBlackDraw(type)) return type === blackCardOf(turn.player);
  return type !== MOON_DRAW || feastSeconds(turn) > 0;
}

/**
 * The dragon card adds one free draw a day: with 1 in the table and 1 taken, its owner has 1 + 1 -
 * 1 = 1 left.
 */
function freeLeft(turn: Turn, type: number): number {
  const extra = type === DrawType.dragon && hasDragonCard(turn) ? 1 : 0;
  return (q_lucky_cost.find(type)?.q_freenum ?? 0) + extra - (today(turn).free[type] ?? 0);
}

on(wire.ReqDrawInfoMsg, turn => {
  const { free, tens } = today(turn);
  const kinds = q_lucky_cost.values().filter(kind => isOpen(turn, kind.q_type));
  const drawInfos = kinds.map(({ q_type: type, q_freenum }) => {
    // Capped at the table's number, so that the card's extra draw shows up only in exFreeCnt. With
    // 1 in the table and the card, one draw taken gives hasCount 1 and exFreeCnt 1 - (1 - 1) = 1;
    // after the second they are 1 and 0.
    const hasCount = Math.min(free[type] ?? 0, q_freenum);
    return new wire.LuckyDrawInfo({
      type,
      hasCount,
      exFreeCnt: freeLeft(turn, type) - (q_freenum - hasCount),
      tenDiamonDraw: tens[type] ?? 0,
      remainingTime: type === MOON_DRAW || type === DrawType.high ? feastSeconds(turn) : 0,
    });
  });
  turn.send(new wire.ResDrawInfoMsg({ drawInfos }));
});

on(wire.ReqDrawMsg, (turn, { type, count }) => {
  const kind = q_lucky_cost.find(type);
  if (!kind || !isOpen(turn, type) || (count !== 1 && count !== 10)) return;
  const bringsHeroes = config.isGodDraw(type) || config.isEleDraw(type);
  // Room is checked before payment, as the heroes are added without another check.
  if (bringsHeroes && !hasRoom(turn.player, count)) return refuse(turn);
  if (!payDraw(turn, kind, count)) return;
  const prizes = Array.from({ length: count }, () => roll(turn, type));
  // Has to come before `gather`, which adds to the power tested here. If every rare hero is known
  // already, the rolled prize stays.
  if (type === DrawType.high && !altar(turn.player).power) prizes[0] = rareStranger(turn) ?? prizes[0];
  // Ten high summons bring at least one rare hero: if none was rolled, a random place is
  // overwritten from the rare pool. Items count as 0 stars. This follows the replacement above, so
  // a rare hero from there is enough.
  if (type === DrawType.high && count > 1 && prizes.every(prize => starsOf(prize) < RARE_STARS))
    prizes[turn.world.roll(count)] = pick(
      turn,
      config.getLuckDrawByTypeId(RARE_STARS),
      prize => prize.q_rate2,
    );
  give(turn, kind.q_getitem, { shownBy: wire.ResDrawResultMsg }, count);
  gather(turn, type, GAIN * count);
  handOver(turn, type, count, prizes);
  if (prizes.some(prize => starsOf(prize) >= LEGEND_STARS)) askToRate(turn);
});

/** Who has just drawn his first legend likes the game best. */
function askToRate({ player, send }: Turn): void {
  const own = altar(player);
  if (!own.wasAskedToRate) send(new ResSystemDotMsg({ dotPoint: ASK_FOR_RATING }));
  own.wasAskedToRate = true;
}

/**
 * Tries a free draw, then the first price, then the second. Only a single draw can be free; a ten
 * leaves the free ones untouched.
 */
function payDraw(turn: Turn, kind: tables.DrawKind, count: number): boolean {
  const { free, tens } = today(turn);
  const type = kind.q_type;
  if (count === 1 && freeLeft(turn, type) > 0) {
    free[type] = (free[type] ?? 0) + 1;
    return true;
  }
  const [first, second] =
    count === 1 ? [kind.q_singlecost1, kind.q_singlecost2] : [kind.q_tencost1, kind.q_tencost2];
  const hasFirst = first && canPay(turn.player, first);
  // Without a second price the first is tried even if the player can't afford it, and the failed
  // payment ends the draw.
  if (hasFirst || !second) return !!first && pay(turn, first);
  if (!pay(turn, second)) return false;
  // Only tens at the second price are counted; one paid at the first has already returned.
  if (count > 1) tens[type] = (tens[type] ?? 0) + 1;
  return true;
}

/**
 * Picks by weight: the rolled number is reduced by each weight in turn until it falls below zero.
 * With weights 2, 3 and 5, a roll of 4 goes to 2 and then -1, which picks the second. If it never
 * falls below zero, the first choice is taken; an empty list gives undefined.
 */
function pick<T>({ world }: Turn, choices: readonly T[], weigh: (choice: T) => number): T {
  let left = world.roll(choices.reduce((sum, choice) => sum + weigh(choice), 0));
  return choices.find(choice => (left -= weigh(choice)) < 0) ?? choices[0];
}

function roll(turn: Turn, type: number): tables.Prize {
  const isDoubled = type === DrawType.high && feastSeconds(turn) > 0;
  const pools = numberPairs(config.getProbability(type)?.q_jackid);
  // Doubling the weight raises the sum too, so the chance doesn't quite double: legends at 10
  // against 90 go from 10% to 20 of 110, about 18%.
  const [pool] = pick(turn, pools, ([id, weight]) =>
    isDoubled && id === LEGEND_STARS ? 2 * weight : weight,
  );
  return pick(turn, config.getLuckDrawByTypeId(pool), prize => prize.q_rate2);
}

/** The very first summon shouldn't bring somebody who is there already. */
function rareStranger({ player }: Turn): tables.Prize | undefined {
  const known = camp(player).heroes.map(hero => hero.model);
  return config.getLuckDrawByTypeId(RARE_STARS).find(prize => !known.includes(prize.q_item_id));
}

/**
 * A star set on the prize goes before the hero's initial one. 0 means that the prize is an item,
 * and `handOver` relies on that.
 */
const starsOf = ({ q_kind, q_item_id, q_star }: tables.Prize) =>
  q_kind === Rolled.god ? q_star || (q_god.get(q_item_id)?.q_initStar ?? 0) : 0;

/**
 * Items are given as they are, and other heroes join the camp. If the player dismisses weak
 * heroes, one of up to 2 stars is turned at once into what refining gives for his stars. The
 * client is still told of the hero himself.
 */
function handOver(turn: Turn, type: number, count: number, prizes: readonly tables.Prize[]): void {
  const rollItems = prizes.map(prize => {
    const [id, num, star] = [prize.q_item_id, prize.q_num || 1, starsOf(prize)];
    if (!star) give(turn, `${id},${num}`, { shownBy: wire.ResDrawResultMsg });
    else if (star <= WEAK_STARS && dismissesWeakHeroes(turn.player))
      give(turn, q_god_star.get(star)?.q_refine ?? '', { shownBy: wire.ResDrawResultMsg });
    else addHero(turn, id, { stars: star });
    return new wire.LuckyDrawRollItem({ type: star ? Rolled.god : Rolled.item, id, num, star });
  });
  turn.send(new wire.ResDrawResultMsg({ type, count, rollItems }));
}

// power and scores

const powerOf = ({ player }: Turn) => new wire.ResPowerMsg({ value: altar(player).power });

/**
 * Each kind of draw feeds its own counter, but the power is sent after any of them.
 */
function gather(turn: Turn, type: number, gain: number): void {
  const own = altar(turn.player);
  if (config.isGodDraw(type)) own.power += gain;
  if (config.isArmDraw(type)) own.arms.score += gain;
  if (config.isDragonDraw(type)) own.dragons.score += gain;
  turn.send(powerOf(turn));
}

on(wire.ReqPowerMsg, turn => turn.send(powerOf(turn)));
on(wire.ReqArmScoreInfoMsg, ({ player, send }) => send(new wire.ResArmScoreInfoMsg(altar(player).arms)));
on(wire.ReqDragonScoreInfoMsg, ({ player, send }) =>
  send(new wire.ResDragonScoreInfoMsg(altar(player).dragons)),
);

on(wire.ReqUsePowerMsg, (turn, { troopType }) => {
  const own = altar(turn.player);
  const [rule] = config.powerProtosArr;
  if (own.power < rule.q_cost || turn.player.vip < rule.q_vip_requirement || !hasRoom(turn.player, 1))
    return refuse(turn);
  // Only the cost is taken, so surplus power is kept for the next use.
  own.power -= rule.q_cost;
  // An element without a legend sends its best, raised to one.
  const fitting = [LEGEND_STARS, RARE_STARS]
    .map(pool =>
      config
        .getLuckDrawByTypeId(pool)
        .filter(({ q_item_id }) => !troopType || q_god.get(q_item_id)?.q_troopId === troopType),
    )
    .find(prizes => prizes.length);
  // Every fitting hero has the same chance here, whatever his weight in the pool. If neither pool
  // has one of the wanted troop, any legend may come.
  const prize = pick(turn, fitting ?? config.getLuckDrawByTypeId(LEGEND_STARS), () => 1);
  // The star is set on a copy, so the table's prize stays as it is, and `starsOf` prefers it to
  // the initial one. `gather` isn't called: a hero bought with power brings no new power.
  handOver(turn, DrawType.high, 1, [{ ...prize, q_star: LEGEND_STARS }]);
});

/**
 * The score is compared and never spent, so a score of 240 can claim rewards at 100 and at 200,
 * each once. An unknown, unreached or claimed reward is passed over without an answer.
 */
function claim(turn: Turn, own: ReturnType<typeof newScore>, reward?: tables.ScoreReward): void {
  if (!reward || own.score < reward.q_score || own.modelIds.includes(reward.q_id)) return;
  own.modelIds.push(reward.q_id);
  award(turn, reward.q_award);
}

on(wire.ReqRewardArmScoreMsg, (turn, { modelId }) =>
  claim(turn, altar(turn.player).arms, q_godemblem_award.find(modelId)),
);
on(wire.ReqRewardDragonScoreMsg, (turn, { modelId }) =>
  claim(turn, altar(turn.player).dragons, q_dragon_award.find(modelId)),
);

// tickets and cards

on(wire.ReqBuyAdvTicketMsg, (turn, { type, num }) => {
  const kind = q_lucky_cost.find(DrawType.high)!;
  const [tickets, price] =
    type === 1 ? [kind.q_singlecost1, kind.q_singlecost2] : [kind.q_tencost1, kind.q_tencost2];
  // The price is paid `num` times over, and the tickets are given only once that has succeeded.
  if (num < 1 || !pay(turn, price, num)) return;
  giveInPassing(turn, tickets, num);
  turn.send(new wire.ResBuyAdvTicketMsg({ type, num }));
});

inRecord(player => ({ blackId: blackCardOf(player), blackCardNo: blackCardOf(player) ? player.id : 0n }));

// Tells the client of a black card only when it differs from the last one told, so a rise in vip
// is announced once. Somebody without a card matches the initial 0 and hears nothing.
onSettle(turn => {
  const own = altar(turn.player);
  const toldCard = blackCardOf(turn.player);
  if (toldCard !== own.toldCard) turn.send(new wire.ResBlackActivateMsg({ drawType: toldCard }));
  own.toldCard = toldCard;
});

badge(ALTAR, turn => freeLeft(turn, DrawType.common) + freeLeft(turn, DrawType.high));
badge(ARM_ALTAR, turn => freeLeft(turn, DrawType.commonArm));
badge(DRAGON_ALTAR, turn => freeLeft(turn, DrawType.dragon));
badge(
  ELEMENTS,
  turn => freeLeft(turn, FIRST_DRAW),
  turn => {
    today(turn).free[FIRST_DRAW] = freeLeft(turn, FIRST_DRAW);
  },
);

function giveTickets(turn: Turn): void {
  for (const id of Object.values(Ticket)) stock(turn, `${id},25`);
}

forVeteran(turn => {
  giveTickets(turn);
  // Both scores are replaced as a whole. The first arm reward is marked as claimed, so `claim`
  // won't pay it again.
  Object.assign(altar(turn.player), {
    power: 920,
    arms: { score: 240, modelIds: [1] },
    dragons: { score: 60, modelIds: [] },
  });
});
playerButton('Give', 'Summoning tickets', giveTickets);
// Adds the cost of exactly one use, by way of `gather`, so that the client learns the new power at
// once.
playerButton('Summon', 'Fill the summon power', turn =>
  gather(turn, DrawType.high, config.powerProtosArr[0].q_cost),
);
// The hour counts from now and isn't added to a running feast: with 20 minutes left, the end moves
// to 60 minutes from now.
playerButton(
  'Summon',
  'An hour of full moon',
  ({ player, world }) => (altar(player).feastEnd = world.now() + HOUR),
);
playerButton('Summon', 'Advertise the black card', ({ player, send }) =>
  send(new wire.ResBlackAdMsg({ cardNo: player.id })),
);
