/*
 * Opens three of the reward dialogs with hand-made arguments, taps their buttons or steps the
 * clock, and checks which callbacks ran and in what order. The callbacks only write a word into
 * the shared `log`, so one that did not run shows as a missing word. The clock, the item table and
 * the log are set up anew before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { q_item } from '../../../data/config/itemTables';
import { clock } from '../../../platform/clock';
import type { Button } from '../../../platform/kit/button';
import type { List } from '../../../platform/kit/list';
import type { TextField } from '../../../platform/text/textField';
import { AlertItemList1 } from './alertItemList1';
import { AlertItemList2 } from './alertItemList2';
import { GetRewards } from './getRewards';

let log: string[];
/**
 * `void` drops the new length that `push` returns, so the callback gives its caller nothing back.
 */
const note = (what: string) => () => void log.push(what);

beforeEach(() => {
  clock.reset();
  givenClient();
  given(q_item, [{ q_id: -99 }, { q_id: -2, q_icon_id: 'gem' }]);
  log = [];
});

test('a reward list answers by its button only', () => {
  const settings = { callback: note('taken') };
  const { part, tap } = givenDialog(GetRewards, [['-2,100'], 'Take', false], settings, note('closed'));
  expect([part<Button>('sureBtn').enabled, part<List>('list').numItems]).toEqual([false, 1]);
  tap('n12/closeBtn');
  expect(log).toEqual(['closed']);
  givenDialog(GetRewards, [['-2,100'], 'Take', true], settings, note('closed')).tap('sureBtn');
  // The first dialog's 'closed' is still in the log at index 0, so only what follows it belongs to
  // this one.
  expect(log.slice(1)).toEqual(['taken', 'closed']);
});

test('a countdown takes the place of the tip, until the next display', () => {
  // `seconds--` gives the value before it counts down, so '3 s' and then '2 s' also prove that the
  // text is asked for once at the display and once a second later.
  let seconds = 3;
  const args = [[], null, null, 'Win the stage', 1, () => `${seconds--} s`] as const;
  const { dialog, part } = givenDialog(GetRewards, [...args], { others: { type: 1 } });
  const tip = () => part<TextField>('tipsTxt').text;
  expect(tip()).toBe('3 s');
  clock.step(1000);
  expect(tip()).toBe('2 s');
  dialog.fill([[], null, null, null]);
  // Another second has to pass here: a countdown that survived the refill would write its next
  // text over the empty tip.
  clock.step(1000);
  expect(tip()).toBe('');
});

test('some lists close by themselves, and tell nobody', () => {
  const call = note('told');
  const closes = (ms: number) => {
    log = [];
    // Stops one millisecond short of the deadline, for example at 4999 of 5000, so that `early`
    // catches a dialog that closes too soon.
    clock.step(ms - 1);
    const early = log.length;
    clock.step(1);
    return [early, log];
  };
  givenDialog(GetRewards, [[]], { others: { flag: 'xuezhan' }, callback: call }, note('closed'));
  expect(closes(5000)).toEqual([0, ['closed']]);
  givenDialog(AlertItemList1, { call, autoCloseSec: 3 }, {}, note('closed'));
  expect(closes(3000)).toEqual([0, ['closed']]);
  const { tap } = givenDialog(AlertItemList1, { call, autoCloseSec: 0 }, {}, note('closed'));
  // With 0 seconds nothing closes even after a whole minute, and the log stays empty for the tap
  // that follows.
  expect(closes(60_000)).toEqual([0, []]);
  tap('frame/closeBtn');
  expect(log).toEqual(['told', 'closed']);
});

test.each(['sureBtn', 'frame/closeBtn'])('items to be confirmed: %s tells the opener', button => {
  givenDialog(AlertItemList2, { call: note('told'), itemDatas: [] }, {}, note('closed')).tap(button);
  expect(log).toEqual(['told', 'closed']);
});
