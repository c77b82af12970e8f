import type { View } from '../../../platform/kit/package';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import type { CommonCom } from '../../packages/CommonCom';

export type Icon = View<(typeof CommonCom)['components']['ItemIconCom']>;

const SIGN_ALPHA = 0.6;

/** Greys the icon of a god or a skin that the player doesn't have. */
export function markOwned(icon: Icon, isOwned: boolean): void {
  itemUIMask(icon, isOwned ? Overlay.none : Overlay.inactive);
  icon.m_mask2.alpha = SIGN_ALPHA;
}
