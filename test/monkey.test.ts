/*
 * Tests the monkey's instruments before the monkey itself. The first tests feed growing with
 * made-up counts, and Gains with small changes of the stage, whose nodes are disposed of after
 * each test. The last one lets the monkey tap at random and passes if it has met no fault.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { itemName } from '../sandbox/game/bag';
import { GOLD } from '../src/data/config/currencies';
import { itemIconUrl } from '../src/data/config/itemProtoManager';
import { clock } from '../src/platform/clock';
import { Loader } from '../src/platform/kit/loader';
import { DisplayNode, stage } from '../src/platform/node';
import { TextField } from '../src/platform/text/textField';
import { growing } from './monkey/census';
import { Gains } from './monkey/gains';
import { Monkey } from './monkey/monkey';
import { askedFeatures } from './screens/features';

// The lows of four quarters are compared, which takes eight counts at least. The leak has the lows
// 0, 5, 12 and 20, whose rises of 5, 7 and 8 all reach the least of 4. The pool's 0, 20, 40 and 40
// end with a rise of 0, and what comes and goes has 0, 1, 0 and 1.
test.each([
  { what: 'a leak', numbers: [0, 3, 5, 9, 12, 14, 20, 21], isFault: true },
  { what: 'a pool that fills up', numbers: [0, 9, 20, 30, 40, 40, 40, 40], isFault: false },
  { what: 'what comes and goes', numbers: [0, 9, 1, 20, 0, 30, 1, 40], isFault: false },
])('the census knows $what', ({ numbers, isFault }) => {
  expect(growing(numbers.map(number => new Map([['timers', number]]))).length > 0).toBe(isFault);
});

describe('a gain is told of', () => {
  const gold = new Map([[GOLD, { amount: 5, held: 105 }]]);
  const nodes: DisplayNode[] = [];
  afterEach(() => {
    for (const node of nodes.splice(0)) node.dispose();
  });

  const say = (text: string, into: DisplayNode = stage) => {
    const field = into.add(new TextField());
    field.text = text;
    nodes.push(field);
    return field;
  };
  const showCoin = (count: string) => {
    const cell = stage.add(new DisplayNode());
    nodes.push(cell);
    cell.add(new Loader()).url = itemIconUrl(GOLD);
    return { cell, count: say(count, cell) };
  };
  /** Whether the screen tells of it when it changes so after the server has answered. */
  const tells = (...changes: (() => unknown)[]) => {
    const gains = new Gains(() => false);
    // What stands on the stage by now is old. A change then gets ten looks, 500 ms by the clock,
    // to be noticed.
    gains.note('A sale', gold);
    for (const change of changes) {
      change();
      for (let frame = 0; frame < 10; frame++) {
        clock.step(50);
        gains.look();
      }
    }
    return !gains.takeUnseen().length;
  };

  test('by its name, unless that stood there before', () => {
    say(itemName(GOLD));
    expect(tells()).toBe(false);
    expect(tells(() => say(`${itemName(GOLD)} × 5`))).toBe(true);
  });

  test('by its picture, or a new count at it that isn’t what the player has', () => {
    const { cell, count } = showCoin('100');
    expect(tells(() => (count.text = '105'))).toBe(false);
    // 12 is neither the gain of 5 nor the 105 held, yet a changed count at the picture is enough.
    expect(tells(() => (count.text = '12'))).toBe(true);
    expect(tells(() => showCoin('5'))).toBe(true);
    const hide = () => (cell.visible = false);
    const showAgain = () => (cell.visible = true);
    // The looks between the two changes find the coin gone, so its return counts as new.
    expect(tells(hide, showAgain)).toBe(true);
  });

  test('by a window that waits until another has closed, if it comes then', () => {
    let isWaiting = true;
    const gains = new Gains(() => isWaiting);
    gains.note('A sweep', gold);
    expect(gains.takeUnseen()).toEqual([]);
    isWaiting = false;
    expect(gains.takeUnseen()).toHaveLength(1);
  });
});

// A short round, after the tests that need an empty stage. `npm run monkey` plays a long one.

const [minutes = 2, seed = 1] = process.env.MONKEY?.split(' ').map(Number) ?? [];
const features = askedFeatures();

test(
  `taps at random for ${minutes} minutes break nothing`,
  process.env.MONKEY ? { timeout: 0 } : {},
  async () => {
    const monkey = new Monkey(seed);
    const faults = await monkey.run(minutes, features.length ? features : undefined);
    if (process.env.MONKEY) console.info([`Seed ${seed}`, ...(await monkey.figures())].join('\n'));
    // A fault goes on with its place and the steps before it; the first line is enough to name it.
    expect(faults.map(fault => fault.split('\n')[0])).toEqual([]);
  },
);
