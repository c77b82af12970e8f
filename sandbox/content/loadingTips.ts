/*
 * Puts the tips for waiting players into q_loading_tips, in English and Russian, as soon as the
 * module loads.
 */
import { q_loading_tips } from '../../src/data/config/loadingProtoManager';
import { rows } from './content';
import { say } from './say';

/** What players read while they wait. */
const tips = [
  say('Your heroes fight on while you are away.', 'Ваши герои сражаются, даже когда вас нет.'),
  say('Whoever has the most life should stand in front.', 'Вперёд ставьте того, у кого больше здоровья.'),
  say('Each star lets a hero grow further.', 'Больше звёзд — выше предел уровня.'),
  say('The first quick fight of a day is free.', 'Первый быстрый бой дня бесплатный.'),
  say('At the altar, drag a god onto an equal one.', 'На алтаре перетащите бога на такого же.'),
  say('Marks of rank help all heroes at once.', 'Знаки чина помогают всем героям сразу.'),
];

// The number follows from the place in the list, starting at 1. A tip put in the middle moves all
// later ones up by one.
rows(
  q_loading_tips,
  tips.map((q_text, i) => ({ q_id: i + 1, q_text })),
);
