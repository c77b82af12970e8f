/*
 * Runs the tips against a simulated client whose clock moves only when a test lets time pass. Most
 * checks read the visible texts of the shared tips layer at moments just before or after a timer
 * is due. At the end many of them expect an empty layer and no pending timer, which shows that a
 * tip has cleaned up after itself. Single instances live on between tests, so the setup first lets
 * old tips run out.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { DisplayLayerManager } from '../../../core/displayLayerManager';
import { ScreenConfig } from '../../../core/screenConfig';
import { q_item } from '../../../data/config/itemTables';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { clock } from '../../../platform/clock';
import '../../../platform/kit/build';
import { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';
import { stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { TextField } from '../../../platform/text/textField';
import { neighbours } from '../neighbours';
import { AttackTip } from './attackTip';
import { AttributeLines } from './attributeLines';
import { BlueHoverTips } from './blueHoverTips';
import { FightBanners } from './fightBanners';
import { GetItemTips } from './getItemTips';
import { ObtainItemTipsController } from './obtainItemTipsController';
import { RiseTextTip } from './riseTextTip';
import { type BroadcastBar, SrcollTextTips } from './srcollTextTips';
import { TalkRightBubbleTips } from './talkRightBubbleTips';

let client: ReturnType<typeof givenPlayer>;
const { layer_Tip: layer } = DisplayLayerManager.Instance;

beforeEach(() => {
  client = givenPlayer();
  // A minute lets whatever an earlier test left behind finish before the clock is reset.
  client.pass(60_000, 500);
  services.globalValue = () => undefined;
  clock.reset();
  // New objects start with empty queues and idle, whatever the test before did.
  Object.assign(neighbours, { fightBanners: new FightBanners(), attributeLines: new AttributeLines() });
});

/** The texts that can be seen in a view, from top to bottom of the tree. */
function texts(view: DisplayNode): string[] {
  // A hidden view hides its whole subtree, so its children aren't searched.
  if (!view.visible) return [];
  const own = view instanceof TextField && view.text ? [view.text] : [];
  return [...own, ...view.children.flatMap(texts)];
}
const shown = () => texts(layer).join();

test('one toast at a time: the same text goes on, another takes its place', () => {
  const toast = RiseTextTip.Instance;
  // Each of these is falsy and must not bring up a toast.
  for (const nothing of ['', 0, null]) toast.performDisplay(nothing);
  expect(shown()).toBe('');
  toast.performDisplay('[color=#ff0000]Full[/color]');
  client.pass(500);
  toast.performDisplay('Empty');
  client.pass(500);
  const frame = clock.frame;
  toast.performDisplay('Empty');
  expect(shown()).toBe('Empty');
  while (shown()) client.pass(50);
  expect(clock.frame - frame).toBeLessThan(100);
  expect(clock.pending).toBe(0);
});

test('banners over a fight wait for one another, pictures first, above all dialogs', () => {
  // A dialog with a very high order, which the layer has to exceed by one.
  services.uiSystem.getOpeningDialogs = () => [{ window: { sortingOrder: 99999 } }];
  const toast = RiseTextTip.Instance;
  toast.FightTips('', 'First');
  toast.FightTips('picture');
  toast.FightTips('', 'Last');
  const seen: string[] = [];
  // 400 steps of 50 ms are 20 seconds, enough for three banners of about 5.2 each.
  for (let i = 0; i < 400; i++) {
    const [banner] = layer.children as (Component & { m_TipImg?: { url: string } })[];
    // A picture banner has no visible text, so the bare file name from its url stands for it.
    const now = banner && (texts(banner).join() || banner.m_TipImg!.url.replace(/.*\/|\..*/g, ''));
    if (now && seen.at(-1) !== now) seen.push(now);
    client.pass(50);
  }
  expect(seen).toEqual(['First', 'picture', 'Last']);
  expect([layer.sortingOrder, layer.children.length, clock.pending]).toEqual([100000, 0, 0]);
});

test('attributes rise line by line, and nothing joins them', () => {
  const toast = RiseTextTip.Instance;
  toast.createAttributePrompt([
    ['Attack', '#fff'],
    ['Life', '#fff'],
  ]);
  // Comes while the first group is busy and is dropped, not queued.
  toast.createAttributePrompt([['Late', '#fff']]);
  // The second line starts at 200 ms and has risen by 400, so both are at rest.
  client.pass(450);
  expect(shown()).toBe('Attack,Life');
  expect(layer.children.map(line => line.y)).toEqual([490, 535]);
  client.pass(2000);
  // The first group has left by now, so this one is accepted.
  toast.createAttributePrompt([['Again', '#fff']]);
  expect(shown()).toBe('Again');
  client.pass(2000);
  expect([shown(), clock.pending]).toEqual(['', 0]);
});

test.each([
  [5, 100, '+5', 1],
  [250, 1000, '+250', 1],
  [-30, 300, '-30', 0],
])('a change of fight power by %i counts for %i ms', (change, ms, last, effects) => {
  const effectsShown: unknown[] = [];
  MsgDispatcher.Instance.addListener(Message.Play_UIEffect, null, (...shown: number[]) =>
    effectsShown.push(shown),
  );
  AttackTip.Instance.performDisplay(change);
  // Stops 20 ms before the count ends, in steps fine enough to tell the difference.
  client.pass(ms - 20, 10);
  expect(shown()).not.toBe(last);
  client.pass(30, 10);
  // For a loss the array is empty: no effect was sent.
  expect([shown(), effectsShown]).toEqual([last, Array(effects).fill([2, 0, -10])]);
  // Covers the rest of 800 ms and the fade of 1000.
  client.pass(2000);
  expect([shown(), clock.pending]).toEqual(['', 0]);
});

test('changes of fight power that follow one another add up', () => {
  AttackTip.Instance.performDisplay(5);
  client.pass(300);
  // The count of the 5 is over, but its sum still rests on the screen, so the 7 joins it.
  AttackTip.Instance.performDisplay(7);
  client.pass(300);
  expect(shown()).toBe('+12');
  client.pass(3000);
  // The earlier sum has faded by now, so counting begins at zero again.
  AttackTip.Instance.performDisplay(3);
  client.pass(300);
  expect(shown()).toBe('+3');
  client.pass(3000);
});

test('a change of fight power stands in the middle, and below a window that is there', () => {
  const View = { y: 400, height: 480 };
  const placeOver = (windows: unknown[]) => {
    services.uiSystem.getOpeningDialogs = () => windows;
    AttackTip.Instance.performDisplay(5);
    // Gives the check that runs on each frame the time to move the tip.
    client.pass(100);
    const [{ y }] = layer.children;
    // The tip has to be gone before the next placing, which reads the layer's first child.
    client.pass(3000);
    return y;
  };
  expect(placeOver([])).toBe(605);
  expect(placeOver([{ getDialog: () => ({ View }) }])).toBe(880);
  const screen = { y: 0, height: 1280 };
  // A window that fills the screen leaves no room below, so the tip stays in the middle.
  expect(placeOver([{ getDialog: () => ({ View: screen }) }])).toBe(605);
  // The content ends at 740 although the window is taller, and there the tip fits.
  expect(placeOver([{ getDialog: () => ({ View: screen, contentHeight: 740 }) }])).toBe(740);
});

describe('broadcasts', () => {
  const givenBar = () => {
    const bar = stage.add(new Component()) as Component & Record<string, DisplayNode>;
    const back = bar.add(new Component());
    const strip = bar.add(new Component()) as Component & { m_Text: TextField };
    strip.m_Text = strip.add(new TextField());
    Object.assign(bar, { m_BroadCastTipBg: back, m_RollTextTip: strip });
    SrcollTextTips.Instance.setView(bar as unknown as BroadcastBar);
    // The single instance may still hold news or be scrolling; this empties it, and the 400 ms
    // outlast the fade of the bar.
    SrcollTextTips.Instance.clearSrcollTextData();
    client.pass(400);
    return { bar, back, field: strip.m_Text };
  };

  test('run through the bar one after the other', () => {
    const { bar, field } = givenBar();
    const news = SrcollTextTips.Instance;
    news.performDisplay('One', 1);
    news.performDisplay('Two', 1);
    // Just short of the rest of 2000 ms, so the text hasn't moved yet.
    client.pass(1950);
    expect([field.text, field.x, bar.visible]).toEqual(['One', 0, true]);
    // The 50 ms left of the rest, then 13.2 ms for each unit of width.
    const arrives = 50 + field.width * 13.2;
    client.pass(arrives + 50);
    expect(field.x).toBe(-field.width);
    // Past the 800 ms that follow the run, so the second text has just been put on.
    client.pass(850);
    expect([field.text, field.x, bar.alpha]).toEqual(['Two', 0, 1]);
    client.pass(10_000);
    expect([bar.visible, clock.pending]).toEqual([false, 0]);
  });

  test('a tap gives the player peace', () => {
    // The mute runs on a plain timeout, which the simulated clock doesn't drive.
    vi.useFakeTimers();
    const { bar, back } = givenBar();
    const news = SrcollTextTips.Instance;
    news.performDisplay('One', 1);
    news.performDisplay('Two', 1);
    back.emit('click', undefined as never);
    // Arrives during the mute and is lost, so it doesn't appear later either.
    news.performDisplay('Three', 1);
    client.pass(3000);
    expect([bar.visible, clock.pending]).toEqual([false, 0]);
    // With no global value set, the usual mute of 1500 ms applies.
    vi.advanceTimersByTime(1500);
    vi.useRealTimers();
    news.performDisplay('Four', 1);
    expect(bar.visible).toBe(true);
    // Clears without the player's flag, so that the instance goes on receiving.
    news.clearSrcollTextData();
    client.pass(400);
  });
});

test('a hover tip opens to the left where there is no room', () => {
  const parent = stage.add(new Component());
  const tip = new BlueHoverTips();
  tip.setParent(parent);
  tip.setInfo('Title', 'A text of some length that tells more');
  const [box] = parent.children;
  pointer.move(100, 50);
  tip.show();
  expect([box.x, box.y, box.visible]).toEqual([100, 50, true]);
  // Only 20 units are left on the right, so the box has to end at the pointer instead of starting
  // there.
  pointer.move(ScreenConfig.WINDOW_WIDTH - 20, 50);
  tip.show();
  expect(box.x + box.width).toBeCloseTo(ScreenConfig.WINDOW_WIDTH - 20);
  tip.destroy();
  expect(parent.children).toEqual([]);
});

test('a speech bubble comes and goes until its parent ends', () => {
  const parent = stage.add(new Component());
  const talk = new TalkRightBubbleTips();
  talk.setParent(parent);
  talk.setContent('Hello');
  talk.onShow(2000, 1000);
  const [bubble] = parent.children;
  const alphaAfter = (ms: number) => {
    client.pass(ms);
    return bubble.alpha;
  };
  // The waits add up to 700, 2700, 3600 and 4300 ms: faded in, faded out at 2600, just beginning
  // anew after 2000 + 1000 + 600, and faded in again.
  expect([700, 2000, 900, 700].map(alphaAfter)).toEqual([1, 0, expect.closeTo(0, 0), 1]);
  parent.dispose();
  // Longer than a whole cycle, so the pending timer comes due, finds the bubble disposed of and
  // sets no other.
  client.pass(10_000);
  expect(clock.pending).toBe(0);
});

test('what was obtained rises item by item, what was picked up is gathered first', () => {
  given(q_item, [
    { q_id: -99, q_name: '?' },
    { q_id: 1, q_name: 'Ore' },
    { q_id: 2, q_name: 'Gem' },
  ]);
  GetItemTips.Instance.setItemArr([
    [1, 5, 1],
    [2, 1, 1],
  ]);
  expect(shown()).toBe('Ore +5');
  // The second item follows after 220 ms, while the first is still rising.
  client.pass(300);
  expect(shown()).toBe('Ore +5,Gem +1');
  client.pass(3000);
  expect([shown(), clock.pending]).toEqual(['', 0]);
  // Two finds of the same item within 400 ms become one line with 1 + 2 = 3.
  for (const count of [1, 2]) ObtainItemTipsController.instance.handleObtainItemTip(2, count);
  client.pass(450);
  expect(shown()).toBe('Gem +3');
  client.pass(3000);
  expect([shown(), clock.pending]).toEqual(['', 0]);
});

test.each([
  ['items', () => new GetItemTips().setItemArr([1, 2, 3].map(count => [1, count, 1]))],
  ['attributes', () => RiseTextTip.Instance.createAttributePrompt([1, 2, 3].map(by => [`+${by}`, '#fff']))],
])('the next player sees nothing of the %s that were still to rise', (_, show) => {
  given(q_item, [{ q_id: 1, q_name: 'Ore' }]);
  show();
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  // Long enough for all three lines to have started, but the first is still visible.
  client.pass(600);
  // No comma means a single line, and the closing 1 that it is the first.
  expect(shown()).toMatch(/^[^,]*1$/);
  client.pass(3000);
  expect([shown(), clock.pending]).toEqual(['', 0]);
});

test('the next player sees nothing of what was picked up a moment ago', () => {
  given(q_item, [{ q_id: 1, q_name: 'Ore' }]);
  new ObtainItemTipsController().handleObtainItemTip(1, 5);
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  // Past the gathering time of 400 ms, when the line would otherwise have appeared.
  client.pass(450);
  expect(shown()).toBe('');
});
