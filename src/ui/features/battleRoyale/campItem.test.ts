/*
 * Checks that a badge drawn again for another kind of camp shows neither the buff nor the icon of
 * the one before.
 */
import { expect, it } from 'vitest';
import { given, givenClient } from '../../../../test/given';
import { PointType } from '../../../data/config/battleRoyale/rules';
import { q_battleroyale_buff_enemies } from '../../../data/config/battleRoyale/tables';
import { setCampItem } from './campItem';
import { anchoredView } from './map/views';

it('leaves nothing of the last row where the table doesn’t know the camp', () => {
  givenClient();
  given(q_battleroyale_buff_enemies, [{ q_id: 1, q_enemies_building: 'fort' }]);
  const badge = anchoredView('CampItem');
  // One badge takes all three draws in turn, as a fresh one for each would have nothing left over
  // to find.
  const shown = [
    [PointType.rogue, 1],
    [PointType.castle, 0],
    [PointType.rogue, 2],
  ].map(([type, id]) => {
    setCampItem(badge, type, '', id, 0, id);
    return [badge.m_buff.visible, !!badge.m_campIcon.url];
  });
  expect(shown).toEqual([
    [true, false],
    [false, true],
    [false, false],
  ]);
});
