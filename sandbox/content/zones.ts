import { q_sglzone_cfg } from '../../src/data/config/zoneTables';
import { rows } from './content';
import { say } from './say';

/** Where fights happen, by the name that the client knows the place under: what it is called, and its map. */
const zones = {
  copyExped: [say('Campaign', 'Поход'), 2001],
  copyChasm: [say('Abyss', 'Бездна'), 2005],
  copyChasm1: [say('Abyss of Water', 'Бездна воды'), 2004],
  copyChasm2: [say('Abyss of Fire', 'Бездна огня'), 2003],
  copyChasm3: [say('Abyss of Wood', 'Бездна дерева'), 2002],
  copyChasm4: [say('Abyss of Shadow', 'Бездна тени'), 2005],
  copyChasm5: [say('Abyss of Light', 'Бездна света'), 2001],
  copyChasm6: [say('Abyss of Stars', 'Бездна звёзд'), 2005],
  copyGold: [say('Gold mine', 'Золотая шахта'), 2003],
  copyEXP: [say('School of hard knocks', 'Школа синяков'), 2001],
  copyWing: [say('Feather cliffs', 'Утёсы перьев'), 2004],
  copyGem: [say('Gem garden', 'Сад самоцветов'), 2005],
  copyArm: [say('Old armoury', 'Старая оружейная'), 2002],
  copyAthletics: [say('Arena', 'Арена'), 2003],
  copyCompareNotes: [say('Friendly match', 'Дружеский бой'), 2001],
  copyDga: [say('Deep dungeon', 'Глубокое подземелье'), 2003],
  ladderWar: [say('Ladder', 'Лестница'), 2003],
  superWar: [say('Masters', 'Мастера'), 2005],
  troyWar: [say('Long siege', 'Долгая осада'), 2002],
  copyPeakArena: [say('Peak arena', 'Арена на вершине'), 2004],
  copyCampArena: [say('War of camps', 'Война лагерей'), 2002],
  copyGVG: [say('Guild war', 'Война гильдий'), 2002],
  copyGuild: [say('Guild boss', 'Босс гильдии'), 2002],
  copyGuild2: [say('Guild lair', 'Логово гильдии'), 2002],
  crossGuildBoss: [say('Boss of all guilds', 'Босс всех гильдий'), 2005],
  copyWorldBoss: [say('World boss', 'Мировой босс'), 2005],
  copyActBoss: [say('Festival boss', 'Босс праздника'), 2001],
  copyLowBefall: [say('Small devil', 'Мелкий демон'), 2005],
  copyHighBefall: [say('Great devil', 'Великий демон'), 2005],
  copyStar: [say('Star tower', 'Башня звёзд'), 2004],
  starsMaze: [say('Maze of stars', 'Звёздный лабиринт'), 2004],
  copyAdventure: [say('Adventure', 'Приключение'), 2002],
  sailRob: [say('Sea raid', 'Морской набег'), 2004],
  sailBoss: [say('Sea monster', 'Морское чудище'), 2004],
  copyGodFire: [say('Divine fire', 'Божественный огонь'), 2003],
  copyTryGod: [say('Trial', 'Испытание'), 2001],
  copyActivityTryGod: [say('Festival trial', 'Испытание праздника'), 2001],
  copyGbs: [say('Statues', 'Статуи'), 2005],
  copyTsr: [say('Road to the sky', 'Дорога в небо'), 2004],
  copyXueZhan: [say('Last stand', 'Последний рубеж'), 2002],
  copyBattleRoyale: [say('Battle of islands', 'Битва островов'), 2004],
} satisfies Record<string, readonly [name: string, map: number]>;

type Zone = keyof typeof zones;
const names = Object.keys(zones) as Zone[];

/** The zones on the tab of daily copies: the level that opens each, and its type, 4 for the statues' entry. */
const dailyZones: Partial<Record<Zone, readonly [level: number, type: number]>> = {
  copyGold: [6, 1],
  copyEXP: [8, 1],
  copyWing: [12, 1],
  copyGem: [16, 1],
  copyArm: [22, 1],
  copyGbs: [18, 4],
};

function asDailyZone(name: Zone) {
  const [q_limit_level, q_zonetype] = dailyZones[name] ?? [];
  if (!q_zonetype) return {};
  const entries = name === 'copyGbs' ? { q_enter_num: 0 } : {};
  return {
    q_limit_level,
    q_zonetype,
    q_order: 0,
    q_bgUI: `daily_${name}`,
    q_desc_id: descriptionOf(name),
    ...entries,
  };
}

/** The row of a zone's description. */
export const descriptionOf = (zone: Zone): number => 7000 + zoneId(zone);

/** The client knows this one by its number. */
const GUILD_LAIR = 1019;

/** The number of a zone. */
export const zoneId = (zone: Zone): number =>
  zone === 'copyGuild2' ? GUILD_LAIR : 101 + names.indexOf(zone);

rows(
  q_sglzone_cfg,
  names.map((name, i) => ({
    q_zoneid: zoneId(name),
    q_zone_name: zones[name][0],
    q_fightmap: zones[name][1],
    q_clientFlag: name,
    q_auto_relive_time: -1,
    q_enter_num: 2,
    q_buycost: `20;30${';50'.repeat(13)}`,
    q_order: i,
    ...asDailyZone(name),
  })),
);
