/*
 * Sends the numbers over fighters to the label manager of the fight's field. `showInjureText`
 * picks the label for damage, and the static methods turn that pick, and misses, heals and anger,
 * into a call of `show`.
 */
import { TEAM_ENEMY } from '../../constants';
import type { Player3D } from '../../fighter/player3D';
import { fightOf } from '../util/people';
import { BeInjureType, FightLabelType, UseSkillEnum, type ValueStruct } from './hitRecords';

const NO_TEAM = 0;

/**
 * A target without a fight gets no label, and nothing fails.
 */
function show(type: FightLabelType, teamID: number, target: Player3D, value: number) {
  fightOf(target)
    ?.field.getFightLabelManager()
    .handleFightLabel({ targetID: target.pID, teamID, type, value });
}

/** The numbers that rise over a fighter. The team is that of whoever caused them. */
export class FightTextUtil {
  static showInjureText(team: number, target: Player3D, value: number, isCrit: boolean) {
    show(isCrit ? FightLabelType.InjureCrit : FightLabelType.Injure, team, target, value);
  }

  static showInjureTextSmallSkill(team: number, target: Player3D, value: number, isCrit: boolean) {
    show(isCrit ? FightLabelType.SmallSkillCrit : FightLabelType.SmallSkill, team, target, value);
  }

  static showInjureTextBigSkill(team: number, target: Player3D, value: number, isCrit: boolean) {
    show(isCrit ? FightLabelType.BigSkillCrit : FightLabelType.BigSkill, team, target, value);
  }

  static showInjureTextGodInjure(team: number, target: Player3D, value: number, isCrit: boolean) {
    show(isCrit ? FightLabelType.GodInjureCrit : FightLabelType.GodInjure, team, target, value);
  }

  static showMissText(target: Player3D) {
    show(FightLabelType.Miss, NO_TEAM, target, 0);
  }

  static showAddHpText(target: Player3D, value: number) {
    show(FightLabelType.AddHp, NO_TEAM, target, value);
  }

  /**
   * Rounded up, so 12.3 shows as 13 and a small gain never shows as 0.
   */
  static showDoubleSpText(team: number, target: Player3D, value: number) {
    show(FightLabelType.AddSp, team, target, Math.ceil(value));
  }

  /**
   * Anger from a kill stays unseen when the team is `TEAM_ENEMY`.
   */
  static showKillSpText(team: number, target: Player3D, value: number) {
    if (team !== TEAM_ENEMY) FightTextUtil.showDoubleSpText(team, target, value);
  }
}

/** The label that a kind of damage calls for. */
export function showInjureText(
  value: ValueStruct,
  amount: number,
  source: Player3D,
  target: Player3D,
  isCrit: boolean,
) {
  // The order of the cases matters. No damage is a miss even for a hallow, and a hallow's damage
  // keeps its own label although its type is `Skill`. Skill damage whose use isn't `Big`, `None`
  // included, falls through to the small skill label.
  const team = source.teamID;
  if (amount <= 0) FightTextUtil.showMissText(target);
  else if (value.isHolyInjure) FightTextUtil.showInjureTextGodInjure(team, target, amount, isCrit);
  else if (value.beInjureType !== BeInjureType.Skill)
    FightTextUtil.showInjureText(team, target, amount, isCrit);
  else if (value.useSkillEnum === UseSkillEnum.Big)
    FightTextUtil.showInjureTextBigSkill(team, target, amount, isCrit);
  else FightTextUtil.showInjureTextSmallSkill(team, target, amount, isCrit);
}
