/*
 * Gathers what the equipment windows share about a hero's slots: the part numbers, their names,
 * whether a function is open, and the drawing of a slot. drawSlot looks up the worn piece and
 * hands it to drawPiece, which chooses between the piece and its shadow.
 */
import { ResPath } from '../../../../core/resPath';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { ARTIFACTS, STRENGTHENING } from '../../../../data/config/gods/godEquipTables';
import { funcHasOpen, q_funcopen } from '../../../../data/config/qFuncopenProtoManger';
import { GodDataCtrl } from '../../../../data/gods/godDataCtrl';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { ItemClick } from '../../../framework/icons/clicks';
import { itemUI, itemUInil } from '../../../framework/icons/itemIcon';
import { setEquipStrength } from '../../../framework/icons/labels';
import type { GearView, ItemIcon } from '../shared/parts';
import { labelled } from '../shared/parts';

const gear = GodEquipProtoManager.Instance;

/**
 * equipmentParts takes each part below the artifact's number as ordinary equipment, so a new
 * special part must be numbered 5 or higher.
 */
export const GearPart = { artifact: 5, magicWeapon: 6, secretWeapon: 7 } as const;

/** What keeps all heroes from wearing artifacts. */
export const whyNoArtifacts = (): string | false =>
  !funcHasOpen(ARTIFACTS) && lang('114004', q_funcopen.get(ARTIFACTS)?.q_needlv ?? 0);

export const isStrengthOffered = (godId: bigint): boolean =>
  funcHasOpen(STRENGTHENING) && gear.canEquipStrength(godId);

/**
 * A part without a table row gets an empty name.
 */
export const partName = (part: number): string => gear.getGodEquipPart(part)?.q_name ?? '';
export const partLine = (part: number): string => labelled(lang('106016'), partName(part));

/** The parts that hold equipment. */
export const equipmentParts = (): number[] => gear.godEquipParts.filter(part => part < GearPart.artifact);

/** The piece, or the shadow of what belongs there. */
export function drawPiece(
  icon: ItemIcon,
  part: number,
  modelId: number | undefined,
  click: number = ItemClick.none,
): void {
  // Both 0 and undefined count as an empty slot.
  if (modelId) itemUI(icon, modelId, { click });
  else itemUInil(icon, ResPath.getEquipDefualtIcon(part), ResPath.getGodEquipBg());
}

/** What a hero wears in a part, and how strong that part is. */
export function drawSlot(slot: GearView<'Slot'>, godId: bigint, part: number, click?: number): void {
  const piece = services.data.GodEquipData.getGodEquipModelId(godId, part);
  // Gives the slot a name such as "part2", by which the tests find and tap it.
  slot.name = `part${part}`;
  drawPiece(slot.m_item, part, piece, click);
  // The name stands only in an empty slot; a piece takes its place.
  slot.m_part.text = piece ? '' : partName(part);
  // Strength is looked up by hero and part, not by piece, so it is also set for an empty slot.
  setEquipStrength(slot.m_strength, GodDataCtrl.Instance.getEquipStrengthLv(godId, part));
}
