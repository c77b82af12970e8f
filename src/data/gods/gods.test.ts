/*
 * Tests the rules, texts, lists and previews of gods on small tables. Each test first calls
 * `givenGods`, which sets the player's gods, with ids from 1n in the order given, and hands back
 * helpers: `tell` and `tellDetails` play the server, `asked` reads what was requested, and
 * `opened` records the windows. That call has to come first, because the tests share one
 * `GodDataCtrl`.
 */
import { expect, it, vi } from 'vitest';
import { given } from '../../../test/given';
import { givenGods } from '../../../test/givenGods';
import { ComposeGod, ReqSimulateGodAbilityMsg, ResSimulateGodAbilityMsg } from '../../protocol/gods';
import { LuckyDrawRollItem, type ResDrawResultMsg } from '../../protocol/luckyDraw';
import { PlayerAbilityInfo } from '../../protocol/roleRecords';
import { ResEditGodTroopMsg } from '../../protocol/troops';
import { q_god, q_god_star } from '../config/godTables';
import { q_lvattr_base, q_mgroup, q_monster_model } from '../config/monsterTables';
import { q_property } from '../config/propertyTables';
import { GatherSoulCounter } from './gatherSoulCounter';
import { GodCardInfo, GodCardList } from './godCards';
import { GodDataCtrl } from './godDataCtrl';
import { GodIntroduceParam } from './godIntroduceParam';
import * as GodUtils from './godUtils';

const ctrl = GodDataCtrl.Instance;
/**
 * Drops the first column, so that rows are compared by their name and value.
 */
const withoutIcons = (rows: readonly (readonly unknown[])[]) => rows.map(row => row.slice(1));

it('a model has the attributes of its level, breach, star and own factors', () => {
  givenGods([]);
  // (100 + 200 + 50) × 1.1 × 1.5 at the caps of star 2, and (100 + 10 + 50) × 1.1 × 1.5 at level 1
  expect(withoutIcons(GodUtils.getPicGodAttrList(1, 2, true))).toEqual([
    ['Life', '1000'],
    ['Attack', '577'],
  ]);
  // The last argument sets the level: 160 × 1.65 is 264. At the caps 350 × 1.65 is 577.5 and shows
  // as 577, so the fraction is dropped.
  expect(GodUtils.getPicGodAttrList(1, 2, true, false, 1)[1][2]).toBe('264');
  expect(GodUtils.getGodBaseAttrCalculation(1, q_property.get(10)!, 2)).toBe(412);
  expect(withoutIcons(GodUtils.getPicGodAttrList(1, 2, false))).toEqual([['Critical', '0%']]);
  expect(GodUtils.getPicGodAttrList(1, 9, true)).toEqual([]);
});

it("a god's lines show rates as per cent", () => {
  const { tellDetails } = givenGods([{}]);
  // Rates come in ten-thousandths: 1250 is 12.5%.
  const god = tellDetails(1n, { abilityInfo: new PlayerAbilityInfo({ critRate: 1250 }) });
  expect(GodUtils.getGodAttrs2(god, 2, false).map(line => line.txt)).toEqual(['Critical 12.5%']);
});

it('the preview of a breach waits for its own prediction', () => {
  const { tell, tellDetails, asked } = givenGods([{ starCnt: 2 }]);
  tellDetails(1n, { abilityInfo: new PlayerAbilityInfo({ attack: 100, maxHp: 1000n }) });
  const show = vi.fn();
  GodUtils.getBreachAddAttr(1n, rows => show(rows.map(row => row.slice(2))));
  // The rest of the request goes into the replies, so that they differ from it only in what
  // `predict` sets. Its `_id` is left out, so that they don't take it over.
  const [{ _id, ...request }] = asked(ReqSimulateGodAbilityMsg);
  const predict = (breakcnt: number, attack: number) =>
    new ResSimulateGodAbilityMsg({
      ...request,
      breakcnt,
      abilityInfo: new PlayerAbilityInfo({ attack, maxHp: 1000n }),
    });
  // The prediction for breach 2 comes first and must be passed over, as breach 1 was asked for.
  // Attack then goes from 100 to 150; life stays at 1000 and gets no row.
  tell(predict(2, 999), predict(1, 150));
  expect(show.mock.calls).toEqual([
    [
      [
        [10, 20],
        [100, 150],
      ],
    ],
  ]);
});

// The cap is level 10 here, so level 8 can rise by 2 and level 1 by 9. With 35 of currency -12
// only three of five levels can be paid. Where not even one can, the offer is 1 with the lacking
// currency, -1 or -12. At the cap nothing is lacking, even with an empty bag.
it.each([
  [8, 5, { [-1]: 9000, [-12]: 900 }, [2, 0]],
  [1, undefined, { [-1]: 9000, [-12]: 900 }, [9, 0]],
  [1, 5, { [-1]: 9000, [-12]: 35 }, [3, 0]],
  [1, 5, { [-1]: 99, [-12]: 900 }, [1, -1]],
  [1, 5, { [-1]: 9000 }, [1, -12]],
  [10, 5, {}, [0, 0]],
])('a god of level %i that wants %s more, with %o, is offered %o', (level, wanted, bag, offer) => {
  givenGods([{ level, starCnt: 2 }], bag);
  expect(GodUtils.getGodCanUpLvl(1n, wanted)).toEqual(offer);
});

it('a trial god is capped by its model, unless it is given all stars', () => {
  givenGods([]);
  const trial = (star: number) => ctrl.getNewPictorialInfo(5n, 1, star, 400, 0, 77);
  // Level 400 is asked for each time, but only star 15 keeps it. Star 14 is cut to the model's 3
  // stars, and the level to 30; 2 stars allow level 20 and breach 1.
  expect([trial(15), trial(14), trial(2)]).toMatchObject([
    { starCnt: 3, level: 400, breakcnt: 2, fightPowerPve: 77 },
    { starCnt: 3, level: 30, breakcnt: 2 },
    { starCnt: 2, level: 20, breakcnt: 1 },
  ]);
});

it('gained gods are shown ten at a time, and then the caller goes on', () => {
  const { opened } = givenGods([]);
  const done = vi.fn();
  const gods = Array.from({ length: 22 }, () => new ComposeGod({ godModelId: 1, star: 3 }));
  ctrl.getGodEffect([{ type: 1, itemModelId: 9, num: 4n }, ...gods], 0, done);
  const windows = opened as unknown as [string, ResDrawResultMsg, boolean, () => void][];
  // Closing a window opens the next, which is added to this array while the loop runs; the loop
  // reaches it because it reads the length anew at each step.
  for (const [, , , close] of windows) {
    expect(done).not.toHaveBeenCalled();
    close();
  }
  // One item and 22 gods make 23 entries: 10, 10 and 3.
  expect(windows.map(([, { count }, isLast]) => [count, isLast])).toEqual([
    [10, false],
    [10, false],
    [3, true],
  ]);
  // The item stays in front of the gods, its type 1 becomes 2, and its bigint count a plain
  // number.
  expect(windows[0][1].rollItems.slice(0, 2)).toMatchObject([
    { type: 2, id: 9, num: 4 },
    { type: 1, id: 1, star: 3 },
  ]);
  expect(done).toHaveBeenCalledOnce();
});

it('what weak drawn gods brought is summed, when they are decomposed by themselves', () => {
  const { data, opened } = givenGods([]);
  given(
    q_god_star,
    [1, 2, 3].map(q_id => ({ q_id, q_refine: `-1,${q_id}0` })),
  );
  data.JiTanData.decomposeGods = [
    [1, 1],
    [1, 2],
    [1, 3],
    [2, 1],
  ].map(([type, star]) => new LuckyDrawRollItem({ type, star }));
  ctrl.getAutoDecpRewards();
  // While the setting is off nothing opens, and the four entries are kept for later.
  expect([opened, data.JiTanData.decomposeGods.length]).toEqual([[], 4]);
  data.CharactorAllInfo.autoDecompose = 1;
  ctrl.getAutoDecpRewards();
  // Only the entries of type 1 with 1 and 2 stars count: 10 + 20 = 30. The list is emptied, so the
  // same gods aren't shown again.
  expect([opened, data.JiTanData.decomposeGods]).toEqual([
    [['showAutoDecomposed', [{ itemModelId: -1, num: 30 }]]],
    [],
  ]);
});

it('pictures are grey until the model is owned, and list dark and light first', () => {
  givenGods([{ modelId: 2 }]);
  // The elements equal the model numbers, so 4 and 5 are dark and light. Model 6 is locked and
  // gets no card.
  given(q_god, [...[1, 2, 4, 5].map(q_id => ({ q_id, q_troopId: q_id })), { q_id: 6, q_lock: 1 }]);
  const cards = GodCardList.godCardsSort(ctrl.godPics);
  expect(cards.map(card => [card.modelId, card.grayed])).toEqual([
    [4, true],
    [5, true],
    [1, true],
    [2, false],
  ]);
});

it.each([
  [0, [4, 1, 5, 2, 3]],
  [1, [2, 3, 4, 1, 5]],
  [2, [3, 2, 4, 1, 5]],
])('own cards in order %i', (kind, order) => {
  // Gods stand out in different things, so the order shows what weighs first: level, stars or
  // power for orders 0, 1 and 2. Divine fire goes before level in all three. Gods 1 and 5 share
  // level 9 and differ by model.
  givenGods([
    { level: 9, modelId: 2 },
    { starCnt: 3 },
    { fightPower: 50 },
    { reincarnateLv: 1 },
    { level: 9 },
  ]);
  expect(GodCardList.godSort(ctrl.godCardInfos, kind).map(card => Number(card.godId))).toEqual(order);
});

it('a single picture leaves nothing to page through', () => {
  givenGods([]);
  // Paging state as an earlier list would leave it, with the index past the only card.
  Object.assign(ctrl, { lastIndex: 1, godCardsData: [new GodCardInfo(1)] });
  expect([
    GodIntroduceParam.getGodCardsParam(0, 1, 1n, null, 0),
    GodIntroduceParam.getGodCardsParam(1, 1),
  ]).toMatchObject([{ star: 5, target: 0 }, { target: -1 }]);
  // The two calls above leave the index alone; the picture with divine fire clears both index and
  // cards.
  expect(ctrl.lastIndex).toBe(1);
  expect(GodIntroduceParam.getGodFireParam(1, 2, 3)).toMatchObject({ godMid: 2, star: 3, fireLv: 3 });
  expect([ctrl.lastIndex, ctrl.godCardsData]).toEqual([0, []]);
});

it('a boss has the skills of its god but the first', () => {
  givenGods([]);
  given(q_mgroup, [{ q_id: 7, q_monGroup: '70,1;71,1' }]);
  given(q_monster_model, [{ q_id: 70, q_addgod: 2 }]);
  given(q_lvattr_base, [{ q_id: 8, q_skilllv: '1,2,3,4,5' }]);
  // Only the first monster, 70, counts. Levels are paired with skills before the first skill is
  // cut, so skill 12 keeps level 2 and doesn't slip to 1.
  const [model, skills] = GodUtils.parseBossSkills('7,8', null);
  expect([model, skills.map(({ mid, level }) => `${mid}:${level}`)]).toEqual([
    2,
    ['12:2', '13:3', '14:4', '15:5'],
  ]);
});

it('a god counts as material for one slot, never for itself, while it is locked or with divine fire', () => {
  const { gods } = givenGods([{}, {}, { islock: 1 }, { reincarnateLv: 1 }, { modelId: 2 }, { starCnt: 2 }]);
  given(q_god_star, [{ q_id: 1, q_cost_gods: '1,1,1;4,1,2;2,1,1' }]);
  const counter = new GatherSoulCounter();
  const model = q_god.get(1)!;
  // Gods 2 and 5 are left as material, and the slots need 1 + 2 + 1 = 4.
  expect(counter.countForUpStar(model, 2, 1n)).toEqual({ now: 2, max: 4 });
  // The statue also needs the god that is to rise, so god 1 counts and both numbers are one
  // higher.
  expect(counter.countForGatherSoulGodStatue(model, 2)).toEqual({ now: 3, max: 5 });
  // Slots are counted one by one here, so god 2 fits both slot 0 and slot 1, though the sums above
  // count him once. Slot 3 doesn't exist and gives 0.
  expect([0, 1, 2, 3].map(slot => counter.countSingle(model, 2, slot, [gods[0]]).now)).toEqual([1, 2, 0, 0]);
});

it('of equal gods the one who fights carries the red point and is listed first', () => {
  // Seven equal gods are more than the five that may be red, so god 7 is left out until he fights.
  const { data, tell } = givenGods(Array.from({ length: 7 }, () => ({})));
  expect(data.GodData.hasRpGods).not.toContain(7n);
  // The 0n is an empty slot, and god 7 stands in the second.
  tell(new ResEditGodTroopMsg({ index: 135, godIds: [0n, 7n] }));
  expect(data.GodData.hasRpGods).toContain(7n);
  for (const sort of [GodCardList.sortOnLevel, GodCardList.sortOnStar, GodCardList.sortOnPower])
    expect(sort(ctrl.godCardInfos)[0].godId).toBe(7n);
});
