/*
 * Sets up the rank page: the functions that open it, the levels they need, and the tabs in its
 * menus. `functionsOfRanks` is the hub, since both the function rows and the keys of the tabs are
 * read from it. The levels of the modes between servers are looked up while the module loads, so
 * those functions must be defined by then.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { RankKind } from '../../src/data/nodes/arenas/rankKind';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { levelOfFunction } from './functions';
import { WAR_LEVEL } from './guildWar';
import { PEAK_LEVEL } from './peakArena';
import { say } from './say';
import { texts } from './texts';

// The rank page.

export const RANKS_A_PAGE = 30;
/**
 * Function of the page as a whole, and the key of a tab whose ranking has no function of its own.
 */
const RANKINGS = 131;
/**
 * Used twice: its level opens the ranking of grades, and it leads the menu entry for all servers.
 */
const CROSS_ARENA = 701;
/** The rankings whose entries can be liked have functions of their own, for their red points. */
export const likedRanks = { [RankKind.expedition]: 1319, [RankKind.arena]: 1310, [RankKind.abyss]: 1314 };
/** The page takes its title from the function of the ranking that it is opened with. */
const functionsOfRanks: Readonly<Record<number, number>> = {
  ...likedRanks,
  [RankKind.level]: 1311,
  [RankKind.power]: 1312,
  [RankKind.godPower]: 1313,
  [RankKind.abyssElement]: 1315,
  [RankKind.crossGrade]: 1317,
  [RankKind.guildWar]: 1318,
  [RankKind.peak]: 1325,
  [RankKind.ladder]: 1326,
  [RankKind.extraRank]: 1327,
  ...Object.fromEntries([1320, 1321, 1322, 1323, 1324].map((id, i) => [RankKind.firstElement + i, id])),
};

/** The rankings of several servers open with their modes. */
const levels: Readonly<Record<number, number>> = {
  [RankKind.crossGrade]: levelOfFunction(CROSS_ARENA),
  [RankKind.ladder]: levelOfFunction(703),
  [RankKind.extraRank]: levelOfFunction(704),
  [RankKind.peak]: PEAK_LEVEL,
  [RankKind.guildWar]: WAR_LEVEL,
};

/**
 * Packs a tab into one string: name, kind, icon, key. The level tab becomes `Level`, its kind,
 * `rank_star` and 1311, joined by commas. Lists of tabs are joined by semicolons, so neither
 * character may occur in a name.
 */
const tab = (name: string, kind: number, icon: string, key = functionsOfRanks[kind] ?? RANKINGS) =>
  [name, kind, `rank_${icon}`, key].join(',');
/**
 * Kept in a constant because it stands both among the main tabs and alone in `ArenaRankName`.
 */
const arena = tab(say('Arena', 'Арена'), RankKind.arena, 'swords', likedRanks[RankKind.arena]);
/**
 * Shared in the same way with `AbyssRankName`.
 */
const abyss = tab(say('Abyss', 'Бездна'), RankKind.abyss, 'rune', likedRanks[RankKind.abyss]);
/**
 * The kinds are written as numbers here, while `functionsOfRanks` counts its five from
 * `RankKind.firstElement`. The two ranges have to coincide, since a kind missing there falls back
 * to the key 131.
 */
const elements = [
  tab(say('Water', 'Вода'), 9, 'drop'),
  tab(say('Fire', 'Огонь'), 10, 'flame'),
  tab(say('Wood', 'Лес'), 11, 'leaf'),
  tab(say('Shadow', 'Тень'), 12, 'moon'),
  tab(say('Light', 'Свет'), 13, 'sun'),
];

// One function row for each ranking in the map. Object keys come back as text, so the kind is
// turned into a number again, both to find its level and to tell the page which ranking to show.
// Rankings without an entry in `levels` open at level 6.
rows(
  q_funcopen,
  Object.entries(functionsOfRanks).map(([kind, q_id]) => ({
    q_id,
    q_title: say('Rankings', 'Рейтинг'),
    q_needlv: levels[Number(kind)] ?? 6,
    q_ui_type: PageUIType.rank,
    q_page_foot: Number(kind),
  })),
);
// Written from the exported constant, so importers count pages by the same size as the table says.
rows(q_globalcfg, [{ q_id: '1001100', q_val: String(RANKS_A_PAGE) }]);
rows(q_prompt_def, [{ q_id: 117003, q_text: say('That is you.', 'Это вы.') }]);

// Three shapes are used here: menu entries are a title and a function id around `#`, tab lists are
// single strings from `tab`, and some texts are arrays whose order matters, such as wins before
// losses in 111001.
texts({
  MenuPageRank: [
    `${say('Rankings', 'Рейтинг')}#${RANKINGS}`,
    `${say('All servers', 'Все серверы')}#${CROSS_ARENA}`,
    `${say('Elements', 'Стихии')}#${RANKINGS}`,
  ],
  RankName: [
    tab(say('Power', 'Мощь'), RankKind.power, 'sword'),
    tab(say('Campaign', 'Поход'), RankKind.expedition, 'map', likedRanks[RankKind.expedition]),
    tab(say('Level', 'Уровень'), RankKind.level, 'star'),
    tab(say('Heroes', 'Герои'), RankKind.godPower, 'helmet'),
    arena,
    abyss,
  ].join(';'),
  ArenaRankName: arena,
  AbyssRankName: abyss,
  godElementRank: tab(say('Elements', 'Стихии'), RankKind.abyssElement, 'crystal'),
  ElementRankName: elements.join(';'),
  CrossRankName: [
    tab(say('Grades', 'Ранги'), RankKind.crossGrade, 'shield'),
    tab(say('Ladder', 'Лестница'), RankKind.ladder, 'flag'),
    tab(say('Masters', 'Мастера'), RankKind.extraRank, 'crown'),
    tab(say('Peak', 'Вершина'), RankKind.peak, 'cup'),
    tab(say('Guilds', 'Гильдии'), RankKind.guildWar, 'castle'),
  ].join(';'),
  '516': say('Leader', 'Глава'),
  '102043': say('No likes are left for today.', 'На сегодня лайков не осталось.'),
  '102044': say('You have liked this player already.', 'Этот игрок уже получил ваш лайк.'),
  '109023': [
    say('Grades', 'Ранги'),
    say('A higher grade collects more force in an hour.', 'Чем выше ранг, тем больше доблести в час.'),
  ],
  '111001': [
    say(' {0/win/wins}', ' {0/победа/победы/побед}'),
    say(' {0/loss/losses}', ' {0/поражение/поражения/поражений}'),
  ],
  '111021': say('Not entered', 'Не участвует'),
  '113022': say(' · season {0}', ' · сезон {0}'),
  Belong: say('Hero of', 'Владелец'),
  godpower: say('Power of the hero', 'Мощь героя'),
  noRank: say('Nobody is ranked yet.', 'В рейтинге пока никого.'),
});
