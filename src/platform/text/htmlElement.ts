import type { Area } from '../box';
import { isForeign, pictureSize } from './inlinePicture';
import { RunMeasureText, textMeasurer, useFont } from './measure';
import type { TextRun, TextStyle } from './run';
import type { PictureAttributes, TagStyle } from './stringParser';

/** A text or a piece of it, in one look. */
export type HTMLChar = { -readonly [K in keyof TextRun]: TextRun[K] };

/** Where a link can be tapped. */
export interface HTMLHitRect {
  readonly rec: Readonly<Area>;
  readonly href: string;
}

/** A text in one look within a rich text. Not the browser's element: no markup ever reaches the page. */
export class HTMLElement {
  readonly children: HTMLElement[] = [];
  /** What the element's own tag says. */
  tagStyle: TagStyle = {};
  /** How the text looks, with what it takes from its surroundings. */
  style!: TextStyle;
  /** Pieces into which the last layout cut the text. */
  renderwords: HTMLChar[] = [];

  private _innerTEXT = '';
  private words: HTMLChar | undefined;

  get innerTEXT(): string {
    return this._innerTEXT;
  }
  set innerTEXT(value: string) {
    this.reset();
    this._innerTEXT = value;
  }

  reset(): void {
    this._innerTEXT = '';
    this.words = undefined;
    this.renderwords = [];
  }

  /** Gives the element the look of its surroundings, changed by its own tag. */
  inherit(base: TextStyle): void {
    const { size, fontFamily, ...tag } = this.tagStyle;
    this.words = undefined;
    this.style = {
      font: fontFamily || base.font,
      fontSize: size ?? base.fontSize,
      color: tag.color ?? base.color,
      bold: tag.bold ?? base.bold,
      italic: tag.italic ?? base.italic,
      underline: tag.underline ?? base.underline,
      stroke: tag.stroke ?? base.stroke,
      strokeColor: tag.strokeColor ?? base.strokeColor,
      letterSpacing: base.letterSpacing,
    };
  }

  /** The whole text, measured once. */
  _getWords(): HTMLChar | undefined {
    if (!this._innerTEXT) return undefined;
    return (this.words ??= this.piece(this._innerTEXT));
  }

  _getrenderWords(): readonly HTMLChar[] | undefined {
    return this.renderwords.length ? this.renderwords : undefined;
  }

  piece(text: string, width = this.measure(text)): HTMLChar {
    return { x: 0, y: 0, width, height: this.style.fontSize, text, style: this.style };
  }

  measure(text: string): number {
    const width = RunMeasureText.run(text, useFont(this.style), textMeasurer.context);
    return width + this.style.letterSpacing * text.length;
  }

  /** Adds what is to be drawn, and one place to tap for each line of a link. */
  renderSelfToGraphic(graphic: TextRun[], x: number, y: number, recList: HTMLHitRect[]): void {
    const { href } = this.tagStyle;
    let line: Area | undefined;
    for (const piece of this.renderwords) {
      const run = { ...piece, x: piece.x + x, y: piece.y + y };
      graphic.push(run);
      if (!href) continue;
      if (line?.y === run.y) {
        const right = Math.max(line.x + line.width, run.x + run.width);
        line.x = Math.min(line.x, run.x);
        line.width = right - line.x;
      } else {
        line = { x: run.x, y: run.y, width: run.width, height: run.height };
        recList.push({ rec: line, href });
      }
    }
    for (const child of this.children) child.renderSelfToGraphic(graphic, x, y, recList);
  }
}

/** Ends a line. */
export class HTMLBrElement extends HTMLElement {}

/** A picture between words. Its place is free before it has loaded, if its tag names a size. */
export class HTMLImageElement extends HTMLElement implements Area {
  x = 0;
  y = 0;
  private readonly url: string;

  constructor(private readonly attributes: PictureAttributes) {
    super();
    this.url = isForeign(attributes.src ?? '') ? '' : (attributes.src ?? '');
  }

  get width(): number {
    return Number(this.attributes.width) || pictureSize(this.url).width;
  }
  get height(): number {
    return Number(this.attributes.height) || pictureSize(this.url).height;
  }

  override renderSelfToGraphic(graphic: TextRun[], x: number, y: number, recList: HTMLHitRect[]): void {
    const box = { x: this.x + x, y: this.y + y, width: this.width, height: this.height };
    if (this.url) graphic.push({ ...box, text: '', style: this.style, picture: this.url });
    const { href } = this.attributes;
    if (href) recList.push({ rec: box, href });
  }
}
