/*
 * Runs busy and failing work through inTurn and checks the order, the rests and what comes after a
 * fault.
 */
import { expect, test } from 'vitest';
import { inTurn } from './turns';

test('who asks for much rests as long behind each, and the others have their turn in between', async () => {
  const done: string[] = [];
  const work = (visitor: string) =>
    inTurn(visitor, () => {
      const begun = performance.now();
      while (performance.now() < begun + 40);
      done.push(visitor);
      return begun;
    });
  const [first, second] = await Promise.all([work('eve'), work('eve'), work('eve'), work('anna')]);
  expect(done).toEqual(['eve', 'anna', 'eve', 'eve']);
  // Eve's second turn waits for 40 ms of work and a rest as long, so about 80 ms lie between.
  expect(second - first).toBeGreaterThan(75);
});

test('one fault keeps nobody from his next turn', async () => {
  await expect(
    inTurn('anna', () => {
      throw new Error('no');
    }),
  ).rejects.toThrow('no');
  expect(await inTurn('anna', () => 1)).toBe(1);
});
