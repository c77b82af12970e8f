import { q_guide_bubble } from '../../src/data/config/monsterTables';
import { rows } from './content';
import { say } from './say';

const LAST_LEVEL = 999;

/** What heroes say on their way, and between which levels of the player. */
const lines = [
  [say('Onwards!', 'Вперёд!'), 0, LAST_LEVEL],
  [say('Who is next?', 'Кто следующий?'), 0, LAST_LEVEL],
  [say('We fight on while you rest.', 'Отдыхайте, мы справимся.'), 0, 20],
  [say('A better sword would help.', 'Мне бы меч получше.'), 5, 40],
  [say('I have seen worse.', 'Видали и похуже.'), 20, LAST_LEVEL],
] as const;

rows(
  q_guide_bubble,
  lines.map(([q_text, q_showStart, q_showEnd], i) => ({ q_id: i + 1, q_text, q_showStart, q_showEnd })),
);
