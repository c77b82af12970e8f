import { beforeEach, expect, test } from 'vitest';
import { givenClient } from '../../../../test/given';
import { fights } from '../../../core/fights';
import { GameConfig } from '../../../core/gameConfig';
import { SetPageUtils } from '../../../core/setPageUtils';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { clock } from '../../../platform/clock';
import type { PointerNotice } from '../../../platform/events';
import { definePackage } from '../../../platform/kit/package';
import { stage } from '../../../platform/node';
import { report } from '../../../platform/report';
import { transport } from '../../../platform/resources/httpRequest';
import { loader } from '../../../platform/resources/loaderManager';
import { getDialogWindowVO } from '../descriptors';
import { dialog } from '../dialog';
import type { DialogWindowVO } from '../dialogVo';
import { layout } from '../layout';
import { neighbours } from '../neighbours';
import { openDialog } from '../openDialog';
import { registerDialog } from '../registry';
import { offerUI } from '../system/offerUI';
import type { UISystem } from '../system/uiSystem';

const Test = definePackage('TestDialogs', 'testdlgs', {
  Note: {
    children: [
      ['n0', 'button'],
      ['n1', 'text'],
    ],
  },
});
const View = layout(Test, 'Note', { close: 'm_n0', text: 'm_n1' });

class Note extends dialog(View) {
  get text() {
    return this.ui.text.text;
  }

  override fill(text: unknown = '') {
    this.ui.text.text = String(text);
  }
}

for (const type of [5, 11, 13, 33, 41, 42, 47, 53, 56, 61, 79, 186, 199, 700, 701]) {
  registerDialog(type, async () => Note);
}

class Picture extends Note {
  override onTapBeside = () => this.onHideSelf();
}
registerDialog(712, async () => Picture);

let system: UISystem;
let state: string;

beforeEach(async () => {
  clock.reset();
  givenClient();
  state = GameConfig.StateGameing;
  services.engineState = () => state;
  services.loginScreen = { current: null, open() {} };
  fights.aboutToFight = false;
  // Packages are there, their pictures are missing.
  services.loadViews = async () => true;
  transport.send = async () => ({ status: 404, data: undefined });
  loader.retryNum = 0;
  report.warn = report.error = () => {};
  offerUI();
  system = services.uiSystem as UISystem;
});

/** Lets classes load, and the next frame come. */
async function frame(ms = 16) {
  for (let i = 0; i < 5; i++) await new Promise(done => setTimeout(done));
  clock.step(ms);
}

const shown = () => system.getOpeningDialogs().map(view => view.dialogType);
const orderOf = (type: number) => system.getDlgViewByType(type)!.window.sortingOrder;
const textOf = (type: number) => (system.getDlgViewByType(type)!.getDialog() as Note).text;
const open = async (type: number, settings: Partial<DialogWindowVO> = {}) => {
  services.openDialog(type, settings);
  await frame();
};

test('a tap beside a dialog closes only one that says so', async () => {
  await open(700);
  await open(712);
  for (const type of [712, 700]) {
    const { window } = system.getDlgViewByType(type)!;
    window.children[0].emit('click', {} as PointerNotice);
  }
  expect(shown()).toEqual([700]);
});

test('the main page hears of each dialog that opens or closes, for what it hides meanwhile', async () => {
  const open: number[] = [];
  const count = () => open.push(shown().length);
  neighbours.mainPage = {
    changeKFButton_TTGAME: count,
    changeBossGuideActivity() {},
    changeBoxGuideActivity() {},
    chageMainCityAttackGuide() {},
  } as never;
  try {
    services.openDialog(700, {});
    await frame();
    services.sendUIMsg(6, 700);
  } finally {
    neighbours.mainPage = null;
  }
  expect(open).toEqual([1, 0]);
});

test('dialogs stack, close singly and all together', async () => {
  await open(700);
  await open(701);
  await open(42);
  expect(shown()).toEqual([700, 701, 42]);
  expect([orderOf(700), orderOf(701), orderOf(42)]).toEqual([11108, 11109, 11111]);

  system.getDlgViewByType(701)!.getDialog()!.onHideSelf();
  expect(shown()).toEqual([700, 42]);
  await open(13, { isCloseOther: 1 });
  expect(shown()).toEqual([700, 13]);
  await open(79);
  services.sendUIMsg(14, [79]);
  expect(shown()).toEqual([79]);
  services.sendUIMsg(6, 'HideAll');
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
    await open(700, { upTween: true });
    await frame();
    expect(GameUtils.gameFrameRate).toBe(60);
    services.sendUIMsg(6, 700);
    await frame(400);
    expect(GameUtils.gameFrameRate).toBe(rate);
  },
);

test('a shown dialog is filled anew, and a request that is refused or waits leaves it as it is', async () => {
  const closed: string[] = [];
  await open(79, { args: 'first', hideHandler: () => closed.push('first') });
  services.isGuiding = () => true;
  await open(79, { args: 'refused', hideHandler: () => closed.push('refused') });
  expect([textOf(79), shown()]).toEqual(['first', [79]]);
  getDialogWindowVO(79);
  services.isGuiding = () => false;
  system.getDlgViewByType(79)!.getDialog()!.onHideSelf();
  expect(closed).toEqual(['first']);

  await open(79, { args: 'one' });
  await open(79, { args: 'two' });
  expect([textOf(79), shown()]).toEqual(['two', [79]]);
  services.sendUIMsg(6, 79);

  await open(33, { args: 'reward', skipOrderOpen: true, hideHandler: () => closed.push('reward') });
  state = GameConfig.StateLoading;
  await open(33, { args: 'next reward' });
  await frame(500);
  expect([textOf(33), system.hasWait(33)]).toEqual(['reward', true]);
  system.getDlgViewByType(33)!.getDialog()!.onHideSelf();
  expect(closed).toEqual(['first', 'reward']);
});

test('the skip flag keeps the hide handler from running, unless it must run', async () => {
  const ran: string[] = [];
  for (const forceRunHandler of [false, true]) {
    await open(700, { forceRunHandler, hideHandler: skip => ran.push(`${forceRunHandler} ${skip}`) });
    system.getDlgViewByType(700)!.getDialog()!.onHideSelf(true);
  }
  expect(ran).toEqual(['true true']);
});

test('a skill stands over the summon result, which stands over its question', async () => {
  await open(13);
  await open(5);
  await open(79, { others: 'GodStar' });
  expect(orderOf(13)).toBeGreaterThan(orderOf(5));
  expect(orderOf(5)).toBeGreaterThan(orderOf(79));
  await open(700, { sortingTop: true });
  await open(701);
  expect(orderOf(700)).toBeGreaterThan(orderOf(701));
});

test('waiting dialogs open one after another, the most urgent first', async () => {
  state = GameConfig.StateLoading;
  for (const type of [186, 11, 33]) await open(type);
  await open(33, { args: 'later' });
  await frame(500);
  expect([shown(), system.wListLength]).toEqual([[], 3]);

  state = GameConfig.StateGameing;
  await frame(500);
  expect([shown(), textOf(33)]).toEqual([[33], 'later']);
  await frame(500);
  expect(shown()).toEqual([33]);
  for (const next of [11, 186]) {
    services.sendUIMsg(6, shown()[0]);
    await frame(500);
    expect(shown()).toEqual([next]);
  }
  services.sendUIMsg(6, 186);
  await frame(500);
  expect(clock.has(system, system.waitOpenDwindow)).toBe(false);
});

test('the windows after a fight end once, after the last has told its opener', async () => {
  const told: string[] = [];
  MsgDispatcher.Instance.addListenerOnce('Copy_Reward_Panel_Close', told, () => told.push('end'));
  await open(53, { hideHandler: () => told.push('53') });
  await open(41, { hideHandler: () => told.push('41') });
  await frame(500);
  expect([shown(), system.inCopyResuiting]).toEqual([[53], true]);
  services.sendUIMsg(6, 53);
  await frame(500);
  expect([shown(), told]).toEqual([[41], ['53']]);
  services.sendUIMsg(6, 41);
  expect([told, system.inCopyResuiting]).toEqual([['53', '41', 'end'], false]);
});

test('what is closed before it is there does not open', async () => {
  services.openDialog(700, {});
  services.sendUIMsg(6, 700);
  await frame();
  expect(shown()).toEqual([]);
});

test('a result that is closed before it is there ends the windows after the fight', async () => {
  await open(700);
  services.sendUIMsg(6, 700);
  openDialog<number>(53);
  expect(system.inCopyResuiting).toBe(true);
  services.sendUIMsg(6, 'HideAll');
  expect(system.inCopyResuiting).toBe(false);
});

test('a dialog whose package or code is missing is not about to open', async () => {
  services.loadViews = async () => false;
  registerDialog(59, async () => Note);
  await open(59);
  registerDialog(702, () => new Promise<typeof Note>(done => setTimeout(() => done(Note), 2)));
  registerDialog(703, () => Promise.reject(new Error('offline')));
  services.openDialog(702, {});
  services.openDialog(703, {});
  await frame(500);
  await frame();
  expect(shown()).toEqual([702]);
  services.sendUIMsg(6, 702);
  expect(system.hasDialogOpening()).toBe(false);
});

test('a thousand openings leave nothing behind', async () => {
  const hub = MsgDispatcher.Instance;
  const left = () => [clock.pending, hub.dispatcher.size, countNodes()];
  await open(700, { args: 0 });
  services.sendUIMsg(6, 700);
  const before = left();
  for (let i = 0; i < 1000; i++) {
    openDialog(700, i);
    clock.step(16);
    expect(shown()).toEqual([700]);
    services.sendUIMsg(6, 700);
  }
  expect(left()).toEqual(before);
});

function countNodes(node = stage as { children: readonly unknown[] }): number {
  return node.children.reduce<number>((sum, child) => sum + countNodes(child as typeof node), 1);
}
