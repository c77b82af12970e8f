/*
 * Scrolls a fake list by hand and checks from which entry `Pager` asks for more, and that it does
 * not repeat itself too early.
 */
import { expect, test } from 'vitest';
import { clock } from '../../../platform/clock';
import type { List } from '../../../platform/kit/list';
import { Pager } from './pager';

test('a list asks for each page once, however it is scrolled, and again for one that was lost', () => {
  const asked: number[] = [];
  let held: number | undefined = 7;
  const heard = new Map<string, () => void>();
  const list = {
    firstInView: -1,
    scrollPane: { scrollToStart() {} },
    on: (event: string, fn: () => void) => heard.set(event, fn),
  };
  const pager = new Pager(list as unknown as List, {
    held: () => held,
    ahead: 10,
    ask: from => asked.push(from),
  });
  const scrollTo = (...rows: number[]) => {
    // The loop writes each row straight into `list.firstInView` before the scroll handler is
    // called.
    for (list.firstInView of rows) heard.get('scroll')!();
    // Emptying the record means each expectation sees only the requests made since the last one.
    return asked.splice(0);
  };
  pager.begin();
  expect([asked.splice(0), scrollTo(0, 1, 2)]).toEqual([[7], []]);
  held = 11;
  // With 11 held and 10 ahead, row 1 asks for nothing and row 2 asks from 11, once.
  expect([scrollTo(-1, 0, 1), scrollTo(2, 3, 2)]).toEqual([[], [11]]);
  // After this wait the unanswered request counts as lost and is made again.
  clock.step(5000);
  expect(scrollTo(2, 3)).toEqual([11]);
  heard.get('offStage')!();
  expect(scrollTo(2, 3)).toEqual([11]);
  held = undefined;
  expect(scrollTo(4)).toEqual([]);
});
