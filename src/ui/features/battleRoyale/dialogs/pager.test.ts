/*
 * Drives a Pager of size 10 with a fake list whose scroll handler is called by hand, and checks
 * which requests come out.
 */
import { expect, test } from 'vitest';
import type { List } from '../../../../platform/kit/list';
import { Pager } from './pager';

test('each scroll near the end of a list asks for its next page, as an earlier answer may be lost', () => {
  const asked: (readonly [held: number, size: number])[] = [];
  let held = 7;
  let scrolled = () => {};
  const list = {
    firstInView: -1,
    scrollPane: { scrollToStart() {} },
    on: (_: string, fn: () => void) => (scrolled = fn),
  };
  const pager = new Pager(
    list as unknown as List,
    10,
    () => held,
    (...page) => asked.push(page),
  );
  const scrollTo = (row: number) => {
    list.firstInView = row;
    scrolled();
    return asked.splice(0);
  };
  pager.begin();
  expect(asked.splice(0)).toEqual([[7, 10]]);
  held = 11;
  expect([scrollTo(-1), scrollTo(0), scrollTo(1)]).toEqual([[], [], []]);
  // Row 1 needs 1 + 10 = 11 rows, which are held; row 2 needs 12, so it asks, and asks again when
  // repeated.
  expect([scrollTo(2), scrollTo(2)]).toEqual([[[11, 10]], [[11, 10]]]);
});
