import { loader3D } from '../../engine_ext/hierarchy/loader3D';
import { H5Console } from '../../framework/h5Console';
import { clock } from '../../platform/clock';
import { JQ_Set } from '../core/jqSet';
import { disposePrefab, disposeRes, getDisposeResOther } from './disposeLists';
import { Other3DResLoader } from './other3DResLoader';
import { D3ResCounter, SkillReferenceCounter } from './referenceCounters';
import { combineD3Url } from './resourceNames';
import { SkillLoader } from './skillLoader';

/** Frees effects at points that fights and pages know: when a fight moves on, when a window closes. */
export class CustomDispose3DRes {
  /** The altar's reward display. */
  static readonly Type_JiTanReward = 100;
  /** The frame of the reward windows. */
  static readonly Type_HappyGetKuang = 101;

  private static instance: CustomDispose3DRes | null = null;
  enable = true;
  private readonly recorded = new JQ_Set<string>();
  private noted = new Set<string>();
  private readonly byType = new Map<number, string[]>();

  static get Instance(): CustomDispose3DRes {
    CustomDispose3DRes.instance ??= new CustomDispose3DRes();
    return CustomDispose3DRes.instance;
  }

  /** Notes an effect for the next `execDispose`. */
  addRecord(name: string) {
    if (!this.recorded.has(name) && getDisposeResOther(name) !== null) this.recorded.add(name);
  }

  /** Notes an effect that a kind of window shows, for its next `execDisposeType`. */
  addTypeRecord(type: number, name: string) {
    const names = this.byType.get(type);
    if (!names) this.byType.set(type, [name]);
    else if (!names.includes(name)) names.push(name);
  }

  delayDispose() {
    clock.once(1, this, this.execDispose);
  }

  delayDisposeWithName(name: string) {
    clock.once(20, this, () => this.execDisposeName(name));
  }

  delayDisposeWithType(type: number) {
    clock.once(20, this, () => this.execDisposeType(type));
  }

  execDisposeName(name: string) {
    this.disposeAll([name]);
  }

  execDisposeType(type: number) {
    this.disposeAll(this.byType.get(type) ?? []);
  }

  execDispose() {
    const names: string[] = [];
    this.recorded.forEach(name => void names.push(name));
    this.disposeAll(names);
  }

  superClear() {
    SkillReferenceCounter.GC();
  }

  // for those who look for leaks

  /** Notes what the loader holds. */
  recordMap() {
    this.noted = new Set(loader3D.addresses);
  }

  /** Lists what has come since. */
  compareMap() {
    H5Console.log(loader3D.addresses.filter(address => !this.noted.has(address)).join('\n'));
  }

  /** Lists everything, with the bytes that it takes on the GPU. */
  debugMap() {
    for (const address of loader3D.addresses) {
      const { memory = 0 } = loader3D.getRes(address) as { memory?: number };
      H5Console.log(`${address} ${memory}`);
    }
  }

  /** Prefabs first: their files are free only when they are gone. */
  private disposeAll(names: readonly string[]) {
    if (!this.enable) return;
    const lastFirst = [...names].reverse();
    for (const name of lastFirst) this._clearLH(name);
    for (const name of lastFirst) this._clearUseResource(name);
  }

  /** The prefab with its pooled copies, unless somebody counts on it. */
  private _clearLH(name: string) {
    if (D3ResCounter.getReference(name) > 0) return;
    Other3DResLoader.Instance.clearCache(name);
    SkillLoader.Instance.clearCache(name);
    disposePrefab(combineD3Url(name));
  }

  /** Its files, but for those that are still in use. */
  private _clearUseResource(name: string) {
    disposeRes(getDisposeResOther(name));
  }
}
