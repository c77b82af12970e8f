/*
 * Describes the faces of portraits: fixed ones for heroes and travellers, looked up by name, and
 * made-up ones for anybody else. A made-up face takes one entry from each list of choices, led by
 * numbers that follow from a seed, so nothing needs to be stored to show the same face again.
 * Nothing is drawn here; the descriptions have the Face type of the portraits.
 */
import type { Face } from './portraits';
import { chance } from './scenery';

/** Heroes as their portraits show them, by the name of the portrait. */
export const faces: Readonly<Record<string, Face>> = {
  knight: {
    skin: '#ffd2ae',
    hair: 'spiky',
    hairColor: '#f0862e',
    eyes: '#4aa0f0',
    mood: 'brave',
    cloth: '#e2453c',
    back: '#5b8be8',
  },
  archer: {
    skin: '#ffd9b8',
    hair: 'bob',
    hairColor: '#f7a04b',
    eyes: '#3fae6a',
    ears: 'fox',
    cloth: '#4fae5f',
    back: '#9ad85a',
  },
  dwarf: {
    skin: '#ffc7a0',
    hair: 'short',
    hairColor: '#e8873a',
    eyes: '#7a5233',
    beard: '#e8873a',
    hat: 'helmet',
    hatColor: '#9fb0c4',
    cloth: '#b8503c',
    back: '#f0a04a',
  },
  mage: {
    skin: '#ffdcc2',
    hair: 'long',
    hairColor: '#c9a2f5',
    eyes: '#b45be8',
    hat: 'wizard',
    hatColor: '#7350d6',
    cloth: '#7350d6',
    back: '#f58ac8',
  },
  ninja: {
    skin: '#ffd6b5',
    hair: 'spiky',
    hairColor: '#3d4a86',
    eyes: '#ff6a4d',
    mood: 'brave',
    hat: 'band',
    hatColor: '#ff5d6c',
    cloth: '#39406b',
    back: '#8f9af0',
  },
  sunPriest: {
    skin: '#ffdcc0',
    hair: 'tails',
    hairColor: '#ffd96b',
    eyes: '#f0a020',
    hat: 'halo',
    cloth: '#fff8ec',
    back: '#ffb04a',
  },
  rowan: {
    skin: '#e8b48a',
    hair: 'short',
    hairColor: '#efe6d0',
    eyes: '#4aa0f0',
    mood: 'brave',
    hat: 'helmet',
    hatColor: '#f0c85a',
    cloth: '#5b7fd6',
    back: '#6ac8f0',
  },
  mirabel: {
    skin: '#a8714a',
    hair: 'long',
    hairColor: '#4a90d9',
    eyes: '#3fb8b0',
    hat: 'flower',
    cloth: '#7fc8e8',
    back: '#b08af0',
  },
  tamsin: {
    skin: '#ffd9b8',
    hair: 'tails',
    hairColor: '#d94f4f',
    eyes: '#3fae6a',
    mood: 'cheeky',
    hat: 'band',
    hatColor: '#4fae5f',
    cloth: '#e8a23c',
    back: '#ff9a6a',
  },
  // those who play, men with odd numbers
  traveller1: {
    skin: '#ffd9b8',
    hair: 'short',
    hairColor: '#8a5a3a',
    eyes: '#3fae6a',
    hat: 'band',
    hatColor: '#5b7fd6',
    cloth: '#5b7fd6',
    back: '#f0c36a',
  },
  traveller2: {
    skin: '#ffdcc0',
    hair: 'long',
    hairColor: '#d97a4a',
    eyes: '#4aa0f0',
    hat: 'flower',
    cloth: '#e2574a',
    back: '#8fd0c8',
  },
  traveller3: {
    skin: '#a8714a',
    hair: 'spiky',
    hairColor: '#3a2a34',
    eyes: '#f0a020',
    mood: 'cheeky',
    cloth: '#4fae8f',
    back: '#b08af0',
  },
  traveller4: {
    skin: '#c98a5e',
    hair: 'bob',
    hairColor: '#4a2f5c',
    eyes: '#b45be8',
    mood: 'calm',
    cloth: '#f0a93b',
    back: '#6ac8f0',
  },
  /** She who explains the battle of islands. */
  xinshou_nv: {
    skin: '#ffe4cc',
    hair: 'long',
    hairColor: '#e88ac0',
    eyes: '#b45be8',
    hat: 'crown',
    hatColor: '#ffcf4d',
    cloth: '#8a5bd0',
    back: '#6ac8f0',
  },
};

/**
 * These come in the order in which the faces are written above, travellers and xinshou_nv
 * included.
 */
export const faceNames = Object.keys(faces);

/**
 * A repeated undefined is a weight: half of the faces get no special ears, and 3 in 10 no hat. The
 * colour of a hat is chosen even then. There is no list for beards, so only a face written by hand
 * has one. "satisfies" checks the values against Face, but not that a part has been forgotten.
 */
const choices = {
  skin: ['#ffd9b8', '#ffe4cc', '#e8b48a', '#c98a5e', '#a8714a', '#c4dca0'],
  hair: ['spiky', 'bob', 'long', 'tails', 'short'],
  hairColor: ['#5a3a2a', '#d94f4f', '#4a90d9', '#efe6d0', '#3f8f6a', '#e88ac0', '#2f2a44', '#f0b03c'],
  eyes: ['#4aa0f0', '#3fae6a', '#b45be8', '#a05a30', '#f0a020'],
  mood: ['happy', 'brave', 'calm', 'cheeky'],
  ears: [undefined, undefined, undefined, 'pointed', 'fox', 'horns'],
  hat: [undefined, undefined, undefined, 'crown', 'wizard', 'helmet', 'halo', 'band', 'hood', 'flower'],
  hatColor: ['#ffcf4d', '#5b7fd6', '#4fae5f', '#e2574a', '#9fb0c4'],
  cloth: ['#5b7fd6', '#b8503c', '#4fae5f', '#8a5bd0', '#e8a23c'],
  back: ['#5b8be8', '#f58ac8', '#9ad85a', '#f0a04a', '#5accc4', '#b08af0'],
} as const satisfies { [K in keyof Face]?: readonly Face[K][] };

/** A face for whoever has none of their own, always the same for a seed. */
export function anyFace(seed: number): Face {
  // The parts share this one row of numbers, one for each, in the order of the lists. A part put
  // in between, or moved, changes the later ones for the seeds in use; a longer list changes its
  // own part.
  const next = chance(seed);
  // This needs numbers from 0 to just under 1, as 1 would point past the end. With 0.5, the five
  // kinds of hair give place 2, 'long', and the six of ears give place 3, 'pointed'.
  const parts = Object.entries(choices).map(([part, all]) => [part, all[Math.floor(next() * all.length)]]);
  // A part chosen as undefined stays as a key with that value. The cast hides a missing part from
  // the compiler.
  return Object.fromEntries(parts) as Face;
}
