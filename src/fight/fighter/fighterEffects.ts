import type { SkillEffectSelfAngle } from '../missiles/skillEffect';
import { PlayerSkillManager, removeFrom } from './managers';

/** The effects of a fighter's own skills, as long as they play. */
export class FighterEffects {
  private readonly m_skillManager = new PlayerSkillManager();
  private m_skillEffectList: SkillEffectSelfAngle[] = [];

  getSkillManager(): PlayerSkillManager {
    return this.m_skillManager;
  }

  /** What is entered here turns with the fighter, and goes with it. */
  addToSkillEffectList(effect: SkillEffectSelfAngle) {
    this.m_skillEffectList.push(effect);
  }

  removeFromSkillEffectList(effect: SkillEffectSelfAngle) {
    removeFrom(this.m_skillEffectList, effect);
  }

  safeHideSkill() {
    this.m_skillManager.hideSkill();
  }

  /** Hides the effects of the blow that was under way. */
  hideSkillEffectAngle() {
    for (const effect of this.m_skillEffectList) effect.setVisible(false);
  }

  updateSkillEffectAngle() {
    for (const effect of this.m_skillEffectList) effect.updateAngle();
  }

  onDelete() {
    for (const effect of this.m_skillEffectList.splice(0)) effect.onFightDelete();
    this.m_skillManager.onDelete();
  }
}
