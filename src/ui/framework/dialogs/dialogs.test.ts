import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { givenClient } from '../../../../test/given';
import { fights } from '../../../core/fights';
import { GameConfig } from '../../../core/gameConfig';
import { orders } from '../../../core/orders';
import { SetPageUtils } from '../../../core/setPageUtils';
import { type DialogType, DialogWindowType as Type } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import type { PointerNotice } from '../../../platform/events';
import { definePackage } from '../../../platform/kit/package';
import { giveAllUp } from '../../../platform/lateLoads';
import { DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { report } from '../../../platform/report';
import { transport } from '../../../platform/resources/httpRequest';
import { loader } from '../../../platform/resources/loaderManager';
import { ReqGodExchangeMsg } from '../../../protocol/godExchange';
import { ResMailSimpleListMsg } from '../../../protocol/mail';
import { getDialogWindowVO } from '../descriptors';
import { dialog } from '../dialog';
import type { DialogWindowVO } from '../dialogVo';
import { layout } from '../layout';
import { neighbours } from '../neighbours';
import { openAnyDialog } from '../openDialog';
import { registerDialog } from '../registry';
import { offerAfterLogin } from '../system/offerAfterLogin';
import { offerUI } from '../system/offerUI';
import type { UISystem } from '../system/uiSystem';
import { LEAVING } from '../utils/confirmations';
import { DialogKeyToCMD } from './dialogKeyToCMD';

const Test = definePackage('TestDialogs', 'testdlgs', {
  Note: {
    children: [
      ['n0', 'button'],
      ['n1', 'text'],
    ],
  },
  Letter: { size: [100, 100], scroll: 'down', children: [['n0', 'text', { x: 0, y: 0, w: 100, h: 500 }]] },
  Chest: {
    children: [['n0', 'text']],
    transitions: [['t0', { steps: [{ child: 'n0', alpha: [1, 0], ms: 500 }] }]],
  },
});
const View = layout(Test, 'Note', { close: 'm_n0', text: 'm_n1' });

class Note extends dialog(View) {
  get text() {
    return this.ui.text.text;
  }

  /**
   * String joins a list with commas, so args of ['bread', 'map'] read 'bread,map', which the tests
   * of listed rewards compare. Missing args give an empty text.
   */
  override fill(text: unknown = '') {
    this.ui.text.text = String(text);
  }
}

// What they show doesn't matter here.
const [ONE, OTHER, PICTURE, ANSWERED] = [
  Type.ChangeName,
  Type.WorldLevel,
  Type.RandomPreview,
  Type.SevenDayLoginDlg,
];
/**
 * These two get their loaders inside the test that uses them, one that answers late and one that
 * fails.
 */
const [SLOW, BROKEN] = [Type.SearchDialog, Type.BuyBox];
/** Both wait for their turn. */
const [URGENT, PATIENT] = [Type.ActivityGuideDlg, Type.DailyPushPackDlg];
for (const type of [
  Type.DrawResultDlg,
  URGENT,
  Type.SkillInfoPanel,
  Type.GetGiftTip,
  Type.LevelUp,
  Type.GMLevelUpWindow,
  Type.GodEquipTips,
  Type.WarResultCmd,
  Type.FirstRe,
  Type.GiftPackWindow,
  Type.ConfirmDialog,
  PATIENT,
  Type.WarResultHurtRcdWind,
  ONE,
  OTHER,
]) {
  // The class comes through a promise, so the first opening of a type needs a turn of the event
  // loop before a clock step can show it.
  registerDialog(type, async () => Note);
}

class Picture extends Note {
  override onTapBeside = () => this.onHideSelf();
}
registerDialog(PICTURE, async () => Picture);

/** Shows what the server tells. */
class Answered extends Note {
  /**
   * With an empty fill, a text that was heard stays in the instance. A reused instance would
   * therefore still show it at the next opening.
   */
  override fill() {}

  hear(text: string) {
    this.ui.text.text = text;
  }
}
registerDialog(ANSWERED, async () => Answered);

/** Bursts if a tap has opened it, and closes with that. */
class Chest extends dialog(layout(Test, 'Chest', { lid: 'm_n0', burst: 'm_t0' })) {
  get lid() {
    return this.ui.lid.alpha;
  }

  override fill() {
    // The end of the burst closes the dialog, so an animation that went on after its opening was
    // over would close the next one.
    if (this.dataVO?.from === 'a tap') this.ui.burst.play(() => this.onHideSelf());
  }
}
registerDialog(Type.DevilBoxAnim, async () => Chest);

/** Longer than the screen. */
class Letter extends dialog(layout(Test, 'Letter', {})) {}
registerDialog(Type.RewardPreDlg, async () => Letter);

let system: UISystem;
let state: string;

beforeEach(async () => {
  clock.reset();
  givenClient();
  state = GameConfig.StateGameing;
  // The function reads the variable at each call, so a test changes the state of the game by
  // assigning to it, even while dialogs wait.
  services.engineState = () => state;
  services.loginScreen = { current: null, open() {} };
  fights.aboutToFight = false;
  // Packages are there, their pictures are missing.
  services.loadViews = async () => true;
  transport.send = async () => ({ status: 404, data: undefined });
  loader.retryNum = 0;
  report.warn = report.error = () => {};
  offerUI();
  offerAfterLogin();
  // Read after offerUI, which has to put the system in its place first.
  system = services.uiSystem as UISystem;
});

/** Lets classes load, and the next frame come. */
async function frame(ms = 16) {
  // Loading a class and its package takes several promises in a row. Five real timer turns let
  // such a chain finish before the game clock moves, and the step then comes as one leap of the
  // given length.
  for (let i = 0; i < 5; i++) await new Promise(done => setTimeout(done));
  clock.step(ms);
}

const shown = () => system.getOpeningDialogs().map(view => view.dialogType);
const orderOf = (type: DialogType) => system.getDlgViewByType(type)!.window.sortingOrder;
const textOf = (type: DialogType) => (system.getDlgViewByType(type)!.getDialog() as Note).text;
/**
 * Gives the dialog one frame of 16 ms. That is enough for those that open at once; those that wait
 * for their turn need a further frame(500).
 */
const open = async (type: DialogType, settings: Partial<DialogWindowVO> = {}) => {
  openAnyDialog(type, settings.args, settings);
  await frame();
};

test('each opening begins at the start, wherever the player had scrolled to', async () => {
  const letter = async () => {
    await open(Type.RewardPreDlg, { args: [] });
    return system.getDlgViewByType(Type.RewardPreDlg)!.getDialog()!;
  };
  const first = await letter();
  // The text is 500 high in a page of 100, so 300 lies within the 400 that can be scrolled. The
  // check that follows makes sure the position was really taken, or the later zero would prove
  // nothing.
  first.View!.scrollPane!.posY = 300;
  expect(first.View!.scrollPane!.posY).toBe(300);
  expect((await letter()).View!.scrollPane!.posY).toBe(0);
  // The first round asked for the letter while it was open; this one closes it in between. Both
  // ways must lead back to the top.
  first.View!.scrollPane!.posY = 300;
  first.onHideSelf();
  expect((await letter()).View!.scrollPane!.posY).toBe(0);
});

test('an animation that the player leaves neither shows nor goes on in the next opening', async () => {
  await open(Type.DevilBoxAnim, { from: 'a tap' });
  // The burst takes 500 ms, so after 300 the lid is partly faded and the closing callback is still
  // to come.
  await frame(300);
  services.sendUIMsg(UIMsgType.closeDialog, 'HideAll');
  await open(Type.DevilBoxAnim);
  // Long enough for the rest of the old burst: had it gone on, the lid would be at 0 and the
  // dialog closed by the callback. The second opening has no 'from', so it starts no burst itself.
  await frame(1000);
  expect((system.getDlgViewByType(Type.DevilBoxAnim)!.getDialog() as Chest).lid).toBe(1);
});

test('a tap beside a dialog closes only one that says so', async () => {
  await open(ONE);
  await open(PICTURE);
  for (const type of [PICTURE, ONE]) {
    const { window } = system.getDlgViewByType(type)!;
    // The first child of the window takes the taps beside the dialog. Both windows get one, but
    // only Picture overrides onTapBeside.
    window.children[0].emit('click', {} as PointerNotice);
  }
  expect(shown()).toEqual([ONE]);
});

test('the main page hears of each dialog that opens or closes, for what it hides meanwhile', async () => {
  // This name hides the helper open, which is why the test asks services.openDialog and waits for
  // the frame itself.
  const open: number[] = [];
  // Counts at the moment of the call. The expected 1 and 0 thus also say that the list of open
  // dialogs is already up to date when the main page hears of a change.
  const count = () => open.push(shown().length);
  neighbours.mainPage = {
    changeKFButton_TTGAME: count,
    changeBossGuideActivity() {},
    changeBoxGuideActivity() {},
    chageMainCityAttackGuide() {},
  } as never;
  try {
    services.openDialog(ONE, {});
    await frame();
    services.sendUIMsg(UIMsgType.closeDialog, ONE);
  } finally {
    // The main page lives in a shared object that beforeEach doesn't reset, so it has to be taken
    // away even when the test fails.
    neighbours.mainPage = null;
  }
  expect(open).toEqual([1, 0]);
});

test('dialogs stack, close singly and all together', async () => {
  await open(ONE);
  await open(OTHER);
  await open(Type.GodEquipTips);
  expect(shown()).toEqual([ONE, OTHER, Type.GodEquipTips]);
  // The numbers rise with the order of opening but have gaps: the tips come third and get 11111,
  // not 11110.
  expect([orderOf(ONE), orderOf(OTHER), orderOf(Type.GodEquipTips)]).toEqual([11108, 11109, 11111]);

  system.getDlgViewByType(OTHER)!.getDialog()!.onHideSelf();
  expect(shown()).toEqual([ONE, Type.GodEquipTips]);
  // isCloseOther takes away the tips but leaves ONE, so it doesn't mean every other dialog.
  await open(Type.SkillInfoPanel, { isCloseOther: 1 });
  expect(shown()).toEqual([ONE, Type.SkillInfoPanel]);
  await open(Type.ConfirmDialog);
  // The list names the dialogs that stay, not those that go: ONE and the skill panel close, the
  // question remains.
  services.sendUIMsg(UIMsgType.closeDialogs, [Type.ConfirmDialog]);
  expect(shown()).toEqual([Type.ConfirmDialog]);
  services.sendUIMsg(UIMsgType.closeDialog, 'HideAll');
  expect(shown()).toEqual([]);
});

test.each([
  [0, 30],
  [1, 60],
])(
  'a dialog slides in at 60 frames; after frame mode %i the game goes on at %i, though it closes early',
  async (mode, rate) => {
    services.setFrameRate = () => {};
    SetPageUtils.setFluntIndex(mode);
    await open(ONE, { upTween: true });
    // With the frame inside open, 32 ms have passed, so the slide is still under way when the
    // dialog is closed below.
    await frame();
    expect(GameUtils.gameFrameRate).toBe(60);
    services.sendUIMsg(UIMsgType.closeDialog, ONE);
    // The rate has to come back although the slide was cut short: to 30 for mode 0, to 60 for mode
    // 1.
    await frame(400);
    expect(GameUtils.gameFrameRate).toBe(rate);
  },
);

test('a shown dialog is filled anew, and a request that is refused or waits leaves it as it is', async () => {
  const closed: string[] = [];
  await open(Type.ConfirmDialog, { args: 'first', hideHandler: () => closed.push('first') });
  // While the player is being guided this question is refused. The refused request must change
  // neither the text nor the handler of the dialog that is open.
  services.isGuiding = () => true;
  await open(Type.ConfirmDialog, { args: 'refused', hideHandler: () => closed.push('refused') });
  expect([textOf(Type.ConfirmDialog), shown()]).toEqual(['first', [Type.ConfirmDialog]]);
  // The result is dropped on purpose: fetching the settings of an open type must not take away its
  // hide handler, and the close below still has to run 'first'.
  getDialogWindowVO(Type.ConfirmDialog);
  services.isGuiding = () => false;
  system.getDlgViewByType(Type.ConfirmDialog)!.getDialog()!.onHideSelf();
  expect(closed).toEqual(['first']);

  await open(Type.ConfirmDialog, { args: 'one' });
  await open(Type.ConfirmDialog, { args: 'two' });
  expect([textOf(Type.ConfirmDialog), shown()]).toEqual(['two', [Type.ConfirmDialog]]);
  services.sendUIMsg(UIMsgType.closeDialog, Type.ConfirmDialog);

  // skipOrderOpen shows this reward at once, though its type otherwise waits for its turn.
  await open(Type.GetGiftTip, {
    args: 'reward',
    skipOrderOpen: true,
    hideHandler: () => closed.push('reward'),
  });
  // While the game loads, the next reward can only wait. The shown one keeps its text for the
  // whole 500 ms, and closing it runs its own handler alone.
  state = GameConfig.StateLoading;
  await open(Type.GetGiftTip, { args: 'next reward' });
  await frame(500);
  expect([textOf(Type.GetGiftTip), system.hasWait(Type.GetGiftTip)]).toEqual(['reward', true]);
  system.getDlgViewByType(Type.GetGiftTip)!.getDialog()!.onHideSelf();
  expect(closed).toEqual(['first', 'reward']);
});

test('a dialog that is opened again from another one comes in front of that', async () => {
  await open(Type.GodEquipTips);
  await open(Type.SkillInfoPanel);
  // The tips were opened first and lay behind the skill panel. Asking again moves them to the end
  // of the list and gives them the higher order, instead of filling them where they are.
  await open(Type.GodEquipTips);
  expect(shown()).toEqual([Type.SkillInfoPanel, Type.GodEquipTips]);
  expect([orderOf(Type.SkillInfoPanel), orderOf(Type.GodEquipTips)]).toEqual([11109, 11111]);
});

test('the skip flag keeps the hide handler from running, unless it must run', async () => {
  const ran: string[] = [];
  for (const forceRunHandler of [false, true]) {
    // The handler gets the skip flag as its argument. In the first round it doesn't run at all; in
    // the second it runs in spite of the flag and sees true, which leaves the single entry 'true
    // true'.
    await open(ONE, { forceRunHandler, hideHandler: skip => ran.push(`${forceRunHandler} ${skip}`) });
    system.getDlgViewByType(ONE)!.getDialog()!.onHideSelf(true);
  }
  expect(ran).toEqual(['true true']);
});

test('a hide handler that must run does so for a dialog that another replaces, or that is closed, before it shows', async () => {
  const ran: unknown[] = [];
  const asked = (args: string) => ({ args, forceRunHandler: true, hideHandler: () => ran.push(args) });
  // This type waits for its turn, so the second request finds the first one not yet shown. Plain
  // strings aren't listed together as arrays are, so the first is replaced and its handler has to
  // run then.
  await open(Type.GetGiftTip, asked('replaced'));
  await open(Type.GetGiftTip, asked('shown'));
  expect(ran).toEqual(['replaced']);
  // No frame comes between request and close, so the dialog never shows. Its handler runs all the
  // same, and before that of the gift, which opens later.
  openAnyDialog(ONE, null, asked('closed at once'));
  services.sendUIMsg(UIMsgType.closeDialog, ONE);
  await frame(500);
  services.sendUIMsg(UIMsgType.closeDialog, Type.GetGiftTip);
  expect(ran).toEqual(['replaced', 'closed at once', 'shown']);
});

test('rewards that nobody has seen or closed yet are listed with the next ones', async () => {
  const closed: string[] = [];
  const openFor = (reward: string) =>
    open(Type.GetGiftTip, { args: [reward], hideHandler: () => closed.push(reward) });
  await openFor('bread');
  // Both requests still wait, so their lists become one. The handlers are collected as well: all
  // three run on the one close at the end, in the order of the requests.
  await openFor('map');
  await frame(500);
  expect(textOf(Type.GetGiftTip)).toBe('bread,map');
  // By now the dialog is shown, and the new reward joins what is on the screen without closing it.
  // After a real close the list begins afresh, as 'mushroom' shows.
  await openFor('feather');
  await frame(500);
  expect([textOf(Type.GetGiftTip), closed]).toEqual(['bread,map,feather', []]);
  system.getDlgViewByType(Type.GetGiftTip)!.getDialog()!.onHideSelf();
  expect(closed).toEqual(['bread', 'map', 'feather']);
  await openFor('mushroom');
  await frame(500);
  expect(textOf(Type.GetGiftTip)).toBe('mushroom');
});

test('rewards that can’t be listed with others wait until those have been closed', async () => {
  // An object instead of a list can't be joined with others; its toString gives Note something to
  // show.
  const ofDevil = (name: string) => ({ toString: () => name });
  for (const args of [ofDevil('first devil'), ['bread'], ofDevil('second devil'), ['map']])
    await open(Type.GetGiftTip, { args });
  const seen: string[] = [];
  for (let i = 0; i < 3; i++) {
    await frame(500);
    seen.push(textOf(Type.GetGiftTip));
    system.getDlgViewByType(Type.GetGiftTip)!.getDialog()!.onHideSelf();
  }
  // Four requests make three dialogs. 'map' joins 'bread', and the pair comes after the second
  // devil, although 'bread' was asked for before it.
  expect(seen).toEqual(['first devil', 'second devil', 'bread,map']);
});

test('an opener who closes his dialog when another takes it over leaves that one open', async () => {
  const closed: string[] = [];
  const hideHandler = () => {
    closed.push('first');
    // By the time this message is sent the type already belongs to the second opening. It must
    // count for the first one only, or the opener would close a dialog that isn't his.
    services.sendUIMsg(UIMsgType.closeDialog, ONE);
  };
  await open(ONE, { args: 'first', forceRunHandler: true, hideHandler });
  await open(ONE, { args: 'second' });
  expect([textOf(ONE), shown(), closed]).toEqual(['second', [ONE], ['first']]);
});

test('the next player sees nothing of the last one in a dialog that waits for the server, though it was open when he left', async () => {
  // The two rounds differ in whether the dialog closes before or after the account changes. In
  // both the old instance has to be disposed, since Answered wouldn't clear its text by itself.
  for (const isOpen of [false, true]) {
    await open(ANSWERED);
    const last = system.getDlgViewByType(ANSWERED)!.getDialog() as Answered;
    last.hear('of the last player');
    if (!isOpen) last.onHideSelf();
    MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
    if (isOpen) last.onHideSelf();
    await open(ANSWERED);
    expect([textOf(ANSWERED), last.isDispose]).toEqual(['', true]);
    services.sendUIMsg(UIMsgType.closeDialog, ANSWERED);
  }
});

test('the log tells of each dialog that closes unasked, and on what occasion', async () => {
  const logged = vi.spyOn(H5Console, 'info');
  for (const type of [ONE, OTHER]) await open(type);
  const close = (type: DialogType) => system.getDlgViewByType(type)!.getDialog()!.onHideSelf();
  // The spy serves as the owner of the listener and of the clock callback too, so
  // removeNetListen(logged) below takes away just this listener.
  MsgDispatcher.Instance.addNetListen(logged, () => close(ONE), ResMailSimpleListMsg);
  orders.deliver(new ResMailSimpleListMsg());
  clock.once(100, logged, () => close(OTHER));
  clock.step(100);
  MsgDispatcher.Instance.removeNetListen(logged);
  // Other things are logged meanwhile, openings among them, so only the lines about closing are
  // compared.
  const told = logged.mock.calls.flat().filter(text => `${text}`.includes('closes by itself'));
  logged.mockRestore();
  expect(told).toEqual([
    'Dialog ChangeName closes by itself: its own code says so, on hearing ResMailSimpleListMsg',
    'Dialog WorldLevel closes by itself: its own code says so, when a wait or an effect was over',
  ]);
});

test('a finger on its way to a question does nothing below when the news has closed that', async () => {
  const taps: number[] = [];
  const below = stage.add(new DisplayNode());
  onTestFinished(() => below.dispose());
  // It covers the whole stage, so a tap at 300, 300 reaches it once nothing above takes the tap.
  below.setSize(stage.width, stage.height);
  below.on('click', () => taps.push(clock.now));
  await open(ONE, { callback: () => {} });
  await frame(1000);
  system.getDlgViewByType(ONE)!.showNews(clock.now);
  const closedAt = clock.now;
  // The steps add up: the first tap comes 200 ms after the close and is swallowed, the second
  // after 1100 ms and gets through. That is why only closedAt + 1100 is recorded.
  for (const ms of [200, 900]) {
    clock.step(ms);
    pointer.tap(300, 300);
  }
  expect([shown(), taps]).toEqual([[], [closedAt + 1100]]);
});

test('the log tells which news has opened a dialog, and after which order', () => {
  const logged = vi.spyOn(H5Console, 'info');
  // The promise isn't awaited: openAnyDialog runs before the first await inside open, so the log
  // line is there as soon as the message has been delivered.
  const openWith = () => void open(ONE);
  MsgDispatcher.Instance.addNetListen(logged, openWith, ResMailSimpleListMsg);
  orders.send(new ReqGodExchangeMsg());
  orders.deliver(new ResMailSimpleListMsg());
  MsgDispatcher.Instance.removeNetListen(logged);
  expect(logged).toHaveBeenCalledWith(
    'Dialog ChangeName opens by itself on hearing ResMailSimpleListMsg, after ReqGodExchangeMsg',
  );
  logged.mockRestore();
  orders.begin(false);
});

test('a skill stands over the summon result, which stands over its question', async () => {
  // Opened in the reverse of the expected order for the first two, so the result can't come from
  // the order of opening alone.
  await open(Type.SkillInfoPanel);
  await open(Type.DrawResultDlg);
  await open(Type.ConfirmDialog, { others: 'GodStar' });
  expect(orderOf(Type.SkillInfoPanel)).toBeGreaterThan(orderOf(Type.DrawResultDlg));
  expect(orderOf(Type.DrawResultDlg)).toBeGreaterThan(orderOf(Type.ConfirmDialog));
  // sortingTop keeps ONE above OTHER although OTHER is opened after it.
  await open(ONE, { sortingTop: true });
  await open(OTHER);
  expect(orderOf(ONE)).toBeGreaterThan(orderOf(OTHER));
});

test('waiting dialogs open one after another, the most urgent first', async () => {
  state = GameConfig.StateLoading;
  for (const type of [PATIENT, URGENT, Type.GetGiftTip]) await open(type);
  // Four requests leave three waiting, because this one takes the place of the earlier request for
  // the same type. Its text 'later' is seen when the dialog opens.
  await open(Type.GetGiftTip, { args: 'later' });
  await frame(500);
  expect([shown(), system.wListLength]).toEqual([[], 3]);

  state = GameConfig.StateGameing;
  await frame(500);
  expect([shown(), textOf(Type.GetGiftTip)]).toEqual([[Type.GetGiftTip], 'later']);
  // Another half second opens nothing more: the next one waits until the shown dialog is closed.
  await frame(500);
  expect(shown()).toEqual([Type.GetGiftTip]);
  // PATIENT was asked for before URGENT and still comes after it.
  for (const next of [URGENT, PATIENT]) {
    services.sendUIMsg(UIMsgType.closeDialog, shown()[0]);
    await frame(500);
    expect(shown()).toEqual([next]);
  }
  services.sendUIMsg(UIMsgType.closeDialog, PATIENT);
  await frame(500);
  // With nothing left to wait for, the system must also have stopped its timer.
  expect(clock.has(system, system.waitOpenDwindow)).toBe(false);
});

test('the windows after a fight end once, after the last has told its opener', async () => {
  const told: string[] = [];
  MsgDispatcher.Instance.addListenerOnce('Copy_Reward_Panel_Close', told, () => told.push('end'));
  await open(Type.WarResultCmd, { hideHandler: () => told.push('53') });
  await open(Type.LevelUp, { hideHandler: () => told.push('41') });
  await frame(500);
  expect([shown(), system.inCopyResuiting]).toEqual([[Type.WarResultCmd], true]);
  // Closing the first result tells its opener but doesn't end the whole: the level window is still
  // to come, so 'end' is missing from the list.
  services.sendUIMsg(UIMsgType.closeDialog, Type.WarResultCmd);
  await frame(500);
  expect([shown(), told]).toEqual([[Type.LevelUp], ['53']]);
  services.sendUIMsg(UIMsgType.closeDialog, Type.LevelUp);
  // No frame comes before this check. The end is told during the close itself, and after the
  // handler of the last window.
  expect([told, system.inCopyResuiting]).toEqual([['53', '41', 'end'], false]);
});

test('with the result of a fight goes the question whether to leave it, shown or on its way', async () => {
  await open(Type.ConfirmDialog, { others: LEAVING });
  expect(shown()).toEqual([Type.ConfirmDialog]);
  // The two requests follow each other without a frame, so the second question is still on its way
  // when the result takes over. The first question is already on the screen. Neither may be left.
  openAnyDialog(Type.WarResultCmd);
  services.openDialog(Type.ConfirmDialog, { others: LEAVING });
  await frame(500);
  await frame(500);
  expect([shown(), system.inCopyResuiting]).toEqual([[Type.WarResultCmd], true]);
});

test('a new level is told when the player has read of his new rank', async () => {
  await open(Type.GMLevelUpWindow);
  await open(Type.LevelUp);
  await frame(500);
  expect(shown()).toEqual([Type.GMLevelUpWindow]);
  // The new level has waited behind the rank although both were asked for; only this close lets it
  // open.
  services.sendUIMsg(UIMsgType.closeDialog, Type.GMLevelUpWindow);
  await frame(500);
  expect(shown()).toEqual([Type.LevelUp]);
});

test('what is closed before it is there does not open', async () => {
  services.openDialog(ONE, {});
  services.sendUIMsg(UIMsgType.closeDialog, ONE);
  await frame();
  expect(shown()).toEqual([]);
});

test('a result that is closed before it is there ends the windows after the fight', async () => {
  await open(ONE);
  services.sendUIMsg(UIMsgType.closeDialog, ONE);
  openAnyDialog(Type.WarResultCmd);
  // The flag rises with the request, before anything is shown. If closing didn't lower it for a
  // window that never appeared, the fight would seem to have no end.
  expect(system.inCopyResuiting).toBe(true);
  services.sendUIMsg(UIMsgType.closeDialog, 'HideAll');
  expect(system.inCopyResuiting).toBe(false);
});

test('a result whose code the player gives up ends the fight like one that he closes', async () => {
  const ended = vi.fn();
  MsgDispatcher.Instance.addListenerOnce('Copy_Reward_Panel_Close', ended, ended);
  // Pretends once that the code isn't there, so that the load is tried, and the next line makes
  // that load fail for good.
  vi.spyOn(DialogKeyToCMD, 'isLoaded').mockReturnValueOnce(false);
  vi.spyOn(DialogKeyToCMD, 'load').mockRejectedValueOnce(new Error('given up'));
  openAnyDialog(Type.WarResultCmd);
  await frame();
  expect(ended).toHaveBeenCalledOnce();
  expect(system.inCopyResuiting).toBe(false);
});

test('a dialog whose package is missing, or whose code the player gives up, is not about to open', async () => {
  services.loadViews = async () => false;
  registerDialog(Type.FightPKCmd, async () => Note);
  await open(Type.FightPKCmd);
  // The late class needs 2 ms of real time, which the clock steps don't provide; the timer turns
  // in frame do.
  registerDialog(SLOW, () => new Promise<typeof Note>(done => setTimeout(() => done(Note), 2)));
  registerDialog(BROKEN, () => Promise.reject(new Error('offline')));
  services.openDialog(SLOW, {});
  services.openDialog(BROKEN, {});
  await frame(500);
  await frame();
  expect(shown()).toEqual([SLOW]);
  services.sendUIMsg(UIMsgType.closeDialog, SLOW);
  // Two more seconds of game time don't end the failing load: BROKEN still counts as opening until
  // giveAllUp is called.
  for (let i = 0; i < 4; i++) await frame(500);
  expect(system.hasDialogOpening(BROKEN)).toBe(true);
  giveAllUp();
  await frame();
  expect(system.hasDialogOpening()).toBe(false);
});

test('a thousand openings leave nothing behind', async () => {
  const hub = MsgDispatcher.Instance;
  // Three things that could pile up: callbacks on the clock, entries in the dispatcher and nodes
  // on the stage.
  const left = () => [clock.pending, hub.dispatcher.size, countNodes()];
  // One opening comes before the first count, so that what is loaded or kept once for the type
  // isn't taken for a leak.
  await open(ONE, { args: 0 });
  services.sendUIMsg(UIMsgType.closeDialog, ONE);
  const before = left();
  for (let i = 0; i < 1000; i++) {
    openAnyDialog(ONE, i);
    // The class is loaded by now, so one step of the clock is enough, and the thousand rounds run
    // without waiting for real time.
    clock.step(16);
    expect(shown()).toEqual([ONE]);
    services.sendUIMsg(UIMsgType.closeDialog, ONE);
  }
  expect(left()).toEqual(before);
});

/**
 * The sum starts at 1 for the node itself, so a node with two childless children gives 3.
 */
function countNodes(node = stage as { children: readonly unknown[] }): number {
  return node.children.reduce<number>((sum, child) => sum + countNodes(child as typeof node), 1);
}
