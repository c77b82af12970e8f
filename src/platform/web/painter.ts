import { type Box, boxOf, misses, shared } from '../box';
import { changes } from '../changes';
import { extentOf } from '../extent';
import { Picture, Shape, type Texture, View3D } from '../leaves';
import { identity } from '../matrix';
import type { DisplayNode } from '../node';
import { pictures } from '../pictures';
import { TextField } from '../text/textField';
import { type Draw3D, Gpu } from './gpu';
import { InkAtlas } from './inkAtlas';
import { addPicture, sourceOf } from './pictureQuads';
import { QuadList, type QuadStep } from './quadList';
import { addShape } from './shapes';
import { SheetTextures } from './sheetTextures';
import { type Place, Span } from './span';
import { addText, forgetAdvances } from './textQuads';

/** Stands in a text where a picture is missing. */
const missingColor = 0x8a7fa8;

/** A node that draws more than this share of a large list is no cheaper to patch than the whole to record. */
const largestPatch = { share: 0.25, quads: 200 } as const;

/**
 * Draws the display tree. After a change it draws the changed nodes anew, over their old quads; only when those
 * don't fit, it walks the whole tree. While nothing but a 3D scene moves it repeats the same drawing, and a still
 * screen is left alone.
 */
export class Painter {
  /** Draws the 3D views. Until somebody sets it they stay empty. */
  draw3d: Draw3D | undefined;
  /** Called when a 3D view is to be seen and nobody draws it yet. */
  on3DNeeded: (() => void) | undefined;
  /** Canvas pixels for one design unit. */
  private scaleY = 1;
  /** Whether the canvas shows something else than the last drawing. */
  private isStale = true;
  private readonly gpu: Gpu;
  private readonly inks: InkAtlas;
  private readonly sheets: SheetTextures;
  private quads = new QuadList();
  /** The drawing before this one. */
  private last = new QuadList();
  /** Takes the quads of a frame's changed nodes. In the drawing they stand so much further on. */
  private readonly patch = new QuadList();
  private patchAt = 0;
  private visits = 0;
  private readonly canvas = new Span();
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
    this.canvas.a = scaleX;
    this.canvas.d = this.scaleY = scaleY;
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
    const differs = this.isStale || changes.pending ? this.follow(root) : false;
    if (differs || this.quads.live) this.gpu.play(this.quads, this.draw3d);
  }

  /** Brings the drawing up to date. False if it stays the same: what has changed may be covered, or off the canvas. */
  private follow(root: DisplayNode): boolean {
    const { gpu, inks } = this;
    const { drawn } = inks;
    const changed = changes.take();
    this.patch.resetBeside(this.quads);
    // New inks need a whole walk, which tells the atlas what it may throw out.
    const isPatched = !this.isStale && changed?.every(node => this.patchNode(node)) && drawn === inks.drawn;
    const wasPatched = this.quads.patched.to > 0;
    if (isPatched) {
      if (wasPatched) gpu.uploadPatches(this.quads);
      this.quads.forgetPatches();
      return wasPatched;
    }
    this.record(root);
    if (!this.isStale && !wasPatched && drawn === inks.drawn && this.quads.equals(this.last)) return false;
    this.isStale = false;
    gpu.upload(this.quads);
    return true;
  }

  private record(root: DisplayNode): void {
    const { width, height } = this.gl.canvas;
    [this.quads, this.last] = [this.last, this.quads];
    this.inks.beginFrame();
    this.sheets.beginFrame();
    this.quads.reset(width, height);
    this.visit(root, this.canvas);
    this.draw3d?.keepLayers([...this.quads.layers, ...this.quads.covered]);
  }

  /** Redraws a changed node, or the last one above it that the walk has reached. False if that can't be done. */
  private patchNode(changed: DisplayNode): boolean {
    if (!changed.isShown) return true;
    let target = changed;
    for (let node = changed; node.parent; node = node.parent) {
      if (Span.of(node).visit <= Span.of(node.parent).visit) target = node.parent;
    }
    const span = Span.of(target);
    return (
      span.covers < this.quads.covers ||
      (!!target.parent && this.redraw(target, span, Span.of(target.parent)))
    );
  }

  private redraw(node: DisplayNode, span: Span, outer: Span): boolean {
    const { quads, patch } = this;
    const count = span.to - span.from;
    const isLarge = count > Math.max(quads.count * largestPatch.share, largestPatch.quads);
    if (!span.isPatchable || isLarge) return false;
    const { count: start, specials } = patch;
    patch.clip = outer.clip;
    this.quads = patch;
    this.patchAt = span.from - start;
    this.visit(node, outer);
    this.patchAt = 0;
    this.quads = quads;
    return (
      patch.specials === specials && patch.count === start + count && quads.patch(span.from, patch, start)
    );
  }

  private visit(node: DisplayNode, outer: Place): void {
    const { quads, patchAt } = this;
    const { specials } = quads;
    const span = Span.of(node);
    span.visit = ++this.visits;
    span.from = patchAt + quads.count;
    if (node.visible && span.lay(node, outer)) this.visitShown(node, span);
    span.to = patchAt + quads.count;
    span.isPatchable = specials === quads.specials && !quads.isMasked;
    span.covers = quads.covers;
  }

  private visitShown(node: DisplayNode, span: Span): void {
    const { quads } = this;
    const clip = quads.clip;
    if (clip && node.children.length && misses(boxOf(span, extentOf(node), reach), clip)) return;

    let cut: QuadStep[] | undefined;
    if (node.clip) {
      if (span.b || span.c) {
        cut = this.cutTurned(node, span);
      } else {
        const box = clipOf(node, span, clip);
        if (box.right <= box.left || box.bottom <= box.top) return;
        quads.clip = box;
      }
    }
    span.clip = quads.clip;
    this.draw(node, span);
    this.visitChildren(node, span);
    if (cut) quads.endMask(cut);
    quads.clip = clip;
  }

  private visitChildren({ children, overlays, mask }: DisplayNode, place: Place): void {
    const masks = mask && this.cutByMask(mask, place);
    for (let i = 0; i < children.length; i++) if (children[i] !== mask) this.visit(children[i], place);
    for (let i = 0; i < overlays.length; i++) this.visit(overlays[i], place);
    if (masks) this.quads.endMask(masks);
  }

  // The two cuts stand apart, since their closures would cost every visited node an allocation.

  private cutTurned(node: DisplayNode, place: Place): QuadStep[] {
    return this.quads.beginMask(() => this.addPlain(areaOf(node), place));
  }

  private cutByMask(mask: DisplayNode, place: Place): QuadStep[] {
    return this.quads.beginMask(() => this.visit(mask, { ...place, alpha: 1 }));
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
        changes.everything = true;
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
    const { alpha, grey, additive } = look;
    const place = view.fillsStage ? { ...identity(), alpha, grey, additive } : look;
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
    quads.addLayer(view);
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

/** Filled again for each node that may lie outside of its clip. */
const reach: Box = { left: 0, top: 0, right: 0, bottom: 0 };

const areaOf = ({ width, height }: DisplayNode): Box => ({ left: 0, top: 0, right: width, bottom: height });

/** What an upright node that cuts its children leaves of the clip around it. */
function clipOf(node: DisplayNode, place: Place, outer: Box | undefined): Box {
  const box = boxOf(place, areaOf(node));
  return outer ? shared(box, outer) : box;
}
