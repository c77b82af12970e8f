import { DAY, HOUR, WEEK } from '../../../src/framework/utils/durations';
import { peakHours } from '../../content/peakArena';
import { button, timetable } from '../buttons';
import type { World } from '../world';

// Where the week of the peak arena stands. Times are milliseconds since 1970.

export const PERIODS = 6;
/** Season 1 was the week that began then. A machine that has forgotten the date may be there still, or before it. */
const FIRST_SUNDAY = Date.UTC(2024, 3, 7) / DAY;

export interface Season {
  number: number;
  begins: number;
  /** 0 before the first, 7 after the last. */
  period: number;
  takesBets: boolean;
  /** How many periods have had their fights. */
  fought: number;
  /** The number of the last season that has ended. */
  lastOver: number;
}

const weekOf = (world: World) => world.period(7, FIRST_SUNDAY);

/** When that moment comes in each period of the week. */
const moments = (world: World, moment: keyof typeof peakHours) =>
  Array.from({ length: PERIODS }, (_, i) => weekOf(world).begin + (i + 1) * DAY + peakHours[moment] * HOUR);

export function seasonOf(world: World): Season {
  const passed = (moment: keyof typeof peakHours) =>
    moments(world, moment).filter(time => time <= world.now()).length;
  const number = Math.max(weekOf(world).number, 0) + 1;
  const isOver = passed('end') === PERIODS;
  return {
    number,
    begins: moments(world, 'start')[0],
    period: isOver ? PERIODS + 1 : passed('start'),
    lastOver: isOver ? number : number - 1,
    takesBets: passed('guess') > passed('fight'),
    fought: passed('fight'),
  };
}

timetable('the peak arena', world => {
  const changes = (['start', 'guess', 'fight', 'end'] as const).flatMap(moment => moments(world, moment));
  return Math.min(...changes.filter(time => time > world.now()), weekOf(world).end);
});

button('The clock', "Bets on the peak arena's final", world => {
  const { period, takesBets } = seasonOf(world);
  const wait = moments(world, 'guess')[PERIODS - 1] - world.now();
  if (period !== PERIODS || !takesBets) world.moveClock(wait > 0 ? wait : wait + WEEK);
});
