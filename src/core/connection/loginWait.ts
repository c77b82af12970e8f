import { clock } from '../../platform/clock';
import type { WireMessage } from '../../protocol/wire';

/** Milliseconds that the server may take for one step of the login. */
const LOGIN_LIMIT = 10_000;
/** The ids of the login's and the connection's own messages begin so. */
const LOGIN_FEATURE = 100;

/** The time from the call for a socket until a role plays on it. The heartbeat doesn't watch over it yet. */
export class LoginWait {
  /** Requests that the server would drop as yet; null while they may go out. */
  private held: WireMessage[] | null = null;

  constructor(private readonly onSilence: () => void) {}

  /** The server owes an answer from now on. */
  expectAnswer(): void {
    clock.once(LOGIN_LIMIT, this, this.onSilence);
  }

  answered(): void {
    clock.clear(this, this.onSilence);
  }

  get isHolding(): boolean {
    return !!this.held;
  }

  holdRequests(): void {
    this.held = [];
  }

  /** Keeps a request that must wait for the role, and says so. */
  holds(request: WireMessage): boolean {
    if (!this.held || Math.floor(request._id / 1000) === LOGIN_FEATURE) return false;
    this.held.push(request);
    return true;
  }

  /** Hands over what was kept, and keeps no more. */
  release(): WireMessage[] {
    const held = this.held ?? [];
    this.held = null;
    return held;
  }

  /** The socket is gone, and what waited for it is lost like any request without a connection. */
  cancel(): void {
    this.answered();
    this.held = null;
  }
}
