/*
 * Defines the diamonds on sale and the VIP levels with their benefits. Both tables are filled on
 * loading, the first from a price list, the second from formulas over the level.
 */
import { q_recharge } from '../../src/data/config/moneyTables';
import { q_vip } from '../../src/data/config/vipProtoManager';
import { rows } from './content';
import { sayLike } from './say';

/** Diamonds, those on top, and the price in cents. */
const purses = [
  [60, 0, 99],
  [300, 30, 499],
  [680, 80, 999],
  [1280, 200, 1999],
  [3280, 600, 4999],
  [6480, 1500, 9999],
] as const;

// Ids 1 to 6 follow the order of the purses, so inserting one in the middle would renumber the
// rest. `q_cost_sur` is nine tenths, rounded: 499 gives 449.
rows(
  q_recharge,
  purses.map(([q_diamond, q_extra, cents], i) => ({
    q_id: i + 1,
    q_type: 1,
    q_name: `${q_diamond} diamonds`,
    q_title: `${q_diamond} diamonds`,
    q_visible: 1,
    q_index: i,
    q_diamond,
    q_extra,
    q_display_id: i + 1,
    q_cost: cents,
    q_cost_dollar: cents,
    q_cost_euro: cents,
    q_cost_sur: Math.round(cents * 0.9),
  })),
);

/**
 * Counts level 0 as well, so the highest is 15.
 */
export const LEVELS = 16;
/**
 * A player sees his own level and this many beyond it.
 */
const LEVELS_AHEAD = 5;
// The last level has a score of 0, as none follows it. `q_display_permission` lists the visible
// levels: 0 to 5 at level 0, and 0 to 15 from level 10 on, where `Math.min` stops the list. Some
// benefits start late: `q_month_card_dia` is 20 at level 2, and `q_month_card_fra` is empty up to
// level 5 and gives one at level 6. `q_buyGuildBoss` rounds up, so levels 1 to 4 get one.
rows(
  q_vip,
  Array.from({ length: LEVELS }, (_, level) => ({
    q_id: level,
    q_score: level < LEVELS - 1 ? 500 : 0,
    q_icon_id: `vip${level}`,
    q_desc: level + 1,
    q_display_permission: Array.from(
      { length: Math.min(level + LEVELS_AHEAD + 1, LEVELS) },
      (_, i) => i,
    ).join(),
    q_award_warrior: `-1,${20000 * (level + 1)};1500450202,${level + 1};1500450020,${50 * (level + 1)}`,
    q_month_card_dia: level > 1 ? 10 * level : 0,
    q_month_card_fra: level > 5 ? `1500450201,${level - 5}` : '',
    q_award: `-1,${10000 * level};-2,${20 * level}`,
    q_award_price: 300 * (level + 1),
    q_award_rprice: 50 * (level + 1),
    q_hook_inc_min: 60 * level,
    q_hook_pro: 500 * level,
    q_godbag_add: 10 * level,
    q_buyGoldSglZone: level,
    q_buyExpFb: level,
    q_sacrifice2: 2 + level,
    q_sacrifice_recover: 1 + level,
    q_buyWingFb: level,
    q_buyWorldBoss: level,
    q_buyGuildBoss: Math.ceil(level / 4),
    q_buyBefallBoss: 2 + level,
    q_devil_hope: Math.floor(level / 2),
    q_buyMine: 1 + level,
    q_sweep_guild: level >= 2 ? 1 : 0,
    q_sweep_daily: level >= 2 ? 1 : 0,
    q_buyBossCount: level,
    q_buyArmFb: level,
    q_buyCampPhysical: 1 + level,
    q_sweep_abyss: level >= 1 ? 1 : 0,
    q_free_sweep_abyss: Math.min(level, 3),
    q_buyAbyss: Math.min(level, 5),
    q_smelt_onekey: level >= 3 ? 1 : 0,
  })),
);

// The names are built from numbers, so a pattern translates them and picks the word form: 60 takes
// «алмазов».
sayLike(/^(\d+) diamonds$/, '$1 {$1/алмаз/алмаза/алмазов}');
