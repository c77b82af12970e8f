import { ReqExpedOneKeyPassMsg, ResExpedOneKeyPassMsg } from '../../src/protocol/expedition';
import { ReqShareInfoMsg, ResShareInfoMsg } from '../../src/protocol/share';
import type { MessageClass, WireMessage } from '../../src/protocol/wire';
import { onUntilTaught } from './handlers';

/**
 * What the client asks at each login about features that are still to come here: the player has nothing there yet.
 * A feature's own answer takes the place of these.
 */
const awaited: readonly (readonly [request: MessageClass, answer: MessageClass])[] = [
  [ReqExpedOneKeyPassMsg, ResExpedOneKeyPassMsg],
  [ReqShareInfoMsg, ResShareInfoMsg],
];

for (const [request, Answer] of awaited)
  onUntilTaught<WireMessage>(request, ({ send }) => send(new Answer()));
