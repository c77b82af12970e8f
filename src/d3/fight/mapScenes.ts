import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { Scene3D } from '../../engine_ext/scene/scene3D';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { hopeForNews } from '../../platform/pictures';
import { disposePrefab, disposeRes, getDisposeResMap } from '../res/disposeLists';
import { assets, atNextStep, type Progress } from '../res/prefabs';
import { combineD3UrlLs } from '../res/resourceNames';

/** Fights that ask for one map at the same time are answered with one scene, which only the first may have. */
const taken = new WeakSet<Scene3D>();

export function emptyScene(): Scene3D {
  const scene = new Scene3D('empty');
  scene.add(new Sprite3D());
  return scene;
}

/**
 * The scene is the caller's own. For one that can't be had the loader writes its line, and an empty one comes. One that
 * `isIncomplete` may be had whole when there is news.
 */
export function loadMapScene(name: string, done: (scene: Scene3D) => void, progress?: Progress) {
  if (assets.areEmpty) {
    atNextStep(() => done(emptyScene()));
    return;
  }
  const address = combineD3UrlLs(name);
  const arrived = (loaded: unknown) => {
    if (loaded instanceof Scene3D && taken.has(loaded)) {
      loadMapScene(name, done, progress);
      return;
    }
    const scene = loaded instanceof Scene3D ? loaded : emptyScene();
    if (scene !== loaded) scene.isIncomplete = loader3D.mayCome(address);
    if (scene.isIncomplete) hopeForNews(address);
    taken.add(scene);
    done(scene);
  };
  loader3D.load(address, arrived, { priority: 1, cache: false, progress });
}

/** Frees the files of a map that nobody uses any more. */
export function releaseMapScene(name: string) {
  disposePrefab(combineD3UrlLs(name));
  disposeRes(getDisposeResMap(name));
}
