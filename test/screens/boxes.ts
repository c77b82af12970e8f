import { type Area, type Box, boxOf as movedBox, shared } from '../../src/platform/box';
import { Component } from '../../src/platform/kit/component';
import { type DisplayNode, stage } from '../../src/platform/node';

// Where things lie on the stage.

/** The upright box around an area of a node's own space; around the whole node, if none is named. */
export function boxOf(node: DisplayNode, area?: Area): Box {
  const { x, y, width, height } = area ?? { x: 0, y: 0, width: node.width, height: node.height };
  return movedBox(node.stageMatrix, { left: x, top: y, right: x + width, bottom: y + height });
}

export const around = (boxes: readonly Box[]): Box => ({
  left: Math.min(...boxes.map(box => box.left)),
  top: Math.min(...boxes.map(box => box.top)),
  right: Math.max(...boxes.map(box => box.right)),
  bottom: Math.max(...boxes.map(box => box.bottom)),
});

export const widthOf = (box: Box) => box.right - box.left;
export const heightOf = (box: Box) => box.bottom - box.top;

/** How far a box stands out of another, at most. */
export const overhang = (box: Box, frame: Box) =>
  Math.max(frame.left - box.left, frame.top - box.top, box.right - frame.right, box.bottom - frame.bottom);

/** What holds a node, from its parent outwards. */
export const holdersOf = (node: DisplayNode): DisplayNode[] => node.lineage.slice(1);

export const scrollPaneOf = (node: DisplayNode) => (node instanceof Component ? node.scrollPane : undefined);

export const cuts = (node: DisplayNode) => node.clip || !!node.mask || node === stage;

/** The box in which a node that cuts shows its children. */
export const frameOf = (node: DisplayNode) => boxOf(node.mask ?? node);

/** The part of the stage in which a node can be seen. */
export const windowOf = (node: DisplayNode): Box => node.lineage.filter(cuts).map(frameOf).reduce(shared);
