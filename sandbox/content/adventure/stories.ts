/*
 * Writes short dialogues to the story tables on import and exports the number of each first line.
 * Scenes and events in chapters.ts start a story by that number, and q_nextId leads through the
 * rest.
 */
import { q_advstory } from '../../../src/data/config/guideTables';
import { q_advstory_desc } from '../../../src/data/config/modeTextTables';
import { rows } from '../content';
import { say } from '../say';
import { fenna } from '../talks';

const YOU = { name: '{0}', face: '' };
const KEEPER = { name: say('Keeper', 'Хранитель'), face: 'panda' };

/** Adds a story whose lines count on from `first`, and gives that. */
function story(first: number, ...lines: (readonly [speaker: typeof YOU, says: string])[]): number {
  // A line points to the next one, and the last points to 0: arrival runs 6110, 6111, 0.
  for (const [i, [{ name, face }, q_talk]] of lines.entries()) {
    const q_id = first + i;
    // A speaker with a face gets 1 for both position and hero flag, one without gets 0.
    const other = face ? 1 : 0;
    const q_nextId = i < lines.length - 1 ? q_id + 1 : 0;
    rows(q_advstory, [
      { q_id, q_nextId, q_group: first, q_talk_pos: other, q_is_hero: other, q_iconid: face, q_textID: q_id },
    ]);
    rows(q_advstory_desc, [{ q_id, q_name: name, q_talk }]);
  }
  return first;
}

/**
 * Stories start ten numbers apart, so one can hold ten lines before it runs into the next.
 */
export const stories = {
  arrival: story(
    6110,
    [
      fenna,
      say(
        'A hallow lies somewhere in these ruins. Mind your wounds: they don’t heal here.',
        'Где-то в этих руинах лежит святыня. Берегитесь ран: здесь они не заживают.',
      ),
    ],
    [YOU, say('Then let us look into every corner.', 'Тогда заглянем в каждый угол.')],
  ),
  gate: story(6120, [
    fenna,
    say('They had the key to the gate. Onwards!', 'Ключ от ворот был у них. Вперёд!'),
  ]),
  keeper: story(6130, [
    KEEPER,
    say('Who wants the hallow must get past me.', 'Кому нужна святыня, пусть одолеет меня.'),
  ]),
};
