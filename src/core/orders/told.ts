import { Message } from '../../framework/message';
import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import { answerTo } from '../../protocol/answers';

/** Milliseconds in which a screen asks for all that it shows. */
const BURST = 100;

/**
 * What the server has told on this connection, by the ids of its messages, and what it never will, as an older one: that
 * is what it still hasn't told when it has answered all else. The first question of each kind shows that.
 */
export class Told {
  /** How many messages have come so far. */
  count = 0;
  /** The count with the last message of each id. */
  private readonly last = new Map<number, number>();
  private readonly passedOver = new Set<number>();
  /** What somebody has looked for in vain. */
  private readonly missed = new Set<number>();
  /** The answers that were asked for, and those of them that are due. */
  private readonly asked = new Set<number>();
  private due: number[] = [];

  /** `afterAnswers` runs what it is given when the server has answered all that was asked before. */
  constructor(private readonly afterAnswers: (then: () => void) => void) {}

  begin(): void {
    for (const ids of [this.last, this.passedOver, this.missed, this.asked]) ids.clear();
    this.due = [];
  }

  hear(id: number): void {
    this.last.set(id, ++this.count);
    this.passedOver.delete(id);
  }

  has(id: number, since: number): boolean {
    const isTold = (this.last.get(id) ?? 0) > since || this.passedOver.has(id);
    if (!isTold) this.missed.add(id);
    return isTold;
  }

  ask(request: number): void {
    const answer = answerTo(request);
    if (this.asked.has(answer)) return;
    this.asked.add(answer);
    this.due.push(answer);
    clock.once(BURST, this, this.look);
  }

  /** The server has answered all that was asked with these and after them: what it hasn't told by now, it never will. */
  passOver(ids: readonly number[]): void {
    const never = this.untold(ids);
    for (const id of never) this.passedOver.add(id);
    if (never.some(id => this.missed.has(id))) MsgDispatcher.Instance.sendEvent(Message.PASSED_OVER);
  }

  private untold(ids: readonly number[]): number[] {
    return ids.filter(id => !this.last.has(id));
  }

  private look(): void {
    const late = this.untold(this.due.splice(0));
    if (late.length) this.afterAnswers(() => this.passOver(late));
  }
}
