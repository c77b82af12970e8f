/*
 * Turns players of the peak arena into the records that the cross arena's player card shows.
 * Records are kept in `Players` by id and refilled on each conversion, so whoever holds one sees
 * the newer values.
 */
import { ofPlayer } from '../../../framework/ofPlayer';
import {
  CrossArenaGodInfo,
  CrossArenaGodTroop,
  CrossArenaPlayerInfo,
  CrossArenaPlayerSimple,
} from '../../../protocol/crossArena';
import type { TopArenaPlayer } from '../../../protocol/topArena';
import { CheckPlayer } from '../../framework/utils/playerLookup';

/** From where the card of a player is opened. */
export const PEAK_ORIGIN = 3;

/** By the text of their ids. */
export const Players = ofPlayer(new Map<string, CrossArenaPlayerInfo>());

/**
 * `_flag` has no effect. The record is refreshed before the card opens.
 */
export function ShowPlayer(player: TopArenaPlayer, _flag?: number): void {
  const { playerId, serverId } = player.info;
  const record = TopArenaPlayer2CrossArenaPlayer(player);
  CheckPlayer(playerId, PEAK_ORIGIN, { record, serverId, showBtn: false });
}

/** The record that a player's card shows. One player always has the same. */
export function TopArenaPlayer2CrossArenaPlayer({ info, troopList }: TopArenaPlayer): CrossArenaPlayerInfo {
  const record = Players.get(String(info.playerId)) ?? new CrossArenaPlayerInfo();
  const { playerId, serverId, level, avatarId, avFrameId, titleId, vipLv, vipShowState } = info;
  // Fields are copied onto the existing object, several under other names. `BigInt` throws on a
  // fraction, so the power has to be whole.
  record.playerInfo = Object.assign(record.playerInfo ?? new CrossArenaPlayerSimple(), {
    ...{ playerId, serverId, level, avatarId, avFrameId, titleId, vipLv, vipShowState },
    name: info.playerName,
    sex: info.gender,
    guilName: info.guildName,
    guildBadgeId: info.badgeQid,
    truncheonLv: info.guanzhiLv,
    teamFightPower: BigInt(info.fightPower),
  });
  // Troops and gods are matched by position: the second troop refills the second object. Those
  // beyond the new lists are dropped.
  record.troops = troopList.map(({ index, fightPower, godList }, k) => {
    const troop = record.troops[k] ?? new CrossArenaGodTroop();
    // `alive` is taken out, so it isn't copied onto the card's god.
    const gods = godList.map(({ alive, ...god }, j) =>
      Object.assign(troop.gods[j] ?? new CrossArenaGodInfo(), god),
    );
    return Object.assign(troop, { index, fightPower: BigInt(fightPower), gods });
  });
  Players.set(String(playerId), record);
  return record;
}
