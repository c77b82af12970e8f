/*
 * Checks the skill collectors and D3Const.getAniTime on a few linked rows. Model 7 has two
 * actions, whose events lead on to effects, an attack, a bullet, a totem and a caution box. The
 * rows must be in loadedTables before a test asks for them. Model 8 has no rows and shows what
 * comes back for missing data.
 */
import { expect, test } from 'vitest';
import { loadedTables } from '../../framework/loadedTables';
import { D3Const } from '../core/d3Const';
import { D3Util } from '../core/d3Util';

const tables = {
  q_godskill: { 7: { q_animation_shaft: '105,2;100,1' } },
  q_skill_anievent: {
    1: { q_effect_event: '11,0.2;0,1', q_atk_event: '' },
    2: { q_effect_event: '', q_atk_event: '21,0.5', q_cautionbox: '61,0;62,0', q_unpause: '1,0.8' },
  },
  q_skill_effectevent: {
    11: { q_effect: 'A', q_skinEffect: '3,B;4,C' },
    12: { q_effect: 'bullet' },
    13: { q_effect: 'injure' },
    14: { q_effect: 'rise' },
    15: { q_effect: 'fall' },
  },
  q_skill_atkevent: { 21: { q_targetInjureEffectEvent: 13, q_shootBulletID: 31, q_randomTotemID: '41' } },
  q_skill_bullet: { 31: { q_effectID: 12 } },
  q_skill_totemevent: { 41: { q_effectID: 14, q_endEffectID: 15 } },
  q_skill_cautionboxevent: { 62: { q_boxType: 3 } },
  q_ani_time: { 7: { q_atk1: 900, q_sp3_interval: 50 } },
};
for (const [name, rows] of Object.entries(tables)) loadedTables.set(name, rows);

// Action 105 stands first in the shaft, yet 'A' of action 100 leads the list. 'injure' is left out
// because filterPush drops the hit spark.
test('the effects of all skills of a model, by skin', () => {
  expect(D3Util.collectAllSkillName(7, 0)).toEqual(['A', 'bullet', 'rise', 'fall']);
  expect(D3Util.collectAllSkillName(7, 4)).toEqual(['C']);
  expect(D3Util.collectAllSkillName(7, -1).slice(0, 3)).toEqual(['A', 'B', 'C']);
  expect(D3Util.collectAllSkillName(8, 0)).toEqual([]);
});

// Box 61 has no row and is dropped, so only 62 is left. The pause '1,0.8' gives 1000 * 0.8 = 800.
test('what one action brings', () => {
  expect(D3Util.collectCautionEvent(7, 105)).toMatchObject([{ q_boxType: 3 }]);
  expect(D3Util.collectAtkEvent(7, 105)).toHaveLength(1);
  expect([105, 100, 999].map(action => D3Util.collectUnpauseEvent(7, action))).toEqual([800, -1, -1]);
  expect(D3Util.collectUnpauseEvent(8, 105)).toBe(-1);
});

test('how long actions take', () => {
  const { ANI_TIME_ATK1, ANI_TIME_MAX } = D3Const;
  expect([ANI_TIME_ATK1, ANI_TIME_MAX, 28].map(kind => D3Const.getAniTime(7, kind))).toEqual([
    900,
    50,
    undefined,
  ]);
  expect(D3Const.getAniTime(8, ANI_TIME_MAX)).toBe(500);
});
