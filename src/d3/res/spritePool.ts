import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { center } from '../core/center';
import { D3Const } from '../core/d3Const';
import { MissingEffect } from './prefabs';

/** Sprites that wait to be used again, by name, out of sight under `layerPool`. */
export class SpritePool {
  private readonly lists = new Map<string, Sprite3D[]>();

  getCacheList(name: string): Sprite3D[] {
    let list = this.lists.get(name);
    if (!list) this.lists.set(name, (list = []));
    return list;
  }

  /** The last one that was given back, still hidden under the parking scene; null for none. */
  getFromCache(name: string): Sprite3D | null {
    return this.lists.get(name)?.pop() ?? null;
  }

  countCache(name: string): number {
    return this.lists.get(name)?.length ?? 0;
  }

  /** Before the 3D layers exist there is no place to wait: the sprite is destroyed. */
  recycle(name: string, sprite: Sprite3D | null | undefined, park = true) {
    if (!sprite || sprite.destroyed) return;
    if (!center.layerPool || sprite instanceof MissingEffect) {
      sprite.destroy();
      return;
    }
    this.getCacheList(name).push(sprite);
    if (park) center.layerPool.add(sprite);
  }

  /** The hit spark of all fighters is never given up. */
  clearCache(name: string) {
    if (name === D3Const.InjureEffectName) return;
    for (const sprite of this.lists.get(name)?.splice(0) ?? []) sprite.destroy();
  }

  clearAll() {
    for (const list of this.lists.values()) for (const sprite of list.splice(0)) sprite.destroy();
  }

  /** Takes pooled sprites that were left under a node back to the parking scene. */
  changePoolItemParent(node: Sprite3D) {
    for (const list of this.lists.values()) {
      for (const sprite of list) if (sprite.parent === node) center.layerPool?.add(sprite);
    }
  }
}

/** Keys of sprites that are built in code. */
export const WSS3DKey = { Base3DObject: 'Base3DObject', DynamicFormation: 'DynamicFormation' } as const;

export class WSSprite3DPool extends SpritePool {
  static readonly Instance = new WSSprite3DPool();
}
