/*
 * Draws a sea, the ships that cross it and two icons. Waves are strewn by a generator with a fixed
 * seed, so a sea of a given height comes out the same each time. A ship's type is the last digit
 * of its name and selects its colours and masts.
 */
import { ball, box, corners, flat, glow, line, oval, picture, put, solid, star, sweep } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { chance } from '../scenery';

const WIDTH = 720;
const SOUL = '#bff4ff';

/** Its left edge goes on at its right. */
function sea(height: number): string {
  const next = chance(42);
  // The order of the calls to next matters, since one more or one fewer shifts all later waves.
  const wave = () => {
    const [x, y] = [Math.round(next() * WIDTH), Math.round(next() * height)];
    const crest = line('M-36 0q12 -12 24 0t24 0t24 0', '#9fe0f0', 3, 0.15 + 0.3 * next());
    const light = next() < 0.25 ? glow(10, -30, 26, SOUL, 0.7) + flat(oval(10, -30, 4), '#ffffff') : '';
    // Copies one width to either side make the edges meet: a wave at x = 710 reaches 746, and its
    // copy at -10 draws the missing 26 at the left.
    return [-WIDTH, 0, WIDTH].map(shift => put({ x: x + shift, y }, crest + light)).join('');
  };
  const waves = Array.from({ length: height / 16 }, wave).join('');
  return picture(WIDTH, height, sweep(box(0, 0, WIDTH, height), '#1b2a63', '#1f7f98') + waves);
}

/**
 * Masts are painted in this order, so the tall one at 95 stands last, in front of its neighbours.
 */
const LOOKS = [
  { hull: '#b89a5a', sail: '#efe3c2', masts: [] },
  { hull: '#a8693c', sail: '#8fd06a', masts: [95] },
  { hull: '#5a4a8c', sail: '#c77aff', masts: [66, 122] },
  { hull: '#e2a32a', sail: '#ffe9a8', masts: [56, 134, 95] },
] as const;

/**
 * Types count from 1; a number outside the table gets the first look, which has no masts.
 */
function ship(type: number): string {
  const { hull, sail, masts } = LOOKS[type - 1] ?? LOOKS[0];
  const mast = (x: number) => {
    const top = x === 95 ? 8 : 28;
    return (
      line(`M${x} 112V${top}`, '#5a3a22', 5) +
      solid(
        `M${x - 26} ${top + 10}H${x + 24}Q${x + 40} 62 ${x + 24} 94H${x - 26}Q${x - 14} 62 ${x - 26} ${top + 10}Z`,
        sail,
      ) +
      solid(corners([x, top - 6], [x + 20, top], [x, top + 6]), '#e2574a', 2)
    );
  };
  // Drawn before the hull, so that its side hides the lower part of their glow.
  const souls = [62, 95, 128].map(x => glow(x, 102, 22, SOUL) + ball(x, 102, 9, SOUL, 2)).join('');
  return picture(
    190,
    160,
    flat(oval(95, 144, 88, 12), '#d8f6ff', 0.35) +
      masts.map(mast).join('') +
      (type === 4 ? solid(star(100, 56, 16, 7, 8), '#e2574a', 2) : '') +
      souls +
      solid('M8 88Q26 112 50 112H140Q166 112 182 82Q182 146 134 146H56Q14 146 8 88Z', hull) +
      line('M30 126H162', '#ffffff', 3, 0.35) +
      glow(170, 76, 20, '#ffe08a') +
      ball(170, 76, 7, '#ffe08a', 2),
  );
}

export const pictures: readonly PictureRule[] = [
  [/linhun_bj3/, () => sea(1280)],
  [/linhun_bj2/, () => sea(224)],
  [/linhun_chuan\d/, name => ship(Number(name.at(-1)))],
  [/linhun_icon_zdjl/, (_, seed) => icon(thing('scroll', seed))],
  [/linhun_icon_gxwj/, (_, seed) => icon(thing('map', seed))],
];
