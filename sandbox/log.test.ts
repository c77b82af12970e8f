/*
 * Counts what the log lets through once `keepLogShort` has wrapped the console, with `inTurn`
 * giving each line its visitor. Each call of `linesOf` wraps anew, so its hourly counts begin at
 * zero.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { keepLogShort } from './log';
import { inTurn } from './turns';

const usual = { ...console };
afterEach(() => void Object.assign(console, usual));

/** What the log says to whatever `work` tells it. */
async function linesOf(work: () => unknown): Promise<string[]> {
  const lines: string[] = [];
  // These must stand before `keepLogShort`, which keeps the functions it finds as the way out for
  // its own lines.
  for (const level of ['log', 'warn', 'error'] as const)
    console[level] = vi.fn((_time, line) => void lines.push(line));
  keepLogShort();
  await work();
  return lines;
}

test('one visitor fills the log neither with lines nor with long ones, and silences nobody else', async () => {
  const lines = await linesOf(async () => {
    for (let i = 0; i < 100; i++)
      await inTurn('10.0.0.6', () => console.error('W'.repeat(60_000), new Error()));
    await inTurn('10.0.0.7', () => console.log('A fault of another'));
    console.error('The disk is full');
  });
  // Ten lines of the first visitor, the notice in place of his eleventh, and two from others.
  expect(lines).toHaveLength(13);
  expect(lines.join('').length).toBeLessThan(25_000);
  expect(lines.slice(-3)).toEqual([
    'What else 10.0.0.6 causes within this hour is not told.',
    'A fault of another',
    'The disk is full',
  ]);
});

test('neither do any number of them, nor visitors whom a proxy doesn’t tell apart', async () => {
  for (const address of [(i: number) => `10::${i}`, () => '']) {
    const lines = await linesOf(async () => {
      for (let i = 0; i < 1100; i++) await inTurn(address(i), () => console.log('A fault'));
      console.error('The disk is full');
    });
    // A thousand lines, the notice that ends them, and the one outside any turn.
    expect(lines).toHaveLength(1002);
    expect(lines.at(-1)).toBe('The disk is full');
    Object.assign(console, usual);
  }
});
