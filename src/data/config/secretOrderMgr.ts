import { num, table } from './table';

/** The secret orders by function, 801 to 812. */
export const q_secret_order = table('q_secret_order', {
  q_id: num,
  /** So many days after a role was made its order opens. */
  q_open_day: num,
});

const openDay = (functionId: number) => q_secret_order.get(functionId)?.q_open_day ?? 0;

/** The secret orders: rewards along the way through a game mode. */
export class SecretOrderMgr {
  static readonly Instance = new SecretOrderMgr();

  get god_OpenDay(): number {
    return openDay(801);
  }
  get star_OpenDay(): number {
    return openDay(802);
  }
  get exp_OpenDay(): number {
    return openDay(803);
  }
  get abyss_OpenDay(): number {
    return openDay(804);
  }
}
