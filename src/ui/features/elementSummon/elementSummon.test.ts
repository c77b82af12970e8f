/*
 * Plays the element draws through a headless player, by taps, by raw pointer movements and by the
 * texts on the screen. Each test starts afresh through atCarousel, whose tap waits a second after
 * each touch so that motions and answers can finish before the next check.
 */
import { expect, test } from 'vitest';
import { ELEMENT_ORB } from '../../../../sandbox/content/elementSummon';
import { centreOf, FRAME } from '../../../../test/hand';
import { play } from '../../../../test/headless';
import { held } from '../../../data/config/gods/costs';
import { pointer } from '../../../platform/pointer';
import { ReqDrawMsg } from '../../../protocol/luckyDraw';

async function atCarousel() {
  const player = await play({ account: 'veteran' });
  await player.until(() => player.find('Market'), 'the city');
  await player.wait(1000);
  await player.tap('Elements');
  await player.wait(1000);
  const tap = async (what: string) => {
    await player.tap(what);
    await player.wait(1000);
  };
  return { player, tap };
}

test('the carousel turns round both ways, and ten draws are paid', async () => {
  const { player, tap } = await atCarousel();
  expect(player.text()).toContain('Water');
  await tap('left');
  expect(player.text()).toContain('Light');
  await tap('right');
  await tap('right');
  expect(player.text()).toContain('Fire');
  // Read before the tap, since the test compares the stock with what it was and not with a fixed
  // number.
  const orbs = held(ELEMENT_ORB);
  await tap('tenBtn');
  expect(held(ELEMENT_ORB)).toBe(orbs - 10);
});

test('a drag and a flick each bring the next element; one more repeats the draw', async () => {
  const { player, tap } = await atCarousel();
  const { x, y } = centreOf(player.find('itemList')!);
  // Moves the pointer evenly over the given frames and can hold it still before letting go. The
  // hold separates a drag from a flick.
  const drag = async (way: number, frames: number, rest: number) => {
    pointer.press(x, y);
    for (let frame = 1; frame <= frames; frame++) {
      pointer.move(x + (way * frame) / frames, y);
      await player.wait(FRAME);
    }
    await player.wait(rest);
    pointer.release(x + way, y);
    await player.wait(2000);
  };
  // Brings Water to the middle first, so that the expected elements below hold wherever the
  // carousel began.
  while (!player.text().includes('Water')) await tap('left');
  // The pause of 300 alone reaches the carousel's limit for a flick, so this counts as a drag; the
  // next one, over 3 frames without a pause, is the flick.
  await drag(-220, 10, 300);
  expect(player.text()).toContain('Fire');
  await drag(-70, 3, 0);
  expect(player.text()).toContain('Wood');
  await tap('oneBtn');
  await player.until(() => player.find('One more'), 'the result');
  await tap('One more');
  expect(player.sent(ReqDrawMsg).slice(-2)).toMatchObject(Array(2).fill({ type: 1003, count: 1 }));
  await player.until(() => player.find('OK'), 'the second result');
  await tap('OK');
});

test('a feast counts down, and leads to its stall', async () => {
  const { player, tap } = await atCarousel();
  await player.press('An hour of the elements');
  await player.wait(3000);
  // The pattern accepts 59:50 to 59:59, leaving some seconds of play between the start of the hour
  // and the check.
  expect(player.text()).toMatch(/Double chances: 00:59:5\d/);
  await tap('actEleShop');
  expect(player.text()).toContain('Orbs for the feast');
});
