/*
 * Plays the server's messages to the node and checks which page of a multi-page order is shown
 * after a single claim and after claiming everything.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  ResSecretOneKeyRewardMsg,
  ResSecretPanelMsg,
  ResSecretRewardMsg,
  SecretRewardBean,
} from '../../../protocol/secretOrder';
import { orderLevels } from '../../config/secretOrderMgr';
import { OrderType, RewardLine } from './secretDataNode';

test('who claims all that is due on a page stays there, whatever he has claimed on another', () => {
  given(orderLevels.abyss, [
    { q_id: 1, q_page: 1, q_need_stage: 1 },
    { q_id: 2, q_page: 2, q_need_stage: 1 },
    { q_id: 3, q_page: 2, q_need_stage: 9 },
  ]);
  const { data, tell } = givenPlayer();
  const { abyss: type } = OrderType;
  const node = data.secretNode;
  const claimed = (modelId: number) => new SecretRewardBean({ modelId, obtain: 1, extarObtain: 1 });
  // Makes the node read the level tables given above; until then it knows no pages of the order.
  tell(new ResMyPlayerInfoMsg());
  tell(new ResSecretPanelMsg({ type, page: 1, score: 1, open: 1, rewards: [claimed(1)] }));
  tell(new ResSecretPanelMsg({ type, page: 2, score: 1 }));
  // The page goes in here, because the reply names only type and level.
  node.ReqSecretReward(type, 1, RewardLine.paid, 1);
  tell(new ResSecretRewardMsg({ type, reward: claimed(1) }));
  expect(node.getNowPages(type)).toBe(1);
  // Level 3 is still unclaimed, so page 2 isn't used up and stays.
  tell(new ResSecretOneKeyRewardMsg({ type, page: 2, rewards: [claimed(2)] }));
  expect(node.getNowPages(type)).toBe(2);
});
