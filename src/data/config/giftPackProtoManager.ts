import { num, table, txt } from './table';

/** Rewards for being online: after how many seconds, and "item,count". */
export const q_onlinereward = table('q_onlinereward', { q_id: num, q_time: num, q_reward: txt });

/** Cards that grant a privilege. */
export const q_privilege = table('q_privilege', {
  q_id: num,
  q_name: txt,
  q_desc_id: num,
  /** "item,count;item,count" */
  q_reward: txt,
  /** 1 is bought with real money. */
  q_type: num,
  q_productId: num,
  q_recharge_type: num,
});

export class GiftPackProtoManager {
  static readonly Instance = new GiftPackProtoManager();

  readonly GetPrivilegeProto = q_privilege.find;
  readonly GetOnlinerewardProto = q_onlinereward.find;
  /** What ten visits bring: the item, and how many of it in the end. */
  readonly tengift_reward_n = [-2, 10] as const;

  get q_onlinerewards() {
    return q_onlinereward.values();
  }
}
