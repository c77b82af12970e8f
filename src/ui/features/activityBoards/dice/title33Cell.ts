/*
 * Draws one cell of the dice board and works out which cells a piece crosses between two of them.
 * A cell takes its place on the slanted grid from its config when it is made. Its item and side
 * colour are handed in afterwards, and update() then turns all of it into the pages of the view.
 * pathOf() follows the ids of the next cells through the config, so it depends on the links and
 * not on where the cells lie.
 */
import {
  type MonopolyCell,
  MonopolyEvent,
  q_monopoly,
  q_monopoly_event,
} from '../../../../data/config/activities/monopolyProtoMgr';
import { ItemProtoManager, itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_item } from '../../../../data/config/itemTables';
import { ItemUtils } from '../../../../data/itemUtils';
import { GetNumArray } from '../../../../framework/utils/text';
import { createView } from '../../../../platform/kit/build';
import type { SimpleItem } from '../../../../protocol/itemRecords';
import { onTap } from '../../../framework/buttonEffects';
import { getItemDialogShow00 } from '../../../framework/utils/itemDialogs';
import { PageNewActivity } from '../../../packages/PageNewActivity';

/**
 * The grid is slanted: a higher column lies further left and down, a higher row further right and
 * down. Column 2, row 1 comes to x = 282 - 136 + 71 = 217 and y = 113 + 98 + 49 = 260.
 */
const ORIGIN = { x: 282, y: 113 } as const;
const COLUMN_STEP = { x: -68, y: 49 } as const;
const ROW_STEP = { x: 71, y: 49 } as const;
const ItemPlace = { x: 8, y: -14, scale: 0.72 } as const;

const CellType = { plain: 1, fork: 3 } as const;
const Color = { plain: 0, road: 1 } as const;
const Mark = { fork: 5, item: 6 } as const;
const MARK_OF_EVENT: Readonly<Record<number, number>> = {
  [MonopolyEvent.twoSteps]: 1,
  [MonopolyEvent.secondDice]: 2,
  [MonopolyEvent.firstDice]: 3,
  [MonopolyEvent.teleport]: 4,
};
/** The pages of a fork's arrows: the angles to its next cell and to its branch. */
const ARROWS = ['0 270', '90 180', '180 90', '270 0', '0 90', '90 0', '270 180', '180 270'];

function pointOf({ q_pos }: MonopolyCell) {
  // The config gives the row first and the column second. A missing number counts as 0.
  const [y = 0, x = 0] = GetNumArray(q_pos);
  return { x, y };
}

/** Nothing for a cell that lies neither in the row nor in the column. */
function angleTo(cell: MonopolyCell, otherId: number): number | undefined {
  const other = q_monopoly.find(otherId);
  if (!other) return undefined;
  const [from, to] = [pointOf(cell), pointOf(other)];
  if (from.y === to.y) return to.x > from.x ? 270 : 90;
  if (from.x === to.x) return to.y > from.y ? 180 : 0;
  return undefined;
}

/**
 * A fork whose next cell has a higher column (270) and whose branch has a lower row (0) gives "270
 * 0", which is page 3. A pair that isn't in the table, such as two opposite ways, makes indexOf
 * return -1, and Math.max turns that into page 0.
 */
function arrowOf(fork: MonopolyCell): number {
  if (fork.q_branch_id <= 0) return 0;
  return Math.max(ARROWS.indexOf(`${angleTo(fork, fork.q_next_id)} ${angleTo(fork, fork.q_branch_id)}`), 0);
}

/** One cell of the dice board. */
export class Title33Cell {
  readonly com = createView(PageNewActivity, 'Title33GridCom');
  /** The column and the row. */
  readonly mapPos: { x: number; y: number };
  /**
   * Both this and the side colour must be set before update(), which reads them once and isn't
   * called by the setters.
   */
  private item?: SimpleItem;
  private sideColor = 0;

  constructor(readonly config: MonopolyCell) {
    this.mapPos = pointOf(config);
    const { x: column, y: row } = this.mapPos;
    const along = (axis: 'x' | 'y') => ORIGIN[axis] + column * COLUMN_STEP[axis] + row * ROW_STEP[axis];
    this.com.setPosition(along('x'), along('y'));
  }

  get id(): number {
    return this.config.q_key;
  }

  /**
   * Adds a new icon to the cell on each call, so it is meant to be called once per cell.
   */
  setItem(item: SimpleItem): void {
    this.item = item;
    const view = this.com.add(createView(PageNewActivity, 'Title33GridItemCom'));
    view.setPosition(ItemPlace.x, ItemPlace.y);
    view.setPivot(0.5, 0.5);
    view.setScale(ItemPlace.scale);
    view.m_icon.url = itemIconUrl(item.itemModelId);
    view.m_num.text = String(item.num);
    onTap(view.m_icon, () => {
      const items = ItemProtoManager.Instance;
      // The lookup in q_item comes first, so the manager is asked only for items that the table
      // knows. An unknown item opens no dialog.
      const record = q_item.get(item.itemModelId) && items.getItemByMId(item.itemModelId).item_s;
      if (record) getItemDialogShow00(record, { showGetWays: false });
    });
  }

  setSideColor(color: number): void {
    this.sideColor = color;
  }

  update(): void {
    const { config, item } = this;
    const { m_color, m_frame, m_event, m_arrow_dir } = this.com;
    // A side colour of 0 means none, and the cell then gets the ordinary road colour.
    m_color.selectedIndex =
      config.q_cell_type === CellType.plain ? Color.plain : this.sideColor || Color.road;
    m_frame.selectedIndex = 0;
    if (config.q_cell_type === CellType.fork) {
      m_event.selectedIndex = Mark.fork;
      m_arrow_dir.selectedIndex = arrowOf(config);
    }
    // Comes after the fork's mark, so an event on a fork replaces that mark while the arrows stay.
    // An item event without an item changes neither mark nor frame.
    const type = q_monopoly_event.find(config.q_event)?.q_type ?? 0;
    if (type === MonopolyEvent.item && item) {
      m_event.selectedIndex = Mark.item;
      m_frame.selectedIndex = ItemUtils.GetItemQualityId(item.itemModelId);
    } else if (type in MARK_OF_EVENT) m_event.selectedIndex = MARK_OF_EVENT[type];
  }
}

/**
 * The cells that a piece passes, without the one that it stands on. It takes a side road only from the fork itself.
 * The walk stops where the road ends, or when it has been round the board.
 */
export function pathOf(cells: readonly Title33Cell[], startId: number, endId: number): Title33Cell[] {
  const find = (id: number | undefined) => cells.find(cell => cell.id === id);
  const start = q_monopoly.find(startId);
  const path: Title33Cell[] = [];
  // Only the first step looks at the branch. With a fork 5 that leads on to 6 and branches to 20,
  // a piece standing on 5 goes to 20, while one coming from 4 passes 5 and goes on to 6.
  let cell = start && find(start.q_branch_id > 0 ? start.q_branch_id : start.q_next_id);
  // A cell that is met again ends the walk, otherwise a ring that lacks the end cell would loop
  // for ever.
  while (cell && !path.includes(cell)) {
    path.push(cell);
    cell = cell.id === endId ? undefined : find(cell.config.q_next_id);
  }
  return path;
}
