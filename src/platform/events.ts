import type { DisplayNode } from './node';

/** A pointer notice on its way up through the tree. */
export interface PointerNotice {
  /** Place on the stage, in design units. */
  x: number;
  y: number;
  /** The topmost node under the pointer. */
  target: DisplayNode;
  /** The node whose handler runs. */
  current: DisplayNode;
  /** Turn of the wheel; 0 for all else. */
  wheel: number;
  /** Of a release: the system has taken the touch over. What follows the finger ends, but nothing is set off. */
  isCancelled: boolean;
  stopped: boolean;
  stop(): void;
}

/** Every event that a node or a kit object can raise. */
export interface NodeEvents {
  press: PointerNotice;
  move: PointerNotice;
  release: PointerNotice;
  /** Pressed and released on the same node, without a drag between. */
  click: PointerNotice;
  /** The pointer came onto the node, or left it, with all that it holds. */
  enter: PointerNotice;
  leave: PointerNotice;
  wheel: PointerNotice;
  /** The node came onto the stage, itself or with a container above it. */
  onStage: undefined;
  /** The node left the stage, itself or with a container above it. */
  offStage: undefined;
  /** This very node was taken out of its parent. */
  removed: undefined;
  /** Width or height changed. */
  resize: undefined;
  /** Its `visible` changed. */
  shown: undefined;
  /** On the stage: the page came to the front or went behind, see `pageVisible`. */
  visibilitychange: undefined;

  /** A list or scrolling component moved, came to rest, or a row was tapped. */
  scroll: undefined;
  scrollEnd: undefined;
  itemClick: DisplayNode;
  /** A list has placed its rows anew. */
  arranged: undefined;
  /** A slider, an input, a controller or a selectable button changed. */
  change: undefined;
  changeEnd: undefined;
  focus: undefined;
  blur: undefined;
  /** A link in rich text was tapped; carries its target. */
  link: string;
  /** The picture of a loader arrived, or is known to be missing. */
  loaded: undefined;
}

const pointerTypes = ['press', 'move', 'release', 'click', 'enter', 'leave', 'wheel'] as const;
export type PointerType = (typeof pointerTypes)[number];
export const pointerEvents: ReadonlySet<keyof NodeEvents> = new Set(pointerTypes);
