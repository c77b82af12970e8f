/*
 * Checks the three refund previews on one god, with tables that give the sources different items
 * or amounts, so that a wrong choice of sources shows in the result.
 */
import { expect, it } from 'vitest';
import { given } from '../../../test/given';
import { givenGods } from '../../../test/givenGods';
import { MagicweaponBean } from '../../protocol/godRecords';
import { q_magic_weapon } from '../config/godLookTables';
import { q_god_break, q_god_lv, q_god_star } from '../config/godTables';
import { GodResetCounter, itemsOfRefund, type Refund } from './godResetCounter';

/**
 * One string holds the order as well as the counts.
 */
const lines = (refund: Refund) =>
  itemsOfRefund(refund)
    .map(({ itemModelId, num }) => `${itemModelId}x${num}`)
    .join(' ');

it('refunds sum their sources, by the kept level; items come in rising order, then currencies', () => {
  const magicweapon = new MagicweaponBean({ modelId: 3 });
  givenGods([
    { starCnt: 2, level: 3, breakcnt: 0, keepLvl: 2, keepBreakcnt: 1, equips: [7, 7], magicweapon },
  ]);
  given(q_magic_weapon, [{ q_id: 3, q_reset_material: '6,1' }]);
  given(q_god_star, [{ q_id: 2, q_refine: '-2,5;9,1', q_returnItem: '8,4' }]);
  given(q_god_lv, [
    { q_id: 2, q_refine: '-1,10' },
    { q_id: 3, q_refine: '-1,999' },
  ]);
  // The kept level 2 and kept breach 1 give 10 + 20 = 30; the 999 of level 3 must not appear.
  given(q_god_break, [{ q_id: 1, q_refine: '-1,20' }]);
  const counter = new GodResetCounter();
  // God 99n isn't owned and adds nothing. Currency -2 precedes -1 because the star's value is
  // added before growth.
  expect(lines(counter.countExtractResult([1n, 99n]))).toBe('6x1 7x2 9x1 -2x5 -1x30');
  expect(lines(counter.countGodBackResult(1n))).toBe('6x1 7x2 8x4 -1x30');
  expect(lines(counter.countGodResetResult(1n))).toBe('7x2 -1x30');
  expect(lines(counter.countGodResetResult(99n))).toBe('');
});
