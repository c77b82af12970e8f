import { orders } from '../../core/orders';
import { sayWhy } from '../../framework/sayWhy';
import { clock } from '../../platform/clock';
import { pointer } from '../../platform/pointer';

/** Milliseconds. What ends without a word, as an order that was refused and is no payment, keeps nobody waiting for longer. */
const PATIENCE = 15_000;

/**
 * Whether a screen is busy with what the player has ordered there: an effect that plays first, or orders that exclude one
 * another. A payment or claim by itself needs none, since it isn't sent twice. Each screen has one, which ends when he comes
 * anew.
 */
export class ReplyGuard {
  private since?: number;

  get waits(): boolean {
    const { since } = this;
    if (since === undefined) return false;
    // A refusal brings no reply, but the server tells that it has handled a payment, however long that takes.
    const paid = orders.paymentsSince(since);
    const isWaiting = paid === 'onTheirWay' || (paid === 'none' && clock.now - since < PATIENCE);
    // Its button's look follows from this, too.
    if (isWaiting && pointer.isActing) sayWhy('tap', 'its screen waits for an answer or an effect');
    return isWaiting;
  }

  begin(): void {
    this.since = clock.now;
  }

  end(): void {
    this.since = undefined;
  }
}
