import { type Chore, DAYS, SevenDays, WEEK_LEVEL } from '../../content/innerActivities';
import { playerButton } from '../buttons';
import type { Turn } from '../handlers';
import { keep } from '../player';
import { deedsOf } from '../tasks/deeds';
import { forVeteran } from '../veteran';
import type { Round } from './running';

// Each player has one seven-day activity at a time. They take turns, week by week.

const ORDER = Object.entries({
  'the week target': SevenDays.week,
  'the sprint': SevenDays.sprint,
  'the bounty': SevenDays.bounty,
  'the lucky cards': SevenDays.passion,
  'the first week': SevenDays.target,
  'the server target': SevenDays.server,
});
/** The veteran, and whoever presses a button, is on the third day: some days are open, and some are not. */
const HEAD_START = 2;

const calendar = keep('sevenDays', () => ({ firstDay: 0, weeksSkipped: 0, joined: 0 }));

/** So many days are whole months, and whole weeks in which each activity has had its turn. */
const CYCLE = 210_000;

/**
 * Days since a player's first, from 0. That may be still to come, as the machine's clock is wrong at times: the day before
 * it is then the last of a cycle, so the days go on, and are the right ones again when the clock is.
 */
const daysSince = (first: number, today: number) => (today - first + CYCLE) % CYCLE;

/** Days since the player has first met the activities, from 0. */
export function daysAlong({ player, world }: Turn): number {
  const own = calendar(player);
  own.joined ||= world.day;
  return daysSince(own.joined, world.day);
}

export function weekOf({ player, world }: Turn): Round {
  const own = calendar(player);
  own.firstDay ||= world.day;
  const passed = daysSince(own.firstDay, world.day);
  const day = (passed % DAYS.length) + 1;
  const number = own.weeksSkipped + Math.floor(passed / DAYS.length) + 1;
  return { number, day, end: world.beginOf(world.day + DAYS.length - day + 1) };
}

const placeOf = (week: number) => (week - 1) % ORDER.length;

export const isWeekOf = (functionId: number) => (turn: Turn) =>
  turn.player.level >= WEEK_LEVEL && ORDER[placeOf(weekOf(turn).number)][1] === functionId;

/** How far the player has come with a chore: today, or ever. */
export function progressOf({ player, world }: Turn, { deed, target }: Chore, isToday = false): number {
  const { day, ever } = deedsOf(player, world);
  const known = { login: 1, level: player.level }[deed as string];
  return Math.min(known ?? (isToday ? day.deeds : ever)[deed] ?? 0, target);
}

forVeteran(({ player, world }) => {
  calendar(player).firstDay = calendar(player).joined = world.day - HEAD_START;
});

for (const [place, [name]] of ORDER.entries()) {
  playerButton('Seven days', `Begin ${name}`, turn => {
    let week = weekOf(turn).number + 1;
    while (placeOf(week) !== place) week++;
    Object.assign(calendar(turn.player), { weeksSkipped: week - 1, firstDay: turn.world.day - HEAD_START });
  });
}
