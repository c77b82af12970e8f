/*
 * Keeps map views for reuse, so that scrolling does not build and destroy them all the time. Each
 * kind of view has a Pool that makes one when none waits under the key, and the alloc and free
 * methods of MapAssetMgr are thin doors to these pools. A view must go back under the key it was
 * taken with, because it keeps the pictures of its last use. Sandstorm effects wait in a plain
 * set, and the manager never creates one itself.
 */
import { PointType } from '../../../../data/config/battleRoyale/rules';
import type { Loader } from '../../../../platform/kit/loader';
import type { DisplayNode } from '../../../../platform/node';
import type { EffectAnim } from './mapAnims';
import { anchoredView, packageImage, type ViewOf } from './views';

export type ObjView = ViewOf<'MapCastleCom'> | ViewOf<'MapMineCom'> | ViewOf<'MapRogueCom'>;

/** Where on its picture an object touches the ground. */
const FOOT = 0.7;

/** Views that wait, hidden in their layers, for their next use. The key keeps apart those with other pictures. */
class Pool<Key, V extends DisplayNode> {
  private readonly waiting = new Map<Key, V[]>();

  /** `strays` are the parts of a view that stand in other layers. */
  constructor(
    private readonly make: (key: Key) => V,
    private readonly strays: (view: V) => DisplayNode[] = () => [],
  ) {}

  take(key: Key): V {
    // A reused view comes back as it was left, hidden and with its old content, so the taker must
    // fill and show it.
    return this.waiting.get(key)?.pop() ?? this.make(key);
  }

  give(key: Key, view: V): void {
    // Parts in other layers do not vanish with the view, so they are hidden one by one. A view may
    // be given only once per use, or two takers would get the same one.
    for (const part of [view, ...this.strays(view)]) part.visible = false;
    // push returns the new length, which is at least 1, so the right side runs only when the key
    // has no list yet.
    if (!this.waiting.get(key)?.push(view)) this.waiting.set(key, [view]);
  }

  clear(): void {
    for (const view of [...this.waiting.values()].flat())
      for (const part of [...this.strays(view), view]) part.dispose();
    this.waiting.clear();
  }
}

function makeObjView(type: number): ObjView {
  if (type === PointType.castle) return anchoredView('MapCastleCom', 0.5, FOOT);
  // Any type other than castle and mine gets the rogue view.
  return type === PointType.mine
    ? anchoredView('MapMineCom', 0.5, FOOT)
    : anchoredView('MapRogueCom', 0.5, FOOT);
}

/** The pools of the map, through which what leaves the screen lends its views to what enters it. */
export class MapAssetMgr {
  static readonly inst = new MapAssetMgr();

  private readonly _gridUIPool = new Pool<0, ViewOf<'MapGridCom'>>(
    () => anchoredView('MapGridCom'),
    grid => [grid.m_tag],
  );
  private readonly _adornUIPools = new Pool<string, Loader>(name => packageImage(name));
  private readonly _objUIPools = new Pool(makeObjView, view =>
    'm_info' in view ? [view.m_info, view.m_target] : [],
  );
  /**
   * The camp does not change how a view is made. It only keeps apart views whose arrow has been
   * given different colours.
   */
  private readonly _pathUIPools = new Pool((_camp: number) => anchoredView('MapPathCom', 0, 0.5));
  private readonly _heroUIPools = new Pool((_facing: number) => anchoredView('MapHeroCom', 0.5, 0.85));
  private readonly _sandStormPool = new Set<EffectAnim>();

  allocAdornUI(name: string): Loader | undefined {
    // The name is stored on the image because freeAdornUI gets nothing else from which to find the
    // key.
    return name ? Object.assign(this._adornUIPools.take(name), { name, visible: true }) : undefined;
  }

  freeAdornUI(image: Loader): void {
    if (image.name) this._adornUIPools.give(image.name, image);
  }

  allocObjUI(type: number): ObjView {
    return this._objUIPools.take(type);
  }

  freeObjUI(type: number, view: ObjView): void {
    // The marker's transition may be looping without end, and hiding the view would not stop it.
    if ('m_target' in view) view.m_target.m_t0.stop();
    this._objUIPools.give(type, view);
  }

  allocGridUI(): ViewOf<'MapGridCom'> {
    return this._gridUIPool.take(0);
  }

  freeGridUI(view: ViewOf<'MapGridCom'>): void {
    this._gridUIPool.give(0, view);
  }

  allocPathUI(camp: number): ViewOf<'MapPathCom'> {
    return this._pathUIPools.take(camp);
  }

  freePathUI(camp: number, view: ViewOf<'MapPathCom'>): void {
    this._pathUIPools.give(camp, view);
  }

  allocHeroUI(facing: number): ViewOf<'MapHeroCom'> {
    return this._heroUIPools.take(facing);
  }

  freeHeroUI(facing: number, view: ViewOf<'MapHeroCom'>): void {
    this._heroUIPools.give(facing, view);
  }

  getSandStorm(): EffectAnim | undefined {
    // On an empty set storm is undefined, the delete has no effect, and the caller learns that it
    // must make a new effect.
    const [storm] = this._sandStormPool;
    this._sandStormPool.delete(storm);
    return storm;
  }

  putSandStorm(storm: EffectAnim): void {
    this._sandStormPool.add(storm);
  }

  clearSandStorms(): void {
    for (const storm of this._sandStormPool) storm.dispose();
    this._sandStormPool.clear();
  }

  /**
   * Only waiting views are disposed here. Those in use still belong to their holders.
   */
  clear(): void {
    this.clearSandStorms();
    const { _gridUIPool, _adornUIPools, _objUIPools, _pathUIPools, _heroUIPools } = this;
    for (const pool of [_gridUIPool, _adornUIPools, _objUIPools, _pathUIPools, _heroUIPools]) pool.clear();
  }
}
