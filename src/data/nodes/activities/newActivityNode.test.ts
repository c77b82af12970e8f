/*
 * Feeds server messages to a player's activities and checks what is stored, who is called back and
 * what opens. Some tests hand messages straight to `messageHandler`; those in which a pending
 * request or passing time matters mostly use the player fixture's `tell` and `pass`. Detail
 * messages come from one helper, with a single mission and a single widget that each test adapts.
 */
import { expect, it, vi } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { orders } from '../../../core/orders';
import { cfg } from '../../../framework/cfg';
import { loadedTables } from '../../../framework/loadedTables';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/activities';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { ResCrossRankingInfoMsg } from '../../../protocol/rankings';
import { ResDirectRechargeMsg } from '../../../protocol/recharge';
import { changeParam } from './widgetParams';

/**
 * Activities get the ids 1, 2 and so on in the order of the types given, so `1n` below is the
 * first type. All belong to panel 129, which the login test looks up.
 */
function givenNode(...types: string[]) {
  const node = givenPlayer().data.ActivityNode;
  const activities = types.map(
    (activityType, i) =>
      new wire.ActivityInfo({ activityId: BigInt(i + 1), activityType, sort: i, belongPanel: '129' }),
  );
  node.messageHandler(new wire.ResActivitiesInfoMsg({ activities }));
  return node;
}

/**
 * The widget has id 7 unless overridden, and a parameter change must name that id to find it.
 */
const detailOf = (activityId: bigint, modelType = 0, widget: Partial<wire.WidgetInfo> = {}) =>
  new wire.ResActivityDetailInfoMsg({
    detail: new wire.ActivityDetailInfo({
      activityId,
      missions: [
        new wire.ActivityMissionInfo({
          modelType,
          widgets: [new wire.WidgetInfo({ widgetId: 7, ...widget })],
        }),
      ],
    }),
  });

// Index 5 in a list of two fills places 2 to 4 with empty texts. The negative indexes are
// commands: here -1 drops the last parameter, -2 changes nothing and -128 appends.
it.each([
  [5, ['a', 'b', '', '', '', 'x']],
  [-1, ['a']],
  [-2, ['a', 'b']],
  [-128, ['a', 'b', 'x']],
])('changes a parameter at %i', (index, expected) => {
  const params = ['a', 'b'];
  changeParam(params, new wire.ParamChangeInfo({ index, param: 'x' }));
  expect(params).toEqual(expected);
});

it('lets each of two packs wait for the shop that are pressed before it answers', () => {
  const node = givenNode('');
  node.messageHandler(detailOf(1n));
  // While this is false, a press isn't held back, so `ReqMissionDo` remembers it.
  const isHandling = vi.spyOn(orders, 'isHandling').mockReturnValue(false);
  node.ReqMissionDo(1n, 1);
  // Press 1 is still unanswered and so survives the filtering, while press 2 counts as new and is
  // added. The remembered presses are then 1 and 2, in that order.
  isHandling.mockImplementation(press => (press as wire.ReqMissionDoMsg).index === 1);
  node.ReqMissionDo(1n, 2);
  // With both unanswered, each reply of the shop goes to the oldest press left: the first to 1,
  // the second to 2. A reply names only the activity, so the order alone decides.
  isHandling.mockReturnValue(true);
  const waiting = () => [1, 2].filter(index => node.rechargeTime.getTimeInfo(1n, index, 0));
  node.messageHandler(new ResDirectRechargeMsg({ activityId: 1n }));
  expect(waiting()).toEqual([1]);
  node.messageHandler(new ResDirectRechargeMsg({ activityId: 1n }));
  expect(waiting()).toEqual([1, 2]);
});

it('keeps the missions in their order, also when one is new', () => {
  const node = givenNode('');
  // The index also serves as `sortIndex`, so missions of equal priority end up in the order of
  // their index.
  const mission = (index: number, sortPriority = 0) =>
    new wire.ActivityMissionInfo({ index, sortPriority, sortIndex: index });
  const order = () => node.GetActivityInfoByID(1n)?.missions.map(({ index }) => index);
  const detail = new wire.ActivityDetailInfo({ activityId: 1n, missions: [mission(3), mission(1)] });
  node.messageHandler(new wire.ResActivityDetailInfoMsg({ detail }));
  expect(order()).toEqual([1, 3]);
  // Mission 4 goes first for its higher priority, although its index is the highest. Mission 2
  // takes its place between 1 and 3.
  node.messageHandler(
    new wire.ResMissionInfoChangeMsg({ activityId: 1n, missions: [mission(2), mission(4, 1)] }),
  );
  expect(order()).toEqual([4, 1, 2, 3]);
});

it('gives each of two open questions its own detail', () => {
  const node = givenNode('', '');
  const heard: unknown[] = [];
  for (const id of [1n, 2n]) node.ReqActivityInfo(id, detail => heard.push([id, detail.activityId]));
  // The answers come in the opposite order, so matching them by order of asking would give each
  // question the wrong detail.
  for (const id of [2n, 1n]) node.messageHandler(detailOf(id));
  expect(heard).toEqual([
    [2n, 2n],
    [1n, 1n],
  ]);
});

it('hears that a ranking has nobody yet', () => {
  const { data, tell } = givenPlayer();
  const heard = vi.fn();
  data.ActivityNode.ReqCrossRankingInfo('power', 0, heard);
  // The answer has no units, yet it must still count as page 0, since the handler waits under the
  // key made of `power` and that page.
  tell(new ResCrossRankingInfoMsg({ rankKey: 'power' }));
  expect(heard).toHaveBeenCalled();
});

it("hears the answer to a press, and not another activity's change before it", () => {
  const { data, tell } = givenPlayer();
  const heard = vi.fn();
  // `check` is false because no detail has been told here; otherwise the press would return false
  // without being sent.
  data.ActivityNode.ReqMissionDo(1n, 0, 7, -1, '', false, heard, wire.ResWidgetParamsChangeMsg);
  // The change of activity 2 comes first and is of the class that is waited for, so only the
  // comparison of ids keeps it from being taken as the answer.
  const changes = [2n, 1n].map(activityId => new wire.ResWidgetParamsChangeMsg({ activityId }));
  for (const change of changes) tell(change);
  expect(heard.mock.calls).toEqual([[changes[1]]]);
});

it('advertises an activity once, until it has ended, and not again after a lost connection', () => {
  const { data, tell, pass, opened } = givenPlayer();
  const kinds = ['PopupAdvert', 'AdvertAchieveGift'];
  const activities = kinds.map(
    (activityType, i) => new wire.ActivityInfo({ activityId: BigInt(i + 1), activityType }),
  );
  const begin = () => {
    // The list has to come before the detail: it makes the node ask, and the detail then finds the
    // callback that queues the advert.
    tell(new wire.ResActivitiesInfoMsg({ activities }));
    tell(detailOf(1n));
    pass(2100);
    // Emptying the list makes each call return only what has opened since the one before.
    return opened.splice(0).map(([what]) => what);
  };
  expect(begin()).toEqual(expect.arrayContaining([133, 'panel_9003']));
  data.ActivityNode.popUps.rpCount = 1;
  // A login forgets the activities but not which of them have advertised themselves. The same list
  // therefore counts as fresh again and still opens nothing.
  tell(new ResMyPlayerInfoMsg());
  expect([begin(), data.ActivityNode.popUps.rpCount]).toEqual([[], 1]);
  const end = () => tell(new wire.ResActivitiesClosedMsg({ activityIds: [1n, 2n] }));
  end();
  // Closing also removes the ids from `advertised`, so both activities may open again when they
  // return.
  expect(begin()).toHaveLength(2);
  end();
  tell(new wire.ResActivitiesInfoMsg({ activities }));
  tell(detailOf(1n));
  // The activities end after the detail has come but before time passes, so what was queued must
  // be dropped.
  end();
  pass(2100);
  expect(opened).toEqual([]);
});

it('the red point of the pushed packs is drawn anew when the player has looked at them', () => {
  const { data, pass } = givenPlayer();
  const redraw = vi.fn();
  data.onRPDataChange.add({}, redraw);
  // Setting the count is all that happens here; the redraw is expected once the clock has moved
  // on.
  data.ActivityNode.popUps.rpCount = 0;
  pass(1000);
  expect(redraw).toHaveBeenCalled();
});

it("puts the player's language and money in the place of markers, also in what changes", () => {
  const node = givenNode('');
  loadedTables.set('q_translate', { 1: { q_value: 'Sword' } });
  cfg.moneyType = 'USD';
  const { detail } = detailOf(1n, 0, { params: ['Win a [$loc=1]'] });
  // The parameters are rewritten in the message's own array, which is why `detail` shows the
  // result.
  node.messageHandler(new wire.ResActivityDetailInfoMsg({ detail }));
  expect(detail.missions[0].widgets[0].params).toEqual(['Win a Sword']);
  // This mission has the same index as the first and so replaces it in the stored detail. Its
  // texts come raw and have to be translated again.
  const { missions } = detailOf(1n, 0, { params: ['[$loc=1]: [coin]5[/coin]'] }).detail;
  node.messageHandler(new wire.ResMissionInfoChangeMsg({ activityId: 1n, missions }));
  expect(detail.missions[0].widgets[0].params).toEqual(['Sword: $5']);
});

it('shows by how much a red packet has risen', () => {
  const node = givenNode('');
  const openRedPacketResult = vi.fn();
  // Only this window is replaced; the others are copied over, so they stay callable.
  services.windows = { ...services.windows, openRedPacketResult };
  node.messageHandler(detailOf(1n, 2036, { ctrlIndex: 2, params: ['', '1.5'] }));
  // From 1.5 to 3.25 is a rise of 1.75, which is shown. From 3.25 to 2 is a fall, so no second
  // window opens.
  const paramChangeInfo = ['3.25', '2'].map(param => new wire.ParamChangeInfo({ index: 1, param }));
  const widgetParamChange = [new wire.WidgetParamChangeInfo({ widgetId: 7, paramChangeInfo })];
  node.messageHandler(new wire.ResWidgetParamsChangeMsg({ activityId: 1n, widgetParamChange }));
  expect(openRedPacketResult.mock.calls).toEqual([['1.75']]);
});

it('adds the red points of the days to the seven-day target, and forgets them at the next login', () => {
  const node = givenNode('SevenDayTarget', 'TargetSubTasks', 'TargetSubTasks', 'CashBack');
  // Badge 1 goes to activity 2 and badge 2 to activity 3, the two days. The target itself is told
  // none, and its 3 is their sum.
  for (const badgeNum of [1, 2]) {
    node.messageHandler(
      new wire.ResActivityBadgeNumChangeMsg({ activityId: BigInt(badgeNum + 1), badgeNum }),
    );
  }
  expect([node.GetRedPoint(1n), node.GetRedPoint(4n)]).toEqual([3, 1]);
  node.messageHandler(new ResMyPlayerInfoMsg());
  expect([node.GetRedPoint(1n), node.HasActivityByPanel(129)]).toEqual([0, false]);
});

it('counts widgets down, also while the phone sleeps, and waiting buttons', () => {
  const node = givenNode('');
  const left = () => node.GetActivityInfoByID(1n)?.missions[0].widgets[0].params[1];
  const pass = (seconds: number) => {
    // Server time moves by the whole span but the clock by one step, as after a sleep. A countdown
    // that took one second per step would show 88 instead of 29.
    GameUtils.ServerTime += 1000 * seconds;
    clock.step(1000);
    return left();
  };
  node.messageHandler(detailOf(1n, 0, { type: 32, params: ['{0}', '90'] }));
  // This button waits 2 seconds, so its timer must have stopped by the end of the test.
  node.rechargeTime.setTimeInfo(1n, 1, 3, 2);
  expect([pass(1), pass(60)]).toEqual(['89', '29']);
  // These five seconds belong to the old countdown. The node takes them off before it stores the
  // new detail, so the new one still starts at 20.
  GameUtils.ServerTime += 5000;
  node.messageHandler(detailOf(1n, 0, { type: 32, params: ['{0}', '20'] }));
  // 19 less 30 stops at 0, and a further second leaves it there.
  expect([left(), pass(1), pass(30), pass(1)]).toEqual(['20', '19', '0', '0']);
  expect(node.rechargeTime.m_playing).toBe(false);
});
