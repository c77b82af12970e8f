import type { Animator } from '../../engine_ext/animator/animator';
import type { WAnimator } from '../../engine_ext/gamelib/wAnimator';
import { WBusiness } from '../../engine_ext/gamelib/wBusiness';
import type { ShurikenParticleSystem } from '../../engine_ext/particle/shurikenParticleSystem';
import { MeshSprite3D } from '../../engine_ext/scene/meshSprite3D';
import { noSpeedHooks, type SpeedHooks } from '../../engine_ext/scene/speedHooks';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { WSTimer } from '../core/wsTimer';
import type { SpeedOwner } from '../types';

/** For what is small or short: deciding whether the camera sees it costs more than drawing it. */
export const ALWAYS_DRAWN = 2;

export function setMeshRendererFlag(clone: Sprite3D) {
  clone.traverse(node => {
    if (node instanceof MeshSprite3D) node.meshRenderer.renderFlag = ALWAYS_DRAWN;
  });
}

/** Lets an effect run at the pace of its owner. Without one, or while the game runs in real time, it keeps its own. */
export function changeSkillEffectSpeed(effect: Sprite3D, owner: SpeedOwner | null) {
  const hooks = hooksOf(WSTimer.gameSpeed === 1 ? null : owner);
  const parts: (Animator | ShurikenParticleSystem)[] = [];
  WBusiness.collectParticleSystemFromShuriKenParticle3D(effect, parts as ShurikenParticleSystem[]);
  WBusiness.collectAnimatorFromShuriKenParticle3D(effect, parts as Animator[]);
  for (const part of parts) Object.assign(part, hooks);
}

/** Lets a model move at the pace of its fighter, or at its own. */
export function changeAnimatorSpeed(fighter: SpeedOwner | null, { animator }: WAnimator) {
  if (animator) Object.assign(animator, hooksOf(fighter));
}

/** Without an owner they free what comes from a pool from its last one. */
const hooksOf = (owner: SpeedOwner | null): SpeedHooks =>
  owner
    ? {
        _jqGetNowSpeedMode: () => owner.getNowSpeedMode(),
        _jqSpeedFunc1: WSTimer.getGameSpeed,
        _jqSpeedFunc2: WSTimer.getResetSpeed,
        _jqSpeedFunc3: WSTimer.getHalfResetSpeed,
      }
    : noSpeedHooks();
