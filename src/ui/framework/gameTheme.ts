import type { Skin } from '../../platform/kit/skins';
import { gameForms } from './gameForms';
import { colours, disc, form, goldEdge, round, theme } from './theme';

const surfaces = {
  /** Around the screen when the own team is in danger. */
  redEdge: { shape: { border: 14, borderColor: '#ff303070' } },
  black: { shape: { fill: '#000000' } },
  /** Under things that stand on the ground. */
  groundShadow: { shape: { fill: '#0804145c', oval: true } },
  /** Darkens the upper edge of a scene, so that the header can be read. */
  headShade: { shape: { fill: ['#140d2e90', '#140d2e00'] } },
  /** Behind the main page's header, and where that ends. */
  headCap: { shape: { fill: '#140d2ef4' } },
  headFade: { shape: { fill: ['#140d2ef4', '#140d2e00'] } },
  /** A red gift packet. */
  packet: {
    shape: { fill: ['#c83a40', '#8e1c2c'], radius: 16, border: 3, borderColor: goldEdge, shadow: 5 },
  },
  // The capsule machine.
  machine: {
    shape: { fill: ['#e0484c', '#8e1c34'], radius: 34, border: 4, borderColor: '#5c1224', gloss: '#ffb0a0' },
  },
  machineGold: {
    shape: {
      fill: ['#ffe08a', '#c47a26'],
      radius: 17,
      border: 3,
      borderColor: '#6e3a10',
      gloss: '#fff6d0',
      shadow: 4,
    },
  },
  machineGlass: {
    shape: { fill: ['#8fc8ff70', '#5a4cb8a0'], radius: 190, border: 7, borderColor: ['#e8f6ff', '#8fb4e8'] },
  },
  machineShine: { shape: { fill: ['#ffffff70', '#ffffff10'], oval: true } },
  machineHole: { shape: { fill: ['#1a0c20', '#4a1830'], radius: 30, border: 5, borderColor: goldEdge } },
  /** The bands between which a devil comes. */
  omen: { shape: { fill: ['#7a2036', '#4c1230'] } },
  sea: { shape: { fill: ['#2f6f9c', '#1c4a78'] } },
  sand: { shape: { fill: '#e0b875' } },
  joystick: { shape: { fill: '#140d2e70', radius: round, border: 3, borderColor: '#ffe6a380' } },
  // The road of the run, in turns, and its gates.
  runRoad: { shape: { fill: '#b89a78' } },
  runRoad2: { shape: { fill: '#a88a68' } },
  gateGood: { shape: { fill: ['#6ac0ffb0', '#2f74d070'], radius: 12, border: 4, borderColor: '#d4ecff' } },
  gateBad: { shape: { fill: ['#ff8f78b0', '#c8302c70'], radius: 12, border: 4, borderColor: '#ffd9cc' } },
  // Behind the first three places of a ranking.
  place1: { shape: disc(['#ffe27a', '#c8741c'], '#fff0c0') },
  place2: { shape: disc(['#e4e8f8', '#7f86ac'], '#ffffff') },
  place3: { shape: disc(['#f0a878', '#9c4f28'], '#ffdcc0') },
} satisfies Record<string, Skin>;

const marks = {
  arrowLeft: form(gameForms.arrowLeft, goldEdge, 3),
  arrowUp: form(gameForms.arrowUp, ['#c8ff9a', '#3fa03c'], 3),
  arrowDown: form(gameForms.arrowDown, goldEdge, 3),
  starEmpty: form(gameForms.star, '#1c143c', 2),
  /** By the grade of an arm's enchantment. */
  enchanted4: form(gameForms.sparkle, ['#ffffff', '#2f9bff'], 3),
  enchanted5: form(gameForms.sparkle, ['#ffffff', '#ffa018'], 3),
  enchanted6: form(gameForms.sparkle, ['#ffffff', '#ff3048'], 3),
  /** In the corner of a prize: gold would be lost on the golden ones. */
  padlock: form(gameForms.lock, ['#ffffff', '#cfc6ec'], 2),
  friend: form(gameForms.person, ['#fff6dc', '#e8c890'], 3),
  crown: form(gameForms.crown, ['#fff2a0', '#e09a20'], 3),
  cup: form(gameForms.cup, ['#fff2a0', '#e09a20'], 3),
  shield: form(gameForms.shield, ['#9ac4ff', '#3a64b8'], 3),
  /** Marks what is in use, where grey would read as crossed out. */
  swordsGold: form(gameForms.swords, ['#fffbd0', '#f0a020'], 2),
  gift: form(gameForms.gift, ['#ff9a8a', '#c83a5c'], 3),
  flag: form(gameForms.flag, ['#ff8f78', '#b82c3c'], 3),
  heart: form(gameForms.heart, ['#ff9ab0', '#d8304c'], 3),
  mail: form(gameForms.mail, ['#fff6dc', '#d8b87c'], 3),
  magnifier: form(gameForms.magnifier, ['#f4f0ff', '#a098c8']),
  hammer: form(gameForms.hammer, ['#f4e0b0', '#a87838'], 3),
  refresh: form(gameForms.refresh, ['#d4ff9a', '#4fb03c']),
  water: form(gameForms.drop, ['#a8e4ff', '#2c7ae0'], 3),
  fire: form(gameForms.flame, ['#ffd070', '#e0401c'], 3),
  wood: form(gameForms.leaf, ['#c8f08a', '#3a9a3c'], 3),
  dark: form(gameForms.moon, ['#d4a8ff', '#6a34b8'], 3),
  /** Explains something at a tap. */
  question: form(gameForms.question, ['#bfe0ff', '#5a90e0']),
  /** In the place of what nobody knows. */
  unknown: form(gameForms.questionMark, ['#fff2a0', '#e09a20'], 3),
  back: form(gameForms.back, colours.cream),
  /** Folds a column of icons. */
  arrowFold: form(gameForms.arrowUp, goldEdge, 3),
  swordsDark: form(gameForms.swords, '#7a3d06'),
  castleLight: form(gameForms.castle, colours.cream),
  chat: form(gameForms.chat, ['#fff6dc', '#e8c890'], 3),
  horn: form(gameForms.horn, ['#ffe9a8', '#d8902a'], 3),
  skip: form(gameForms.skip, colours.cream),
  skull: form(gameForms.skull, ['#f4f0ff', '#a098c8'], 2),
  hand: form(gameForms.hand, ['#fff6dc', '#e8c890'], 3),
  castle: form(gameForms.castle, ['#d8cdf4', '#7a6cb8'], 3),
  egg: form(gameForms.egg, ['#ffe9a8', '#e0605a'], 3),
  dragonShadow: form(gameForms.dragon, '#08041480'),
  needle: form(gameForms.needle, ['#fff6dc', '#d8304c'], 3),
} satisfies Record<string, Skin>;

/** The whole look of the game: with the surfaces and marks that no screen shows before the login, so that it waits for none. */
export const gameTheme: Readonly<Record<string, Skin>> = { ...theme, ...surfaces, ...marks };
