/*
 * Finds the shortest way between two cells of a grid that may hold blocked ones. A search makes
 * its cell records as it reaches them, keeps those still to be explored in an unsorted list, and
 * takes out the one with the least f() until that is the goal. Each record points back to the cell
 * it was reached from, and the road is read off those links.
 */
import { type FindWayMapData, JOVec2 } from './findWayMapData';

export const NOTEXIST = 0;
export const IN_OPENLIST = 1;
export const IN_CLOSELIST = 2;

/** A cell as the search sees it. */
export class SNodeVO {
  /** Cost from the start. */
  m_g = 0;
  /** Estimate to the goal. */
  m_h = 0;
  readonly m_pos = new JOVec2();
  m_parent: SNodeVO | null = null;
  m_state = NOTEXIST;
  m_isBlock = false;

  f() {
    return this.m_g + this.m_h;
  }

  init(x: number, y: number) {
    this.initDef();
    this.m_pos.set(x, y);
    this.m_isBlock = false;
  }

  initDef() {
    this.m_g = this.m_h = 0;
    this.m_parent = null;
    this.m_state = NOTEXIST;
  }
}

/** The length of the shortest way over free cells. */
function estimate(columns: number, rows: number) {
  // Each diagonal step does the work of two straight ones: 3 columns and 1 row cost 4 - 0.59 =
  // 3.41, two straight steps and a diagonal one.
  const diagonal = Math.min(Math.abs(columns), Math.abs(rows));
  return Math.abs(columns) + Math.abs(rows) + (Math.SQRT2 - 2) * diagonal;
}

/** A* over a grid, in eight directions but never across a blocked corner. */
export class AJFindRoad {
  /** The cells after the start, up to the goal; the caller may change them. */
  search(
    column1: number,
    row1: number,
    column2: number,
    row2: number,
    grid: FindWayMapData,
  ): JOVec2[] | null {
    // The start may itself be blocked: whoever stands in a blocked cell can still walk out.
    if (!grid.contains(column1, row1) || grid.isBlock(column2, row2)) return null;
    const nodes = new Map<number, SNodeVO>();
    const nodeAt = (column: number, row: number) => {
      const index = row * grid.width + column;
      let node = nodes.get(index);
      if (!node) {
        nodes.set(index, (node = new SNodeVO()));
        node.init(column, row);
        node.m_isBlock = grid.isBlock(column, row);
        node.m_h = estimate(column2 - column, row2 - row);
      }
      return node;
    };

    const open = [nodeAt(column1, row1)];
    while (open.length) {
      const node = takeCheapest(open);
      const { m_x: column, m_y: row } = node.m_pos;
      if (column === column2 && row === row2) return roadTo(node);
      node.m_state = IN_CLOSELIST;
      for (let y = row - 1; y <= row + 1; y++) {
        for (let x = column - 1; x <= column + 1; x++) {
          // Must come before nodeAt: column -1 would share its index with the last column of the
          // row before.
          if (!grid.contains(x, y)) continue;
          const next = nodeAt(x, y);
          if (next.m_isBlock || next.m_state === IN_CLOSELIST) continue;
          if (!grid.canreachCorner(column, row, x, y)) continue;
          const cost = node.m_g + estimate(x - column, y - row);
          // A new cell still has m_g 0, so its state is asked before its cost is compared.
          if (next.m_state === NOTEXIST) open.push(next);
          else if (cost >= next.m_g) continue;
          next.m_state = IN_OPENLIST;
          next.m_g = cost;
          next.m_parent = node;
        }
      }
    }
    return null;
  }
}

function takeCheapest(open: SNodeVO[]): SNodeVO {
  let best = 0;
  for (let i = 1; i < open.length; i++) if (open[i].f() <= open[best].f()) best = i;
  return open.splice(best, 1)[0];
}

function roadTo(goal: SNodeVO): JOVec2[] {
  // With start and goal the same, the road is that one cell.
  const road = [goal.m_pos];
  for (let node = goal.m_parent; node?.m_parent; node = node.m_parent) road.push(node.m_pos);
  return road.reverse();
}
