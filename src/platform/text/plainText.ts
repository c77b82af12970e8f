import { characterEnd, skipCharacters } from './characters';
import { RunMeasureText, textMeasurer, textSettings, useFont } from './measure';
import type { TextRun, TextStyle } from './run';

export type Align = 'left' | 'center' | 'right';

/** Which share of the free room stands before a line. */
export const alignShare: Readonly<Record<Align, number>> = { left: 0, center: 0.5, right: 1 };

/** Letters that are pictures. Addresses are those of any other picture. */
export interface BitmapFont {
  readonly maxWidth: number;
  readonly maxHeight: number;
  glyph(character: string): { picture: string; width: number; height: number } | undefined;
}

/** Outlines take whole pairs of pixels, one half on each side. */
export const evenStroke = (stroke: number) => Math.ceil(stroke / 2) * 2;

/** Text without markup: breaks it into lines and measures them. */
export class PlainText {
  text = '';
  readonly lines: string[] = [];
  readonly lineWidths: number[] = [];
  /** Where lines are broken; 0 takes the longest line. */
  width = 0;
  wordWrap = false;
  /** "hidden" never breaks a line. */
  overflow: 'visible' | 'hidden' = 'visible';
  align: Align = 'left';
  /** Space between two lines. */
  leading = 0;
  bitmapFont: BitmapFont | undefined;

  private m_widthCache = true;
  private style!: TextStyle;
  private charWidth = 0;
  private charHeight = 0;
  /** Chosen once, when the text is made. */
  private readonly _parseLine = textSettings.LayoutCHN ? this._parseLineCHN : this._parseLineWord;

  /** Whether measured widths may be kept: off for texts that hardly ever come back. */
  get widthCache(): boolean {
    return this.m_widthCache;
  }
  set widthCache(value: boolean) {
    this.m_widthCache = value;
  }

  /** Breaks and measures the text and returns its size. */
  layOut(style: TextStyle): [width: number, height: number] {
    this.style = style;
    this._parseLines(this.text);
    const pitch = this.charHeight + this.leading;
    return [this.longest, this.lines.length * pitch - this.leading];
  }

  /** What is to be drawn, with the first line at `y`. */
  render(y: number): TextRun[] {
    const { style, bitmapFont } = this;
    const share = alignShare[this.align];
    const room = this.width || this.longest;
    const runs: TextRun[] = [];
    this.lines.forEach((text, i) => {
      const width = this.lineWidths[i];
      // The space at which a line was broken would push centred words aside.
      const seen = i < this.lines.length - 1 && text.endsWith(' ') ? width - this._getTextWidth(' ') : width;
      const x = (room - seen) * share;
      const top = y + i * (this.charHeight + this.leading);
      if (bitmapFont) runs.push(...glyphRuns(text, x, top, style, bitmapFont));
      else
        runs.push({ x, y: top + evenStroke(style.stroke) / 2, width, height: style.fontSize, text, style });
    });
    return runs;
  }

  _getTextWidth(text: string): number {
    if (this.bitmapFont) {
      let width = 0;
      for (const character of text) width += this.bitmapFont.glyph(character)?.width ?? 0;
      return width;
    }
    const spacing = this.style.letterSpacing;
    // Another text may have been measured since this one was laid out.
    const width = RunMeasureText.run(text, useFont(this.style), textMeasurer.context, this.m_widthCache);
    return spacing ? width + spacing * text.length : width;
  }

  _parseLines(text: string): void {
    const { style } = this;
    this.lines.length = this.lineWidths.length = 0;
    this.charWidth = this.bitmapFont?.maxWidth ?? style.fontSize;
    this.charHeight = this.bitmapFont?.maxHeight ?? style.fontSize + evenStroke(style.stroke);
    const breaks = (this.wordWrap && this.width > 0) || this.overflow === 'hidden';
    if (!breaks) {
      this.addLine(text.replaceAll('\r\n', ''));
      return;
    }
    for (const line of text.split(/\r?\n/)) this._parseLine(line, this.width);
  }

  /** Breaks at any character, but takes a trailing Latin word whole to the next line. */
  _parseLineCHN(line: string, wrapWidth: number): void {
    if (this.fits(line, wrapWidth)) return;
    this.addLine(this.cut(line, wrapWidth, true));
  }

  /** Breaks at spaces, which stay at the line's end, and cuts only words that fill a line by themselves. */
  _parseLineWord(line: string, wrapWidth: number): void {
    if (this.fits(line, wrapWidth)) return;
    const space = this._getTextWidth(' ');
    const words = line.split(' ');
    const last = words.length - 1;
    let gathered = '';
    let gatheredWidth = 0;
    words.forEach((word, index) => {
      const width = this._getTextWidth(word);
      // A word as narrow as "i" would fit where the space before it didn't.
      const lacksSpace = word !== '' && gathered !== '' && !gathered.endsWith(' ');
      if (width >= wrapWidth || lacksSpace || gatheredWidth + width > wrapWidth) {
        if (gatheredWidth) this.addLine(gathered, gatheredWidth);
        const rest = width >= wrapWidth ? this.cut(word, wrapWidth, false) : word;
        if (index === last) {
          this.addLine(rest);
        } else {
          gathered = `${rest} `;
          gatheredWidth = this._getTextWidth(rest) + space;
        }
      } else if (index === last) {
        this.addLine(gathered + word, gatheredWidth + width);
      } else {
        const spaceFits = gatheredWidth + width + space <= wrapWidth;
        gathered += spaceFits ? `${word} ` : word;
        gatheredWidth += spaceFits ? width + space : width;
      }
    });
  }

  private get longest(): number {
    return this.lineWidths.reduce((longest, width) => Math.max(longest, width), 0);
  }

  private fits(line: string, wrapWidth: number): boolean {
    const width = this._getTextWidth(line);
    if (width > wrapWidth && this.overflow !== 'hidden') return false;
    this.addLine(line, width);
    return true;
  }

  /** Adds full lines and returns what is left for the last one. Most characters are measured in blocks. */
  private cut(line: string, wrapWidth: number, keepWords: boolean): string {
    const guess = Math.max(1, Math.floor(wrapWidth / this.charWidth));
    let start = 0;
    let at = skipCharacters(line, 0, guess);
    let width = this._getTextWidth(line.slice(0, at));
    while (at < line.length) {
      const next = characterEnd(line, at);
      width += this._getTextWidth(line.slice(at, next));
      if (width <= wrapWidth) {
        at = next;
        continue;
      }
      const full = line.slice(start, at);
      const word = keepWords ? (/[\w-]+$/.exec(full)?.[0] ?? '') : '';
      const end = word.length < full.length ? at - word.length : at;
      this.addLine(line.slice(start, end));
      start = end;
      if (line.length - start <= guess) break;
      at = skipCharacters(line, start, guess);
      width = this._getTextWidth(line.slice(start, at));
    }
    return line.slice(start);
  }

  private addLine(line: string, width = this._getTextWidth(line)): void {
    this.lines.push(line);
    this.lineWidths.push(width);
  }
}

function glyphRuns(text: string, x: number, y: number, style: TextStyle, font: BitmapFont): TextRun[] {
  const runs: TextRun[] = [];
  for (const character of text) {
    const glyph = font.glyph(character);
    if (!glyph) continue;
    runs.push({ ...glyph, x, y, text: '', style });
    x += glyph.width;
  }
  return runs;
}
