import { H5Console } from '../../../framework/h5Console';
import { MINUTE } from '../../../framework/utils/durations';
import { num, type Row, table } from '../table';

/** Row 1 holds the mine's settings. */
export const q_mine_main = table('q_mine_main', {
  q_id: num,
  /** Diamonds for one more harvest. */
  q_mine_price: num,
  /** Seconds between two lists of players to rob. */
  q_mine_Refresh: num,
  /** How often one mine can be robbed. */
  q_stolenmine_Times: num,
  /** How often the player may rob, and harvest without buying. */
  q_stealmine_Times: num,
  q_mining_Num: num,
  /** Diamonds for each missing point of experience, and for each minute of waiting. */
  q_fast_Upgrade: num,
  q_fast_Re: num,
});
export type MineSettings = Row<typeof q_mine_main>;

export const q_mine_level = table('q_mine_level', {
  q_id: num,
  /** What it takes to leave the level; 0 or less at the top. */
  q_exp: num,
  q_profit1: num,
  q_profit2: num,
  q_profit3: num,
  q_profit4: num,
  /** What a theft takes of the yield. */
  q_steal_Num: num,
});
export type MineLevel = Row<typeof q_mine_level>;

export const MINE_KINDS = [1, 2, 3, 4] as const;
const PRODUCTS = [1500450100, 1500450110, 1500450120, 1500450130];
const PROFITS = ['q_profit1', 'q_profit2', 'q_profit3', 'q_profit4'] as const;
const SETTINGS = 1;

/** What the mines yield and what hurrying them costs. */
export class MineProtoMgr {
  static readonly Instance = new MineProtoMgr();

  get mainCfg(): MineSettings | undefined {
    return q_mine_main.find(SETTINGS);
  }

  getLevelCfg(level: number): MineLevel | undefined {
    const row = q_mine_level.find(level);
    if (!row) H5Console.error(`q_mine_level 挖矿等级表不存在等级：${level}`);
    return row;
  }

  getProfit(kind: number, level: number): number {
    return this.getLevelCfg(level)?.[PROFITS[kind - 1]] ?? 0;
  }

  /** What is left after some thefts. It may be below 0. */
  getCurProfit(thefts: number, kind: number, level: number): number {
    const row = this.getLevelCfg(level);
    return row ? this.getProfit(kind, level) - row.q_steal_Num * thefts : 0;
  }

  getItemMid(kind: number): number {
    return PRODUCTS[kind - 1] ?? PRODUCTS[0];
  }

  isMaxLv(level: number): boolean {
    return (this.getLevelCfg(level)?.q_exp ?? 0) <= 0;
  }

  getUpCostCount(level: number, exp: number): number {
    const row = this.getLevelCfg(level);
    return row ? (row.q_exp - exp) * (this.mainCfg?.q_fast_Upgrade ?? 0) : 0;
  }

  /** Each minute that has begun is paid in full. */
  getRecoverNeedNum(waitMs: number): number {
    return waitMs > 0 ? Math.ceil(waitMs / MINUTE) * (this.mainCfg?.q_fast_Re ?? 0) : 0;
  }
}
