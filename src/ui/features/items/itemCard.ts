import { ResPath } from '../../../core/resPath';
import type { GetWay } from '../../../data/config/itemGetWayProtoManager';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import type { Item } from '../../../data/config/itemTables';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import type { View } from '../../../platform/kit/package';
import type { TextField } from '../../../platform/text/textField';
import { onPress } from '../../framework/buttonEffects';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI } from '../../framework/icons/itemIcon';
import { itemType2Desc, warpColorStrByQuality } from '../../framework/utils/itemTexts';
import { isKeptByFight, openItemGetWay } from '../../framework/utils/links';
import { drawGetWay } from '../../framework/widgets/getWayCom';
import type { CommonCom } from '../../packages/CommonCom';

// What the cards about an item share: their head, their texts, and the ways to get the item.

type Card = Pick<
  View<(typeof CommonCom)['components']['UseItemChild']>,
  `m_${'Item' | 'ItemName' | 'Quality' | 'preview' | 'itemType' | 'topDesc' | 'MUse' | 'MUse2' | 'Des' | 'GetWayDes' | 'getWayList'}`
>;

/** Where the texts begin, unless something stands between them and the head. */
export const TEXTS_TOP = 135;
export const BLOCK_GAP = 24;
const WORD_GAP = 10;
const NAME_WIDTH = 390;
const USE_TEXT_WIDTH = 564;
/** What would get smaller than this takes more lines. */
const LEAST_SCALE = 0.9;
/** From the top of the texts. */
const TextLine = { useTitle: 6, useText: 42, about: 80 } as const;
const WAYS_TITLE = 40;
const WAY_HEIGHT = 100;
const WAYS_IN_VIEW = 3;
const BELOW_WAYS = 14;
const WITHOUT_WAYS = -6;

/** With something to preview, its button follows the name. */
export function showHead(card: Card, item: Item, preview?: () => void): void {
  const { m_ItemName: name, m_itemType: label, m_topDesc: kind, m_preview: button } = card;
  itemUI(card.m_Item, item.q_id, { click: ItemClick.none });
  card.m_Quality.url = ResPath.ItemColor(item.q_quality);
  name.html = warpColorStrByQuality(item.q_quality, item.q_name);
  name.setScale(Math.min(NAME_WIDTH / (name.textWidth || 1), 1));
  label.text = lang('106016');
  kind.text = itemType2Desc(item.q_type);
  kind.x = label.x + label.textWidth + WORD_GAP;
  button.visible = !!preview;
  button.x = name.x + name.textWidth * name.scaleX;
  onPress(button, () => preview?.());
}

/** Writes what the item does and what it is. Gives where that ends. */
export function showTexts({ m_MUse, m_MUse2, m_Des }: Card, item: Item, top = TEXTS_TOP): number {
  const texts = ModeTextProtoManager.Instance;
  m_MUse.text = lang('useDesc');
  m_MUse.y = top + TextLine.useTitle;
  m_MUse2.text = texts.get_q_item_desc(item.q_use_descid, 1);
  m_MUse2.y = top + TextLine.useText;
  const moreLines = fitUseText(m_MUse2);
  m_Des.html = UBB2HTML(texts.get_q_item_desc(item.q_descid));
  m_Des.y = top + TextLine.about + moreLines;
  return m_Des.y + m_Des.height;
}

/** Gives the height of the lines beyond the first. */
function fitUseText(field: TextField): number {
  field.autoSize = 'both';
  const { textWidth, textHeight } = field;
  const scale = Math.min(USE_TEXT_WIDTH / (textWidth || 1), 1);
  field.setScale(Math.max(scale, LEAST_SCALE));
  if (scale >= LEAST_SCALE) return 0;
  field.autoSize = 'height';
  field.width = USE_TEXT_WIDTH / LEAST_SCALE;
  return LEAST_SCALE * field.textHeight - textHeight;
}

/** Lists the ways to the item below `top`. Gives the height that the card needs with them. */
export function showWays(card: Card, itemId: number, top: number, wanted = true): number {
  const { m_GetWayDes: title, m_getWayList: list } = card;
  const ways = ItemProtoManager.Instance.getItemGetWays(itemId, wanted);
  const go = (way: GetWay) => {
    if (!isKeptByFight()) openItemGetWay([itemId], way);
  };
  title.visible = list.visible = ways.length > 0;
  title.text = lang('GetWay');
  title.y = top + WORD_GAP;
  list.y = title.y + WAYS_TITLE;
  list.height = WAY_HEIGHT * Math.min(ways.length, WAYS_IN_VIEW);
  list.rows<GetWay>((way, row) => drawGetWay(way, row, () => go(way)));
  list.items = ways;
  return list.y + (ways.length ? list.height + BELOW_WAYS : WITHOUT_WAYS);
}
