import type { Area } from '../box';
import { characterEnd, skipCharacters } from './characters';
import { HTMLBrElement, type HTMLElement, HTMLImageElement } from './htmlElement';
import { textSettings } from './measure';
import { type Align, alignShare, evenStroke } from './plainText';
import { fromLeftToRight, isRightToLeft } from './readingOrder';
import type { TextStyle } from './run';

/** A rich text as a whole, and how its lines stand. */
export interface RichText extends HTMLElement {
  /** Where lines end; 0 takes the widest line. */
  width: number;
  wordWrap: boolean;
  align: Align;
  /** Space between two lines. */
  leading: number;
  /** Least distance from line to line; 0 follows what stands on them. */
  lineHeight: number;
}

const unlimited = 999999;
/** Longer pieces are cut: a browser draws no text of any length. */
const longestPiece = 1000;
/** What is taken for the space left where it is longer than a piece may be. */
const longGuess = 900;

/** What stands on a line. */
type Item = Area & { text?: string };

export class LayoutLine {
  x = 0;
  y = 0;
  w = 0;
  /** Not even a space fits any more: a word as narrow as "i" would join the one before. */
  isFull = false;
  readonly items: Item[] = [];

  constructor(public h = 0) {}
}

type PlaceRun = (lines: Lines, element: HTMLElement, text: string, restOfWord: number) => void;

/** Puts the pieces of a rich text on lines. */
export class Layout {
  /** Returns the size of the content. The setting is read each time, unlike that of plain texts. */
  static layout(element: RichText): [width: number, height: number] {
    return textSettings.LayoutCHN ? Layout._multiLineLayout(element) : Layout._multiLineLayout2(element);
  }

  /** Breaks at any character. */
  static _multiLineLayout(element: RichText): [width: number, height: number] {
    return layOut(element, placeCharacters);
  }

  /** Breaks at spaces, and within words that fill a line by themselves. */
  static _multiLineLayout2(element: RichText): [width: number, height: number] {
    return layOut(element, placeWords);
  }
}

class Lines {
  readonly all = [new LayoutLine()];

  constructor(readonly width: number) {}

  get current(): LayoutLine {
    return this.all[this.all.length - 1];
  }
  get x(): number {
    return this.current.w;
  }
  get left(): number {
    return this.current.isFull ? 0 : this.width - this.x;
  }
  get widest(): number {
    return this.all.reduce((widest, line) => Math.max(widest, line.w), 0);
  }

  start(height = 0): void {
    this.all.push(new LayoutLine(height));
  }

  place(item: Item): void {
    const line = this.current;
    line.items.push(item);
    line.w += item.width;
    line.h = Math.max(line.h, item.height);
  }

  placeText(element: HTMLElement, text: string, width?: number): void {
    const piece = element.piece(text, width);
    element.renderwords.push(piece);
    this.place(piece);
  }
}

function layOut(element: RichText, placeTooWide: PlaceRun): [width: number, height: number] {
  const lines = new Lines(element.wordWrap && element.width ? element.width : unlimited);
  const parts = [element, ...element.children];
  for (const [at, part] of parts.entries()) {
    if (part instanceof HTMLBrElement) {
      lines.start(element.lineHeight ? element.lineHeight - element.leading : element.style.fontSize);
    } else if (part instanceof HTMLImageElement) {
      if (element.wordWrap && part.width > lines.left) lines.start();
      lines.place(part);
    } else {
      const rest = placeTooWide === placeWords ? measureRest(parts, at, lines.width) : 0;
      placeRun(lines, part, placeTooWide, rest);
    }
  }
  const width = lines.widest;
  return [width, align(lines.all, element, element.width || width, element.style)];
}

/** How wide the last word of a run goes on in other looks, as "/5)" behind a red "3"; stops beyond a line's width. */
function measureRest(parts: readonly HTMLElement[], at: number, lineWidth: number): number {
  let width = 0;
  let text = parts[at].innerTEXT;
  let isOneWord = text !== '' && !text.endsWith(' ');
  for (let next = at + 1; isOneWord && next < parts.length && width < lineWidth; next++) {
    text = parts[next].innerTEXT;
    const [start] = text.split(' ', 1);
    width += parts[next].measure(start);
    isOneWord = text !== '' && start === text;
  }
  return width;
}

function placeRun(lines: Lines, element: HTMLElement, placeTooWide: PlaceRun, restOfWord: number): void {
  const words = element._getWords();
  element.renderwords = [];
  if (!words) return;
  if (words.width + restOfWord > lines.left) {
    placeTooWide(lines, element, words.text, restOfWord);
  } else if (words.width > longestPiece) {
    placeLong(lines, element, words.text);
  } else {
    element.renderwords.push(words);
    lines.place(words);
  }
}

/** Fits a too wide text on lines, breaking at any character. */
function placeCharacters(lines: Lines, element: HTMLElement, text: string): void {
  const { fontSize } = element.style;
  const left = lines.left > longestPiece ? longGuess : lines.left;
  const room = Math.floor(left / fontSize);
  if (room <= 0) lines.start();
  const fullLine = Math.floor((lines.width > longestPiece ? left : lines.width) / fontSize);
  const rest = cut(lines, element, text, Math.max(room, 1), Math.max(fullLine, 1), longestPiece);
  lines.placeText(element, rest);
}

/** Fits a too wide text on lines, breaking at spaces. A word in several looks stays together if a line can hold it. */
function placeWords(lines: Lines, element: HTMLElement, text: string, restOfWord: number): void {
  const guess = Math.max(1, Math.floor(lines.left / element.style.fontSize));
  const space = element.measure(' ');
  const words = text.split(' ');
  const last = words.length - 1;
  let pending = '';
  let pendingWidth = 0;
  const placePending = () => {
    if (pendingWidth) lines.placeText(element, pending, pendingWidth);
    pending = '';
    pendingWidth = 0;
  };
  words.forEach((word, index) => {
    const width = element.measure(word);
    const fillsLine = width >= lines.width;
    const isFull = lines.current.isFull && word !== '';
    const wholeWidth = index === last ? width + restOfWord : width;
    const wordWidth = wholeWidth > lines.width ? width : wholeWidth;
    const passesEnd = fillsLine || isFull || lines.x + pendingWidth + wordWidth > lines.width;
    const startsPiece = passesEnd || pendingWidth + width > longestPiece;
    if (startsPiece) placePending();
    if (passesEnd) lines.start();
    if (fillsLine) {
      const rest = cut(lines, element, word, guess, guess, unlimited);
      lines.placeText(element, index === last ? rest : `${rest} `);
      return;
    }
    const spaceFits = startsPiece || lines.x + pendingWidth + width + space <= lines.width;
    const withSpace = index < last && spaceFits;
    if (!spaceFits && index < last) lines.current.isFull = true;
    pending += withSpace ? `${word} ` : word;
    pendingWidth += withSpace ? width + space : width;
  });
  placePending();
}

/**
 * Places full lines of a text and returns what is left for the last one. The first characters of
 * each line are measured in a block, the others one by one.
 */
function cut(
  lines: Lines,
  element: HTMLElement,
  text: string,
  firstGuess: number,
  nextGuess: number,
  longest: number,
): string {
  let start = 0;
  let at = skipCharacters(text, 0, firstGuess);
  let pieceWidth = element.measure(text.slice(0, at));
  let x = lines.x + pieceWidth;
  while (at < text.length) {
    const next = characterEnd(text, at);
    const width = element.measure(text.slice(at, next));
    x += width;
    pieceWidth += width;
    if (x > lines.width) {
      lines.placeText(element, text.slice(start, at));
      lines.start();
      start = at;
      if (text.length - start <= nextGuess) break;
      at = skipCharacters(text, start, nextGuess);
      x = pieceWidth = element.measure(text.slice(start, at));
      continue;
    }
    if (pieceWidth > longest) {
      lines.placeText(element, text.slice(start, at));
      start = at;
      pieceWidth = 0;
    }
    at = next;
  }
  return text.slice(start);
}

/** Cuts a text that fits on the line but is too long to be drawn at once. */
function placeLong(lines: Lines, element: HTMLElement, text: string): void {
  const block = Math.max(1, Math.floor(longestPiece / element.style.fontSize));
  let start = 0;
  let at = skipCharacters(text, 0, block);
  let width = element.measure(text.slice(0, at));
  while (at < text.length) {
    const next = characterEnd(text, at);
    width += element.measure(text.slice(at, next));
    if (width <= longestPiece) break;
    lines.placeText(element, text.slice(start, at));
    start = at;
    if (text.length - start > block) {
      at = skipCharacters(text, start, block);
      width = element.measure(text.slice(start, at));
    } else {
      at = next;
    }
  }
  lines.placeText(element, text.slice(start));
}

/** Gives every item its place and returns the height of all lines. */
function align(lines: readonly LayoutLine[], element: RichText, width: number, style: TextStyle): number {
  const share = alignShare[element.align];
  const stroke = evenStroke(style.stroke);
  const baseRight = isRightToLeft(element.children.map(child => child.innerTEXT).join(''));
  let y = 0;
  for (const line of lines) {
    line.y = y;
    line.x = (width - line.w) * share;
    const height = element.lineHeight || line.h;
    let { x } = line;
    for (const item of fromLeftToRight(line.items, baseRight)) {
      item.x = x;
      x += item.width;
      item.y = y + (height - item.height - stroke) / 2;
    }
    y += Math.max(element.lineHeight, line.h + element.leading);
  }
  const last = lines[lines.length - 1];
  return element.lineHeight > last.h + element.leading ? y : y - element.leading;
}
