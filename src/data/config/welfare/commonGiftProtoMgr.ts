import { loc, num, table, txt } from '../table';

/** By function: the first and the last of its packs. */
export const q_inner_gift_cfg = table('q_inner_gift_cfg', { q_id: num, q_start: num, q_close: num });
export const q_inner_gift = table('q_inner_gift', {
  q_id: num,
  q_desp: loc,
  q_recharge_id: num,
  q_recharge_type: num,
  q_reward: txt,
});

export type InnerGift = NonNullable<ReturnType<typeof q_inner_gift.find>>;

/** Packs that are sold under a function's icon. */
export class CommonGiftProtoMgr {
  static readonly Instance = new CommonGiftProtoMgr();

  getTasks(funcKey: number): InnerGift[] {
    const range = q_inner_gift_cfg.find(funcKey);
    if (!range) return [];
    return q_inner_gift
      .values()
      .filter(({ q_id }) => range.q_start <= q_id && q_id <= range.q_close)
      .sort((a, b) => a.q_id - b.q_id);
  }
}
