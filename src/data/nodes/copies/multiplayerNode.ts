/*
 * Keeps a record for each player met, by id, and changes it in place as news of level, looks and
 * name comes in. All messages are followed quietly, so `updateNotify` stays silent; a farewell
 * alone is passed on as an event, after the map has been emptied of those who left.
 */
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ResChangePlayerNameToClientMsg, ResPlayerLevelUpMsg } from '../../../protocol/player';
import {
  ChangeFacadeMsg,
  type MeetPlayerBaseInfo,
  ResSglByeNtfyMsg,
  ResSglMeetNtfyMsg,
  type SglPlayerMeetInfo,
} from '../../../protocol/relations';
import { DataNode } from '../dataNode';

const RENAMED = 1;

/** The other players who are on the player's scene. */
export class MultiplayerNode extends DataNode {
  private readonly met = new Map<bigint, SglPlayerMeetInfo>();

  init(): void {
    this.onQuietly(ResSglMeetNtfyMsg, ({ playerInfos }) => {
      // An entry without `baseInfo` has no id to be kept under. A second meeting replaces the old
      // record.
      for (const info of playerInfos) if (info.baseInfo) this.met.set(info.baseInfo.id, info);
    });
    this.onQuietly(ResSglByeNtfyMsg, bye => {
      for (const id of bye.meetObjId) this.met.delete(id);
      MsgDispatcher.Instance.sendEvent(Message.Server_ResSglByeNtfyMsg, bye);
    });
    this.onQuietly(ResPlayerLevelUpMsg, ({ personId, currentLevel }) => {
      const player = this.player(personId);
      if (player) player.lv = currentLevel;
    });
    this.onQuietly(ChangeFacadeMsg, ({ playerId, facadeType, facadePos, modelId }) => {
      for (const look of this.player(playerId)?.facade?.facades ?? []) {
        if (look.facadeType === facadeType && look.facadePos === facadePos) look.modelId = modelId;
      }
    });
    this.onQuietly(ResChangePlayerNameToClientMsg, ({ playerId, result, newname }) => {
      const player = this.player(playerId);
      if (player && result === RENAMED) player.name = newname;
    });
  }

  override getData(): ReadonlyMap<bigint, SglPlayerMeetInfo> {
    return this.met;
  }

  private player(id: bigint): MeetPlayerBaseInfo | undefined {
    // Only the first entry is read and changed. Unknown ids give undefined, which the handlers
    // skip.
    return this.met.get(id)?.playerInfo[0];
  }
}
