/*
 * Declares the inner activities: four that last a week and one that follows months of thirty days.
 * Each builds its missions from table rows and a ledger, whose name holds the number of the round,
 * so a new round gets counts of its own. The points in a ledger open rewards or, in two of the
 * activities, pay for draws in `press`. At the end of a day the counts of earlier rounds are
 * dropped by reading those names, so their form must not change on one side alone.
 */
import * as tables from '../../../src/data/config/activities/innerActivityTables';
import { InnerActivityId, InnerWidgetType } from '../../../src/data/nodes/activities/innerActivityInfo';
import { ResWidgetParamsChangeMsg } from '../../../src/protocol/activities';
import { BOUNTY_MAX, DRAW_COST, MONTH, PASSION_DRAWS, SevenDays } from '../../content/innerActivities';
import { FIRST_LEVEL, forget, lasting, tally } from '../activities/running';
import type { Turn } from '../handlers';
import { onPurchase } from '../recharge';
import { refuse } from '../refuse';
import { onDayOver } from '../tasks/deeds';
import { give } from '../wallet';
import { daysAlong, isWeekOf, weekOf } from './calendar';
import { ledger, midnight } from './ledger';
import { counter, innerActivity, innerState } from './running';

// The inner activities of the weeks, and that of the month.

const weekly = (id: number, functionId: number) => ({
  id,
  functionId,
  runs: isWeekOf(functionId),
  round: weekOf,
});
/**
 * Serves the three activities whose points last the whole week; the bounty makes a ledger for each
 * day instead.
 */
function thisWeek(turn: Turn) {
  const { day, number, end } = weekOf(turn);
  return { day, ...ledger(turn, `week ${number}`, end) };
}

innerActivity({
  ...weekly(InnerActivityId.weekTarget, SevenDays.week),
  // A row's day need only be reached, so tasks of earlier days stay open. The rewards look at the
  // points alone, whatever the day.
  missions(turn) {
    const { day, points, pointsMission, task, reward } = thisWeek(turn);
    return [
      pointsMission(),
      ...tables.q_inneract_seven_target
        .values()
        .map(row => task(row.q_mission_type, row, row.q_open_day <= day)),
      ...tables.q_inneract_seven_target_reach
        .values()
        .map(row => reward(row.q_mission_type, row.q_id, row.q_reward, points.value >= row.q_target_values)),
    ];
  },
});

const Sprint = { login: 1, task: 2, draw: 3 } as const;
const lastPurchase = (turn: Turn) => tally(turn, lasting('day of the last purchase'));

// Only the latest day is kept, which is enough to tell whether something was bought today. The
// name begins with 'day', so the clean-up at the end of the file leaves it alone.
onPurchase(turn => {
  lastPurchase(turn).value = turn.world.day;
});

innerActivity({
  ...weekly(InnerActivityId.sprint, SevenDays.sprint),
  missions(turn) {
    const { day, count, pointsMission, task, reward } = thisWeek(turn);
    // A login reward can be had on its own day only, unlike the tasks, which stay open after
    // theirs. A row with `q_target_values` also asks for a purchase made today, and its reward
    // lasts until midnight.
    const hasPaid = lastPurchase(turn).value === turn.world.day;
    return [
      pointsMission(),
      ...tables.q_inneract_week_sprint_login.values().map(row => ({
        ...reward(
          Sprint.login,
          row.q_id,
          row.q_reward,
          row.q_open_day === day && (hasPaid || !row.q_target_values),
        ),
        // A present is for those who take it.
        until: row.q_target_values ? midnight(turn) : undefined,
      })),
      ...tables.q_inneract_week_sprint.values().map(row => task(Sprint.task, row, row.q_open_day <= day)),
      ...tables.q_inneract_week_sprint_draw.values().map(({ q_id }) => ({
        type: Sprint.draw,
        id: q_id,
        widget: { type: InnerWidgetType.button, state: innerState(false, !!count(q_id).value) },
      })),
    ];
  },
  // The prize is rolled here and does not depend on which button was pressed, since `mId` is not
  // read.
  press(turn, { missionType }) {
    const { count, points } = thisWeek(turn);
    // A count above zero marks a row as drawn. Each prize thus comes once a week, and when none is
    // left the press is refused before any points are spent.
    const left = tables.q_inneract_week_sprint_draw.values().filter(row => !count(row.q_id).value);
    if (missionType !== Sprint.draw || !left.length || points.value < DRAW_COST) return refuse(turn);
    const prize = left[turn.world.roll(left.length)];
    points.value -= DRAW_COST;
    count(prize.q_id).value = 1;
    give(turn, prize.q_reward, { shownBy: ResWidgetParamsChangeMsg });
  },
});

const Bounty = { task: 1, box: 2 } as const;

innerActivity({
  ...weekly(InnerActivityId.bounty, SevenDays.bounty),
  missions(turn) {
    const { day, number } = weekOf(turn);
    // With the day in the name the points start again every day. The week must stay the second
    // word, where the clean-up reads it: 'bounty 12 3' is day 3 of week 12.
    const { points, pointsMission, task, reward } = ledger(turn, `bounty ${number} ${day}`, midnight(turn));
    // The table may have no row for this day; the optional access below keeps the list from
    // failing then.
    const box = tables.q_inneract_seven_bounty_reach.values().find(row => row.q_day === day);
    return [
      pointsMission(),
      reward(Bounty.box, 0, box?.q_reward ?? '', points.value >= BOUNTY_MAX),
      ...tables.q_inneract_seven_bounty
        .values()
        .map(row => task(Bounty.task, row, row.q_open_day === day, true)),
    ];
  },
});

const Passion = { pick: 2, draws: 1001, board: 1002 } as const;

innerActivity({
  ...weekly(InnerActivityId.passion, SevenDays.passion),
  missions(turn) {
    const { day, count, pointsMission, task } = thisWeek(turn);
    // The prize and the place of the last pick, shown until the next paid draw sets `won` back to
    // 0.
    const params = count('won').value ? [count('won').value, count('slot').value] : [];
    return [
      pointsMission(),
      counter(Passion.draws, count('draws').value),
      counter(Passion.board, count('face down').value),
      { type: Passion.pick, id: 0, widget: { type: InnerWidgetType.text, params } },
      ...tables.q_inneract_week_fervour
        .values()
        .map(row => task(row.q_mission_type, row, row.q_open_day <= day)),
    ];
  },
  // A draw takes two requests: the board is paid for and laid face down, then a pick turns up the
  // prize. The mark in the ledger joins the two, so a pick without payment is refused, and so is a
  // second payment before the pick.
  press(turn, { missionType, mId: slot }) {
    const { count, points } = thisWeek(turn);
    const [faceDown, draws, won] = ['face down', 'draws', 'won'].map(count);
    if (missionType === Passion.board && !faceDown.value && points.value >= DRAW_COST) {
      points.value -= DRAW_COST;
      faceDown.value = 1;
      won.value = 0;
    } else if (missionType === Passion.pick && faceDown.value) {
      const place = draws.value % PASSION_DRAWS || PASSION_DRAWS;
      const pool = tables.q_inneract_week_fervour_draw.values().filter(row => row.q_draw_cnt === place);
      const prize = pool[turn.world.roll(pool.length)];
      faceDown.value = 0;
      draws.value++;
      won.value = prize.q_id;
      // Kept for showing the card where the player picked it; the roll above has not looked at it.
      count('slot').value = slot;
      give(turn, prize.q_reward, { shownBy: ResWidgetParamsChangeMsg });
    } else refuse(turn);
  },
});

const MONTH_DAYS = 30;
const MONTH_FUNCTION = 3010;
const Month = { dayTask: 1, monthTask: 2, box: 3 } as const;
/**
 * Months are counted from 0 and their days from 1: 64 days along is month 2, day 5.
 */
const monthOf = (turn: Turn) => Math.floor(daysAlong(turn) / MONTH_DAYS);
const dayOfMonth = (turn: Turn) => (daysAlong(turn) % MONTH_DAYS) + 1;
/**
 * The beginning of the day after the last one. On day 5 that is 26 days ahead, on day 30 it is the
 * next day.
 */
const endOfMonth = (turn: Turn) => turn.world.beginOf(turn.world.day + MONTH_DAYS - dayOfMonth(turn) + 1);

innerActivity({
  id: InnerActivityId.monthTarget,
  functionId: MONTH_FUNCTION,
  // No week is asked for here: from this level on the activity runs without a pause, one month
  // after another.
  runs: turn => turn.player.level >= FIRST_LEVEL,
  round: turn => ({ number: MONTH, day: dayOfMonth(turn), end: endOfMonth(turn) }),
  missions(turn) {
    // The end is worked out from `world.day` and lies after that day. `isOver` can therefore hold
    // only if `now()` is ahead of the day of the turn; then the boxes no longer wait for their
    // `q_start`.
    const { points, pointsMission, task, reward } = ledger(turn, `month ${monthOf(turn)}`, endOfMonth(turn));
    // Who was away when a box opened gets it by mail.
    const isOver = endOfMonth(turn) <= turn.world.now();
    return [
      pointsMission(),
      ...tables.q_month_act_day.values().map(row => task(Month.dayTask, row, true, true)),
      ...tables.q_month_act_month.values().map(row => task(Month.monthTask, row, true)),
      ...tables.q_month_act_reach
        .values()
        .map(row =>
          reward(
            Month.box,
            row.q_id,
            row.q_reward,
            (row.q_start <= dayOfMonth(turn) || isOver) && points.value >= row.q_target_values,
          ),
        ),
    ];
  },
});

// Nobody asks for earlier rounds any more, and a record that kept them all would grow until its player is locked out.
onDayOver(turn => {
  // In month 2, 'month 1 points' goes and 'month 2 points' stays. The counts of the week targets
  // begin with 'week' too and are dropped by the same rule. Names with other first words are kept.
  forget(turn, name => {
    const [kind, number] = name.split(' ');
    if (kind === 'month') return Number(number) < monthOf(turn);
    return (kind === 'week' || kind === 'bounty') && Number(number) < weekOf(turn).number;
  });
});
