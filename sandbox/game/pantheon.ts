/*
 * Lets weaker heroes sit in cells and lifts them to about the level of the player's strongest. A
 * seated hero's real level waits in ownLevel while level shows the lifted one, and leaving the
 * cell puts it back. The lift depends on the five strongest heroes without a seat and on the
 * resonance, so it is worked out again at every settling and whenever the resonance gains a level.
 * Ordinary and fire cells share their steps through one table of requests. Resonance steps are
 * paid for only in the state that fits them.
 */
import { q_god_lv } from '../../src/data/config/godTables';
import {
  PantheonProtoManager,
  q_fire_unlock,
  q_temple_break,
  q_temple_resonate,
  ResonState,
} from '../../src/data/config/holyLand/pantheonProtoManager';
import * as wire from '../../src/protocol/pantheon';
import { DIAMONDS } from '../content/items';
import { CELL_PRICE, CELLS, COOLDOWN_SECONDS, FIRE_CELLS, SEALS } from '../content/pantheon';
import { playerButton } from './buttons';
import { on, onSettle, type Turn } from './handlers';
import { addHero, attributeNews, camp, findHero, type Hero, inHero } from './heroes';
import { keep, type Player } from './player';
import { refuse, refused } from './refuse';
import { forVeteran } from './veteran';
import { pay, stock } from './wallet';

/**
 * A cell without a hero holds 0n. The time until which it rests is in milliseconds of the world's
 * clock, and one that has passed means no rest.
 */
interface Cell {
  isOpen: boolean;
  hero: bigint;
  restsUntil: number;
}

type Row = 'cells' | 'fireCells';

const protos = PantheonProtoManager.Instance;
const TOP = 5;
const OPEN_AT_FIRST = 2;
const ENERGY_OF_A_FILL = 50;

const row = (length: number, open: number): Cell[] =>
  Array.from({ length }, (_, i) => ({ isOpen: i < open, hero: 0n, restsUntil: 0 }));

const temple = keep('pantheon', () => ({
  cells: row(CELLS, OPEN_AT_FIRST),
  fireCells: row(FIRE_CELLS, 0),
  unlocked: 0,
  reson: { level: 0, stage: 1, energy: 0 },
}));

// A nonzero ownLevel marks a seated hero, and only then are the kept values added.
inHero(hero => (hero.ownLevel ? { keepLvl: hero.ownLevel, keepBreakcnt: hero.breaks } : {}));

/**
 * Seated heroes are left out, or their lifted levels would raise the very level that they are
 * lifted to. Filtering makes a new list, so sorting it leaves the camp's order alone.
 */
const topHeroes = (player: Player) =>
  camp(player)
    .heroes.filter(hero => !hero.ownLevel)
    .sort((a, b) => b.level - a.level)
    .slice(0, TOP);

/** The level of the lowest of the five, and one more for each level of the resonance. */
function lift({ player, send }: Turn, hero: Hero): void {
  const lowest = topHeroes(player).at(-1)?.level ?? 1;
  // If the lowest of the five has level 100 and the resonance level 3, the hero gets 103, but no
  // more than the table has levels and never less than his own. With fewer than five heroes the
  // last one there counts, and with none the level is 1.
  const level = Math.max(Math.min(lowest + temple(player).reson.level, q_god_lv.size()), hero.ownLevel ?? 1);
  if (level === hero.level) return;
  hero.level = level;
  send(attributeNews(hero));
}

function seat(turn: Turn, cell: Cell, hero: Hero): void {
  cell.hero = hero.id;
  // The real level must be saved before the lift, which overwrites level and uses ownLevel as its
  // lower bound.
  hero.ownLevel = hero.level;
  lift(turn, hero);
}

function beanOf({ player, world }: Turn, name: Row, index: number): wire.GodCellBean {
  const cell = temple(player)[name][index];
  const hero = findHero(player, cell.hero);
  return new wire.GodCellBean({
    index,
    lock: cell.isOpen ? 0 : 1,
    remainTime: BigInt(Math.max(Math.round(cell.restsUntil - world.now()), 0)),
    ...(hero && { godId: hero.id, keepLvl: hero.ownLevel, keepBreakcnt: hero.breaks, minLvl: hero.level }),
  });
}

const beansOf = (turn: Turn, name: Row) =>
  temple(turn.player)[name].map((_, index) => beanOf(turn, name, index));
const resonOf = ({ player }: Turn) => ({ resonBean: new wire.PantheonResonBean(temple(player).reson) });
const openFireCells = (player: Player) => temple(player).fireCells.filter(cell => cell.isOpen).length;

on(wire.ReqPantheonInfoMsg, turn => {
  const { player, send } = turn;
  send(
    new wire.ResPantheonInfoMsg({
      cells: beansOf(turn, 'cells'),
      topGodIds: topHeroes(player).map(hero => hero.id),
      unlockCellCnt: temple(player).unlocked,
      ...resonOf(turn),
      fireCells: beansOf(turn, 'fireCells'),
      unlockFireCellCnt: openFireCells(player),
    }),
  );
});

function liftAll(turn: Turn): void {
  for (const hero of camp(turn.player).heroes) if (hero.ownLevel) lift(turn, hero);
}

// Any turn may change the five strongest, so the seated heroes follow here. A hero whose level
// stays the same causes no message.
onSettle(liftAll);

// cells: each step tells whether it was done

type Step = (turn: Turn, name: Row, cell: Cell, asked: { index: number; godId?: bigint }) => boolean;

const add: Step = (turn, name, cell, { godId = 0n }) => {
  const { player, world } = turn;
  const hero = findHero(player, godId);
  // The hero is looked up and not just compared with 0n, so a cell whose hero no longer exists is
  // free again.
  const isFree = cell.isOpen && !findHero(player, cell.hero) && cell.restsUntil <= world.now();
  // The five strongest can't sit down, since they set the level for the others, and nobody can
  // hold two seats.
  if (!hero || !isFree || hero.ownLevel || topHeroes(player).includes(hero)) return refused(turn);
  // Heroes with fire go only into fire cells, and the others only into ordinary ones.
  if (!!hero.fire !== (name === 'fireCells')) return refused(turn);
  seat(turn, cell, hero);
  return true;
};

const remove: Step = (turn, _, cell) => {
  const hero = findHero(turn.player, cell.hero);
  if (!hero) return refused(turn);
  // The real level has to be restored before ownLevel is cleared. Then the cell begins its rest,
  // and the news about the hero goes out with his own level.
  hero.level = hero.ownLevel ?? hero.level;
  hero.ownLevel = 0;
  Object.assign(cell, { hero: 0n, restsUntil: turn.world.now() + COOLDOWN_SECONDS * 1000 });
  turn.send(attributeNews(hero));
  return true;
};

const clearCd: Step = (turn, _, cell) => {
  // The price goes by whole seconds, rounded down: 90,500 ms left are priced as 90 seconds, and a
  // rest that is over as 0.
  const left = Math.max(Math.floor((cell.restsUntil - turn.world.now()) / 1000), 0);
  if (!pay(turn, `${DIAMONDS},${protos.clearCdPrice(left)}`)) return false;
  cell.restsUntil = 0;
  return true;
};

const unlock: Step = (turn, name, cell, { index }) => {
  const own = temple(turn.player);
  // Cells open in order, so only the first closed one of its row may be asked for.
  if (cell !== own[name].find(({ isOpen }) => !isOpen)) return refused(turn);
  // An ordinary cell's price depends on how many were unlocked this way, a fire cell's on its
  // place: after two unlockings the next ordinary cell costs what row 3 says, and the fire cell at
  // index 0 costs what row 1 says.
  const price =
    name === 'cells' ? protos.get_q_temple_unlock(own.unlocked + 1) : q_fire_unlock.get(index + 1);
  if (!price || !pay(turn, price.q_price)) return false;
  cell.isOpen = true;
  if (name === 'cells') own.unlocked++;
  return true;
};

for (const [request, name, step, Reply] of [
  [wire.ReqPantheonAddMsg, 'cells', add, wire.ResPantheonAddMsg],
  [wire.ReqPantheonRemoveMsg, 'cells', remove, wire.ResPantheonRemoveMsg],
  [wire.ReqPantheonClearCdMsg, 'cells', clearCd, wire.ResPantheonClearCdMsg],
  [wire.ReqPantheonUnlockMsg, 'cells', unlock, wire.ResPantheonUnlockMsg],
  [wire.ReqPantheonAddInFireMsg, 'fireCells', add, wire.ResPantheonAddInFireMsg],
  [wire.ReqPantheonRemoveInFireMsg, 'fireCells', remove, wire.ResPantheonRemoveInFireMsg],
  [wire.ReqPantheonClearCdInFireMsg, 'fireCells', clearCd, wire.ResPantheonClearCdInFireMsg],
  [wire.ReqPantheonUnlockInFireMsg, 'fireCells', unlock, wire.ResPantheonUnlockInFireMsg],
] as const) {
  // The reply is built only after the step has succeeded, so it shows the cell's new state. If a
  // step returns false, no reply of this kind is sent. The counts are filled in only for those
  // reply classes that have such a field.
  on<InstanceType<typeof request>>(request, (turn, asked) => {
    const own = temple(turn.player);
    const cell = own[name][asked.index];
    if (!cell) return refuse(turn);
    if (!step(turn, name, cell, asked)) return;
    const reply = new Reply({ cell: beanOf(turn, name, asked.index) });
    if ('unlockCellCnt' in reply) reply.unlockCellCnt = own.unlocked;
    if ('unlockFireCellCnt' in reply) reply.unlockFireCellCnt = openFireCells(turn.player);
    turn.send(reply);
  });
}

on(wire.ReqPantheonBuyCellMsg, turn => {
  const cell = temple(turn.player).cells.find(({ isOpen }) => !isOpen);
  if (!cell) return refuse(turn);
  if (!pay(turn, CELL_PRICE)) return;
  // The count of unlocked cells stays as it is, so a cell bought here doesn't make the next
  // unlocking dearer.
  cell.isOpen = true;
  turn.send(new wire.ResPantheonBuyCellMsg({ cells: beansOf(turn, 'cells') }));
});

// the resonance

/** Takes the price of a step, if the resonance is ready for that step. */
function payFor(turn: Turn, state: number, price = ''): boolean {
  const { energy, level, stage } = temple(turn.player).reson;
  // Level 0 means that the resonance hasn't been activated, and then no step can be paid for. The
  // state is checked before paying, so a step out of turn costs nothing.
  return level > 0 && protos.getResonState(energy, level, stage) === state ? pay(turn, price) : refused(turn);
}

on(wire.ReqPantheonActiveMsg, turn => {
  // A repeated request keeps the level already reached. The first one goes from 0 to 1, which
  // raises the target of the seated heroes by one, so they are lifted at once.
  temple(turn.player).reson.level ||= 1;
  liftAll(turn);
  turn.send(new wire.ResPantheonActiveMsg(resonOf(turn)));
});

on(wire.ReqPantheonFillMsg, turn => {
  const { reson } = temple(turn.player);
  if (!payFor(turn, ResonState.fill, q_temple_resonate.get(reson.level)?.q_energy_consume)) return;
  reson.energy += ENERGY_OF_A_FILL;
  turn.send(new wire.ResPantheonFillMsg(resonOf(turn)));
});

on(wire.ReqPantheonUpgradeMsg, turn => {
  const { reson } = temple(turn.player);
  if (!payFor(turn, ResonState.levelUp, q_temple_resonate.get(reson.level)?.q_lv_consume)) return;
  // The price was read from the row of the old level, so the level goes up only after paying.
  // Energy starts from 0 again, and the seated heroes follow the higher target.
  reson.level++;
  reson.energy = 0;
  liftAll(turn);
  turn.send(new wire.ResPantheonUpgradeMsg(resonOf(turn)));
});

on(wire.ReqPantheonUpstageMsg, turn => {
  const { reson } = temple(turn.player);
  if (!payFor(turn, ResonState.breach, q_temple_break.get(reson.stage)?.q_consume)) return;
  // Level and energy stay, and lift doesn't look at the stage, so no hero has to be lifted here.
  reson.stage++;
  turn.send(new wire.ResPantheonUpstageMsg(resonOf(turn)));
});

/** One of his half-grown heroes has a seat. */
forVeteran(turn => {
  const { cells, fireCells } = temple(turn.player);
  const pupil = camp(turn.player).heroes.findLast(hero => hero.level === 50 && !hero.fire);
  // This goes past the checks of add and takes the first cell, which is open from the start.
  if (pupil) seat(turn, cells[0], pupil);
  // Index 2 is the first ordinary cell that starts closed. Opening it here doesn't count as an
  // unlocking.
  cells[2].isOpen = fireCells[0].isOpen = true;
});

playerButton('Give', 'Temple seals', turn => stock(turn, `${SEALS},2000`));
// The fire value is what lets this hero into a fire cell, and keeps him out of the ordinary ones.
playerButton('Give', 'A young hero for a fire cell', turn => addHero(turn, 1009, { level: 20, fire: 1 }));
