import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';

const endOf = ({ y, height }: DisplayNode) => y + height;

/**
 * What stands below a dialog's list. While none of it is shown, as a button that isn't offered, the list takes its place,
 * and the well in which it lies goes along.
 */
export class BelowList {
  private readonly parts: readonly DisplayNode[];
  private readonly above: readonly DisplayNode[];
  private readonly room: number;
  private isTaken = false;

  /** The view has the height of its layout. */
  constructor(view: Component, lists: readonly DisplayNode[], onChange: () => void) {
    const listEnd = Math.min(...lists.map(endOf));
    this.parts = view.children.filter(part => part.y >= listEnd);
    const top = Math.min(...this.parts.map(part => part.y));
    this.above = view.children.filter(part => part.relation?.height === 1 && endOf(part) <= top);
    this.room = Math.max(...this.parts.map(endOf)) - Math.max(...this.above.map(endOf));
    for (const part of this.parts) part.on('shown', onChange, this);
  }

  /** Gives the list the place, or takes it back. */
  settle(): void {
    const isFree = this.parts.length > 0 && !this.parts.some(part => part.visible);
    if (isFree === this.isTaken) return;
    this.isTaken = isFree;
    for (const part of this.above) part.height += isFree ? this.room : -this.room;
  }
}
