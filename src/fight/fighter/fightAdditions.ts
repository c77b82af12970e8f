/** What is added to a fighter's own values until the fight ends. Fields that end in Per or Rate count of 10000. */
export class FightAdditions {
  addHpMax = 0;
  /**
   * As a share of 10000, 500 stands for 5 percent.
   */
  addHpMaxPer = 0;
  addSpMax = 0;
  addAttack = 0;
  addAttackPer = 0;
  addMagicAttack = 0;
  addMagicAttackPer = 0;
  addDefence = 0;
  addDefenceUpRate = 0;
  addMagicDefence = 0;
  addMagicDefencePer = 0;
  addHitPer = 0;
  addDodgePer = 0;
  addAniCritRatePer = 0;
  addCritRatePer = 0;
  critInjureUpRate = 0;
  beCritIninjureDownRate = 0;
  addDmgAdd = 0;
  addDmgReduce = 0;
  addNegUpRate = 0;
  /**
   * This and the next field outlast `clearAddAttr`, as their namesakes in `GEAttribute` outlast
   * `clearData`.
   */
  addKillAngle = 0;
  addInitAngle = 0;
  addAniBuff = 0;
  addInjureBigger = 0;
  addDefenceInjureBigger = 0;
  addReduceInjureRate = 0;
  addSpAdd = 0;
  addCureUpRate = 0;
  addCureRecUpRate = 0;
  addCureRecUpRateLevel1 = 0;
  addNormalAttackIgnoreDefenceReate = 0;
  /**
   * Outlasts `clearAddAttr` too, while the field for normal attacks is reset.
   */
  addSkillIgnoreDefenceReate = 0;
  addBeInjurePlus = 0;
  addAniSkillRate = 0;
  /**
   * From here down to the last field, nothing is reset by `clearAddAttr`.
   */
  addHitAngerUpRate = 0;
  addAttackAngerUpRate = 0;
  addSuckBlood = 0;
  addCritSuckBlood = 0;
  addSkillSuckBlood = 0;
  addForceCritRate = 0;
  addSkillDmgAdd = 0;
  addDynamicDmgAdd = 0;
  addNormalAttackInjureAddPer = 0;
  addBeContinuousInjurePlus = 0;
  addReboundInjureRate = 0;
  addAllSpUpRate = 0;
  addCutSpReduce = 0;
  addMoveSpeedUpRate = 0;

  /** Keeps life steal and the shares of anger. */
  clearAddAttr() {
    // The list stands below the class, which works because it is read only when the method runs.
    for (const field of CLEARED_ADDITIONS) this[field] = 0;
  }
}

/**
 * A field that isn't named here keeps its value through `clearAddAttr`, so a new one has to be
 * entered if it should be reset. `as const` keeps the exact names, which lets the compiler check
 * each assignment.
 */
const CLEARED_ADDITIONS = [
  'addHpMax',
  'addHpMaxPer',
  'addAttack',
  'addAttackPer',
  'addMagicAttack',
  'addMagicAttackPer',
  'addDefence',
  'addDefenceUpRate',
  'addMagicDefence',
  'addMagicDefencePer',
  'addHitPer',
  'addDodgePer',
  'addAniCritRatePer',
  'addCritRatePer',
  'critInjureUpRate',
  'beCritIninjureDownRate',
  'addDmgAdd',
  'addDmgReduce',
  'addSpMax',
  'addNegUpRate',
  'addAniBuff',
  'addInjureBigger',
  'addDefenceInjureBigger',
  'addReduceInjureRate',
  'addSpAdd',
  'addCureUpRate',
  'addCureRecUpRate',
  'addCureRecUpRateLevel1',
  'addNormalAttackIgnoreDefenceReate',
  'addBeInjurePlus',
  'addAniSkillRate',
] as const;
