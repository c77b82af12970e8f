import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenGods } from '../../../../test/givenGods';
import { CostType, getUpStarConds } from '../../../data/config/gods/godStarRise';
import { q_god_star } from '../../../data/config/godTables';
import { UpStarSelectGodsDialog } from './materialPickers';

test('a copy that the hero’s own slot doesn’t need is chosen before the only one of another kind', () => {
  const [ONLY_ONE, RAISED, COPY, SPARE] = [1n, 2n, 3n, 4n];
  givenGods([
    { modelId: 1, starCnt: 2 },
    { modelId: 2, starCnt: 2, level: 9 },
    { modelId: 2, starCnt: 2 },
    { modelId: 2, starCnt: 2 },
  ]);
  given(q_god_star, [{ q_id: 2, q_cost_gods: `${CostType.sameModel},2,1;${CostType.any},2,1` }]);
  const raised = { godId: RAISED, modelId: 2, starCnt: 2 };
  const choose = (chosen: [number, bigint[]][]) => {
    const answers: (readonly bigint[])[] = [];
    const args = { slot: 1, raised, cond: getUpStarConds(2)[1], chosen: new Map(chosen) };
    const { tap } = givenDialog(UpStarSelectGodsDialog, args, {
      callback: (_slot: number, ids: readonly bigint[]) => answers.push(ids),
    });
    tap('oneKey');
    tap('sure');
    return answers[0];
  };
  expect(choose([[0, [COPY]]])).toEqual([SPARE]);
  expect(choose([])).toEqual([SPARE]);
  expect(choose([[0, [COPY, SPARE]]])).toEqual([ONLY_ONE]);
});
