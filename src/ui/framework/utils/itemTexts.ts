import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { q_god_debris } from '../../../data/config/godLookTables';
import { type CostInfo, held } from '../../../data/config/gods/costs';
import type { Item } from '../../../data/config/itemTables';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_property } from '../../../data/config/propertyTables';
import { cfg } from '../../../framework/cfg';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { GetNumArray, offStr, shortNumberByUnit } from '../../../framework/utils/text';
import type { Component } from '../../../platform/kit/component';
import type { DisplayNode } from '../../../platform/node';
import { TextField } from '../../../platform/text/textField';
import { drawByMeans } from '../drawnByMeans';
import { writeElement } from '../icons/elements';

/** What kind of thing an item is. */
export const itemType2Desc = (type: number): string =>
  ModeTextProtoManager.Instance.get_q_itemtype_desc(type);

/** What an item adds to its wearer, a line of bracket markup each. Its row has a column for each attribute. */
export const attributeLines = (item: Item): string[] =>
  GetNumArray(item.q_relation_pro)
    .flatMap(id => q_property.find(id) ?? [])
    .map(({ q_property_name, q_property_goodskey }) => {
      const value: unknown = Reflect.get(item, q_property_goodskey);
      return `[color=#87B2D7]${q_property_name}：[/color][color=#ffffff]${value ?? 0}[/color]`;
    });

/** The picture of a place where an item can be found. */
export const getWaysIcon = (name: string): string => (name ? `${ResPath.mainUrl}${name}.png` : '');

export const warpColorStrByQuality = (quality: number, name: string): string =>
  warpColorStr(GlobalConst.EquiptColor[quality] ?? GlobalConst.WHITE, name);

/** The colour of a price: red as long as the player has too little. */
export const priceColour = ({ id, num }: CostInfo, enough: string = GlobalConst.WHITE): string =>
  held(id) < num ? GlobalConst.DEEP_RED : enough;

/** Writes a price into a field of its own, or empties that. */
export const showPriceNumber = (field: TextField, price: CostInfo | undefined): void =>
  drawByMeans(field, () => {
    field.text = String(price?.num ?? '');
    if (price) field.color = priceColour(price);
  });

/** What the player has of a price, over the price. */
export const heldOverPrice = (price: CostInfo, enough: string = GlobalConst.DEEP_GREEN): string =>
  `${warpColorStr(priceColour(price, enough), shortNumberByUnit(held(price.id)))}/${shortNumberByUnit(price.num)}`;

/** What the player has, in few characters and coloured by whether it is enough. */
export const CurAndNeedColorWithShortNum = (owned: number, needed: number): string =>
  warpColorStr(owned >= needed ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, shortNumberByUnit(owned));

/** By how much something is cheaper. Its price is given in tenths of the full one. */
export function savingText(tenths: number): string {
  const percent = Number((100 - 10 * tenths).toFixed(1));
  return ['ru', 'fr'].includes(cfg.language ?? '') ? `-${percent}%` : `${percent}%\n${offStr}`;
}

/** The same on goods, where Chinese tells the price that is left. */
export const discountText = (tenths: number): string =>
  GameConfig.IS_CN_TW ? `${tenths}${lang('106301')}` : savingText(tenths);

/** What stands in the place of an empty list. */
export const getEmpyListTip = (count: number): string => (count > 0 ? '' : lang('emptyList'));

/** The entry of a filter that shows everything. */
export const getALLText = (): string => lang('showAll');

interface PieceParts {
  m_shou: DisplayNode;
  m_troop: DisplayNode;
}

/** Marks the icon of an item from whose pieces a hero is made with the hero's element. */
export function warpGodPieceData(item: Item, icon: Component): void {
  const { m_shou, m_troop } = icon as Component & Partial<PieceParts>;
  const element = q_god_debris.find(item.q_id)?.q_troopId;
  if (m_shou) m_shou.visible = !!element;
  if (m_troop instanceof TextField) writeElement(m_troop, element);
}
