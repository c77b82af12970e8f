import { SailRobUtils } from '../../../data/nodes/voyage/sailRobUtils';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { GodTroopEdit } from '../../../protocol/troops';
import type { SglZoneGodElfGroup, SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { slotWidth } from '../../common/godIcons';
import { onTap } from '../../framework/buttonEffects';
import { HeroClick } from '../../framework/icons/clicks';
import { godItemUI, godItemUInil, godItemUIType } from '../../framework/icons/heroIcon';
import { itemUIMask, Overlay } from '../../framework/icons/overlay';
import { setGodTroop } from '../../framework/utils/rewards';
import { DragVertically, RowState } from '../../framework/widgets/dragVertically';
import type { Part } from './shipParts';

// Rows with the gods of a troop.

type Row = Part<'TroopRow'>;
interface Heading {
  title: string;
  power: string;
}

const WITHOUT_NAME = 1;

export function drawEnemyTroop(
  row: Row,
  heading: Heading,
  { godElfs }: SglZoneGodElfGroup,
  onGod?: (god: SglZoneGodElfInfo) => void,
): void {
  drawRow(row, heading, setGodTroop([...godElfs]), (god, cell) => {
    onTap(cell, () => god && onGod?.(god));
    if (!god) return godItemUInil(cell.m_icon);
    const { modelId, godId, ownerId, level, starCnt, skinModelId, reincarnateLv } = god;
    godItemUI(
      cell.m_icon,
      modelId,
      godId,
      ownerId,
      HeroClick.none,
      level,
      starCnt,
      skinModelId,
      reincarnateLv,
    );
  });
}

/** Empty slots invite the player to fill them; `marksEmpty` adds a red point. */
export function drawOwnTroop(
  row: Row,
  heading: Heading,
  gods: readonly (GodPictorialInfo | null | undefined)[],
  { marksEmpty = false, onSlot }: { marksEmpty?: boolean; onSlot?: (god?: GodPictorialInfo) => void },
): void {
  drawRow(row, heading, gods, (god, cell) => {
    const { personId } = services.data.CharactorInfo;
    if (god) godItemUI(cell.m_icon, god.modelId, god.godId, personId, HeroClick.none, god.level, god.starCnt);
    else godItemUInil(cell.m_icon);
    itemUIMask(cell.m_icon, god ? Overlay.none : Overlay.emptyHero);
    cell.m_red.visible = marksEmpty && !god;
    if (onSlot) onTap(cell, () => onSlot(god ?? undefined));
  });
}

function drawRow<God>(
  row: Row,
  { title, power }: Heading,
  gods: readonly God[],
  draw: (god: God, cell: Part<'GodCell'>) => void,
): void {
  row.m_title.text = title;
  row.m_power.m_num.text = power;
  row.m_gods.itemRenderer = (index, cell) => {
    cell.width = slotWidth(index);
    draw(gods[index], cell);
    if (gods[index]) godItemUIType(cell.m_icon, WITHOUT_NAME);
  };
  row.m_gods.numItems = gods.length;
}

/** The player's three troops. Two that he drops on one another exchange their gods and hallows. */
export class DraggedTroops extends DragVertically {
  readonly troopRows: readonly Row[];

  constructor(holder: Part<'TroopRows'>, troops: readonly number[], distance: number) {
    const rows = [holder.m_troop0, holder.m_troop1, holder.m_troop2];
    super(rows);
    this.troopRows = rows;
    this.setDistance(distance);
    this.addDragCb((state, index) => {
      rows[index].m_held.visible = state === RowState.held;
    });
    this.onChange((a, b) => {
      const warTeams = WarTeamMsg.Instance;
      const move = (from: number, to: number) =>
        new GodTroopEdit({
          index: troops[to],
          godIds: warTeams.getWarTeam(troops[from]).slice(0, SailRobUtils.teamGodLimit[to]),
          holyModelId: services.data.HallowsNode.GetTroopHolyId(troops[from]),
        });
      if (rows[a].visible && rows[b].visible) warTeams.ReqEditGodTroopGroup([move(b, a), move(a, b)]);
    });
  }
}
