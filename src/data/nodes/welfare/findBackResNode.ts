/*
 * Asks the server for missed rewards and keeps the list it sends back. The node's requests return
 * nothing; the replies change the one list object that getData hands out, so whoever holds that
 * object sees later changes too. A full list must arrive first, because the claim replies only
 * mark entries that are already held.
 */
import {
  type FindBackItem,
  ReqFindBackInfoMsg,
  ReqFindBackOneKeyRewardMsg,
  ReqFindBackRewardMsg,
  ResFindBackInfoMsg,
  ResFindBackOneKeyRewardMsg,
  ResFindBackRewardMsg,
} from '../../../protocol/benefits';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { DataNode } from '../dataNode';

const CLAIMED = 1;
/** How much of a missed reward is had back. */
export const FindBackType = { part: 0, all: 1 } as const;

/** Rewards that were missed and can be had back. */
export class FindBackResNode extends DataNode {
  private readonly missed = new FindBackData();

  init(): void {
    this.onQuietly(ResFindBackInfoMsg, ({ items }) => this.missed.setItems(items));
    this.onQuietly(ResFindBackRewardMsg, ({ mainId }) => this.missed.setItemGot(mainId));
    this.onQuietly(ResFindBackOneKeyRewardMsg, () => this.missed.setItemAllGot());
  }

  override getData(): FindBackData {
    return this.missed;
  }

  reqFindBackInfo(): void {
    this.send(new ReqFindBackInfoMsg());
  }
  reqFindBackReward(mainId: number, type: number): void {
    this.send(new ReqFindBackRewardMsg({ mainId, type }));
  }
  reqOnekeyGetRewards(): void {
    this.send(new ReqFindBackOneKeyRewardMsg());
  }
}

/** The list of them, by the rows of `q_find_main`. */
export class FindBackData {
  m_items: FindBackItem[] = [];

  setItems(items: FindBackItem[]): void {
    this.m_items = items;
  }
  /**
   * Marks all entries with this id, while getItemData reads the last of them, so duplicates can't
   * disagree. An unknown id changes nothing.
   */
  setItemGot(mainId: number): void {
    for (const item of this.m_items) if (item.mainId === mainId) item.state = CLAIMED;
  }
  setItemAllGot(): void {
    for (const item of this.m_items) item.state = CLAIMED;
  }

  hasItem(mainId: number): boolean {
    return !!this.getItemData(mainId);
  }
  /** Also true while nothing at all was missed. */
  isGot(mainId: number): boolean {
    return !this.m_items.length || this.getItemData(mainId)?.state === CLAIMED;
  }
  /**
   * With two entries of the same id the later one counts. The getters around it fall back to an
   * empty list or 0 when there is none.
   */
  getItemData(mainId: number): FindBackItem | undefined {
    return this.m_items.findLast(item => item.mainId === mainId);
  }
  getItemRewards(mainId: number): readonly SimpleItem[] {
    return this.getItemData(mainId)?.items ?? [];
  }
  getItemCount(mainId: number): number {
    return this.getItemData(mainId)?.num ?? 0;
  }
}
