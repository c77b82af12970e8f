import { orders } from '../../core/orders';
import { sayWhy } from '../../framework/sayWhy';
import { clock } from '../../platform/clock';
import { pointer } from '../../platform/pointer';

/** For what isn't a payment nobody knows whether the server has refused it: after this time the player may try again. */
const PATIENCE = 3000;

/** Those of the screen that is being made. */
let made: ReplyGuard[] | undefined;

/** Gives the guards that come with a screen or with its parts. */
export function guardsMadeBy(make: () => void): readonly ReplyGuard[] {
  const outer = made;
  const own: ReplyGuard[] = (made = []);
  try {
    make();
  } finally {
    made = outer;
  }
  return own;
}

/**
 * Keeps a button from acting again before its reply is there. A payment or claim needs none, since it isn't sent twice: this
 * is for orders that exclude one another, for effects that play behind a tap, and for questions to others than the game
 * server. The screen with which it is made ends it when the player comes anew.
 */
export class ReplyGuard {
  /** When it began to wait, if it still may. */
  private since?: number;
  /** The connection on which the reply is to come. */
  private line = 0;

  constructor(private readonly patience = PATIENCE) {
    made?.push(this);
  }

  get waits(): boolean {
    const { since, line, patience } = this;
    if (since === undefined || line !== orders.line) return false;
    // A refusal brings no reply, but the server tells that it has handled a payment, however long that takes.
    const paid = orders.paymentsSince(since);
    const isWaiting = paid === 'onTheirWay' || (paid === 'none' && clock.now - since < patience);
    // Its button's look follows from this, too.
    if (isWaiting && pointer.isActing) sayWhy('tap', 'its button waits for an answer or an effect');
    return isWaiting;
  }

  begin(): void {
    this.since = clock.now;
    this.line = orders.line;
  }

  end(): void {
    this.since = undefined;
  }
}
