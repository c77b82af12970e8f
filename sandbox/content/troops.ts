/*
 * Tells for each kind of troop its name, the limits on who may stand in it, and the zone where it
 * fights. One list of names is read twice as the module loads: once with the rules for the rows of
 * q_special_troop, and once for a map from troop to zone. zoneOfTroop then answers from that map.
 * A troop that is added to the list therefore gets both its row and its zone.
 */
import type { CopyFlag } from '../../src/data/config/copyTypeName';
import { q_special_troop } from '../../src/data/config/zoneTables';
import { TROOP_SIZE, TroopGroup, TroopIndex } from '../../src/data/troops/troopIndex';
import { rows } from './content';
import { say } from './say';
import { zoneId } from './zones';

/** A troop with rules of its own, for whoever wants to try them: three heroes of water or fire. */
export const SMALL_TROOP = 139;
/**
 * Goes into q_fight_tip in the row of SMALL_TROOP, as MAZE_TIP does for the star maze.
 */
export const SMALL_TROOP_TIP = 1391;
export const MAZE_TIP = 1471;

/** The troop that robs other ferries. */
export const GRAB_TROOP = 109;
/**
 * These numbers stand in the list beside those of TroopIndex and must differ from them: a number
 * listed twice would get two rows, and the zone of the later entry.
 */
export const TRANSCEND_TROOP = 112;
export const DAILY_TROOP = 133;
export const STATUE_TROOP = 134;

/** What troops are called when a hero is about to leave them, and the zone whose rules say who may stand in them. */
const names: readonly (readonly [name: string, zone: CopyFlag | undefined, ...troops: number[]])[] = [
  [say('Idle fight', 'Бой в пути'), undefined, TroopIndex.hook],
  [say('Campaign', 'Поход'), 'copyExped', ...TroopGroup.hookBoss],
  [say('Arena', 'Арена'), 'copyAthletics', TroopIndex.arenaAttack],
  [say('Arena, defence', 'Арена, защита'), 'copyAthletics', TroopIndex.arenaDefence],
  [say('Cross arena', 'Арена миров'), 'troyWar', ...TroopGroup.crossArenaAttack],
  [say('Cross arena, defence', 'Арена миров, защита'), 'troyWar', ...TroopGroup.crossArenaDefence],
  [say('Peak arena', 'Арена вершины'), 'copyPeakArena', ...TroopGroup.peakArena],
  [say('Ladder', 'Лестница'), 'ladderWar', TroopIndex.ladderAttack],
  [say('Ladder, defence', 'Лестница, защита'), 'ladderWar', TroopIndex.ladderDefence],
  [say('Masters', 'Мастера'), 'superWar', TroopIndex.superRank],
  [say('Masters and ferry, defence', 'Мастера и паром, защита'), 'superWar', TroopIndex.otherDefence],
  [say('Transcend road', 'Путь вознесения'), 'copyTsr', TRANSCEND_TROOP],
  [say('Soul ferry', 'Паром душ'), undefined, GRAB_TROOP],
  [say('Dailies', 'Вылазки'), 'copyGold', DAILY_TROOP],
  [say('Statues', 'Статуи'), 'copyGbs', STATUE_TROOP],
  [say('Voyage', 'Плавание'), 'sailRob', ...TroopGroup.voyageAttack],
  [say('Voyage, defence', 'Плавание, защита'), 'sailRob', ...TroopGroup.voyageDefence],
  [say('Sea boss', 'Морское чудище'), 'sailBoss', TroopIndex.seaBoss],
  [say('Guild war', 'Война гильдий'), 'copyGVG', ...TroopGroup.guildWar],
  [say('War of camps', 'Война лагерей'), 'copyCampArena', TroopIndex.campAttack],
  [say('War of camps, garrison', 'Война лагерей, гарнизон'), 'copyCampArena', TroopIndex.campGarrison],
  [say('Battle of islands', 'Битва островов'), 'copyBattleRoyale', ...TroopGroup.battleRoyale],
  [say('Devils', 'Демоны'), 'copyLowBefall', TroopIndex.devil],
  [say('Old ruins', 'Старые руины'), 'copyAdventure', TroopIndex.adventure],
  [say('Deep dungeon', 'Глубокое подземелье'), 'copyDga', TroopIndex.dungeonGod, TroopIndex.dungeonTeam],
  [say('Star tower', 'Башня звёзд'), 'copyStar', TroopIndex.twelveStars],
  [say('Star maze', 'Звёздный лабиринт'), 'starsMaze', TroopIndex.starMaze],
  [say('Hero trial', 'Испытание героя'), 'copyTryGod', TroopIndex.godTrial, TroopIndex.godTrialActivity],
  [say('Divine fire', 'Огонь богов'), 'copyGodFire', TroopIndex.godFire],
  [say('Bosses', 'Боссы'), 'copyWorldBoss', ...TroopGroup.unknownBoss, TroopGroup.boss[0]],
  [say('Three of water and fire', 'Трое воды и огня'), 'copyExped', SMALL_TROOP],
];

/**
 * Shared by both dungeon troops, which differ only in how many heroes they take: one, or up to
 * TROOP_SIZE.
 */
const inDungeon = { q_god_min_cnt: 1, q_god_min_lv: 1, q_god_max_lv: 999 };
/**
 * Limits by troop number, for those troops that need more than a name. An entry replaces an
 * earlier one with the same number as a whole, so the fields of two entries are not merged. The
 * guild war has several troops, and each gets the same limit.
 */
const rules: Readonly<Record<number, object>> = {
  [SMALL_TROOP]: { q_god_max_cnt: 3, q_god_element: '1,2', q_fight_tip: SMALL_TROOP_TIP },
  [TroopIndex.starMaze]: { q_fight_tip: MAZE_TIP },
  [TroopIndex.campAttack]: { q_god_min_lv: 1 },
  [TroopIndex.dungeonGod]: { ...inDungeon, q_god_max_cnt: 1 },
  [TroopIndex.dungeonTeam]: { ...inDungeon, q_god_max_cnt: TROOP_SIZE },
  ...Object.fromEntries(TroopGroup.guildWar.map(troop => [troop, { q_god_max_cnt: TROOP_SIZE }])),
};

// One row for each troop, so a name with two troops gives two rows. Most troops have no rules, and
// spreading undefined adds nothing. The rules come last and would win over a field of the same
// name.
rows(
  q_special_troop,
  names.flatMap(([q_name, , ...troops]) => troops.map(q_id => ({ q_id, q_name, ...rules[q_id] }))),
);

/**
 * A troop listed without a zone is kept with undefined, so zoneOfTroop returns 0 for it, just as
 * for a troop that isn't listed.
 */
const zones = new Map(
  names.flatMap(([, zone, ...troops]) => troops.map(troop => [troop, zone && zoneId(zone)])),
);

/** The zone where a troop fights, or one of several that are alike. */
export const zoneOfTroop = (troop: number): number => zones.get(troop) ?? 0;
