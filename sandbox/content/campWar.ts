/*
 * Sets up the war of three camps: its two currencies, the map of cities and roads, the weekly
 * timetable, the tasks and rewards, and the words. Short lists and formulas are unfolded into
 * table rows as the module loads. The map rows are derived from cities and roads, and both the
 * timetable and the guards' patrol are derived from PERIOD_HOURS, so a change to one of those
 * lists carries over to several columns. City rows name their descriptions by key, and the texts
 * at the end must hold those keys.
 */
import * as tables from '../../src/data/config/campWar/campArenaProtoMgr';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { PageUIType } from '../../src/framework/pageUIType';
import { rows } from './content';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, items } from './items';
import { say } from './say';
import { texts } from './texts';

const { CampSetting } = tables;

export const WAR_MERIT = -38;
export const WAR_GLORY = -36;
/**
 * Goods in the usual 'item,amount' form, so a win is worth 2 glory. The id is negative, and the
 * string therefore starts with a minus sign.
 */
export const GLORY_OF_A_WIN = `${WAR_GLORY},2`;
const WAR_FRAME = 1500461151;
const STARLIGHT_FRAME = 2003;
const LEVEL = 30;

// The two currencies have no use or extra columns. The frame does: its q_property carries
// STARLIGHT_FRAME, the id of the portrait frame, which is a different number from the id of the
// item.
items({
  [WAR_MERIT]: {
    name: say('War merit', 'Боевые заслуги'),
    icon: 'shield-gold',
    quality: 4,
    about: say(
      'Cities pay it to their guards. The camp shop takes it.',
      'Ими города платят страже. Их принимают в лавке лагеря.',
    ),
  },
  [WAR_GLORY]: {
    name: say('War glory', 'Слава'),
    icon: 'flag-red',
    quality: 5,
    about: say(
      'Won in the war of camps. The camp shop takes it.',
      'Добывается в войне лагерей. Её принимают в лавке лагеря.',
    ),
  },
  [WAR_FRAME]: {
    name: say('Warlord’s frame', 'Рамка воеводы'),
    icon: 'crown',
    quality: 6,
    about: say('For the best fighter of the war.', 'Лучшему бойцу войны.'),
    use: say('Frames your portrait.', 'Украшает ваш портрет.'),
    columns: { q_property: `${STARLIGHT_FRAME}` },
  },
});

// The war and its shop share LEVEL, so nobody earns merit or glory before the shop that takes them
// is open.
rows(q_funcopen, [
  {
    q_id: 204,
    q_title: say('War of camps', 'Война лагерей'),
    q_needlv: LEVEL,
    q_ui_type: PageUIType.campWar,
  },
  { q_id: 1252, q_title: say('Camp shop', 'Лавка лагеря'), q_needlv: LEVEL, q_ui_type: -1 },
]);

// Object.entries turns the setting ids into strings, hence the Number() at the end. Values stay
// strings even where they hold one number, because others are lists, such as the prices
// '10,20,40'. Two settings with the same id would collapse into one, and the later would win.
rows(
  tables.q_camparena_main,
  Object.entries({
    [CampSetting.mostTroops]: '2',
    [CampSetting.revivedHp]: '10000',
    [CampSetting.revivePrices]: '10,20,40',
    [CampSetting.floodPassRatio]: '10',
    [CampSetting.passRatio]: '5',
    [CampSetting.rewardIconTime]: '120',
    [CampSetting.buffIcons]: '2,slz_gk_3;3,slz_gk_5;4,slz_gk_4;5,slz_gk_6',
    [CampSetting.headFrame]: `${WAR_FRAME},1`,
    [CampSetting.mostEnergy]: '5',
    [CampSetting.counterBuff]: 'sword',
    [CampSetting.energyPrices]: '20,40,60',
  }).map(([id, q_param]) => ({ q_id: Number(id), q_param })),
);

// the map

const Kind = { plain: 0, home: 1, forge: 2, granary: 3, fort: 4, throne: 5 } as const;
/**
 * Looked up by the number of the kind, so the order must follow Kind: entry 2 is the forge, entry
 * 5 the throne. A new kind needs a name at its own place here. The leading space is part of each
 * name.
 */
const KIND_NAMES = [
  say(' (town)', ' (посад)'),
  say(' (home)', ' (столица)'),
  say(' (forge)', ' (кузня)'),
  say(' (granary)', ' (житница)'),
  say(' (fort)', ' (форт)'),
  say(' (throne)', ' (трон)'),
];

/** The tens of an id are its first camp. */
export const cities = [
  { id: 11, kind: Kind.home, at: [853, 1640], name: say('Dawnhold', 'Зарев') },
  { id: 12, kind: Kind.plain, at: [520, 1400], name: say('Reedford', 'Камышин брод') },
  { id: 13, kind: Kind.granary, at: [1186, 1400], name: say('Barley Rise', 'Ячменная гора') },
  { id: 14, kind: Kind.fort, at: [853, 1300], name: say('Larkgate', 'Жаворонки') },
  { id: 21, kind: Kind.home, at: [260, 560], name: say('Noonspire', 'Полуденск') },
  { id: 22, kind: Kind.plain, at: [330, 960], name: say('Sandwell', 'Пески') },
  { id: 23, kind: Kind.forge, at: [650, 480], name: say('Brasskiln', 'Медногорн') },
  { id: 24, kind: Kind.fort, at: [590, 800], name: say('Hawkgate', 'Ястребы') },
  { id: 25, kind: Kind.throne, at: [853, 990], name: say('Sky Seat', 'Небесный престол') },
  { id: 31, kind: Kind.home, at: [1446, 560], name: say('Duskmoor', 'Сумеречье') },
  { id: 32, kind: Kind.plain, at: [1376, 960], name: say('Owlbridge', 'Совиный мост') },
  { id: 33, kind: Kind.granary, at: [1056, 480], name: say('Plumvale', 'Сливовый дол') },
  { id: 34, kind: Kind.fort, at: [1116, 800], name: say('Batgate', 'Нетопыри') },
] as const;

/**
 * Each road is listed once and counts in both directions. The first line joins every home to the
 * three other cities of its camp, 11 to 12, 13 and 14 for example, which makes nine roads. The six
 * after it link the camps: the throne, 25, is reached through the three forts, and the remaining
 * three join neighbours directly. The inner as const keeps a pair from widening to a plain array
 * of numbers.
 */
export const roads: readonly (readonly [number, number])[] = [
  ...[10, 20, 30].flatMap(camp => [2, 3, 4].map(city => [camp + 1, camp + city] as const)),
  [14, 25],
  [24, 25],
  [34, 25],
  [12, 22],
  [13, 32],
  [23, 33],
];

// The camp comes from the tens of the id, so 14 belongs to camp 1, and the throne, 25, starts with
// camp 2. q_connect gathers the other end of each road that touches the city: 25 gets '14,24,34'
// and 14 gets '11,25'. Merit is 4 plus the kind, from 4 in a town to 8 in a fort, with 12 set
// apart for the throne; gold runs from 500 to 3000. In the final battle the pay interval is 600
// instead of 1200, which is what text 115049 means by twice as often. Kinds above home need a
// campBuff text of the same number.
rows(
  tables.q_camparena_node,
  cities.map(({ id, kind, at, name }) => ({
    q_id: id,
    q_camp: Math.floor(id / 10),
    q_isheart: kind,
    q_pos: at.join(),
    q_smallpos: at.map(far => Math.round(far / 10)).join(),
    q_connect: roads.flatMap(([a, b]) => (a === id ? b : b === id ? a : [])).join(),
    q_name: name,
    q_name2: KIND_NAMES[kind],
    q_teamnum: kind === Kind.throne ? 4 : 3,
    q_defprofit1: `${WAR_MERIT},${kind === Kind.throne ? 12 : 4 + kind}`,
    q_defprofit2: `${GOLD},${500 * (kind + 1)}`,
    q_defprofitCd: 1200,
    q_battleDefprofitCd: 600,
    q_citydesc: kind === Kind.home ? 'campHomeDesc' : 'campCityDesc',
    q_buffdesc: kind > Kind.home ? `campBuff${kind}` : '',
  })),
);

// the week

/** Hours from Monday 00:00 at which each period begins, and the last one ends. */
export const PERIOD_HOURS = [0, 12, 162, 167] as const;
/**
 * Days count from 1 for Monday: hour 12 gives '1,12,0,0', and hour 162 gives '7,18,0,0', Sunday
 * evening. Stay below 168, since that hour would come out as day 8. The patrol further down starts
 * from the same 162, which is 18 o'clock, and its five stages of an hour end at 23, just when the
 * last period does. If the final battle gets longer or shorter, the list of stages must follow.
 */
const timeOfWeek = (hours: number) => `${1 + Math.floor(hours / 24)},${hours % 24},0,0`;

// Period n runs from entry n - 1 to entry n of PERIOD_HOURS, so each begins exactly where the one
// before it ends. Three periods therefore need four entries.
rows(
  tables.q_camparena_timetable,
  [1, 2, 3].map(q_id => ({
    q_id,
    q_startTime: timeOfWeek(PERIOD_HOURS[q_id - 1]),
    q_endTime: timeOfWeek(PERIOD_HOURS[q_id]),
  })),
);

/** An hour in each city, through the final battle. */
rows(
  tables.q_camparena_patrol,
  [2, 4, 3, 4, 2].map((city, stage) => ({
    q_id: stage + 1,
    q_endTime: `${(PERIOD_HOURS[2] % 24) + stage + 1},0,0`,
    q_city_id1: 10 + city,
    q_city_id2: 20 + city,
    q_city_id3: 30 + city,
  })),
);

// rewards

export const TaskKind = { wins: 1, attacks: 2, stationings: 3 } as const;
/**
 * Each chain is a kind of task with rising targets and one text for all its steps. Keep the
 * targets in ascending order, because the rewards grow with the place in the list and not with the
 * target.
 */
const chains = [
  [TaskKind.wins, [1, 5, 15], say('Win attacks: {0}', 'Побед в атаке: {0}')],
  [TaskKind.attacks, [3, 10], say('Attack cities: {0}', 'Атак на города: {0}')],
  [TaskKind.stationings, [1, 4], say('Station troops: {0}', 'Отрядов в гарнизоне: {0}')],
] as const;

// The hundreds of an id are the kind and the rest is the step: the wins are 100, 101 and 102, the
// stationings 300 and 301. This stays unique as long as a chain has at most a hundred steps. The
// first step pays 20 merit and 5 glory, the third 60 and 15.
rows(
  tables.q_camparena_task,
  chains.flatMap(([q_type, targets, q_desc]) =>
    targets.map((q_num, i) => ({
      q_id: 100 * q_type + i,
      q_type,
      q_sort: i,
      q_num,
      q_desc,
      q_awards: `${WAR_MERIT},${20 * (i + 1)};${WAR_GLORY},${5 * (i + 1)}`,
    })),
  ),
);
// Row 1 is the winning camp with three shares, which is 300 diamonds, 450 merit and 60 stones. The
// last camp still gets one share.
rows(
  tables.q_camparena_season_award,
  [3, 2, 1].map((share, i) => ({
    q_id: i + 1,
    q_awards: `${DIAMONDS},${100 * share};${WAR_MERIT},${150 * share};${BREAKTHROUGH_STONE},${20 * share}`,
  })),
);
// Only the ends are written down; each range begins one after the end before it. The first has no
// predecessor and falls back to 0, so places start at 1: 1, 2, 3, 4 to 10, 11 to 9999. Glory falls
// from 100 to 20 and merit from 250 to 50, so a sixth range would earn nothing.
rows(
  tables.q_camparena_score_award,
  [1, 2, 3, 10, 9999].map((q_end, i, ends) => ({
    q_id: i + 1,
    q_begin: (ends[i - 1] ?? 0) + 1,
    q_end,
    q_awards: `${WAR_GLORY},${100 - 20 * i};${WAR_MERIT},${250 - 50 * i}`,
  })),
);
// The same way of building ranges, but with -1 as the fallback, because a score may be 0 while a
// place may not. The ranges are 0 to 9, 10 to 49, 50 to 149, and 150 up, marked c, b, a and s in
// that order. The string must have as many letters as there are ends, or a row gets undefined as
// its comment.
rows(
  tables.q_camparena_score_comment,
  [9, 49, 149, 99999].map((q_end, i, ends) => ({
    q_id: i + 1,
    q_begin: (ends[i - 1] ?? -1) + 1,
    q_end,
    q_comment: 'cbas'[i],
  })),
);

// words

/** The last three name a hero. */
export const CampPrompt = {
  tooManyTroops: 115021,
  allFallen: 115080,
  noPlace: 115081,
  hasFallen: 115082,
  isOnGuard: 115083,
  noEnergy: 115084,
} as const;

// Prompts and texts are numbered separately. 115021 and 115035 occur both here and in the texts
// below with different words, so look in the right table before changing one.
rows(
  q_prompt_def,
  Object.entries({
    [CampPrompt.tooManyTroops]: say('You can’t station more troops.', 'Больше отрядов поставить нельзя.'),
    115031: say('Station a troop in a neighbouring city first.', 'Сначала поставьте отряд в соседний город.'),
    115033: say('Nobody attacks while the camps gather.', 'Пока лагеря собираются, никто не атакует.'),
    115034: say('A home base can’t be taken.', 'Столицу захватить нельзя.'),
    115035: say('Troops don’t leave a city under protection.', 'Из города под защитой отряды не выходят.'),
    [CampPrompt.allFallen]: say(
      'Your whole troop has fallen. Recover it, or send others.',
      'Весь отряд пал. Вылечите его или отправьте других.',
    ),
    [CampPrompt.noPlace]: say('This city has no free place any more.', 'В этом городе больше нет места.'),
    [CampPrompt.hasFallen]: say('{0} has fallen, and must recover first.', 'Сначала вылечите героя: {0}.'),
    [CampPrompt.isOnGuard]: say('{0} is on guard in a city.', 'Этот герой стоит в дозоре: {0}.'),
    [CampPrompt.noEnergy]: say(
      '{0} has no energy left. Send somebody else, or buy energy at the flame on the map.',
      'Не осталось сил: {0}. Отправьте другого героя или купите силы на карте, где пламя.',
    ),
  }).map(([id, q_text]) => ({ q_id: Number(id), q_text })),
);

/**
 * Builds a coloured slot that is still to be filled: player(0) gives '[color=#ffd76a]{0}[/color]'.
 * The inner braces are literal and survive the template.
 */
const player = (slot: number) => `[color=#ffd76a]{${slot}}[/color]`;

// The campHomeDesc, campCityDesc and campBuff keys are named by the city rows above, so rename
// them in both places. Some entries pack several parts into one string with '|', as 115037 and
// 115049 do, and a translation must keep the same number of bars. In 115312 the Russian slot {0/…}
// lists three forms of the noun, for counts such as 1, 2 and 5.
texts({
  campHomeDesc: say(
    'The heart of a camp. It has room for everybody.',
    'Сердце лагеря. Здесь хватит места всем.',
  ),
  campCityDesc: say('It pays its guards every few minutes.', 'Город платит страже каждые несколько минут.'),
  campBuff2: say('The forge pays better', 'Кузня платит больше'),
  campBuff3: say('The granary pays well', 'Житница платит щедро'),
  campBuff4: say('Opens the way to the throne', 'Открывает путь к трону'),
  campBuff5: say('The throne pays best', 'Трон платит больше всех'),
  zm103: say('Journal', 'Летопись'),
  115008: say('Pay', 'Жалованье'),
  115011: say('Guard us, and we will pay!', 'Защитите нас, и мы заплатим!'),
  115015: say('Recover', 'Лечить'),
  115016: say('Arrange', 'Отряд'),
  115017: say('Withdraw', 'Отозвать'),
  115018: say('Fallen', 'Разбит'),
  115019: say('Station a troop', 'Поставить отряд'),
  115021: say('No road leads there from your camp.', 'Из вашего лагеря туда нет дороги.'),
  115022: say('This city is under protection.', 'Этот город под защитой.'),
  115023: say('Recover', 'Лечить'),
  115024: say('Recover all', 'Лечить всех'),
  115025: [
    say('Camps', 'Лагеря'),
    say('Day', 'День'),
    say('Fighters', 'Бойцы'),
    say('Tasks', 'Задания'),
    say('Frame', 'Рамка'),
  ],
  115035: say('Your camp: place {0}', 'Ваш лагерь: место {0}'),
  115036: say('Best fighters', 'Лучшие бойцы'),
  115037: say('Fighter|Cities / wins / defeats', 'Боец|Города / победы / поражения'),
  115038: say('Stationed: ', 'В гарнизонах: '),
  115039: say('City master', 'Наместник'),
  115041: say('Next pay in [color=#00FF00]{0}[/color]', 'До выплаты [color=#00FF00]{0}[/color]'),
  115042: say('My troops', 'Ваши отряды'),
  115043: say('Our cities', 'Наши города'),
  115045: say(
    'Three camps, one map. Who holds most cities wins.',
    'Три лагеря, одна карта. Побеждает тот, у кого больше городов.',
  ),
  115047: say('Your server {0} fights for', 'Ваш сервер {0} сражается за лагерь'),
  115048: say('The final battle', 'Решающая битва'),
  115049: say(
    'Cities pay twice as often.|Guards patrol the camps and open the way to their neighbours.|A camp that falls behind is blessed.',
    'Города платят вдвое чаще.|Стража обходит лагеря и открывает путь к соседям.|Отстающий лагерь получает благословение.',
  ),
  115052: say('By a fighter’s place', 'По месту бойца'),
  115053: say('For everybody, by the place of his camp', 'Каждому, по месту его лагеря'),
  115054: say('Privilege', 'Бонус'),
  115056: say('Stationed in', 'Где стоит:'),
  115060: say('Recover for free', 'Бесплатно'),
  115061: say('Score', 'Очки'),
  115065: say('On the march!', 'В походе!'),
  115066: say('Unstoppable!', 'Не остановить!'),
  115067: say('Nobody guards this city, so it pays nothing.', 'Город никто не охраняет, и он не платит.'),
  115070: say('Everybody is well.', 'Все здоровы.'),
  115071: say('You have stationed no troop.', 'У вас нет отрядов в гарнизонах.'),
  115073: say('{0} (yours)', '{0} (ваш)'),
  115074: say('The war', 'Ход войны'),
  115075: say('Warlord’s frame', 'Рамка воеводы'),
  115076: say(
    'The [color=#ffd76a]best fighter[/color] of the war is shown in this frame.',
    'В этой рамке показывают [color=#ffd76a]лучшего бойца[/color] войны.',
  ),
  115077: say('Who waits out his time recovers for free.', 'Если подождать, лечение будет бесплатным.'),
  // Above the countdown on the map.
  115201: say('The war begins in', 'До начала войны'),
  115202: say('Final battle in', 'До финала'),
  115203: say('The war ends in', 'До конца войны'),
  115204: say('Gathering: station troops in your cities.', 'Сбор: ставьте отряды в свои города.'),
  115205: say('War: attack the cities next to yours.', 'Война: атакуйте соседние города.'),
  115206: say(
    'Final battle: the guards are out, and cities pay more.',
    'Решающая битва: стража в пути, города платят больше.',
  ),
  115301: say(`${player(0)} has beaten ${player(1)}.`, `${player(0)}: победа над игроком ${player(1)}.`),
  115302: say(
    `${player(0)} has held out against ${player(1)}.`,
    `${player(0)}: атака игрока ${player(1)} отбита.`,
  ),
  115303: say(`${player(0)} has taken {1}.`, `${player(0)}: взят город {1}.`),
  115304: say(
    `${player(0)} has taken {1}. {2} {3} cities!`,
    `${player(0)}: взят город {1}. {2} Городов: {3}!`,
  ),
  115306: say('Strike back!', 'Ответный удар!'),
  115307: say(
    'Your camp has fallen behind. The gods are with you.',
    'Ваш лагерь отстаёт. Боги на вашей стороне.',
  ),
  115309: say('Energy', 'Силы'),
  115310: say(
    'Each attack costs each hero one energy. They rest overnight.',
    'Атака стоит каждому герою единицу сил. За ночь они отдыхают.',
  ),
  115311: say('The guards are on patrol!', 'Стража вышла в дозор!'),
  115312: say(
    'Give every hero one energy for {0} diamonds?',
    'Вернуть каждому герою единицу сил за {0} {0/алмаз/алмаза/алмазов}?',
  ),
});
