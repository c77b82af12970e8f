import type { Size } from '../box';
import { Leaf, type Portion, Shape, type Texture } from '../leaves';
import type { DisplayNode } from '../node';
import { pictureNews, pictures } from '../pictures';
import { TextField } from '../text/textField';
import type { Component } from './component';
import { factory } from './factory';
import { MovieClip } from './movieClip';
import { skins } from './skins';

/** How a picture takes the loader's area: whole, covering it, exactly as large, or in its own size. */
export type Fit = 'fit' | 'cover' | 'stretch' | 'none';

/** "res/icon/.png" is made of a table's empty column: it names no picture. */
const NAMELESS = /\/\.\w+$/;

/** Enough for a window five times as wide as the picture. */
const PIECES = 5;

/**
 * Shows what an address names: a picture file, or a component or picture of a package ("ui://").
 * In place of a missing picture stands the loader's skin, if it has one; "loaded" is raised all the same.
 */
export class Loader extends Leaf {
  /** The picture; its frames when it is a film. */
  readonly content = this.add(new MovieClip());
  /** The view, when the address names a component. */
  view: Component | undefined;
  /** For developers: missing pictures show as boxes with their names. */
  static namesMissing = true;
  /** Whether something stands in for a missing picture. */
  showsMissing = true;

  private _url = '';
  private _fit: Fit = 'fit';
  private _autoSize = false;
  private _portion: Portion | undefined;
  private _skin = '';
  private led: { readonly node: DisplayNode; readonly way: number } | undefined;
  private box: Shape | undefined;
  /** The picture and its copies, from left to right, when it goes on to the sides. */
  private row: Loader[] = [];

  /** An empty address shows the loader's skin, or nothing. */
  get url(): string {
    return this._url;
  }
  set url(value: string) {
    const url = !value || NAMELESS.test(value) ? '' : value;
    if (url === this._url) return;
    const { led, _url: before } = this;
    if (led && !url !== !before) led.node.x += url ? led.way : -led.way;
    this._url = url;
    this.show(undefined);
    this.ask();
  }

  /** While there is no picture, the node behind it stands in its place. */
  lead(node: DisplayNode): void {
    this.led = { node, way: node.x - this.x };
    if (!this._url) node.x = this.x;
  }

  private ask(): void {
    const url = this._url;
    if (!url) return;
    if (factory.knows(url)) {
      this.showView(factory.create(url));
      return;
    }
    pictures.requestFrames(url, (frames, interval) => {
      // An answer for an older address comes too late.
      if (this._url === url && !this.disposed) this.arrived(frames, interval);
    });
  }

  get texture(): Texture | undefined {
    return this.content.texture;
  }
  /** Shows a texture at hand. */
  set texture(value: Texture | undefined) {
    this._url = value?.sheet.url ?? '';
    this.show(value);
  }

  get fit(): Fit {
    return this._fit;
  }
  set fit(value: Fit) {
    this._fit = value;
    this.clip = value === 'cover' && !this.endless;
    this.arrange();
  }

  /** Whether the picture goes on to both sides, mirrored there so that it has no seams. */
  get endless(): boolean {
    return this.row.length > 0;
  }
  set endless(value: boolean) {
    if (value === this.endless) return;
    for (const piece of this.row) piece.dispose();
    this.row = value ? Array.from({ length: PIECES }, () => this.add(new Loader())) : [];
    this.content.visible = !value;
    this.fit = this._fit;
  }

  /** Whether the loader takes the size of its picture. */
  get autoSize(): boolean {
    return this._autoSize;
  }
  set autoSize(value: boolean) {
    this._autoSize = value;
    this.arrange();
  }

  get color(): number {
    return this.content.color;
  }
  set color(value: number) {
    this.content.color = value;
  }

  /** Shows a share of the picture, cut and not squeezed. */
  get portion(): Portion | undefined {
    return this._portion;
  }
  set portion(value: Portion | undefined) {
    this._portion = value;
    this.content.portion = value;
    this.arrange();
  }

  /** The drawn look that stands here as long as no address is set. */
  get skin(): string {
    return this._skin;
  }
  set skin(value: string) {
    this._skin = value;
    if (!this._url) this.show(undefined);
  }

  override setSize(width: number, height: number): void {
    super.setSize(width, height);
    this.arrange();
  }

  private arrived(frames: readonly Texture[], interval?: number): void {
    this.show(frames[0]);
    if (frames.length > 1) this.content.frames = frames;
    if (interval) this.content.interval = interval;
    if (!frames.length) {
      pictureNews.once('back', this.ask, this);
      const box = this.showsMissing && this.standIn();
      if (box) this.showBox(box);
    }
    this.emit('loaded', undefined);
  }

  /** Icons are told apart by their names; anything larger looks like its skin, if it has one. */
  private standIn(): Shape | undefined {
    const { width, height } = this;
    const isIcon = Math.max(width, height) <= 160 && Math.abs(width - height) < 40;
    if (this._skin && !(isIcon && Loader.namesMissing)) return new Shape(skins.get(this._skin).shape);
    return Loader.namesMissing ? missingBox(this._url) : undefined;
  }

  private showView(view: Component | undefined): void {
    this.view = view && this.add(view);
    this.arrange();
    this.emit('loaded', undefined);
  }

  override dispose(): void {
    pictureNews.offOwner(this);
    super.dispose();
  }

  private show(texture: Texture | undefined): void {
    pictureNews.offOwner(this);
    this.view?.dispose();
    this.view = undefined;
    this.box?.dispose();
    this.box = undefined;
    this.content.frames = texture ? [texture] : [];
    if (!this._url && !texture && this._skin) this.showBox(new Shape(skins.get(this._skin).shape));
    this.arrange();
  }

  private showBox(box: Shape): void {
    this.box = this.add(box, 0);
    this.arrange();
  }

  private arrange(): void {
    const texture = this.content.texture;
    if (texture) {
      if (this._autoSize) super.setSize(texture.width, texture.height);
      const fit = texture.slice ? 'stretch' : this._fit;
      const [x, y] = scales(fit, this, texture);
      this.content.setSize(texture.width * x, texture.height * y);
      centre(this.content, this);
    }
    for (const [i, piece] of this.row.entries()) {
      const step = i - (PIECES - 1) / 2;
      const flip = step % 2 !== 0;
      piece.texture = texture;
      piece.fit = this._fit;
      piece.setSize(this.width, this.height);
      piece.setScale(flip ? -1 : 1, 1);
      piece.x = (flip ? step + 1 : step) * this.width;
    }
    if (this.view) {
      if (this._autoSize) super.setSize(this.view.width, this.view.height);
      this.view.setScale(...scales(this._fit, this, this.view));
      centre(this.view, this);
    }
    if (this.box) arrangeBox(this.box, this, this._portion);
  }
}

function scales(fit: Fit, area: Size, own: Size): [x: number, y: number] {
  const x = area.width / (own.width || 1);
  const y = area.height / (own.height || 1);
  if (fit === 'stretch') return [x, y];
  const both = fit === 'none' ? 1 : fit === 'fit' ? Math.min(x, y) : Math.max(x, y);
  return [both, both];
}

function centre(node: DisplayNode, area: Size): void {
  node.x = (area.width - node.width * node.scaleX) / 2;
  node.y = (area.height - node.height * node.scaleY) / 2;
}

function arrangeBox(box: Shape, area: Size, portion: Portion | undefined): void {
  const share = portion?.share ?? 1;
  const across = portion?.from === 'left' || portion?.from === 'right';
  const down = portion?.from === 'top' || portion?.from === 'bottom';
  box.setSize(area.width * (across ? share : 1), area.height * (down ? share : 1));
  box.x = portion?.from === 'right' ? area.width - box.width : 0;
  box.y = portion?.from === 'bottom' ? area.height - box.height : 0;
  for (const label of box.children) label.setSize(box.width, box.height);
}

function missingBox(url: string): Shape {
  const name =
    url
      .split(/[?#]/)[0]
      .split('/')
      .pop()
      ?.replace(/\.\w+$/, '') ?? '';
  let hue = 0;
  for (const letter of name) hue = (hue * 31 + letter.charCodeAt(0)) % 360;
  const box = new Shape({ fill: [`hsl(${hue} 45% 52%)`, `hsl(${hue} 45% 30%)`], radius: 10 });
  const label = box.add(new TextField(name));
  label.fontSize = 14;
  label.color = '#ffffff';
  label.align = 'center';
  label.valign = 'middle';
  label.autoSize = 'shrink';
  return box;
}
