import { q_advmain } from '../../src/data/config/adventure/advTables';
import { q_adventures } from '../../src/data/config/entranceTables';
import { texts } from './texts';
import { rows } from './content';
import { say } from './say';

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

texts({ 110208: say('Floor {0}', 'Этаж {0}') });
