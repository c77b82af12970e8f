import { type GuideStep, q_guide } from '../../../data/config/guideTables';
import { H5Console } from '../../../framework/h5Console';
import { GuideProto, isForced } from './guideProto';
import { progress } from './progress';

/**
 * Keeps the group of the step that is left, if it was the last of it: who comes back in the middle begins it anew. A
 * forced step keeps those that were passed over, too; a lesson for its own moment passes nothing over.
 */
export function _hasSaveGuideGroupId(next: number, row?: GuideStep | null, stepId = 0): void {
  const nextRow = next > 0 ? q_guide.find(next) : undefined;
  const left = row?.q_guideId ?? (stepId > 0 ? stepId : nextRow?.q_nextId === 0 ? next : 0);
  const isInMiddle = !!row && row.q_groupId === nextRow?.q_groupId;
  if (left && !isInMiddle) saveCompleteGroupId(left);
  if (!nextRow || !isForced(nextRow)) return;
  for (const group of GuideProto.Instance.mustGuideGroupIds) {
    if (group >= nextRow.q_groupId || progress.checkGroupIdIsComplete(group)) continue;
    H5Console.error(`${group} 组被跳过 ！！！`);
    progress.sendServerSaveGroupId(group);
  }
}

export function saveCompleteGroupId(stepId: number): void {
  const group = q_guide.find(stepId)?.q_groupId;
  if (group !== undefined && !progress.checkGroupIdIsComplete(group)) progress.sendServerSaveGroupId(group);
}
