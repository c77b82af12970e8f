/*
 * Checks which functions are open by playing the server's part: a test fills configuration tables,
 * tells messages as if they had arrived, and asks the player's data nodes what is open, sent or
 * shown. Two of the small builders below make the two kinds of server message, a full report and
 * an update, which take different paths through the data. Requests, dialogs and midnight depend on
 * time, so these tests move the clock with `pass` and compare what had happened before and after.
 * Several steps rest on state left by earlier ones in the same test, so their order matters.
 */
import { describe, expect, it, vi } from 'vitest';
import { given, givenCfg } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { GameConfig } from '../../../core/gameConfig';
import { hasTold, orders } from '../../../core/orders';
import type { Cfg } from '../../../framework/cfg';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { AbyssFBInfo } from '../../../protocol/abyss';
import { ActivityInfo, ResActivitiesClosedMsg, ResActivitiesInfoMsg } from '../../../protocol/activities';
import { ResWishBefallBossMsg } from '../../../protocol/devilBefall';
import {
  FuncOpenInfo,
  ResFuncAdvanceIdMsg,
  ResFuncOpenInfoMsg,
  ResFuncOpenUpdateListMsg,
  ResTaskStageMsg,
} from '../../../protocol/functionOpen';
import { ResHolyInfoMsg } from '../../../protocol/holy';
import { ResTruncheonMarkInfoMsg } from '../../../protocol/items';
import { ResMyPlayerInfoMsg, ResPlayerVipInfoMsg } from '../../../protocol/player';
import { ReqFirstRechargeInfoMsg } from '../../../protocol/recharge';
import { ResAdvertisementsMsg } from '../../../protocol/rewardedAds';
import { ResShopInfoMsg } from '../../../protocol/shop';
import { q_lang } from '../../config/langProtoMgr';
import { q_funcopen } from '../../config/qFuncopenProtoManger';
import { q_secret_order } from '../../config/secretOrderMgr';
import { q_sglzone_cfg } from '../../config/zoneTables';
import type { NewActivityNode } from '../activities/newActivityNode';

/**
 * Object keys are strings, hence the Number. Whole-number keys are walked in ascending order, so
 * the server seems to tell of functions by rising id, however a test writes them.
 */
const states = (functions: Record<number, number>) =>
  Object.entries(functions).map(([id, nState]) => new FuncOpenInfo({ nFuncId: Number(id), nState }));
/**
 * Ends in `takeAll`: states are taken over silently, unless functions were already known before a
 * new login.
 */
const all = (functions: Record<number, number>) =>
  new ResFuncOpenInfoMsg({ FuncOpenInfo: states(functions) });
/**
 * Ends in `funChange` with its news flag set, so a function that goes from closed to open is
 * announced at once.
 */
const news = (functions: Record<number, number>) =>
  new ResFuncOpenUpdateListMsg({ updateList: states(functions) });

describe('functions open', () => {
  it('by level and VIP at a login, and by what the server says', () => {
    const { data, tell } = givenPlayer();
    given(q_funcopen, [
      { q_id: 20 },
      { q_id: 21, q_needlv: 5 },
      { q_id: 22, q_needvip: 1 },
      { q_id: 23, q_need_taskid: 3 },
      { q_id: 211 },
    ]);
    const open = () => [20, 21, 22, 23, 211].filter(id => data.FuncOpenData.funcHasOpen(id));
    // Level 0 counts as 1 and VIP -1 as 0, so 20 and 211 open without conditions. Function 23
    // waits for a task: the login skips its row, and without a state it is closed.
    tell(new ResMyPlayerInfoMsg({ personId: 1n, level: 0, vipLv: -1 }));
    expect(open()).toEqual([20, 211]);
    tell(new ResMyPlayerInfoMsg({ personId: 1n, level: 5, vipLv: 1 }));
    expect(open()).toEqual([20, 21, 22, 211]);
    // A full report overwrites just the functions it names: 20 closes and 23 opens, while 21 and
    // 22 keep what the login worked out.
    tell(all({ 20: 0, 23: 1 }));
    expect(open()).toEqual([21, 22, 23, 211]);
    // The card setting is read when a state arrives, not when someone asks. The message is
    // therefore needed: its 1 for function 211 is stored as 0.
    GameConfig.card_enabled = false;
    tell(news({ 211: 1 }));
    expect(open()).toEqual([21, 22, 23]);
  });

  it.each<[what: string, id: number, state: number, isOpen: boolean, settings?: Cfg]>([
    ['the portraits always do', 159, 0, true],
    ['an abyss zone does by the floor alone', 1572, 0, true],
    ['so does the abyss', 157, 0, true],
    ['common activities need the server', 3009, 0, false],
    ['common activities need one that runs', 3009, 1, true],
    ['an activity panel needs an activity', 129, 1, false],
    ['subscriptions need their setting', 3011, 1, false],
    ['subscriptions may be set', 3011, 1, true, { subscribeType: '2' }],
    ['the channel names what it shares', 14001, 1, true, { zandroParam: { shareFunc: 'x' } }],
    ['the channel leaves out what it likes', 14002, 1, false, { zandroParam: { shareFunc: 'x' } }],
    ['the channel may hide some', 128, 1, false, { zandroParam: { shieldFuncs: '128,130' } }],
    ['the channel hides no others', 129128, 1, true, { zandroParam: { shieldFuncs: '128,130' } }],
    ['seven days hide from the store', 3001, 1, false, { auditState: '1' }],
    ['seven days need their activity', 3001, 1, true],
    ['one of two does', 186, 0, false],
    ['the office needs a rank', 107, 1, false],
  ])('%s', (_, id, state, isOpen, settings = {}) => {
    const { data, tell } = givenPlayer();
    givenCfg({ language: 'en', ...settings });
    // Zone function 1572 needs floor 30 and the player has passed exactly 30, so it opens although
    // its state is 0. Function 157 then opens too, because one open zone is enough.
    given(q_funcopen, [{ q_id: 1572, q_needabyss2: 30 }]);
    given(q_sglzone_cfg, [{ q_zoneid: 9, q_clientFlag: 'copyChasm' }]);
    data.AbyssNode.abyssInfos.set(9, new AbyssFBInfo({ zoneId: 9, passedfloor: 30 }));
    // Without a target id function 3001 would stay closed even with state 1. The cast makes the
    // member assignable for the test.
    (data.ActivityNode as { SevenDTargetID?: NewActivityNode['SevenDTargetID'] }).SevenDTargetID = 5n;
    data.InnerActivity.getData().setActivityIds([6]);
    // Function 3010 is reported in each case, because 3009 asks whether it is open. The 3009 case
    // with state 0 shows that a running activity alone doesn't do.
    tell(all({ [id]: state, 3010: 1 }));
    expect(data.FuncOpenData.funcHasOpen(id)).toBe(isOpen);
  });

  it('while the player may pay, where they sell something', () => {
    const { data, tell } = givenPlayer();
    tell(all({ 127: 1, 128: 1 }));
    // Unlike the card setting, payment is looked up at each question, so 127 closes without a new
    // message. Function 128 is not on the paid list and stays open.
    GameConfig.ios_pay_enabled = false;
    expect([127, 128].map(id => data.FuncOpenData.funcHasOpen(id))).toEqual([false, true]);
  });

  it('while an activity runs in their panel', () => {
    const { data, tell } = givenPlayer();
    // An activity panel needs a state, a registered activity and this answer. Fixing the answer to
    // true leaves the registered activities to decide.
    data.ActivityNode.HasActivityByPanel = () => true;
    const activity = (activityId: bigint, activityType: string) =>
      new ActivityInfo({ activityId, activityType, belongPanel: '129,1290' });
    tell(
      all({ 129: 1, 1290: 1 }),
      new ResActivitiesInfoMsg({ activities: [activity(1n, 'TargetSubTasks')] }),
    );
    // The type is one of the sub-activities, which are not registered, so panel 129 counts as
    // empty.
    expect(data.FuncOpenData.funcHasOpen(129)).toBe(false);
    tell(new ResActivitiesInfoMsg({ activities: [activity(2n, 'CashBack')] }));
    expect([129, 1290].map(id => data.FuncOpenData.funcHasOpen(id))).toEqual([true, true]);
    // Closing takes the id out of the sets of both panels. The empty set stays behind, which is
    // why its size is asked and not its presence.
    tell(new ResActivitiesClosedMsg({ activityIds: [2n] }));
    expect(data.FuncOpenData.funcHasOpen(129)).toBe(false);
  });
});

it('a secret order opens at midnight, so many days after the role was made', () => {
  // Months count from 0, so this is 1 May, one minute before midnight. The opening days count from
  // the start of that day: 60 days later is 30 June, 0:00, though just 59 days and one minute have
  // gone by.
  const justBefore = Date.UTC(2024, 4, 1, 23, 59);
  const { data, tell, pass } = givenPlayer({ createtime: justBefore / 1000 });
  given(q_secret_order, [{ q_id: 803, q_open_day: 60 }, { q_id: 802 }, { q_id: 804, q_open_day: 90 }]);
  tell(all({ 802: 1, 803: 1, 804: 1 }));
  const isOpen = () => [802, 803, 804].map(id => data.FuncOpenData.funcHasOpen(id));
  // 802 has no opening day and is open at once; the other two wait although their state is 1.
  expect(isOpen()).toEqual([true, false, false]);
  pass(100);

  let notices = 0;
  data.onFuncOpenChange.add(null, () => notices++);
  const midnight = Date.UTC(2024, 5, 30);
  // Stops one millisecond short of midnight, where 803 must still be closed and no listener may
  // have been called.
  pass(midnight - GameUtils.ServerTime - 1, 86_400_000);
  expect([isOpen(), notices]).toEqual([[true, false, false], 0]);
  pass(100);
  // Crossing midnight gives one notice without any message from the server. 804 needs 90 days and
  // stays closed.
  expect([notices, isOpen()]).toEqual([1, [true, true, false]]);
});

it('the first requests of functions that open together go out one after another, and again on a new day', () => {
  const { sent, tell, pass } = givenPlayer();
  tell(all({ 430: 1, 108: 1, 145: 1, 2004: 1, 2005: 1, 999: 1 }));
  const names = () => sent.map(message => message.constructor.name);
  // Nothing goes out while the message is being handled; the requests wait for the clock. Six
  // functions lead to five requests in all, as 999 has none.
  expect(names()).toEqual([]);
  pass(100);
  expect(names()).toEqual(['ReqMailListMsg', 'ReqRelationListMsg']);
  pass(300);
  expect(names().slice(2)).toEqual(['ReqWeekTasksMsg', 'ReqOnlineTenInfoMsg', 'ReqOnlineLoopInfoMsg']);
  // Being told again that an open function is open asks once more, which makes the sixth request.
  tell(all({ 430: 1 }));
  pass(100);
  expect(names()).toHaveLength(6);

  // Function 108 is closed before the new day. `askAnew` gets the open functions, so the mail list
  // is not asked for again, while the others are.
  tell(all({ 108: 0 }));
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(1000);
  const again = names().slice(6);
  expect(again).toEqual(expect.arrayContaining(['ReqRelationListMsg', 'ReqWeekTasksMsg']));
  expect(again).not.toContain('ReqMailListMsg');
});

it('the first payment brings a reward each day, of which its red point hears on a new one', () => {
  const { asked, tell, pass } = givenPlayer();
  tell(all({ 117: 1 }));
  pass(3000);
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(3000);
  expect(asked(ReqFirstRechargeInfoMsg)).toHaveLength(2);
});

it('what nobody can ask for, or only who has more functions, counts as told with the first answers', () => {
  const { tell, pass } = givenPlayer();
  // No server answers here, so what should wait for the answers is run at once.
  vi.spyOn(orders, 'afterAnswers').mockImplementation(then => then());
  const areTold = () =>
    [ResTruncheonMarkInfoMsg, ResWishBefallBossMsg, ResHolyInfoMsg, ResShopInfoMsg].map(type =>
      hasTold(type),
    );
  tell(all({ 430: 1 }));
  // Taken before the clock moves, since the first requests have not gone out by then. Afterwards
  // three of the types count as told, but the shop still doesn't.
  const before = areTold();
  pass(3000);
  expect([before, areTold()]).toEqual([
    [false, false, false, false],
    [true, true, true, false],
  ]);
});

it('tells when the server has answered what functions ask at a login, and on a new day', () => {
  const { tell, pass } = givenPlayer();
  vi.spyOn(orders, 'afterAnswers').mockImplementation(then => then());
  const hear = vi.fn();
  MsgDispatcher.Instance.addListener(Message.FIRST_ANSWERS, null, hear);
  // The two steps run in this order on the same listener, so the counts add up: one call after the
  // login, a second after the new day.
  const counts = [() => tell(all({ 430: 1 })), () => MsgDispatcher.Instance.sendEvent(Message.NEW_DAY)].map(
    begin => {
      begin();
      pass(3000);
      return hear.mock.calls.length;
    },
  );
  expect(counts).toEqual([1, 2]);
});

describe('news', () => {
  it('of functions wait until the player is free, the lowest level first', () => {
    const { tell, pass, opened } = givenPlayer();
    // Both fields are needed for a dialog: `q_noticelv` above 0 lets the function be announced,
    // `q_opendoor` of 1 lets it into the queue. Function 22 lacks the second and never shows up.
    const announced = { q_opendoor: 1, q_noticelv: 1 };
    given(q_funcopen, [
      { q_id: 20, q_needlv: 20, ...announced },
      { q_id: 21, q_needlv: 10, ...announced },
      { q_id: 22, q_needlv: 1, q_noticelv: 1 },
      { q_id: 23, q_needlv: 5, ...announced },
    ]);
    services.uiState = { isMainAndGuideInited: false, mainSceneIsInited: true, isPageMainShow: true };
    // The report closes the functions first, so that the update really opens them. The queue is
    // then 23, 21, 20, by levels 5, 10 and 20.
    tell(all({ 20: 0, 21: 0, 23: 0 }), news({ 20: 1, 21: 1, 22: 1, 23: 1 }));
    pass(3000);
    expect(opened).toEqual([]);
    // A lost connection comes between, and one that has closed again.
    tell(new ResMyPlayerInfoMsg({ personId: 1n, level: 20 }), news({ 23: 0 }));
    // The new login opens 20, 21 and 23 again by level, then 23 closes. When the player is free,
    // 23 is dropped from the head of the queue and 21 is shown.
    services.uiState = { isMainAndGuideInited: true, mainSceneIsInited: true, isPageMainShow: true };
    pass(1500);
    expect(opened).toMatchObject([['openNewFuncDlg', { q_id: 21 }]]);
    // An open dialog holds back the next news, however long it stays.
    services.uiSystem.hasDialogOpening = () => true;
    pass(3000);
    services.uiSystem.hasDialogOpening = () => false;
    // He has just tapped a boss, whose formation comes with the server's answer.
    MsgDispatcher.Instance.sendEvent('RESET_CHECK_OPEN_TIME');
    // The event starts the wait again: after 900 ms nothing new has come, after 1000 ms function
    // 20 is shown.
    pass(900);
    expect(opened).toHaveLength(1);
    pass(100);
    expect(opened[1]).toMatchObject(['openNewFuncDlg', { q_id: 20 }]);
  });

  it('come also when the lost connection should have told them, but not with a first login', () => {
    const { tell, pass, opened } = givenPlayer();
    given(
      q_funcopen,
      [20, 21].map(q_id => ({ q_id, q_need_taskid: 1, q_opendoor: 1, q_noticelv: 1 })),
    );
    const login = new ResMyPlayerInfoMsg({ personId: 1n, level: 20 });
    // The first login has nothing to compare with, so 20 opens without news.
    tell(login, login, all({ 20: 1, 21: 0 }));
    pass(3000);
    expect(opened).toEqual([]);
    // The first of the two logins remembers that 20 was open. The second must not do so again, as
    // the list is empty by then and 20 would be announced as new.
    tell(login, login, all({ 20: 1, 21: 1 }));
    pass(3000);
    expect(opened).toMatchObject([['openNewFuncDlg', { q_id: 21 }]]);
  });

  it('of the first recharge open its window, unless they come with the login', () => {
    const { tell, pass, opened } = givenPlayer();
    tell(all({ 117: 1 }));
    expect(opened).toEqual([]);
    // It opens and closes before the player is free. The state is checked again when its turn
    // comes, so no window opens.
    tell(all({ 117: 0 }), news({ 117: 1 }), news({ 117: 0 }));
    pass(1000);
    expect(opened).toEqual([]);
    tell(news({ 117: 1 }));
    pass(1000);
    expect(opened).toEqual([['showFirstRecharge']]);
  });
});

it('adverts count as a function that is open while there are some', () => {
  const { data, tell } = givenPlayer();
  // The number of adverts serves as the state of function 601: two adverts give 2, which is open,
  // and none would give 0.
  tell(new ResAdvertisementsMsg({ enabledAds: [4, 5] }));
  expect([data.FuncOpenNode.adIds, data.FuncOpenData.funcList.get(601)]).toEqual([[4, 5], 2]);
});

it('the welfare page lists what is open, and knows the way to grow', () => {
  const { data, tell } = givenPlayer();
  given(q_lang, [
    { q_id: '808', q_isArr: 1, q_text: '118,a,0,1,0|120,b,1,1,0|121,c,0,2,1|185,d,0,1,0|0,e,0,1,0' },
  ]);
  // Function 121 has its state but no activity in its panel, so the page leaves it out below.
  tell(all({ 118: 1, 120: 1, 121: 1, 185: 1, 1294: 1 }));
  const { FuncOpenNode, FuncOpenData } = data;
  expect(FuncOpenNode.simplewelfareKeys).toEqual([118, 120, 185]);
  expect(FuncOpenNode.simplewelfareData.get(120)).toMatchObject({ funcIcon: 'b', isPay: true });
  // Reading the page's keys has added 121 to the activity panels, so this must come after it.
  expect(FuncOpenData.activityKeys).toContain(121);
  givenCfg({ language: 'en', cardType: '0', auditState: '0' });
  GameConfig.ios_pay_enabled = false;
  expect(FuncOpenNode.simplewelfareKeys).toEqual([118]);
  // A group lists its entries whether open or not, so 121 appears here although it is closed.
  expect(FuncOpenNode.welfareAllKeys(2)).toEqual([121]);
  expect(FuncOpenData.funcHasOpen(1294)).toBe(false);
  data.ActivityNode.HasActivityByPanel = () => true;
  // An activity in panel 121 opens 121, and with that 1294, which needs an open way to grow.
  tell(new ResActivitiesInfoMsg({ activities: [new ActivityInfo({ activityId: 1n, belongPanel: '121' })] }));
  expect(FuncOpenData.funcHasOpen(1294)).toBe(true);
});

it('a runtime may hide functions for the first minutes, or until the player pays', () => {
  const { data, tell, pass } = givenPlayer({}, { language: 'en', iosWxShieldTime: 1, iosWxShieldVIP: 2 });
  // Must be set before the login, which is when the shield is put up.
  GameConfig.IS_MINI_IOS_WX = true;
  const login = new ResMyPlayerInfoMsg({ personId: 1n, level: 1 });
  const isOpen = () => data.FuncOpenData.funcHasOpen(142);
  tell(login, all({ 142: 1 }));
  expect(isOpen()).toBe(false);
  // VIP 2 reaches the limit of 2, so the shield goes before its minute is over.
  tell(new ResPlayerVipInfoMsg({ playerId: 1n, vipLv: 2 }));
  expect(isOpen()).toBe(true);
  // The login brings no VIP level, so the shield is up again and goes after 60,000 ms of play.
  tell(login, all({ 142: 1 }));
  pass(60_000);
  expect(isOpen()).toBe(true);
});

it('the next function comes nearer with each stage', () => {
  const { data, tell } = givenPlayer();
  given(q_funcopen, [{ q_id: 30, q_need_taskid: 8 }]);
  expect(data.FuncNode.leftTaskStage).toBe(0);
  // The function needs task 8 and the player is at stage 5, which leaves 3.
  tell(new ResFuncAdvanceIdMsg({ advanceId: 30 }), new ResTaskStageMsg({ taskStage: 5 }));
  expect([data.AdvanceId, data.FuncNode.leftTaskStage]).toEqual([30, 3]);
});
