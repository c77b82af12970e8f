/*
 * Describes one figure as data: shapes with their places and colours, the bones they hang from,
 * and how stiffly the extra bones swing. The head is put together here on headBall, with patches
 * in rising layers for the eyes, while the body comes from figure() with a girth of 1.3. The scarf
 * needs three tables to agree: scarf1 and scarf2 stand in bones, in loose and in the bone list of
 * the scarf's tube. The pole and its leaves share Prop1, so they move together.
 */
import { type Figure, figure, figureBones, headBall, held } from './base';

/**
 * Shared by the head, the muzzle, the body's top and the belly, so that they stay one fur. The
 * glints in the eyes have a purer white of their own.
 */
const white = '#fdf6ea';
/**
 * Serves as skin, sleeves, legs and boots at once, which makes the limbs one dark piece. The inner
 * eye has a darker colour, or it would vanish in the patch around it.
 */
const black = '#4a4250';
/**
 * Ties the hat's band to the scarf.
 */
const red = '#e5533d';

/** Travels with a straw hat, a scarf and a bamboo pole, and is always a little hungry. */
export const panda: Figure = {
  size: 1.08,
  style: 'smash',
  bones: { ...figureBones, scarf1: ['Spine1', -0.5, 2.6, -0.6], scarf2: ['scarf1', -0.7, 1.9, -1.2] },
  loose: { scarf1: 0.2, scarf2: 0.12 },
  parts: [
    { ...headBall, color: white, bone: 'head' },
    { ball: [0.55, 0.52, 0.3], at: [-1.42, 5.0, 0], color: black, bone: 'head', both: true },
    { patch: [-28, -6, 17, 15], tilt: 40, on: headBall, color: black, bone: 'head', both: true },
    { patch: [-25, -5, 8, 10], layer: 2, on: headBall, color: '#241c2a', bone: 'eyes', both: true },
    {
      patch: [-28, 0, 3.6, 4.2],
      layer: 3,
      on: headBall,
      color: '#ffffff',
      glow: 1,
      bone: 'eyes',
      both: true,
    },
    {
      patch: [-22, -10, 1.8, 2.2],
      layer: 3,
      on: headBall,
      color: '#ffffff',
      glow: 0.8,
      bone: 'eyes',
      both: true,
    },
    { patch: [-46, -26, 8, 5], on: headBall, color: '#ffb0a0', glow: 0.4, bone: 'head', both: true },
    { ball: [0.5, 0.36, 0.34], at: [0, 3.6, 1.14], color: white, bone: 'head' },
    { ball: [0.17, 0.12, 0.1], at: [0, 3.76, 1.45], color: black, bone: 'head' },
    {
      tube: [
        [-0.16, 3.46, 1.44, 0.03],
        [0, 3.4, 1.48, 0.035],
        [0.16, 3.46, 1.44, 0.03],
      ],
      color: black,
      bone: 'head',
    },
    ...figure({ skin: black, top: white, sleeves: black, legs: black, boots: black, girth: 1.3 }),
    { ball: [0.75, 0.72, 0.5], at: [0, 1.75, 0.5], color: white, glow: 0.1, bone: 'Spine1' },

    { ring: [0.66, 0.22], at: [0, 2.72, 0], color: red, bone: 'Spine1' },
    {
      tube: [
        [-0.4, 2.7, -0.5, 0.2],
        [-0.7, 2.1, -1.1, 0.3],
        [-0.9, 1.4, -1.6, 0.34],
      ],
      flat: 0.3,
      color: red,
      bone: ['Spine1', 'scarf1', 'scarf2'],
    },

    // the straw hat
    {
      lathe: [
        [1.5, 0],
        [1.54, 0.08],
        [0.95, 0.5],
        [0.3, 0.95],
        [0, 1.0],
      ],
      at: [0, 5.2, -0.1],
      turn: [-8, 0, 0],
      color: '#f2cf7c',
      bone: 'head',
    },
    { ring: [1.0, 0.1], at: [0, 5.68, -0.18], turn: [-8, 0, 0], color: red, bone: 'head' },

    // the bamboo pole, with two leaves
    {
      tube: [
        [...held(0, 0, -1.8), 0.13],
        [...held(0, 0, 2.6), 0.13],
      ],
      color: '#8fca4f',
      bone: 'Prop1',
    },
    ...[-1.2, -0.3, 0.6, 1.5, 2.3].map(z => ({
      ball: [0.17, 0.17, 0.07] as const,
      at: held(0, 0, z),
      color: '#6aa83a',
      bone: 'Prop1',
    })),
    {
      tube: [
        [...held(0, 0.1, 2.4), 0.05],
        [...held(0, 0.5, 2.7), 0.2],
        [...held(0, 1, 2.8), 0.02],
      ],
      flat: 0.25,
      color: '#6ec24a',
      bone: 'Prop1',
    },
  ],
};
