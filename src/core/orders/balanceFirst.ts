import { clock } from '../../platform/clock';
import { isBalance, type WireMessage } from '../../protocol/wire';

/** Milliseconds. The mark behind a payment is usually answered together with it. */
const PATIENCE = 100;

/**
 * When a payment is answered, screens show what the player has left, and a server may tell him that only behind the
 * answer. So while a payment is under way, all but items and money waits until the server has handled it.
 */
export class BalanceFirst {
  private waiting: WireMessage[] = [];

  constructor(private readonly handOn: (message: WireMessage) => void) {}

  hear(message: WireMessage, isPaying: boolean): void {
    if (isBalance(message)) this.handOn(message);
    else if (isPaying) this.keep(message);
    else {
      this.release();
      this.handOn(message);
    }
  }

  release(): void {
    clock.clear(this, this.release);
    for (const message of this.waiting.splice(0)) this.handOn(message);
  }

  private keep(message: WireMessage): void {
    if (!this.waiting.length) clock.once(PATIENCE, this, this.release);
    this.waiting.push(message);
  }
}
