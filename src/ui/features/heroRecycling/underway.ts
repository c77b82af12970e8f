import { clock } from '../../../platform/clock';

/** A screen waits so long for a reply; then it may ask again. */
const PATIENCE = 5000;

/** A deed that can't be taken back, from the player's word until the server's. There is one at a time. */
export class Underway {
  isBusy = false;

  /** `onSilence` runs when the server doesn't answer. */
  constructor(private readonly onSilence?: () => void) {}

  /** Sends after the delay, in which an effect plays. Tells whether the deed has begun. */
  begin(send: () => void, delay = 0): boolean {
    if (this.isBusy) return false;
    this.isBusy = true;
    clock.once(delay + PATIENCE, this, () => {
      this.end();
      this.onSilence?.();
    });
    if (delay) clock.once(delay, this, send);
    else send();
    return true;
  }

  /** A request that hasn't left yet never will. */
  end(): void {
    this.isBusy = false;
    clock.clearAll(this);
  }
}
