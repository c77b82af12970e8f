import { say } from './say';

/** People who live in the world without playing: a level, a portrait and the heroes they like. */
interface Neighbour {
  name: string;
  level: number;
  woman?: true;
  portrait: number;
  heroes: readonly number[];
  /** What they say to everybody, in English. The Russian is for those who have it translated. */
  says: string;
}

export const neighbours: readonly Neighbour[] = [
  {
    name: 'Granny Olga',
    level: 24,
    woman: true,
    portrait: 1106,
    heroes: [1006, 1009, 1004, 1002, 1007],
    says: say('Has everybody eaten?', 'Все поели?'),
  },
  {
    name: 'Tim the Tall',
    level: 9,
    portrait: 1101,
    heroes: [1001, 1003, 1008],
    says: say(
      'I can see the boss from here. He looks smaller than last week.',
      'Мне отсюда видно босса. На той неделе он был больше.',
    ),
  },
  {
    name: 'Pepper',
    level: 15,
    woman: true,
    portrait: 1110,
    heroes: [1010, 1002, 1005, 1001],
    says: say(
      'Who took my arrows? They are not where I shot them.',
      'Кто взял мои стрелы? Куда стреляла, там их нет.',
    ),
  },
  {
    name: 'Sir Naps-a-Lot',
    level: 31,
    portrait: 1107,
    heroes: [1007, 1011, 1003, 1008, 1006],
    says: say('My troop fights best while I sleep.', 'Лучше всего мой отряд сражается, пока я сплю.'),
  },
  {
    name: 'Luna',
    level: 12,
    woman: true,
    portrait: 1104,
    heroes: [1004, 1009, 1005],
    says: say('The altar hums a new tune tonight.', 'Сегодня алтарь гудит новую мелодию.'),
  },
  {
    name: 'Baker Joe',
    level: 5,
    portrait: 1103,
    heroes: [1003, 1001],
    says: say('Fresh honey bread at the market!', 'На рынке свежий медовый хлеб!'),
  },
];
