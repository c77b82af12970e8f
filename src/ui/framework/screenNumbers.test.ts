import { expect, test } from 'vitest';
import { DialogWindowType } from '../../framework/dialogTypes';
import { PageUIType } from '../../framework/pageUIType';

test.each([
  ['dialogs', DialogWindowType],
  ['pages', PageUIType],
])('no two %s have one number', (_, types) => {
  const numbers = Object.values(types);
  expect(numbers.filter((number, i) => numbers.indexOf(number) < i)).toEqual([]);
});
