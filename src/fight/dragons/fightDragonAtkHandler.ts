/*
 * Casts a dragon's main skill through its hidden fighter. Dragon and level lead to a cell with a
 * skill and its values, that skill leads to the row to cast, and the values are handed over just
 * before the cast.
 */
import { DragonProtoMgr } from '../../data/config/holyLand/dragonProtoMgr';
import { q_skills } from '../../data/config/skillTables';
import { H5Console } from '../../framework/h5Console';
import type { BaseFight } from '../base/baseFight';
import { FightSkillUtil } from '../rules/control/fightSkillUtil';
import { HolySkillHandler } from '../rules/holySkillHandler';
import type { SkillRow } from '../rules/rows';
import type { DragonPlayer } from './dragonPlayer';
import { dragonSkillValues } from './dragonSkillValues';

const MAIN_SKILL_COLUMN = 1;

/** Casts a dragon's main skill. */
export class FightDragonAtkHandler {
  /** A replay carries the damage itself. A dragon that hasn't learned its skill only flies by. */
  static handleAtk(fight: BaseFight, dragon: DragonPlayer) {
    const { dragonID, mainSkillLevel } = dragon.m_param;
    if (fight.isServerFight || dragon.isDeleted || !mainSkillLevel) return;
    const values = dragonSkillValues(dragonID, mainSkillLevel, MAIN_SKILL_COLUMN);
    const skillID = DragonProtoMgr.Instance.getDragonSkill(values?.skillId)?.q_skill_id;
    const skill = skillID ? q_skills.find(skillID) : undefined;
    // A gap anywhere in the chain of lookups ends up here as undefined, so one check covers them
    // all.
    if (!values || !skill) {
      H5Console.error(`The main skill of dragon ${dragonID} has no row at level ${mainSkillLevel}`);
      return;
    }
    // Goes by the skill's id and not by the dragon, so it is repeated before each cast: another
    // dragon may bring other values for the same skill.
    HolySkillHandler.insteadDragonSkill(skill.q_id, values.tParam);
    FightDragonAtkHandler.useDragonSkillImpl(fight, skill, dragon);
  }

  static useDragonSkillImpl(fight: BaseFight, skill: SkillRow, dragon: DragonPlayer) {
    // Asked before getPlayer, which might otherwise build a new fighter for a fight that is gone.
    if (fight.isDeleted) return;
    const caster = dragon.getPlayer();
    if (caster.isDeleted) H5Console.log('The dragon has been released, and takes no part in the damage');
    else FightSkillUtil.castWithAdditions(skill, caster);
  }
}
