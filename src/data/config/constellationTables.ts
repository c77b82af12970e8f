import { num, table, txt } from './table';

type Sign = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10 | 11 | 12 | 13 | 14 | 15;
const SIGNS = 15;

/** A column for each constellation: the values of its skill, "value|value". */
const skillColumns = Object.fromEntries(
  Array.from({ length: SIGNS }, (_, i) => [`q_skill_attr${i + 1}`, txt]),
) as Record<`q_skill_attr${Sign}`, typeof txt>;

/** The stages of constellations. */
export const q_sign_break = table('q_sign_break', { q_id: num, ...skillColumns });

/** Empty for a constellation or a stage that doesn't exist. */
export const getSkillParams = (sign: number, stage: number): string =>
  q_sign_break.find(stage)?.[`q_skill_attr${sign as Sign}`] ?? '';
