/*
 * Moves troops between castles and targets, and keeps the clients' map in step with each change. A
 * troop is in season.troops from sendTroop until dismiss; between them it marches, or stays
 * somewhere by station, and sendHome turns it back. Each march is made by setOut, with its end
 * fixed at the start, and the caller of these functions has to notice when that end is reached.
 * Founding, moving and felling a castle are told here as well.
 */
import {
  BuffType,
  buffBonus,
  CastleChange,
  marchDuration,
  settingNumbers,
  TaskKind,
  type Tile,
  ViewChange,
} from '../../../src/data/config/battleRoyale/rules';
import { Setting } from '../../../src/data/config/battleRoyale/tables';
import * as wire from '../../../src/protocol/battleRoyale';
import { type Castle, pointOf, type Season, type Troop } from './season';
import * as views from './views';

// Troops on their ways, and castles that come, move and fall.

const MINING_TIME = 12_000;

export function sendTroop(season: Season, owner: Castle, index: number, targetId: bigint, to: Tile): void {
  const troop: Troop = { owner, index, task: TaskKind.marching, targetId };
  season.troops.add(troop);
  const march = setOut(season, troop, { from: owner.point, to, at: season.now });
  const victim = views.threatened(season, troop);
  // The warning carries the id of the march, by which endWarning takes it back.
  if (victim)
    season.tell(victim, new wire.NotifyAttackWarningMsg({ attackwarning: [views.warningOf(march)] }));
}

/** A troop stays where it has arrived, with one of `TaskKind`. */
export function station(season: Season, troop: Troop, task: number): void {
  troop.task = task;
  if (task === TaskKind.mining) troop.mining = { begin: season.now, end: season.now + MINING_TIME };
  season.troops.add(troop);
  views.tellTask(season, troop);
  views.showGarrison(season, troop.targetId);
  // Only a castle has a host to tell. For a mine the lookup finds none, and nobody is told of his
  // own troop.
  const host = season.castles.get(troop.targetId);
  if (host && host !== troop.owner) views.tellChange(season, host, CastleChange.help, views.helpBean(troop));
}

/** From where it stands or marches. */
export function sendHome(season: Season, troop: Troop, from?: Tile): void {
  // Read before setOut, which overwrites both march and task; leave needs the old task.
  const { march, owner, task } = troop;
  // A troop that defends its own castle is at home already, so no march is needed.
  if (task === TaskKind.defending) {
    dismiss(season, troop);
    return;
  }
  const place =
    from ?? (march ? reachedOn(march, season.now) : season.placeOf(troop.targetId)) ?? owner.point;
  // Clients take a return that begins with a new march for one that waits out a fight.
  const wait = march ? 0 : settingNumbers(Setting.fightTime)[0];
  if (march) endWarning(season, march);
  setOut(season, troop, { from: place, to: owner.point, at: season.now + wait }, true);
  leave(season, troop, task);
}

/** It is at home, and has no task any more. */
export function dismiss(season: Season, troop: Troop): void {
  const { task } = troop;
  endMarch(season, troop);
  season.troops.delete(troop);
  // Without a march or mining, the season's next step finds nothing to do for this troop, even if
  // it still holds it in its list.
  Object.assign(troop, { task: TaskKind.idle, mining: undefined });
  views.tellTask(season, troop);
  leave(season, troop, task);
}

/**
 * Does nothing for a troop that stands, so dismiss may call it in any case.
 */
export function endMarch(season: Season, troop: Troop): void {
  const { march } = troop;
  if (!march) return;
  troop.march = undefined;
  endWarning(season, march);
  views.showRemoval(season, march.troopId);
}

export function found(season: Season, castle: Castle): void {
  season.castles.set(castle.id, castle);
  views.showChange(season, castle.id, ViewChange.castle, views.castleBean(season, castle));
}

export function move(season: Season, castle: Castle, to: Tile): void {
  castle.point = to;
  castle.movedAt = season.now;
  views.showChange(
    season,
    castle.id,
    ViewChange.move,
    new wire.BRMoveCityBean({ castleId: castle.id, moveTo: pointOf(to) }),
  );
}

export function eliminate(season: Season, castle: Castle): void {
  for (const troop of season.troopsOf(castle)) dismiss(season, troop);
  // Guests leave while the castle still stands, because sendHome looks up its place to start from.
  for (const guest of season.troopsAt(castle.id)) sendHome(season, guest);
  castle.fellAt = season.now;
  views.showRemoval(season, castle.id);
  season.tell(castle, new wire.NotifyBeenEliminateMsg({ playInfo: views.playInfoOf(season, castle) }));
}

function setOut(season: Season, troop: Troop, way: { from: Tile; to: Tile; at: number }, isReturn = false) {
  const { from, to, at } = way;
  // Buffs count as they are at the start. One that comes or ends on the way doesn't change the
  // arrival.
  const duration = marchDuration(from.x, from.y, to.x, to.y, buffBonus(troop.owner.buffs, BuffType.marching));
  const march = new wire.TroopInMapBean({
    troopId: troop.march?.troopId ?? season.nextId(),
    castleId: troop.owner.id,
    isReturn: Number(isReturn),
    beginPoint: pointOf(from),
    targetPoint: pointOf(to),
    beginTime: BigInt(at),
    endTime: BigInt(at + duration),
    targetId: isReturn ? troop.owner.id : troop.targetId,
  });
  // Mining is cleared too, or a troop called away from a mine would still bring in its crystal.
  Object.assign(troop, { march, task: TaskKind.marching, mining: undefined });
  views.showChange(season, march.troopId, ViewChange.troop, march);
  views.tellTask(season, troop);
  return march;
}

/** Tells of the place that a troop has left, if its task kept it there. */
function leave(season: Season, { targetId, owner, index }: Troop, task: number): void {
  // A marching troop belonged to no garrison, so no place has to be updated.
  if (task === TaskKind.marching) return;
  views.showGarrison(season, targetId);
  const host = season.castles.get(targetId);
  const troopKey = new wire.TroopKeyBean({ castleId: owner.id, troopIdx: index });
  if (host && host !== owner)
    views.tellChange(season, host, CastleChange.helpLeft, new wire.BRFriendHelpTroopLeaveBean({ troopKey }));
}

/** Who was warned may have left the mine since, so all are told. */
function endWarning(season: Season, march: wire.TroopInMapBean): void {
  if (!march.isReturn) season.world.tellAll(new wire.NotifyAttackWarningMsg({ ids: [march.troopId] }));
}

function reachedOn({ beginPoint, targetPoint, beginTime, endTime }: wire.TroopInMapBean, now: number): Tile {
  // The share is held between 0 and 1, and the divisor is at least 1 for a march without length.
  // From 1000 to 5000, at 2000, it is 0.25: on the way from x 10 to x 30 the troop is at 15.
  // Before its start it is still at the beginning.
  const share = Math.min(Math.max(now - Number(beginTime), 0) / Math.max(Number(endTime - beginTime), 1), 1);
  const between = (from: number, to: number) => Math.round(from + (to - from) * share);
  return { x: between(beginPoint.x, targetPoint.x), y: between(beginPoint.y, targetPoint.y) };
}
