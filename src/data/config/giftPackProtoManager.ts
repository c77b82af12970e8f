import { GetNumArray } from '../../framework/utils/text';
import { q_download_app, q_transfer_app } from './sharingTables';
import { loc, num, type Row, table, txt } from './table';

/** Rewards for being online: after how many seconds, and "item,count". */
export const q_onlinereward = table('q_onlinereward', { q_id: num, q_time: num, q_reward: txt });
export type OnlineReward = Row<typeof q_onlinereward>;

/** The one row of the gift that grows by a unit for each stretch of time online. */
export const q_online_ten = table('q_online_ten', {
  q_id: num,
  /** Seconds for a unit. */
  q_time: num,
  q_max_count: num,
  /** "item,count": what the full counter brings, and what it brings for money. */
  q_reward_n: txt,
  q_reward_m: txt,
  q_day: num,
  q_recharge_id: num,
});

/** Rewards for a day's time online. They change with the week. */
export const q_onlinedaily = table('q_onlinedaily', { q_id: num, q_week: num, q_time: num, q_reward: txt });
/** Cards with which those can be claimed once more, and on how many days. */
export const q_onlinedaily_recharge = table('q_onlinedaily_recharge', {
  q_id: num,
  q_recharge_id: num,
  q_oncemore_time: num,
});

export interface DailyOnlineReward {
  modeId: number;
  itemId: number;
  itemNum: number;
  /** Seconds online that unlock it. */
  time: number;
}

/** Packs that are offered for a while after something has happened. */
export const q_giftpack = table('q_giftpack', {
  q_id: num,
  q_trigger_type: txt,
  /** A hero's model for the trigger "GodStar". */
  q_trigger_value: num,
  q_name: loc,
  /** "item,count;item,count" */
  q_reward: txt,
  q_recharge_id: num,
});

export const PrivilegePrice = { money: 1, item: 2 } as const;
/** The buying cycle of a card that never ends. */
export const FOR_EVER = -1;

/** Cards that grant a privilege. */
export const q_privilege = table('q_privilege', {
  q_id: num,
  q_name: txt,
  q_desc_id: num,
  /** "item,count;item,count" */
  q_reward: txt,
  /** See `PrivilegePrice`. */
  q_type: num,
  q_productId: num,
  q_recharge_type: num,
  /** "item,count" */
  q_consume: txt,
  /** Days. */
  q_buying_cycle: num,
  /** The lowest level that sees the card. */
  q_limit: num,
  q_ui_style: num,
  q_icon: txt,
  q_tag_text: txt,
});
export type Privilege = Row<typeof q_privilege>;

/** What buys an investment plan, by the plan's type; and what the two plans pay at each level. */
export const q_fund_plan = table('q_fund_plan', { q_id: num, q_recharge_id: num, q_type: num });
const byLevel = { q_id: num, q_level: num, q_reward: txt };
export const q_return_gift = table('q_return_gift', byLevel);
export const q_high_fund_plan = table('q_high_fund_plan', byLevel);

/** "item,count;item,count" for a benefit of staying online. */
export const q_online_benefit = table('q_online_benefit', { q_id: num, q_name: loc, q_reward: txt });

/** "item,count" for signing in on a day of the month. */
export const q_sign_reward = table('q_sign_reward', { q_id: num, q_reward: txt });

const tenGift = () => q_online_ten.values().at(0);

export class GiftPackProtoManager {
  static readonly Instance = new GiftPackProtoManager();

  get privilegeProtos() {
    return q_privilege.values();
  }
  get q_onlinerewards() {
    return q_onlinereward.values();
  }

  get tengift_time(): number {
    return tenGift()?.q_time ?? 0;
  }
  get tengift_max_count(): number {
    return tenGift()?.q_max_count ?? 0;
  }
  get tengift_reward_n(): readonly number[] {
    return GetNumArray(tenGift()?.q_reward_n);
  }
  get tengift_reward_m(): readonly number[] {
    return GetNumArray(tenGift()?.q_reward_m);
  }
  get tengift_day(): number {
    return tenGift()?.q_day ?? 0;
  }
  get tengift_recharge_id(): number {
    return tenGift()?.q_recharge_id ?? 0;
  }

  get_daily_online_reward(week: number): DailyOnlineReward[] {
    return q_onlinedaily
      .values()
      .filter(row => row.q_week === week)
      .map(({ q_id, q_time, q_reward }) => {
        const [itemId, itemNum] = GetNumArray(q_reward);
        return { modeId: q_id, itemId, itemNum, time: q_time };
      });
  }

  get q_transfer_app() {
    return q_transfer_app.values().at(0);
  }
  get q_download_app() {
    return q_download_app.values().at(0);
  }
}
