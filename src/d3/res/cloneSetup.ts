import type { Animator } from '../../engine_ext/animator/animator';
import type { WAnimator } from '../../engine_ext/gamelib/wAnimator';
import { WBusiness } from '../../engine_ext/gamelib/wBusiness';
import type { ShurikenParticleSystem } from '../../engine_ext/particle/shurikenParticleSystem';
import { MeshSprite3D } from '../../engine_ext/scene/meshSprite3D';
import type { SpeedHooks } from '../../engine_ext/scene/speedHooks';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import { WSTimer } from '../core/wsTimer';
import type { SpeedOwner } from '../types';

/** Effects are small and short: deciding whether the camera sees them costs more than drawing them. */
const ALWAYS_DRAWN = 2;

export function setMeshRendererFlag(clone: Sprite3D) {
  clone.traverse(node => {
    if (node instanceof MeshSprite3D) node.meshRenderer.renderFlag = ALWAYS_DRAWN;
  });
}

/** Lets an effect run at the pace of its owner. Without one, or while the game runs in real time, it keeps its own. */
export function changeSkillEffectSpeed(effect: Sprite3D, owner: SpeedOwner | null) {
  if (!owner || WSTimer.gameSpeed === 1) return;
  const parts: (Animator | ShurikenParticleSystem)[] = [];
  WBusiness.collectParticleSystemFromShuriKenParticle3D(effect, parts as ShurikenParticleSystem[]);
  WBusiness.collectAnimatorFromShuriKenParticle3D(effect, parts as Animator[]);
  for (const part of parts) Object.assign(part, hooksOf(owner));
}

/** Lets a model move at the pace of its fighter. */
export function changeAnimatorSpeed(fighter: SpeedOwner, { animator }: WAnimator) {
  if (animator) Object.assign(animator, hooksOf(fighter));
}

const hooksOf = (owner: SpeedOwner): SpeedHooks => ({
  _jqGetNowSpeedMode: () => owner.getNowSpeedMode(),
  _jqSpeedFunc1: WSTimer.getGameSpeed,
  _jqSpeedFunc2: WSTimer.getResetSpeed,
  _jqSpeedFunc3: WSTimer.getHalfResetSpeed,
});
