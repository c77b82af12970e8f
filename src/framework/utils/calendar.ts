import { DAY, HOUR, MINUTE, SECOND, WEEK } from './durations';

/*
 * All reading of clocks and calendars. The game's days, weeks and timetables follow the server's clock, wherever the player
 * is: `GameUtils.SrvZoneTimeMs` and `timeToSrvZone` give its time, which `plainClock`, `dayBegin` and the like read. When
 * something was said or will happen he is told by his own clock.
 */

/** What a clock with a calendar shows. */
export interface ClockReading {
  year: number;
  /** From 1. */
  month: number;
  day: number;
  /** 0 is Sunday. */
  weekday: number;
  hours: number;
  minutes: number;
  seconds: number;
}

/** By the clock of the player's device, with its zone and its summer time. */
export function ownClock(time: number): ClockReading {
  const date = new Date(time);
  return {
    year: date.getFullYear(),
    month: date.getMonth() + 1,
    day: date.getDate(),
    weekday: date.getDay(),
    hours: date.getHours(),
    minutes: date.getMinutes(),
    seconds: date.getSeconds(),
  };
}

/** When the day began by that clock. */
export const ownDayBegin = (time: number): number => new Date(time).setHours(0, 0, 0, 0);

/** By a clock that knows neither, such as the server's. */
export function plainClock(time: number): ClockReading {
  const date = new Date(time);
  return {
    year: date.getUTCFullYear(),
    month: date.getUTCMonth() + 1,
    day: date.getUTCDate(),
    weekday: date.getUTCDay(),
    hours: date.getUTCHours(),
    minutes: date.getUTCMinutes(),
    seconds: date.getUTCSeconds(),
  };
}

export const daysOfMonth = (year: number, month: number): number =>
  new Date(Date.UTC(year, month, 0)).getUTCDate();

// The same clock's days and weeks, in milliseconds

export const dayBegin = (time: number): number => time - (time % DAY);

/** Weeks begin on Sunday, or on another weekday. 1970 began on a Thursday. */
export const weekBegin = (time: number, weekday = 0): number => time - ((time + (4 - weekday) * DAY) % WEEK);

/** How long until the clock next shows this. */
export function untilClock(time: number, hours: number, minutes = 0, seconds = 0): number {
  const left = hours * HOUR + minutes * MINUTE + seconds * SECOND - (time % DAY);
  return left > 0 ? left : left + DAY;
}
