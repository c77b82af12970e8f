import { center } from '../../d3/core/center';
import { D3Const } from '../../d3/core/d3Const';
import { DelayCore, GameDelayTask } from '../../d3/core/delayCore';
import { Other3DResLoader } from '../../d3/res/other3DResLoader';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import type { BaseFight } from '../base/baseFight';
import { HUDPool, HUDPoolType } from './hud/hudPool';

const HEIGHT = 2;
/** Milliseconds of game time. */
const SHOWN = 1000;

/** The smoke of a death. `where` is asked when the effect is there; without a place it goes back to its pool. */
export function showDieEffectAt(where: () => { fight: BaseFight; x: number; z: number } | null | undefined) {
  const show = (effect: Sprite3D) => {
    const place = where();
    if (!place) {
      putBack(effect);
      return;
    }
    place.fight.getSceneLayer().add(effect);
    effect.position.set(place.x, HEIGHT, place.z);
    effect.rotation.set(0, 0, 0);
    DelayCore.Instance.add(new GameDelayTask(SHOWN, () => putBack(effect)));
  };
  const pooled = HUDPool.get<Sprite3D>(HUDPoolType.SceneEffect_Die);
  if (pooled) show(pooled);
  else Other3DResLoader.Instance.load(D3Const.DieEffect, show);
}

function putBack(effect: Sprite3D) {
  if (effect.destroyed) return;
  if (!center.layerPool) {
    effect.destroy();
    return;
  }
  center.layerPool.add(effect);
  HUDPool.add(HUDPoolType.SceneEffect_Die, effect);
}
