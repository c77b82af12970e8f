import { services } from '../../../../framework/services';
import type { List } from '../../../../platform/kit/list';

/** Fetches a ranking page by page, as its list is scrolled. */
export class RankPager {
  /** Before a page has come nobody knows whether a place is vacant. */
  hasCome = false;
  /** Whether the last place has come. The node only knows it of the ranking that was asked for last. */
  isComplete = false;
  private key = '';
  private readonly reqPages = new Set<number>();

  /** `onPage` runs when a page has come, as long as the list is shown. */
  constructor(
    private readonly list: List,
    private readonly onPage: () => void = () => {},
  ) {
    list.on('scroll', () => this.loadMore(), this);
  }

  /** Forgets what has come and begins anew. */
  reload(key: string, onFirstPage = this.onPage): void {
    this.key = key;
    this.hasCome = this.isComplete = false;
    this.reqPages.clear();
    services.data.ActivityNode.clearPage(key);
    this.request(0, onFirstPage);
  }

  private loadMore(): void {
    const node = services.data.ActivityNode;
    const first = this.list.firstInView;
    if (!this.key || this.isComplete || first < 0 || !node.getRankInfos(this.key).length) return;
    const page = node.getRankPage(this.key);
    if (first + node.pageCnt > page * node.pageCnt && !this.reqPages.has(page + 1))
      this.request(page + 1, this.onPage);
  }

  private request(page: number, then: () => void): void {
    const node = services.data.ActivityNode;
    const { key } = this;
    this.reqPages.add(page);
    node.ReqCrossRankingInfo(key, page, () => {
      // The list may show another ranking by now.
      if (key !== this.key) return;
      this.hasCome = true;
      this.isComplete = node.rankEnd;
      if (!this.list.isOnStage) return;
      then();
      // Whoever scrolls fast is further down by now.
      if (this.list.firstInView > page * node.pageCnt) this.loadMore();
    });
  }
}
