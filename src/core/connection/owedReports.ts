import { clock } from '../../platform/clock';
import { ReqHeartMsg, ResHeartMsg } from '../../protocol/connection';
import { isReport, type WireMessage } from '../../protocol/wire';

/** Milliseconds. A server that answers no heartbeats has what was sent so long before its last word. */
const PATIENCE = 60_000;

/**
 * Reports that the server may not have. Nobody answers them, and nobody makes them twice, so each is kept until the
 * answer to a later heartbeat shows that it has arrived. After a lost connection the others are told again.
 */
export class OwedReports {
  /** Those that wait for a login. */
  private waiting: WireMessage[] = [];
  /** The reports and heartbeats that are on their way, in their order. */
  private sent: { message: WireMessage; at: number }[] = [];

  wait(report: WireMessage): void {
    this.waiting.push(report);
  }

  /** Notes what is sent. */
  note(message: WireMessage): void {
    if (isReport(message) || message instanceof ReqHeartMsg) this.sent.push({ message, at: clock.now });
  }

  hear(message: WireMessage): void {
    if (message instanceof ResHeartMsg)
      this.sent.splice(0, this.sent.findIndex(one => one.message instanceof ReqHeartMsg) + 1);
    this.sent = this.sent.filter(({ at }) => clock.now - at < PATIENCE);
  }

  /** The connection is new, and what was on its way is lost. */
  renew(): void {
    this.waiting.unshift(...this.sent.map(({ message }) => message).filter(isReport));
    this.sent = [];
  }

  /** Hands over those that wait. */
  take(): WireMessage[] {
    return this.waiting.splice(0);
  }

  /** Nobody comes back: a login begins anew, perhaps for another player. */
  forget(): void {
    this.waiting = [];
    this.sent = [];
  }
}
