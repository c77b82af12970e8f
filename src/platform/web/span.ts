import type { Box } from '../box';
import { clamp } from '../clamp';
import type { Matrix } from '../matrix';
import type { DisplayNode } from '../node';
import type { Look } from './quadList';

/** Where a node lies on the canvas, and how its colours reach it. */
export interface Place extends Matrix, Look {}

/** What the painter remembers of its last visit to a node: the place, and the quads that it and all below it drew. */
export class Span implements Place {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;
  alpha = 1;
  grey = 0;
  additive = false;
  /** What cuts the node's children. */
  clip: Box | undefined = undefined;

  /** The number of the visit. If the parent's is higher, the node was passed over since, and its span is void. */
  visit = 0;
  from = 0;
  to = 0;
  isPatchable = false;
  /** The list's `covers` at the end of the visit: with fewer than it has now, the node lies under a cover. */
  covers = 0;

  static of(node: DisplayNode): Span {
    return (node.span ??= new Span()) as Span;
  }

  /** Takes the node's place within its parent's. False if nothing of it can be seen. */
  lay({ localMatrix: m, alpha, saturation, additive }: DisplayNode, outer: Place): boolean {
    this.a = outer.a * m.a + outer.c * m.b;
    this.b = outer.b * m.a + outer.d * m.b;
    this.c = outer.a * m.c + outer.c * m.d;
    this.d = outer.b * m.c + outer.d * m.d;
    this.tx = outer.a * m.tx + outer.c * m.ty + outer.tx;
    this.ty = outer.b * m.tx + outer.d * m.ty + outer.ty;
    this.alpha = outer.alpha * Math.min(alpha, 1);
    const colour = 1 - clamp(-saturation / 100, 0, 1);
    this.grey = 1 - (1 - outer.grey) * colour;
    this.additive = outer.additive || additive;
    return alpha > 0;
  }
}
