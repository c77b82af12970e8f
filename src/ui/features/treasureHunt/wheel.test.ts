/*
 * Checks that a second draw on the same wheel hides a cell which the first one filled.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenStage } from '../../../../test/givenStage';
import { q_treasurehunt } from '../../../data/config/holyLand/treasureHuntProtoMgr';
import { createView } from '../../../platform/kit/build';
import { Loader } from '../../../platform/kit/loader';
import { RewardConfig } from '../../../protocol/treasureHunt';
import { PageTanBao } from '../../packages/PageTanBao';
import { Wheel } from './wheel';

test('a reward that no row describes leaves its cell empty, whatever the other wheel has shown there', () => {
  givenStage();
  given(q_treasurehunt, [{ q_id: 1, q_location: 1, q_itemList: '1,7,5' }]);
  const disc = createView(PageTanBao, 'Disc');
  const wheel = new Wheel(disc, new Loader());
  // Reward 1 has a row with location 1, so it fills cell 0; reward 2 has no row, so that same cell
  // must be hidden again.
  const shown = [1, 2].map(qid => {
    wheel.showCells([new RewardConfig({ qid, index: 0 })], false);
    return disc.m_icon0.visible;
  });
  expect(shown).toEqual([true, false]);
});
