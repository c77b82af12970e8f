/*
 * Checks the texts made from durations, moments and weekly periods, along with the server's
 * countdown and the dates read from id numbers. Before each test the unit words and the clock are
 * set anew, so a test may move `ServerTime` or `tzOffset` without touching the next. Most tests
 * are tables of an input with the results of two calls or variants side by side.
 */
import { beforeEach, expect, it } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { q_lang } from '../../data/config/langProtoMgr';
import { DAY_SECONDS } from './durations';
import { GameUtils } from './gameUtils';
import { GetAge, GetBirthDate } from './identity';
import * as times from './times';

/** A Monday, by the server's clock. */
const MONDAY = Date.UTC(2024, 6, 1);

beforeEach(() => {
  givenClient();
  // Both lists begin with an empty piece, since the code counts from 1: `TimeUnit.month` finds
  // "months" and weekday 1 finds "Mon".
  given(q_lang, [
    { q_id: 'timeUnit', q_text: '|months|days|hours|minutes|seconds|th', q_isArr: 1 },
    { q_id: 'week', q_text: '|Mon|Tue|Wed|Thu|Fri|Sat|Sun', q_isArr: 1 },
    { q_id: '14', q_text: 'ago' },
  ]);
  GameUtils.tzOffset = 0;
  GameUtils.ServerTime = MONDAY;
});

it.each([
  [59, '00:59', '00:00:59'],
  [3600, '01:00:00', '01:00:00'],
  [DAY_SECONDS + 3661, '1d01:01:01', '1d01:01:01'],
  [0, '00:00', '00:00:00'],
  [-5, '00:00', '00:00:00'],
  [Number.NaN, '00:00', '00:00:00'],
])('counts %d seconds down as %s, with hours as %s', (seconds, text, withHours) => {
  expect([times.secondToTimeStr(seconds), times.secondToTimeStr(seconds, true)]).toEqual([text, withHours]);
  // The added 999 milliseconds must not show, as a countdown cuts off a begun second.
  expect(times.millisecondToTimeStr(seconds * 1000 + 999)).toBe(times.secondToTimeStr(seconds + 0.999));
});

it.each([
  [330, '00:05:30', '00:05'],
  [DAY_SECONDS, '1d00:00:00', '1d00:00'],
  [-1, '00:00:00', '00:00'],
])('writes %d seconds as %s, or %s', (seconds, text, short) => {
  expect([times.toDateTime(seconds), times.toDateTime(seconds, false)]).toEqual([text, short]);
});

// Exactly a day isn't more than a day, so it is still written in hours. One second more gives
// 86401 / 86400, which is 2 days up and 1 down.
it.each([
  [DAY_SECONDS, '24hours', '24hours'],
  [DAY_SECONDS + 1, '2days', '1days'],
  [90, '2minutes', '1minutes'],
  [0, null, null],
])('rounds %d seconds to %s, or down to %s', (seconds, up, down) => {
  expect([times.getTime(seconds), times.getTime(seconds, false)]).toEqual([up, down]);
});

// Below a minute `timeAgo` says 1 minute and `getBeforeTime` 1 second, whatever the number. 45
// days are 1.5 months, cut to 1, while `getBeforeTime` stops at 3 days.
it.each([
  [30, '1 minutes ago', '1 seconds'],
  [7200, '2 hours ago', '2 hours'],
  [10 * DAY_SECONDS, '10 days ago', '3 days'],
  [45 * DAY_SECONDS, '1 months ago', '3 days'],
])('%d seconds back is %s, or %s', (seconds, ago, before) => {
  const then = BigInt(MONDAY - seconds * 1000);
  expect([times.timeAgo(then), times.getBeforeTime(then)]).toEqual([ago, before]);
});

// The first period ends on an earlier weekday than it starts, so its end moves on by a week.
// Monday 01:00 is then found only in the period begun a week ago, and hour -1, Sunday 23:00, in
// that of its own week. An end is no longer inside: 5.5 is open, 6 is not.
it.each([
  // Sunday 20:00 to Monday 02:00
  ['7,20,0,0;1,2,0,0', 1, true],
  ['7,20,0,0;1,2,0,0', 3, false],
  ['7,20,0,0;1,2,0,0', -1, true],
  ['2,0,0,0;2,1,0,0|1,5,0,0;1,6,0,0', 5.5, true],
  ['2,0,0,0;2,1,0,0|1,5,0,0;1,6,0,0', 6, false],
  ['', 1, false],
])('the period %s is open at Monday %d:00: %s', (periods, hour, open) => {
  GameUtils.ServerTime = MONDAY + hour * 3_600_000;
  expect(times.inOpenTimeZone(periods)).toBe(open);
  // Two hours more of offset and two hours less on the clock are the same time in the server's
  // zone, so the answer must stay.
  GameUtils.tzOffset = 7200;
  GameUtils.ServerTime -= 7_200_000;
  expect(times.inOpenTimeZone(periods)).toBe(open);
});

// The days come out sorted and without doubles, but the hour is that of the period listed first,
// here Friday's 09:05.
it('describes the days of a period, dates and nearby days', () => {
  expect(times.getOpenDayDesc('5,9,5,0;5,10,0,0|2,1,0,0;2,2,0,0|5,1,0,0;5,2,0,0', ', ')).toEqual([
    'Tue, Fri',
    '09:05',
  ]);
  // Built from local fields, as these functions read the player's own clock; the test so holds in
  // any time zone. Month 7 is August.
  const time = new Date(2024, 7, 5, 9, 3, 1).getTime();
  expect([times.Date2String(time), times.Date2String(time, '/')]).toEqual([
    '08months05th 09:03',
    '08/05 09:03',
  ]);
  expect(`${times.timestampFormat(time)} ${times.formatTimes(time)}`).toBe('2024-08-05 09:03:01');
  expect(([0, 1, 2] as const).map(times.getTimeUnit2)).toEqual(['today', 'yesterday', '2 days ago']);
  // Both calls give the very same Date object, which the second call sets anew.
  expect(times.getDate1(1)).toBe(times.getDate1(2));
});

// With the offset it is half a second past 01:00. Hour 1 is therefore a whole day away, not 0, and
// the half second isn't taken off the results.
it('counts to the next full hour of the server', () => {
  GameUtils.tzOffset = 3600;
  GameUtils.ServerTime = MONDAY + 500;
  expect([0, 1, 5].map(hour => GameUtils.getToTomorrowCD(hour))).toEqual([23 * 3600, DAY_SECONDS, 4 * 3600]);
});

// The longer number has a year of four digits, the shorter one of two, read as 19xx. On 7 July
// 2024 the birthday of 8 July is still to come, hence 33. A number too short gives no date and the
// age 0.
it.each([
  ['110101199003078515', '1990-03-07', 34],
  ['110101900708851', '1990-07-08', 33],
  ['12', '', 0],
])('reads the birth date of %s', (number, birthDate, age) => {
  expect(GetBirthDate(number)).toBe(birthDate);
  expect(GetAge(birthDate, new Date(2024, 6, 7))).toBe(age);
});
