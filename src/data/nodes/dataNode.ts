import { askServer } from '../../core/orders';
import { type MessageClass, MsgDispatcher } from '../../framework/msgDispatcher';
import { Signal } from '../../framework/signal';
import type { WireMessage } from '../../protocol/wire';

type MessageOf<C extends readonly MessageClass[]> = InstanceType<C[number]>;
type ClassesAndHandler<C extends readonly MessageClass[]> = [...C, (message: MessageOf<C>) => unknown];

/**
 * Keeps what the server says about one feature, answers questions about it and sends the feature's requests. A new
 * node needs its file and its line in `nodeTable.ts`:
 *
 *     export class ArenaBoxDataNode extends DataNode {
 *       private status?: ResArenaBoxAwardStatusMsg;
 *
 *       init() {
 *         this.on(ResArenaBoxAwardStatusMsg, message => {
 *           this.status = message;
 *         });
 *       }
 *
 *       getData() {
 *         return this.status;
 *       }
 *
 *       reqBoxAward(index: number) {
 *         this.send(new ReqArenaBoxAwardMsg({ index }));
 *       }
 *     }
 *
 * When a player leaves his account, all fields become by themselves as they were after `init`. A `ResMyPlayerInfoMsg` comes
 * with every login, also after a lost connection, while screens stay open: only what the server tells anew by itself is
 * emptied there.
 */
export abstract class DataNode {
  /** Raised when the state has changed. */
  readonly updateNotify = new Signal();

  /** Called once, when all nodes are there: begins to listen. */
  abstract init(): void;

  getData(): unknown {
    return undefined;
  }

  setData(_value: unknown): void {}

  /** Follows messages, and tells of the change after each of them. */
  protected on<C extends readonly MessageClass[]>(...following: ClassesAndHandler<C>): void {
    const { classes, handler } = split(following);
    const follow = (message: object) => {
      handler(message);
      this.notify();
    };
    MsgDispatcher.Instance.addNetListen(this, follow, ...classes);
  }

  /** Follows messages, and leaves it to the handler to tell when something has changed. */
  protected onQuietly<C extends readonly MessageClass[]>(...following: ClassesAndHandler<C>): void {
    const { classes, handler } = split(following);
    MsgDispatcher.Instance.addNetListen(this, handler, ...classes);
  }

  /** A node whose messages come in bursts overrides this, to tell once after the last of them. */
  protected notify(): void {
    this.updateNotify.dispatch();
  }

  protected send(request: object): void {
    MsgDispatcher.Instance.sendNetData(request);
  }

  /**
   * Sends a request and hands its reply to the callback, when the node has taken it in. What `askServer` says of payments
   * and others holds here, too, also of `isMine`.
   */
  protected ask<M extends WireMessage>(
    request: WireMessage,
    reply: new () => M,
    callback?: ((message: M) => unknown) | null,
    isMine?: (message: M) => boolean,
  ): void {
    if (callback) askServer(this, request, reply, answer => callback.call(this, answer), isMine);
    else this.send(request);
  }
}

function split(following: readonly unknown[]) {
  return {
    classes: following.slice(0, -1) as MessageClass[],
    handler: following.at(-1) as (message: object) => unknown,
  };
}
