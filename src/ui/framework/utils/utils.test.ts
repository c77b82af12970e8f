/*
 * Tests the helpers of uiUtils, itemTexts and placing against a player and tables set up before
 * each test. Windows that a helper opens do not appear: sendUIMsg is replaced, and copies of what
 * was sent gather in dialogs, while requests and tips are read from client. Time moves by
 * client.pass, so tweens and timers can be looked at midway. Tests that change isGuiding or
 * ScreenConfig set them back themselves, because beforeEach does not.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ScreenConfig } from '../../../core/screenConfig';
import { q_globalcfg } from '../../../data/config/globalProto';
import { q_god } from '../../../data/config/godTables';
import { q_getways } from '../../../data/config/itemGetWayProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { q_lang } from '../../../data/config/langProtoMgr';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { createView } from '../../../platform/kit/build';
import { Component } from '../../../platform/kit/component';
import { List } from '../../../platform/kit/list';
import { DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { TextField } from '../../../platform/text/textField';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ReqUseItemMsg } from '../../../protocol/items';
import { DefenceGod } from '../../../protocol/shownRecords';
import { AppPreload } from '../../packages/AppPreload';
import { CommonCom } from '../../packages/CommonCom';
import type { DialogWindowVO } from '../dialogVo';
import * as UIUtils from '../uiUtils';
import { priceColour, savingText } from './itemTexts';
import { onAddListFit, onListFit } from './placing';

/**
 * Stands for the player's side: it keeps the requests and tips and moves the time.
 */
let client: ReturnType<typeof givenPlayer>;
/**
 * The opened windows in the order in which they were sent.
 */
let dialogs: DialogWindowVO[];

beforeEach(() => {
  client = givenPlayer({ personId: 7n, level: 5 });
  dialogs = [];
  // Messages other than openDialog are dropped. A copy is kept, to hold the window as it was when
  // sent.
  services.sendUIMsg = (...[code, vo]) =>
    code === UIMsgType.openDialog && dialogs.push((vo as DialogWindowVO).copy());
  stage.removeChildren();
  // The name of the lacking item takes the place of {0}, as in 'More diamonds!'.
  given(q_lang, [{ q_id: 'lacktips_4', q_text: 'More {0}!' }]);
  given(q_globalcfg, [{ q_id: '1015001', q_val: '5,9' }]);
  given(q_god, [{ q_id: 1001, q_initStar: 3 }]);
  given(q_getways, [{ q_id: 1, q_typeId: '102' }]);
  // Items 5 and 9 are alike but for their ids, while 20 and 21 differ in type and quality; the
  // test of the reward order rests on this.
  given(q_item, [
    { q_id: -99 },
    { q_id: -2, q_name: 'diamonds' },
    { q_id: 5, q_quality: 1 },
    { q_id: 9, q_quality: 1 },
    { q_id: 20, q_type: 20, q_quality: 6 },
    { q_id: 21, q_type: 17, q_kind: 5, q_quality: 4 },
    { q_id: 3001, q_name: 'shells', q_dropid: '1' },
  ]);
});

describe('items', () => {
  // The item id 8n is the one that the request for using the box must carry later.
  const item = (itemModelId: number) => new ItemInfo({ itemModelId, itemId: 8n, num: 1 });

  // The columns are the name, the item's model id, the origin, the expected window and its
  // arguments. For the artifact, origin 5 gives a leading 1 and origin 6 a leading 3.
  test.each([
    ['a box of the bag is used', 20, 4, Type.UseItemDialog, expect.objectContaining({ itemModelId: 20 })],
    ['elsewhere it only tells', 20, 0, Type.ItemInfoShowTips, expect.anything()],
    ['an artifact of a hero knows its hero', 21, 5, Type.GodArtifacetTips, [1, expect.anything(), 'hero']],
    ['and may be looked at', 21, 6, Type.GodArtifacetTips, [3, expect.anything(), 'hero']],
  ])('%s', (_, id, origin, type, args) => {
    UIUtils.getItemDialogShow00(item(id), { origin, extra: ['hero'] });
    // Matching against an array also checks its length, so exactly one window may open.
    expect(dialogs).toMatchObject([{ type, args, others: origin }]);
  });

  test('a box asks for the choice, then the request is sent', () => {
    UIUtils.getItemDialogShow00(item(20), { origin: 4 });
    // The test answers the first window by hand, as if two of the boxes were to be used; this
    // opens the second.
    dialogs[0].callback!(...([{ num: 2, itemId: 8n, itemMid: 20 }] as never[]));
    const { type, args } = dialogs[1];
    expect(type).toBe(Type.OptionalGiftDialog);
    // The choice [3] ends as params, while the number 2 still comes from the answer to the first
    // window.
    (args as { cb(id: bigint, index: number, choice: number[]): void }).cb(8n, 0, [3]);
    expect(client.asked(ReqUseItemMsg)).toMatchObject([{ itemId: 8n, num: 2, params: [3] }]);
  });

  test('a shop never sends the player elsewhere', () => {
    UIUtils.getItemDialogShow(item(5), 'shop');
    expect(dialogs).toMatchObject([{ type: Type.ItemInfoShowTips, showGetWays: false }]);
  });
});

test('costs are checked items first, and a shortage is explained', () => {
  const answer = vi.fn();
  // Without any costs the answer is yes at once.
  UIUtils.checkItemsEnough({}, answer, false);
  expect(answer).toHaveBeenLastCalledWith(true);
  // Both costs are short, yet 3001 is reported although it stands second: the diamonds come after
  // the items.
  UIUtils.checkItemsEnough({}, answer, false, [-2, 100], [3001, 1]);
  expect(answer).toHaveBeenLastCalledWith(false, 3001);
  expect(dialogs).toMatchObject([{ type: Type.InsufficientTip, args: [3001] }]);
  // Here the costs come one array deeper. The whole list of tips is compared, so the calls before
  // may not have left one.
  UIUtils.checkItemsEnough({}, answer, true, [[-2, 100]]);
  expect(client.tips).toEqual(['More diamonds!']);
});

test('in a lesson, which lets no window come, a shortage is told in a line', () => {
  services.isGuiding = () => true;
  UIUtils.showInsufficientTip(3001);
  // Set back before the check, so that a failure there does not leave later tests in a lesson.
  services.isGuiding = () => false;
  expect([dialogs, client.tips]).toEqual([[], ['More shells!']]);
});

test('a price is red as long as the player has too little', () => {
  // A price of 0 keeps the colour that was handed in; a price of 1 is already too much for this
  // player.
  const colours = [0, 1].map(num => priceColour({ id: -2, num }, GlobalConst.GREEN));
  expect(colours).toEqual([GlobalConst.GREEN, GlobalConst.DEEP_RED]);
});

test('a saving has no more digits than its price', () => {
  // At 8.8 of 10 the saving is 12 percent, but 10 - 8.8 is not exactly 1.2 in floating point,
  // which would show as a tail of digits. Only the start of the text is checked.
  expect([savingText(8.8), savingText(3)]).toEqual([
    expect.stringMatching(/^12%/),
    expect.stringMatching(/^70%/),
  ]);
});

test('rewards are read and ordered', () => {
  const ids = (...texts: string[]) => UIUtils.string2Items(texts).map(reward => reward.itemModelId);
  // Among like items the higher id comes first, so 9 stands before 5.
  expect(ids('5,1', '20,1', '9,1', '21,1')).toEqual([9, 5, 20, 21]);
  // '2,1001,3' becomes three rewards with num 1 each, not one with num 3, and '0,5' adds none.
  expect(UIUtils.string2Items(['2,1001,3', '0,5'])).toEqual(
    Array(3).fill({ type: 2, itemModelId: 1001, num: 1, star: 3 }),
  );
  const [second, fourth] = [2, 4].map(troopPos => new DefenceGod({ troopPos }));
  // By default there are five places and a god stands at troopPos - 1: position 2 gives index 1,
  // position 4 gives index 3.
  expect(UIUtils.setGodTroop([fourth, second])).toEqual([null, second, null, fourth, null]);
  // With a size of 3 the gods are ordered and moved together, and null fills the rest.
  expect(UIUtils.setGodTroop([fourth, second], 3)).toEqual([second, fourth, null]);
  const troop = [fourth, second];
  // With 0 the same array comes back, ordered in place and without gaps filled.
  expect(UIUtils.setGodTroop(troop, 0)).toBe(troop);
  expect(troop).toEqual([second, fourth]);
});

test('numbers count up', () => {
  const field = new TextField();
  const done = vi.fn();
  const shown: string[] = [];
  // Each digit climbs on its own and all arrive together: the ones need five steps, so the
  // hundreds, which need three, begin after the second.
  UIUtils.changeTxtValueEffect(field, 305, done);
  for (let i = 0; i < 7; i++) {
    // The text is read before time moves, so the first entry is the state right after the call.
    shown.push(field.text);
    client.pass(80, 80);
  }
  expect(shown).toEqual(['000', '001', '002', '103', '204', '305', '305']);
  expect(done).toHaveBeenCalledOnce();

  // The end value is rounded, so 99.6 shows as 100, and no step on the way may exceed it.
  UIUtils.playNumberAnimation(0, 99.6, field);
  for (let i = 0; i < 45; i++) {
    client.pass(50);
    expect(Number(field.text)).toBeLessThanOrEqual(100);
  }
  expect(field.text).toBe('100');
});

describe('lists', () => {
  const givenList = (count: number) => {
    const list = stage.add(new List());
    list.item = 'CommonCom/IconItem3';
    list.setSize(200, 1000);
    list.numItems = count;
    return list;
  };

  test('a long list grows over frames', () => {
    const list = givenList(0);
    const done = vi.fn();
    const counts: number[] = [];
    // Ten rows in batches of three: the last batch holds the one that remains.
    UIUtils.listSplitFrameHandler(list, false, 10, 3, done);
    for (let i = 0; i < 5; i++) {
      client.pass(50);
      counts.push(list.numItems);
    }
    expect(counts).toEqual([3, 6, 9, 10, 10]);
    expect(done).toHaveBeenCalledOnce();
  });

  test('rows slide to their places, also those that the list has put away meanwhile', () => {
    const list = givenList(4);
    // Kept to prove that the list brings back this very row, which was put away in the middle of
    // its slide.
    const last = list.children[3];
    UIUtils.showGListEffect(list);
    list.numItems = 3;
    client.pass(1000);
    list.numItems = 4;
    expect(list.children[3]).toBe(last);
    expect(list.children.map(row => [row.alpha, row.y])).toEqual([0, 40, 80, 120].map(y => [1, y]));
  });

  test('rows that slide in once more, while they still do, come to their places', () => {
    const list = givenList(4);
    UIUtils.showGListEffect(list);
    client.pass(80, 16);
    // The second slide has to aim at the resting places, not at where the rows happen to stand
    // after 80 ms.
    UIUtils.showGListEffect(list);
    client.pass(1000, 16);
    expect(list.children.map(row => [row.alpha, row.y])).toEqual([0, 40, 80, 120].map(y => [1, y]));
  });

  test('on a slow phone, rows that slide in are there with the second frame', () => {
    const list = givenList(4);
    UIUtils.showGListEffect(list);
    // Two frames of 400 ms each.
    client.pass(800, 400);
    expect(Math.min(...list.children.map(row => row.alpha))).toBeGreaterThan(0.5);
  });

  test('a scroll puts the rows to their places at once', () => {
    const list = givenList(4);
    UIUtils.showGListEffect(list);
    client.pass(160, 16);
    // Makes sure that the row is still on its way; otherwise the check after the scroll would
    // prove nothing.
    expect(list.children[1].y).toBeGreaterThan(40);
    list.emit('scroll', undefined);
    client.pass(50, 16);
    expect(list.children.map(row => [row.alpha, row.y])).toEqual([0, 40, 80, 120].map(y => [1, y]));
  });

  test('a list that the tutorial holds can be dragged once it is over', () => {
    const list = givenList(4);
    // Four rows of 40 need 160, so at a height of 80 there is something to scroll.
    list.setSize(200, 80);
    const posAfterDrag = () => {
      pointer.press(20, 70);
      pointer.move(20, 45);
      pointer.move(20, 20);
      pointer.release(20, 20);
      return list.scrollPane.posY;
    };
    services.isGuiding = () => true;
    // Called once only: the same list must become free later without a second call.
    UIUtils.setGListDrag(list);
    expect(posAfterDrag()).toBe(0);
    services.isGuiding = () => false;
    expect(posAfterDrag()).toBeGreaterThan(0);
  });
});

test('a component keeps its distance to the lower edge', () => {
  const view = new Component();
  const bar = view.add(new DisplayNode());
  UIUtils.adaptScreenY(view, bar, 1000);
  stage.add(view);
  expect(bar.y).toBe(1000);
  const placed = vi.fn();
  // The view is on the stage by now, and the callback comes within the call.
  UIUtils.adaptScreenY(view, bar, 1000, 0, placed, true);
  expect(placed).toHaveBeenCalledOnce();
  ScreenConfig.WINDOW_HIGHT = 1480;
  UIUtils.adaptScreenResize(bar, 1000);
  // The screen is 200 higher than 1280, so the bar moves from 1000 to 1200.
  expect(bar.y).toBe(1200);
  ScreenConfig.WINDOW_HIGHT = 1280;
});

test('a list that is fitted grows once with a tall screen, though its layout ties it to a page that grows too', () => {
  const page = new Component();
  page.setSize(720, 1280);
  const list = page.add(new DisplayNode());
  list.setSize(680, 1100);
  list.relation = { width: 1, height: 1 };
  onAddListFit(page, list);
  ScreenConfig.WINDOW_HIGHT = 1480;
  stage.add(page);
  page.setSize(720, 1480);
  // 1100 + 200: the relation to the page and the fitting would each add 200, but only one may
  // count.
  expect(list.height).toBe(1300);
  // A notch pushes all down, but not the lower edge.
  ScreenConfig.UIPosY = 60;
  onListFit(list);
  Object.assign(ScreenConfig, { WINDOW_HIGHT: 1280, UIPosY: 0 });
  // The notch takes its 60 from the height: 1300 - 60.
  expect(list.height).toBe(1240);
});

test('a white flash calls back, and buttons name their price with its picture', () => {
  const done = vi.fn();
  UIUtils.showWhiteEffectWindow(done);
  client.pass(3000);
  expect(done).toHaveBeenCalledOnce();

  const button = createView(AppPreload, 'YellowButton');
  UIUtils.setLvBtnComTxt(button, 'Buy {d}100');
  expect(button.icon).toContain('money_2');
  // The same button is used again, so the picture of the earlier price has to go.
  UIUtils.setLvBtnComTxt(button, 'Buy');
  expect([button.icon, button.title]).toEqual(['', 'Buy']);
});

test('precious icons glow, others do not', () => {
  const icon = createView(CommonCom, 'ItemIconCom');
  UIUtils.setIconQuality(icon, 6, false);
  // Quality 6 would glow, but the third argument turns it off.
  expect(icon.m_effect_frame.visible).toBe(false);
  UIUtils.setIconQuality(icon, 4);
  expect(icon.m_effect_frame.visible).toBe(true);
  expect(icon.m_effect_frame.m_n0.m_n0.url).toBe('');
});

test('what the player lacks for the abyss', () => {
  given(q_funcopen, [{ q_id: 1570, q_needlv: 10, q_needvip: 3 }]);
  given(q_lang, [
    { q_id: 'funcopen_3', q_text: 'Level {0}' },
    { q_id: '584', q_text: 'VIP {0}' },
  ]);
  // VIP 3 is just enough, so only the level may be named.
  client.data.CharactorInfo.vipLv = 3;
  client.data.CharactorInfo.level = 5;
  expect(UIUtils.getAbssyNotOpenTip(1570).trim()).toBe('Level [color=#00FF00]10[/color]');
  expect(UIUtils.getAbssyNotOpenTip(1)).toBe('');
});

test('the world chat counts down', () => {
  const seconds: number[] = [];
  const tell = () => seconds.push(GlobalConst.chatCoolTime);
  MsgDispatcher.Instance.addListener(Message.WORLD_CHAT_CD, null, tell);
  UIUtils.setChatCD();
  // Longer than the countdown, to show that nothing is told after 0.
  client.pass(8000);
  expect(seconds).toEqual([5, 4, 3, 2, 1, 0]);
});

test('a player of an arena result may be challenged, and nothing else', () => {
  UIUtils.CheckPlayer(5n, 5);
  expect(dialogs).toMatchObject([
    {
      type: Type.PlayerInfoDlg,
      args: { showVip: false, blackBtn: false, compBtn: true, compFrom: 1, compFromS: 1 },
    },
  ]);
});
