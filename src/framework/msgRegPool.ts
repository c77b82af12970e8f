import { H5Console } from './h5Console';
import type { MessageClass } from './msgDispatcher';

/** Knows which class a message id from the server stands for. */
export class MsgRegPool {
  private static instance?: MsgRegPool;
  static get Instance() {
    return (MsgRegPool.instance ??= new MsgRegPool());
  }

  private readonly messages = new Map<number, MessageClass>();

  register(id: number, type: MessageClass) {
    this.messages.set(id, type);
  }

  /** A new message of an id, or null for an id that nobody registered. */
  getMessage(id: number) {
    const type = this.messages.get(id);
    return type ? new type() : null;
  }

  /** The smallest id of a class, -1 for a class that nobody registered. */
  getMessageId(type: MessageClass) {
    const ids = [...this.messages].filter(([, registered]) => registered === type).map(([id]) => id);
    if (ids.length) return Math.min(...ids);
    H5Console.error(`not have message ${type}`);
    return -1;
  }
}
