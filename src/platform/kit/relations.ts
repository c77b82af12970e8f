import type { DisplayNode } from '../node';

/**
 * How a child follows the size of its parent, a component: each number is the share of the growth that it takes, so
 * `x: 1` keeps the distance to the right edge and `x: 0.5` the place in the middle.
 */
export interface Relation {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
}

/** Moves the children of a container whose size has changed. */
export function followSize(parent: DisplayNode, oldWidth: number, oldHeight: number): void {
  const dx = parent.width - oldWidth;
  const dy = parent.height - oldHeight;
  for (const child of parent.children) {
    const { relation } = child;
    if (!relation) continue;
    child.setSize(child.width + dx * (relation.width ?? 0), child.height + dy * (relation.height ?? 0));
    child.setPosition(child.x + dx * (relation.x ?? 0), child.y + dy * (relation.y ?? 0));
  }
}
