import type { DisplayNode } from '../src/platform/node';

/**
 * A node and all in it that is on the screen, from back to front. It is run inside of browsers as well, so it uses
 * nothing from outside.
 */
export function shownNodes(node: DisplayNode): DisplayNode[] {
  return node.visible && node.alpha > 0 ? [node, ...node.children.flatMap(child => shownNodes(child))] : [];
}
