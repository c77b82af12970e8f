/** People who live in the world without playing: a level, a portrait and the heroes they like. */
interface Neighbour {
  name: string;
  level: number;
  woman?: true;
  portrait: number;
  heroes: readonly number[];
  /** What they say to everybody. */
  says: string;
}

export const neighbours: readonly Neighbour[] = [
  {
    name: 'Granny Olga',
    level: 24,
    woman: true,
    portrait: 1106,
    heroes: [1006, 1009, 1004, 1002, 1007],
    says: 'Has everybody eaten?',
  },
  {
    name: 'Tim the Tall',
    level: 9,
    portrait: 1101,
    heroes: [1001, 1003, 1008],
    says: 'I can see the boss from here. He looks smaller than last week.',
  },
  {
    name: 'Pepper',
    level: 15,
    woman: true,
    portrait: 1110,
    heroes: [1010, 1002, 1005, 1001],
    says: 'Who took my arrows? They are not where I shot them.',
  },
  {
    name: 'Sir Naps-a-Lot',
    level: 31,
    portrait: 1107,
    heroes: [1007, 1011, 1003, 1008, 1006],
    says: 'My troop fights best while I sleep.',
  },
  {
    name: 'Luna',
    level: 12,
    woman: true,
    portrait: 1104,
    heroes: [1004, 1009, 1005],
    says: 'The altar hums a new tune tonight.',
  },
  {
    name: 'Baker Joe',
    level: 5,
    portrait: 1103,
    heroes: [1003, 1001],
    says: 'Fresh honey bread at the market!',
  },
];
