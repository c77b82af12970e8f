import { TROOP_SIZE, TroopGroup } from '../../../src/data/troops/troopIndex';
import { TopArenaGod, TopArenaGodTroop, TopArenaPlayer, TopPlayerInfo } from '../../../src/protocol/topArena';
import { heroes } from '../../content/heroes';
import { PEAK_LEVEL, peakSettings } from '../../content/peakArena';
import { portraitOf, robotNames } from '../../content/robots';
import { membership } from '../guild/guilds';
import { abilityOf, camp, MAIN_TROOP, newHero, troopOf } from '../heroes';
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
const ROBOT_POWER = 180_000;
const GUILDS = ['The Owls', 'Red Fox', '', 'Tea Club', 'Comets'];

const robots = new Map<number, Player>();
const isRobot = (player: Player) => !player.account;

/** Of a zone that there isn't, he is one of the others. */
function robot(place: number): Player {
  const number = Math.abs(place) % (ZONES.length * SEATS);
  const known = robots.get(number);
  if (known) return known;
  const made = newPlayer(FIRST_ID + BigInt(number), robotNames[(number * 7) % robotNames.length], 0);
  const own = camp(made);
  own.heroes = Array.from({ length: 3 * TROOP_SIZE }, (_, i) =>
    newHero(BigInt(i + 1), heroes[(number + i) % heroes.length].id, peakSettings.godLv),
  );
  for (const [i, troop] of [...TroopGroup.peakArena, MAIN_TROOP].entries())
    own.troops[troop] = own.heroes
      .slice((i % 3) * TROOP_SIZE, ((i % 3) + 1) * TROOP_SIZE)
      .map(hero => hero.id);
  look(made).portrait = portraitOf(own.heroes[0].model);
  robots.set(number, Object.assign(made, { server: 2 + (number % 7), level: 110 + ((number * 13) % 40) }));
  return made;
}

knowStrangers(id => {
  const number = Number(id - FIRST_ID);
  return number >= 0 && number < ZONES.length * SEATS ? robot(number) : undefined;
});

export const takesPart = (player: Player) => player.level >= PEAK_LEVEL;

/** Each player sees a tournament of his own. */
export function entrant(viewer: Player, zone: number, seat: number): Player {
  return zone === OWN_ZONE && seat === OWN_SEAT && takesPart(viewer)
    ? viewer
    : robot((zone - 1) * SEATS + seat);
}

export function infoOf(player: Player): TopPlayerInfo {
  const { id: playerId, server: serverId, name: playerName, level, sex: gender } = player;
  const facts = { playerId, serverId, playerName, level, gender };
  if (isRobot(player)) {
    const guild = Number(playerId) % GUILDS.length;
    const looks = { avatarId: look(player).portrait, guildName: GUILDS[guild], badgeQid: guild + 1 };
    return new TopPlayerInfo({ ...facts, ...looks, fightPower: ROBOT_POWER });
  }
  const { avatar: avatarId, avatarFrame: avFrameId, guanzhiLv } = recordOf(player);
  const { guild } = membership(player);
  const looks = { avatarId, avFrameId, guanzhiLv, guildName: guild?.name, badgeQid: guild?.badge };
  const fightPower = troopOf(player).reduce((sum, hero) => sum + (hero ? abilityOf(hero).fightPower : 0), 0);
  return new TopPlayerInfo({ ...facts, ...looks, fightPower });
}

/** His main troop stands in for an empty one. */
export function godsOf(player: Player, troop: number, isAlive = true): TopArenaGod[] {
  const chosen = troopOf(player, troop).some(Boolean) ? troop : MAIN_TROOP;
  const state = { level: peakSettings.godLv, alive: Number(isAlive) };
  return troopOf(player, chosen).flatMap((hero, place) =>
    hero ? new TopArenaGod({ ...state, modelId: hero.model, star: hero.stars, pos: place + 1 }) : [],
  );
}

export function shown(player: Player, index: number, winCnt: number): TopArenaPlayer {
  const info = infoOf(player);
  const troopList = TroopGroup.peakArena.map(
    troop =>
      new TopArenaGodTroop({ index: troop, fightPower: info.fightPower, godList: godsOf(player, troop) }),
  );
  return new TopArenaPlayer({ index, winCnt, info, troopList });
}
