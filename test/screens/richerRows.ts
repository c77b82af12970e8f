import { resetTables } from '../../src/data/config/table';
import { loadedTables } from '../../src/framework/loadedTables';
import { clamp } from '../../src/platform/clamp';
import { longNames } from './meaning';

/*
 * The tables of a server that is more generous, and says more about it: whatever raises attributes raises more of them,
 * what is rewarded brings more things, descriptions are twice as long, and what screens say is half as long again. What
 * is paid stays.
 */

const FEWEST = 4;
const MOST = 8;

const ATTRIBUTES = [10, 2, 12, 110, 114, 102, 122, 124];
const GOODS = [
  -2, 1500450020, -1, 1500450202, 1500610001, -12, 1500630014, 1500450201, 1500500161, 1500610002, -6,
];

const PAIRS = /^-?\d+,\d+(;-?\d+,\d+)*$/;
const ATTRIBUTE_COLUMNS = /at+r|property|affix$/i;
const PAID =
  /cost|consume|price|refin|charging|advance|synth|upgra|compose|material|reset|_dec$|unlock|trans|buy|fresh|bets/i;
const DESCRIPTIONS = /desc|des\d?$|describe|desp|definition|content|talk|tips|comment/i;
/** What screens say stands in a column of this name. Words on buttons are few: those stay, and so do lists. */
const SAID = 'q_text';
const SAYING = /^[^|#@_]+$/;
const FEWEST_WORDS = 5;
const VALUE_OR_TAG = /[{}<>[\]]/;
/** Several words, without places for values and without signs that part a list. */
const SENTENCE = /^[^{}|#@_]+\s[^{}|#@_]+\s[^{}|#@_]+$/;

/** From now on the tables are read so. Those that have been read already must be opened again. */
export function enrichTables(): void {
  const { take } = loadedTables;
  loadedTables.take = name => {
    const table = take.call(loadedTables, name);
    return table && { keys: table.keys, row: key => enriched(table.row(key)) };
  };
  resetTables();
}

const enriched = (row: object) =>
  Object.fromEntries(
    Object.entries(row).map(([column, cell]) => [
      column,
      typeof cell === 'string' ? richer(column, cell) : cell,
    ]),
  );

function richer(column: string, cell: string): string {
  if (PAIRS.test(cell) && !PAID.test(column)) {
    if (ATTRIBUTE_COLUMNS.test(column)) return withMore(cell, ATTRIBUTES);
    if (cell.split(';').every(isThing)) return withMore(cell, GOODS);
  }
  if (DESCRIPTIONS.test(column) && SENTENCE.test(cell)) return lengthened(cell, cell);
  const words = column === SAID && SAYING.test(cell) ? cell.split(' ') : [];
  if (words.length < FEWEST_WORDS) return cell;
  const plain = words.filter(word => !VALUE_OR_TAG.test(word));
  return lengthened(cell, plain.slice(0, words.length / 2).join(' '));
}

function lengthened(text: string, more: string): string {
  const long = `${text} ${more}`;
  longNames.set(text, long);
  return long;
}

/** Money has a negative number, and an item a long one. */
const isThing = (pair: string) => /^(-|\d{9})/.test(pair);

function withMore(cell: string, ids: readonly number[]): string {
  const pairs = cell.split(';');
  const [, amount] = pairs[0].split(',');
  const others = ids.filter(id => !pairs.some(pair => pair.startsWith(`${id},`)));
  const missing = clamp(2 * pairs.length, FEWEST, MOST) - pairs.length;
  return [...pairs, ...others.slice(0, missing).map(id => `${id},${amount}`)].join(';');
}
