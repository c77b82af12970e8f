import { groupBy, type Id, loc, num, type Row, table, txt } from '../table';

/** A chapter of the transcend road. */
export const q_transcend_main = table('q_transcend_main', {
  q_key: num,
  /** Its name in the list, its title with markup, and its description. */
  q_title: loc,
  q_text1: loc,
  q_text2: loc,
  /** The model of the god who stands for it. */
  q_head: num,
  /** "attack,defence,recovery", each of 10000 */
  q_attribute: txt,
  /** A `ChapterRule`, its parameter, and the key of its text. */
  q_type: num,
  q_param: num,
  q_descid: txt,
  q_fightmap: num,
  q_needStageId: num,
  q_needStars: num,
  /** "item,count" for everybody, once somebody has passed it. */
  q_reward: txt,
});
export type TsrChapter = Row<typeof q_transcend_main>;

export const ChapterRule = {
  limitedUses: 1,
  weakerByUse: 2,
  evenCrit: 3,
  sharedLoss: 4,
  weakerByElements: 5,
} as const;

export const q_transcend_stage = table('q_transcend_stage', {
  q_key: num,
  q_chapter: num,
  /** "x,y" on the chapter's map */
  q_pos: txt,
  q_boss: num,
  q_godid: num,
  /** "condition,condition" */
  q_stars_condition: txt,
  /** "group,level,factor" */
  q_mon_info: txt,
  /** "item,count;item,count" for the first win */
  q_reward: txt,
});
export type TsrStage = Row<typeof q_transcend_stage>;

/** What earns a star. */
export const q_transcend_action = table('q_transcend_action', {
  q_key: num,
  q_desc: loc,
  /** 1 when the client decides it */
  q_calc_type: num,
  q_type: num,
  q_param1: num,
});
export type TsrCondition = Row<typeof q_transcend_action>;

/** A box for the stars of the whole road. */
export const q_transcend_stars = table('q_transcend_stars', { q_key: num, q_stars: num, q_reward: txt });
export type TsrTarget = Row<typeof q_transcend_stars>;

const stagesByChapter = q_transcend_stage.derive(stages => groupBy(stages, stage => stage.q_chapter));

export class TsrProtoMgr {
  static readonly Instance = new TsrProtoMgr();

  get chapterDic(): ReadonlyMap<number, readonly TsrStage[]> {
    return stagesByChapter();
  }

  /** Those that have a row, in the stage's order. */
  conditionsOf(stage: TsrStage | undefined): TsrCondition[] {
    return (stage?.q_stars_condition ?? '').split(',').flatMap(id => q_transcend_action.find(id) ?? []);
  }

  /** 0 where uses aren't counted. */
  getMaxGodUseCount(chapterId: Id | undefined): number {
    const chapter = q_transcend_main.find(chapterId);
    return chapter?.q_type === ChapterRule.limitedUses ? chapter.q_param : 0;
  }

  isNeedEventTips(chapterId: Id): boolean {
    return !!q_transcend_main.find(chapterId)?.q_descid;
  }

  getChapterTitle(chapterId: Id): string {
    return q_transcend_main.find(chapterId)?.q_text1 ?? '';
  }
}
