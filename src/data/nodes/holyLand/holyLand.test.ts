/*
 * Feeds server messages to a player's data nodes through `tell` and checks what the hallow and
 * dragon nodes then report, using the sandbox's tables rather than invented rows. Each test starts
 * with `givenOwner`, which refills the tables and makes a fresh player. From there the order of
 * the messages matters, because later ones replace, extend or clear what earlier ones left.
 * Several tests cover both the player's side and the opponent's, which the hallow node keeps apart
 * by a boolean argument.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { dataSheet } from '../../../../sandbox/content';
import { givenPlayer } from '../../../../test/givenPlayer';
import { loadedTables } from '../../../framework/loadedTables';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import * as dragons from '../../../protocol/dragons';
import { GodPictorialInfo } from '../../../protocol/godRecords';
import { ResGodPictorialsMsg } from '../../../protocol/gods';
import * as holy from '../../../protocol/holy';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { DragonSkillBean, HolyBean, HolyHaloBean } from '../../../protocol/shownRecords';
import { GodTroopShowGroup, ResGodTroopEditHolyMsg, ResZoneFightSelectorMsg } from '../../../protocol/troops';
import { SglZoneDragonBean, SglZoneHolyInfo } from '../../../protocol/zoneRecords';
import { DragonProtoMgr } from '../../config/holyLand/dragonProtoMgr';
import { HallowsProtoManager } from '../../config/holyLand/hallowsProtoManager';
import { ItemProtoManager } from '../../config/itemProtoManager';
import { resetTables } from '../../config/table';
import { GodDataCtrl } from '../../gods/godDataCtrl';
import { AttrInfo } from './attrInfo';
import { DragonDataModel } from './dragonDataModel';
import { DragonRedPointCtrl } from './dragonRedPointCtrl';
import * as DragonUtils from './dragonUtils';

const sheets = dataSheet('data.ss', 'en')!;

// The spies sit on singletons such as `ItemProtoManager.Instance`, which outlive a test.
// Unrestored, a bag holding 1e9 of everything would leak into the tests that follow.
afterEach(() => void vi.restoreAllMocks());

/** With the sandbox's tables. */
function givenOwner() {
  resetTables();
  loadedTables.addSheets(sheets);
  return givenPlayer({ level: 60 });
}

describe('hallows', () => {
  const tables = HallowsProtoManager.Instance;
  const halos = [new HolyHaloBean({ modelId: 101, level: 2 })];
  const list = () =>
    new holy.ResHolyInfoMsg({
      holies: [
        new HolyBean({ modelId: 2, level: 1 }),
        new HolyBean({ modelId: 1, level: 7, stage: 1, count: 3, spiritLvl: 1, halos }),
      ],
    });

  test('tables tell the caps of refining, and describe halos and skills', () => {
    givenOwner();
    expect([0, 9, 10, 25].map(level => tables.maxRefineCount(level))).toEqual([0, 5, 15, 30]);
    // The two lookups mirror each other. With 4 refines the cap of 5 is not reached and level 1 is
    // enough; with 5 it is used up, and the next refine needs level 10, where the cap is 15.
    expect([4, 5, 30].map(count => tables.limitLv(count))).toEqual([1, 10, 20]);
    expect([tables.get_max_halo_lv(101), tables.get_max_halo_lv(9), tables.get_SkillCD(9)]).toEqual([
      10, 30, 5000,
    ]);
    // Level 0 still has a description. The dot in the pattern doesn't match a line break, so the
    // name and its percentage must share a line.
    expect(tables.get_halo_attrs_desp(104, 0)).toMatch(/Critical hits.*0\.5%/);
    expect(tables.get_halo_attrs_desp(104, 99)).toBe('');
    expect(tables.get_q_holyrelic_skill_desc(100001).split('\n')).toHaveLength(4);
  });

  test('power and attributes add up level, stage, halos, refines and spirit', () => {
    const { data, tell } = givenOwner();
    const node = data.HallowsNode;
    tell(list());
    tell(new ResGodTroopEditHolyMsg({ index: 135, state: 1, holyModelId: 1 }));
    // The total is 3620, with its addends in the order of the test's title. Hallow 3 is not in the
    // list and counts as 0. The strongest is hallow 1, although the list names hallow 2 first.
    expect([node.getHolyPower(1), node.getHolyPower(3), node.maxPowerHolyId]).toEqual([
      1400 + 800 + 240 + 180 + 1000,
      0,
      1,
    ]);
    // Only halo 101 is open, yet attributes 2, 12 and 122 are listed with 0 rather than left out.
    // In the next call, hallow 2 has no open halo and the map is empty.
    expect(Object.fromEntries(node.get_halo_attrs(1))).toEqual({ 10: 80, 2: 0, 12: 0, 122: 0 });
    expect(node.get_halo_attrs(2, true, 1).size).toBe(0);
    const added: Record<number, number> = {};
    // This `forEach` passes the attribute first and the amount second, the reverse of a `Map`.
    // Swapped, the two amounts of 200 would also fall on one key.
    node.GetTroopAttrs(135).forEach((attribute, amount) => (added[attribute] = amount));
    expect(added).toEqual({ 10: 110, 2: 300, 110: 200, 102: 200 });
    expect(node.GetHolySkillCfg(135)?.q_id).toBe(101007);
  });

  test('the red point belongs to the strongest and to new ones, and a level alone does not refresh it', () => {
    const { data, tell } = givenOwner();
    const node = data.HallowsNode;
    // The bag must be empty before the list arrives, so that the first value set for the red point
    // is 0.
    const bag = vi.spyOn(ItemProtoManager.Instance, 'getBagNumByMid').mockReturnValue(0);
    const set = vi.spyOn(data.RPData, 'clientSetRP');
    tell(list());
    bag.mockReturnValue(1e9);
    tell(new holy.ResHolyUpgradeMsg({ holyModelId: 1, level: 8 }));
    tell(new holy.ResHolyRefineMsg({ holyModelId: 1, count: 5 }));
    // The 0 comes from the list and the 1 from the refining. Had the level-up refreshed the point
    // too, the full bag would have added another 1 between them.
    expect(set.mock.calls.filter(([id]) => id === 6001).map(([, value]) => value)).toEqual([0, 1]);
    expect([node.holyRedPoint(1), node.holyRedPoint(2), node.RefineLimit(1)]).toEqual([true, false, 1]);
    tell(new holy.ResHolyUnlockMsg({ holyModelId: 2 }));
    expect(node.holyRedPoint(2)).toBe(true);
    // The player's info ends the newness of hallow 2. Hallow 1 keeps its point, which rests on its
    // being the strongest.
    tell(new ResMyPlayerInfoMsg());
    expect([node.holyRedPoint(1), node.holyRedPoint(2)]).toEqual([true, false]);
  });

  test("an opponent's hallow goes to the attacking troop; only another account empties troops", () => {
    const { data, tell } = givenOwner();
    const node = data.HallowsNode;
    tell(list());
    const holyInfo = [new SglZoneHolyInfo({ modelId: 3, level: 4 })];
    tell(new ResZoneFightSelectorMsg({ groups: [new GodTroopShowGroup({ troopIndex: 100, holyInfo })] }));
    // Here `true` means the opponent, whereas the getters below take `false` for him. The player's
    // own hallow 1 therefore keeps level 7 from the list.
    node.setHallowInfo(1, 25, 4, 0, 0, true);
    // The group came with troop index 100, but its hallow is read back under 105.
    expect([
      node.GetTroopHolyId(105, false),
      node.getLvStage(3, false).level,
      node.getLvStage(1).level,
    ]).toEqual([3, 4, 7]);
    tell(new ResMyPlayerInfoMsg());
    expect(node.GetTroopHolyId(105, false)).toBe(3);
    MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
    expect(node.GetTroopHolyId(105, false)).toBe(0);
  });

  test('a reset hallow stays until the list tells how it stands, and then has only the halos of the list', () => {
    const { data, tell, sent } = givenOwner();
    const node = data.HallowsNode;
    tell(list());
    tell(new holy.ResHolyResetMsg({ holyModelId: 1 }));
    // The reset removes nothing by itself: both ids stay in the order of the list, and the last
    // request sent asks for a new list.
    expect([node.holyIds, sent.at(-1)]).toEqual([[2, 1], new holy.ReqHolyInfoMsg()]);
    // This record names no halos, so halo 101, open until now, must be locked again. Merging it
    // into the old record would leave the halo open.
    tell(new holy.ResHolyInfoMsg({ holies: [new HolyBean({ modelId: 1, level: 1 })] }));
    expect([node.getLvStage(1).level, node.haloUnLocked(1, 101)]).toEqual([1, false]);
  });

  test('an opponent without a hallow is not given that of the one before', () => {
    const { data, tell } = givenOwner();
    const holyInfo = [new SglZoneHolyInfo({ modelId: 3, level: 4 })];
    const meet = (group: Partial<GodTroopShowGroup>) => {
      tell(new ResZoneFightSelectorMsg({ groups: [new GodTroopShowGroup({ troopIndex: 108, ...group })] }));
      return data.HallowsNode.GetTroopHolyId(108, false);
    };
    // Both meetings use the same player and troop, so the second must clear the 3 left by the
    // first.
    expect([meet({ holyInfo }), meet({})]).toEqual([3, 0]);
  });

  test('a hallow has only the halos of its last record, whoever had it before', () => {
    const { data, tell } = givenOwner();
    const meet = (...open: HolyHaloBean[]) => {
      const holyInfo = [new SglZoneHolyInfo({ modelId: 1, halos: open })];
      tell(new ResZoneFightSelectorMsg({ groups: [new GodTroopShowGroup({ troopIndex: 108, holyInfo })] }));
      return data.HallowsNode.get_halo_attrs(1, false, 1).size;
    };
    // The first record opens halo 101 and the second opens none. The size drops from 1 to 0 only
    // if a record replaces the halos.
    expect([meet(...halos), meet()]).toEqual([1, 0]);
  });
});

describe('dragons', () => {
  const bean = (dragonId: number, ...skills: number[]) =>
    new dragons.DragonBean({
      dragonId,
      stars: 3,
      level: 20,
      fightPower: 900,
      skillInfos: skills.map(skillId => new DragonSkillBean({ skillId, level: 1 })),
    });
  const slot = (trainId: number, godId: bigint) => new dragons.DragonTrainBean({ trainId, godId });

  test('three places come first, empty or not, and then those who have a passive skill to lend', () => {
    const { data, tell } = givenOwner();
    const held = data.DragonNode.getData();
    tell(new dragons.ResDragonGetInfosMsg({ dragonInfos: [bean(1, 101, 102), bean(2, 201), bean(3, 301)] }));
    tell(new dragons.ResDragonFightSetMsg({ fightDragons: [8, 1] }));
    tell(
      new dragons.ResDragonSkillUpMsg({
        dragonId: 3,
        skillInfos: [new DragonSkillBean({ skillId: 302, level: 1 })],
      }),
    );
    // Dragon 8 is not owned, so the first place is undefined, as is the third, which the message
    // leaves out. Dragon 3 follows through its newly learnt skill 302; dragon 2, with only skill
    // 201, does not.
    expect(held.getFightDragons().map(one => one?.dragonId)).toEqual([undefined, 1, undefined, 3]);

    tell(
      new ResZoneFightSelectorMsg({
        groups: [new GodTroopShowGroup({ dragons: [new SglZoneDragonBean()] })],
      }),
    );
    // The opponent's list is not padded to three places, and a message without groups empties it.
    expect(held.getEnemyFightDragons()).toHaveLength(1);
    tell(new ResZoneFightSelectorMsg());
    expect(held.getEnemyFightDragons()).toEqual([]);
  });

  test('a trainer raises his slot, and only slots with one count in a fight', () => {
    const { data, tell } = givenOwner();
    const heard: unknown[] = [];
    MsgDispatcher.Instance.addListener(DragonDataModel.DRAGON_ON_TRAIN, null, (slots: unknown) =>
      heard.push(slots),
    );
    vi.spyOn(GodDataCtrl.Instance, 'getGodPicByGodId').mockReturnValue(new GodPictorialInfo({ starCnt: 5 }));
    tell(new dragons.ResDragonGetInfosMsg({ dragonInfos: [bean(1)] }));
    // Taken before anyone trains, so that the later comparison shows only what the trainer adds.
    const untrained = DragonUtils.getMyDragonAllAttr(1);
    tell(new dragons.ResDragonTrainChangeMsg({ trainInfos: [slot(11, 0n)] }));
    tell(new dragons.ResDragonTrainChangeMsg({ trainInfos: [slot(12, 7n), slot(99, 7n)] }));
    // The first message only left slot 11 empty (0n) and raised no event. The second is passed on
    // whole, including the unknown slot 99.
    expect(heard).toEqual([[slot(12, 7n), slot(99, 7n)]]);
    expect(DragonUtils.getTrainAttrs(1).map(({ num1, isActive }) => [num1, isActive])).toEqual([
      [150, false],
      [1800, true],
      [500, false],
    ]);
    // Only the active 1800 is added, not the 150 and 500 of the slots without a trainer. The fight
    // power remains the 900 that the bean carried.
    expect(DragonUtils.getMyDragonAllAttr(1)).toEqual({
      ...untrained,
      maxHp: untrained.maxHp + 1800,
      fightPower: 900,
    });
    // Positions count from 0, so slot 12 is position 1.
    expect([1, 2].map(pos => data.DragonNode.getData().isGodTraining(1, pos, 7n))).toEqual([true, false]);
    expect(DragonUtils.getMyDragonAllAttr(2).attack).toBe(0);
  });

  // The outer rows each change one value of the middle one: a dragon with too few stars, then a
  // hero with too few, and either is enough to silence the call.
  test.each([
    { stars: 1, hero: 6, calls: false },
    { stars: 5, hero: 6, calls: true },
    { stars: 5, hero: 5, calls: false },
  ])('a free slot calls for a trainer who may come: $stars, $hero, $calls', ({ stars, hero, calls }) => {
    const { tell } = givenOwner();
    const dragon = Object.assign(bean(1), { stars, trainInfos: [slot(11, 0n)] });
    tell(
      new ResGodPictorialsMsg({ pictorialInfos: [new GodPictorialInfo({ godId: 1n, starCnt: hero })] }),
      new dragons.ResDragonGetInfosMsg({ dragonInfos: [dragon] }),
    );
    expect(DragonRedPointCtrl.Instance.getTrainTagRp(1)).toBe(calls);
  });

  test('looks follow the period of growth, and values read as per cent', () => {
    givenOwner();
    const tables = DragonProtoMgr.Instance;
    expect([1, 3, 5].map(stars => tables.getDragonModel(1, stars))).toEqual([
      'D_fire_1',
      'D_fire_2',
      'D_fire_3',
    ]);
    expect([tables.getDragonSkillParams(1, 103, 2), tables.getDragonSkillParams(1, 101, 9)]).toEqual([
      ['9.6%'],
      [],
    ]);
    const rate = new AttrInfo(110, 1250).setNum2(250);
    // Rates are held in hundredths of a per cent: 1250 reads as 12.5%, and with the second number
    // 1250 + 250 = 1500 reads as 15%. An unknown attribute gives an empty text.
    expect([rate.getNum1Text(), rate.getNumTotlaText(), new AttrInfo(9999, 1).getNum1Text()]).toEqual([
      '12.5%',
      '15%',
      '',
    ]);
  });
});
