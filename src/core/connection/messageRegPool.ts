import type { MessageClass } from '../../framework/msgDispatcher';
import { MsgRegPool } from '../../framework/msgRegPool';
import { registerMessages } from '../../protocol/register';

/** Knows every message of the game server by its id. It must exist before the first frame is read. */
export class MessageRegPool {
  private static instance?: MessageRegPool;
  static get Instance(): MessageRegPool {
    return (MessageRegPool.instance ??= new MessageRegPool());
  }

  private constructor() {
    registerMessages();
  }

  register(id: number, type: MessageClass): void {
    MsgRegPool.Instance.register(id, type);
  }

  getMessage(id: number): object | null {
    return MsgRegPool.Instance.getMessage(id);
  }

  getMessageId(type: MessageClass): number {
    return MsgRegPool.Instance.getMessageId(type);
  }
}
