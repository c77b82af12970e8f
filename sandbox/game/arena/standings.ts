/*
 * Builds the arena ranking out of players and robots, and describes one of them for the client.
 * Robots are made from table rows as full players with heroes, a main troop and points, so the
 * same code can rank, fight and show both. The ranking is sorted anew on each call from the points
 * in standing, so a change of points shows in the next rank asked for. Ranks start at 1.
 */
import { type Bot, q_arena_bot, q_bot_facade, q_bot_name } from '../../../src/data/config/botTables';
import { q_funcopen } from '../../../src/data/config/qFuncopenProtoManger';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import {
  ArenaRankDefGodInfo,
  ArenaRankEntryInfo,
  ArenaRankPlayerAttachInfo,
  ArenaRankPlayerInfo,
} from '../../../src/protocol/arena';
import { CHAMPION_LEVEL, robotStars } from '../../content/robots';
import { onlyLook } from '../changes';
import { grownHero } from '../grownHero';
import { abilityOf, camp, type Hero, MAIN_TROOP, newHero, troopOf, troopPower } from '../heroes';
import { keep, newPlayer, type Player } from '../player';
import { look } from '../portraits';
import { recordOf } from '../record';
import type { World } from '../world';

// Who stands where in the arena. Robots keep their points, so players pass them or fall behind.

export const FIRST_POINTS = 1000;
/**
 * Points between one robot and the next.
 */
const ROBOTS_APART = 16;
const ARENA = 155;

export const standing = keep('arenaStanding', () => ({ points: FIRST_POINTS }));

/** The robots as players, the strongest first. */
export const arenaRobots = q_arena_bot.derive(all => all.map((row, i) => robotOf(row, all.length - i)));

/**
 * The lowest robot has fromBelow 1 and gets 984 points, the next 1000, the one above 1016. So a
 * player with his first points begins just above the second lowest.
 */
function robotOf(row: Bot, fromBelow: number): Player {
  const level = row.q_botlv_att_id;
  const { q_avatarId = 0, q_gender = 1 } = q_bot_facade.get(row.q_facade_id) ?? {};
  const name = q_bot_name.get(row.q_name_id)?.q_robot_name ?? '';
  const robot = { ...newPlayer(BigInt(row.q_id), name, 0), level, sex: q_gender };
  const own = camp(robot);
  // Hero ids run from 1 to 5 in each robot, so they are unique only within him.
  own.heroes = [1, 2, 3, 4, 5].map(place => {
    const [id, model] = [BigInt(place), row[`q_god_bot_id${place}`]];
    // A player of the same level beats him with ease, unless he is a champion.
    return level < CHAMPION_LEVEL
      ? { ...newHero(id, model, level), stars: robotStars(level) }
      : grownHero(id, model, level);
  });
  // Robots get no defence troop; defenceOf falls back on this one.
  own.troops[MAIN_TROOP] = own.heroes.map(hero => hero.id);
  look(robot).portrait = q_avatarId;
  standing(robot).points = FIRST_POINTS + (fromBelow - 2) * ROBOTS_APART;
  return robot;
}

/**
 * Without a row in the table everybody is ranked.
 */
export const isRanked = ({ level }: Player) => level >= (q_funcopen.get(ARENA)?.q_needlv ?? 0);

/** All who may enter the arena, the best first. */
export function arenaRanking(world: World): Player[] {
  // Sorting keeps the order of equals, and players stand before the robots, so a player wins a tie
  // with a robot. The spread makes a new array, so the shared list of robots keeps its order.
  const players = world.players.filter(isRanked);
  return onlyLook(() =>
    [...players, ...arenaRobots()].sort((a, b) => standing(b).points - standing(a).points),
  );
}

/** 0 for somebody who isn't ranked. */
export const arenaRankOf = (world: World, player: Player) => arenaRanking(world).indexOf(player) + 1;

const defenceOf = (player: Player) =>
  troopOf(player, TroopIndex.arenaDefence).some(Boolean) ? TroopIndex.arenaDefence : MAIN_TROOP;

export const heroPower = (hero: Hero) => Number(abilityOf(hero).fightPower);

/**
 * The rank is taken as given, not looked up, so a caller who needs only the other fields can pass
 * 0.
 */
export function arenaEntry(player: Player, rank: number): ArenaRankEntryInfo {
  const { avatar, avatarFrame, vipLv, guanzhiLv, guildName } = recordOf(player);
  // Power and heroes must come from the same troop. Empty places are left out, but troopPos keeps
  // the real place: a hero, a gap and a hero give 1 and 3.
  const defence = defenceOf(player);
  return new ArenaRankEntryInfo({
    rank,
    points: standing(player).points,
    roleId: player.id,
    teamFightPower: BigInt(troopPower(player, defence)),
    playerInfo: new ArenaRankPlayerInfo({
      name: player.name,
      level: player.level,
      avatarId: avatar,
      avFrameId: avatarFrame,
      vipLv,
      truncheonLv: guanzhiLv,
    }),
    attachInfo: new ArenaRankPlayerAttachInfo({ guildName }),
    defGodInfo: troopOf(player, defence).flatMap((hero, place) =>
      hero
        ? new ArenaRankDefGodInfo({
            godModelId: hero.model,
            godStarCnt: hero.stars,
            level: hero.level,
            troopPos: place + 1,
          })
        : [],
    ),
  });
}
