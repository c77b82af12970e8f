import { q_godexchange } from '../../src/data/config/gods/godGrowthTables';
import { rows } from './content';
import { say } from './say';
import { texts } from './texts';

const CRYSTALS = -22;

/** By the stars of the hero. */
rows(q_godexchange, [
  { q_id: 4, q_cost: `${CRYSTALS},20` },
  { q_id: 5, q_cost: `${CRYSTALS},100` },
]);

texts({
  exchangeGod: say('Find another', 'Найти другого'),
  exchangeChoose: say('Choose a hero below', 'Выберите героя'),
  exchangeNobody: say('It takes a hero of 4 or 5 stars.', 'Нужен герой с 4 или 5 звёздами.'),
  exchangeDecide: say('Save or cancel this exchange first.', 'Сначала сохраните или отмените обмен.'),
  exchangeInTroop: say('Take this hero out of the troop first.', 'Сначала уберите героя из отряда.'),
});
