/** Switches for trying out fights. They are changed by hand. */
export const FightDebugSetting = {
  /** Damage to a fighter of the player's team is the value. */
  lockGodInjure: false,
  lockGodInjureValue: 100000000,
  /** Damage to an enemy is the value. */
  lockEnemyInjure: false,
  lockEnemyInjureValue: 1,
  /** All damage is the value. */
  lockAllSkillInjure: false,
  lockAllSkillInjureValue: 1,
  /** No attack misses. */
  lockHit: false,
  /** Critical hits have this chance. */
  lockCrit: false,
  lockCritValue: 0.5,
  /** Shows skill effects and hit sparks. */
  showSkill: true,
  maxSkillCount: 50,
  mainCharStand: false,
  mainGodStand: false,
  tsStand: false,
  /** Fighters don't act. */
  tsStand2: false,
  /** The boss doesn't act. */
  monsterStand: false,
  /** Factor on the speed of the joystick. */
  debugMoveSpeed: 1,
  /** The idle fight neither places its heroes nor begins. */
  stopHook: false,
  debugMainPos: false,
};
