/*
 * Makes a figure without limbs and gives it motions of its own. The slime calls hops() while the
 * module loads, which works because a function declaration can be used above its place. hops()
 * starts from the motions of the 'swing' style, swaps the attacks for leaps timed by the same
 * blows, and then replaces idle, run and die. Movement comes from turning, shifting and squashing
 * Bip001 and Spine1, and the sprout swings by itself.
 */
import { blowTime, loop, type Motion, motionsOf, once, type PerBone, shut, squash } from '../motions';
import { type Figure, figureBones, spike } from './base';

const jelly = '#6fdc8c';
/**
 * The body and the patches of its face use this same shape, so the patches keep to its surface
 * when it is resized. It reaches up to 1.45 + 1.5 = 2.95, and the sprout starts at 2.8, a little
 * inside.
 */
const drop = { ball: [1.75, 1.5, 1.65], at: [0, 1.45, 0], square: 2.3 } as const;
/**
 * Bip001 has to stay: the hops move it, and the model files name it as the root bone.
 */
const { Root, Bip001, hips, Spine1, BodyPoint } = figureBones;

/** A friendly lump of jelly with a sprout on top. It hops, since it has nothing to walk on. */
export const slime: Figure = {
  motions: hops(),
  bones: {
    Root,
    Bip001,
    hips,
    Spine1,
    BodyPoint,
    eyes: ['Spine1', 0, 1.5, 1.5],
    HeadPoint: ['Spine1', 0, 3.4, 0],
    sprout1: ['Spine1', 0, 2.85, 0],
    sprout2: ['sprout1', 0, 3.5, 0],
  },
  loose: { sprout1: 1, sprout2: 0.6 },
  parts: [
    { ...drop, color: jelly, glow: 0.15, bone: ['Spine1', 'hips', 'Bip001'] },
    { patch: [-24, 2, 7.5, 12], on: drop, color: '#2c3b3a', bone: 'eyes', both: true },
    { patch: [-26.5, 7, 2.8, 3.6], layer: 2, on: drop, color: '#ffffff', glow: 1, bone: 'eyes', both: true },
    { patch: [-40, -12, 6, 4], on: drop, color: '#ff9d8e', glow: 0.4, bone: 'Spine1', both: true },
    { patch: [0, -9, 7, 4.5], on: drop, color: '#b8434f', bone: 'Spine1' },
    { patch: [0, -11.5, 4.4, 2], layer: 2, on: drop, color: '#ff8f8f', glow: 0.5, bone: 'Spine1' },
    { patch: [-48, 42, 11, 7], tilt: 24, on: drop, color: '#e6ffe9', glow: 0.9, bone: 'Spine1' },
    {
      tube: [
        [0, 2.8, 0, 0.1],
        [0, 3.5, 0, 0.09],
      ],
      color: '#4c9a4a',
      bone: ['sprout1', 'sprout2'],
    },
    ...([-1, 1] as const).map(side =>
      spike('#8be05a', [0, 3.45, 0], [side * 0.95, 3.85, 0.1], 0.3, {
        flat: 0.25,
        face: [0, 1, 0.4],
        bone: 'sprout2',
      }),
    ),
  ],
};

/** It has nothing but itself to move: it squats, leaps and flattens, and melts in the end. */
function hops(): Record<string, Motion> {
  // Gives the shifts of a key, which follow its turns and come before its sizes. leap(0, 1.8) is
  // on the ground, 1.8 ahead.
  const leap = (height: number, ahead = 0): PerBone => ({ Bip001: [0, height, ahead] });
  // it fights by a hero's times, so it lands when that one's blow falls
  const slam = (like: Motion, height: number) => {
    const lands = blowTime(like);
    // With a blow at 0.5 it crouches at 0.24, is highest at 0.4, lands at 0.5 and has rebounded by
    // 0.58. The times must rise, so the motion has to last longer than the blow's time plus 0.08.
    return once(
      like.duration,
      [0, {}],
      [lands * 0.48, { Bip001: [-8, 0, 0] }, leap(0, -0.3), squash(0.32)],
      [lands * 0.8, { Bip001: [14, 0, 0] }, leap(height, 1), squash(-0.24), 'rush'],
      [lands, {}, leap(0, 1.8), squash(0.36), 'rush'],
      [lands + 0.08, {}, leap(0.1, 1.7), squash(-0.06)],
      [like.duration, {}, {}, {}, 'spring'],
    );
  };
  // Picked by the start of the name. The order of the spreads below matters: the slams must come
  // after the swing motions to replace them, and names that are not replaced keep the swing
  // motion.
  const attacks = Object.entries(motionsOf('swing')).filter(([name]) => name.startsWith('atk'));
  return {
    ...motionsOf('swing'),
    ...Object.fromEntries(attacks.map(([name, like]) => [name, slam(like, name === 'atk105' ? 3.4 : 1.4)])),
    idle: loop(
      1.8,
      [0, { Spine1: [0, 0, 3] }, {}, squash(0.06)],
      [0.45, {}, {}, squash(-0.05)],
      [0.9, { Spine1: [0, 0, -3] }, {}, squash(0.06)],
      [1.28, {}, {}, squash(-0.05)],
      [1.36, {}, {}, { ...squash(-0.05), ...shut }],
      [1.46, {}, {}, squash(-0.03)],
    ),
    run: loop(
      0.56,
      [0, {}, {}, squash(0.24)],
      [0.12, { Bip001: [10, 0, 0] }, leap(0.3), squash(-0.2), 'rush'],
      [0.3, {}, leap(1.1), squash(-0.04)],
      [0.48, {}, leap(0.2), squash(-0.14), 'rush'],
    ),
    die: once(
      1,
      [0, {}],
      [0.16, { Bip001: [-14, 0, 0] }, leap(0.5, -0.4), { ...squash(-0.2), ...shut }, 'rush'],
      [0.42, {}, leap(0, -0.7), { Bip001: [1.5, 0.4, 1.5], ...shut }, 'rush'],
      [0.58, {}, leap(0, -0.7), { Bip001: [1.35, 0.52, 1.35], ...shut }],
      [1, {}, leap(0, -0.7), { Bip001: [1.75, 0.14, 1.75], ...shut }],
    ),
  };
}
