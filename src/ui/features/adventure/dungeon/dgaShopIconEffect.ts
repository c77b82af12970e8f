/*
 * Lets item icons wait at a point of the stage and then fly, shrinking, to a target in the parent.
 * An icon is either in `flying` or in `pool`, and `land` moves it back to the pool whether its
 * flight has ended or was cleared.
 */
import { clock } from '../../../../platform/clock';
import { createView } from '../../../../platform/kit/build';
import type { Component } from '../../../../platform/kit/component';
import { stopTweens, tween } from '../../../../platform/tween';
import { ItemClick } from '../../../framework/icons/clicks';
import { showItem } from '../../../framework/icons/itemIcon';
import { CommonCom } from '../../../packages/CommonCom';

interface Point {
  x: number;
  y: number;
}

const FLIGHT = { wait: 600, ms: 500, scale: 0.2 };

/** Icons of a merchant's goods, which fly to the shop's button. */
export class DgaShopIconEffect {
  private readonly flying = new Set<Component>();
  private readonly pool: Component[] = [];

  constructor(private readonly parent: Component) {}

  /** `start` is a point of the stage, `target` one of the parent. */
  addIconEffect(itemId: number, count: number, start: Point, target: Point) {
    const icon = this.parent.add(this.pool.pop() ?? createView(CommonCom, 'ItemIconCom'));
    const { x, y } = this.parent.stageToLocal(start.x, start.y);
    const end = { x: target.x, y: target.y, scaleX: FLIGHT.scale, scaleY: FLIGHT.scale };
    this.flying.add(icon);
    // An icon from the pool may still have the scale 0.2 of its last flight.
    icon.setScale(1);
    icon.setPosition(x, y);
    showItem(icon, itemId, count, ItemClick.none);
    icon.visible = true;
    clock.once(FLIGHT.wait, icon, () => tween(icon, end, FLIGHT.ms, { complete: () => this.land(icon) }));
  }

  clear() {
    // `land` deletes from the set during the loop, which a `Set` allows.
    for (const icon of this.flying) this.land(icon);
  }

  private land(icon: Component) {
    // A cleared icon may still be waiting or flying. Its old timer or tween would otherwise move
    // it after reuse.
    clock.clearAll(icon);
    stopTweens(icon);
    icon.visible = false;
    icon.removeSelf();
    this.flying.delete(icon);
    this.pool.push(icon);
  }
}
