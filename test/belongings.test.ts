/*
 * Each case gives a record before and after, and the losses expected between them. Tables are
 * opened first, since numbers are looked up there.
 */
import { expect, test } from 'vitest';
import { openTables } from '../sandbox/game/tables';
import { lossesBetween } from './belongings';

const SWORD = 1500600101;
const WANDS = [6001, 6002];
/**
 * Below a million, so it counts as a key or a named value, not in a list.
 */
const SKIN = 8101;

const record = (bag: object[], worn: number[], skins: object = {}) =>
  JSON.stringify({ money: { '-6': 500 }, kept: { bag, hero: { model: 1001, equips: worn }, skins } });

openTables();

test.each([
  ['is put on', record([{ item: SWORD, count: 1 }], []), record([], [SWORD]), []],
  [
    'is used up',
    record([{ item: SWORD, count: 7000 }], []),
    record([{ item: SWORD, count: 6997 }], []),
    [[SWORD, 3]],
  ],
  ['rises to its next level', `{"weapon":${WANDS[0]}}`, `{"weapon":${WANDS[1]}}`, []],
  ['is a level with the number of a thing', `{"passed":${SKIN}}`, `{"passed":${SKIN + 1}}`, []],
  ['is counted by its number', record([], [], { [SKIN]: 2 }), record([], [], { [SKIN]: 1 }), [[SKIN, 1]]],
  [
    'goes with its hero',
    record([], [SWORD]),
    '{"money":{"-6":500}}',
    [
      [1001, 1],
      [SWORD, 1],
    ],
  ],
])('what %s', (_, before, after, losses) => {
  // Losses keep the order of the earlier record, so the hero precedes his sword.
  expect([...lossesBetween(before, after)]).toEqual(losses);
});
