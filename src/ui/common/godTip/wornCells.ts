/*
 * Draws the cells for what a god wears: equipment parts, the two weapons and the arms. Drawing
 * works from the god's record and changes nothing in it. An equipment cell is first reset to its
 * empty look and then filled if something is worn, while an arm cell gets all its states set in
 * one pass.
 */
import { ResPath } from '../../../core/resPath';
import { q_godemblem } from '../../../data/config/godLookTables';
import { GodArmProtoMgr } from '../../../data/config/gods/godArmProtoMgr';
import { GodEquipProtoManager } from '../../../data/config/gods/godEquipProtoManager';
import {
  canAtcMagicWeapon,
  canAtcSecretWeapon,
  isShowMagicWeapon,
  isShowSecretWeapon,
} from '../../../data/config/gods/godWeapons';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { ARTIFACT, q_item } from '../../../data/config/itemTables';
import * as ArmUtils from '../../../data/gods/armUtils';
import { isGodFire } from '../../../data/gods/godRules';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { LvStr } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { GodInfo } from '../../../protocol/godRecords';
import { ItemInfo } from '../../../protocol/itemRecords';
import { ItemClick, setCellTap } from '../../framework/icons/clicks';
import { magicWeaponUI, secretWeaponUI } from '../../framework/icons/gearIcons';
import { itemUI, itemUInil } from '../../framework/icons/itemIcon';
import { itemGodEquipKuang } from '../../framework/icons/marks';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { getItemDialogShow00 } from '../../framework/utils/itemDialogs';
import type { CommonCom } from '../../packages/CommonCom';

// What a god wears, to be looked at only.

type Views = (typeof CommonCom)['components'];
type Icon = View<Views['ItemIconCom']>;

const MAGIC_WEAPON = 6;
const SECRET_WEAPON = 7;
/** The frames of the special parts. */
const FRAMES: Readonly<Record<number, number>> = { [MAGIC_WEAPON]: 1, [ARTIFACT]: 2, [SECRET_WEAPON]: 3 };
const LOOK_ONLY = 1;
/**
 * Pages of an arm cell's `m_state` controller.
 */
const ArmState = { locked: 0, empty: 2, worn: 3 } as const;

/** The parts of the equipment that a god of this model has. */
export const partsOfModel = (modelId: number): number[] =>
  GodEquipProtoManager.Instance.godEquipParts.filter(
    part =>
      (part !== MAGIC_WEAPON || isShowMagicWeapon(modelId)) &&
      (part !== SECRET_WEAPON || isShowSecretWeapon(modelId)),
  );

/**
 * Draws one part with its strength and frame. The order matters: the empty look and the cleared
 * overlay come first, so that nothing of an earlier drawing is left when the part is not worn.
 */
export function drawPart(cell: View<Views['WornCellCom']>, god: GodInfo, part: number): void {
  const icon = cell.m_item;
  setCellTap(icon);
  itemUInil(icon, ResPath.getEquipDefualtIcon(part), ResPath.getGodEquipBg());
  itemUIMask(icon, Overlay.none);
  if (part === MAGIC_WEAPON) drawMagicWeapon(icon, god);
  else if (part === SECRET_WEAPON) drawSecretWeapon(icon, god);
  else {
    // The index of the part is also its index in what GetGodEquips() returns, so both must keep
    // the same order. The artifact is found by its kind instead.
    const place = GodEquipProtoManager.Instance.godEquipParts.indexOf(part);
    const itemId =
      part === ARTIFACT
        ? god.equips.find(id => q_item.get(id)?.q_kind === ARTIFACT)
        : services.data.GodEquipData.GetGodEquips(god.equips)[place];
    // No id, or 0, leaves the empty look from above.
    if (itemId) itemUI(icon, itemId, { click: part === ARTIFACT ? ItemClick.tips : ItemClick.tipsAndWays });
  }
  // A part without a slot record counts as strength 0, which shows no text; strength 3 shows "+3".
  const strength = god.slots.find(({ slotId }) => slotId === part)?.level ?? 0;
  cell.m_strength.text = strength ? `+${strength}` : '';
  cell.m_c1.selectedIndex = part in FRAMES ? 1 : 0;
  itemGodEquipKuang(icon, FRAMES[part]);
}

/**
 * A worn weapon is drawn. If the record is there without a model and the god can't activate it,
 * the slot looks closed; in the remaining cases it stays empty.
 */
function drawMagicWeapon(icon: Icon, god: GodInfo): void {
  if (god.magicweapon?.modelId) magicWeaponUI(icon, god, LOOK_ONLY);
  else if (god.magicweapon && !canAtcMagicWeapon(god)) itemUIMask(icon, Overlay.closedSlot);
}

function drawSecretWeapon(icon: Icon, god: GodInfo): void {
  // Here the check returns a number, and 0 is the one result that leaves the slot open.
  if (god.secretweapon?.lvId) secretWeaponUI(icon, god, LOOK_ONLY);
  else if (god.secretweapon && canAtcSecretWeapon(god.reincarnateLv, god.starCnt) !== 0)
    itemUIMask(icon, Overlay.closedSlot);
}

/**
 * Draws the arm at a position, or hides the cell when the position is undefined or has no
 * configuration.
 */
export function armRender(cell: View<Views['ArmCellCom']>, god: GodInfo, position: number | undefined): void {
  const arms = GodArmProtoMgr.Instance;
  const place = position === undefined ? undefined : arms.getGodArmOpenCfg(position);
  cell.visible = !!place;
  if (!place) return;
  const arm = god.arms.find(({ pos }) => pos === position);
  const item = arm && ItemProtoManager.Instance.getProto(arm.modelId);
  // The required level itself is enough: with 10 needed, level 10 opens the place and level 9
  // doesn't, unless isGodFire() holds.
  const isOpen = god.level >= place.q_openLevel || isGodFire(god);
  cell.m_open.text = `${LvStr}${place.q_openLevel}\n${lang('isNeeded')}`;
  // A worn arm goes before the level check, so it shows even where the place would count as
  // locked.
  cell.m_state.selectedIndex = arm ? ArmState.worn : isOpen ? ArmState.empty : ArmState.locked;
  cell.m_quality.selectedIndex = ArmUtils.getArmIndex(place.q_type);
  cell.m_icon.url = item ? ResPath.getGoodsIcon(item.q_icon_id) : '';
  cell.m_level.text = q_godemblem.find(arm?.modelId)?.q_levelDesc ?? '';
  const record = arm && new ItemInfo({ itemModelId: arm.modelId, num: 1 });
  // The handler holds the record of this cell's arm, so each cell opens its own item. Without an
  // arm, undefined is passed in place of a handler.
  setCellTap(cell, record && (() => getItemDialogShow00(record, { showGetWays: false })));
}
