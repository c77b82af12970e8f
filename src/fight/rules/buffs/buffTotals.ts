import { WHOLE } from '../../../data/config/shares';
import { STATUS_ATTRIBUTES, type StatusFlag, StatusResult } from '../statuses/statusResult';

/** Totals that aren't called like their attribute; null for what only passive skills change. */
const OTHER_TOTALS = {
  negUP: '_negUp',
  normalAttackIgnoreDefenceRate: '_normalAttackIgnoreDefenceReate',
  skillIgnoreDefenceRate: '_skillIgnoreDefenceReate',
  spMax: null,
  aniSkillRate: null,
  reduceInjureRate: null,
} as const;
const hasOtherTotal = (name: string): name is keyof typeof OTHER_TOTALS => name in OTHER_TOTALS;

/** Where each attribute that statuses change is added up. One without a total in the class below doesn't compile. */
const SUMS = STATUS_ATTRIBUTES.map(name => {
  const total: SummedTotal | null = hasOtherTotal(name) ? OTHER_TOTALS[name] : `_${name}`;
  return { name, total };
});

/** Totals that are numbers, so that those of all buffs can be added up. */
export type SummedTotal = {
  [Name in keyof BuffTotals]: BuffTotals[Name] extends number ? Name : never;
}[keyof BuffTotals];

/** What a buff's statuses have yielded so far: the carrier's attributes and permissions are read from it. */
export class BuffTotals {
  _hpMax = 0;
  _hpMaxPer = 0;
  _attack = 0;
  _magicAttack = 0;
  _attackUpRate = 0;
  _defence = 0;
  _defenceUpRate = 0;
  _magicDefence = 0;
  _dodge = 0;
  _hit = 0;
  _forceCritRate = 0;
  _critRate = 0;
  _antiCritRate = 0;
  _critInjureUpRate = 0;
  _beCritIninjureDownRate = 0;
  _dmgAdd = 0;
  _dmgReduce = 0;
  _skillDmgAdd = 0;
  _cutSpReduce = 0;
  _spRecover = 0;
  _allSpRecoverRate = 0;
  _moveSpeedUpRate = 0;
  _aniBuff = 0;
  _addNormalAttackInjureAddPer = 0;
  _beContinuousInjurePlus = 0;
  _injurePlus = 0;
  _beInjurePlus = 0;
  _reboundInjureRate = 0;
  _suckBlood = 0;
  _critSuckBlood = 0;
  _skillSuckBlood = 0;
  _attackAngerUpRate = 0;
  _hitAngerUpRate = 0;
  _cureRecUpRate = 0;
  _beCureRecUpRate = 0;
  _beCureRecUpRateLevel1 = 0;
  _negUp = 0;
  _normalAttackIgnoreDefenceReate = 0;
  _skillIgnoreDefenceReate = 0;

  _hasDynamicDmgAdd = false;
  _forbidGetSp = false;
  _ignoreNormalAttack = false;
  _breakIgnoreNormalAttack = false;
  _ignoreCutSp = false;
  _isInjureShareTag = false;
  _ignoreControlAction = false;
  _ignorePercentHpInjure = false;
  _canTransferInjure = false;
  _mislead = false;
  _beInjureTogether = false;
  _beCharm = false;
  _isCureInverse = false;

  _canUseAllSkill = true;
  _canUseBigSkill = true;
  _canUseNormalAttack = true;
  _canMove = true;
  _canBeCure = true;
  _canBeInjure = true;
  _canBeInjureForSeal = true;

  _injureShareReducePer = 0;
  _transferInjurePer = WHOLE;
  _bearPer = WHOLE;

  collect(result: StatusResult) {
    for (const { name, total } of SUMS) if (total && result[name]) this[total] += result[name];
    for (const name of FLAGS) if (result[name] !== UNCHANGED[name]) this[`_${name}`] = result[name];

    this._injureShareReducePer = result.injureShareReducePer || this._injureShareReducePer;
    this._transferInjurePer = result.transferInjurePer || this._transferInjurePer;
    this._bearPer = result.bearPer || this._bearPer;
  }
}

const UNCHANGED = new StatusResult();
const NOTHING = new BuffTotals();
const isFlag = (name: string): name is StatusFlag =>
  typeof UNCHANGED[name as keyof StatusResult] === 'boolean' && `_${name}` in NOTHING;
const FLAGS = Object.keys(UNCHANGED).filter(isFlag);
