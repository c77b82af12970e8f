/*
 * Feeds server messages to the nodes that keep gods, arms and skins, and checks the records,
 * callbacks and delayed work that follow. A test begins with givenGods, whose list describes the
 * starting gods; their ids count from 1, so gods[5] is god 6. Messages go in through tell and
 * tellDetails in the order that matters to the test, and pass moves time on for whatever runs on
 * the clock. Results are read from the nodes, through GodDataCtrl, or from the entries of gods,
 * which the nodes change in place.
 */
import { expect, it, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenGods } from '../../../../test/givenGods';
import { orders } from '../../../core/orders';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import {
  ResGodArmBaptizeMsg,
  ResGodArmInlayMsg,
  ResGodArmSaveMsg,
  ResGodTransferMsg,
} from '../../../protocol/godArms';
import {
  ResGodEquipDemountMsg,
  ResGodEquipOnekeyInlayMsg,
  ResGodEquipOnkeyDemountMsg,
} from '../../../protocol/godEquip';
import { ResLastExchangeResultMsg } from '../../../protocol/godExchange';
import { GodArmBean, GodPictorialInfo } from '../../../protocol/godRecords';
import * as wire from '../../../protocol/gods';
import { GodCellBean, ResPantheonInfoMsg } from '../../../protocol/pantheon';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { GodSkinBean, PlayerAbilityInfo } from '../../../protocol/roleRecords';
import {
  GodTroopInfoBean,
  PreGoodTroop,
  ResEditGodTroopMsg,
  ResEditPreGodTroopMsg,
  ResGodTroopInfosMsg,
  ResRemovePreGodTroopMsg,
  ResTopPreGodTroopMsg,
} from '../../../protocol/troops';
import { q_item } from '../../config/itemTables';
import { GodDataCtrl } from '../../gods/godDataCtrl';
import { GodSkinNode } from './godSkinNode';

const ctrl = GodDataCtrl.Instance;

it('two screens that ask for details at once each get their own', () => {
  const { tellDetails } = givenGods([{}, {}]);
  const answers: string[] = [];
  ctrl.getGodInfo(1n, god => answers.push(`page ${god.godId}`));
  ctrl.getGodInfo(2n, god => answers.push(`window ${god.godId}`));
  // For first details there is no older record to copy into, so the node keeps the told object
  // itself and identity holds. It holds here only if storing comes before the callback.
  ctrl.SendGodDetailInfoMsg(1n, ({ godInfo }) =>
    answers.push(`stored ${ctrl.getGodInfoByGodId(1n) === godInfo}`),
  );
  // The replies come in the opposite order to the questions: waiters are found by god id, not by
  // their turn.
  tellDetails(2n);
  tellDetails(1n);
  // A callback is used up by its first answer, so this repeated reply must add nothing to the
  // list.
  tellDetails(1n);
  expect(answers).toEqual(['window 2', 'page 1', 'stored true']);
});

it('after a lost connection details are asked for again, and nobody gets an old answer', () => {
  const { data, tellDetails } = givenGods([{}]);
  const stale = vi.fn();
  ctrl.getGodInfo(1n, stale);
  expect(data.GodData.isReqGodInfo(1n)).toBe(true);
  // Closing the connection clears the marks of what was asked for. An answer alone leaves the mark
  // standing, so the false below comes from here.
  MsgDispatcher.Instance.sendEvent(Message.SOCKET_CLOSED);
  orders.begin();
  tellDetails(1n);
  expect([data.GodData.isReqGodInfo(1n), stale.mock.calls]).toEqual([false, []]);
});

it('a change reaches both records before the callback, and not the remembered one', () => {
  const { tell, tellDetails, gods } = givenGods([{}, {}]);
  const details = tellDetails(1n, { equips: [5] });
  ctrl.setLastGodInfo(1n);
  const seen: number[] = [];
  ctrl.sendGodUpLvlMsg(1n, 4, () => seen.push(gods[0].level, details.level));
  // The change of god 2 comes first and must not set off the callback that waits for god 1;
  // otherwise seen would hold more than one pair.
  tell(
    new wire.ResGodLevelChangeMsg({ godId: 2n, level: 9 }),
    new wire.ResGodLevelChangeMsg({ godId: 1n, level: 5 }),
  );
  // These write straight into the live details. The remembered god must therefore own its list and
  // its ability record, or it would show 6 and 7 below.
  details.equips.push(6);
  details.abilityInfo.attack = 7;
  expect(seen).toEqual([5, 5]);
  // Remembering a second god must not push out what was remembered of the first.
  ctrl.setLastGodInfo(2n);
  expect(ctrl.getInfoBefore(1n)).toMatchObject({ level: 1, equips: [5], abilityInfo: { attack: 0 } });
});

// The columns are the named gods, the flag, and whether gods 1 and 2 still have details. The flag
// counts only when no god is named: an empty list with 1 drops all, with 0 none, and a named god
// goes alone even with 1.
it.each([
  [[], 0, [true, true]],
  [[], 1, [false, false]],
  [[1n], 1, [false, true]],
])('clearing the details of %o with flag %i leaves %o', (godIds, clear, left) => {
  const { tell, tellDetails } = givenGods([{}, {}]);
  tellDetails(1n);
  tellDetails(2n);
  tell(new wire.ResGodClearDetailInfoMsg({ godIds, clear }));
  // The count stays at 2 because clearing details leaves the short records.
  expect([[1n, 2n].map(id => !!ctrl.getGodInfoByGodId(id)), ctrl.GodNnum]).toEqual([left, 2]);
});

it('the gods of a troop are asked for as soon as their details are missing: a fight needs them', () => {
  const { data, tell, tellDetails } = givenGods([{}, {}, {}]);
  const asked = () => [1n, 2n, 3n].filter(id => data.GodData.isReqGodInfo(id));
  tellDetails(1n);
  // God 1 has current details, and 0n has no short record, so askForFighters passes over both.
  tell(new ResGodTroopInfosMsg({ troops: [new GodTroopInfoBean({ index: 101, godIds: [1n, 0n] })] }));
  expect(asked()).toEqual([]);
  tell(new ResEditGodTroopMsg({ index: 101, godIds: [1n, 2n] }));
  expect(asked()).toEqual([2n]);
  // This drops the details of god 1, who is then asked for again as a fighter. God 2 is still
  // marked from before, and god 3 stands in no troop.
  tell(new wire.ResGodClearDetailInfoMsg({ clear: 1 }));
  expect(asked()).toEqual([1n, 2n]);
});

it('a banner tells what gods have gained at once, the best and the others', () => {
  const { tell, pass, opened, gods } = givenGods(
    [900, 900, 900, 900, 900, 100].map(fightPower => ({ fightPower })),
  );
  const change = (godId: bigint, fightPower: number) =>
    tell(new wire.ResGodAttributeChangeMsg({ godId, abilityinfo: new PlayerAbilityInfo({ fightPower }) }));
  // God 1 gains 50 and god 6 gains 30, which makes 80. The fall from 130 to 120 is stored but not
  // subtracted, and god 77 has no record to compare with.
  change(1n, 950);
  change(6n, 130);
  change(6n, 120);
  change(77n, 500);
  pass(500);
  expect([opened, gods[5].fightPower]).toEqual([[['showPowerGain', 80]], 120]);
});

it('five gods carry red points, none of the pantheon and none that has gone', () => {
  const { data, tell } = givenGods([
    { level: 30, keepLvl: 1 },
    { level: 30, keepLvl: 1 },
    { modelId: 2 },
    { modelId: 1 },
    { fightPower: 5 },
    { starCnt: 2 },
    { level: 2 },
    { modelId: 3 },
  ]);
  // Gods 1 and 2 are left out by their keepLvl in spite of level 30. The rest rank by level,
  // stars, power and then the lower model, so 7, 6 and 5 each lead by one of these, 4 and 3 follow
  // by model, and 8 comes sixth.
  expect(data.GodData.hasRpGods).toEqual([7n, 6n, 5n, 4n, 3n]);
  const godAbilityInfos = [new wire.GodAdjustAbilityBean({ zoneModelId: 1705, godId: 7n })];
  // The zone ability is stored first and the god removed after it, so the removal has something to
  // forget.
  tell(new wire.ResGodAdjustInfoMsg({ godAbilityInfos }), new wire.ResDecomposeGodMsg({ godId: [7n] }));
  expect(data.GodData.hasRpGods).toEqual([6n, 5n, 4n, 3n, 8n]);
  expect([ctrl.getGodPicByGodId(7n), data.GodData.GetGodAdjustAbility(1705, 7n)]).toEqual([
    undefined,
    undefined,
  ]);
});

it('a burst of messages leads to one pass over the red points', () => {
  const { data, tell, pass } = givenGods([{}]);
  const set = vi.spyOn(data.RPData, 'clientSetRP');
  pass(200);
  tell(new wire.ResGodLockChangeMsg({ godId: 1n, islock: 1 }));
  // By now 650 have passed since the start but only 450 since the lock change. A wait of 500 that
  // wasn't begun anew by the second message would have ended already.
  pass(450);
  expect(set).not.toHaveBeenCalled();
  pass(100);
  // Each point is listed once, so both changes together led to a single pass.
  expect(set.mock.calls.map(([point]) => point)).toEqual([136, 132, 602]);
});

it('a transfer that failed costs no god; one that worked leaves no old details', () => {
  const { tell, tellDetails } = givenGods([{}, {}]);
  tellDetails(1n);
  const transfer = {
    godId: 1n,
    costGodIds: [2n],
    pictorial: [new GodPictorialInfo({ godId: 1n, modelId: 4 })],
  };
  // The message names god 2 as the cost even though state is 0; the node must stop before it
  // removes anybody.
  tell(new ResGodTransferMsg({ ...transfer, state: 0 }));
  expect(ctrl.GodNnum).toBe(2);
  tell(new ResGodTransferMsg({ ...transfer, state: 1 }));
  // God 2 is gone and god 1 has become model 4. Model 1 stays in hasGods, which also keeps models
  // that the player no longer has.
  expect([ctrl.GodPicInfos.map(god => god.modelId), ctrl.getGodInfoByGodId(1n), ctrl.hasGods]).toEqual([
    [4],
    undefined,
    [1, 4],
  ]);
});

it('preset troops are added, replaced, moved up and removed', () => {
  const { data, tell } = givenGods([]);
  const edit = (troopId: bigint, name: string) =>
    new ResEditPreGodTroopMsg({ troop: new PreGoodTroop({ troopId, name }) });
  // The last edit repeats id 1, so it replaces 'a' instead of adding a fourth troop.
  tell(edit(1n, 'a'), edit(2n, 'b'), edit(3n, 'c'), edit(1n, 'A'));
  tell(new ResTopPreGodTroopMsg({ troopId: 3n }), new ResRemovePreGodTroopMsg({ troopId: 2n }));
  expect(data.GodData.godTroops.map(troop => troop.name)).toEqual(['c', 'A']);
});

it('a piece takes the place of the one in its part, and taking all off leaves the artifact', () => {
  const { data, tell, tellDetails } = givenGods([{ equips: [11, 51] }]);
  // The kind is the tens digit here: 11 and 12 share a part, while 51 is the artifact's.
  given(
    q_item,
    [11, 12, 21, 31, 51].map(q_id => ({ q_id, q_kind: Math.floor(q_id / 10) })),
  );
  // Without details recordsOf would give one record; with them, both must show the same pieces.
  tellDetails(1n);
  const worn = () => data.GodData.recordsOf(1n).map(({ equips }) => equips.join());
  // 12 takes the very place of 11, and 21 and 31 go to the end: 12, 51, 21, 31. Taking off 21 then
  // leaves 12, 51, 31.
  tell(new ResGodEquipOnekeyInlayMsg({ godId: 1n, itemModelId: [21, 12, 31] }));
  tell(new ResGodEquipDemountMsg({ godId: 1n, itemModelId: 21 }));
  expect(worn()).toEqual(['12,51,31', '12,51,31']);
  tell(new ResGodEquipOnkeyDemountMsg({ godId: 1n }));
  expect(worn()).toEqual(['51', '51']);
});

it('a baptized arm waits beside the worn one until it is kept', () => {
  const { tell, gods } = givenGods([{}]);
  const arm = { godId: 1n, pos: 2, modelId: 7, targetId: 8 };
  tell(new ResGodArmInlayMsg({ godId: 1n, godArm: new GodArmBean(arm) }), new ResGodArmBaptizeMsg(arm));
  // The list must hold exactly one arm: the rolled one replaces the entry at position 2 and
  // carries both models.
  expect(gods[0].arms).toMatchObject([{ pos: 2, modelId: 7, targetModelId: 8 }]);
  tell(new ResGodArmSaveMsg(arm));
  expect(gods[0].arms).toMatchObject([{ pos: 2, modelId: 8, targetModelId: 0 }]);
});

it('a login forgets the undecided rolls that it does not tell: the answer that ended them was lost', () => {
  const { data, tell } = givenGods([{}]);
  const undecided = () => [data.GodData.lastExchange?.modelId, data.GodArmData.getWaitingResult(7)];
  // The roll names no god, so it is kept under model 7 among the arms of the bag and not in a
  // god's record.
  tell(
    new ResLastExchangeResultMsg({ godId: 1n, modelId: 5 }),
    new ResGodArmBaptizeMsg({ modelId: 7, targetId: 8 }),
  );
  expect(undecided()).toEqual([5, 8]);
  tell(new ResMyPlayerInfoMsg());
  expect(undecided()).toEqual([undefined, 0]);
});

it('skins are counted and worn, and fights hear of it', () => {
  const { data, tell, gods } = givenGods([{}]);
  const changed: bigint[] = [];
  MsgDispatcher.Instance.addListener(GodSkinNode.GOD_SKIN_CHANGE, null, (godId: bigint) =>
    changed.push(godId),
  );
  const count = (modelId: number, num: number) =>
    new wire.ResGodSkinUpdateMsg({ godSkins: [new GodSkinBean({ modelId, num })] });
  // The number is a new total, not a difference: 0 after 1 means that skin 6 is gone.
  tell(count(5, 2), count(6, 1), count(6, 0));
  // God 9 has no record, yet the event is still sent for him.
  tell(
    new wire.ResGodSkinWearMsg({ godId: 1n, skinModelId: 5 }),
    new wire.ResGodSkinUnwearMsg({ godId: 9n }),
  );
  expect([data.SkinData.getSkinCount(5), data.SkinData.hasSkin(6), gods[0].skinModelId, changed]).toEqual([
    2,
    false,
    5,
    [1n, 9n],
  ]);
});

it('who shows heroes hears of those whom the pantheon lifts', () => {
  const { data, tell, pass } = givenGods([{ level: 5 }]);
  const hear = vi.fn();
  // Lets whatever the setup has put off run out before the listener is added, so that hear counts
  // the lifts alone.
  pass(50);
  data.onChangGod.add(null, hear);
  const lift = (minLvl: number) =>
    new ResPantheonInfoMsg({ cells: [new GodCellBean({ index: 1, godId: 1n, minLvl, keepLvl: 5 })] });
  // The second 8 changes no level, so the listener isn't called again; 9 is news and brings the
  // count to 2.
  const seen = [8, 8, 9].map(level => {
    tell(lift(level));
    pass(50);
    return [data.GodData.getGodPicInfo(1n)?.level, hear.mock.calls.length];
  });
  expect(seen).toEqual([
    [8, 1],
    [8, 1],
    [9, 2],
  ]);
});
