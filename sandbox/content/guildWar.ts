/*
 * Sets up the weekly guild war when imported: its menu entries, rules, timetable, rewards,
 * prompts, help and labels. The timetable is put together from three lists that are matched by
 * index, with turns one longer than periods, since each period runs from one turn to the next. The
 * rules, turns, rivals and prompt ids are also exported, so that code running the war works with
 * the same numbers that the tables show.
 */
import { q_gvg_award, q_gvg_main, q_gvg_timetable } from '../../src/data/config/guildWar/gvgMatchProtoMgr';
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { rows } from './content';
import { DIAMONDS, GOLD } from './items';
import { say } from './say';
import { texts } from './texts';

const PAGE = 15;
/**
 * The level for all three menu entries below, exported so that other code can apply the same
 * limit.
 */
export const WAR_LEVEL = 18;

// 1701 and 8002 lead to the same page type and differ in q_page_foot. 8001 shares its title with
// 1701 but names no page.
rows(q_funcopen, [
  { q_id: 1701, q_title: say('Guild war', 'Война гильдий'), q_needlv: WAR_LEVEL, q_ui_type: PAGE },
  { q_id: 8001, q_title: say('Guild war', 'Война гильдий'), q_needlv: WAR_LEVEL },
  { q_id: 8002, q_title: say('Knockout', 'Плей-офф'), q_needlv: WAR_LEVEL, q_ui_type: PAGE, q_page_foot: 1 },
]);

/**
 * The only row of q_gvg_main, exported as an object too. Some columns pack lists into a string:
 * q_cheerType and q_cheerEffect have two values each, and q_journalId holds the keys of the five
 * journal texts at the end of the module. Renaming one of those keys means changing it here as
 * well.
 */
export const warRules = {
  q_id: 1,
  q_openDay: 0,
  q_openGlevel: 3,
  q_teamMin: 3,
  q_teamMax: 5,
  q_powerConsume: 1,
  q_powerMax: 5,
  q_attackCd: 5,
  q_matchCd: 2,
  q_remindCd: 3600,
  q_cheerCd: '0:00:00',
  q_cheerPrice: '50',
  q_championIcon_default: '1',
  q_reportDelay: 30,
  q_rightPost: '10,20,30',
  q_cheerType: '10,12',
  q_cheerEffect: '20,10',
  q_journalId: 'gvgLogWon,gvgLogLost,gvgLogHeld,gvgLogFell,gvgLogCheer',
};
rows(q_gvg_main, [warRules]);

/** When the five periods begin, and the last one ends: day of the week and hour. */
export const warTurns = [
  [1, 0],
  [5, 20],
  [6, 12],
  [6, 16],
  [6, 20],
  [6, 23],
] as const;
/**
 * Written by hand, one for each entry of warTurns and in the same order. Nothing derives them from
 * the numbers, so a moved turn needs its name changed too.
 */
const turnNames = [
  say('Mon 00:00', 'Пн 00:00'),
  say('Fri 20:00', 'Пт 20:00'),
  say('Sat 12:00', 'Сб 12:00'),
  say('Sat 16:00', 'Сб 16:00'),
  say('Sat 20:00', 'Сб 20:00'),
  say('Sat 23:00', 'Сб 23:00'),
];
const periods = [
  say('Points race', 'Сбор очков'),
  say('Last 16', '1/8 финала'),
  say('Group finals', 'Финалы групп'),
  say('Last 4', 'Полуфинал'),
  say('Final', 'Финал'),
];
// Period i begins at turn i and ends at turn i + 1, so there is no gap between periods. A pair put
// into a template is joined by a comma: [5, 20] gives "5,20,0,0" as the start of 'Last 16', and
// [6, 12] gives "6,12,0,0" as its end. After the last turn, Saturday 23:00, no period runs until
// Monday.
rows(
  q_gvg_timetable,
  periods.map((q_desc, i) => ({
    q_id: i + 1,
    q_desc,
    q_bg: '',
    q_icon: `gvg_period${i + 1}`,
    q_startTime: `${warTurns[i]},0,0`,
    q_endTime: `${warTurns[i + 1]},0,0`,
    q_openDesc: turnNames[i],
    q_closeDesc: turnNames[i + 1],
  })),
);

/**
 * First rank, last rank and diamonds. Each range starts right after the one before, so every rank
 * from 1 on falls into exactly one; the huge last number leaves the final range open in practice.
 */
const tiers = [
  [1, 1, 1000],
  [2, 2, 700],
  [3, 3, 500],
  [4, 4, 400],
  [5, 8, 300],
  [9, 16, 200],
  [17, 99999999, 50],
];
// Gold is always 200 times the diamonds. Rank 12 lies in the range 9 to 16 and gets 200 diamonds
// and 40000 gold.
rows(
  q_gvg_award,
  tiers.map(([q_range_begin, q_range_end, diamonds], i) => ({
    q_id: i + 1,
    q_range_begin,
    q_range_end,
    q_rank_day_awards: `${DIAMONDS},${diamonds};${GOLD},${diamonds * 200}`,
  })),
);

/** With the level of their heroes: so far apart that the higher ones win, whatever heroes they are. */
export const rivalGuilds = [
  ['Iron Oath', 150],
  ['Sun Riders', 130],
  ['Grey Wolves', 119],
  ['Ash Crown', 104],
  ['Tide Born', 91],
  ['Star Fall', 83],
  ['Oak Shield', 74],
  ['Wild Hunt', 60],
  ['Moon Court', 54],
  ['Ember Kin', 44],
  ['Frost Fang', 40],
  ['Gold Hawks', 32],
  ['Thorn Ring', 29],
  ['Sky Forge', 22],
  ['Deep Roots', 20],
  ['Last Light', 15],
  ['Salt Kings', 13],
  ['Mist Walk', 10],
] as const;

/** Their members. Nobody of the player's own guild is called so. */
export const rivalNames = [
  ...['Alaric', 'Berta', 'Cosmo', 'Delphine', 'Emmet', 'Fabian', 'Greta', 'Hector', 'Ilse', 'Jasper'],
  ...['Lorenz', 'Mabel', 'Nestor', 'Odette', 'Percy', 'Rosalind', 'Sigmar', 'Thea', 'Ulf'],
];

/**
 * Ids shared by the rows below and the code that sends these prompts.
 */
export const warPrompts = { notInRace: 111090, tooFewTroops: 111091, reminded: 111092 } as const;

// Only tooFewTroops takes a value, the least number of troops. Its Russian text uses that value
// twice, once as the number and once to choose the word form.
rows(q_prompt_def, [
  { q_id: 111053, q_text: say('Your guild has not signed up.', 'Ваша гильдия не подала заявку.') },
  { q_id: 111055, q_text: say('Find an opponent first.', 'Сначала найдите соперника.') },
  { q_id: 111056, q_text: say('The fight is still on.', 'Бой ещё идёт.') },
  { q_id: 111057, q_text: say('These troops cannot be swapped.', 'Эти отряды нельзя поменять местами.') },
  { q_id: 111062, q_text: say('The order has been changed.', 'Порядок изменён.') },
  { q_id: 111064, q_text: say('You have no vitality left.', 'У вас не осталось сил.') },
  { q_id: 111073, q_text: say('No opponent was found.', 'Соперник не найден.') },
  {
    q_id: 111077,
    q_text: say(
      'The fight did not take place. Find a new opponent.',
      'Бой не состоялся. Найдите нового соперника.',
    ),
  },
  {
    q_id: warPrompts.notInRace,
    q_text: say('Only during the points race.', 'Только во время сбора очков.'),
  },
  {
    q_id: warPrompts.tooFewTroops,
    q_text: say('At least {0} troops must fight.', 'Нужно не меньше {0} {0/отряда/отрядов/отрядов}.'),
  },
  {
    q_id: warPrompts.reminded,
    q_text: say('The officers have been reminded.', 'Офицерам отправлено напоминание.'),
  },
]);

// Points by q_id to the help page that follows; both sides are strings.
rows(q_help_main, [{ q_id: '1024', q_contents: '102401' }]);
// The cost of one point is written into the sentence and must agree with q_powerConsume in
// warRules.
rows(q_help_content, [
  {
    q_id: '102401',
    q_title: say('Vitality', 'Силы'),
    q_content: say(
      'Each challenge costs one point. One comes back every hour.',
      'Каждый вызов стоит одно очко. Каждый час возвращается одно.',
    ),
  },
]);

// Keys here are separate from prompt ids: '111053' and '111056' also occur above with other
// wording. '111002' holds two labels in one string, parted by a slash that the translation must
// keep. '111033' begins with a space, or with a colon in Russian, so that it can follow a name.
// The gvgLog texts take their values by position: the first four take six, and gvgLogFell has no
// plus sign before the last, unlike the other three. gvgLogCheer takes five.
texts({
  '107424': say('War troop', 'Отряд войны'),
  '111002': [say('Guild war', 'Война'), say('Last knockout/Knockout', 'Итоги/Плей-офф')],
  '111004': [
    say('Group A', 'Группа А'),
    say('Group B', 'Группа Б'),
    say('Group C', 'Группа В'),
    say('Group D', 'Группа Г'),
    say('Finals', 'Финалы'),
  ],
  '111005': say('Ranking', 'Рейтинг'),
  '111006': say('Records', 'Записи'),
  '111007': say('Rewards', 'Награды'),
  '111008': say('Schedule', 'Расписание'),
  '111009': say('Fighting', 'В бою'),
  '111011': say('Score', 'Очки'),
  '111013': say('My troops', 'Ваши отряды'),
  '111015': say('To battle', 'В бой'),
  '111020': say('Fights', 'В бою'),
  '111022': say('Guild rank', 'Место гильдии'),
  '111025': say('This week', 'На этой неделе'),
  '111027': say('Rank', 'Место'),
  '111028': say('Find opponent', 'Найти врага'),
  '111029': say('Challenge', 'Вызов'),
  '111030': say('In the fight', 'Идёт бой'),
  '111033': say(' winner', ': лидер'),
  '111034': say('to go', 'до боя'),
  '111035': say('Score', 'Очки'),
  '111039': say('For each member', 'Каждому участнику'),
  '111040': say('Your guild', 'Ваша гильдия'),
  '111041': say('By the rank at the end of the week', 'По месту в конце недели'),
  '111042': say('Unranked', 'Без места'),
  '111044': say('Reserve', 'В запасе'),
  '111045': say('Fighting order', 'Порядок боя'),
  '111046': say('Choose the place to swap with.', 'Выберите, с кем поменяться.'),
  '111047': say('Troops of the guild', 'Отряды гильдии'),
  '111050': say('Troops left', 'Осталось'),
  '111051': say('Line-up', 'Состав'),
  '111053': say('Sign up', 'Заявка'),
  '111054': say('Nobody has set up a troop yet.', 'Никто ещё не собрал отряд.'),
  '111056': say('Sign up to send troops.', 'Подайте заявку, чтобы выставить отряды.'),
  '111060': say('To the knockout', 'К плей-офф'),
  '111067': say('Remind', 'Напомнить'),
  '111068': say('In {0}', 'Через {0}'),
  '111070': say('One cheer a day', 'Один клич в день'),
  '111071': say('A cheer', 'Клич'),
  '111072': say('A roar', 'Рёв'),
  '111079': say('Journal of the war', 'Летопись войны'),
  '111080': say('Tomorrow', 'Завтра'),
  '111081': say('Nothing has happened yet.', 'Пока ничего не произошло.'),
  gvgLogWon: say('{0}{1} beat {2}{3} {4}+{5}', '{0}{1} — {2}{3}: победа {4}+{5}'),
  gvgLogLost: say('{0}{1} lost to {2}{3} {4}+{5}', '{0}{1} — {2}{3}: поражение {4}+{5}'),
  gvgLogHeld: say('{0}{1} held off {2}{3} {4}+{5}', '{0}{1} — {2}{3}: атака отбита {4}+{5}'),
  gvgLogFell: say('{0}{1} fell to {2}{3} {4}{5}', '{0}{1} — {2}{3}: оборона пала {4}{5}'),
  gvgLogCheer: say('{0} cheered {1}×{2} {3} {4}', '{0}: клич {1}×{2} {3} {4}'),
});
