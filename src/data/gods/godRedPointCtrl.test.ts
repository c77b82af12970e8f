/*
 * Checks when the red points around gods light up and go out. Each test builds a player with
 * `givenVeteran`, fills the config tables that the rule reads, and then changes the bag, a level
 * or the server's word to see the point follow. Some rules are asked directly for a god's id;
 * others are read from `RPData` by the number of their point, after something has refreshed it.
 */
import { expect, it, vi } from 'vitest';
import { given } from '../../../test/given';
import { BREACH_STONE, givenGods } from '../../../test/givenGods';
import { GodArmBean, type GodPictorialInfo } from '../../protocol/godRecords';
import { ResReincarnateUpdateSglPassMsg } from '../../protocol/gods';
import { ResGoldChangeMsg } from '../../protocol/player';
import { q_globalcfg } from '../config/globalProto';
import { q_godemblem } from '../config/godLookTables';
import { q_godemblem_open } from '../config/gods/godArmProtoMgr';
import { q_equip_streng } from '../config/gods/godEquipTables';
import { q_god, q_god_fire, q_god_star } from '../config/godTables';
import { ItemType, q_item } from '../config/itemTables';
import { GodRedPointCtrl } from './godRedPointCtrl';

const ARTIFACTS = 1607;
const points = GodRedPointCtrl.Instance;
const rich = { [-1]: 9000, [-12]: 900 };

/** Every function is open, and every introduction has been read. */
function givenVeteran(gods: Partial<GodPictorialInfo>[], bag: Record<number, number> = {}) {
  const player = givenGods(gods, bag);
  vi.spyOn(player.data.FuncOpenData, 'funcHasOpen').mockReturnValue(true);
  // Only model 1 counts as read, so a test that wants an unread introduction takes a god of model
  // 2.
  player.data.GodData.openedGodModelIds = [1];
  // Rules are called without their object, so a method of `points` handed over here must work
  // without `this`. The answers stand in the order of the gods.
  const each = (rule: (godId: bigint) => boolean) => player.gods.map(god => rule(god.godId));
  return { ...player, each };
}

it('growth is red for a level and for a due breach that the player can pay', () => {
  const { each, own } = givenVeteran([{}, { level: 10, starCnt: 2 }, { level: 10 }, { keepLvl: 1 }]);
  const shown = (bag: Record<number, number>) => {
    own(bag);
    return each(points.getGodGrowUpTagRedPoint);
  };
  // Five stones just pay the second god's breach and four don't, while the first god's level needs
  // none. The third god, at the same level but without star 2, stays dark either way.
  expect(shown({ ...rich, [BREACH_STONE]: 5 })).toEqual([true, true, false, false]);
  expect(shown({ ...rich, [BREACH_STONE]: 4 })).toEqual([true, false, false, false]);
  expect(shown({})).toEqual([false, false, false, false]);
  // An id that no god of the player has must give false, not throw.
  expect(points.getGodGrowUpTagRedPoint(77n)).toBe(false);
});

it('the way to the gods is red as soon as gold comes for a breach, and no longer than it lasts', () => {
  const { data, tell, pass } = givenVeteran([{ level: 10, starCnt: 2 }], { [BREACH_STONE]: 5 });
  const shownWith = (gold: number) => {
    tell(new ResGoldChangeMsg({ gold }));
    pass(200);
    return data.RPData.hasRP(132);
  };
  // The steps share one player: 500 is just enough, 499 is one short, and the second 500 shows
  // that a point gone dark lights again.
  expect([500, 499, 500].map(shownWith)).toEqual([true, false, true]);
});

it('a god of the pantheon shows in the collection only, and the server may light the main page', () => {
  const { data } = givenVeteran([{ keepLvl: 1, modelId: 2 }]);
  const shown = () => {
    points.setMainGodRedPoint();
    return [136, 132].map(point => data.RPData.hasRP(point));
  };
  expect(shown()).toEqual([true, false]);
  data.GodData.openedGodModelIds?.push(2);
  // With model 2 now read, the collection's point has no reason left, and point 292 alone must
  // light the main page.
  data.RPData.clientSetRP(292, 1);
  expect(shown()).toEqual([false, true]);
});

it('the next star needs its gods and both prices, and a star without conditions is never red', () => {
  const { each, own } = givenVeteran([{}, {}, { starCnt: 2 }], { [-1]: 50, 60: 1 });
  given(q_god_star, [{ q_id: 1, q_cost_gods: '1,1,1', q_cost: '-1,50', q_cost2: '60,1' }, { q_id: 2 }]);
  expect(each(points.getGodUpStarTagRedPoint)).toEqual([true, true, false]);
  // The new bag replaces the old one, so item 60 is gone and the second price can't be paid.
  own({ [-1]: 50 });
  expect(points.getGodUpStarTagRedPoint(1n)).toBe(false);
});

it('an artifact is red where none is worn, or a better one waits', () => {
  const { data, each } = givenVeteran([{}, { equips: [51] }, { equips: [52] }, { equips: [53] }], { 52: 1 });
  // Quality counts before stars: the spare 52 beats 51 by a star at equal quality, but not 53,
  // whose quality 4 wins even with no star. Another 52 is no gain for the god who wears one.
  const ranks = [
    [3, 1],
    [3, 2],
    [4, 0],
  ];
  given(
    q_item,
    ranks.map(([q_quality, q_star], i) => ({
      q_id: 51 + i,
      q_type: ItemType.godEquipment,
      q_kind: 5,
      q_quality,
      q_star,
    })),
  );
  expect(each(points.getArtifactRp)).toEqual([true, true, false, false]);
  // Closes this one function and leaves the others open, so the whole tab must go dark although
  // better artifacts still wait.
  vi.mocked(data.FuncOpenData.funcHasOpen).mockImplementation(id => id !== ARTIFACTS);
  expect(each(points.getGodEquipTagRedPoint), 'while none can be worn').toEqual([false, false, false, false]);
});

it('an awakening is red when the player, or the world, is far enough for it', () => {
  const { data, each } = givenVeteran([{ starCnt: 10 }, {}]);
  given(q_god, [{ q_id: 1, q_star_max: 15 }]);
  // The levels needed stand in the row of the star to be reached, 11, but the gods it costs in the
  // row of the present star, 10.
  given(q_god_star, [
    { q_id: 10, q_cost_gods: '1,1,1' },
    { q_id: 11, q_needlv: 60, q_needworldlv: 60 },
  ]);
  expect(each(points.getGodUpStarTagRedPoint)).toEqual([false, false]);
  // Raises the player's level alone; the world's is left as it was, since either one is enough.
  data.CharactorAllInfo.level = 60;
  expect(each(points.getGodUpStarTagRedPoint)).toEqual([true, false]);
});

it('a slot that was never strengthened is priced as one of level 1', () => {
  const { own } = givenVeteran([{}], { 60: 1 });
  given(
    q_equip_streng,
    [1, 2].map(q_id => ({ q_id, q_cost: `60,${q_id}` })),
  );
  // One piece of item 60 would cover row 1, yet the point stays dark until there are the two that
  // row 2 asks.
  expect(points.getGodEquipStengthRp(1n)).toBe(false);
  own({ 60: 2 });
  expect(points.getGodEquipStengthRp(1n)).toBe(true);
});

it('arms are red for a better one at an open position; divine fire opens positions, but not the tab', () => {
  const wearing = (modelId: number) => ({ level: 20, arms: [new GodArmBean({ pos: 1, modelId })] });
  const { each } = givenVeteran(
    [wearing(1), wearing(2), { level: 10 }, { level: 10, reincarnateLv: 1 }, { reincarnateLv: 1 }],
    { 2: 1 },
  );
  given(q_globalcfg, [{ q_id: '1040011', q_val: '10' }]);
  given(q_item, [{ q_id: 2, q_type: ItemType.arm }]);
  given(
    q_godemblem,
    [1, 2].map(q_Id => ({ q_Id, q_type: 1, q_score: q_Id })),
  );
  given(q_godemblem_open, [{ q_Id: 1, q_type: 1, q_openLevel: 20 }]);
  // The position opens at level 20 and the tab at 10. So the third god has no open position, the
  // fourth gets one through divine fire, and the fifth has the fire but not the level for the tab.
  expect(each(points.hasArmTargetRP)).toEqual([true, false, false, true, false]);
});

it('divine fire is red first for its trial, then for its price', () => {
  const { tell, own, each } = givenVeteran([
    { starCnt: 3, level: 30, breakcnt: 2, reincarnateLv: 1 },
    { starCnt: 3, level: 29, breakcnt: 2, reincarnateLv: 1 },
  ]);
  given(
    q_god_fire,
    [1, 2].map(q_id => ({ q_id, q_godfire_cost: '77,1' })),
  );
  given(q_god, [{ q_id: 1, q_star_max: 3, q_is_godfire: 1, q_fire_fb: 4 }]);
  // The bag is empty here, so the first god is red for the trial alone; the second lacks just one
  // level.
  expect(each(points.hasCanGodFireRp)).toEqual([true, false]);
  // Once the trial is passed, the price of one item 77 takes over as the condition.
  tell(new ResReincarnateUpdateSglPassMsg({ godId: 1n }));
  expect(points.hasCanGodFireRp(1n)).toBe(false);
  own({ 77: 1 });
  expect(points.hasCanGodFireRp(1n)).toBe(true);
});

it('the statue is red while it can make a god, until the player has been there', () => {
  const { data } = givenVeteran([{ starCnt: 3 }]);
  given(q_god, [{ q_id: 1, q_initStar: 3, q_star_max: 6 }]);
  const shown = [false, true].map(hasEntered => {
    // The flag is set before `GatherSoulRP`, which works out the point anew; read without that
    // call, the point would still show the earlier state.
    points.setEnterGatherSoul(hasEntered);
    points.GatherSoulRP();
    return data.RPData.hasRP(159);
  });
  expect(shown).toEqual([true, false]);
});
