import { ResPath } from '../../../core/resPath';
import { DIAMONDS } from '../../../data/config/currencies';
import { q_god_debris, q_godemblem } from '../../../data/config/godLookTables';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { type Item, ItemType, q_item } from '../../../data/config/itemTables';
import type { Id } from '../../../data/config/table';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { UBB2HTML } from '../../../framework/utils/markup';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { getTimeUnit, TimeUnit } from '../../../framework/utils/times';
import type { Component } from '../../../platform/kit/component';
import { blank } from './blank';
import { ItemClick, itemUIClick } from './clicks';
import { writeElement } from './elements';
import { clearSleTween, itemGodEquipKuang, setEnchantmentMark, setProfitTarget } from './marks';
import { itemUIMask, Overlay } from './overlay';
import { type IconPart, Layout, partsOf, picture, setLayout, show, write, writeFitted } from './parts';
import { setIconGlow, setIconQuality } from './quality';

interface ItemOnIcon {
  /** Of the player's own. */
  itemId?: bigint | null;
  /** One of `ItemClick`: what a tap does. */
  click?: number;
}

/** Shows an item of the bag by its own id, or any item of its model. */
export function itemUI(
  icon: Component,
  modelId: Id | null = null,
  { itemId = null, click = ItemClick.tipsAndWays }: ItemOnIcon = {},
): void {
  const items = ItemProtoManager.Instance;
  const held = itemId ? items.getItemBySId(itemId) : undefined;
  const item = held?.item_c ?? (modelId === null ? undefined : q_item.find(modelId));
  if (!item) {
    itemUInil(icon);
    return;
  }
  const parts = partsOf(icon);
  const debris = item.q_type === ItemType.godPiece ? q_god_debris.find(item.q_id) : undefined;
  const arm = item.q_type === ItemType.arm ? q_godemblem.find(item.q_id) : undefined;
  blank(icon);
  setLayout(icon, Layout.item);
  writeElement(parts.m_ele, debris?.q_troopId);
  itemUILv2(icon, arm?.q_levelDesc ?? '');
  setEnchantmentMark(icon, arm?.q_enchant_lv);
  setItemIconSize(icon, item.q_type === ItemType.arm ? IconSize.arm : IconSize.normal);
  itemUIStar(icon, !debris && item.q_star > 0 ? item.q_star : -1);
  setIconQuality(icon, item.q_quality);
  picture(parts.m_icon, ResPath.getGoodsIcon(item.q_icon_id));
  writeFitted(parts.m_name, UBB2HTML(textQuality(item.q_quality, item.q_name)));
  itemUICnt(icon, held?.item_num ?? 0);
  showTerm(icon, item);
  itemUIType(icon, 1);
  itemUIClick(icon, click, modelId, itemId);
}

/** An item with its count, and without its name. A tap tells about it. */
export function showItem(
  icon: Component,
  modelId: Id | null,
  count: number | bigint = 0,
  click: number = ItemClick.tips,
): void {
  itemUI(icon, modelId, { click });
  itemUICnt(icon, count, modelId);
}

/** Empties the icon. */
export function itemUInil(icon: Component, placeholder = '', background = ResPath.ItemQualityBg(1)): void {
  const parts = partsOf(icon);
  blank(icon);
  setLayout(icon, Layout.empty);
  setIconGlow(icon);
  picture(parts.m_nil_icon, placeholder);
  picture(parts.m_quality_frame, background);
  picture(parts.m_icon, '');
  setItemIconSize(icon);
  itemGodEquipKuang(icon);
  setProfitTarget(icon);
}

/** What an item shows, by style: all, all but the name, neither name nor count. */
const styles: readonly (readonly IconPart[])[] = [
  ['m_effect_frame', 'm_stars', 'm_ele', 'm_name', 'm_item_num'],
  ['m_effect_frame', 'm_stars', 'm_ele', 'm_item_num'],
  ['m_effect_frame', 'm_stars', 'm_ele'],
];

export function itemUIType(icon: Component, style = 0): void {
  show(icon, false, 'm_sel_frame', 'm_cz', ...styles[0]);
  itemUIMask(icon, Overlay.none);
  show(icon, true, ...(styles[style] ?? []));
  clearSleTween(icon);
}

const NAME_WIDTH = 128;

/** Lets names be wider than their icons, which stand far apart. */
export function roomForName(icon: Component): void {
  const { m_name } = partsOf(icon);
  if (!m_name) return;
  m_name.width = NAME_WIDTH;
  m_name.x = (icon.width - NAME_WIDTH) / 2;
}

/** Writes how many there are; nothing for 0. Diamonds are never shortened. */
export function itemUICnt(icon: Component, count: number | bigint, modelId?: Id | null): void {
  const isShort = Number(modelId) !== DIAMONDS;
  write(partsOf(icon).m_item_num, count > 0 ? shortNumberByUnit(count, isShort) : '');
}

/** Writes the stars; -1 for an item that has none. */
export function itemUIStar(icon: Component, star: number): void {
  write(partsOf(icon).m_stars, star > 0 ? '★'.repeat(star) : '');
}

export function itemUILv2(icon: Component, text: string | number): void {
  write(partsOf(icon).m_level2, text);
}

/** A frame and a picture, and nothing else. */
export function itemOnlyIcon(icon: Component, background: string, url: string): void {
  itemUInil(icon, '', background);
  setLayout(icon, Layout.item);
  picture(partsOf(icon).m_icon, url);
}

export const IconSize = { normal: 0, arm: 1 } as const;
const armScale = 0.8;

/** The pictures of arms fill their frame and are drawn smaller. */
export function setItemIconSize(icon: Component, mode: number = IconSize.normal): void {
  const { m_icon } = partsOf(icon);
  const scale = mode === IconSize.arm ? armScale : 1;
  if (!m_icon || m_icon.scaleX === scale) return;
  if (!m_icon.anchored) m_icon.setPivot(0.5, 0.5);
  m_icon.setScale(scale);
}

/** A name in the colour of an item's quality, in bracket markup. */
export function textQuality(quality: number, name: string): string {
  return `[color=${GlobalConst.EquiptColor[quality] ?? GlobalConst.WHITE}]${name}[/color]`;
}

const hour = 3600;

/** The badge of what lasts for some time only. */
function showTerm(icon: Component, { q_get_term }: Item): void {
  const seconds = Number(q_get_term);
  const isHours = seconds % hour === 0;
  const count = isHours ? seconds / hour : Math.ceil(seconds / 60);
  show(icon, seconds > 0, 'm_n83');
  write(
    partsOf(icon).m_time,
    seconds > 0 ? `${count}${getTimeUnit(isHours ? TimeUnit.hour : TimeUnit.minute)}` : '',
  );
}
