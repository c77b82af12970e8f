import { MsgDispatcher } from '../../framework/msgDispatcher';
import { clock } from '../../platform/clock';
import { answerTo } from '../../protocol/answers';
import type { WireMessage } from '../../protocol/wire';

/** Milliseconds in which a screen asks for all that it shows. */
const BURST = 100;

/**
 * Finds out what a server, such as an older one, never tells: what it still hasn't told when it has answered all else. The
 * first question of each kind shows that for the whole connection.
 */
export class PassedOver {
  /** The ids of the answers that were asked for on this connection. */
  private readonly asked = new Set<number>();
  private due: number[] = [];

  /** `afterAnswers` runs what it is given when the server has answered all that was asked before. */
  constructor(private readonly afterAnswers: (then: () => void) => void) {}

  begin(): void {
    this.asked.clear();
    this.due = [];
  }

  note(request: WireMessage): void {
    const answer = answerTo(request._id);
    if (this.asked.has(answer)) return;
    this.asked.add(answer);
    this.due.push(answer);
    clock.once(BURST, this, this.look);
  }

  private look(): void {
    const hub = MsgDispatcher.Instance;
    const late = hub.untold(this.due.splice(0));
    if (late.length) this.afterAnswers(() => hub.passOver(late));
  }
}
