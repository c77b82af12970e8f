import { expect, test } from 'vitest';
import { itemName } from '../sandbox/game/bag';
import { GOLD } from '../src/data/config/currencies';
import { stage } from '../src/platform/node';
import { TextField } from '../src/platform/text/textField';
import { growing } from './monkey/census';
import { Gains } from './monkey/gains';
import { Monkey } from './monkey/monkey';

// A short round. `npm run monkey` plays a long one.

const [minutes = 2, seed = 1] = process.env.MONKEY?.split(' ').map(Number) ?? [];
const features = process.env.FEATURES?.split(' ').filter(Boolean);

test(
  `taps at random for ${minutes} minutes break nothing`,
  process.env.MONKEY ? { timeout: 0 } : {},
  async () => {
    const monkey = new Monkey(seed);
    const faults = await monkey.run(minutes, features?.length ? features : undefined);
    if (process.env.MONKEY) console.info([`Seed ${seed}`, ...(await monkey.figures())].join('\n'));
    expect(faults.map(fault => fault.split('\n')[0])).toEqual([]);
  },
);

test.each([
  { what: 'a leak', numbers: [0, 3, 5, 9, 12, 14, 20, 21], isFault: true },
  { what: 'a pool that fills up', numbers: [0, 9, 20, 30, 40, 40, 40, 40], isFault: false },
  { what: 'what comes and goes', numbers: [0, 9, 1, 20, 0, 30, 1, 40], isFault: false },
])('the census knows $what', ({ numbers, isFault }) => {
  expect(growing(numbers.map(number => new Map([['timers', number]]))).length > 0).toBe(isFault);
});

test('a gain is told of by its name, unless that stood there before', () => {
  const gains = new Gains();
  const price = stage.add(new TextField());
  price.text = itemName(GOLD);
  gains.note('A sale', [GOLD]);
  gains.look();
  expect(gains.takeUnseen()).toHaveLength(1);

  gains.note('A sale', [GOLD]);
  const line = stage.add(new TextField());
  line.text = `${itemName(GOLD)} × 5`;
  gains.look();
  expect(gains.takeUnseen()).toEqual([]);
  for (const field of [price, line]) field.removeSelf();
});
