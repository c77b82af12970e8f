/** Values that are dealt once, when the result is handled. */
export type InstantValue =
  | 'injureHp'
  | 'loseHp'
  | 'specialInjureHp'
  | 'holyInjureHp'
  | 'injureSp'
  | 'addInjureHp'
  | 'addInjureHpPer'
  | 'hp'
  | 'addHpLevel1'
  | 'sp'
  | 'shield';

/** The attributes that statuses change, in the order of their numbers: 301 raises the first, 401 lowers it. */
export const STATUS_ATTRIBUTES = [
  'hpMax',
  'spMax',
  'attack',
  'magicAttack',
  'defence',
  'magicDefence',
  'hit',
  'dodge',
  'critRate',
  'antiCritRate',
  // 311
  'moveSpeedUpRate',
  'dmgAdd',
  'dmgReduce',
  'aniBuff',
  'injurePlus',
  'reduceInjureRate',
  'cureRecUpRate',
  'spRecover',
  'beInjurePlus',
  'suckBlood',
  // 321
  'beCureRecUpRate',
  'hitAngerUpRate',
  'defenceUpRate',
  'critInjureUpRate',
  'beCritIninjureDownRate',
  'attackAngerUpRate',
  'normalAttackIgnoreDefenceRate',
  'reboundInjureRate',
  'aniSkillRate',
  'attackUpRate',
  // 331
  'skillIgnoreDefenceRate',
  'critSuckBlood',
  'skillSuckBlood',
  'forceCritRate',
  'negUP',
  'allSpRecoverRate',
  'beContinuousInjurePlus',
  'addNormalAttackInjureAddPer',
  'beCureRecUpRateLevel1',
  'cutSpReduce',
  // 341
  'hpMaxPer',
  'skillDmgAdd',
] as const;

export type StatusAttribute = (typeof STATUS_ATTRIBUTES)[number];

/** A number that no status has set is absent, and counts as 0. */
export interface StatusResult extends Partial<Record<InstantValue | StatusAttribute, number>> {}

/** What one run of a status yields. Whoever ran the status applies it. Shares are of 10000. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: all merged fields are optional
export class StatusResult {
  /** The damage is a share of the target's HP, which some targets ignore. */
  isPercentInjureFromTargetHp = false;
  hasDynamicDmgAdd = false;
  dynamicDmgAddValue = 0;

  forbidGetSp = false;
  canUseAllSkill = true;
  canUseBigSkill = true;
  canUseNormalAttack = true;
  canMove = true;
  canBeSelect = true;
  canBeCure = true;
  canBeInjure = true;
  /** False seals the fighter: only attackers that ignore seals hurt it. */
  canBeInjureForSeal = true;

  isInjureShareTag = false;
  injureShareReducePer = 0;
  canTransferInjure = false;
  /** The share of a hit that passes to the buff's user, and how much of that the user bears. */
  transferInjurePer = 0;
  bearPer = 0;
  beInjureTogether = false;

  ignoreControlAction = false;
  mislead = false;
  beCharm = false;
  isCureInverse = false;
  immuneBuffTyps: number[] = [];
  ignorePercentHpInjure = false;
  ignoreNormalAttack = false;
  ignoreCutSp = false;
  breakIgnoreNormalAttack = false;
  enterThanatosis = false;
}

type Booleans = {
  [K in keyof StatusResult]-?: StatusResult[K] extends boolean ? K : never;
}[keyof StatusResult];
/** What a status allows or forbids its carrier. No status changes the last two. */
export type StatusFlag = Exclude<Booleans, 'isPercentInjureFromTargetHp' | 'canBeSelect' | 'enterThanatosis'>;
