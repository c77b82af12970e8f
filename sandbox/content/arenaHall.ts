/*
 * Fills the table of hall entrances and supplies the prompts and labels that go with it, all while
 * the module loads. It exports nothing, so it has to be imported for its effect. One list
 * describes the entrances of both halls; the table rows are derived from it by position, and the
 * prompts and texts are plain data keyed by number or name.
 */
import { q_arena_entrance } from '../../src/data/config/entranceTables';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// The two halls from which the arenas are entered.

const [ARENAS, WARS] = [700, 702];

/** The hall, the mode's function, its picture, and the style of a big entry. */
const entrances: readonly (readonly [hall: number, mode: number, picture: string, style?: number])[] = [
  [ARENAS, 155, 'arena', 0],
  [ARENAS, 1715, 'statue', 1],
  [ARENAS, 701, 'cross', 2],
  [ARENAS, 1705, 'peak', 3],
  [ARENAS, 204, 'camp', 4],
  [WARS, 701, 'cross'],
  [WARS, 703, 'ladder'],
  [WARS, 704, 'extra'],
  [WARS, 1705, 'peak'],
  [WARS, 1701, 'guild'],
  [WARS, 204, 'camp'],
  [WARS, 205, 'royale'],
];

// Id and sorting both come from the place in the list, so an entry put in the middle renumbers
// those after it. The first entry of WARS has index 5 and gets 6 for both; it names no style, so
// q_ui becomes 0.
rows(
  q_arena_entrance,
  entrances.map(([q_belong, q_key, picture, q_ui], i) => ({
    q_id: i + 1,
    q_sort: i + 1,
    q_belong,
    q_key,
    q_ui: q_ui ?? 0,
    q_bg: `hall_big_${picture}`,
    q_bg_small: `hall_small_${picture}`,
  })),
);

rows(q_prompt_def, [
  { q_id: 111013, q_text: say('No season just now', 'Сезон не идёт') },
  { q_id: 111067, q_text: say('Join a guild first.', 'Сначала вступите в гильдию.') },
  {
    q_id: 111074,
    q_text: say('The war begins on day {0} of the server.', 'Война начнётся на {0}-й день сервера.'),
  },
  { q_id: 111075, q_text: say('Your guild needs level {0}.', 'Гильдии нужен уровень {0}.') },
  { q_id: 111076, q_text: say('Servers are being matched', 'Идёт подбор серверов') },
  { q_id: 115001, q_text: say('The camps are at peace.', 'Между лагерями мир.') },
]);

// These keys are separate from the prompt ids above: 115001 is a different text in each. Where a
// key holds a list, its texts can be told apart only by their order.
texts({
  '115046': [say('Dawn', 'Рассвет'), say('Noon', 'Полдень'), say('Dusk', 'Закат')],
  rechargeRank2: say('Nobody yet', 'Пока никто'),
  '109026': say('No match this week', 'На этой неделе боёв нет'),
  '115001': say('Begins: {0}', 'Начало: {0}'),
  '115002': say('Begins in [color=#00FF00]{0}[/color]', 'До начала [color=#00FF00]{0}[/color]'),
  '115003': say('Ends in [color=#00FF00]{0}[/color]', 'До конца [color=#00FF00]{0}[/color]'),
  '115004': say('Last winners', 'Прошлые победители'),
  '115005': say('The camps gather', 'Лагеря собираются'),
  '115006': say('Leading camps', 'Лидеры'),
  '129012': say('Unranked', 'Без места'),
  '109001': [
    say('The season ends in', 'До конца сезона'),
    say('Grade', 'Ранг'),
    say('My troop', 'Ваш отряд'),
    say('Between seasons', 'Межсезонье'),
  ],
  '109012': say('Servers are being matched', 'Идёт подбор серверов'),
  '109013': say('Begins in ', 'До начала '),
  '109014': say('No season just now', 'Сезон не идёт'),
});
