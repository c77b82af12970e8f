import { sayAll } from '../say';

/** By the English text of the content. */
sayAll({
  // items and attributes
  Gold: 'Золото',
  Experience: 'Опыт',
  Honour: 'Честь',
  'Hero experience': 'Опыт героев',
  'Rising stone': 'Камень прорыва',
  'Honey bread': 'Медовый хлеб',
  'Old map': 'Старая карта',
  'Moon feather': 'Лунное перо',
  'Giant mushroom': 'Гриб-великан',
  'Wooden chest': 'Сундучок',
  'Birthday parcel': 'Подарок',
  'Altar bead': 'Бусина алтаря',
  Attack: 'Атака',
  Life: 'Жизнь',
  Defence: 'Защита',

  // heroes and places
  Ardan: 'Ардан',
  Borin: 'Борин',
  Velia: 'Велия',
  Kaito: 'Кайто',
  Soluna: 'Солуна',
  'Master Bao': 'Мастер Бао',
  Rowan: 'Рован',
  Mirabel: 'Мирабель',
  Tamsin: 'Тамсин',
  'Old Grumm': 'Старый Грумм',
  Ember: 'Искра',
  Wanderer: 'Странник',
});
