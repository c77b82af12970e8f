/*
 * Shows amounts as short animations on a parent node and reuses their views. An item is either
 * live in the set or waiting in the pool. It goes live on play and returns to the pool when its
 * animation ends or when everything is stopped, so the pool grows no larger than the highest
 * number ever shown at once.
 */
import { playSound } from '../../../../core/soundType';
import { createView } from '../../../../platform/kit/build';
import type { DisplayNode } from '../../../../platform/node';
import { PageBattleRoyale } from '../../../packages/PageBattleRoyale';
import { purpleIcon } from '../campItem';
import { MapCfg } from '../map/mapCfg';
import { putOn } from '../map/views';

const PLACE = { x: 300, y: 0 };

/** Lets each change of the castle's crystal float over its bar. */
export class ResourceEffect {
  private readonly m_items = new Set<ResourceItem>();
  private readonly m_pool: ResourceItem[] = [];

  constructor(private readonly m_parent: DisplayNode) {}

  play(amount: number): void {
    const item = this.m_pool.shift() ?? new ResourceItem();
    putOn(this.m_parent, item.m_com, PLACE);
    this.m_items.add(item);
    item.play(amount, () => this.recover(item));
  }

  stop(): void {
    // Deleting the current entry while a Set is being iterated skips none of the others.
    for (const item of this.m_items) this.recover(item);
  }

  private recover(item: ResourceItem): void {
    item.stop();
    // Delete reports whether the item was still live, so a second call for the same item cannot
    // put it in the pool twice.
    if (this.m_items.delete(item)) this.m_pool.push(item);
  }
}

/** One number. No change at all counts as a loss. */
export class ResourceItem {
  readonly m_com = createView(PageBattleRoyale, 'ResourceChangeCom');

  play(amount: number, onEnd: () => void): void {
    const { m_item1, m_item2, m_t0, m_t1, m_c1 } = this.m_com;
    const isGain = amount > 0;
    // For example, -30 fills m_item2 with "-30", selects index 1 and runs m_t1, while 30 fills
    // m_item1 with "+30", selects index 0 and runs m_t0.
    const row = isGain ? m_item1 : m_item2;
    row.m_icon.url = purpleIcon;
    row.m_num.text = isGain ? `+${amount}` : String(amount);
    row.alpha = 1;
    m_c1.selectedIndex = Number(!isGain);
    (isGain ? m_t0 : m_t1).play(onEnd);
    if (!isGain) playSound(MapCfg.reduceGoldSound);
  }

  stop(): void {
    const { m_com: view } = this;
    view.m_t0.stop();
    view.m_t1.stop();
    view.removeSelf();
    view.visible = false;
    // Both rows become transparent, because the next play raises the alpha of one row and must not
    // reveal the other with its old number.
    view.m_item1.alpha = view.m_item2.alpha = 0;
  }
}
