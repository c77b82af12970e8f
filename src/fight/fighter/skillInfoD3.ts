import type { BaseCPU } from '../rules/control/baseCPU';

const NORMAL_ATTACK_RANGE = 1;
const BIG_SKILL_RANGE = 2;
const RANGE_WITHOUT_CONTROLLER = 5;

/** One of the two things that a controller can choose next: the normal attack or the big skill. */
export class SkillInfoD3 {
  constructor(
    private _cpu: BaseCPU | null,
    private readonly _useRangeType: number,
    readonly isNormalAttack: boolean,
  ) {}

  getUseRange(): number | undefined {
    if (!this._cpu) return RANGE_WITHOUT_CONTROLLER;
    if (this._useRangeType === NORMAL_ATTACK_RANGE) return this._cpu.getNormalAttackRange();
    return this._useRangeType === BIG_SKILL_RANGE ? this._cpu.getBigSkillRange() : undefined;
  }

  onDelete() {
    this._cpu = null;
  }
}
