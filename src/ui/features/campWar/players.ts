import { services } from '../../../framework/services';
import { CrossSvsPlayerInfo } from '../../../protocol/campWar';

/** Where a player's card is opened from, when it is to offer a comparison. */
export const WITH_COMPARISON = 3;

/** The player, as the war would tell others of him. */
export function myFighter(): CrossSvsPlayerInfo {
  const me = services.data.CharactorInfo;
  return new CrossSvsPlayerInfo({
    playerId: me.personId,
    playerName: me.name,
    avatarId: me.avatar,
    avFrameId: me.avatarFrame,
    titleId: me.titleId,
    level: me.level,
    vipLv: me.vipLv,
    vipShowState: me.vipShowState,
    truncheonLv: me.guanzhiLv,
    officeMarkCnt: me.totalMarkLv,
  });
}
