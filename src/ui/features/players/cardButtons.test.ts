/*
 * Checks which buttons a player's card offers, and in which order, as seen by one vice leader.
 * Each case names the player looked at, the flags of the request, his guild job and the expected
 * keys. The setup gives the viewer one friend, one blocked player, a guild and a place on the
 * ladder, so a case differs only in whom he looks at and how.
 */
import { expect, test, vi } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { q_guildpower } from '../../../data/config/guild/guildRights';
import { RoleAttribute } from '../../../data/nodes/society/roleAttribute';
import { MemberInfo } from '../../../protocol/guild';
import { RelationInfoBean, ResRelationListMsg } from '../../../protocol/relations';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { PlayerInfoParam } from '../../framework/utils/playerLookup';
import { cardButtons } from './cardButtons';

const [ME, FRIEND, BLOCKED, STRANGER] = [1n, 2n, 3n, 4n];
const role = (roleId: bigint, job = 50) =>
  new RoleSimpleBean({
    roleId,
    attributes: [new RoleSimpleAttributeBean({ type: RoleAttribute.guildJob, value: String(job) })],
  });
const listOf = (type: number, id: bigint) =>
  new ResRelationListMsg({ type, relationInfos: [new RelationInfoBean({ role: role(id) })] });
/**
 * The viewer stands at 10, so rank 3 is above him and offers just the fight, while rank 30 also
 * offers the sweep.
 */
const onLadder = (rank: number) => ({ isLadder: true, data: { rank, botModelId: 0 } });

test.each<[string, bigint, Partial<PlayerInfoParam>, number, (number | string)[]]>([
  ['the player himself', ME, {}, 50, []],
  ['a stranger', STRANGER, { compBtn: true }, 50, [415, 411, 640, 413, 641]],
  ['a friend', FRIEND, { blackBtn: false }, 50, [411, 641]],
  ['a blocked elder', BLOCKED, { guildBtn: true }, 30, [476, 499, 418]],
  ['a blocked member, who cannot sink', BLOCKED, { guildBtn: true }, 50, [476, 418]],
  ['a blocked equal', BLOCKED, { guildBtn: true }, 20, [476]],
  ['somebody above on the ladder', STRANGER, onLadder(3), 50, ['ladder_fight']],
  ['somebody below', STRANGER, onLadder(30), 50, ['ladder_fight', 'ladder_sweep']],
])('a vice leader looks at %s', (_, id, flags, job, keys) => {
  // The viewer's job is 20, which here may lower and remove but neither raise nor hand over. That
  // gives 499 and 418 against job 30, only 418 against 50, and nothing against an equal 20.
  given(q_guildpower, [{ q_id: 20, q_downjob: 1, q_remove: 1 }]);
  const { data, tell } = givenPlayer({ guild: 9n }, { enableComplainPlayer: 1 });
  tell(listOf(1, FRIEND), listOf(2, BLOCKED));
  const guild = data.GuildNode.getData();
  const members = [role(ME, 20), role(id, job)].map(one => new MemberInfo({ role: one }));
  const memberList = new Map([[9n, members]]);
  // The real data is spread into a copy, so only the member list is replaced and the rest stays as
  // the node made it.
  vi.spyOn(data.GuildNode, 'getData').mockReturnValue({ ...guild, memberList } as typeof guild);
  const ladder = data.LadderNode.getData();
  vi.spyOn(data.LadderNode, 'getData').mockReturnValue({ ...ladder, myRank: 10 } as typeof ladder);
  const param = Object.assign(new PlayerInfoParam(id), flags);
  expect(cardButtons(param).map(({ key }) => key)).toEqual(keys);
});
