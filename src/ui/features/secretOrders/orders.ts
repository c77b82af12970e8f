/*
 * Keeps, for each kind of secret order, its price lookup, pictures, help number and, for two of
 * them, a score item, and turns raw scores into text. Callers look an order up in `orders` by
 * function key and must reckon with undefined for a key that has no entry. The `order` helper
 * builds the common part, and the two orders with a score item spread it and add their own lookup.
 * `scoreText` works apart from the table and decides by the key alone.
 */
import { OrderKey, SecretOrderMgr } from '../../../data/config/secretOrderMgr';
import { langList } from '../../../framework/utils/lang';

/** What tells one secret order from the others. */
interface Order {
  /**
   * Pages count from 1. Only the expedition and the abyss use the page, as index `page - 1`, and
   * they give undefined beyond the end of their list.
   */
  product(page: number): number | undefined;
  /** The page is added to it. */
  payType: number;
  help: number;
  picture: string;
  dialogPicture: string;
  /** Its icon stands for the score. */
  scoreItem?(): number;
}

/**
 * The lookups read its fields inside arrow functions, so a value is taken when it is asked for,
 * not when this module loads.
 */
const tables = SecretOrderMgr.Instance;

const order = (
  product: Order['product'],
  payType: number,
  help: number,
  name: string,
  ending = 'pic_bg',
): Order => ({
  product,
  payType,
  help,
  picture: `secretorder/hd_${name}_pic.jpg`,
  dialogPicture: `secretorder/hd_${name}_${ending}.jpg`,
});

/** By function. */
export const orders: Readonly<Record<number, Order | undefined>> = {
  [OrderKey.god]: { ...order(() => tables.PayId_God, 55, 73, 'tsml'), scoreItem: () => tables.CostId_God },
  [OrderKey.starZone]: {
    ...order(() => tables.PayId_Star, 56, 74, 'xgml', 'bg'),
    scoreItem: () => tables.CostId_Star,
  },
  [OrderKey.expedition]: order(page => tables.PayId_Exp[page - 1], 60, 75, 'zzml', 'bg'),
  [OrderKey.abyss]: order(page => tables.PayId_Abyss[page - 1], 70, 76, 'syml', 'bg'),
  [OrderKey.devil]: order(() => tables.PayId_Devil, 91, 93, 'ml_sdboss'),
  [OrderKey.sail]: order(() => tables.PayId_Sail, 92, 94, 'ml_hh'),
  [OrderKey.dungeon]: order(() => tables.PayId_Dungeon, 93, 95, 'ml_dl'),
  [OrderKey.guild]: order(() => tables.PayId_Guild, 94, 96, 'ml_zmboss'),
  [OrderKey.troy]: order(() => tables.PayId_Troy, 95, 97, 'ml_tlyjjc'),
  [OrderKey.ladder]: order(() => tables.PayId_Ladder, 96, 98, 'ml_tt'),
  [OrderKey.starMaze]: order(() => tables.PayId_StarMaze, 97, 99, 'ml_xg'),
  [OrderKey.superRank]: order(() => tables.PayId_ExtraRank, 98, 108, 'ml_dw'),
};

export const AbyssText = { passFloor: 1, afterFloor: 6 } as const;
/**
 * A score of 30012 gives chapter 3, from 30012 / 10000 rounded down, and stage 12, from the
 * remainder by 100, so it reads "3-12".
 */
const CHAPTER = 10_000;
const STAGES = 100;

/** A score as its order writes it: a floor, chapter and stage, or a number. */
export function scoreText(key: number, score: number): string {
  if (key === OrderKey.abyss) return score + langList('PageAbyssText')[AbyssText.afterFloor];
  return key === OrderKey.expedition ? `${Math.floor(score / CHAPTER)}-${score % STAGES}` : String(score);
}
