/*
 * Drives the three press helpers and the hover helper with a simulated pointer on a simulated
 * clock, and compares what they call, and when. Times are counted from the creation of the log, so
 * a press has to follow `givenLog` at once for the expected milliseconds to hold.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { givenNode, givenStage } from '../../../../test/givenStage';
import { clock } from '../../../platform/clock';
import { type DisplayNode, stage } from '../../../platform/node';
import { pointer } from '../../../platform/pointer';
import { HoverEvent, LongPressEvent, LongPressEvent2, LongPressEvent3 } from './pressEvents';

let client: ReturnType<typeof givenStage>;
beforeEach(() => {
  client = givenStage();
});

/** Notes what is called, and after how many milliseconds. */
function givenLog() {
  const log: string[] = [];
  const start = clock.now;
  const note = (what: string) => () => log.push(`${what} ${clock.now - start}`);
  return { log, note };
}

/** Time in frames of 10 ms. */
const pass = (ms: number) => client.pass(ms, 10);

describe('a press', () => {
  // Brings the three classes to one shape, so that the same tables can run them. The first gets an
  // interval of 100 and a start delay of 300, as the third has by default.
  const gestures = {
    LongPressEvent: (node: DisplayNode, note: (what: string) => () => void) =>
      new LongPressEvent(node, 100, 300, note('single'), note('long')),
    LongPressEvent2: (node: DisplayNode, note: (what: string) => () => void) => {
      const event = new LongPressEvent2();
      event.onAddEvent(node, note('single'), note('long'), 0);
      return event;
    },
    LongPressEvent3: (node: DisplayNode, note: (what: string) => () => void) => {
      const event = new LongPressEvent3();
      event.addOnceCall(note('single'));
      event.addLongOnceCall(note('long'));
      event.addLoopCall(note('repeat'));
      event.onAddEvent(node, 0);
      return event;
    },
  };
  const repeats = [400, 500, 600, 700, 800, 900].map(ms => `repeat ${ms}`);

  // With a delay of 300 and an interval of 100 the first repeat comes at 400, not at 300. So
  // `LongPressEvent3` held for 350 ms yields nothing: it counts as repeating from 300 on, which
  // rules out the click, and is let go before the first call.
  test.each([
    ['LongPressEvent', 50, ['single 50']],
    ['LongPressEvent', 350, ['single 350']],
    ['LongPressEvent', 650, ['long 400', 'long 500', 'long 600', 'single 650']],
    ['LongPressEvent2', 1200, ['long 1000', 'single 1200']],
    ['LongPressEvent3', 200, ['single 200']],
    ['LongPressEvent3', 350, []],
    ['LongPressEvent3', 1050, [...repeats, 'long 1000', 'repeat 1000']],
  ] as const)('%s held for %i ms', (type, ms, expected) => {
    const { log, note } = givenLog();
    gestures[type](givenNode(), note);
    pointer.press(50, 50);
    pass(ms);
    pointer.release(50, 50);
    pass(2000);
    expect(log).toEqual(expected);
  });

  test.each(Object.keys(gestures) as (keyof typeof gestures)[])(
    '%s ends when the finger leaves, the system takes it, the button leaves or nobody listens any more',
    type => {
      const { log, note } = givenLog();
      const node = givenNode();
      const event = gestures[type](node, note);
      // `removeEvent` has to stay last, since it takes off the listener that the other rounds
      // need. The node is put on the stage in each round because `removeSelf` takes it away.
      const ends = [
        () => pointer.move(300, 300),
        () => pointer.cancel(),
        () => node.removeSelf(),
        () => event.removeEvent(),
      ];
      for (const end of ends) {
        stage.add(node);
        pointer.press(50, 50);
        pass(100);
        end();
        pass(2000);
        pointer.release(300, 300);
      }
      expect(log).toEqual([]);
      expect(clock.pending).toBe(0);
    },
  );

  test('a pointer that rests is told, one that leaves too', () => {
    const { log, note } = givenLog();
    const node = givenNode();
    const hover = new HoverEvent(node);
    Object.assign(hover, { hoverEvt: note('hover'), changeEvt: note('change') });
    const moveAfter = (ms: number, x: number) => {
      pass(ms);
      pointer.move(x, 50);
    };
    // Entered at 0 and left at 300, the first rest is too short for the delay of 500. Entered
    // again at 400, the second is told at 900.
    pointer.move(50, 50);
    moveAfter(300, 200);
    moveAfter(100, 50);
    pass(600);
    expect(log).toEqual(['change 300', 'hover 900']);
    node.removeSelf();
    stage.add(node);
    pointer.move(51, 50);
    pointer.move(200, 50);
    hover.clearEvent();
    // Leaving the stage and moving away have called the change callback again; what counts from
    // here is the silence after `clearEvent`.
    log.length = 0;
    moveAfter(0, 50);
    pass(600);
    expect([log, clock.pending]).toEqual([[], 0]);
  });
});
