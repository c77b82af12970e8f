import { sysPicture } from '../../../core/resPath';
import { CrossArenaProtoManager } from '../../../data/config/arenas/crossArenaProtoManager';
import { GodDataCtrl } from '../../../data/gods/godDataCtrl';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { warpWords2 } from '../../../framework/utils/text';
import { createView } from '../../../platform/kit/build';
import type { Component } from '../../../platform/kit/component';
import { slotWidth } from '../../common/godIcons';
import { godItemUInil } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { DragVertically, RowState } from '../../framework/widgets/dragVertically';
import { PageCrossArena } from '../../packages/PageCrossArena';
import type { Part } from './players';

// The rows of three troops, as the attack and the defence show them.

export type TroopRow = Part<'TroopRow'>;

const TROOPS = 3;
const GAP = 10;

/** Three rows that can be dropped on one another. */
export function draggableRows(
  room: Component,
  distance: number,
  onChange: (from: number, to: number) => void,
) {
  const rows = Array.from({ length: TROOPS }, (_, i) => {
    const row = createView(PageCrossArena, 'TroopRow');
    row.name = `troop${i}`;
    row.setPosition(0, i * (row.height + GAP));
    room.add(row);
    return row;
  });
  const drag = new DragVertically(rows);
  drag.setDistance(distance);
  drag.onChange(onChange);
  drag.addDragCb((state, index) => {
    rows[index].m_chosen.visible = state === RowState.held;
  });
  return { rows, drag };
}

export function drawTroop<God>(
  row: TroopRow,
  position: number,
  slots: readonly God[],
  draw: (icon: Component, god: God) => void,
): void {
  row.m_title.text = warpWords2(CrossArenaProtoManager.Instance.Lang109006(1), position + 1);
  row.m_slots.itemRenderer = (index, slot) => {
    slot.width = slotWidth(index);
    slot.m_god.off('click');
    draw(slot.m_god, slots[index]);
  };
  row.m_slots.numItems = slots.length;
  row.m_slots.scrollPane.touch = slots.length > 5;
}

export function drawEmptySlot(icon: Component, look: 'hidden' | 'plain' | 'add'): void {
  godItemUInil(icon, look === 'hidden' ? sysPicture('gvg_icon_h') : '');
  itemUIMask(icon, look === 'add' ? Overlay.emptyHero : Overlay.none);
}

export const ownGod = (godId: bigint) => (godId ? GodDataCtrl.Instance.getGodPicByGodId(godId) : undefined);

/** Two troops exchange their gods and their hallows. */
export function exchangeTroops(a: number, b: number): void {
  const troops = WarTeamMsg.Instance;
  const [ofB, ofA] = troops.editsOf(new Map([b, a].map(troop => [troop, troops.getWarTeam(troop)])));
  troops.ReqEditGodTroopGroup([Object.assign(ofB, { index: a }), Object.assign(ofA, { index: b })]);
}
