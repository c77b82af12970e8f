import { q_gift, q_item } from '../../src/data/config/itemTables';
import { q_item_desc } from '../../src/data/config/modeTextTables';
import type { Row } from '../../src/data/config/table';
import { rows } from './content';
import { itemKinds, USE_BUTTON } from './itemKinds';
import { ways } from './ways';

// Currencies are items with numbers below 0.
export const GOLD = -1;
export const DIAMONDS = -2;
export const EXPERIENCE = -4;
export const HONOUR = -6;
export const HERO_EXPERIENCE = -12;
export const FRIENDSHIP = -17;
export const BREAKTHROUGH_STONE = 1500450020;

interface Item {
  name: string;
  /** A thing that `sandbox/art/things` draws, with a colour if it wants one: "potion-blue". */
  icon: string;
  /** From 0 to 8. */
  quality: number;
  about: string;
  /** What it turns into when it is used: "item,count;item,count". */
  holds?: string;
  type?: number;
  /** The part of the body on which gear is worn. */
  part?: number;
  stars?: number;
  /** Where players find more of it. */
  ways?: readonly (keyof typeof ways)[];
  /** What few items have. */
  columns?: Partial<Row<typeof q_item>>;
}

const GIFT = 5;
const typeOf = ({ type, holds }: Item) => type ?? (holds ? GIFT : 0);

/** Adds items with all that belongs to them. */
export function items(added: Readonly<Record<number, Item>>): void {
  const all = Object.entries(added).map(([id, item]) => ({ id: Number(id), ...item, type: typeOf(item) }));
  rows(
    q_item,
    all.map(({ id, name, icon, quality, holds, type, part = 0, stars = 0, ways: places = [], columns }) => ({
      q_id: id,
      q_name: name,
      q_icon_id: icon,
      q_quality: quality,
      q_type: type,
      q_kind: part,
      q_star: stars,
      q_gift: holds ? id : 0,
      q_dropid: places.map(place => ways[place]).join(','),
      q_descid: id,
      q_use_descid: id,
      q_sell_price: id > 0 ? 100 * (quality + 1) : 0,
      q_manualsell: id > 0 ? 1 : 0,
      ...columns,
    })),
  );
  rows(
    q_item_desc,
    all.map(({ id, about, type }) => ({
      q_id: id,
      q_desc: about,
      q_use_desc: (itemKinds[type] ?? itemKinds[0])[1],
    })),
  );
  rows(
    q_gift,
    all.flatMap(({ id, holds }) => (holds ? [{ q_id: id, q_gift_data: holds }] : [])),
  );
}

/** Stands for any item that the table lacks. */
const UNKNOWN = -99;

items({
  [UNKNOWN]: { name: '', icon: '', quality: 0, about: '' },
  [GOLD]: {
    name: 'Gold',
    icon: 'coin',
    quality: 2,
    about: 'Round, shiny and soon spent.',
    ways: ['campaign', 'tasks'],
  },
  [DIAMONDS]: {
    name: 'Diamonds',
    icon: 'diamond',
    quality: 5,
    about: 'Gods like them, and so do shops.',
    ways: ['diamonds', 'gifts'],
  },
  [EXPERIENCE]: {
    name: 'Experience',
    icon: 'star',
    quality: 2,
    about: 'What is left when everything has gone wrong.',
    ways: ['campaign', 'tasks'],
  },
  [-5]: { name: 'Wraith stones', icon: 'rune-violet', quality: 3, about: 'They hum at night.' },
  [HONOUR]: { name: 'Honour', icon: 'cup', quality: 4, about: 'Won in the arena.' },
  [-7]: { name: 'Merit', icon: 'flag', quality: 4, about: 'For deeds that somebody saw.' },
  [-8]: {
    name: 'Abyss hearts',
    icon: 'heart-violet',
    quality: 4,
    about: 'Warm, although they come from far below.',
  },
  [-9]: { name: 'Guild merit', icon: 'flag-green', quality: 3, about: 'Thanks from your guild.' },
  [HERO_EXPERIENCE]: {
    name: 'Hero experience',
    icon: 'crystal',
    quality: 3,
    about: 'Heroes grow with it.',
    ways: ['campaign'],
  },
  [FRIENDSHIP]: { name: 'Friendship', icon: 'heart', quality: 3, about: 'Grows when it is given away.' },
  [-22]: { name: 'Element crystals', icon: 'gem-teal', quality: 4, about: 'A bit of every weather.' },

  [BREAKTHROUGH_STONE]: {
    name: 'Rising stone',
    icon: 'ore',
    quality: 3,
    about: 'Harder than a wall, which is the point.',
    ways: ['shop', 'campaign', 'tasks'],
  },
  1500450090: {
    name: 'Speaking horn',
    icon: 'horn',
    quality: 4,
    about: 'Says it once, and everybody hears it.',
    columns: { q_useButton: USE_BUTTON, q_useways: 'usehorn' },
    ways: ['shop'],
  },
  1500450201: {
    name: 'Altar bead',
    icon: 'gem-blue',
    quality: 3,
    about: 'Roll it over the altar and see who comes.',
    ways: ['shop', 'tasks', 'gifts'],
  },
  1500450202: {
    name: 'Golden altar bead',
    icon: 'gem-gold',
    quality: 5,
    about: 'Somebody great is listening.',
    ways: ['shop', 'gifts'],
  },
  1500460001: {
    name: 'Honey bread',
    icon: 'bread',
    quality: 2,
    about: 'Still warm.',
    ways: ['shop', 'campaign'],
  },
  1500460002: { name: 'Old map', icon: 'map', quality: 3, about: 'The cross is probably a coffee stain.' },
  1500460003: { name: 'Moon feather', icon: 'feather', quality: 4, about: 'Falls upwards at full moon.' },
  1500460004: {
    name: 'Giant mushroom',
    icon: 'mushroom',
    quality: 1,
    about: 'The goblins say that it is a house.',
    ways: ['campaign'],
  },
  1500500170: {
    name: 'Hot soup',
    icon: 'potion-orange',
    quality: 3,
    about: 'Puts anybody back on their feet.',
  },
  1500500180: {
    name: 'Name tag',
    icon: 'ticket',
    quality: 4,
    about: 'For a fresh start under a new name.',
    columns: { q_useButton: USE_BUTTON, q_useways: 'rolerename' },
  },

  1500470001: {
    name: 'Wooden chest',
    icon: 'chest',
    quality: 2,
    about: 'Something rattles inside.',
    holds: '-1,5000;1500450020,5',
  },
  1500470002: {
    name: 'Birthday parcel',
    icon: 'gift',
    quality: 4,
    about: "It is always somebody's birthday.",
    holds: '-2,100;1500450201,2;1500460001,3',
  },
});
