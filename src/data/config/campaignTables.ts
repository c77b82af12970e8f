import { services } from '../../framework/services';
import { groupBy, loc, num, type Row, table, txt } from './table';

/** The chapters of the campaign. */
export const q_expedition_main = table('q_expedition_main', {
  q_key: num,
  /** "part · name" */
  q_name: loc,
  /** Behind the chapter's stages. */
  q_picture: txt,
});

export type Chapter = Row<typeof q_expedition_main>;

/** Its stages, by chapter * 10000 + number. */
export const q_expedition_stage = table('q_expedition_stage', {
  q_stageId: num,
  q_nextStage: num,
  /** On the chapter's map: "x,y" */
  q_pos: txt,
  // what the idle fight earns there in each period
  q_hookGold: num,
  q_hookExp: num,
  q_hookGodExp: num,
  q_hookFarWar: num,
  q_hookItemDrop: num,
  q_story_dialog: num,
});
export type Stage = Row<typeof q_expedition_stage>;

/** Rewards for coming so far. They are shown group by group. */
export const q_exped_target_reward = table('q_exped_target_reward', {
  q_id: num,
  q_type: num,
  /** The stage to pass. */
  q_need: num,
  /** "item,count;item,count" */
  q_reward: txt,
});
export type StageTarget = Row<typeof q_exped_target_reward>;

export const chapterOf = (stageId: number): number => Math.floor(stageId / 10000);

/** "3-15" */
export const nameOfStage = (stageId: number): string => `${chapterOf(stageId)}-${stageId % 100}`;

/** The global value with the stage that a label names when it is given none. */
const USUAL_STAGE = 1000311;

const stagesByChapter = q_expedition_stage.derive(stages =>
  groupBy(stages, stage => chapterOf(stage.q_stageId)),
);
const targetsByType = q_exped_target_reward.derive(targets => groupBy(targets, target => target.q_type));

export class ExpeditionProtoManager2 {
  static readonly Instance = new ExpeditionProtoManager2();

  get Chapteres() {
    return q_expedition_main.values().toSorted((a, b) => a.q_key - b.q_key);
  }
  GetStagesByChapter(chapter: number): readonly Stage[] | undefined {
    return stagesByChapter().get(Number(chapter));
  }
  get getFirstChapterId(): number | undefined {
    return q_expedition_stage.values()[0]?.q_stageId;
  }

  /** Writes a stage's name into a label, which is hidden when there is no such stage. */
  setMapStage(label: { visible: boolean; m_n1: { text: string } }, stageId?: number): void {
    const stage = q_expedition_stage.find(stageId || services.globalValue(USUAL_STAGE));
    label.visible = !!stage;
    if (stage) label.m_n1.text = nameOfStage(stage.q_stageId);
  }

  get getPassRewardsTypes(): number[] {
    return [...targetsByType().keys()].sort((a, b) => a - b);
  }
  getPassRewardsByType(type: number): readonly StageTarget[] | undefined {
    return targetsByType().get(Number(type));
  }
}
