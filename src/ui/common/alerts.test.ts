/*
 * Opens the alert and question dialogs, taps their buttons and checks the answers, the texts and
 * the look. Most tests go through `show`, which gives the means to tap a part and to read the
 * message. Callbacks and closings write to the same `log`, so its order tells which came first.
 * Tests about what remains from one display to the next fill a single command several times
 * instead.
 */
import { beforeEach, expect, test } from 'vitest';
import { given, givenCfg, givenClient } from '../../../test/given';
import { givenDialog } from '../../../test/givenDialog';
import { ScreenConfig } from '../../core/screenConfig';
import { q_item } from '../../data/config/itemTables';
import { q_lang } from '../../data/config/langProtoMgr';
import { DialogWindowType } from '../../framework/dialogTypes';
import { warpWords } from '../../framework/utils/text';
import { clock } from '../../platform/clock';
import type { Component } from '../../platform/kit/component';
import type { TextField } from '../../platform/text/textField';
import { NorTipsParam } from '../framework/alerts';
import { createCommand } from '../framework/composite';
import { getDialogWindowVO } from '../framework/descriptors';
import type { UIWndBase } from '../framework/dialog';
import { DialogKeyToCMD } from '../framework/dialogs/dialogKeyToCMD';
import { DialogWindow } from '../framework/dialogs/dialogWindow';
import { Alert4Dlg } from './alert4Dlg';
import { AlertDialog } from './alertDialog';
import { AlertOKDialog } from './alertOKDialog';
import { ConfirmDialog } from './confirmDialog';
import { NorTips } from './norTips';
import { BigEventDialog } from './smallWindows/bigEventDialog';
import './index';

let log: unknown[];

beforeEach(() => {
  clock.reset();
  givenClient();
  log = [];
  // The two texts that `ConfirmDialog` puts before and after a price.
  given(q_lang, [
    { q_id: '473', q_text: 'Spend' },
    { q_id: '474', q_text: 'really?' },
  ]);
  given(q_item, [
    { q_id: -99, q_icon_id: 'none' },
    { q_id: -2, q_icon_id: 'gem' },
  ]);
});

/**
 * `callback` goes into the window's settings, where `ConfirmDialog` finds it. The alerts carry
 * theirs as `call` within `args`.
 */
function show(type: new () => UIWndBase, args: unknown, others: unknown = null, callback?: () => void) {
  const settings = { others, callback: callback ?? null };
  const { part, tap } = givenDialog(type, args, settings, () => log.push('closed'));
  return { part, tap, text: () => part<TextField>('contentTxt').text };
}
const call = (code: number) => log.push(code);

// The columns are the dialog, its arguments, the code expected for each button, and whether the
// answer comes before the closing.
test.each([
  [AlertDialog, { msg: '', call }, { 'n43/closeBtn': 0, QX: 1, QD: 2 }, true],
  [AlertOKDialog, { msg: '', call, showClose: true }, { 'n43/closeBtn': 1, QD: 2 }, true],
  [Alert4Dlg, [{ content: '', call }], { 'bgCom/closeBtn': 0, cancel: 1, sure: 2 }, true],
  [NorTips, [Object.assign(new NorTipsParam('a'), { call })], { Esc: 1, button: 2 }, false],
])('%o tells once which button ended it', (type, args, buttons, tellsFirst) => {
  // Each button gets a fresh dialog, since the first answer uses the callback up.
  for (const [path, code] of Object.entries(buttons)) {
    const { tap } = show(type as new () => UIWndBase, args);
    tap(path);
    tap(path);
    // The second tap still asks to close but answers nothing: OK of `AlertDialog` gives 2,
    // 'closed', 'closed'. `splice` also empties the log for the next button.
    expect(log.splice(0)).toEqual(tellsFirst ? [code, 'closed', 'closed'] : ['closed', code, 'closed']);
  }
});

// The third column is what counts as nothing for the dialog: null for one, an empty list for the
// other.
test.each([
  [AlertDialog, { msg: '', call }, null, 'QD'],
  [Alert4Dlg, [{ content: '', call }], [], 'sure'],
])('%o keeps its callback when it is opened again with nothing to show', (type, args, nothing, button) => {
  const { dialog, tap } = givenDialog(type as new () => UIWndBase, args, {}, () => log.push('closed'));
  dialog.performDisplay(Object.assign(getDialogWindowVO(DialogWindowType.AlertDialog), { args: nothing }));
  tap(button);
  // The 2 can only come from the callback of the first display, as the second brought none.
  expect(log).toEqual([2, 'closed']);
});

test('the buttons of a long question do nothing before there is one', () => {
  show(Alert4Dlg, []).tap('sure');
  // Not even 'closed' is logged, so the press is ignored altogether.
  expect(log).toEqual([]);
});

test.each([
  [DialogWindowType.AlertOKDialog, { args: { msg: '', call, showClose: false } }],
  [DialogWindowType.ConfirmDialog, { others: { content: '', hideClose: true }, callback: () => {} }],
])('dialog %i stays when the day changes, if the player has to answer it', async (type, settings) => {
  const shown = new DialogWindow();
  const vo = Object.assign(getDialogWindowVO(type), settings);
  // The dialog has to be loaded before it is displayed, as its view is used right afterwards.
  await DialogKeyToCMD.load(vo);
  shown.performDisplay(vo);
  shown.viewOf(type)!.showNews(Infinity);
  expect(shown.hasShowingByWindowType(type)).toBe(true);
});

test('an event stays until its callback closes it', () => {
  const { tap } = show(BigEventDialog, ['', 'no', 'yes', call]);
  tap('second');
  tap('second');
  // Here the callback is not used up: two taps give 1 twice. No 'closed' appears because the
  // dialog leaves that to the callback.
  expect(log).toEqual([1, 1]);
});

// Raw message, then the text that reaches the field. A `|` in the message itself vanishes, but one
// inside a name put in by `warpWords` stays. Only the first `<br>` breaks the line, and only the
// first pair of double brackets is reduced; the second of each shows as it was written.
test.each([
  ['plain', 'plain'],
  ['a|b', 'ab'],
  [warpWords('a|{0}', 'Ann|e'), 'aAnn|\u200be'],
  ['one<br>two<br>three', 'one<br/>two&lt;br&gt;three'],
  ['[[a]] [[c]]', '[a]&nbsp;[[c]]'],
])('the message %s', (message, shown) => {
  expect(show(AlertDialog, { msg: message }).text()).toBe(shown);
});

test('a part with "##" is the icon of its item', () => {
  expect(show(AlertDialog, { msg: 'Pay |##-2| 100' }).text()).toContain('gem');
  // Without a `|` the whole message is one part, so the icon replaces the "x" as well. An item
  // that the table lacks still gives an image.
  expect(show(AlertDialog, { msg: 'x##7' }).text()).toMatch(/^<img[^>]*>$/);
});

test('what one display sets, the next does not inherit', () => {
  const command = createCommand(AlertOKDialog);
  const content = command.View!.child('contentTxt') as TextField;
  // Read before the first `fill`, while the size is still that of the layout.
  const own = content.fontSize;
  const fill = (args: object) =>
    command.performDisplay(Object.assign(getDialogWindowVO(DialogWindowType.AlertDialog), { args }));
  fill({ msg: '', fontSize: 40, buttonType: 5 });
  const button = command.View!.child('QD') as Component;
  expect([content.fontSize, button.controller('color')!.selectedIndex]).toEqual([40, 5]);
  fill({ msg: '', buttonType: 1 });
  // The second message names no font size and must get back the layout's, not 40. The colour page
  // has to leave 5 too.
  expect([content.fontSize, button.controller('color')!.selectedIndex, button.width]).toEqual([own, 0, 306]);
});

test('a message longer than the screen leaves the button in reach, and the next one its letters', () => {
  const command = createCommand(AlertOKDialog);
  const content = command.View!.child('contentTxt') as TextField;
  const heightOf = (length: number) => {
    // 200 repeats make 1000 characters, 2000 make 10000.
    command.fill({ msg: 'word '.repeat(length) });
    return command.View!.height;
  };
  const usual = heightOf(200);
  expect(heightOf(2000)).toBe(ScreenConfig.WINDOW_HIGHT);
  // The window stops growing at the screen's height, so the text must have been made to fit its
  // field.
  expect(content.textHeight).toBeLessThanOrEqual(content.height);
  // The short message has to come after the long one: the same height as before shows that nothing
  // of the shrinking stayed.
  expect(heightOf(200)).toBe(usual);
});

test('a lost connection takes no message away that the player can’t wave away himself', () => {
  const command = createCommand(AlertOKDialog);
  // The same command takes both messages in turn, so the value has to follow the latest one.
  const renewals = [true, false].map(showClose => {
    command.fill({ msg: 'Your time is up.', showClose });
    return command.renewal;
  });
  expect(renewals).toEqual([undefined, 'goesOn']);
});

test('a question shows the buttons it has, and stays until its callback closes it', () => {
  // `content` is a list here and gives its text, while the number further down gives an empty
  // message.
  const question = { content: ['text'], bt_right: { title: 'Again' }, hideClose: true };
  const { part, tap, text } = show(ConfirmDialog, null, question, () => log.push('again'));
  expect([text(), part('QX').visible, part('QD').x, part('n43/closeBtn').visible]).toEqual([
    'text',
    false,
    237,
    false,
  ]);
  tap('QD');
  // There is no 'closed': the press runs the callback and the window stays.
  expect(log).toEqual(['again']);
  // With both buttons given, each has its own place, and the right one no longer stands at 237.
  // This question neither hides the close button nor has a window callback, and it closes after
  // the button's own.
  const both = show(ConfirmDialog, null, {
    content: 1,
    bt_left: { callback: () => log.push('left') },
    bt_right: {},
  });
  both.tap('QX');
  // `slice(1)` skips the 'again' of the first question.
  expect([both.text(), both.part('QX').x, both.part('QD').x, log.slice(1)]).toEqual([
    '',
    75,
    407,
    ['left', 'closed'],
  ]);
});

test('a price is asked for with the icon of its item', () => {
  const text = show(ConfirmDialog, { type: -2, cost: 100, tips: 'a room' }, 'GodStar').text();
  expect(text).toMatch(/^Spend<img[^>]*gem[^>]*>&nbsp;100&nbsp;a&nbsp;room，really\?$/);
  // The same tip gives an icon for a cost of -1 but none for 0.
  const plain = (cost: number) => show(ConfirmDialog, { type: 0, cost, tips: '##-2' }).text();
  expect([plain(0).includes('gem'), plain(-1).includes('gem')]).toEqual([false, true]);
});

test('short messages are centred in Chinese, all others start left', () => {
  const align = () => show(AlertDialog, { msg: 'short' }).part<TextField>('contentTxt').align;
  expect(align()).toBe('left');
  // The language changes between two displays, so each one has to read it anew.
  givenCfg({ language: 'cn' });
  expect(align()).toBe('center');
});

// Length matters only in Chinese: 20 letters are centred there and 60 start left, while 20 in
// English start left as well.
test.each([
  [ConfirmDialog, 'cn', 20, 'center'],
  [ConfirmDialog, 'cn', 60, 'left'],
  [ConfirmDialog, 'en', 20, 'left'],
  [AlertDialog, 'cn', 60, 'left'],
])('%o in "%s": a message of %i letters is aligned %s', (type, language, length, align) => {
  givenClient({}, { language });
  const message = '字'.repeat(length);
  // One set of arguments serves both dialogs: `AlertDialog` reads `msg`, `ConfirmDialog` the other
  // three.
  const { part } = show(type as new () => UIWndBase, { msg: message, tips: message, type: 0, cost: 0 });
  expect(part<TextField>('contentTxt').align).toBe(align);
});
