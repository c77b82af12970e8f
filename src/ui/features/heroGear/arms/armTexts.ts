/*
 * Turns an arm's config row into texts for the windows, and tells why a hero can't wear it.
 * writeArm gives the main block, which differs for special and plain arms. elementBonus and
 * enchantLine give a title and text or undefined, so callers can chain them with ?? and pass the
 * outcome straight to ArmTextList.
 */
import { type Arm, q_godemblem } from '../../../../data/config/godLookTables';
import { getProperty } from '../../../../data/config/gods/attributeTexts';
import { GodArmProtoMgr, q_godemblem_open, SPECIAL_ARM } from '../../../../data/config/gods/godArmProtoMgr';
import { ItemProtoManager } from '../../../../data/config/itemProtoManager';
import { ModeTextProtoManager } from '../../../../data/config/modeTextProtoManager';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang } from '../../../../framework/utils/lang';
import { UBB2HTML, warpColorStr } from '../../../../framework/utils/markup';
import { rich } from '../../../../framework/utils/text';
import type { GodInfo } from '../../../../protocol/godRecords';
import * as GodUtils from '../../../common/gods/godUtils';
import { attributeLine, labelled } from '../shared/parts';
import type { TextColumn } from '../shared/textColumn';

const arms = GodArmProtoMgr.Instance;

const ATTRIBUTE_WIDTH = 522;

// What the windows say about an arm.

export interface ArmTextItemInfo {
  title: string;
  /** Rich. */
  desc: string;
}

/** The special lines of an arm: texts below their titles. */
export class ArmTextList {
  constructor(private readonly texts: TextColumn) {}

  setInfo(entries: readonly (ArmTextItemInfo | undefined)[]): void {
    // Undefined entries are skipped, so an arm without a special line adds no empty heading.
    for (const entry of entries) if (entry) this.texts.heading(entry.title).paragraph(entry.desc);
  }
}

export const isSpecial = (arm: Arm): boolean => arm.q_type === SPECIAL_ARM;

export const armHead = (arm: Arm) => ({
  part: ItemProtoManager.Instance.getArmTypeTxt(),
  score: labelled(lang('106017'), arm.q_score),
});

/** Why a hero can't wear an arm in a slot. */
export function whyUnwearable(
  armId: number,
  god: Pick<GodInfo, 'arms' | 'level' | 'starCnt' | 'reincarnateLv'>,
  slot: number,
): string | false {
  // The checks run in order and the first that fails supplies the reason; false means the arm can
  // be worn.
  const { arms: worn, level, starCnt, reincarnateLv } = god;
  const { q_openLevel } = q_godemblem_open.drawn(slot);
  // Who was reset still wears arms in slots that are closed to him again.
  if (!GodUtils.isGodFire(god) && level < q_openLevel) return lang('armSlotOpens', q_openLevel);
  if (!arms.isGodFireWearArm(armId, starCnt, reincarnateLv)) {
    const { q_god_fire_lv, q_god_quality } = q_godemblem.drawn(armId);
    return lang('107315', q_god_fire_lv, GodUtils.getRarityName(q_god_quality));
  }
  // The arm already in this slot is left out because the new one replaces it. Otherwise an arm
  // couldn't be exchanged for another with the same skill.
  const others = worn.filter(({ pos }) => pos !== slot);
  return arms.hasSameSpcArm(armId, others) && lang('armSameSkill');
}

/** Its attributes, or the skill of a special arm. */
export function writeArm(texts: TextColumn, arm: Arm, line = attributeLine): TextColumn {
  texts.heading(lang('102025'));
  // The line formatter concerns attributes only; a special arm shows its skill text whatever
  // formatter is passed.
  return isSpecial(arm)
    ? texts.paragraph(UBB2HTML(arm.q_skilldesc1))
    : texts.lines(getProperty(arm.q_attrC).map(line), ATTRIBUTE_WIDTH);
}

export const enchantText = (arm: Arm): string =>
  UBB2HTML(ModeTextProtoManager.Instance.getEmblemEnchantDesc(arm.q_skilldesc3));
/**
 * The enchantment level is the index into the colours, and a level without an entry gets white.
 */
export const gradeColor = (arm: Arm): string =>
  GlobalConst.EquiptColor[arm.q_enchant_lv] ?? GlobalConst.WHITE;

export function elementBonus(arm: Arm): ArmTextItemInfo | undefined {
  // Zero or less means that the arm has no element bonus.
  if (arm.q_troopId <= 0) return undefined;
  return {
    title: `${GodUtils.getEleText(arm.q_troopId)}: ${lang('112010')}`,
    desc: UBB2HTML(arm.q_skilldesc2),
  };
}

/**
 * The default colour is worked out from the arm passed just before it; a caller can override it
 * without changing the text.
 */
export function enchantLine(arm: Arm, color = gradeColor(arm)): ArmTextItemInfo | undefined {
  if (!arms.isEnchant(arm.q_Id)) return undefined;
  return { title: lang('114049'), desc: warpColorStr(color, rich(enchantText(arm))) };
}
