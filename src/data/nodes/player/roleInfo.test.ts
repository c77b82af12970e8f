/*
 * Checks how a `RoleInfo` reads the texts it holds, and which of them survive when it is filled a
 * second time.
 */
import { expect, test } from 'vitest';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { PlayerInfo } from './playerInfo';
import { RoleCode, RoleInfo } from './roleInfo';

const facts = (...pairs: [type: number, value: string][]) =>
  pairs.map(([type, value]) => new RoleSimpleAttributeBean({ type, value }));

test('what a record lacks is empty, and of two entries the later counts', () => {
  // The second level overwrites the first under the same code, so 5 remains. 'soon' is no whole
  // number, and `offline` reads as 0n.
  const attributes = facts([2, 'Ann'], [3, '4'], [3, '5'], [10, 'soon']);
  const role = new RoleInfo(new RoleSimpleBean({ roleId: 9n, serverId: 2, attributes }));
  expect([role.idStr, role.serverId, role.name, role.level]).toEqual(['9', 2, 'Ann', 5]);
  expect([role.guildName, role.guildBadge, role.offline]).toEqual(['', 0, 0n]);
});

test('filling it again keeps what only its owner has set', () => {
  const me = Object.assign(new PlayerInfo(), { personId: 3n, vipLv: 2 });
  const role = new RoleInfo(me, 7);
  role.setAttributeBean(RoleCode.guildBadge, '12');
  role.ladderRank = 40;
  // A `PlayerInfo` brings neither guild badge nor ladder rank, so 12 and 40 stay; the server id
  // stays 7 because none is passed.
  role.setRoleInfoByPlayerInfo(Object.assign(me, { vipLv: 4 }));
  expect([role.id, role.serverId, role.viptype, role.guildBadge, role.ladderRank]).toEqual([
    3n,
    7,
    4,
    12,
    40,
  ]);
});

test('one that is made of nothing takes its id from the list', () => {
  const role = new RoleInfo(null, 5);
  // The id is 0n until now and counts as missing, so the one in the list isn't overwritten.
  role.setAttribute(facts([1, '7']));
  expect([role.id, role.serverId]).toEqual([7n, 5]);
});
