import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { ResExpedGetStageIdMsg } from '../../../protocol/expedition';

test('the wait for the next stage goes on while the device sleeps', () => {
  const { data, tell } = givenPlayer();
  tell(new ResExpedGetStageIdMsg({ nStageId: 10001, nLeftTime: 60 }));
  const waits = [0, 20_500, 60_000].map(slept => {
    GameUtils.ServerTime += slept;
    return data.ExpeditonNode.NeextFightCDTime;
  });
  expect(waits).toEqual([60, 40, 0]);
});
