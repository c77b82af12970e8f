/*
 * Puts a hero into a troop, gives him two copies, and expects `findRecipes` to offer nothing, with
 * the price at hand and without it.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../../test/given';
import { givenGods } from '../../../../../test/givenGods';
import { CostType } from '../../../../data/config/gods/godStarRise';
import { q_god, q_god_star } from '../../../../data/config/godTables';
import { TroopIndex } from '../../../../data/troops/troopIndex';
import { ResEditGodTroopMsg } from '../../../../protocol/troops';
import { findRecipes } from './recipes';

test('a copy stays for the star of a hero who fights, whether its price is there yet or not', () => {
  const [fighter, copy] = [{ starCnt: 3, level: 9 }, { starCnt: 3 }];
  const others = Array.from({ length: 4 }, () => ({ modelId: 2, starCnt: 4, level: 9 }));
  const { own, tell } = givenGods([fighter, ...others, copy, copy]);
  tell(new ResEditGodTroopMsg({ index: TroopIndex.hook, godIds: [1n] }));
  given(
    q_god,
    [1, 2].map(q_id => ({ q_id, q_display: 1, q_initStar: 3, q_star_max: 4 })),
  );
  // The star takes one copy, so the two copies could make a recipe between them. With one kept for
  // the fighter, the other finds no material.
  given(q_god_star, [{ q_id: 3, q_cost_gods: `${CostType.sameModel},3,1`, q_cost: '-1,50' }]);
  for (const gold of [50, 0]) {
    own({ [-1]: gold });
    expect(findRecipes()).toEqual([]);
  }
});
