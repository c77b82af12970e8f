import { orders } from '../../../core/orders';
import { clock } from '../../../platform/clock';
import { ReplyGuard } from '../../framework/replyGuard';

/** Milliseconds for which a screen waits for what isn't a payment. */
const PATIENCE = 5000;

/**
 * Ends the deed, and tells whether the screen still waited for it: on a slow line the player may have left since, and
 * begun another.
 */
export type Conclude = () => boolean;

/**
 * A deed that can't be taken back, from the player's word until the server's. There is one at a time. It goes on when the
 * screen is shown anew, so end it in `onLeave`.
 */
export class Underway {
  private readonly guard = new ReplyGuard(PATIENCE);
  private latest: object | undefined;

  /** `onSilence` runs when the server doesn't answer, or has refused. */
  constructor(private readonly onSilence = () => {}) {}

  get isBusy(): boolean {
    return this.guard.waits;
  }

  /** Sends after the delay, in which an effect plays. Tells whether the deed has begun. */
  begin(send: (conclude: Conclude) => void, delay = 0): boolean {
    if (this.isBusy) return false;
    this.end();
    this.guard.begin();
    const deed = (this.latest = {});
    const conclude = () => {
      const isAwaited = this.latest === deed;
      if (isAwaited) this.end();
      return isAwaited;
    };
    const go = () => {
      this.guard.begin();
      send(conclude);
      clock.loop(PATIENCE, this, this.look);
      orders.afterAnswers(() => this.latest === deed && this.look());
    };
    if (delay) clock.once(delay, this, go);
    else go();
    return true;
  }

  private look(): void {
    if (this.isBusy) return;
    clock.clear(this, this.look);
    this.onSilence();
  }

  /** A request that hasn't left yet never will. */
  end(): void {
    this.guard.end();
    this.latest = undefined;
    clock.clearAll(this);
  }
}
