/*
 * Builds the dragon as plain data, then recolours and resizes that data into one flying figure for
 * each pairing of kind and age. Parts and motions refer to bones by name, so renaming a bone means
 * changing both. dragonMotions runs while dragon is being built, and flyingDragons reads the
 * finished dragon, so it must stay below it. The flying copies replace only parts and size; they
 * share the dragon's bones, loose and motions objects.
 */
import { DRAGON_AGES, dragonKinds, dragonModel } from '../../content/dragonKinds';
import type { Motion, PerBone } from '../motions';
import { loop, once, shut } from '../motions';
import type { Part, Point } from '../shapes';
import { type Figure, spike } from './base';

/**
 * This string and the one in wing are also lookup keys: flyingDragons repaints a part only if its
 * color equals one of them. Belly, horn and hex codes written straight into a part stay the same
 * in every kind.
 */
const scales = '#ff7352';
const belly = '#ffe2a8';
const horn = '#fff1d6';
const wing = '#ffb03d';
/**
 * Serves both as the head's main ball and as the surface the eye patches lie on, so a change of
 * size or place carries the eyes along.
 */
const skull = { ball: [1.5, 1.35, 1.45], at: [0, 6.1, 2.4], square: 2.3 } as const;

/** A wing: an arm of scales, two fingers, and skin that hangs in arcs between them. */
const shoulder: Point = [-0.9, 4.6, -0.4];
/**
 * The arm passes from wingR1 to wingR2 here, and that bone pivots close by at (-2.4, 6.0, -0.8).
 * Move one without the other and the outer wing no longer bends at its joint.
 */
const wrist: Point = [-2.5, 6.3, -0.8];
const tip: Point = [-5.0, 6.1, -1.3];
/**
 * The ends passed in repeat the third and fifth points of the web's lower row, so finger and skin
 * must be moved together.
 */
const finger = (to: Point): Part => ({
  tube: [
    [...wrist, 0.13],
    [...to, 0.04],
  ],
  color: scales,
  bone: 'wingR2',
  both: true,
});
/**
 * Only the right wing is written out, at negative x; the left comes from both. The web's upper row
 * repeats the arm's five joints with the same five bones, so skin and arm bend as one. In the
 * lower row 3.9 stands between 3.3 and 3.1, which makes an arc.
 */
const wingParts: Part[] = [
  {
    tube: [
      [...shoulder, 0.34],
      [-1.7, 5.7, -0.6, 0.24],
      [...wrist, 0.2],
      [-3.9, 6.5, -1.0, 0.13],
      [...tip, 0.04],
    ],
    color: scales,
    bone: ['wingR1', 'wingR1', 'wingR2', 'wingR2', 'wingR2'],
    both: true,
  },
  {
    web: [
      [shoulder, [-1.7, 5.7, -0.6], wrist, [-3.9, 6.5, -1.0], tip],
      [
        [-1.0, 3.3, -1.5],
        [-1.7, 3.9, -1.9],
        [-2.5, 3.1, -2.3],
        [-3.6, 4.2, -2.1],
        [-4.6, 4.0, -2.0],
      ],
    ],
    color: wing,
    glow: 0.15,
    bone: ['wingR1', 'wingR1', 'wingR2', 'wingR2', 'wingR2'],
    both: true,
  },
  finger([-2.5, 3.1, -2.3]),
  finger([-4.6, 4.0, -2.0]),
  spike(horn, wrist, [-2.7, 7.0, -0.7], 0.16, { bone: 'wingR2', both: true }),
];

/** Round, proud, and the terror of every picnic. */
export const dragon: Figure = {
  size: 0.84,
  bones: {
    Root: ['', 0, 0, 0],
    Bip001: ['Root', 0, 0, 0],
    hips: ['Bip001', 0, 2.2, -0.3],
    legR: ['hips', -0.95, 1.7, -0.4],
    footR: ['legR', -1.0, 0.7, -0.3],
    legL: ['hips', 0.95, 1.7, -0.4],
    footL: ['legL', 1.0, 0.7, -0.3],
    Spine1: ['hips', 0, 2.9, 0.2],
    BodyPoint: ['Spine1', 0, 3, 0.6],
    armR: ['Spine1', -1.0, 3.0, 1.0],
    armL: ['Spine1', 1.0, 3.0, 1.0],
    wingR1: ['Spine1', -0.8, 4.4, -0.4],
    wingR2: ['wingR1', -2.4, 6.0, -0.8],
    wingL1: ['Spine1', 0.8, 4.4, -0.4],
    wingL2: ['wingL1', 2.4, 6.0, -0.8],
    head: ['Spine1', 0, 4.6, 1.2],
    jaw: ['head', 0, 5.5, 2.6],
    eyes: ['head', 0, 6.4, 3.6],
    HeadPoint: ['head', 0, 8, 2.4],
    tail1: ['hips', 0, 1.9, -1.4],
    tail2: ['tail1', 0, 1.3, -2.8],
    tail3: ['tail2', 0, 1.2, -4.2],
    tail4: ['tail3', 0, 1.6, -5.4],
  },
  loose: { tail1: 0.4, tail2: 0.25, tail3: 0.16, tail4: 0.14 },
  parts: [
    { ball: [1.5, 1.9, 1.5], at: [0, 2.7, -0.1], color: scales, bone: ['Spine1', 'hips'] },
    { ball: [1.15, 1.6, 0.8], at: [0, 2.6, 0.85], color: belly, bone: ['Spine1', 'hips'] },
    {
      tube: [
        [0, 3.8, 0.3, 1.0],
        [0, 4.8, 1.1, 0.8],
        [0, 5.6, 1.8, 0.9],
      ],
      color: scales,
      bone: ['Spine1', 'head'],
    },
    { ...skull, color: scales, bone: 'head' },
    { ball: [0.95, 0.62, 0.95], at: [0, 5.75, 3.6], square: 2.5, color: scales, bone: 'head' },
    { ball: [0.82, 0.3, 0.85], at: [0, 5.28, 3.45], square: 2.5, color: belly, bone: 'jaw' },
    { ball: [0.13, 0.1, 0.08], at: [-0.36, 6.05, 4.4], color: '#9c3d2c', bone: 'head', both: true },
    spike('#ffffff', [-0.6, 5.45, 4.1], [-0.62, 5.1, 4.15], 0.13, { glow: 0.5, both: true }),
    { patch: [-38, 16, 13, 15], on: skull, color: '#ffffff', glow: 0.9, bone: 'eyes', both: true },
    { patch: [-35, 14, 9, 12], layer: 2, on: skull, color: '#3fae6a', glow: 0.5, bone: 'eyes', both: true },
    { patch: [-34, 14, 4.4, 10], layer: 3, on: skull, color: '#2a2230', bone: 'eyes', both: true },
    { patch: [-38, 20, 3.4, 4], layer: 4, on: skull, color: '#ffffff', glow: 1, bone: 'eyes', both: true },
    { patch: [-54, -12, 9, 6], on: skull, color: '#ffb08a', glow: 0.4, bone: 'head', both: true },
    spike(horn, [-0.7, 7.2, 1.9], [-1.3, 8.7, 0.7], 0.34, { both: true }),
    spike(wing, [-1.35, 6.2, 1.9], [-2.6, 6.6, 0.9], 0.5, { flat: 0.3, both: true }),

    { ball: [0.7, 0.85, 0.85], at: [-1.05, 1.5, -0.3], color: scales, bone: 'legR', both: true },
    { ball: [0.55, 0.36, 0.8], at: [-1.1, 0.36, 0.15], color: scales, bone: 'footR', both: true },
    ...([-0.3, 0, 0.3] as const).map(x =>
      spike(horn, [-1.1 + x, 0.3, 0.75], [-1.1 + x, 0.1, 1.2], 0.13, { bone: 'footR', both: true }),
    ),
    {
      tube: [
        [-1.15, 3.1, 0.7, 0.36],
        [-1.35, 2.6, 1.4, 0.28],
        [-1.1, 2.5, 1.9, 0.26],
      ],
      color: scales,
      bone: 'armR',
      both: true,
    },
    ...wingParts,

    {
      tube: [
        [0, 2.1, -0.9, 1.15],
        [0, 1.4, -2.6, 0.8],
        [0, 1.15, -4.1, 0.5],
        [0, 1.6, -5.4, 0.2],
      ],
      color: scales,
      bone: ['hips', 'tail1', 'tail2', 'tail3', 'tail4'],
    },
    { ball: [0.6, 0.7, 0.6], at: [0, 1.95, -5.8], square: 1.4, color: wing, glow: 0.3, bone: 'tail4' },
    // a comb from head to tail
    ...(
      [
        [7.5, 2.0, 'head'],
        [6.9, 1.0, 'head'],
        [5.6, 0.3, 'Spine1'],
        [4.4, -0.9, 'Spine1'],
        [3.2, -1.6, 'hips'],
        [2.4, -2.5, 'tail1'],
        [1.9, -3.5, 'tail2'],
      ] as const
    ).map(([y, z, bone]) => spike(wing, [0, y - 0.35, z], [0, y + 0.55, z - 0.5], 0.32, { bone })),
  ],
  motions: dragonMotions(),
};

/** The dragons that fly over fights: his kin in other colours, and larger with every age. */
export const flyingDragons: Readonly<Record<string, Figure>> = Object.fromEntries(
  Object.entries(dragonKinds).flatMap(([kind, colours]) => {
    // Built once per kind, outside the loop over ages, so all ages of a kind share one parts
    // array. Size grows by 0.45 per age: age 1 gives 0.95, age 2 gives 1.4.
    const dyed: Record<string, string> = { [scales]: colours.scales, [wing]: colours.wing };
    // Copying each part keeps the dragon's own colours intact. A colour that is not in the table
    // looks up as undefined and falls back to itself.
    const parts = dragon.parts.map(part => ({ ...part, color: dyed[part.color] ?? part.color }));
    return DRAGON_AGES.map(age => [dragonModel(kind, age), { ...dragon, parts, size: 0.5 + 0.45 * age }]);
  }),
);

/**
 * Hoisting lets dragon call this from above. A frame holds its time, then turns, shifts and scales
 * by bone, then an optional word such as 'rush'; an empty {} keeps the later slots in their
 * places.
 */
function dragonMotions(): Record<string, Motion> {
  // The left side mirrors the right by flipped signs, and the outer bones add 0.7 of the lift and
  // 0.6 of the fold to what they inherit. So wings(-12, 30) turns wingR1 by (0, 30, 12) and wingR2
  // by (0, 18, 8.4).
  const wings = (lift: number, fold = 0): Record<string, Point> => ({
    wingR1: [0, fold, -lift],
    wingR2: [0, fold * 0.6, -lift * 0.7],
    wingL1: [0, -fold, lift],
    wingL2: [0, -fold * 0.6, lift * 0.7],
  });
  const legsBack = { legR: [50, 0, 0], legL: [50, 0, 0], footR: [30, 0, 0], footL: [30, 0, 0] } as const;
  const open = { jaw: [34, 0, 0] } as const;
  // The blink is the frame at 1.8, where the eyes shrink to 0.08 of their height. The frames at
  // 1.7 and 1.92 leave the eyes alone, which keeps it short.
  const idle = loop(
    2.4,
    [0, { ...wings(-12, 30), Spine1: [2, 0, 0], head: [0, 6, 0] }, {}, { Bip001: [1.01, 0.985, 1.01] }],
    [1.2, { ...wings(6, 20), Spine1: [-2, 0, 0], head: [-4, -6, 0] }, { hips: [0, 0.08, 0] }],
    [1.7, { ...wings(0, 24), Spine1: [0, 0, 0], head: [-3, -4, 0] }, { hips: [0, 0.05, 0] }],
    [1.8, { ...wings(-2, 25), head: [-2, -3, 0] }, { hips: [0, 0.05, 0] }, { eyes: [1, 0.08, 1] }],
    [1.92, { ...wings(-4, 26), head: [-2, -2, 0] }, { hips: [0, 0.04, 0] }],
  );
  // The body rises from 1.0 to 1.7 while the wings beat down. The head hangs from the hips through
  // Spine1, so its -26 nearly cancels their 28 and keeps his gaze level.
  const flight = loop(
    0.8,
    [0, { ...wings(38), ...legsBack, hips: [28, 0, 0], head: [-26, 0, 0] }, { hips: [0, 1.0, 0] }],
    [
      0.28,
      { ...wings(-46), ...legsBack, hips: [24, 0, 0], head: [-24, 0, 0] },
      { hips: [0, 1.7, 0] },
      {},
      'rush',
    ],
    [0.5, { ...wings(-30, 20), ...legsBack, hips: [26, 0, 0], head: [-24, 0, 0] }, { hips: [0, 1.5, 0] }],
  );
  const roar = once(
    1.4,
    [0, wings(-6, 26)],
    [
      0.4,
      { ...wings(44), Spine1: [-20, 0, 0], head: [-22, 0, 0] },
      { hips: [0, 0.2, -0.6] },
      { Bip001: [0.95, 1.08, 0.95] },
    ],
    [
      0.58,
      { ...wings(-34), ...open, Spine1: [18, 0, 0], head: [14, 0, 0] },
      { hips: [0, -0.1, 0.8] },
      { Bip001: [1.06, 0.92, 1.06] },
      'rush',
    ],
    [1.05, { ...wings(-10), ...open, Spine1: [16, 0, 0], head: [10, 10, 0] }, { hips: [0, 0, 0.8] }],
    [1.4, wings(-6, 26), {}, {}, 'spring'],
  );
  // The one motion played once that does not come back to its first pose: he stays on his side.
  // The last frame repeats the eye scale so that they stay shut.
  const fall = once(
    1.2,
    [0, wings(-6, 26)],
    [
      0.5,
      { ...wings(-50), hips: [0, 0, 60], head: [10, 0, 20] },
      { hips: [0, -0.6, 0] },
      { eyes: [1, 0.08, 1] },
      'rush',
    ],
    [
      1.2,
      { ...wings(-60), hips: [0, 0, 70], head: [16, 0, 24] },
      { hips: [0, -0.8, 0] },
      { eyes: [1, 0.08, 1] },
    ],
  );
  // Holds wing turns only. A blow spreads it first, so a pose with wings of its own, as in gust,
  // overrides it, while bite keeps the wings folded.
  const rest = wings(-6, 26);
  /** He gathers himself in one pose, and strikes in the other. */
  const blow = (duration: number, back: PerBone, hit: PerBone, hop = 0) =>
    once(
      duration,
      [0, rest],
      [0.3 * duration, { ...rest, ...back }, { hips: [0, hop, -0.4] }],
      [0.45 * duration, { ...rest, ...hit }, { hips: [0, 0, 0.7] }, {}, 'rush'],
      [duration, rest, {}, {}, 'spring'],
    );
  const bite = blow(
    0.9,
    { ...open, Spine1: [-14, 0, 0], head: [-16, 0, 0] },
    { Spine1: [24, 0, 0], head: [16, 0, 0] },
  );
  const tailSwipe = blow(1, { hips: [0, -35, 0] }, { hips: [0, 70, 0], head: [0, -40, 0] });
  const gust = blow(1, { ...wings(50), Spine1: [-12, 0, 0] }, { ...wings(-20, 70), Spine1: [14, 0, 0] }, 0.8);
  // The hop of 2.4 applies only to the wind-up at 0.3 × 1.2 = 0.36. The hit at 0.54 puts the hips
  // back at height 0, so he drops within 0.18.
  const stomp = blow(1.2, { ...wings(44), ...legsBack }, { ...wings(-44), ...open, Spine1: [16, 0, 0] }, 2.4);
  const flinch = { ...wings(24), Spine1: [-18, 0, 0], head: [-20, 0, 0] } as const;
  const strike = once(0.5, [0, rest], [0.1, flinch, { hips: [0, 0, -0.5] }, shut, 'rush'], [0.5, rest]);
  const strikeup = once(
    1.1,
    [0, rest],
    [0.4, { ...flinch, ...legsBack, hips: [-40, 0, 0] }, { hips: [0, 3, -0.5] }, shut],
    [0.8, wings(-40), { hips: [0, -0.4, 0] }, shut, 'rush'],
    [1.1, rest],
  );
  const doze = (nod: number) => ({ ...wings(-36, 40), Spine1: [18, 0, 0], head: [nod, 0, 8] }) as const;
  const sleep = loop(
    2.4,
    [0, doze(26), { hips: [0, -0.5, 0] }, shut],
    [1.2, doze(18), { hips: [0, -0.4, 0] }, shut],
  );
  // Side is 1 or -1 and flips the lean. The head inherits the spine's 8 and adds 18, about 26 in
  // all.
  const sway = (side: number) =>
    ({ ...wings(-28, 30), ...open, Spine1: [6, 0, 8 * side], head: [8, 0, 18 * side] }) as const;
  const stun = loop(1.2, [0, sway(1)], [0.6, sway(-1)]);
  return {
    ...{ idle, run: flight, showpose: roar, die: fall, strike, strikeup, sleep, stun },
    ...{ atk: roar, atk100: roar, atk101: bite, atk102: tailSwipe, atk105: roar },
    ...{ atk110: bite, atk111: tailSwipe, atk112: gust, atk201: gust, atk202: stomp, atk203: tailSwipe },
  };
}
