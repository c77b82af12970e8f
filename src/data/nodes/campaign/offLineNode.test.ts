/*
 * Checks that each report of an absence opens its dialog once, although the player info that
 * follows it clears the report held by the node.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ResOfflinebenefitsMsg } from '../../../protocol/fastFight';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';

test('an absence is told once, also over a lost connection, and to no other player', () => {
  const { data, tell, pass, opened } = givenPlayer();
  const told = () => opened.filter(([what]) => what === DialogWindowType.OffLineExp).length;
  const report = new ResOfflinebenefitsMsg({ offlineTime: 3600 });
  tell(report, new ResMyPlayerInfoMsg({ personId: 1n }));
  pass(3000);
  expect([told(), data.OffLineData]).toEqual([1, report]);

  // Two reports around one login are both told, which takes the count from 1 to 3.
  tell(report, new ResMyPlayerInfoMsg({ personId: 1n }), new ResOfflinebenefitsMsg({ offlineTime: 600 }));
  pass(3000);
  expect(told()).toBe(3);

  // The account changes before the report has had its turn, so it is dropped and the count stays
  // at 3.
  tell(report);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  tell(new ResMyPlayerInfoMsg({ personId: 2n }));
  pass(3000);
  expect(told()).toBe(3);
});
