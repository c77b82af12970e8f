import {
  ball,
  box,
  curve,
  flat,
  glint,
  glow,
  ink,
  light,
  line,
  mix,
  oval,
  picture,
  put,
  shade,
  solid,
  star,
  sweep,
} from './draw';
import { guess } from './guess';
import { type ThingName, thingNames, things } from './things';

// Small square pictures. Their field is 100 by 100.

const SIZE = 128;

/** Colours by the names that tables may add to a thing, as in "potion-blue". */
const colors: Readonly<Record<string, string>> = {
  red: '#e2574a',
  orange: '#f2792f',
  gold: '#f5b93b',
  green: '#4fc07f',
  teal: '#3fb8b0',
  blue: '#4d9cf2',
  violet: '#9c6cf0',
  pink: '#f08ab8',
  brown: '#b0713c',
  silver: '#b9c6de',
  white: '#fff1d0',
  black: '#4a4466',
};
const tints = Object.values(colors).slice(0, 8);

/** By the quality of items, from 0 to 8. */
export const qualities = [
  '#9aa0b8',
  '#b3b8cc',
  '#6fbf5a',
  '#55b3f5',
  '#c077ee',
  '#ffae4a',
  '#ff7464',
  '#ffe36a',
  '#f58ab4',
];

export const icon = (drawing: string, size = SIZE) => picture(size, size, drawing, [100, 100]);

/** The thing that a name means: "sword", "potion-blue", or one that is always the same for that name. */
export function thing(name: string, seed: number): string {
  const [kind, color] = name.split(/[-_]/);
  if (Object.hasOwn(things, kind)) {
    const { draw, color: own } = things[kind as ThingName];
    return draw((color && colors[color]) || own);
  }
  const { draw } = things[thingNames[seed % thingNames.length]];
  return guess(draw(tints[(seed * 5 + (seed >> 3)) % tints.length]));
}

/** A thing on a round shield, for skills, effects and the like. */
export function medal(drawing: string, color: string): string {
  return (
    ball(50, 50, 46, '#f5b93b', 3) +
    ball(50, 50, 39, shade(color, 0.15), 2.5) +
    glow(50, 42, 34, light(color, 0.7), 0.7) +
    put({ x: 20, y: 20, scale: 0.6 }, drawing)
  );
}

/** What lies behind an item of a quality. */
export function tile(quality: number): string {
  const color = qualities[quality] ?? qualities[0];
  return (
    sweep(box(2, 2, 96, 96, 12), mix(color, '#2c1f55', 0.25), mix(color, '#2c1f55', 0.7)) +
    glow(50, 42, 48, light(color, 0.5), 0.55) +
    line(box(5, 5, 90, 90, 10), light(color, 0.3), 2, 0.6)
  );
}

/** The frame around an item of a quality. Its corners leave room for a count and a level. */
export function frame(quality: number): string {
  const color = qualities[quality] ?? qualities[0];
  const studs = [9, 91].map(x => solid(star(x, 50, 9, 5, 4), light(color, 0.3), 2));
  return (
    line(box(4, 4, 92, 92, 11), ink(color), 8) +
    line(box(4, 4, 92, 92, 11), color, 5) +
    line(box(3.4, 3.4, 93, 93, 11), light(color, 0.7), 1.4, 0.8) +
    (quality > 2 ? studs.join('') : '')
  );
}

const leaves: Readonly<Record<string, readonly [color: string, ThingName]>> = {
  clover: ['#79b84a', 'leaf'],
  sunrise: ['#f2792f', 'sun'],
  starlight: ['#5b7fd6', 'star'],
};

/** A ring around a portrait, with a few of its own things on it. */
export function ring(name: string, seed: number): string {
  const [color, ornament] = leaves[name] ?? [qualities[2 + (seed % (qualities.length - 2))], 'gem'];
  const drawing = things[ornament].draw(light(color, 0.35));
  const corners = [
    [0, 0],
    [76, 0],
    [76, 76],
    [0, 76],
  ];
  return (
    line(box(8, 8, 84, 84, 14), ink(color), 10) +
    line(box(8, 8, 84, 84, 14), color, 6) +
    line(box(7, 7, 86, 86, 15), light(color, 0.7), 1.5, 0.7) +
    corners.map(([x, y]) => put({ x, y, scale: 0.24 }, drawing)).join('')
  );
}

/** Diamonds for money: the higher the number, the larger the heap. */
export function purse(number: number): string {
  const diamond = things.diamond.draw('#4db8f2');
  const places = [
    [27, 50],
    [2, 50],
    [52, 50],
    [14, 26],
    [40, 26],
    [27, 2],
  ];
  const shown = places.slice(0, Math.min(Math.max(number, 1), places.length)).reverse();
  return shown.map(([x, y]) => put({ x, y, scale: 0.48 }, diamond)).join('');
}

const gear: readonly ThingName[] = ['sword', 'helmet', 'armor', 'boots', 'ring', 'amulet', 'shield', 'cloak'];

/** The place for a piece of gear that is not worn yet. */
export const slot = (number: number) =>
  solid(box(6, 6, 88, 88, 12), '#3c3270') +
  put(
    { x: 20, y: 20, scale: 0.6, alpha: 0.35 },
    things[gear[Math.max(number - 1, 0) % gear.length]].draw('#b9c6de'),
  );

/** 1 for men, 2 for women. */
export function sexSign(sex: number): string {
  const color = sex === 2 ? '#f08ab8' : '#4d9cf2';
  const arm = sex === 2 ? 'M50 58v34M36 78h28' : 'M58 42L84 16M64 14h22v22';
  const [x, y] = sex === 2 ? [50, 36] : [40, 60];
  return [ink(color), color].map((one, i) => line(oval(x, y, 22) + arm, one, i ? 10 : 17)).join('');
}

/** Elements 1 to 5. */
export function element(number: number): string {
  const all = [
    ['#3f8fe0', things.drop.draw('#a8dcff')],
    ['#e2574a', things.flame.draw('#ffb04a')],
    ['#79b84a', things.leaf.draw('#c9e89a')],
    ['#6a4fb8', things.moon.draw('#d9c8ff')],
    ['#f0a93b', things.sun.draw('#ffe08a')],
  ] as const;
  const [color, drawing] = all[Math.abs(number - 1) % all.length];
  return medal(drawing, color);
}

/** Eyes and mouth of the faces that people put into their messages. */
export const emojis: Readonly<Record<string, readonly [eyes: number, mouth: number]>> = {
  smile: [0, 0],
  laugh: [1, 4],
  love: [3, 0],
  happy: [1, 0],
  wow: [0, 3],
  calm: [0, 2],
  sad: [0, 1],
  cross: [2, 1],
  giggle: [2, 4],
  asleep: [1, 2],
  sweet: [3, 3],
  dizzy: [2, 3],
};

export function emoji(name: string, seed: number): string {
  const [look, speech] = emojis[name] ?? [seed % 4, (seed >> 2) % 5];
  const mouths = [
    'M34 62q16 18 32 0',
    'M34 70q16-16 32 0',
    'M36 64h28',
    'M40 62q10 20 20 0z',
    'M34 58q16 28 32 0z',
  ];
  const eyes = [
    flat(oval(36, 44, 5, 7), '#5a3420') + flat(oval(64, 44, 5, 7), '#5a3420'),
    line('M29 46q7-9 14 0M57 46q7-9 14 0', '#5a3420', 5),
    line('M30 40l12 6-12 6M70 40l-12 6 12 6', '#5a3420', 4),
    put({ x: 24, y: 32, scale: 0.24 }, things.heart.draw('#ee4f5e')) +
      put({ x: 52, y: 32, scale: 0.24 }, things.heart.draw('#ee4f5e')),
  ];
  return (
    ball(50, 50, 44, '#ffd04a', 4) +
    eyes[look] +
    solid(mouths[speech], '#b8503c', 4).replace(
      /fill="[^"]+"/,
      speech > 2 ? 'fill="#7a2f3c"' : 'fill="none"',
    ) +
    flat(oval(24, 60, 7, 4), '#ff8f6a', 0.6) +
    flat(oval(76, 60, 7, 4), '#ff8f6a', 0.6) +
    glint(32, 24, 9, 4)
  );
}

const charges = ['star', 'paw', 'sword', 'flower', 'flame', 'sun', 'moon', 'leaf', 'crown', 'key', 'fish'];

/** The coat of arms of a guild. */
export const crest = (number: number) =>
  solid('M10 8h80v42c0 24-20 38-40 46C30 88 10 74 10 50z', '#f5b93b') +
  solid(
    'M18 16h64v34c0 19-16 30-32 37C34 80 18 69 18 50z',
    shade(tints[(number * 3) % tints.length], 0.4),
    2,
  ) +
  put({ x: 22, y: 19, scale: 0.56 }, thing(`${charges[number % charges.length]}-white`, 0));

/** A rosette, for offices and grades. */
export function badge(color: string): string {
  return (
    solid('M26 58l-8 38 18-8 14 10V62zM74 58l8 38-18-8-14 10V62z', shade(color, 0.2)) +
    solid(star(50, 44, 43, 36, 12), '#f5b93b') +
    ball(50, 44, 28, color) +
    solid(star(50, 45, 17, 8), '#fff1d0', 2)
  );
}

/** The chest of things, empty and open. */
export function openChest(color = '#b5763c'): string {
  return (
    solid('M14 34C14 16 24 8 36 8h28c12 0 22 8 22 26z', shade(color, 0.3)) +
    solid(box(12, 34, 76, 16, 4), '#3a2230') +
    solid(box(12, 48, 76, 38, 5), color) +
    [24, 68].map(x => solid(box(x, 48, 9, 38, 1), '#f5b93b', 2)).join('') +
    solid(box(10, 46, 80, 8, 3), '#f5b93b', 2.5)
  );
}

/** Three stars for those who have won. */
export const cheer = () =>
  picture(
    260,
    120,
    solid(star(50, 74, 36, 16), '#f5b93b', 4) +
      solid(star(130, 54, 50, 23), '#ffd75a', 4) +
      solid(star(210, 74, 36, 16), '#f5b93b', 4),
  );

/** What lies behind words over a fight. */
export const ribbon = (width: number, height: number) =>
  picture(
    width,
    height,
    flat(box(0, 8, width, height - 16), '#1a1040', 0.78) +
      [8, height - 8].map(y => line(`M0 ${y}H${width}`, '#f0c36a', 3)).join(''),
  );

/** Darkness from above that clears downwards, for the backs of pages. */
export const dusk = () => {
  const strips = Array.from({ length: 64 }, (_, i) =>
    flat(box(0, 4 * i, 64, 4), '#0c0624', 0.8 * (1 - i / 64) ** 2),
  );
  return picture(64, 256, strips.join(''));
};

const tileColors = {
  dilv: '#24503c',
  dilan: '#244478',
  dizi: '#4a2a6c',
  dicheng: '#6c4424',
  dihong: '#6c2a34',
};

/** Lies behind pages, many times side by side: its edges fit one another. */
export const backTile = (name: string) => {
  const color = Object.entries(tileColors).find(([part]) => name.endsWith(part))?.[1] ?? '#2e2560';
  const lattice =
    line('M0 200L200 0L400 200L200 400Z', '#ffffff10', 3) +
    line('M100 200L200 100L300 200L200 300Z', '#ffffff0a', 3);
  const signs = ['moon', 'sword', 'star', 'crown'].map((sign, i) =>
    put({ x: 45 + 250 * (i % 2), y: 45 + 250 * (i >> 1), scale: 0.6, alpha: 0.16 }, thing(sign, 0)),
  );
  const gems = [
    [200, 200],
    [0, 0],
    [400, 0],
    [0, 400],
    [400, 400],
  ].map(([x, y]) => flat(`M${x} ${y - 22}L${x + 16} ${y}L${x} ${y + 22}L${x - 16} ${y}Z`, '#ffd97a', 0.14));
  return picture(400, 400, flat(box(0, 0, 400, 400), color) + lattice + [...gems, ...signs].join(''));
};

/** An arrow that points right. */
export const arrow = (color = '#f5b93b') =>
  solid(
    curve([
      [22, 38],
      [48, 38],
      [48, 20],
      [86, 50],
      [48, 80],
      [48, 62],
      [22, 62],
    ]),
    color,
  );

/** From which age on a game may be played. */
export const ageSign = (age: number) =>
  icon(
    `${flat(box(0, 0, 100, 100), '#c9453c')}<text x="50" y="62" font-family="sans-serif" font-weight="bold" font-size="34" text-anchor="middle" fill="#ffffff">${age}+</text>`,
  );

/** A plate to write on. */
export const plate = (width: number, height: number) =>
  picture(
    width,
    height,
    sweep(box(2, 2, width - 4, height - 4, Math.min(height / 2.2, 16)), '#5b4a9c', '#382c6e') +
      line(box(3, 3, width - 6, height - 6, Math.min(height / 2.2, 15)), '#f0c36a', 2.5),
  );
