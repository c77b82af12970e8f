import { loc, num, table, txt } from '../table';

/** The chapters of the adventure. */
export const q_advmain = table('q_advmain', {
  q_key: num,
  /** Its row of `q_advmain_desc`. */
  q_textID: num,
  /** Its title. */
  q_text1: loc,
  q_chapter_bg: txt,
  q_bigbox_num: num,
  q_smallbox_num: num,
  /** The stage of the campaign that must be passed. */
  q_needStageId: num,
  /** How much of the chapter before must be done, of 10000. */
  q_needRate: num,
  q_power: num,
});

export class AdvProtoMgr {
  static readonly Instance = new AdvProtoMgr();

  readonly advMains = q_advmain;
  readonly getAdvMain = q_advmain.find;

  getChapterTitle(chapter: number): string {
    return this.getAdvMain(chapter)?.q_text1 ?? '';
  }
}
