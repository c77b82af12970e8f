import type { Player3D } from '../../fighter/player3D';
import type { RunCollisionHandle, RunCollisionTest } from '../movement/runHandles';

/** State of a fighter that the world's systems step. */
export class BaseComponent {}

/** Keeps the player from ordering a big skill again right after one was shown. */
export class OperateBigSkillCDCom extends BaseComponent {
  m_operateUseBigSkillCD = false;
  /** Milliseconds of game time. */
  m_operateUseBigSkillCDTime = 1000;
}

export class PlayerDataCom extends BaseComponent {
  m_lockAttackTime = 0;
  /** Factor on the model's colour: a hit sets it to 2, and it fades back to 1. */
  m_clothLight = 1;
  /** How long the hit-point bar stays before it fades. */
  m_showHpBarTime = 0;
  m_hpBarAlpha = 0;
  m_hpBarAlphaFactor = 1;
  m_beginFSM = false;
  m_colliderRange = 1.2;
  m_attackRange = 6;

  m_lockAttackTarget: Player3D | null = null;
  m_collisionHandle: RunCollisionHandle | null = null;
  m_iCollision: RunCollisionTest | null = null;
  m_selfCanBeTarget = true;
  m_selfCanBeTargetForSeal = true;
}

/** A forced slide over the ground. */
export class SlideCom extends BaseComponent {
  slideToX = 0;
  slideToZ = 0;
  m_slideUpdateRun = false;
  /** Units in a second of the fighter's time. */
  m_speedFactor = 0;
  /** Passes through other fighters, though never through the map's colliders. */
  m_ignoreCollision = false;
}

/** A slide that runs beside others, for a time at most. */
export class SingleSlideAction extends SlideCom {
  /** Milliseconds of the fighter's time; the first step is always taken. */
  m_time = -1;
}

export class SlideActionCom extends BaseComponent {
  readonly list: SingleSlideAction[] = [];
}
