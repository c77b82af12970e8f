import { textSettings } from './measure';

/** Marks, joiners and half characters: what never starts a character of its own. */
const follower = /^(?:\p{M}|\p{Emoji_Modifier}|\u200d|\u0e33|\u0eb3|[\udc00-\udfff])/u;
const joiner = 0x200d;

/** Where the character ends that starts at `from`: letters keep their accents, emojis their parts. */
export function characterEnd(text: string, from: number): number {
  let end = from + 1;
  while (end < text.length && !startsCharacter(text, end)) end++;
  return end;
}

/** Where the character starts that a place lies in. */
export function characterStart(text: string, at: number): number {
  let start = at;
  while (start > 0 && start < text.length && !startsCharacter(text, start)) start--;
  return start;
}

/** The place `count` places after `from`, moved on to the end of a character. */
export function skipCharacters(text: string, from: number, count: number): number {
  return from + count >= text.length ? text.length : characterEnd(text, from + count - 1);
}

function startsCharacter(text: string, at: number): boolean {
  if (text.charCodeAt(at - 1) === joiner) return false;
  if (text.charCodeAt(at) < 0x300) return true;
  const high = text.charCodeAt(at - 1);
  const insidePair = high >= 0xd800 && high < 0xdc00;
  return !insidePair && !follower.test(String.fromCodePoint(text.codePointAt(at)!));
}

/** None of them may open a tag. */
const NARROW: Readonly<Record<string, string>> = {
  '（': ' (',
  '）': ')',
  '【': ' (',
  '】': ')',
  '：': ': ',
  '，': ', ',
  '、': ', ',
  '！': '!',
  '？': '?',
  '～': '~',
};

/** The point of a share or a shortened number, such as "22.5%" or "1.23к". Dates, versions and prices have no such one. */
const DECIMAL_POINT = /(?<![\d.])(\d+)\.(?=\d+\u00a0?[%\p{L}])/gu;
export const withDecimalCommas = (text: string): string => text.replace(DECIMAL_POINT, '$1,');

/** A plain number as the player's language writes it. Fields see to shares and shortened numbers by themselves. */
export const decimal = (value: number | string): string =>
  String(value).replace('.', textSettings.hasDecimalComma ? ',' : '.');

const SPACE = '(?: |&nbsp;)';
const TAGS = '(?:<[^<>]*>|\\[[^[\\]]*\\])*';
/** Before a dash, or between a number and a word of up to three letters, each of which may be coloured. Not inside a tag. */
const INNER_SPACE = new RegExp(
  `${SPACE}(?:(?=—)|(?=${TAGS}\\p{L}{1,3}(?![\\p{L}\\d]))(?<=\\d${TAGS}${SPACE}))(?![^<>[\\]]*[>\\]])`,
  'gu',
);
/** No line ends between a number and its unit, and none begins with a dash. */
export const withWholeAmounts = (text: string): string => text.replace(INNER_SPACE, '\u00a0');

/** A bracket right behind a word or a number, with a count in it, which may be coloured. */
const TIGHT_BRACKET = /([\p{L}\d%])\((?=[ \d+[<])/gu;

/**
 * Screens join texts with full-width punctuation, which the fonts of other scripts lack, and counts in brackets without
 * the space that those scripts need.
 */
export const withNarrowPunctuation = (text: string): string =>
  text
    .replace(/ ?[（【]|[：，、] ?|[）】！？～]/g, found => NARROW[found.trim()])
    .replace(TIGHT_BRACKET, '$1 (');
