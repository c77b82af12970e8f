import { itemsOf } from '../../sandbox/game/bag';
import { Connection } from '../../sandbox/game/connection';
import { camp } from '../../sandbox/game/heroes';
import { wornBy } from '../../sandbox/game/heroGear';
import { messageName } from '../../sandbox/game/messageNames';
import type { Player } from '../../sandbox/game/player';
import { Gains } from './gains';
import { areRewardsHeldBack } from './whereabouts';

/** Watches what the server takes from the player, and what it gives. */
export class Till {
  /** The names of all requests that were ever paid for. */
  readonly kinds = new Set<string>();
  readonly gains = new Gains(areRewardsHeldBack);
  private paid: string[] = [];

  constructor() {
    const till = this;
    // biome-ignore-start lint/complexity/useLiteralKeys: it is private
    const answer = Connection.prototype['answer'];
    Connection.prototype['answer'] = function (this: Connection, frame) {
      const { player } = this;
      const before = player && wealthOf(player);
      answer.call(this, frame);
      if (!before) return;
      const after = wealthOf(player);
      const name = messageName(frame.id);
      const gained = [...after].flatMap(([id, held]) => {
        const amount = held - (before.get(id) ?? 0);
        return amount > 0 ? [[id, { amount, held }] as const] : [];
      });
      till.gains.note(name, new Map(gained));
      if (![...before].some(([id, amount]) => (after.get(id) ?? 0) < amount)) return;
      till.kinds.add(name);
      till.paid.push(`${name} ${frame.body.bytes}`);
    };
    // biome-ignore-end lint/complexity/useLiteralKeys: it is private
  }

  /** The requests that were paid for more than once, with the same content, since it was last asked. */
  takeRepeated(): string[] {
    const { paid } = this;
    this.paid = [];
    return paid.filter((request, i) => paid.indexOf(request) < i).map(request => request.split(' ')[0]);
  }
}

/** What his heroes wear is still his. */
function wealthOf(player: Player): Map<number, number> {
  const wealth = new Map(Object.entries(player.money).map(([id, amount]) => [Number(id), amount]));
  const add = (item: number, count: number) => wealth.set(item, (wealth.get(item) ?? 0) + count);
  for (const { itemModelId, num } of itemsOf(player)) add(itemModelId, num);
  for (const item of camp(player).heroes.flatMap(wornBy)) add(item, 1);
  return wealth;
}
