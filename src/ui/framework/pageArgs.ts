import type { PageType } from '../../framework/pageUIType';
import type { DialogWindowVO } from './dialogVo';
import type { LeftPage, Place } from './pages/wayBack';

/** How a page is opened, and what opens when it closes. */
export class PageArgsVO {
  /**
   * The places behind the page, the nearest last. Nobody needs to say them: they follow from where the player stands, or
   * from the fields below if the opener names another place.
   */
  wayBack: readonly Place[] | null = null;
  /** Lay over the place from which the page is opened, so that the way back leads there first. */
  cover: LeftPage | null = null;
  /** Since the player has left the page: shows it as it was then. */
  comeBack: ((show: () => void) => void) | null = null;

  closeAndOpenPageArgs: unknown = null;
  /**
   * One more step back: the `closeAndOpenPageType` in here follows when the page that opens on close is left in turn. The
   * tab and the arguments in here are still those with which the page that opens on close comes.
   */
  targetPageArgsVO: PageArgsVO | null = null;
  /** Called once when the page closes and nothing follows it, or when it never opens. */
  closePageCb: (() => void) | null = null;

  /** Called once when the page has opened. */
  openPageCb: (() => void) | null = null;

  constructor(
    /** The tab. */
    public openFootIndex = 0,
    /** For the page: a shop id, an activity key, a tab's tag. */
    public args: unknown = null,
    public isCloseAndOpenOtherPage = false,
    /** -1 for none. */
    public closeAndOpenPageType: PageType | -1 = -1,
    public closeAndOpenPageFootIndex = 0,
    /** Opens on close, before any page. */
    public openDialogVo: DialogWindowVO | null = null,
  ) {}

  /** Calls `closePageCb`. */
  tellClosed(): void {
    const told = this.closePageCb;
    this.closePageCb = null;
    told?.();
  }

  /** For whoever keeps an opening: the original is filled anew for the next page. */
  copy(): PageArgsVO {
    const { openDialogVo, targetPageArgsVO } = this;
    return Object.assign(new PageArgsVO(), this, {
      openDialogVo: openDialogVo?.copy() ?? null,
      targetPageArgsVO: targetPageArgsVO === this ? null : (targetPageArgsVO?.copy() ?? null),
    });
  }
}
