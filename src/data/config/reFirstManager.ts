import { cfg } from '../../framework/cfg';
import { num, table, txt } from './table';

/** What the first recharge brings, by day. */
export const q_first_charge = table('q_first_charge', {
  q_id: num,
  /** The stage, 1 to 4. */
  q_type: num,
  /** The set of rewards that the server chose. */
  q_reward_type: num,
  q_reward_days: num,
  /** "item,count;item,count" */
  q_reward: txt,
  q_need_vip: num,
});

/** How each set of rewards is shown. */
const show = {
  q_id: num,
  q_bg: txt,
  q_pic1: txt,
  q_pic2: txt,
  q_model_id: txt,
  /** "x,z" */
  q_model_pos: txt,
  q_camera_pos: txt,
  q_effect_id: txt,
};
export const q_first_charge_show = table('q_first_charge_show', show);
export const q_first_charge_show_new = table('q_first_charge_show_new', show);

export const q_first_charge_gift = table('q_first_charge_gift', {
  q_id: num,
  q_reward: txt,
  q_recharge_id: num,
  q_recharge_type: num,
  q_bg: txt,
});

/** The first recharge. */
export class ReFirstManager {
  static readonly Instance = new ReFirstManager();

  private type = 0;

  /** The set of rewards that counts. The server may choose another one, see `updateFirstChargeProtos`. */
  get firstChargeType(): number {
    this.type ||= Number(cfg.firstChargeType) || 1;
    return this.type;
  }

  /** The rows of the current set. */
  get Protos() {
    return q_first_charge.values().filter(row => row.q_reward_type === this.firstChargeType);
  }

  get firstChargeProto() {
    return q_first_charge_show.get(this.firstChargeType);
  }
  get newFirstChargeProto() {
    return q_first_charge_show_new.get(this.firstChargeType);
  }

  /** The rewards of a stage, by day. */
  getProtos(stage: number) {
    return this.Protos.filter(row => row.q_type === stage).sort((a, b) => a.q_reward_days - b.q_reward_days);
  }

  /** To be called when the setting has changed. */
  updateFirstChargeProtos(): void {
    this.type = 0;
  }
}
