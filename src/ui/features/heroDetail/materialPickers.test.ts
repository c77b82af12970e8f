/*
 * Checks in which order the fill button of the material dialog uses up heroes when a slot takes
 * anybody. Each test gives a set of heroes, sends some of them to a troop where needed, and
 * compares the ids that the dialog answers with. The expected ids count the heroes given to
 * givenGods from 1, in their order, so a hero added in between shifts those after him.
 */
import { expect, test } from 'vitest';
import { given } from '../../../../test/given';
import { givenDialog } from '../../../../test/givenDialog';
import { givenGods } from '../../../../test/givenGods';
import { CostType, getUpStarConds } from '../../../data/config/gods/godStarRise';
import { q_god_star } from '../../../data/config/godTables';
import { TroopIndex } from '../../../data/troops/troopIndex';
import { ResEditGodTroopMsg } from '../../../protocol/troops';
import { UpStarSelectGodsDialog } from './materialPickers';

/** Whom the dialog chooses by itself for the slot that takes anybody, beside one that takes a copy of the hero. */
function chooses(
  count: number,
  raised: bigint,
  chosen: [number, bigint[]][] = [],
  furtherSlots = '',
  star = 2,
): readonly bigint[] {
  const slots = `${CostType.sameModel},${star},1;${CostType.any},${star},${count}${furtherSlots}`;
  // Every hero at this star is asked for the same slots, so somebody who fights wants one copy of
  // his own kind too.
  given(q_god_star, [{ q_id: star, q_cost_gods: slots }]);
  const answers: (readonly bigint[])[] = [];
  const hero = { godId: raised, modelId: 2, starCnt: star };
  const args = { slot: 1, raised: hero, cond: getUpStarConds(star)[1], chosen: new Map(chosen) };
  const { tap } = givenDialog(UpStarSelectGodsDialog, args, {
    callback: (_slot: number, ids: readonly bigint[]) => answers.push(ids),
  });
  tap('oneKey');
  tap('sure');
  return answers[0];
}

test('a copy that the hero’s own slot doesn’t need is chosen before the only one of another kind', () => {
  const [ONLY_ONE, RAISED, COPY, SPARE] = [1n, 2n, 3n, 4n];
  givenGods([
    { modelId: 1, starCnt: 2 },
    { modelId: 2, starCnt: 2, level: 9 },
    { modelId: 2, starCnt: 2 },
    { modelId: 2, starCnt: 2 },
  ]);
  expect(chooses(1, RAISED, [[0, [COPY]]])).toEqual([SPARE]);
  // Slot 0 is empty here, so one of the two copies is held back for it and the other is left for
  // this slot.
  expect(chooses(1, RAISED)).toEqual([SPARE]);
  expect(chooses(1, RAISED, [[0, [COPY, SPARE]]])).toEqual([ONLY_ONE]);
});

test('copies for the next star of somebody who fights are chosen last, but for those of the hero himself', () => {
  const [FIGHTER, RAISED, COPY, ONLY_ONE, OWN_COPY] = [1n, 2n, 3n, 4n, 5n];
  const { tell } = givenGods([1, 2, 1, 3, 2].map(modelId => ({ modelId, starCnt: 2 })));
  tell(new ResEditGodTroopMsg({ index: TroopIndex.hook, godIds: [FIGHTER] }));
  expect(chooses(1, RAISED)).toEqual([ONLY_ONE]);
  expect(chooses(2, RAISED)).toEqual([ONLY_ONE, COPY]);
  expect(chooses(3, RAISED)).toEqual([ONLY_ONE, COPY, OWN_COPY]);
});

test('a copy for somebody who fights is chosen before the last of a kind who is missed', () => {
  const [FIGHTER, RAISED, COPY] = [1n, 2n, 3n];
  const { tell } = givenGods([1, 2, 1, 3].map(modelId => ({ modelId, starCnt: 4 })));
  tell(new ResEditGodTroopMsg({ index: TroopIndex.hook, godIds: [FIGHTER] }));
  expect(chooses(1, RAISED, [], '', 4)).toEqual([COPY]);
});

test('two who fight and wait for a copy of the same kind keep one each', () => {
  const [FIGHTER, TWIN, RAISED, ONLY_ONE] = [1n, 2n, 3n, 6n];
  const { tell } = givenGods([1, 1, 2, 1, 1, 3].map(modelId => ({ modelId, starCnt: 2 })));
  tell(new ResEditGodTroopMsg({ index: TroopIndex.hook, godIds: [FIGHTER, TWIN] }));
  // The first fighter reserves one of 4 and 5, and the second looks only among the rest, so just 6
  // is unreserved.
  expect(chooses(1, RAISED)).toEqual([ONLY_ONE]);
});

test('a copy that two of the hero’s own slots could take is chosen when nobody else is left', () => {
  const [RAISED, COPY] = [1n, 2n];
  givenGods([2, 2].map(modelId => ({ modelId, starCnt: 2 })));
  // Slots 0 and 2 both want the copy, yet he is reserved once and picked once, so the answer holds
  // one id though two are asked for.
  expect(chooses(2, RAISED, [], `;${CostType.sameModel},2,1`)).toEqual([COPY]);
});
