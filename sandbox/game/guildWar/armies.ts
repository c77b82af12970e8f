import { TroopGroup } from '../../../src/data/troops/troopIndex';
import {
  CrossGvgGodInfo,
  CrossGvgGodTroop,
  CrossGvgGuildInfo,
  CrossGvgGuildSimple,
} from '../../../src/protocol/crossGuildWar';
import { troopModels } from '../../content/crossModes';
import { rivalGuilds, rivalNames, warRules } from '../../content/guildWar';
import { madeUp } from '../cross/rivals';
import { type Guild, guildSummary, keepInGuild, playersIn } from '../guild/guilds';
import { details, MAIN_TROOP, troopOf } from '../heroes';
import { showTroops } from '../people';
import type { Player } from '../player';
import { recordOf } from '../record';
import { knowStrangers, type World } from '../world';
import type { Clash } from './clashes';
import { weekOf } from './week';

// The guilds at war and their troops. A troop's id is its owner's, with the troop's number as one more digit.

export interface Army {
  guildId: bigint;
  serverId: number;
  name: string;
  badgeQid: number;
  masterName: string;
  score: number;
  cheerCnt: number;
  troopIds: bigint[];
  hideIds: bigint[];
}

const FIRST_RIVAL = 5000;
const FIRST_WARRIOR = 4_000_000_000n;
/** What a player's card asks for when it is opened from the war. */
const ON_CARD = 6;

showTroops(ON_CARD, () => TroopGroup.guildWar);

const warriors = new Map<bigint, Player>();

/** A member of a rival guild, who has one troop. */
function warriorOf(id: bigint): Player | undefined {
  const number = Number(id - FIRST_WARRIOR);
  const [, level] = rivalGuilds[Math.floor(number / warRules.q_teamMax)] ?? [];
  if (!level) return undefined;
  const name = rivalNames[number % rivalNames.length];
  if (!warriors.has(id)) warriors.set(id, madeUp(id, name, level, [troopModels(number)]));
  return warriors.get(id);
}

knowStrangers(warriorOf);

const freshWeek = (week = 0) => ({
  week,
  isSignedUp: false,
  score: 0,
  cheerCnt: 0,
  clashes: [] as Clash[],
  /** The guild's own ones. */
  knockout: [] as Clash[],
  logs: [] as { type: number; time: bigint; params: string[] }[],
});
export type WarWeek = ReturnType<typeof freshWeek>;

const kept = keepInGuild('war', () => ({
  ...freshWeek(),
  /** The week before, whose knockout is still shown. */
  last: freshWeek(),
  troopIds: [] as bigint[],
  hideIds: [] as bigint[],
  /** The place in which it ended the war before this one, until its members are paid; 0 for none. */
  lastRank: 0,
}));

/** A guild's war of this week. Its line-up outlasts the week, but for troops that have gone. */
export function warOf(world: World, guild: Guild) {
  const war = kept(guild);
  const { number } = weekOf(world);
  if (war.week !== number) {
    const ahead = rivals(world).filter(rival => rival.score > war.score).length;
    const lastRank = war.isSignedUp ? ahead + 1 : 0;
    const { week, isSignedUp, score, cheerCnt, knockout } = war;
    const last =
      week === number - 1 ? { ...freshWeek(week), isSignedUp, score, cheerCnt, knockout } : freshWeek();
    Object.assign(war, freshWeek(number), { lastRank, last });
  }
  const offered = offeredTroops(world, guild);
  war.troopIds = war.troopIds.filter(id => offered.includes(id));
  return war;
}

export const ownerOf = (world: World, troopId: bigint) => world.findPlayer(troopId / 10n);
/** Whom nobody plays has but one troop. */
export const storedTroop = (world: World, troopId: bigint): number =>
  ownerOf(world, troopId)?.account ? TroopGroup.guildWar[Number(troopId % 10n)] : MAIN_TROOP;

export function troopsOf(player: Player): bigint[] {
  if (!player.account) return [player.id * 10n];
  return TroopGroup.guildWar.flatMap((troop, index) =>
    troopOf(player, troop).some(Boolean) ? player.id * 10n + BigInt(index) : [],
  );
}

export const offeredTroops = (world: World, guild: Guild): bigint[] =>
  playersIn(world, guild).flatMap(troopsOf);

export function troopInfo(world: World, id: bigint, isHidden = false): CrossGvgGodTroop {
  const owner = ownerOf(world, id);
  if (!owner) return new CrossGvgGodTroop({ id });
  const gods = troopOf(owner, storedTroop(world, id)).flatMap((hero, place) =>
    hero ? { ...details(hero), pos: place + 1 } : [],
  );
  const { avatar: avatarId, avatarFrame: avFrameId, guanzhiLv: tuncheonLv } = recordOf(owner);
  return new CrossGvgGodTroop({
    id,
    index: Number(id % 10n),
    hide: Number(isHidden),
    playerId: owner.id,
    playerName: owner.name,
    level: owner.level,
    avatarId,
    avFrameId,
    tuncheonLv,
    fightPower: gods.reduce((sum, god) => sum + god.abilityInfo.fightPower, 0),
    gods: gods.map(
      ({ modelId, level, starCnt, pos }) => new CrossGvgGodInfo({ modelId, level, star: starCnt, pos }),
    ),
  });
}

export function armyOf(world: World, guild: Guild, reader: Player, week?: WarWeek): Army {
  const { troopIds, hideIds } = warOf(world, guild);
  const { score, cheerCnt } = week ?? warOf(world, guild);
  const { guildId, guildName: name, badgeQid, masterName } = guildSummary(world, guild, reader);
  return {
    guildId,
    serverId: 1,
    name,
    badgeQid,
    masterName,
    score,
    cheerCnt,
    troopIds: [...troopIds],
    hideIds: [...hideIds],
  };
}

/** The strongest first. One challenge is enough to pass the last of them and reach the knockout. */
export function rivals(world: World): Army[] {
  return rivalGuilds.map(([name], i) => {
    const guildId = BigInt(FIRST_RIVAL + i);
    const first = FIRST_WARRIOR + BigInt(i * warRules.q_teamMax);
    const troopIds = Array.from(
      { length: warRules.q_teamMin + (i % 2) },
      (_, n) => (first + BigInt(n)) * 10n,
    );
    const masterName = ownerOf(world, troopIds[0])?.name ?? '';
    const score = Math.max(15 - i, 0) * 12;
    return {
      guildId,
      serverId: 2 + (i % 4),
      name,
      badgeQid: 1 + (i % 6),
      masterName,
      score,
      cheerCnt: 3 + ((i * 7) % 20),
      troopIds,
      hideIds: troopIds.slice(2, 3),
    };
  });
}

/** All who take part, best first, as a player sees it; this week unless another is given. */
export function ranking(world: World, guild: Guild | undefined, reader: Player, week?: WarWeek): Army[] {
  const isThere = guild && (week ?? warOf(world, guild)).isSignedUp;
  const own = isThere ? [armyOf(world, guild, reader, week)] : [];
  return [...own, ...rivals(world)].sort((a, b) => b.score - a.score);
}

export function simpleInfo(army: Army, more: Partial<CrossGvgGuildSimple> = {}): CrossGvgGuildSimple {
  const { troopIds: _fighting, hideIds: _hidden, ...facts } = army;
  return new CrossGvgGuildSimple({ ...facts, ...more });
}

export function fullInfo(world: World, army: Army, more: Partial<CrossGvgGuildSimple>): CrossGvgGuildInfo {
  const troops = army.troopIds.map(id => troopInfo(world, id, army.hideIds.includes(id)));
  for (const troop of troops) if (troop.hide) troop.gods = [];
  return new CrossGvgGuildInfo({ guildInfo: simpleInfo(army, more), troops });
}
