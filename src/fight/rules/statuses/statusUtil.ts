/*
 * Gathers functions of three modules as static members of one class, so that callers need a single
 * import. It adds no logic: a call lands directly in the conditions, the effect formulas or the
 * skill values. Only the making of statuses takes a detour, looking up its maker at the time of
 * the call.
 */
import { makers } from '../../registry';
import * as conditions from './conditions';
import * as formulas from './effectFormulas';
import type { MakeStatus } from './makeStatus';
import * as values from './skillValues';
import { StatusId } from './statusId';

/** What statuses share, under one name. The rules that these functions call import `skillValues.ts` instead. */
export class StatusUtil {
  static readonly ID_101 = StatusId.Injure;

  /** Through the registry, since scripted statuses make statuses themselves. */
  static readonly makeStatus = ((id: number) => makers.makeStatus(id)) as MakeStatus;

  /**
   * This field and those below are copied once, when the class is evaluated, so the modules behind
   * them must have been evaluated by then. An import from one of them back to here could break
   * that order.
   */
  static readonly effectFormula_2_value = formulas.effectFormula_2_value;
  static readonly effectFormula_2_value_buff = formulas.effectFormula_2_value_buff;
  static readonly getCalValue = formulas.getCalValue;
  static readonly getCalValueBuff = formulas.getCalValueBuff;
  static readonly isPercentInjureFromTargetHp_Skills = formulas.isPercentInjureFromTargetHp_Skills;
  static readonly isPercentInjureFromTargetHp_Buffs = formulas.isPercentInjureFromTargetHp_Buffs;

  static readonly handleIFSOK = conditions.handleIFSOK;
  static readonly getValue = conditions.getValue;
  static readonly getPlayerValue = conditions.getPlayerValue;

  static readonly getGodSkillLevel = values.getGodSkillLevel;
  static readonly changeSkillToLevelSkill = values.changeSkillToLevelSkill;
  static readonly spSkillBaseIDToSkillLevel = values.spSkillBaseIDToSkillLevel;
  static readonly getSkillsChance = values.getSkillsChance;
  static readonly getSkillsRatio = values.getSkillsRatio;
  static readonly getSkillsValue = values.getSkillsValue;
  static readonly getSkillsBuffID = values.getSkillsBuffID;
  static readonly isSkillSureCrit = values.isSkillSureCrit;
}
