import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { clock } from '../../platform/clock';
import { hopeForNews, pictureNews } from '../../platform/pictures';
import { setMeshRendererFlag } from './cloneSetup';
import { combineD3Url } from './resourceNames';

export type Progress = (share: number) => void;

/** Not to be had, unless there is news. */
const missing = new Set<string>();

/** Where nobody looks no file is loaded: every name is answered by an empty node, at the clock's next step. */
export const assets = { areEmpty: false };

export const atNextStep = (answer: () => void) => clock.frameOnce(1, assets, answer);

/** A loaded prefab: a pattern that is never shown itself. */
export function prefabOf(name: string): Sprite3D | undefined {
  if (assets.areEmpty) return undefined;
  const prefab = loader3D.getRes(combineD3Url(name));
  return prefab instanceof Sprite3D && !prefab.destroyed ? prefab : undefined;
}

/** Loads a prefab. `done` always runs, with nothing for one that can't be had. */
export function loadPrefab(name: string, done: (prefab: Sprite3D | undefined) => void, progress?: Progress) {
  if (assets.areEmpty) {
    atNextStep(() => done(undefined));
    return;
  }
  if (missing.has(name)) {
    done(undefined);
    return;
  }
  const arrived = () => {
    const prefab = prefabOf(name);
    if (!prefab) missing.add(name);
    if (!prefab && loader3D.mayCome(combineD3Url(name))) hopeForNews(name);
    done(prefab);
  };
  loader3D.load(combineD3Url(name), arrived, { progress });
}

/** A copy that can be shown. */
export function copyOf(prefab: Sprite3D): Sprite3D {
  const clone = prefab.clone();
  setMeshRendererFlag(clone);
  return clone;
}

/** As at start, for a new run of the client. */
export const forgetMissingPrefabs = () => missing.clear();

pictureNews.on('back', forgetMissingPrefabs);

/** Stands in the place of an effect that could not be had, and shows it once that is in reach again. No pool keeps it. */
export class MissingEffect extends Sprite3D {
  constructor(private readonly effect = '') {
    super(effect);
    this.waitForNews();
  }

  protected override onDestroy() {
    pictureNews.offOwner(this);
  }

  private waitForNews() {
    if (loader3D.mayCome(combineD3Url(this.effect))) pictureNews.once('back', this.askAgain, this);
  }

  private askAgain() {
    loadPrefab(this.effect, prefab => {
      if (this.destroyed) return;
      if (prefab) this.add(copyOf(prefab));
      else this.waitForNews();
    });
  }
}
