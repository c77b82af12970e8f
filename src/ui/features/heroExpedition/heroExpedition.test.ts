/*
 * Plays the mission page and its editor as a player who starts afresh in each test, over quick
 * lines, slow lines and lost ones. Taps find their target by label or by component name. Most
 * tests send a mission off with the same three taps: send on the row, choose in the dialog, then
 * send again, as both buttons bear the same label. What counts is then read from the screen, from
 * the open dialogs or from the requests that were sent. The delay is raised to act before a reply,
 * and put back afterwards.
 */
import { expect, test } from 'vitest';
import { pay } from '../../../../sandbox/game/wallet';
import { outside } from '../../../../test/headless';
import { isOpen, newVeteran } from '../../../../test/stories';
import { hasTold } from '../../../core/orders';
import { DIAMONDS, EXPEDITION_SCROLLS } from '../../../data/config/currencies';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { pointer } from '../../../platform/pointer';
import { ReqGodExpedSpeedupMsg, ResGodExpedInfoMsg } from '../../../protocol/godExpedition';
import { openDialog } from '../../framework/openDialog';
import type { TaskItem } from './taskItem';

/** Frames that a message travels: a reply comes after three seconds. */
const SLOW = 30;

test('on a slow line a mission is sent off once, and whoever is being brought home isn’t said to be away', async () => {
  const player = await newVeteran();
  const [send, choose, wait, nobody] = ['716', '722', 'stillOnItsWay', '737'].map(key => lang(key));
  await player.open(PageUIType.godExpedition);
  outside.delay = SLOW;
  await player.taps(send, choose, send);
  // Falls while the first order is unanswered. The dialog must not open again, and the player is
  // told to wait.
  await player.tap(send);
  expect([isOpen(DialogWindowType.GodExpeditionEditorDialog), player.text()]).toEqual([
    false,
    expect.stringContaining(wait),
  ]);
  await player.until(() => player.find('speedUpButton'), 'the way');
  await player.wait(3000);

  // Collects while the speed-up is still on its way: the hero has no loot yet, but the text must
  // speak of waiting, not of nobody being there.
  await player.taps('speedUpButton', 'oneKeyButton');
  expect(player.text()).toContain(wait);
  expect(player.text()).not.toContain(nobody);
  // The label for claiming shows that the speed-up has been answered, so the next tap on the same
  // button can succeed.
  await player.see(lang('132'));
  await player.taps('oneKeyButton');
  outside.delay = 1;
  await player.wait(3000);
  expect(isOpen(DialogWindowType.GetGiftTip)).toBe(true);
});

test('nobody is sought for a mission that has its heroes, and nobody who is away is asked for his loot', async () => {
  const player = await newVeteran();
  await player.open(PageUIType.godExpedition);
  // No mission has been sent off yet, so there is nothing to collect and the button has to say so.
  await player.taps('oneKeyButton');
  expect(player.text()).toContain(lang('737'));
  await player.taps(lang('716'), lang('722'));
  await player.wait(1000);
  // The first tap has filled the choice, so the same button must now answer that it is complete.
  await player.taps(lang('722'));
  expect(player.text()).toContain(lang('materialFull'));
});

test('the heroes chosen for a mission stay through a lost connection, and can be sent off then', async () => {
  const player = await newVeteran();
  const [send, choose] = ['716', '722'].map(key => lang(key));
  const isChoosing = () => isOpen(DialogWindowType.GodExpeditionEditorDialog);
  await player.open(PageUIType.godExpedition);
  await player.taps(send, choose);
  // What the server has just given is told for a moment.
  await player.wait(5000);
  // The whole text of the screen is kept, so that any change in conditions, choice or messages
  // would show in the comparison.
  const before = player.text();
  outside.delay = SLOW;
  player.loseConnection();
  // Long enough for the login and its slow replies, at three seconds each, to pass while the
  // dialog is open.
  await player.wait(20_000);
  expect([isChoosing(), player.text()]).toEqual([true, before]);
  outside.delay = 1;
  // Sent without choosing again: the order has to work with the gods picked before the line broke.
  await player.tap(send);
  await player.until(() => player.find('speedUpButton'), 'the way');
  expect(isChoosing()).toBe(false);
});

test('while a lost connection comes back, the way home costs what it did', async () => {
  const player = await newVeteran();
  const [send, choose] = ['716', '722'].map(key => lang(key));
  const price = () => (player.find('speedUpButton') as TaskItem['m_speedUpButton']).m_txt.text;
  await player.open(PageUIType.godExpedition);
  await player.taps(send, choose, send);
  await player.until(() => player.find('speedUpButton'), 'the way');
  const before = price();
  outside.delay = SLOW;
  player.loseConnection();
  // The new login makes the missions untold again. From here until the reply, the page has only
  // what it knew before.
  await player.until(() => !hasTold(ResGodExpedInfoMsg), 'the login');
  // Longer than the second between two countdown redraws, yet shorter than the three seconds of a
  // slow reply, so the price is read after a redraw without fresh data.
  await player.wait(1500);
  expect(price()).toBe(before);
  outside.delay = 1;
});

test('whoever can’t pay for the whole way home reads where to get more', async () => {
  const player = await newVeteran();
  await player.open(PageUIType.godExpedition);
  const long = services.data.GodExpeditionDataNode.godExpeditionTasks[2].taskId;
  // Opened directly with a cost of 0 scrolls, so a lack of scrolls can't stop the dispatch; the
  // test is about diamonds.
  openDialog(DialogWindowType.GodExpeditionEditorDialog, [long, [EXPEDITION_SCROLLS, 0]]);
  await player.taps(lang('722'), lang('716'));
  await player.until(() => player.find('speedUpButton'), 'the way');
  const { money } = player.record;
  // Pays away all but 10: someone with 500 diamonds pays 490.
  outside.world.act(player.record, turn => pay(turn, `${DIAMONDS},${money[DIAMONDS] - 10}`));
  // Gives the page time to learn of the new sum before the tap.
  await player.wait(1500);
  await player.tap('speedUpButton');
  expect([
    money[DIAMONDS],
    isOpen(DialogWindowType.InsufficientTip),
    player.sent(ReqGodExpedSpeedupMsg),
  ]).toEqual([10, true, []]);
});

test('a thumb that claims a prize and goes on is asked before it pays to hurry the next one home', async () => {
  const player = await newVeteran();
  const [send, choose, claim] = ['716', '722', '132'].map(key => lang(key));
  await player.open(PageUIType.godExpedition);
  // Two missions are under way, so that another can move up to where the claimed one stood.
  for (const _ of [1, 2]) {
    await player.taps(send, choose, send);
    await player.wait(600);
  }
  // The one above the other.
  await player.taps(`20 ${lang('720')}`, claim);
  // Copies the place of the tap on the claim button, to which the thumb keeps returning.
  const { x, y } = pointer;
  const isAsked = () => isOpen(DialogWindowType.AlertDialog);
  // Taps the same spot at most 8 times, 600 ms apart, and stops as soon as the question appears,
  // so that no tap answers it.
  for (let tap = 0; tap < 8 && !isAsked(); tap++) {
    await player.wait(600);
    pointer.tap(x, y);
  }
  expect(isAsked()).toBe(true);
  // The one request is the speed-up tapped on purpose; the repeated taps must not have paid for a
  // second.
  expect(player.sent(ReqGodExpedSpeedupMsg)).toHaveLength(1);
});
