import type { Health } from '../../data/troops/health';
import { TROOP_SIZE } from '../../data/troops/troopIndex';
import { GlobalConst } from '../../framework/utils/globalConst';
import type { Component } from '../../platform/kit/component';
import type { List } from '../../platform/kit/list';
import { GREY } from '../../platform/node';
import type { GodPictorialInfo } from '../../protocol/godRecords';
import { HeroClick } from '../framework/icons/clicks';
import { godItemUI, godItemUIDead, godItemUInil, godItemUIProcess } from '../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../framework/icons/overlay';
import { partsOf } from '../framework/icons/parts';

export type ShownGod = Pick<GodPictorialInfo, 'modelId' | 'level' | 'starCnt'> &
  Partial<Pick<GodPictorialInfo, 'skinModelId' | 'reincarnateLv'>>;

export const Bar = { red: 0, green: 1 } as const;
/** The stars make room for the bars. */
const STARS_RISE = 12;
const starPlaces = new WeakMap<Component, number>();

/** In a row of a troop's gods. The second place ends the front line, so it keeps a distance from the third. */
export const slotWidth = (slot: number) => (slot === 1 ? 140 : 120);

/** A row of a troop's places. */
export function drawSlots<Cell extends Component, God>(
  list: List<Cell>,
  gods: readonly God[],
  draw: (cell: Cell, god: God, slot: number) => void,
): void {
  list.itemRenderer = (slot, cell) => {
    cell.width = slotWidth(slot);
    draw(cell, gods[slot], slot);
  };
  list.numItems = gods.length;
}

/** Shows a god just as his record says, or an empty slot under an overlay. The icon has no tap of its own. */
export function drawGod(
  icon: Component,
  god: ShownGod | null | undefined,
  whenEmpty: number = Overlay.none,
): void {
  if (god) {
    const { modelId, level, starCnt, skinModelId, reincarnateLv } = god;
    godItemUI(icon, { modelId, click: HeroClick.none, level, starCnt, skinModelId, reincarnateLv });
  } else {
    godItemUInil(icon);
    itemUIMask(icon, whenEmpty);
  }
}

/** Bars on an icon that is drawn already, and the look of the fallen. Without a health it takes them away. */
export function drawHealth(
  icon: Component,
  health?: Health,
  hasBars = !!health,
  bar: number = Bar.green,
): void {
  const { m_stars, m_icon } = partsOf(icon);
  const isDead = !!health && health.hp <= 0;
  godItemUIProcess(icon, hasBars, health?.hp, GlobalConst.maxHp, health?.anger, GlobalConst.maxSp, bar);
  godItemUIDead(icon, isDead);
  if (m_icon) m_icon.saturation = isDead ? GREY : 0;
  if (!m_stars?.visible) return;
  if (!starPlaces.has(icon)) starPlaces.set(icon, m_stars.y);
  m_stars.y = starPlaces.get(icon)! - (hasBars ? STARS_RISE : 0);
}

/** Five small icons side by side. Taps on them go to the list. */
export function drawTroop(list: List, gods: readonly (ShownGod | undefined)[], whenEmpty?: number): void {
  list.scrollPane.touch = false;
  list.itemRenderer = (slot, icon) => {
    drawGod(icon, gods[slot], whenEmpty);
    icon.touchable = false;
  };
  list.numItems = TROOP_SIZE;
}
