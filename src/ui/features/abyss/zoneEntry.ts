/*
 * Fills the entry of one zone from its table row and the node's progress. Two separate conditions,
 * open today and unlocked, decide together how it looks and whether it can be tapped.
 */
import { ResPath } from '../../../core/resPath';
import type { AbyssZone } from '../../../data/config/copies/abyssProtoManager';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { AbyssText } from '../../../data/nodes/copies/abyssUtil';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { type AbyssView, getText } from './parts';

/** Shows a zone on the page's first view. */
export function drawZoneEntry(view: AbyssView<'AbyssMainChild'>, zone: AbyssZone): void {
  const abyss = services.data.AbyssNode;
  const [isOpenToday, isUnlocked, condition, opening] = abyss.getOpenData(zone.q_id);
  const isOpen = isOpenToday && isUnlocked;
  const passed = abyss.getPassedfloor(zone.q_id);
  view.m_size.selectedPage = zone.q_id === CopyTypeName.copyChasm ? 'big' : '0';
  view.m_state.selectedPage = isOpen ? 'open' : 'closed';
  view.m_n0.url = `${ResPath.AbyssPath}gate_${zone.q_bg}.png`;
  view.m_name.text = zone.q_name;
  view.m_n4.text = getText(AbyssText.zoneEntry);
  // Both labels show the next floor to beat: 13 after 12 passed floors, 1 for a fresh zone.
  for (const floorText of [view.m_n2, view.m_n3]) {
    floorText.m_n0.text = String(passed + 1);
    floorText.m_n1.text = getText(AbyssText.afterFloor);
  }
  view.m_n5.ubb = isOpen ? '' : condition;
  // The days begin the sentence.
  view.m_n6.text = opening + lang('funcopen_1').toLowerCase();
  // Only a zone that is unlocked but closed today ignores taps; a locked one still takes them,
  // whatever the day.
  view.touchable = isOpenToday || !isUnlocked;
  view.m_rp.visible = abyss.hasSweeps(zone.q_id);
}
