import { loc, num, type Row, table, txt } from './table';

/** The tasks of a chapter, and what the main page shows of their reward. */
export const q_chaptertarget = table('q_chaptertarget', {
  q_id: num,
  q_questid: txt,
  q_title: loc,
  q_title_pic: txt,
  /** "id,kind": an item (0) or a god (1) */
  q_entrance_pic: txt,
});
export type ChapterTarget = Row<typeof q_chaptertarget>;

export class TaskProtoManager {
  static readonly Instance = new TaskProtoManager();

  readonly get_q_chaptertarget = q_chaptertarget.find;
}
