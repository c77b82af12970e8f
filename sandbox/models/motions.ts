import type { Point } from './shapes';

/** How a figure fights: with a sword, a staff, a bow, or something heavy. */
export type Style = 'swing' | 'cast' | 'shoot' | 'smash';

/** How a pose is reached: evenly eased, in a rush, or with a swing beyond it. */
export type Ease = 'soft' | 'rush' | 'spring';

export type PerBone = Readonly<Record<string, Point>>;

/** A pose at a time: turns in degrees, moves, and sizes. What it doesn't name is at rest. */
export type Pose = readonly [time: number, turns: PerBone, moves?: PerBone, sizes?: PerBone, ease?: Ease];

export interface Motion {
  duration: number;
  looping: boolean;
  poses: readonly Pose[];
}

export const loop = (duration: number, ...poses: Pose[]): Motion => ({ duration, looping: true, poses });
export const once = (duration: number, ...poses: Pose[]): Motion => ({ duration, looping: false, poses });

/** Seconds until the blow of an attack falls: the last pose that is reached in a rush. */
export const blowTime = ({ duration, poses }: Motion) =>
  poses.findLast(pose => pose[4] === 'rush')?.[0] ?? duration / 2;

// Limbs by what they do, in degrees. `raise` lifts an arm forwards (90 is straight ahead, 180 up), `across`
// then swings it in front of the body, `bend` is the elbow, `away` holds it off the body, and `wrist` tips
// what the hand holds forwards.

const right = (raise: number, across = 0, bend = 0, away = 20, wrist = 0): PerBone => ({
  armR: [-raise, across, 38 - away],
  handR: [-bend, 0, 0],
  Prop1: [wrist, 0, 0],
});
const left = (raise: number, across = 0, bend = 0, away = 20, wrist = 0): PerBone => ({
  armL: [-raise, -across, away - 38],
  handL: [-bend, 0, 0],
  Prop2: [wrist, 0, 0],
});
const legs = (rightForward: number, leftForward: number, rightKnee = 0, leftKnee = 0): PerBone => ({
  legR: [-rightForward, 0, 0],
  legL: [-leftForward, 0, 0],
  footR: [rightKnee, 0, 0],
  footL: [leftKnee, 0, 0],
});
/** `lean` tips forwards, `turn` looks to the figure's left, `tilt` bows to its right. The head mostly stays. */
const body = (lean: number, turn = 0, tilt = 0, nod = -lean * 0.6): PerBone => ({
  Spine1: [lean, turn, -tilt],
  head: [nod, -turn * 0.75, tilt * 0.5],
});

const crouch = legs(44, 44, 76, 76);
const lungeStep = legs(34, -34, 8, 22);

const up = (height: number, ahead = 0): PerBone => ({ hips: [0, height, ahead] });
/** Low and wide, or tall and thin for a negative amount: the whole figure, from its feet up. */
export const squash = (amount: number): PerBone => ({
  Bip001: [1 + amount * 0.6, 1 - amount, 1 + amount * 0.6],
});
export const shut: PerBone = { eyes: [1, 0.08, 1] };

interface Blow {
  back: PerBone;
  hit: PerBone;
}

interface Manner {
  /** How arms and weapon are held while nothing happens. */
  guard: PerBone;
  first: Blow;
  second: Blow;
  /** From far above, with everything it has. */
  heavy: Blow;
  /** How far a blow carries it forwards. */
  lunge: number;
  /** How it shows its weapon to whoever looks at it. */
  proud: PerBone;
}

const raised = { ...right(120, -50, 0, 70, 50), ...left(-16, 0, 96, 56), ...body(-8, 10, 6, -6) };

const sword: Manner = {
  guard: { ...right(28, 6, 46, 24, 8), ...left(14, 0, 40, 22) },
  first: {
    back: { ...body(-6, -38), ...right(150, -10, 30, 30), ...left(50, 10, 30), ...legs(-14, 12) },
    hit: { ...body(20, 34), ...right(52, 40, 0, 10, 62), ...left(-40, 0, 20, 30), ...lungeStep },
  },
  second: {
    back: { ...body(4, 44), ...right(84, 76, 50, 0, 20), ...left(-10, 0, 30), ...legs(12, -14) },
    hit: { ...body(12, -46), ...right(86, -64, 0, 10, 76), ...left(30, 0, 60), ...lungeStep },
  },
  heavy: {
    back: { ...body(-20), ...right(176, 14, 40, 8), ...left(172, 20, 40, 8), ...legs(-10, -10) },
    hit: { ...body(40), ...right(62, 26, 0, 0, 70), ...left(58, 26, 10, 0), ...lungeStep },
  },
  lunge: 0.9,
  proud: raised,
};

const manners: Record<Style, Manner> = {
  swing: sword,
  smash: {
    ...sword,
    guard: { ...right(34, 10, 60, 22, -30), ...left(16, 0, 46, 26) },
    first: {
      back: { ...body(-14, -30), ...right(170, 0, 40, 20), ...left(60, 10, 20), ...legs(-14, 12) },
      hit: { ...body(34, 20), ...right(50, 20, 0, 10, 60), ...left(-30, 0, 20, 40), ...lungeStep },
    },
    lunge: 0.7,
  },
  cast: {
    guard: { ...right(34, -4, 30, 30, -26), ...left(8, 0, 50, 26) },
    first: {
      back: { ...body(-8, -26), ...right(80, -30, 70, 30, 50), ...left(70, 10, 20) },
      hit: { ...body(14, 22), ...right(92, 12, 0, 10, 40), ...left(-20, 0, 20, 40), ...lungeStep },
    },
    second: {
      back: { ...body(6, 30), ...right(60, 50, 50, 10, 10), ...left(20, 30, 80) },
      hit: { ...body(-2, -24), ...right(96, -40, 0, 20, 20), ...left(96, 6, 0), ...legs(-16, 20) },
    },
    heavy: {
      back: { ...body(16), ...right(40, 30, 80, 10, 20), ...left(40, 30, 80, 10), ...crouch },
      hit: { ...body(-14), ...right(170, -10, 0, 30, 80), ...left(170, -10, 0, 30), ...legs(6, -6) },
    },
    lunge: 0.25,
    proud: raised,
  },
  shoot: {
    guard: { ...left(40, 10, 34, 24, 20), ...right(14, 0, 50, 22) },
    first: {
      back: { ...body(0, -54), ...left(92, -56, 0, 0), ...right(92, -20, 110, 10), ...legs(-18, 20) },
      hit: { ...body(-4, -58), ...left(94, -60, 0, 0), ...right(80, -70, 40, 10), ...legs(-18, 20) },
    },
    second: {
      back: { ...body(14, -48), ...left(70, -50, 0, 0), ...right(70, -20, 110, 10), ...crouch },
      hit: { ...body(6, -52), ...left(96, -54, 0, 0), ...right(60, -70, 40, 10), ...legs(-18, 20) },
    },
    heavy: {
      back: { ...body(-22, -50), ...left(118, -50, 0, 0), ...right(110, -20, 110, 10), ...legs(-24, 26) },
      hit: { ...body(-28, -54), ...left(122, -54, 0, 0), ...right(90, -80, 30, 10), ...legs(-24, 26) },
    },
    lunge: -0.35,
    proud: { ...left(120, -50, 0, 70, 50), ...right(-16, 0, 96, 56), ...body(-8, -10, -6, -6) },
  },
};

/** All clips of a figure, by the names that fights and pages ask for. */
export function motionsOf(style: Style): Record<string, Motion> {
  const manner = manners[style];
  const { guard, first, second, heavy, lunge } = manner;
  const blow = (duration: number, { back, hit }: Blow, reach = 1, hop = 0): Motion =>
    once(
      duration,
      [0, guard],
      [duration * 0.32, { ...guard, ...back }, up(hop * 0.5, -lunge * 0.35), squash(0.1)],
      [duration * 0.46, { ...guard, ...hit }, up(hop, lunge * reach), squash(-0.1), 'rush'],
      [duration * 0.62, { ...guard, ...hit }, up(-0.08, lunge * reach), squash(0.08)],
      [duration, guard, {}, {}, 'spring'],
    );

  return {
    idle: idle(guard),
    run: run(guard),
    atk100: blow(0.6, first),
    atk101: blow(0.6, second),
    atk102: blow(0.7, heavy, 1, 0.5),
    atk105: bigSkill(manner),
    atk110: blow(0.55, second, 1.3),
    atk111: blow(0.55, first, 1.3),
    atk112: blow(0.75, heavy, 1.2, 0.9),
    atk201: blow(0.8, first, 1.5, 0.6),
    atk202: blow(0.8, second, 1.5, 0.3),
    atk203: blow(0.9, heavy, 1.5, 1.4),
    strike: strike(guard),
    strikeup: strikeup(guard),
    die: die(guard),
    sleep: sleep(),
    stun: stun(),
    showpose: showpose(manner),
  };
}

/** The arms a little further from the body. */
const opened = (guard: PerBone, by: number): PerBone => {
  const [[rx, ry, rz], [lx, ly, lz]] = [guard.armR, guard.armL];
  return { ...guard, armR: [rx - by, ry, rz - by], armL: [lx - by, ly, lz + by] };
};

/** Breathes, shifts its weight, looks about and blinks. The arms follow the body a little late. */
const idle = (guard: PerBone) =>
  loop(
    2.8,
    [0, { ...opened(guard, 1), ...body(2, 3, -3) }, {}, squash(0.02)],
    [0.3, { ...opened(guard, -2), ...body(0, 2, -2) }, up(0.02), squash(0)],
    [0.7, { ...opened(guard, 4), ...body(-3, 0, 0), head: [-2, 8, 3] }, up(0.05), squash(-0.03)],
    [1.0, { ...opened(guard, 6), ...body(-1, -2, 2), head: [0, 12, 4] }, up(0.03), squash(-0.01)],
    [1.4, { ...opened(guard, 0), ...body(2, -3, 3), head: [1, 10, 3] }, {}, squash(0.02)],
    [1.5, { ...opened(guard, -2), ...body(2, -3, 3), head: [3, 2, 1] }, {}, { ...squash(0.02), ...shut }],
    [1.62, { ...opened(guard, -2), ...body(1, -2, 2), head: [1, -4, 0] }, up(0.01), squash(0.01)],
    [2.1, { ...opened(guard, 5), ...body(-3, 0, 0), head: [-2, -6, -2] }, up(0.05), squash(-0.03)],
    [2.5, { ...opened(guard, 3), ...body(0, 2, -2) }, up(0.02), squash(0)],
  );

function run(guard: PerBone) {
  const stride = (side: 1 | -1): PerBone => ({
    ...guard,
    ...legs(50 * side, -50 * side, side > 0 ? 14 : 60, side > 0 ? 60 : 14),
    ...left(48 * side, 0, 50, 24),
    ...body(18, -14 * side, 5 * side),
    hips: [0, 8 * side, 0],
  });
  const flight = { ...guard, ...body(15), ...left(0, 0, 50, 24), ...legs(10, 10, 40, 40) };
  return loop(
    0.56,
    [0, stride(1), up(-0.05), squash(0.08)],
    [0.14, flight, up(0.34), squash(-0.08)],
    [0.28, stride(-1), up(-0.05), squash(0.08)],
    [0.42, flight, up(0.34), squash(-0.08)],
  );
}

/** Gathers itself, leaps, and comes down. */
function bigSkill({ guard, heavy: { back, hit } }: Manner) {
  return once(
    1.6,
    [0, guard],
    [0.4, { ...guard, ...crouch, ...body(24, -20) }, up(-0.5), squash(0.16)],
    [0.62, { ...guard, ...crouch, ...body(28, -24) }, up(-0.56), squash(0.2)],
    [0.84, { ...guard, ...back }, up(2.8, 0.3), squash(-0.18), 'rush'],
    [0.98, { ...guard, ...back }, up(3, 0.4), squash(-0.08)],
    [1.1, { ...guard, ...hit }, up(-0.35, 0.9), squash(0.22), 'rush'],
    [1.3, { ...guard, ...hit }, up(-0.2, 0.9), squash(0.06)],
    [1.6, guard, {}, {}, 'spring'],
  );
}

/** Hit: flinches with its eyes shut. */
const strike = (guard: PerBone) =>
  once(
    0.4,
    [0, guard],
    [
      0.07,
      { ...guard, ...body(-22, 12, 0, -16), ...right(10, 0, 40, 50), ...left(10, 0, 40, 50) },
      up(0, -0.35),
      { ...squash(0.12), ...shut },
      'rush',
    ],
    [0.4, guard, {}, {}, 'spring'],
  );

const sprawl = { ...right(20, 0, 0, 80), ...left(20, 0, 0, 80) };

/** Thrown into the air; lands on its back and jumps up again. */
const strikeup = (guard: PerBone) =>
  once(
    0.9,
    [0, guard],
    [
      0.22,
      { ...sprawl, hips: [-60, 0, 0], head: [-20, 0, 0], ...legs(40, 60, 30, 30) },
      up(1.9, -0.5),
      { ...squash(-0.12), ...shut },
      'rush',
    ],
    [
      0.5,
      { ...sprawl, hips: [-78, 0, 0], head: [10, 0, 0] },
      up(-0.5, -0.8),
      { ...squash(0.18), ...shut },
      'rush',
    ],
    [0.6, { ...sprawl, hips: [-70, 0, 0], head: [10, 0, 0] }, up(-0.3, -0.8), shut],
    [0.9, guard, {}, {}, 'spring'],
  );

/** Falls on its back, bounces once and lies still. */
function die(guard: PerBone) {
  const lying = { ...sprawl, hips: [-74, 0, 10] as Point, head: [8, 0, 12] as Point, ...legs(0, 8) };
  return once(
    1.1,
    [0, guard],
    [0.15, { ...guard, ...body(-18, 0, 0, -24), ...sprawl }, up(0.2, -0.2), { ...squash(-0.08), ...shut }],
    [0.5, { ...lying, ...legs(20, 34) }, up(-0.55, -0.9), { ...squash(0.16), ...shut }, 'rush'],
    [0.68, { ...lying, hips: [-62, 0, 10], ...legs(34, 50) }, up(-0.3, -0.9), shut],
    [0.86, lying, up(-0.55, -0.9), { ...squash(0.05), ...shut }],
    [1.1, lying, up(-0.55, -0.9), shut],
  );
}

/** Sits on the ground and nods. */
function sleep() {
  const sitting = { ...legs(80, 80, 10, 10), ...right(24, 10, 20), ...left(24, 10, 20) };
  return loop(
    2.6,
    [0, { ...sitting, ...body(14, 0, 4, 22) }, up(-0.9), shut],
    [1.3, { ...sitting, ...body(6, 0, 6, 12) }, up(-0.9), { ...squash(-0.05), ...shut }],
  );
}

/** Sways in a circle, arms hanging. */
const stun = () =>
  loop(
    1,
    [0, { ...body(8, 0, -10, 10), ...right(16), ...left(16) }, {}, shut],
    [0.25, { ...body(14, 0, 0, 18), ...right(22), ...left(22) }, up(-0.05), shut],
    [0.5, { ...body(8, 0, 10, 10), ...right(16), ...left(16) }, {}, shut],
    [0.75, { ...body(0, 0, 0, 0), ...right(8), ...left(8) }, up(0.04), shut],
  );

/** Leaps, spins and shows its weapon. */
function showpose({ guard, proud }: Manner) {
  return once(
    2.2,
    [0, guard],
    [0.3, { ...guard, ...crouch, ...body(20) }, up(-0.45), squash(0.14)],
    [
      0.56,
      { ...guard, ...proud, hips: [0, 180, 0], ...legs(40, -10, 70, 20) },
      up(1.9),
      squash(-0.14),
      'rush',
    ],
    [0.82, { ...guard, ...crouch, hips: [0, 360, 0], ...body(16) }, up(-0.4), squash(0.16), 'rush'],
    [1.08, { ...guard, ...proud, hips: [0, 346, 0], ...legs(0, 6) }, {}, squash(-0.04), 'spring'],
    [1.78, { ...guard, ...proud, hips: [0, 346, 0], ...legs(0, 6) }],
    [2.2, { ...guard, hips: [0, 360, 0] }],
  );
}
