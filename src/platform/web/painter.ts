import { type Box, boxOf, misses, shared } from '../box';
import { extentOf } from '../extent';
import { Picture, Shape, type Texture, View3D } from '../leaves';
import { identity, type Matrix } from '../matrix';
import { changes, type DisplayNode } from '../node';
import { pictures } from '../pictures';
import { TextField } from '../text/textField';
import { type Draw3D, Gpu } from './gpu';
import { InkAtlas } from './inkAtlas';
import { addPicture, sourceOf } from './pictureQuads';
import { type Look, QuadList } from './quadList';
import { addShape } from './shapes';
import { SheetTextures } from './sheetTextures';
import { addText, forgetAdvances } from './textQuads';

/** Stands in a text where a picture is missing. */
const missingColor = 0x8a7fa8;

/** Where a node lies on the canvas, and how its colours reach it. */
interface Place extends Matrix, Look {}

/**
 * Draws the display tree. It walks the tree only after a change; while nothing but a 3D scene moves
 * it repeats the same drawing, and a still screen is left alone.
 */
export class Painter {
  /** Draws the 3D views. Until somebody sets it they stay empty. */
  draw3d: Draw3D | undefined;
  /** Called when a 3D view is to be seen and nobody draws it yet. */
  on3DNeeded: (() => void) | undefined;
  /** Canvas pixels for one design unit. */
  private scaleX = 1;
  private scaleY = 1;
  /** Whether the canvas shows something else than the last drawing. */
  private isStale = true;
  private readonly gpu: Gpu;
  private readonly inks: InkAtlas;
  private readonly sheets: SheetTextures;
  private quads = new QuadList();
  /** The drawing before this one. */
  private last = new QuadList();
  private readonly places: Place[] = [];
  private readonly inlinePictures = new Map<string, Texture | 'missing' | undefined>();

  constructor(readonly gl: WebGL2RenderingContext) {
    this.gpu = new Gpu(gl);
    this.inks = new InkAtlas(gl);
    this.sheets = new SheetTextures(gl);
  }

  /** Draw calls of the last frame that was painted, without those of 3D views. */
  get draws(): number {
    return this.gpu.draws;
  }

  /** The canvas has another size; takes its pixels for one design unit. */
  resize(scaleX: number, scaleY: number): void {
    if (scaleY !== this.scaleY) this.inks.clear();
    this.scaleX = scaleX;
    this.scaleY = scaleY;
    this.gpu.resize();
    this.draw3d?.resize(this.gl.canvas.width, this.gl.canvas.height);
    this.isStale = true;
  }

  /** Texts must be drawn anew, because a font has arrived. */
  forgetTexts(): void {
    forgetAdvances();
    this.inks.clear();
    this.isStale = true;
  }

  /** The browser has given the context back, empty. */
  restore(): void {
    this.inks.clear();
    this.sheets.clear();
    this.gpu.init();
    this.isStale = true;
  }

  render(root: DisplayNode): void {
    const { gpu, inks } = this;
    if (changes.pending || this.isStale) {
      changes.pending = false;
      const { drawn } = inks;
      this.record(root);
      // What has changed may be covered, or stand outside of the canvas.
      if (!this.isStale && drawn === inks.drawn && this.quads.equals(this.last)) return;
      this.isStale = false;
      gpu.upload(this.quads);
    } else if (!this.quads.live) {
      return;
    }
    gpu.play(this.quads, this.draw3d);
  }

  private record(root: DisplayNode): void {
    const {
      canvas: { width, height },
    } = this.gl;
    [this.quads, this.last] = [this.last, this.quads];
    this.inks.beginFrame();
    this.sheets.beginFrame();
    this.quads.reset(width, height);
    const canvas = { ...identity(), a: this.scaleX, d: this.scaleY, alpha: 1, grey: 0, additive: false };
    this.visit(root, canvas, 0);
    this.draw3d?.keepLayers([...this.quads.layers, ...this.quads.covered]);
  }

  private visit(node: DisplayNode, outer: Place, depth: number): void {
    if (!node.visible || node.alpha <= 0) return;
    const { quads } = this;
    const clip = quads.clip;
    const place = this.placeOf(node, outer, depth);
    if (clip && node.children.length && misses(boxOf(place, extentOf(node)), clip)) return;

    let cut: ReturnType<QuadList['beginMask']> | undefined;
    if (node.clip) {
      const area = { left: 0, top: 0, right: node.width, bottom: node.height };
      if (place.b || place.c) {
        cut = quads.beginMask(() => this.addPlain(area, place));
      } else {
        const box = boxOf(place, area);
        if (clip && misses(box, clip)) return;
        quads.clip = clip ? shared(box, clip) : box;
      }
    }
    this.draw(node, place);
    this.visitChildren(node, place, depth);
    if (cut) quads.endMask(cut);
    quads.clip = clip;
  }

  private visitChildren({ children, overlays, mask }: DisplayNode, place: Place, depth: number): void {
    const masks = mask && this.quads.beginMask(() => this.visit(mask, { ...place, alpha: 1 }, depth + 1));
    for (const child of children) if (child !== mask) this.visit(child, place, depth + 1);
    for (const overlay of overlays) this.visit(overlay, place, depth + 1);
    if (masks) this.quads.endMask(masks);
  }

  private placeOf(node: DisplayNode, outer: Place, depth: number): Place {
    const m = node.localMatrix;
    const place = (this.places[depth] ??= { ...identity(), alpha: 1, grey: 0, additive: false });
    place.a = outer.a * m.a + outer.c * m.b;
    place.b = outer.b * m.a + outer.d * m.b;
    place.c = outer.a * m.c + outer.c * m.d;
    place.d = outer.b * m.c + outer.d * m.d;
    place.tx = outer.a * m.tx + outer.c * m.ty + outer.tx;
    place.ty = outer.b * m.tx + outer.d * m.ty + outer.ty;
    place.alpha = outer.alpha * Math.min(node.alpha, 1);
    const colour = 1 - Math.min(Math.max(-node.saturation / 100, 0), 1);
    place.grey = 1 - (1 - outer.grey) * colour;
    place.additive = outer.additive || node.additive;
    return place;
  }

  private draw(node: DisplayNode, place: Place): void {
    if (node instanceof Picture) addPicture(this.quads, this.sheets, node, place, place);
    else if (node instanceof TextField) this.drawText(node, place);
    else if (node instanceof Shape) addShape(this.quads, this.inks, node, place, place, this.scaleY);
    else if (node instanceof View3D) this.drawView(node, place);
  }

  private drawText(field: TextField, place: Place): void {
    for (const run of field.runs) {
      if (run.picture) this.drawInline(run.picture, run.x, run.y, run.width, run.height, place);
      else addText(this.quads, this.inks, run, place, place, this.scaleY);
    }
  }

  private drawInline(url: string, x: number, y: number, width: number, height: number, place: Place): void {
    if (!this.inlinePictures.has(url)) {
      this.inlinePictures.set(url, undefined);
      pictures.request(url, texture => {
        this.inlinePictures.set(url, texture ?? 'missing');
        changes.pending = true;
      });
    }
    const texture = this.inlinePictures.get(url);
    if (texture === 'missing') {
      this.addPlain({ left: x, top: y, right: x + width, bottom: y + height }, place, missingColor);
      return;
    }
    const entry = texture && this.sheets.get(texture.sheet);
    if (!entry) return;
    const { u0, v0, u1, v1 } = sourceOf(texture);
    this.quads.brush(entry.texture, 0xffffff, place, entry.straight);
    this.quads.add(place, x, y, x + width, y + height, u0, v0, u1, v1);
  }

  /** Straight into the canvas; while the view fades or is turned, or to be smooth, into a texture first. */
  private drawView(view: View3D, look: Place): void {
    if (!view.scene) return;
    const { quads, draw3d, gl } = this;
    const { width, height } = view.fillsStage ? gl.canvas : view;
    const place = view.fillsStage ? { ...look, ...identity() } : look;
    const box = boxOf(place, { left: 0, top: 0, right: width, bottom: height });
    if (!draw3d) this.on3DNeeded?.();
    if (!draw3d || box.right <= box.left || box.bottom <= box.top) return;
    if (quads.clip && misses(box, quads.clip)) return;
    const isPlain = place.alpha >= 1 && !place.b && !place.c && !place.grey && !place.additive;
    if (isPlain && !view.smooth) {
      quads.addView(view, box);
      return;
    }
    const pixelsAcross = Math.round(width * Math.hypot(place.a, place.b));
    const pixelsDown = Math.round(height * Math.hypot(place.c, place.d));
    quads.layers.push(view);
    quads.brush(draw3d.layer(view, pixelsAcross, pixelsDown), 0xffffff, place);
    // Rows of a drawn texture run from the bottom up.
    quads.add(place, 0, 0, width, height, 0, 1, 1, 0);
  }

  private addPlain(area: Box, place: Place, color = 0xffffff): void {
    const white = this.inks.get('white', 4, 4, context => {
      context.fillStyle = '#ffffff';
      context.fillRect(0, 0, 4, 4);
    });
    const u = (white.u0 + white.u1) / 2;
    const v = (white.v0 + white.v1) / 2;
    this.quads.brush(white.texture, color, place);
    this.quads.add(place, area.left, area.top, area.right, area.bottom, u, v, u, v);
  }
}
