import { q_god_debris } from '../../src/data/config/godLookTables';
import { q_godequip } from '../../src/data/config/gods/godEquipTables';
import { rows } from './content';
import { elements, heroes } from './heroes';
import { items } from './items';

// What heroes wear, and the pieces from which they are made whole.

const GEAR = 17;
const HERO_PIECES = 15;

/** The five parts of gear: what each is called, and what it looks like. */
const parts = [
  ['Sword', 'sword'],
  ['Helmet', 'helmet'],
  ['Armour', 'armor'],
  ['Boots', 'boots'],
  ['Amulet', 'amulet'],
] as const;
const makes = [
  ['Tin', 'silver', 'It keeps the rain off.'],
  ['Forest', 'green', 'It smells of pine needles.'],
  ['River', 'blue', 'It is never quite dry.'],
  ['Thunder', 'violet', 'It crackles when somebody lies.'],
  ['Sunrise', 'gold', 'It wakes before you do.'],
] as const;

/** Gear by its part, from 1 to 5, and its make, from 1 to 5. */
export const gearId = (part: number, make: number) => 1500600000 + part * 100 + make;
const allGear = parts.flatMap(([name, icon], part) =>
  makes.map(([make, color, about], i) => ({
    id: gearId(part + 1, i + 1),
    grade: 100 * (i + 1) ** 2,
    item: {
      name: `${make} ${name}`,
      icon: `${icon}-${color}`,
      quality: i + 1,
      about,
      type: GEAR,
      part: part + 1,
    },
  })),
);
items(Object.fromEntries(allGear.map(({ id, item }) => [id, item])));
rows(
  q_godequip,
  allGear.map(({ id, grade }) => ({ q_Id: id, q_grade: grade })),
);

/** So many pieces make a hero. */
const PIECES = 30;

/** The pieces of a hero. */
export const piecesOf = (hero: number) => 1500700000 + hero;
/** The hero whose pieces they are. */
export const heroOf = (pieces: number) => pieces - piecesOf(0);
items(
  Object.fromEntries(
    heroes.map(({ id, name, face, stars, story }) => [
      piecesOf(id),
      {
        name: `Pieces of ${name}`,
        icon: face,
        quality: stars,
        about: story,
        type: HERO_PIECES,
      },
    ]),
  ),
);
rows(
  q_god_debris,
  heroes.map(({ id, element, stars }) => ({
    q_id: piecesOf(id),
    q_troopId: elements[element],
    q_quality: stars,
    q_needDebrisNum: PIECES,
  })),
);
