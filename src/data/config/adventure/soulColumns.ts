import { num, type RowOf, txt } from '../table';

/** What the soul cards of the adventure and of the dungeon have in common. Their texts stand under the same id. */
export const soulColumns = {
  q_id: num,
  /** In stars: 2, 3 or 5. */
  q_buffQuality: num,
  q_buffIcon: txt,
  /** A `SoulTarget`, and the element, job or model that it names. */
  q_bufftype: num,
  q_param: num,
  /** What it adds to the power that is shown, of 10000. */
  q_powerAdd: num,
  q_skills: num,
  /** The skill list, 1 to 4, into which its skills go. */
  q_targetType: num,
  /** "partner,skill;..." */
  q_togeSkills: txt,
  /** "count,skill;..." */
  q_numSkills: txt,
};
export type SoulRow = RowOf<typeof soulColumns>;
export type FindSoul = (id: number) => SoulRow | undefined;

export const SoulTarget = { element: 1, job: 2, all: 3, model: 4 } as const;
