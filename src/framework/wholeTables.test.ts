/*
 * Cuts real and made-up sheets at various places to see which ones `needWholeTables` lets pass. It
 * answers only by throwing, which `isWhole` turns into true or false.
 */
import { expect, test } from 'vitest';
import { dataSheet } from '../../sandbox/content';
import { needWholeTables } from './wholeTables';

const isWhole = (text: string, address: string) => {
  try {
    needWholeTables(text, address);
    return true;
  } catch {
    return false;
  }
};

test('a file of tables counts only when it is whole', () => {
  const text = dataSheet('data.ss', 'en')!;
  // From 0 to 0.96 of the text, so the empty text is tried as well.
  const shares = Array.from({ length: 49 }, (_, i) => i / 50);
  expect(shares.filter(share => isWhole(text.slice(0, text.length * share), 'data.ss'))).toEqual([]);
  expect([isWhole(text, 'data.ss'), isWhole(`${text}\f`, 'data.ss')]).toEqual([true, true]);
  const story = dataSheet('godstory.ss', 'en')!;
  expect([story, '<!doctype html><p>`Welcome`'].map(file => isWhole(file, 'godstory.ss'))).toEqual([
    true,
    false,
  ]);
});

// A short last row alone proves nothing: in the second case row 2 lacks its name too, and the file
// passes.
test.each([
  ['ends within a row', ['1`one', '2`two', '3'], false],
  ['leaves out the empty ends of rows', ['1`one', '2', '3'], true],
  ['ends with a tab', ['1`one', '2`two', ''], true],
])('a file that %s', (_, rows, isRead) => {
  const sheet = ['q_x`id`', 'id`name', '1`0', '', ...rows].join('\v');
  expect(isWhole(sheet, 'godstory.ss')).toBe(isRead);
});
