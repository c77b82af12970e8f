import { type NodeEvents, pointerEvents } from './events';
import { DisplayNode } from './node';

/** Pixels that several textures share. The browser side knows what `pixels` is. */
export interface Sheet {
  readonly url: string;
  readonly width: number;
  readonly height: number;
  readonly pixels: unknown;
}

/** A part of a sheet, in its pixels. `slice` names the unstretched margins: left, top, right, bottom. */
export interface Texture {
  readonly sheet: Sheet;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly slice?: readonly [number, number, number, number];
}

/** How much of a picture is shown, cut and not squeezed: bars, cool-downs, rings. */
export interface Portion {
  from: 'left' | 'right' | 'top' | 'bottom' | 'clock' | 'counterclock';
  share: number;
}

/** A drawn rectangle: panels, buttons, covers and stand-ins need no picture file. */
export interface ShapeStyle {
  /** One colour, or the colours at top and bottom. */
  fill?: string | readonly [string, string];
  radius?: number;
  border?: number;
  /** One colour, or the colours at top and bottom. */
  borderColor?: string | readonly [string, string];
  /** A fine second line inside the border. */
  line?: string;
  /** A light line inside the upper edge. */
  gloss?: string;
  /** A soft shadow below, this many units wide. */
  shadow?: number;
  /** Another form than a rectangle: the data of an SVG path in a box of 100 by 100. It keeps its proportions. */
  path?: string;
  /** An oval that fills the area. */
  oval?: true;
}

/** Decoration: lets the pointer through until somebody listens on it. */
export abstract class Leaf extends DisplayNode {
  override touchable = false;

  override on<K extends keyof NodeEvents>(type: K, fn: (event: NodeEvents[K]) => void, owner?: object): void {
    super.on(type, fn, owner);
    if (pointerEvents.has(type)) this.touchable = true;
  }
}

export class Picture extends Leaf {
  private _texture: Texture | undefined;
  private _color = 0xffffff;
  private _tiled = false;
  private _portion: Portion | undefined;

  constructor(texture?: Texture) {
    super();
    if (!texture) return;
    this._texture = texture;
    this.setSize(texture.width, texture.height);
  }

  get texture(): Texture | undefined {
    return this._texture;
  }
  set texture(value: Texture | undefined) {
    if (value === this._texture) return;
    this._texture = value;
    this.changed();
  }
  /** Multiplied into the picture. */
  get color(): number {
    return this._color;
  }
  set color(value: number) {
    if (value === this._color) return;
    this._color = value;
    this.changed();
  }
  get tiled(): boolean {
    return this._tiled;
  }
  set tiled(value: boolean) {
    if (value === this._tiled) return;
    this._tiled = value;
    this.changed();
  }
  get portion(): Portion | undefined {
    return this._portion;
  }
  set portion(value: Portion | undefined) {
    if (value === this._portion) return;
    this._portion = value;
    this.changed();
  }
}

export class Shape extends Leaf {
  /** What a painter keeps of it from frame to frame. */
  raster: unknown;
  private _style: ShapeStyle;

  constructor(style: ShapeStyle = {}) {
    super();
    this._style = style;
  }

  get style(): ShapeStyle {
    return this._style;
  }
  /** Styles are compared by identity: give a new object, don't change the old one. */
  set style(value: ShapeStyle) {
    if (value === this._style) return;
    this._style = value;
    this.changed();
  }
}

/** A window onto a 3D scene at this place of the tree. `scene` is opaque here; the 3D side knows it. */
export class View3D extends Leaf {
  private _scene: object | undefined;
  /** Lies over the whole stage, wherever it hangs. What is above it still clips and fades it. */
  fillsStage = false;
  /** Smooth edges. They cost a texture of the view's size: views without solid figures do without. */
  smooth = true;

  constructor(scene?: object) {
    super();
    this._scene = scene;
  }

  /** Without a scene it costs nothing. */
  get scene(): object | undefined {
    return this._scene;
  }
  set scene(value: object | undefined) {
    if (value === this._scene) return;
    this._scene = value;
    this.changed();
  }
}
