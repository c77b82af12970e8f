/*
 * Checks when banners come down on the main page, how long they stay, and what a tap, a swipe or a
 * change of the account does to them. A bare component plays the page. Before each test there is a
 * new player with functions 7 and 8 open and a new controller; the tests queue banners, let time
 * pass and look at the page's first child.
 */
import { beforeEach, expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { tutorial } from '../../../core/tutorial';
import { q_funcopen } from '../../../data/config/qFuncopenProtoManger';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { Component } from '../../../platform/kit/component';
import { stage } from '../../../platform/node';
import { neighbours } from '../../framework/neighbours';
import { TopDropDownCtrl } from './topDropDownCtrl';

let log: unknown[];
let dialogs: unknown[];
let pass: (ms: number) => void;
const page = stage.add(new Component());

beforeEach(() => {
  log = [];
  dialogs = [];
  ({ pass } = givenPlayer());
  given(q_funcopen, [
    { q_id: 7, q_title: 'Fund', q_ui_type: 26 },
    { q_id: 8, q_title: 'Gifts', q_ui_type: 27 },
  ]);
  for (const id of [7, 8]) services.data.FuncOpenData.funChange(id, 1);
  services.isGuiding = () => false;
  services.uiSystem.hasDialogOpening = () => dialogs.length > 0;
  // Keeps just the second value of a message. For function 7 that is its `q_ui_type`, 26.
  services.sendUIMsg = (...[_, type]) => log.push(type);
  // The panel of the test before still hangs here, and `banner()` would find that one first.
  page.removeChildren();
  Object.assign(neighbours, { mainPage: { View: page } });
  Object.assign(tutorial, { guide: {} });
  // Each test begins with a client of its own.
  Object.assign(TopDropDownCtrl, { instance: undefined });
});

const queue = (...functions: number[]) => {
  for (const funcId of functions) TopDropDownCtrl.Inst.addTopInfo({ funcId, rewards: [] });
};
const banner = () => page.children[0] as Component | undefined;

/** Presses the banner and lets go elsewhere. */
function swipe(dx: number, dy: number) {
  const content = banner()!.child('content')!;
  content.emit('press', { x: 300, y: 60 } as never);
  content.emit('release', { x: 300 + dx, y: 60 + dy } as never);
}

test('banners wait for a calm main page, and then for one another', () => {
  dialogs = [{}];
  queue(7, 8);
  pass(3000);
  expect(banner()).toBeUndefined();
  dialogs = [];
  pass(1000);
  expect(banner()!.visible).toBe(true);
  // The banner turns back after ten seconds, so 9.9 seconds on it is still there, and half a
  // second later it has gone up.
  pass(9900);
  expect(banner()!.visible).toBe(true);
  pass(500);
  expect(banner()!.visible).toBe(false);
  // Function 8 has waited until the first banner was gone.
  pass(1000);
  expect(banner()!.visible).toBe(true);
});

// A slip of 3 and -8 is about 8.5 long and still counts as a tap, though it goes upwards; -50 is a
// swipe.
test.each([
  ['a tap', 0, 0, [26]],
  ['a tap of a finger that slips', 3, -8, [26]],
  ['a swipe down', 0, 50, [26]],
  ['a swipe up', 5, -50, []],
])('%s', (_, dx, dy, opened) => {
  queue(7);
  pass(1000);
  swipe(dx, dy);
  // It is still on its way down.
  expect(log).toEqual([]);
  pass(400);
  swipe(dx, dy);
  expect(log).toEqual(opened);
  pass(400);
  expect(banner()!.visible).toBe(false);
});

test('a change of the account forgets all that is shown or waits', () => {
  queue(7, 8);
  pass(1000);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  expect(banner()!.visible).toBe(false);
  // Longer than a banner stays, so function 8 would have had its turn if it still waited.
  pass(12_000);
  expect(banner()!.visible).toBe(false);
});
