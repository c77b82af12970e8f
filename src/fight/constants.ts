import { GameConfig } from '../core/gameConfig';

export { PointXYZ, PointXZ } from '../d3/core/pointXZ';

/** The player's side, and the other. */
export const TEAM_MY = GameConfig.TEAM_ID_MY;
export const TEAM_ENEMY = GameConfig.TEAM_ID_ENEMY;

/** Clips of fighter models, and triggers of their state machine. An attack's number is that of its event. */
export const AnimationConstants = {
  IDLE: 'idle',
  RUN: 'run',
  DIE: 'die',
  STRIKE: 'strike',
  STRIKEUP: 'strikeup',
  SLEEP: 'sleep',
  STUN: 'stun',
  ATTACK1: 'atk100',
  ATTACK2: 'atk101',
  ATTACK3: 'atk102',
  SPATTACK1: 'atk110',
  SPATTACK2: 'atk111',
  SPATTACK3: 'atk112',
  SP1: 'atk201',
  SP2: 'atk202',
  SP3: 'atk203',
  SKILL3: 'atk105',
  SHOWPOSE: 'showpose',

  TRIGGER_IDLE: 1,
  TRIGGER_RUN: 2,
  TRIGGER_DIE: 3,
  TRIGGER_STRIKE: 4,
  TRIGGER_STRIKEUP: 5,
  TRIGGER_SLEEP: 6,
  TRIGGER_STUN: 7,
  TRIGGER_ATTACK: 8,
  TRIGGER_SPATTACK: 9,
  TRIGGER_SP1: 10,
  TRIGGER_SP2: 11,
  TRIGGER_SP3: 12,
  TRIGGER_SKILL3: 13,
} as const;

/** Actions of the fighters' state machine. Records number them otherwise. */
export const D3ActionName = {
  ATTACK1: 1,
  ATTACK2: 2,
  ATTACK3: 3,
  SKILL3: 4,
  SP1: 5,
  SP2: 6,
  SP3: 7,
  SPATTACK1: 8,
  SPATTACK2: 9,
  SPATTACK3: 10,
  IDLE: 11,
  RUN: 12,
  DIE: 13,
  STRIKE: 14,
  STRIKEUP: 15,
  SLEEP: 16,
  STUN: 17,
} as const;

/** Points of fighter models to which effects are linked. */
export const FightConst = {
  LINK_HEAD: 'HeadPoint',
  LINK_BODY: 'BodyPoint',
  LINK_LHAND: 'LHandPoint',
  LINK_RHAND: 'RHandPoint',
  LINK_SPNE1: 'Spine1',
  LINK_Bip001Prop1: 'Bip001 Prop1',
  LINK_Prop2: 'Prop2',
} as const;

/** Kinds of skills: `q_type` of `q_skills`. Those from 3 on come with another skill. */
export const WSkillsUtil = {
  T_Active: 1,
  T_Passive: 2,
  T_ActiveAdd: 3,
  T_PassiveAdd: 4,
  T_DynamicPassive: 5,
  T_PassiveAdd6: 6,
} as const;

/** Milliseconds after which the player goes on without the server's word on a fight. */
export const RESULT_PATIENCE = 10_000;
