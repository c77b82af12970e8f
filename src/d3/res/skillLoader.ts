import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { H5Console } from '../../framework/h5Console';
import { D3Const } from '../core/d3Const';
import { D3Util } from '../core/d3Util';
import { disposePrefab, disposeRes, getDisposeResSkill } from './disposeLists';
import { cloneOf, fetchPrefab } from './other3DResLoader';
import { loadPrefab, type Progress, prefabOf } from './prefabs';
import { SkillReferenceCounter } from './referenceCounters';
import { combineD3Url } from './resourceNames';
import { SpritePool } from './spritePool';

const NO_EFFECT: readonly string[] = [D3Const.normalAttackName, '0'];
/** Prefabs of this name are leftovers of the exporter. */
const NEVER_POOLED = 'export';

/** The effects of skills. */
export class SkillLoader extends SpritePool {
  static readonly Instance = new SkillLoader();

  /** Frees everything that the skills of a model showed, in every skin. */
  static clearRes(prefix: string, modelId: number) {
    const files = getDisposeResSkill(prefix);
    if (files === null) {
      H5Console.log(`资源[${prefix}]没有disposeUrls`);
      return;
    }
    for (const name of D3Util.collectAllSkillName(modelId, -1)) {
      SkillLoader.Instance.clearCache(name);
      disposePrefab(combineD3Url(name));
    }
    disposeRes(files);
  }

  /** `modelId` is the fighter model whose skills the effect belongs to. Nothing happens for skills without an effect. */
  load(name: string, modelId: number, onLoaded: (effect: Sprite3D) => void, onProgress?: Progress) {
    if (!isNamed(name) || NO_EFFECT.includes(name) || D3Util.noSkill) return;
    const pooled = this.getFromCache(name);
    if (pooled) {
      onLoaded(pooled);
      return;
    }
    const arrived = () => {
      const effect = cloneOf(name);
      effect.name = name;
      const at = name.indexOf('@');
      if (at > 0) SkillReferenceCounter.addReference(name.slice(0, at), 1, modelId);
      onLoaded(effect);
    };
    loadPrefab(name, arrived, onProgress);
  }

  /** Loads the prefab without showing anything. `done` follows in any case. */
  preCreateRes(name: string, done?: () => void, onProgress?: Progress, onError?: () => void) {
    if (!isNamed(name) || NO_EFFECT.includes(name)) {
      done?.();
      return;
    }
    if (prefabOf(name)) onProgress?.(1);
    fetchPrefab(name, done, onProgress, () => onError?.());
  }

  /** So many copies at once. The prefab must be loaded. */
  cloneEffect(name: string, count: number): Sprite3D[] {
    return Array.from({ length: count }, () => this.getFromCache(name) ?? cloneOf(name));
  }

  override recycle(name: string, effect: Sprite3D | null | undefined, park = true) {
    if (name === NEVER_POOLED) effect?.destroy();
    else super.recycle(name, effect, park);
  }
}

SkillReferenceCounter.release = prefix => {
  SkillLoader.clearRes(prefix, SkillReferenceCounter.getTSModelIDFromSkillName(prefix) ?? 0);
};

function isNamed(name: string): boolean {
  if (!name) H5Console.error('错误:尝试加载没有名字的技能特效');
  return !!name;
}
