/*
 * Works out the corps's standing from the player's data and the level table, for the page and the
 * dialogs of this folder. Nothing is stored here: each call reads the current data again, so a
 * result kept across a server message may be out of date.
 */
import { type q_goods, q_legion } from '../../../data/config/honourProtoManagers';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { type Property, q_property } from '../../../data/config/propertyTables';
import type { Row } from '../../../data/config/table';
import { services } from '../../../framework/services';
import { getDigits, numberPairs } from '../../../framework/utils/text';

export type CorpsGoods = Row<typeof q_goods>;

export interface Bonus {
  property: Property;
  value: number;
}

/** The player's corps, with what its level's row says. */
export function corpsState() {
  const { legionLv, legionExp: exp, todayLegionExp: today } = services.data.CharactorInfo;
  // A level of 0 is read as level 1.
  const level = legionLv || 1;
  const row = q_legion.find(level);
  const isLast = !q_legion.find(level + 1);
  const levelCap = row?.q_reward_max ?? 0;
  // Full means the last level with its bar filled: at a cap of 500, 499 is not yet full and 500
  // is. A last level without a cap is full at once.
  const isFull = !!row && isLast && (levelCap <= 0 || exp >= levelCap);
  return { level, exp, today, row, levelCap, dailyCap: row?.q_reward_daily_max ?? 0, isLast, isFull };
}

export const heldOf = (goods: CorpsGoods): number =>
  ItemProtoManager.Instance.getBagNumByMid(goods.q_goods_id);

/** How often the day and the bag allow to use the goods. */
export function mostUses(goods: CorpsGoods): number {
  const { row, dailyCap, today } = corpsState();
  const byDay = row ? Math.floor((dailyCap - today) / goods.q_obtain) : 0;
  // With a limit of 100, 70 used and 20 gained each time, the day allows 1; 9 held at 2 a time
  // allow 4, so the result is 1. The outer `max` keeps it from going negative once the limit is
  // passed.
  return Math.max(Math.min(byDay, Math.floor(heldOf(goods) / goods.q_quantity)), 0);
}

export const bySort = (a: Property, b: Property) => a.q_sort - b.q_sort;

/** As the level's row lists them: a property may stand twice. */
export function bonusesOf(level: number): Bonus[] {
  return numberPairs(q_legion.find(level)?.q_atrrs).flatMap(([id, value]) => {
    // Ids without a property row are dropped.
    const property = q_property.find(id);
    return property ? { property, value } : [];
  });
}

export const bonusText = ({ property, value }: Bonus): string =>
  property.q_isPercent === 1 ? `+${getDigits(value)}%` : `+${value}`;
