/*
 * Supplies the shared refinement window with what is particular to this kind: its price, its texts
 * and its requests. A roll goes out through roll, and its answer comes back through the listener
 * set in initLogic, which hands the new arm to rolled. The result then waits until save or cancel.
 * Requests name the arm by the same triple against which replies are checked.
 */
import type { Arm } from '../../../../data/config/godLookTables';
import type { AttributeRow } from '../../../../data/config/gods/attributeTexts';
import { costsOf } from '../../../../data/config/gods/costs';
import { GodArmProtoMgr } from '../../../../data/config/gods/godArmProtoMgr';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { warpColorStr } from '../../../../framework/utils/markup';
import { ResGodArmBaptizeMsg } from '../../../../protocol/godArms';
import { GetItemTips } from '../../../framework/tips/getItemTips';
import { setButton } from '../shared/parts';
import type { TextColumn } from '../shared/textColumn';
import { ArmRefinement } from './armRefinement';
import { ArmTextList, elementBonus, enchantLine, isSpecial, writeArm } from './armTexts';

const arms = GodArmProtoMgr.Instance;

/**
 * Skips the first element of the attribute row and shows name and value in white.
 */
const whiteLine = ([, name, value]: AttributeRow) => warpColorStr(GlobalConst.WHITE, `${name} ${value}`);

/** Turns an arm into another of its type and level. */
export class GodArmBaptize extends ArmRefinement {
  override initLogic() {
    super.initLogic();
    this.title = lang('114017');
    setButton(this.ui.pay, lang('114003'));
    this.listen(ResGodArmBaptizeMsg, reply => this.isAboutArm(reply) && this.rolled(reply.targetId));
  }

  protected get costs() {
    // The row is the one that also prices raising an arm, but from another column.
    return costsOf(arms.getGodArmBaptizeCfg2(this.arm[0])?.q_refining);
  }

  protected get leavingQuestion() {
    return lang('114024');
  }

  protected makes(armId: number) {
    // A waiting result that is enchanted belongs to the other refinement, so this window doesn't
    // take it up.
    return !arms.isEnchant(armId);
  }

  protected describe(arm: Arm, texts: TextColumn) {
    writeArm(texts, arm, whiteLine);
    // At most one extra line is shown, and the element bonus goes before the enchantment.
    if (isSpecial(arm)) new ArmTextList(texts).setInfo([elementBonus(arm) ?? enchantLine(arm)]);
  }

  protected roll() {
    services.data.GodArmData.reqBaptizeArm(...this.arm);
  }

  protected save() {
    const [, godId] = this.arm;
    // What a hero wears is seen on him.
    services.data.GodArmData.reqSaveBaptizeArm(...this.arm, ({ targetId }) => {
      if (!godId) GetItemTips.Instance.setItemArr([[targetId, 1, 1]]);
    });
    // The window hides without waiting for the reply, so the callback above mustn't rely on it
    // being open.
    this.onHideSelf();
  }

  protected cancel() {
    services.data.GodArmData.reqCancelBaptizeArm(...this.arm);
  }
}
