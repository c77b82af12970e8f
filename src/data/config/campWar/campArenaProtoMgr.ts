import { num, table, txt } from '../table';

/** The periods of the war's week. Times are "day,hour,minute,second". */
export const q_camparena_timetable = table('q_camparena_timetable', {
  q_id: num,
  q_startTime: txt,
  q_endTime: txt,
});

/** The war of the three camps. So far only its timetable. */
export class CampArenaProtoMgr {
  static readonly Instance = new CampArenaProtoMgr();

  readonly timetable_protos = q_camparena_timetable;
  readonly timetable_proto = q_camparena_timetable.find;
}
