/*
 * Writes the rows of the buffs that skills hand out, as soon as the module is loaded, and keeps
 * their ids under names. Each entry goes through `buff`, which remembers how it was told. Skills
 * have to name these ids, because a stronger copy for a higher level can only be derived from
 * them.
 */
import { buff } from './fight/outcomeRows';
import { say } from './say';

/**
 * Values beside these codes come in two scales. With a base such as 'attack' they are percent, so
 * the shield's 300 is stored as 30000; without one they are stored as told, like the 2500 of
 * `strength`.
 */
const STATUS = {
  nothing: 100,
  damage: 101,
  heal: 201,
  attackUp: 330,
  defenceUp: 323,
  slower: 411,
  shield: 704,
};

/** Ids by name. */
export const buffs = {
  shield: buff({
    name: say('Shield', 'Щит'),
    about: say('Takes the next blows.', 'Принимает удары на себя.'),
    icon: 'shield',
    seconds: 8,
    status: [STATUS.shield, 300, 'attack'],
    effect: ['buff_shield', 'body'],
  }),
  strength: buff({
    name: say('Strength', 'Сила'),
    about: say('Hits harder.', 'Бьёт сильнее.'),
    icon: 'sword',
    seconds: 8,
    status: [STATUS.attackUp, 2500],
    effect: ['buff_strength', 'ground'],
  }),
  armour: buff({
    name: say('Firm', 'Твёрдость'),
    about: say('Less of every blow arrives.', 'Каждый удар слабее.'),
    icon: 'armor',
    seconds: 8,
    status: [STATUS.defenceUp, 10000],
    effect: ['buff_armour', 'ground'],
  }),
  mending: buff({
    name: say('Mending', 'Заживление'),
    about: say('Wounds close by themselves.', 'Раны затягиваются сами.'),
    icon: 'leaf',
    seconds: 5,
    every: 1,
    status: [STATUS.heal, 40, 'attack'],
    effect: ['buff_mending', 'ground'],
  }),
  burning: buff({
    name: say('Burning', 'Ожог'),
    about: say('Loses life every second.', 'Теряет здоровье каждую секунду.'),
    icon: 'flame',
    harmful: true,
    seconds: 4,
    every: 1,
    status: [STATUS.damage, 20, 'attack'],
    effect: ['buff_burning', 'body'],
  }),
  frost: buff({
    name: say('Frost', 'Мороз'),
    about: say('Moves as if in deep snow.', 'Бредёт, как по глубокому снегу.'),
    icon: 'crystal-blue',
    harmful: true,
    seconds: 5,
    status: [STATUS.slower, 5000],
    effect: ['buff_frost', 'ground'],
  }),
  stun: buff({
    name: say('Stunned', 'Оглушение'),
    about: say('Sees stars and does nothing.', 'Видит звёзды и ничего не делает.'),
    icon: 'star',
    harmful: true,
    seconds: 2,
    holds: 'stun',
    status: [STATUS.nothing],
    effect: ['buff_stun', 'head'],
  }),
};
