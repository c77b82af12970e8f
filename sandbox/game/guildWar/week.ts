import { Period } from '../../../src/data/nodes/guildWar/gvgMatchModel';
import { DAY, HOUR, WEEK } from '../../../src/framework/utils/durations';
import { warTurns } from '../../content/guildWar';
import { button, timetable } from '../buttons';
import type { World } from '../world';

// Where the week of the guild war stands. It begins on Monday. Times are milliseconds since 1970.

export interface Week {
  number: number;
  period: number;
  /** When the periods begin, and the last one ends. */
  turns: number[];
}

export function weekAt(now: number): Week {
  const date = new Date(now - DAY);
  const sunday = date.setHours(0, 0, 0, 0) - date.getDay() * DAY;
  const turns = warTurns.map(([day, hour]) => sunday + day * DAY + hour * HOUR);
  const passed = turns.filter(time => time <= now).length;
  return { number: Math.round(sunday / WEEK), period: passed > Period.final ? Period.rest : passed, turns };
}

export const weekOf = (world: World): Week => weekAt(world.now());

timetable('the guild war', world => {
  const { turns } = weekOf(world);
  return turns.find(time => time > world.now()) ?? turns[0] + WEEK;
});

button('The clock', 'A new week of the guild war', world =>
  world.moveClock(weekOf(world).turns[0] + WEEK - world.now()),
);
