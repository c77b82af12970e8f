/*
 * Supplies the wording for the player's look, name, rank and marks, and sets the price of a new
 * name. Both are written into their tables as the module loads.
 */
import { q_globalcfg } from '../../src/data/config/globalProto';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// The player's look and name, his office, and the notices.

/** Diamonds for a new name. */
export const NAME_PRICE = 200;
// Config values are kept as text, hence the conversion. Taking the number from the exported
// constant keeps the table and its importers at one price.
rows(q_globalcfg, [{ q_id: '1018001', q_val: String(NAME_PRICE) }]);

// Placeholders such as `{0}` have to appear in both languages with the same meaning: in 585, `{0}`
// is the level and `{1}` the VIP level.
texts({
  '107402': say('Your look', 'Ваш облик'),
  '107403': say('Heads', 'Портреты'),
  '107404': say('Frames', 'Рамки'),
  '107428': say('Titles', 'Титулы'),
  '210088': say('Cards', 'Визитки'),
  '107406': say('Wear it', 'Выбрать'),
  '552': say('It suits you.', 'Вам идёт.'),
  ChangeName: say('A new name', 'Новое имя'),
  '2206': say('What shall we call you?', 'Как вас называть?'),
  '2207': say('Who are you?', 'Кто вы?'),
  '107408': say('Questions', 'Вопросы'),
  '107422': say('Olympia', 'Олимпия'),

  '555': say('Rank', 'Чин'),
  '5791': say('In fights all your heroes gain', 'В бою все герои получают'),
  '5792': say('Ranks and their rights', 'Чины и их бонусы'),
  '5793': say('Your marks grant', 'Ваши знаки дают'),
  '5794': say('Marks', 'Знаки'),
  '5795': say('From stage', 'С этапа'),
  '5803': say('Raise a mark', 'Улучшить знак'),
  '5804': say('This mark can rise no higher.', 'Выше этот знак не поднять.'),
  '5805': say('It opens with the rank of {0}.', 'Откроется с чином «{0}».'),

  '584': say('Opens with VIP {0}', 'Откроется с VIP {0}'),
  '585': say('Opens at level {0} or with VIP {1}', 'Откроется на уровне {0} или с VIP {1}'),
});
