import { services } from '../../../framework/services';
import type { View } from '../../../platform/kit/package';
import { stopTweens, tween } from '../../../platform/tween';
import type { PageRank } from '../../packages/PageRank';

type Selector = View<(typeof PageRank)['components']['ZoneSelector']>;

/** Milliseconds */
const SLIDE_PER_ZONE = 25;

/** Shows the zones of the peak arena, with the list closed. */
export function refreshZones(selector: Selector): void {
  const { topRank } = services.data;
  const list = selector.m_drop.m_list;
  selector.m_button.title = topRank.ZoneName;
  list.numItems = topRank.getData().zoneList.length;
  list.fitToRows();
  selector.m_drop.height = list.height;
  if (!selector.m_show.selectedIndex) list.y = -list.height;
  showZones(selector, false);
}

/** Lets the list slide out from under its button, or back. */
export function showZones(selector: Selector, isOpen: boolean): void {
  const list = selector.m_drop.m_list;
  selector.m_show.selectedIndex = isOpen ? 1 : 0;
  selector.m_drop.visible = true;
  stopTweens(list);
  const complete = () => {
    selector.m_drop.visible = isOpen;
  };
  tween(list, { y: isOpen ? 0 : -list.height }, SLIDE_PER_ZONE * Math.max(list.numItems, 1), { complete });
}
