/*
 * Draws a reward icon for the windows about time online and opens the details of an item. The
 * drawing remembers for each icon what it showed last, so a redraw with the same item, count and
 * look leaves the icon and its running pulse alone.
 */
import { ItemProtoManager } from '../../../../data/config/itemProtoManager';
import type { View } from '../../../../platform/kit/package';
import { ItemClick } from '../../../framework/icons/clicks';
import { showItem } from '../../../framework/icons/itemIcon';
import { clearSleTween, itemSleTween } from '../../../framework/icons/marks';
import { itemUIMask } from '../../../framework/icons/overlay';
import { getItemDialogShow00 } from '../../../framework/utils/itemDialogs';
import type { CommonCom } from '../../../packages/CommonCom';

type ItemIcon = View<(typeof CommonCom)['components']['ItemIconCom']>;

export interface RewardLook {
  overlay: number;
  framed: boolean;
  pulses: boolean;
}

/** What each icon shows. The windows redraw every second, which must not restart the pulse. */
const drawn = new WeakMap<ItemIcon, string>();

/** The window answers the tap. */
export function drawOnlineReward(icon: ItemIcon, itemId: number, count: number, look: RewardLook): void {
  // Comparing text instead of references lets a newly built look with equal fields count as
  // unchanged.
  const shown = JSON.stringify([itemId, count, look]);
  if (drawn.get(icon) === shown) return;
  drawn.set(icon, shown);
  showItem(icon, itemId, count, ItemClick.none);
  itemUIMask(icon, look.overlay);
  if (look.pulses) itemSleTween(icon);
  else clearSleTween(icon);
  icon.m_sel_frame.visible = look.framed;
  icon.touchable = true;
}

export function showItemInfo(itemId: number): void {
  // Expects an id whose entry in the item table has item_s; the assertion only quiets the type
  // check.
  getItemDialogShow00(ItemProtoManager.Instance.getItemByMId(itemId).item_s!);
}
