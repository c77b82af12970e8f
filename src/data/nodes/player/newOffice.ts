import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { ofPlayer } from '../../../framework/ofPlayer';

/** Raised when the player has an office that he hasn't seen, or has seen it. */
export const NEW_GM_STATE_MESSAGE = 'NEW_GM_STATE_MESSAGE';

/** The idle fight sets it at a stage that gives a new office, the window of offices clears it. */
export const newOffice = ofPlayer({
  getNewGMIcon: false,

  setUnseen(isUnseen: boolean): void {
    newOffice.getNewGMIcon = isUnseen;
    MsgDispatcher.Instance.sendEvent(NEW_GM_STATE_MESSAGE);
  },
});
