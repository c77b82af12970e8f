import { services } from '../../framework/services';
import { num, table } from './table';
import { q_vip } from './vipProtoManager';

/** The idle fight. Row 1 counts. */
export const q_main_hook_cfg = table('q_main_hook_cfg', {
  q_id: num,
  /** Seconds for which it earns while nobody collects. */
  q_max_time: num,
  /** The same in the tutorial. */
  q_guide_time: num,
  /** From this chapter on the main page has its second look. */
  q_godfire_map: num,
});
export const q_main_hook_size = table('q_main_hook_size', { q_id: num });

const USUAL_TIME = 12 * 3600;
const USUAL_GUIDE_TIME = 180;

export class MainHookProto {
  static readonly Instance = new MainHookProto();

  /** Seconds for which the idle fight earns at the player's VIP level. */
  get maxHookTime(): number {
    const minutes = q_vip.find(services.data.CharactorInfo?.vipLv)?.q_hook_inc_min ?? 0;
    return (q_main_hook_cfg.get(1)?.q_max_time ?? USUAL_TIME) + 60 * minutes;
  }
  get maxGuideHookTime(): number {
    return q_main_hook_cfg.get(1)?.q_guide_time || USUAL_GUIDE_TIME;
  }
}
