import { type Box, boxOf } from './box';
import type { DisplayNode } from './node';

/** Outlines, shadows and accents reach so far over a node's edge. */
const overhang = 24;

/**
 * What a node and all that it shows cover in its own space, at most. Kept until something below moves,
 * so that a painter can pass over whole rows of a scrolled list.
 */
export function extentOf(node: DisplayNode): Box {
  if (node.extent) return node.extent;
  const extent = ownExtent(node);
  for (const child of node.clip ? [] : node.children) {
    if (!child.visible) continue;
    const box = boxOf(child.localMatrix, child.children.length ? extentOf(child) : ownExtent(child));
    extent.left = Math.min(extent.left, box.left);
    extent.top = Math.min(extent.top, box.top);
    extent.right = Math.max(extent.right, box.right);
    extent.bottom = Math.max(extent.bottom, box.bottom);
  }
  node.extent = extent;
  return extent;
}

const ownExtent = ({ width, height }: DisplayNode): Box => ({
  left: -overhang,
  top: -overhang,
  right: width + overhang,
  bottom: height + overhang,
});
