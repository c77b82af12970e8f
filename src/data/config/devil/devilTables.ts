import { ResPath } from '../../../core/resPath';
import { loc, num, type Row, table, txt } from '../table';

const expected = { missing: (table: string) => `table [${ResPath.getProto(table)}] data is nil` };

export const DEVIL_COIN = -18;
export const DEVIL_TICKET = -19;

export const q_befall_params = table('q_befall_params', { q_id: num, q_param1: txt }, expected);

/** The rows of `q_befall_params`. */
export const DevilParam = {
  mostTickets: 1,
  ticketPrice: 2,
  ticketPriceStep: 3,
  mostMembers: 4,
  freeWishes: 5,
  /** "price,price" */
  wishPrices: 6,
  /** Seconds for which a devil stays, and for which it counts as new. */
  stay: 7,
  newFor: 8,
  refreshPrice: 9,
  mostKillers: 11,
  fightSeconds: 200,
} as const;

/** The devils that come to one player. */
export const q_befall_bosses = table(
  'q_befall_bosses',
  {
    q_id: num,
    /** "group,level,factor" */
    q_bosses: txt,
    q_pic: txt,
    q_zoneid: num,
    /** Each is "item,count;item,count". */
    q_reward_show: txt,
    q_participation_award: txt,
    q_participation_award_other: txt,
    q_award_display: txt,
  },
  expected,
);

/** The devils of the killer pool. */
export const q_befall_rank = table('q_befall_rank', { q_id: num, q_bosses: txt, q_zoneid: num }, expected);

/** What devils are called from a level on, and the picture behind their rows. */
export const q_devil_strength = table('q_devil_strength', { q_id: num, q_title: loc, q_bg: txt }, expected);

/** By monster group. */
export const q_devil_outlook = table('q_devil_outlook', { q_id: num, q_head: txt }, expected);

export const q_fight_property = table('q_fight_property', { q_id: num, q_property_name: loc }, expected);

/** The devils that a player may wish for, by monster group. */
export const q_befall_bosses_pool = table(
  'q_befall_bosses_pool',
  {
    q_id: num,
    q_pic: txt,
    q_unlock_stage: num,
    /** "god;buff,buff": with this god in the troop the devil gets these buffs. */
    q_enemy_god: txt,
    q_god_id2: num,
    q_god_debris: num,
    q_addgod: num,
  },
  expected,
);
export type PoolRow = Row<typeof q_befall_bosses_pool>;
