import type { NodeEvents, PointerNotice } from '../events';
import { Leaf } from '../leaves';
import type { Matrix } from '../matrix';
import { changes, type DisplayNode } from '../node';
import { textSettings, textVersion } from './measure';
import { type BitmapFont, evenStroke, PlainText } from './plainText';
import type { TextRun, TextStyle } from './run';

/** Which sides of a field follow its text. "shrink" makes the letters smaller until they fit instead. */
export type AutoSize = 'none' | 'height' | 'both' | 'shrink';
/** How a text is read: as it stands, with <tags>, or with [tags]. */
export type Markup = 'none' | 'html' | 'ubb';

interface Laid {
  readonly runs: readonly TextRun[];
  readonly width: number;
  readonly height: number;
  readonly version: number;
}

/**
 * A text in the tree. It is laid out when somebody reads its measures or draws it, and then kept:
 * measures are right in the tick in which the text was set.
 */
export class TextField extends Leaf {
  /** How `text` is read. `html` and `ubb` set a text with its own markup, whatever stands here. */
  markup: Markup = 'none';

  private _text: string;
  private reading: Markup = 'none';
  private style: TextStyle = {
    font: '',
    fontSize: textSettings.defaultFontSize,
    color: '#000000',
    bold: false,
    italic: false,
    underline: false,
    stroke: 0,
    strokeColor: '#000000',
    letterSpacing: 0,
  };
  private _leading = 0;
  private _align: 'left' | 'center' | 'right' = 'left';
  private _valign: 'top' | 'middle' | 'bottom' = 'top';
  private _wordWrap = false;
  private _singleLine = false;
  private _autoSize: AutoSize = 'none';
  private readonly plain = new PlainText();
  private laid: Laid | undefined;

  constructor(text = '') {
    super();
    this._text = text;
  }

  get text(): string {
    return this._text;
  }
  set text(value: string) {
    this.setText(value, this.markup);
  }
  /** Shows a text with tags such as <font color='#ff0000'>, <b>, <br>, <a href> and <img>. */
  set html(value: string) {
    this.setText(value, 'html');
  }
  /** Shows a text with tags such as [color=#ff0000], [b], [url=...] and [img=...]. */
  set ubb(value: string) {
    this.setText(value, 'ubb');
  }

  /** The font's name; empty for the default one. */
  get font(): string {
    return this.style.font;
  }
  set font(font: string) {
    this.restyle({ font });
  }
  get fontSize(): number {
    return this.style.fontSize;
  }
  set fontSize(fontSize: number) {
    this.restyle({ fontSize });
  }
  get color(): string {
    return this.style.color;
  }
  set color(color: string) {
    this.restyle({ color });
  }
  get bold(): boolean {
    return this.style.bold;
  }
  set bold(bold: boolean) {
    this.restyle({ bold });
  }
  get italic(): boolean {
    return this.style.italic;
  }
  set italic(italic: boolean) {
    this.restyle({ italic });
  }
  get underline(): boolean {
    return this.style.underline;
  }
  set underline(underline: boolean) {
    this.restyle({ underline });
  }
  /** Width of the outline; 0 for none. */
  get stroke(): number {
    return this.style.stroke;
  }
  set stroke(stroke: number) {
    this.restyle({ stroke });
  }
  get strokeColor(): string {
    return this.style.strokeColor;
  }
  set strokeColor(strokeColor: string) {
    this.restyle({ strokeColor });
  }
  get letterSpacing(): number {
    return this.style.letterSpacing;
  }
  set letterSpacing(letterSpacing: number) {
    this.restyle({ letterSpacing });
  }
  /** Space between two lines. */
  get leading(): number {
    return this._leading;
  }
  set leading(value: number) {
    this._leading = value;
    this.invalidate();
  }
  get align(): 'left' | 'center' | 'right' {
    return this._align;
  }
  set align(value: 'left' | 'center' | 'right') {
    this._align = value;
    this.invalidate();
  }
  get valign(): 'top' | 'middle' | 'bottom' {
    return this._valign;
  }
  set valign(value: 'top' | 'middle' | 'bottom') {
    this._valign = value;
    this.invalidate();
  }
  /** Whether lines are broken at the field's width. Fields that are as wide as their text never are. */
  get wordWrap(): boolean {
    return this._wordWrap;
  }
  set wordWrap(value: boolean) {
    this._wordWrap = value;
    this.invalidate();
  }
  get singleLine(): boolean {
    return this._singleLine;
  }
  set singleLine(value: boolean) {
    this._singleLine = value;
    this.invalidate();
  }
  get autoSize(): AutoSize {
    return this._autoSize;
  }
  set autoSize(value: AutoSize) {
    this._autoSize = value;
    this.invalidate();
  }
  /** "hidden" keeps lines whole and cuts them at the field's edge. */
  get overflow(): 'visible' | 'hidden' {
    return this.plain.overflow;
  }
  set overflow(value: 'visible' | 'hidden') {
    this.plain.overflow = value;
    this.clip = value === 'hidden';
    this.invalidate();
  }
  /** Letters that are pictures, for plain text. */
  get bitmapFont(): BitmapFont | undefined {
    return this.plain.bitmapFont;
  }
  set bitmapFont(value: BitmapFont | undefined) {
    this.plain.bitmapFont = value;
    this.invalidate();
  }
  /** Whether widths of this field's texts are remembered for others. */
  get widthCache(): boolean {
    return this.plain.widthCache;
  }
  set widthCache(value: boolean) {
    this.plain.widthCache = value;
  }

  /** Size of the text as it stands, pictures included, in whole units. */
  get textWidth(): number {
    return this.layOut().width;
  }
  get textHeight(): number {
    return this.layOut().height;
  }
  /** What a painter draws, in the field's own space. */
  get runs(): readonly TextRun[] {
    return this.layOut().runs;
  }

  override get width(): number {
    this.fit();
    return super.width;
  }
  override set width(value: number) {
    super.width = value;
  }
  override get height(): number {
    this.fit();
    return super.height;
  }
  override set height(value: number) {
    super.height = value;
  }
  override get localMatrix(): Matrix {
    this.fit();
    return super.localMatrix;
  }

  override setSize(width: number, height: number): void {
    if (width === super.width && height === super.height) return;
    this.laid = undefined;
    super.setSize(width, height);
  }

  override hit(parentX: number, parentY: number): DisplayNode | undefined {
    this.fit();
    return super.hit(parentX, parentY);
  }

  override on<K extends keyof NodeEvents>(type: K, fn: (event: NodeEvents[K]) => void, owner?: object): void {
    super.on(type, fn, owner);
    if (type === 'link') this.touchable = true;
  }

  override emit<K extends keyof NodeEvents>(type: K, event: NodeEvents[K]): void {
    super.emit(type, event);
    if (type !== 'click' || !this.has('link')) return;
    const { x, y } = event as PointerNotice;
    const at = this.stageToLocal(x, y);
    const link = this.linkAt(at.x, at.y);
    if (link) this.emit('link', link);
  }

  /** The target of the link at a place of the field. */
  linkAt(_x: number, _y: number): string | undefined {
    return undefined;
  }

  protected invalidate(): void {
    this.laid = undefined;
    changes.count++;
    // Whoever follows the field's size must hear of it now; nobody else pays for it.
    if (this.has('resize')) this.fit();
  }

  /** What stands in the field, which need not be its text. */
  protected shown(): { text: string; style: TextStyle } {
    const style = this.style.font ? this.style : { ...this.style, font: textSettings.defaultFont };
    return { text: this._text, style };
  }

  private setText(value: string, reading: Markup): void {
    if (value === this._text && reading === this.reading) return;
    this._text = value;
    this.reading = reading;
    this.invalidate();
  }

  private restyle(change: Partial<TextStyle>): void {
    const [key] = Object.keys(change) as (keyof TextStyle)[];
    if (this.style[key] === change[key]) return;
    this.style = { ...this.style, ...change };
    this.invalidate();
  }

  private fit(): void {
    if (this._autoSize === 'height' || this._autoSize === 'both') this.layOut();
  }

  private layOut(): Laid {
    if (this.laid?.version === textVersion.count) return this.laid;
    const { text, style } = this.shown();
    const laid = this.layOutPlain(text, style);
    this.laid = laid;
    if (this._autoSize === 'both') super.setSize(laid.width, laid.height);
    if (this._autoSize === 'height') super.setSize(super.width, laid.height);
    return laid;
  }

  private layOutPlain(text: string, style: TextStyle): Laid {
    const plain = this.plain;
    plain.style = style;
    plain.width = super.width;
    plain.wordWrap = this._wordWrap && !this._singleLine && this._autoSize !== 'both' && plain.width > 0;
    plain._parseLines(text);
    const width = Math.ceil(Math.max(0, ...plain.lineWidths));
    const pitch = plain.charHeight + this._leading;
    const height = plain.lines.length * pitch - this._leading;
    const share = { left: 0, center: 0.5, right: 1 }[this._align];
    const across = this._autoSize === 'both' ? width : super.width;
    const down = { top: 0, middle: 0.5, bottom: 1 }[this._valign];
    const top = this._autoSize === 'none' ? (super.height - height) * down : 0;
    const runs = plain.lines.map((line, i) => ({
      x: (across - plain.lineWidths[i]) * share,
      y: top + i * pitch + evenStroke(style.stroke) / 2,
      width: plain.lineWidths[i],
      height: style.fontSize,
      text: line,
      style,
    }));
    return { runs, width, height, version: textVersion.count };
  }
}
