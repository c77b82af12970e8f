/*
 * Keeps a set of running skill effects so that they can be hidden, shown or ended together. An
 * effect added later isn't touched by an earlier hideSkill.
 */
import { Component } from '../../framework/gamelib/behaviorObject';
import { H5Console } from '../../framework/h5Console';
import type { SkillEffect } from '../missiles/skillEffect';

/** The skill effects that play in a fight. */
export class FightSkillManager extends Component {
  private readonly effects = new Set<SkillEffect>();

  constructor() {
    super('FightSkillManager');
  }

  addSkillEffect(effect: SkillEffect) {
    this.effects.add(effect);
  }

  removeSkillEffect(effect: SkillEffect) {
    if (!this.effects.delete(effect)) H5Console.error('FightSkillManager:找不到技能，无法移除');
  }

  hideSkill() {
    for (const effect of this.effects) effect.setVisible(false);
  }

  showSkill() {
    for (const effect of this.effects) effect.setVisible(true);
  }

  override onComponentDelete() {
    H5Console.log('Clearing the skill effects of a fight');
    // The set is emptied afterwards: an effect that takes itself out during this call is still
    // found, and no error is logged.
    for (const effect of this.effects) effect.onFightDelete();
    this.effects.clear();
    H5Console.log('The skill effects are cleared');
  }
}
