import { type MessageClass, MsgDispatcher } from '../framework/msgDispatcher';
import { clock } from '../platform/clock';
import { guarded } from '../platform/report';
import { ReqHeartMsg } from '../protocol/connection';
import { isPayment, isReport, type WireMessage, wordingOf } from '../protocol/wire';
import { GameConfig } from './gameConfig';
import { AnswerMarks } from './orders/answerMarks';
import { BalanceFirst } from './orders/balanceFirst';
import { Outbox, type Progress, type Sent } from './orders/outbox';
import { OwnAnswers } from './orders/ownAnswers';
import { Told } from './orders/told';
import { type OneOfEach, whenAll } from './orders/whenAll';

/** What carries the orders to the server. */
export interface Carrier {
  send(message: WireMessage): void;
  /** Sends a heartbeat. `then` runs with the answer. */
  beat(then?: () => void): void;
  /** Runs when everybody has heard a message. */
  onHeard(message: WireMessage): void;
}

/** Milliseconds after which the server has answered on most lines. */
const RECENT = 10_000;
/** Nobody goes on to another screen before that. */
const QUICK = 300;
/** Where news never cease, such as in a war, each may lead to a question. */
const MOST_FOLLOW_UPS = 5;

const hub = MsgDispatcher.Instance;

/**
 * What is on its way to the server, and what it has told. The wire has no ids for requests, but the server answers in
 * order. So behind what matters goes a mark, and when that is answered, all before it has been handled.
 */
class Orders {
  /** Counts the connections. */
  line = 0;
  /** When this one began. */
  begunAt = -Infinity;
  /** Nobody before the first connection. */
  carrier: Carrier = { send() {}, beat() {}, onHeard() {} };

  private readonly outbox = new Outbox();
  private readonly marks = new AnswerMarks(
    then => this.carrier.beat(then),
    number => this.outbox.hearLast(number),
  );
  readonly told = new Told(then => this.afterAnswers(then));
  /** Who waits for answers. */
  readonly askers = new OwnAnswers();
  private readonly balanceFirst = new BalanceFirst(message => this.handOn(message));
  /** When the player's login was answered; nothing before. */
  private cameAt?: number;
  /** When the last message went out, heartbeats aside. */
  private sentAt = -Infinity;
  /** Counts what the client has asked because the server has told something. */
  private followUps = 0;
  /** What the client is being told just now. */
  private heard?: Pick<WireMessage, '_id'>;
  private keptOccasion?: string;

  // what is on its way

  /** Whether the server may still have to handle something that the player has bought or claimed. */
  get isPaying(): boolean {
    return this.outbox.isPaying;
  }

  /** Whether the server still has to handle this payment. */
  isHandling(payment: WireMessage): boolean {
    return this.outbox.has(payment);
  }

  /** The same for a tap: the log tells why it does nothing. */
  mustWaitFor(payment: WireMessage): boolean {
    return !!this.outbox.findSame(payment);
  }

  /** Whether anything but heartbeats has gone out since then. */
  hasSentSince(time: number): boolean {
    return this.sentAt >= time;
  }

  /** What has become of the payments made since then. What has no reply when all are handled was refused. */
  paymentsSince(time: number): Progress {
    return this.outbox.paymentsSince(time);
  }

  /** The payments that lost connections have left without an answer, unless they have been made again. */
  get unanswered(): readonly Sent[] {
    return this.outbox.unanswered;
  }

  forgetUnanswered(): void {
    this.outbox.unanswered = [];
  }

  /** Runs `then` when the server has answered all that was asked so far. */
  afterAnswers(then: () => void): void {
    this.marks.send(then);
  }

  /**
   * Runs `then` when the server has answered what it was asked before, if that is a payment, or if it was slow and has told
   * anything: what opened meanwhile shows how things were. On a slow line it runs once more when what the client asked
   * because of those answers has been answered, too, as a fight that follows the joining.
   */
  afterEarlierAnswers(then: () => void): void {
    const { isPaying } = this;
    if (!isPaying && !this.hasSentSince(clock.now - RECENT)) return;
    const since = clock.now;
    const { newsCount, followUps } = this;
    this.afterAnswers(() => {
      const isLate = clock.now - since > QUICK;
      if (isPaying || (isLate && this.newsCount > newsCount)) then();
      if (isLate && this.followUps > followUps) this.afterFollowUps(then);
    });
  }

  /** Runs `then` when the server has answered all that was asked so far, and what the client asks because of that. */
  afterFollowUps(then: () => void, rounds = MOST_FOLLOW_UPS): void {
    const { followUps } = this;
    this.afterAnswers(() => {
      if (this.followUps > followUps && rounds > 1) this.afterFollowUps(then, rounds - 1);
      else then();
    });
  }

  // what the server has told

  /** How many messages it has sent so far. Its answers to marks are none. */
  get newsCount(): number {
    return this.told.count;
  }

  /** The server has answered all that it was asked: what of these ids it hasn't told by now, it never will. */
  passOver(ids: readonly number[]): void {
    this.told.passOver(ids);
  }

  /** Hands on a message of the server. Data nodes hear it before whoever asked for it. */
  deliver(message: Pick<WireMessage, '_id'>): void {
    if (!this.marks.isMark(message)) this.told.hear(message._id);
    const { heard } = this;
    this.heard = message;
    hub.dispatchNet(message._id, message);
    hub.dispatchNetOnce(message._id, message);
    guarded(`answer ${message._id}`, () => this.askers.hear(message));
    this.heard = heard;
  }

  /** He waits for no answer any more. */
  leave(owner: object | null | undefined): void {
    hub.removeNetListenOnce(owner);
    this.askers.leave(owner);
  }

  /** Ends every wait for an answer. */
  endWaits(): void {
    hub.removeAllNetListenOnce();
    this.askers.forget();
  }

  /** Does what had to wait. It still follows from what it was on the occasion when it began to. */
  goOn(occasion: string, fn: () => void): void {
    this.keptOccasion = occasion;
    guarded('what had to wait', fn);
    this.keptOccasion = undefined;
  }

  /** What makes a part of the game open or close something unasked, for the log. */
  get occasion(): string {
    const { heard, keptOccasion } = this;
    if (keptOccasion) return keptOccasion;
    const news = heard ? `on hearing ${heard.constructor.name}` : 'when a wait or an effect was over';
    const { cause } = this;
    return cause ? `${news}, after ${cause}` : news;
  }

  /** What was ordered a moment ago. Behind a login the client asks much by itself: all that follows from the login. */
  private get cause(): string | undefined {
    const { cameAt = -Infinity } = this;
    const { latest } = this.outbox;
    const order = latest && clock.now - latest.at < RECENT ? latest : undefined;
    const isOwn = !!order && order.touchedAt > cameAt;
    if (!isOwn && (order?.at ?? clock.now) - cameAt < RECENT) return 'the login';
    return order?.message.constructor.name;
  }

  // the connection

  /** A connection begins: what was asked on the last one isn't answered any more, and all may have changed since. */
  begin(isSamePlayer = true): void {
    this.line++;
    this.begunAt = clock.now;
    this.cameAt = undefined;
    this.told.begin();
    this.endWaits();
    // Fights that end with a player's leave report that after it.
    if (isSamePlayer) this.outbox.renew();
    else {
      this.outbox.forget();
      this.marks.forget();
    }
  }

  /** The player is in. Gives the reports that the last connection has lost. */
  enter(): WireMessage[] {
    this.cameAt = clock.now;
    this.marks.begin();
    return this.outbox.takeOwed();
  }

  /** Keeps a report until the next login. */
  owe(report: WireMessage): void {
    this.outbox.owe(report);
  }

  /** It was to be sent while there was no connection. */
  miss(message: WireMessage): void {
    if (isPayment(message)) this.outbox.miss(message);
  }

  /** Sends a message, and tells whether it has: nobody pays twice. */
  send(message: WireMessage): boolean {
    const first = isPayment(message) && this.outbox.findSame(message);
    if (first) {
      this.askers.join(message, first);
      return false;
    }
    // Behind a payment there is a mark already.
    const rivals = this.askers.rivalsOf(message).filter(one => !isPayment(one));
    if (rivals.length) this.afterAnswers(() => rivals.forEach(one => this.askers.end(one)));
    const number = isPayment(message) ? this.marks.sendAhead() : 0;
    this.carrier.send(message);
    if (!(message instanceof ReqHeartMsg)) {
      this.sentAt = clock.now;
      if (this.heard) this.followUps++;
      if (this.cameAt !== undefined) this.told.ask(message._id);
    }
    if (isPayment(message) || isReport(message)) this.follow(message, number);
    return true;
  }

  /** Each has a mark of its own, even if another is on its way: the answers to both come together. */
  private follow(message: WireMessage, number: number): void {
    this.outbox.add(message, number);
    this.afterAnswers(() => {
      this.outbox.end(message);
      this.askers.end(message);
    });
  }

  /** Takes what comes from the server. A login `tellsInOrder`. */
  hear(message: WireMessage, tellsInOrder: boolean): void {
    this.outbox.hear();
    this.balanceFirst.hear(message, this.isPaying && !tellsInOrder && !this.marks.isMark(message));
  }

  private handOn(message: WireMessage): void {
    this.deliver(message);
    this.marks.hear(message);
    this.carrier.onHeard(message);
  }

  /** The line is lost. What has come on it is heard at once. */
  flush(): void {
    this.balanceFirst.release();
  }
}

export const orders = new Orders();

/**
 * Whether the server has sent such a message on this connection, or won't: it has answered all else. Before that nobody
 * knows that a place is vacant, or that no season runs, so nothing may say so. Messages up to `since` of the `newsCount` don't
 * count.
 */
export const hasTold = (type: MessageClass, since = 0): boolean =>
  orders.told.has((new type() as WireMessage)._id, since);

/**
 * Sends a request and hands over the first reply of these classes; whoever waits for several is then free of the
 * others. Of several requests on their way each hears its own answer, also if that doesn't say what it is about; who has
 * asked the same twice hears one. `isMine` passes over what the server tells unasked.
 */
export function askServer<C extends MessageClass>(
  owner: object,
  request: WireMessage,
  replies: C | readonly C[],
  fn: (reply: InstanceType<C>) => void,
  isMine: (reply: InstanceType<C>) => boolean = () => true,
): void {
  ask(owner, request, [replies].flat() as C[], fn, isMine, false);
}

/** The same for an answer in several messages: `fn` runs when one of each class has come, in whatever order. */
export function askForAll<const C extends readonly MessageClass[]>(
  owner: object,
  request: WireMessage,
  replies: C,
  fn: (...replies: OneOfEach<C>) => void,
  isMine?: (reply: InstanceType<C[number]>) => boolean,
): void {
  askForEach<C[number]>(owner, request, replies, whenAll(replies, fn), isMine);
}

/** The same for whoever can use each of them alone: `fn` runs with one of each class, as they come. */
export function askForEach<C extends MessageClass>(
  owner: object,
  request: WireMessage,
  replies: readonly C[],
  fn: (reply: InstanceType<C>) => void,
  isMine: (reply: InstanceType<C>) => boolean = () => true,
): void {
  ask(owner, request, replies, fn, isMine, true);
}

function ask<C extends MessageClass>(
  owner: object,
  request: WireMessage,
  classes: readonly C[],
  hear: (reply: InstanceType<C>) => void,
  isMine: (reply: InstanceType<C>) => boolean,
  hearsEach: boolean,
): void {
  const inOrder = GameConfig.heartBeatTimeout > 0;
  orders.askers.add({
    owner,
    request,
    wording: wordingOf(request),
    classes,
    inOrder,
    isMine,
    hear,
    hearsEach,
  });
  hub.sendNetData(request);
}
