/*
 * Builds two activities that last a week, one with a part for each day and one with a part for
 * each of three stages, out of missions whose state lives in counts named after the week. Claiming
 * a task's reward adds points to such a count; in the first activity these points open boxes, in
 * the second they pay for cards. The whole is registered before its parts. Once the week is over,
 * the handler at the day's end claims what is left, parts first, and passes it on as leftovers.
 */
import { ActivityType } from '../../../src/data/nodes/activities/activityKinds';
import { numberPairs } from '../../../src/framework/utils/text';
import { ResWidgetParamsChangeMsg } from '../../../src/protocol/activities';
import {
  type Chore,
  choresOf,
  columnsOf,
  DAYS,
  DRAW_COST,
  isPoints,
  Points,
  prizesOf,
  SevenDays,
  TASK_POINTS,
} from '../../content/innerActivities';
import { DIAMONDS } from '../../content/items';
import { claim, RARE_BEAD, trade } from '../activities/missions';
import { type Activity, activity, lasting, type Mission, tally } from '../activities/running';
import { countdownTo, rewards, scene, stateButton, stateOf, text, type Widget } from '../activities/widgets';
import type { Turn } from '../handlers';
import { leftOver } from '../leftovers';
import { refuse } from '../refuse';
import { onDayOver } from '../tasks/deeds';
import { type Goods, give, sum } from '../wallet';
import { isWeekOf, progressOf, weekOf } from './calendar';

// The two seven-day activities that the server describes as widgets: each has a part for every day or stage.

const named = (turn: Turn, key: string) => lasting(`week ${weekOf(turn).number} ${key}`);
/**
 * The number of the week is part of the name, so a new week starts with fresh counts: in week 12
 * the key 'points' leads to 'week 12 points'.
 */
const count = (turn: Turn, key: string) => tally(turn, named(turn, key));
const countdown = (ctrlIndex: number, turn: Turn) => countdownTo(ctrlIndex, turn, weekOf(turn).end);

/** A chore that adds to the count `points`. Its fifth widget is the caller's. */
function chore(
  turn: Turn,
  key: string,
  one: Chore,
  points: string,
  columns: ReturnType<typeof columnsOf>,
  fifth: Widget,
): Mission {
  const isEarned = progressOf(turn, one) >= one.target;
  const reward = claim(turn, named(turn, key), columns.q_reward, isEarned);
  // Read once, before anything is taken: both the state of the button and the points in `take` go
  // by whether the reward was still open when this mission was built.
  const { isDue } = reward;
  // Earned but no longer due means that it was claimed already.
  const state = stateOf(isEarned, isEarned && !isDue);
  function take(handOver?: (goods: Goods) => void): void {
    reward.take(handOver);
    // The points go straight to the count, also when `handOver` collects the goods, so a claim
    // made at the week's end still helps to open boxes.
    if (isDue) count(turn, points).value += TASK_POINTS;
  }
  return {
    modelType: 0,
    isDue,
    widgets: [
      text(1, columns.q_task_desp),
      rewards(2, columns.q_reward),
      stateButton(3, state, 'Go', 'Claim', 'Claimed'),
      text(4, columns.q_goto),
      fifth,
    ],
    take,
    press: () => take(),
  };
}

const lists: Activity[] = [];

/** Adds one of the two, and then its parts. */
function list(added: Activity): void {
  // The order counts: at the end of the week the first running entry is taken for the whole and
  // those after it for its parts.
  lists.push(added);
  activity(added);
}

onDayOver(turn => {
  const [whole, ...parts] = lists.filter(one => one.runs?.(turn));
  // While the week lasts the player can still claim for himself, so nothing is swept up before its
  // end.
  if (!whole || weekOf(turn).end > turn.world.now()) return;
  // The missions are fetched inside the loop, one activity after another. Those of the whole are
  // thus built after the parts have added their points; built earlier, its boxes would be judged
  // by the old count. Bargains and cards have no `take` and are passed over.
  const left: Goods[] = [];
  // The points of the parts' tasks open boxes of the whole.
  for (const { missions } of [...parts, whole])
    for (const { take } of missions?.(turn) ?? []) take?.(goods => void left.push(goods));
  // Points have done their work in the counts and are no goods for a mail. `String` turns a pair
  // such as [5, 20] into '5,20'.
  const goods = sum(left).filter(([id]) => !isPoints(id));
  leftOver(turn.player, whole.name, goods.map(String));
});

const BOXES = [40, 160, 320, 480, 640];
const firstWeek = { panels: [SevenDays.target], modelType: 0, runs: isWeekOf(SevenDays.target), icon: 'sun' };

list({
  ...firstWeek,
  id: 2961,
  name: 'First week',
  type: ActivityType.sevenDayTarget,
  widgets: turn => [
    scene('firstWeek'),
    countdown(1, turn),
    text(2, count(turn, 'points').value, Math.max(...BOXES)),
  ],
  missions: turn =>
    BOXES.map((target, i) => {
      // The first box leaves out one entry at the head of its list of prizes, the fifth leaves out
      // five.
      const goods = prizesOf(i + 1).slice(i + 1);
      const isEarned = count(turn, 'points').value >= target;
      const box = claim(turn, named(turn, `box ${i}`), goods.join(';'), isEarned);
      const state = stateOf(isEarned, isEarned && !box.isDue);
      const widgets = [text(1, state), text(2, goods.map(one => `1,${one}`).join(';')), text(3, target)];
      return { ...box, modelType: 0, widgets };
    }),
});

function bargain(turn: Turn, day: number): Mission {
  // On day 3 this allows two purchases, each of 3 rare beads for 300 diamonds. The 720 in the
  // sixth widget is only shown; `trade` gets the lower price.
  const [limit, price, goods] = [2, `${DIAMONDS},${100 * day}`, `${RARE_BEAD},${day}`];
  const { left, press } = trade(turn, named(turn, `bargain ${day}`), price, goods, limit);
  const widgets = [
    text(1, 'The bargain of the day'),
    rewards(2, goods),
    stateButton(3, stateOf(true, left <= 0), '', 'Buy', 'Sold out'),
    text(4, 0),
    text(5, limit - left, limit),
    text(6, `${DIAMONDS},${240 * day}`),
    text(7, price),
  ];
  return { modelType: 0, missionType: 3, widgets, press };
}

for (const day of DAYS) {
  // While this holds, `missions` returns nothing, so tasks of days to come can be neither claimed
  // nor swept up.
  const isLocked = (turn: Turn) => day > weekOf(turn).day;
  list({
    ...firstWeek,
    id: 2961 + day,
    name: `Day ${day}`,
    type: ActivityType.sevenDayTargetDay,
    sort: day,
    isLocked,
    // The remainder keeps the index between 0 and 5: day 5 takes the last of six entries, day 6
    // the first.
    widgets: () => [
      text(0, numberPairs(prizesOf(1)[day % 6])[0][0]),
      text(1, '1,Growth;2,Battles;3,Bargain'),
    ],
    missions(turn) {
      if (isLocked(turn)) return [];
      // The place `i` is part of the name of the claim, so another order of the chores would tie
      // old claims to other tasks. It also picks the tab: the first three go under 1, the rest
      // under 2.
      const tasks = choresOf(day).map((one, i) => ({
        ...chore(
          turn,
          `${day} ${i}`,
          one,
          'points',
          columnsOf(one, i),
          text(5, progressOf(turn, one), one.target),
        ),
        missionType: i < 3 ? 1 : 2,
      }));
      return [...tasks, bargain(turn, day)];
    },
  });
}

const STAGES = ['Spring', 'Summer', 'Autumn'];
/**
 * These numbers serve twice, as the places of the cards and as the numbers of the prizes, both
 * counted from 1.
 */
const SLOTS = [1, 2, 3, 4, 5, 6];
const START = 6;
const serverTarget = { panels: [SevenDays.server], modelType: 0, runs: isWeekOf(SevenDays.server) };

/** The cards of a stage. What is won is kept as the slot and the prize of each pick, in their order. */
function deal(turn: Turn, stage: number): Mission {
  const [points, picks, faceDown] = ['points', 'picks', 'face down'].map(key =>
    count(turn, `${key} ${stage}`),
  );
  const pickOf = (n: number) => [count(turn, `slot ${stage} ${n}`), count(turn, `prize ${stage} ${n}`)];
  const won = SLOTS.slice(0, picks.value).map(n => pickOf(n).map(one => one.value));
  // Leaves the places and the prizes that no pick has used. After the picks [4, 1] and [2, 5] the
  // places 1, 3, 5 and 6 and the prizes 2, 3, 4 and 6 remain.
  const [slots, prizes] = [0, 1].map(side => SLOTS.filter(one => !won.some(pair => pair[side] === one)));
  const pool = prizesOf(stage);
  return {
    modelType: 0,
    widgets: [
      text(1, `1,${Points.stages[stage - 1]},${DRAW_COST}`),
      text(2, '{0}', points.value),
      text(3, ...pool.map((prize, i) => `${i + 1},${prize}`)),
      text(START, 'Draw'),
      text(9, '{0}', won.join(';')),
      text(10, '{0}', faceDown.value),
      text(11, '{0}', slots.map((slot, i) => `${slot},${prizes[i]}`).join(';')),
    ],
    // A card takes two presses. The first pays and lays the cards face down, the second names a
    // free place and turns it up. The mark is kept as a count, so a paid draw waits for its pick,
    // and no second one can be paid for until then.
    press({ ctrlIndex, aParamStr }) {
      if (ctrlIndex === START && !faceDown.value && slots.length && points.value >= DRAW_COST) {
        points.value -= DRAW_COST;
        faceDown.value = 1;
      } else if (faceDown.value && slots.includes(Number(aParamStr))) {
        // Raised first, because picks are numbered from 1, just as `won` reads them back.
        const [slot, prize] = pickOf(++picks.value);
        slot.value = Number(aParamStr);
        // The roll is among the prizes that are left, whatever place was named, so no prize of the
        // stage comes twice.
        prize.value = prizes[turn.world.roll(prizes.length)];
        faceDown.value = 0;
        give(turn, pool[prize.value - 1], { shownBy: ResWidgetParamsChangeMsg });
      } else refuse(turn);
    },
  };
}

list({
  ...serverTarget,
  id: 2971,
  name: 'Great goal',
  icon: 'cup',
  type: ActivityType.serverTargetMerge,
  widgets: turn => [countdown(2, turn), text(3, STAGES.map((name, i) => `${i + 1},${name}`).join(';'))],
  missions: turn => STAGES.map((_, i) => deal(turn, i + 1)),
});

for (const [i, name] of STAGES.entries()) {
  const stage = i + 1;
  // The stages open on days 1, 3 and 5.
  const isLocked = (turn: Turn) => 2 * i + 1 > weekOf(turn).day;
  list({
    ...serverTarget,
    id: 2971 + stage,
    name,
    icon: ['leaf', 'sun', 'apple'][i],
    type: ActivityType.serverTargetMergeTask,
    sort: stage,
    isLocked,
    widgets: () => [scene(name), text(1, '1,First steps;2,Further on')],
    // An open stage shows the chores of two days at once: the third, with `i` at 2, those of days
    // 5 and 6.
    missions: turn =>
      (isLocked(turn) ? [] : [1, 2]).flatMap(subTag =>
        choresOf(2 * i + subTag).map((one, k) => {
          const columns = columnsOf(one, k, Points.stages[i]);
          // The fifth widget holds the tab here, so the progress is put into the text, as in
          // (2/5).
          columns.q_task_desp += ` (${progressOf(turn, one)}/${one.target})`;
          return chore(turn, `${stage} ${subTag} ${k}`, one, `points ${stage}`, columns, text(5, subTag));
        }),
      ),
  });
}
