import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { SuperFix } from '../core/superFix';
import { disposePrefab, disposeRes, getDisposeResOther } from './disposeLists';
import { assets, copyOf, loadPrefab, MissingEffect, type Progress, prefabOf } from './prefabs';
import { combineD3Url } from './resourceNames';
import { SpritePool } from './spritePool';

type Loaded = (clone: Sprite3D) => void;
type Failed = (address: string, name: string) => void;

/** A copy of a loaded prefab, or an empty sprite in the place of a missing one. */
export function cloneOf(name: string): Sprite3D {
  const prefab = prefabOf(name);
  if (prefab) return copyOf(prefab);
  return assets.areEmpty ? new Sprite3D(name) : new MissingEffect(name);
}

/** Makes sure that a prefab is loaded, and tells of a failure before it goes on. */
export function fetchPrefab(name: string, done?: () => void, progress?: Progress, failed?: Failed) {
  loadPrefab(
    name,
    prefab => {
      if (!prefab) failed?.(combineD3Url(name), name);
      done?.();
    },
    progress,
  );
}

/** Effects and objects of scenes: hands out copies of their prefabs and keeps those given back. */
export class Other3DResLoader extends SpritePool {
  static readonly Instance = new Other3DResLoader();

  static preload(name: string, done?: () => void) {
    Other3DResLoader.Instance.justLoad(name, done);
  }

  /** Nothing happens for no name and for "0". Of a missing effect comes an empty sprite. */
  load(name: string, onLoaded: Loaded, onProgress?: Progress) {
    if (!name || name === '0') return;
    const pooled = this.getFromCache(name);
    if (pooled) onLoaded(pooled);
    else loadPrefab(name, () => onLoaded(cloneOf(name)), onProgress);
  }

  /** Loads the prefab without showing anything. `done` also follows a failure. */
  justLoad(name: string, done?: () => void, onProgress?: Progress, onError?: Failed) {
    if (name) fetchPrefab(name, done, onProgress, onError);
  }

  /** Fills the pool, so that the first fights find their copies there. */
  prepare(name: string, count: number, done?: () => void) {
    const clones: Sprite3D[] = [];
    if (count <= 0) done?.();
    for (let i = 0; i < count; i++) {
      this.load(name, clone => {
        clones.push(clone);
        if (clones.length < count) return;
        for (const ready of clones) this.recycle(name, ready);
        done?.();
      });
    }
  }

  override getFromCache(name: string): Sprite3D | null {
    const clone = super.getFromCache(name);
    if (clone) clone.active = true;
    return clone;
  }
}

SuperFix.sf_Other3DResLoader = Other3DResLoader;

/** Frees an effect with its pooled copies, and those of its files that nobody else uses. */
export function releaseEffect(name: string) {
  Other3DResLoader.Instance.clearCache(name);
  disposePrefab(combineD3Url(name));
  disposeRes(getDisposeResOther(name));
}
