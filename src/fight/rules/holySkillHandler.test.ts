/*
 * Checks that a running cast is cut off from later writes into the shared skill and buff rows, by
 * refilling them between the cast and its delayed step.
 */
import { expect, it } from 'vitest';
import { given } from '../../../test/given';
import { givenStillFight, lost } from '../../../test/givenStillFight';
import { q_buffs_t, q_holy_skill_t, q_skills } from '../../data/config/skillTables';
import { skillOfHallow } from '../base/fightHallows';
import { FightSkillUtil } from './control/fightSkillUtil';

const SKILL = 991;
const BURNING = 600;

it('what a hallow has begun keeps its values when the same one of another level is cast', () => {
  const { a, x, pass } = givenStillFight([{ q_id: BURNING, q_main_effect: 101, q_loopTime: 1 }]);
  // Two steps, at delay 0 and 300, so that one is still waiting when the rows change.
  const q_doScript = [0, 300]
    .map(delay => `{delay:${delay},collectAllTarget,useBuffToList:${BURNING},doStatusWithTarget:101}`)
    .join(';');
  given(q_skills, [{ q_id: SKILL, q_main_effect: 901, q_effectFormula: 1, q_conditionP: 10000, q_doScript }]);
  given(q_holy_skill_t, [{ q_id: SKILL, q_fixed_index: 1, q_buff_template_ids: String(BURNING) }]);
  given(q_buffs_t, [{ q_id: BURNING, q_Tvalue_index: -1, q_fixed_index: 2 }]);
  const filled = (q_skill_p1: string) => skillOfHallow({ q_skill_template_id: SKILL, q_skill_p1 })!;

  FightSkillUtil.castWithAdditions(filled('1000|10'), a);
  // Overwrites the same rows before time passes. Had these values reached the cast, the loss would
  // hold a 2 or a 5000 instead of adding up to 2030.
  filled('2|5000');
  pass(1500);
  expect(lost(x)).toEqual([2 * 1000 + 3 * 10]);
});
