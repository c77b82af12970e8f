import { say } from './say';

/** Each kind of monster is a god of its own, whom no list of heroes shows. It fights as one of the heroes does. */
export const monsterKinds = {
  slime: { god: 2001, name: say('Jelly', 'Слизень'), model: 'X_slime_1', fightsAs: 1007 },
  mushroom: { god: 2002, name: say('Toadstool', 'Мухомор'), model: 'X_mushroom_1', fightsAs: 1001 },
  goblin: { god: 2003, name: say('Goblin', 'Гоблин'), model: 'X_goblin_1', fightsAs: 1005 },
  golem: { god: 2004, name: say('Stone Head', 'Каменная голова'), model: 'X_golem_1', fightsAs: 1011 },
  dragon: { god: 2005, name: say('Young Dragon', 'Юный дракон'), model: 'L_ember_1', fightsAs: 1012 },
} as const;

/** A hero's row, and the same for the monsters that fight as he does. */
export const withMonsters = <R extends { q_id: number }>(hero: R): R[] => [
  hero,
  ...Object.values(monsterKinds)
    .filter(({ fightsAs }) => fightsAs === hero.q_id)
    .map(({ god }) => ({ ...hero, q_id: god })),
];
