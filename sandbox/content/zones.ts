import type { CopyFlag } from '../../src/data/config/copyTypeName';
import { q_sglzone_cfg } from '../../src/data/config/zoneTables';
import { rows } from './content';
import { Maps } from './maps';
import { say } from './say';

/**
 * Where fights happen, by the name that the client knows the place under: its number, what it is called, and its map. A
 * new one takes the number behind the last: what players have reached is kept by it.
 */
const zones = {
  copyExped: [101, say('Campaign', 'Поход'), Maps.meadow],
  copyChasm: [102, say('Abyss', 'Бездна'), Maps.tower],
  copyChasm1: [103, say('Abyss of Water', 'Бездна воды'), Maps.frost],
  copyChasm2: [104, say('Abyss of Fire', 'Бездна огня'), Maps.lair],
  copyChasm3: [105, say('Abyss of Wood', 'Бездна леса'), Maps.wood],
  copyChasm4: [106, say('Abyss of Shadow', 'Бездна тени'), Maps.twilight],
  copyChasm5: [107, say('Abyss of Light', 'Бездна света'), Maps.tower],
  copyChasm6: [108, say('Abyss of Stars', 'Бездна звёзд'), Maps.stars],
  copyGold: [109, say('Gold mine', 'Золотая шахта'), Maps.sands],
  copyEXP: [110, say('School of hard knocks', 'Школа синяков'), Maps.arena],
  copyWing: [111, say('Feather cliffs', 'Утёсы перьев'), Maps.frost],
  copyGem: [112, say('Gem garden', 'Сад самоцветов'), Maps.twilight],
  copyArm: [113, say('Old armoury', 'Старая оружейная'), Maps.wood],
  copyAthletics: [114, say('Arena', 'Арена'), Maps.arena],
  copyCompareNotes: [115, say('Friendly match', 'Дружеский бой'), Maps.arena],
  copyDga: [116, say('Deep dungeon', 'Глубокое подземелье'), Maps.sands],
  ladderWar: [117, say('Ladder', 'Лестница'), Maps.arena],
  superWar: [118, say('Masters', 'Мастера'), Maps.arena],
  troyWar: [119, say('Cross arena', 'Арена миров'), Maps.wood],
  copyPeakArena: [120, say('Peak arena', 'Арена вершины'), Maps.tower],
  copyCampArena: [121, say('War of camps', 'Война лагерей'), Maps.wood],
  copyGVG: [122, say('Guild war', 'Война гильдий'), Maps.arena],
  copyGuild: [123, say('Guild boss', 'Босс гильдии'), Maps.lair],
  // The client knows this one by its number.
  copyGuild2: [1019, say('Guild lair', 'Логово гильдии'), Maps.lair],
  crossGuildBoss: [125, say('Boss of all guilds', 'Босс всех гильдий'), Maps.lair],
  copyWorldBoss: [126, say('World boss', 'Мировой босс'), Maps.lair],
  copyActBoss: [127, say('Festival boss', 'Босс праздника'), Maps.meadow],
  copyLowBefall: [128, say('Small devil', 'Мелкий демон'), Maps.lair],
  copyHighBefall: [129, say('Great devil', 'Великий демон'), Maps.lair],
  copyStar: [130, say('Star tower', 'Башня звёзд'), Maps.stars],
  starsMaze: [131, say('Star maze', 'Звёздный лабиринт'), Maps.stars],
  copyAdventure: [132, say('Adventure', 'Приключение'), Maps.wood],
  sailRob: [133, say('Sea raid', 'Морской набег'), Maps.sea],
  sailBoss: [134, say('Sea monster', 'Морское чудище'), Maps.sea],
  copyGodFire: [135, say('Divine fire', 'Огонь богов'), Maps.lair],
  copyTryGod: [136, say('Trial', 'Испытание'), Maps.arena],
  copyActivityTryGod: [137, say('Festival trial', 'Испытание праздника'), Maps.arena],
  copyGbs: [138, say('Statues', 'Статуи'), Maps.twilight],
  copyTsr: [139, say('Transcend road', 'Путь вознесения'), Maps.tower],
  copyXueZhan: [140, say('Last stand', 'Последний рубеж'), Maps.wood],
  copyBattleRoyale: [141, say('Battle of islands', 'Битва островов'), Maps.sands],
} satisfies Record<CopyFlag, readonly [id: number, name: string, map: number]>;

type Zone = keyof typeof zones;
const names = Object.keys(zones) as Zone[];
export const zoneName = (zone: CopyFlag): string => zones[zone][1];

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

/** Nobody counts what is bought for an arena, so five entries at once cost what five single ones do. */
const pricesOf = (name: Zone) =>
  name === 'copyAthletics' || name === 'troyWar' ? '20;20;20;20;20' : `20;30${';50'.repeat(13)}`;

/** The row of a zone's description. */
export const descriptionOf = (zone: Zone): number => 7000 + zoneId(zone);

/** The number of a zone. */
export const zoneId = (zone: Zone): number => zones[zone][0];

rows(
  q_sglzone_cfg,
  names.map((name, i) => ({
    q_zoneid: zoneId(name),
    q_zone_name: zones[name][1],
    q_fightmap: zones[name][2],
    q_clientFlag: name,
    q_is_pvp: Number(amongPlayers.includes(name)),
    q_auto_relive_time: -1,
    q_enter_num: 2,
    q_buycost: pricesOf(name),
    q_order: i,
    q_desc_id: descriptionOf(name),
    ...asDailyZone(name),
  })),
);
