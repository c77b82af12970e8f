import { services } from '../../../../framework/services';
import type { List } from '../../../../platform/kit/list';
import { Pager } from '../../../framework/widgets/pager';

/** Fetches a ranking page by page, as its list is scrolled. */
export class RankPager {
  /** Before a page has come nobody knows whether a place is vacant. */
  hasCome = false;
  /** Whether the last place has come. The node only knows it of the ranking that was asked for last. */
  isComplete = false;
  private key = '';
  private readonly pager: Pager;

  /** `onPage` runs when a page has come, as long as the list is shown. */
  constructor(
    private readonly list: List,
    private readonly onPage: () => void = () => {},
  ) {
    const node = services.data.ActivityNode;
    this.pager = new Pager(list, {
      held: () => (this.mayGoOn ? node.getRankPage(this.key) * node.pageCnt : undefined),
      ahead: node.pageCnt,
      ask: () => this.request(node.getRankPage(this.key) + 1, this.onPage),
    });
  }

  /** Forgets what has come and begins anew. */
  reload(key: string, onFirstPage = this.onPage): void {
    this.key = key;
    this.hasCome = this.isComplete = false;
    this.pager.forget();
    services.data.ActivityNode.clearPage(key);
    this.request(0, onFirstPage);
  }

  private get mayGoOn(): boolean {
    return !!this.key && !this.isComplete && services.data.ActivityNode.getRankInfos(this.key).length > 0;
  }

  private request(page: number, then: () => void): void {
    const node = services.data.ActivityNode;
    const { key } = this;
    node.ReqCrossRankingInfo(key, page, () => {
      // The list may show another ranking by now.
      if (key !== this.key) return;
      this.hasCome = true;
      this.isComplete = node.rankEnd;
      if (!this.list.isOnStage) return;
      then();
      // Whoever scrolls fast is further down by now.
      if (this.list.firstInView > page * node.pageCnt) this.pager.check();
    });
  }
}
