/*
 * Paints a starry night, a ring dial and small star signs, and ties each to picture names. The
 * rules at the end hand the name and a seed to a painter, which returns a finished picture. The
 * dial is split in two: segment draws a slice that starts 510 units from the hub, and hub draws
 * the cap of radius 510 that fills the inside.
 */
import { flat, glow, line, oval, picture, put, solid, star } from '../draw';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { chance, sky, stars } from '../scenery';

const GOLD = '#ffd97a';
const BLUE = '#8fb8ff';

const night = (width: number, height: number, count: number) =>
  picture(
    width,
    height,
    sky(width, height, '#0e0c34', '#33257a') +
      glow(0.3 * width, 0.4 * height, 220, '#4a6cff', 0.35) +
      glow(0.65 * width, 0.66 * height, 240, '#c05ae0', 0.25) +
      put({ alpha: 0.5 }, stars(width, height, count, 4)),
  );

/** A thing, and around it the stars that make it out. */
function sign(name: string, seed: number): string {
  const next = chance(seed);
  // If next() stays between 0 and 1, the angles (in radians) rise from point to point and end at
  // 5.7, short of a full turn, so the line goes round without crossing itself. The greatest
  // distance, 44, plus a star's radius of 6 just reaches the icon's edge.
  const points = Array.from({ length: 6 }, (_, i) => {
    const [turn, far] = [i + next() * 0.7, 32 + 12 * next()];
    return [50 + far * Math.sin(turn), 50 - far * Math.cos(turn)].map(Math.round);
  });
  return icon(
    glow(50, 50, 46, BLUE, 0.6) +
      put({ x: 19, y: 19, scale: 0.62 }, thing(name.replace('sign_', ''), seed)) +
      line(`M${points.map(point => point.join(' ')).join('L')}`, '#e0ecff', 1, 0.8) +
      points.map(([x, y]) => flat(star(x, y, 6, 1.8, 4), '#ffffff')).join(''),
  );
}

/** Ten degrees of the dial, from 510 to 1430 units away from its hub. */
function segment(): string {
  const arc = (radius: number, width: number, alpha: number) => {
    // The hub lies at (125, -510), above the picture, and sin and cos of 5 degrees give half the
    // slice. Radius 530 yields a half width of about 46 and ends at y 18.
    const [half, y] = [radius * Math.sin(Math.PI / 36), radius * Math.cos(Math.PI / 36) - 510];
    return line(`M${125 - half} ${y}A${radius} ${radius} 0 0 0 ${125 + half} ${y}`, GOLD, width, alpha);
  };
  const marks = [36, 478, 896].map(y => flat(star(125, y, 9, 3, 4), GOLD, 0.8)).join('');
  return picture(
    250,
    920,
    arc(530, 4, 0.8) + arc(988, 2, 0.35) + arc(1390, 2, 0.5) + arc(1422, 5, 0.8) + marks,
  );
}

const hub = () =>
  picture(
    720,
    130,
    solid(oval(360, -420, 510), '#3a2c88') +
      glow(360, 40, 70, GOLD, 0.7) +
      solid(star(360, 52, 34, 12, 8), GOLD),
  );

const disc = () =>
  icon(
    flat(oval(50, 50, 46), '#161250', 0.85) +
      line(oval(50, 50, 46), GOLD, 1.4) +
      line(oval(50, 50, 42), BLUE, 0.6, 0.6),
  );

export const pictures: readonly PictureRule[] = [
  [/constellation\/sign_/, sign],
  [/xz_bg\./, () => night(720, 1760, 50)],
  [/xz_bg2\./, () => night(660, 310, 24)],
  [/xz_pan1\./, segment],
  [/xz_zs\./, hub],
  [/xz_di1\./, disc],
  [/xz_light\./, () => picture(720, 720, glow(360, 300, 350, BLUE, 0.3))],
  [/xz_point1\./, () => icon(glow(50, 50, 50, '#ffffff'))],
  [/xz_point2\./, () => icon(glow(50, 50, 40, BLUE) + flat(star(50, 50, 46, 9, 4), '#ffffff'))],
];
