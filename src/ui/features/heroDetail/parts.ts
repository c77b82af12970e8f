import { ResPath } from '../../../core/resPath';
import { q_god } from '../../../data/config/godTables';
import { q_skill } from '../../../data/config/skillTables';
import { cfg } from '../../../framework/cfg';
import { numberPairs } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { PageGod } from '../../packages/PageGod';

// What the tabs and dialogs of a hero's page share.

type Components = (typeof PageGod)['components'];
export type GodView<Name extends keyof Components> = View<Components[Name]>;

/** What the window of skills announces: one unlocked, one raised, several unlocked. */
export const SkillResult = { M_SkillAct: 0, M_SkillUpLvl: 1, M_SkillsAct: 2 } as const;

/** What becomes of the rune that is chosen for a star: it is sent at once, or the opener is told. */
export const RuneChoice = { send: 0, answer: 1 } as const;

/** Skills of this type are a hero's plain attack, which no list shows. */
const UNLISTED_SKILL = 1;

/** Smaller letters in the languages whose word is long. */
export const fontSizeFor = (languages: readonly string[], small: number, usual = 22): number =>
  languages.includes(cfg.language ?? '') ? small : usual;

/** The skills that a hero's page lists, each with its position among all of the hero's skills, from 1. */
export function listedSkills(modelId: number) {
  return numberPairs(q_god.get(modelId)?.q_skillId).flatMap(([id], i) => {
    const row = q_skill.get(id);
    return row && row.q_type !== UNLISTED_SKILL ? { row, position: i + 1 } : [];
  });
}

/** A skill of level 0 is dimmed; without a level it is only a picture. */
export function drawSkill(cell: GodView<'SkillCell'>, skillId: number, level?: number): void {
  const icon = q_skill.get(skillId)?.q_icon;
  cell.m_icon.url = icon ? ResPath.getGodSkillIcon(icon) : '';
  cell.m_mask.visible = level === 0;
  cell.m_lvldi.visible = !!level;
  cell.m_level.text = level ? String(level) : '';
}

export function drawAttribute(
  [icon, name, value]: readonly [string, string, string | number],
  row: GodView<'propertyItem' | 'SkinAttrItem'>,
): void {
  row.m_icon.url = icon;
  row.m_name.text = name;
  row.m_num.text = String(value);
}
