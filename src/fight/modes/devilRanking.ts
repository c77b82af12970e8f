/*
 * Keeps a damage ranking in which the player's row is the server's count plus the damage it hasn't
 * counted yet. takeMembers rebuilds the rows from a server list, and updateOwnRow rewrites the
 * player's row and sorts again. Code that changes m_totalInjure has to call updateOwnRow for the
 * change to show.
 */
import { roleOfMember } from '../../data/nodes/devil/hitMembers';
import { services } from '../../framework/services';
import { RankMemberInfo } from '../../protocol/devilBefall';
import { PlayerDamageBean } from '../../protocol/worldBoss';

/** Who has hurt a devil how much. The player's row runs ahead of what the server has counted. */
export class DevilRanking {
  m_rankList: PlayerDamageBean[] = [];
  /** The player's damage that the server's list doesn't show yet, and that which it does. */
  m_totalInjure = 0;
  private m_userInitInjure = 0;
  private m_userInfoBean?: PlayerDamageBean;

  constructor(private readonly m_maxHP: number) {}

  takeMembers(members: readonly RankMemberInfo[]): void {
    const own = members.find(({ roleId }) => roleId === services.data.CharactorInfo.personId);
    const counted = Number(own?.dmgCnt ?? 0);
    // What the server has newly counted leaves the uncounted part, so no damage shows twice. With
    // 100 counted and 50 uncounted, a new count of 130 leaves 20, and the row stays at 150.
    if (own) this.m_totalInjure = Math.max(this.m_totalInjure - (counted - this.m_userInitInjure), 0);
    this.m_userInitInjure = counted;
    const ownRow = this.rowOf(own ?? newcomer(), services.config.Server?.serverID ?? 0);
    this.m_userInfoBean = ownRow;
    this.m_rankList = members.map(member => (member === own ? ownRow : this.rowOf(member, 0)));
    if (!own) this.m_rankList.push(ownRow);
    this.updateOwnRow();
  }

  updateOwnRow(): void {
    // Before the first list there is no row to write; the damage waits in m_totalInjure.
    if (!this.m_userInfoBean) return;
    this.m_userInfoBean.damage = BigInt(Math.floor(this.m_userInitInjure + this.m_totalInjure));
    this._sortRank();
  }

  private _sortRank(): void {
    // The damages are bigint, but a comparator has to return a number.
    this.m_rankList.sort((a, b) => Number(b.damage - a.damage));
  }

  private rowOf(member: RankMemberInfo, serverId: number): PlayerDamageBean {
    const role = Object.assign(roleOfMember(member), { serverId });
    return new PlayerDamageBean({ damage: member.dmgCnt, bossMaxHp: BigInt(this.m_maxHP), role });
  }
}

function newcomer(): RankMemberInfo {
  const { personId, name, level, avatar, guanzhiLv, avatarFrame, titleId } = services.data.CharactorInfo;
  const look = { avatarMId: avatar, trunLv: guanzhiLv, avatarFrameMId: avatarFrame, titleId };
  return new RankMemberInfo({ roleId: personId, roleName: name, lv: level, ...look });
}
