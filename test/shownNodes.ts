import type { DisplayNode } from '../src/platform/node';

/**
 * A node and all in it that is on the screen, from back to front. It is run inside of browsers as well, so it uses
 * nothing from outside.
 */
export function shownNodes(node: DisplayNode): DisplayNode[] {
  const shown: DisplayNode[] = [];
  const gather = (one: DisplayNode) => {
    if (!(one.visible && one.alpha > 0)) return;
    shown.push(one);
    for (const child of one.children) gather(child);
  };
  gather(node);
  return shown;
}
