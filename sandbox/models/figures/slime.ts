import { type Figure, figureBones, spike } from './base';

const jelly = '#6fdc8c';
const drop = { ball: [1.75, 1.5, 1.65], at: [0, 1.45, 0], square: 2.3 } as const;
const { Root, Bip001, hips, Spine1, BodyPoint } = figureBones;

/** A friendly lump of jelly with a sprout on top. It hops, since it has nothing to walk on. */
export const slime: Figure = {
  style: 'swing',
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
  loose: { sprout1: 0.3, sprout2: 0.2 },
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
