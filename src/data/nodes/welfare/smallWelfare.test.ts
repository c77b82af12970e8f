/*
 * Tests the smaller welfare nodes from the outside, by way of messages. Each test gets a fresh
 * player from givenPlayer, feeds in server messages with tell, and then reads the nodes or the
 * requests collected in sent. Where time matters, GameUtils.ServerTime is moved on by a relative
 * amount, so the results don't depend on its starting value.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameUtils } from '../../../framework/utils/gameUtils';
import * as benefits from '../../../protocol/benefits';
import { ReqDailyActivitySimpleInfoMsg, ResActiveLevelUpdatedMsg } from '../../../protocol/dailyActivity';
import * as gifts from '../../../protocol/giftPack';
import { ResTurntableBoxPanelMsg, ResTurntableBoxRewardMsg, TurntableBox } from '../../../protocol/turntable';

test('a benefit counts down, and the server is asked when it has run out', () => {
  const { data, tell, sent } = givenPlayer();
  const node = data.onLineBenefitNode;
  const onlineStatus = [new benefits.OBLevelDetail({ benefitId: 1, remainTime: 10 })];
  tell(new benefits.ResOnlineBenefitsMsg({ onlineStatus }));
  const asked = () => sent.filter(one => one instanceof benefits.ReqOnlineBenefitsMsg).length;
  GameUtils.ServerTime += 2500;
  // After 2.5 of 10 seconds 7.5 are left, which shows as 7. Benefit 2 was not in the message and
  // so has no value, and nothing has been asked yet.
  expect([node.cdString(1), node.cdString(2), asked()]).toEqual([7, undefined, 0]);
  GameUtils.ServerTime += 8000;
  // Now 10.5 seconds have passed: the value stops at 0 instead of going negative, and exactly one
  // request has gone out.
  expect([node.cdString(1), asked()]).toEqual([0, 1]);
  // An onlineTime of -1 takes the data away, even though the message still lists a benefit.
  tell(new benefits.ResOnlineBenefitsMsg({ onlineTime: -1, onlineStatus }));
  expect(node.getData()).toBeUndefined();
});

test('a claimed gift that was not listed counts at the weekend only', () => {
  const { data, tell } = givenPlayer();
  tell(new gifts.ResWeekendGiftInfoMsg({ countdownTime: 3600 }));
  tell(new gifts.ResWeekendGetGiftMsg({ giftInfo: new gifts.WeekendGiftInfo({ qId: 1, state: 2 }) }));
  tell(new gifts.ResDailyGetGiftMsg({ giftInfo: new gifts.DailyGiftInfo({ qId: 1, state: 2 }) }));
  GameUtils.ServerTime += 10_500;
  // The weekend node adds the unlisted gift, while the daily node leaves it out and answers 0. Of
  // the 10.5 seconds 10 whole ones count, hence 3600 - 10 = 3590.
  expect([
    data.WeekendGfitData.getState(1),
    data.DailyLoginGfitData.getState(1),
    data.WeekendGfitData.cd,
  ]).toEqual([2, 0, 3590]);
});

test('what is found back is claimed in every entry; with nothing missed all counts as got', () => {
  const { data, tell } = givenPlayer();
  // Fetched once and read again after the messages, so this object has to reflect later changes.
  const missed = data.FindBackResData.getData();
  expect(missed.isGot(1)).toBe(true);
  tell(
    new benefits.ResFindBackInfoMsg({
      items: [1, 2, 1].map((mainId, num) => new benefits.FindBackItem({ mainId, num })),
    }),
  );
  tell(new benefits.ResFindBackRewardMsg({ mainId: 1 }));
  // Entries 0 and 2 share mainId 1, so a single reward message sets both to 1. Id 3 isn't listed,
  // but as something was missed it no longer counts as got.
  expect([missed.m_items.map(item => item.state), missed.isGot(3), missed.getItemCount(1)]).toEqual([
    [1, 0, 1],
    false,
    2,
  ]);
});

test('the boxes of the day are asked for at each change of the activity, and at each new day', () => {
  const { tell, sent } = givenPlayer();
  const asked = [40, 40, 0, 0].map(newActiveLevel => {
    tell(new ResActiveLevelUpdatedMsg({ newActiveLevel }));
    return sent.filter(one => one instanceof ReqDailyActivitySimpleInfoMsg).length;
  });
  // Counts are compared with the one after the first message, so earlier requests don't matter.
  // The second 40 asks nothing, the fall to 0 asks once, and the repeated 0 asks again because it
  // stands for a new day.
  expect(asked.map(count => count - asked[0])).toEqual([0, 0, 1, 2]);
});

test('the wheel skips the slots that are taken', () => {
  const { data, tell } = givenPlayer();
  const box = data.RotateBoxNode.getData();
  tell(
    new ResTurntableBoxPanelMsg({ turntableId: 9n, infos: [3, 5].map(index => new TurntableBox({ index })) }),
  );
  const take = (index: number) =>
    tell(new ResTurntableBoxRewardMsg({ addInfos: [new TurntableBox({ index, state: 2 })] }));
  take(3);
  // Slot 3 lies at place 2 and is skipped on the way to 5, but not when it is the goal itself.
  // Slot 5 is still open.
  expect([box.getGotIndexs(5), box.getGotIndexs(3), box.isComplete()]).toEqual([[2], [], false]);
  take(5);
  // Draws don't touch the id, so a completed box still counts as present.
  expect([box.isComplete(), box.hasRotateBox()]).toEqual([true, true]);
});
