import { Component } from '../../../platform/kit/component';
import { type DisplayNode, stage } from '../../../platform/node';

/**
 * The thing on the screen that a step names: "Head/LeavePageBox" is what is called LeavePageBox inside of Head, and
 * "list#2" the third row of a list. The frontmost one counts, but none in `cover`, whose parts have common names.
 */
export function findTarget(path: string, cover?: DisplayNode): DisplayNode | undefined {
  let found: DisplayNode | undefined = stage;
  for (const step of path.split('/')) {
    const [name, row] = step.split('#');
    found = found && findShown(found, name, cover);
    if (row !== undefined) found = found?.children[Number(row)];
  }
  return found?.isShown ? found : undefined;
}

function findShown(node: DisplayNode, name: string, cover?: DisplayNode): DisplayNode | undefined {
  for (const child of node.children.toReversed()) {
    if (!child.visible || child === cover) continue;
    const found = child.name === name ? child : findShown(child, name, cover);
    if (found) return found;
  }
  return undefined;
}

/** Whether a press on its middle reaches it, were it not for `cover`. */
export function isReachable(node: DisplayNode, cover: DisplayNode): boolean {
  const { x, y } = node.localToStage(node.width / 2, node.height / 2);
  const { touchable } = cover;
  cover.touchable = false;
  const hit = stage.hit(x, y);
  cover.touchable = touchable;
  return !!hit && (hit.isWithin(node) || (hit !== stage && node.isWithin(hit)));
}

/** Scrolls the lists in which it lies, as far as they hide it. */
export function bringIntoView(node: DisplayNode): void {
  for (let one = node; one.parent; one = one.parent)
    if (one.parent instanceof Component) one.parent.scrollPane?.scrollTo(one);
}
