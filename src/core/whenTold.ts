import { Message } from '../framework/message';
import { type MessageClass, MsgDispatcher } from '../framework/msgDispatcher';
import { sayWhy } from '../framework/sayWhy';
import { clock } from '../platform/clock';
import { hasTold } from './orders';
import { ifStillHere } from './whereabouts';

/** Of the tap that waits. */
let endWait = () => {};

/**
 * For a tap whose meaning follows from what the server may still be telling, such as whether a fight is left: `act` runs
 * when that is known. Whoever has gone elsewhere meanwhile, or has tapped something else that waits, is left in peace.
 * Answers from before `since` of the `newsCount` don't count.
 */
export function whenTold(answer: MessageClass, act: () => void, since = 0): void {
  endWait();
  if (hasTold(answer, since)) {
    act();
    return;
  }
  sayWhy('tap', `it waits until the server has sent ${answer.name}`);
  const goOn = ifStillHere(act);
  // The screen itself may hear the answer after this.
  endWait = onceTold(answer, () => clock.callLater({}, goOn), since);
}

/** The same for a screen, which waits whatever the player taps meanwhile. It ends the wait with what this gives. */
export function onceTold(answer: MessageClass, act: () => void, since = 0): () => void {
  const hub = MsgDispatcher.Instance;
  const owner = {};
  const end = () => {
    hub.removeNetListen(owner);
    for (const event of [Message.PASSED_OVER, Message.CHANGE_ACCOUNT]) hub.removeListener(event, owner);
  };
  const look = () => {
    if (!hasTold(answer, since)) return;
    end();
    act();
  };
  hub.addNetListen(owner, look, answer);
  hub.addListener(Message.PASSED_OVER, owner, look);
  hub.addListener(Message.CHANGE_ACCOUNT, owner, end);
  look();
  return end;
}
