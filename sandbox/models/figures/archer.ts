/*
 * Describes one hero as plain data: the shared face and clothed body, with hair, ears, a tail, a
 * quiver and a bow added. Five bones of her own join the shared ones, and `loose` lets them swing.
 * Bones and parts are placed in the same space, so a tail that moves needs new numbers in both.
 */
import { type Figure, face, figure, figureBones, skirt, spike, strand } from './base';
import { bow } from './weapons';

/**
 * Hair, ears and tail all take this colour, so they change together.
 */
const fur = '#f7a04b';
const cream = '#fff0d8';
const green = '#4fae5f';
const leather = '#9a6238';

/** A fox girl of the woods: tall ears, a bushy tail, a leaf for a collar. */
export const archer: Figure = {
  size: 0.96,
  style: 'shoot',
  bones: {
    ...figureBones,
    earR: ['head', -0.85, 5.3, 0],
    earL: ['head', 0.85, 5.3, 0],
    tail1: ['hips', 0, 1.3, -0.6],
    tail2: ['tail1', 0, 1.5, -1.5],
    tail3: ['tail2', 0, 2.3, -2.2],
  },
  loose: { earR: 0.7, earL: 0.7, tail1: 0.3, tail2: 0.2, tail3: 0.16 },
  parts: [
    ...face({ skin: '#ffd9b8', iris: '#3fae6a', brows: '#c9702a', lashes: true }),
    ...figure({
      skin: '#ffd9b8',
      top: green,
      sleeves: cream,
      gloves: leather,
      legs: '#7a5a44',
      boots: leather,
      belt: leather,
    }),
    skirt(green, 0.8, 1.05),
    // a collar of leaves
    ...[-52, -18, 18, 52].map(yaw => {
      // Yaw 0 is straight ahead along z, and positive yaw goes towards her left. At 18 degrees x
      // is 0.31 and z 0.95, so the leaf runs from about [0.13, 2.76, 0.38] out and down to [0.32,
      // 2.2, 0.90]. The bone has to be given, since a spike otherwise hangs on the head and the
      // collar would turn with it.
      const [x, z] = [Math.sin((yaw * Math.PI) / 180), Math.cos((yaw * Math.PI) / 180)];
      return spike('#86d06a', [x * 0.42, 2.76, z * 0.4], [x * 1.05, 2.2, z * 0.95], 0.3, {
        flat: 0.3,
        face: [x, 0.6, z],
        bone: 'Spine1',
      });
    }),

    { ball: [1.5, 1.3, 1.42], at: [0, 4.4, -0.22], color: fur, bone: 'head' },
    strand(fur, [8, 74], [-40, 16], 0.5, 0.1),
    strand(fur, [14, 72], [46, 14], 0.42, 0.1),
    strand(fur, [16, 74], [12, 30], 0.36, 0.12),
    strand(fur, [76, 44], [70, -34], 0.42, 0.3),
    strand(fur, [-76, 44], [-70, -34], 0.42, 0.3),
    strand(fur, [180, 20], [180, -50], 0.8, 0.25),
    strand(fur, [140, 20], [138, -48], 0.7, 0.25),
    strand(fur, [-140, 20], [-138, -48], 0.7, 0.25),
    spike(fur, [-0.85, 5.2, 0], [-1.35, 6.9, 0.05], 0.55, { bone: 'earR', both: true, flat: 0.5 }),
    spike('#ffe0d0', [-0.87, 5.3, 0.2], [-1.24, 6.5, 0.22], 0.34, { bone: 'earR', both: true, flat: 0.4 }),

    {
      tube: [
        [0, 1.3, -0.55, 0.18],
        [0, 1.35, -1.4, 0.5],
        [0, 2.1, -2.1, 0.62],
        [0, 2.9, -2.3, 0.45],
      ],
      color: fur,
      bone: ['tail1', 'tail2', 'tail3'],
    },
    {
      tube: [
        [0, 2.75, -2.32, 0.5],
        [0, 3.3, -2.25, 0.3],
        [0, 3.75, -2.05, 0.04],
      ],
      color: cream,
      bone: 'tail3',
    },

    // the quiver on her back
    {
      tube: [
        [0.35, 1.7, -0.75, 0.26],
        [-0.3, 2.8, -0.85, 0.3],
      ],
      color: leather,
      bone: 'Spine1',
    },
    ...([0, 0.14, -0.14] as const).map(x =>
      spike('#ff7b6b', [-0.34 + x, 2.95, -0.86], [-0.55 + x, 3.5, -0.95], 0.1, { bone: 'Spine1' }),
    ),

    ...bow('#c98a3f'),
  ],
};
