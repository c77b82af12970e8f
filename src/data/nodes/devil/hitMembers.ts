/*
 * Keeps a list of members sorted by rank while the server reports changes one member at a time.
 * changeMember and addMember both edit the given array in place and then let one shared step shift
 * the other ranks and sort again. roleOfMember turns an entry into the general role record.
 */
import type { MemInfoParam, RankMemberInfo } from '../../../protocol/devilBefall';
import { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { RoleAttribute } from '../society/roleAttribute';

// Those who have hit a devil, in the order of their damage.

/** The numbers by which the server names a member's fields. */
const m_sbMemberField = {
  0: 'roleName',
  1: 'lv',
  2: 'avatarMId',
  3: 'avatarFrameMId',
  4: 'trunLv',
  71: 'dmgCnt',
  72: 'joinCnt',
  73: 'rank',
} as const;

/**
 * A rank below 1 means unranked and sorts behind all ranked members; two unranked ones compare as
 * equal and keep their order.
 */
const placeOf = ({ rank }: RankMemberInfo) => (rank < 1 ? Number.MAX_SAFE_INTEGER : rank);
export const _hitMemSort = (a: RankMemberInfo, b: RankMemberInfo): number => placeOf(a) - placeOf(b);

/** The server tells only the rank of the one who has moved. */
export function changeMember(
  members: RankMemberInfo[],
  playerId: bigint,
  changes: readonly MemInfoParam[],
): void {
  const member = members.find(({ roleId }) => roleId === playerId);
  if (!member) return;
  // Must be read before the loop, which may overwrite the rank in the same object.
  const oldRank = member.rank;
  for (const change of changes) _setupMemberChangeParam(change, member);
  if (member.rank !== oldRank) __upateHitMemberOrder(members, oldRank, member);
}

export function addMember(members: RankMemberInfo[], member: RankMemberInfo): void {
  const known = members.findIndex(({ roleId }) => roleId === member.roleId);
  // A known member is taken out first so that he isn't listed twice. A new one counts as coming
  // from rank 0, which leaves no gap to close.
  const oldRank = known < 0 ? 0 : members.splice(known, 1)[0].rank;
  members.push(member);
  __upateHitMemberOrder(members, oldRank, member);
}

export function roleOfMember(member: RankMemberInfo): RoleSimpleBean {
  const facts = [
    [RoleAttribute.name, member.roleName],
    [RoleAttribute.level, member.lv],
    [RoleAttribute.avatarid, member.avatarMId],
    [RoleAttribute.officeRank, member.trunLv],
    [RoleAttribute.avatarFrameMid, member.avatarFrameMId],
    [RoleAttribute.titleId, member.titleId],
  ] as const;
  const attributes = facts.map(
    ([type, value]) => new RoleSimpleAttributeBean({ type, value: String(value) }),
  );
  return new RoleSimpleBean({ roleId: member.roleId, attributes });
}

function _setupMemberChangeParam({ key, value }: MemInfoParam, member: RankMemberInfo): void {
  // Unlisted keys are ignored. Damage is checked for digits first because BigInt throws on text
  // such as "1.5"; other numeric fields fall back to 0.
  const field = m_sbMemberField[key as keyof typeof m_sbMemberField];
  if (field === 'roleName') member.roleName = value;
  else if (field === 'dmgCnt') member.dmgCnt = /^\d+$/.test(value) ? BigInt(value) : 0n;
  else if (field) member[field] = Number(value) || 0;
}

/** The others close the gap that he leaves, and make room where he goes. */
function __upateHitMemberOrder(members: RankMemberInfo[], oldRank: number, moved: RankMemberInfo): void {
  // Closing the gap must come before making room. Moving from 2 to 5 turns 3, 4, 5 into 2, 3, 4,
  // while 6 drops to 5 and returns to 6.
  for (const other of members) {
    if (other === moved || other.rank < 1) continue;
    if (oldRank > 0 && other.rank > oldRank) other.rank--;
    if (moved.rank > 0 && other.rank >= moved.rank) other.rank++;
  }
  members.sort(_hitMemSort);
}
