import { Message } from '../framework/message';
import { type MessageClass, MsgDispatcher } from '../framework/msgDispatcher';
import { ifStillHere } from './whereabouts';

const owner = {};

/**
 * For a tap whose meaning follows from what the server may still be telling, such as whether a fight is left: `act` runs
 * when that is known. Whoever has gone elsewhere meanwhile, or has tapped something else that waits, is left in peace.
 */
export function whenTold(answer: MessageClass, act: () => void): void {
  const hub = MsgDispatcher.Instance;
  const end = () => {
    hub.removeNetListen(owner);
    for (const event of [Message.PASSED_OVER, Message.CHANGE_ACCOUNT]) hub.removeListener(event, owner);
  };
  end();
  if (hub.hasTold(answer)) {
    act();
    return;
  }
  const goOn = ifStillHere(act);
  const look = () => {
    if (!hub.hasTold(answer)) return;
    end();
    goOn();
  };
  hub.addNetListen(owner, look, answer);
  hub.addListener(Message.PASSED_OVER, owner, look);
  hub.addListener(Message.CHANGE_ACCOUNT, owner, end);
}
