import { sayWhy } from '../../framework/sayWhy';
import { clock } from '../../platform/clock';
import { pointer } from '../../platform/pointer';
import { isPayment, isReport, type WireMessage, withoutChoices, wordingOf } from '../../protocol/wire';

/** A server that answers no heartbeats has handled after so long what it was sent. */
const PATIENCE = 30_000;
/** What goes out later after a touch, the client has ordered by itself, as a fight that begins after a countdown. */
const FOLLOWS_TAP = 10_000;

export interface Sent {
  readonly message: WireMessage;
  /** What it is about, however many were asked for. */
  readonly subject: string;
  readonly at: number;
  /** When the player had last touched the screen. */
  readonly touchedAt: number;
  /** The server was told this number ahead of it. */
  readonly number: number;
  /** It is known that the server has never got it. */
  isLost?: boolean;
}

export type Progress = 'none' | 'onTheirWay' | 'handled';

/**
 * The payments and reports that the server may not have yet. Its answer to the heartbeat that follows each shows that it
 * has handled it, whatever it says to the thing itself.
 *
 * On a slow line the player taps again before he sees what the first tap has done: he pays once. And nobody makes a
 * report twice, so those that are lost with the connection are told again on the next.
 */
export class Outbox {
  private sent: Sent[] = [];
  /** Reports that wait for a login. */
  private owed: WireMessage[] = [];
  /** The payments that lost connections have left without an answer, unless they have been made again. */
  unanswered: Sent[] = [];
  /** The last payment, handled or not. */
  latest?: Sent;

  get isPaying(): boolean {
    return this.sent.some(one => isPayment(one.message) && isFresh(one));
  }

  paymentsSince(time: number): Progress {
    if (this.sent.some(one => one.at >= time && isPayment(one.message))) return 'onTheirWay';
    return this.latest && this.latest.at >= time ? 'handled' : 'none';
  }

  add(message: WireMessage, number: number): void {
    const one = sentNow(message, number);
    if (isPayment(message)) this.latest = one;
    this.unanswered = this.unanswered.filter(({ subject }) => subject !== one.subject);
    this.sent.push(one);
  }

  /** Whether the same payment is on its way already, be it for another amount. */
  has(payment: WireMessage): boolean {
    return !!this.find(payment);
  }

  /** Gives that one, and tells the log why the tap does nothing. */
  findSame(payment: WireMessage): WireMessage | undefined {
    const first = this.find(payment);
    if (first) sayWhy('tap', `the same ${payment.constructor.name} is on its way`);
    return first?.message;
  }

  private find(payment: WireMessage): Sent | undefined {
    const subject = subjectOf(payment);
    return this.sent.find(one => one.subject === subject && isFresh(one));
  }

  /** The server has handled it. */
  end(message: WireMessage): void {
    this.sent = this.sent.filter(one => one.message !== message);
  }

  /** The server speaks, so the line isn't the reason why something old is still here. */
  hear(): void {
    this.sent = this.sent.filter(isFresh);
  }

  owe(report: WireMessage): void {
    this.owed.push(report);
  }

  /** It was to be sent while there was no connection. */
  miss(payment: WireMessage): void {
    this.unanswered.push({ ...sentNow(payment, 0), isLost: true });
  }

  /** The connection is new: what was on its way is lost, or its answer is. */
  renew(): void {
    this.owed.unshift(...this.sent.map(({ message }) => message).filter(isReport));
    this.unanswered.push(...this.sent.filter(({ message }) => isPayment(message)));
    this.sent = [];
  }

  /** The last number that the server has got, as the login tells it. */
  hearLast(number: number): void {
    for (const one of this.unanswered) one.isLost ||= one.number > number;
  }

  /** Hands over the reports that wait. */
  takeOwed(): WireMessage[] {
    return this.owed.splice(0);
  }

  /** Nobody comes back: a login begins anew, perhaps for another player. */
  forget(): void {
    this.owed = [];
    this.sent = [];
    this.unanswered = [];
    this.latest = undefined;
  }
}

const sentNow = (message: WireMessage, number: number): Sent => ({
  message,
  number,
  subject: subjectOf(message),
  at: clock.now,
  touchedAt: pointer.lastTouch,
});

export const isTapped = ({ at, touchedAt }: Sent) => at - touchedAt < FOLLOWS_TAP;

const isFresh = ({ at }: Sent) => clock.now - at < PATIENCE;

const subjectOf = (message: WireMessage) => wordingOf(withoutChoices(message));
