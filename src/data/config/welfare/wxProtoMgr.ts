/*
 * Declares reward tables for sharing, inviting and logging in, and reads the sharing and login
 * ones through one shared instance that keeps no state. A `ShareSetting` id picks a row of
 * `q_wx_share_cfg`, whose text is then parsed as a number or as pairs. Getters look their rows up
 * anew at each access.
 */
import { numberPairs, toNumber } from '../../../framework/utils/text';
import { num, table, txt } from '../table';

/** What a number of shares earns: "item,count;item,count". */
export const q_wx_share = table('q_wx_share', { q_id: num, q_count: num, q_reward: txt });
export const q_wx_share_cfg = table('q_wx_share_cfg', { q_id: num, q_param: txt });
export const q_fb_task_share = table('q_fb_task_share', {
  q_id: num,
  q_tasktype_desc: num,
  q_param: txt,
  q_reward: txt,
});
/** So many invited players must have done a task of `q_invited_reward`. */
export const q_invitation_reward = table('q_invitation_reward', { q_id: num, q_value: num, q_task_id: num });
export const q_invited_reward = table('q_invited_reward', {
  id: num,
  q_task_type: num,
  q_value: txt,
  q_reward: txt,
});
export const q_360_login_reward = table('q_360_login_reward', { q_id: num, q_reward: txt });

export const ShareSetting = { sharesOfDay: 1, interval: 2, authorizeRewards: 3, shownAtOnce: 4 } as const;
/**
 * Gives undefined for a missing row, which the callers pass on to the parser.
 */
const setting = (id: number) => q_wx_share_cfg.find(id)?.q_param;

/** The rewards for sharing, for inviting, and for coming by an outside platform. */
export class WXProtoMgr {
  static readonly Instance = new WXProtoMgr();

  get share_protos() {
    // `toSorted` returns a new array, so the one from `values()` keeps its order.
    return q_wx_share.values().toSorted((a, b) => a.q_count - b.q_count);
  }
  get maxShareCnt(): number {
    return toNumber(setting(ShareSetting.sharesOfDay));
  }
  get shareInterval(): number {
    return toNumber(setting(ShareSetting.interval));
  }
  get authorizeRewards(): number[][] {
    return numberPairs(setting(ShareSetting.authorizeRewards));
  }
  get maxShowCnt(): number {
    return toNumber(setting(ShareSetting.shownAtOnce));
  }

  get360LoginRewards(): number[][] {
    // Only row 1 counts; "5,10;2,1" there would give [[5, 10], [2, 1]].
    return numberPairs(q_360_login_reward.find(1)?.q_reward);
  }
}
