/*
 * Fills icons with a hero's weapons, skins, hallows and runes, and views with dragons, from rows
 * of the config tables. Weapons, skins and hallows go through drawGear, which blanks the icon
 * first, so masks, counts, another layout and taps have to follow it. Where no row is found for
 * them, the icon is emptied with itemUInil instead. Runes and dragons aren't blanked: their
 * functions set the parts they use directly.
 */
import { ResPath } from '../../../core/resPath';
import {
  q_dragon_main,
  q_magic_weapon,
  q_secret_weapon_lv,
  q_secret_weapon_skill,
  q_skin,
  type Skin,
} from '../../../data/config/godLookTables';
import { q_god_rune } from '../../../data/config/gods/godGrowthTables';
import { getRuneTexts } from '../../../data/config/gods/godStarRise';
import { canAtcMagicWeapon, canAtcSecretWeapon } from '../../../data/config/gods/godWeapons';
import { q_god } from '../../../data/config/godTables';
import { q_holyrelic } from '../../../data/config/holyLand/hallowTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import type { Id } from '../../../data/config/table';
import { getGodHeadUrl, getSkillIconUrl } from '../../../data/nodes/holyLand/dragonUtils';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { UBB2HTML } from '../../../framework/utils/markup';
import type { Component } from '../../../platform/kit/component';
import type { Controller } from '../../../platform/kit/controller';
import type { Loader } from '../../../platform/kit/loader';
import type { DisplayNode } from '../../../platform/node';
import { GREY } from '../../../platform/node';
import type { GodInfo, GodPictorialInfo } from '../../../protocol/godRecords';
import { openDialog } from '../openDialog';
import { blank } from './blank';
import { setCellTap } from './clicks';
import { itemUICnt, itemUInil, itemUIStar, itemUIType, setItemIconSize, textQuality } from './itemIcon';
import { itemUIMask, Overlay } from './overlay';
import { Layout, partsOf, picture, setLayout, show, write, writeFitted } from './parts';
import { setIconQuality } from './quality';

type Hero = GodInfo | GodPictorialInfo;

/** The magic weapon of a hero, or any one by its model. A click argument of -1 leaves the taps to the caller. */
export function magicWeaponUI(
  icon: Component,
  hero: Hero | null = null,
  click = -1,
  weaponModelId: Id | null = null,
): void {
  // A hero that is given decides alone: if it wears no magic weapon, weaponModelId isn't used in
  // its stead.
  const modelId = hero ? hero.magicweapon?.modelId : weaponModelId;
  const weapon = q_magic_weapon.find(modelId ?? undefined);
  if (weapon)
    drawGear(icon, ResPath.getMagicWeaponIcon(weapon.q_id), weapon.q_quality, weapon.q_name, weapon.q_star);
  else itemUInil(icon);
  // Whether the slot is open and what a tap shows depend on the hero, so a weapon given by its
  // model alone gets neither mask nor dialog.
  if (!hero) return;
  itemUIMask(icon, canAtcMagicWeapon(hero) ? Overlay.none : Overlay.closedSlot);
  if (click !== -1) setCellTap(icon, () => _showMagicWeapon(hero, click));
}

export function _showMagicWeapon(hero: Hero, type: number): void {
  openDialog(DialogWindowType.MagicWeaponDlg, [hero, type]);
}

/** The secret weapon of a hero. With a click mode above 0 a tap shows it, with 1 for looking only. */
export function secretWeaponUI(icon: Component, hero: Hero, clickMode = 0): void {
  const level = hero.secretweapon?.lvId ?? 0;
  // The weapon comes from the row of the hero's model, not from what the hero has, so it is drawn
  // even at level 0. The level only finds the quality, which is 0 where it has no row.
  const weapon = q_secret_weapon_skill.find(q_god.find(hero.modelId)?.q_secret_weapon);
  if (weapon?.q_icon) {
    const name = ModeTextProtoManager.Instance.get_q_secret_weapon_name(weapon.q_name);
    const quality = q_secret_weapon_lv.find(level)?.q_quality ?? 0;
    drawGear(icon, ResPath.getGoodsIcon(weapon.q_icon), quality, name, -1);
  } else itemUInil(icon);
  // Here 0 is the answer that leaves the slot open, unlike canAtcMagicWeapon, whose truthy answer
  // does. It comes after drawGear, as blanking takes the mask away.
  itemUIMask(
    icon,
    canAtcSecretWeapon(hero.reincarnateLv, hero.starCnt) === 0 ? Overlay.none : Overlay.closedSlot,
  );
  // Callers write the level of the weapon.
  setLayout(icon, Layout.hero);
  // Blanking has hidden the level and emptied its text, so it is shown again here, and callers
  // must write it after this call.
  show(icon, true, 'm_level');
  partsOf(icon).m_level?.setPosition(15, 14);
  // Undefined also takes off the tap of an earlier filling. At level 5, mode 1 opens the dialog
  // for looking only and mode 2 opens it in full; at level 0 neither does anything.
  setCellTap(
    icon,
    weapon && clickMode > 0 && level > 0 ? () => _showSecreWeapon(hero, clickMode === 1) : undefined,
  );
}

export function _showSecreWeapon(hero: Hero, lookOnly = false): void {
  openDialog(DialogWindowType.SecretWeaponDlg, hero, { others: lookOnly });
}

/**
 * The common filling of gear. Blanking has to stay first, since it would wipe the name and hide
 * the stars written below it.
 */
function drawGear(icon: Component, url: string, quality: number, name: string, star: number): void {
  const parts = partsOf(icon);
  blank(icon);
  setLayout(icon, Layout.item);
  picture(parts.m_icon, url);
  setItemIconSize(icon);
  setIconQuality(icon, quality);
  writeFitted(parts.m_name, UBB2HTML(textQuality(quality, name)));
  itemUIStar(icon, star);
  itemUIType(icon, 2);
}

/**
 * The skin's q_name is the key to the text table as well as the fallback, when that has no entry
 * or an empty name.
 */
export const nameOfSkin = ({ q_name }: Skin): string =>
  ModeTextProtoManager.Instance.getGodSkinDesc(q_name)?.q_name || q_name;

/** A skin of a hero, and how many the player has. */
export function skinIcon(icon: Component, skinId: Id, count: number | bigint = 0, showName = true): void {
  const skin = q_skin.find(skinId);
  if (!skin) {
    itemUInil(icon);
    return;
  }
  drawGear(icon, ResPath.get_God_Head(skin.q_icon), skin.q_quality, nameOfSkin(skin), -1);
  // Replaces the type 2 that drawGear has just set, so it can't move above that call.
  itemUIType(icon, showName ? 0 : 1);
  itemUICnt(icon, count);
}

/** Of a hallow that has no item's row. */
const HALLOW_QUALITY = 5;

/** A hallow among items. */
export function hallowsItemUI(icon: Component, itemModelId: Id): void {
  // The item's own row goes first as long as it has an icon. The hallow's row steps in when the
  // item is missing or has no icon, and an item without either is still drawn with its quality and
  // name.
  const item = ItemProtoManager.Instance.getProto(itemModelId);
  const hallow = q_holyrelic.find(itemModelId);
  if (hallow && !item?.q_icon_id)
    drawGear(icon, ResPath.getGoodsIcon(hallow.q_icon), HALLOW_QUALITY, hallow.q_name, -1);
  else if (item) drawGear(icon, ResPath.getGoodsIcon(item.q_icon_id), item.q_quality, item.q_name, -1);
  else itemUInil(icon);
}

/** States of a rune. */
export const RuneState = { locked: 0, next: 1, held: 2, selected: 3 } as const;

interface RuneParts {
  m_icon: { url: string };
  m_select: { visible: boolean };
}

/**
 * Sets picture, name, mask, selection and greyness for whichever state is given, as no blanking
 * comes before it. State 0 is masked as locked and grey, 1 gets the mask for adding, 2 and 3 get
 * none, and 3 is also marked as selected. For an unknown rune the name is empty, though a picture
 * is still asked for by its id.
 */
export function runeItemUI(
  icon: Component,
  runeId: Id,
  state: number = RuneState.held,
  _flag?: unknown,
): void {
  const parts = partsOf(icon);
  const rune = q_god_rune.find(runeId);
  const { m_select } = icon as Component & Partial<RuneParts>;
  picture(parts.m_icon, ResPath.getGodSkillIcon(`rune_${runeId}`));
  write(parts.m_name, rune ? getRuneTexts(rune).q_runeName : '');
  const selected = state === RuneState.selected;
  itemUIMask(
    icon,
    state === RuneState.locked ? Overlay.locked : state === RuneState.next ? Overlay.add : Overlay.none,
  );
  // Some icons bring a selection mark of their own; the rest use the common frame.
  if (m_select) m_select.visible = selected;
  else show(icon, selected, 'm_sel_frame');
  icon.saturation = state === RuneState.locked ? GREY : 0;
}

export function runeItemUInil(icon: Component): void {
  const parts = partsOf(icon);
  picture(parts.m_icon, '');
  write(parts.m_name, '');
  itemUIMask(icon, Overlay.none);
  show(icon, false, 'm_sel_frame');
  // Takes back the grey that a locked rune may have left on the icon.
  icon.saturation = 0;
}

export function setDragonItem(icon: Component, dragonId: number): void {
  const parts = partsOf(icon);
  picture(parts.m_icon, getGodHeadUrl(dragonId));
  // An unknown dragon clears the name, so that the previous one doesn't stay.
  write(parts.m_name, q_dragon_main.find(dragonId)?.q_name ?? '');
}

interface DragonSkills {
  m_type: Controller;
  m_skill_0: Loader;
  m_skill_1: Loader;
  m_skill_2: Loader;
  m_plus_0: DisplayNode;
  m_plus_1: DisplayNode;
  m_plus_2: DisplayNode;
}

/** The skills of the three dragons that fight along; a plus stands in places that are free. */
export function setFightDragonSkill(
  view: Component,
  style: number,
  skills: readonly number[],
  showPlus = false,
): void {
  const parts = view as Component & Partial<DragonSkills>;
  if (parts.m_type) parts.m_type.selectedIndex = style;
  for (const place of [0, 1, 2] as const) {
    // A list that is too short and a 0 in it both mean a free place: with showPlus, [12, 0] puts a
    // plus on places 1 and 2 but not on 0.
    const skill = skills[place] ?? 0;
    picture(parts[`m_skill_${place}`], getSkillIconUrl(skill));
    const plus = parts[`m_plus_${place}`];
    if (plus) plus.visible = showPlus && !skill;
  }
}
