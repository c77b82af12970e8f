import { num, table, txt } from './table';

/** Rewards for being online: after how many seconds, and "item,count". */
export const q_onlinereward = table('q_onlinereward', { q_id: num, q_time: num, q_reward: txt });

export class GiftPackProtoManager {
  static readonly Instance = new GiftPackProtoManager();

  readonly GetOnlinerewardProto = q_onlinereward.find;
  /** What ten visits bring: the item, and how many of it in the end. */
  readonly tengift_reward_n = [-2, 10] as const;

  get q_onlinerewards() {
    return q_onlinereward.values();
  }
}
