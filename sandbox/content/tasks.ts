/*
 * Defines the tasks of the day and the week, the achievements and the chapters, with their
 * rewards. `goals` is the base: its first number is the kind of a goal, which weekly tasks,
 * achievements and chapter tasks store to say what they count. Daily tasks name a deed instead and
 * carry their own words. Tasks of the day and week bring points, and `boxes` builds the rewards
 * which those points open. Levels come from `levelOfFunction` while the module loads, so whatever
 * it looks up must be in place by then.
 */
import { q_officeactive } from '../../src/data/config/achieveProtoManager';
import { q_globalcfg } from '../../src/data/config/globalProto';
import { BEADS } from '../../src/data/config/holyLand/sacrificeProtoMgr';
import { q_tasktype_desc } from '../../src/data/config/modeTextTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import * as tables from '../../src/data/config/tasks/taskTables';
import { ActivityType } from '../../src/data/nodes/activities/activityKinds';
import { WORLD_BOSS_LEVEL } from './bosses';
import { rows } from './content';
import { levelOfFunction } from './functions';
import { BREAKTHROUGH_STONE, DIAMONDS, GOLD, HERO_EXPERIENCE, items } from './items';
import { say } from './say';
import { Ticket } from './summon';
import { texts } from './texts';
import { VOYAGE_LEVEL } from './voyage';

/** What tasks ask for: the kind of the goal, its words, and the function where it is done. */
export const goals = {
  level: [1, say('Reach level {0}', 'Достигните уровня {0}'), 110],
  heroes: [2, say('Have {0} heroes', 'Соберите {0} {0/героя/героев/героев}'), 101],
  heroLevel: [3, say('Raise a hero to level {0}', 'Поднимите героя до уровня {0}'), 132],
  summon: [4, say('Summons: {0}', 'Призовите {0} {0/героя/героев/героев}'), 101],
  arena: [5, say('Arena fights: {0}', 'Проведите {0} {0/бой/боя/боёв} на арене'), 155],
  boss: [6, say('Face {0} bosses of the campaign', 'Сразитесь с {0} {0/боссом/боссами/боссами} похода'), 110],
  copy: [7, say('Daily dungeon fights: {0}', 'Проведите {0} {0/бой/боя/боёв} на вылазках'), 149],
  hunt: [8, say('Treasure hunts: {0}', 'Поищите клад {0} {0/раз/раза/раз}'), 420],
  plunder: [
    9,
    say('Raid {0} ships on the voyage', 'Ограбьте {0} {0/корабль/корабля/кораблей} в плавании'),
    1604,
  ],
  stars: [10, say('Star maze fights: {0}', 'Проведите {0} {0/бой/боя/боёв} в звёздном лабиринте'), 1614],
  adventure: [11, say('Adventure fights: {0}', 'Проведите {0} {0/бой/боя/боёв} в приключении'), 1600],
  stage: [19, say('Pass stage {0}', 'Пройдите этап {0}'), 110],
  transcend: [80, say('Earn all stars of "{0}"', 'Соберите все звёзды главы «{0}»'), 1605],
} as const;
/**
 * Taken from the keys of `goals`, so a task can't name a goal that has no row. Deeds add what only
 * daily tasks count; those have no kind and can't be used in weekly tasks, achievements or
 * chapters.
 */
export type GoalName = keyof typeof goals;

/** What a player does that is counted. */
export type Deed = GoalName | 'login' | 'quickFight' | 'idleBox' | 'gold' | 'abyss' | 'worldBoss' | 'ferry';

// The kind serves as id, description and sort order at once. The third entry of a goal becomes its
// link: `level` gives "Panel_110".
rows(
  tables.q_tasktype,
  Object.values(goals).map(([q_id, , place]) => ({
    q_id,
    q_descrption: q_id,
    q_sort: q_id,
    q_link: `Panel_${place}`,
  })),
);
// The words lie in a second table under the same id, so both must be built from the same `goals`.
rows(
  q_tasktype_desc,
  Object.values(goals).map(([q_id, q_desc]) => ({ q_id, q_desc })),
);

// the day

/** What counts, how often, where "go" leads, the level at which it opens there, and what is to be done. */
export const dailyTasks: readonly (readonly [Deed, number, number, number, string])[] = [
  ['login', 1, -1, 1, say('Come into the game', 'Войдите в игру')],
  ['idleBox', 1, 53, 1, say('Empty the box on the road', 'Заберите добычу из сундука на дороге')],
  ['boss', 2, 52, 1, say('Face bosses of the campaign', 'Сразитесь с боссами похода')],
  ['summon', 1, 14, 1, say('Summon at the altar', 'Призовите героев')],
  [
    'gold',
    1,
    49,
    1,
    say('Take gold behind the "+" of your gold', 'Возьмите золото по кнопке «+» рядом с ним'),
  ],
  ['quickFight', 1, 47, levelOfFunction(126), say('Use a quick fight', 'Проведите быстрый бой')],
  ['copy', 2, 23, levelOfFunction(149), say('Fight in daily dungeons', 'Сразитесь на вылазках')],
  ['arena', 3, 43, levelOfFunction(155), say('Fight in the arena', 'Сразитесь на арене')],
  ['abyss', 1, 39, levelOfFunction(157), say('Fight in the abyss', 'Сразитесь в бездне')],
  ['worldBoss', 1, 24, WORLD_BOSS_LEVEL, say('Hit a world boss', 'Сразитесь с мировым боссом')],
  ['hunt', 1, 48, levelOfFunction(420), say('Hunt treasure', 'Поищите клад')],
  ['ferry', 1, 42, levelOfFunction(156), say('Send off a soul ferry', 'Отправьте паром душ')],
];
/**
 * The id of a task is this plus its place in `dailyTasks`. Rows don't store the deed;
 * dailyTasks[q_id - FIRST_DAILY] finds it again.
 */
export const FIRST_DAILY = 3101;

// Place decides the id, the order and the reward, gold and experience by turns. A task put in the
// middle therefore renumbers those behind it and swaps their rewards; adding at the end leaves the
// others alone.
rows(
  tables.q_daily_task,
  dailyTasks.map(([, q_task_param, q_uitype, q_need_minLv, q_task_name], i) => ({
    q_id: FIRST_DAILY + i,
    q_task_param,
    q_uitype,
    q_need_minLv,
    q_task_name,
    q_task_sort: i + 1,
    // A newcomer has five tasks, which are enough for all boxes.
    q_activeValue: 20,
    q_reward: i % 2 ? `${HERO_EXPERIENCE},200` : `${GOLD},2000`,
  })),
);

/** What the bard's tale adds to the last box of a day and of a week while it runs. */
export const boxOfTale = { key: 'last', goods: `${Ticket.high},3` } as const;
/**
 * Rewards grow with the place of the box and with `worth`. Supplies are looked up by points, not
 * by place, and each must end with ";" because the stones follow at once. The third box of the
 * day, at 60 points, holds 10 × 1 × 3 = 30 diamonds, one bead and 5 × 1 × 3 = 15 stones. Only the
 * last box names the extra goods of the activity.
 */
const boxes = (
  firstId: number,
  worth: number,
  points: readonly number[],
  supplies: Readonly<Record<number, string>> = {},
) =>
  points.map((q_activeValue, i) => ({
    q_id: firstId + i,
    q_activeValue,
    q_rewards: `${DIAMONDS},${10 * worth * (i + 1)};${supplies[q_activeValue] ?? ''}${BREAKTHROUGH_STONE},${5 * worth * (i + 1)}`,
    q_activity_rewards: i === points.length - 1 ? `${ActivityType.homer};${boxOfTale.key}` : '',
  }));
/**
 * The keys must be among the points of the boxes below; any other would be ignored without an
 * error.
 */
const supplies = { 40: `${Ticket.common},1;`, 60: `${BEADS},1;` };
// The last box needs 100 points, which is five tasks at 20 each.
rows(tables.q_daily_reward, boxes(3301, 1, [20, 40, 60, 80, 100], supplies));

// the week

const weeklyTasks: readonly (readonly [GoalName, times: number, level: number])[] = [
  ['summon', 10, 1],
  ['boss', 10, 1],
  ['copy', 10, levelOfFunction(149)],
  ['arena', 15, levelOfFunction(155)],
  ['hunt', 5, levelOfFunction(420)],
  ['plunder', 5, VOYAGE_LEVEL],
];
/**
 * As with the daily tasks, ids count on from here by place in the list.
 */
const FIRST_WEEKLY = 3401;

// Four of the six tasks, at 25 points each, open the last box at 100. At level 1 only two are
// open, which gives 50 points.
rows(
  tables.q_weekly_task,
  weeklyTasks.map(([goal, q_fianlValue, q_limteLv], i) => ({
    q_id: FIRST_WEEKLY + i,
    q_tasktype: goals[goal][0],
    q_fianlValue,
    q_limteLv,
    q_sort: i + 1,
    q_activeValue: 25,
    q_reward: `${GOLD},20000;${HERO_EXPERIENCE},8000`,
  })),
);
// With a worth of 5, the fourth box holds 10 × 5 × 4 = 200 diamonds and 5 × 5 × 4 = 100 stones.
rows(tables.q_weekly_reward, boxes(3501, 5, [25, 50, 75, 100]));

// achievements and chapters

type Task = readonly [goal: GoalName, value: number, god?: number];

/**
 * Several steps of one goal are separate entries. Ids follow the order, from 3601 on, so add new
 * ones at the end. Only the first names a god.
 */
const achievements: readonly Task[] = [
  ['stage', 20010, 1006],
  ['level', 10],
  ['level', 50],
  ['level', 200],
  ['heroes', 10],
  ['heroLevel', 100],
  ['summon', 50],
  ['arena', 30],
  ['plunder', 10],
  ['stars', 10],
  ['adventure', 10],
  ['transcend', 1],
  ['transcend', 2],
];

/**
 * The part that achievements and chapter tasks share. The value and the god are stored as text;
 * without a god the field is an empty string, not "undefined".
 */
const goalOf = ([goal, value, god]: Task) => ({
  q_activetype: goals[goal][0],
  q_value: String(value),
  q_reward_god: god ? String(god) : '',
});

// The god also decides q_reward_top, so an achievement that has one is marked as a top reward.
rows(
  q_officeactive,
  achievements.map((task, i) => ({
    q_id: 3601 + i,
    ...goalOf(task),
    q_reward: `${DIAMONDS},100`,
    q_reward_top: task[2] ? '1' : '0',
    q_active_show: '1',
  })),
);

/**
 * The order of the chapters gives their numbers, from 1, and with them the ids and rewards of
 * their tasks.
 */
const chapters: readonly (readonly [title: string, tasks: readonly Task[]])[] = [
  [
    say('Leaving home', 'В дорогу!'),
    [
      ['stage', 10003],
      ['heroes', 4],
      ['heroLevel', 5],
      ['level', 4],
    ],
  ],
  [
    say('A troop to be proud of', 'Отряд на славу'),
    [
      ['stage', 10010],
      ['heroes', 7],
      ['heroLevel', 20],
      ['summon', 5],
    ],
  ],
  [
    say('Into the wide world', 'В большой мир'),
    [
      ['stage', 20010],
      ['level', 20],
      ['arena', 1],
      ['copy', 1],
      ['hunt', 1],
    ],
  ],
];
/**
 * The chapter counts from 1 and the task from 0: the last task of chapter 2 is 3700 + 20 + 3 =
 * 3723. A chapter has room for ten tasks; an eleventh would take the first id of the next chapter.
 */
const chapterTask = (chapter: number, i: number) => 3700 + 10 * chapter + i;

// q_questid lists the ids of the tasks, for chapter 1 "3710,3711,3712,3713". It must use the same
// `chapterTask` as the rows below, or the chapter would point to tasks that don't exist. Stones
// grow with the square of the chapter: 5, 20, 45.
rows(
  tables.q_chaptertarget,
  chapters.map(([q_title, tasks], i) => ({
    q_id: i + 1,
    q_title,
    q_title_pic: `task_chapter${i + 1}`,
    q_questid: tasks.map((_, place) => chapterTask(i + 1, place)).join(),
    q_entrance_pic: `${BREAKTHROUGH_STONE},0`,
    q_reward: `${DIAMONDS},${100 * (i + 1)};${BREAKTHROUGH_STONE},${5 * (i + 1) ** 2};${Ticket.common},5`,
  })),
);
// The key here is `id`, without the prefix of the other tables. Each task of chapter 3 brings 2000
// × 3 = 6000 gold and 100 × 9 = 900 experience.
rows(
  tables.q_chaptertask,
  chapters.flatMap(([, tasks], i) =>
    tasks.map((task, place) => ({
      id: chapterTask(i + 1, place),
      q_chapter: i + 1,
      ...goalOf(task),
      q_reward: `${GOLD},${2000 * (i + 1)};${HERO_EXPERIENCE},${100 * (i + 1) ** 2}`,
    })),
  ),
);

// Points are items too, with negative ids. The brackets are needed, since a bare negative number
// can't be a key in an object literal.
items({
  [-13]: {
    name: say('Daily points', 'Очки дня'),
    icon: 'sun',
    quality: 3,
    about: say('They open the boxes of the day.', 'Открывают сундуки дня.'),
    use: say('Count until midnight.', 'Действуют до полуночи.'),
  },
  [-14]: {
    name: say('Weekly points', 'Очки недели'),
    icon: 'star',
    quality: 4,
    about: say('They open the boxes of the week.', 'Открывают сундуки недели.'),
    use: say('Count until the week ends.', 'Действуют до конца недели.'),
  },
});

rows(q_globalcfg, [{ q_id: '10103', q_val: '0' }]); // the hour at which a day begins
rows(q_prompt_def, [{ q_id: 80119, q_text: say('Your level is too low.', 'Ваш уровень слишком низкий.') }]);

// 2002 holds nothing but places for numbers, so it needs no translation and skips `say`.
texts({
  notrigger: say('not begun', 'не начато'),
  rolelvllack: say('level too low', 'мал уровень'),
  192: say('You have taken this already.', 'Это уже получено.'),
  256: say('This task is not done yet.', 'Задание ещё не выполнено.'),
  525: say('Opens at {0} points', 'Нужно очков: {0}'),
  538: say('New tasks in', 'Новые через'),
  2001: say('For all', 'За все задания'),
  2002: '{0}/{1}',
  102021: say('done', 'готово'),
  102022: say('claimed', 'получено'),
  102023: say('Unknown task', 'Неизвестное задание'),
});
