/*
 * Opens the page for level gifts, reports a risen level and counts the requests for the gift
 * states.
 */
import { expect, test } from 'vitest';
import { givenStage } from '../../../../test/givenStage';
import { stage } from '../../../platform/node';
import { ReqLevelPrivilegePanelMsg } from '../../../protocol/channelRewards';
import { ResPlayerLevelUpMsg } from '../../../protocol/player';
import { createCommand } from '../../framework/composite';
import { LvRewardGift } from './privilegePages';

test('the gifts for levels are asked for again when the player has risen', () => {
  const { tell, asked } = givenStage();
  stage.add(createCommand(LvRewardGift).View!);
  tell(new ResPlayerLevelUpMsg({ personId: 1n, currentLevel: 2 }));
  // One request comes from displaying the page, the second from the rise in level.
  expect(asked(ReqLevelPrivilegePanelMsg).length).toBe(2);
});
