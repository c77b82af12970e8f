/*
 * Steps the clock by hand to check when `hopeForNews` has missing pictures asked for again.
 */
import { expect, test } from 'vitest';
import { clock } from './clock';
import { hopeForNews, pictureNews } from './pictures';

test('what a server lacks is asked for again after pauses that grow, whatever fails beside it after the first', () => {
  clock.reset();
  const asked: number[] = [];
  const lacking = new Set(['old.png']);
  const ask = () => {
    asked.push(clock.now / 1000);
    lacking.forEach(hopeForNews);
  };
  pictureNews.on('back', ask);
  lacking.forEach(hopeForNews);
  for (let second = 0; second < 100; second++) clock.step(1000);
  // The pauses double: 10, 20, then 40 seconds. The next, 80, would end at 150.
  expect(asked).toEqual([10, 30, 70]);

  hopeForNews('new.png');
  for (let second = 0; second < 20; second++) clock.step(1000);
  // The new file's first pause of 10 seconds, begun at 100, comes before the look due at 150.
  expect(asked.slice(3)).toEqual([110]);
  pictureNews.off('back', ask);
});
