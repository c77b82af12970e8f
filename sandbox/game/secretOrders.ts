/*
 * Keeps a player's reward passes, one order per name, with levels whose rewards wait on a normal
 * and a paid line. Fights and draws add points, while two orders take their score from progress
 * kept elsewhere. `dueLines` compares the score with a level's need and leaves out what is booked,
 * and `take` does the booking; single claims, claims of a page and the mail at a season's end go
 * through both, so a reward is handed out once. Orders that count points are dropped when their
 * season is over.
 */
import { CopyTypeName } from '../../src/data/config/copyTypeName';
import { needOf, OrderKey, type OrderLevel, orderLevels } from '../../src/data/config/secretOrderMgr';
import { sumItems } from '../../src/data/config/welfare/itemSums';
import { OrderType, RewardLine } from '../../src/data/nodes/activities/secretDataNode';
import { END_PANELS, type EndPanelMsg, endStatusOf } from '../../src/data/zoneFights/endPanels';
import { ResDrawResultMsg } from '../../src/protocol';
import * as wire from '../../src/protocol/secretOrder';
import {
  fightsOf,
  type OrderName,
  orderNames,
  POINTS_OF_FIGHT,
  pagesOf,
  productOf,
  titleOf,
} from '../content/secretOrders';
import { rankedFloor } from './abyss';
import { badge } from './badges';
import { playerButton } from './buttons';
import { doneStage } from './campaign';
import { on, onTime, onTold, type Turn } from './handlers';
import { leftOver } from './leftovers';
import { keep } from './player';
import { onPurchase } from './recharge';
import { forVeteran } from './veteran';
import { award } from './wallet';

/**
 * Told messages come with a player and a world but no full turn, so what they call may ask for no
 * more than this.
 */
type Who = Pick<Turn, 'player' | 'world'>;

/** Orders that count points begin anew after so many days. What waits in them then comes by mail. */
const SEASON = 28;

/**
 * `unlocked` holds page numbers, `normal` and `paid` hold level ids. Orders that go by stage have
 * `points` too, but their score isn't read from there.
 */
const newOrder = (season: number) => ({
  season,
  points: 0,
  /** The pages that are paid, and the levels whose rewards are claimed. */
  unlocked: [] as number[],
  normal: [] as number[],
  paid: [] as number[],
});
const orders = keep('secretOrders', () => ({}) as Partial<Record<OrderName, ReturnType<typeof newOrder>>>);

const goesByStage = (name: OrderName) => name === 'expedition' || name === 'abyss';
/**
 * Undefined for an unknown type; the handlers then return without an answer.
 */
const nameOf = (type: number) => orderNames.find(name => OrderType[name] === type);
const levelsOf = (name: OrderName, page: number) =>
  orderLevels[name].values().filter(level => level.q_page === page);

const seasonOf = ({ world }: Who) => world.period(SEASON).number;
/**
 * Creates the order on first use, in the present season. Even a mere look at a panel does so.
 */
const orderOf = (who: Who, name: OrderName) => (orders(who.player)[name] ??= newOrder(seasonOf(who)));

function scoreOf(turn: Turn, name: OrderName): number {
  if (name === 'abyss') return rankedFloor(turn.player, false);
  return name === 'expedition' ? doneStage(turn.player) : orderOf(turn, name).points;
}

/** The lines in which a level's reward waits. */
function dueLines(turn: Turn, name: OrderName, level: OrderLevel): number[] {
  const { normal, paid, unlocked } = orderOf(turn, name);
  // With a need of 50 and a score of 50 the level is reached. On an unpaid page only the normal
  // line is due; once the page is paid, the paid line is due as well, also at levels reached
  // before.
  if (scoreOf(turn, name) < needOf(level)) return [];
  return [
    ...(normal.includes(level.q_id) ? [] : [RewardLine.normal]),
    ...(unlocked.includes(level.q_page) && !paid.includes(level.q_id) ? [RewardLine.paid] : []),
  ];
}

/** Books a reward, and tells its goods. */
function take(turn: Turn, name: OrderName, level: OrderLevel, line: number): string {
  const { normal, paid } = orderOf(turn, name);
  // Books without a check, so callers have to ask `dueLines` first; otherwise a level could be
  // paid twice.
  (line === RewardLine.normal ? normal : paid).push(level.q_id);
  return line === RewardLine.normal ? level.q_normal_reward : level.q_secret_reward;
}

/** The same with all that wait at some levels. */
function takeAll(turn: Turn, name: OrderName, levels: readonly OrderLevel[]): string {
  const goods = levels.flatMap(level =>
    dueLines(turn, name, level).map(line => take(turn, name, level, line)),
  );
  return sumItems(goods).join(';');
}

onTime(turn => {
  const all = orders(turn.player);
  const season = seasonOf(turn);
  for (const name of orderNames) {
    const own = all[name];
    if (!own || goesByStage(name)) continue;
    // One of a later season was begun while the machine's clock ran ahead.
    own.season = Math.min(own.season, season);
    if (own.season === season) continue;
    // The rewards are collected before the order is deleted. The other way round, `orderOf` would
    // make a new, empty one and nothing would be due.
    leftOver(turn.player, titleOf(name), [takeAll(turn, name, orderLevels[name].values())]);
    delete all[name];
  }
});

function beanOf(turn: Turn, name: OrderName, { q_id }: OrderLevel) {
  const { normal, paid } = orderOf(turn, name);
  return new wire.SecretRewardBean({
    modelId: q_id,
    obtain: Number(normal.includes(q_id)),
    extarObtain: Number(paid.includes(q_id)),
  });
}

const beansOf = (turn: Turn, name: OrderName, page: number) =>
  levelsOf(name, page).map(level => beanOf(turn, name, level));

on(wire.ReqSecretPanelMsg, (turn, { type, page }) => {
  const name = nameOf(type);
  if (!name) return;
  turn.send(
    new wire.ResSecretPanelMsg({
      type,
      page,
      score: scoreOf(turn, name),
      remainTime: BigInt(goesByStage(name) ? 0 : Math.ceil(turn.world.period(SEASON).end - turn.world.now())),
      rewards: beansOf(turn, name, page),
      open: Number(orderOf(turn, name).unlocked.includes(page)),
    }),
  );
});

on(wire.ReqSecretRewardMsg, (turn, { type, modelId, rewardType }) => {
  const name = nameOf(type);
  const level = name && orderLevels[name].find(modelId);
  if (!name || !level) return;
  // A claim that isn't due books nothing, but the answer below still goes out and shows how the
  // level stands.
  if (dueLines(turn, name, level).includes(rewardType)) award(turn, take(turn, name, level, rewardType));
  turn.send(new wire.ResSecretRewardMsg({ type, reward: beanOf(turn, name, level) }));
});

on(wire.ReqSecretOneKeyRewardMsg, (turn, { type, page }) => {
  const name = nameOf(type);
  if (!name) return;
  const goods = takeAll(turn, name, levelsOf(name, page));
  // `take` has already booked the goods by now, so they must be awarded here or they are lost.
  if (goods) award(turn, goods);
  turn.send(new wire.ResSecretOneKeyRewardMsg({ type, page, rewards: beansOf(turn, name, page) }));
});

onPurchase((turn, product) => {
  for (const name of orderNames) {
    const page = pagesOf(name).find(one => productOf(name, one) === product);
    if (page === undefined) continue;
    // A page may end up in the list twice; it is only ever looked up with `includes`, so that
    // makes no difference.
    orderOf(turn, name).unlocked.push(page);
    turn.send(new wire.ResSecretLockUpdateMsg({ type: OrderType[name], page }));
  }
});

// The number counts levels, not rewards: one with both lines waiting adds 1.
for (const name of orderNames)
  badge(
    OrderKey[name],
    turn => orderLevels[name].values().filter(level => dueLines(turn, name, level).length).length,
    turn => takeAll(turn, name, orderLevels[name].values()),
  );

// what earns points

for (const Panel of END_PANELS) {
  onTold<EndPanelMsg>(Panel, (player, world, panel) => {
    for (const name of orderNames) {
      // `some` lets a fight count once for an order, even if several of its flags match. The same
      // fight may still bring points to several orders.
      if (fightsOf(name).some(flag => CopyTypeName[flag] === endStatusOf(panel).zoneModelId))
        orderOf({ player, world }, name).points += POINTS_OF_FIGHT;
    }
  });
}

onTold(ResDrawResultMsg, (player, world, { count }) => {
  // A draw of ten brings ten points.
  orderOf({ player, world }, 'god').points += count;
});

playerButton('Give', '50 points in every secret order', turn => {
  for (const name of orderNames) orderOf(turn, name).points += 50;
});

forVeteran(turn => {
  orderOf(turn, 'god').points = 80;
});
