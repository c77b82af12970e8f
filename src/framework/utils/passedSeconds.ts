import { MINUTE, SECOND } from './durations';
import { GameUtils } from './gameUtils';

/** Each heartbeat puts the server's clock right, on an uneven line some seconds back. Another server's goes back further. */
const MOST_CORRECTED = MINUTE;

/**
 * What to take off a number of seconds that the server has told. Ask before each new number, and each second from then
 * on: the seconds in which the phone slept, and no timer ran, come with the next answer.
 */
export class PassedSeconds {
  /** All until then has been counted. It is ahead while the clock makes up for a step back. */
  private until: number | undefined;
  private wasTold = false;

  /** Since the last question. */
  take(): number {
    const now = GameUtils.ServerTime;
    // A new player is in the game before the server has told its time, and some servers never do.
    const isTold = GameUtils.ServerInitTime > 0;
    if (this.until === undefined || isTold !== this.wasTold || this.until - now > MOST_CORRECTED)
      this.until = now;
    this.wasTold = isTold;
    const passed = Math.max(Math.round((now - this.until) / SECOND), 0);
    this.until += passed * SECOND;
    return passed;
  }
}
