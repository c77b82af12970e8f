import { Period } from '../../../src/data/nodes/guildWar/gvgMatchModel';
import { DAY, HOUR, WEEK } from '../../../src/framework/utils/durations';
import { warTurns } from '../../content/guildWar';
import { button, timetable } from '../buttons';
import { FIRST_MONDAY, type World } from '../world';

// Where the week of the guild war stands. It begins on Monday. Times are milliseconds since 1970.

export interface Week {
  number: number;
  period: number;
  /** When the periods begin, and the last one ends. */
  turns: number[];
}

export function weekOf(world: World, now = world.now()): Week {
  const { number, begin } = world.period(7, FIRST_MONDAY, now);
  const turns = warTurns.map(([day, hour]) => begin + (day - 1) * DAY + hour * HOUR);
  const passed = turns.filter(time => time <= now).length;
  return { number, period: passed > Period.final ? Period.rest : passed, turns };
}

timetable('the guild war', world => {
  const { turns } = weekOf(world);
  return turns.find(time => time > world.now()) ?? turns[0] + WEEK;
});

button('The clock', 'A new week of the guild war', world =>
  world.moveClock(weekOf(world).turns[0] + WEEK - world.now()),
);
