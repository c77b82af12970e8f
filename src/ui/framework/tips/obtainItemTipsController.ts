import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { clock } from '../../../platform/clock';
import { GetItemTips } from './getItemTips';

/** What falls within this time is told in one line for each item. */
const gatherTime = 400;

/** Tells what a fighter picks up. */
export class ObtainItemTipsController {
  static readonly instance = new ObtainItemTipsController();

  private readonly counts = new Map<number, number>();

  /** The next player would take them for his own. */
  constructor() {
    MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, this, () => {
      clock.clear(this, this.tell);
      this.counts.clear();
    });
  }

  handleObtainItemTip(itemModelId: number, count: number): void {
    this.counts.set(itemModelId, (this.counts.get(itemModelId) ?? 0) + count);
    if (!clock.has(this, this.tell)) clock.once(gatherTime, this, this.tell);
  }

  private tell(): void {
    const items = [...this.counts].map(([id, count]) => [id, count, 1] as const);
    this.counts.clear();
    GetItemTips.Instance.setItemArr(items);
  }
}
