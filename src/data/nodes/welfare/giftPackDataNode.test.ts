/*
 * Drives the gift pack node through simulated server messages and simulated time, and checks what
 * it sends, what it opens and what it still holds. Tests fill the config tables they need with
 * given, build a player with setUp, feed replies through tell and let time run with pass. The
 * series test sets the online time directly, and the card test moves the server time without
 * stepping the clock.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/benefits';
import {
  GiftPackDetailed,
  ResGiftPackUpdateRemainingDataMsg,
  ResNewAvailableGiftPackMsg,
} from '../../../protocol/giftPack';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { q_giftpack, q_online_ten, q_onlinereward, q_privilege } from '../../config/giftPackProtoManager';

/**
 * Tables have to be given before this is called, as the tests below do. The count covers all
 * requests of a kind since the player was made, so expectations are running totals and not
 * differences.
 */
function setUp() {
  const player = givenPlayer();
  services.isGuiding = () => false;
  const count = (kind: new () => object) => player.sent.filter(one => one instanceof kind).length;
  return { ...player, node: player.data.GiftPackNode, count };
}

/**
 * Ten steps of 100 ms make a second. Loops run by the clock but work out amounts from server time,
 * so both move together, server time first, and a loop that fires in a step reads the new time.
 */
function pass(seconds: number) {
  for (let i = 0; i < seconds * 10; i++) {
    GameUtils.ServerTime += 100;
    clock.step(100);
  }
}

test('the series asks the server only when a reward unlocks or the next target begins', () => {
  given(q_onlinereward, [
    { q_id: 1, q_time: 60 },
    { q_id: 2, q_time: 660 },
  ]);
  const { node, count, tell } = setUp();
  const asksAt = (seconds: number) => {
    node.onlineTime = seconds;
    return count(wire.ReqOnlineRewardInfoMsg);
  };
  // With the first target at 60, the time left goes 30, 0, 0. The request goes out on the step to
  // 0 and isn't repeated while it stays there.
  expect([asksAt(30), asksAt(60), asksAt(61)]).toEqual([0, 1, 1]);
  // The first reply has a failing status, so its id 2 must not be taken. The same success comes
  // twice to show that ids are merged without duplicates.
  for (const [status, gotQids] of [
    [0, [2]],
    [1, [1]],
    [1, [1]],
  ] as const) {
    node.ReqGetOnlineReward(-1, node, () => {});
    tell(new wire.ResGetOnlineRewardMsg({ status, gotQids: [...gotQids] }));
  }
  // Reward 2 is now the target: at 62 seconds the time left jumps from 0 to 598, which asks once
  // more, and 597 after it doesn't.
  expect([node.gotQids, asksAt(62), asksAt(63)]).toEqual([[1], 2, 2]);
});

test('who has claimed the whole series is offered none of it at his next login, nor later', () => {
  given(q_onlinereward, [{ q_id: 1, q_time: 60 }]);
  const { node, tell } = setUp();
  // Before the server has told of the claims the series counts as absent, although no reward is
  // marked as claimed yet.
  const shown = [node.hasSeries];
  for (const gotQids of [[], [1]]) {
    tell(new wire.ResOnlineRewardInfoMsg({ gotQids }));
    shown.push(node.hasSeries);
  }
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect([...shown, node.hasSeries]).toEqual([false, true, false, false]);
});

test('the counter stops at a full unit and asks once', () => {
  given(q_online_ten, [{ q_id: 1, q_time: 600, q_max_count: 10 }]);
  const { node, count, tell } = setUp();
  // One second short of the unit of 600. Three seconds pass, yet the count must stay at 600 and
  // the loop must have ended after its one request.
  tell(new wire.ResOnlineTenInfoMsg({ countSec: 599 }));
  pass(3);
  expect([node.TenOnlineInfo?.countSec, count(wire.ReqOnlineTenInfoMsg)]).toEqual([600, 1]);
});

test('of new packs the first is shown, once; withdrawn and unknown ones are not kept; a login forgets all', () => {
  given(
    q_giftpack,
    [1, 2, 3].map(q_id => ({ q_id, q_trigger_type: 'Level' })),
  );
  const { node, tell, opened } = setUp();
  // Pack 4 has no row in the table and pack 3 is already withdrawn, so only 1 and 2 are kept. All
  // four claim to be news.
  const giftPacks = [1, 2, 3, 4].map(
    id =>
      new GiftPackDetailed({
        giftPackId: id,
        isFirst: 1,
        remainingTime: 100 * id,
        remainingCnt: 1,
        status: id === 3 ? 3 : 1,
      }),
  );
  tell(new ResNewAvailableGiftPackMsg({ giftPacks }));
  pass(3);
  // Pack 2 has the longest time, 200 seconds, less the 3 that have passed.
  expect([opened, node.maxTimeLength]).toEqual([[['openGiftPacks', 1]], 197]);
  tell(new ResNewAvailableGiftPackMsg({ giftPacks: [new GiftPackDetailed({ ...giftPacks[1], status: 3 })] }));
  pass(3);
  expect(node.packsOnOffer.map(pack => pack.giftPackId)).toEqual([1]);
  expect(opened, 'none for a pack that has been withdrawn').toHaveLength(1);
  // Pack 2 is on offer again and gets announced, but the next message takes its last piece before
  // time moves on. The window must check the offer when it opens, not when it was announced.
  tell(new ResNewAvailableGiftPackMsg({ giftPacks: [new GiftPackDetailed({ ...giftPacks[1] })] }));
  tell(
    new ResGiftPackUpdateRemainingDataMsg({
      giftPacks: [new GiftPackDetailed({ ...giftPacks[1], remainingCnt: 0 })],
    }),
  );
  pass(3);
  expect(opened, 'nor for one that is sold out before its turn').toHaveLength(1);
  tell(new ResMyPlayerInfoMsg());
  expect([node.allGiftPacks, node.maxTimeLength]).toEqual([[], 0]);
  // The server calls pack 1 news again after the login, but it was shown before, so no second
  // window may open.
  tell(
    new ResNewAvailableGiftPackMsg({ giftPacks: [new GiftPackDetailed({ ...giftPacks[0], isFirst: 1 })] }),
  );
  pass(3);
  expect(opened).toHaveLength(1);
});

test('a pack of which the player knows is no news after a lost connection, but when it comes anew', () => {
  given(q_giftpack, [{ q_id: 1, q_trigger_type: 'Level' }]);
  const { tell, opened } = setUp();
  const openedAfterOffer = () => {
    const pack = { giftPackId: 1, isFirst: 1, remainingTime: 100, remainingCnt: 1, status: 1 };
    tell(new ResNewAvailableGiftPackMsg({ giftPacks: [new GiftPackDetailed(pack)] }));
    pass(3);
    return opened.length;
  };
  expect(openedAfterOffer()).toBe(1);
  // The connection is lost once more before the packs have come.
  for (let login = 0; login < 2; login++) tell(new ResMyPlayerInfoMsg());
  // The second login found no packs to remember, so the memory of the first one must have survived
  // it.
  expect(openedAfterOffer()).toBe(1);
  tell(new ResMyPlayerInfoMsg());
  // From here on the login counts as finished, and the same pack sent as news is a new offer.
  MsgDispatcher.Instance.sendEvent(Message.FIRST_ANSWERS);
  expect(openedAfterOffer()).toBe(2);
});

test('a pack that each login calls news, while the player is elsewhere, is shown once', () => {
  given(q_giftpack, [{ q_id: 1, q_trigger_type: 'Level' }]);
  const { tell, opened } = setUp();
  services.uiState = { ...services.uiState, isPageMainShow: false };
  for (let login = 0; login < 3; login++) {
    const pack = { giftPackId: 1, isFirst: 1, remainingTime: 100, remainingCnt: 1, status: 1 };
    tell(
      new ResMyPlayerInfoMsg(),
      new ResNewAvailableGiftPackMsg({ giftPacks: [new GiftPackDetailed(pack)] }),
    );
  }
  services.uiState = { ...services.uiState, isPageMainShow: true };
  pass(5);
  expect(opened).toEqual([['openGiftPacks', 1]]);
});

test("a privilege card counts its cycle down, and isn't the next account's", () => {
  given(q_privilege, [{ q_id: 7, q_buying_cycle: 1 }]);
  const { node, tell } = setUp();
  const record = new wire.PrivilegeCardBuyRecord({
    qid: 7,
    buyTime: BigInt(GameUtils.ServerTime - 3_600_000),
  });
  // Bought an hour ago with a cycle of one day, which leaves 23 hours, or the 82,800,000 ms added
  // below.
  tell(new wire.ResBuyPrivilegeCardMsg({ record }));
  expect(node.GetCycleTime(7)).toContain('23:00:00');
  GameUtils.ServerTime += 82_800_000;
  expect([node.hasPrivileCard(7), node.GetCycleTime(7)]).toEqual([
    false,
    expect.stringContaining('00:00:00'),
  ]);
  // One second before the end the card still holds; at exactly 0 left, checked above, it doesn't.
  GameUtils.ServerTime -= 1000;
  expect(node.hasPrivileCard(7)).toBe(true);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(node.hasPrivileCard(7)).toBe(false);
});
