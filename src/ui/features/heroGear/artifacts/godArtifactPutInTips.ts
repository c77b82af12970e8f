import { ItemInfo } from '../../../../protocol/itemRecords';
import { partLine } from '../equipment/slots';
import { CountCard, type PutInArgs } from '../shared/countCard';
import { itemRow } from '../shared/parts';
import { writeArtifact } from './artifactTexts';

/** Asks how many of a stack of artifacts are to be used up; the answer is a copy of the stack with that count. */
export class GodArtifactPutInTips extends CountCard {
  override fill(_args: PutInArgs<ItemInfo>) {
    this.refresh();
  }

  override refresh() {
    const [stack, left] = this.args;
    const { itemModelId } = stack;
    writeArtifact(this.beginItem(itemModelId, { part: partLine(itemRow(itemModelId).q_kind) }), itemModelId);
    this.addPutIn(left(), num => new ItemInfo({ ...stack, num }));
    this.end();
  }
}
