import type { q_skill_bullet, q_skill_effectevent, q_skill_totemevent } from '../../data/config/skillTables';
import type { Row } from '../../data/config/table';

export type BulletRow = Row<typeof q_skill_bullet>;
export type EffectEventRow = Row<typeof q_skill_effectevent>;
export type TotemRow = Row<typeof q_skill_totemevent>;

/** Whom an attack event without bullet or totem reaches: its `q_rangeType`. */
export enum RangeType {
  /** The one whom the caster attacks. */
  Target = 0,
  Rectangle = 1,
  Circle = 2,
  Sector = 3,
  /** The whole camp, wherever they stand. */
  Camp = 4,
  /** For skills that choose their targets themselves. */
  Caster = 5,
}

/** Who counts in an area: an attack event's `q_campType`. */
export enum CampType {
  Enemies = 1,
  Friends = 2,
  Both = 3,
}

/** How a bullet is shot: its `q_emitterType`. */
export enum EmitterType {
  LockTarget = 1,
  Direct = 2,
  TargetPos = 3,
  Bounce = 4,
  Chain = 5,
  RangeMulTarget = 6,
  LowHp = 7,
  RandomTarget = 8,
  RandomPath = 9,
  Paper = 10,
  ChainLoop = 11,
  ChainTeammate = 12,
  LockTargetScaleChain = 13,
  Nearest = 14,
  Farthest = 15,
  SkillSelectTarget = 16,
  LowestHpShare = 17,
  HighestHpShare = 18,
  SkillSelectTargetPos = 19,
  TargetPosRandomSp1 = 20,
  EnemyCenter = 21,
  HighestAttack = 22,
  ChainTeammateLowHpPer = 23,
}

/** Where a totem is put: its `q_posType`. */
export enum TotemPlace {
  Default = 0,
  InFront = 1,
  WeakestFriend = 2,
  EachEnemy = 3,
  AmongFriends = 4,
  AmongEnemies = 5,
  AmongAll = 6,
  FarthestEnemy = 7,
  NearestEnemy = 8,
  RandomEnemy = 9,
  MainTarget = 10,
  WeakestOfAll = 11,
}
