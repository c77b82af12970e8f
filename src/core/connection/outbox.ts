import { services } from '../../framework/services';
import { clock } from '../../platform/clock';
import { ResHeartMsg } from '../../protocol/connection';
import { PersonalNoticeActivityMsg, PersonalNoticeMsg } from '../../protocol/notice';
import { ResSetClientRoleParamStatusMsg } from '../../protocol/player';
import { isPayment, isReport, type WireMessage, withoutChoices, wordingOf } from '../../protocol/wire';

/** Milliseconds. Who taps again within this time has tapped twice; later he wonders whether his tap was felt. */
const DOUBLE_TAP = 1000;
/** A server that answers no heartbeats has handled after so long what it was sent. */
const PATIENCE = 30_000;
/** A line of the chat, whose messages are loaded later. */
const CHAT = 111101;
/** These come with a refusal, or at any time. All else may be the answer to a payment. */
const NO_ANSWERS = new Set([
  PersonalNoticeMsg.id,
  PersonalNoticeActivityMsg.id,
  ResHeartMsg.id,
  ResSetClientRoleParamStatusMsg.id,
  CHAT,
]);

interface Sent {
  readonly message: WireMessage;
  /** What it is about, however many were asked for. */
  readonly subject: string;
  readonly at: number;
  /** When the player last heard that it is on its way. */
  told: number;
}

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
  /** When the server last told anything that may be an answer. */
  private toldAt = -Infinity;
  /** When the last payment went out that it has handled without one. */
  private refusedAt = -Infinity;

  get isPaying(): boolean {
    return this.sent.some(one => isPayment(one.message) && isFresh(one));
  }

  /** Whether a payment that was made since then is still on its way. */
  hasPaidSince(time: number): boolean {
    return this.sent.some(one => one.at >= time && isPayment(one.message));
  }

  /** Whether a payment that was made since then was refused, and no further one is on its way. */
  hasRefusedSince(time: number): boolean {
    return this.refusedAt >= time && !this.hasPaidSince(time);
  }

  add(message: WireMessage): void {
    this.sent.push({ message, subject: subjectOf(message), at: clock.now, told: clock.now });
  }

  /** Whether the same payment is on its way already, be it for another amount. */
  has(payment: WireMessage): boolean {
    return !!this.find(payment);
  }

  /** Gives that one, and tells the player. */
  findSame(payment: WireMessage): WireMessage | undefined {
    const first = this.find(payment);
    if (first && clock.now - first.told >= DOUBLE_TAP) {
      first.told = clock.now;
      services.texts.ShowText('stillOnItsWay');
    }
    return first?.message;
  }

  private find(payment: WireMessage): Sent | undefined {
    const subject = subjectOf(payment);
    return this.sent.find(one => one.subject === subject && isFresh(one));
  }

  /** The server has handled it. */
  end(message: WireMessage): void {
    const ended = this.sent.find(one => one.message === message);
    if (ended && isPayment(message) && this.toldAt < ended.at) this.refusedAt = ended.at;
    this.sent = this.sent.filter(one => one !== ended);
  }

  /** The server speaks, so the line isn't the reason why something old is still here. */
  hear(message: WireMessage): void {
    this.sent = this.sent.filter(isFresh);
    if (!NO_ANSWERS.has(message._id)) this.toldAt = clock.now;
  }

  owe(report: WireMessage): void {
    this.owed.push(report);
  }

  /** The connection is new: what was on its way is lost. */
  renew(): void {
    this.owed.unshift(...this.sent.map(({ message }) => message).filter(isReport));
    this.sent = [];
  }

  /** Hands over the reports that wait. */
  takeOwed(): WireMessage[] {
    return this.owed.splice(0);
  }

  /** Nobody comes back: a login begins anew, perhaps for another player. */
  forget(): void {
    this.owed = [];
    this.sent = [];
  }
}

const isFresh = ({ at }: Sent) => clock.now - at < PATIENCE;

const subjectOf = (message: WireMessage) => wordingOf(withoutChoices(message));
