import { type MessageClass, MsgDispatcher } from '../../framework/msgDispatcher';
import { type WireMessage, wordingOf } from '../../protocol/wire';
import { GameConfig } from '../gameConfig';

/**
 * Sends a request and hands over the first reply of these classes; whoever waits for several is then free of the
 * others. Of several requests on their way each hears its own answer, also if that doesn't say what it is about; who has
 * asked the same twice hears one. `isMine` passes over what the server tells unasked.
 */
export function askServer<C extends MessageClass>(
  owner: object,
  request: WireMessage,
  replies: C | readonly C[],
  fn: (reply: InstanceType<C>) => void,
  isMine: (reply: InstanceType<C>) => boolean = () => true,
): void {
  const hub = MsgDispatcher.Instance;
  const classes = [replies].flat() as C[];
  const inOrder = GameConfig.heartBeatTimeout > 0;
  hub.ownAnswers.add({ owner, request, wording: wordingOf(request), classes, inOrder, isMine, hear: fn });
  hub.sendNetData(request);
}
