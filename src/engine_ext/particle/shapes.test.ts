/*
 * Checks the table lookups, the random points and the births of the shapes. Where exact results
 * matter, drawing replaces the unseeded source with a fixed queue of numbers; elsewhere many
 * random births are held against a bound, or seeded ones against a second run.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { chance, Rand, SEED_SLOTS } from './rand';
import { ConeShape, HemisphereShape, SphereShape } from './shapes';
import { costable, degreeIndex, ShapeUtils, sintable } from './shapeUtils';

const vector = () => ({ x: 0, y: 0, z: 0 });
/**
 * Values are handed out in the order in which the shape draws them; once they run out, the real
 * random source answers again.
 */
const drawing = (...values: number[]) => {
  const next = vi.spyOn(chance, 'next');
  for (const value of values) next.mockReturnValueOnce(value);
};

afterEach(() => void vi.restoreAllMocks());

test('angles are looked up by whole degrees', () => {
  // 359.6 rounds to 360, which is why the tables have 361 entries. -0.6 rounds to -1 and wraps to
  // 359; -359.6 rounds to -360 and wraps to 0.
  expect([359.6, -0.6, 720.4, -359.6, 30].map(degreeIndex)).toEqual([360, 359, 0, 0, 30]);
  expect([sintable[360], costable[360]]).toEqual([sintable[0], costable[0]]);
  expect(sintable[180]).toBe(1.2246467991473532e-16);

  const point = vector();
  // 0.9999 * 360 rounds to entry 360, which equals entry 0.
  drawing(0.9999);
  ShapeUtils._randomPointUnitCircle(point);
  expect(point).toMatchObject({ x: 1, y: 0 });
});

test('a random direction stays on the cone around +z', () => {
  const point = vector();
  for (let i = 0; i < 200; i++) {
    ShapeUtils._randomPointUnitSphere(point);
    expect(point.z).toBeGreaterThanOrEqual(0);
    // x and y together are as long as z, so the whole vector is z times the root of 2.
    expect(Math.hypot(point.x, point.y, point.z)).toBeCloseTo(point.z * Math.SQRT2, 5);
  }
});

// Columns are the draws, the position and the direction. A first draw of 0.25 means 90 degrees,
// the point (0, 1). For the volume, the second draw of 1 keeps it on the rim, and the third goes 4
// * 0.5 = 2 along (0, 0.5, 0.866), from (0, 2, 0) to (0, 3, 1.732).
test.each([
  ['base', 0, [0.25, 0.5], [0, 1, 0], [0, 0.25, 0.866]],
  ['edge', 1, [0.25], [0, 2, 0], [0, 0.5, 0.866]],
  ['volume', 2, [0.25, 1, 0.5], [0, 3, 1.732], [0, 1, 1.732]],
])('a cone gives birth from its %s', (_, emitType, draws, at, towards) => {
  const cone = Object.assign(new ConeShape(), { angle: 30, radius: 2, length: 4, emitType });
  const [position, direction] = [vector(), vector()];
  drawing(...draws);
  cone.generatePositionAndDirection(position, direction);
  [position.x, position.y, position.z].forEach((value, i) => {
    expect(value).toBeCloseTo(at[i], 3);
  });
  [direction.x, direction.y, direction.z].forEach((value, i) => {
    expect(value).toBeCloseTo(towards[i], 3);
  });
  cone.emitType = 4;
  expect(() => cone.generatePositionAndDirection(position, direction)).toThrow(
    'ConeShape:emitType is invalid.',
  );
});

test('the same seeds give the same births', () => {
  const births = () => {
    const [rand, seeds] = [new Rand(), new Uint32Array(SEED_SLOTS).fill(7)];
    const shape = Object.assign(new SphereShape(), { randomDirection: true });
    return Array.from({ length: 5 }, () => {
      const birth = [vector(), vector()];
      shape.generatePositionAndDirection(birth[0], birth[1], rand, seeds);
      return birth;
    });
  };
  expect(births()).toEqual(births());
  // Successive births differ because each one writes the advanced seed back to its slot.
  expect(births()[0]).not.toEqual(births()[1]);
});

test('half a sphere fills only its half', () => {
  const [position, direction] = [vector(), vector()];
  const heights = Array.from({ length: 100 }, () => {
    new HemisphereShape().generatePositionAndDirection(position, direction);
    return position.z;
  });
  expect(Math.min(...heights)).toBeGreaterThanOrEqual(0);
});
