/*
 * Registers the words about heroes that more than one screen needs: sort orders, elements, the
 * reasons why a hero is taken, room for heroes and the outcome of an action. Nothing is exported;
 * importing the module is enough to add them. The keys have to stay clear of those in the texts of
 * single screens.
 */
import { q_prompt_def } from '../../src/data/config/promptProtoMgr';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// What screens of any feature say about heroes.

texts({
  // orders of a list
  idealv: say('Level', 'Уровень'),
  ideapower: say('Power', 'Мощь'),

  '102073': say('Water', 'Вода'),
  '102074': say('Fire', 'Огонь'),
  '102075': say('Wood', 'Лес'),
  '102076': say('Light', 'Свет'),
  '102077': say('Shadow', 'Тень'),
  '103007': say('Highest level', 'Предел уровня'),

  // why a hero can't be used
  '106038': say('This hero is locked.', 'Этот герой под замком.'),
  '106039': say('This hero defends the arena.', 'Этот герой защищает арену.'),
  '106040': say('This hero is on an expedition.', 'Этот герой в экспедиции.'),
  '106041': say('This hero stands in a troop.', 'Этот герой стоит в отряде.'),
  '106042': say('This hero sits in the pantheon.', 'Этот герой сидит в пантеоне.'),
  '128027': say('This hero stands in these troops:', 'Этот герой стоит в отрядах:'),
  '128029': say('Go on all the same?', 'Всё равно продолжить?'),

  // room for heroes
  '121': say('There is no more room to buy.', 'Больше места не купить.'),
  godpkg_2: say('Room for heroes', 'Место для героев'),

  // what came of something
  '103030': say('For the heroes who were recycled', 'За отпущенных героев'),
  '114022': say('It worked!', 'Получилось!'),
  '114023': say('It did not work', 'Не получилось'),
});

// A general answer that gives no reason; the reasons themselves are the labels 106038 to 106042
// above. It belongs to the prompts, which have their own table and ids.
rows(q_prompt_def, [{ q_id: 100548, q_text: say('This hero is busy.', 'Этот герой занят.') }]);
