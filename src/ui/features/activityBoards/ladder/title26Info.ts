/*
 * Turns the mission records of a ladder activity into stage objects that can be drawn and fought.
 * `Title26Info` is filled through its setters; `setStages` makes one `Title26Stage` per mission,
 * marks it passed or locked from the passed ids, and hands it the talks that carry its id. Widgets
 * are read by number, so the numbers in `Stage` and `talkOf` must match the records that arrive.
 * Enemies are not stored but looked up from the `monsters` text on each call.
 */
import { CopyAllProtoManager } from '../../../../data/config/copyAllProtoManager';
import type { EnemyInfo } from '../../../../data/enemyInfo';
import { type ActItem, parseItems } from '../../../../data/nodes/activities/activityRecords';
import { numberAt, paramsAt, textAt } from '../../../../data/nodes/activities/widgetParams';
import { GetNumArray, numberPairs } from '../../../../framework/utils/text';
import type { ActivityMissionInfo } from '../../../../protocol/activities';

const Stage = { id: 1, name: 2, scene: 3, before: 4, next: 5, rewards: 6, monsters: 7 } as const;

export interface Title26Attr {
  id: number;
  rate: number;
}

/** One line of the talk before a stage's fight. */
export type Title26Talk = ReturnType<typeof talkOf>;

const talkOf = ({ widgets }: ActivityMissionInfo) => ({
  stageId: numberAt(widgets, 1),
  groupId: numberAt(widgets, 2),
  talkId: numberAt(widgets, 3),
  nextTalkId: numberAt(widgets, 4),
  isPlayer: numberAt(widgets, 5),
  position: numberAt(widgets, 6),
  head: textAt(widgets, 7),
  playerName: textAt(widgets, 8),
  content: textAt(widgets, 9),
});

export class Title26Stage {
  readonly missionIndex: number;
  readonly stageId: number;
  readonly name: string;
  readonly secen: number;
  /** The stage that must be passed first, or 0. */
  readonly upId: number;
  readonly nextId: number;
  readonly rewards: readonly ActItem[];
  /** "group,level,factor" */
  readonly monsters: string;
  isPass = false;
  isLock = false;
  talks: readonly Title26Talk[] = [];

  constructor({ index, widgets }: ActivityMissionInfo) {
    this.missionIndex = index;
    this.stageId = numberAt(widgets, Stage.id);
    this.name = textAt(widgets, Stage.name);
    this.secen = numberAt(widgets, Stage.scene);
    this.upId = numberAt(widgets, Stage.before);
    this.nextId = numberAt(widgets, Stage.next);
    this.rewards = parseItems(paramsAt(widgets, Stage.rewards));
    this.monsters = textAt(widgets, Stage.monsters);
  }

  setTalks(missions: readonly ActivityMissionInfo[]): void {
    // The list may hold the talks of other stages too; those whose first widget equals this
    // stage's id are kept, in the order in which they came.
    this.talks = missions.map(talkOf).filter(({ stageId }) => stageId === this.stageId);
  }

  getEnemyInfo(): EnemyInfo {
    return CopyAllProtoManager.Instance.getEnemys(this.monsters);
  }
}

/** A chain of stages, each opened by the one before. */
export class Title26Info {
  stages: readonly Title26Stage[] = [];
  passStageIDs: readonly number[] = [];
  /** "attribute,factor;attribute,factor" */
  attrRates = '';
  /** Seconds for one fight. */
  copyTime = 0;

  setAttrRate(text: string): void {
    this.attrRates = text;
  }

  /**
   * Skips the first text of the list and reads the ids from the second.
   */
  setPassStageIDs([, ids]: readonly string[]): void {
    this.passStageIDs = GetNumArray(ids);
  }

  /** After `setPassStageIDs`. */
  setStages(stages: readonly ActivityMissionInfo[], talks: readonly ActivityMissionInfo[]): void {
    this.stages = stages.map(mission => {
      const stage = new Title26Stage(mission);
      // Both flags are worked out once, here. Passed ids that are set later do not reach stages
      // already built, so `setStages` has to run again after them.
      stage.isPass = this.isPass(stage.stageId);
      // With 1 and 2 passed, a stage whose `upId` is 2 is open and one whose `upId` is 3 is
      // locked. An `upId` of 0 leaves the stage open from the start.
      stage.isLock = stage.upId > 0 && !this.isPass(stage.upId);
      stage.setTalks(talks);
      return stage;
    });
  }

  getAttrRates(): Title26Attr[] {
    return numberPairs(this.attrRates).map(([id, rate]) => ({ id, rate }));
  }

  isPass(stageId: number): boolean {
    return this.passStageIDs.includes(stageId);
  }
}
