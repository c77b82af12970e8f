import type { Component } from '../../../platform/kit/component';
import { partsOf } from './parts';

/** What lies over an icon: the pages of its controller `m_other`. */
export const Overlay = {
  none: 0,
  /** An empty place with a plus. */
  add: 1,
  /** Chosen, in lists that show 4 for something else. */
  picked: 2,
  /** Fallen in the fight, closed, or lacking. */
  done: 3,
  /** A tick: selected, or claimed. */
  ticked: 4,
  emptyHero: 5,
  /** Locked, or not reached yet: a prize in its colours under a small lock, a hero or a place in the dark. */
  locked: 6,
  /** A hero that the player doesn't have. */
  inactive: 7,
  /** The same tick, under the number by which some views know what the player has had. Others take `ticked`. */
  claimed: 8,
  /** A place for gear that isn't open. */
  closedSlot: 9,
  /** An enemy whose face isn't known. */
  hidden: 12,
} as const;

/** Lays a state over the icon, see `Overlay`; -1 shows none of them. */
export function itemUIMask(icon: Component, overlay: number): void {
  const { m_other } = partsOf(icon);
  if (m_other) m_other.selectedIndex = overlay;
}
export const godItemUIMask = itemUIMask;
