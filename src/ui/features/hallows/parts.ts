/*
 * Gives the sections and dialogs of hallows their common ground: the config tables, the player's
 * node, and small functions that turn table rows into icons, names and gains. The draw functions
 * take the data first and the row second, so lists can use them directly as row renderers.
 */
import { ResPath } from '../../../core/resPath';
import { attributeIcon } from '../../../data/config/gods/attributeTexts';
import type { CostInfo } from '../../../data/config/gods/costs';
import { HallowsProtoManager } from '../../../data/config/holyLand/hallowsProtoManager';
import type { Hallow } from '../../../data/config/holyLand/hallowTables';
import { q_property } from '../../../data/config/propertyTables';
import type { Attributes } from '../../../data/nodes/holyLand/hallowsDataNode';
import { services } from '../../../framework/services';
import { GetAttrFontStyle, warpColorStr } from '../../../framework/utils/markup';
import { getDigits, LvStr, shortNumberByUnit } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import { itemUI } from '../../framework/icons/itemIcon';
import { heldOverPrice, priceColour } from '../../framework/utils/itemTexts';
import type { PageHallows } from '../../packages/PageHallows';

// What the screens of hallows have in common.

type Components = (typeof PageHallows)['components'];
export type Part<Name extends keyof Components> = View<Components[Name]>;
export type Attribute = readonly [id: number, value: number];

/**
 * Taken once, when the module loads, whereas `node` looks up the player's data anew at each call.
 */
export const tables = HallowsProtoManager.Instance;
export const node = () => services.data.HallowsNode;

const SKILL_NAME_FORM = 1;

/**
 * Without a hallow this gives an empty string, as the next two do, so callers may pass on a failed
 * lookup untested.
 */
export const skillIconOf = (hallow: Hallow | undefined) =>
  hallow ? ResPath.getGodSkillIcon(hallow.q_skill_icon) : '';

export const skillNameOf = (hallow: Hallow | undefined) =>
  hallow ? tables.get_q_holyrelic_desc(hallow.q_skill_name, SKILL_NAME_FORM) : '';

/** A hallow that the player lacks shows its skill at level 1. */
export const skillLineOf = (hallow: Hallow | undefined, level: number) =>
  hallow ? `${skillNameOf(hallow)} ${LvStr}${level || 1}` : '';

export function haloIconOf(haloId: number): string {
  const halo = tables.get_holyrelic_haloinfo(haloId);
  return halo ? ResPath.getGodSkillIcon(halo.q_halo_icon) : '';
}

/**
 * Shows just the price, in the colour that priceColour picks for it; drawHeldAndNeed leaves the
 * whole text to heldOverPrice.
 */
export function drawNeed(price: CostInfo, row: Part<'Cost'>): void {
  itemUI(row.m_icon, price.id);
  row.m_num.html = warpColorStr(priceColour(price), shortNumberByUnit(price.num));
}

export function drawHeldAndNeed(price: CostInfo, row: Part<'Cost'>): void {
  itemUI(row.m_icon, price.id);
  row.m_num.html = heldOverPrice(price);
}

/**
 * A plain 50 reads "+50"; a percent attribute gets its digits from getDigits and a % sign. An id
 * without a row counts as plain, and a left-out value as 0.
 */
export const gainText = (id: number, value = 0) =>
  q_property.get(id)?.q_isPercent ? `+${getDigits(value)}%` : `+${value}`;

export const attributeName = (id: number) => GetAttrFontStyle(q_property.get(id)?.q_property_name ?? '');

export function drawAttribute([id, value]: Attribute, row: Part<'Property' | 'PropertyLine'>): void {
  row.m_icon.url = attributeIcon(q_property.get(id));
  row.m_name.text = attributeName(id);
  row.m_value.text = gainText(id, value);
}

/**
 * Spreads into a new array first, since sort works in place and the node's data must keep its
 * order. Lower q_sort comes first and an unknown id ranks 0: ranks 3, unknown, 1 come out as
 * unknown, 1, 3.
 */
export function sorted(attributes: Attributes): Attribute[] {
  const rank = (id: number) => q_property.get(id)?.q_sort ?? 0;
  return [...attributes].sort(([a], [b]) => rank(a) - rank(b));
}
