import { type MessageClass, MsgDispatcher } from '../../framework/msgDispatcher';
import { isPayment, isQuestion, type WireMessage } from '../../protocol/wire';
import { GameConfig } from '../gameConfig';

/**
 * Sends a request and hands over the first reply of these classes; whoever waits for several is then free of the
 * others. `isMine` passes over replies that belong to somebody else. Each payment and each `question` hears its own
 * answer; else a later wait for the same class takes the place of this one, as the hub has one for each in the whole
 * client.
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
  const take = (reply: InstanceType<C>) => {
    hub.removeNetListenOnce(owner, take);
    if (isMine(reply)) fn(reply);
    else wait();
  };
  const wait = () => hub.addNetListenOnce(owner, take as (message: object) => void, ...classes);
  // Without heartbeats nobody learns that a request has been passed over, and the next would wait behind it for ever.
  const hasHeartbeats = GameConfig.heartBeatTimeout > 0;
  if (hasHeartbeats && (isPayment(request) || isQuestion(request)))
    hub.ownAnswers.add({ owner, request, classes, isMine, hear: fn });
  else wait();
  hub.sendNetData(request);
}
