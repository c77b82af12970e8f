import { split, toNumber } from '../../../framework/utils/text';
import { loc, num, type Row, table, txt } from '../table';
import { sumItems } from './itemSums';

// Rewards are written "item,count;item,count".

export const q_view_egg_cfg = table('q_view_egg_cfg', { q_id: num, q_param: txt });
/** What a number of watched adverts earns. */
export const q_view_ads_reward = table('q_view_ads_reward', { q_id: num, q_need: num, q_reward: txt });
/** The prizes of the capsule machine. */
export const q_view_egg_jackpot = table('q_view_egg_jackpot', { q_id: num, q_reward: txt });
export const q_view_ads_gift = table('q_view_ads_gift', {
  q_id: num,
  q_name: loc,
  /** How often it may be bought, or `NEVER`. */
  q_limit: num,
  /** `NEVER` where the purchases aren't counted anew. */
  q_reset: num,
  q_reward: txt,
  q_recharge_id: num,
  q_recharge_type: num,
});
export type AdTask = Row<typeof q_view_ads_reward>;
export type AdGift = Row<typeof q_view_ads_gift>;

export const NEVER = -1;
export const AdSetting = { maxCount: 1, resetTime: 3, rewards: 7 } as const;
const setting = (id: number) => q_view_egg_cfg.find(id)?.q_param;

/** What watching adverts brings. */
export class IncentiveAdMgr {
  static readonly Instance = new IncentiveAdMgr();

  /** So many adverts count until the next reset. */
  get maxCount(): number {
    return toNumber(setting(AdSetting.maxCount));
  }
  /** Hours between two resets. */
  get resetTimedia(): number {
    return toNumber(setting(AdSetting.resetTime));
  }
  /** What each advert brings, as "item,count". */
  get rewards(): string[] {
    return split(setting(AdSetting.rewards), ';');
  }
  get allRewards(): { itemMId: number; num: number }[] {
    const rewards = q_view_ads_reward.values().map(row => row.q_reward);
    return sumItems(rewards).map(([itemMId, num]) => ({ itemMId, num }));
  }

  getLastRewardCfg(): AdTask | undefined {
    return q_view_ads_reward.values().at(-1);
  }
}
