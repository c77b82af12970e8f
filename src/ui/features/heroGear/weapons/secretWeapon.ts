/*
 * Turns a hero's record and a level into what secret weapon windows display. The level's row
 * supplies quality and attributes, while the hero's model leads to the skill whose keys fetch the
 * name and description. Because the level is passed in apart from the hero, a window can describe
 * a level not reached yet. Skill steps are coloured by the hero's own skillLv, whatever level a
 * window is describing.
 */
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { GodEquipProtoManager } from '../../../../data/config/gods/godEquipProtoManager';
import { q_god } from '../../../../data/config/godTables';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { UBB2HTML, warpColorStr } from '../../../../framework/utils/markup';
import { LvStr, numberPairs, rich } from '../../../../framework/utils/text';
import type { GodInfo } from '../../../../protocol/godRecords';
import { secretWeaponUI } from '../../../framework/icons/gearIcons';
import { textQuality } from '../../../framework/icons/itemIcon';
import { setIconQuality } from '../../../framework/icons/quality';
import type { ItemIcon } from '../shared/parts';
import { attributeLine } from '../shared/parts';

const gear = GodEquipProtoManager.Instance;
const modeTexts = ModeTextProtoManager.Instance;

// What the windows of a secret weapon say about it.

const skillOf = (god: GodInfo) =>
  gear.get_q_secret_weapon_skill(q_god.get(god.modelId)?.q_secret_weapon ?? 0);

/** A level without a row has quality 0 and no texts. */
export function secretWeaponAt(god: GodInfo, level: number) {
  const row = gear.get_q_secret_weapon_lv(level);
  // The skill is looked up only if the level has a row, so a level past the table gets no name
  // even when the model has a weapon.
  const skill = row && skillOf(god);
  const quality = row?.q_quality ?? 0;
  return {
    quality,
    name: UBB2HTML(textQuality(quality, skill ? modeTexts.get_q_secret_weapon_name(skill.q_name) : '')),
    about: UBB2HTML(skill && modeTexts.get_q_secret_weapon_desc(skill.q_desc)),
    attributes: getProperty(row?.q_affix).map(attributeLine),
  };
}

/** Each step of the weapon's skill with the level that brings it; grey until it is reached. */
export function skillSteps(god: GodInfo): { level: number; text: string }[] {
  const skill = skillOf(god);
  // Each pair is a step and its level: [2, 30] reads q_skill_desc2 and labels it with level 30.
  return gear.secret_weapon_skills.flatMap(numberPairs).map(([step, level]) => {
    const key = skill?.[`q_skill_desc${step}`];
    const about = key ? modeTexts.get_q_secret_weapon_skill_desc(key, step) : '';
    // A missing skillLv counts as 0. With skillLv 2, steps 1 and 2 are white and step 3 is grey.
    const color = (god.secretweapon.skillLv ?? 0) < step ? GlobalConst.GRAY : GlobalConst.WHITE;
    return { level, text: warpColorStr(color, rich(`${LvStr}${level}: ${UBB2HTML(about)}`)) };
  });
}

/**
 * Another level changes only the quality and the level label; secretWeaponUI still gets the hero
 * as it is.
 */
export function drawSecretWeapon(icon: ItemIcon, god: GodInfo, level = god.secretweapon.lvId): void {
  secretWeaponUI(icon, god);
  setIconQuality(icon, gear.get_q_secret_weapon_lv(level)?.q_quality ?? 0);
  icon.m_level.text = LvStr + level;
}
