/*
 * Dresses the shared face and body as a caster with a tall hat, long hair and a staff. Hat and
 * hair each have a chain of two bones below the head, and a part that lists several bones bends
 * along them. Of the hat only hat2 is loose, so the tip can sway while the brim stays put. The
 * staff hangs on Prop1 through held.
 */
import { type Figure, face, figure, figureBones, held, skirt, strand } from './base';

/**
 * The long fall behind is a tube from the head through hair1 to hair2. Its points run close to
 * where those bones pivot, so move both when you change its length.
 */
const hair = '#c9a2f5';
/**
 * The hat's cone ends at a radius of 0.44 and the tip's tube starts at 0.5, which hides the seam
 * between the two.
 */
const cloth = '#7350d6';
/**
 * The staff's ring leaves an opening of 0.42 - 0.09 = 0.33, so the orb of 0.3 just fits. Both
 * share the centre at 2.45, and the ring's lower edge reaches the end of the staff at 2.
 */
const gold = '#ffcf4d';

/** A hat twice her size, long lilac hair, and a staff that glows. */
export const mage: Figure = {
  style: 'cast',
  bones: {
    ...figureBones,
    hat1: ['head', 0, 5.8, -0.2],
    hat2: ['hat1', 0, 6.6, -0.5],
    hair1: ['head', 0, 3.6, -1.3],
    hair2: ['hair1', 0, 2.3, -1.5],
  },
  loose: { hat2: 0.2, hair1: 0.3, hair2: 0.16 },
  parts: [
    ...face({ skin: '#ffdcc2', iris: '#b45be8', brows: '#9a6bd0', lashes: true }),
    ...figure({ skin: '#ffdcc2', top: cloth, gloves: '#ffdcc2', legs: '#fff4e6', boots: '#4a3391' }),
    skirt(cloth, 0.6, 1.22),
    { ring: [1.18, 0.09], at: [0, 0.66, 0], color: gold, bone: 'hips' },
    {
      tube: [
        [-1.0, 2.15, 0, 0.3],
        [-1.36, 1.72, 0.12, 0.46],
      ],
      color: cloth,
      bone: 'handR',
      both: true,
    },
    { ring: [0.5, 0.16], at: [0, 2.72, 0], color: '#fff4e6', bone: 'Spine1' },
    { ball: [0.17, 0.17, 0.1], at: [0, 2.55, 0.58], color: '#ff6fa5', glow: 0.6, bone: 'Spine1' },

    { ball: [1.5, 1.3, 1.42], at: [0, 4.36, -0.22], color: hair, bone: 'head' },
    strand(hair, [-6, 70], [-44, 14], 0.46, 0.08),
    strand(hair, [6, 70], [40, 16], 0.46, 0.08),
    strand(hair, [2, 72], [4, 26], 0.4, 0.08),
    strand(hair, [70, 40], [66, -44], 0.36, 0.3),
    strand(hair, [-70, 40], [-66, -44], 0.36, 0.3),
    {
      tube: [
        [0, 4.6, -1, 1.2],
        [0, 3.4, -1.25, 1.3],
        [0, 2.2, -1.4, 1.05],
        [0, 1.1, -1.35, 0.15],
      ],
      flat: 0.42,
      curl: 0.2,
      color: hair,
      bone: ['head', 'hair1', 'hair2'],
    },

    // the hat: brim and cone, tip, band, star
    {
      lathe: [
        [2.25, 0],
        [2.3, 0.06],
        [1.42, 0.2],
        [1.16, 0.5],
        [0.72, 1.05],
        [0.44, 1.45],
      ],
      at: [0, 5.1, -0.15],
      turn: [-10, 0, 0],
      color: cloth,
      bone: ['hat1', 'head'],
    },
    {
      tube: [
        [0, 6.3, -0.4, 0.5],
        [0.12, 6.9, -0.66, 0.34],
        [0.75, 7.1, -0.8, 0.06],
      ],
      color: cloth,
      bone: ['hat1', 'hat2'],
    },
    { ring: [1.32, 0.13], at: [0, 5.42, -0.18], turn: [-10, 0, 0], color: gold, bone: 'head' },
    {
      ball: [0.34, 0.34, 0.12],
      at: [0.1, 5.75, 1.14],
      square: 1.1,
      color: '#fff2a8',
      glow: 0.9,
      bone: 'head',
    },

    // the staff
    {
      tube: [
        [...held(0, 0, -1.7), 0.08],
        [...held(0, 0, 0.4), 0.08],
        [...held(0, 0, 2), 0.1],
      ],
      color: '#9a6a3f',
      bone: 'Prop1',
    },
    { ring: [0.42, 0.09], at: held(0, 0, 2.45), turn: [0, 0, 90], color: gold, bone: 'Prop1' },
    { ball: [0.3, 0.3, 0.3], at: held(0, 0, 2.45), square: 1.4, color: '#7ff0ff', glow: 0.85, bone: 'Prop1' },
  ],
};
