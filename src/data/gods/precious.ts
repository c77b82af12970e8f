import { lang } from '../../framework/utils/lang';
import { removeLinksAndColors } from '../../framework/utils/markup';
import type { AffixAttribute, GodTalentBean, MagicweaponBean } from '../../protocol/godRecords';
import { q_godemblem } from '../config/godLookTables';
import { getProperty } from '../config/gods/attributeTexts';
import { GodArmProtoMgr } from '../config/gods/godArmProtoMgr';
import { q_affix } from '../config/gods/godEquipTables';
import { q_talent_skill } from '../config/gods/potenProtoMgr';
import { ModeTextProtoManager } from '../config/modeTextProtoManager';
import { activeSkillOf } from '../nodes/gods/talentRules';
import { GodDataCtrl } from './godDataCtrl';

// What of a hero's growth can't easily be had again. Offers name it before they take it, see their `loses`, and what chooses
// for the player leaves it out. Each function gives the names, or nothing for what nobody misses.

const RARE_GRADE = 5;

export const isEnchanted = (armId: number): boolean => GodArmProtoMgr.Instance.isEnchant(armId);

/** What arms take with them when they are used up. */
export const enchantmentsOf = (armIds: readonly number[]): string[] => [
  ...new Set(armIds.filter(isEnchanted).map(nameOfEnchantment)),
];

/** An enchantment that is missed also where another one takes its place. */
export const rareEnchantment = (armId: number): string[] =>
  (q_godemblem.find(armId)?.q_enchant_lv ?? 0) >= RARE_GRADE ? enchantmentsOf([armId]) : [];

/** What an arm loses by becoming another. */
export const enchantmentLost = (armId: number, nextId: number): string[] =>
  isEnchanted(nextId) ? rareEnchantment(armId) : enchantmentsOf([armId]);

/** An enchantment has no other name than what it does. */
function nameOfEnchantment(armId: number): string {
  const about = ModeTextProtoManager.Instance.getEmblemEnchantDesc(
    q_godemblem.find(armId)?.q_skilldesc3 ?? '',
  );
  return lang('enchantmentNamed', removeLinksAndColors(about).replace(/\.$/, ''));
}

export const isRareAffix = (affixId: number): boolean => q_affix.find(affixId)?.q_is_confirm === 1;

/** The attributes that a magic weapon has by an affix. */
export const rareAttributes = (affixId: number, attributes: readonly AffixAttribute[]): string[] =>
  isRareAffix(affixId)
    ? attributes.flatMap(({ type, value }) =>
        getProperty(`${type},${value}`).map(([, name, amount]) => `${name} ${amount}`),
      )
    : [];

/** What a weapon loses by its next level or a reset, a result that was paid for with it. */
export const attributesLost = (
  { affixId, attrs, notSaveAffixId }: MagicweaponBean,
  keepsAttributes = false,
): string[] => [
  ...(keepsAttributes ? [] : rareAttributes(affixId, attrs)),
  ...(notSaveAffixId ? [lang('unsavedResult')] : []),
];

/** What doesn't come back for heroes who are given up or used up: their gear does, and what growth has cost. */
export const lostWithHeroes = (ids: readonly bigint[]): string[] => [
  ...new Set(
    ids.flatMap(id => {
      const { magicweapon, talents = [] } = GodDataCtrl.Instance.getGodPicByGodId(id) ?? {};
      return [...(magicweapon ? attributesLost(magicweapon) : []), ...skillsLost(talents)];
    }),
  ),
];

/** The skills that go with emptied slots of potential, active ones and those that are only rolled. */
export const skillsLost = (slots: readonly GodTalentBean[]): string[] => [
  ...new Set(slots.flatMap(slot => [activeSkillOf(slot), slot.modelId].flatMap(rareSkill))),
];

export function rareSkill(skillId: number | undefined): string[] {
  const skill = q_talent_skill.find(skillId);
  return skill?.q_auto_tran === 1 ? [skill.q_skill_name] : [];
}
