import { sayAll } from '../say';

/** Texts of the screens. */
sayAll({
  // chat
  World: 'Мир',

  // heroes, items and shops
  Spend: 'Потратить',

  // after a lost fight
  'Level up heroes': 'Развить героев',
  'Summon heroes': 'Призвать героев',
  'Fight on': 'Снова в бой',
});
