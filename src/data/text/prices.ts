import { GameConfig } from '../../core/gameConfig';
import { MONEY_SIGNS, roubleSign } from '../../core/moneyTags';
import { cfg } from '../../framework/cfg';
import { GameCtx } from '../../framework/utils/gameCtx';
import { lang } from '../../framework/utils/lang';
import { toNumber, warpWords } from '../../framework/utils/text';
import { q_recharge, q_rub_recharge, type Recharge } from '../config/moneyTables';
import type { Id } from '../config/table';

/** A product's price in a currency, and the text of the red packet's button. */
interface Currency {
  amount: (product: Recharge) => string;
  packet: () => string | undefined;
}

const inCents =
  (column: 'q_cost' | 'q_cost_dollar' | 'q_cost_euro' | 'q_cost_pln' | 'q_cost_czk') => (product: Recharge) =>
    String(product[column] / 100);
const whole =
  (column: 'q_cost_idr' | 'q_cost_vnd' | 'q_cost_thb' | 'q_cost_krw', separator = ',') =>
  (product: Recharge) =>
    grouped(product[column], separator);

const PACKETS_IN_EURO: Readonly<Record<string, string>> = { de: '107155', fr: '107156', it: '107159' };

const CURRENCIES: Readonly<Record<string, Currency>> = {
  CNY: { amount: inCents('q_cost'), packet: () => '107147' },
  USD: { amount: inCents('q_cost_dollar'), packet: () => (GameConfig.IS_TW ? '107148' : '107150') },
  EURO: { amount: inCents('q_cost_euro'), packet: () => PACKETS_IN_EURO[cfg.language ?? ''] },
  PLNCNY: { amount: inCents('q_cost_pln'), packet: () => '107157' },
  CZK: { amount: inCents('q_cost_czk'), packet: () => '107158' },
  IDR: { amount: whole('q_cost_idr', '.'), packet: () => '107149' },
  VND: { amount: whole('q_cost_vnd'), packet: () => '107152' },
  THB: { amount: whole('q_cost_thb'), packet: () => '107153' },
  KRW: { amount: whole('q_cost_krw'), packet: () => '107151' },
};

/** Roubles stand behind the amount, and shops write them in their own ways. */
const ROUBLES = 'SUR';
const ROUBLE_PACKET = '107154';

/** A currency that no column has a price in shows the price of the first one. */
const currency = (): Currency =>
  CURRENCIES[cfg.moneyType ?? ''] ?? { amount: inCents('q_cost'), packet: () => undefined };

/** A currency without a sign goes by its name. */
const withSign = (amount: string) => (MONEY_SIGNS[cfg.moneyType ?? ''] ?? `${cfg.moneyType ?? ''} `) + amount;

/** A product's price. In yuan it may fill a template. */
export function showMoneyTxt(product: Recharge, template?: string): string {
  if (cfg.language === 'vn' && String(cfg.banshu) === '1') return 'MUA';
  if (cfg.moneyType === ROUBLES) {
    const amount = grouped(getSubSurValue(product), ',');
    return GameCtx.ruSubChannel && q_rub_recharge.get(-1) ? `${amount} ${roubleSign()}` : `${amount}₽`;
  }
  const amount = currency().amount(product);
  return template && cfg.moneyType === 'CNY' ? warpWords(template, amount) : withSign(amount);
}

export function showMoneyTxtById(productId: Id): string {
  const product = q_recharge.find(productId);
  return product ? showMoneyTxt(product) : '';
}

/** The price on the button that sends a red packet. */
export function sendRedPkgBtnTxt(product: Recharge): string {
  if (cfg.moneyType === ROUBLES)
    return lang(ROUBLE_PACKET, grouped(getSubSurValue(product), ','), roubleSign());
  const { amount, packet } = currency();
  const key = packet();
  return key ? lang(key, amount(product)) : withSign(amount(product));
}

/** The rouble price in the shop through which the player came. */
export function getSubSurValue(product: Recharge): number {
  const ofShop = GameCtx.ruSubChannel && shopColumn(product.q_id, GameCtx.ruSubChannel);
  return ofShop ? toNumber(ofShop) : product.q_cost_sur;
}

/** What a shop's column holds for a product, or for row -1 how it writes the currency. */
export function shopColumn(productId: number, shop: string): string | undefined {
  const row = q_rub_recharge.get(productId) as Record<string, unknown> | undefined;
  return row && Object.hasOwn(row, shop) ? String(row[shop]) : undefined;
}

/** An amount with its thousands parted: 15000 gives "15.000". */
export function formatNum(amount: number, separator: string, hasFraction: boolean): string {
  const [integer, fraction] = amount.toFixed(hasFraction ? 2 : 0).split('.');
  const thousands = integer.replace(/\B(?=(\d{3})+$)/g, separator);
  return fraction ? thousands + (separator === '.' ? ',' : '.') + fraction : thousands;
}

const grouped = (amount: number, separator: string) =>
  formatNum(amount, separator, Math.trunc(amount) < amount);
