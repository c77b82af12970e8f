/*
 * Resets an icon to a bare state before it is filled anew. Hiding and emptying go together, so a
 * filling has to show again the parts it writes, and whatever it sets before this call is lost.
 */
import type { Component } from '../../../platform/kit/component';
import { setTap } from './clicks';
import { writeElement } from './elements';
import {
  clearSleTween,
  godItemUIFireMark,
  itemUIRedPoint,
  setEnchantmentMark,
  setGodLimitEffect,
} from './marks';
import { itemUIMask, Overlay } from './overlay';
import { partsOf, picture, show, write } from './parts';

/** Takes away what the icon showed and did before, so that each filling only says what it is itself. */
export function blank(icon: Component): void {
  const parts = partsOf(icon);
  show(icon, false, 'm_sel_frame', 'm_stars', 'm_ele', 'm_name', 'm_item_num', 'm_level', 'm_n83');
  show(icon, false, 'm_cz', 'm_god_angle', 'm_god_angle2', 'm_god_dead_img');
  show(icon, false, 'm_process_di', 'm_process_red', 'm_process_green', 'm_process_orange');
  for (const name of ['m_name', 'm_stars', 'm_item_num', 'm_level', 'm_level2', 'm_time'] as const) {
    write(parts[name], '');
  }
  writeElement(parts.m_ele);
  picture(parts.m_nil_icon, '');
  itemUIMask(icon, Overlay.none);
  clearSleTween(icon);
  godItemUIFireMark(icon);
  setEnchantmentMark(icon);
  setGodLimitEffect(parts.m_god_eff_frame);
  itemUIRedPoint(icon, false);
  // Without a function this only takes off the tap set by an earlier filling, so a caller sets its
  // own tap afterwards.
  setTap(icon);
}
