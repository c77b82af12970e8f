import { Table } from '../src/data/config/table';
import { isRareAffix, rareEnchantment, rareSkill } from '../src/data/gods/precious';

/*
 * What a player has, in whatever part of his record it stands: the bag, a hero, his gear, a result that waits to be saved. A
 * thing is known by its number, under which a table says of what quality it is. So no list of kinds is needed, and what only
 * moves from one part to another is still there.
 */

/** How many he has of each thing and currency, by its number. */
type Belongings = ReadonlyMap<number, number>;

/** Smaller numbers are levels, places and counts. Those of currencies are below 0. */
const FIRST_ID = 1000;
/** Items have numbers above this. Lists of smaller ones only note something, such as what is for sale. */
const FIRST_ITEM = 1_000_000;
/** What a player can have is of some quality, or prized. The stages and enemies of a mode aren't. */
const QUALITY = /^q_(init)?quality$|^q_is_confirm$/i;

const modules = import.meta.glob<object>(['../src/data/config/**/*.ts', '!**/*.test.ts'], { eager: true });
const tables = Object.values(modules)
  .flatMap(module => Object.values(module))
  .filter(one => one instanceof Table && Object.keys(one.columns).some(column => QUALITY.test(column)));

/** What its tables say of it, in the columns of such names. */
const written = (id: number, columns: RegExp): string[] =>
  tables
    .flatMap(table => Object.entries(table.get(id) ?? {}))
    .flatMap(([column, cell]) => (cell && columns.test(column) ? [String(cell)] : []));

export const namesOf = (id: number): string[] => written(id, /name$/i);
export const picturesOf = (id: number): string[] => written(id, /icon/i);

/** Whether the player is to be asked before it goes: its picture stands on windows that only show what he has. */
export const isPrecious = (id: number): boolean =>
  isRareAffix(id) || rareSkill(id).length > 0 || rareEnchantment(id).length > 0;

const known = new Map<number, boolean>();
function isThing(id: number): boolean {
  if (id < FIRST_ID) return false;
  const is = known.get(id) ?? (namesOf(id).length > 0 || isPrecious(id));
  known.set(id, is);
  return is;
}

/** What is in the first record and no longer in the second, and how much of each. */
export function lossesBetween(before: string, after: string): Belongings {
  const left = belongingsIn(after);
  const had = belongingsIn(before);
  const more = (id: number) => (left.get(id) ?? 0) - (had.get(id) ?? 0);
  // What has reached its next level isn't lost.
  const hasRisen = (id: number) => written(id, /^q_nextId$/).some(next => more(Number(next)) > 0);
  return new Map(
    [...had.keys()].filter(id => more(id) < 0 && !hasRisen(id)).map(id => [id, -more(id)] as const),
  );
}

/** A level of a tower, reached or passed, may have the number of a thing. */
interface Part {
  count?: number;
  level?: number;
  passed?: number;
}

/**
 * Reads a record as it is written down. It names a thing by a value, with a `count` beside it, or counts it under its
 * number, as it does with currencies.
 */
function belongingsIn(record: string): Belongings {
  const found = new Map<number, number>();
  const add = (id: number, count: number) => found.set(id, (found.get(id) ?? 0) + count);
  const gather = (part: object) => {
    const { count = 1, level, passed, ...named } = part as Part;
    for (const [key, value] of Object.entries(Array.isArray(part) ? part : named)) {
      const id = Number(key);
      if (value && typeof value === 'object') gather(value);
      else if (typeof value !== 'number') continue;
      else if (id < 0) add(id, value);
      else if (isThing(value) && (value > FIRST_ITEM || !Array.isArray(part))) add(value, count);
      else if (isThing(id)) add(id, value);
    }
  };
  gather(JSON.parse(record));
  return found;
}
