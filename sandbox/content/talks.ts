import { q_guide_talk } from '../../src/data/config/guideTables';
import { rows } from './content';
import { say } from './say';

export const fenna = { name: say('Fenna', 'Фенна'), face: 'archer' };

/** What somebody says; without a name it is the player. */
export type Line = readonly [text: string, speaker?: typeof fenna];

/** Adds a talk of the tutorial or the campaign. Its lines count on from `first`, which it gives. */
export function talkOf(first: number, group: number, lines: readonly Line[]): number {
  rows(
    q_guide_talk,
    lines.map(([q_desc, speaker], i) => ({
      q_id: first + i,
      q_nextId: i + 1 < lines.length ? first + i + 1 : 0,
      q_group_id: group,
      q_talk_pos: speaker ? 0 : 1,
      q_is_hero: speaker ? 1 : 0,
      q_icon: speaker?.face ?? '',
      q_name: speaker?.name ?? '{0}',
      q_desc,
    })),
  );
  return first;
}
