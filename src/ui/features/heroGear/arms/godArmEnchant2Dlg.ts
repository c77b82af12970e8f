/*
 * Supplies what is special to enchanting on top of the refinement dialog it extends: the price,
 * the texts, the test of a result and the requests to roll, save or cancel. A roll is answered by
 * a message, and its `targetId` goes to `rolled` if it concerns the arm shown. A pending result
 * makes the preview clickable and hides the way that uses up other arms.
 */
import type { Arm } from '../../../../data/config/godLookTables';
import { costsOf } from '../../../../data/config/gods/costs';
import { GodArmProtoMgr } from '../../../../data/config/gods/godArmProtoMgr';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ResGodArmEnchantmentMsg } from '../../../../protocol/godArms';
import * as GodUtils from '../../../common/gods/godUtils';
import { openDialog } from '../../../framework/openDialog';
import { openGodAramEnchantPreDlg } from '../../../framework/utils/uiOpeners';
import { setButton } from '../shared/parts';
import type { TextColumn } from '../shared/textColumn';
import { ArmRefinement } from './armRefinement';
import { enchantText, isSpecial } from './armTexts';

const arms = GodArmProtoMgr.Instance;

const NO_BACKGROUND = 3;

/** Draws an enchantment for a special arm. */
export class GodArmEnchant2Dlg extends ArmRefinement {
  override initLogic() {
    super.initLogic();
    const { m_preview } = this.ui.result;
    this.title = lang('114045');
    setButton(this.ui.pay, lang('114048'));
    m_preview.visible = true;
    // The preview can be seen at all times, but a click does nothing until a result is pending.
    this.click(m_preview, () => this.pendingId && openGodAramEnchantPreDlg(this.pendingId));
    setButton(this.ui.otherWay, lang('enchantByArms'), 'blue');
    // Both dialogs take the same arguments, so arm, hero and slot carry over to the other way of
    // enchanting.
    this.click(this.ui.otherWay, () => {
      this.onHideSelf();
      openDialog(DialogWindowType.GodArmEnchantDlg, this.args, { isModal: true });
    });
    this.listen(ResGodArmEnchantmentMsg, reply => this.isAboutArm(reply) && this.rolled(reply.targetId));
  }

  override refresh() {
    super.refresh();
    // Only the first enchantment can be paid for with other arms.
    this.ui.otherWay.visible = !this.pendingId && !arms.isEnchant(this.arm[0]);
  }

  protected get costs() {
    // One price for all arms: the configuration is fetched without the arm's id.
    return costsOf(arms.getEnchantCfg()?.q_cost);
  }

  protected get leavingQuestion() {
    return lang('114055');
  }

  protected makes(armId: number) {
    return arms.isEnchant(armId);
  }

  protected describe(arm: Arm, texts: TextColumn) {
    texts.heading(lang('114049'));
    if (!isSpecial(arm)) return;
    // `q_skilldesc3` is an id kept as text, so it is turned into a number first: '12' shows its
    // enchantment, while '0' shows the text for none on the plain background.
    if (Number(arm.q_skilldesc3)) texts.enchantment(enchantText(arm), arms.getEnchantBgQualityIdx(arm.q_Id));
    else texts.enchantment(lang('nomingci'), NO_BACKGROUND);
  }

  protected roll() {
    // `arm` is a tuple that starts with the model id; it is spread into the arguments here and in
    // the two requests below.
    services.data.GodArmData.reqEnchantment(...this.arm);
  }

  protected save() {
    services.data.GodArmData.reqEnchantmentSave(...this.arm);
  }

  protected cancel() {
    services.data.GodArmData.reqEnchantmentCancel(...this.arm);
  }

  protected override enchanted(armId: number) {
    // An enchanted arm has a model id of its own, so it can be shown as a reward of one piece.
    GodUtils.compGetRewardsDlg([{ itemModelId: armId, num: 1 }]);
    super.enchanted(armId);
  }
}
