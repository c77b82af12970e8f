/** What a tag sets. Everything else comes from the tags around it. */
export interface TagStyle {
  color?: string;
  strokeColor?: string;
  stroke?: number;
  bold?: boolean;
  underline?: boolean;
  italic?: boolean;
  size?: number;
  fontFamily?: string;
  href?: string;
  target?: string;
}

export interface PictureAttributes {
  src?: string;
  width?: number | string;
  height?: number | string;
  border?: number | string;
  align?: number | string;
  vlign?: string;
  href?: string;
  x?: string;
  y?: string;
}

export type MarkupItem =
  | { type: 'a'; text: string; style?: TagStyle }
  | { type: 'img'; attributes: PictureAttributes }
  | { type: 'br' };

type Tag =
  | { type: 'style'; name: string; style: TagStyle }
  | { type: 'img'; name: string; attributes: PictureAttributes }
  | { type: 'br' };

/** Stands for "&nbsp;" while markup is read: a character that no text can hold. */
export const hardSpace = '\uffff';

const entities = /&(?:lt|gt|amp|quot|apos);/g;
const htmlPart = /<(\/?)([a-z](?:[^<>"']|"[^"]*"|'[^']*')*)>|<?[^<]+|</gi;
const ubbPart = /\[(\/?)([^[\]]*)\]|\[?[^[]+|\[/g;
/** The slash behind an unquoted address belongs to it: "<a href=http://a.b/>" opens a link. */
const closesItself = /^img\b.*\/$|(?:^[\w-]+|["'\s])\/$/i;
const attribute = /([\w-]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/g;

/** Reads markup into a flat list of texts, pictures and line breaks. */
export class StringParser {
  static readonly replaceArr: Readonly<Record<string, string>> = {
    '&lt;': '<',
    '&gt;': '>',
    '&amp;': '&',
    '&quot;': '"',
    '&apos;': "'",
  };
  static readonly imgkey = ['width', 'height', 'border', 'align', 'href'] as const;
  /** Reads the inside of an opening tag, in the kind of markup that `setTextType` chose. */
  static StringToObject: (tag: string) => Tag = StringParser.changeStringToObject;

  private readonly result: MarkupItem[] = [];
  private readonly open: Exclude<Tag, { type: 'br' }>[] = [];

  /** 0 reads <tags>, any other number [tags]. Holds for every later text. */
  static setTextType(mode: number): void {
    StringParser.StringToObject = mode
      ? StringParser.changeStringToObjectUBB
      : StringParser.changeStringToObject;
  }

  static parse(markup: string): MarkupItem[] {
    const parser = new StringParser();
    const ubb = StringParser.StringToObject === StringParser.changeStringToObjectUBB;
    for (const [part, slash, tag] of markup.matchAll(ubb ? ubbPart : htmlPart)) {
      if (tag === undefined) parser.addToResultArr(part);
      else if (slash) parser.close(tag.trim().toLowerCase());
      else {
        const closed = !ubb && closesItself.test(tag);
        parser.addToArray(StringParser.StringToObject(closed ? tag.slice(0, -1) : tag), closed);
      }
    }
    return parser.result;
  }

  /** The inside of a <tag>. */
  static changeStringToObject(tag: string): Tag {
    const name = /^[^\s/=]+/.exec(tag)?.[0].toLowerCase() ?? '';
    if (name === 'br') return { type: 'br' };
    const picture = name === 'img';
    const known = picture ? getIMGHeadReg() : getHeadReg();
    const found: TagStyle & PictureAttributes = {};
    if (/^(?:b|bold|i|italic|u)$/.test(name)) addProperty(found, name, 'true');
    for (const [, key, ...values] of tag.slice(name.length).matchAll(attribute)) {
      const property = key.toLowerCase() === 'face' ? 'fontFamily' : key;
      if (known.test(`${property}=`)) addProperty(found, property, values.find(v => v !== undefined) ?? '');
    }
    return found.src ? { type: 'img', name, attributes: found } : { type: 'style', name, style: found };
  }

  /** The inside of a [tag]. */
  static changeStringToObjectUBB(tag: string): Tag {
    const [head, value] = tag.trim().split('=');
    if (value === undefined) {
      if (head === 'img') return { type: 'img', name: head, attributes: {} };
      if (head.includes('br')) return { type: 'br' };
      const style: TagStyle = {};
      if (/^[ibu]/.test(head)) addProperty(style, head, 'true');
      return { type: 'style', name: head.toLowerCase(), style };
    }
    const name = head.trim().toLowerCase();
    const style: TagStyle = {};
    if (name === 'img') return { type: 'img', name, attributes: pictureValues(value) };
    if (name === 'color') style.color = value;
    else if (name === 'size') addProperty(style, name, value);
    else if (name === 'font') style.fontFamily = value;
    else if (name === 'url') style.href = replaceSpecial(value);
    return { type: 'style', name, style };
  }

  /** Takes a text between two tags; after an opening picture tag it is the picture's address. */
  private addToResultArr(part: string): void {
    if (!part) return;
    const top = this.open.at(-1);
    const text = replaceSpecial(part);
    if (top?.type === 'img') {
      this.result.push({ type: 'img', attributes: { ...top.attributes, src: text } });
      return;
    }
    const shown = text.replace(/[^\S\u00a0]+/g, ' ').replaceAll(hardSpace, ' ');
    this.result.push({ type: 'a', text: shown, ...(top && { style: top.style }) });
  }

  private addToArray(tag: Tag, closed: boolean): void {
    if (tag.type === 'br') {
      this.result.push(tag);
    } else if (tag.type === 'img' && tag.attributes.src) {
      this.result.push({ type: 'img', attributes: tag.attributes });
    } else if (!closed) {
      const top = this.open.at(-1);
      if (tag.type === 'style' && top?.type === 'style') tag.style = { ...top.style, ...tag.style };
      this.open.push(tag);
    }
  }

  /** Ends the innermost open tag of that name with all inside it; a stray end is passed over. */
  private close(name: string): void {
    if (name === 'br') this.result.push({ type: 'br' });
    const at = this.open.findLastIndex(tag => tag.name === name);
    if (at >= 0) this.open.length = at;
  }
}

/** Whether a text begins with an attribute of a style. */
export function getHeadReg(): RegExp {
  return /^(?:color|textcolor|strokecolor|stroke|b|bold|i|italic|u|size|fontfamily|href|target)\s*=/i;
}

/** Whether a text begins with an attribute of a picture. */
export function getIMGHeadReg(): RegExp {
  return /^(?:src|width|height|border|align|vlign|href)\s*=/i;
}

export function addProperty(to: TagStyle & PictureAttributes, name: string, value: string): void {
  const text = replaceSpecial(value).replaceAll(hardSpace, ' ');
  const key = name.toLowerCase();
  const number = Number.parseInt(text, 10);
  switch (key) {
    case 'color':
    case 'textcolor':
      to.color = text;
      break;
    case 'strokecolor':
      to.strokeColor = text;
      break;
    case 'fontfamily':
      to.fontFamily = text;
      break;
    case 'stroke':
    case 'size':
    case 'width':
    case 'height':
    case 'border':
      if (!Number.isNaN(number)) to[key] = number;
      break;
    case 'b':
    case 'bold':
      to.bold = text === 'true';
      break;
    case 'u':
      to.underline = text === 'true';
      break;
    case 'i':
    case 'italic':
      to.italic = text === 'true';
      break;
    case 'href':
    case 'target':
    case 'src':
    case 'align':
    case 'vlign':
    case 'x':
    case 'y':
      to[key] = text;
      break;
    case 'img':
      console.log('img value', value);
      break;
  }
}

function pictureValues(list: string): PictureAttributes {
  const values = list.split(',').slice(0, StringParser.imgkey.length);
  const entries = values.map((value, i) => {
    const key = StringParser.imgkey[i];
    return [key, key === 'href' ? replaceSpecial(value) : Number.parseInt(value, 10) || value];
  });
  return Object.fromEntries(entries);
}

function replaceSpecial(text: string): string {
  return text.replace(entities, entity => StringParser.replaceArr[entity]);
}
