import { GameUtils } from '../../framework/utils/gameUtils';
import type { WireMessage } from '../../protocol/wire';

const searches = new WeakMap<WireMessage, () => unknown>();

/**
 * For an order that may have been carried out though its answer was lost with the connection: `find` looks for what came
 * of it after the next login, and shows it, or answers false if it can't. Without that the screen shows it by itself, as
 * with a prize on its wheel.
 */
export function ifLost(order: WireMessage, find: (since: number) => unknown = () => {}): void {
  const since = GameUtils.ServerTime;
  searches.set(order, () => find(since));
}

/** Tells whether somebody looks for what came of the order. */
export function search(order: WireMessage): boolean {
  return searches.has(order) && searches.get(order)!() !== false;
}
