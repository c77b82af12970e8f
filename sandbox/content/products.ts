import { q_recharge, type Recharge } from '../../src/data/config/moneyTables';
import { rows } from './content';

/** The kind of everything but plain diamonds. */
export const PACK = 2;

/** Adds something that money buys, and gives its number. */
export function product(id: number, name: string, cents: number, more: Partial<Recharge> = {}): number {
  const prices = {
    q_cost: cents,
    q_cost_dollar: cents,
    q_cost_euro: cents,
    q_cost_sur: Math.round(cents * 0.9),
  };
  rows(q_recharge, [{ q_id: id, q_type: PACK, q_name: name, q_title: name, ...prices, ...more }]);
  return id;
}
