import { sameLong } from '../long';
import { random } from '../random';

/** Text functions that need no table. `StringUtils` holds them together with those that do. */

/** Put before a level number, in the player's language. */
export let LvStr = 'Lv.';
export function setLvStr(text: string): void {
  LvStr = text;
}
/** A level with a blank after its word, in every language: "Lv. 5". */
export const spacedLevel = (level: number): string => `${LvStr.trimEnd()} ${level}`;
/** Stands under a discount. */
export const offStr = 'OFF';

export function isEmpty(value: unknown): value is null | undefined | '' {
  return value === undefined || value === null || value === '';
}

/** The pieces between the separators. An empty or missing text has none. */
export function split(text: string | null | undefined, separator: string): string[] {
  return isEmpty(text) ? [] : String(text).split(separator);
}

export function startsWith(text: string | null | undefined, piece: string): boolean {
  return defString(text).startsWith(piece);
}

export function endsWith(text: string | null | undefined, piece: string): boolean {
  return defString(text).endsWith(piece);
}

/** The value of a JSON text, null for any other text. The caller names the type, which a text can't prove. */
export function parseJson<T = unknown>(text: string): T | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

export function defString(value: unknown, missing = ''): string {
  return value === undefined || value === null ? missing : String(value);
}

/** The number of a value; 0 for what is missing or no number. */
export function toNumber(value: unknown): number {
  return Number(value) || 0;
}

/** The numbers of "a,b,c". */
export function GetNumArray(text: string | null | undefined): number[] {
  return split(text, ',').map(toNumber);
}

/** Entries of a list text: "a,b;c,d" gives [[a, b], [c, d]]. Empty entries are passed over. */
export function numberPairs(text: string | null | undefined): number[][] {
  return split(text, ';')
    .filter(entry => entry !== '')
    .map(GetNumArray);
}

export function fillZero(value: number | string, width = 2): string {
  return String(value).padStart(width, '0');
}

export const toStringD = fillZero;

/** A value in hundredths of a per cent as per cents: 1250 gives "12.5". */
export function getDigits(value: unknown): string {
  return String(Math.round(toNumber(value)) / 100);
}

const SIZES = [1e3, 1e6, 1e9, 1e12] as const;
/** What stands behind a number of each of these sizes, in the player's language. */
let units: readonly string[] = ['K', 'M', 'B', 'T'];
export function setNumberUnits(words: readonly string[]): void {
  units = words;
}
/** Numbers of up to five digits are shown whole. */
const SHORT_FROM = 100_000;

/** A count, power or price in few characters: 1234567 gives "1.23M". What is cut off is never rounded up. */
export function shortNumberByUnit(value: number | bigint | string, shorten = true): string {
  const number = toNumber(value);
  if (!shorten || Math.abs(number) < SHORT_FROM) return String(number);
  const size = SIZES.findLastIndex(size => Math.abs(number) >= size);
  // divided once: 1.15 x 100 is 114.99999999999999
  return `${Math.trunc(number / (SIZES[size] / 100)) / 100}${units[size]}`;
}

/** "3/10", or only the count where the tables don't tell how many there can be. */
export const outOf = (count: unknown, most: number): string => (most > 0 ? `${count}/${most}` : `${count}`);

/** A whole number from low to high, both included. */
export function randomNum(low: number, high: number): number {
  return low + Math.floor(random() * (high - low + 1));
}

export const equalLong = sameLong;

/** A value whose tags are meant. Make one with `rich`. */
class Rich {
  constructor(private readonly markup: string) {}

  toString(): string {
    return this.markup;
  }
}

/** Lets a value keep its tags when it is put into a text. Never for what a player has written. */
export function rich(markup: unknown): Rich {
  return new Rich(defString(markup));
}

/**
 * Where a tag, an entity, an icon or an escaped line break could begin, and what parts a message from its icons. "[S12]"
 * and "< 5" can't become one.
 */
const MARKUP_START = /(?:\[(?!S?\d)|<(?![\d =])|&(?=[a-z#]\w*;)|\\(?=n)|#(?=#)|\|)(?!\u200b)/g;

/**
 * A value as it is put into a text: it reads the same in plain, bracket and angle markup, since a character without
 * width keeps every tag from opening.
 */
export function plain(value: unknown): string {
  return value instanceof Rich ? String(value) : defString(value).replace(MARKUP_START, '$&\u200b');
}

const FORMS = /\{(\d+)((?:\/[^/{}]+)+)\}/g;
/** Which form goes with a number. English has two of them, Russian three. */
const FORM_OF = { one: 0, few: 1, other: 1, many: 2, zero: 2, two: 1 } as const;
const rules = { 2: new Intl.PluralRules('en'), 3: new Intl.PluralRules('ru') };

/**
 * Writes words as they go with the numbers among the values: "{0} {0/star/stars}" gives "1 star", and
 * "{0} {0/звезда/звезды/звёзд}" gives "5 звёзд".
 */
export function inForms(template: string, values: readonly unknown[]): string {
  return template.replace(FORMS, (placeholder, index, listed: string) => {
    if (!(index in values)) return placeholder;
    const forms = listed.slice(1).split('/');
    const count = toNumber(String(values[index]).replace(/\[[^\]]*\]|<[^>]*>|[\s,]/g, ''));
    return forms[FORM_OF[rules[forms.length === 3 ? 3 : 2].select(count)]];
  });
}

/**
 * Fills "{0}", "{1}" and so on with the values of those numbers, given one by one or as one list. A list is all there is:
 * what it lacks reads "?". Values stay plain text unless they are `rich`. Words may follow the numbers, see `inForms`.
 */
export function warpWords(template: string, ...values: unknown[]): string {
  const list = Array.isArray(values[0]) ? values[0] : undefined;
  const filling = list ?? values;
  return inForms(defString(template), filling).replace(/\{(\d+)\}/g, (placeholder, index) =>
    index in filling ? plain(filling[index]) : list ? '?' : placeholder,
  );
}

export const warpWords2 = warpWords;
export const StringFormat = warpWords;

/** Spaces that rich text keeps as well. */
export function getSpaces(count: number): string {
  return ' '.repeat(Math.max(count, 0));
}

/** Chinese, Japanese and Korean characters with their punctuation and wide forms. */
const CJK =
  /[\u1100-\u11ff\u2e80-\u9fff\ua960-\ua97f\uac00-\ud7ff\uf900-\ufaff\ufe30-\ufe4f\uff00-\uffef]|[\u{20000}-\u{3ffff}]/u;

export function isCJK(character: string): boolean {
  return CJK.test(character);
}

/** The width of a name: 2 for each CJK character, 1 for any other. */
export function checkNameStrLength(name: string): number {
  return [...defString(name)].reduce((width, character) => width + (isCJK(character) ? 2 : 1), 0);
}

export const specailStrLenth = checkNameStrLength;

export function removeSpaceStr(text: string): string {
  return defString(text).replace(/\s/g, '');
}

/** A text as wide as so many CJK characters at most, which is twice as many others. What is cut ends in dots. */
export function substr(text: string, length: number): string {
  const room = 2 * length;
  if (checkNameStrLength(text) <= room) return text;
  let kept = '';
  for (const character of text) {
    if (checkNameStrLength(kept + character) >= room) break;
    kept += character;
  }
  return `${kept.trimEnd()}…`;
}

/** Server ids carry the group before the number that players know: 1000123 is server 123. */
const SERVERS_OF_A_GROUP = 100_000;

export function shortServerId(serverId: number | string): number {
  return toNumber(serverId) % SERVERS_OF_A_GROUP;
}

/** A server as players see it: "S123". */
export const serverLabel = (serverId: number | string): string => `S${shortServerId(serverId)}`;
