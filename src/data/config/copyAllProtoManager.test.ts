/*
 * Checks how zones, monster groups and guild boss rewards are looked up and how a monster's fight
 * power is computed. Small tables are filled in anew before each test, and the expected numbers
 * follow from those rows, so changing a row there can shift several tests at once. Two tests add
 * or leave out tables of their own.
 */
import { beforeEach, expect, it } from 'vitest';
import { given, givenCfg } from '../../../test/given';
import { GodPictorialInfo } from '../../protocol/godRecords';
import { CopyAllProtoManager } from './copyAllProtoManager';
import { CopyTypeName } from './copyTypeName';
import { D3ProtoManager } from './d3ProtoManager';
import { q_fightpower_params } from './fightPower';
import { q_lvattr_base, q_mgroup, q_monster_model, q_sglzone_mon_factor, q_stand_pos } from './monsterTables';
import { q_guild_boss_reward, q_guild_zone, q_sglzone_cfg } from './zoneTables';

const zones = CopyAllProtoManager.Instance;

beforeEach(() => {
  given(q_sglzone_cfg, [
    { q_zoneid: 3, q_clientFlag: 'copyGold', q_zonetype: 1, q_limit_level: 30 },
    { q_zoneid: 4, q_clientFlag: 'copyGold', q_zonetype: 1, q_limit_level: 20 },
    { q_zoneid: 5, q_clientFlag: 'copyChasm3', q_zonetype: 2, q_is_pvp: 1 },
    { q_zoneid: 6, q_clientFlag: 'copyGbs', q_zonetype: 4 },
    { q_zoneid: 7, q_clientFlag: 'copyArm', q_zonetype: 1, q_limit_level: 90, q_order: 1 },
  ]);
  // Group 1 stands for six monsters, one more than a preview has places for; group 2 stands for
  // three.
  given(q_mgroup, [
    { q_id: 1, q_monGroup: '7,2;9,4' },
    { q_id: 2, q_monGroup: '7,3' },
  ]);
  const full = { q_r_maxhp_show: 10000, q_r_attack_show: 5000, q_r_hitRate: 100 };
  given(
    q_monster_model,
    [7, 9].map(q_id => ({ q_id, q_r_maxhp: 20000, q_r_attack: 10000, q_r_hitRate: 30 })),
  );
  // Level 10 is the one level with base values, which the test of a missing row relies on.
  given(q_lvattr_base, [{ q_id: 10, q_maxhp: 1000, q_attack: 300, q_hitRate: 20 }]);
  given(q_sglzone_mon_factor, [{ q_id: 1, ...full }]);
  given(q_fightpower_params, [
    { q_id: 2, q_param: 10000 },
    { q_id: 10, q_param: 20000 },
    { q_id: 121, q_param: 100, q_paramAdjust: 50 },
  ]);
});

// Zones 3 and 4 share `copyGold`, and the map built from the rows keeps the later id.
it('names zones by the flag of the last row that has it', () => {
  expect([CopyTypeName.copyGold, CopyTypeName.copyWing]).toEqual([4, undefined]);
  expect([CopyTypeName.isAbyssZone(5), CopyTypeName.isAbyssZone(4)]).toEqual([true, false]);
});

// Zone 7 leads by its `q_order` despite level 90; 4 and 3 have no order, so level 20 comes before
// 30.
it('lists the daily copies by place, then level, and the statue entry last', () => {
  expect(zones.sglzone_cfg_daily.map(zone => zone.q_zoneid)).toEqual([7, 4, 3, 6]);
});

it('counts the power that a god has against monsters only where it meets some', () => {
  const god = { fightPower: 1, fightPowerPve: 2 };
  expect([zones.getFightPower(3, god), zones.getFightPower(5, god)]).toEqual([2, 1]);
});

it('adds up what a monster is worth, and rounds up', () => {
  // life 1000 x 2 x 1, attack 300 x 1 x 0.5 counted twice, and a hit rate of 150, of which 100 count a hundredth
  expect(CopyAllProtoManager.getMonsterPower(7, 10, 1)).toBe(2000 + 300 + 1);
  // Level 11 has no base row, which makes the whole power 0.
  expect(CopyAllProtoManager.getMonsterPower(7, 11, 1)).toBe(0);
});

it.each([
  ['1,10,1', [7, 7, 9, 9, 9]],
  ['2,10,1', [7, 7, 7, undefined, undefined]],
  ['3,10,1', [undefined, undefined, undefined, undefined, undefined]],
])('previews the group "%s" in five places', (text, models) => {
  const { type, monsters } = zones.getEnemys(text);
  expect([type, monsters.map(monster => monster?.modelId)]).toEqual([1, models]);
  // Group 3 has no row, so its first place is undefined. `toMatchObject` needs an object, hence
  // the blank record, compared with an empty pattern.
  expect(monsters[0] ?? new GodPictorialInfo()).toMatchObject(
    models[0] ? { level: 10, fightPower: 2301 } : {},
  );
});

it('finds the first place for a team of a size, and the rewards of a guild boss', () => {
  given(q_stand_pos, [
    { q_id: 8, q_people_num: 3 },
    { q_id: 2, q_people_num: 3 },
  ]);
  given(q_guild_boss_reward, [
    { q_id: 1, q_type: 9 },
    { q_id: 2, q_type: 8 },
    { q_id: 3, q_type: 9 },
  ]);
  // Row 2 is expected although row 8 is listed before it.
  expect(D3ProtoManager.Instance.getQStandPosByPeopleNum(3)?.q_id).toBe(2);
  expect(zones.getGuildBossRewardsByCopyType(9)?.map(reward => reward.q_id)).toEqual([1, 3]);
  expect(zones.getGuildBossReward(7)).toBeUndefined();
});

it('tells the log of tables that were not loaded', () => {
  givenCfg({ debug: 1 });
  const lines: unknown[] = [];
  const { error } = console;
  console.error = (...line) => lines.push(...line);
  // Nothing fills `q_guild_zone` in this file; giving it rows in `beforeEach` would take away the
  // message expected here.
  expect(q_guild_zone.find(1)).toBeUndefined();
  // Restored before the lines are compared, so a mismatch there can't leave the console replaced.
  console.error = error;
  expect(lines).toEqual(['json表目录不存在q_guild_zone']);
});
