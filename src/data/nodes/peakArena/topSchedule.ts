import { q_peakedness_timetable } from '../../config/peakArena/topArenaProtoMgr';
import { type ScheduleEntry, ScheduleTime, scheduleEntry } from '../schedule';

/** A period of the peak arena: preparation, betting from `guessTime`, fights from `fightTime`. */
export interface TopScheduleInfo extends ScheduleEntry {
  readonly desc: string;
  /** The pairings are published. */
  readonly flushTime: ScheduleTime;
  readonly guessTime: ScheduleTime;
  readonly fightTime: ScheduleTime;
}

export type PeriodMoment = 'startTime' | 'flushTime' | 'guessTime' | 'fightTime' | 'endTime';

export function readSchedule(): TopScheduleInfo[] {
  return q_peakedness_timetable
    .values()
    .toSorted((a, b) => a.q_id - b.q_id)
    .map(row => ({
      ...scheduleEntry(row),
      desc: row.q_desc,
      flushTime: ScheduleTime.fromString(row.q_flushTime),
      guessTime: ScheduleTime.fromString(row.q_endReadyTime),
      fightTime: ScheduleTime.fromString(row.q_fightTime),
    }));
}

/** Seconds after the start of a hurried period. */
const Hurried = { flush: 90, guess: 180, fight: 360, end: 540 } as const;

/** For developers: a season of less than an hour, which begins so many seconds after the week. */
export function hurriedSchedule(begins: number): TopScheduleInfo[] {
  return readSchedule().map(entry => {
    const after = (seconds: number) => timeOfWeek(begins + (entry.id - 1) * Hurried.end + seconds);
    return {
      ...entry,
      startTime: after(0),
      flushTime: after(Hurried.flush),
      guessTime: after(Hurried.guess),
      fightTime: after(Hurried.fight),
      endTime: after(Hurried.end),
    };
  });
}

function timeOfWeek(seconds: number): ScheduleTime {
  const minutes = Math.floor(seconds / 60);
  const hours = Math.floor(minutes / 60);
  return new ScheduleTime(Math.floor(hours / 24), hours % 24, minutes % 60, seconds % 60);
}
