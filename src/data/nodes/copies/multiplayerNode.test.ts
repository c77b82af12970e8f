/*
 * Tells a node of a meeting, a level-up, a refused new name and a farewell, and checks its map
 * after each stage.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResChangePlayerNameToClientMsg, ResPlayerLevelUpMsg } from '../../../protocol/player';
import * as wire from '../../../protocol/relations';
import { MultiplayerNode } from './multiplayerNode';

test('players on the scene are followed until they leave', () => {
  const { tell } = givenPlayer();
  const node = new MultiplayerNode();
  node.init();
  const playerInfo = [new wire.MeetPlayerBaseInfo({ name: 'Ben', lv: 1 })];
  const ben = new wire.SglPlayerMeetInfo({ baseInfo: new wire.MeetBaseInfo({ id: 2n }), playerInfo });
  tell(
    new wire.ResSglMeetNtfyMsg({ playerInfos: [ben] }),
    new ResPlayerLevelUpMsg({ personId: 2n, currentLevel: 7 }),
    new ResChangePlayerNameToClientMsg({ playerId: 2n, result: 0, newname: 'Refused' }),
  );
  // The level goes from 1 to 7, while result 0 leaves the name at Ben.
  expect(node.getData().get(2n)?.playerInfo).toMatchObject([{ name: 'Ben', lv: 7 }]);
  // 3n was not met here: an unknown id in a farewell does no harm.
  tell(new wire.ResSglByeNtfyMsg({ meetObjId: [2n, 3n] }));
  expect(node.getData().size).toBe(0);
});
