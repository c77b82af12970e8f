/*
 * Checks how a dialog with a stretching list chooses its height and position. The window is 800
 * high, with 100 above the list and 100 below it, and its rows are 100 high, so two rows need 400.
 * The tests change the rows or the parts around them, step the clock so that the postponed fitting
 * runs, and compare the results. What is allowed depends on the time since the opening, so the
 * steps between the changes matter.
 */
import { expect, test } from 'vitest';
import { givenClient } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';
import { definePackage } from '../../../platform/kit/package';
import type { TextField } from '../../../platform/text/textField';
import { dialog } from '../dialog';
import { layout } from '../layout';

const Test = definePackage('TestHeights', 'testhght', {
  Letters: {
    size: [720, 800],
    children: [
      ['letters', 'list', { x: 0, y: 100, w: 720, bottom: 100, item: 'TestHeights/Letter' }],
      ['write', 'shape', { x: 200, w: 320, h: 60, bottom: 20 }],
      ['none', 'text', { x: 0, y: 500, w: 720, h: 40 }],
    ],
  },
  Letter: { size: [720, 100], children: [] },
});

class Letters extends dialog(layout(Test, 'Letters', { letters: 'm_letters' })) {
  override fill(count: number) {
    this.ui.letters.numItems = count;
  }
}

test('a dialog takes the height of its rows while it opens, and then hides none and moves no more than it must', () => {
  givenClient();
  const { dialog: window, part } = givenDialog(Letters, 0);
  const view = window.View!;
  view.y = 240;
  // Lets time pass first, then changes the rows and gives one frame for the fitting. The first two
  // calls come about 116 and 216 ms after the opening, within its 500 ms; the third is past them.
  const hear = (count: number, after: number) => {
    clock.step(after);
    part<List>('letters').numItems = count;
    clock.step(16);
    return [view.y, view.height];
  };

  // The spare 400 is halved while the dialog opens: 240 + (800 - 400) / 2 = 440. One row less then
  // changes nothing, and with four rows only the lower edge moves.
  expect(hear(2, 100)).toEqual([440, 400]);
  expect(hear(1, 100)).toEqual([440, 400]);
  expect(hear(4, 1000)).toEqual([440, 600]);
  expect(hear(9, 1000)).toEqual([440, 800]);

  // Reopening starts from the full height about the same middle, so three rows give 440 + (800 -
  // 500) / 2 = 590.
  window.reopen();
  window.performDisplay(window.dataVO);
  expect(hear(3, 0)).toEqual([590, 500]);
  expect(hear(0, 1000)).toEqual([590, 500]);

  services.isGuiding = () => true;
  window.reopen();
  window.performDisplay(window.dataVO);
  expect(hear(1, 0), 'a hand may point at a place in it').toEqual([440, 800]);

  services.isGuiding = () => false;
  window.reopen();
  window.performDisplay(window.dataVO);
  expect(hear(1, 0)).toEqual([690, 300]);
  clock.step(1000);
  part('letters').visible = false;
  clock.step(16);
  // The upper edge can't stay at 690 here, as 800 wouldn't fit below it; it goes up until 40 of
  // the screen are free underneath.
  expect([view.y, view.height], 'something else stands in place of the rows').toEqual([440, 800]);
});

test('a dialog has its full height while words stand where its rows were', () => {
  givenClient();
  const { dialog: window, part } = givenDialog(Letters, 2);
  clock.step(16);
  expect(window.View!.height).toBe(400);
  part<TextField>('none').text = 'No letters yet.';
  part<List>('letters').numItems = 0;
  clock.step(16);
  expect(window.View!.height).toBe(800);
});

test('a button below the rows that isn’t shown leaves no strip, and has its place when it comes', () => {
  givenClient();
  const { dialog: window, part } = givenDialog(Letters, 2);
  const view = window.View!;
  const bottoms = () =>
    [part('letters'), part('write')].map(({ y, height }) => Math.round(view.height - y - height));
  part('write').visible = false;
  clock.step(16);
  // Without the button the list ends 20 above the edge instead of 100: 100 + 200 + 20 = 320. When
  // the button comes back the dialog grows by 80, though its opening is long over.
  expect([view.height, ...bottoms()]).toEqual([320, 20, 20]);
  clock.step(1000);
  part('write').visible = true;
  clock.step(16);
  expect([view.height, ...bottoms()]).toEqual([400, 100, 20]);
});

test.each([
  ['heights with fractions', false, [100.2]],
  ['other heights than a long list expects', true, [28, 65, 102]],
])('rows of %s have room, and the measuring ends', (_, virtual, heights) => {
  givenClient();
  const { dialog: window, part } = givenDialog(Letters, 0);
  const view = window.View!;
  const list = part<List>('letters');
  let rounds = 0;
  // If arranging and fitting kept calling each other, the step would never return. After 100
  // rounds the view is removed, which stops the fitting and fails the check of its parent.
  list.on('arranged', () => ++rounds > 100 && view.removeSelf());
  list.virtual = virtual;
  list.rows<number>((height, row) => (row.height = height));
  list.items = heights;
  clock.step(16);
  expect(!!view.parent).toBe(true);
  expect(list.height).toBeGreaterThanOrEqual(list.rowsHeight);
});
