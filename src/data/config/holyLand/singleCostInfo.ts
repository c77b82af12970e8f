/*
 * Keeps one item and the amount needed of it, and compares that amount with the bag anew at each
 * call.
 */
import type { CostInfo } from '../gods/costs';
import { ItemProtoManager } from '../itemProtoManager';

/** A price of one item. Without an item it can't be paid. */
export class SingleCostInfo {
  constructor(
    public itemModelId = 0,
    public num = 0,
  ) {}

  /**
   * An argument left out keeps its present value, so the item or the amount can change alone.
   */
  setInfo(itemModelId = this.itemModelId, num = this.num): void {
    this.itemModelId = itemModelId;
    this.num = num;
  }

  get cost(): CostInfo {
    return { id: this.itemModelId, num: this.num };
  }

  getHasCount(): number {
    return ItemProtoManager.Instance.getBagNumByMid(this.itemModelId);
  }

  isEnough(): boolean {
    return !!this.itemModelId && this.getHasCount() >= this.num;
  }
}
