import type { DisplayNode } from './node';

/** A rectangle of a node's own space. */
export interface Extent {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Outlines, shadows and accents reach so far over a node's edge. */
const overhang = 24;

/**
 * What a node and all that it shows cover, at most. Kept until something below moves, so that a
 * painter can pass over whole rows of a scrolled list.
 */
export function extentOf(node: DisplayNode): Extent {
  if (node.extent) return node.extent;
  const extent = {
    left: -overhang,
    top: -overhang,
    right: node.width + overhang,
    bottom: node.height + overhang,
  };
  for (const child of node.clip ? [] : node.children) {
    if (!child.visible) continue;
    const inner = child.children.length ? extentOf(child) : ownExtent(child);
    const m = child.localMatrix;
    const x0 = Math.min(m.a * inner.left, m.a * inner.right) + Math.min(m.c * inner.top, m.c * inner.bottom);
    const x1 = Math.max(m.a * inner.left, m.a * inner.right) + Math.max(m.c * inner.top, m.c * inner.bottom);
    const y0 = Math.min(m.b * inner.left, m.b * inner.right) + Math.min(m.d * inner.top, m.d * inner.bottom);
    const y1 = Math.max(m.b * inner.left, m.b * inner.right) + Math.max(m.d * inner.top, m.d * inner.bottom);
    if (x0 + m.tx < extent.left) extent.left = x0 + m.tx;
    if (x1 + m.tx > extent.right) extent.right = x1 + m.tx;
    if (y0 + m.ty < extent.top) extent.top = y0 + m.ty;
    if (y1 + m.ty > extent.bottom) extent.bottom = y1 + m.ty;
  }
  node.extent = extent;
  return extent;
}

const own: Extent = { left: -overhang, top: -overhang, right: 0, bottom: 0 };

function ownExtent(leaf: DisplayNode): Extent {
  own.right = leaf.width + overhang;
  own.bottom = leaf.height + overhang;
  return own;
}
