import type { CopyFlag } from '../../src/data/config/copyTypeName';
import { q_sglzone_cfg } from '../../src/data/config/zoneTables';
import { rows } from './content';
import { Maps } from './maps';
import { say } from './say';

/** Where fights happen, by the name that the client knows the place under: what it is called, and its map. */
const zones = {
  copyExped: [say('Campaign', 'Поход'), Maps.meadow],
  copyChasm: [say('Abyss', 'Бездна'), Maps.tower],
  copyChasm1: [say('Abyss of Water', 'Бездна воды'), Maps.frost],
  copyChasm2: [say('Abyss of Fire', 'Бездна огня'), Maps.lair],
  copyChasm3: [say('Abyss of Wood', 'Бездна леса'), Maps.wood],
  copyChasm4: [say('Abyss of Shadow', 'Бездна тени'), Maps.twilight],
  copyChasm5: [say('Abyss of Light', 'Бездна света'), Maps.tower],
  copyChasm6: [say('Abyss of Stars', 'Бездна звёзд'), Maps.stars],
  copyGold: [say('Gold mine', 'Золотая шахта'), Maps.sands],
  copyEXP: [say('School of hard knocks', 'Школа синяков'), Maps.arena],
  copyWing: [say('Feather cliffs', 'Утёсы перьев'), Maps.frost],
  copyGem: [say('Gem garden', 'Сад самоцветов'), Maps.twilight],
  copyArm: [say('Old armoury', 'Старая оружейная'), Maps.wood],
  copyAthletics: [say('Arena', 'Арена'), Maps.arena],
  copyCompareNotes: [say('Friendly match', 'Дружеский бой'), Maps.arena],
  copyDga: [say('Deep dungeon', 'Глубокое подземелье'), Maps.sands],
  ladderWar: [say('Ladder', 'Лестница'), Maps.arena],
  superWar: [say('Masters', 'Мастера'), Maps.arena],
  troyWar: [say('Long siege', 'Долгая осада'), Maps.wood],
  copyPeakArena: [say('Peak arena', 'Арена на вершине'), Maps.tower],
  copyCampArena: [say('War of camps', 'Война лагерей'), Maps.wood],
  copyGVG: [say('Guild war', 'Война гильдий'), Maps.arena],
  copyGuild: [say('Guild boss', 'Босс гильдии'), Maps.lair],
  copyGuild2: [say('Guild lair', 'Логово гильдии'), Maps.lair],
  crossGuildBoss: [say('Boss of all guilds', 'Босс всех гильдий'), Maps.lair],
  copyWorldBoss: [say('World boss', 'Мировой босс'), Maps.lair],
  copyActBoss: [say('Festival boss', 'Босс праздника'), Maps.meadow],
  copyLowBefall: [say('Small devil', 'Мелкий демон'), Maps.lair],
  copyHighBefall: [say('Great devil', 'Великий демон'), Maps.lair],
  copyStar: [say('Star tower', 'Башня звёзд'), Maps.stars],
  starsMaze: [say('Maze of stars', 'Звёздный лабиринт'), Maps.stars],
  copyAdventure: [say('Adventure', 'Приключение'), Maps.wood],
  sailRob: [say('Sea raid', 'Морской набег'), Maps.sea],
  sailBoss: [say('Sea monster', 'Морское чудище'), Maps.sea],
  copyGodFire: [say('Divine fire', 'Божественный огонь'), Maps.lair],
  copyTryGod: [say('Trial', 'Испытание'), Maps.arena],
  copyActivityTryGod: [say('Festival trial', 'Испытание праздника'), Maps.arena],
  copyGbs: [say('Statues', 'Статуи'), Maps.twilight],
  copyTsr: [say('Road to the sky', 'Дорога в небо'), Maps.tower],
  copyXueZhan: [say('Last stand', 'Последний рубеж'), Maps.wood],
  copyBattleRoyale: [say('Battle of islands', 'Битва островов'), Maps.sands],
} satisfies Record<CopyFlag, readonly [name: string, map: number]>;

type Zone = keyof typeof zones;
const names = Object.keys(zones) as Zone[];

/** Here players meet one another's troops, and borrowed heroes stay at home. */
const amongPlayers: readonly Zone[] = [
  'copyAthletics',
  'copyCompareNotes',
  'ladderWar',
  'superWar',
  'troyWar',
  'copyPeakArena',
  'copyCampArena',
  'copyGVG',
  'sailRob',
  'copyBattleRoyale',
];

/** The zones on the tab of daily copies: the level that opens each, and its type, 4 for the statues' entry. */
const dailyZones: Partial<Record<Zone, readonly [level: number, type: number]>> = {
  copyGold: [6, 1],
  copyEXP: [8, 1],
  copyWing: [7, 1],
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
    q_is_pvp: Number(amongPlayers.includes(name)),
    q_auto_relive_time: -1,
    q_enter_num: 2,
    q_buycost: `20;30${';50'.repeat(13)}`,
    q_order: i,
    q_desc_id: descriptionOf(name),
    ...asDailyZone(name),
  })),
);
