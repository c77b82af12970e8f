import { clock } from '../../../platform/clock';

/** A screen waits so long for a reply; then it may ask again. */
const PATIENCE = 5000;

/**
 * Ends the deed, and tells whether the screen still waited for it: on a slow line the player may have left since, and
 * begun another.
 */
export type Conclude = () => boolean;

/** A deed that can't be taken back, from the player's word until the server's. There is one at a time. */
export class Underway {
  isBusy = false;
  private latest: object | undefined;

  /** `onSilence` runs when the server doesn't answer. */
  constructor(private readonly onSilence?: () => void) {}

  /** Sends after the delay, in which an effect plays. Tells whether the deed has begun. */
  begin(send: (conclude: Conclude) => void, delay = 0): boolean {
    if (this.isBusy) return false;
    this.isBusy = true;
    const deed = (this.latest = {});
    const conclude = () => {
      const isAwaited = this.latest === deed;
      if (isAwaited) this.end();
      return isAwaited;
    };
    clock.once(delay + PATIENCE, this, () => {
      this.isBusy = false;
      this.onSilence?.();
    });
    if (delay) clock.once(delay, this, () => send(conclude));
    else send(conclude);
    return true;
  }

  /** A request that hasn't left yet never will. */
  end(): void {
    this.isBusy = false;
    this.latest = undefined;
    clock.clearAll(this);
  }
}
