import { WAnimator } from '../../engine_ext/gamelib/wAnimator';
import { WModel } from '../../engine_ext/gamelib/wModel';
import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { center } from '../core/center';
import { assets, loadPrefab, type Progress, prefabOf } from './prefabs';
import { ModelReferenceCounter } from './referenceCounters';
import { makeStandInModel } from './standInModel';

// A model that nobody waited for in the end has left its files: the next collection frees them.
loader3D.on('unwanted', ({ address }) => {
  const name = /([^/]+)\.lh$/.exec(address)?.[1];
  if (name) ModelReferenceCounter.markReference(name);
});

/** Hands out the skinned models of fighters and heroes, and keeps those given back. */
export class WSModelLoader {
  static readonly Instance = new WSModelLoader();

  private readonly pool = new Map<string, WModel[]>();
  /** Figures in the place of models that could not be had. They aren't kept: the model may come yet. */
  private readonly standIns = new WeakSet<WModel>();

  /** Nothing happens without a name. In the place of a missing model comes a plain figure. */
  loadModel(name: string, onLoaded: (model: WModel) => void, onProgress?: Progress) {
    const modelName = String(name);
    if (!modelName) return;
    const pooled = this.getFromPool(modelName).pop();
    if (pooled) {
      ModelReferenceCounter.addReference(modelName);
      onLoaded(pooled);
      return;
    }
    if (prefabOf(modelName)) {
      onLoaded(this.make(modelName));
      onProgress?.(1);
      return;
    }
    loadPrefab(modelName, () => onLoaded(this.make(modelName)), onProgress);
  }

  /** A model may be gone already, with the scene that it stood in. */
  recycle(model: WModel | null | undefined) {
    if (!model || !this.pool.has(model.name)) return;
    const { name, sprite3D } = model;
    ModelReferenceCounter.removeReference(name);
    if (sprite3D.destroyed || !center.layerPool || this.standIns.has(model)) {
      sprite3D.destroy();
      return;
    }
    center.layerPool.add(sprite3D);
    this.getArray(name).push(model);
  }

  /** Whether a plain figure stands in for the model, which may come when the network is back. */
  isStandIn(model: WModel): boolean {
    return !assets.areEmpty && this.standIns.has(model);
  }

  /** The models of a name that wait. */
  getArray(name: string): WModel[] {
    let models = this.pool.get(name);
    if (!models) this.pool.set(name, (models = []));
    return models;
  }

  getFromPool(name: string): WModel[] {
    return this.getArray(name);
  }

  countPoolModel(name: string): number {
    return this.getArray(name).length;
  }

  clearCache(name: string) {
    for (const { sprite3D } of this.getArray(name).splice(0)) sprite3D.destroy();
  }

  clearAll() {
    for (const name of this.pool.keys()) this.clearCache(name);
  }

  private make(name: string): WModel {
    ModelReferenceCounter.addReference(name);
    const prefab = prefabOf(name);
    const model =
      !prefab && assets.areEmpty
        ? emptyModel(name)
        : modelOf(name, prefab?.clone() ?? makeStandInModel(name));
    if (!prefab) this.standIns.add(model);
    return model;
  }
}

const modelOf = (name: string, sprite: Sprite3D) => new WModel(name, sprite, new WAnimator(sprite));

class NoAnimator extends WAnimator {
  override playAction() {}
}

function emptyModel(name: string): WModel {
  const sprite = new Sprite3D(name);
  return new WModel(name, sprite, new NoAnimator(sprite));
}
