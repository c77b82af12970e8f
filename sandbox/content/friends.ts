/*
 * Sets how many friends a player may have and supplies the texts for friends, the black list,
 * applications and the search. The limit is exported as a number and also written into the global
 * table, so that both sides work from one value.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// Friends, the black list, applications and the search.

export const MOST_FRIENDS = 30;

// The table keeps its values as strings, hence '30' beside the exported number 30.
rows(q_globalcfg, [{ q_id: '1000302', q_val: String(MOST_FRIENDS) }]);
// The text begins with a space because a name goes before it; without the space the two would run
// together.
rows(q_prompt_def, [{ q_id: 48005, q_text: say(' is your friend', ' уже ваш друг') }]);

// Some entries are halves of a sentence: 539 and 412 enclose a name, as in "Shall Ardan be your
// friend no longer?", and the Russian pair is cut at the same place. 102113 begins with a space
// for the name before it. 100115 is a list of two texts, first for success and then for an empty
// clipboard, so their order matters.
texts({
  online: say('Online', 'В игре'),
  offline: say('Away for', 'Не в игре'),
  delfriend: say('Part ways', 'Расстаться'),
  '539': say('Shall', 'Удалить из друзей:'),
  '412': say('be your friend no longer?', '— верно?'),
  '2400': say('A player’s ID', 'ID игрока'),
  '2401': say('My friends', 'Ваши друзья'),
  '2402': say('Black list', 'Чёрный список'),
  '2403': say('Applications', 'Заявки'),
  '2404': say('Paste', 'Вставить'),
  '2405': say('You hear nothing of those who stand here.', 'Сообщений этих игроков вы не видите.'),
  '2406': say('The buttons answer all who are ticked.', 'Кнопки действуют на всех отмеченных.'),
  '2407': say('Search', 'Найти'),
  '2408': say('Others', 'Другие'),
  '2409': say('Ask them', 'Пригласить'),
  '2410': say('Nobody is waiting for an answer.', 'Никто не ждёт ответа.'),
  '2413': say('Find friends', 'Найти друзей'),
  '2414': say('Give and take', 'Отправить и забрать'),
  '2415': say('Refuse', 'Отказать'),
  '2416': say('Accept', 'Принять'),
  '100113': say('Summon', 'Призыв'),
  '100115': [say('Pasted.', 'Вставлено.'), say('There is nothing to paste.', 'Нечего вставить.')],
  '100117': say('Tick somebody first.', 'Сначала отметьте кого-нибудь.'),
  '102018': say('Your application is on its way.', 'Заявка отправлена.'),
  '102102': say('Nobody has annoyed you yet.', 'Вам ещё никто не досадил.'),
  '102103': say('The road is shorter with a friend.', 'С другом дорога короче.'),
  '102104': say('Nobody was found.', 'Никого не нашлось.'),
  '102109': say('Black-listed', 'В чёрном списке'),
  '102110': say('Has asked you', 'Ждёт ответа'),
  '102111': say('That is your own ID.', 'Это ваш собственный ID.'),
  '102112': say('An ID has only digits.', 'ID состоит из цифр.'),
  '102113': say(' is on your black list. Ask all the same?', ' в чёрном списке. Всё равно пригласить?'),
});
