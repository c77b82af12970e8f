/*
 * Answers the client's requests about mines: harvesting, hurrying and upgrading the player's own,
 * and robbing those of others. The player's state is one kept record, which visit brings up to
 * date, so the code here reads it through visit and changes the object it returns. His own mines
 * are stored, whereas a neighbour's are worked out anew for each request from the owner's id, the
 * clock and the player's loot. A theft from a neighbour therefore lives only in that loot.
 */
import { MINE_KINDS, MineProtoMgr } from '../../src/data/config/copies/mineProtoMgr';
import { q_vip } from '../../src/data/config/vipProtoManager';
import { HOUR } from '../../src/framework/utils/durations';
import * as wire from '../../src/protocol/mine';
import { PersonalNoticeMsg } from '../../src/protocol/notice';
import { DIAMONDS } from '../content/items';
import { MINER_CARD, minePrompts, mineRules as rules } from '../content/mine';
import { badge } from './badges';
import { playerButton } from './buttons';
import { on, onPeriod, type Turn } from './handlers';
import { privilegesOf } from './paying/cards';
import { roleOf } from './people';
import { keep, type Player } from './player';
import { notifyOfThings, refuse } from './refuse';
import { forVeteran } from './veteran';
import { give, inWords, pay } from './wallet';

const protos = MineProtoMgr.Instance;
/** The function of its tab. */
const MINE = 1491;
const DIGGING = HOUR;
const THEFT_RETURNS = HOUR;
const EXP_OF_HARVEST = 10;
/** One harvest in so many is doubled. */
const LUCK = 5;
const BATCH = 5;
const LOG_LENGTH = 20;

/**
 * One shape for both directions: `loot` holds what the player took today, `losses` what was taken
 * from him.
 */
interface Theft {
  /** The other one: the thief of an own mine, or the owner of a robbed one. */
  id: bigint;
  index: number;
  num: number;
  time: number;
}

/**
 * A function, so that each new day gets counters of its own instead of sharing one object.
 */
const newDay = () => ({ harvestCnt: 0, buyCnt: 0 });

/**
 * A pit is ready once `readyAt` has passed, so 0 means ready at once. Its `thieves` are those who
 * came since the last harvest, and they lower the next one.
 */
const minesOf = keep('mine', () => ({
  level: 1,
  exp: 0,
  pits: MINE_KINDS.map(index => ({ index: index as number, readyAt: 0, thieves: [] as bigint[] })),
  day: -1,
  today: newDay(),
  /** Thefts used up, and since when the next of them is coming back. */
  stealCnt: 0,
  since: 0,
  loot: [] as Theft[],
  losses: [] as Theft[],
}));
type Pit = ReturnType<typeof minesOf>['pits'][number];

/**
 * Whole numbers, because these times are later turned into BigInt, which throws on a fraction.
 */
const nowOf = ({ world }: Turn) => Math.floor(world.now());

/** The player's mines as they stand now. */
function visit(turn: Turn) {
  const own = minesOf(turn.player);
  const { day } = turn.world;
  // A new day clears the counters and the loot, which opens the robbed neighbours to the player
  // again. Used thefts stay, since they come back by the hour and not by the day.
  if (own.day !== day) Object.assign(own, { day, today: newDay(), loot: [] });
  // `since` moves on by whole hours instead of jumping to now, so an hour already begun isn't
  // lost. With 3 thefts used and `since` two and a half hours ago, two come back: 1 stays used,
  // and half an hour of its wait has passed.
  for (; own.stealCnt > 0 && nowOf(turn) - own.since >= THEFT_RETURNS; own.stealCnt--)
    own.since += THEFT_RETURNS;
  return own;
}

/**
 * Never below 0, and 0 means ready: callers test it with `!`.
 */
const waitOf = (turn: Turn, pit: Pit) => Math.max(pit.readyAt - nowOf(turn), 0);

function beanOf(turn: Turn, pit: Pit): wire.MineBean {
  const { level } = visit(turn);
  const remainTime = waitOf(turn, pit);
  return new wire.MineBean({ index: pit.index, level, stealPlayerIds: [...pit.thieves], remainTime });
}

function theftsOf(turn: Turn) {
  const { stealCnt, since } = visit(turn);
  // visit has just returned all thefts that were due, so while any is used up the next is at most
  // an hour away.
  return { stealCnt, stealRemainTime: stealCnt ? since + THEFT_RETURNS - nowOf(turn) : 0 };
}

function tellAll(turn: Turn): void {
  const { level, exp, today, pits } = visit(turn);
  const mines = pits.map(pit => beanOf(turn, pit));
  turn.send(
    new wire.ResMineInfoMsg({ level, exp, ...today, vipDayBuyCnt: today.buyCnt, ...theftsOf(turn), mines }),
  );
}

on(wire.ReqMineInfoMsg, tellAll);
// The clock may have jumped.
onPeriod(({ world }) => Math.floor(world.now() / HOUR), tellAll);

// the own mines

function gainExp(turn: Turn, gained: number): void {
  const own = visit(turn);
  own.exp += gained;
  const needed = () => protos.getLevelCfg(own.level)?.q_exp ?? 0;
  // The body runs before the level rises, so the price of the level being left is taken and the
  // rest is carried over. `needed` is read anew for each level, and a level without a price ends
  // the climb.
  for (; needed() > 0 && own.exp >= needed(); own.level++) own.exp -= needed();
}

function reap(turn: Turn, pit: Pit): wire.MineSimpleItem {
  const own = visit(turn);
  // One roll out of LUCK, the 0, doubles the harvest.
  const crit = turn.world.roll(LUCK) ? 1 : 2;
  const modelId = protos.getItemMid(pit.index);
  // Has to come before the thieves are cleared below, because their number goes into the profit.
  const num = protos.getCurProfit(pit.thieves.length, pit.index, own.level);
  const hasCard = privilegesOf(turn).some(card => card.qid === MINER_CARD);
  give(turn, `${modelId},${num * crit}`, { shownBy: wire.ResMineHarvestMsg });
  Object.assign(pit, { thieves: [], readyAt: nowOf(turn) + DIGGING / (hasCard ? 2 : 1) });
  own.today.harvestCnt++;
  // `num` is the amount before doubling: for 100 with a crit of 2 the player has been given 200.
  return new wire.MineSimpleItem({ modelId, num, crit });
}

/** Harvests as many of these mines as are ready and allowed. Without any the player is told why. */
function harvest(turn: Turn, kinds: readonly number[]) {
  const own = visit(turn);
  const ready = own.pits.filter(pit => kinds.includes(pit.index) && !waitOf(turn, pit));
  // What is left of today's allowance. Since no more than that is ever harvested, the count can't
  // pass the allowance and the slice never gets a negative end, which would count from the back.
  // With 6 allowed, 2 bought and 7 used, one mine is harvested and the others stay ready.
  const pits = ready.slice(0, rules.q_mining_Num + own.today.buyCnt - own.today.harvestCnt);
  if (!pits.length) return refuse(turn, ready.length ? minePrompts.noHarvests : minePrompts.notReady);
  const items = pits.map(pit => reap(turn, pit));
  // After all the reaping, so each mine pays by the same level; the state and beans below then
  // tell the level reached.
  gainExp(turn, EXP_OF_HARVEST * pits.length);
  const state = { level: own.level, exp: own.exp, ...own.today };
  return { state, items, mines: pits.map(pit => beanOf(turn, pit)) };
}

badge(MINE, turn => {
  const { today, pits } = visit(turn);
  return today.harvestCnt < rules.q_mining_Num + today.buyCnt
    ? pits.filter(pit => !waitOf(turn, pit)).length
    : 0;
});

on(wire.ReqMineHarvestMsg, (turn, { index }) => {
  const got = harvest(turn, [index]);
  if (!got) return;
  turn.send(new wire.ResMineHarvestMsg({ ...got.state, mine: got.mines[0], mineSimpleItem: got.items[0] }));
});

on(wire.ReqMineOneKeyHarvestMsg, turn => {
  const got = harvest(turn, MINE_KINDS);
  if (!got) return;
  turn.send(new wire.ResMineOneKeyHarvestMsg({ ...got.state, mines: got.mines, mineSimpleItems: got.items }));
});

function recover(turn: Turn, kinds: readonly number[]): wire.MineBean[] {
  const pits = visit(turn).pits.filter(pit => kinds.includes(pit.index));
  const cost = pits.reduce((sum, pit) => sum + protos.getRecoverNeedNum(waitOf(turn, pit)), 0);
  // If the payment fails, the mines are returned unchanged, with their waits still running.
  if (pay(turn, `${DIAMONDS},${cost}`)) for (const pit of pits) pit.readyAt = 0;
  return pits.map(pit => beanOf(turn, pit));
}

on(wire.ReqMineRecoverMsg, (turn, { index }) => {
  // An index that belongs to no mine finds no pit, which leads to the refusal.
  const [mine] = recover(turn, [index]);
  if (mine) turn.send(new wire.ResMineRecoverMsg({ mine }));
  else refuse(turn);
});

on(wire.ReqMineOnekeyRecoverMsg, turn =>
  turn.send(new wire.ResMineOnekeyRecoverMsg({ mines: recover(turn, MINE_KINDS) })),
);

on(wire.ReqMineUpgardeMsg, turn => {
  const own = visit(turn);
  if (protos.isMaxLv(own.level)) return refuse(turn, minePrompts.topLevel);
  // The price depends on the exp gathered so far, so it is taken before that exp is set to 0.
  if (!pay(turn, `${DIAMONDS},${protos.getUpCostCount(own.level, own.exp)}`)) return;
  Object.assign(own, { level: own.level + 1, exp: 0 });
  turn.send(new wire.ResMineUpgardeMsg({ level: own.level, exp: own.exp }));
});

on(wire.ReqMineBuyMsg, (turn, { count }) => {
  const { today } = visit(turn);
  // A count below 1 would lower `buyCnt`. A VIP level without an entry allows no purchase at all.
  if (count < 1 || today.buyCnt + count > (q_vip.get(turn.player.vip)?.q_buyMine ?? 0)) return refuse(turn);
  if (!pay(turn, `${DIAMONDS},${rules.q_mine_price}`, count)) return;
  today.buyCnt += count;
  turn.send(new wire.ResMineBuyMsg({ buyCnt: today.buyCnt, vipDayBuyCnt: today.buyCnt }));
});

// The neighbours' mines are made up from their ids: one is digging, one robbed bare, and two are open.

const levelOf = (owner: Player) => 2 + Number(owner.id % 7n);
const lootAt = (level: number) => protos.getLevelCfg(level)?.q_steal_Num ?? 0;

function neighbourMines(turn: Turn, owner: Player): wire.MineBean[] {
  const strangers = turn.world.neighbours.filter(one => one !== owner).map(one => one.id);
  const { loot } = visit(turn);
  return MINE_KINDS.map(index => {
    // Role 0 is digging, 1 is robbed bare and the rest are open. With four kinds, id 7 and index 1
    // give 8 % 4 = 0. A digging mine follows the clock in turns of two hours: half an hour in, it
    // has half an hour left, and during the second hour it is open.
    const role = (Number(owner.id) + index) % MINE_KINDS.length;
    const wasHere = loot.some(theft => theft.id === owner.id && theft.index === index);
    const before = role === 1 ? strangers.slice(0, rules.q_stolenmine_Times) : [];
    return new wire.MineBean({
      index,
      level: levelOf(owner),
      stealPlayerIds: wasHere ? [...before, turn.player.id] : before,
      // Its owner comes an hour after it is ready.
      remainTime: role === 0 ? Math.max(DIGGING - (nowOf(turn) % (2 * DIGGING)), 0) : 0,
    });
  });
}

const neighbourOf = (turn: Turn, owner: Player) =>
  new wire.MinePlayerBean({
    role: roleOf(owner),
    mineLvl: levelOf(owner),
    exp: EXP_OF_HARVEST * levelOf(owner),
    mines: neighbourMines(turn, owner),
  });

on(wire.ReqMineStealListMsg, turn => {
  const { neighbours } = turn.world;
  // The start is chosen so that a full batch follows: with 12 neighbours it lies between 0 and 7.
  // With fewer than a batch it is 0, and all are listed.
  const first = turn.world.roll(Math.max(neighbours.length - BATCH, 0) + 1);
  const players = neighbours.slice(first, first + BATCH).map(owner => neighbourOf(turn, owner));
  turn.send(new wire.ResMineStealListMsg({ players }));
});

on(wire.ReqMinePlayerMsg, (turn, { playerId }) => {
  const owner = turn.world.findPlayer(playerId);
  if (owner) turn.send(new wire.ResMinePlayerMsg({ minePlayer: neighbourOf(turn, owner) }));
  else refuse(turn);
});

/** Robs as many of these mines as are open and allowed, and gives them as they are afterwards. */
function rob(turn: Turn, ownerId: bigint, kinds: readonly number[]) {
  const own = visit(turn);
  const owner = turn.world.findPlayer(ownerId);
  if (!owner || owner === turn.player) return refuse(turn);
  const open = neighbourMines(turn, owner).filter(
    ({ index, remainTime, stealPlayerIds: thieves }) =>
      kinds.includes(index) &&
      !remainTime &&
      thieves.length < rules.q_stolenmine_Times &&
      !thieves.includes(turn.player.id),
  );
  const robbed = open.slice(0, rules.q_stealmine_Times - own.stealCnt);
  if (!robbed.length) return refuse(turn, open.length ? minePrompts.noThefts : minePrompts.nothingToTake);
  for (const { index, level, stealPlayerIds } of robbed) {
    // The clock starts only with the first theft used. Later ones wait behind it, so they mustn't
    // reset it.
    if (!own.stealCnt++) own.since = nowOf(turn);
    // This entry is what makes neighbourMines count the player among the thieves next time; the
    // push below only changes the bean for this answer.
    own.loot.push({ id: ownerId, index, num: lootAt(level), time: nowOf(turn) });
    stealPlayerIds.push(turn.player.id);
  }
  const loot = robbed.map(({ index, level }) => `${protos.getItemMid(index)},${lootAt(level)}`).join(';');
  give(turn, loot, { shownBy: PersonalNoticeMsg });
  notifyOfThings(turn, minePrompts.taken, inWords(loot));
  return robbed;
}

on(wire.ReqMineStealMsg, (turn, { tagetPlayerId, index }) => {
  const mines = rob(turn, tagetPlayerId, [index]);
  if (mines) turn.send(new wire.ResMineStealMsg({ tagetPlayerId, mine: mines[0], ...theftsOf(turn) }));
});

on(wire.ReqMineOneKeyStealMsg, (turn, { tagetPlayerId }) => {
  const mines = rob(turn, tagetPlayerId, MINE_KINDS);
  if (mines) turn.send(new wire.ResMineOneKeyStealMsg({ tagetPlayerId, mines, ...theftsOf(turn) }));
});

on(wire.ReqMineLogMsg, turn => {
  const { world } = turn;
  const logs = world.neighbours.slice(0, BATCH).map((owner, i) => {
    // Made-up times, oldest first: the first neighbour's is five hours ago, the fifth's one hour.
    const time = BigInt(nowOf(turn) - (BATCH - i) * HOUR);
    return new wire.MineLogBean({ role: roleOf(owner), mineLvl: levelOf(owner), time });
  });
  const selfLogs = visit(turn).losses.flatMap(({ id, index, num, time }) => {
    const thief = world.findPlayer(id);
    return thief ? new wire.MineLogSelfBean({ role: roleOf(thief), index, num, time: BigInt(time) }) : [];
  });
  turn.send(new wire.ResMineLogMsg({ logs, selfLogs }));
});

/** The next neighbour robs the first mine that is open to him. */
function sufferTheft(turn: Turn, time: number): void {
  const own = visit(turn);
  const { neighbours } = turn.world;
  const { id } = neighbours[own.losses.length % neighbours.length];
  // Open on the same terms as a neighbour's mine: ready, and with room for another thief. If none
  // is, nothing changes.
  const pit = own.pits.find(one => !waitOf(turn, one) && one.thieves.length < rules.q_stolenmine_Times);
  if (!pit) return;
  pit.thieves.push(id);
  own.losses = [...own.losses, { id, index: pit.index, num: lootAt(own.level), time }].slice(-LOG_LENGTH);
}

playerButton('Mine and legion', 'A neighbour robs my mine', turn => {
  sufferTheft(turn, nowOf(turn));
  tellAll(turn);
});

forVeteran(turn => {
  const own = Object.assign(visit(turn), { level: 4, exp: 140 });
  // Set before the thefts, so this mine is still digging and can't be robbed. The thefts follow
  // from the oldest on, which keeps the losses in order of time.
  own.pits[2].readyAt = nowOf(turn) + DIGGING / 2;
  for (const hoursAgo of [5, 3, 1]) sufferTheft(turn, nowOf(turn) - hoursAgo * HOUR);
});
