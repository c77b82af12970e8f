import { type Box, boxOf, fills, shared } from '../box';
import type { View3D } from '../leaves';
import type { Matrix } from '../matrix';

/** How a node's colours reach the canvas; children take it over. */
export interface Look {
  alpha: number;
  /** 0 shows colours as they are, 1 is grey. */
  grey: number;
  additive: boolean;
}

/** What one draw call paints. */
export interface QuadStep {
  kind: 'quads';
  from: number;
  to: number;
  textures: WebGLTexture[];
  /** Cuts turned quads at the clip's edge; straight ones are cut when they are added. */
  scissor: Box | undefined;
  /** How many masks are in force. */
  level: number;
  /** 0 paints; 1 puts a mask in force where the quads are opaque, -1 ends it. */
  cut: 0 | 1 | -1;
}

/** A 3D view that is drawn straight into the canvas. */
export interface ViewStep {
  kind: 'view';
  view: View3D;
  box: Box;
  clip: Box | undefined;
  level: number;
}

export type Step = QuadStep | ViewStep;

/** Each vertex: x, y, u, v, colour, and four bytes of unit, grey, additive, straight alpha. */
export const floatsPerVertex = 6;
export const floatsPerQuad = 4 * floatsPerVertex;
const colorAt = 4;
const effectsAt = 5;
/** So many textures fit into one draw call. */
export const textureUnits = 4;

function isSame(a: QuadStep, b: QuadStep): boolean {
  if (a.to !== b.to || a.level !== b.level || a.cut !== b.cut) return false;
  if (a.textures.length !== b.textures.length || a.textures.some((t, i) => t !== b.textures[i])) return false;
  return isSameBox(a.scissor, b.scissor);
}

function isSameBox(p: Box | undefined, q: Box | undefined): boolean {
  if (!p || !q) return p === q;
  return p.left === q.left && p.top === q.top && p.right === q.right && p.bottom === q.bottom;
}

/**
 * The drawing of one frame as plain data: quads, and the steps that paint them. It can be played
 * again as long as nothing on the stage changes.
 */
export class QuadList {
  data = new Float32Array(2048 * floatsPerQuad);
  count = 0;
  steps: Step[] = [];
  /** 3D views whose textures must be drawn before the steps. */
  layers: View3D[] = [];
  /** Those that something covers: they keep their textures, but need no drawing. */
  covered: View3D[] = [];
  /** Quads outside are left out, quads across its edge are cut. */
  clip: Box | undefined;
  level = 0;
  /** Counts what is more than quads: masks, 3D views and covers. What draws any of them can't be patched. */
  specials = 0;
  /** Counts how often all that was drawn so far got covered. */
  covers = 0;
  /** The quads that patches have changed, until somebody has taken them over. */
  readonly patched = { from: Number.POSITIVE_INFINITY, to: 0 };

  private words = new Int32Array(this.data.buffer);
  private step: QuadStep | undefined;
  private cut: QuadStep['cut'] = 0;
  private texture: WebGLTexture | undefined;
  private color = 0;
  private effects = 0;
  private hasViews = false;
  private readonly canvas: Box = { left: 0, top: 0, right: 0, bottom: 0 };
  private readonly cover: Box = { ...this.canvas };
  /** The quad that is added now: left, top, right, bottom, u0, v0, u1, v1. */
  private readonly quad = new Float64Array(8);
  // Filled again for each turned quad.
  private readonly points = new Float64Array(8);
  private readonly uvs = new Float64Array(8);
  private readonly turned = new Float64Array(8);

  /** Whether the list must be played each frame, because a 3D scene may have moved. */
  get live(): boolean {
    return this.layers.length > 0 || this.hasViews;
  }

  reset(canvasWidth: number, canvasHeight: number): void {
    this.canvas.right = canvasWidth;
    this.canvas.bottom = canvasHeight;
    this.clip = undefined;
    this.drop();
    this.level = this.cut = this.specials = this.covers = this.covered.length = 0;
    this.forgetPatches();
  }

  /** Whether what is added now is a mask, or is cut by one. */
  get isMasked(): boolean {
    return this.level > 0 || this.cut !== 0;
  }

  /** Empties the list, to take quads for places of another one. */
  resetBeside(list: QuadList): void {
    this.reset(list.canvas.right, list.canvas.bottom);
    this.covers = list.covers;
  }

  /** Something opaque comes over an area. If that is the whole canvas, nothing below it needs to be drawn. */
  hide(m: Matrix, area: Box): void {
    if (this.level || this.cut || m.b || m.c) return;
    const box = boxOf(m, area, this.cover);
    if (fills(this.clip ? shared(box, this.clip) : box, this.canvas)) this.drop();
  }

  /**
   * Writes the quads of `patch` from `start` on over as many of its own. False if the steps that are there can't paint
   * them; the list must be recorded anew then.
   */
  patch(from: number, patch: QuadList, start = 0): boolean {
    for (const source of patch.steps as QuadStep[]) {
      for (let quad = Math.max(source.from, start); quad < source.to; quad++) {
        const place = from + quad - start;
        const target = this.stepOf(place);
        const unit = target.textures.indexOf(
          source.textures[patch.words[quad * floatsPerQuad + effectsAt] & 255],
        );
        // What needs no scissor lies within the patch's clip already.
        const isCut = !source.scissor && isSameBox(patch.clip, target.scissor);
        if (unit < 0 || !(isCut || isSameBox(source.scissor, target.scissor))) return false;
        this.overwrite(place, patch, quad, unit);
      }
    }
    return true;
  }

  forgetPatches(): void {
    this.patched.from = Number.POSITIVE_INFINITY;
    this.patched.to = 0;
  }

  /** Whether both lists paint the same picture. */
  equals(other: QuadList): boolean {
    if (this.live || other.live || this.count !== other.count) return false;
    if (this.steps.length !== other.steps.length) return false;
    if (!this.steps.every((step, i) => isSame(step as QuadStep, other.steps[i] as QuadStep))) return false;
    const end = this.count * floatsPerQuad;
    for (let i = 0; i < end; i++) if (this.words[i] !== other.words[i]) return false;
    return true;
  }

  /** Sets what the next quads look like. `straight` textures don't have their alpha multiplied in. */
  brush(texture: WebGLTexture, color: number, look: Look, straight = false): void {
    const alpha = (Math.min(look.alpha, 1) * 255 + 0.5) | 0;
    const share = alpha / 255;
    const red = ((color >> 16) & 255) * share;
    const green = ((color >> 8) & 255) * share;
    const blue = (color & 255) * share;
    this.texture = texture;
    this.color = (alpha << 24) | (blue << 16) | (green << 8) | red;
    this.effects = (straight ? 1 << 24 : 0) | (look.additive ? 1 << 16 : 0) | ((look.grey * 255) << 8);
  }

  /**
   * A rectangle of the space that `m` lays onto the canvas, with the texture's part that fills it. It is short so that
   * engines build it into its callers: numbers that are handed to a call each become garbage.
   */
  add(
    m: Matrix,
    left: number,
    top: number,
    right: number,
    bottom: number,
    u0: number,
    v0: number,
    u1: number,
    v1: number,
  ): void {
    const { quad } = this;
    quad[0] = left;
    quad[1] = top;
    quad[2] = right;
    quad[3] = bottom;
    quad[4] = u0;
    quad[5] = v0;
    quad[6] = u1;
    quad[7] = v1;
    this.addQuad(m);
  }

  private addQuad(m: Matrix): void {
    const { quad } = this;
    if (m.b || m.c) {
      const { points, uvs } = this;
      points[0] = points[6] = quad[0];
      points[1] = points[3] = quad[1];
      points[2] = points[4] = quad[2];
      points[5] = points[7] = quad[3];
      uvs[0] = uvs[6] = quad[4];
      uvs[1] = uvs[3] = quad[5];
      uvs[2] = uvs[4] = quad[6];
      uvs[5] = uvs[7] = quad[7];
      this.addCorners(m, points, uvs);
      return;
    }
    let x0 = m.a * quad[0] + m.tx;
    let x1 = m.a * quad[2] + m.tx;
    let y0 = m.d * quad[1] + m.ty;
    let y1 = m.d * quad[3] + m.ty;
    let u0 = quad[4];
    let v0 = quad[5];
    let u1 = quad[6];
    let v1 = quad[7];
    const clip = this.clip;
    if (clip) {
      const cutX0 = Math.min(Math.max(x0, clip.left), clip.right);
      const cutX1 = Math.min(Math.max(x1, clip.left), clip.right);
      const cutY0 = Math.min(Math.max(y0, clip.top), clip.bottom);
      const cutY1 = Math.min(Math.max(y1, clip.top), clip.bottom);
      if (cutX0 === cutX1 || cutY0 === cutY1) return;
      const perX = (u1 - u0) / (x1 - x0);
      const perY = (v1 - v0) / (y1 - y0);
      u1 += (cutX1 - x1) * perX;
      u0 += (cutX0 - x0) * perX;
      v1 += (cutY1 - y1) * perY;
      v0 += (cutY0 - y0) * perY;
      x0 = cutX0;
      x1 = cutX1;
      y0 = cutY0;
      y1 = cutY1;
    }
    const at = this.take(undefined);
    const { data } = this;
    const second = at + floatsPerVertex;
    const third = second + floatsPerVertex;
    const fourth = third + floatsPerVertex;
    data[at] = data[fourth] = x0;
    data[second] = data[third] = x1;
    data[at + 1] = data[second + 1] = y0;
    data[third + 1] = data[fourth + 1] = y1;
    data[at + 2] = data[fourth + 2] = u0;
    data[second + 2] = data[third + 2] = u1;
    data[at + 3] = data[second + 3] = v0;
    data[third + 3] = data[fourth + 3] = v1;
  }

  /** Any four corners in order, as x and y in turn; give one twice for a triangle. */
  addCorners(m: Matrix, points: ArrayLike<number>, uvs: ArrayLike<number>): void {
    const { turned, clip } = this;
    for (let i = 0; i < 8; i += 2) {
      turned[i] = m.a * points[i] + m.c * points[i + 1] + m.tx;
      turned[i + 1] = m.b * points[i] + m.d * points[i + 1] + m.ty;
    }
    let crosses = false;
    if (clip) {
      const left = Math.min(turned[0], turned[2], turned[4], turned[6]);
      const right = Math.max(turned[0], turned[2], turned[4], turned[6]);
      const top = Math.min(turned[1], turned[3], turned[5], turned[7]);
      const bottom = Math.max(turned[1], turned[3], turned[5], turned[7]);
      if (right <= clip.left || left >= clip.right || bottom <= clip.top || top >= clip.bottom) return;
      crosses = left < clip.left || right > clip.right || top < clip.top || bottom > clip.bottom;
    }
    const at = this.take(crosses ? clip : undefined);
    for (let i = 0; i < 4; i++) {
      const vertex = at + i * floatsPerVertex;
      this.data[vertex] = turned[2 * i];
      this.data[vertex + 1] = turned[2 * i + 1];
      this.data[vertex + 2] = uvs[2 * i];
      this.data[vertex + 3] = uvs[2 * i + 1];
    }
  }

  addLayer(view: View3D): void {
    this.specials++;
    this.layers.push(view);
  }

  addView(view: View3D, box: Box): void {
    this.specials++;
    this.hasViews = true;
    this.steps.push({ kind: 'view', view, box, clip: this.clip, level: this.level });
    this.step = undefined;
  }

  /** What `draw` adds becomes a mask for all that follows, until `endMask` with the returned steps. */
  beginMask(draw: () => void): QuadStep[] {
    const first = this.steps.length;
    this.specials++;
    this.step = undefined;
    this.cut = 1;
    draw();
    this.cut = 0;
    this.step = undefined;
    this.level++;
    return this.steps.slice(first).filter(s => s.kind === 'quads');
  }

  endMask(mask: readonly QuadStep[]): void {
    for (const step of mask) this.steps.push({ ...step, level: this.level, cut: -1 });
    this.level--;
    this.step = undefined;
  }

  private drop(): void {
    this.specials++;
    this.covers++;
    this.count = this.steps.length = 0;
    this.step = undefined;
    this.hasViews = false;
    if (this.layers.length) this.covered.push(...this.layers.splice(0));
  }

  private stepOf(quad: number): QuadStep {
    for (const step of this.steps) if (step.kind === 'quads' && step.to > quad) return step;
    throw new Error(`No step paints quad ${quad}`);
  }

  private overwrite(quad: number, patch: QuadList, source: number, unit: number): void {
    const { words, patched } = this;
    let differs = false;
    for (let i = 0; i < floatsPerQuad; i++) {
      const word = patch.words[source * floatsPerQuad + i];
      const wanted = i % floatsPerVertex === effectsAt ? (word & ~255) | unit : word;
      differs ||= words[quad * floatsPerQuad + i] !== wanted;
      words[quad * floatsPerQuad + i] = wanted;
    }
    if (!differs) return;
    patched.from = Math.min(patched.from, quad);
    patched.to = Math.max(patched.to, quad + 1);
  }

  /** Makes room for a quad of the brush's look in a fitting step; returns where its floats begin. */
  private take(scissor: Box | undefined): number {
    const texture = this.texture!;
    let step = this.step;
    // A straight quad is cut already, so it may also stand in a step that the same clip cuts.
    const fits = step && (step.scissor === scissor || (!scissor && step.scissor === this.clip));
    let unit = fits ? step!.textures.indexOf(texture) : -1;
    if (!step || !fits || (unit < 0 && step.textures.length === textureUnits)) {
      const { count, level, cut } = this;
      step = { kind: 'quads', from: count, to: count, textures: [], scissor, level, cut };
      this.steps.push((this.step = step));
    }
    if (unit < 0) unit = step.textures.push(texture) - 1;

    const at = this.count++ * floatsPerQuad;
    step.to = this.count;
    if (at + floatsPerQuad > this.data.length) this.grow();
    for (let vertex = at; vertex < at + floatsPerQuad; vertex += floatsPerVertex) {
      this.words[vertex + colorAt] = this.color;
      this.words[vertex + effectsAt] = this.effects | unit;
    }
    return at;
  }

  private grow(): void {
    const larger = new Float32Array(this.data.length * 2);
    larger.set(this.data);
    this.data = larger;
    this.words = new Int32Array(larger.buffer);
  }
}
