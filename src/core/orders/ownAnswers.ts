import type { MessageClass } from '../../framework/msgDispatcher';
import type { WireMessage } from '../../protocol/wire';

type Request = Pick<WireMessage, '_id'>;

interface Asker<C extends MessageClass = MessageClass> {
  /** Nobody when he has left. The next answer is still his, so he keeps his place. */
  owner?: object;
  readonly request: Request;
  /** All that the request says, for who asks the same. Nothing when a part of the answer has come. */
  wording?: string;
  /** What may still come. */
  classes: readonly C[];
  /** He hears one of each class, and not only the first. */
  readonly hearsEach: boolean;
  /** Whether he would learn that the server has passed his request over. */
  readonly inOrder: boolean;
  isMine(reply: InstanceType<C>): boolean;
  hear(reply: InstanceType<C>): void;
}

/**
 * Who waits for the answers to requests, in the order of these. Many answers don't say what they are about, but the server
 * answers in order, so here each hears his own. Where nobody learns that a request has been passed over, the next would wait
 * behind it for ever: there an answer is for the last of those whose it may be.
 */
export class OwnAnswers {
  private askers: Asker[] = [];

  /**
   * Who asks the same once more, as with a second tap, hears the first answer only. The second would open again what he
   * may have closed by then. But who has asked something else between, as on another tab, has come back to it.
   */
  add<C extends MessageClass>(asker: Asker<C>): void {
    const replies: readonly MessageClass[] = asker.classes;
    const last = this.askers.findLast(
      ({ owner, classes }) => owner === asker.owner && classes.some(type => replies.includes(type)),
    );
    const first = asker.inOrder && last?.wording === asker.wording ? last : undefined;
    if (first) Object.assign(first, asker, { request: first.request });
    this.askers.push(first ? { ...asker, owner: undefined } : asker);
  }

  /**
   * The requests before this one that wait for an answer of the same kind. One that the server leaves unanswered would
   * take the answer to this.
   */
  rivalsOf(request: object): Request[] {
    const place = this.askers.findIndex(one => one.request === request);
    if (place < 0) return [];
    const { classes } = this.askers[place];
    return this.askers
      .slice(0, place)
      .filter(one => one.classes.some(type => classes.includes(type)))
      .map(one => one.request);
  }

  hear(message: object): void {
    const mayBeHis = ({ classes, isMine }: Asker) =>
      classes.some(type => message instanceof type) && isMine(message);
    const first = this.askers.find(mayBeHis);
    if (!first) return;
    const answered = first.inOrder ? [first] : this.askers.filter(mayBeHis);
    for (const one of answered) this.tick(one, message);
    const asker = answered[answered.length - 1];
    if (asker.owner) asker.hear(message);
  }

  private tick(asker: Asker, message: object): void {
    asker.wording = undefined;
    asker.classes = asker.classes.filter(type => asker.hearsEach && !(message instanceof type));
    if (!asker.classes.length) this.end(asker.request);
  }

  /**
   * The request is the same as one that is on its way, and isn't sent. Whoever comes back so hears the answer to that, unless
   * he has chosen another amount or hero by now: he would be told that he got this.
   */
  join(request: object, first: object): void {
    const again = this.askers.findLast(one => one.request === request);
    if (!again) return;
    this.askers = this.askers.filter(one => one !== again);
    const left = this.askers.find(
      ({ request, wording, owner }) =>
        request === first && wording === again.wording && (owner ?? again.owner) === again.owner,
    );
    if (left) Object.assign(left, again, { request: first });
  }

  /** The server has handled it. */
  end(request: object): void {
    this.askers = this.askers.filter(one => one.request !== request);
  }

  leave(owner: object | null | undefined): void {
    for (const asker of this.askers) if (asker.owner === owner) asker.owner = undefined;
  }

  forget(): void {
    this.askers = [];
  }
}
