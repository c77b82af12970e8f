import { q_godemblem } from '../../../../data/config/godLookTables';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { CountCard, type PutInArgs } from '../shared/countCard';
import { ArmTextList, armHead, elementBonus, enchantLine, isSpecial, writeArm } from './armTexts';
import type { GodArmEnchantItem } from './godArmEnchantData';

/** Asks how many of a stack of arms are to be used up; the answer is a copy of the stack with that count. */
export class GodArmPutInTips extends CountCard {
  override fill(_args: PutInArgs<GodArmEnchantItem>) {
    this.refresh();
  }

  override refresh() {
    const [stack, left] = this.args;
    const arm = q_godemblem.find(stack.itemModelId);
    const texts = this.beginItem(stack.itemModelId, arm && armHead(arm));
    if (arm) writeArm(texts, arm);
    if (arm && isSpecial(arm))
      new ArmTextList(texts).setInfo([elementBonus(arm), enchantLine(arm, GlobalConst.DEEP_YELLOW)]);
    this.addPutIn(left(), count => stack.withCount(count));
    this.end();
  }
}
