import { ItemInfo } from '../../../../protocol/itemRecords';
import { partLine } from '../equipment/slots';
import { CountCard } from '../shared/countCard';
import { itemRow } from '../shared/parts';
import { writeArtifact } from './artifactTexts';

/** Asks how many of a stack of artifacts are to be used up; the answer is a copy of the stack with that count. */
export class GodArtifactPutInTips extends CountCard {
  override fill([stack]: readonly [ItemInfo]) {
    const { itemModelId } = stack;
    writeArtifact(this.beginItem(itemModelId, { part: partLine(itemRow(itemModelId).q_kind) }), itemModelId);
    this.addPutIn(stack.num, num => new ItemInfo({ ...stack, num }));
    this.end();
  }
}
