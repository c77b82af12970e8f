import { H5Console } from '../../../framework/h5Console';
import { type Id, num, table, txt } from '../table';

export const q_temple_run_cfg = table('q_temple_run_cfg', {
  q_id: num,
  /** The runner's reward. */
  q_param: txt,
});

/** The segments of a run. */
export const q_temple_run_stage = table('q_temple_run_stage', { q_id: num, q_type: num });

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
const STEPS: readonly number[] = [3, 5];

/** The runner. */
export class BreakThroughProtoMgr {
  static readonly Instance = new BreakThroughProtoMgr();

  readonly runStages = q_temple_run_stage;
  readonly getChapterCfg = q_temple_run_chapter.find;
  readonly getStageCfg = q_temple_run_stage_info.find;

  getRunCfg() {
    return q_temple_run_cfg.get(RUN_SETTING);
  }

  getChapters() {
    return q_temple_run_chapter;
  }

  getStages() {
    return q_temple_run_stage_info;
  }

  getRunStage(id: Id) {
    const row = q_temple_run_stage.find(id);
    if (!row) H5Console.error(`The run segment ${id} has no row`);
    return row;
  }

  getTeamCfg(size: Id) {
    const row = q_temple_run_team.find(size);
    if (!row) H5Console.error(`A team of ${size} runners has no row`);
    return row;
  }

  getMaxProgress(): number {
    return q_temple_run_stage.values().filter(({ q_type }) => STEPS.includes(q_type)).length;
  }
}
