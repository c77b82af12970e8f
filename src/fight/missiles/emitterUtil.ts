import { H5Console } from '../../framework/h5Console';
import type { JQ_Map } from '../../framework/jqMap';
import type { UseSkillParam } from '../rules/damage/hitRecords';
import { StatusUtil } from '../rules/statuses/statusUtil';
import type { BulletRow, TotemRow } from './rows';

/** The `q_amountType` of bullets that grow in number with their skill's level. */
const AMOUNT_BY_LEVEL = 2;

/** The values of bullets and totems, as their caster's passive skills have changed them. */
export class EmitterUtil {
  static getBulletPenetrateCount(usp: UseSkillParam | null, bullet: BulletRow): number {
    if (!usp) return bullet.q_penetrateCount;
    const { fixedBulletPenetrateCountMap, extraBulletPenetrateCountMap } = skillDataOf(usp);
    return (
      override(fixedBulletPenetrateCountMap, usp, '固定了子弹穿透次数') ??
      bullet.q_penetrateCount + (override(extraBulletPenetrateCountMap, usp, '额外子弹穿透次数') ?? 0)
    );
  }

  static getBulletMaxDistance(usp: UseSkillParam, bullet: BulletRow): number {
    return (
      override(skillDataOf(usp).fixedBulletMaxDistanceMap, usp, '固定了最大距离') ?? bullet.q_maxDistance
    );
  }

  static getBulletAmount(usp: UseSkillParam, { q_amount, q_amountType }: BulletRow): number {
    const fixed = skillDataOf(usp).fixedBulletNumMap.get(usp.spSkillBaseID);
    if (fixed !== undefined) return fixed;
    if (q_amountType === 0 || q_amountType === 1) return q_amount;
    if (q_amountType !== AMOUNT_BY_LEVEL) return 1;
    return q_amount + StatusUtil.spSkillBaseIDToSkillLevel(usp.self, usp.spSkillBaseID);
  }

  static getTotemTime(usp: UseSkillParam, totem: TotemRow): number {
    return override(skillDataOf(usp).fixedTotemTimeMap, usp, '固定了图腾持续时间') ?? totem.q_lastTime;
  }
}

const skillDataOf = (usp: UseSkillParam) => usp.self.getFightData().skillData;

function override(bySkill: JQ_Map<number, number>, { spSkillBaseID }: UseSkillParam, what: string) {
  const value = bySkill.get(spSkillBaseID);
  if (value !== undefined) H5Console.log(`技能ID[${spSkillBaseID}]${what}[${value}]`);
  return value;
}
