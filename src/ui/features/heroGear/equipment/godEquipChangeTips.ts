/*
 * Lists what a hero may wear in one slot and carries out the choice. Equipment comes from the bag
 * and from other heroes, artifacts from the bag alone; the worn piece is handed to wornFirst along
 * with them. choose then takes the piece off, puts on a free one, or asks and swaps with the hero
 * that wears it. The requests go through GodEquipData, and the dialog closes by way of their
 * callbacks.
 */
import { tutorial } from '../../../../core/tutorial';
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { q_god } from '../../../../data/config/godTables';
import { ItemType } from '../../../../data/config/itemTables';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { GodRedPointCtrl } from '../../../../data/gods/godRedPointCtrl';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { LvStr, rich } from '../../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../../protocol/godRecords';
import { askFirst } from '../../../common/askFirst';
import * as GodUtils from '../../../common/gods/godUtils';
import { textGodQuality } from '../../../framework/icons/heroIcon';
import type { Choice } from '../shared/choiceDialog';
import { ChoiceDialog, drawMore, drawPair, oneOf, sortChoices, wornFirst } from '../shared/choiceDialog';
import type { GearView } from '../shared/parts';
import { drawAttribute, itemRow, labelled, setButton } from '../shared/parts';
import { GearPart, isStrengthOffered } from './slots';

const gear = GodEquipProtoManager.Instance;

export type GodEquipChangeArgs = readonly [
  godId: bigint,
  part: number,
  worn?: { itemModelId: number } | null,
];

const FIRST_ROW_TAPPED = 100092;
const ARTIFACT_ATTRIBUTE_WIDTH = 300;

/** The pieces of a part in the bag, and the one that each other hero wears there. */
export function equipChoices(godId: bigint, part: number): Choice[] {
  // The item type is checked as well as the part, so that other items in the bag are passed over.
  const fits = (modelId: number) =>
    itemRow(modelId).q_type === ItemType.godEquipment && gear.partOf(modelId) === part;
  const inBag = services.data.BagPack.filter(item => fits(item.itemModelId)).map(item => ({ item }));
  const ofOthers = GodDataCtrl.Instance.GodPicInfos.flatMap(god => {
    // The hero itself is left out here. Another hero without a piece for this part yields
    // undefined, and flatMap drops both cases.
    const piece = god.godId !== godId && god.equips.find(fits);
    return piece ? { item: oneOf(piece), god } : [];
  });
  // A piece without an equipment row is sorted as grade 0.
  return sortChoices<Choice>([...inBag, ...ofOthers], id => gear.getGodEquip(id)?.q_grade ?? 0);
}

/** The player picks what one part of a hero wears. */
export class GodEquipChangeTips extends ChoiceDialog<Choice> {
  private m_godId = 0n;
  private m_slot = 0;

  override initLogic() {
    super.initLogic();
    setButton(this.ui.strengthen, lang('5799'), 'blue');
    // This dialog is hidden before the strengthening opens; the stored hero and slot lead to the
    // same place there.
    this.click(this.ui.strengthen, () => {
      this.onHideSelf();
      GodUtils.openGodEquipStrength(this.m_godId, this.m_slot);
    });
  }

  override fill([godId, part, worn]: GodEquipChangeArgs) {
    const { strengthen } = this.ui;
    // Artifacts have no slot strengthening, so both the button and its red point are switched off
    // for them.
    const isArtifact = part === GearPart.artifact;
    this.m_godId = godId;
    this.m_slot = part;
    this.title = isArtifact ? lang('108113') : lang('106027');
    strengthen.visible = !isArtifact && isStrengthOffered(godId);
    strengthen.m_redPoint.visible = !isArtifact && GodRedPointCtrl.Instance.hasGodEquipSlotRp(godId, part);
    const choices = isArtifact
      ? services.data.BagData.getGodEquipList(part).map(item => ({ item }))
      : equipChoices(godId, part);
    // 0 stands for an empty slot.
    this.showChoices(wornFirst(choices, worn?.itemModelId ?? 0));
  }

  override get heroId() {
    return (this.args as GodEquipChangeArgs)[0];
  }

  protected describe(modelId: number, row: GearView<'Choice'>) {
    if (this.m_slot === GearPart.artifact) return describeArtifact(modelId, row);
    const equip = gear.getGodEquip(modelId);
    row.m_score.html = labelled(lang('106017'), equip?.q_grade ?? 0);
    drawPair(row.m_attrItem0, row.m_attrItem1, gear.getGodEquipPropertyListHasIcon(modelId));
    if (!equip?.q_jobAttr) return;
    // The text holds a job, a bar and then the attributes: '3|x' gives job 3 and attributes 'x'.
    const [job, attributes] = equip.q_jobAttr.split('|');
    row.m_bonus.text = lang('106415', ` ${GodUtils.getGodJob(Number(job))}`);
    drawMore(row, getProperty(attributes));
  }

  protected choose({ item: { itemModelId }, god, isWorn }: Choice, index: number) {
    const { m_godId: godId, m_slot: part } = this;
    const { GodEquipData } = services.data;
    // Comes before all checks, so the tutorial goes on even if the tap ends in a refusal.
    if (index === 0) tutorial.guide?.triggerGuideByCodeModel(FIRST_ROW_TAPPED);
    // Tapping the worn piece takes it off. This stands before the fire check, so a hero can always
    // put down what it wears.
    if (isWorn) return GodEquipData.sendDemountMsg(godId, part, this.closesThis);
    const fire = gear.getEquipNeedGodFireLv(itemModelId);
    // A hero without a record counts as level 0. A piece that needs 5 is refused at level 3, and
    // no request is sent.
    if ((GodDataCtrl.Instance.getGodPicByGodId(godId)?.reincarnateLv ?? 0) < fire)
      return services.floatTip(lang('107312', fire));
    // A piece without a hero is free and goes on at once; one from another hero needs the player's
    // consent first.
    if (!god) return GodEquipData.sendWearMsg(godId, itemModelId, part, this.closesThis);
    const label = textGodQuality(
      god.starCnt,
      `[${LvStr}${god.level} ${q_god.get(god.modelId)?.q_name ?? ''}]`,
    );
    askFirst(lang('106434', rich(label)), () => this.swap(godId, god, itemModelId, part));
  }

  protected follow() {
    const { m_godId: godId, m_slot: part } = this;
    const worn = services.data.GodEquipData.getGodEquipModelId(godId, part);
    // Rebuilds the arguments with what the slot holds now, as the piece given at opening may have
    // been replaced.
    this.refill([godId, part, worn ? { itemModelId: worn } : null]);
  }

  /** The other hero gets what this one wore, if he may wear it. */
  private swap(godId: bigint, other: GodPictorialInfo, modelId: number, part: number) {
    const { GodEquipData } = services.data;
    // He may have got another one while the player was asked.
    if (GodEquipData.getGodEquipModelId(other.godId, part) !== modelId) return;
    // Read before anything is sent: once the new piece is on, the slot no longer tells what was
    // there.
    const former = GodEquipData.getGodEquipModelId(godId, part);
    const close = this.closesThis;
    // False also when this hero wore nothing, since 0 means an empty slot. The other hero then
    // ends up without a piece.
    const isFit = former > 0 && gear.getEquipNeedGodFireLv(former) <= other.reincarnateLv;
    // Each step waits for the reply to the one before. The piece must be off the other hero before
    // this one can wear it, and the former piece is free only once it has been replaced.
    GodEquipData.sendDemountMsg(other.godId, part, () =>
      GodEquipData.sendWearMsg(godId, modelId, part, () => {
        // Sent without a callback, so the dialog closes without waiting for the other hero's
        // piece.
        if (isFit) GodEquipData.sendWearMsg(other.godId, former, part);
        close();
      }),
    );
  }
}

function describeArtifact(modelId: number, row: GearView<'Choice'>) {
  drawPair(
    row.m_attrItem0,
    row.m_attrItem1,
    gear.getGodArtifactPropertyListHasIcon(modelId),
    ARTIFACT_ATTRIBUTE_WIDTH,
  );
  // Called without an element, as the row describes the artifact itself and not its effect on a
  // certain hero.
  const bonus = gear.getArtifactGodTroopAttrHasIcon(modelId);
  if (!bonus) return;
  row.m_bonus.text = lang('106415', ` ${GodUtils.getEleText(bonus.troop)}`);
  // The row has one field left for the bonus, so only its first attribute is drawn.
  drawAttribute(row.m_attrItem2, bonus.attr[0], ARTIFACT_ATTRIBUTE_WIDTH);
}
