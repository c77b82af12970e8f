import { cfg } from '../cfg';
import { H5Console } from '../h5Console';
import { GlobalConst } from './globalConst';
import { defString, isEmpty, shortNumberByUnit } from './text';

/**
 * Texts of tables and players carry tags in square brackets: [color=#ff0000]..[/color], [img=40,40,0,middle]..[/img],
 * [url=target]..[/url]. Rich text fields read tags in angle brackets, of which this knows how to write the same.
 * Only the client's own text parser ever sees them.
 */

type Replacement = [tag: RegExp, by: string | ((...found: string[]) => string)];

/** Values may come from players: a quote must not end the attribute that holds it. */
const attribute = (value: string) => value.replace(/"/g, '&quot;').replace(/'/g, '&#39;');

const SPACE = '&nbsp;';

/** Their order matters: spaces are converted before any tag is written. */
const TO_HTML: Replacement[] = [
  [/\f/g, ''],
  [/&/g, '&amp;'],
  [/ /g, SPACE],
  [/\u3000/g, SPACE.repeat(2)],
  [/</g, '&lt;'],
  [/>/g, '&gt;'],
  [/\r\n/g, '<br>'],
  [/\n|\\n/g, '<br/>'],
  [/\r/g, SPACE.repeat(4)],
  [/\[size=(\d+)\]/gi, '<font size="$1">'],
  [/\[color=([^[<]*?)\]/gi, (_, color) => `<font color="${attribute(color)}">`],
  [/\[font=([^[<]*?)\]/gi, (_, face) => `<font face="${attribute(face)}">`],
  [/\[backcolor=([^[<]*?)\]/gi, (_, color) => `<font style="background-color:${attribute(color)}">`],
  [/\[\/(?:size|color|font|backcolor)\]/gi, '</font>'],
  [/\[(\/?(?:sub|sup|u|i|strike|b|blockquote|li))\]/gi, '<$1>'],
  [/\[img(?:=([^\]]*))?\]([^[]*?)\[\/img\]/gi, (whole, format, address) => image(whole, format, address)],
  [/\[url=([^\]]*)\]([^[]*?)\[\/url\]/gi, (_, target, shown) => link(target, shown)],
  [/\[url\]([^[]*?)\[\/url\]/gi, (_, target) => link(target, target)],
];

/** Bracket markup as rich text fields read it. */
export function UBB2HTML(text: string | null | undefined): string {
  return TO_HTML.reduce((done, [tag, by]) => done.replace(tag, by as string), defString(text));
}

function image(whole: string, format: string | undefined, address: string): string {
  const source = `<img src="${attribute(address)}"`;
  const values = format?.split(',').map(attribute);
  if (!isOwnPicture(address)) return '';
  if (!values) return `${source} border="0"/>`;
  if (values.length !== 4 && values.length !== 5) return whole;
  const [width, height, border, align, target] = values;
  const size = `${source} width="${width}" height="${height}" border="${border}" align="${align}"`;
  return target === undefined ? `${size}/>` : `${size} link="${target}"/>`;
}

const link = (target: string, shown: string) => `<a href="${attribute(target)}">${shown}</a>`;

/** Players can write picture tags too, so only the game's own art is shown, never a picture from elsewhere. */
function isOwnPicture(address: string): boolean {
  if (address.startsWith('ui://')) return true;
  const elsewhere = /^\s*(?:[a-z][a-z\d+.-]*:|[/\\]{2})/i.test(address);
  return (
    !elsewhere || [cfg.resCdn, ...(cfg.spareResCdns ?? [])].some(cdn => !!cdn && address.startsWith(cdn))
  );
}

const TO_PLAIN: Replacement[] = [
  [/\[url=[^\]]*\]([^[]+)\[\/url\]/gi, '$1'],
  [/\[url\][^[]*\[\/url\]|\[url=[^\]]*\]\[\/url\]/gi, ''],
  [/\[color=[^\]]*\]\[\/color\]/gi, ''],
  [/\[color=[^\]]*\]([^[]+)\[\/color\]/gi, '$1'],
];

/** Takes links and colours off and leaves what they enclose. */
export function removeLinksAndColors(text: string | null | undefined): string {
  return TO_PLAIN.reduce((done, [tag, by]) => done.replace(tag, by as string), defString(text));
}

// The tags below are those that rich text fields read.

export function warpColorStr(color: string, text: unknown): string {
  return `<font color ='${color}'>${defString(text)}</font>`;
}

/** Colours a text line by line. */
export function warpColorLineFeed(color: string, text: string): string {
  if (isEmpty(text)) return '';
  if (text.includes('<br/>')) H5Console.error(`Use <br> for line breaks: ${text}`);
  return text
    .split('<br>')
    .map((line, i) => (i > 0 ? '<br>' : '') + warpColorStr(color, line))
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
  return warpColorStr(have >= need ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, `${have}/${need}`);
}

/** An attribute's name as lists of attributes show it. */
export function GetAttrFontStyle(name: string, bold = false): string {
  return bold ? `<b>${name}</b>` : name;
}
