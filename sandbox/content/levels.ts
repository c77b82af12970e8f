/*
 * Fills q_character with the experience for levels 1 to 200, and q_role_name with the parts of
 * players' names. Both are numbered from 1. The first parts get their Russian at the end, by a
 * text that includes the blank after the word.
 */
import { q_character, q_role_name } from '../../src/data/config/roleProtoManagers';
import { rows } from './content';
import { say, sayAll } from './say';

const HIGHEST = 200;

/** From here on levels are slower: each opens something new. */
const GROWN_UP = 6;
/**
 * Level 6 costs 300 + 250 + 0 = 550, and level 7 costs 350 + 360 + 300 = 1010. Math.max keeps the
 * last part from going below 0 on early levels. The table gives the highest level 0 instead.
 */
const priceOf = (level: number) => 50 * level + 10 * (level - 1) ** 2 + 300 * Math.max(level - GROWN_UP, 0);

/** Experience that each level needs. */
rows(
  q_character,
  Array.from({ length: HIGHEST }, (_, i) => ({
    q_id: i + 1,
    q_exp: i + 1 < HIGHEST ? priceOf(i + 1) : 0,
  })),
);

const first = ['Brave', 'Merry', 'Quiet', 'Lucky', 'Sleepy', 'Golden', 'Little', 'Wild'];
const women = [
  say('Ida', 'Ида'),
  say('Runa', 'Руна'),
  say('Mila', 'Мила'),
  say('Tilda', 'Тильда'),
  say('Nora', 'Нора'),
  say('Edda', 'Эдда'),
  say('Liv', 'Лив'),
  say('Ylva', 'Ильва'),
];
const men = [
  say('Finn', 'Финн'),
  say('Odo', 'Одо'),
  say('Bram', 'Брам'),
  say('Emil', 'Эмиль'),
  say('Nils', 'Нильс'),
  say('Otis', 'Отис'),
  say('Arvid', 'Арвид'),
  say('Lars', 'Ларс'),
];
// Row i takes the i-th entry of all three lists, so they must stay equally long.
rows(
  q_role_name,
  first.map((name, i) => ({ q_id: i + 1, q_first_name: `${name} `, q_female: women[i], q_male: men[i] })),
);

// The first part of a name suits women and men.
sayAll({
  'Brave ': 'Забияка ',
  'Merry ': 'Егоза ',
  'Quiet ': 'Тихоня ',
  'Lucky ': 'Умница ',
  'Sleepy ': 'Соня ',
  'Golden ': 'Золотце ',
  'Little ': 'Крошка ',
  'Wild ': 'Задира ',
});
