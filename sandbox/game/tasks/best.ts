import { onSettle } from '../handlers';
import { camp } from '../heroes';
import { keep, type Player } from '../player';

const best = keep('best', () => ({}) as Record<string, number>);

/**
 * The most that something of a player's has ever been. Goals ask for this where it can become less: what he has reached
 * stays reached. It is looked at after each of his orders.
 */
export function atBest(name: string, now: (player: Player) => number): (player: Player) => number {
  const most = (player: Player) => {
    const own = best(player);
    own[name] = Math.max(own[name] ?? 0, now(player));
    return own[name];
  };
  onSettle(({ player }) => void most(player));
  return most;
}

export const mostHeroes = atBest('heroes', player => camp(player).heroes.length);
