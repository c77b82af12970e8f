import { characterEnd, skipCharacters } from './characters';
import { RunMeasureText, textMeasurer, textSettings, useFont } from './measure';
import type { TextStyle } from './run';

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
  readonly lines: string[] = [];
  readonly lineWidths: number[] = [];
  wordWrap = false;
  /** "hidden" never breaks a line. */
  overflow: 'visible' | 'hidden' = 'visible';
  /** Where lines are broken. */
  width = 0;
  bitmapFont: BitmapFont | undefined;

  private m_widthCache = true;
  /** Size and face. Bold and slanted letters share the widths of plain ones. */
  private _mFontStr = `${textSettings.defaultFontSize}px ${textSettings.defaultFont}`;
  private _style: TextStyle | undefined;
  private _charWidth = 0;
  private _charHeight = 0;
  /** Chosen once, when the text is made. */
  private readonly _parseLine = textSettings.LayoutCHN ? this._parseLineCHN : this._parseLineWord;

  /** Whether measured widths may be kept: off for texts that hardly ever come back. */
  get widthCache(): boolean {
    return this.m_widthCache;
  }
  set widthCache(value: boolean) {
    this.m_widthCache = value;
  }

  get style(): TextStyle | undefined {
    return this._style;
  }
  set style(value: TextStyle) {
    this._style = value;
    this._mFontStr = `${value.fontSize}px ${value.font}`;
  }

  /** Height of one line without the space between lines. */
  get charHeight(): number {
    return this._charHeight;
  }

  _getTextWidth(text: string): number {
    if (this.bitmapFont) {
      let width = 0;
      for (const character of text) width += this.bitmapFont.glyph(character)?.width ?? 0;
      return width;
    }
    const spacing = this._style!.letterSpacing;
    const width = RunMeasureText.run(text, this._mFontStr, textMeasurer.context, this.m_widthCache);
    return spacing ? width + spacing * text.length : width;
  }

  _parseLines(text: string): void {
    const style = this._style!;
    this.lines.length = this.lineWidths.length = 0;
    this._charWidth = this.bitmapFont?.maxWidth ?? style.fontSize;
    this._charHeight = this.bitmapFont?.maxHeight ?? style.fontSize + evenStroke(style.stroke);
    if (!this.bitmapFont) useFont(style);
    if (!this.wordWrap && this.overflow !== 'hidden') {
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
      if (width >= wrapWidth || gatheredWidth + width > wrapWidth) {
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

  private fits(line: string, wrapWidth: number): boolean {
    const width = this._getTextWidth(line);
    if (width > wrapWidth && this.overflow !== 'hidden') return false;
    this.addLine(line, width);
    return true;
  }

  /** Adds full lines and returns what is left for the last one. Most characters are measured in blocks. */
  private cut(line: string, wrapWidth: number, keepWords: boolean): string {
    const guess = Math.max(1, Math.floor(wrapWidth / this._charWidth));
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
