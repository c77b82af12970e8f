/*
 * Plays the altar through a headless client, with taps, drags and waiting, and checks the altar's
 * state, the texts on screen and the requests that were sent. Each test enters with an account of
 * its own through `atAltar`, or through `play` where the entrance itself is tested. Several tests
 * raise `outside.delay` to act before the server's answer arrives. That setting is shared by the
 * whole run, so they put it back to 1 before they end.
 */
import { expect, test } from 'vitest';
import { pay } from '../../../../sandbox/game/wallet';
import { outside, type Player, play } from '../../../../test/headless';
import { BEADS, SPIRIT } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { lang } from '../../../framework/utils/lang';
import { pointer } from '../../../platform/pointer';
import {
  ReqSacrificeDoMsg,
  ReqSacrificeGoMsg,
  ReqSacrificeHelpSpeedMsg,
  ReqSacrificeSellMsg,
} from '../../../protocol/sacrifice';
import { altar } from './sacrificeUtils';

const beads = () => ItemProtoManager.Instance.getBagNumByMid(BEADS);
/**
 * Gives undefined for an empty desk, which is how the tests below recognise one.
 */
const levelAt = (pos: number) => altar().getGodByPos(pos)?.modelId;

/**
 * Returns once the first desk can be seen, so a test may tap or drag at once.
 */
async function atAltar(account: string) {
  const player = await play({ account });
  await player.taps('Dailies', 'Altar');
  await player.see('god_0');
  return player;
}

/**
 * Presses, moves and releases the pointer between the middles of two named nodes. `rest` is the
 * time given to effects and answers afterwards; a short one lets a test step in while something is
 * still running.
 */
async function drag(player: Player, from: string, to: string, rest = 1000) {
  const middle = (name: string) => {
    const node = player.find(name);
    return node?.localToStage(node.width / 2, node.height / 2);
  };
  // A missing starting node makes the test fail at the press, whereas a missing goal is allowed
  // for below.
  const start = middle(from)!;
  pointer.press(start.x, start.y);
  // The place to sell appears when a drag has begun, so the pointer first moves 30 to the side and
  // waits before the goal is looked up.
  pointer.move(start.x + 30, start.y);
  await player.wait(100);
  // What can't be dragged shows no place to sell it.
  const end = middle(to) ?? start;
  pointer.move(end.x, end.y);
  await player.wait(100);
  pointer.release(end.x, end.y);
  await player.wait(rest);
}

// Takes one god after another through all that a desk allows. Merging empties desk 0 and leaves
// level 6 on desk 1, and moving empties desk 6 in favour of desk 14.
test('gods are bought, merged, moved, sold and set on the altar', async () => {
  const anna = await atAltar('veteranMerges');
  await anna.taps('buy', 'god_7');
  // The bought god of level 3 stands at desk 7, and no request to set a god on the altar has gone
  // out so far.
  expect([levelAt(7), anna.sent(ReqSacrificeGoMsg)]).toEqual([3, []]);
  await drag(anna, 'god_0', 'god_1');
  expect([levelAt(0), levelAt(1)]).toEqual([undefined, 6]);
  await anna.taps(lang('409'), 'god_7');
  expect(altar().isGo(7)).toBe(true);
  await drag(anna, 'god_6', 'desk_14');
  expect([levelAt(6), levelAt(14)]).toEqual([undefined, 1]);
  const spirit = altar().getSacrificeNum();
  await drag(anna, 'god_14', 'sell');
  expect(levelAt(14)).toBeUndefined();
  // At least 100 more, not exactly 100, so spirit gained from elsewhere in the meantime does no
  // harm.
  expect(altar().getSacrificeNum()).toBeGreaterThanOrEqual(spirit + 100);
});

// The merge request is sent when the effect ends. A redraw for the new day in between must neither
// lose that request nor bring the hidden card back for good.
test('two gods are merged, though the altar is shown anew while they fly together', async () => {
  const anna = await atAltar('veteranMergesAtMidnight');
  // After a rest of just 50 ms the two cards are still sliding when the event comes.
  await drag(anna, 'god_0', 'god_1', 50);
  MsgDispatcher.Instance.sendEvent(Message.NEW_DAY);
  await anna.wait(1000);
  expect([levelAt(0), levelAt(1)]).toEqual([undefined, 6]);
});

test('an enchanting is sent once, a neighbour is helped once, and time is bought', async () => {
  const anna = await atAltar('veteranEnchants');
  const before = beads();
  // The bowl is tapped twice in a row, and yet one request goes out, 19 beads come in and one
  // enchanting is left.
  await anna.taps('enchant', 'enchant', lang('409'));
  expect([anna.sent(ReqSacrificeDoMsg).length, beads() - before, altar().getCanGetCount()]).toEqual([
    1, 19, 1,
  ]);
  // As long as the enchanting effect runs, see `ENCHANTING_MS`.
  await anna.wait(3000);
  await anna.taps('go', 'steal', lang('altarHelp'), lang('409'));
  await anna.wait(3000);
  await anna.taps('enchant');
  // Help has been sent once, four helpings remain, and the tap on the neighbour's bowl has sent no
  // second one.
  expect([anna.sent(ReqSacrificeHelpSpeedMsg).length, altar().getCanHelpCount()]).toEqual([1, 4]);
  await anna.taps('back', 'potential', lang('409'), 'speedUp', 'button', lang('409'));
  expect(altar().info).toMatchObject({ potencyCanGet: 0, spiritSpeedCnt: 1 });
});

test('an enchanting is bought, spirit is exchanged for beads, and the log leads to a neighbour', async () => {
  const anna = await atAltar('veteranTrades');
  const [left, before] = [altar().getCanGetCount(), beads()];
  await anna.taps('countLine');
  await anna.taps('Buy');
  // The purchase shows as one enchanting more than before; likewise the exchange below must bring
  // exactly one bead more.
  expect(altar().getCanGetCount()).toBe(left + 1);
  await anna.taps('exchange');
  await anna.taps('Buy', lang('409'));
  expect(beads()).toBe(before + 1);
  await anna.taps('log', 'goto');
  // The way back is there to be found, which tells that the log has led to a neighbour's altar.
  expect(anna.find('back')).toBeTruthy();
});

// Covers the road from a god who is too dear to speeding up, and from there to the text for an
// empty altar.
test('whoever can’t pay for a god is sold no hours of an altar that produces nothing', async () => {
  const anna = await atAltar('veteranRests');
  // These five stand on the altar at the start, and a tap takes each of them back.
  for (const pos of [0, 1, 2, 3, 4]) await anna.taps(`god_${pos}`);
  expect(altar().getSacrificeCount()).toBe(0);
  // Pays away all the spirit on the server's side, so that any god with a price is too dear.
  outside.world.act(anna.record, turn => pay(turn, `${SPIRIT},${anna.record.money[SPIRIT]}`));
  await anna.wait(100);
  expect(altar().getSacrificeNum()).toBe(0);
  await anna.taps('buy');
  expect(anna.text()).toContain('Tap a god');
  // A god who is on his way to the altar counts.
  outside.delay = 20;
  await anna.taps('god_0', 'speedUp');
  // The dialog opens before the server has answered, so the count behind `_onSpeedUp` must include
  // the god who is under way.
  expect(anna.find('button')).toBeTruthy();
  outside.delay = 1;
});

test('on a slow line a god who is tapped twice goes to the altar, and isn’t taken back', async () => {
  const anna = await atAltar('veteranTapsTwice');
  // The first tap takes him back on a quick line, which gives the slow part a known start.
  await anna.taps('god_0');
  expect(altar().isGo(0)).toBe(false);
  outside.delay = 20;
  // Both taps fall before the first answer. Were the second one taken as a wish to undo the first,
  // he would end up at his desk.
  await anna.taps('god_0', 'god_0');
  outside.delay = 1;
  await anna.wait(3000);
  expect(altar().isGo(0)).toBe(true);
});

test('on a slow line a god who changes places is neither sold nor merged in place of another', async () => {
  const anna = await atAltar('veteranSells');
  const [first, last] = [levelAt(0), levelAt(6)];
  // Two gods of the same level would merge instead of changing places, and the test would prove
  // nothing.
  expect(first).not.toBe(last);
  outside.delay = 20;
  await drag(anna, 'god_0', 'god_6');
  // Desk 0 has an unanswered move, so it counts as empty for dragging and this second drag may not
  // start.
  await drag(anna, 'god_0', 'sell');
  outside.delay = 1;
  await anna.wait(3000);
  expect([levelAt(6), levelAt(0)]).toEqual([first, last]);
  // Not even a request that the server would refuse may have left the client.
  expect(anna.sent(ReqSacrificeSellMsg)).toEqual([]);
});

test('whoever taps the bowl again before the answer uses up no second enchanting', async () => {
  const anna = await atAltar('veteranIsImpatient');
  outside.delay = 20;
  await anna.taps('enchant');
  // Longer than the 3000 ms of the effect, so the second tap meets a bowl that looks idle while
  // the answer is still on its way.
  await anna.wait(3500);
  await anna.taps('enchant');
  outside.delay = 1;
  await anna.taps(lang('409'));
  await anna.wait(4000);
  expect(anna.sent(ReqSacrificeDoMsg)).toHaveLength(1);
});

// Here the answer can arrive between the two taps, unlike on the slow line above. After the first
// tap has brought him down, the quick pair must leave him on the altar.
test('a double tap sets a god on the altar, also on a quick line', async () => {
  const anna = await atAltar('veteranTapsFast');
  await anna.taps('god_0');
  await anna.tap('god_0');
  await anna.tap('god_0');
  await anna.wait(1000);
  expect(altar().isGo(0)).toBe(true);
});

test('nothing is for sale until the server has told what the player has and has bought', async () => {
  const anna = await play({ account: 'veteranBuysAtOnce' });
  // Set before the altar is opened, so that the page has to draw itself without the server's
  // figures.
  outside.delay = 40;
  await anna.taps('Dailies', 'Altar');
  const trades = ['buy', 'gods', 'countLine', 'speedUp', 'exchange'];
  expect(trades.filter(name => anna.find(name))).toEqual([]);
  // The pattern finds a 0 standing alone, not the one in 10. A zero shown now would pass a lack of
  // knowledge off as a count.
  expect(anna.text()).not.toMatch(/\b0\b/);
  await anna.tap('enchant');
  // Without figures an altar must not be called empty either.
  expect(anna.text()).not.toContain('Tap a god');
  await anna.tap('go');
  await anna.see('changeBatch');
  expect(anna.text()).not.toMatch(/\b0\b/);
  await anna.taps('closeBtn');
  await anna.wait(4000);
  outside.delay = 1;
  await anna.taps('countLine');
  // Once the answer is in, the same line opens the purchase.
  expect(anna.find(lang('buyItem'))).toBeTruthy();
});

// The page is left while the request is unanswered, so the window with the gain can't depend on
// the page being open.
test('what the altar brings is shown also to a player who has left before the reply', async () => {
  const anna = await atAltar('veteranHurries');
  outside.delay = 10;
  await anna.taps('potential', 'LeavePageBox');
  // Makes sure that the answer really was still outstanding when the player left.
  expect(anna.text()).not.toContain(lang('409'));
  await anna.wait(3000);
  outside.delay = 1;
  expect(anna.text()).toContain(lang('409'));
});
