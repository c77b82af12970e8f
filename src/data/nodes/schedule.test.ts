/*
 * Checks the week arithmetic of the timetables with clocks that stand still at a given time.
 * Expected values are written as dates in January 2026, so the windows can be compared with a
 * calendar.
 */
import { expect, test } from 'vitest';
import { HOUR_SECONDS, WEEK_SECONDS } from '../../framework/utils/durations';
import {
  campMatchWindow,
  campPeriodWindow,
  guildPeriodWindow,
  NextPeriodRetries,
  scheduleEntry,
  WeekClock,
} from './schedule';

/** On the server’s clock. The 4th is a Sunday. */
const january = (day: number, hour = 0) => Date.UTC(2026, 0, day, hour) / 1000;

/** Periods of an hour each, from Saturday 19:00 on. */
const timetable = [19, 20, 21, 22, 23].map((hour, i) =>
  scheduleEntry({ q_id: i + 1, q_startTime: `6,${hour},0,0`, q_endTime: `6,${hour},59,59` }),
);

/**
 * An own property `now` hides the getter of the class, so neither the device nor the server time
 * matters.
 */
function clockAt(now: number, runBegins = timetable[0].startTime.offset) {
  return Object.defineProperty(new WeekClock(() => runBegins), 'now', { value: now });
}

test("a war's week lasts until its next run begins; the peak arena's is the calendar's", () => {
  // The run begins 6 days and 19 hours into the week. Taken from the 11th, 01:00, that gives the
  // 4th, 06:00, still in the old week; from the 17th, 19:00, it gives exactly the 11th, 00:00.
  expect(clockAt(january(11, 1)).currOriginTime).toBe(january(4));
  expect(clockAt(january(17, 19)).currOriginTime).toBe(january(11));
  expect(clockAt(january(11, 1), 0).currOriginTime).toBe(january(11));
});

test('a week begins on Sunday also where the player’s clock has just begun its summer time', () => {
  const march = (day: number, hour = 0) => Date.UTC(2024, 2, day, hour) / 1000;
  // Monday to Saturday must all lead back to Sunday the 10th, without an hour gained or lost.
  const found = [11, 12, 13, 14, 15, 16].map(day => clockAt(march(day, 0.5), 0).currOriginTime);
  expect(new Set(found)).toEqual(new Set([march(10)]));
});

test('the periods of the camp war follow the start of its match', () => {
  const clock = clockAt(january(11, 1));
  const match = campMatchWindow(timetable, clock, 0);
  // Three periods make a camp match, so it ends at 21:59:59 although the timetable goes on to
  // 23:59:59.
  expect(match).toEqual({ start: january(10, 19), end: january(10, 22) - 1 });
  expect(campPeriodWindow(timetable, clock, 2, match)?.start).toBe(match.start + HOUR_SECONDS);
  expect(campPeriodWindow(timetable, clock, 0, match)).toEqual({ start: match.end, end: Number.MAX_VALUE });
  expect(campPeriodWindow(timetable, clockAt(january(9)), 0, match)).toEqual({ start: 0, end: match.start });
});

test('between two guild wars the countdown runs to the next', () => {
  // The last war ended on the 10th at 23:59:59, and the next begins on the 17th at 19:00.
  expect(guildPeriodWindow(timetable, clockAt(january(12)), 0)).toEqual({
    start: january(11) - 1,
    end: january(10, 19) + WEEK_SECONDS,
  });
});

test('the next period is asked for a few times, with pauses', () => {
  const retries = new NextPeriodRetries(2, 4);
  const seconds = Array.from({ length: 12 }, (_, i) => i + 1);
  expect(retries.tick(5)).toBe(false);
  // The wait starts half done at 2 of 4, so the second tick asks, then the sixth. After that no
  // retries are left.
  expect(seconds.filter(() => retries.tick(0))).toEqual([2, 6]);
});
