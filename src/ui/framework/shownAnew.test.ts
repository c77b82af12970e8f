/*
 * Opens small test windows through `services.openDialog`, sends them news through the dispatcher
 * or a faked server, and checks whether they are shown anew, stay or close. The windows read
 * `held`, which a test changes behind their back, and write what happens to them into `steps`.
 * Time moves only when a test calls `pass`, so a test first awaits `open`, then changes `held`,
 * sends the news and lets some time pass. What a window shows is read through `look`, its life
 * through `steps` and `isShowing`.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { givenClient } from '../../../test/given';
import { givenPlayer } from '../../../test/givenPlayer';
import { shownNodes } from '../../../test/shownNodes';
import { GameConfig } from '../../core/gameConfig';
import { orders } from '../../core/orders';
import { type DialogType, DialogWindowType as Type } from '../../framework/dialogTypes';
import { H5Console } from '../../framework/h5Console';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { definePackage } from '../../platform/kit/package';
import { pointer } from '../../platform/pointer';
import { GodInfo, GodPictorialInfo } from '../../protocol/godRecords';
import { ReqGodInfoMsg, ResGodInfoMsg, ResGodPictorialsMsg } from '../../protocol/gods';
import { ItemInfo } from '../../protocol/itemRecords';
import { ResItemChangeMsg, ResItemRemoveMsg } from '../../protocol/items';
import { ReqMailListMsg, ResMailSimpleListMsg } from '../../protocol/mail';
import { ResMyPlayerInfoMsg } from '../../protocol/player';
import { Composite, createCommand } from './composite';
import { dialog } from './dialog';
import type { DialogWindowVO } from './dialogVo';
import { layout } from './layout';
import { registerDialog } from './registry';
import { offerAfterLogin } from './system/offerAfterLogin';
import { offerUI } from './system/offerUI';
import { ScreenNews } from './system/screenNews';
import type { UISystem } from './system/uiSystem';

const Test = definePackage('TestMail', 'testmail', {
  Row: { size: [100, 50], children: [['n0', 'text']] },
  Mail: {
    size: [300, 400],
    children: [
      ['n0', 'text'],
      ['n1', 'input'],
      ['n2', 'list', { w: 100, h: 100, item: 'TestMail/Row' }],
    ],
  },
});
const View = layout(Test, 'Mail', { text: 'm_n0', words: 'm_n1', list: 'm_n2' });

/** What the data nodes hold. */
const held = { stamps: 0, mails: [] as number[] };
/**
 * Twenty rows of 50 stand about 1000 high in a list of 100, so a place such as 300 exists only
 * while the rows are there.
 */
const MAILS = Array.from({ length: 20 }, (_, mail) => mail);
let steps: string[];

/**
 * Sets no `renewal`: opened plainly it is shown anew, opened with a callback it is taken for a
 * question and closes. The classes below change just what their rule needs.
 */
class Mail extends dialog(View) {
  /**
   * Stands for a choice of the player. `onOpen` makes it 1 and tests set it to 2, so "tab 2" after
   * the news proves that `onOpen` didn't run again.
   */
  tab = 0;

  override initLogic() {
    this.ui.list.rows<number>(() => {});
  }
  override onOpen() {
    steps.push('open');
    this.tab = 1;
  }
  override onDisplay() {
    steps.push('display');
    // The server's answer takes its time.
    this.ui.list.items = [];
    // For 100 ms after a display the list is empty, so a place in it has to outlast a time without
    // rows. The timer ends with the showing; the next display starts its own.
    this.later(100, () => {
      this.ui.list.items = held.mails;
    });
  }
  override fill(name: string) {
    this.ui.text.text = `${name}: ${held.stamps} stamps, tab ${this.tab}`;
    // Any fill empties the field. Words that are still there after a renewal were therefore given
    // back, not merely left alone.
    this.ui.words.text = '';
  }
  override onRemove() {
    steps.push('remove');
  }
  override onLeave() {
    steps.push('leave');
  }
  /**
   * The three things a renewal could spoil: the text from `held` and `tab`, the words typed, and
   * the place in the list.
   */
  get look() {
    const { text, words, list } = this.ui;
    return [text.text, words.text, list.scrollPane.posY];
  }
  get parts() {
    return this.ui;
  }
  get reply() {
    return this.replyGuard;
  }
  /**
   * Fills the window with another name than the one it was opened with, as news does that replaces
   * the opener's wish.
   */
  tell(name: string) {
    this.refill(name);
  }
  /**
   * The order hangs on the visit and not on the showing, so a renewal within the 500 ms leaves it
   * alone, while closing the window drops it.
   */
  send(order: () => void) {
    this.afterEffect(500, order);
  }
  ask(hear: () => void) {
    this.request(new ReqMailListMsg(), ResMailSimpleListMsg, hear);
  }
}
class Party extends Mail {
  override readonly renewal = 'goesOn';
}
/**
 * Has lost its purpose once no stamps are left: with 3 it outlives a reconnection, with 0 it
 * closes.
 */
class Letter extends Mail {
  override hasGone() {
    return !held.stamps;
  }
}
/**
 * Shows the amount of a stack or the level of a hero: a stack of 3 and a hero of level 10 give
 * "3,10". The default "Ann" is no array and leaves the text as it was.
 */
class Parcel extends Mail {
  override fill(content: unknown) {
    if (Array.isArray(content)) this.ui.text.text = content.map(({ num, level }) => num ?? level).join();
  }
}
/**
 * Its opener hands over a function instead of a text, so a bare `refresh` is enough to show a new
 * amount, without another showing.
 */
class Sale extends Mail {
  override readonly asksHowMany = true;
  override fill(_sale: unknown) {
    this.refresh();
  }
  override refresh() {
    this.ui.text.text = (this.args as unknown as { offer(): string }).offer();
  }
}
/**
 * A part that is put into an open window, to see whether the showing of what is inside ends and
 * begins along with the window's.
 */
class Stamp extends Composite {
  override init() {
    this.build(View);
  }
  override onDisplay() {
    steps.push('stamp on');
  }
  override onRemove() {
    steps.push('stamp off');
  }
}
/**
 * The types are borrowed from the game and lead to the classes above. Tests that need two windows
 * open at once use two types.
 */
const [MAIL, PARTY, PARCEL] = [Type.EmailItemDialog, Type.CorpsLevelUp, Type.GodEquipSellTips];
const LETTER = Type.ShareDlg;
const SALE = Type.GoldExchangeWindow;
registerDialog(MAIL as never, async () => Mail);
registerDialog(PARTY as never, async () => Party);
registerDialog(LETTER as never, async () => Letter);
registerDialog(PARCEL as never, async () => Parcel);
registerDialog(SALE as never, async () => Sale);

/**
 * Reads `services.uiSystem` at the call, so it comes after `givenClient` or `givenPlayer`.
 */
function givenScreens() {
  offerUI();
  offerAfterLogin();
  new ScreenNews(services.uiSystem as UISystem);
}

beforeAll(() => {
  givenClient();
  givenScreens();
});
beforeEach(() => {
  vi.restoreAllMocks();
  clock.reset();
  givenClient();
  services.engineState = () => GameConfig.StateGameing;
  services.loginScreen = { current: null, open() {} };
  services.loadViews = async () => true;
  Object.assign(held, { stamps: 3, mails: MAILS });
  steps = [];
  // Until a test touches something, this equals what the window noted when the player came, and
  // `renew` then keeps no places.
  pointer.lastTouch = -Infinity;
});

/** Who has touched nothing has chosen nothing. */
const touch = () => pointer.tap(0, 0);

/**
 * Goes in steps of 20 ms, so that timers and frames in between get their turn: 200 makes ten
 * steps, 0 makes none.
 */
const pass = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 20) clock.step(20);
};

/**
 * The dialog class comes through promises, which the game's clock doesn't move: five real timeouts
 * let them settle. The 200 ms afterwards outlast the 100 ms the list waits for its rows, so a test
 * begins with a filled window.
 */
async function open(type: DialogType, settings: Partial<DialogWindowVO> = {}): Promise<Mail> {
  services.openDialog(type, { args: 'Ann', ...settings } as never);
  for (let i = 0; i < 5; i++) await new Promise(done => setTimeout(done));
  pass(200);
  return (services.uiSystem as UISystem).getDlgViewByType(type)!.getDialog() as Mail;
}

test.each([Message.RECONNECT_SOCKET, Message.NEW_DAY, Message.PASSED_OVER])(
  'after %s a window shows what is true now, and all that the player has chosen there',
  async news => {
    const mail = await open(MAIL);
    const { list, words } = mail.parts;
    // Without a touch `renew` wouldn't call `keepPlaces`. The tab would stay all the same, being a
    // field of the window.
    touch();
    mail.tab = 2;
    words.enter('Dear Ben');
    list.scrollPane.posY = 300;
    held.stamps = 2;

    MsgDispatcher.Instance.sendEvent(news);
    pass(40);
    // Its list is empty by now, and doesn't look like it.
    expect(mail.look).toEqual(['Ann: 2 stamps, tab 2', 'Dear Ben', 300]);
    // By now the rows have come back, and the place must still be 300 with the real list under it.
    pass(200);
    expect(mail.look).toEqual(['Ann: 2 stamps, tab 2', 'Dear Ben', 300]);
    // One `open` and no `leave`: for the player it is still the same visit, though the view was
    // taken away and put back.
    expect(steps).toEqual(['open', 'display', 'remove', 'display']);
    // After a tap, as on another tab, the list moves where the window wants it.
    pointer.tap(0, 0);
    list.scrollPane.scrollToStart();
    expect(list.scrollPane.posY).toBe(0);

    mail.onHideSelf();
    expect(steps.slice(4)).toEqual(['remove', 'leave']);
    // A new opening keeps nothing of the last: `onOpen` sets tab 1, the field is empty and the
    // list starts at the top. Only the 2 stamps remain, since they come from `held`.
    expect((await open(MAIL)).look).toEqual(['Ann: 2 stamps, tab 1', '', 0]);
    mail.onHideSelf();
  },
);

test('the log names the rule that has closed a window', async () => {
  const log = vi.spyOn(H5Console, 'info');
  // The callback alone makes a question of it, as `Parcel` says nothing about `renewal`.
  const question = await open(PARCEL, { callback: vi.fn() });
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(200);
  expect(question.isShowing).toBe(false);
  expect(log).toHaveBeenLastCalledWith(
    expect.stringContaining('the news may have changed what it asks about'),
  );
});

test('a window that hears no answers shows what the server has told of the new day', async () => {
  const mail = await open(MAIL);
  let answer = () => {};
  // Catches what is to run after the answers, so that the test decides when they have come. Stamps
  // fall to 2 only after the first 200 ms, so "2 stamps" can come from nothing but `answer()`,
  // with no clock step in between.
  vi.spyOn(orders, 'afterAnswers').mockImplementation(then => (answer = then));
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(200);
  held.stamps = 2;
  answer();
  expect(mail.look[0]).toBe('Ann: 2 stamps, tab 1');
  mail.onHideSelf();
});

test('a window that opened before an order was answered shows the answer, and stays as the player has left it', async () => {
  let answer = () => {};
  // Has to be set before the window opens, since what waits for the earlier answers is handed over
  // during the opening.
  vi.spyOn(orders, 'afterEarlierAnswers').mockImplementation(then => (answer = then));
  const mail = await open(MAIL);
  mail.tab = 2;
  steps = [];
  held.stamps = 2;
  answer();
  expect(mail.look[0]).toBe('Ann: 2 stamps, tab 2');
  // A whole new showing, but neither `leave` nor `open`, which is why tab 2 survives without any
  // touch.
  expect(steps).toEqual(['remove', 'display']);
  mail.onHideSelf();
  pass(40);
});

test('a question how many that opened before a purchase was answered tells then what is left', async () => {
  let answer = () => {};
  vi.spyOn(orders, 'afterEarlierAnswers').mockImplementation(then => (answer = then));
  const offer = () => `${held.stamps} left`;
  const sale = await open(SALE, { args: { offer }, callback: vi.fn() });
  held.stamps = 2;
  answer();
  // No `remove` among the steps: the amount went from 3 to 2 in the standing window, and the
  // question wasn't closed.
  expect([sale.isShowing, sale.look[0], steps]).toEqual([true, '2 left', ['open', 'display']]);
  sale.onHideSelf();
});

test.each([
  ['before its answer closes with that', 200, false],
  ['as its answer comes may follow from that, and stays', 0, true],
])('a question that opens again %s', async (_, later, stays) => {
  let answer = () => {};
  vi.spyOn(orders, 'paymentsSince').mockReturnValue('onTheirWay');
  vi.spyOn(orders, 'afterAnswers').mockImplementation(then => (answer = then));
  const question = await open(PARCEL, { callback: vi.fn() });
  question.onHideSelf();
  pass(40);
  // `open` itself lets 200 ms pass, so the answer finds this opening 200 ms old in the case that
  // stays and 400 ms old in the one that closes. The first `question` is checked afterwards
  // because the same window object serves both openings.
  await open(PARCEL, { callback: vi.fn() });
  pass(later);
  answer();
  expect(question.isShowing).toBe(stays);
  if (stays) question.onHideSelf();
});

test.each([Message.FIRST_ANSWERS, Message.PASSED_OVER])(
  'a window that opened before %s shows what is known since, and a question over it stays',
  async news => {
    held.stamps = 0;
    const mail = await open(MAIL);
    const question = await open(PARCEL, { callback: vi.fn() });
    touch();
    mail.tab = 2;
    held.stamps = 3;
    MsgDispatcher.Instance.sendEvent(news);
    pass(40);
    // Unlike a new day, these two events leave a question open, while the window beneath goes from
    // 0 to 3 stamps and keeps its tab.
    expect([mail.look[0], question.isShowing]).toEqual(['Ann: 3 stamps, tab 2', true]);
    for (const one of [question, mail]) one.onHideSelf();
  },
);

test('nothing is shown anew under the player’s finger', async () => {
  const mail = await open(MAIL);
  held.stamps = 2;
  pointer.press(0, 0);
  for (const news of [Message.NEW_DAY, Message.FIRST_ANSWERS]) MsgDispatcher.Instance.sendEvent(news);
  // Even three seconds don't wear the hold out. The news isn't lost either: within 1100 ms of the
  // release the window shows 2 stamps.
  pass(3000);
  expect(mail.look[0]).toBe('Ann: 3 stamps, tab 1');
  pointer.release(0, 0);
  pass(1100);
  expect(mail.look[0]).toBe('Ann: 2 stamps, tab 1');
  mail.onHideSelf();
});

test('news that took the place of what the opener handed over stays', async () => {
  const mail = await open(MAIL);
  // The window was opened for Ann. If the renewal used the opener's args again, the text would
  // fall back to her name.
  mail.tell('Ben');
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(40);
  expect(mail.look[0]).toBe('Ben: 3 stamps, tab 1');
  mail.onHideSelf();
});

test('an order that waits for its effect leaves after midnight, too, but not when the player has left', async () => {
  const mail = await open(MAIL);
  const order = vi.fn();
  mail.send(order);
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(600);
  expect(order).toHaveBeenCalledOnce();
  mail.send(order);
  // Closing ends the visit and clears its timers, so the second order never leaves and the count
  // stays at one.
  mail.onHideSelf();
  pass(600);
  expect(order).toHaveBeenCalledOnce();
});

test('the answer to what a window has asked is heard over midnight', async () => {
  const { tell } = givenPlayer();
  givenScreens();
  const mail = await open(MAIL);
  const hear = vi.fn();
  mail.ask(hear);
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(40);
  tell(new ResMailSimpleListMsg());
  expect(hear).toHaveBeenCalledOnce();
  mail.onHideSelf();
});

// A renewal goes on with the visit and leaves the guard alone. Opening for Ben begins another
// visit, and `come` ends the wait, so that he isn't held up by an order given for Ann.
test.each([
  { what: 'is shown anew', waits: true, show: () => MsgDispatcher.Instance.sendEvent(Message.NEW_DAY) },
  { what: 'opens for something else', waits: false, show: () => open(MAIL, { args: 'Ben' as never }) },
])('while an order is on its way, a window that $what waits for it: $waits', async ({ show, waits }) => {
  const { reply } = await open(MAIL);
  reply.begin();
  pass(600);
  await show();
  pass(40);
  expect(reply.waits).toBe(waits);
});

test('a field that was just emptied can be written into all the same', async () => {
  const { words } = (await open(MAIL)).parts;
  touch();
  words.focus();
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(100);
  // The fill during the renewal empties the field and the view leaves the stage for a moment; the
  // player must be able to type on regardless.
  expect(words.focused).toBe(true);
  words.blur();
});

test('what stands in a window ends its showing as well before it begins another', async () => {
  const mail = await open(MAIL);
  mail.View!.add(createCommand(Stamp).View!);
  // Forgets the "stamp on" from being added just now, so that only the renewal counts. The stamp
  // stays inside the mail's view, which alone is taken off and put back.
  steps = [];
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(40);
  expect(steps.filter(step => step.startsWith('stamp'))).toEqual(['stamp off', 'stamp on']);
});

test('a window that has grown with what it holds keeps its place', async () => {
  const view = (await open(MAIL)).View!;
  const { y } = view;
  // Centring the window again by its new height would move it up by 100, half of what it has
  // grown.
  view.height += 200;
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(40);
  expect(view.y).toBe(y);
});

test('what rolls behind a window doesn’t fade in once more', async () => {
  const mail = await open(MAIL, { aniBgNum: 0 });
  // Counts the nodes that aren't fully opaque. The count is compared with the one before, not with
  // zero, as some may be faint for good; a fade begun anew would still be under way after 40 ms
  // and raise it.
  const faded = () => shownNodes(mail.View!.parent!).filter(({ alpha }) => alpha < 1).length;
  pass(1000);
  const before = faded();
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(40);
  expect(faded()).toBe(before);
  mail.onHideSelf();
});

test('a question closes without an answer, and what is said to go on isn’t touched', async () => {
  const answers: unknown[] = [];
  const question = await open(MAIL, { callback: answer => answers.push(answer) });
  const party = await open(PARTY);
  steps = [];
  // Puts both windows before the new connection; the next test shows that a question opened after
  // this call stays.
  orders.begin();
  MsgDispatcher.Instance.sendEvent(Message.RECONNECT_SOCKET);
  pass(40);
  // `Party` writes into the same `steps`, so a single `remove` and `leave` show that only the
  // question was touched. Its callback heard nothing, not even a refusal.
  expect([question.isShowing, party.isShowing, steps, answers]).toEqual([
    false,
    true,
    ['remove', 'leave'],
    [],
  ]);
});

test('what the server has asked since the connection is back stays', async () => {
  const hub = MsgDispatcher.Instance;
  orders.deliver(new ResMailSimpleListMsg());
  const old = await open(PARCEL, { callback: () => {} });
  // The line between the two: `old` was opened before it and closes with the reconnection, `fresh`
  // after it and stays. A new day then closes `fresh` like other questions.
  orders.begin();
  orders.deliver(new ResMailSimpleListMsg());
  const fresh = await open(MAIL, { callback: () => {} });
  hub.sendEvent(Message.RECONNECT_SOCKET);
  pass(40);
  expect([old.isShowing, fresh.isShowing]).toEqual([false, true]);
  hub.sendEvent(Message.NEW_DAY);
  pass(40);
  expect(fresh.isShowing).toBe(false);
});

test('a window closes when that was done for which it was opened, and the answer was lost', async () => {
  const letter = await open(LETTER);
  MsgDispatcher.Instance.sendEvent(Message.RECONNECT_SOCKET);
  pass(40);
  expect(letter.isShowing).toBe(true);
  held.stamps = 0;
  MsgDispatcher.Instance.sendEvent(Message.RECONNECT_SOCKET);
  pass(40);
  expect(letter.isShowing).toBe(false);
});

test('a window shows what has become of the stack and the hero it was opened with, or closes when they have gone', async () => {
  const { data, tell, sent } = givenPlayer({ items: [new ItemInfo({ itemId: 1n, num: 5 })] });
  givenScreens();
  const hero = new GodInfo({ godId: 2n, level: 10 });
  tell(
    new ResGodPictorialsMsg({ pictorialInfos: [new GodPictorialInfo({ godId: 2n })] }),
    new ResGodInfoMsg({ godInfo: hero }),
  );
  // The stack is a copy and not the bag's own object, so the window can't learn the new amount
  // through the reference it was given.
  const args = [new ItemInfo(data.BagPack[0]), hero];
  const parcel = await open(PARCEL, { args });
  // Plays a new login: the server tells the bag and the heroes first, and only then is the
  // connection reported as back.
  const login = (items: ItemInfo[], ...pictorialInfos: GodPictorialInfo[]) => {
    tell(new ResMyPlayerInfoMsg({ personId: 1n, items }), new ResGodPictorialsMsg({ pictorialInfos }));
    MsgDispatcher.Instance.sendEvent(Message.RECONNECT_SOCKET);
    pass(40);
  };
  login([new ItemInfo({ itemId: 1n, num: 3 })], new GodPictorialInfo({ godId: 2n }));
  // The amount is already the new 3, but the level is still the old 10, since the list of heroes
  // told none. Therefore the hero is asked for, and the answer below makes it "3,11".
  expect(parcel.look[0]).toBe('3,10');
  expect(sent.at(-1)).toEqual(new ReqGodInfoMsg({ godId: 2n }));
  const hear = vi.fn();
  parcel.ask(hear);
  tell(new ResGodInfoMsg({ godInfo: new GodInfo({ godId: 2n, level: 11 }) }));
  pass(40);
  expect(parcel.look[0]).toBe('3,11');
  tell(new ResMailSimpleListMsg());
  // The window's own request was sent before the hero's answer changed what it shows, and its
  // reply must still arrive.
  expect(hear).toHaveBeenCalledOnce();
  // The hero is still there; the missing stack alone is enough to close the window.
  login([], new GodPictorialInfo({ godId: 2n }));
  expect(parcel.isShowing).toBe(false);
});

test('a window follows the stack it was opened with while an earlier order uses it up, and a question then closes', async () => {
  const { data, tell } = givenPlayer({ items: [new ItemInfo({ itemId: 1n, num: 5 })] });
  givenScreens();
  const parcel = await open(PARCEL, { args: [data.BagPack[0]], callback: () => {} });
  // A smaller stack doesn't close the question, it only turns 5 into 3. Closing takes the removal
  // below.
  tell(new ResItemChangeMsg({ item: new ItemInfo({ itemId: 1n, num: 3 }) }));
  pass(200);
  expect(parcel.look[0]).toBe('3');
  tell(new ResItemRemoveMsg({ itemId: 1n }));
  pass(200);
  expect(parcel.isShowing).toBe(false);
});

test('a day that begins in a lesson is shown when the lesson is over', async () => {
  const mail = await open(MAIL);
  const isGuiding = vi.spyOn(services, 'isGuiding').mockReturnValue(true);
  held.stamps = 2;
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  pass(3000);
  expect(mail.look[0]).toBe('Ann: 3 stamps, tab 1');
  // From here `isGuiding` answers by itself again. The news was kept through the lesson's 3000 ms
  // and is shown within the next 1100.
  isGuiding.mockRestore();
  pass(1100);
  expect(mail.look[0]).toBe('Ann: 2 stamps, tab 1');
  mail.onHideSelf();
});
