import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResExpedGetStageIdMsg } from '../../../protocol/expedition';
import { q_temple_run_stage_info } from '../../config/adventure/breakThroughProtoMgr';

test('who has won the whole campaign may run every stage that it held back', () => {
  const { data, tell } = givenPlayer();
  given(q_temple_run_stage_info, [{ q_id: 101, q_next_stage: 102 }]);
  const progress = data.BreakThroughData.getData();
  progress.setMaxPass(101);
  const states = [10004, 10005, -1].map(nStageId => {
    tell(new ResExpedGetStageIdMsg({ nStageId, doneStageId: 10004 }));
    return progress.isPassStage(102, 10004);
  });
  expect(states).toEqual([2, 0, 0]);
});
