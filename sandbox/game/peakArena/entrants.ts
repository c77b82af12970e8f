import { getBreachLvByLevel } from '../../../src/data/config/gods/godLevels';
import { TROOP_SIZE, TroopGroup } from '../../../src/data/troops/troopIndex';
import { sum } from '../../../src/framework/mathUtils';
import { TopArenaGod, TopArenaGodTroop, TopArenaPlayer, TopPlayerInfo } from '../../../src/protocol/topArena';
import { heroes } from '../../content/heroes';
import { PEAK_LEVEL, peakSettings, standardGear } from '../../content/peakArena';
import { portraitOf, robotNames } from '../../content/robots';
import { membership } from '../guild/guilds';
import { abilityOf, camp, type Hero, MAIN_TROOP, troopOf } from '../heroes';
import { gearOf } from '../heroGear';
import { newPlayer, type Player } from '../player';
import { look } from '../portraits';
import { recordOf } from '../record';
import { knowStrangers } from '../world';

// Who fights in the peak arena: robots of other servers, and among them the player if his level allows.

export const ZONES = [
  { id: 1, name: 'Sunrise zone' },
  { id: 2, name: 'Moonrise zone' },
];
export const OWN_ZONE = 1;
export const SEATS = 64;
export const OWN_SEAT = 18;

const FIRST_ID = 64_000n;
/** Each season brings others. After so many the first come again. */
const SEASONS = 4;
/** The stars of a robot's heroes by the matches that he can win: so far apart that the better ones do. */
const STARS = [3, 5, 7, 9, 13, 14, 15];
/** The best have all found the same heroes. */
const ALIKE = 4;
const GUILDS = ['The Owls', 'Red Fox', '', 'Tea Club', 'Comets'];

const robots = new Map<number, Player>();
const isRobot = (player: Player) => !player.account;

/**
 * How many matches a robot can win. No two who meet can win as many, and at the player's seat it would be all: each of his
 * opponents is better than the last.
 */
function prospects(robot: number): number {
  let wins = 0;
  while (wins < STARS.length - 1 && isBetterHalf(robot >> wins, wins)) wins++;
  return wins;
}

/** Whether the better of two who meet after so many wins comes from this half. Elsewhere than on the player's way luck says. */
function isBetterHalf(half: number, wins: number): boolean {
  const match = half >> 1;
  const isOnTheWay = match % (SEATS >> (wins + 1)) === OWN_SEAT >> (wins + 1);
  return half % 2 === (isOnTheWay ? OWN_SEAT >> wins : (match * 7 + wins) % 5) % 2;
}

/** What a hero brings along. */
export type Fighter = Pick<Hero, 'id' | 'model' | 'stars'>;
/** The heroes of a troop by place. */
export type Line = readonly (Fighter | undefined)[];

/** A hero as all fight here: of one level, and in standard gear. */
export function levelled({ id, model, stars }: Fighter): Hero {
  const level = peakSettings.godLv;
  const hero: Hero = { id, model, stars, level, breaks: getBreachLvByLevel(level), isLocked: false };
  gearOf(hero).equips = [...standardGear];
  return hero;
}

const powers = new Map<string, number>();

/** The fight power of a troop here. */
export function powerOf(line: Line): number {
  const power = (fighter: Fighter) => {
    const kind = `${fighter.model}/${fighter.stars}`;
    const known = powers.get(kind) ?? abilityOf(levelled(fighter)).fightPower;
    powers.set(kind, known);
    return known;
  };
  return sum(line.map(fighter => (fighter ? power(fighter) : 0)));
}

function robot(number: number): Player {
  const known = robots.get(number);
  if (known) return known;
  const made = newPlayer(FIRST_ID + BigInt(number), robotNames[(number * 7) % robotNames.length], 0);
  const own = camp(made);
  const strength = prospects(number);
  const first = strength < ALIKE ? number : 0;
  own.heroes = Array.from({ length: 3 * TROOP_SIZE }, (_, i) => {
    const model = heroes[(first + i) % heroes.length].id;
    return levelled({ id: BigInt(i + 1), model, stars: STARS[strength] });
  });
  for (const [i, troop] of [...TroopGroup.peakArena, MAIN_TROOP].entries())
    own.troops[troop] = own.heroes
      .slice((i % 3) * TROOP_SIZE, ((i % 3) + 1) * TROOP_SIZE)
      .map(hero => hero.id);
  look(made).portrait = portraitOf(heroes[number % heroes.length].id);
  robots.set(number, Object.assign(made, { server: 2 + (number % 7), level: 110 + ((number * 13) % 40) }));
  return made;
}

knowStrangers(id => {
  const number = Number(id - FIRST_ID);
  return number >= 0 && number < SEASONS * ZONES.length * SEATS ? robot(number) : undefined;
});

export const takesPart = (player: Player) => player.level >= PEAK_LEVEL;

/** Each player sees a tournament of his own. */
export interface Draw {
  viewer: Player;
  season: number;
  zone: number;
  /** How many periods have had their fights. */
  fought: number;
}

export const isOwnSeat = ({ viewer, zone }: Draw, seat: number) =>
  zone === OWN_ZONE && seat === OWN_SEAT && takesPart(viewer);

function numberOf({ season, zone }: Draw, seat: number): number {
  // Of a zone that there isn't, he is one of the others.
  const group = (season % SEASONS) * ZONES.length + (Math.abs(zone - 1) % ZONES.length);
  return group * SEATS + seat;
}

export const entrant = (draw: Draw, seat: number): Player =>
  isOwnSeat(draw, seat) ? draw.viewer : robot(numberOf(draw, seat));

/** Of two robots who meet. */
export const isBetter = (draw: Draw, seat: number, other: number): boolean =>
  prospects(numberOf(draw, seat)) > prospects(numberOf(draw, other));

export function infoOf(player: Player): TopPlayerInfo {
  const { id: playerId, server: serverId, name: playerName, level, sex: gender } = player;
  const facts = { playerId, serverId, playerName, level, gender };
  if (isRobot(player)) {
    const guild = Number(playerId) % GUILDS.length;
    const looks = { avatarId: look(player).portrait, guildName: GUILDS[guild], badgeQid: guild + 1 };
    return new TopPlayerInfo({ ...facts, ...looks, fightPower: powerOf(troopOf(player)) });
  }
  const { avatar: avatarId, avatarFrame: avFrameId, guanzhiLv } = recordOf(player);
  const { guild } = membership(player);
  const looks = { avatarId, avFrameId, guanzhiLv, guildName: guild?.name, badgeQid: guild?.badge };
  return new TopPlayerInfo({ ...facts, ...looks, fightPower: powerOf(troopOf(player)) });
}

/** A player's three troops as they stand now. His main troop stands in for an empty one. */
export const linesOf = (player: Player): Line[] =>
  TroopGroup.peakArena.map(troop => {
    const chosen = troopOf(player, troop).some(Boolean) ? troop : MAIN_TROOP;
    return troopOf(player, chosen).map(hero => hero && { id: hero.id, model: hero.model, stars: hero.stars });
  });

export function godsOf(line: Line, isAlive = true): TopArenaGod[] {
  const state = { level: peakSettings.godLv, alive: Number(isAlive) };
  return line.flatMap((hero, place) =>
    hero ? new TopArenaGod({ ...state, modelId: hero.model, star: hero.stars, pos: place + 1 }) : [],
  );
}

export function shown(player: Player, index: number, winCnt: number): TopArenaPlayer {
  const info = infoOf(player);
  const troopList = linesOf(player).map(
    (line, i) =>
      new TopArenaGodTroop({
        index: TroopGroup.peakArena[i],
        fightPower: powerOf(line),
        godList: godsOf(line),
      }),
  );
  return new TopArenaPlayer({ index, winCnt, info, troopList });
}
