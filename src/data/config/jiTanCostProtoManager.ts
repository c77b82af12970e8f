import { services } from '../../framework/services';
import { num, table } from './table';

/** Settings of the black cards, by number. */
export const q_blackcard_cfg = table('q_blackcard_cfg', { q_id: num, q_param: num });

/** By the card that the player has: the setting with the VIP level that grants the next one. */
const nextCard: Readonly<Record<number, number>> = { 0: 3, 6: 5, 7: 6 };

export class JiTanCostProtoManager {
  static readonly Instance = new JiTanCostProtoManager();

  /** The VIP level that grants the next black card, 0 when there is none. */
  get next_black_vipLv(): number {
    return q_blackcard_cfg.find(nextCard[services.data.CharactorInfo.blackId])?.q_param ?? 0;
  }
}
