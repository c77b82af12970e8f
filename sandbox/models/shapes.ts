import { CatmullRomCurve3, Euler, MathUtils, Quaternion, Vector3 } from 'three';

// Bodies are described as lists of parts. All places are those of the resting figure: y up, face towards +z,
// so that its right hand is at negative x.

export type Point = readonly [x: number, y: number, z: number];

interface Common {
  color: string;
  /** The bone that moves the part, or those along it from its first to its last point. */
  bone: string | readonly string[];
  /** Turns the part about `at`, in degrees. */
  turn?: Point;
  /** Makes a second one on the other side; bones that end in R become those that end in L. */
  both?: boolean;
  /** 0 to 1: how much the part shines by itself. */
  glow?: number;
}

/** An egg with three half axes. From 2 up, `square` makes it boxier. */
export interface Ball extends Common {
  ball: Point;
  at: Point;
  square?: number;
}

/** Something turned on a lathe: radii at heights, smoothed. `depth` flattens it from front to back. */
export interface Lathe extends Common {
  lathe: readonly (readonly [radius: number, y: number])[];
  at: Point;
  depth?: number;
}

/** A rope through points of given thickness, with round ends. A `flat` one is a ribbon, facing `face`. */
export interface Tube extends Common {
  tube: readonly (readonly [x: number, y: number, z: number, radius: number])[];
  at?: Point;
  flat?: number;
  /** Bends a ribbon's edges forwards, as a cape lies around a back. */
  curl?: number;
  face?: Point;
}

export interface Ring extends Common {
  ring: readonly [radius: number, thickness: number];
  at: Point;
}

/** An oval painted on a ball of the same size and place: where it is, and its half width and height, in degrees. */
interface Patch extends Common {
  patch: readonly [yaw: number, pitch: number, width: number, height: number];
  on: Pick<Ball, 'ball' | 'at' | 'square'>;
  /** Layers lie over each other by their number. */
  layer?: number;
  tilt?: number;
}

/** Skin between two edges of as many points, as in a wing. `along` the bones goes from their first points to the last. */
export interface Web extends Common {
  web: readonly [edge: readonly Point[], other: readonly Point[]];
}

export type Part = Ball | Lathe | Tube | Ring | Patch | Web;

/**
 * Points in rows; neighbours form the surface, and the last of a row meets its first. `along` is where a point lies
 * between the first and the last bone.
 */
type Surface = { point: Vector3; along: number }[][];

const vector = (p: Point) => new Vector3(...p);
const rotation = ([x, y, z]: Point) =>
  new Quaternion().setFromEuler(
    new Euler(...([x, y, z].map(MathUtils.degToRad) as [number, number, number])),
  );

/** With less `detail`, the surface has fewer points. */
export function surfaceOf(part: Part, detail = 1): Surface {
  const surface = buildSurface(part, detail);
  if (part.turn && 'at' in part && part.at) {
    const center = vector(part.at);
    const turn = rotation(part.turn);
    for (const { point } of surface.flat()) point.sub(center).applyQuaternion(turn).add(center);
  }
  return surface;
}

function buildSurface(part: Part, detail: number): Surface {
  if ('ball' in part) return ball(part, detail);
  if ('lathe' in part) return lathe(part, detail);
  if ('tube' in part) return tube(part, detail);
  if ('ring' in part) return ring(part);
  if ('web' in part) return web(part);
  return patch(part);
}

/** Points for a size: more for larger things, within limits. */
const points = (size: number, least: number, most: number, detail: number) =>
  Math.max(Math.round(MathUtils.clamp(size, least, most) * detail), Math.min(least, 4));

/** Rows of points from one end of a curve to the other. */
const stepsAlong = (curve: readonly unknown[], widest: number, detail: number) =>
  (curve.length - 1) * Math.ceil((widest < 0.5 ? 2 : 3) * detail);

const range = (count: number) => Array.from({ length: count }, (_, i) => i);
const power = (value: number, exponent: number) => Math.sign(value) * Math.abs(value) ** exponent;

/** The point of a ball in a direction: yaw 0 is the front, pitch 90 the top. */
export function onBall(
  { ball, at, square = 2 }: Pick<Ball, 'ball' | 'at' | 'square'>,
  yaw: number,
  pitch: number,
) {
  const e = 2 / square;
  const a = MathUtils.degToRad(yaw);
  const b = MathUtils.degToRad(pitch);
  const flat = power(Math.cos(b), e);
  return new Vector3(
    at[0] + ball[0] * flat * power(Math.sin(a), e),
    at[1] + ball[1] * power(Math.sin(b), e),
    at[2] + ball[2] * flat * power(Math.cos(a), e),
  );
}

function ball(part: Ball, detail: number): Surface {
  const size = Math.max(...part.ball);
  const rings = points(4.4 + size * 6.2, 4, 13, detail);
  const rows = range(rings + 1).map(i =>
    range(rings * 2 - 2).map(k => ({
      point: onBall(part, (k * 360) / (rings * 2 - 2), 90 - (i * 180) / rings),
      along: i / rings,
    })),
  );
  return rows;
}

function lathe({ lathe, at, depth = 1 }: Lathe, detail: number): Surface {
  const profile = lathe.map(([r, y]) => new Vector3(r, y, 0));
  const widest = Math.max(...lathe.map(([r]) => r));
  const steps = stepsAlong(lathe, widest, detail);
  const line = new CatmullRomCurve3(profile, false, 'centripetal').getPoints(steps);
  const columns = points(6 + widest * 9, 7, 22, detail);
  const rows = line.map((p, i) =>
    range(columns).map(k => {
      const angle = (k * Math.PI * 2) / columns;
      const radius = Math.max(p.x, 0);
      return {
        point: new Vector3(
          at[0] + radius * Math.sin(angle),
          at[1] + p.y,
          at[2] + radius * Math.cos(angle) * depth,
        ),
        along: i / steps,
      };
    }),
  );
  // profiles are written from the bottom up, surfaces run from the top down
  return line[0].y < line[steps].y ? rows.reverse() : rows;
}

function tube({ tube, flat = 1, curl = 0, face = [0, 0, 1], bone }: Tube, detail: number): Surface {
  const path = new CatmullRomCurve3(
    tube.map(([x, y, z]) => new Vector3(x, y, z)),
    false,
    'centripetal',
  );
  const widest = Math.max(...tube.map(([, , , r]) => r));
  const isStraight = tube.length === 2 && typeof bone === 'string';
  const steps = isStraight ? 1 : stepsAlong(tube, widest, detail);
  const columns = points(5 + widest * 9, 5, flat < 1 ? 14 : 12, detail);
  const radii = new CatmullRomCurve3(
    tube.map(([, , , r], i) => new Vector3(i, r, 0)),
    false,
    'centripetal',
  );
  const rows: Surface = [];

  const addRow = (t: number, swell: number, beyond: number) => {
    const center = path.getPoint(t);
    const forward = path.getTangent(t);
    const side = new Vector3().crossVectors(forward, vector(face));
    if (side.lengthSq() < 0.01) side.crossVectors(forward, new Vector3(0, 1, 0.01));
    side.normalize();
    const up = new Vector3().crossVectors(side, forward);
    const radius = Math.max(radii.getPoint(t).y, 0.001);
    center.addScaledVector(forward, beyond * radius * Math.min(flat * 2, 1));
    rows.push(
      range(columns).map(k => {
        const angle = (k * Math.PI * 2) / columns;
        const across = Math.cos(angle) * radius * swell;
        const thick = Math.sin(angle) * radius * swell * flat + curl * (across / radius) ** 2 * radius;
        return {
          point: center.clone().addScaledVector(side, across).addScaledVector(up, thick),
          along: t,
        };
      }),
    );
  };
  // both ends are closed by half a ball
  const cap = detail < 1 || widest < 0.15 ? [90] : widest < 0.4 ? [90, 45] : [90, 60, 30];
  for (const angle of cap)
    addRow(0, Math.cos(MathUtils.degToRad(angle)), -Math.sin(MathUtils.degToRad(angle)));
  for (let i = 0; i <= steps; i++) addRow(i / steps, 1, 0);
  for (const angle of cap.toReversed())
    addRow(1, Math.cos(MathUtils.degToRad(angle)), Math.sin(MathUtils.degToRad(angle)));
  return rows;
}

function ring({ ring: [radius, thickness], at }: Ring): Surface {
  const columns = Math.round(MathUtils.clamp(radius * 16, 12, 24));
  const rows = range(6 + 1).map(i => {
    const around = (i * Math.PI * 2) / 6;
    return range(columns).map(k => {
      const angle = (k * Math.PI * 2) / columns;
      const out = radius + Math.cos(around) * thickness;
      return {
        point: new Vector3(
          at[0] + Math.sin(angle) * out,
          at[1] - Math.sin(around) * thickness,
          at[2] + Math.cos(angle) * out,
        ),
        along: 0,
      };
    });
  });
  return rows;
}

function web({ web: edges }: Web): Surface {
  const [a, b] = edges.map(edge => new CatmullRomCurve3(edge.map(vector), false, 'centripetal'));
  const steps = (edges[0].length - 1) * 4;
  // over to the other edge, and back on the underside
  const across = [0, 0.25, 0.5, 0.75, 1, 1, 0.75, 0.5, 0.25, 0];
  const rows = range(steps + 1).map(i => {
    const [from, to] = [a.getPoint(i / steps), b.getPoint(i / steps)];
    const side = a
      .getTangent(i / steps)
      .cross(to.clone().sub(from))
      .setLength(0.03);
    return across.map((share, k) => ({
      point: from
        .clone()
        .lerp(to, share)
        .addScaledVector(side, k < across.length / 2 ? 1 : -1),
      along: i / steps,
    }));
  });
  return rows;
}

function patch({ patch: [yaw, pitch, width, height], on, layer = 1, tilt = 0 }: Patch): Surface {
  const lifted = { ...on, ball: on.ball.map(half => half + layer * 0.012) as unknown as Point };
  const turn = MathUtils.degToRad(tilt);
  const size = Math.max(width, height);
  const rings = Math.ceil(size / 8);
  const columns = size < 6 ? 10 : 16;
  const rows = range(rings + 1).map(ringIndex =>
    range(columns).map(k => {
      const angle = (k * Math.PI * 2) / columns;
      const x = (Math.cos(angle) * width * ringIndex) / rings;
      const y = (Math.sin(angle) * height * ringIndex) / rings;
      return {
        point: onBall(
          lifted,
          yaw + x * Math.cos(turn) - y * Math.sin(turn),
          pitch + x * Math.sin(turn) + y * Math.cos(turn),
        ),
        along: 0,
      };
    }),
  );
  return rows;
}
