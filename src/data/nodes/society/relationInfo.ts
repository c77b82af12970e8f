import { services } from '../../../framework/services';
import { RelationInfoBean } from '../../../protocol/relations';
import type { RoleSimpleBean } from '../../../protocol/roleRecords';
import { RoleInfo } from './roleInfo';

/** The three lists of people, and the application that the player sends, which has no list. */
export const RelationType = { friends: 1, blackList: 2, applications: 3, apply: 4 } as const;

/** Somebody on one of the player's lists, or somebody whom the server recommends. */
export class RelationInfo {
  readonly roleInfo: RoleInfo;
  addTime = 0;
  /** Friend points of his that wait to be taken. */
  fpPointsFrom = 0;
  /** How often the player gave him some today. */
  fpPointsTo = 0;

  constructor(source: RelationInfoBean | RoleSimpleBean) {
    if (source instanceof RelationInfoBean) {
      this.roleInfo = new RoleInfo(source.role);
      this.addTime = source.addTime;
      this.fpPointsFrom = source.fpPointsFrom;
      this.fpPointsTo = source.fpPointsTo;
    } else this.roleInfo = new RoleInfo(source);
    services.data.SociData.fakeOfflineTime(this.roleInfo);
  }
}
