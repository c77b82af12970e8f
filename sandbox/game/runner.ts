/*
 * Keeps how far a player has come in the temple run: the highest stage passed and the one under
 * way. A start is checked against the stage table and the player's progress, and noted in
 * `started`. A pass counts only for the stage noted there; it then raises `passed` and pays the
 * reward, so a start has to come first.
 */
import {
  BreakThroughProtoMgr,
  FIRST_STAGE,
  q_temple_run_stage_info,
} from '../../src/data/config/adventure/breakThroughProtoMgr';
import * as wire from '../../src/protocol/templeRun';
import { doneStage } from './campaign';
import { on } from './handlers';
import { keep, type Player } from './player';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { give } from './wallet';

const IN_REVIEW = 2;
const tables = BreakThroughProtoMgr.Instance;
const runner = keep('runner', () => ({ passed: 0, started: 0 }));

function mayRun(player: Player, stageId: number, isInReview: boolean): boolean {
  const { passed } = runner(player);
  const stage = q_temple_run_stage_info.find(stageId);
  // Where `passed` has no row, the first stage is the open one. Stages up to `passed` may be run
  // again; beyond it only this one may.
  const open = q_temple_run_stage_info.find(passed)?.q_next_stage ?? FIRST_STAGE;
  if (!stage || stageId <= passed) return !!stage;
  return stageId === open && (isInReview || doneStage(player) >= stage.q_need_exped);
}

on(wire.ReqTempleRunInfoMsg, ({ player, send }) =>
  send(new wire.ResTempleRunInfoMsg({ passMaxStateId: runner(player).passed })),
);

on(wire.ReqTempleRunStartMsg, ({ player, send }, { stageId, svrType }) => {
  const isStarted = mayRun(player, stageId, svrType === IN_REVIEW);
  if (isStarted) runner(player).started = stageId;
  else refuse({ send });
  send(new wire.ResTempleRunStartMsg({ status: Number(isStarted) }));
});

on(wire.ReqTempleRunPassMsg, (turn, { stageId }) => {
  const state = runner(turn.player);
  if (!stageId || stageId !== state.started) return;
  // An earlier stage run again must not lower the progress.
  state.passed = Math.max(state.passed, stageId);
  // With this cleared, a repeated pass message ends at the check above, so one start pays once.
  state.started = 0;
  give(turn, tables.getRunCfg()?.q_param ?? '', { shownBy: wire.ResTempleRunInfoMsg });
});

forVeteran(({ player }) => {
  runner(player).passed = FIRST_STAGE;
});
