import { itemsOf } from '../../sandbox/game/bag';
import { Connection } from '../../sandbox/game/connection';
import { onTold } from '../../sandbox/game/handlers';
import type { Player } from '../../sandbox/game/player';
import { payments } from '../../src/core/connection/payments';
import { messageClasses } from '../../src/protocol/register';

/** Watches what the server takes from the player. */
export class Till {
  /** The names of all requests that were ever paid for. */
  readonly kinds = new Set<string>();
  private paid: string[] = [];
  private unanswered: string[] = [];
  /** The ids of the replies that the client waits for, as far as the present answer has them. */
  private readonly replies = new Set<number>();

  constructor() {
    const till = this;
    const replyTo = new Map(payments.map(([request, reply]) => [request.id, reply.id]));
    for (const [, reply] of payments) onTold(reply, () => this.replies.add(reply.id));
    // biome-ignore-start lint/complexity/useLiteralKeys: it is private
    const answer = Connection.prototype['answer'];
    Connection.prototype['answer'] = function (this: Connection, frame) {
      const { player } = this;
      const before = player && wealthOf(player);
      till.replies.clear();
      answer.call(this, frame);
      if (!before) return;
      const after = wealthOf(player);
      if (![...before].some(([id, amount]) => (after.get(id) ?? 0) < amount)) return;
      const { name } = messageClasses.find(one => one.id === frame.id)!;
      till.kinds.add(name);
      till.paid.push(`${name} ${frame.body.bytes}`);
      const reply = replyTo.get(frame.id);
      if (reply && !till.replies.has(reply)) till.unanswered.push(name);
    };
    // biome-ignore-end lint/complexity/useLiteralKeys: it is private
  }

  /** The requests that were paid for more than once, with the same content, since it was last asked. */
  takeRepeated(): string[] {
    const { paid } = this;
    this.paid = [];
    return paid.filter((request, i) => paid.indexOf(request) < i).map(request => request.split(' ')[0]);
  }

  /** The requests that were paid for without the reply that lets the player pay again. */
  takeUnanswered(): string[] {
    return this.unanswered.splice(0);
  }
}

function wealthOf(player: Player): Map<number, number> {
  const wealth = new Map(Object.entries(player.money).map(([id, amount]) => [Number(id), amount]));
  for (const { itemModelId, num } of itemsOf(player))
    wealth.set(itemModelId, (wealth.get(itemModelId) ?? 0) + num);
  return wealth;
}
