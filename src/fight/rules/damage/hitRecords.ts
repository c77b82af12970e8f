import type { Player3D } from '../../fighter/player3D';
import type { FightBuff } from '../buffs/fightBuff';
import type { SkillRow } from '../rows';

/** The kinds of use from which a strike comes. */
export const UseSkillEnum = {
  None: 0,
  Attack1: 1,
  Attack2: 2,
  Attack3: 3,
  Sp1: 4,
  Sp2: 5,
  Sp3: 6,
  Big: 7,
} as const;

export const BeInjureType = { NormalAttack: 0, Skill: 1 } as const;

/** The skill id under which hooks hear of a normal attack. */
export const NORMAL_ATTACK_ID = 1;

export enum FightLabelType {
  Injure = 0,
  InjureCrit = 1,
  SmallSkill = 2,
  SmallSkillCrit = 3,
  BigSkill = 4,
  BigSkillCrit = 5,
  GodInjure = 6,
  GodInjureCrit = 7,
  Miss = 8,
  AddHp = 9,
  AddSp = 10,
}

/** An event of the caster's action; its id is a key of `q_skill_atkevent`. */
export interface AttackEvent {
  getID(): number;
}

/** One use of an attack or a skill. */
export class UseSkillParam {
  isNormalAttack = false;
  useSkillEnum: number = UseSkillEnum.None;
  self!: Player3D;
  mainTarget: Player3D | null = null;
  secondTarget: Player3D | null = null;
  spSkillBaseID = 0;
  /** Whoever it reaches can't dodge it. */
  noFixedTarget = false;

  clone(): UseSkillParam {
    return Object.assign(new UseSkillParam(), this);
  }
}

/** A strike on its way to a target. */
export class FightMessageParam {
  constructor(
    public usp: UseSkillParam | null = null,
    public target: Player3D | null = null,
    public attackEvent: AttackEvent | null = null,
  ) {}
}

export class InjureTarget {
  constructor(
    public distance: number,
    public player3D: Player3D,
  ) {}
}

/** What passive skills settle before a strike is worked out. */
export class PreCalculateAttackParam {
  ignoreDefence = false;
  /** The part of the defence that is ignored, of 10000. */
  ignoreDefenceWithValue = 0;
}

export interface CalculateInjureSkillParam {
  self: Player3D | null;
  target: Player3D | null;
  enableLvRestrain: boolean;
  enableAccountLvRestrain: boolean;
  preCalculateAttackParam: PreCalculateAttackParam | null;
}

export interface CalculateInjureAttackParam extends CalculateInjureSkillParam {
  useSkillEnum: number;
}

/** Damage on its way to a target. */
export class ValueStruct {
  value: number;
  canCrit = true;
  canBeReboundInjure: boolean;
  canBeTriggerBeInjureTogether: boolean;
  isReboundInjure = false;
  /** Damage over time. */
  isContinuousInjure = false;
  isBuffInjure = false;
  useSkillEnum: number = UseSkillEnum.None;

  /**
   * Special damage raises no passive skills. A hallow's is never critical, knows no elements, steals no life and
   * goes no further than its target.
   */
  constructor(
    value: number,
    public skills: SkillRow | null = null,
    public beInjureType: number = BeInjureType.Skill,
    public isPercentInjureFromTargetHp = false,
    public isSpecialInjure = false,
    public isHolyInjure = false,
  ) {
    this.value = Math.floor(value);
    this.canBeReboundInjure = this.canBeTriggerBeInjureTogether = !isHolyInjure;
  }
}

/** A heal on its way to a target. */
export class ValueStructAddHp {
  value: number;
  /** No rate changes it and nothing stops it. */
  forceAdd = false;
  /** Only the last rate, `getCureRecUpRateLevel1`, changes it. */
  ignoreRateLevel0 = false;

  constructor(
    value: number,
    public skills: SkillRow | null = null,
  ) {
    this.value = Math.floor(value);
  }
}

/** A bouncing shot, as passive skills see it. */
export interface BouncingBullet {
  addLife(hits: number): void;
}

/** What a hook tells passive skills of its event; they answer by changing it. */
export class SkillParamEx {
  // damage
  cutHp = 0;
  attacker: Player3D | null = null;
  isNormalAttack = false;
  isCrit = false;
  useSkillEnum: number = UseSkillEnum.None;
  isBuffInjure = false;
  isReboundInjure = false;
  beStrikeEffective = true;
  bullet: BouncingBullet | null = null;

  // healing and anger
  canBeCure = true;
  cureToInjure = 0;
  canBeAddSp = true;
  addSp = 0;

  // buffs
  buffEffective = true;
  buffID = 0;
  buffType = 0;
  buffBType = 0;
  isDebuff = 0;
  inputBuffTime = 0;
  outputAddBuffTime = 0;
  buffUser60: Player3D | null = null;
  buffTarget60: Player3D | null = null;
  buff60: FightBuff | null = null;

  inputPhantomLearnGodSkill = 0;
  outputPhantomLearnGodSkill = 0;
  exchangeCanBeForMainTarget = true;

  constructor(fields?: Partial<SkillParamEx>) {
    if (fields) Object.assign(this, fields);
  }
}
