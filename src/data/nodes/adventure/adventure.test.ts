/*
 * Checks three rules of the adventure and the dice board on small made-up tables: how saved
 * monsters fill a troop's slots, when a relation is complete, and how side roads are coloured.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { GodAdventureMonAbility } from '../../../protocol/godAdventure';
import { SglZoneAbilityBean } from '../../../protocol/zoneRecords';
import { MonopolyProtoMgr, q_monopoly } from '../../config/activities/monopolyProtoMgr';
import { q_mgroup } from '../../config/monsterTables';
import { fillSlots } from './monsterSlots';
import { isCompleteId } from './relations';

test('a slot keeps its wounds only while its monster belongs to the group', () => {
  given(q_mgroup, [{ q_id: 1, q_monGroup: '7,2;8,1' }]);
  const saved = (id: number, model: bigint) =>
    new GodAdventureMonAbility({ id, pos: id - 101, ability: new SglZoneAbilityBean({ id: model, hp: 40 }) });
  // Monster 8 is in group 1 and keeps its 40. Monster 9 isn't, so its slot gets a fresh 7 with
  // 10000.
  const slots = fillSlots('1,5,1', [saved(101, 8n), saved(102, 9n)]);
  expect(slots.map(({ monsterId, hp }) => `${monsterId}:${hp}`).join()).toBe('8:40,7:10000,7:10000,0:0,0:0');
});

test('each listed key needs a collection of its own', () => {
  // Key 5 was collected twice and 9 once, so '9,9' fails; an empty list is not complete either.
  const answers = ['5,5', '9,9', '5,7', ''].map(keys => isCompleteId([5, 9, 5], keys));
  expect(answers).toEqual([true, false, false, false]);
});

test('a side road of the dice board ends where it merges, or where it meets itself', () => {
  const cell = (q_key: number, q_next_id: number, q_branch_id = 0) => ({
    q_key,
    q_next_id,
    q_branch_id,
    q_map_id: 1,
  });
  // The road 4, 5 merges at cell 3, while 6 and 7 lead to each other. Each starting cell shares
  // its road's colour.
  given(q_monopoly, [
    cell(1, 2, 4),
    cell(2, 3),
    cell(3, 1, 6),
    cell(4, 5),
    cell(5, 3),
    cell(6, 7),
    cell(7, 6),
  ]);
  const colours = q_monopoly.values().map(one => MonopolyProtoMgr.Instance.getSideColor(one));
  expect(colours).toEqual([3, 0, 2, 3, 3, 2, 2]);
});
