import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ofPlayer } from '../../../framework/ofPlayer';
import { AchieveProtoManager } from '../../config/achieveProtoManager';

/** Raised when the player has an office that he hasn't seen, or has seen it. */
export const NEW_GM_STATE_MESSAGE = 'NEW_GM_STATE_MESSAGE';

/** The idle fight sets it when it has passed a stage that gives a new office, the window of offices clears it. */
export const newOffice = ofPlayer({
  getNewGMIcon: false,

  /** The idle fight has moved on, perhaps by several stages. */
  onStage(before: number, stageId: number): void {
    const givers = [...AchieveProtoManager.Instance.q_office_by_stageid.keys()];
    if (givers.some(stage => before < stage && stage <= stageId)) newOffice.setUnseen(true);
  },

  setUnseen(isUnseen: boolean): void {
    newOffice.getNewGMIcon = isUnseen;
    MsgDispatcher.Instance.sendEvent(NEW_GM_STATE_MESSAGE);
  },
});
