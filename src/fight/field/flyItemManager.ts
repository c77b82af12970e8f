import { Component } from '../../framework/gamelib/behaviorObject';
import type { FlyItem } from '../missiles/flyItem';

/** All that is in the air in a fight. */
export class FlyItemManager extends Component {
  private readonly items = new Set<FlyItem>();

  constructor() {
    super('FlyItemManager');
  }

  /** In the order in which they were made. */
  getFlyItems(): FlyItem[] {
    return [...this.items];
  }

  addFlyItem(item: FlyItem) {
    this.items.add(item);
  }

  removeFlyItem(item: FlyItem) {
    this.items.delete(item);
  }

  /** None of them hits afterwards. */
  clearFlyItem() {
    for (const item of this.items) item.onClearByManager();
    this.items.clear();
  }

  override onComponentDelete() {
    this.clearFlyItem();
  }
}
