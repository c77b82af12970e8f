/*
 * Drives the runner's node with server messages and checks two rules: how the campaign holds back
 * a stage, and which of two quick starts counts.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResExpedGetStageIdMsg } from '../../../protocol/expedition';
import { ResTempleRunStartMsg } from '../../../protocol/templeRun';
import { q_temple_run_stage_info } from '../../config/adventure/breakThroughProtoMgr';

test('who has won the whole campaign may run every stage that it held back', () => {
  const { data, tell } = givenPlayer();
  given(q_temple_run_stage_info, [{ q_id: 101, q_next_stage: 102 }]);
  const progress = data.BreakThroughData.getData();
  progress.setMaxPass(101);
  // Stage 102 is open by progress and needs 10004. Standing at 10004 doesn't count as having won
  // it, 10005 does, and -1 stands for a finished campaign.
  const states = [10004, 10005, -1].map(nStageId => {
    tell(new ResExpedGetStageIdMsg({ nStageId, doneStageId: 10004 }));
    return progress.isPassStage(102, 10004);
  });
  expect(states).toEqual([2, 0, 0]);
});

test('of two stages that are tapped on a slow line only the last begins, with its own answer', () => {
  const { data, tell } = givenPlayer();
  const heard: [tapped: number, mayRun: boolean, played: number][] = [];
  const { BreakThroughData: node } = data;
  // The played stage is read inside the callback, so it must be set before the callback runs.
  for (const stageId of [101, 102])
    node.reqStart(stageId, {}, mayRun => heard.push([stageId, mayRun, node.playedStageId]));
  for (const status of [1, 1]) tell(new ResTempleRunStartMsg({ status }));
  expect(heard).toEqual([[102, true, 102]]);
});
