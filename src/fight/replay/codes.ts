/*
 * Translates the numbers of actions and labels between a fight and its record. One list of pairs
 * feeds both action maps, so the way into a record and the way back can't drift apart. Labels are
 * turned in one direction here, from the fight's type to the record's number.
 */
import { SFRAction as Action, SFRFightLabel as Label } from '../../data/replays/entries';
import { D3ActionName } from '../constants';
import { FightLabelType } from '../rules/damage/hitRecords';

// Records number actions and labels otherwise than fights do.

const ACTIONS: readonly (readonly [code: number, action: number])[] = [
  [Action.ACTION_ATTACK1, D3ActionName.ATTACK1],
  [Action.ACTION_ATTACK2, D3ActionName.ATTACK2],
  [Action.ACTION_ATTACK3, D3ActionName.ATTACK3],
  [Action.ACTION_SP_ATTACK1, D3ActionName.SPATTACK1],
  [Action.ACTION_SP_ATTACK2, D3ActionName.SPATTACK2],
  [Action.ACTION_SP_ATTACK3, D3ActionName.SPATTACK3],
  [Action.ACTION_SP1, D3ActionName.SP1],
  [Action.ACTION_SP2, D3ActionName.SP2],
  [Action.ACTION_SP3, D3ActionName.SP3],
  [Action.ACTION_SKILL, D3ActionName.SKILL3],
  [Action.ACTION_IDLE, D3ActionName.IDLE],
  [Action.ACTION_RUN, D3ActionName.RUN],
  [Action.ACTION_DIE, D3ActionName.DIE],
  [Action.ACTION_STRIKE, D3ActionName.STRIKE],
  [Action.ACTION_STRIKEUP, D3ActionName.STRIKEUP],
  [Action.ACTION_SLEEP, D3ActionName.SLEEP],
  [Action.ACTION_STUN, D3ActionName.STUN],
];

/**
 * A code without a pair gives undefined, and so does an action in the map below.
 */
export const actionOfCode = new Map(ACTIONS);
/**
 * The pairs turned round. Each action must stand in one pair: if two codes shared an action, the
 * later pair would win.
 */
export const codeOfAction = new Map(ACTIONS.map(([code, action]) => [action, code]));

/**
 * As a Record over the whole enum it doesn't compile while a label type lacks its number.
 */
export const CODE_OF_LABEL: Readonly<Record<FightLabelType, number>> = {
  [FightLabelType.AddSp]: Label.LABEL_KILLSP,
  [FightLabelType.InjureCrit]: Label.LABEL_CUTHP_CRIT,
  [FightLabelType.Injure]: Label.LABEL_CUTHP,
  [FightLabelType.BigSkill]: Label.LABEL_SKILL,
  [FightLabelType.BigSkillCrit]: Label.LABEL_SKILL_CRIT,
  [FightLabelType.AddHp]: Label.LABEL_ADDHP,
  [FightLabelType.Miss]: Label.LABEL_MISS,
  [FightLabelType.SmallSkill]: Label.LABEL_SMALL_SKILL,
  [FightLabelType.SmallSkillCrit]: Label.LABEL_SMALL_SKILL_CRIT,
  [FightLabelType.GodInjure]: Label.LABEL_GOD_INJURE,
  [FightLabelType.GodInjureCrit]: Label.LABEL_GOD_INJURE_CRIT,
};
