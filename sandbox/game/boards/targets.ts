/*
 * Runs goals in three parts that open one after another, two days apart. A merging activity shows
 * the great reward of each part, and one further activity per part lists its tasks. Both build on
 * tasksOf, which derives the tasks from KINDS and reads from the tallies which have been taken.
 * Taking enough tasks of a part is what earns its great reward.
 */
import { ActivityType, WidgetType } from '../../../src/data/nodes/activities/activityKinds';
import { TARGETS_FUNCTION } from '../../content/boards';
import { DIAMONDS, GOLD } from '../../content/items';
import { BEAD, claim, RARE_BEAD, STONE } from '../activities/missions';
import { activity, dayOf, type Mission, tally } from '../activities/running';
import { endsIn, rewards, stateOf, text, widget } from '../activities/widgets';
import type { Turn } from '../handlers';
import { mostHeroes } from '../tasks/best';
import { forVeteranAtLast } from '../veteran';

const MERGE = 3160;
const DAYS_EACH = 2;
/** For the great reward of a part. */
const TASKS_NEEDED = 3;
const RANKINGS_FUNCTION = 131;
/** The title of each part, and the item that stands for it. */
const PARTS = [
  ['First steps', STONE],
  ['On the road', BEAD],
  ['The summit', RARE_BEAD],
] as const;
/** The sub tabs, with the goals of the first part; later parts ask for a multiple. */
const KINDS = [
  { tab: 'Growth', desc: 'Reach level {0}', goals: [10, 30, 90], done: ({ player }: Turn) => player.level },
  {
    tab: 'Heroes',
    desc: 'Have {0} heroes at the same time',
    goals: [5, 20],
    done: ({ player }: Turn) => mostHeroes(player),
  },
];

/**
 * Stops at day 6, so on any later day the last part still counts as today's.
 */
const today = (turn: Turn) => Math.min(dayOf(turn), PARTS.length * DAYS_EACH);
/**
 * Parts count from 0 and begin on days 1, 3 and 5.
 */
const firstDay = (part: number) => part * DAYS_EACH + 1;

/**
 * The goals grow with the part: the levels 10, 30 and 90 of the first become 30, 90 and 270 in the
 * third. What is done is cut to the goal, so it never shows more than is asked.
 */
const tasksOf = (turn: Turn, part: number) =>
  KINDS.flatMap(({ tab, desc, goals, done }, i) =>
    goals.map(base => {
      const goal = base * (part + 1);
      // The same name goes to claim and to the tally read below; it holds the part and the base,
      // which keeps equal goals of different parts apart.
      const name = `target ${part} ${tab} ${base}`;
      const isTaken = !!tally(turn, name).value;
      return {
        name,
        tab: i + 1,
        desc: desc.replace('{0}', String(goal)),
        goal,
        done: Math.min(done(turn), goal),
        isTaken,
      };
    }),
  );

function dayMission(turn: Turn, part: number): Mission {
  // Counts tasks whose reward has been taken; one that is merely done doesn't count yet.
  const [taken, goal] = [tasksOf(turn, part).filter(task => task.isTaken).length, TASKS_NEEDED];
  const name = `target reward ${part}`;
  const goods = `${PARTS[part][1]},10`;
  // The page shows the great reward of today's part only: no red point may wait for another.
  const isShown = firstDay(part) <= today(turn) && today(turn) < firstDay(part + 1);
  return {
    ...claim(turn, name, goods, isShown && taken >= goal),
    modelType: 2137,
    widgets: [
      text(1, `1,${PARTS[part][1]}`),
      text(2, taken, goal),
      endsIn(3, turn),
      rewards(4, goods),
      text(5, stateOf(taken >= goal, !!tally(turn, name).value)),
      text(6, `Finish ${goal} tasks of "${PARTS[part][0]}" for the great reward. Claimed: {0}`, taken),
      text(7, firstDay(part)),
      text(8, firstDay(part + 1) - 1),
    ],
  };
}

// Marks tasks and great rewards as taken without awarding anything. Parts that haven't begun stay
// untouched, as do tasks whose goal isn't reached, but the great reward of a begun part is marked
// however many tasks are done.
forVeteranAtLast(turn => {
  for (const [part] of PARTS.entries()) {
    if (today(turn) < firstDay(part)) continue;
    for (const { name, done, goal } of tasksOf(turn, part)) if (done >= goal) tally(turn, name).value = 1;
    tally(turn, `target reward ${part}`).value = 1;
  }
});

activity({
  id: MERGE,
  name: 'Goals',
  icon: 'star',
  funcIcon: 'star.png',
  type: ActivityType.targetMerge,
  panels: [TARGETS_FUNCTION],
  modelType: 1035,
  widgets: turn => [
    text(1, ''),
    text(3, PARTS.map(([title], i) => `${i + 1},${title}`).join(';')),
    text(4, '', today(turn)),
  ],
  missions: turn => PARTS.map((_, part) => dayMission(turn, part)),
});

for (const [part, [title]] of PARTS.entries()) {
  // Only the beginning is checked, so a part stays open for its tasks after the next one has
  // begun.
  const isLocked = (turn: Turn) => today(turn) < firstDay(part);
  // The ids follow the merging activity's own: 3161, 3162 and 3163.
  activity({
    id: MERGE + 1 + part,
    name: title,
    icon: 'star',
    type: ActivityType.targetMergeTask,
    sort: part + 1,
    modelType: 0,
    isLocked,
    widgets: () => [text(1, KINDS.map(({ tab }, i) => `${i + 1},${tab}`).join(';'))],
    missions: turn =>
      tasksOf(turn, part).map(({ name, tab, desc, goal, done, isTaken }) => {
        // The goal sets the reward, so later parts pay more: a goal of 90 gives 9000 gold and 90
        // diamonds.
        const goods = `${GOLD},${100 * goal};${DIAMONDS},${goal}`;
        return {
          ...claim(turn, name, goods, done >= goal && !isLocked(turn)),
          modelType: 2138,
          missionType: goal,
          widgets: [
            text(1, `${desc}({0}/${goal})`, done),
            rewards(2, goods),
            widget(3, WidgetType.button, stateOf(done >= goal, isTaken), '1_Go', '2_Claim', '3_Done'),
            text(4, RANKINGS_FUNCTION),
            text(5, tab),
          ],
        };
      }),
  });
}
