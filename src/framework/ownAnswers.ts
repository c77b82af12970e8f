import type { MessageClass } from './msgDispatcher';

interface Asker<C extends MessageClass = MessageClass> {
  /** Nobody when he has left. The next answer is still his, so he keeps his place. */
  owner?: object;
  readonly request: object;
  readonly classes: readonly C[];
  isMine(reply: InstanceType<C>): boolean;
  hear(reply: InstanceType<C>): void;
}

/**
 * Who waits for the answers to payments and questions, in the order of his requests. The hub has one wait for each class of
 * replies, so of two purchases the first would never be told. The server answers in order, and here each hears his own.
 */
export class OwnAnswers {
  private askers: Asker[] = [];

  add<C extends MessageClass>(asker: Asker<C>): void {
    this.askers.push(asker);
  }

  hear(message: object): void {
    const asker = this.askers.find(
      ({ classes, isMine }) => classes.some(type => message instanceof type) && isMine(message),
    );
    if (!asker) return;
    this.end(asker.request);
    if (asker.owner) asker.hear(message);
  }

  /** The request is the same as one that is on its way, and isn't sent. Whoever comes back so hears the answer to that. */
  join(request: object, first: object): void {
    const again = this.askers.findLast(one => one.request === request);
    if (!again) return;
    this.askers = this.askers.filter(one => one !== again);
    const left = this.askers.find(one => one.request === first && !one.owner);
    if (left) Object.assign(left, again, { request: first });
  }

  /** The server has handled it. */
  end(request: object): void {
    this.askers = this.askers.filter(one => one.request !== request);
  }

  leave(owner: object | null | undefined): void {
    for (const asker of this.askers) if (asker.owner === owner) asker.owner = undefined;
  }

  forget(): void {
    this.askers = [];
  }
}
