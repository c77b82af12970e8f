/*
 * Picks a birth position and a starting direction for each particle, in the emitter's space. Each
 * shape makes its position draws, and its optional random direction, in separate groups run by
 * onSlot, which loads the seed of that group's slot into the shared generator and stores it back.
 * Without a generator and seeds, the same code draws from the unseeded source. Shapes write into
 * vectors that the caller owns and return nothing.
 */
import { draw, type Rand, SeedSlot } from './rand';
import { costable, degreeIndex, ShapeUtils, sintable, type Vec2, type Vec3 } from './shapeUtils';

/** Where particles are born and which way they set out, in the emitter's space. */
export abstract class BaseShape {
  enable = true;
  randomDirection = false;

  /** Fills both vectors. Generator and seeds are given together, or neither for unseeded draws. */
  abstract generatePositionAndDirection(
    position: Vec3,
    direction: Vec3,
    rand?: Rand,
    randomSeeds?: Uint32Array,
  ): void;

  /**
   * Copies the fields one level deep and keeps the class without running its constructor. That is
   * enough while fields are plain numbers and flags; an object in a field would be shared.
   */
  clone(): this {
    return Object.assign(Object.create(Object.getPrototypeOf(this)), this);
  }
}

/** Runs a group of draws on the sequence of its slot. */
function onSlot(slot: number, rand: Rand | undefined, seeds: Uint32Array | undefined, draws: () => void) {
  // One generator serves many slots, so its state is swapped in here and put back after the draws.
  // Without the second step every birth would repeat the first.
  if (rand && seeds) rand.seed = seeds[slot];
  draws();
  if (rand && seeds) seeds[slot] = rand.seed;
}

/**
 * Arguments are computed before the first write, so callers may scale a vector into itself.
 */
const set = (out: Vec3, x: number, y: number, z: number) => {
  out.x = x;
  out.y = y;
  out.z = z;
};

/**
 * Scratch shared by the cone and the circle; it holds good only until the next draw of a point.
 */
const point: Vec2 = { x: 0, y: 0 };

/**
 * Chooses a direction first and places the particle along it, so by default particles fly straight
 * away from the centre.
 */
export class SphereShape extends BaseShape {
  radius = 1;
  emitFromShell = false;

  generatePositionAndDirection(position: Vec3, direction: Vec3, rand?: Rand, seeds?: Uint32Array) {
    onSlot(SeedSlot.SHAPE_POSITION, rand, seeds, () => {
      this.pickDirection(direction, rand);
      // The cube root spreads births evenly through the volume: a draw of 0.125 gives half the
      // radius, and that inner ball is an eighth of the whole.
      const distance = this.emitFromShell ? this.radius : this.radius * Math.cbrt(draw(rand));
      set(position, direction.x * distance, direction.y * distance, direction.z * distance);
    });
    // Replaces the direction only. Having its own slot, it leaves the seeded positions as they
    // were.
    if (this.randomDirection) {
      onSlot(SeedSlot.SHAPE_DIRECTION, rand, seeds, () => ShapeUtils._randomPointOnSphere(direction, rand));
    }
  }

  protected pickDirection(out: Vec3, rand?: Rand) {
    ShapeUtils._randomPointOnSphere(out, rand);
  }
}

/** The half of a sphere around +z. */
export class HemisphereShape extends SphereShape {
  protected override pickDirection(out: Vec3, rand?: Rand) {
    super.pickDirection(out, rand);
    // Mirrors the lower half upwards instead of drawing again, so the number of draws stays the
    // same.
    out.z = Math.abs(out.z);
  }
}

/** Opens along +z. A particle's speed grows with the length of its direction, which is not normalised. */
export class ConeShape extends BaseShape {
  /** Degrees. */
  angle = 25;
  radius = 1;
  /**
   * Counts for the two volume types only.
   */
  length = 5;
  /** 0 base, 1 edge of the base, 2 volume, 3 shell of the volume. */
  emitType = 0;

  generatePositionAndDirection(position: Vec3, direction: Vec3, rand?: Rand, seeds?: Uint32Array) {
    const { emitType, radius, length } = this;
    // Written as a negation so that NaN and undefined are refused too. It comes before the draws,
    // so a refused birth leaves the seeds alone.
    if (!(emitType >= 0 && emitType <= 3)) throw new Error('ConeShape:emitType is invalid.');
    const k = degreeIndex(this.angle);
    const s = sintable[k];
    const c = costable[k];
    const fromVolume = emitType >= 2;

    onSlot(SeedSlot.SHAPE_POSITION, rand, seeds, () => {
      // The odd types, 1 and 3, take the rim; 0 and 2 take the inside of the circle.
      if (emitType % 2) ShapeUtils._randomPointUnitCircle(point, rand);
      else ShapeUtils._randomPointInsideUnitCircle(point, rand);
      set(position, point.x * radius, point.y * radius, 0);
      // The tilt grows from the centre to the rim. At 30 degrees, the centre gives (0, 0, 0.866)
      // and the rim a unit vector leaning the full angle.
      set(direction, point.x * s, point.y * s, c);
      if (!fromVolume) return;
      // Dividing by the length makes the step a true distance between 0 and length. The direction
      // keeps that distance as its new length, so particles born deeper in the cone start faster.
      const way = (length * draw(rand)) / Math.hypot(direction.x, direction.y, direction.z);
      set(direction, direction.x * way, direction.y * way, direction.z * way);
      set(position, position.x + direction.x, position.y + direction.y, direction.z);
    });

    if (!this.randomDirection) return;
    onSlot(SeedSlot.SHAPE_DIRECTION, rand, seeds, () => {
      // Volume types ignore the cone's angle here and take the fixed 45-degree cone; the others
      // lean within the angle, but no longer away from their own position.
      if (fromVolume) {
        ShapeUtils._randomPointUnitSphere(direction, rand);
        return;
      }
      ShapeUtils._randomPointInsideUnitCircle(point, rand);
      set(direction, point.x * s, point.y * s, c);
    });
  }
}

/**
 * The box is centred on the emitter, and x, y and z are whole edges: with x = 2, a draw of 0.75
 * lands at 0.5. Particles set out along +z.
 */
export class BoxShape extends BaseShape {
  x = 1;
  y = 1;
  z = 1;

  generatePositionAndDirection(position: Vec3, direction: Vec3, rand?: Rand, seeds?: Uint32Array) {
    onSlot(SeedSlot.SHAPE_POSITION, rand, seeds, () => {
      const { x, y, z } = this;
      set(position, x * (draw(rand) - 0.5), y * (draw(rand) - 0.5), z * (draw(rand) - 0.5));
    });
    set(direction, 0, 0, 1);
    if (this.randomDirection) {
      onSlot(SeedSlot.SHAPE_DIRECTION, rand, seeds, () => ShapeUtils._randomPointOnSphere(direction, rand));
    }
  }
}

/** Flat on the x-y plane, outwards. */
export class CircleShape extends BaseShape {
  radius = 1;
  /** Degrees. */
  arc = 360;
  emitFromEdge = false;

  generatePositionAndDirection(position: Vec3, direction: Vec3, rand?: Rand, seeds?: Uint32Array) {
    onSlot(SeedSlot.SHAPE_POSITION, rand, seeds, () => {
      ShapeUtils._randomPointUnitArcCircle(this.arc, point, rand);
      // The distance is drawn evenly along the radius, so births lie denser towards the centre.
      const distance = this.emitFromEdge ? this.radius : this.radius * draw(rand);
      set(position, point.x * distance, point.y * distance, 0);
      set(direction, point.x, point.y, 0);
    });
    if (this.randomDirection) {
      // May point out of the plane, as it covers the whole sphere.
      onSlot(SeedSlot.SHAPE_DIRECTION, rand, seeds, () => ShapeUtils._randomPointOnSphere(direction, rand));
    }
  }
}
