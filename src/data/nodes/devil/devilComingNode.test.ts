/*
 * Drives the devil node with server messages and checks what a login and a change of account leave
 * of its state, and which number the red point shows. The tests of the red point spy on
 * `clientSetRP` and read the second argument of its last call, which is the count.
 */
import { expect, test, vi } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import * as wire from '../../../protocol/devilBefall';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { RelationInfoBean, ResRelationListMsg } from '../../../protocol/relations';
import { RoleSimpleBean } from '../../../protocol/roleRecords';
import { ResEndPanelBaseMsg } from '../../../protocol/zoneFight';
import { DevilState, FRIENDS, POOL_FLAG } from './devilBosses';

test('a lost connection takes neither the result of a fight nor the wait for friends, and leaves no devil that has gone', () => {
  const { data, tell } = givenPlayer();
  const { DevilNode: node } = data;
  const devil = new wire.BefallEntryInfo({ befallId: 7n });
  const result = new ResEndPanelBaseMsg();
  tell(new wire.ResMyBefallsInfoMsg({ entrys: [devil] }), new wire.ResAskForHelpCDMsg({ askCD: 60 }));
  node.setDevilEndPanelBaseMsg(result);
  const known = () => [node.getDevilEndPanelBaseMsg, node.askFriendCD, node.getDevilBoss(7n)?.befallId];
  expect(known()).toEqual([result, 60, 7n]);
  // A login empties the devils, which the server tells anew, but carries over the result and the
  // wait.
  tell(new ResMyPlayerInfoMsg({ personId: 1n }));
  expect(known()).toEqual([result, 60, undefined]);
  // Leaving the account resets everything, the two survivors of the login included.
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(known()).toEqual([null, 0, undefined]);
});

test('the red point follows the devils of the killer pool, and goes with a friend’s devil that has fled', () => {
  const { data, tell } = givenPlayer();
  const points = vi.spyOn(data.RPData, 'clientSetRP');
  const shown = () => points.mock.lastCall?.[1];
  tell(new wire.ResTicketInfoMsg({ ticketCnt: 1 }), new wire.NotifyBeKillerMsg({ isKiller: 1 }));
  const beaten = new wire.BefallEntryInfo({ befallId: 7n, befallFlag: POOL_FLAG, state: DevilState.killed });
  tell(new wire.ResRemoteBefallPoolMsg({ infos: [beaten] }));
  // The one ticket adds nothing yet, because there is no new devil of a friend: the 1 is the
  // reward.
  expect(shown()).toBe(1);
  // This answer names no devil, so 7n drops out of the pool and takes its reward along.
  tell(new wire.ResRemoteBefallPoolMsg());
  expect(shown()).toBe(0);

  const friend = new RelationInfoBean({ role: new RoleSimpleBean({ roleId: 2n }) });
  // Told before the devil, so that its owner is already a friend when it arrives.
  tell(new ResRelationListMsg({ type: FRIENDS, relationInfos: [friend] }));
  const fled = new wire.BefallEntryInfo({ befallId: 8n, belongRoleId: 2n, state: DevilState.over });
  tell(new wire.ResEntryInfoAddMsg({ befallInfo: fled }));
  // A devil that is over has no reward. This 1 comes from the ticket together with the friend's
  // new devil.
  expect(shown()).toBe(1);
  data.DevilNode.isDevilOkOrTipsAndRemove(8n);
  expect(shown()).toBe(0);
});

test('without tickets a red point still calls to a reward, and to the lamp only while it would bring a devil', () => {
  const { data, tell } = givenPlayer();
  const points = vi.spyOn(data.RPData, 'clientSetRP');
  const shown = () => points.mock.lastCall?.[1];
  const own = { befallId: 7n, belongRoleId: data.CharactorInfo.personId };
  tell(new wire.ResWishRemainingCntMsg({ remainingCnt: 3 }));
  // With no rewards the lamp's remaining wishes are shown.
  expect(shown()).toBe(3);
  tell(new wire.ResMyBefallsInfoMsg({ entrys: [new wire.BefallEntryInfo(own)] }));
  // An own living devil blocks the lamp, so its 3 wishes no longer count.
  expect(shown()).toBe(0);
  const killed = new wire.BefallEntryInfo({ ...own, state: DevilState.killed });
  tell(new wire.ResMyBefallsInfoMsg({ entrys: [killed] }));
  // The lamp is still blocked, but a reward counts without any ticket.
  expect(shown()).toBe(1);
});
