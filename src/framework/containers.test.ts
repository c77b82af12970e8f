/*
 * Holds the containers, list helpers, angle functions and 64-bit integers to exact results. The
 * recurring questions are which forms of a key or number count as the same one, in what order
 * entries come out, and what comes back when nothing is found. Each test builds its own objects;
 * only the random source is shared, so the list tests reset it afterwards.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { ArrUtils } from './arrUtils';
import { Dictionary } from './dictionary';
import { JQ_Map } from './jqMap';
import { LinkedList } from './linkedList';
import { longJson, sameLong, toLong } from './long';
import { MathUtils } from './mathUtils';
import { Queue } from './queue';
import { seededRandom, setRandom } from './random';

describe('Dictionary', () => {
  test('tells a text from a number, but not a number from a 64-bit integer', () => {
    const table = new Dictionary<unknown, string | undefined>();
    table.set(5, 'a');
    expect([table.get('5'), table.get(5n)]).toEqual([undefined, 'a']);
    // 5n finds the entry made under 5, so its value is replaced and the old one returned. The
    // undefined value on the next line makes no entry, which keeps the size at 1.
    expect(table.set(5n, 'b')).toBe('a');
    expect(table.set('gone', undefined)).toBeUndefined();
    expect(table.size()).toBe(1);
  });

  test('keeps the order of first setting and stops a walk on false', () => {
    const table = new Dictionary<string | number, number | null>();
    for (const key of ['__proto__', 9, 2, 'constructor']) table.set(key, null);
    // Setting 9 again keeps its place, but a key that is removed and set anew goes to the end, as
    // `__proto__` does here.
    table.set(9, 1);
    table.remove('__proto__');
    table.set('__proto__', 2);
    expect(table.keys()).toEqual([9, 2, 'constructor', '__proto__']);
    const seen: unknown[] = [];
    table.forEach(key => seen.push(key) < 2);
    expect(seen).toEqual([9, 2]);
  });
});

describe('JQ_Map', () => {
  // Whole numbers from 0 up, also as text, come first in rising order; -1, other texts and 64-bit
  // integers follow in the order of setting.
  test.each([
    [
      [30, 2, 10],
      [2, 10, 30],
    ],
    [
      [-1, 7, 3],
      [3, 7, -1],
    ],
    [
      ['b', '10', '__proto__', 'a'],
      ['10', 'b', '__proto__', 'a'],
    ],
    [
      [30n, 2n],
      [30n, 2n],
    ],
  ])('keys set as %o come out as %o', (set: unknown[], out) => {
    const map = new JQ_Map<unknown, unknown>();
    for (const key of set) map.set(key, key);
    expect(map.keys()).toEqual(out);
    const pairs: unknown[] = [];
    map.forEach((value, key) => pairs.push([value, key]));
    expect(pairs).toEqual(out.map(key => [key, key]));
  });

  test('an entry goes with its key, whatever object named it', () => {
    const map = new JQ_Map<unknown, string>();
    map.set(2n ** 60n, 'a');
    expect(map.delete(String(2n ** 60n))).toBe('a');
    expect([map.keys(), map.size]).toEqual([[], 0]);
  });
});

test('LinkedList and Queue keep their ends right', () => {
  const list = new LinkedList<string>();
  for (const element of ['a', 'b', 'c']) list.add(element);
  // After the first call the list is x, a, b, c, so 5 lies past the end and is refused, while 4,
  // its length, appends.
  expect([list.add('x', 0), list.add('y', 5), list.add('z', 4)]).toEqual([true, false, true]);
  expect(list.remove('z')).toBe(true);
  expect([list.last(), list.removeAtIndex(0), list.removeAtIndex(7)]).toEqual(['c', 'x', undefined]);
  list.reverse();
  list.add('d');
  expect(list.toArray()).toEqual(['c', 'b', 'a', 'd']);

  const queue = new Queue<string>(2);
  // With room for two, the third element pushes out the oldest, a.
  for (const element of ['a', 'b', 'c']) queue.enqueue(element);
  expect([queue.dequeue(), queue.dequeue(), queue.dequeue()]).toEqual(['b', 'c', undefined]);
  queue.enqueue('d');
  expect([queue.first(), queue.last()]).toEqual(['d', 'd']);
});

describe('ArrUtils', () => {
  afterEach(() => setRandom());

  test('finds and removes by field, whatever form the number has', () => {
    const items = [null, { id: 7n, n: 1 }, { id: 8n, n: null }, { id: 7n, n: 3 }];
    expect(ArrUtils.getIdxs(items, 'id', 7)).toEqual([1, 3]);
    // A search for null finds nothing, though the third item's `n` is null.
    expect(ArrUtils.getIdx(items, 'n', null)).toBe(-1);
    expect(ArrUtils.getObj(items, 'id', '7', 2)).toBe(items[3]);
    expect(ArrUtils.delObjs(items, 'id', 7).map(item => item?.n)).toEqual([1, 3]);
    expect(items).toHaveLength(2);
  });

  test.each([
    [true, [2]],
    [false, [2, 1]],
  ])('delVal with all %s', (all, left) => {
    const list = [1, 2, 1];
    expect([ArrUtils.delVal(list, 1, all), ArrUtils.delVal(list, 5, all), list]).toEqual([true, false, left]);
  });

  test('randSort repeats with its source and loses nothing', () => {
    const shuffled = () => {
      setRandom(seededRandom(3));
      return ArrUtils.randSort([1, 2, 3, 4, 5]);
    };
    expect(shuffled()).toEqual(shuffled());
    expect(shuffled().sort()).toEqual([1, 2, 3, 4, 5]);
  });
});

test('MathUtils turns in steps', () => {
  // The functions are taken off their class and handed straight to `map`, so they must work
  // without `this` and not mind the index. An angle gets the value of a step near it: 30 gives
  // 0.923, the cosine of 22.5, and 100 gives that of 90.
  const { cosQuick, sinQuick, get360Angle } = MathUtils;
  expect([30, 100, 300, 180].map(cosQuick)).toEqual([0.923, 0, 0.398, -1]);
  expect([30, 100, 300, 180].map(sinQuick)).toEqual([0.382, 1, -0.917, 0]);
  const to = (x: number, y: number) => get360Angle(0, 0, x, y);
  expect([to(1, -1), to(-1, 1), to(-1, -1), to(0, 0), to(1, 0)]).toEqual([303.75, 123.75, 225, 270, 0]);
});

test('a 64-bit integer is the same in every form', () => {
  // So far from zero a plain number can't hold the 5, so a detour through one would show.
  const id = -(2n ** 62n) + 5n;
  const stored = JSON.parse(longJson({ id })).id;
  expect([toLong(String(id)), toLong(stored)]).toEqual([id, id]);
  // All 64 bits are set: unsigned that is 2^64 - 1, signed it would be -1.
  expect(toLong({ low: -1, high: -1, unsigned: true })).toBe(2n ** 64n - 1n);
  expect([sameLong(5n, 5), sameLong('x', null), sameLong(5n, undefined)]).toEqual([true, true, false]);
});
