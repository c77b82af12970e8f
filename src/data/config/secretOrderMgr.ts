/*
 * Holds the tables of the secret orders and the lookups on them. An order has one row in
 * q_secret_order, found by its function id, and a table of levels of its own. The getters of the
 * manager read the tables anew at each call and keep nothing, so they follow whatever the tables
 * hold at that moment.
 */
import { GetNumArray } from '../../framework/utils/text';
import { num, type Row, table, txt } from './table';

/** The secret orders by function, 801 to 812. */
export const q_secret_order = table('q_secret_order', {
  q_id: num,
  /** So many days after a role was made its order opens. */
  q_open_day: num,
  /** The product that unlocks its paid rewards; one for each page, with commas between them. */
  q_pay_id: txt,
  /** The item whose icon stands for its score. */
  q_cost_id: num,
});

/**
 * One set of columns for all twelve tables of levels. A column added here appears in each of them,
 * and code written for one order's rows works for the others.
 */
const level = {
  q_id: num,
  /** 0 where the id is shown. */
  q_lv: num,
  /** 0 for a level of every version. */
  q_version: num,
  /** A level needs either a score or a stage. */
  q_need_num: num,
  q_need_stage: num,
  q_page: num,
  /** "item,count;item,count" */
  q_normal_reward: txt,
  q_secret_reward: txt,
};

/**
 * Pair these with OrderKey by name, never by position: abyss stands before expedition here, but
 * has the higher function id.
 */
export const orderLevels = {
  god: table('q_god_secret', level),
  starZone: table('q_starzone_secret', level),
  abyss: table('q_abyss_secret', level),
  expedition: table('q_exp_secret', level),
  devil: table('q_devil_secret', level),
  sail: table('q_sail_secret', level),
  dungeon: table('q_dungeon_secret', level),
  guild: table('q_guild_secret', level),
  troy: table('q_troy_secret', level),
  ladder: table('q_ladder_secret', level),
  starMaze: table('q_starmaze_secret', level),
  superRank: table('q_super_rank_secret', level),
};
/**
 * The god table can speak for all of them because they share their columns.
 */
export type OrderLevels = typeof orderLevels.god;
export type OrderLevel = Row<OrderLevels>;

/** The function of each order. */
export const OrderKey = {
  god: 801,
  starZone: 802,
  expedition: 803,
  abyss: 804,
  devil: 805,
  sail: 806,
  dungeon: 807,
  guild: 808,
  troy: 809,
  ladder: 810,
  starMaze: 811,
  superRank: 812,
} as const;

/**
 * The score wins when a row has both; a score of 0 means that the stage counts. With q_need_num 0
 * and q_need_stage 40 the need is 40, and with neither it is 0.
 */
export const needOf = ({ q_need_num, q_need_stage }: OrderLevel): number => q_need_num || q_need_stage;

const openDay = (key: number) => q_secret_order.get(key)?.q_open_day ?? 0;
const payIds = (key: number) => GetNumArray(q_secret_order.find(key)?.q_pay_id);
/**
 * The first product only, for orders sold as a whole; 0 when the list is empty.
 */
const payId = (key: number) => payIds(key)[0] ?? 0;
const costId = (key: number) => q_secret_order.find(key)?.q_cost_id ?? 0;

/**
 * Groups levels by page, with the pages in rising order. Rows on pages 2, 1, 2 give page 1 with
 * one row, then page 2 with two in their table order, since the sort is stable. The sort works on
 * a copy, which leaves the table's own order alone.
 */
function byPage(levels: OrderLevels): Map<number, OrderLevel[]> {
  const pages = new Map<number, OrderLevel[]>();
  for (const row of levels.values().toSorted((a, b) => a.q_page - b.q_page))
    pages.set(row.q_page, [...(pages.get(row.q_page) ?? []), row]);
  return pages;
}

/** The secret orders: rewards along the way through a game mode. */
export class SecretOrderMgr {
  static readonly Instance = new SecretOrderMgr();

  /**
   * These are the tables themselves, not copies. Abyss and expedition are offered by page instead,
   * see below.
   */
  readonly q_god_secret_protos = orderLevels.god;
  readonly q_starzone_secret_protos = orderLevels.starZone;
  readonly q_devil_secret_protos = orderLevels.devil;
  readonly q_sail_secret_protos = orderLevels.sail;
  readonly q_dungeon_secret_protos = orderLevels.dungeon;
  readonly q_guild_secret_protos = orderLevels.guild;
  readonly q_troy_secret_protos = orderLevels.troy;
  readonly q_ladder_secret_protos = orderLevels.ladder;
  readonly q_starmaze_secret_protos = orderLevels.starMaze;
  readonly q_super_rank_sectet_protos = orderLevels.superRank;

  /**
   * Builds a new map at each read, so keep the result in a variable when going through the pages.
   */
  get q_stages_abyss() {
    return byPage(orderLevels.abyss);
  }
  get q_stages_exp() {
    return byPage(orderLevels.expedition);
  }

  /**
   * An opening day of 0 may also mean that the order has no row.
   */
  get god_OpenDay(): number {
    return openDay(OrderKey.god);
  }
  get star_OpenDay(): number {
    return openDay(OrderKey.starZone);
  }
  get exp_OpenDay(): number {
    return openDay(OrderKey.expedition);
  }
  get abyss_OpenDay(): number {
    return openDay(OrderKey.abyss);
  }

  get PayId_God(): number {
    return payId(OrderKey.god);
  }
  get PayId_Star(): number {
    return payId(OrderKey.starZone);
  }
  get PayId_Devil(): number {
    return payId(OrderKey.devil);
  }
  get PayId_Sail(): number {
    return payId(OrderKey.sail);
  }
  get PayId_Dungeon(): number {
    return payId(OrderKey.dungeon);
  }
  get PayId_Guild(): number {
    return payId(OrderKey.guild);
  }
  get PayId_Troy(): number {
    return payId(OrderKey.troy);
  }
  get PayId_Ladder(): number {
    return payId(OrderKey.ladder);
  }
  get PayId_StarMaze(): number {
    return payId(OrderKey.starMaze);
  }
  get PayId_ExtraRank(): number {
    return payId(OrderKey.superRank);
  }
  /**
   * Expedition and abyss are sold page by page, so these two give the whole list of products
   * rather than the first.
   */
  get PayId_Exp(): number[] {
    return payIds(OrderKey.expedition);
  }
  get PayId_Abyss(): number[] {
    return payIds(OrderKey.abyss);
  }

  get CostId_God(): number {
    return costId(OrderKey.god);
  }
  get CostId_Star(): number {
    return costId(OrderKey.starZone);
  }
}
