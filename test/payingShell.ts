import { makeOverlay } from '../sandbox/web/overlay';
import { answerShell, makeShell } from '../sandbox/web/shell';
import { hostPage } from '../src/core/hostPage';
import { cashier, outside } from './headless';

type Ask = (operation: string, order: string) => string | Promise<string>;

/** The shell of a phone that pays at once. */
export const payingShell = (ask: Ask = answer) =>
  makeShell(async (operation, order) => ask(operation, order), hostPage as never, makeOverlay());

/** What it says to an order. The player must have read the price. */
export function answer(operation: string, order: string): string {
  const { productId, money, moneyType } = JSON.parse(order);
  // It is told in cents.
  cashier.take(`The payment of product ${productId}`, money / 100, moneyType);
  return JSON.stringify(answerShell(operation, order, outside.world));
}
