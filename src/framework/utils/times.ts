import { clock } from '../../platform/clock';
import { cfg } from '../cfg';
import { services } from '../services';
import { ownClock, weekBegin } from './calendar';
import { DAY, DAY_SECONDS, HOUR, HOUR_SECONDS, MINUTE, SECOND, WEEK } from './durations';
import { GameUtils } from './gameUtils';
import { lang, langList } from './lang';
import { fillZero, split, toNumber } from './text';

/** Times as texts. Durations are in seconds and moments in milliseconds, unless a name says otherwise. */

type Moment = number | bigint;

const MONTH = 30 * DAY_SECONDS;

/** Places in the list of unit words. */
export const TimeUnit = { month: 1, day: 2, hour: 3, minute: 4, second: 5, dayOfMonth: 6 } as const;

export function getTimeUnit(index: number): string {
  return langList('timeUnit')[index] ?? '';
}

// durations

/** A countdown: "00:59", "01:00:00", "1d01:01:01". */
export function secondToTimeStr(seconds: number, alwaysHours = false): string {
  const whole = Math.floor(seconds);
  if (!(whole > 0)) return alwaysHours ? '00:00:00' : '00:00';
  const minutes = clockFields(Math.floor((whole % HOUR_SECONDS) / 60), whole % 60);
  return whole < HOUR_SECONDS && !alwaysHours ? minutes : `${daysAndHours(whole)}:${minutes}`;
}

/** A duration that always shows its hours: "00:05:30", or "00:05" without seconds. */
export function toDateTime(seconds: number, withSeconds = true): string {
  const whole = Math.max(Math.floor(seconds) || 0, 0);
  const minutes = `${daysAndHours(whole)}:${fillZero(Math.floor((whole % HOUR_SECONDS) / 60))}`;
  return withSeconds ? `${minutes}:${fillZero(whole % 60)}` : minutes;
}

export function millisecondToTimeStr(milliseconds: Moment, alwaysHours = false): string {
  return secondToTimeStr(Number(milliseconds) / 1000, alwaysHours);
}

/** A duration in one unit, such as "3" with the word for hours; null when nothing is left. */
export function getTime(seconds: number, roundUp = true): string | null {
  const whole = Math.floor(seconds);
  if (!(whole > 0)) return null;
  const round = roundUp ? Math.ceil : Math.floor;
  if (whole > DAY_SECONDS) return round(whole / DAY_SECONDS) + getTimeUnit(TimeUnit.day);
  if (whole > HOUR_SECONDS) return round(whole / HOUR_SECONDS) + getTimeUnit(TimeUnit.hour);
  return round(whole / 60) + getTimeUnit(TimeUnit.minute);
}

const clockFields = (...fields: number[]) => fields.map(field => fillZero(field)).join(':');

function daysAndHours(seconds: number): string {
  const hours = fillZero(Math.floor(seconds / HOUR_SECONDS) % 24);
  if (seconds < DAY_SECONDS) return hours;
  return (
    Math.floor(seconds / DAY_SECONDS) +
    (services.config.IS_CN_TW ? getTimeUnit(TimeUnit.day) : lang('dayMark')) +
    hours
  );
}

// how long ago, by the server's clock

/** "5 minutes ago", up to months. */
export function timeAgo(time: Moment): string {
  const ago = (services.config.IS_CN_TW ? '' : ' ') + lang('14');
  const seconds = secondsSince(time);
  if (seconds < HOUR_SECONDS) return minutesOf(seconds) + ago;
  if (seconds < DAY_SECONDS) return counted(seconds / HOUR_SECONDS, TimeUnit.hour) + ago;
  if (seconds < MONTH) return counted(seconds / DAY_SECONDS, TimeUnit.day) + ago;
  return counted(seconds / MONTH, TimeUnit.month) + ago;
}

/** Seconds after which `getBeforeTime` counts no further. */
const LONGEST_AGO = 1000310;

/** "5 minutes", up to a few days. */
export function getBeforeTime(time: Moment): string {
  const seconds = secondsSince(time);
  if (seconds < 60) return counted(1, TimeUnit.second);
  if (seconds < HOUR_SECONDS) return minutesOf(seconds);
  if (seconds < DAY_SECONDS) return counted(seconds / HOUR_SECONDS, TimeUnit.hour);
  const longest = services.globalValue(LONGEST_AGO);
  return counted(
    Math.min(seconds / DAY_SECONDS, longest === undefined ? 3 : toNumber(longest) / DAY_SECONDS),
    TimeUnit.day,
  );
}

/** How long until a moment. */
export function timeAfter(time: Moment): string {
  return toDateTime((Number(time) - GameUtils.ServerTime) / 1000);
}

const secondsSince = (time: Moment) => Math.floor((GameUtils.ServerTime - Number(time)) / 1000);
const counted = (count: number, unit: number) => `${Math.floor(count)} ${getTimeUnit(unit).trimStart()}`;
const minutesOf = (seconds: number) => counted(Math.max(seconds / 60, 1), TimeUnit.minute);

// dates, by the player's own clock unless another `read` is given

const dates = [new Date(), new Date(), new Date()] as const;
const dateAt = (index: 0 | 1 | 2, time: Moment) => {
  dates[index].setTime(Number(time));
  return dates[index];
};

/** Three dates for use at once: each holds its time only until the next call of the same function. */
export const getDate1 = (time: Moment = clock.wallTime()): Date => dateAt(0, time);
export const getDate2 = (time: Moment): Date => dateAt(1, time);
export const getDate3 = (time: Moment): Date => dateAt(2, time);

/** "08/15 09:30", or with the words for month and day in place of a separator. */
export function Date2String(time: Moment, separator?: string): string {
  const { month, day } = ownClock(Number(time));
  const monthAndDay = separator
    ? dayOfYear(time, separator)
    : fillZero(month) + getTimeUnit(TimeUnit.month) + fillZero(day) + getTimeUnit(TimeUnit.dayOfMonth);
  return `${monthAndDay} ${timeOfDay(time)}`;
}

/** "08-15", or as the player's language writes it. */
export function dayOfYear(time: Moment, separator = '-'): string {
  const { month, day } = ownClock(Number(time));
  return lang('dayOfYear', fillZero(month), fillZero(day), separator);
}

/** "2024-08-15", or as the player's language writes it. */
export function timestampFormat(time: Moment, read = ownClock): string {
  const { year, month, day } = read(Number(time));
  return lang('date', year, fillZero(month), fillZero(day));
}

/** "09:30:00" */
export function formatTimes(time: Moment, read = ownClock): string {
  const { hours, minutes, seconds } = read(Number(time));
  return clockFields(hours, minutes, seconds);
}

/** "09:30" */
export function timeOfDay(time: Moment): string {
  const { hours, minutes } = ownClock(Number(time));
  return clockFields(hours, minutes);
}

/** The words for today, yesterday and the day before. */
export function getTimeUnit2(daysAgo: 0 | 1 | 2): string {
  return new Intl.RelativeTimeFormat(languageTag(), { numeric: 'auto' }).format(-daysAgo, 'day');
}

function languageTag(): string {
  const { language = 'en' } = cfg;
  const tags: Record<string, string> = { cn: 'zh-CN', tw: 'zh-TW', tw2: 'zh-TW', idn: 'id', vn: 'vi' };
  return tags[language] ?? language;
}

/** How long an item of the shop lasts: 7 days, 30 days, for ever. */
export function getTimeLimit(term: 0 | 1 | 2): string {
  return langList('timeLimit')[term] ?? '';
}

// weekly periods: "weekday,hour,minute,second;weekday,hour,minute,second|...", start and end, 1 Monday to 7 Sunday

/** Whether the server's clock is inside one of the periods. */
export function inOpenTimeZone(periods: string): boolean {
  const now = GameUtils.SrvZoneTimeMs;
  return periodsOf(periods).some(([start, end]) => {
    const from = thisWeek(now, start);
    const to = thisWeek(now, end) + (end[0] < start[0] ? WEEK : 0);
    const isIn = (weeksAgo: number) => from - weeksAgo * WEEK <= now && now < to - weeksAgo * WEEK;
    return isIn(0) || isIn(1);
  });
}

/** The weekdays on which periods start, joined by the separator, and the hour of the first. */
export function getOpenDayDesc(periods: string, separator: string): [days: string, time: string] {
  const starts = periodsOf(periods).map(([start]) => start);
  const days = [...new Set(starts.map(([day]) => day))].sort((a, b) => a - b);
  const names = langList('week');
  const [, hour = 0, minute = 0] = starts[0] ?? [];
  return [days.map(day => names[day] ?? '').join(separator), clockFields(hour, minute)];
}

const periodsOf = (periods: string) =>
  split(periods, '|').map(period => period.split(';').map(time => time.split(',').map(toNumber)));

const thisWeek = (now: number, [weekday, hour, minute, second]: number[]): number =>
  weekBegin(now, 1) + (weekday - 1) * DAY + hour * HOUR + minute * MINUTE + second * SECOND;

/** The seconds that a countdown shows for a moment of the server's time: a begun one counts, and none is below 0. */
export const secondsUntil = (time: Moment): number =>
  Math.ceil(Math.max(Number(time) - GameUtils.ServerTime, 0) / 1000);

/** The same for `whenOver`: below 0 when the moment has passed, and 0 for none. */
export const secondsOrOverdue = (time: Moment): number =>
  Number(time) && (Number(time) - GameUtils.ServerTime) / 1000;
