/*
 * Holds the look of every land: its colours, the cover that shapes its floor, the marks on that
 * floor and the parts that each kind of thing is built from. Where things stand is settled in the
 * layout and the court; a land only decides what a spot turns into, or that it stays empty. The
 * table is built once on loading, by calling the makers of things, and is read by name from then
 * on. The ground painter takes the colours and covers, while the map files turn the parts into
 * meshes and use place, things and isCourt to choose what stands.
 */
import type { Part } from '../shapes';
import * as floors from './floors';
import type { Kind } from './layout';
import * as a from './things';

/**
 * The ground is mixed from the first towards the second in steps of a sixth, so these are the two
 * ends of one run and not two separate coats.
 */
type Shades = readonly [dark: string, light: string];

/** How a map looks. */
export interface Land {
  /**
   * The mix follows a square root, so the upper colour comes in fast: row 16 of 64 is already half
   * of each.
   */
  sky: readonly [horizon: string, above: string];
  /** The ground around the place. */
  wilds: Shades;
  /** Where troops meet: its shape, its ground, and what is drawn on that. */
  place: floors.Cover;
  /**
   * Mixed with the same tone as the wilds at that point, so the brushed patches run on across the
   * edge of the place.
   */
  floor: Shades;
  /**
   * The shape gives the strength of the colour at a point: a joint of slabs reaches 0.8, which
   * leaves a fifth of the floor's own colour. It is not asked where place is 0, so marks cannot
   * spill onto the wilds.
   */
  marks: readonly [shape: floors.Cover, color: string];
  /**
   * A shadow pulls the ground at most halfway towards this colour. It need not be darker than the
   * ground: in stars it is lighter than the wilds, so things there stand in a glow.
   */
  shade: string;
  /** What it has no shape for is left away. */
  things: Partial<Record<Kind, readonly Part[]>>;
  /** It has a wall around the place. */
  isCourt?: boolean;
}

/**
 * Stands outside the table because ruins is spread from it. The things have to be spread once more
 * there, or the wall would replace all the others. A change here therefore shows in both lands.
 */
const meadow: Land = {
  sky: ['#e4f4ff', '#5aa8f0'],
  wilds: ['#7cc257', '#98d766'],
  place: floors.clearing,
  floor: ['#e3c68c', '#f2dda9'],
  marks: [floors.cobbles, '#f3e6cb'],
  shade: '#3f6a58',
  things: {
    broadTree: a.tree('#6cb84f', '#95d662'),
    rareTree: a.tree('#f79ab8', '#ffc2d4'),
    slimTree: a.pine('#4c9c64'),
    bush: a.bush('#7cc456', '#8fd162', '#ff7a6a'),
    stone: a.stone('#b9b3c6'),
    pillar: a.pillar('#e8dfd0', '#d9cfc0', '#7cc456'),
    tuft: a.grass('#8fd45c'),
    speck: a.flowers('#fff4d8', '#ffb0c8', '#ffe06a'),
  },
};

/**
 * The check against Land keeps the keys as exact names, which LandName is drawn from. A kind that
 * is left out gets no mesh and its spots stay bare, as with the bush in sea. Only a court lays out
 * walls, so a wall shape needs isCourt beside it to be seen.
 */
const table = {
  meadow,
  wood: {
    sky: ['#cdeedd', '#3f8f8a'],
    wilds: ['#3d8a5c', '#57a868'],
    place: floors.clearing,
    floor: ['#a58a5e', '#bfa674'],
    marks: [floors.patches, '#7fae5e'],
    shade: '#1f4448',
    things: {
      broadTree: a.tree('#3a8a5a', '#58ac66', '#7a5240'),
      rareTree: a.toadstool('#e2574a', 3.6),
      slimTree: a.pine('#2f7a5c'),
      bush: a.bush('#3f9460', '#58ac66', '#8fb8ff'),
      stone: a.stone('#8fa39c'),
      pillar: a.toadstool('#f0a03c', 2.4),
      tuft: a.grass('#6cbc6a'),
      speck: a.toadstool('#e2574a', 0.7),
    },
  },
  sands: {
    sky: ['#fff0cc', '#62b4e8'],
    wilds: ['#e2a857', '#f0c474'],
    place: floors.clearing,
    floor: ['#f0d08e', '#f9e2ac'],
    marks: [floors.ripples, '#d9a45c'],
    shade: '#a2603c',
    things: {
      broadTree: a.palm('#62b04e'),
      rareTree: a.stone('#d98c56', 2.4),
      slimTree: a.cactus('#5aa864'),
      bush: a.cactus('#6cb868', 0.45),
      stone: a.stone('#d98c56'),
      pillar: a.pillar('#f2d49c', '#4fae9f'),
      tuft: a.grass('#c2a84e'),
      speck: a.stone('#c98a58', 0.3),
    },
  },
  frost: {
    sky: ['#f4f0ff', '#86aef0'],
    wilds: ['#d5e2f6', '#f4f8ff'],
    place: floors.clearing,
    floor: ['#9cc6ea', '#b8dcf6'],
    marks: [floors.cracks, '#f0faff'],
    shade: '#7c8cc8',
    things: {
      broadTree: a.pine('#5f9ca8', '#eef6ff'),
      rareTree: a.spires('#a8dcff', 8, 0.4),
      slimTree: a.pine('#4c8c94', '#d5e8f6'),
      bush: a.bush('#eef6ff', '#ffffff', '#ff7a8a'),
      stone: a.stone('#9ca8c8'),
      pillar: a.spires('#a8dcff', 5.5, 0.4),
      tuft: a.stone('#ffffff', 0.35),
      speck: a.spires('#ffc2e0', 1.4, 0.5),
    },
  },
  twilight: {
    sky: ['#ffb8a8', '#4a3a98'],
    wilds: ['#6f549e', '#8e6ab4'],
    place: floors.clearing,
    floor: ['#b48cb8', '#c9a2c6'],
    marks: [floors.cobbles, '#e6c6dc'],
    shade: '#35265e',
    things: {
      broadTree: a.tree('#d06aa8', '#f0a0d0', '#5e4060'),
      rareTree: a.tree('#ffc2d4', '#fff0f4', '#5e4060'),
      slimTree: a.pine('#5a56a8'),
      bush: a.bush('#a860b0', '#c47cc4', '#ffe08a'),
      stone: a.stone('#8c84b0'),
      pillar: a.brazier('#d9c8e8', '#ffd27a'),
      tuft: a.grass('#b08ad8'),
      speck: a.flowers('#9fe8ff', '#ffb0e0', '#fff4d8'),
    },
  },
  arena: {
    sky: ['#ffeed0', '#5aa0e8'],
    wilds: ['#b09a8c', '#c6b2a0'],
    place: floors.oval,
    floor: ['#e6b877', '#f2cf94'],
    marks: [floors.sunRings, '#c4583f'],
    shade: '#6a4a58',
    things: {
      broadTree: a.tent('#fff1d0', '#e2574a'),
      rareTree: a.tent('#fff1d0', '#5b7fd6'),
      slimTree: a.banner('#e2574a'),
      bush: a.barrel(),
      stone: a.banner('#5b7fd6'),
      pillar: a.brazier('#e8dfd0', '#ff9a3c'),
      speck: a.stone('#a08c84', 0.3),
    },
  },
  tower: {
    sky: ['#ffffff', '#6ab0f6'],
    wilds: ['#8ec2f4', '#d4eaff'],
    place: floors.oval,
    floor: ['#c9c2dc', '#ddd6e8'],
    marks: [floors.roundSlabs, '#857aae'],
    shade: '#86a8e6',
    things: {
      broadTree: a.cloud('#ffffff', 3.4),
      rareTree: a.cloud('#ffe8f0', 3.4),
      slimTree: a.pillar('#f4f0ff', '#f0c860'),
      bush: a.cloud('#ffffff', 1.6),
      stone: a.cloud('#ffffff', 2),
      pillar: a.pillar('#f4f0ff', '#f0c860'),
      speck: a.cloud('#ffffff', 0.8),
    },
  },
  lair: {
    sky: ['#ff9a52', '#3a1838'],
    wilds: ['#3e2a3e', '#583848'],
    place: floors.clearing,
    floor: ['#6a4c58', '#82606a'],
    marks: [floors.cracks, '#ff9440'],
    shade: '#1e1228',
    things: {
      broadTree: a.spires('#5e4458', 10),
      rareTree: a.spires('#ff7a3c', 7, 0.7),
      slimTree: a.spires('#4a3450', 7),
      bush: a.stone('#5e4458', 0.9),
      stone: a.spires('#e8dcc4', 4),
      pillar: a.brazier('#4a3450', '#ff8a3c'),
      tuft: a.stone('#6e5060', 0.3),
      speck: a.spires('#ff8a3c', 1.3, 0.8),
    },
  },
  sea: {
    sky: ['#e8faff', '#48a4ec'],
    wilds: ['#2f9ad0', '#56c0e2'],
    place: floors.oval,
    floor: ['#cf9c62', '#dfb076'],
    marks: [floors.planks, '#7c5038'],
    shade: '#22689e',
    things: {
      rareTree: [...a.stone('#f2dda9', 1.8), ...a.palm('#56b45a')],
      slimTree: a.stone('#7c8aa8', 1.3),
      stone: a.barrel(),
      pillar: a.banner('#fff1d0'),
      tuft: a.foam(),
    },
  },
  stars: {
    sky: ['#6a56c8', '#120c38'],
    wilds: ['#191447', '#2e2470'],
    place: floors.oval,
    floor: ['#3c409a', '#4c52b0'],
    marks: [floors.starChart, '#ffe6a0'],
    shade: '#5a48c0',
    things: {
      broadTree: a.spires('#8a7cf0', 8, 0.5),
      rareTree: a.spires('#7fe0f0', 8, 0.6),
      stone: a.spires('#7fe0f0', 4, 0.6),
      pillar: a.brazier('#b8b0f0', '#9fe8ff'),
      bush: a.spires('#c49cff', 2.2, 0.6),
      tuft: a.spark('#ffffff'),
      speck: a.spark('#ffe08a'),
    },
  },
  ruins: {
    ...meadow,
    isCourt: true,
    things: { ...meadow.things, wall: a.wall('#b9b0c4', '#d9cfc0', '#cbc2c6', '#7cc456') },
  },
  dungeon: {
    sky: ['#38305a', '#120c24'],
    wilds: ['#221c38', '#30284a'],
    place: floors.walled,
    floor: ['#68688e', '#7c7aa0'],
    marks: [floors.slabs, '#38345a'],
    shade: '#161028',
    isCourt: true,
    things: {
      broadTree: a.spires('#484068', 9),
      rareTree: a.spires('#62d8c8', 6, 0.6),
      slimTree: a.spires('#3c3458', 6),
      bush: a.stone('#484068', 0.9),
      pillar: a.brazier('#7c7aa0', '#ffa64a'),
      wall: a.wall('#565078', '#7c7aa0', '#6c688e', '#4f9a8a'),
      speck: a.toadstool('#62d8c8', 0.7),
    },
  },
} satisfies Record<string, Land>;

/**
 * A new entry in the table is enough to add a land. The key also ends up in the file names, so sea
 * gives map_sea.ls, and renaming a key renames the files.
 */
export type LandName = keyof typeof table;
/**
 * The wider type lets a reader ask any land for isCourt or for any kind, though wood, for one, has
 * neither isCourt nor a wall.
 */
export const lands: Readonly<Record<LandName, Land>> = table;
/**
 * Object.keys promises no more than strings, hence the cast. The order is that of the table.
 */
export const landNames = Object.keys(table) as LandName[];

/** The name that the files of a land's map bear. */
export const modelOf = (land: LandName): string => `map_${land}`;
