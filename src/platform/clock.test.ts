import { expect, test } from 'vitest';
import { clock } from './clock';

test('who is cleared by a deferred call before his own is not called', () => {
  const called: string[] = [];
  const [one, all] = [{}, {}];
  const refresh = () => called.push('one');
  clock.callLater(clock, () => {
    called.push('first');
    clock.clear(one, refresh);
    clock.clearAll(all);
    clock.callLater(clock, () => called.push('last'));
  });
  clock.callLater(one, refresh);
  clock.callLater(all, () => called.push('all'));
  clock.step(16);
  expect(called).toEqual(['first', 'last']);
});
