import { clock } from '../../platform/clock';

/** A refusal brings no reply: after this time the player may try again. */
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
 * Keeps a button that spends something from acting again before its reply is there, or for a double tap. The screen with
 * which it is made ends it when the player comes anew, perhaps for another thing.
 */
export class ReplyGuard {
  private since = 0;
  private until = Number.NEGATIVE_INFINITY;

  constructor() {
    made?.push(this);
  }

  get waits(): boolean {
    return clock.now < this.until;
  }

  begin(patience = PATIENCE): void {
    this.since = clock.now;
    this.until = this.since + patience;
  }

  end(): void {
    this.until = Math.min(this.until, this.since + DOUBLE_TAP);
  }
}
