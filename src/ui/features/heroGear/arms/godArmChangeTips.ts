/*
 * Offers the arms that fit a slot's type, from the bag and from other heroes, and carries out the
 * pick. armChoices gathers and sorts them by score, and fill puts them through wornFirst with the
 * slot's present arm. choose then takes off, puts on or swaps through a chain of requests. follow
 * fills the window again from what the slot holds by then.
 */
import { tutorial } from '../../../../core/tutorial';
import { q_godemblem } from '../../../../data/config/godLookTables';
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { services } from '../../../../framework/services';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../../framework/utils/markup';
import type { GodInfo } from '../../../../protocol/godRecords';
import type { Choice } from '../shared/choiceDialog';
import { ChoiceDialog, drawMore, drawPair, oneOf, sortChoices, wornFirst } from '../shared/choiceDialog';
import { type GearView, labelled } from '../shared/parts';
import { armsInBag } from './armsInBag';
import { elementBonus, enchantLine, isSpecial, whyUnwearable } from './armTexts';

export type GodArmChangeArgs = readonly [god: GodInfo, slot: number, type: number, armId: number];

interface ArmChoice extends Choice {
  /** Where the other hero wears it. */
  pos?: number;
}

const ROW_TAPPED = 200005;

/** The arms of a type in the bag, and those that other heroes wear. */
export function armChoices(godId: bigint, type: number): ArmChoice[] {
  // An arm without a config row has no type and so never fits.
  const fits = (armId: number) => q_godemblem.find(armId)?.q_type === type;
  const inBag = armsInBag()
    .filter(item => fits(item.itemModelId))
    .map(item => ({ item }));
  // The hero's own arms are left out. Each of the others carries its wearer and slot, which choose
  // needs to take it off there; bag arms lack both.
  const ofOthers = GodDataCtrl.Instance.GodPicInfos.filter(god => god.godId !== godId).flatMap(god =>
    god.arms.filter(arm => fits(arm.modelId)).map(({ modelId, pos }) => ({ item: oneOf(modelId), god, pos })),
  );
  // Arms without a config row count as score 0.
  return sortChoices<ArmChoice>([...inBag, ...ofOthers], id => q_godemblem.find(id)?.q_score ?? 0);
}

/** The player picks the arm for one slot of a hero. */
export class GodArmChangeTips extends ChoiceDialog<ArmChoice> {
  override initLogic() {
    super.initLogic();
    this.title = lang('114031');
    this.ui.strengthen.visible = false;
  }

  override fill([god, , type, armId]: GodArmChangeArgs) {
    this.showChoices(wornFirst(armChoices(god.godId, type), armId));
  }

  protected describe(armId: number, row: GearView<'Choice'>) {
    const arm = q_godemblem.find(armId);
    if (!arm) return;
    // A special arm is described by its skill and at most one extra line, and the early return
    // leaves out score and attributes.
    if (isSpecial(arm)) {
      const more = elementBonus(arm) ?? enchantLine(arm);
      row.m_about.html =
        UBB2HTML(arm.q_skilldesc1) +
        (more ? `<br>${warpColorStr(GlobalConst.BLUE_GRAY2, more.title)} ${more.desc}` : '');
      return;
    }
    const attributes = getProperty(arm.q_attrC);
    row.m_score.html = labelled(lang('106017'), arm.q_score);
    drawPair(row.m_attrItem0, row.m_attrItem1, attributes);
    // The first two attributes are drawn as a pair above; with five, the remaining three go here.
    drawMore(row, attributes.slice(2));
  }

  protected choose({ item: { itemModelId: armId }, god: other, pos: otherSlot = 0, isWorn }: ArmChoice) {
    const [{ godId }, slot] = this.args as GodArmChangeArgs;
    const { GodArmData } = services.data;
    tutorial.guide?.triggerGuideByCodeModel(ROW_TAPPED);
    // Read before any request is sent, because afterwards the slot no longer tells which arm was
    // in it.
    const former = GodArmData.getArm(godId, slot);
    // Picking the arm that is already worn takes it off.
    if (isWorn) GodArmData.reqUnloadArm(godId, slot);
    else if (!this.mayWear(armId)) return;
    else if (!other) GodArmData.reqInlayArm(godId, armId, slot);
    else {
      // The order matters: the arm has to leave the other hero before it can go into this slot,
      // and only then is the former arm free to be passed on. The other hero gets it only if
      // nothing forbids it in the slot just emptied; otherwise no request is made for it.
      GodArmData.reqUnloadArm(other.godId, otherSlot, () => {
        GodArmData.reqInlayArm(godId, armId, slot);
        if (former && !whyUnwearable(former, other, otherSlot))
          GodArmData.reqInlayArm(other.godId, former, otherSlot);
      });
    }
    // Not reached when mayWear refuses, so the window stays open for another pick.
    this.onHideSelf();
  }

  protected follow() {
    const [god, slot, type] = this.args as GodArmChangeArgs;
    // Hero, slot and type stay as they were, but the arm is read anew, since the one in the
    // arguments may have been replaced.
    this.refill([god, slot, type, services.data.GodArmData.getArm(god.godId, slot)]);
  }

  /** Tells why not. */
  private mayWear(armId: number): boolean {
    const [god, slot] = this.args as GodArmChangeArgs;
    const whyNot = whyUnwearable(armId, god, slot);
    if (whyNot) services.floatTip(whyNot);
    return !whyNot;
  }
}
