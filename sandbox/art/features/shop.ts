/*
 * Draws the shop's backdrop, its shelf and the icons on its tabs. A tab's sign comes from the
 * number in its name, first through a fixed table and otherwise through the game's own shop and
 * item rows.
 */
import { q_item } from '../../../src/data/config/itemTables';
import { q_shop_rule } from '../../../src/data/config/shopProtoManager';
import { rowsOf } from '../../content/content';
import { backdrop } from '../backdrop';
import { stall } from '../buildings';
import { icon, thing } from '../icons';
import type { PictureRule } from '../pictureRule';
import { shelf } from '../scenes';

/** Shops whose money others take too, by their number. All others are known by their money. */
const signs: Readonly<Record<string, string>> = {
  1: 'coins',
  5: 'feather',
  6: 'swords',
  17: 'cup',
  18: 'crown',
  20: 'castle',
};

/**
 * Ids are compared as text because the shop's number is cut from a name: 'shop_5' becomes '5'. If
 * the money's item or its icon can't be found, the sign is a bag.
 */
function moneyOf(shop: string): string {
  const money = rowsOf(q_shop_rule).find(rule => String(rule.q_id) === shop)?.q_money_show;
  return String(rowsOf(q_item).find(item => item.q_id === money)?.q_icon_id ?? 'bag');
}

/** What the tab of a shop shows. */
const signOf = (shop: string) => signs[shop] ?? moneyOf(shop);

export const pictures: readonly PictureRule[] = [
  [/shangdian_bg/, backdrop({ evening: 'violet', sight: stall(), isFestive: true, isQuiet: true })],
  [/sys\/shop_\d+\./, (name, seed) => icon(thing(signOf(name.replace('shop_', '')), seed))],
  [/shangdian_tu1/, () => shelf(['gift', 'scroll', 'potion', 'coins', 'apple'])],
];
