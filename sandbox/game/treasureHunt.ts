/*
 * Runs prize wheels that players pay to spin, with separate state for each player and each kind of
 * wheel. Requests that show or change a wheel first pass through one function, which creates it
 * when missing and renews its cells on a new day. Spins add luck, luck opens boxes, and the last
 * box starts the next round. The badges read the stored luck directly and add the senior tickets
 * still held.
 */
import {
  HuntKind,
  type HuntReward,
  HuntTicket,
  huntSetting,
  TreasureHuntCfgProtoMgr,
  TreasureHuntProtoMgr,
} from '../../src/data/config/holyLand/treasureHuntProtoMgr';
import * as wire from '../../src/protocol/treasureHunt';
import { DIAMONDS } from '../content/items';
import { HUNT_POINTS } from '../content/treasureHunt';
import { badge } from './badges';
import { playerButton } from './buttons';
import { on, type Turn } from './handlers';
import { keep } from './player';
import { forVeteran } from './veteran';
import { amountOf, give, giveInPassing, pay, stock } from './wallet';

/** The page, and its building in the city. */
const FUNCTIONS = [420, 422];
const REFUSED = 1;
const LUCK_PER_HUNT = 10;
/** A prize of at most this chance is there once, and its finder is named. */
const RARE = 300;
const LOG_LENGTH = 20;

/**
 * `cells`, `refreshNum` and `day` belong to one day, while `exp`, `boxIds` and `finds` carry on
 * over days.
 */
interface Wheel {
  day: number;
  /**
   * `index` picks an item from the row's `q_itemList`, and `valid` is 1 once the prize is gone.
   */
  cells: { qid: number; index: number; valid: number }[];
  exp: number;
  refreshNum: number;
  /**
   * The boxes taken in the current round, not those of earlier rounds.
   */
  boxIds: number[];
  finds: { name: string; itemId: number; time: bigint }[];
}

const wheels = keep('treasureHunt', () => ({}) as Record<number, Wheel>);
const settings = TreasureHuntCfgProtoMgr.Instance;
const isKind = (type: number) => type === HuntKind.ordinary || type === HuntKind.senior;
const rowOf = ({ qid }: { qid: number }) => TreasureHuntProtoMgr.Instance.getProto(qid) as HuntReward;

/**
 * Each row that fits the player's level becomes one cell. Its item is rolled here, so what a cell
 * holds is settled before any spin.
 */
const newCells = ({ player, world }: Turn, type: number) =>
  (TreasureHuntProtoMgr.Instance.getRewardList(type, player.level) ?? []).map(row => ({
    qid: row.q_id,
    index: world.roll(row.q_itemList.length),
    valid: 0,
  }));

/** The wheel as it stands today. */
function visit(turn: Turn, type: number): Wheel {
  const { day } = turn.world;
  // Day -1 differs from the current day, so a new wheel gets its cells from the check below.
  const wheel = (wheels(turn.player)[type] ??= {
    day: -1,
    cells: [],
    exp: 0,
    refreshNum: 0,
    boxIds: [],
    finds: [],
  });
  if (wheel.day !== day) Object.assign(wheel, { day, cells: newCells(turn, type), refreshNum: 0 });
  return wheel;
}

function recordOf(turn: Turn, type: number): wire.TreasureHuntRecord {
  const { day, cells, exp, refreshNum, boxIds, finds } = visit(turn, type);
  return new wire.TreasureHuntRecord({
    type,
    exp,
    refreshNum,
    boxIds,
    rewardInfo: cells.map(cell => new wire.RewardConfig(cell)),
    records: finds.map(find => new wire.PlayerDrawRecord(find)),
    nextTime: BigInt(turn.world.beginOf(day + 1)),
  });
}

function spin(turn: Turn, wheel: Wheel) {
  const { world, player } = turn;
  const open = wheel.cells.filter(cell => !cell.valid);
  // The roll runs over the chances of the open cells only, so a cell that is gone passes its share
  // to the others. With chances 100, 300 and 600, a ball of 350 drops to 250 and then to -50,
  // which picks the second cell.
  let ball = world.roll(open.reduce((sum, cell) => sum + rowOf(cell).q_probability, 0));
  const cell = open.find(one => (ball -= rowOf(one).q_probability) < 0) ?? open[0];
  const [, itemId, num] = rowOf(cell).q_itemList[cell.index];
  // Only a rare prize closes its cell; any other stays and can be won again. `open` holds the
  // wheel's own cell objects, so the mark lands on the wheel.
  if (rowOf(cell).q_probability <= RARE) {
    cell.valid = 1;
    // New finds go to the end and the cut drops the oldest, leaving at most LOG_LENGTH.
    wheel.finds = [
      ...wheel.finds,
      { name: player.name, itemId, time: BigInt(Math.floor(world.now())) },
    ].slice(-LOG_LENGTH);
  }
  wheel.exp += LUCK_PER_HUNT;
  give(turn, `${itemId},${num}`, { shownBy: wire.ResHuntResultMsg });
  return { qid: cell.qid, item: new wire.ItemIdNum({ itemId, num }) };
}

on(wire.ReqTreasureHuntInfoMsg, turn => {
  const drawInfos = Object.values(HuntKind).map(type => recordOf(turn, type));
  turn.send(new wire.ResTreasureHuntInfoMsg({ drawInfos, score: amountOf(turn.player, HUNT_POINTS) }));
});

on(wire.ReqHuntMsg, (turn, { type, count }) => {
  // Only a single spin or the one set length of a series is offered. This is tested before the
  // price is looked up, so nothing is paid for any other count or kind.
  const isOffered = isKind(type) && (count === 1 || count === huntSetting(type, 'CONTINUATION_TIMES')[0]);
  if (
    !isOffered ||
    !pay(turn, huntSetting(type, count === 1 ? 'PER_CONSUME' : 'CONTINUATION_CONSUME').join())
  ) {
    turn.send(new wire.ResHuntResultMsg({ type, count, code: REFUSED }));
    return;
  }
  const wheel = visit(turn, type);
  // The spins run one after another on the same wheel, so a rare prize won by one is out of reach
  // for the next.
  const spins = Array.from({ length: count }, () => spin(turn, wheel));
  giveInPassing(turn, `${HUNT_POINTS},${LUCK_PER_HUNT}`, count);
  turn.send(
    new wire.ResHuntResultMsg({
      type,
      count,
      items: spins.map(({ item }) => item),
      qid: spins[0].qid,
      exp: wheel.exp,
    }),
  );
});

on(wire.ReqRefreshMsg, (turn, { type }) => {
  if (!isKind(type)) return;
  const wheel = visit(turn, type);
  // Payment is tried only when the free refreshes are used up: with 1 free, a `refreshNum` of 0
  // costs nothing and 1 has to be paid.
  const isPaid =
    wheel.refreshNum < settings.getRefreshFree(type) ||
    pay(turn, huntSetting(type, 'REFRESH_CONSUME').join());
  // All cells are new and open, so rare prizes that were gone can come up again.
  if (isPaid) Object.assign(wheel, { refreshNum: wheel.refreshNum + 1, cells: newCells(turn, type) });
  turn.send(new wire.ResRefreshMsg({ type, code: isPaid ? 0 : REFUSED, record: recordOf(turn, type) }));
});

on(wire.ReqGetBoxMsg, (turn, { type, boxId }) => {
  const boxes = settings.getLuckReward(type) ?? [];
  const box = boxes.find(([id]) => id === boxId);
  // The wheel is visited only if the box exists for this type, so a type without boxes creates no
  // wheel.
  const wheel = box && visit(turn, type);
  if (!box || !wheel || wheel.exp < box[1] || wheel.boxIds.includes(boxId)) {
    turn.send(new wire.ResGetBoxMsg({ type, code: REFUSED }));
    return;
  }
  // A box row is its id, the luck needed, and then pairs of item and number. [3, 200, 11, 5, 12,
  // 1] gives 5 of item 11 and 1 of item 12.
  const items = box
    .slice(2)
    .flatMap((itemId, i, all) => (i % 2 ? [] : new wire.ItemIdNum({ itemId, num: all[i + 1] })));
  for (const { itemId, num } of items) give(turn, `${itemId},${num}`, { shownBy: wire.ResGetBoxMsg });
  wheel.boxIds.push(boxId);
  // With the last box the strip begins anew.
  if (wheel.boxIds.length === boxes.length)
    Object.assign(wheel, { boxIds: [], exp: wheel.exp - boxes[boxes.length - 1][1] });
  // Read after a possible new round: with 1030 luck and a last box at 1000, this sends 30 luck and
  // no taken boxes.
  turn.send(new wire.ResGetBoxMsg({ type, items, boxIds: wheel.boxIds, exp: wheel.exp }));
});

on(wire.ReqBuyTreasureHuntTicketMsg, (turn, { num }) => {
  // The range is checked before paying, so a zero, negative or too large number costs nothing.
  const isOffered = num >= 1 && num <= huntSetting(HuntKind.ordinary, 'BUY_MAX')[0];
  const isBought = isOffered && pay(turn, huntSetting(HuntKind.ordinary, 'COST').join(), num);
  if (isBought) giveInPassing(turn, `${HuntTicket.ordinary},${num}`);
  turn.send(new wire.ResBuyTreasureHuntTicketMsg({ state: Number(isBought) }));
});

/**
 * Wheels that were never visited are simply absent here and count no boxes. The keys come back as
 * strings, hence `Number(type)`.
 */
const boxesDue = ({ player }: Turn) =>
  Object.entries(wheels(player)).flatMap(([type, { exp, boxIds }]) =>
    (settings.getLuckReward(Number(type)) ?? []).filter(
      ([id, needed]) => exp >= needed && !boxIds.includes(id),
    ),
  ).length;
/** Tickets for the royal wheel are prizes, and do nothing but wait for it. */
const prizesLeft = ({ player }: Turn) => amountOf(player, HuntTicket.senior);
for (const id of FUNCTIONS) badge(id, turn => boxesDue(turn) + prizesLeft(turn));

const giveTickets = (turn: Turn) => stock(turn, `${HuntTicket.ordinary},60;${HuntTicket.senior},25`);
forVeteran(turn => {
  giveTickets(turn);
  const { name } = turn.player;
  visit(turn, HuntKind.ordinary).finds.push({
    name,
    itemId: DIAMONDS,
    time: BigInt(Math.floor(turn.world.now())),
  });
});
playerButton('Give', 'Tokens for the wheels', giveTickets);
