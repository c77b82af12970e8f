/**
 * Finds the shop type of a function id: the listed one, else the caller's fallback, else 16.
 */
const shopOfFunction: Readonly<Record<number, number>> = {
  120: 2,
  142: 3,
  901: 12,
  125: 5,
  122: 6,
  123: 7,
  202: 8,
  124: 9,
  423: 11,
  1250: 13,
  169: 14,
  1252: 15,
  1210: 16,
  1253: 17,
  1254: 18,
  1255: 19,
  2053: 20,
};
/**
 * Also replaces a fallback of 0, whereas -1 gets through.
 */
const USUAL_SHOP = 16;

/** The shop that a function opens. */
export const FuncKey2ShopType = (functionId: number, fallback = 0): number =>
  shopOfFunction[functionId] ?? (fallback || USUAL_SHOP);
