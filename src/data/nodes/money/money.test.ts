/*
 * Checks how the player's data follows the messages about payments: cards, first recharge rewards,
 * gift pages, VIP and privileges. Each test builds a fresh player, feeds it server messages with
 * tell, moves the clock with pass where time matters, and counts requests with asked. Config rows
 * are put in by given, so the expected numbers follow from the rows and messages within the test.
 */
import { describe, expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { cfg } from '../../../framework/cfg';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  PrivilegeInfo,
  ResAngelPrivilegePanelMsg,
  ResGodPrivilegePanelMsg,
} from '../../../protocol/benefits';
import { Giftpack, ReqPageMsg, ResFreeGiftMsg, ResPageMsg } from '../../../protocol/giftPack';
import { ResMyPlayerInfoMsg, ResPlayerVipInfoMsg } from '../../../protocol/player';
import {
  RechargeInfoBean,
  ReqRechargeInfoMsg,
  ResCChargeRecordMsg,
  ResFirstRechargeInfoMsg,
  ResGetFirstRechargeRewardIndexMsg,
  ResGetFirstRechargeRewardMsg,
  ResLifeCardInfoMsg,
  ResRechargeInfoMsg,
  ResRechargeSuccessMsg,
  ResRewardVipMsg,
  ResVipInfosMsg,
} from '../../../protocol/recharge';
import { q_freegift, q_novice_gift, q_recharge } from '../../config/moneyTables';
import { q_first_charge } from '../../config/reFirstManager';

describe('cards', () => {
  const cards = (...inSeconds: number[]) => {
    // The expiry is an absolute server time in seconds. A 0 stays 0 instead of becoming the
    // present moment, and a negative number gives a card that has already expired.
    const cardInfos = inSeconds.map(
      seconds => new RechargeInfoBean({ expireTime: seconds && GameUtils.ServerTime / 1000 + seconds }),
    );
    return new ResRechargeInfoMsg({ cardInfos });
  };

  it('are asked for again when the first one expires', () => {
    const { data, tell, pass, asked } = givenPlayer();
    let notices = 0;
    data.onChangeRecharge.add(null, () => notices++);
    // The first live card ends after 50 s; the entries with 0 and -10 must not cause a request.
    tell(cards(100, 50, 0, -10));
    pass(49_000);
    // One notice for the message and one for each of the 49 seconds make 50, with no request so
    // far.
    expect([notices, asked(ReqRechargeInfoMsg).length]).toEqual([50, 0]);
    // Now 52 s have passed, beyond the 50 of the first card.
    pass(3000);
    expect(asked(ReqRechargeInfoMsg)).toHaveLength(1);
    // Without a live card nothing is left to wait for, so the count of requests stays at 1.
    tell(cards(0, 0));
    pass(100_000);
    expect(asked(ReqRechargeInfoMsg)).toHaveLength(1);
  });
});

describe('the first recharge', () => {
  function givenRewards() {
    const player = givenPlayer({ vipLv: 1 });
    // The first index picks the reward type whose rows count, here 2; the second comes back as
    // newReFirstId.
    player.tell(new ResGetFirstRechargeRewardIndexMsg({ rewardIndex: 2, rewardGiftIndex: 9 }));
    // Stage 1 has two rows, the second a day later. The player's VIP level 1 meets the need of row
    // 3 but not of row 4. Row 5 is of another reward type, so stage 4 has no row of type 2.
    given(q_first_charge, [
      { q_id: 1, q_type: 1, q_reward_type: 2 },
      { q_id: 2, q_type: 1, q_reward_type: 2, q_reward_days: 1 },
      { q_id: 3, q_type: 2, q_reward_type: 2, q_need_vip: 1 },
      { q_id: 4, q_type: 3, q_reward_type: 2, q_need_vip: 2 },
      { q_id: 5, q_type: 4, q_reward_type: 1 },
    ]);
    return player;
  }

  it('brings rewards stage by stage', () => {
    const { data, tell } = givenRewards();
    expect([cfg.firstChargeType, data.RechargeNode.newReFirstId]).toEqual([2, 9]);
    const states = () => ([1, 2, 3, 4] as const).map(stage => data.RechargeNode.getRechargeState(stage));
    const told = (totalMoney: number, qid2: number, ...gotIds: number[]) =>
      tell(new ResFirstRechargeInfoMsg({ totalMoney, qid1: 1, qid2, qid3: 4, gotIds }));
    // Before the recharge info has come, even the stage without rows stands at 0.
    expect(states()).toEqual([0, 0, 0, 0]);
    told(0, 3);
    expect(states()).toEqual([0, 0, 0, 3]);
    told(6, 3, 1);
    // Row 1 is taken and row 2 is not, which makes stage 1 a 2. Stage 2 is at 1, as VIP 1 is
    // enough for row 3; stage 3 stays at 0, since row 4 needs 2.
    expect([states(), data.RechargeNode.openType]).toEqual([[2, 1, 0, 3], 1]);
    told(6, 0, 1, 2);
    // With both rows taken stage 1 is at 3. The info names no row for stage 2, so that one falls
    // back to 0 and the page still opens at 1.
    expect([states(), data.RechargeNode.openType]).toEqual([[3, 0, 0, 3], 1]);
    told(6, 3, 1, 2);
    // The page moves on to stage 2 only when stage 1 is finished and row 3 is offered.
    expect(data.RechargeNode.openType).toBe(2);
  });

  it('marks what was claimed, and calls back only then', () => {
    const { data, tell } = givenRewards();
    tell(new ResFirstRechargeInfoMsg({ totalMoney: 6, qid2: 3 }));
    const replies: number[] = [];
    for (const state of [0, 1]) {
      data.RechargeNode.ReqGetFirstRechargeReward(3, reply => replies.push(reply.state));
      tell(new ResGetFirstRechargeRewardMsg({ state, qid: 3 }));
    }
    // Of the two replies only the one with state 1 reaches the callback and marks row 3 as taken.
    expect([replies, data.RechargeNode.hasGetReward(3)]).toEqual([[1], true]);
  });

  it('is known beyond a lost connection, until the account changes', () => {
    const { data, tell } = givenRewards();
    const state = () => data.RechargeNode.getRechargeState(1);
    // The login message stands for a new connection of the same player; the info told before it
    // must survive.
    tell(new ResFirstRechargeInfoMsg({ totalMoney: 6, qid1: 1 }), new ResMyPlayerInfoMsg({ personId: 1n }));
    expect(state()).toBe(1);
    MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
    expect(state()).toBe(0);
  });
});

it('a payment is told of by the next login if its own news was lost, and not because an earlier one is counted late', () => {
  const { data, tell } = givenPlayer();
  services.uiSystem.hasOpeningPage = () => true;
  const alert = (services.alert = vi.fn());
  const login = new ResMyPlayerInfoMsg({ personId: 1n });
  const hasPaid = (totalMoney: number) => new ResFirstRechargeInfoMsg({ totalMoney });
  tell(hasPaid(100));
  data.RechargeNode.awaitPayment();
  // The first payment has had its news, but the total still stands at 100 when the second one
  // begins.
  tell(new ResRechargeSuccessMsg());
  data.RechargeNode.awaitPayment();
  // The rise from 100 to 200 belongs to the first payment, so it must not be taken for the second,
  // not even after the login.
  tell(hasPaid(200), login, hasPaid(200));
  expect(alert).not.toHaveBeenCalled();
  // The rise to 300 is the second payment, whose own news never came. The repeated round shows
  // that the same total isn't announced twice.
  for (let times = 0; times < 2; times++) tell(login, hasPaid(300));
  expect(alert).toHaveBeenCalledOnce();
  // This one is counted before the connection breaks, which takes the news along.
  data.RechargeNode.awaitPayment();
  // Unlike the rise to 200, this one has no earlier payment to account for it, so the login does
  // announce it.
  tell(hasPaid(400), login, hasPaid(400));
  expect(alert).toHaveBeenCalledTimes(2);
});

it('products that were bought before are told of when there are new ones', () => {
  const { data, tell } = givenPlayer();
  let notices = 0;
  data.onChangeRecharge.add(null, () => notices++);
  // The second record holds nothing new, so only one notice is expected.
  tell(new ResCChargeRecordMsg({ cChargeIds: [5] }), new ResCChargeRecordMsg({ cChargeIds: [5] }));
  expect([data.RechargeNode.hasCharged(5), data.RechargeNode.hasCharged(6), notices]).toEqual([
    true,
    false,
    1,
  ]);
  // The message leaves the recharge flag out, and the card then reads as not recharged.
  tell(new ResLifeCardInfoMsg({ isObtain: 1, day: 4 }));
  expect(data.RechargeNode.lifeCardInfo).toMatchObject({ isObtain: true, isRecharge: false, getDay: 4 });
});

describe('gift pages', () => {
  const page = (giftpackType: number, remainTime: number, ...ids: number[]) =>
    new ResPageMsg({
      giftpackType,
      remainTime,
      giftpack: ids.map(rechargeId => new Giftpack({ rechargeId })),
    });

  it('list the free packs first', () => {
    const { data, tell } = givenPlayer();
    given(q_recharge, [
      { q_id: 1, q_index: 3 },
      { q_id: 2, q_index: 1 },
      { q_id: 3, q_index: 5 },
    ]);
    given(q_freegift, [{ q_id: 3 }]);
    given(q_novice_gift, [{ q_id: 2 }]);
    // Pack 3 is free and comes first in spite of its index 5; then 2 with index 1 and 1 with index
    // 3. Pack 99 has no row in the table and is left out.
    tell(page(1, 0, 1, 2, 3, 99), page(2, 0, 1));
    const gifts = data.refreshGiftWeekNode;
    // Type 7 was never told and gives an empty list. The novice flag comes from pack 2.
    expect([gifts.getGiftIds(1), gifts.getGiftIds(7), gifts.isNoviceGift]).toEqual([[3, 2, 1], [], true]);
  });

  it('count down to their reset, and are asked for once when they come anew', () => {
    const { data, tell, pass, asked } = givenPlayer();
    tell(page(1, 3), page(2, 60));
    // The time is read before each second passes, so the first reading is the full 3.
    const left = [0, 1, 2, 3, 4].map(() => {
      const seconds = data.refreshGiftWeekNode.getResetTime(1);
      pass(1000);
      return seconds;
    });
    expect(left).toEqual([3, 2, 1, 0, 0]);
    // Two readings lie at 0, yet the page is asked for once; page 2 still has most of its 60 s.
    expect(asked(ReqPageMsg)).toMatchObject([{ giftpackType: 1 }]);
    // A remaining time of 0 in a new page means no countdown, so it must not lead to another
    // request.
    tell(page(1, 0));
    pass(10_000);
    expect(asked(ReqPageMsg)).toHaveLength(1);
  });

  it('count free packs, and are asked for when they are not there', () => {
    const { data, tell, asked } = givenPlayer();
    // The page is there, so the free pack is counted in place and nothing needs to be asked for.
    tell(page(1, 0, 5), new ResFreeGiftMsg({ giftpackType: 1, giftId: 5 }));
    expect([data.refreshGiftWeekNode.getGift(1, 5)?.purchasedCount, asked(ReqPageMsg).length]).toEqual([
      1, 0,
    ]);
    // Page 2 was never told: there is no pack to count on, and the page itself is requested.
    tell(new ResFreeGiftMsg({ giftpackType: 2, giftId: 5 }));
    expect(asked(ReqPageMsg)).toMatchObject([{ giftpackType: 2 }]);
  });
});

it('the VIP level and its claimed rewards are kept until the account changes', () => {
  const { data, tell } = givenPlayer();
  tell(
    new ResVipInfosMsg({ vip: 1, vips: [1] }),
    new ResRewardVipMsg({ vip: 2 }),
    new ResRewardVipMsg({ vip: 2 }),
    new ResPlayerVipInfoMsg({ playerId: 1n, vipLv: 3 }),
    new ResPlayerVipInfoMsg({ playerId: 2n, vipLv: 9 }),
  );
  // The level 3 replaces the 1 of the first message, the doubled claim of 2 is listed once, and
  // the level 9 of player 2 is ignored.
  expect([data.VipData, data.CharactorInfo.vipLv]).toMatchObject([{ vip: 3, vips: [1, 2] }, 3]);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(data.VipData).toBeUndefined();
});

it('both privileges share a table', () => {
  const { data, tell } = givenPlayer();
  const info = (type: number, state: number) => new PrivilegeInfo({ type, state });
  tell(
    new ResGodPrivilegePanelMsg({ info: info(1, 5) }),
    new ResGodPrivilegePanelMsg({ info: info(2, 6) }),
    new ResAngelPrivilegePanelMsg({ info: info(1, 7) }),
  );
  // The angel's info came last for type 1, so its 7 replaces the god's 5. Type 3 was never told.
  expect([1, 2, 3].map(type => data.BlessNode.getData().getInfo(type)?.state)).toEqual([7, 6, undefined]);
});
