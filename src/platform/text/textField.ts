import type { NodeEvents, PointerNotice } from '../events';
import { Leaf } from '../leaves';
import type { Matrix } from '../matrix';
import { report } from '../report';
import { withDecimalCommas, withNarrowPunctuation, withWholeAmounts } from './characters';
import { legibleOn } from './contrast';
import { HTMLDivElement } from './htmlDivElement';
import { HTMLParse } from './htmlParse';
import { textSettings, textVersion } from './measure';
import { type Align, type BitmapFont, PlainText } from './plainText';
import type { TextRun, TextStyle } from './run';
import { asItStands, endInDots, squeeze } from './squeeze';

/** Which sides of a field follow its text. "shrink" makes the text fit the field instead: see `squeeze`. */
export type AutoSize = 'none' | 'height' | 'both' | 'shrink';
/** How a text is read: as it stands, with <tags>, or with [tags]. */
export type Markup = 'none' | 'html' | 'ubb';

interface Laid {
  readonly width: number;
  readonly height: number;
  /** How much the letters were made smaller to fit. */
  readonly scale: number;
  /** Too long for the field even in the smallest letters. */
  readonly cut: boolean;
  /** Under which measures of fonts it was laid out. */
  readonly version: number;
  runs?: readonly TextRun[];
}

/**
 * A text in the tree. It is laid out when somebody reads its measures or draws it, and then kept:
 * measures are right in the tick in which the text was set.
 */
export class TextField extends Leaf {
  /** Letters that stand for signs, and what is drawn in their place. It is set before the text. */
  signs: Readonly<Record<string, string>> | undefined;
  private _text: string;
  private _markup: Markup = 'none';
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
  /** The colour behind the text, where it is known: letters that would be lost on it get lighter or darker. */
  ground: string | undefined;
  private _leading = 0;
  private _align: Align = 'left';
  private _valign: 'top' | 'middle' | 'bottom' = 'top';
  private _wordWrap = false;
  private _singleLine = false;
  private _autoSize: AutoSize = 'none';
  private _leastHeight = 0;
  private readonly plain = new PlainText();
  private rich: HTMLDivElement | undefined;
  private parsed: string | undefined;
  private laid: Laid | undefined;

  constructor(text = '') {
    super();
    this._text = text;
  }

  get text(): string {
    return this._text;
  }
  set text(value: string) {
    this.setText(value, this._markup);
  }
  /** How `text` is read. `html` and `ubb` show a text in their own way, whatever stands here. */
  get markup(): Markup {
    return this._markup;
  }
  set markup(value: Markup) {
    this._markup = value;
    this.setText(this._text, value);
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
    if (value === this._leading) return;
    this._leading = value;
    this.invalidate();
  }
  get align(): Align {
    return this._align;
  }
  set align(value: Align) {
    if (value === this._align) return;
    this._align = value;
    this.invalidate();
  }
  get valign(): 'top' | 'middle' | 'bottom' {
    return this._valign;
  }
  set valign(value: 'top' | 'middle' | 'bottom') {
    if (value === this._valign) return;
    this._valign = value;
    this.invalidate();
  }
  /** Whether lines are broken at the field's width. Fields that are as wide as their text never are. */
  get wordWrap(): boolean {
    return this._wordWrap;
  }
  set wordWrap(value: boolean) {
    if (value === this._wordWrap) return;
    this._wordWrap = value;
    this.invalidate();
  }
  get singleLine(): boolean {
    return this._singleLine;
  }
  set singleLine(value: boolean) {
    if (value === this._singleLine) return;
    this._singleLine = value;
    this.invalidate();
  }
  get autoSize(): AutoSize {
    return this._autoSize;
  }
  set autoSize(value: AutoSize) {
    if (value === this._autoSize) return;
    this._autoSize = value;
    this.invalidate();
  }
  /** A field that follows the height of its text gets no lower than this. */
  get leastHeight(): number {
    return this._leastHeight;
  }
  set leastHeight(value: number) {
    if (value === this._leastHeight) return;
    this._leastHeight = value;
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
  /** Width of the text if no line were broken at the field's edge. */
  get unbrokenWidth(): number {
    const { text, style } = this.shown();
    const content = this.contentFor(text);
    content.wordWrap = false;
    this.laid = undefined;
    return asItStands(content, style).width;
  }
  /** Height that the text takes in letters of their own size, however low the field is. */
  get unshrunkHeight(): number {
    const { text, style } = this.shown();
    const content = this.contentFor(text);
    Object.assign(content, { wordWrap: this._wordWrap, leading: this._leading, width: super.width });
    this.laid = undefined;
    return Math.ceil(asItStands(content, style).height - 0.001);
  }
  /** Whether the text ends in dots, as the field is too small for it. */
  get isCut(): boolean {
    return this.layOut().cut;
  }
  /** What a painter draws, in the field's own space. */
  get runs(): readonly TextRun[] {
    const laid = this.layOut();
    return (laid.runs ??= this.render(laid));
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
  linkAt(x: number, y: number): string | undefined {
    if (this.reading === 'none' || !this.runs.length) return undefined;
    const { scale } = this.layOut();
    const covers = (from: number, length: number, at: number) => at >= from && at < from + length;
    const found = this.rich?._recList.find(
      ({ rec }) => covers(rec.x, rec.width, x / scale) && covers(rec.y, rec.height, y / scale),
    );
    return found?.href;
  }

  protected invalidate(): void {
    this.laid = undefined;
    this.changed();
    if (this._autoSize === 'none' || this._autoSize === 'shrink') return;
    // Whoever follows the field's size must hear of it now; nobody else pays for it.
    if (this.has('resize')) this.fit();
    else this.sizeMayDiffer();
  }

  /** What stands in the field, which need not be its text. */
  protected shown(): { text: string; style: TextStyle } {
    const { LayoutCHN, hasDecimalComma, defaultFont } = textSettings;
    let { style } = this;
    if (!style.font) style = { ...style, font: defaultFont };
    // Ideographs have room between them. Letters would run into one another.
    if (style.letterSpacing < 0 && !LayoutCHN) style = { ...style, letterSpacing: 0 };
    const narrow = LayoutCHN ? this._text : withNarrowPunctuation(this._text);
    const pointed = hasDecimalComma ? withDecimalCommas(narrow) : narrow;
    const text = LayoutCHN ? pointed : withWholeAmounts(pointed);
    return { text: this.signs ? withSigns(text, this.signs) : text, style };
  }

  private setText(value: string, reading: Markup): void {
    if (typeof value !== 'string') {
      // A server may tell what no table has. Whoever draws it would fail in each frame, and not say whose it was.
      report.error('no text', new Error(String(value)));
      value = '';
    }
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
    const content = this.contentFor(text);
    const fieldWidth = this._autoSize === 'both' ? 0 : super.width;
    const fieldHeight = super.height;
    content.wordWrap = this._wordWrap && !this._singleLine && this._autoSize !== 'both';
    content.align = this._align;
    content.leading = this._leading;
    content.width = fieldWidth;
    const field = { width: fieldWidth, height: fieldHeight };
    const { width, height, scale, cut } =
      this._autoSize === 'shrink' && fieldWidth > 0
        ? squeeze(content, style, field, !this._singleLine)
        : asItStands(content, style);
    this.laid = {
      // Whole units: a field made as wide as its text must not break it for a rounding error.
      width: Math.ceil(width * scale - 0.001),
      height: Math.ceil(height * scale - 0.001),
      scale,
      cut,
      version: textVersion.count,
    };
    if (this._autoSize === 'both') super.setSize(this.laid.width, this.laid.height);
    if (this._autoSize === 'height') super.setSize(fieldWidth, Math.max(this.laid.height, this._leastHeight));
    return this.laid;
  }

  private contentFor(text: string): PlainText | HTMLDivElement {
    if (this.reading === 'none') {
      this.plain.text = text;
      return this.plain;
    }
    const html = this.reading === 'ubb' ? HTMLParse.UBB2HTML(text) : text;
    this.rich ??= new HTMLDivElement();
    if (html !== this.parsed) this.rich.innerHTML = this.parsed = html;
    return this.rich;
  }

  private render({ height, scale, cut }: Laid): readonly TextRun[] {
    const share = { top: 0, middle: 0.5, bottom: 1 }[this._valign];
    const top = super.height ? (super.height - height) * share : 0;
    let runs = (this.reading === 'none' ? this.plain : this.rich!).render(top / scale);
    if (cut) runs = endInDots(runs, super.width / scale, (top + height) / scale);
    if (scale !== 1) runs = runs.map(run => scaled(run, scale));
    const { ground } = this;
    return ground ? runs.map(run => legibleOn(ground, run)) : runs;
  }
}

function scaled(run: TextRun, by: number): TextRun {
  const style = {
    ...run.style,
    fontSize: run.style.fontSize * by,
    stroke: run.style.stroke * by,
    letterSpacing: run.style.letterSpacing * by,
  };
  const box = { x: run.x * by, y: run.y * by, width: run.width * by, height: run.height * by };
  return { ...run, ...box, style };
}

function withSigns(text: string, signs: Readonly<Record<string, string>>): string {
  return Array.from(text, letter => signs[letter] ?? letter).join('');
}
