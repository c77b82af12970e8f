import { GameUtils } from '../../../framework/utils/gameUtils';
import { ResCurrencyChangeMsg } from '../../../protocol/player';
import {
  type RelationInfoBean,
  ReqAddRelationMsg,
  ReqDeleteRelationMsg,
  ReqGetFpCntMsg,
  ResAddRelationMsg,
  ResDeleteRelationMsg,
  ResGaveFpPointsMsg,
  ResGetFpCntMsg,
  ResGetFpPointsMsg,
  ResRecommendsMsg,
  ResRelationListMsg,
  ResUpdateAttributMsg,
} from '../../../protocol/relations';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import { FRIENDSHIP } from '../../config/currencies';
import { DataNode } from '../dataNode';
import { RelationInfo, RelationType } from './relationInfo';
import { RoleAttribute } from './roleAttribute';
import type { RoleInfo } from './roleInfo';

/** People by the text of their ids, in the order in which they came. */
export type Relations = ReadonlyMap<string, RelationInfo>;

/** Friends, those who want to be, those who are black-listed, and the points that friends give each other. */
export class SocietyDataNode extends DataNode {
  /** How often one friend may be given points in a day. */
  max_giveCnt = 0;
  /** How often the player may still take points today. */
  m_leftFPCnt = 0;
  m_fpPoint = 0n;
  /** Friends deleted today. */
  delFriends = 0;
  /** Whom the server has last recommended, or found. */
  SociAddList: readonly RoleSimpleBean[] | null = null;
  private readonly lists = new Map<number, Map<string, RelationInfo>>();

  init(): void {
    this.on(ResRelationListMsg, ({ type, relationInfos }) => {
      this.lists.delete(type);
      this.add(type, relationInfos);
    });
    this.on(ResAddRelationMsg, ({ type, roles }) => {
      // Whom the player applies to stays where he was until he answers.
      if (type === RelationType.apply) return;
      // Whom the player puts onto one list leaves the others. Who only applies to him may be blocked, and stays so.
      if (type !== RelationType.applications)
        for (const { role } of roles)
          for (const list of this.lists.values()) list.delete(String(role.roleId));
      this.add(type, roles);
    });
    this.on(ResDeleteRelationMsg, ({ type, roleIds }) => {
      for (const id of roleIds) this.lists.get(type)?.delete(String(id));
    });
    this.on(ResUpdateAttributMsg, message => this.takeAttributes(message));
    this.on(ResGaveFpPointsMsg, ({ toRoleId, fpPointsTo }) =>
      this.setPoints('fpPointsTo', toRoleId, fpPointsTo),
    );
    this.on(ResGetFpPointsMsg, ({ oRoleId, fpPointsFrom }) =>
      this.setPoints('fpPointsFrom', oRoleId, fpPointsFrom),
    );
    this.on(ResGetFpCntMsg, message => this.takeCounts(message));
    // What was taken counts against the day's limit.
    this.onQuietly(ResGetFpPointsMsg, () => this.send(new ReqGetFpCntMsg()));
    // Draws are paid with them, and a login tells them anew.
    this.onQuietly(ResCurrencyChangeMsg, ({ currencyId, num }) => {
      if (currencyId !== FRIENDSHIP) return;
      this.m_fpPoint = num;
      this.notify();
    });
    this.on(ResRecommendsMsg, ({ roles }) => {
      this.SociAddList = roles;
    });
  }

  get SociInfoData(): ReadonlyMap<number, Relations> {
    return this.lists;
  }

  /** Nothing until the server has told of that list. */
  getDataByType(type: number): Relations | undefined {
    return this.lists.get(type);
  }

  /**
   * Accepts applications, black-lists players or applies to them, by the type. Meanwhile others may apply to the player, or
   * accept him: that is no answer.
   */
  ReqAddRelation(
    type: number,
    roleIds: readonly bigint[],
    callback?: ((reply: ResAddRelationMsg) => void) | null,
  ): void {
    const isMine = (reply: ResAddRelationMsg) => reply.type === type;
    this.ask(new ReqAddRelationMsg({ type, roleIds: [...roleIds] }), ResAddRelationMsg, callback, isMine);
  }

  isListed(type: number, playerId: bigint | string): boolean {
    return !!this.getDataByType(type)?.has(String(playerId));
  }

  ReqDeleteRelation(type: number, roleIds: readonly bigint[]): void {
    this.send(new ReqDeleteRelationMsg({ type, roleIds: [...roleIds] }));
  }

  /** Who is there may still have the time of an earlier visit's end. */
  fakeOfflineTime(role: RoleInfo): void {
    if (role.isOnline) role.setAttributeBean(RoleAttribute.offline, '0');
  }

  private add(type: number, beans: readonly RelationInfoBean[]): void {
    const list = this.lists.get(type) ?? new Map<string, RelationInfo>();
    this.lists.set(type, list);
    for (const bean of beans) {
      const info = new RelationInfo(bean);
      list.set(info.roleInfo.idStr, info);
    }
  }

  private takeAttributes({ playerId, attributs }: ResUpdateAttributMsg): void {
    for (const list of this.lists.values()) {
      const role = list.get(String(playerId))?.roleInfo;
      if (!role) continue;
      const wasThere = role.isOnline;
      for (const { type, value } of attributs) role.setAttributeBean(type, value);
      const hasLeft = wasThere && !role.isOnline;
      if (hasLeft && !role.offline)
        role.setAttributeBean(RoleAttribute.offline, String(Math.floor(GameUtils.ServerTime / 1000)));
      this.fakeOfflineTime(role);
    }
  }

  private setPoints(
    field: 'fpPointsTo' | 'fpPointsFrom',
    ids: readonly bigint[],
    points: readonly number[],
  ): void {
    ids.forEach((id, i) => {
      const friend = this.lists.get(RelationType.friends)?.get(String(id));
      if (friend) friend[field] = points[i] ?? friend[field];
    });
  }

  private takeCounts({ leftFpCnt, fpPoint, maxGiveCnt, delFriends }: ResGetFpCntMsg): void {
    this.m_leftFPCnt = leftFpCnt;
    this.m_fpPoint = fpPoint;
    this.max_giveCnt = maxGiveCnt;
    this.delFriends = delFriends;
  }
}
