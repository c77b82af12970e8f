import { orders } from '../../core/orders';
import { sayWhy } from '../../framework/sayWhy';
import { clock } from '../../platform/clock';

/** For what isn't a payment nobody knows whether the server has refused it: after this time the player may try again. */
const PATIENCE = 3000;
const DOUBLE_TAP = 500;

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
 * Keeps a button from acting again before its reply is there, or for a double tap. A payment or claim needs none, since it
 * isn't sent twice: this is for buttons behind which effects play or several orders follow one another, and for questions
 * to others than the game server. The screen with which it is made ends it when the player comes anew.
 *
 * Where a screen offers several things that need not wait for one another, as do the rewards of a list, say which is
 * tapped: `waitsFor(id)`, `begin(id)`.
 */
export class ReplyGuard {
  private thing: unknown;
  private since = 0;
  private until = Number.NEGATIVE_INFINITY;
  /** The connection on which the reply is to come. */
  private line = 0;

  constructor(private readonly patience = PATIENCE) {
    made?.push(this);
  }

  get waits(): boolean {
    const isWaiting = clock.now < this.until && this.line === orders.line && !this.isHandled;
    if (isWaiting) sayWhy('tap', 'its button waits for an answer, or this was a double tap');
    return isWaiting;
  }

  /** A refusal brings no reply, but the server tells that it has handled the payment. */
  private get isHandled(): boolean {
    const isDoubleTap = clock.now < this.since + DOUBLE_TAP;
    return !isDoubleTap && !!orders.hasHandledSince(this.since);
  }

  waitsFor(thing: unknown): boolean {
    const isOther = thing !== undefined && this.thing !== undefined && thing !== this.thing;
    return !isOther && this.waits;
  }

  /** What is begun without a thing concerns them all. */
  begin(thing?: unknown): void {
    this.thing = thing;
    this.since = clock.now;
    this.until = this.since + this.patience;
    this.line = orders.line;
  }

  end(): void {
    this.until = Math.min(this.until, this.since + DOUBLE_TAP);
  }
}
