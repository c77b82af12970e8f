import { q_special_troop } from '../../src/data/config/zoneTables';
import { TROOP_SIZE, TroopGroup, TroopIndex } from '../../src/data/troops/troopIndex';
import { rows } from './content';
import { say } from './say';

/** A troop with rules of its own, for whoever wants to try them: three heroes of water or fire. */
export const SMALL_TROOP = 139;
export const SMALL_TROOP_TIP = 1391;
export const MAZE_TIP = 1471;

/** The troop that robs other ferries. */
export const GRAB_TROOP = 109;
export const TRANSCEND_TROOP = 112;
export const DAILY_TROOP = 133;
export const STATUE_TROOP = 134;

/** What troops are called when a hero is about to leave them. */
const names: readonly (readonly [name: string, ...troops: number[]])[] = [
  [say('Idle fight', 'Бой в пути'), TroopIndex.hook],
  [say('Campaign', 'Поход'), ...TroopGroup.hookBoss],
  [say('Arena', 'Арена'), TroopIndex.arenaAttack],
  [say('Arena, defence', 'Арена, защита'), TroopIndex.arenaDefence],
  [say('Cross arena', 'Арена миров'), ...TroopGroup.crossArenaAttack],
  [say('Cross arena, defence', 'Арена миров, защита'), ...TroopGroup.crossArenaDefence],
  [say('Peak arena', 'Арена вершины'), ...TroopGroup.peakArena],
  [say('Ladder', 'Лестница'), TroopIndex.ladderAttack],
  [say('Ladder, defence', 'Лестница, защита'), TroopIndex.ladderDefence],
  [say('Masters', 'Мастера'), TroopIndex.superRank],
  [say('Masters and ferry, defence', 'Мастера и паром, защита'), TroopIndex.otherDefence],
  [say('Transcend road', 'Путь вознесения'), TRANSCEND_TROOP],
  [say('Soul ferry', 'Паром душ'), GRAB_TROOP],
  [say('Dailies', 'Вылазки'), DAILY_TROOP],
  [say('Statues', 'Статуи'), STATUE_TROOP],
  [say('Voyage', 'Плавание'), ...TroopGroup.voyageAttack],
  [say('Voyage, defence', 'Плавание, защита'), ...TroopGroup.voyageDefence],
  [say('Sea boss', 'Морское чудище'), TroopIndex.seaBoss],
  [say('Guild war', 'Война гильдий'), ...TroopGroup.guildWar],
  [say('War of camps', 'Война лагерей'), TroopIndex.campAttack],
  [say('War of camps, garrison', 'Война лагерей, гарнизон'), TroopIndex.campGarrison],
  [say('Battle of islands', 'Битва островов'), ...TroopGroup.battleRoyale],
  [say('Devils', 'Демоны'), TroopIndex.devil],
  [say('Old ruins', 'Старые руины'), TroopIndex.adventure],
  [say('Deep dungeon', 'Глубокое подземелье'), TroopIndex.dungeonGod, TroopIndex.dungeonTeam],
  [say('Twelve stars', 'Двенадцать звёзд'), TroopIndex.twelveStars],
  [say('Star maze', 'Звёздный лабиринт'), TroopIndex.starMaze],
  [say('Hero trial', 'Испытание героя'), TroopIndex.godTrial, TroopIndex.godTrialActivity],
  [say('Divine fire', 'Огонь богов'), TroopIndex.godFire],
  [say('Bosses', 'Боссы'), ...TroopGroup.unknownBoss, TroopGroup.boss[0]],
  [say('Three of water and fire', 'Трое воды и огня'), SMALL_TROOP],
];

const inDungeon = { q_god_min_cnt: 1, q_god_min_lv: 1, q_god_max_lv: 999 };
const rules: Readonly<Record<number, object>> = {
  [SMALL_TROOP]: { q_god_max_cnt: 3, q_god_element: '1,2', q_fight_tip: SMALL_TROOP_TIP },
  [TroopIndex.starMaze]: { q_fight_tip: MAZE_TIP },
  [TroopIndex.campAttack]: { q_god_min_lv: 1 },
  [TroopIndex.dungeonGod]: { ...inDungeon, q_god_max_cnt: 1 },
  [TroopIndex.dungeonTeam]: { ...inDungeon, q_god_max_cnt: TROOP_SIZE },
  ...Object.fromEntries(TroopGroup.guildWar.map(troop => [troop, { q_god_max_cnt: TROOP_SIZE }])),
};

rows(
  q_special_troop,
  names.flatMap(([q_name, ...troops]) => troops.map(q_id => ({ q_id, q_name, ...rules[q_id] }))),
);
