import { ResPath } from '../../../core/resPath';
import { UIMsgType } from '../../../framework/uiMsgType';
import { GVGUtils, WarTab } from '../../common/guildWar/gvgUtils';
import type { Composite } from '../../framework/composite';
import { PageArgsVO } from '../../framework/pageArgs';
import { createPage, PageComposite } from '../../framework/pages/pageComposite';
import { Page_GVG_2 } from './knockoutTab';
import { Page_GVG_0 } from './mainTab';

/** The guild war: the own guild, and the knockout. */
export class Page_GVG extends PageComposite {
  override performDisplay(_data?: unknown, handed?: unknown): void {
    if (this.isDispose) return;
    // The record is filled anew for the next page that anybody opens.
    const args = handed instanceof PageArgsVO ? handed.copy() : null;
    GVGUtils.PageVO = args;
    if (this._currentPage) this._currentPage.performDisplay();
    else this.changePage(Math.max(args?.openFootIndex ?? 0, 0));
  }

  override changePage(index: number): void {
    if (index === this._currentIndex) return;
    this._currentIndex = index;
    this._currentPage?.View?.removeSelf();
    this.sendUIMsg(UIMsgType.background, `${ResPath.GVGPath}gvg_bg1.jpg`, { AniBg: true });
    const tab = this._pages.get(index) ?? this.getPage(index);
    this._pages.set(index, tab);
    this._currentPage = tab;
    this.View!.add(tab.View!);
    tab.performDisplay();
  }

  override getPage(index: number): Composite {
    return createPage(index === WarTab.main ? Page_GVG_0 : Page_GVG_2);
  }
}
