/*
 * Fills a season with lords and rogue camps and moves the lords about. populate sets the map up,
 * settleBeside gives a new player's castle its neighbours, and letRobotsAct, called once a second,
 * lets robots move inwards, march or raid. Robots found, move and march through the same functions
 * as players, so the season holds both alike and isRobot tells them apart. The list of lords is
 * built once and shared by all seasons, while each season's castles tell which lords are already
 * used.
 */
import * as rules from '../../../src/data/config/battleRoyale/rules';
import { GuildAttribute } from '../../../src/data/nodes/guild/guildInfo';
import { BRRogueViewBean } from '../../../src/protocol/battleRoyale';
import { GuildSimpleAttributeBean, GuildSimpleBean } from '../../../src/protocol/roleRecords';
import { ROGUES } from '../../content/battleRoyale/map';
import { guildOf } from '../guild/guilds';
import { neighbours } from '../neighbours';
import type { Player } from '../player';
import { recordOf } from '../record';
import { knowStrangers, type World } from '../world';
import { found, move, sendTroop } from './marches';
import { allTiles, Castle, pointOf, type Season } from './season';
import { showChange } from './views';

// The lords whom nobody plays.

const FIRST_ID = 205_001n;
/**
 * The place in this list fixes a lord's id, and the length limits how many robots a season can
 * have. Of thirty names twenty settle at the start, which leaves ten for places beside players.
 */
const names =
  `Arne Brenna Corvin Dagny Edric Freya Gorm Hilde Ivo Jorun Kestrel Leofric Maren Njal Orla Perrin
  Quill Runa Sten Tove Ulric Vesna Wulf Yrsa Zoran Asta Bram Cora Dunstan Elka`.split(/\s+/);
const guildNames = ['Sand Vipers', 'Dune Riders', 'Storm Crows'];
/** So many are there from the start. The others settle beside the players. */
const FIRST_SETTLERS = 20;
/** Each second, one in so many robots does something. */
const IDLENESS = 10;
/** So long after its founding a player's castle is attacked, and again and again. Until then he can set a defence. */
const RAID_PERIOD = 90_000;
const TROOP = 154;

let lords: readonly Player[] | undefined;

export function robotLords(): readonly Player[] {
  if (lords) return lords;
  const models = neighbours(0);
  // The models are reused in turn when there are fewer of them than names. Each lord is a shallow
  // copy with an id and name of his own, so nested data is shared with the model.
  lords = names.map((name, i) => ({ ...models[i % models.length], id: FIRST_ID + BigInt(i), name }));
  return lords;
}

// Lets an id be turned back into its lord: FIRST_ID + 4 gives index 4, the fifth name. Ids outside
// the range give undefined.
knowStrangers(id =>
  id >= FIRST_ID && id < FIRST_ID + BigInt(names.length) ? robotLords()[Number(id - FIRST_ID)] : undefined,
);

function guildBean(guildId: bigint, guildName: string, badgeId: number, master: Player): GuildSimpleBean {
  const { avatar, totalFightPower } = recordOf(master);
  const facts = {
    ...{ guildName, badgeId, guildPower: totalFightPower },
    ...{ masterName: master.name, masterLevel: master.level, masterRoleId: master.id, masterAvatar: avatar },
  };
  // The keys of facts must be names in GuildAttribute, because the type is looked up by them. All
  // values travel as text, numbers and ids included.
  const attributes = Object.entries(facts).map(
    ([fact, value]) =>
      new GuildSimpleAttributeBean({
        type: GuildAttribute[fact as keyof typeof facts],
        value: String(value),
      }),
  );
  return new GuildSimpleBean({ guildId, serverId: master.server, attributes });
}

export function playersGuild(world: World, player: Player): GuildSimpleBean | undefined {
  const guild = guildOf(world, player);
  return guild && guildBean(guild.id, guild.name, guild.badge, player);
}

/** Every fourth has none. */
export function robotGuild(robot: number): GuildSimpleBean | undefined {
  // With three guild names the remainder runs from 0 to 3, and 3 has no name. Robot 5 gets index
  // 1: the second guild, badge 3, with the second lord as its master.
  const i = robot % (guildNames.length + 1);
  return guildNames[i] ? guildBean(2_050_001n + BigInt(i), guildNames[i], i + 2, robotLords()[i]) : undefined;
}

/** Robots found their castles, and rogues pitch their camps all over the map. */
export function populate(season: Season): void {
  const outerRing = allTiles.filter(({ x, y }) => rules.getAreaId(x, y) === rules.OUTER_AREA);
  // The tile is sought anew for each settler, because isFree has to see the castles placed before.
  for (let i = 0; i < FIRST_SETTLERS; i++) settleRobot(season, anyFree(season, outerRing), robotGuild(i));
  for (let i = 0; i < 3 * FIRST_SETTLERS; i++) pitchCamp(season, anyFree(season, allTiles));
}

/** A player finds a rival and rogues in reach, and an ally if he has a guild. */
export function settleBeside(season: Season, castle: Castle): void {
  const near = allTiles.filter(tile => {
    const distance = rules.tileDistance(tile, castle.point);
    // Keeps neighbours off the castle's own tile and those right beside it, yet near. Closed areas
    // are left out, so near the edge of one there may be few tiles or none, and then nobody
    // settles.
    return distance > 1 && distance < 3 && rules.isOpenArea(tile, season.stage);
  });
  settleRobot(season, anyFree(season, near), undefined);
  pitchCamp(season, anyFree(season, near));
  if (castle.guild) settleRobot(season, anyFree(season, near), castle.guild);
}

/** Once a second. */
export function letRobotsAct(season: Season): void {
  for (const castle of season.standing) {
    const age = season.now - castle.foundedAt;
    if (castle.isRobot && !season.world.roll(IDLENESS)) act(season, castle);
    else if (!castle.isRobot && age > 1000 && age % RAID_PERIOD < 1000) provoke(season, castle);
  }
}

function act(season: Season, robot: Castle): void {
  // A robot with any troop out, a raiding one included, neither moves nor marches.
  if (season.troopsOf(robot).length) return;
  const { point } = robot;
  const inner = rules.getAreaId(point.x, point.y) + 1;
  // Without a row the cost is Infinity, so the robot stays where it is. For a player's move the
  // same gap means a cost of 0.
  const cost = rules.transferFrom(point)?.q_need_resources ?? Infinity;
  if (rules.getAreaState(inner, season.stage) !== rules.AreaState.locked && robot.resource > cost) {
    const ring = allTiles.filter(
      tile => rules.getAreaId(tile.x, tile.y) === inner && rules.isOpenArea(tile, season.stage),
    );
    // When the inner ring has no free tile, the robot pays nothing and goes on to look for a
    // target.
    const to = anyFree(season, ring);
    if (to) {
      robot.resource -= cost;
      move(season, robot, to);
      return;
    }
  }
  const rivals = season.standing.filter(other => other.isRobot && isInReach(robot, other));
  const mines = [...season.mines.values()].filter(
    mine => !mine.castleId && rules.tileDistance(point, mine.point) < 4,
  );
  // Rivals in reach are chosen on one roll in five, otherwise unoccupied mines. If the chosen list
  // is empty, target is undefined and the robot stays idle this time.
  const targets =
    rivals.length && !season.world.roll(5) ? rivals.map(rival => rival.id) : mines.map(mine => mine.mineId);
  const target = targets[season.world.roll(targets.length)];
  if (target) sendTroop(season, robot, TROOP, target, season.placeOf(target)!);
}

/** The nearest robot marches against a castle. */
export function provoke(season: Season, castle: Castle): void {
  const distance = (other: Castle) => rules.tileDistance(other.point, castle.point);
  const [raider] = season.standing
    .filter(other => other.isRobot && isInReach(other, castle))
    .sort((a, b) => distance(a) - distance(b));
  // A raid uses another troop index than act does, which keeps the two apart. The heroes are the
  // same, as a robot's are read from its main troop.
  if (raider) sendTroop(season, raider, TROOP + 1, castle.id, castle.point);
}

const isInReach = (from: Castle, foe: Castle) =>
  from !== foe && !rules.areAllies(from.guildId, foe.guildId) && rules.canFightCastle(from.point, foe.point);

/**
 * Starts at a random tile and goes once round the list: with five tiles and a start at 3 the order
 * is 3, 4, 0, 1, 2. So undefined means that no tile is free, or that the list is empty.
 */
function anyFree(season: Season, tiles: readonly rules.Tile[]): rules.Tile | undefined {
  const first = season.world.roll(tiles.length);
  return [...tiles.slice(first), ...tiles.slice(0, first)].find(tile => season.isFree(tile));
}

function settleRobot(season: Season, tile: rules.Tile | undefined, guild: GuildSimpleBean | undefined): void {
  // Fallen castles are still in the map, so a beaten robot doesn't come back in the same season.
  // When the lords run out, nothing is founded.
  const lord = robotLords().find(({ id }) => !season.castles.has(id));
  if (lord && tile) found(season, new Castle(lord, tile, guild, season.now, true));
}

function pitchCamp(season: Season, tile: rules.Tile | undefined): void {
  if (!tile) return;
  // The kinds take turns by the number of camps now on the map.
  const mId = ROGUES[season.rogues.size % ROGUES.length];
  const rogue = new BRRogueViewBean({ rogueId: season.nextId(), mId, point: pointOf(tile) });
  season.rogues.set(rogue.rogueId, rogue);
  showChange(season, rogue.rogueId, rules.ViewChange.rogue, rogue);
}
