import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { GameUtils } from '../../framework/utils/gameUtils';
import { clock } from '../../platform/clock';

/** When somebody last looked for what had come of an order. */
export const search = { begunAt: -Infinity };

/**
 * For an order that may have been carried out though its answer was lost with the connection: `find` looks for what came
 * of it after the next login. Gives what ends that, to be called with the answer.
 */
export function ifLost(find: (since: number) => void): () => void {
  const hub = MsgDispatcher.Instance;
  const since = GameUtils.ServerTime;
  const owner = {};
  const end = () => {
    hub.removeListener(Message.RECONNECT_SOCKET, owner);
    hub.removeListener(Message.CHANGE_ACCOUNT, owner);
  };
  hub.addListener(Message.CHANGE_ACCOUNT, owner, end);
  hub.addListener(Message.RECONNECT_SOCKET, owner, () => {
    end();
    search.begunAt = clock.now;
    find(since);
  });
  return end;
}
