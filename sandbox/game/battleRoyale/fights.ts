/*
 * Settles what a troop does where it arrives: it goes off duty at home, helps a friend, raids a
 * castle, or fights for a mine or against rogues. These fights go through decide, which finds the
 * winner, counts the kill, tells all and writes a record for each player who took part. The
 * callers then move the troops, crystal and buffs according to its answer. Robots fighting among
 * themselves leave no records.
 */
import * as rules from '../../../src/data/config/battleRoyale/rules';
import { q_battleroyale_buffs, q_battleroyale_mine } from '../../../src/data/config/battleRoyale/tables';
import * as wire from '../../../src/protocol/battleRoyale';
import { guardGroup } from '../../content/battleRoyale/map';
import { zoneId } from '../../content/zones';
import { type Outcome, recordMatch, scaled, sideOf } from '../matches';
import { dismiss, eliminate, endMarch, sendHome, station } from './marches';
import { type Castle, pointOf, powerOfMonsters, type Season, type Troop } from './season';
import { changeResource, facadeOf, heroesOf, showOf, showRemoval, tellChange } from './views';

// What happens when a troop arrives. The referee fights where a player takes part; among robots power decides, with a
// little luck.

const { BuffType, PointType, TaskKind } = rules;
const ZONE = zoneId('copyBattleRoyale');
const LOOT = 150;
/**
 * In milliseconds, so three minutes.
 */
const BUFF_TIME = 180_000;
const DefenderType = { player: 0, mine: 1, rogue: 2 };
/** The type of a record for each who took part, when the attacker has won and when he has lost. */
const RecordType = { attacker: [0, 1], defender: [11, 10], helper: [13, 12] };

interface Fight {
  troop: Troop;
  point: rules.Tile;
  /** The castle that is attacked, or whose troop works the mine. */
  victim?: Castle;
  /**
   * In a raid on a robot this begins with a troop made up for the fight, which isn't among the
   * season's troops.
   */
  guards: readonly Troop[];
  /** Those who guard a mine or a camp. */
  monsters?: { type: number; mId: number };
}

export function arrive(
  season: Season,
  troop: Troop,
  { isReturn, targetPoint: point }: wire.TroopInMapBean,
): void {
  if (isReturn) {
    dismiss(season, troop);
    return;
  }
  // From here on the troop has no march. So a later sendHome gives it a new one, which begins
  // after the time for a fight, and needs the tile from which it starts.
  endMarch(season, troop);
  const { targetId, owner } = troop;
  const place = season.placeOf(targetId);
  const guards = season.troopsAt(targetId).filter(guard => guard !== troop);
  const castle = season.standingCastle(targetId);
  // A mine belongs to whoever owns the first troop there. With neither castle nor troops there is
  // no victim.
  const victim = castle ?? guards[0]?.owner;
  const isFriend = !!victim && (victim === owner || rules.areAllies(victim.guildId, owner.guildId));
  const fight = { troop, point, victim, guards };
  // No fight if the target is gone or has moved since the troop set out, nor for a mine that the
  // owner or an ally already works.
  if (!place || !rules.sameTile(place, point) || (isFriend && !castle)) sendHome(season, troop, point);
  else if (isFriend) station(season, troop, TaskKind.helping);
  else if (castle) raid(season, fight, castle);
  else if (season.rogues.has(targetId)) routRogues(season, fight);
  else takeMine(season, fight);
}

export function finishMining(season: Season, troop: Troop): void {
  const { owner, targetId } = troop;
  const plain = q_battleroyale_mine.get(season.mines.get(targetId)?.mId ?? 0)?.q_collect ?? 0;
  // The bonus is in percent: a plain 200 with a bonus of 15 gives 230. A mine that isn't found
  // gives 0.
  const crystal = Math.round((plain * (100 + rules.buffBonus(owner.buffs, BuffType.mining))) / 100);
  owner.mined += crystal;
  changeResource(season, owner, crystal);
  sendHome(season, troop);
}

function takeMine(season: Season, fight: Fight): void {
  const { troop, guards, point } = fight;
  // Monsters guard a mine only while no troop works it.
  const monsters = guards.length
    ? undefined
    : { type: PointType.mine, mId: season.mines.get(troop.targetId)!.mId };
  if (!decide(season, { ...fight, monsters })) {
    sendHome(season, troop, point);
    return;
  }
  // The beaten leave first, so that the garrison shown last is that of the new troop.
  for (const guard of guards) sendHome(season, guard);
  station(season, troop, TaskKind.mining);
}

function routRogues(season: Season, fight: Fight): void {
  const { troop, point } = fight;
  const { rogueId, mId } = season.rogues.get(troop.targetId)!;
  if (decide(season, { ...fight, monsters: { type: PointType.rogue, mId } })) {
    season.rogues.delete(rogueId);
    showRemoval(season, rogueId);
    // The second number decides whether allies get the buff too; the winner gets it in either
    // case, as long as his castle stands.
    const [, isForGuild] = rules.parseNumbers(q_battleroyale_buffs.get(mId)?.q_addType);
    const shares = (castle: Castle) => isForGuild && rules.areAllies(castle.guildId, troop.owner.guildId);
    for (const castle of season.standing)
      if (castle === troop.owner || shares(castle)) grantBuff(season, castle, mId);
  }
  sendHome(season, troop, point);
}

function grantBuff(season: Season, castle: Castle, buffMId: number): void {
  const held = castle.buffs.find(buff => buff.buffMId === buffMId);
  const buff = held ?? new wire.BRTypeBuffsBean({ buffMId });
  if (!held) castle.buffs.push(buff);
  // A buff that is already held isn't prolonged but gets one more end of its own. Won at 0 and at
  // 60000, it ends once at 180000 and once at 240000.
  buff.expiredTimes.push(BigInt(season.now + BUFF_TIME));
  tellChange(season, castle, rules.CastleChange.buff, buff);
}

function raid(season: Season, fight: Fight, castle: Castle): void {
  const { troop, point } = fight;
  // Fixed before the fight, as the record needs it: a castle with 400 loses 150, one with 90 loses
  // 90.
  const loot = Math.min(castle.resource, LOOT);
  // A robot is always at home.
  const guards = castle.isRobot ? [{ ...troop, owner: castle }, ...fight.guards] : fight.guards;
  const isWon = decide(season, { ...fight, guards }, loot);
  sendHome(season, troop, point);
  if (!isWon) return;
  changeResource(season, castle, -loot);
  troop.owner.plundered += loot;
  if (!castle.resource) troop.owner.eliminations++;
  changeResource(season, troop.owner, loot);
  // The castle falls last, when the loot is booked and the raiding troop is already on its way
  // home.
  if (!castle.resource) eliminate(season, castle);
}

/**
 * A factor: a bonus of 20 gives 1.2, no buff gives 1.
 */
const mightOf = (castle: Castle) => (100 + rules.buffBonus(castle.buffs, BuffType.might)) / 100;
const powerOf = (troop: Troop) =>
  heroesOf(troop).reduce((sum, hero) => sum + hero.fightPower, 0) * mightOf(troop.owner);
/**
 * Sorts a copy. Among equals the first wins, and without guards the result is undefined.
 */
const strongest = (guards: readonly Troop[]) => guards.toSorted((a, b) => powerOf(b) - powerOf(a))[0];
const sideOfTroop = ({ owner, index }: Troop) => scaled(sideOf(owner.lord, index), mightOf(owner));

/** Fights, and tells of it. True when the attacker has won. */
function decide(season: Season, fight: Fight, loot = 0): boolean {
  const { troop, guards, monsters, victim } = fight;
  // A set, because one ally may have several troops here but should get one record.
  const helpers = new Set(guards.map(guard => guard.owner).filter(owner => owner !== victim));
  const defenders = victim ? [victim, ...helpers] : [];
  const readers = [troop.owner, ...defenders].filter(castle => !castle.isRobot);
  // A castle that nobody defends falls without a fight.
  const isFought = readers.length && (monsters || guards.length);
  // The referee is called only when a player takes part and there is somebody to fight. In all
  // other cases power decides, and against no defence the attacker wins.
  const outcome = isFought ? refereed(season, fight) : undefined;
  const isWon = outcome?.isWon ?? isStronger(season, fight);
  const winner = isWon ? troop.owner : victim;
  if (winner) winner.kills++;

  const result = new wire.NotifyFightResultMsg({
    attackCastleId: troop.owner.id,
    beenAttackId: troop.targetId,
    defendCastles: defenders.map(castle => castle.id),
    result: Number(!isWon),
  });
  season.world.tellAll(result);

  const rounds = outcome ? [roundOf(fight, outcome)] : [];
  // What the readers share is built once, with a single id; only the type differs between them.
  const told = readers.length ? recordOf(season, fight, rounds, isWon ? loot : 0) : undefined;
  for (const castle of readers) {
    const part = castle === troop.owner ? 'attacker' : castle === victim ? 'defender' : 'helper';
    // When the attacker loses, he gets type 1, the castle's owner 10 and a helper 12.
    const record = new wire.BRRecordBean({ ...told, type: RecordType[part][Number(!isWon)] });
    // The newest record comes first.
    castle.records.unshift(record);
    season.tell(castle, new wire.NotifyBRRecordAddMsg({ records: [record] }));
  }
  return isWon;
}

function recordOf(
  season: Season,
  { troop, point, victim, monsters }: Fight,
  fightRounds: wire.BRFightRoundBean[],
  loot: number,
): wire.BRRecordBean {
  const kind = monsters?.type === PointType.mine ? DefenderType.mine : DefenderType.rogue;
  return new wire.BRRecordBean({
    id: season.nextId(),
    defenderType: monsters ? kind : DefenderType.player,
    afacade: facadeOf(troop.owner),
    dfacade: victim ? [facadeOf(victim)] : [],
    defenderMId: monsters?.mId ?? 0,
    fightTime: BigInt(season.now),
    targetId: troop.targetId,
    point: pointOf(point),
    resource: BigInt(loot),
    fightRounds,
  });
}

function roundOf(
  { troop, guards, monsters }: Fight,
  { isWon, recordId: videoId }: Outcome,
): wire.BRFightRoundBean {
  // Undefined against monsters, so it is read below only when there are none.
  const guard = strongest(guards);
  return new wire.BRFightRoundBean({
    videoId,
    ofacade: monsters ? [] : [facadeOf(guard.owner)],
    aSimpleShow: [showOf(troop)],
    dSimpleShow: monsters ? [] : [showOf(guard)],
    dBotTroop: monsters ? [new wire.BotTroopBean({ mId: monsters.mId })] : [],
    winflg: Number(isWon),
  });
}

function refereed({ world }: Season, { troop, guards, monsters }: Fight): Outcome {
  const attacker = [sideOfTroop(troop)];
  // However many guards there are, the troop fights one match, against the strongest.
  if (!monsters)
    return recordMatch(world, { zone: ZONE, attacker, defender: [sideOfTroop(strongest(guards))] });
  const beasts = rules.getMonsters(monsters.mId, monsters.type);
  const defender = [{ monsters: beasts.map(({ modelId, level }) => ({ model: modelId, level })) }];
  // The wave takes its level from the first of the monsters.
  const wave = { q_monster: `${guardGroup(monsters.mId)},${beasts[0].level},1` };
  return recordMatch(world, { zone: ZONE, attacker, defender }, wave);
}

function isStronger({ world }: Season, { troop, guards, monsters }: Fight): boolean {
  const defence = monsters
    ? powerOfMonsters(rules.getMonsters(monsters.mId, monsters.type))
    : Math.max(0, ...guards.map(powerOf));
  // The roll shifts the attacker's power: 1000 counts as 850 with a roll of 0 and in full with 15.
  // It is compared with the strongest guard, not with the sum, and a tie goes to the attacker.
  return (powerOf(troop) * (85 + world.roll(31))) / 100 >= defence;
}
