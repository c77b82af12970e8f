import { type GuideStep, q_guide } from '../../../data/config/guideTables';
import { type GuideCmdConditionInput, GuideCmdConditionStorage } from './guideConditions';

/** The first step that begins with a condition of this type, and for which it holds. */
export function getGuideByCondition(
  type: number,
  input: Omit<GuideCmdConditionInput, 'guideCfg'>,
): GuideStep | undefined {
  const condition = GuideCmdConditionStorage.Instance.getCondition(type);
  return q_guide
    .values()
    .find(
      step =>
        step.q_trigCond &&
        Number(step.q_trigCond.split(',')[0]) === type &&
        condition?.exec({ ...input, guideCfg: step }).result,
    );
}
