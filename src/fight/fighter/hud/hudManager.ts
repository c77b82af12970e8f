import { center } from '../../../d3/core/center';
import { Component } from '../../../framework/gamelib/behaviorObject';
import { DisplayNode } from '../../../platform/node';
import { HUDFactory } from './hudFactory';
import type { HUDObject } from './hudObjects';

/** The layers of a fight's head-up display: under the scene, over it, and over all else. */
export const HUDType = { LOW: 0, TOP: 1, TOP2: 2 } as const;

/** Where a piece waits for its first update. */
const OFF_SCREEN_X = -1000;

/** Owns the layers of one fight's head-up display. */
export class HUDManager extends Component {
  isDeleted = false;

  /** By `HUDType`. */
  private readonly layers = [center.layerHUDLow, center.layerHUDTop, center.layerHUDTop].map(layerUnder);
  private readonly objects = new Set<HUDObject>();

  constructor() {
    super('HUDManager');
  }

  addObject(type: number, object: HUDObject) {
    object.setHUDType(type);
    const sprite = object.getSprite();
    if (!sprite || this.isDeleted) return;
    sprite.setPosition(OFF_SCREEN_X, 0);
    this.layers[type]?.add(sprite);
    this.objects.add(object);
  }

  removeObject(object: HUDObject) {
    this.objects.delete(object);
    const sprite = object.getSprite();
    if (sprite && sprite.parent === this.layers[object.getHUDType()]) sprite.removeSelf();
  }

  connectToMini(container: DisplayNode) {
    for (const layer of this.layers) container.add(layer);
  }

  onShowFight() {
    // Over a hidden fight nothing has moved.
    for (const object of this.objects) object.update();
    for (const layer of this.layers) layer.visible = true;
  }

  onHideFight() {
    for (const layer of this.layers) layer.visible = false;
  }

  override onComponentDelete() {
    this.isDeleted = true;
    for (const object of this.objects) object.onDelete();
    for (const layer of this.layers) {
      HUDFactory.Instance.changePoolItemParent(layer);
      layer.dispose();
    }
  }
}

function layerUnder(parent: DisplayNode | null): DisplayNode {
  const layer = new DisplayNode();
  layer.touchable = false;
  parent?.add(layer);
  return layer;
}
