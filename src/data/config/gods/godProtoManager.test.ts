/*
 * Checks the gods' rules through the shared manager object. Each test first lays out gods and a
 * bag with givenGods, then sets the table rows it needs, and compares whole results. Several rules
 * are passed to map unbound, so they must work without a receiver.
 */
import { expect, it } from 'vitest';
import { given } from '../../../../test/given';
import { BREACH_STONE, givenGods } from '../../../../test/givenGods';
import { GodSlotBean } from '../../../protocol/godRecords';
import { q_god, q_god_break, q_god_lv, q_god_star } from '../godTables';
import { q_skill } from '../skillTables';
import { q_equip_streng } from './godEquipTables';
import { q_god_channel, q_god_rdebris } from './godGrowthTables';
import { GodProtoManager } from './godProtoManager';

const protos = GodProtoManager.Instance;

// Positions count from 1 and the index from 0, so "3" gives 2. With two or more positions the
// second is shown: "3,5,6" gives 5 - 1 = 4.
it.each([
  ['3', 2],
  ['3,5', 4],
  ['3,5,6', 4],
])('a breach that unlocks "%s" shows the skill at index %i', (q_skillunlock, index) => {
  givenGods([]);
  given(q_god_break, [{ q_id: 1, q_skillunlock }]);
  given(
    q_skill,
    [13, 15].map(q_id => ({ q_id, q_name: `Skill ${q_id}` })),
  );
  expect(protos.getBreachUnlockSkillInfo(1, 1)).toEqual([
    `Skill ${11 + index}`,
    expect.any(String),
    index,
    11 + index,
  ]);
});

it('breaches unlock skills, and stars raise them', () => {
  givenGods([]);
  given(q_god_break, [{ q_id: 0 }, { q_id: 1, q_skillunlock: '3' }, { q_id: 2, q_skillunlock: '4,5' }]);
  given(q_god_star, [
    { q_id: 1, q_skill_lv: '1,0' },
    { q_id: 2, q_skill_lv: '1,2' },
    { q_id: 3, q_skill_lv: '1,2,3' },
  ]);
  // At star 1 the 0 closes position 2, while position 3 has no entry and falls back to level 1.
  // Positions 4 and 5 wait for breach 2.
  expect(protos.getGodSkills(1, 1, 1).map(({ mid }) => mid)).toEqual([11, 13]);
  expect(protos.getGodSkills(1, 1, 2).map(({ mid, level }) => [mid, level])).toEqual([
    [11, 1],
    [12, 2],
    [13, 1],
  ]);
  expect([1, 2].map(breach => protos.isActGodSkill(1, 14, breach))).toEqual([false, true]);
  // From star 2 to 3 only position 3 changes, from the fallback 1 to 3.
  expect(protos.getUpStarSkillUpLvl(1, 2)).toEqual([[3, 1, 3]]);
  // Position 2 reaches level 2 at star 2, and no star brings it to 3.
  expect([2, 3].map(level => protos.getGodStarLvlBySkillPos(2, level))).toEqual([2, -1]);
});

it('a material slot tells where its gods are found', () => {
  givenGods([]);
  given(q_god, [
    { q_id: 1, q_troopId: 2, q_channel: 'own', q_specified_god: '4,2' },
    { q_id: 2, q_channel: 'named' },
  ]);
  given(
    q_god_channel,
    ['a', 'b', 'c'].map((q_channel, i) => ({ q_id: i, q_troopId: i + 1, q_star: 5, q_channel })),
  );
  // The first number picks the kind of source and the second the stars. Kind 3 finds "b" by the
  // god's element 2, kind 4 joins all rows of that star; no row has 6 stars, and 9 is no known
  // kind.
  const channels = [
    [1, 5],
    [2, 5],
    [3, 5],
    [4, 5],
    [4, 6],
    [9, 5],
  ].map(cond => protos.getGodChennel(1, cond, 4));
  expect(channels).toEqual(['own', 'named', 'b', 'a+b+c', undefined, undefined]);
});

// The first bag is exactly enough, and each of the others lacks one unit of a single item, so
// every price is tested at its limit.
it.each([
  [{ [-1]: 2000, [-12]: 150, [BREACH_STONE]: 5 }, true],
  [{ [-1]: 1999, [-12]: 150, [BREACH_STONE]: 5 }, false],
  [{ [-1]: 2000, [-12]: 149, [BREACH_STONE]: 5 }, false],
  [{ [-1]: 2000, [-12]: 150, [BREACH_STONE]: 4 }, false],
])('fifteen levels and a breach are paid from %o: %s', (bag, isPaid) => {
  const { gods } = givenGods(
    [
      { starCnt: 2, level: 5 },
      { starCnt: 2, level: 20, breakcnt: 1 },
    ],
    bag,
  );
  // The second god already stands at its cap of 20 with its breach done, so it owes nothing
  // whatever the bag holds.
  expect(gods.map(protos.canUpToMaxLvByCost)).toEqual([isPaid, true]);
});

it('universal pieces list their gods by element', () => {
  const { data } = givenGods([{ modelId: 7 }, { modelId: 9 }]);
  given(q_god, [
    { q_id: 7, q_troopId: 3, q_isRdebris: 1 },
    { q_id: 8, q_troopId: 1, q_isRdebris: 1 },
    { q_id: 9, q_troopId: 2 },
  ]);
  given(q_god_rdebris, [
    { q_id: 1, q_compondType: 2, q_compondGodIds: '7,9' },
    { q_id: 2, q_compondType: 1 },
    { q_id: 3, q_compondType: 1, q_isOwn: 1 },
    { q_id: 4, q_compondType: 3 },
  ]);
  // The named list takes 9 although it lacks q_isRdebris, since only type 1 checks conditions.
  // Elements 2 and 3 put 9 before 7, and 1 and 3 put 8 before 7; an unknown type offers nothing.
  expect(q_god_rdebris.values().map(protos.getRdebrisCanComposeGods)).toEqual([[9, 7], [8, 7], [7], []]);
  expect(data.GodData.hasGodModelIds).toEqual([7, 9]);
});

it('divine fire is for gods that have all, judged by their own level', () => {
  const full = { starCnt: 3, level: 30, breakcnt: 2 };
  const { gods } = givenGods([
    full,
    { ...full, level: 5, breakcnt: 0, keepLvl: 30, keepBreakcnt: 2 },
    { ...full, keepLvl: 29, keepBreakcnt: 2 },
    { ...full, pantheonLv: 1 },
    { ...full, starCnt: 2 },
    { ...full, reincarnateLv: 1 },
    { ...full, modelId: 99 },
  ]);
  // The second god passes by its kept level 30 despite showing 5. The third fails by its kept 29,
  // and the fourth because 30 less the pantheon's 1 is 29.
  expect(gods.map(protos.canFireGod)).toEqual([true, true, false, false, false, false, false]);
});

it('a reset gives back levels, breaches, equipment and strengthening, one line for each item', () => {
  const slots = [1, 2].map(slotId => new GodSlotBean({ slotId, level: 1 }));
  const { gods } = givenGods([{ level: 30, breakcnt: 2, keepLvl: 5, keepBreakcnt: 1, equips: [50], slots }]);
  given(q_god_lv, [{ q_id: 5, q_refine: '-1,400' }, { q_id: 30 }]);
  given(q_god_break, [{ q_id: 1, q_refine: '-1,500;60,5' }]);
  given(q_equip_streng, [{ q_id: 1, q_reset_material: '60,1' }]);
  // The kept level 5 and breach 1 count, not 30 and 2: 400 + 500 = 900 of item -1, and 5 + 1 + 1 =
  // 7 of item 60 with the two slots. Item -1 is added first yet listed last, so the order isn't
  // that of adding.
  expect(protos.getGodResetItemList(gods[0]).map(item => [item.itemModelId, item.num])).toEqual([
    [50, 1],
    [60, 7],
    [-1, 900],
  ]);
});
