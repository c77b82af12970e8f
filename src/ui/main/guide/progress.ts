import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ofPlayer } from '../../../framework/ofPlayer';
import { ReqStorySaveTalkGroupMsg } from '../../../protocol/story';

/** How far the player has come: the groups of steps that he has done. */
export const progress = ofPlayer({
  completeGuideGroups: [] as number[],
  /** The talk that the server keeps for the account. Whoever has one is through the tutorial. */
  serverSaveId: -1,
  /** Whether the server has told all this. */
  isGuideInited: false,

  /** An id may come as a text. */
  checkGroupIdIsComplete(groupId: number | string): boolean {
    return progress.completeGuideGroups.includes(Number(groupId));
  },

  addCompleteGroupId(groupId: number | string): void {
    if (!progress.checkGroupIdIsComplete(groupId)) progress.completeGuideGroups.push(Number(groupId));
  },

  /** Nothing comes back: the group counts as done at once. */
  sendServerSaveGroupId(groupId: number): void {
    MsgDispatcher.Instance.sendNetData(new ReqStorySaveTalkGroupMsg({ talkGroup: groupId }));
    progress.addCompleteGroupId(groupId);
  },
});
