/*
 * Drives GuideBase through whole steps on a clock that the tests move by hand, and reads the
 * outcome from the overlay's view. beforeEach sets up the player, a listener for sounds and a
 * fresh guide; stepAt builds the steps, and pass lets milliseconds go by until a tween or delay
 * has reached a known point. The expected numbers hang on durations in the code under test, such
 * as the hand's 400 ms of travel.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { clock } from '../../../platform/clock';
import { GuideBase } from './guideBase';
import { GuideHandParam, GuideParam, GuideXY, NarratorParam, SlideParam } from './guideParam';

/**
 * Opens the protected overlay to the tests. A subclass's fields are set after the base constructor
 * has run, so overlay exists by then.
 */
class TestGuide extends GuideBase {
  readonly view = this.overlay.view;
  readonly ripples = this.overlay.focus;
}

let guide: TestGuide;
let pass: (ms: number) => void;
const voices: string[] = [];

/** A step whose hand stands so far from the upper left corner. */
const stepAt = (x: number, y: number, more: Partial<GuideParam> = {}) =>
  Object.assign(new GuideParam(), {
    hand: new GuideHandParam().getObject(`${x},${y}`, '0,0', '100,80'),
    ...more,
  });
const hand = () => [guide.view.m_n0.visible, guide.view.m_n0.x, guide.view.m_n0.y];

beforeEach(() => {
  ({ pass } = givenPlayer());
  MsgDispatcher.Instance.addListener(Message.Play_Sound, voices, (name: string) => voices.push(name));
  guide = new TestGuide();
});
afterEach(() => {
  guide.dispose();
  pass(50);
  // Emptied in place, since the listener and the tests share this one array.
  voices.length = 0;
});

it('a place keeps what a short text leaves out', () => {
  // A lone 9 is no full pair, so x stays 3 instead of becoming 9.
  const place = new GuideXY().getObject('3,4', '1,2').getObject('9', '');
  expect({ ...place }).toEqual({ x: 3, y: 4, fitX: 1, fitY: 2 });
});

it('the hand travels from step to step, and nothing can be pressed on its way', () => {
  guide.setGuideData(stepAt(100, 200));
  expect(hand()).toEqual([true, 100, 200]);
  guide.setGuideData(stepAt(300, 400));
  const { m_n0, m_n6 } = guide.view;
  expect([m_n6.visible, m_n0.m_n1.visible]).toEqual([true, false]);
  // Half of the 400 ms: between 100,200 and 300,400 the hand is at 200,300. The first step needed
  // no time, as a hand whose target is still 0,0 is put in place at once.
  pass(200);
  expect(hand()).toEqual([true, 200, 300]);
  pass(250);
  expect([...hand(), m_n6.visible, m_n0.m_n1.visible]).toEqual([true, 300, 400, false, true]);
});

it('a delay that ends while the hand travels leads it to its place all the same', () => {
  guide.setGuideData(stepAt(100, 200));
  guide.setGuideData(stepAt(300, 400, { relay: 200 }));
  // The end of the delay at 200 ms sets the hand back to 100,200 and starts the 400 ms anew, so it
  // arrives after 600 ms.
  pass(700);
  expect(hand()).toEqual([true, 300, 400]);
});

it("a narrator's words keep their colours", () => {
  const narrator = new NarratorParam().getObject(
    '',
    '',
    'face',
    'To the [color=#ff0000]old mine[/color]!',
    true,
  );
  guide.setGuideData(stepAt(100, 200, { narrator }));
  const { runs } = guide.view.m_desCom.m_contentTxt;
  expect(runs.find(({ text }) => text.includes('old'))?.style.color).toBe('#ff0000');
});

it('with a delay the hand, the narrator and the voice come together', () => {
  const narrator = new NarratorParam().getObject('10,20', '0,0', 'face', 'Hello [b]there[/b]', true);
  guide.setGuideData(stepAt(100, 200, { relay: 800, audio: 'voice_1', narrator }));
  const seen = () => [guide.view.m_n0.visible, guide.view.m_desCom.visible, voices.length];
  pass(750);
  expect(seen()).toEqual([false, false, 0]);
  pass(100);
  expect(seen()).toEqual([true, true, 1]);
  guide.hide();
  expect(guide.isUIShow).toBe(false);
});

it('shows a drag by a marker that goes the way again and again', () => {
  const slide = new SlideParam();
  slide.pos1.getObject('100,100', '0,0');
  slide.pos2.getObject('100,500', '0,0');
  guide.setGuideData(stepAt(1, 1, { slide }));
  const { m_n0, m_n10, m_n11 } = guide.view;
  expect([m_n0.visible, m_n10.visible, m_n11.width, m_n11.rotation]).toEqual([false, true, 400, 90]);
  // Halfway from 100 to 500 is 300, with the line at half its length. Another 1000 ms lead to the
  // same place, a whole round later.
  pass(500);
  expect([m_n10.y, m_n11.scaleX]).toEqual([300, 0.5]);
  pass(1000);
  expect(m_n10.y).toBe(300);
  guide.setGuideData(stepAt(1, 1));
  expect([m_n0.visible, m_n10.visible]).toEqual([true, false]);
  guide.setGuideData(stepAt(1, 1, { slide, relay: 100 }));
  // The end of the delay calls showHand, which must not bring the hand out beside the marker.
  pass(150);
  expect([m_n0.visible, m_n10.visible]).toEqual([false, true]);
});

it('a press beside the hole draws a ripple, a second one soon after it another', () => {
  guide.setGuideData(stepAt(100, 200));
  const ripples = guide.view.children.slice(-2);
  const seen = () => ripples.map(ripple => ripple.visible);
  const press = () => guide.view.m_n1.emit('click', undefined as never);
  press();
  expect(seen()).toEqual([true, false]);
  pass(300);
  press();
  // By now 500 ms have passed since the first press and its ripple is gone, while the second, 200
  // ms old, still spreads.
  pass(200);
  expect(seen()).toEqual([false, true]);
  pass(400);
  expect([seen(), guide.ripples.isContinueClick]).toEqual([[false, false], false]);
  press();
  clock.step(160);
  expect(seen()).toEqual([true, false]);
});

it('a lesson that is left while ripples spread has none when it comes again', () => {
  guide.setGuideData(stepAt(100, 200));
  const still = guide.view.children.filter(one => one.visible).length;
  guide.view.m_n1.emit('click', undefined as never);
  expect(guide.view.children.filter(one => one.visible)).toHaveLength(still + 1);
  guide.hide();
  guide.setGuideData(stepAt(100, 200));
  expect(guide.view.children.filter(one => one.visible)).toHaveLength(still);
});
