import { cfg } from '../framework/cfg';
import { services } from '../framework/services';
import { GameCtx } from '../framework/utils/gameCtx';
import { parseJson } from '../framework/utils/text';

/** Signs that stand before the amount. */
export const MONEY_SIGNS: Readonly<Record<string, string>> = {
  CNY: '￥',
  USD: '$',
  EURO: '€',
  PLNCNY: 'zł',
  CZK: 'Kč',
  KRW: '₩',
};

/** How the player's shop writes roubles. */
export function roubleSign(): string {
  const channel = GameCtx.ruSubChannel;
  return (channel && services.roubleSign(channel)) || '₽';
}

/**
 * Writes the prices of a text in the player's currency. "[coin]6[/coin]" holds an amount; "[mult]{..}[/mult]" one
 * for each currency, which counts only in a text without coins.
 */
export function moneyText(text: string): string {
  if (/\[coin\].*?\[\/coin\]/.test(text)) {
    return text.replace(/\[coin\](.*?)\[\/coin\]/g, (_, amount) => withSign(amount));
  }
  return text.replace(/\[mult\](.*?)\[\/mult\]/g, (tag, prices) => ownPrice(prices) ?? tag);
}

function withSign(amount: string): string {
  const money = cfg.moneyType ?? '';
  if (money === 'SUR') return amount + roubleSign();
  return (MONEY_SIGNS[money] ?? money) + amount;
}

/** The price in the player's currency, which may differ by shop. */
function ownPrice(prices: string): string | undefined {
  const money = cfg.moneyType ?? '';
  const json = prices.replaceAll('\\', '').replaceAll('"{', '{').replaceAll('}"', '}');
  if (!money || !json.includes(money) || !json.startsWith('{') || !json.endsWith('}')) return undefined;
  const price = parseJson<Record<string, unknown>>(json)?.[money];
  if (typeof price !== 'object') return price === undefined ? undefined : String(price);
  const ofShop = (price as Record<string, unknown> | null)?.[GameCtx.ruSubChannel || money];
  return ofShop === undefined ? undefined : String(ofShop);
}
