/*
 * Checks where links, item sources and prompts lead the player, and what the dialogs around
 * fights, spending and reminders remember. Before each test the tables and client data are filled
 * anew; a test then calls functions through UIUtils and reads the effects from two records: `sent`
 * for interface messages and `tips` for prompts by number. `running` decides which activities
 * count as running. The main page and the tutorial's guide are state shared between tests that the
 * setup does not reset, so a test that sets them puts them back to null at its end.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { GameConfig } from '../../../core/gameConfig';
import { orders } from '../../../core/orders';
import { tutorial } from '../../../core/tutorial';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { ItemGetWayProtoManager, q_getways } from '../../../data/config/itemGetWayProtoManager';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { q_vip } from '../../../data/config/vipProtoManager';
import { q_sglzone_cfg } from '../../../data/config/zoneTables';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { clock } from '../../../platform/clock';
import { ResActivitiesInfoMsg } from '../../../protocol/activities';
import type { DialogWindowVO } from '../dialogVo';
import { neighbours } from '../neighbours';
import type { PageArgsVO } from '../pageArgs';
import * as UIUtils from '../uiUtils';
import * as activities from './openActivity';

let sent: unknown[][];
let tips: string[];
const running = new Map<number, bigint>();

beforeEach(() => {
  vi.restoreAllMocks();
  clock.reset();
  running.clear();
  // Function 102 is the one closed function, and no activity belongs to a hub, so opening an
  // activity without the spy ends in a prompt.
  tips = givenClient({
    FuncOpenData: { funcHasOpen: (id: number) => id !== 102 },
    ActivityNode: {
      getWayActivityID: (id: number) => running.get(id) ?? 0n,
      getActTopInfo: () => undefined,
      GetActivitiesByPanel: () => undefined,
    },
    AbyssNode: { self: 'me', target: 'boss' },
    CharactorInfo: { vipLv: 0 },
  } as object);
  sent = [];
  // Dropping undefined parts lets the expectations below list just the parts that were really
  // given.
  services.sendUIMsg = (...message) => sent.push(message.filter(part => part !== undefined));
  services.showPrompt = id => tips.push(`${id}`);
  // Function 101 has page 14 with foot 2, while 105 has no page type and so takes the branch
  // without a page. Way 1 leads to 101.
  given(q_funcopen, [{ q_id: 101, q_ui_type: 14, q_page_foot: 2 }, { q_id: 105 }]);
  given(q_getways, [{ q_id: ItemGetWayProtoManager.ACTIVITY_GET_WAY_ID }, { q_id: 1, q_typeId: '101' }]);
});

/**
 * An opened page is sent as code, page type and arguments, so the arguments stand at index 2.
 */
const lastArgs = () => sent.at(-1)![2] as PageArgsVO;

test('a link opens the page of its function, and leads back to where it stood', () => {
  UIUtils.link_Click('Panel_101_810_2', PageUIType.crossLadder, 1);
  expect(sent[0].slice(0, 2)).toEqual([2, 14]);
  expect(lastArgs()).toMatchObject({
    openFootIndex: 2,
    args: [810, 2],
    isCloseAndOpenOtherPage: true,
    closeAndOpenPageType: 79,
    closeAndOpenPageFootIndex: 1,
  });
  // The link keeps a copy of the dialog to come back to. Asking for another daily dialog
  // afterwards must not change the 1 that was stored.
  UIUtils.link_Click('panel_101_rename', UIUtils.getDailyDialogVo(1));
  UIUtils.getDailyDialogVo(2);
  expect(lastArgs()).toMatchObject({ args: ['rename'], openDialogVo: { args: 1 } });
  // The last value is 2^53 + 1, more than a number holds exactly, so it stays a text, while -1
  // becomes a number.
  UIUtils.link_Click('Panel_101_-1_9007199254740993');
  expect(lastArgs().args).toEqual([-1, '9007199254740993']);
  // Trailing underscores are cut off before the link is split, so both forms give no values and
  // thus null as arguments.
  for (const link of ['panel_101', 'Panel_101_']) {
    UIUtils.link_Click(link);
    expect(lastArgs()).toMatchObject({ args: null, isCloseAndOpenOtherPage: false });
  }
});

test('other links: closed functions, those without a page, prompts, activities, nonsense', () => {
  const opened: unknown[] = [];
  neighbours.mainPage = { openWithoutPage: (id: number) => opened.push(id) } as never;
  vi.spyOn(activities, 'openActivity').mockImplementation(id => opened.push(id));
  // In turn: a closed function, one without a page, an activity whose id needs a bigint, a prompt
  // with a further value, a function that is no number, and an empty link. The last two must do
  // nothing.
  for (const link of ['panel_102', 'Panel_105', 'activity_9007199254740993', 'Tips_80119_1', 'panel_x', '']) {
    UIUtils.link_Click(link);
  }
  expect([opened, tips]).toEqual([[105, 9007199254740993n], ['80119']]);
  expect(sent).toMatchObject([[5, { type: DialogWindowType.FuncOpenTip, args: 102 }]]);
  neighbours.mainPage = null;
});

test('a link that leads nowhere leaves the player where he is', () => {
  // With the activities already told, the link is decided at once instead of waiting for them.
  orders.deliver(new ResActivitiesInfoMsg());
  for (const link of ['activity_5', 'panel_102']) UIUtils.HandlerClickEventWithCloseAndOpenOther(link);
  expect(tips).toEqual(['128002']);
  // No message to close dialogs may appear here: leaving happens just before something opens, and
  // neither link opens a page.
  expect(sent).toMatchObject([[5, { type: DialogWindowType.FuncOpenTip }]]);
});

test('the way to an item of activities leads to those that run', () => {
  const opened: unknown[] = [];
  vi.spyOn(activities, 'openActivity').mockImplementation(id => opened.push(id));
  const way = q_getways.get(ItemGetWayProtoManager.ACTIVITY_GET_WAY_ID)!;
  // An item without activities returns before it waits for anything, so no prompt comes even
  // later.
  UIUtils.openItemGetWay([], way);
  expect(tips).toEqual([]);
  orders.deliver(new ResActivitiesInfoMsg());
  UIUtils.openItemGetWay([5, 6], way);
  expect(tips).toEqual(['128002']);
  // Items name activities by short numbers, which are turned into the ids of those that run: 5
  // becomes 50n and 6 becomes 60n.
  running.set(5, 50n).set(6, 60n);
  UIUtils.openItemGetWay([5, 6], way);
  expect(opened).toEqual([50n, 60n]);
  UIUtils.openItemGetWay([5], q_getways.get(1)!);
  // The page stays until the next one opens, so that the way back leads there.
  expect(sent.slice(-2).map(([code]) => code)).toEqual([UIMsgType.closeDialogs, UIMsgType.openPage]);
});

test('a higher VIP level is offered only to who can still rise', () => {
  // The highest level in the table is 2. At level 1 the player gets the dialog; at 2 he gets a
  // prompt, and the count of sent messages stays at 1.
  given(q_vip, [{ q_id: 0 }, { q_id: 2 }]);
  const { CharactorInfo } = services.data;
  CharactorInfo.vipLv = 1;
  UIUtils.showVipLevelTip('Rise!');
  expect([sent, tips]).toMatchObject([[[5, { type: DialogWindowType.InsufficientTip, args: 'Rise!' }]], []]);
  CharactorInfo.vipLv = 2;
  UIUtils.showVipLevelTip('Rise!');
  expect([sent.length, tips]).toEqual([1, ['28023']]);
});

test('leaving a fight shows its result', () => {
  given(q_sglzone_cfg, [
    { q_zoneid: 1, q_clientFlag: 'copyExped' },
    { q_zoneid: 2, q_clientFlag: 'copyChasm' },
  ]);
  const hidden: number[] = [];
  // What is stored here as further data must still be in the result when the fight is left.
  UIUtils.getWarResultVO(9, null, null, 'before');
  // The callback reads `result`, which is assigned when this call returns. It therefore must not
  // run before the dialog is hidden, which the test does by hand below.
  const result = UIUtils.LeaveCopyTipWindow(CopyTypeName.copyExped, 7, undefined, [], () =>
    hidden.push(result.nextFightState),
  );
  const vo = sent[0][1] as DialogWindowVO;
  expect([vo.type, vo.isModal, vo.others, vo.args]).toEqual([53, true, true, result]);
  expect(result).toMatchObject({
    othersData: 'before',
    serverMessageData: { panelInfo: { zoneModelId: 1, subModelId: 7, status: 1003 }, dynamicInfos: [] },
  });
  vo.hideHandler!();
  expect(hidden).toEqual([1]);
  UIUtils.LeaveCopyTipWindow(CopyTypeName.copyChasm, 7);
  // The first `result` is read after the second call: both calls fill the same object, so whoever
  // keeps it sees the data of the later fight.
  expect(result.othersData).toEqual({ self: 'me', target: 'boss', EUIWnd: 199 });
});

test('diamonds are spent after a question, until the player wants no more at that price', () => {
  const spent: string[] = [];
  UIUtils.spendDiamondConfirm(10, 'sweep', () => spent.push('first'), 'text');
  const { args } = sent[0][1] as DialogWindowVO;
  expect([spent, args]).toMatchObject([[], { type: 'sweep', cost: 10, msg: 'text' }]);
  // The refusal is stored for this kind together with its price, so the next spending of 10 runs
  // at once without a dialog.
  UIUtils.setSpendDiamondConfirm(false, 'sweep', 10);
  UIUtils.spendDiamondConfirm(10, 'sweep', () => spent.push('second'), 'text');
  expect(spent).toEqual(['second']);
  // After the refusal at 10, a sweep for 5 is not asked about, but one for 20 is. Another kind
  // keeps its own question, and a price of 0 needs none.
  const prices = [
    ['sweep', 5],
    ['sweep', 20],
    ['vipGift', 5],
    ['vipGift', 0],
  ] as const;
  expect(prices.map(([kind, price]) => UIUtils.getSpendDiamondConfirm(kind, price))).toEqual([
    false,
    true,
    true,
    false,
  ]);
});

test('the next player is asked and reminded of what the last one wanted no more', () => {
  const { reminders } = UIUtils;
  UIUtils.setSpendDiamondConfirm(false, 'sweep', 10);
  reminders.setNotifyGuildBossTipToday(false);
  // A function, so that both answers are read afresh before and after the change of account.
  const asks = () => [UIUtils.getSpendDiamondConfirm('sweep', 10), reminders.canNotifyGuildBossTip];
  expect(asks()).toEqual([false, false]);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(asks()).toEqual([true, true]);
});

test('who waits for the main page is told when nothing covers it', () => {
  let dialogs: unknown[] = [1];
  // Both variables are read through closures, so changing them later changes what the services
  // answer.
  let state: string = GameConfig.StateGameing;
  const told: unknown[] = [];
  services.engineState = () => state;
  services.uiSystem = { getOpeningDialogs: () => dialogs } as never;
  tutorial.guide = {} as never;
  neighbours.mainPage = { View: { isShown: true } } as never;
  MsgDispatcher.Instance.addListener('BACK_MAIN_PAGE', told, () => told.push(1));
  // The listeners are told over the clock, not within the call, so ten frames are stepped.
  // Emptying `told` makes each call count its own notices.
  const back = () => {
    UIUtils.backPageMain();
    for (let frame = 0; frame < 10; frame++) clock.step(16);
    return told.splice(0).length;
  };
  expect(back()).toBe(0);
  dialogs = [];
  expect(back()).toBe(1);
  state = GameConfig.StateLogin;
  expect(back()).toBe(0);
  tutorial.guide = neighbours.mainPage = null;
});
