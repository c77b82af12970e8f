import { services } from '../../../framework/services';
import type { PointerNotice } from '../../../platform/events';
import type { List } from '../../../platform/kit/list';

/** Owns what waits for the tutorial's end. */
const heldLists = {};

/** Lets the player drag a page's main list, except while the tutorial points at one of its rows. */
export function setGListDrag(list: List): void {
  const { scrollPane } = list;
  scrollPane.touch = !services.isGuiding();
  list.offOwner(heldLists);
  if (scrollPane.touch) return;
  // The tutorial may end, or be skipped, while the list is shown.
  const letGo = (notice: PointerNotice) => {
    if (services.isGuiding()) return;
    list.offOwner(heldLists);
    scrollPane.touch = true;
    scrollPane.react('press', notice);
  };
  list.on('press', letGo, heldLists);
}
