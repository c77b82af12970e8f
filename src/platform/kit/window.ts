import type { NodeEvents, PointerNotice } from '../events';
import { type DisplayNode, stage } from '../node';
import { pointer } from '../pointer';
import { Component } from './component';

/** Where windows and popups are shown. The game sets its own root. */
export const windowRoot: { node: DisplayNode } = { node: stage };

/** A layer over the screens that comes and goes; windows with a higher `sortingOrder` stand in front. */
export class Window extends Component {
  override opaque = false;

  constructor(sortingOrder = 0) {
    super();
    this.sortingOrder = sortingOrder;
  }

  get isShowing(): boolean {
    return !!this.parent;
  }

  show(): void {
    if (!this.parent) windowRoot.node.add(this);
  }

  hide(): void {
    this.removeSelf();
  }
}

/** Popups stand over pages and dialogs, and under tips, notices and guides. */
const popupOrder = 60000;
/** Room between a popup and what it belongs to. */
const distance = 4;

const watches = new WeakMap<DisplayNode, () => void>();

export interface PopupOptions {
  /** What the popup belongs to: it stands below or above it. The pointer's place when left out. */
  at?: DisplayNode;
  /** Below its node as a rule, and above it where there is no room. */
  side?: 'below' | 'above';
}

/** Shows a view at a place until the player presses anywhere outside it, or what it belongs to leaves the screen. */
export function showPopup(view: DisplayNode, options: PopupOptions = {}): void {
  const root = windowRoot.node;
  view.sortingOrder = popupOrder;
  const anchor = options.at
    ? areaIn(root, options.at)
    : { ...root.stageToLocal(pointer.x, pointer.y), width: 0, height: 0 };
  const below = anchor.y + anchor.height + distance;
  const above = anchor.y - view.height - distance;
  const fitsBelow = below + view.height <= root.height || above < 0;
  const y = options.side === 'above' || (!options.side && !fitsBelow) ? above : below;
  view.setPosition(Math.max(Math.min(anchor.x, root.width - view.width), 0), y);
  root.add(view);
  watch(view, options.at);
}

export function hidePopup(view: DisplayNode): void {
  watches.get(view)?.();
  view.removeSelf();
}

function watch(view: DisplayNode, owner: DisplayNode | undefined): void {
  watches.get(view)?.();
  const hide = () => hidePopup(view);
  const onPointer = (type: keyof NodeEvents, { target }: PointerNotice) => {
    if (type === 'press' && !target.isWithin(view)) hide();
  };
  const end = () => {
    pointer.watchers.delete(onPointer);
    owner?.off('offStage', hide);
    view.off('removed', end);
    watches.delete(view);
  };
  pointer.watchers.add(onPointer);
  owner?.on('offStage', hide);
  view.on('removed', end);
  watches.set(view, end);
}

function areaIn(root: DisplayNode, node: DisplayNode) {
  const start = node.localToStage();
  const end = node.localToStage(node.width, node.height);
  const { x, y } = root.stageToLocal(start.x, start.y);
  const far = root.stageToLocal(end.x, end.y);
  return { x, y, width: far.x - x, height: far.y - y };
}
