import type { Skin, TextStyle } from '../../platform/kit/skins';
import type { ShapeStyle } from '../../platform/leaves';
import { forms } from './themeForms';

// The one look of the game: night-blue and violet panels in warm gold frames, cream text. Packages
// name these skins; `skins.define(theme)` at start-up makes them known. What no screen shows before the
// login stands in gameTheme.ts, as the first screen waits for everything here.

type Blend = readonly [top: string, bottom: string];

export const colours = {
  cream: '#fdf3dc',
  soft: '#bdb2e6',
  gold: '#ffd97a',
  good: '#8cff8c',
  bad: '#ff8a7a',
  ink: '#2b1d45',
  night: '#171030',
} as const;

/** By item quality, 0 to 8. */
const qualities: readonly Blend[] = [
  ['#4a4270', '#2f2850'],
  ['#8f93a8', '#555a70'],
  ['#6fbf5a', '#2f6a35'],
  ['#55b3f5', '#1f5aa0'],
  ['#c877ee', '#6a2a9c'],
  ['#ffae4a', '#b0560f'],
  ['#ff7464', '#a3211f'],
  ['#ffe36a', '#c07a10'],
  ['#fff3a8', '#d24a7c'],
];

/** As round as the part's size allows. */
export const round = 999;

/** The lightest of the panels and rows on which texts stand. */
const violet = '#40367a';
/** So dark that the grey of what is to be entered can be read. */
const inputs = '#0f0924';
/** Dark letters in a pale rim: they read well on every button's colour. `ground` is the gold behind its second line. */
const onButtons: TextStyle = {
  size: 24,
  color: '#3a1a04',
  bold: true,
  outline: '#fff3d0',
  ground: '#e8a238',
};

/** Where the player is, among several places. */
const here: Blend = ['#8870dc', '#5840a8'];
export const goldEdge: Blend = ['#ffe6a3', '#a86f28'];
const dimEdge: Blend = ['#7f6fc0', '#4a3d85'];

const box = (fill: string | Blend, radius: number, more: ShapeStyle = {}): Skin => ({
  shape: { fill, radius, border: 2, borderColor: dimEdge, ...more },
});

/** A button in one colour: it darkens while it is pressed. */
function button(fill: Blend, pressed: Blend, edge: string, gloss: string): Skin {
  const form = { radius: 14, border: 2, borderColor: edge, shadow: 4 };
  return {
    shape: { fill, gloss, ...form },
    pressed: { fill: pressed, ...form },
    text: onButtons,
  };
}

/** A tab: dark as long as another one is chosen. */
function tab(radius: number): Skin {
  return {
    shape: { fill: ['#443a78', '#2d2557'], radius, border: 2, borderColor: dimEdge },
    pressed: { fill: here, radius, border: 3, borderColor: goldEdge, gloss: '#b8a6f4' },
    text: { size: 22, color: colours.cream, outline: '#2a1c4a', ground: violet },
  };
}

export const disc = (fill: Blend, edge: string): ShapeStyle => ({
  fill,
  radius: round,
  border: 3,
  borderColor: edge,
  shadow: 3,
});

const bar = (fill: Blend): Skin => ({ shape: { fill, radius: 9, gloss: '#ffffff66' } });
export const form = (path: string, fill: string | Blend = goldEdge, border = 0): Skin => ({
  shape: { path, fill, ...(border && { border, borderColor: '#4a2c0c' }) },
});
const text = (size: number, color: string, more: TextStyle = {}): Skin => ({
  text: { size, color, ground: violet, ...more },
});

const surfaces = {
  /** The frame of dialogs and large panels. */
  panel: {
    shape: {
      fill: [violet, '#271e50'],
      radius: 20,
      border: 4,
      borderColor: goldEdge,
      line: '#8a76d040',
      shadow: 10,
    },
  },
  /** Behind a page's content; it reaches the screen's edges. */
  page: { shape: { fill: ['#3a3070', '#1a1238'] } },
  /** The bar behind a dialog's title. */
  plate: {
    shape: { fill: ['#6a55b8', '#453585'], radius: 16, border: 2, borderColor: goldEdge, gloss: '#a994f0' },
  },
  header: { shape: { fill: ['#4a3d88', '#2b2158'], border: 2, borderColor: dimEdge, shadow: 6 } },
  footer: { shape: { fill: ['#3d3274', '#1e1642'], border: 2, borderColor: dimEdge, shadow: 6 } },
  sky: { shape: { fill: ['#5a78d8', '#f0c8a0'] } },
  row: box([violet, '#30275f'], 14),
  rowOwn: box(['#5a3a7c', '#42295f'], 14, { borderColor: goldEdge }),
  card: box([violet, '#2b2259'], 16, { borderColor: goldEdge, shadow: 4 }),
  /** Lies deeper than its surroundings: behind lists, texts and models. */
  well: box('#1c143cc0', 14, { border: 1, borderColor: '#5c4e9a' }),
  label: box('#120c2aa0', 18, { border: 0 }),
  /** The same over anything: nothing can be seen through it. */
  hint: box('#150e30', 18, { border: 0 }),
  bubble: {
    shape: { fill: ['#fffbee', '#efe0bd'], radius: 18, border: 2, borderColor: '#a8742c', shadow: 5 },
    text: { size: 20, color: colours.ink },
  },
  toast: { shape: { fill: '#140d2ee0', radius: 24, border: 2, borderColor: goldEdge } },
  shade: { shape: { fill: '#080414b8' } },
  white: { shape: { fill: '#ffffff' } },
  line: { shape: { fill: '#8f7cd080', radius: 1 } },
  goldLine: { shape: { fill: ['#ffe2a0', '#a86f28'], radius: 2 } },
  input: {
    shape: { fill: inputs, radius: 12, border: 2, borderColor: dimEdge },
    text: { size: 22, color: colours.cream, ground: inputs },
  },
} satisfies Record<string, Skin>;

/**
 * What a colour says, on every screen:
 *
 * - gold: do this next, be it to claim, to buy or to fight. One thing on a screen is golden, where the rows of a list count as
 *   one, and so is whatever a window has no other button for.
 * - blue: this can be done, too, or leads elsewhere.
 * - red: this takes something away from you, or ends it.
 * - grey: not now.
 * - violet in a gold rim: here you are, as in a chosen tab; without gloss a small help, such as the way back or a "+".
 */
const controls = {
  button: button(['#ffd968', '#e2952a'], ['#dba93f', '#b8731a'], '#85480e', '#fff6c8'),
  buttonBlue: button(['#a6d8ff', '#5a9ce8'], ['#7fb4e0', '#4a84cc'], '#1c3c80', '#d4ecff'),
  buttonRed: button(['#ffb4a0', '#ec6c5c'], ['#dc907c', '#cc584c'], '#6e1a1a', '#ffd9cc'),
  buttonGrey: button(['#cfccdc', '#9693a8'], ['#aeabbc', '#7f7c92'], '#3d3a50', '#dddbe6'),
  /** For a button that is only a place to press. */
  bare: { shape: {} },
  tab: tab(14),
  tabChosen: { shape: tab(14).pressed },
  footChosen: { shape: { fill: ['#8870dcb0', '#5840a860'], radius: 16, border: 2, borderColor: goldEdge } },
  close: {
    shape: disc(['#f08a76', '#b83a38'], '#ffe2a8'),
    pressed: disc(['#bd6454', '#8c2826'], '#d8b87c'),
    text: { size: 28, color: '#ffffff', bold: true, outline: '#5c1210' },
  },
  help: {
    shape: disc(['#79bdf8', '#3a70c4'], '#ffe2a8'),
    pressed: disc(['#5795cf', '#2a569c'], '#d8b87c'),
    text: { size: 26, color: '#ffffff', bold: true, outline: '#12285c' },
  },
  round: {
    shape: disc(['#6a58b8', '#3d3078'], '#d8b878'),
    pressed: disc(['#4c3e8c', '#2b2158'], '#a88a58'),
    text: { size: 28, color: colours.cream, bold: true, outline: '#1c1238' },
  },
  roundGold: {
    shape: disc(['#ffd968', '#d4862a'], '#fff0c0'),
    pressed: disc(['#d8a840', '#a8661a'], '#d8b87c'),
    text: { size: 28, color: '#ffffff', bold: true, outline: '#85480e' },
  },
  check: { shape: { fill: '#150e30', radius: 8, border: 2, borderColor: goldEdge } },
  /** One of several: the ring, and the dot in the chosen one. */
  radio: { shape: { fill: '#150e30', radius: round, border: 2, borderColor: goldEdge } },
  radioDot: { shape: { fill: ['#fff2a0', '#f0a020'], radius: round } },
  redPoint: { shape: { fill: ['#ea4438', '#bc140e'], radius: round, border: 2, borderColor: '#ffffff' } },
  badge: {
    shape: { fill: ['#cf4030', '#9a1d1a'], radius: 10, border: 1, borderColor: '#ffe2a8' },
    text: { size: 16, color: '#ffffff', bold: true },
  },
  track: { shape: { fill: '#120b2a', radius: 11, border: 2, borderColor: dimEdge } },
  bar: bar(['#ffe27a', '#e08a24']),
  barGreen: bar(['#a4f07a', '#3a9a44']),
  barRed: bar(['#ff8f78', '#c8302c']),
  barBlue: bar(['#86d0ff', '#2f74d0']),
  grip: {
    shape: disc(['#fff6dc', '#dcb878'], '#85480e'),
    text: { size: 24, color: '#3a1a04', bold: true, ground: '#eed8aa' },
  },
} satisfies Record<string, Skin>;

const slots = {
  slot: { shape: { fill: ['#2c2354', '#1c153a'], radius: 12, border: 2, borderColor: dimEdge } },
  /** Waits for something to be put in. */
  addSlot: form(forms.add, ['#ffe27a', '#d8902a'], 2),
  /** Around a picture that ends before its page does. */
  rim: { shape: { border: 4, borderColor: goldEdge } },
  selected: { shape: { radius: 14, border: 4, borderColor: ['#fffbd0', '#ffc23a'] } },
  limited: { shape: { radius: 13, border: 4, borderColor: ['#ffd0ff', '#b040ff'] } },
  /** Over icons that can't be used. */
  iconShade: { shape: { fill: '#0c062088', radius: 12 } },
  /** A portrait's ring. */
  ring: { shape: { radius: round, border: 4, borderColor: goldEdge } },
  portrait: { shape: { fill: ['#5c4ea0', '#2c2354'], radius: round, border: 3, borderColor: goldEdge } },
  ...Object.fromEntries(
    qualities.map((fill, i) => [`quality${i}`, box(fill, 12, { borderColor: [fill[0], fill[0]] })]),
  ),
} satisfies Record<string, Skin>;

const marks = {
  arrow: form(forms.arrowRight, goldEdge, 3),
  tick: form(forms.tick, ['#c8ff9a', '#3fb03c'], 3),
  cross: form(forms.cross, ['#ff9a8a', '#c8302c'], 3),
  plus: form(forms.plus, ['#d4ff9a', '#4fb03c'], 3),
  star: form(forms.star, ['#fff2a0', '#f0a020'], 3),
  lock: form(forms.lock, ['#fff0c0', '#b8863c'], 3),
  tip: form(forms.tip, ['#ffe27a', '#d8902a']),
  coin: form(forms.coin, ['#fff0a0', '#e0951c'], 3),
  gem: form(forms.gem, ['#b8f0ff', '#3a7ae0'], 3),
  clock: form(forms.clock, ['#e8e0ff', '#a89ad8']),
  person: form(forms.person, ['#a394dc', '#6a5ab0']),
  swords: form(forms.swords, ['#f4f0ff', '#a098c8'], 2),
  chest: form(forms.chest, ['#ffcf70', '#a8601c'], 3),
  light: form(forms.sun, ['#fffbd0', '#f0b020'], 3),
  dice: form(forms.dice, ['#fff6dc', '#dcb878'], 3),
  glow: form(forms.sun, ['#ffe98ad0', '#ff9a3ca0']),
  mote: { shape: { fill: '#fff6c8', radius: 100 } },
} satisfies Record<string, Skin>;

const texts = {
  text: text(20, colours.cream),
  small: text(18, colours.cream),
  soft: text(20, colours.soft),
  title: text(28, colours.gold, { bold: true, outline: '#3a2208' }),
  heading: text(22, colours.gold, { bold: true }),
  name: text(20, colours.cream, { bold: true, outline: '#1c1238' }),
  number: text(18, '#ffffff', { bold: true, outline: '#1c1238' }),
  /** Under the round icons of the main page. */
  iconName: text(16, '#ffffff', { bold: true, outline: '#1c1238' }),
  starText: text(18, '#ffe14a', { bold: true, outline: '#5a2c08' }),
  big: text(36, colours.gold, { bold: true, outline: '#5a2c08' }),
  good: text(20, colours.good),
  bad: text(20, colours.bad),
  gold: text(20, colours.gold),
  ink: text(20, colours.ink, { ground: colours.cream }),
  /** On buttons of any colour. */
  buttonText: { text: onButtons, inset: 8 },
  tabText: { ...text(20, colours.cream, { bold: true, outline: '#1c1238' }), inset: 8 },
} satisfies Record<string, Skin>;

export const theme: Readonly<Record<string, Skin>> = {
  ...surfaces,
  ...controls,
  ...slots,
  ...marks,
  ...texts,
};
