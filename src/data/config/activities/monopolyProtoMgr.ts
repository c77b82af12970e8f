import { groupBy, loc, num, type Row, table, txt } from '../table';

/** The cells of the dice boards. */
export const q_monopoly = table('q_monopoly', {
  q_key: num,
  q_map_id: num,
  /** "row,column" */
  q_pos: txt,
  q_cell_type: num,
  q_next_id: num,
  /** The first cell of a side road that begins here, or 0. */
  q_branch_id: num,
  q_event: num,
});
export type MonopolyCell = Row<typeof q_monopoly>;

export const q_monopoly_event = table('q_monopoly_event', {
  q_id: num,
  /** A `MonopolyEvent`. */
  q_type: num,
  /** The item of a reward. */
  q_param: txt,
  /** Shown when a piece stops on the cell. */
  q_notice: loc,
});

export const MonopolyEvent = { item: 1, twoSteps: 2, firstDice: 3, teleport: 4, secondDice: 5 } as const;
const SideColor = { none: 0, odd: 2, even: 3 } as const;

type Road = readonly MonopolyCell[];

const boards = q_monopoly.derive(cells => groupBy(cells, cell => cell.q_map_id));
const sideRoads = q_monopoly.derive(
  () => new Map([...boards()].map(([board, cells]) => [board, sideRoadsOf(cells)])),
);

/** The dice board of an activity. */
export class MonopolyProtoMgr {
  static readonly Instance = new MonopolyProtoMgr();

  getMap(boardId: number): Road | undefined {
    return boards().get(boardId);
  }

  getSideColor(cell: MonopolyCell): number {
    const roads = sideRoads().get(cell.q_map_id) ?? [];
    const index = roads.findIndex(road => road.some(({ q_key }) => q_key === cell.q_key));
    if (index < 0) return SideColor.none;
    return index % 2 ? SideColor.odd : SideColor.even;
  }

  isTp(cell: MonopolyCell): boolean {
    return q_monopoly_event.find(cell.q_event)?.q_type === MonopolyEvent.teleport;
  }

  isTwoStepsForward(cell: MonopolyCell): boolean {
    return q_monopoly_event.find(cell.q_event)?.q_type === MonopolyEvent.twoSteps;
  }

  isThisEvent(cellKey: number, type: number): boolean {
    return q_monopoly_event.find(q_monopoly.find(cellKey)?.q_event)?.q_type === type;
  }

  getEventTip(cellKey: number): string {
    return q_monopoly_event.find(q_monopoly.find(cellKey)?.q_event)?.q_notice ?? '';
  }
}

/** Each goes from its branch cell to the first cell that shares its next one with another, or until it meets itself. */
function sideRoadsOf(cells: Road): Road[] {
  const merges = (cell: MonopolyCell) =>
    cells.includes(cell) && cells.some(other => other !== cell && other.q_next_id === cell.q_next_id);
  return cells
    .filter(cell => cell.q_branch_id > 0)
    .map(branch => {
      const road = [branch];
      let cell = q_monopoly.get(branch.q_branch_id);
      while (cell && !road.includes(cell)) {
        road.push(cell);
        cell = merges(cell) ? undefined : q_monopoly.get(cell.q_next_id);
      }
      return road;
    });
}
