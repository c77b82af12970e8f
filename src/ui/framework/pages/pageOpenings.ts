import { GameConfig } from '../../../core/gameConfig';
import { LoadingManager } from '../../../core/loadingManager';
import { type PageType, PageUIType } from '../../../framework/pageUIType';
import { clock } from '../../../platform/clock';
import { neighbours } from '../neighbours';
import type { PageArgsVO } from '../pageArgs';
import { afterLoad, pages, rulesOfPage } from '../registry';
import { confirmDialog } from '../utils/confirmations';
import { uiState } from '../utils/uiState';
import { allowedPage, missPage, refusePage } from './allowedPage';

/** Brings the pages that are asked for, with their files. One that was asked for earlier and arrives later isn't shown. */
export class PageOpenings {
  /** When those that are on their way were asked for. */
  private readonly underway = new Map<object, number>();
  /** Rises with each page that is asked for. */
  private turn = 0;
  /** The frame in which the last one was asked for. */
  askedAt = -Infinity;
  /** Another one for each player: nobody is told what became of a page that the last one had asked for. */
  private player = {};

  constructor(private readonly show: (type: PageType, args: PageArgsVO | null) => void) {}

  get times(): Iterable<number> {
    return this.underway.values();
  }

  forgetPlayer(): void {
    this.player = {};
  }

  /** The player goes back to what lies below the pages. */
  withdraw(): void {
    this.turn++;
  }

  open(type: PageType, args?: PageArgsVO | null): void {
    const own = args?.copy() ?? null;
    const { player } = this;
    const missed = () => {
      if (player === this.player) own?.tellClosed();
    };
    const page = this.admit(type, own, args);
    if (page === undefined) missed();
    else this.load(page, own, missed);
  }

  /** The page that opens when this one is asked for, if any does. */
  private admit(type: PageType, own: PageArgsVO | null, args?: PageArgsVO | null): PageType | undefined {
    if (!GameConfig.ios_pay_enabled && rulesOfPage(type).sells) {
      if (args) Object.assign(args, withoutFollowUp);
      confirmDialog(uiState.canNotChargeTip);
      return refusePage(type, 'it sells something, and nobody can pay');
    }
    const allowed = allowedPage(type, own);
    // The server's tables and links may name any number.
    if (allowed === undefined || pages.has(allowed)) return allowed;
    return missPage(allowed, 'no feature registers it');
  }

  /** `missed` follows when the page doesn't come, or another one was asked for meanwhile. */
  load(type: PageType, args: PageArgsVO | null, missed: () => void = () => {}): void {
    const inFrame = type !== PageUIType.main && type !== PageUIType.mainCity;
    const turn = inFrame ? ++this.turn : 0;
    if (inFrame) this.askedAt = clock.frame;
    const files = neighbours.pageFiles?.[type];
    const code = Promise.all([pages.load(type), inFrame && pages.load(PageUIType.frame)]);
    this.underway.set(code, clock.now);
    const miss = () => {
      this.underway.delete(code);
      missed();
    };
    const arrive = () => {
      if (inFrame && turn !== this.turn) return miss();
      this.underway.delete(code);
      this.show(type, args);
    };
    code.catch(miss);
    LoadingManager.Instance.onLoadPegeUI(
      files,
      () => afterLoad(code, `page ${type}`, arrive),
      () => {
        missPage(
          type,
          files ? `a package is missing among ${files[0]}` : 'pages/pageTypes.ts names no packages for it',
        );
        miss();
      },
    );
  }
}

/** A page that is refused leaves its caller's record without what should follow it. */
const withoutFollowUp = {
  isCloseAndOpenOtherPage: false,
  closeAndOpenPageType: -1,
  closeAndOpenPageFootIndex: 0,
};
