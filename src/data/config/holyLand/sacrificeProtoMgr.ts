import { GetNumArray } from '../../../framework/utils/text';
import { num, type Row, table, txt } from '../table';

export const SPIRIT = -41;
export const BEADS = 1500450201;
export const GOLDEN_BEADS = 1500450202;
export const DESKS = 15;
export const Profit = { spirit: 1, beads: 2, goldenBeads: 3 } as const;

export const q_sacrifice_main = table('q_sacrifice_main', {
  q_id: num,
  /** Gods on the altar at once. */
  q_people_toplimit: num,
  q_sacrifice_times: num,
  /** Seconds */
  q_sacrifice_cd: num,
  q_level_difference: num,
  /** Diamonds for enchantings and for speed-ups, by how many were bought: "price,price". */
  q_price1: txt,
  q_price2: txt,
  /** The hours that a speed-up pays. */
  q_time: num,
  /** Spirit for a bead, the most beads at once, and the kind from which on that is allowed. */
  q_exchange: num,
  q_max: num,
  q_lv: num,
});

/** The kinds of altar gods. Two of a kind merge into the next; the id is shown as a level. */
export const q_sacrifice_god = table('q_sacrifice_god', {
  q_id: num,
  q_name: txt,
  q_head: txt,
  q_modelOut: txt,
  q_price: num,
  /** Spirit an hour; beads and golden beads for an enchanting. */
  q_profit1: num,
  q_profit2: num,
  q_profit3: num,
});
export type SacrificeGod = Row<typeof q_sacrifice_god>;

const nthPrice = (prices: readonly number[], n: number) => prices[Math.min(n, prices.length - 1)] ?? 0;

export class SacrificeProtoMgr {
  static readonly Instance = new SacrificeProtoMgr();

  get mainCfg() {
    return q_sacrifice_main.get(1);
  }

  get sacrificeGods(): SacrificeGod[] {
    return [...q_sacrifice_god.values()];
  }

  /** See `Profit` for the kind. */
  getBeadsProfitById(id: number, kind: number): number {
    const god = q_sacrifice_god.get(id);
    return (god && [god.q_profit1, god.q_profit2, god.q_profit3][kind - 1]) ?? 0;
  }

  getBeadsProfit(ids: readonly number[], kind: number): number {
    return ids.reduce((sum, id) => sum + this.getBeadsProfitById(id, kind), 0);
  }

  /** What the buy button offers to the owner of this kind. */
  getBestProfitCfg(best: number): SacrificeGod | undefined {
    return q_sacrifice_god.get(Math.max(best - (this.mainCfg?.q_level_difference ?? 0), 1));
  }

  getSpeedCostCount(n: number): number {
    return nthPrice(GetNumArray(this.mainCfg?.q_price2), n);
  }

  getRecoverCostCount(n: number): number {
    return nthPrice(this.getRecoverCostCountArr(), n);
  }

  getRecoverCostCountArr(): number[] {
    return GetNumArray(this.mainCfg?.q_price1);
  }

  isMaxLv(id: number): boolean {
    return !q_sacrifice_god.containsKey(id + 1);
  }

  getExchangeMaxCount(spirit: number): number {
    const price = this.mainCfg?.q_exchange;
    return price ? Math.floor(spirit / price) : 0;
  }
}
