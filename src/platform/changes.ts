import type { DisplayNode } from './node';

/** With more changed nodes than these, the whole stage is drawn anew sooner than each of them. */
const mostNodes = 200;

let nodes: DisplayNode[] = [];
let taken: DisplayNode[] = [];

/** What has changed among the things that are shown, since the stage was painted. */
export const changes = {
  /** Set it for a change that belongs to no single node. */
  everything: true,

  get pending(): boolean {
    return this.everything || nodes.length > 0;
  },

  add(node: DisplayNode): void {
    if (nodes.includes(node)) return;
    const count = node.children.length ? nodes.unshift(node) : nodes.push(node);
    if (count > mostNodes) this.everything = true;
  },

  /**
   * The changed nodes, or nothing when everything has changed. Those with children come first, as they are the ones
   * that may call for a whole new drawing. The list holds until the next call.
   */
  take(): readonly DisplayNode[] | undefined {
    const { everything } = this;
    taken.length = 0;
    [nodes, taken] = [taken, nodes];
    this.everything = false;
    return everything ? undefined : taken;
  },
};
