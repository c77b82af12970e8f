/*
 * Plays the server to the troop data: `givenGods` sets up the player's gods, `tell` delivers
 * replies, and the cases read the result from the data nodes, the controller or the troop
 * functions. What is known depends on which replies have come and in which order, so the sequence
 * of `tell` calls is part of each case. Gods get the ids 1n, 2n and so on in the order of the
 * list; ids such as 50n or 77n are not the player's own.
 */
import { expect, it, vi } from 'vitest';
import { given } from '../../../test/given';
import { givenGods } from '../../../test/givenGods';
import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { ResAssisGodsInfoMsg, ResChooseAssisGodMsg } from '../../protocol/assistGods';
import { GodAdjustAbilityBean, ResGodAdjustInfoMsg } from '../../protocol/gods';
import { ResHolyInfoMsg } from '../../protocol/holy';
import { ResTruncheonMarkInfoMsg } from '../../protocol/items';
import { ResGodTroopHideMsg, ResMyPlayerInfoMsg } from '../../protocol/player';
import { PlayerAbilityInfo } from '../../protocol/roleRecords';
import {
  GodTroopInfoBean,
  ResEditGodTroopMsg,
  ResGodTroopInfosMsg,
  ResGodTroopSpecialMsg,
  SpecialGodTroop,
} from '../../protocol/troops';
import { SglZoneGodElfInfo } from '../../protocol/zoneRecords';
import { q_sglzone_cfg, q_special_troop } from '../config/zoneTables';
import { GodDataCtrl } from '../gods/godDataCtrl';
import { getGodInTroopIds } from '../gods/godRules';
import { hasSpareGod } from './fightingGods';
import { TroopGroup } from './troopIndex';
import { WarTeamMsg } from './warTeamMsg';

const ctrl = GodDataCtrl.Instance;
const troop = (index: number, ...godIds: bigint[]) => new ResEditGodTroopMsg({ index, godIds });
/**
 * Level 15 lies within the bounds 10 to 20 that one case sets for its troop, so a lent god passes
 * there.
 */
const lent = (key: string, ...ids: bigint[]) =>
  new ResAssisGodsInfoMsg({
    key,
    skey: [3],
    abilitys: ids.map(godId => new SglZoneGodElfInfo({ godId, level: 15 })),
  });

// An edit carries gods but no flag, and a hide reply a flag but no gods, so neither may wipe out
// what the other brought. Troop 140 is known by its flag alone, and 7 not at all.
it('an edit keeps the hide flag, and a god is found in each troop once', () => {
  const { data, tell } = givenGods([{}]);
  const node = data.WarTeamData;
  tell(new ResGodTroopInfosMsg({ troops: [new GodTroopInfoBean({ index: 115, hide: 1 })] }));
  tell(troop(115, 0n, 1n), troop(101, 2n), new ResGodTroopHideMsg({ index: 140, hide: 1 }));
  tell(
    new ResGodTroopSpecialMsg({
      troops: [9, 115].map(index => new SpecialGodTroop({ index, godIds: [1n] })),
    }),
  );
  expect([115, 101, 140, 7].map(index => [node.getWarTeam(index), node.getTroopHide(index)])).toEqual([
    [[0n, 1n], 1],
    [[2n], 0],
    [[], 1],
    [[], 0],
  ]);
  // God 1n stands in 115 by the edit and by the special troops, yet 115 is listed once. The id 0n
  // means an empty slot and is found in no troop.
  expect([getGodInTroopIds(1n), getGodInTroopIds(0n), node.getTroopIdsByGodId(1n, [9])]).toEqual([
    [115, 9],
    [],
    [9],
  ]);
});

it('a troop that is hidden on a slow line stays so when the defence is drawn anew', () => {
  const { data, tell } = givenGods([]);
  const [troop, other] = TroopGroup.crossArenaDefence;
  // No reply for this troop is told, so its 1 has to come from the choice that the request notes.
  // The reply for the other troop causes the new drawing.
  WarTeamMsg.Instance.ReqGodTroopHihe(troop, 1);
  tell(new ResGodTroopHideMsg({ index: other, hide: 0 }));
  expect(data.crossArenaNode.DefendTeams.map(({ hide }) => hide)).toEqual([1, 0, 0]);
});

it('the next player on the device has no troop hidden', () => {
  const { data, tell } = givenGods([]);
  tell(new ResGodTroopHideMsg({ index: 115, hide: 1 }));
  MsgDispatcher.Instance.sendEvent(Message.CHANGE_ACCOUNT);
  // Asks the data node and not `WarTeamMsg`, whose own note of a choice would come first.
  expect(data.WarTeamData.getTroopHide(115)).toBe(0);
});

it('after a login only those heroes are away in a war of whom it tells', () => {
  const { tell } = givenGods([]);
  tell(new ResGodTroopSpecialMsg({ troops: [new SpecialGodTroop({ index: 132, godIds: [1n] })] }));
  expect(getGodInTroopIds(1n)).toEqual([132]);
  // The player info of a login drops the special troops; the server has to name again those who
  // are still away.
  tell(new ResMyPlayerInfoMsg());
  expect(getGodInTroopIds(1n)).toEqual([]);
});

// Gods 1 to 3 have 100, 200 and 400, and one more each against monsters. In zone 5, which is not
// PvP, that makes 101 + 201 + 401 = 703, and 700 without a zone. The office's 12 counts by filled
// slots of five, rounded up: three gods give 7.2, so 8, and two give 4.8, so 5. The unknown 77n
// adds nothing.
it("a troop's power is that of its gods in the zone, its hallow, and its share of the office", () => {
  const { data, tell } = givenGods(
    [100, 200, 400].map(fightPower => ({ fightPower, fightPowerPve: fightPower + 1 })),
  );
  given(q_sglzone_cfg, [{ q_zoneid: 5, q_is_pvp: 0 }]);
  vi.spyOn(data.BagData, 'officialPower', 'get').mockReturnValue(12);
  vi.spyOn(data.HallowsNode, 'GetTroopHolyId').mockImplementation(index => (index === 150 ? 4 : 0));
  vi.spyOn(data.HallowsNode, 'getHolyPower').mockReturnValue(5000);
  // Troop 126 counts with this adjusted value: 1000 in place of 100 for god 1, plus 200 for god 2,
  // makes 1200.
  const adjusted = new GodAdjustAbilityBean({
    zoneModelId: 1705,
    godId: 1n,
    abilityInfo: new PlayerAbilityInfo({ fightPower: 1000 }),
  });
  tell(
    troop(149, 1n, 0n, 2n, 77n, 3n),
    troop(126, 1n, 2n),
    troop(150, 77n),
    new ResGodAdjustInfoMsg({ godAbilityInfos: [adjusted] }),
  );
  const node = data.WarTeamData;
  // A power stays undefined until all its parts are known, instead of showing a sum that is too
  // low. Troop 149 waits only for the reply about the office, while 150 wears hallow 4 and waits
  // for the hallows, too.
  const early = [node.getTeamPower([149])];
  tell(new ResTruncheonMarkInfoMsg());
  early.push(node.getTeamPower([149]), node.getTeamPower([150]));
  expect(early).toEqual([undefined, 708, undefined]);
  tell(new ResHolyInfoMsg());
  expect([
    node.getTeamPower([149], 5),
    node.getTeamPower([149]),
    node.getTeamPower([126]),
    node.getTeamPower([150, 149]),
  ]).toEqual([703 + 8, 700 + 8, 1200 + 5, 5000 + 708]);
});

it('those who fight keep their slots, whoever lends them', () => {
  const { data, tell, tellDetails } = givenGods([{}]);
  tellDetails(1n);
  tell(lent('GUILD_MERC', 50n));
  // Stands in for the adventure, which is asked last, after the own gods and those lent under the
  // key.
  data.AdventureData.getTempGod = godId => (godId === 60n ? new SglZoneGodElfInfo({ godId }) : undefined);
  const chosen = (key?: string) =>
    ctrl.warpChooseGodInfos([0n, 1n, 50n, 77n, 60n], key).map(({ godInfo, pos }) => [pos, godInfo.assKey]);
  // Positions count from 1 and keep their gaps: 0n is empty and 77n is found nowhere, so slots 1
  // and 4 are missing and nobody moves up. Without the key 50n can't be found either.
  expect(chosen('GUILD_MERC')).toEqual([
    [2, undefined],
    [3, 'GUILD_MERC'],
    [5, undefined],
  ]);
  expect(chosen()).toEqual([
    [2, undefined],
    [5, undefined],
  ]);
});

it('a troop with bounds takes only gods of its levels', () => {
  const { tell } = givenGods([{ level: 9 }, { level: 10 }, { level: 20 }, { level: 21 }]);
  given(q_special_troop, [{ q_id: 130, q_god_min_lv: 10, q_god_max_lv: 20 }]);
  tell(troop(130, 1n, 0n, 2n, 4n, 50n), lent('GUILD_MERC', 50n));
  // Both bounds are included. Here the result keeps one entry for each slot, so levels 9 and 21
  // leave null in place, and the lent god counts.
  expect(ctrl.getCanFightTroop(130).map(god => god?.godId ?? god)).toEqual([null, null, 2n, null, 50n]);
  // These lists hold own gods only, so 50n is missing though it stands in the troop. Among all
  // gods 3n with level 20 joins.
  expect(
    [true, false].map(fromTroop => ctrl.get_canFight_Gods(130, fromTroop).map(god => god.godId)),
  ).toEqual([[2n], [2n, 3n]]);
});

it('a troop can be filled while a god of another model stands elsewhere', () => {
  const { tell } = givenGods([{ modelId: 1 }, { modelId: 2 }, { modelId: 2 }]);
  // The second edit replaces the first. With 1n alone, model 2 is still free; once 3n stands
  // there, 2n is left over but shares its model, so nobody can join.
  const isSpare = [[1n], [1n, 3n]].map(godIds => {
    tell(troop(149, ...godIds));
    return hasSpareGod([149]);
  });
  expect(isSpare).toEqual([true, false]);
});

it('of the gods that a star zone offers only the chosen one fights', () => {
  const { data, tell } = givenGods([]);
  given(q_sglzone_cfg, [{ q_zoneid: 5, q_clientFlag: 'copyStar' }]);
  const fighting = () => data.AssisGodsNode.getWarTeamAssisGods(5).map(god => [god.godId, god.assKey]);
  // An offer alone sends nobody to fight; the choice has to follow under the same key and `skey`.
  tell(lent('STAR_ZONE', 50n, 51n));
  expect(fighting()).toEqual([]);
  tell(new ResChooseAssisGodMsg({ key: 'STAR_ZONE', skey: [3], godId: [51n] }));
  expect([fighting(), data.AssisGodsNode.getAssisGodsInfo('STAR_ZONE').get(3)?.flg]).toEqual([
    [[51n, 'STAR_ZONE']],
    1,
  ]);
  // The new offer takes the place of the old one for `skey` 3, so 51n no longer fights. The two
  // lists of the choice belong together by position: 40n goes with 2, for which nothing was
  // offered, and 60n with 3.
  tell(
    lent('STAR_ZONE', 60n),
    new ResChooseAssisGodMsg({ key: 'STAR_ZONE', skey: [2, 3], godId: [40n, 60n] }),
  );
  expect(fighting()).toEqual([[60n, 'STAR_ZONE']]);
});
