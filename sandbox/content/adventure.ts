/*
 * Adds short rows for four chapters, three entrances and three texts on import, with no scenes or
 * events. hub.ts lists the entrances 4, 5 and 6 with the same values. A change to one belongs in
 * both.
 */
import { q_advmain } from '../../src/data/config/adventure/advTables';
import { q_adventures } from '../../src/data/config/entranceTables';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

// The chapters in which hallows are won.
rows(
  q_advmain,
  [1, 2, 3, 4].map(q_key => ({
    q_key,
    q_textID: q_key,
    q_text1: say(`Adventure ${q_key}`, `Приключение ${q_key}`),
  })),
);

rows(q_adventures, [
  { q_id: 4, q_openid: 1604, q_bg: 'mode_voyage' },
  { q_id: 5, q_openid: 156, q_bg: 'mode_ferry' },
  { q_id: 6, q_openid: 1605, q_bg: 'mode_road' },
]);

texts({
  110021: say('A hallow is yours', 'Реликвия ваша'),
  110030: say('You enter: {0}', 'Вы входите: {0}'),
  110208: say('Floor {0}', 'Этаж {0}'),
});
