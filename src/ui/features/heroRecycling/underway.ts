import { orders } from '../../../core/orders';
import { sayWhy } from '../../../framework/sayWhy';
import { clock } from '../../../platform/clock';

/** A screen waits so long for a reply; then it may ask again. */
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
  private waits = false;
  /** The connection on which the answer is to come, once the deed is sent. */
  private line: number | undefined;
  private latest: object | undefined;

  /** `onSilence` runs when the server doesn't answer, or has refused. */
  constructor(private readonly onSilence?: () => void) {}

  get isBusy(): boolean {
    const { line } = orders;
    return this.waits && (this.line ?? line) === line;
  }

  /** Sends after the delay, in which an effect plays. Tells whether the deed has begun. */
  begin(send: (conclude: Conclude) => void, delay = 0): boolean {
    if (this.isBusy) {
      sayWhy('tap', 'an earlier deed is still under way');
      return false;
    }
    this.end();
    this.waits = true;
    const deed = (this.latest = {});
    const conclude = () => {
      const isAwaited = this.latest === deed;
      if (isAwaited) this.end();
      return isAwaited;
    };
    const go = () => {
      const sentAt = clock.now;
      this.line = orders.line;
      send(conclude);
      orders.afterAnswers(() => {
        if (this.latest === deed && orders.hasHandledSince(sentAt)) this.giveUp();
      });
    };
    clock.once(delay + PATIENCE, this, this.giveUp);
    if (delay) clock.once(delay, this, go);
    else go();
    return true;
  }

  private giveUp(): void {
    clock.clear(this, this.giveUp);
    this.waits = false;
    this.onSilence?.();
  }

  /** A request that hasn't left yet never will. */
  end(): void {
    this.waits = false;
    this.line = this.latest = undefined;
    clock.clearAll(this);
  }
}
