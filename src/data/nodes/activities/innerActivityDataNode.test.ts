/*
 * Drives the inner activities through messages and simulated time, and looks at the outcome in the
 * handler. The helpers build mission and detail messages, always for activity 2, which is the
 * sprint. The last test leaves the messages aside and checks how config rows are chosen.
 */
import { expect, it } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import * as wire from '../../../protocol/innerActivities';
import { InnerActivityProtoMgr } from '../../config/activities/innerActivityProtoMgr';
import { q_inner_activity_cfg, q_inneract_week_sprint } from '../../config/activities/innerActivityTables';
import { isAmountTold } from '../../config/currencies';

const mission = (missionType: number, ...widgets: string[]) =>
  new wire.InnerActivityMissionInfo({ missionType, widgets });

/**
 * The activity starts with 3 seconds left, which the countdown test relies on.
 */
const sprint = (...missions: wire.InnerActivityMissionInfo[]) =>
  new wire.ResInnerActivityDetailInfoMsg({
    detail: new wire.InnerActivityDetailInfo({ activityId: 2, downTimeSecond: 3, missions }),
  });

it('reads what it can of a mission, and keeps the widgets that a change leaves out', () => {
  const { data, tell } = givenPlayer();
  const handler = data.InnerActivity.getData();
  expect([handler.getSpurt(), isAmountTold(-500)]).toEqual([0, false]);
  // The first two widgets give no usable record and must not stop the third from being read, whose
  // numbers come as strings.
  tell(sprint(mission(1000, '{broken', 'null', '{"type":"2","value":"40"}')));
  tell(
    new wire.ResInnerMissionInfoChangeMsg({
      activityId: 2,
      missions: [mission(1000, '{"type":1,"state":1}')],
    }),
  );
  // The change brings only a widget of type 1, so the 40 points must still come from the earlier
  // widget of type 2.
  expect([handler.getSpurt(), handler.getActivityInfo(2)?.getMission(1000, 0)?.hasGet()]).toEqual([40, true]);
  expect(isAmountTold(-500)).toBe(true);
});

it('counts down once for two details, keeps a closed activity, and forgets it with the account', () => {
  const { data, tell, pass } = givenPlayer();
  const handler = data.InnerActivity.getData();
  tell(new wire.ResInnerActivitiesInfoMsg({ activityIds: [2] }));
  for (const detail of [sprint(), sprint()]) tell(detail);
  pass(1100);
  // After 1.1 seconds one whole second is gone, 3 - 1 = 2, although two details have come.
  expect([handler.isOpen(3005), handler.getActivityInfo(2)?.time]).toEqual([true, 2]);
  tell(new wire.ResInnerActivitiesClosedMsg({ activityIds: [2] }));
  pass(5000);
  // Closing makes the function unavailable, but the record goes on counting. 5 seconds exceed the
  // 2 that are left, and the time stops at 0.
  expect([handler.isOpen(3005), handler.getActivityInfo(2)?.time]).toEqual([false, 0]);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(handler.getActivityInfo(2)).toBeUndefined();
});

it('answers who asks for an activity with that one’s detail', () => {
  const { data, tell } = givenPlayer();
  const heard: number[] = [];
  data.InnerActivity.reqInnerActivityDetail(5, ({ detail }) => heard.push(detail.activityId));
  const details = [2, 5, 5].map(activityId => new wire.InnerActivityDetailInfo({ activityId }));
  // The detail of activity 2 must not answer the request, the first 5 does, and the second 5 finds
  // nobody waiting.
  for (const detail of details) tell(new wire.ResInnerActivityDetailInfoMsg({ detail }));
  expect(heard).toEqual([5]);
});

it('chooses rows by version and weeks, and titles by day', () => {
  givenPlayer();
  given(q_inneract_week_sprint, [{ q_id: 1, q_version: 1, q_week: '3,5', q_day: 2, q_open_day: 2 }]);
  given(q_inner_activity_cfg, [{ q_id: 7, q_param: '6,f;3,c;4,d;7,g' }]);
  const { sevenDaySpurt, sevenDayTarget } = InnerActivityProtoMgr.Instance;
  // Weeks 3 and 5 are those named in the row's list, so 2 and 6 fail with everything else equal.
  expect([2, 3, 5, 6].map(week => sevenDaySpurt.isOpenDay(1, week, 2, 2))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  // Each call differs from a matching one in a single argument, first the version and then the
  // last one, and that is enough to fail.
  expect([sevenDaySpurt.isOpenDay(2, 3, 2, 2), sevenDaySpurt.isOpenDay(1, 3, 2, 1)]).toEqual([false, false]);
  sevenDayTarget.setSDTargetTitle();
  // The titles follow their numbers and not the text, so 4 comes before 6, while 3 and 7 don't
  // belong to this choice.
  expect(sevenDayTarget.getTitle(2).map(({ title }) => title)).toEqual(['d', 'f']);
});
