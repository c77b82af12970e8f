import { type GuideStep, q_guide } from '../../../data/config/guideTables';
import { isForced, TriggerType } from './guideProto';
import { progress } from './progress';

/** The steps that wait for something outside the tutorial, by what they wait for. Done ones leave. */
export class TriggerTable {
  private readonly steps = new Map<number, GuideStep[]>();

  constructor(private readonly triggerType: number) {}

  /** Of forced steps those before `stepId` are left out, of others those that are done, unless `force` is set. */
  _setModelIdInfo(stepId: number, force = false): void {
    this.steps.clear();
    for (const step of q_guide.values()) {
      if (step.q_triggerType !== this.triggerType) continue;
      const isWanted = force || isForced(step) || !progress.checkGroupIdIsComplete(step.q_groupId);
      if (!isWanted || (isForced(step) && step.q_guideId < stepId)) continue;
      const waiting = this.steps.get(step.q_triggerOperate);
      if (waiting) waiting.push(step);
      else this.steps.set(step.q_triggerOperate, [step]);
    }
  }

  _removeGuideModelIdInfo(step: GuideStep): void {
    const waiting = this.steps.get(step.q_triggerOperate);
    if (!waiting) return;
    const index = isForced(step)
      ? waiting.findLastIndex(other => other.q_guideId === step.q_guideId)
      : waiting.findIndex(other => other.q_groupId === step.q_groupId);
    if (index >= 0) waiting.splice(index, 1);
    if (!waiting.length) this.steps.delete(step.q_triggerOperate);
  }

  /** The steps that wait under a key, by rising id. */
  get(key: number): readonly GuideStep[] {
    return (this.steps.get(key) ?? []).toSorted((a, b) => a.q_guideId - b.q_guideId);
  }
}

export const functionKeyTable = new TriggerTable(TriggerType.cityIcon);
export const codeModelTable = new TriggerTable(TriggerType.codeModel);

export function resetGuideModelIdInfo(stepId: number, force = false): void {
  functionKeyTable._setModelIdInfo(stepId, force);
  codeModelTable._setModelIdInfo(stepId, force);
}

export function removeGuideModelId(step: GuideStep): void {
  if (step.q_triggerType === TriggerType.cityIcon) functionKeyTable._removeGuideModelIdInfo(step);
  if (step.q_triggerType === TriggerType.codeModel) codeModelTable._removeGuideModelIdInfo(step);
}
