import { HTMLParse } from '../../platform/text/htmlParse';
import { H5Console } from '../h5Console';
import { GlobalConst } from './globalConst';
import { defString, isEmpty, plain, rich, shortNumberByUnit } from './text';

/**
 * Texts of tables and players carry tags in square brackets: [color=#ff0000]..[/color], [img=40,40,0,middle]..[/img],
 * [url=target]..[/url]. Rich text fields read tags in angle brackets, which only the client's own parser ever sees.
 */

/** Stands for a line break of two characters, which `warpColorLineFeed` must find again as "<br>". */
const LINE_BREAK = '\u2028';

/** Bracket markup as rich text fields read it. Everything else in the text stays text. */
export function UBB2HTML(text: string | null | undefined): string {
  return HTMLParse.UBB2HTML(defString(text).replace(/\r\n/g, LINE_BREAK)).replaceAll(LINE_BREAK, '<br>');
}

/** What a player has typed, as bracket markup: it may have colours. Pictures and links stay text. */
export function typedText(text: string): string {
  // A character without width keeps the bracket from opening a tag.
  return text.replace(/\[(?!\u200b|\/?color\b)/gi, '[\u200b');
}

type Replacement = [tag: RegExp, by: string];

const TO_PLAIN: Replacement[] = [
  [/\[url=[^\]]*\]((?:(?!\[\/url\]).)+)\[\/url\]/gis, '$1'],
  [/\[url\][^[]*\[\/url\]|\[url=[^\]]*\]\[\/url\]/gi, ''],
  [/\[color=[^\]]*\]\[\/color\]/gi, ''],
  // Coloured words may have brackets that open no tag, as players' names do.
  [/\[color=[^\]]*\]((?:[^[]|\[(?=\u200b|S?\d))+)\[\/color\]/gi, '$1'],
];

/** Takes links and colours off and leaves what they enclose. */
export function removeLinksAndColors(text: string | null | undefined): string {
  return TO_PLAIN.reduce((done, [tag, by]) => done.replace(tag, by), defString(text));
}

// The tags below are those that rich text fields read.

/** The text stays plain unless it is `rich`. */
export function warpColorStr(color: string, text: unknown): string {
  return `<font color ='${color}'>${plain(text)}</font>`;
}

/** The same in bracket markup, which alerts, help and the `ubb` of a field read: they would show a font tag as text. */
export const inColor = (color: string, markup: unknown): string => `[color=${color}]${markup}[/color]`;
export const inGreen = (markup: unknown): string => inColor(GlobalConst.DEEP_GREEN, markup);
/** Green while some are left, red at none. */
export const countInColour = (count: number): string =>
  inColor(count > 0 ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, count);

/** Colours a text line by line. A text that begins with a line break gets one more. */
export function warpColorLineFeed(color: string, text: string): string {
  if (isEmpty(text)) return '';
  if (text.includes('<br/>')) H5Console.error(`Use <br> for line breaks: ${text}`);
  return text
    .split('<br>')
    .map((line, i) => (i > 0 || !line ? '<br>' : '') + warpColorStr(color, rich(line)))
    .join('');
}

/** What the player has over what is needed, in green, white or red. */
export function warpCompareShowNumStr(have: number, need: number, needOnly = false): string {
  const color = have > need ? '#8cff50' : have < need ? '#ff6464' : '#ffffff';
  const [has, needs] = [shortNumberByUnit(have), shortNumberByUnit(need)];
  if (needOnly) return warpColorStr(color, needs);
  if (have === need) return warpColorStr(color, `${has}/${needs}`);
  return `${warpColorStr(color, has)}<font color='#ffffff'>/${needs}</font>`;
}

/** What the player has over what is needed, in green once it is enough. */
export function getColorByArgs(have: number, need: number): string {
  return warpColorStr(
    have >= need ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED,
    `${shortNumberByUnit(have)}/${shortNumberByUnit(need)}`,
  );
}

/** An attribute's name as lists of attributes show it. */
export function GetAttrFontStyle(name: string, bold = false): string {
  return bold ? `<b>${name}</b>` : name;
}
