/*
 * Checks which zone of the honor list is shown when answers come late, how long a zone's lists are
 * reused, and that a new day resets the likes.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { HOUR } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  ReqTopHonorZoneMsg,
  ResDayLikeCntMsg,
  ResTopHonorInfoMsg,
  ResTopHonorZoneMsg,
} from '../../../protocol/topArena';

test('whoever is back at his own zone stays there, though another one is told late', () => {
  const { data, tell } = givenPlayer();
  const { topHonor } = data;
  const shown = () => topHonor.getData().currZoneId;
  topHonor.reqTopHonorInfo();
  tell(new ResTopHonorInfoMsg({ myZoneId: 1 }));
  topHonor.reqTopHonorZone(2);
  topHonor.reqTopHonorZone(1);
  // The answer to the earlier choice. Zone 1 is chosen again and its lists are there, so zone 2 is
  // only stored.
  tell(new ResTopHonorZoneMsg({ zoneId: 2 }));
  expect(shown()).toBe(1);
  topHonor.reqTopHonorZone(2);
  expect(shown(), 'it has been told by now').toBe(2);
  topHonor.reqTopHonorZone(3);
  tell(new ResTopHonorZoneMsg({ zoneId: 3 }));
  expect(shown()).toBe(3);
});

test('with a new day a player may like champions again, though no server tells him so', () => {
  const { data, tell } = givenPlayer();
  tell(new ResDayLikeCntMsg({ likeCnt: 3 }));
  // Only the event is sent, with no count from the server.
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  expect(data.topHonor.getData().likeCnt).toBe(0);
});

test('after a sleep of the phone a zone is asked for anew', () => {
  const { data, tell, asked } = givenPlayer();
  tell(new ResTopHonorZoneMsg({ zoneId: 2 }));
  // The first round falls within the minute after the answer and sends nothing; an hour later the
  // lists are stale, which makes one request.
  const requests = [0, HOUR].map(slept => {
    GameUtils.ServerTime += slept;
    data.topHonor.reqTopHonorZone(2);
    return asked(ReqTopHonorZoneMsg).length;
  });
  expect(requests).toEqual([0, 1]);
});
