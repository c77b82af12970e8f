/*
 * Supplies the words of the competitive modes in English and Russian: prompts, one help page and
 * the labels kept under numbers. Sentences pass through `say`, which takes both languages side by
 * side, and go to `rows` or `texts` as the module loads. Placeholders such as {0} are numbered
 * alike in both languages, so whoever shows a text must give its values in that order.
 * `crossPrompts` lets callers name a prompt instead of repeating its number.
 */
import { q_help_content, q_help_main } from '../../src/data/config/helpProtoManager';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

/**
 * These constants also key the rows below, so a number changed here moves the prompt and its users
 * together. Two names must not share a number, or two rows would claim the same q_id. `as const`
 * makes the numbers read-only literals.
 */
export const crossPrompts = {
  noneToBuy: 238001,
  topIsClosed: 238002,
  noChallenge: 103205,
  noSeason: 238010,
  liked: 238011,
  won: 238012,
} as const;

// `won` needs three values: 12, 40 and 31 read "Points: +12. Your place: 40 > 31". The prompt
// 102039 has no name in `crossPrompts` and is known only by its number.
rows(q_prompt_def, [
  { q_id: crossPrompts.noneToBuy, q_text: say('No more can be bought today', 'Сегодня больше не купить') },
  { q_id: crossPrompts.topIsClosed, q_text: say('Reach the best ten first', 'Сначала войдите в десятку') },
  {
    q_id: crossPrompts.noChallenge,
    q_text: say('No challenges are left today', 'На сегодня попыток не осталось'),
  },
  { q_id: crossPrompts.noSeason, q_text: say('The season is over', 'Сезон окончен') },
  {
    q_id: crossPrompts.liked,
    q_text: say('You have liked this player today', 'Сегодня этот игрок уже получил ваш лайк'),
  },
  {
    q_id: crossPrompts.won,
    q_text: say('Points: +{0}. Your place: {1} > {2}', 'Очки: +{0}. Ваше место: {1} > {2}'),
  },
  { q_id: 102039, q_text: say('Send at least one hero', 'Выставьте хотя бы одного героя') },
]);

// q_contents refers to the q_id of the row below, so the two must change together. Both are
// strings, unlike the numeric ids of the prompts.
rows(q_help_main, [{ q_id: '1032', q_contents: '103201' }]);
// The Russian uses {1} twice, first as the number and then to choose the form of the noun: 1 takes
// герой, 3 героя, 5 героев. The value must therefore be a number, while {2} is the word for a
// quality.
rows(q_help_content, [
  {
    q_id: '103201',
    q_title: say('The way to the peak', 'Путь на вершину'),
    q_content: say(
      'The best {0} enter the peak arena, if they have {1} {2} heroes.',
      'Лучшие {0} выходят на арену вершины, если у них есть {1} {1/герой/героя/героев} качества «{2}».',
    ),
  },
]);

const REPORTS = say('Reports', 'Записи');
const SHOP = say('Shop', 'Лавка');
const CHAMPIONS = say('Winners', 'Лучшие');
/**
 * Stands in two lists, 109002 and 109024, so a change here reaches both.
 */
const REWARDS = say('Rewards', 'Награды');

// A key holds either one text or a list, and in a list the position counts, so new entries must
// not be slipped in between. The two spreads in 109002 make one flat list of eight. Each entry of
// 129009 is four fields joined by commas, so its words must not contain a comma; its leading
// numbers run 3, 0, 1, 2 and its last ones 1 to 4. Some words stand under two keys, such as
// "Points" in 130005 and 130011, and must be changed in both.
texts({
  122: say('You may buy {0} more today', 'Сегодня можно купить ещё {0}'),
  102153: say('Buy', 'Купить'),
  goon: say('Go on', 'Дальше'),
  109019: say(
    'A troop has empty places. Fight all the same?',
    'В отряде есть пустые места. Всё равно в бой?',
  ),

  // the cross arena
  109002: [
    ...[say('Arena', 'Арена'), REPORTS, REWARDS, say('Grades', 'Ранги')],
    ...[SHOP, CHAMPIONS, say('Opponents', 'Соперники'), say('Find a rival', 'Найти соперника')],
  ],
  109003: [
    '',
    say('Your grade brings force every hour', 'Ваш ранг приносит доблесть каждый час'),
    say('It waits in the box until you take it', 'Она ждёт в сундуке, пока вы её не заберёте'),
  ],
  109009: say('My grade', 'Ваш ранг'),
  109024: [say('Place by score', 'Место по очкам'), say('Grade', 'Ранг'), REWARDS],
  109027: say(
    'You hold {0} of at most {1} force. What does not fit is lost. Open the box?',
    'У вас {0} из {1} доблести. Лишнее пропадёт. Открыть сундук?',
  ),
  109030: [say('First', 'Первый'), say('Second', 'Второй'), say('Third', 'Третий')],
  109031: say('The season ended on {0} at {1}', 'Сезон закончился {0} в {1}'),
  109034: say('Pick a card', 'Выберите карту'),
  113023: say('Glory to the best of the season', 'Слава лучшим в сезоне'),
  113077: say('To the peak', 'На вершину'),
  113078: say('Score', 'Очки'),
  113079: say('The peak arena opens in {0}', 'Арена вершины откроется через {0}'),
  113080: say('Tap a cup to see who enters the peak arena', 'Кто выйдет на арену вершины — коснитесь кубка'),

  // the ladder
  107031: say('Place', 'Место'),
  115009: say('Defence', 'Оборона'),
  117022: [
    say('Attack won', 'Атака удалась'),
    say('Defence held', 'Оборона устояла'),
    say('Attack lost', 'Атака отбита'),
    say('Defence fell', 'Оборона пала'),
  ],
  129001: say('Challenges: {0}/{1}', 'Попытки: {0}/{1}'),
  129002: say('Past champions', 'Прежние чемпионы'),
  129003: say('Yesterday', 'Вчера'),
  129004: say('Today', 'Сегодня'),
  129005: say('Place', 'Место'),
  129006: say('Player', 'Игрок'),
  129007: say('Sent by mail at the end of each day', 'Приходит по почте в конце дня'),
  129008: say(
    'Who stands on a lucky place at the end of the day gets its prize',
    'Кто в конце дня стоит на счастливом месте, получает приз',
  ),
  129009: [
    `3,${say('Tasks', 'Задания')},cross_fight,1`,
    `0,${say('Daily', 'За день')},jinji_icon_jiangli,2`,
    `1,${say('Season', 'За сезон')},slz_sjjs,3`,
    `2,${say('Lucky', 'Удача')},cross_luck,4`,
  ],

  // the extra rank
  130001: say('My grade', 'Ваш ранг'),
  130002: say('Challenges', 'Попытки'),
  130003: say('Defence', 'Оборона'),
  130004: say('Find a match', 'Найти бой'),
  130005: say('Points', 'Очки'),
  130008: say('Troop', 'Отряд'),
  130009: say('Searching', 'Поиск'),
  130010: say('Opponent found', 'Соперник найден'),
  130011: say('Points', 'Очки'),
  130012: say('Sent by mail at the end of each day', 'Приходит по почте в конце дня'),
  130013: say('Sent by mail at the end of the season', 'Приходит по почте в конце сезона'),
  130016: say('The top', 'Вершина'),
  130017: say('Leave', 'Уйти'),
});
