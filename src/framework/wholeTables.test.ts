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
  const shares = Array.from({ length: 49 }, (_, i) => i / 50);
  expect(shares.filter(share => isWhole(text.slice(0, text.length * share), 'data.ss'))).toEqual([]);
  expect([isWhole(text, 'data.ss'), isWhole(`${text}\f`, 'data.ss')]).toEqual([true, true]);
  const story = dataSheet('godstory.ss', 'en')!;
  expect([story, '<!doctype html><p>`Welcome`'].map(file => isWhole(file, 'godstory.ss'))).toEqual([
    true,
    false,
  ]);
});
