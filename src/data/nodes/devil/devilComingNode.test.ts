import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import * as wire from '../../../protocol/devilBefall';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ResEndPanelBaseMsg } from '../../../protocol/zoneFight';

test('a lost connection takes neither the result of a fight nor the wait for friends, and leaves no devil that has gone', () => {
  const { data, tell } = givenPlayer();
  const { DevilNode: node } = data;
  const devil = new wire.BefallEntryInfo({ befallId: 7n });
  const result = new ResEndPanelBaseMsg();
  tell(new wire.ResMyBefallsInfoMsg({ entrys: [devil] }), new wire.ResAskForHelpCDMsg({ askCD: 60 }));
  node.setDevilEndPanelBaseMsg(result);
  const known = () => [node.getDevilEndPanelBaseMsg, node.askFriendCD, node.getDevilBoss(7n)?.befallId];
  expect(known()).toEqual([result, 60, 7n]);
  tell(new ResMyPlayerInfoMsg({ personId: 1n }));
  expect(known()).toEqual([result, 60, undefined]);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(known()).toEqual([null, 0, undefined]);
});
