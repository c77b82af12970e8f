import { SECOND } from './durations';
import { GameUtils } from './gameUtils';

/**
 * What to take off a number of seconds that the server has told. Ask before each new number, and each second from then
 * on: the seconds in which the phone slept, and no timer ran, come with the next answer.
 */
export class PassedSeconds {
  private since: number | undefined;

  /** Since the last question. */
  take(): number {
    // A new player is in the game before the server has told its time.
    if (!GameUtils.ServerInitTime) return 0;
    this.since ??= GameUtils.ServerTime;
    const passed = Math.round((GameUtils.ServerTime - this.since) / SECOND);
    this.since += passed * SECOND;
    // Another server's clock may be behind.
    return Math.max(passed, 0);
  }
}
