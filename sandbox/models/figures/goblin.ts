/*
 * Shapes a goblin from the shared face and body helpers and adds ears on two bones of their own,
 * so they can flop apart from the head. The club and its studs are placed through held and tied to
 * Prop1, so they move as one piece.
 */
import { type Figure, face, figure, figureBones, headBall, held, skirt, spike } from './base';

/**
 * Also passed as top, gloves and legs, so the body looks bare under the skirt.
 */
const skin = '#9bd05c';
const wood = '#a5713f';

/** All ears and cheek. Carries a club that he found and a tooth that he lost. */
export const goblin: Figure = {
  size: 0.9,
  style: 'smash',
  bones: { ...figureBones, earR: ['head', -1.4, 4.2, 0], earL: ['head', 1.4, 4.2, 0] },
  loose: { earR: 0.5, earL: 0.5 },
  parts: [
    ...face({ skin, iris: '#ffc93c', brows: '#4c7a2c', mood: 'fierce' }),
    ...figure({
      skin,
      top: skin,
      gloves: skin,
      legs: skin,
      boots: '#7d5a3c',
      belt: '#7d5a3c',
      buckle: '#e8e0cf',
    }),
    skirt('#b9804a', 0.9, 0.98),
    spike(skin, [-1.25, 4.2, 0], [-3.0, 4.9, -0.3], 0.55, { flat: 0.4, bone: 'earR', both: true }),
    spike('#ffb3a0', [-1.4, 4.25, 0.16], [-2.7, 4.75, -0.1], 0.32, { flat: 0.3, bone: 'earR', both: true }),
    { ball: [0.3, 0.26, 0.5], at: [0, 3.78, 1.5], color: '#b4e070', bone: 'head' },
    spike('#ffffff', [-0.26, 3.3, 1.2], [-0.3, 3.62, 1.3], 0.09, { glow: 0.5 }),
    spike('#ffffff', [0.26, 3.3, 1.2], [0.3, 3.62, 1.3], 0.09, { glow: 0.5 }),
    { ...headBall, ball: [1.3, 1.0, 1.25], at: [0, 4.75, -0.25], color: '#7d5a3c', bone: 'head' },
    spike('#5a4632', [0, 5.5, -0.2], [0.1, 6.5, -0.5], 0.3),
    spike('#5a4632', [-0.2, 5.5, -0.3], [-0.6, 6.2, -0.6], 0.24),
    spike('#5a4632', [0.2, 5.5, -0.3], [0.7, 6.2, -0.6], 0.24),
    {
      tube: [
        [...held(0, 0, -0.3), 0.12],
        [...held(0, 0, 0.8), 0.2],
        [...held(0, 0, 2.1), 0.42],
      ],
      color: wood,
      bone: 'Prop1',
    },
    ...([0, 90, 180, 270] as const).map(angle => {
      // Angle 0 gives (0, 1) and 90 gives (1, 0), give or take rounding: four even directions
      // around the club.
      const [x, y] = [Math.sin((angle * Math.PI) / 180), Math.cos((angle * Math.PI) / 180)];
      // The root lies 0.3 from the middle, inside wood that is about 0.37 thick there, so no gap
      // shows.
      return spike('#e8e0cf', held(x * 0.3, y * 0.3, 1.8), held(x * 0.75, y * 0.75, 1.9), 0.12, {
        bone: 'Prop1',
      });
    }),
  ],
};
