import { MATCHES_TAB } from '../../common/peakArena/peakVideos';
import type { Composite } from '../../framework/composite';
import { PageArgsVO } from '../../framework/pageArgs';
import { createPage, PageComposite } from '../../framework/pages/pageComposite';
import { Peak_Arena_0 } from './honourHall';
import { NewPeakPage } from './newPeakPage';

/** The honour hall, and the season with its matches. */
export class Page_PeakArena extends PageComposite {
  override performDisplay(_data?: unknown, handed?: unknown): void {
    const args = handed instanceof PageArgsVO ? handed : null;
    const tab = Math.max(args?.openFootIndex ?? 0, 0);
    if (this.isDispose || tab === this._currentIndex) return;
    this._currentPage?.View?.removeSelf();
    const page = this.getPage(tab);
    this._currentIndex = tab;
    this._currentPage = page;
    this.View!.add(page.View!);
    // The record is filled anew for the next page that anybody opens.
    page.performDisplay(args?.copy() ?? null);
  }

  /** The tab is that of the arguments. */
  override changePage(_index: number, args?: PageArgsVO | null): void {
    this.performDisplay(null, args);
  }

  override getPage(tab: number): Composite {
    const page = this._pages.get(tab) ?? createPage(tab === MATCHES_TAB ? NewPeakPage : Peak_Arena_0);
    this._pages.set(tab, page);
    return page;
  }

  override onResize(): void {
    this._currentPage?.onResize();
  }
}
