/*
 * Sets the world map background and displays the map command as the page's one tab. The tab is
 * created on the first display and kept in `_pages`, so later displays reuse it with new
 * arguments.
 */
import { UIMsgType } from '../../../framework/uiMsgType';
import { createPage, PageComposite } from '../../framework/pages/pageComposite';
import { mMapCmd } from './mMapCmd';

const MAP_TAB = 0;

/** The page of the campaign map. Its only tab does the work. */
export class Page_Map extends PageComposite {
  override performDisplay(_data?: unknown, args?: unknown): void {
    if (this.isDispose) return;
    this.sendUIMsg(UIMsgType.background, '', 'worldmap');
    const map = this._pages.get(MAP_TAB) ?? createPage(mMapCmd);
    this._pages.set(MAP_TAB, map);
    this._currentIndex = MAP_TAB;
    this._currentPage = map;
    // Adding happens once; a reused tab already has its parent.
    if (!map.hasParent) this.View!.add(map.View!);
    map.performDisplay(args);
  }
}
