import { q_item_desc, q_itemtype_desc } from '../../src/data/config/modeTextTables';
import { rows } from './content';
import { say } from './say';

const box = say('Box', 'Подарок');
const opens = say('Opens in your bag.', 'Открывается в сумке.');
const pieces = say('Pieces', 'Осколки');
const fits = say('Can be put together in your bag.', 'Накопите побольше и соберите целое в сумке.');
const worn = say('Can be worn.', 'Можно надеть.');

/** By the type of an item: what such items are called, and what they are good for. */
export const itemKinds: Readonly<Record<number, readonly [name: string, use: string]>> = {
  // What supplies are good for says each of them, or the table that takes them. Boxes name what they hold.
  0: [say('Supplies', 'Припасы'), ''],
  5: [box, opens],
  7: [
    say('Idle time', 'Время похода'),
    say('Brings at once what your heroes would find.', 'Сразу даёт то, что нашли бы герои.'),
  ],
  9: [
    say('Fashion', 'Наряд'),
    say('Put it on, and all your heroes are stronger.', 'Наденьте, и все герои станут сильнее.'),
  ],
  15: [pieces, fits],
  17: [say('Equipment', 'Снаряжение'), worn],
  18: [pieces, fits],
  20: [box, ''],
  21: [box, ''],
  22: [say('Arms', 'Оружие'), worn],
  23: [pieces, fits],
  24: [say('Dragon', 'Дракон'), say('Wakes a dragon.', 'Будит дракона.')],
  25: [box, opens],
  26: [box, ''],
};

rows(
  q_itemtype_desc,
  Object.entries(itemKinds).map(([type, [q_desc]]) => ({ q_id: Number(type), q_desc })),
);

/** The text of the button that leads to where an item is used. */
export const USE_BUTTON = 1;
rows(q_item_desc, [{ q_id: USE_BUTTON, q_desc: 'Use', q_button: 'Use' }]);
