/*
 * Supplies the view types, rich text helpers and drawing functions that the gear cards, text
 * columns and dialogs share. The text helpers turn config rows into coloured strings, and the
 * drawing functions give a list its renderer and then its row count. Attribute rows and lines of a
 * text column shrink by the same rule, attributeFontSize.
 */
import type { AttributeRow } from '../../../../data/config/gods/attributeTexts';
import type { CostInfo } from '../../../../data/config/gods/costs';
import { ItemProtoManager, itemIconUrl } from '../../../../data/config/itemProtoManager';
import type { Item } from '../../../../data/config/itemTables';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { GetAttrFontStyle, warpColorStr } from '../../../../framework/utils/markup';
import { plain } from '../../../../framework/utils/text';
import type { List } from '../../../../platform/kit/list';
import type { View } from '../../../../platform/kit/package';
import { heldOverPrice, warpColorStrByQuality } from '../../../framework/utils/itemTexts';
import type { CommonCom } from '../../../packages/CommonCom';
import type { PageGodGear } from '../../../packages/PageGodGear';

// The small parts of which all gear windows are made.

export type GearView<Name extends keyof (typeof PageGodGear)['components']> = View<
  (typeof PageGodGear)['components'][Name]
>;
export type ItemIcon = View<(typeof CommonCom)['components']['ItemIconCom']>;
export type ButtonLook = 'gold' | 'blue' | 'grey';

export const ATTRIBUTE_FONT = 20;
const ATTRIBUTE_WIDTH = 180;
const BLANK = 6;

export const itemRow = (modelId: number): Item => ItemProtoManager.Instance.getProto(modelId);

export function colouredName(modelId: number): string {
  const { q_quality, q_name } = itemRow(modelId);
  return warpColorStrByQuality(q_quality, q_name);
}

/** "Score: 100", with the label in its colour. */
export const labelled = (label: string, value: string | number): string =>
  `${warpColorStr(GlobalConst.BLUE_GRAY2, label)} ${plain(value)}`;

/**
 * The icon of the row is skipped here, and the value goes in as it is, whereas labelled passes its
 * value through plain.
 */
export const attributeLine = ([, name, value]: AttributeRow): string =>
  `${warpColorStr(GlobalConst.BLUE_GRAY, GetAttrFontStyle(name))} ${value}`;

/** A grey button can't be tapped. */
export function setButton(button: GearView<'Button'>, title: string, look: ButtonLook = 'gold'): void {
  button.m_title.text = title;
  button.m_look.selectedPage = look;
  button.touchable = look !== 'grey';
}

/**
 * Expects a width measured at ATTRIBUTE_FONT. A width of 300 against a limit of 180 gives
 * floor(3600 / 290) = 12. Just above the limit the reduced divisor would enlarge the letters, as
 * 181 against 180 gives 21, so the result is capped at 20.
 */
export const attributeFontSize = (width: number, limit: number): number =>
  width > limit
    ? Math.min(Math.floor((ATTRIBUTE_FONT * limit) / (width - 10)), ATTRIBUTE_FONT)
    : ATTRIBUTE_FONT;

/** An attribute with its icon; it becomes as wide as what it shows. */
export function drawAttribute(
  view: GearView<'Attribute'>,
  row: AttributeRow | undefined,
  limit = ATTRIBUTE_WIDTH,
): number {
  // Without a row the view is drawn empty, so nothing of an earlier row stays in it.
  const [icon, name, value] = row ?? ['', '', ''];
  const { m_icon, m_name, m_value } = view;
  m_icon.url = icon;
  m_name.text = name;
  m_value.text = value;
  // Back to full size before measuring: a view that was shrunk earlier would report too small a
  // width, and the next line would choose the wrong size.
  m_name.fontSize = m_value.fontSize = ATTRIBUTE_FONT;
  m_name.fontSize = m_value.fontSize = attributeFontSize(m_name.textWidth + m_value.textWidth, limit);
  // Must follow the final font size, since the value stands right behind the name as it is now
  // drawn.
  m_value.x = m_name.x + m_name.textWidth + BLANK;
  return m_value.x + m_value.textWidth;
}

export function showAttributes(
  list: List<GearView<'Attribute'>>,
  rows: readonly AttributeRow[],
  limit: number,
): void {
  // The renderer holds on to these rows and this limit, so it is replaced on each call, before the
  // count is set.
  list.itemRenderer = (index, view) => drawAttribute(view, rows[index], limit);
  list.numItems = rows.length;
}

/** What the player has of each item, over what is needed. */
export function showCosts(
  list: List<GearView<'Cost'>>,
  costs: readonly CostInfo[],
  enough = GlobalConst.GREEN,
): void {
  list.itemRenderer = (index, view) => {
    view.m_icon.url = itemIconUrl(costs[index].id);
    view.m_txt.html = heldOverPrice(costs[index], enough);
    view.width = view.m_txt.x + view.m_txt.textWidth;
  };
  list.numItems = costs.length;
}
