/*
 * Runs the welfare pages on small config tables and server messages made up on the spot, and
 * checks what a player sees and what is sent. A test prepares a player or a stage, fills the
 * tables with given, puts a view on the stage, then delivers messages and lets time pass. Many
 * readings are collected in a list and compared at the end, so the order of the steps is part of
 * what is checked.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { givenStage } from '../../../../test/givenStage';
import { GameConfig } from '../../../core/gameConfig';
import { orders } from '../../../core/orders';
import {
  q_inneract_week_gift_pack,
  q_weekgift_link,
} from '../../../data/config/activities/innerActivityTables';
import { q_return_gift } from '../../../data/config/giftPackProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { q_lang } from '../../../data/config/langProtoMgr';
import {
  q_lifetime_card,
  q_lifetime_card_exreward,
  q_month_angel_privilege,
  q_month_card,
} from '../../../data/config/moneyTables';
import { q_dailylogin_gift, q_find_main } from '../../../data/config/welfare/smallWelfareTables';
import { getTasks, reqRewardsData } from '../../../data/nodes/activities/devEveryWeekUtils';
import { MINUTE, SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import type { Component } from '../../../platform/kit/component';
import type { Label } from '../../../platform/kit/label';
import type { List } from '../../../platform/kit/list';
import type { View } from '../../../platform/kit/package';
import { stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import {
  FindBackItem,
  PrivilegeInfo,
  ReqFindBackInfoMsg,
  ReqFindBackOneKeyRewardMsg,
  ResAngelPrivilegePanelMsg,
  ResFindBackInfoMsg,
  ResInvestmentBenefitsMsg,
  SignInfo,
} from '../../../protocol/benefits';
import {
  DailyGiftInfo,
  ReqDailyGetGiftMsg,
  ReqDailyGiftInfoMsg,
  ResDailyGiftInfoMsg,
} from '../../../protocol/giftPack';
import * as inner from '../../../protocol/innerActivities';
import { ResMyPlayerInfoMsg, ResPlayerLevelUpMsg } from '../../../protocol/player';
import { RechargeInfoBean, ResLifeCardInfoMsg, ResRechargeInfoMsg } from '../../../protocol/recharge';
import { createCommand } from '../../framework/composite';
import { offerAfterLogin } from '../../framework/system/offerAfterLogin';
import { offerUI } from '../../framework/system/offerUI';
import type { CommonCom } from '../../packages/CommonCom';
import { MonthCardPanel } from './cards/monthCardPanel';
import { RssCardPanel } from './cards/rssCardPanel';
import { subscriptionOf } from './cards/subscription';
import { Investment } from './investment';
import { LifeCardPage } from './lifeCardPage';
import { ResBackPage } from './resBackPage';
import { SignInComp, SignStatus } from './signInComp';
import { DinnerGift } from './timedGifts';

test('each chain shows its next pack or its bought end, and only an unbought one is offered for an item', () => {
  const { data, tell } = givenPlayer();
  // Pack 10 has state 2 and names 20 as the next, so 20 takes its place. Pack 5 has state 2 as
  // well but no next one, so it stays as the end of its chain. Pack 40 with state 0 is not shown
  // at all.
  const packs = [
    { q_id: 5, q_type: 2, q_next_id: 0, state: 2 },
    { q_id: 10, q_type: 1, q_next_id: 20, state: 2 },
    { q_id: 30, q_type: 1, q_reward: '7,30', state: 1 },
    { q_id: 20, q_type: 1, q_reward: '7,20', state: 1 },
    { q_id: 40, q_type: 1, state: 0 },
  ];
  given(q_inneract_week_gift_pack, packs);
  given(
    q_weekgift_link,
    [1, 2].map(type => ({ q_id: type, q_item_id: String(type), q_discount: 8 })),
  );
  const offered: unknown[] = [];
  const ask = (item: number) =>
    reqRewardsData(item, ({ ctrlIndex, rewards }) =>
      offered.push([ctrlIndex, rewards.map(one => Number(one.num))]),
    );
  // Asked before any mission is known, so its answer can only come once the message below has been
  // delivered.
  ask(1);
  const missions = packs.map(
    ({ q_id, state }) =>
      new inner.InnerActivityMissionInfo({ mId: q_id, widgets: [JSON.stringify({ type: 3, state })] }),
  );
  tell(
    new inner.ResInnerActivityDetailInfoMsg({
      detail: new inner.InnerActivityDetailInfo({ activityId: 5, missions }),
    }),
  );
  ask(2);
  // Item 1 links to type 1, where pack 20 is offered and not 30, with the count from '7,20'. Item
  // 2 links to type 2, whose only pack is bought, hence index 0 and no rewards.
  expect(offered).toEqual([
    [1, [20]],
    [0, []],
  ]);
  const shown = getTasks(data.InnerActivity.getData().getActivityInfo(5)!.getMissions(0));
  // The bought pack 5 comes last although it is first in the table.
  expect(shown.map(pack => pack.mId)).toEqual([20, 30, 5]);
});

test('a day is signed before it is missed, and missed before it is today', () => {
  const statusOf = (info: Partial<SignInfo>) => {
    const day = new SignInComp();
    day.init(3, 1, 1, new SignInfo({ nowday: 3, ...info }));
    return day.getStatus;
  };
  // The cases overlap on purpose: day 3 is first in both lists, then only in remedydays, then
  // merely today. In the last case today is already 4 and neither list has day 3, so it is closed.
  expect([{ donedays: [3], remedydays: [3] }, { remedydays: [3] }, {}, { nowday: 4 }].map(statusOf)).toEqual([
    SignStatus.signed,
    SignStatus.missed,
    SignStatus.today,
    SignStatus.closed,
  ]);
});

// The rechargeId shows which payment was chosen: 1 comes from q_recharge_id for type 1, and 2 from
// q_sub_recharge_id for type 2. Type 1 has no terms even on iOS, and the recover button is
// expected only for type 2 on iOS.
test.each([
  ['1', 'sam', true, { content: '', rechargeId: 1, hasRecoverButton: false }],
  ['2', 'sam', true, { content: 'ios', rechargeId: 2, hasRecoverButton: true }],
  ['2', 'onestore', false, { content: 'one', rechargeId: 2, hasRecoverButton: false }],
])(
  'a privilege of type %s in the store %s (iOS: %s) has its own terms',
  (subscribeType, subscribeChannel, isIos, shown) => {
    const { tell } = givenPlayer({}, { language: 'en', subscribeType, subscribeChannel });
    // This flag is shared by all rows, so each sets it for itself.
    GameConfig.IS_ON_IOS = isIos;
    given(q_month_angel_privilege, [{ q_id: 1, q_recharge_id: 1, q_sub_recharge_id: 2 }]);
    // Each text has its own word, so content also tells under which key it was found.
    given(q_lang, [
      { q_id: '204003', q_text: 'ios' },
      { q_id: '204001one', q_text: 'one' },
    ]);
    tell(new ResAngelPrivilegePanelMsg({ info: new PrivilegeInfo({ type: 1 }) }));
    expect(subscriptionOf(3011)).toMatchObject(shown);
  },
);

test('after its last day with an extra reward the life card shows the first one with a count of 0', () => {
  const { tell } = givenStage();
  given(q_lifetime_card, [{ q_id: 1, q_reward: '-2,100' }]);
  given(q_lifetime_card_exreward, [{ q_id: 1, q_reward: '-2,10' }]);
  const view = createCommand(LifeCardPage).View!;
  stage.add(view);
  // Day 1 has the only row, so its count is the 10 of '-2,10'. Day 2 finds none, falls back to the
  // row of day 1 and has the count replaced by 0.
  const counts = [1, 2].map(day => {
    tell(new ResLifeCardInfoMsg({ day }));
    const list = view.child('extraRewards') as List<View<(typeof CommonCom)['components']['ItemIconCom']>>;
    return list.rowOf(0)!.m_item_num.text;
  });
  expect(counts).toEqual(['10', '0']);
});

test('the button of the life card stays while the card is shown anew', () => {
  const { tell } = givenStage();
  given(q_lifetime_card, [{ q_id: 1 }]);
  const page = createCommand(LifeCardPage);
  const button = page.View!.child('button')!;
  stage.add(page.View!);
  // Checking visible alone would not do, since a button with alpha 0 cannot be seen either.
  const isSeen = () => button.visible && !!button.alpha;
  const seen = [isSeen()];
  tell(new ResLifeCardInfoMsg());
  // Renewing an open page must not hide the button again, though no new message follows.
  page.renew(() => {});
  seen.push(isSeen());
  // Taking the page off and putting it back is a new visit: the button is hidden until the server
  // answers again, so the last reading is false.
  page.View!.removeSelf();
  stage.add(page.View!);
  expect([...seen, isSeen()]).toEqual([false, true, false]);
});

test('whoever waits for a meal reads when it comes, and is offered it when its hour has come', () => {
  const { tell, pass, asked, tips } = givenStage();
  offerAfterLogin();
  given(q_dailylogin_gift, [{ q_id: 1, q_start: '17:00', q_close: '24:00' }]);
  const view = createCommand(DinnerGift).View!;
  stage.add(view);
  // Tells the meal's state, taps its button and returns how many claims have been sent so far.
  const claim = (state: number) => {
    tell(new ResDailyGiftInfoMsg({ giftInfo: [new DailyGiftInfo({ qId: 1, state })] }));
    pointer.click(((view.child('items') as List).rowOf(0) as Component).child('btn')!);
    return asked(ReqDailyGetGiftMsg).length;
  };
  // In state 0 the tap sends no claim and shows a tip with text 5001 instead.
  expect([claim(0), tips]).toEqual([0, [expect.stringContaining('5001')]]);
  pass(MINUTE);
  // The page must ask again by itself: nothing touches it during that minute.
  expect(asked(ReqDailyGiftInfoMsg)).toHaveLength(2);
  expect(claim(1)).toBe(1);
});

test('a month card of which the server no longer tells has ended, but not one of which it has yet to tell', () => {
  const { tell } = givenStage();
  given(
    q_month_card,
    [1, 2].map(q_id => ({ q_id, q_cost_diamond: 300 })),
  );
  const view = createCommand(MonthCardPanel).View!;
  stage.add(view);
  const cards = ['left', 'right'].map(side => view.child(side) as Component);
  const active = () => cards.map(card => card.controller('activation')!.selectedPage);
  // ServerTime counts milliseconds and expireTime seconds, hence the division; this card runs for
  // another minute.
  const card = new RechargeInfoBean({ modelId: 1, expireTime: GameUtils.ServerTime / 1000 + 60 });
  tell(new ResRechargeInfoMsg({ cardInfos: [card] }));
  expect(active()).toEqual(['none', 'active']);
  // The player's own message says nothing about cards, so the running card must stay active.
  tell(new ResMyPlayerInfoMsg());
  expect(active()).toEqual(['none', 'active']);
  // An empty list is an answer too: card 1 is missing from it and therefore over, though its
  // expireTime is still ahead.
  tell(new ResRechargeInfoMsg());
  expect(active()).toEqual(['none', 'none']);
});

test('a month card is offered only when the server has told that it has ended, and at once after that', () => {
  givenStage();
  orders.begin();
  given(q_month_card, [{ q_id: 1, q_cost_diamond: 300 }]);
  // Negative seconds make a card that has already ended: -60 puts its end a minute before the
  // server's time.
  const tell = (seconds: number) => {
    const card = new RechargeInfoBean({ modelId: 1, expireTime: GameUtils.ServerTime / 1000 + seconds });
    orders.deliver(new ResRechargeInfoMsg({ cardInfos: [card] }));
  };
  // Each reading opens a new panel after the message was delivered, so the panel must know at once
  // what was told before it existed.
  const isOffered = () => {
    const view = createCommand(MonthCardPanel).View!;
    stage.add(view);
    const button = (view.child('right') as Component).child('button')!;
    return button.isShown && button.alpha > 0;
  };
  // Silence is not taken for a missing card: without this case a running card could be offered for
  // sale while its message is on the way.
  expect(isOffered()).toBe(false);
  tell(60);
  expect(isOffered()).toBe(false);
  tell(-60);
  expect(isOffered()).toBe(true);
});

test('the rewards of an investment are listed when the server has told which are due, and stay when they are shown anew', () => {
  const { tell } = givenStage();
  given(q_return_gift, [{ q_id: 1, q_level: 1 }]);
  const view = createCommand(Investment).View!;
  const rows = () => (view.child('listGet') as List).numItems;
  stage.add(view);
  // The table already has its row here, yet the list must stay empty until the server has spoken.
  const before = rows();
  tell(new ResInvestmentBenefitsMsg({ fundType: 1, isBuy: 1 }));
  expect([before, rows()]).toEqual([0, 1]);
  // Unlike the button of the life card, the row must be there on the second visit without a new
  // message.
  view.removeSelf();
  stage.add(view);
  expect(rows()).toBe(1);
});

test('a reward of an investment can be claimed as soon as the player has its level', () => {
  const { tell, pass } = givenStage();
  offerUI();
  given(q_return_gift, [{ q_id: 1, q_level: 30 }]);
  const view = createCommand(Investment).View!;
  stage.add(view);
  // fundType 1 is PlanType.normal, whose levels come from q_return_gift.
  tell(new ResInvestmentBenefitsMsg({ fundType: 1, isBuy: 1 }));
  const isDue = [29, 30].map(currentLevel => {
    tell(new ResPlayerLevelUpMsg({ personId: 1n, currentLevel }));
    // The row is read a second after the new level and not at once, which leaves the list time to
    // be redrawn.
    pass(SECOND);
    return (view.child('listGet') as List).rowOf(0)?.child('btn')?.touchable;
  });
  expect(isDue).toEqual([false, true]);
});

test('what was missed is asked for again when the day ends at five', () => {
  const { pass, asked } = givenStage();
  // Months count from 0 in Date.UTC, so this is the first of June, three seconds before five.
  GameUtils.ServerTime = Date.UTC(2024, 5, 1, 4, 59, 57);
  stage.add(createCommand(ResBackPage).View!);
  // After 2 seconds it is 4:59:59 and only the first question has been sent. After 3 more it is
  // 5:00:02 and the second has followed. Another 3 bring no third, so the page asks once per
  // change of day.
  const counts = [2, 3, 3].map(seconds => {
    pass(seconds * SECOND);
    return asked(ReqFindBackInfoMsg).length;
  });
  expect(counts).toEqual([1, 2, 2]);
});

test('whoever can pay for each thing that he missed gets all at once, also when they cost different moneys', () => {
  const { data, tell, pass, asked } = givenStage();
  offerAfterLogin();
  // Enough for both costs, 20 of one money and 10000 of the other, which cannot be added up into
  // one sum.
  Object.assign(data.CharactorInfo, { diamond: 50, gold: 50_000 });
  data.FuncOpenData.funcHasOpen = () => true;
  given(q_item, [{ q_id: -2 }, { q_id: -1 }]);
  given(q_find_main, [
    { q_id: 1, q_cost: '-2,20' },
    { q_id: 2, q_cost: '-1,10000' },
  ]);
  const view = createCommand(ResBackPage).View!;
  stage.add(view);
  tell(new ResFindBackInfoMsg({ items: [1, 2].map(mainId => new FindBackItem({ mainId, num: 1 })) }));
  pass(SECOND);
  const button = view.child('button') as Label;
  // Both costs must stand on the button, in the order of the items.
  expect(button.title).toMatch(/20.*10000/);
  button.emit('click', undefined as never);
  expect(asked(ReqFindBackOneKeyRewardMsg)).toHaveLength(1);
});

// Two ways to end the same wait: the message arrives, or orders learns that it will not come.
// Without the second the offer would stay hidden for good.
test.each([
  ['has told who holds it', () => orders.deliver(new ResRechargeInfoMsg())],
  ['turns out never to tell that', () => orders.passOver([ResRechargeInfoMsg.id])],
])('a subscribed card is offered when the server %s', (_, settle) => {
  givenStage();
  orders.begin();
  const panel = createCommand(RssCardPanel);
  const buy = panel.View!.child('n1')!;
  const isOffered = () => {
    stage.add(panel.View!);
    panel.performDisplay(211);
    return buy.isShown && buy.alpha > 0;
  };
  expect(isOffered()).toBe(false);
  settle();
  // The panel is taken off first because isOffered puts the same one on the stage again.
  panel.View!.removeSelf();
  expect(isOffered()).toBe(true);
});
