/*
 * Runs the managers of equipment, magic weapons, arms, fates and stories against small made-up
 * tables. `given` fills a table and `givenGods` sets up the player with his gods and bag;
 * `givenGear` joins both for the tests about equipment. Each test fills the tables it needs before
 * it asks, since the answers are derived from their rows. Expected values are written out as
 * numbers, so changing a row in a fixture means working them out again.
 */
import { expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenGods } from '../../../../test/givenGods';
import { ResourceMgr } from '../../../core/resourceMgr';
import { AffixAttribute, MagicweaponBean } from '../../../protocol/godRecords';
import { q_godemblem, q_magic_weapon } from '../godLookTables';
import { q_god } from '../godTables';
import { ItemType, q_item } from '../itemTables';
import { GodArmProtoMgr } from './godArmProtoMgr';
import { GodEquipProtoManager } from './godEquipProtoManager';
import {
  q_affix,
  q_equip_streng,
  q_godartifact,
  q_godequip,
  q_godequip_part,
  q_godequip_suit,
} from './godEquipTables';
import { GodFateProtoMgr, q_god_fetters } from './godFateProtoMgr';
import { GodStoryProtoMgr, q_godstory_desc } from './godStoryProtoMgr';

const gear = GodEquipProtoManager.Instance;

/** Swords 11 to 14, of which three make the next for 100 gold; the last needs divine fire. Helmet 21, artifact 51. */
function givenGear(bag: Record<number, number>) {
  // The bag maps item to count, and gold is in it as item -1.
  const player = givenGods([{}], bag);
  given(
    q_item,
    [11, 12, 13, 14, 21, 51].map(q_id => ({
      q_id,
      q_type: ItemType.godEquipment,
      q_kind: Math.floor(q_id / 10),
    })),
  );
  given(
    q_godequip_part,
    [1, 2, 5].map(q_id => ({ q_id })),
  );
  // 14 has no next piece, so every chain of compositions ends there.
  given(q_godequip, [
    ...[11, 12, 13].map(q_Id => ({
      q_Id,
      q_grade: q_Id,
      q_nextId: q_Id + 1,
      q_alloy_costSelf: 3,
      q_alloy_costGold: 100,
    })),
    { q_Id: 14, q_grade: 14, q_godfire_lv: 1 },
    { q_Id: 21 },
  ]);
  // At 10 experience each, three artifacts reach the 30 that the next level asks for.
  given(q_godartifact, [{ q_Id: 51, q_nextId: 52, q_upExp: 30, q_toExp: 10, q_troopAttr: '2|122,250' }]);
  return player;
}

// In the third row nothing beats the worn 12: 11 is lower, another 12 is equal, and 14 needs
// divine fire, which is 0 here.
it.each([
  [[51], {}, -1],
  [[], { 51: 1 }, -1],
  [[12], { 11: 1, 12: 1, 14: 1 }, 0],
  [[12], { 13: 1, 21: 1 }, 1],
  [[12], { 21: 1 }, 2],
])('wearing %o with %o in the bag, the one-key button finds %i', (worn, bag, state) => {
  givenGear(bag);
  expect(gear.hasGodEquipCanWearOrReplace(worn, 0)).toBe(state);
});

// Twelve of 11 make four of 12 for 400, and three of those make one 13 for 100: one 12 and one 13
// are left, for 500. With nine of 11 and a 12 in the bag, the three new ones are used up again, so
// 12 isn't listed.
it.each([
  ['goes on with what the bag holds', { 11: 3, 12: 2, [-1]: 1000 }, [[13, 1]], 200, -1],
  [
    'lists what is left of each step',
    { 11: 12, [-1]: 1000 },
    [
      [12, 1],
      [13, 1],
    ],
    500,
    -1,
  ],
  ['lists only what there is more of than before', { 11: 9, 12: 1, [-1]: 1000 }, [[13, 1]], 400, -1],
  ['makes as many as the gold allows', { 11: 12, [-1]: 250 }, [[12, 2]], 200, -1],
  ['stops where the gold ends', { 11: 9, [-1]: 350 }, [[12, 3]], 300, -1],
  ['pays for one chain after the other', { 11: 3, 13: 3, [-1]: 199 }, [[12, 1]], 100, -1],
  ['tells of missing gold', { 11: 3, 13: 3, [-1]: 99 }, [], 100, 0],
  ['tells of missing pieces', { 11: 2, 14: 9, [-1]: 1000 }, [], 0, 1],
])('composing all of a part %s', (_, bag, made, costGold, cannotState) => {
  // In the case of two chains, 199 gold pays 100 for the first, and the 99 left are too few for
  // the second. That its price went unpaid doesn't show, because something could be made.
  givenGear(bag);
  const plan = gear.getOneKeyComposeGodEquips(1);
  expect({ ...plan, arr: plan.arr.map(item => [item.itemModelId, item.num]) }).toEqual({
    arr: made,
    costGold,
    cannotState,
  });
});

// When not even the first level can be paid, the count stays at the five wanted, so that the whole
// price is shown.
it.each([
  ['three are paid', 0, { [-1]: 1000, 60: 3 }, true, 3],
  ['none is paid', 0, {}, false, 5],
  ['a star is missing further on', 3, { [-1]: 1000, 60: 9 }, true, 2],
  ['the model never gets the stars', 5, { [-1]: 1000, 60: 9 }, true, 2],
])('five strengthenings where %s', (_, level, bag, enough, count) => {
  givenGear(bag);
  // Levels 1 to 5 need no star, 6 and 7 need two, 8 needs four. From level 3 the plan stops before
  // 6. From level 5 the star is already missing for the first step, so that limit is ignored and
  // only what the model can ever reach stops it, before 8.
  const stars = [0, 0, 0, 0, 0, 2, 2, 4];
  given(
    q_equip_streng,
    stars.map((q_god_star, i) => ({ q_id: i + 1, q_god_star, q_cost: '-1,10;60,1' })),
  );
  // Each level costs 10 gold and one of item 60, summed into one line per item.
  const costs = [
    { id: -1, num: 10 * count },
    { id: 60, num: count },
  ];
  expect(gear.getStengthCostByCount(1, level, 5, 1n)).toEqual({ enough, count, costs });
});

it('a locked magic weapon keeps its values only where the next affix says so', () => {
  givenGear({});
  given(q_magic_weapon, [{ q_id: 1, q_nextId: 2 }]);
  given(q_affix, [
    { q_id: 1, q_nextId: 2 },
    { q_id: 2, q_nextId: 3, q_random_attr: 1, q_levelUp_affix: '10,5;2,7;' },
    { q_id: 3, q_affix_range: '12,9' },
  ]);
  const attrs = [new AffixAttribute({ type: 10, value: 20 })];
  // Affix 1 leads to 2, which has `q_random_attr` set: attribute 10 goes from 20 to 25, and 2
  // starts at 7. Affix 2 leads to 3, whose own range replaces the old values. Affix 3 leads
  // nowhere and has no preview.
  const previews = [1, 2, 3].map(affixId =>
    gear
      .getLockMagicWeapon(new MagicweaponBean({ modelId: 1, affixId, attrs }))
      ?.notSaveAttrs.map(({ type, value }) => [type, value]),
  );
  expect(previews).toEqual([
    [
      [10, 25],
      [2, 7],
    ],
    [[12, 9]],
    undefined,
  ]);
  // The preview must not write into the weapon's own attributes: 20 stays 20 although 25 was
  // shown.
  expect(attrs[0].value).toBe(20);
});

it('artifacts and suits say what they bring', () => {
  const { own } = givenGear({ 51: 2 });
  given(q_godequip_suit, [
    { q_suitId: 1, q_suitAttr2: '2,500', q_suitAttr3: '10,40;2,1', q_suitAttr4: '122,250' },
  ]);
  // The second bonus names two attributes, but only Attack is expected.
  expect(gear.getGodEquipSuitAttrBySuitId(1)).toEqual([
    ['Life', '500'],
    ['Attack', '40'],
    ['Critical', '2.5%'],
  ]);
  // For the matching element the colour ends after the name; for another it closes after the
  // value.
  expect(gear.getArtifactGodTroopAttr(51, 2)?.attr[0]).toMatch(/Critical<\/font>\s2\.5%$/);
  expect(gear.getArtifactGodTroopAttr(51, 1)?.attr[0]).toMatch(/Critical 2\.5%<\/font>$/);
  // Two artifacts give 20 of the 30 needed, a third makes it enough.
  expect(gear.artifactCanUpLevel(51)).toBe(false);
  own({ 51: 3 });
  expect(gear.artifactCanUpLevel(51)).toBe(true);
  // One of those in the bag is no food for itself.
  expect(gear.artifactCanUpLevel(51, false)).toBe(false);
});

it('arms ask for fire and stars, and special ones for a skill of their own', () => {
  const arms = GodArmProtoMgr.Instance;
  given(q_godemblem, [
    { q_Id: 1, q_type: 4, q_onlyskill: 7, q_god_quality: 12 },
    { q_Id: 2, q_type: 4, q_onlyskill: 7, q_related_emblem: 1, q_god_fire_lv: 2, q_god_quality: 12 },
    { q_Id: 3, q_type: 4, q_onlyskill: 8, q_related_emblem: 1, q_enchant_lv: 4 },
  ]);
  // Arm, star, divine fire. Arm 1 asks for no fire, so its 12 stars don't matter either.
  const wearers = [
    [2, 12, 1],
    [2, 12, 2],
    [2, 11, 2],
    [1, 1, 0],
  ];
  expect(wearers.map(([arm, star, fire]) => arms.isGodFireWearArm(arm, star, fire))).toEqual([
    false,
    true,
    false,
    true,
  ]);
  // Arm 2 shares skill 7 with the worn arm 1, arm 3 has skill 8.
  expect([2, 3].map(arm => arms.hasSameSpcArm(arm, [{ modelId: 1 }]))).toEqual([true, false]);
  expect([arms.getGodarmEnchants(1), arms.getEnchantBgQualityIdx(3)]).toEqual([[2, 3], 2]);
});

it('groups of fates stand where their first row says', () => {
  // Group 7 takes its place from row 1, with `q_sort` 2, and so comes after 8. Going by row 2,
  // which is first by `q_sort2`, would put it in front.
  given(q_god_fetters, [
    { q_id: 1, q_fetters_group: 7, q_sort: 2, q_sort2: 2 },
    { q_id: 2, q_fetters_group: 7, q_sort: 0, q_sort2: 1 },
    { q_id: 3, q_fetters_group: 8, q_sort: 1 },
  ]);
  const { groupIds, fatesDic } = GodFateProtoMgr.Instance;
  expect([groupIds, fatesDic.get(7)?.map(fate => fate.q_id)]).toEqual([
    [8, 7],
    [2, 1],
  ]);
});

it('stories are loaded at the first question, and again after a failure', () => {
  const { tips } = givenGods([]);
  given(q_god, [{ q_id: 1, q_strategy_des: 5 }]);
  // The first load fails; later ones fill the table before reporting success, as the story is read
  // from it then.
  const load = vi
    .spyOn(ResourceMgr.Instance, 'loadDataSheet')
    .mockImplementationOnce((_name, _owner, _done, failed) => failed())
    .mockImplementation((_name, _owner, done) => {
      given(q_godstory_desc, [{ q_id: 5, q_describe: 'Once' }]);
      done();
    });
  const stories: string[] = [];
  for (const model of [1, 1, 1, 99])
    GodStoryProtoMgr.Instance.getGodStory(model, story => stories.push(story));
  // The first question ends in a tip, the second loads again, the third finds the table loaded.
  // Model 99 has no god and gets no story, nor does it cause a third load.
  expect([tips, stories, load.mock.calls.length]).toEqual([['failed to load!'], ['Once', 'Once'], 2]);
});
