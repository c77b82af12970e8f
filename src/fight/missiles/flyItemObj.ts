import { Base3DObject } from '../../d3/object/base3DObject';
import { changeSkillEffectSpeed } from '../../d3/res/cloneSetup';
import { SkillLoader } from '../../d3/res/skillLoader';
import type { Sprite3D } from '../../engine_ext/scene/sprite3D';
import type { Player3D } from '../fighter/player3D';

/** Effects that are stretched between two points are made this long. */
export const STRETCHED_LENGTH = 10;

/** Carries the effect of something that a skill has put on the field. Without an effect it shows nothing. */
export class FlyItemObj extends Base3DObject {
  private m_effect: Sprite3D | null = null;

  setEffect(effect: Sprite3D | null) {
    this.m_effect = effect;
  }

  getEffect(): Sprite3D | null {
    return this.m_effect;
  }

  setEffectActive(active: boolean) {
    if (this.m_effect) this.m_effect.active = active;
  }

  setEffectAngle(angle: number) {
    if (this.m_effect) this.m_effect.angleY = angle;
  }

  setEffectY(height: number) {
    if (this.m_effect) this.m_effect.position.y = height;
  }

  /** Stretches it in the direction in which it looks. */
  setEffectScaleY(scale: number) {
    if (this.m_effect) this.m_effect.scale.z = scale;
  }

  setEffectScaleYChild(scale: number) {
    const child = this.m_effect?.getChildAt(0);
    if (child) child.scale.z = scale;
  }

  /** Shows one of the caster's effects as soon as it is there. One that comes too late is destroyed. */
  loadEffect(name: string, caster: Player3D, onLoaded?: () => void) {
    SkillLoader.Instance.load(name, caster.getFightData().tsModelID, effect => {
      if (this.isDeleted) {
        effect.destroy();
        return;
      }
      changeSkillEffectSpeed(effect, caster);
      this.setEffect(effect);
      this.setEffectAngle(this.getAngle());
      this.addToComponentSkill(effect);
      effect.position.set(0, 0, 0);
      // others give effects back hidden
      effect.active = true;
      onLoaded?.();
    });
  }

  /** Gives the effect back to its pool. */
  recycleEffect() {
    const effect = this.m_effect;
    if (!effect) return;
    this.setEffectAngle(0);
    this.m_effect = null;
    SkillLoader.Instance.recycle(effect.name, effect);
  }
}
