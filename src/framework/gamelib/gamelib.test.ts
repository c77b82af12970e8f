/*
 * Checks the random helpers, number cutting, WMap and the owner of components. Chance becomes
 * exact by replacing the random source: `counts` feeds it 400 evenly spaced values, so that shares
 * can be compared as whole numbers. That source and the spy on `report` are shared, so both are
 * reset after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { report } from '../../platform/report';
import { setRandom } from '../random';
import { BehaviorObject, Component } from './behaviorObject';
import { WArray } from './wArray';
import { WMap } from './wMap';
import { WMath } from './wMath';
import { WRandom } from './wRandom';

afterEach(() => {
  setRandom();
  vi.restoreAllMocks();
});

/** How often each of three numbers comes up when chance is spread evenly. */
const counts = (draw: () => number) => {
  const result = [0, 0, 0];
  for (let i = 0; i < 400; i++) {
    setRandom(() => i / 400);
    result[draw()]++;
  }
  return result;
};

test('random whole numbers favour the middle, and weights count', () => {
  // The shares are those of rounding 2r for a draw r: up to 0.2475 gives 0, 0.25 to 0.7475 gives
  // 1, the rest 2. Each end thus gets half as much as the middle.
  expect(counts(() => WMath.randomInt(0, 2))).toEqual([100, 200, 100]);
  const wheel = new WRandom<number>();
  expect(wheel.makeResult()).toBeNull();
  // The count is read before the item is added, so the items are 0, 1 and 2.
  for (const weight of [100, 200, 100]) wheel.add(weight, wheel.getItemCount());
  expect(counts(() => wheel.getResult())).toEqual([100, 200, 100]);
  setRandom(() => 0.999_999);
  expect(wheel.getResult()).toBe(0);
});

test('numbers are cut towards minus infinity, and ends count when they are closed', () => {
  expect([WMath.sliceNumberf2(1.239), WMath.sliceNumberf2(-1.231)]).toEqual([1.23, -1.24]);
  expect([WMath.isNumberBetween(5, 5, 10), WMath.isNumberBetween(5, 5, 10, true)]).toEqual([false, true]);
  expect(WArray.splitStringToNumberArray('1,,3', ',')).toEqual([1, 0, 3]);
});

test('randomArray empties its list and loses nothing', () => {
  const list = [1, 2, 3, 4];
  expect(WArray.randomArray(list).sort()).toEqual([1, 2, 3, 4]);
  // The elements are moved out, so a caller who still needs the list must pass a copy.
  expect(list).toEqual([]);
  expect(WArray.randomArray([7])).toEqual([7]);
});

test('WMap takes 1 and "1" for one key and lists whole numbers first', () => {
  const map = new WMap<string | number, string>();
  for (const [key, value] of [
    [2, 'b'],
    ['x', 'y'],
    ['constructor', 'c'],
    [1, 'a'],
  ] as const)
    map.set(key, value);
  // The entry takes over the new form of the key, so the list below shows the text "1", still
  // ahead of 2.
  expect(map.set('1', 'c')).toBe('a');
  expect([map.keys(), map.size()]).toEqual([['1', 2, 'x', 'constructor'], 4]);
  const seen: string[] = [];
  map.forEach(value => seen.push(value) < 2);
  expect(seen).toEqual(['c', 'b']);
  map.delete('x');
  map.delete('constructor');
  expect(`${map}`).toBe('{\nc : 1\nb : 2\n}');
});

test('a behaviour object deletes its components in order, and one that fails stops no other', () => {
  const deleted: string[] = [];
  class Manager extends Component {
    constructor(
      name: string,
      readonly tag: string,
    ) {
      super(name);
    }
    override onComponentDelete() {
      deleted.push(this.tag);
      if (this.tag === 'b') throw new Error('manager is broken');
    }
  }
  const fight = new BehaviorObject();
  // All three share one name: the lookup finds only the last, yet deletion reaches each. The one
  // tagged b logs itself before it throws, so c after it shows that the error was caught.
  for (const tag of ['a', 'b', 'c']) fight.addComponent(new Manager('Manager', tag));
  const found = fight.getComponentEx<Manager>('Manager');
  expect([found?.tag, found?.getBehaviorObject()]).toEqual(['c', fight]);
  const error = vi.spyOn(report, 'error').mockReturnValue();
  fight.onBehaviorDelete();
  expect(error).toHaveBeenCalledOnce();
  expect(deleted).toEqual(['a', 'b', 'c']);
  expect(fight.getComponentEx('Manager')).toBeNull();
});
