/*
 * Puts a stout hammer fighter together from the shared face and body helpers, then covers them
 * with beard, helmet and weapon. The beard is one tube spread over a chain of bones, head to
 * beard1 to beard2, so its lower end can move apart from the chin. The hammer is placed through
 * held and tied to Prop1, so it goes where that bone goes.
 */
import { type Figure, face, figure, figureBones, held, skirt, spike, strand } from './base';

/**
 * The face gets brows in the skin's own colour, which hides them; the pair of spikes at height
 * 4.68 in this colour stands in their place.
 */
const beard = '#e8873a';
/**
 * The helmet and its gold rim share the radius 1.56 and the tilt of -6, so change them together.
 */
const iron = '#9fb0c4';
/**
 * The hammer's band has the same centre as its iron head. At 0.6 against 0.55 it stands out by
 * 0.05, and at 0.2 against 0.85 it covers only the middle.
 */
const gold = '#ffcf4d';

/** More beard than dwarf. The hammer is for nuts, he says. */
export const dwarf: Figure = {
  size: 0.92,
  style: 'smash',
  bones: { ...figureBones, beard1: ['head', 0, 3.3, 1.0], beard2: ['beard1', 0, 2.1, 1.25] },
  loose: { beard1: 0.5, beard2: 0.25 },
  parts: [
    ...face({ skin: '#ffc7a0', iris: '#7a5233', brows: '#ffc7a0', mood: 'fierce' }),
    ...figure({
      skin: '#ffc7a0',
      top: '#b8503c',
      gloves: '#7a4a2c',
      legs: '#5c6b8a',
      boots: '#7a4a2c',
      belt: '#5a3826',
      girth: 1.3,
    }),
    skirt('#b8503c', 0.9, 1.15, 0.95),
    { ball: [0.5, 0.36, 0.5], at: [-0.86, 2.58, 0], color: iron, bone: 'armR', both: true },
    { ball: [0.24, 0.2, 0.2], at: [0, 3.74, 1.36], color: '#ffab8a', bone: 'head' },

    // beard and moustache
    {
      tube: [
        [0, 3.5, 0.85, 0.95],
        [0, 2.8, 1.1, 0.95],
        [0, 2.0, 1.15, 0.7],
        [0, 1.3, 1.1, 0.06],
      ],
      flat: 0.42,
      curl: -0.16,
      color: beard,
      bone: ['head', 'beard1', 'beard2'],
    },
    spike(beard, [-0.16, 3.42, 1.42], [-1.15, 3.05, 1.05], 0.22, { both: true }),
    spike(beard, [-0.28, 4.68, 1.34], [-1.1, 4.86, 1.1], 0.17, { both: true }),
    strand(beard, [-84, 30], [-58, -44], 0.34, 0.06),
    strand(beard, [84, 30], [58, -44], 0.34, 0.06),
    { ball: [1.46, 1.2, 1.36], at: [0, 4.25, -0.34], color: beard, bone: 'head' },

    // the helmet
    {
      lathe: [
        [1.56, 0],
        [1.58, 0.1],
        [1.5, 0.6],
        [1.1, 1.15],
        [0.3, 1.42],
        [0, 1.45],
      ],
      at: [0, 4.98, -0.16],
      turn: [-6, 0, 0],
      color: iron,
      bone: 'head',
    },
    { ring: [1.56, 0.14], at: [0, 5.05, -0.16], turn: [-6, 0, 0], color: gold, bone: 'head' },
    {
      tube: [
        [-1.35, 5.4, -0.1, 0.36],
        [-2.1, 5.55, -0.05, 0.3],
        [-2.45, 6.2, 0.1, 0.18],
        [-2.3, 6.8, 0.25, 0.03],
      ],
      color: '#fff1d6',
      bone: 'head',
      both: true,
    },

    // the hammer
    {
      tube: [
        [...held(0, 0, -0.8), 0.09],
        [...held(0, 0, 2.2), 0.1],
      ],
      color: '#8a5a3a',
      bone: 'Prop1',
    },
    {
      ball: [0.55, 0.85, 0.55],
      at: held(0, 0, 2.3),
      square: 5,
      color: iron,
      bone: 'Prop1',
    },
    { ball: [0.6, 0.2, 0.6], at: held(0, 0, 2.3), square: 5, color: gold, bone: 'Prop1' },
  ],
};
