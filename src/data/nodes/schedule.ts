import { weekBegin } from '../../framework/utils/calendar';
import { DAY_SECONDS, SECOND, WEEK_SECONDS } from '../../framework/utils/durations';
import { GameUtils } from '../../framework/utils/gameUtils';
import { clock as deviceClock } from '../../platform/clock';

// The weekly timetables of the camp war, the guild war and the peak arena. All times are seconds of the server's clock.

/** An event's own time, which runs on from the last that the server told, and the week in which it stands. */
export class WeekClock {
  /** The device's seconds minus the event's. */
  diffTime?: number;

  /** A week lasts until `runBegins` seconds after its end: a run that goes over Sunday midnight stays in its week. */
  constructor(private readonly runBegins: () => number = () => 0) {}

  /** Takes the server's time, not yet shifted. */
  set(serverUnix: number): void {
    this.diffTime = deviceSeconds() - GameUtils.timeToSrvZone(serverUnix);
  }

  reset(): void {
    this.diffTime = undefined;
  }

  get now(): number {
    if (this.diffTime === undefined) return GameUtils.timeToSrvZone(GameUtils.ServerUnix);
    return deviceSeconds() - this.diffTime;
  }

  /** Sunday 00:00 of the week. */
  get currOriginTime(): number {
    return weekBegin((this.now - this.runBegins()) * SECOND) / SECOND;
  }
  get prevOriginTime(): number {
    return this.currOriginTime - WEEK_SECONDS;
  }
  get nextOriginTime(): number {
    return this.currOriginTime + WEEK_SECONDS;
  }
}

const deviceSeconds = () => Math.floor(deviceClock.wallTime() / 1000);

/** A time of the week. Day 0 is Sunday. */
export class ScheduleTime {
  /** Seconds from the week's origin. */
  readonly offset: number;
  desc?: string;

  constructor(
    readonly day: number,
    readonly hour: number,
    readonly minute: number,
    readonly second = 0,
  ) {
    this.offset = DAY_SECONDS * day + 3600 * hour + 60 * minute + second;
  }

  /** Reads "day,hour,minute,second". */
  static fromString(text: string): ScheduleTime {
    return ScheduleTime.fromArray(text.split(','));
  }

  static fromArray(parts: readonly (string | number)[]): ScheduleTime {
    const [day, hour, minute, second] = parts.map(Number);
    return new ScheduleTime(day, hour, minute, second);
  }

  get timeStr(): string {
    return this.desc ?? '';
  }

  /** When it is in an event's current week. */
  toUnix(clock: WeekClock): number {
    return clock.currOriginTime + this.offset;
  }
}

export interface ScheduleEntry {
  readonly id: number;
  readonly startTime: ScheduleTime;
  readonly endTime: ScheduleTime;
}

export interface TimeWindow {
  readonly start: number;
  readonly end: number;
}

interface TimetableRow {
  readonly q_id: number;
  readonly q_startTime: string;
  readonly q_endTime: string;
}

/** What every event's entry has. */
export const scheduleEntry = (row: TimetableRow): ScheduleEntry => ({
  id: row.q_id,
  startTime: ScheduleTime.fromString(row.q_startTime),
  endTime: ScheduleTime.fromString(row.q_endTime),
});

/** A period of a camp war or a peak arena whose first period has begun at `runStart`. */
export function periodWindow(entry: ScheduleEntry, first: ScheduleEntry, runStart: number): TimeWindow {
  const origin = runStart - first.startTime.offset;
  return { start: origin + entry.startTime.offset, end: origin + entry.endTime.offset };
}

export const secondsLeft = ({ end }: TimeWindow, clock: WeekClock): number => Math.max(0, end - clock.now);

const CAMP_PERIODS = 3;
const GUILD_PERIODS = 5;

/** A camp war's match. It begins when the server says (not shifted; 0 if it doesn't), else by the timetable. */
export function campMatchWindow(
  list: readonly ScheduleEntry[],
  clock: WeekClock,
  toldStart: number,
): TimeWindow {
  const [first] = list;
  const start = toldStart > 0 ? GameUtils.timeToSrvZone(toldStart) : first.startTime.toUnix(clock);
  return { start, end: periodWindow(list[CAMP_PERIODS - 1], first, start).end };
}

/** Nothing while a match runs and the period is unknown: the window then stays as it was. */
export function campPeriodWindow(
  list: readonly ScheduleEntry[],
  clock: WeekClock,
  period: number,
  match: TimeWindow,
): TimeWindow | undefined {
  const entry = list.find(({ id }) => id === period);
  if (entry) return periodWindow(entry, list[0], match.start);
  if (clock.now < match.start) return { start: 0, end: match.start };
  return clock.now >= match.end ? { start: match.end, end: Number.MAX_VALUE } : undefined;
}

export function peakPeriodWindow(
  list: readonly ScheduleEntry[],
  clock: WeekClock,
  period: number,
  season: TimeWindow,
): TimeWindow {
  const entry = list.find(({ id }) => id === period);
  if (entry) return periodWindow(entry, list[0], season.start);
  return period === 0
    ? { start: clock.currOriginTime, end: season.start }
    : { start: season.end, end: clock.nextOriginTime };
}

/** Nothing while a match runs and the period is unknown. */
export function guildPeriodWindow(
  list: readonly ScheduleEntry[],
  clock: WeekClock,
  period: number,
): TimeWindow | undefined {
  const entry = list.find(({ id }) => id === period);
  if (entry) return { start: entry.startTime.toUnix(clock), end: entry.endTime.toUnix(clock) };
  const begins = list[0].startTime.toUnix(clock);
  const ends = list[GUILD_PERIODS - 1].endTime.toUnix(clock);
  if (clock.now < begins) return { start: ends - WEEK_SECONDS, end: begins };
  return clock.now >= ends ? { start: ends, end: begins + WEEK_SECONDS } : undefined;
}

/** When a period has run out, the server is asked for the next one a few times, with pauses. */
export class NextPeriodRetries {
  private left = 0;
  private waited = 0;

  constructor(
    private readonly retries = 5,
    private readonly delay = 4,
  ) {
    this.reset();
  }

  /** The server has reported a new period. */
  reset(): void {
    this.left = this.retries;
    this.waited = this.delay / 2;
  }

  /** To be called each second. True when it is time to ask. */
  tick(countdown: number): boolean {
    if (countdown > 0 || ++this.waited < this.delay || this.left === 0) return false;
    this.left--;
    this.waited = 0;
    return true;
  }
}
