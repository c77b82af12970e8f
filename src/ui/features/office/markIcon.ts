/*
 * Draws a mark's icon from its table row, in one way for the overview and the upgrade dialog.
 */
import { ResPath } from '../../../core/resPath';
import { q_imprint } from '../../../data/config/achieveProtoManager';
import { LvStr } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import { itemOnlyIcon, itemUIType } from '../../framework/icons/itemIcon';
import { setIconQuality } from '../../framework/icons/quality';
import type { CommonCom } from '../../packages/CommonCom';

export type Icon = View<(typeof CommonCom)['components']['ItemIconCom']>;

/** An icon's style without name and count. */
export const BARE = 2;

/** The mark of a position, at a level. */
export function drawMark(icon: Icon, position: number, level: number): void {
  // The defaults let a position without a row be drawn at quality 1.
  const { q_quality = 1, q_icon_id = '' } = q_imprint.get(position) ?? {};
  itemOnlyIcon(icon, ResPath.ItemQualityBg(q_quality), ResPath.getGoodsIcon(q_icon_id));
  itemUIType(icon, BARE);
  setIconQuality(icon, q_quality);
  // The bare style goes without a count, so the field is made visible again, after `itemUIType`,
  // to carry the level.
  icon.m_item_num.visible = true;
  icon.m_item_num.align = 'left';
  icon.m_item_num.text = LvStr + level;
}
