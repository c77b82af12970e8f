import { expect, test } from 'vitest';
import { fights } from '../src/core/fights';
import { tutorial } from '../src/core/tutorial';
import { neighbours } from '../src/ui/framework/neighbours';

/** A slot is empty while it holds nothing, or still the function that answers "nothing". */
const slots = (): Record<string, unknown> => ({ ...tutorial, ...fights, ...neighbours });

test('the higher layers fill every slot of the lower ones', async () => {
  const before = slots();
  const { play } = await import('./headless');
  const anna = await play({ account: 'veteran' });
  await anna.until(() => anna.find('Market'), 'the city');
  await anna.tap('Bag');
  await anna.until(() => neighbours.frame, 'the frame of the pages');

  const empty = Object.entries(slots()).filter(
    ([name, held]) => held === null || (typeof held === 'function' && held === before[name]),
  );
  expect(empty.map(([name]) => name)).toEqual([]);
});
