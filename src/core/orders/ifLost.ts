import { GameUtils } from '../../framework/utils/gameUtils';
import type { WireMessage } from '../../protocol/wire';

const searches = new WeakMap<WireMessage, () => void>();

/**
 * For an order that may have been carried out though its answer was lost with the connection: `find` looks for what came
 * of it after the next login, and shows it. Without that the screen shows it by itself, as with a prize on its wheel.
 */
export function ifLost(order: WireMessage, find: (since: number) => void = () => {}): void {
  const since = GameUtils.ServerTime;
  searches.set(order, () => find(since));
}

/** Tells whether somebody looks for what came of the order. */
export function search(order: WireMessage): boolean {
  searches.get(order)?.();
  return searches.has(order);
}
