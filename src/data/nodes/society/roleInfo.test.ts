/*
 * Checks how `RoleInfo` reads its table of facts and what survives when it is filled again from
 * another kind of source. The first three tests work on views built by hand. The last one sends
 * guild messages to a player's data and copies his `CharactorInfo` into a view after each step, so
 * it covers the path from the message to the view.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../../../test/givenPlayer';
import { CrossArenaPlayerSimple } from '../../../protocol/crossArena';
import {
  GuildInfo,
  GuildSimpleInfo,
  ResChangeGuildBadgeMsg,
  ResGuildAloneGuildInfoMsg,
  ResGuildGetGuildListMsg,
  ResGuildIdAndNameMsg,
  ResGuildRenameMsg,
} from '../../../protocol/guild';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { PlayerInfo } from '../player/playerInfo';
import { RoleInfo } from './roleInfo';

const facts = (...pairs: [type: number, value: string][]) =>
  pairs.map(([type, value]) => new RoleSimpleAttributeBean({ type, value }));
/**
 * The id lies above 2 ** 53, so a detour through a number would lose its last digit and the
 * expected text would end in 6 instead of 7.
 */
const record = (...pairs: [number, string][]) =>
  new RoleSimpleBean({ roleId: 2n ** 60n + 1n, serverId: 3, attributes: facts(...pairs) });

test('the later of two facts counts, and missing or broken ones read as nothing', () => {
  // Type 2 is the name, set twice into the same map entry. The level "x" becomes NaN and then 0;
  // "1.5" fails the integer pattern, where `BigInt` itself would throw.
  const role = new RoleInfo(record([2, 'Ann'], [2, 'Anna'], [3, 'x'], [209, '1.5']));
  expect([role.idStr, role.serverId, role.name]).toEqual(['1152921504606846977', 3, 'Anna']);
  expect([role.guildName, role.guildBadge, role.level, role.offline]).toEqual(['', 0, 0, 0n]);
});

// The record brings its own server, so 3 replaces the 8 of the constructor, while a `PlayerInfo`
// without a server leaves it. Fight power and ladder rank are not among the facts that a
// `PlayerInfo` writes, so 900 and 4 stay.
test('a refill keeps what its source lacks; a new list of facts does not', () => {
  const role = new RoleInfo(record([15, '100']), 8);
  role.ladderRank = 4;
  role.setRoleInfo(record([15, '900']));
  role.setRoleInfoByPlayerInfo(Object.assign(new PlayerInfo(), { personId: 5n, vipLv: 2 }));
  expect([role.id, role.serverId, role.fightPower, role.ladderRank, role.viptype]).toEqual([
    5n,
    3,
    900,
    4,
    2,
  ]);
  // This clears the table, but the id is also held in a field of its own and outlives it.
  role.setAttribute(facts([3, '9']));
  expect([role.id, role.level, role.ladderRank]).toEqual([5n, 9, 0]);
});

test('an empty view takes its id from the facts, and one of the arena from its summary', () => {
  // With no source the id field is still 0n, so the getter falls back to fact 1.
  const robot = new RoleInfo(null, 6);
  robot.setAttribute(facts([1, '7']));
  expect([robot.id, robot.serverId]).toEqual([7n, 6]);
  const rival = new RoleInfo(
    new CrossArenaPlayerSimple({ playerId: 9n, guilName: 'Owls', teamFightPower: 70n }),
  );
  expect([rival.id, rival.guildName, rival.fightPower]).toEqual([9n, 'Owls', 70]);
});

test("the player's own view has his guild's name and badge, also when they change", () => {
  const { data, tell } = givenPlayer();
  const view = new RoleInfo();
  // A view holds copies, so it must be refilled before each look. Empty names and a badge of 0 are
  // written too, and the old guild's don't linger.
  const guild = () => {
    view.setRoleInfoByPlayerInfo(data.CharactorInfo);
    return [view.guildName, view.guildBadge];
  };
  const named = { guildId: 4n, guildName: 'Owls' };
  tell(
    new ResGuildIdAndNameMsg(named),
    new ResGuildAloneGuildInfoMsg({ guildInfo: new GuildInfo({ ...named, badgeQid: 3 }) }),
  );
  expect(guild()).toEqual(['Owls', 3]);
  // The last message is about guild 9, which isn't his, and must leave his badge at 5.
  tell(
    new ResGuildRenameMsg({ guildId: 4n, guildName: 'Larks' }),
    new ResChangeGuildBadgeMsg({ guildId: 4n, badgeQid: 5 }),
    new ResChangeGuildBadgeMsg({ guildId: 9n, badgeQid: 6 }),
  );
  expect(guild()).toEqual(['Larks', 5]);
  // The badge 6 told earlier for guild 9 isn't remembered; it comes only with the guild list
  // below.
  tell(new ResGuildIdAndNameMsg({ guildId: 9n, guildName: 'Foxes' }));
  expect(guild(), 'in a guild of which he knows no more yet').toEqual(['Foxes', 0]);
  const foxes = new GuildSimpleInfo({ guildId: 9n, guildName: 'Foxes', badgeQid: 6 });
  tell(new ResGuildGetGuildListMsg({ guildList: [foxes] }));
  expect(guild()).toEqual(['Foxes', 6]);
  tell(new ResGuildIdAndNameMsg());
  expect(guild()).toEqual(['', 0]);
});
