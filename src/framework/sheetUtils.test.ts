/*
 * Checks how configuration text is cut into sheets and turned into rows or JSON values. The helper
 * `sheet` puts rows behind a header keyed by a numeric `id`, so a case gives only abbreviations
 * and rows.
 */
import { expect, test } from 'vitest';
import { SheetUtils } from './sheetUtils';

const sheet = (tokens: string, ...rows: string[]) =>
  ['q_x`id`', 'id`name', '1`0', tokens, ...rows].join('\v');
const names = (text: string) => Object.values(SheetUtils.parseSheet2(text)).map(row => row.name);

test('a file is cut into its named sheets', () => {
  // Two pieces yield no name: one lacks a backtick, the other starts with it. The later `q_x`
  // replaces the earlier text but keeps its place.
  const file = ['q_x`id`\vold', 'noise', '`nameless', '__proto__`id`', 'q_x`id`\vnew', ''].join('\f');
  expect(Object.entries(SheetUtils.splitDataSS_v2(file))).toEqual([
    ['q_x', 'q_x`id`\vnew'],
    ['__proto__', '__proto__`id`'],
  ]);
});

test('rows stand under their key, numbers are numbers, and the later of two rows counts', () => {
  const table = SheetUtils.parseSheet2(sheet('', '5`five', '7`seven`too much', '5`FIVE', 'x', '`'));
  expect(table).toEqual({
    5: { id: 5, name: 'FIVE' },
    7: { id: 7, name: 'seven' },
    0: { id: 0, name: '' },
    NaN: { id: Number.NaN, name: undefined },
  });
});

// The last pair is undone first: in the second case `#` becomes `%`, which then becomes `a`.
test.each([
  ['1a%b#', '5`%#', 'ab'],
  ['1a%%#', '5`#', 'a'],
  ['2$&.*', '5`x.*y.*', 'x$&y$&'],
])('abbreviations %j turn %j into %j', (tokens, row, name) => {
  expect(names(sheet(tokens, row))).toEqual([name]);
});

test('a JSON sheet is its value, and fails when it is broken', () => {
  expect(SheetUtils.parseSheet2('q_map`id`json\v{"w":3}\vrest')).toEqual({ w: 3 });
  expect(() => SheetUtils.parseSheet2('q_map`id`json\v{"w":')).toThrow(SyntaxError);
  expect(SheetUtils.openTable('q_item``json\v{"7":{"q_id":7}}').row('7')).toEqual({ q_id: 7 });
});
