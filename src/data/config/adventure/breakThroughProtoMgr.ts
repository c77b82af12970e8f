import { H5Console } from '../../../framework/h5Console';
import { type Id, num, table, txt } from '../table';

export const q_temple_run_cfg = table('q_temple_run_cfg', {
  q_id: num,
  /** The runner's reward. */
  q_param: txt,
});

/** The segments of a run. */
export const q_temple_run_stage = table('q_temple_run_stage', {
  q_id: num,
  /** A `RoadKind`. */
  q_type: num,
  /** Gates: "kind,value;kind,value" from the left. The needle: its four gains. What stands on one side: -1 or 1. */
  q_param: txt,
  /** How many runners a foe costs. */
  q_count: num,
});

export const RoadKind = { gates: 1, roadblock: 2, monsters: 3, needle: 4, boss: 5, champion: 6 } as const;
export const FIRST_STAGE = 101;
/** Stands for the stage after the last. */
export const PAST_LAST_STAGE = 9999999;

/** By the size of the team. */
export const q_temple_run_team = table('q_temple_run_team', { q_id: num });

export const q_temple_run_chapter = table('q_temple_run_chapter', {
  q_id: num,
  /** It is passed with this stage. */
  q_need_stage: num,
});

export const q_temple_run_stage_info = table('q_temple_run_stage_info', {
  q_id: num,
  /** 0 after the last. */
  q_next_stage: num,
  /** The stage of the campaign that must be passed. */
  q_need_exped: num,
});

const RUN_SETTING = 1;
/** The kinds of segments that are a step of the progress bar. */
const STEPS: readonly number[] = [RoadKind.monsters, RoadKind.boss];

/** The runner. */
export class BreakThroughProtoMgr {
  static readonly Instance = new BreakThroughProtoMgr();

  getRunCfg() {
    return q_temple_run_cfg.get(RUN_SETTING);
  }

  getChapters() {
    return q_temple_run_chapter;
  }

  getStages() {
    return q_temple_run_stage_info;
  }

  /** The place of a stage among all, from 1 on. */
  numberOf(stageId: number): number {
    return q_temple_run_stage_info.keys().filter(id => id <= stageId).length || 1;
  }

  getRunStage(id: Id) {
    const row = q_temple_run_stage.find(id);
    if (!row) H5Console.error(`冲出重围关卡表不存在id：${id}`);
    return row;
  }

  getTeamCfg(size: Id) {
    const row = q_temple_run_team.find(size);
    if (!row) H5Console.error(`冲出重围队形表不存在id：${size}`);
    return row;
  }

  getMaxProgress(): number {
    return q_temple_run_stage.values().filter(({ q_type }) => STEPS.includes(q_type)).length;
  }
}
