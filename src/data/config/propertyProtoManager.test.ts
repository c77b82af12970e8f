/*
 * Checks how attribute lists of the form "id,value;id,value" become numbers and lines to show: a
 * god's own attributes, the list of a god's page, the sums for offices and marks, and the weight
 * of a title. Four attributes are given afresh before each test, and the tests refer to them by
 * id. A test then adds the tables that it alone needs.
 */
import { beforeEach, expect, it } from 'vitest';
import { given, givenClient } from '../../../test/given';
import { SglZoneMark } from '../../protocol/zoneRecords';
import { AchieveProtoManager, q_imprintlevel, q_office } from './achieveProtoManager';
import { q_fightpower_params } from './fightPower';
import { q_god, q_god_break, q_god_fire, q_god_fire_star, q_god_lv, q_god_star } from './godTables';
import { q_title, TitleProtoMgr } from './honourProtoManagers';
import { PropertyProtoManager } from './propertyProtoManager';
import { q_property } from './propertyTables';

beforeEach(() => {
  givenClient();
  given(q_property, [
    { q_property_id: 2, q_property_name: 'Life', q_type: 1, q_sort: 1 },
    { q_property_id: 10, q_property_name: 'Attack', q_type: 1, q_sort: 3, q_property_icon: 'atk.png' },
    { q_property_id: 12, q_property_name: 'Defence', q_type: 1, q_sort: 2 },
    { q_property_id: 122, q_property_name: 'Critical', q_type: 2, q_isPercent: 1, q_showType: 2 },
  ]);
  // Factors count in 10000ths, so 11000 makes attack 1.1 times as much. The 25 for attribute 122
  // is added instead: 500 + 25 = 525. Defence has a factor but no base, and stays 0.
  given(q_god, [{ q_id: 7, q_attrs: '2,1000;10,100;122,500', q_attr_factor: '10,11000;122,25;12,20000' }]);
  given(q_god_lv, [{ q_id: 1 }, { q_id: 50, q_attrs: '10,900;110,500' }]);
  given(q_god_break, [{ q_id: 2, q_attrs: '2,500' }]);
  given(q_god_star, [{ q_id: 5, q_attrs_factor: '10,20000' }]);
  given(q_god_fire, [{ q_id: 3, q_godfire_attrs: '10,1' }]);
  given(q_god_fire_star, [{ q_id: 1, q_godfire_lv: 3, q_star: 5, q_attrs_factor1: '10,30000' }]);
});

it.each([
  // base 100 x 1.1
  ['the plain god', [1, 0, 0, 0], { maxHp: 1000n, attack: 110, critRate: 525, defence: 0 }],
  // (100 + 900) x 2 x 1.1, then 5 % more
  ['with level, breach and stars', [50, 2, 5, 0], { maxHp: 1500n, attack: 2310, critRate: 525 }],
  // (100 + 900 + 1) x 3 x 1.1 = 3303.3, cut to 3303, then 5 % more and rounded up
  ['with divine fire in the place of stars', [50, 0, 5, 3], { maxHp: 1000n, attack: 3469 }],
  ['without a star row', [1, 0, 9, 9], { attack: 110 }],
])('works out what a god has by itself: %s', (_, [level, breach, star, fire], ability) => {
  // Only the fields that a case names are compared, so the last case checks attack alone.
  expect(PropertyProtoManager.getGodBaseAttr(7, level, breach, star, fire)).toMatchObject(ability);
});

// What hides a line is q_showType 2, not the group: Defence stays at 0, while Critical goes.
it('lists basic attributes always, and those of fights when they are more than 0', () => {
  const abilityInfo = PropertyProtoManager.getGodBaseAttr(7, 1, 0, 0, 0);
  const god = { modelId: 7, abilityInfo, abilityInfoPve: abilityInfo };
  const lines = (group: 1 | 2) =>
    PropertyProtoManager.Instance.getGodPropertys(god, group).map(line => `${line.name} ${line.value}`);
  expect([lines(1), lines(2)]).toEqual([['Life 1000', 'Defence 0', 'Attack 110'], ['Critical 525']]);
  // The god holds this same record, so the next call of lines sees the change.
  abilityInfo.critRate = 0;
  expect(lines(2)).toEqual([]);
  expect(PropertyProtoManager.getServerValue(abilityInfo, 102)).toBeUndefined();
});

it('adds up the attributes of offices and marks', () => {
  given(q_office, [{ q_id: 3, q_stage: 30, q_attrs: '10,5;2,1;10,7' }, { q_id: 1 }]);
  given(q_imprintlevel, [{ q_id: 4, q_attrs1: '122,250;10,5;10,6', q_attrs2: '10,1' }]);
  const offices = AchieveProtoManager.Instance;
  // An attribute named twice keeps both lines, and the later one carries the running total: 5,
  // then 5 + 7 = 12.
  expect(offices.getRightsByLv(3).map(right => [right.id, right.value])).toEqual([
    [10, 5],
    [2, 1],
    [10, 12],
  ]);
  expect([
    offices.minLevel,
    offices.maxLevel,
    offices.max_imprint_level,
    offices.get_q_office_by_stage(30)?.q_id,
  ]).toEqual([1, 3, 4, 3]);
  expect(offices.get_imprint_arrstr(4, 1)).toBe(
    '[color=#8cb4dc]Critical[/color] 2.5%\n[color=#8cb4dc]Attack[/color] 11',
  );
  // The place of a mark picks the column: 5 + 6 from the first and 1 from the second make 12. The
  // empty mark adds nothing.
  const marks = [1, 2].map(pos => Object.assign(new SglZoneMark(), { pos, level: 4 }));
  expect(offices.fightImprintAttributes([...marks, {}]).map(sum => [sum.id, sum.value])).toEqual([
    [10, 12],
    [122, 250],
  ]);
});

// Attack counts 100 x 20000 / 10000 = 200. Life has no weight, the empty piece between the
// semicolons is passed over, and a title without a row is worth 0.
it('counts the attributes of a title that have a weight', () => {
  given(q_title, [{ q_id: 1, q_attr: '10,100;;2,50' }]);
  given(q_fightpower_params, [{ q_id: 10, q_param: 20000 }]);
  expect([TitleProtoMgr.Instance.getTitlePower(1), TitleProtoMgr.Instance.getTitlePower(2)]).toEqual([
    200, 0,
  ]);
});
