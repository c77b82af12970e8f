import { GameConfig } from '../../../core/gameConfig';
import { q_recharge, q_speaker_gift, type Recharge } from '../../../data/config/moneyTables';
import { cfg } from '../../../framework/cfg';

export const ProductKind = { diamonds: 1, inReview: 11, speaker: 54, test: 100 } as const;
const MONTH_CARDS = [2, 3];
export const CARD_KINDS = [...MONTH_CARDS, 12, 13];

/** Values of the setting `cardType`. */
export const CardType = { bought: '1', subscribed: '2' } as const;

/** A speaker gift may have any of a product's columns, or none. */
export type Product = Partial<Recharge> & Pick<Recharge, 'q_id' | 'q_type' | 'q_recharge_id'>;

const PRICE_COLUMNS: Readonly<Record<string, keyof Recharge>> = {
  CNY: 'q_cost',
  USD: 'q_cost_dollar',
  IDR: 'q_cost_idr',
  VND: 'q_cost_vnd',
  THB: 'q_cost_thb',
  KRW: 'q_cost_krw',
  SUR: 'q_cost_sur',
  EURO: 'q_cost_euro',
  PLNCNY: 'q_cost_pln',
  CZK: 'q_cost_czk',
};

/** What is for sale here, in its order, and after it the speaker gifts. */
export function visibleList(): Product[] {
  const products = q_recharge.values().filter(isListed);
  return [...products.sort((a, b) => a.q_index - b.q_index), ...q_speaker_gift.values()];
}

function isListed(product: Recharge): boolean {
  const { q_type, q_visible } = product;
  if (q_type === ProductKind.test) return GameConfig.charge_test;
  if (q_visible !== 1) return false;
  if (MONTH_CARDS.includes(q_type)) return String(cfg.cardType) === CardType.bought;
  if (q_type !== ProductKind.inReview) return q_type === ProductKind.diamonds;
  const price = Number(product[PRICE_COLUMNS[cfg.moneyType ?? '']] ?? 0);
  return GameConfig.IS_IOS && String(cfg.auditState) === '1' && price > 0;
}

/** A speaker gift changes the table's own row of the product that it names: the payment reads it there. */
export function rowInUse(listed: Product): Product {
  const { q_id: _own, q_recharge_id, ...laidOver } = listed;
  const named = listed.q_type === ProductKind.speaker && q_recharge.find(q_recharge_id);
  return named ? Object.assign(named, laidOver) : listed;
}
