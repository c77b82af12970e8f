import { FOR_EVER, type Privilege, q_privilege } from '../../src/data/config/giftPackProtoManager';
import { q_privilege_desc } from '../../src/data/config/modeTextTables';
import { q_recharge, q_speaker_gift, type Recharge } from '../../src/data/config/moneyTables';
import { rows } from './content';
import { say, sayLike } from './say';

/** The kind of everything but plain diamonds. */
export const PACK = 2;

const prices = (cents: number) => ({
  q_cost: cents,
  q_cost_dollar: cents,
  q_cost_euro: cents,
  q_cost_sur: Math.round(cents * 0.9),
});

/** Adds something that money buys, and gives its number. */
export function product(id: number, name: string, cents: number, more: Partial<Recharge> = {}): number {
  rows(q_recharge, [{ q_id: id, q_type: PACK, q_name: name, q_title: name, ...prices(cents), ...more }]);
  return id;
}

/** Puts a product at the end of the list of diamonds. Its cell shows what this row says, not the product's own. */
export function listAfterDiamonds(
  id: number,
  cents: number,
  cell: Pick<Recharge, 'q_type' | 'q_reward' | 'q_display_id'>,
): void {
  rows(q_speaker_gift, [{ q_id: id, q_open: 1, q_recharge_id: id, ...prices(cents), ...cell }]);
}

/** Adds a card of privileges, and what it gives. Its tag says how long it lasts. */
export function privilege(
  q_desc: string,
  card: Pick<Privilege, 'q_id' | 'q_buying_cycle'> & Partial<Omit<Privilege, 'q_desc_id' | 'q_tag_text'>>,
): void {
  const { q_id, q_buying_cycle: days } = card;
  const q_tag_text = days === FOR_EVER ? say('For ever', 'Навсегда') : `${days} days`;
  rows(q_privilege, [{ ...card, q_desc_id: q_id, q_tag_text }]);
  rows(q_privilege_desc, [{ q_id, q_desc }]);
}

sayLike(/^(\d+) days$/, '$1 {$1/день/дня/дней}');
