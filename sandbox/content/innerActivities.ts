/*
 * Builds the tables of the seven-day and monthly events: their pages, the points they pay in,
 * their tasks and their prizes. A day's chores become columns, then rows with ids, and then get
 * the columns of their event. On the way each row's chore is also kept in the shared map `chores`,
 * so that a row's id leads back to its deed and target. Ids are computed from a first id, the day
 * and the place, so the ranges of the events must stay apart.
 */
import * as tables from '../../src/data/config/activities/innerActivityTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { rows } from './content';
import { DIAMONDS, GOLD, HERO_EXPERIENCE, items } from './items';
import { say } from './say';
import type { Deed } from './tasks';
import { texts } from './texts';

/** The `q_version` of all rows. */
export const VERSION = 1;
/**
 * Also the numbers that ids and page numbers are computed from, so they have to start at 1 and
 * have no gaps.
 */
export const DAYS = [1, 2, 3, 4, 5, 6, 7];
export const SevenDays = {
  target: 3001,
  server: 3003,
  week: 3004,
  sprint: 3005,
  bounty: 3006,
  passion: 3007,
} as const;
/**
 * Ids of the currencies. `stages` is a list while the others are single numbers, so code that goes
 * through the values has to flatten them.
 */
export const Points = {
  stages: [-300, -301, -302],
  sprint: -500,
  bounty: -501,
  passion: -502,
  month: -503,
} as const;
/**
 * `flat` opens the list of stages, so -301 is found just as -500 is. The type argument widens the
 * literal ids to `number`; without it `includes` would not accept any number.
 */
export const isPoints = (id: number) => Object.values<number | readonly number[]>(Points).flat().includes(id);
/** What a task brings of its activity's points. */
export const TASK_POINTS = 20;
/**
 * Two tasks' worth of points, 2 * 20.
 */
export const DRAW_COST = 40;
/**
 * Two of a day's five bounty tasks fill the bar, as each brings 20.
 */
export const BOUNTY_MAX = 40;

const STONE = 1500450020;
const BEAD = 1500450201;
const RARE_BEAD = 1500450202;

/** Whoever is new has the goals of his first week, and is given one more list at a time. */
export const WEEK_LEVEL = 11;
const MONTH_LEVEL = 15;
/**
 * The defaults are those of the first week's pages. The month's pages pass their own type and
 * level.
 */
const page = (q_id: number, q_title: string, q_ui_type = 75, q_needlv = WEEK_LEVEL) => ({
  q_id,
  q_title,
  q_needlv,
  q_ui_type,
});
rows(q_funcopen, [
  page(SevenDays.target, say('First week', 'Первая неделя')),
  page(SevenDays.server, say('Great goal', 'Большая цель')),
  page(SevenDays.week, say('Week goals', 'Цели недели')),
  page(SevenDays.sprint, say('Sprint', 'Спринт')),
  page(SevenDays.bounty, say('Bounty', 'Охота')),
  page(SevenDays.passion, say('Lucky cards', 'Карты удачи')),
  page(3009, say('Month goal', 'Цель месяца'), 82, MONTH_LEVEL),
  page(3010, say('Month goal', 'Цель месяца'), 82, MONTH_LEVEL),
]);

const eventPoints = {
  about: say('Earned by the tasks of an event.', 'Выдаётся за задания события.'),
  use: say('Opens the prizes of its event.', 'Открывает призы своего события.'),
};
items({
  [Points.stages[0]]: {
    name: say('Green seals', 'Зелёные печати'),
    icon: 'leaf',
    quality: 2,
    ...eventPoints,
  },
  [Points.stages[1]]: { name: say('Blue seals', 'Синие печати'), icon: 'drop', quality: 3, ...eventPoints },
  [Points.stages[2]]: { name: say('Red seals', 'Красные печати'), icon: 'flame', quality: 5, ...eventPoints },
  [Points.sprint]: { name: say('Sprint points', 'Очки спринта'), icon: 'boots', quality: 3, ...eventPoints },
  [Points.bounty]: { name: say('Bounty marks', 'Знаки охоты'), icon: 'swords', quality: 3, ...eventPoints },
  [Points.passion]: { name: say('Lucky hearts', 'Сердца удачи'), icon: 'heart', quality: 4, ...eventPoints },
  [Points.month]: { name: say('Month points', 'Очки месяца'), icon: 'moon', quality: 4, ...eventPoints },
});

/** What a task can ask for: its words, and the function where it is done. */
const kinds = {
  login: [say('Come into the game', 'Войдите в игру'), 0],
  level: [say('Raise your level', 'Повысьте свой уровень'), 110],
  summon: [say('Summon heroes', 'Призывайте героев'), 101],
  boss: [say('Face bosses', 'Сражайтесь с боссами похода'), 110],
  arena: [say('Duel in the arena', 'Сражайтесь на арене'), 155],
  copy: [say('Raid the daily dungeons', 'Ходите на вылазки'), 149],
} as const satisfies Partial<Record<Deed, readonly [string, number]>>;

/**
 * A chore without reward or id; both are added when it becomes a row.
 */
export interface Chore {
  /**
   * Has to be a key of `kinds`, as the words and the function to go to are looked up there.
   */
  deed: keyof typeof kinds;
  target: number;
}

/** The six chores of a day. They grow with it. */
export const choresOf = (day: number): Chore[] => [
  { deed: 'login', target: 1 },
  { deed: 'level', target: 5 * day + 5 },
  { deed: 'summon', target: 2 * day },
  { deed: 'boss', target: day },
  { deed: 'arena', target: day },
  { deed: 'copy', target: day },
];

/**
 * Handed out by the chore's place in its list and started again after the fifth, so the sixth
 * chore brings gold like the first.
 */
const goods = [`${GOLD},3000`, `${DIAMONDS},20`, `${BEAD},1`, `${STONE},20`, `${HERO_EXPERIENCE},2000`];

/** The columns that say a chore. It brings points of the currency, if one is given. */
export function columnsOf({ deed, target }: Chore, place: number, currency?: number) {
  // Points go before the goods and need the semicolon between them: with bounty marks the reward
  // starts with "-501,20;". A currency of 0 would count as none.
  const points = currency ? `${currency},${TASK_POINTS};` : '';
  const [q_task_desp, q_goto] = kinds[deed];
  return { q_task_desp, q_goto, q_target_values: target, q_reward: points + goods[place % goods.length] };
}

/** By the id of a task's row. */
export const chores = new Map<number, Chore>();

/**
 * Does more than build rows: it also enters each chore in `chores` under its row's id. A second
 * list with the same first id would overwrite those entries.
 */
function taskRows(firstId: number, list: readonly Chore[], currency?: number) {
  return list.map((chore, i) => {
    chores.set(firstId + i, chore);
    return { q_id: firstId + i, q_version: VERSION, ...columnsOf(chore, i, currency) };
  });
}

const everyWeek = { q_version: VERSION, q_week: '1,99999' };
/**
 * Day 3 of first id 1100 has the rows 1130 to 1135. A day has room for ten chores; an eleventh
 * would take the first id of the next day. `list` lets an event choose other chores than the usual
 * six.
 */
const dayRows = (firstId: number, currency?: number, list = choresOf) =>
  DAYS.flatMap(day =>
    taskRows(firstId + 10 * day, list(day), currency).map(row => ({ ...row, ...everyWeek, q_open_day: day })),
  );
/**
 * The login chore has 0 for `q_goto`, as it leads nowhere, and so gets the type 2001; the rest get
 * 1.
 */
const typed = (row: ReturnType<typeof dayRows>[number]) => ({
  ...row,
  q_day: row.q_open_day,
  q_mission_type: 1,
  q_task_type: row.q_goto ? 1 : 2001,
});

/** Six prizes, the better the later. */
export const prizesOf = (times: number): string[] => [
  `${GOLD},${5000 * times}`,
  `${STONE},${20 * times}`,
  `${HERO_EXPERIENCE},${3000 * times}`,
  `${DIAMONDS},${50 * times}`,
  `${BEAD},${2 * times}`,
  `${RARE_BEAD},${times}`,
];

const pageTitles = [say('Growth', 'Рост'), say('Heroes', 'Герои'), say('Battles', 'Битвы')];
/**
 * Three pages a day, numbered through the week: day 1 has 1 to 3, day 7 has 19 to 21. The rows of
 * the first week's tasks compute `q_page` by the same formula, so change both together.
 */
const titles = DAYS.flatMap(day => pageTitles.map((title, i) => `${3 * day - 2 + i},${title}`));
rows(tables.q_inner_activity_cfg, [
  { q_id: 2, q_param: String(DAYS.length) },
  { q_id: 4, q_param: `${Points.sprint},${DRAW_COST}` },
  { q_id: 5, q_param: `${Points.passion},${DRAW_COST}` },
  { q_id: 6, q_param: `${Points.bounty},${BOUNTY_MAX}` },
  { q_id: 7, q_param: titles.join(';') },
]);

// The last digit of the id is the chore's place, and two chores share a page. Row 1123 is place 3
// of day 2: 3 * 2 - 2 + 1 = 5, the second page of that day. This needs a first id that ends in 0.
rows(
  tables.q_inneract_seven_target,
  dayRows(1100).map(row => ({
    ...typed(row),
    q_page: 3 * row.q_open_day - 2 + Math.floor((row.q_id % 10) / 2),
  })),
);
// Starts at the second prize and so leaves out the gold. Five thresholds use up the other five; a
// sixth would have no reward.
rows(
  tables.q_inneract_seven_target_reach,
  [40, 120, 240, 480, 720].map((q_target_values, i) => ({
    ...everyWeek,
    q_id: 1201 + i,
    q_target_values,
    q_reward: prizesOf(2)[i + 1],
    q_mission_type: 2,
  })),
);

// Two rows a day, 2030 and 2031 on day 3. They end at 2071, below the sprint's own tasks, which
// start at 2110.
rows(
  tables.q_inneract_week_sprint_login,
  DAYS.flatMap(day =>
    [
      {
        q_task_desp: say('A present for coming today', 'Подарок за сегодняшний вход'),
        q_reward: `${DIAMONDS},30`,
      },
      {
        q_task_desp: say('Buy anything today', 'Купите сегодня что угодно'),
        q_reward: `${BEAD},3`,
        q_target_values: 60,
      },
    ].map((row, i) => ({ ...row, ...everyWeek, q_id: 2000 + 10 * day + i, q_open_day: day })),
  ),
);
rows(
  tables.q_inneract_week_sprint,
  dayRows(2100, Points.sprint).map(row => ({ ...row, q_day: row.q_open_day })),
);
// Ten floors: the six plain prizes, then the last four again at three times the amount. Floor 7
// brings 9000 hero experience.
rows(
  tables.q_inneract_week_sprint_draw,
  [...prizesOf(1), ...prizesOf(3).slice(2)].map((q_reward, i) => ({
    ...everyWeek,
    q_id: 2201 + i,
    q_floor: i + 1,
    q_reward,
  })),
);

// The function ignores the day, so all seven days ask for the first five chores at their lowest
// targets.
rows(
  tables.q_inneract_seven_bounty,
  dayRows(3100, Points.bounty, () => choresOf(1).slice(0, 5)),
);
// Hero experience, diamonds and beads, multiplied by the day: day 7 gives 21000, 350 and 14.
rows(
  tables.q_inneract_seven_bounty_reach,
  DAYS.map(q_day => ({
    ...everyWeek,
    q_id: 3200 + q_day,
    q_day,
    q_reward: prizesOf(q_day).slice(2, 5).join(';'),
  })),
);

rows(tables.q_inneract_week_fervour, dayRows(4100, Points.passion).map(typed));
export const PASSION_DRAWS = 3;
// Each round offers six prizes. The remainder moves the smallest to the end: round 1 has them
// doubled, round 2 tripled, and round 3 has 3 % 3 + 1 = 1, the plain ones.
rows(
  tables.q_inneract_week_fervour_draw,
  DAYS.slice(0, PASSION_DRAWS).flatMap(q_draw_cnt =>
    prizesOf((q_draw_cnt % PASSION_DRAWS) + 1).map((q_reward, i) => ({
      ...everyWeek,
      q_id: 4200 + 10 * q_draw_cnt + i,
      q_draw_cnt,
      q_reward,
      q_mission_type: 2,
    })),
  ),
);

/** Every month has the same rows. */
export const MONTH = 1;
const inMonth = <Row>(row: Row) => ({ ...row, q_month: MONTH });
// Leaves out the level chore. The goods go by the place after the removal, so summoning now takes
// the second.
rows(tables.q_month_act_day, taskRows(6100, choresOf(1).toSpliced(1, 1), Points.month).map(inMonth));
// Leaves out the login and takes the targets of day 7: level 40, 14 summons and 7 of each other
// deed.
rows(tables.q_month_act_month, taskRows(6200, choresOf(7).slice(1), Points.month).map(inMonth));
// The boxes start on days 1, 7, 13, 19 and 25. Their rewards are the last three prizes, diamonds
// and both kinds of beads, growing from one to five times.
rows(
  tables.q_month_act_reach,
  [40, 300, 600, 1200, 2000].map((q_target_values, i) =>
    inMonth({
      q_id: 6301 + i,
      q_version: VERSION,
      q_start: 6 * i + 1,
      q_target_values,
      q_reward: prizesOf(i + 1)
        .slice(3)
        .join(';'),
    }),
  ),
);

rows(q_prompt_def, [
  { q_id: 13002, q_text: say('This opens on day {0}.', 'Откроется в день {0}.') },
  { q_id: 13003, q_text: say('You need more: {0}.', 'Не хватает: {0}.') },
  { q_id: 13004, q_text: say('Pick a card first.', 'Сначала выберите карту.') },
  { q_id: 13005, q_text: say('No card is left.', 'Карт не осталось.') },
  { q_id: 13006, q_text: say('This opens in {0}.', 'Откроется через {0}.') },
]);

// Some texts end in a space because a value is put after them. In `{0/очко/очка/очков}` the number
// picks the Russian form, so the three must stay in this order.
texts({
  '814': ['3010,moon,0'],
  '1802': say('It opens at {0} points.', 'Нужно {0} {0/очко/очка/очков}.'),
  '1803': say('Left: ', 'Ещё '),
  '1804': say('Was ', 'Было '),
  '1805': say('Draw', 'Тянуть'),
  '1806': say(
    'New bounties are posted every day. Fill the bar to open the box of the day.',
    'Каждый день новая охота. Заполните шкалу и откройте сундук дня.',
  ),
  '202001': say(
    'Tasks bring month points, and points open the boxes.',
    'Задания дают очки месяца, а очки открывают сундуки.',
  ),
  '202002': say('Today', 'Сегодня'),
  '202003': say('This month', 'За месяц'),
  '202004': say('It opens at {0} month points.', 'Нужно {0} {0/очко/очка/очков} месяца.'),
  '202005': say('It can be reached in {0}', 'Станет доступен через {0}'),
  processreward: say('Reward on the way', 'Награда за прогресс'),
});
