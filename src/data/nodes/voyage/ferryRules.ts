import { numberPairs } from '../../../framework/utils/text';
import { q_ferry_ship, q_ferry_zone } from '../../config/voyage/ferryProtoManagers';

const SETTINGS = 1;
const UNLIMITED = -1;
/** The price of an upgrade that isn't offered. */
export const NO_UPGRADE = -1;

const NOTHING_ALLOWED = {
  q_ferry_cnt: 0,
  q_ferry_dia: 0,
  q_free_up_cnt: 0,
  q_pay_up_cnt: 0,
  q_rob_cnt: 0,
  q_free_fresh_cnt: 0,
  q_pay_fresh: '',
};

export const ferrySettings = () => q_ferry_zone.find(SETTINGS) ?? NOTHING_ALLOWED;
export const ferryShip = (type: number) => q_ferry_ship.find(type);

/** Diamonds for the next type of a ship that was upgraded so often. */
export function freshmShipNeed(type: number, upgrades: number): number {
  const { q_free_up_cnt: free, q_pay_up_cnt: paid } = ferrySettings();
  if (!ferryShip(type + 1)) return NO_UPGRADE;
  if (upgrades < free) return 0;
  return paid === UNLIMITED || upgrades < free + paid ? (ferryShip(type)?.q_pay_up_dia ?? 0) : NO_UPGRADE;
}

/** Gold for other targets, after so many refreshes today. */
export function freshTargetNeed(refreshes: number): number {
  const { q_free_fresh_cnt: free, q_pay_fresh } = ferrySettings();
  if (refreshes < free) return 0;
  const steps = numberPairs(q_pay_fresh);
  const [, price = 0] = steps.find(([count]) => count > refreshes - free) ?? steps.at(-1) ?? [];
  return price;
}
