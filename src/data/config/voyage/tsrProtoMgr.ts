import { loc, num, table, txt } from '../table';

export const q_transcend_stage = table('q_transcend_stage', {
  q_key: num,
  /** "condition,condition" */
  q_stars_condition: txt,
});

/** What earns a star. */
export const q_transcend_action = table('q_transcend_action', { q_key: num, q_desc: loc });

/** The stages of the transcend road. */
export class TsrProtoMgr {
  static readonly Instance = new TsrProtoMgr();
  readonly getStageCfg = q_transcend_stage.find;
  readonly getActionCfg = q_transcend_action.find;
}
