import { lang } from '../../framework/utils/lang';
import { removeLinksAndColors } from '../../framework/utils/markup';
import type {
  AffixAttribute,
  GodPictorialInfo,
  GodTalentBean,
  MagicweaponBean,
} from '../../protocol/godRecords';
import { q_godemblem } from '../config/godLookTables';
import { getProperty } from '../config/gods/attributeTexts';
import { GodArmProtoMgr } from '../config/gods/godArmProtoMgr';
import { q_affix } from '../config/gods/godEquipTables';
import { q_talent_skill } from '../config/gods/potenProtoMgr';
import { q_god } from '../config/godTables';
import { ModeTextProtoManager } from '../config/modeTextProtoManager';
import { groupBy } from '../config/table';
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

/** Attributes of a magic weapon, as "Attack 80". */
export const namesOfAttributes = (attributes: readonly AffixAttribute[]): string[] =>
  attributes.flatMap(({ type, value }) =>
    getProperty(`${type},${value}`).map(([, name, amount]) => `${name} ${amount}`),
  );

/** They go together, so they are one loss. */
function attributesNamed(attributes: readonly AffixAttribute[]): string[] {
  const names = namesOfAttributes(attributes);
  return names.length ? [lang('attributesNamed', names.join(', '))] : [];
}

export const rareAttributes = (affixId: number, attributes: readonly AffixAttribute[]): string[] =>
  isRareAffix(affixId) ? attributesNamed(attributes) : [];

/** What goes with a weapon, or by its reset: also a result that was paid for. */
export const attributesLost = ({ affixId, attrs, notSaveAffixId }: MagicweaponBean): string[] => [
  ...rareAttributes(affixId, attrs),
  ...unsavedResult(notSaveAffixId),
];

/** What a weapon's next level takes. Those that it draws may be weaker, so plain attributes are missed, too. */
export const attributesRedrawn = ({ attrs, notSaveAffixId }: MagicweaponBean, areKept: boolean): string[] => [
  ...(areKept ? [] : attributesNamed(attrs)),
  ...unsavedResult(notSaveAffixId),
];

const unsavedResult = (affixId: number) => (affixId ? [lang('unsavedResult')] : []);

/** Whoever has fewer is easily had again: the common summon brings such heroes daily. */
const RARE_STARS = 4;

/** Whether he is missed: when these are gone, the player will have nobody of his kind. */
export const isLastOfKind = ({ modelId, starCnt }: GodPictorialInfo, gone: readonly bigint[]): boolean =>
  starCnt >= RARE_STARS && !hasOther(modelId, gone);

const hasOther = (modelId: number, gone: readonly bigint[], leastStars = 0): boolean =>
  GodDataCtrl.Instance.GodPicInfos.some(
    god => god.modelId === modelId && god.starCnt >= leastStars && !gone.includes(god.godId),
  );

/**
 * What doesn't come back for heroes who are used up for another: their gear does, and what growth has cost. Nobody misses the
 * last of a kind if he gets another of it for them.
 */
export function lostWithHeroes(ids: readonly bigint[], kindGained?: number): string[] {
  const gone = ownGods(ids);
  const last = gone.filter(god => god.modelId !== kindGained && isLastOfKind(god, ids));
  const names = last.map(({ modelId }) => lang('lastOfKind', q_god.drawn(modelId).q_name));
  return [...new Set([...names, ...growthLost(gone)])];
}

/** Heroes who are dismissed or exchanged bring only things, so each who isn't easily had again is named. */
export function lostByDismissal(ids: readonly bigint[]): string[] {
  const gone = ownGods(ids);
  const names = gone
    .filter(({ starCnt }) => starCnt >= RARE_STARS)
    .sort((a, b) => b.starCnt - a.starCnt)
    .map(({ modelId, starCnt }) => `${q_god.drawn(modelId).q_name} ${starCnt}★`);
  const counted = [...groupBy(names, name => name)].map(([name, { length }]) =>
    length > 1 ? `${name} × ${length}` : name,
  );
  return [...new Set([...counted, ...growthLost(gone)])];
}

const ownGods = (ids: readonly bigint[]) =>
  ids.flatMap(id => GodDataCtrl.Instance.getGodPicByGodId(id) ?? []);

const growthLost = (gone: readonly GodPictorialInfo[]): string[] => [
  ...gone.flatMap(({ magicweapon }) => (magicweapon ? attributesLost(magicweapon) : [])),
  ...skillsLost(gone.flatMap(({ talents }) => talents)),
];

/**
 * So many of them as the player misses least when the others are gone: whoever leaves him another of his kind with as many
 * stars, and then those with whom the least is lost. Else those who come first are taken first.
 */
export function leastMissed(
  gods: readonly GodPictorialInfo[],
  count: number,
  others: readonly bigint[],
): GodPictorialInfo[] {
  const taken: GodPictorialInfo[] = [];
  while (taken.length < Math.min(count, gods.length)) {
    const gone = [...others, ...taken.map(({ godId }) => godId)];
    const left = gods.filter(god => !taken.includes(god));
    const lossWith = ({ godId }: GodPictorialInfo) => lostWithHeroes([...gone, godId]).length;
    const loss = lostWithHeroes(gone).length;
    const hasTwin = ({ modelId, starCnt, godId }: GodPictorialInfo) =>
      hasOther(modelId, [...gone, godId], starCnt);
    const least = () => left.reduce((best, god) => (lossWith(god) < lossWith(best) ? god : best));
    taken.push(left.find(god => hasTwin(god) && lossWith(god) === loss) ?? least());
  }
  return taken;
}

/** The skills that go with emptied slots of potential, active ones and those that are only rolled. */
export const skillsLost = (slots: readonly GodTalentBean[]): string[] => [
  ...new Set(slots.flatMap(slot => [activeSkillOf(slot), slot.modelId].flatMap(rareSkill))),
];

export function rareSkill(skillId: number | undefined): string[] {
  const skill = q_talent_skill.find(skillId);
  return skill?.q_auto_tran === 1 ? [lang('skillNamed', skill.q_skill_name)] : [];
}
