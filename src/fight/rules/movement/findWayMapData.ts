/** A cell of the grid, or the map point made of one. */
export class JOVec2 {
  constructor(
    public m_x = 0,
    public m_y = 0,
  ) {}

  set(x: number, y: number) {
    this.m_x = x;
    this.m_y = y;
  }

  setVec(other: JOVec2) {
    this.set(other.m_x, other.m_y);
  }
}

/**
 * Which cells of a fight map are blocked. Cells are counted row by row from the origin, the corner with the least
 * x and z. Beyond the grid all is blocked, unless there is no grid: then nothing is.
 */
export class FindWayMapData {
  width = 0;
  height = 0;
  private originX = 0;
  private originY = 0;
  private cellSize = 1;
  private blocked = new Uint8Array(0);

  setMapData(width: number, height: number, originX: number, originY: number, cellSize: number) {
    this.width = width;
    this.height = height;
    this.originX = originX;
    this.originY = originY;
    this.cellSize = cellSize > 0 ? cellSize : 1;
    this.blocked = new Uint8Array(width * height);
  }

  contains(column: number, row: number): boolean {
    return column >= 0 && column < this.width && row >= 0 && row < this.height;
  }

  setBlock(column: number, row: number, blocked: boolean) {
    if (this.contains(column, row)) this.setBlockIdx(row * this.width + column, blocked);
  }

  setBlockIdx(index: number, blocked: boolean) {
    this.blocked[index] = blocked ? 1 : 0;
  }

  map2Cell(x: number, z: number): JOVec2 {
    return new JOVec2(this.columnAt(x), this.rowAt(z));
  }

  /** Turns a cell into the map point at its middle. */
  cellPoint2Map(cell: JOVec2): JOVec2 {
    cell.set(
      this.originX + (cell.m_x + 0.5) * this.cellSize,
      this.originY + (cell.m_y + 0.5) * this.cellSize,
    );
    return cell;
  }

  isBlock(column: number, row: number): boolean {
    return this.contains(column, row)
      ? this.blocked[row * this.width + column] === 1
      : this.blocked.length > 0;
  }

  isBlockWithPixel(x: number, z: number): boolean {
    return this.isBlock(this.columnAt(x), this.rowAt(z));
  }

  /** The last free map point before the line between two cells meets a blocked one; none if it meets none or starts in one. */
  lastOK(column1: number, row1: number, column2: number, row2: number): JOVec2 | null {
    const steps = Math.max(Math.abs(column2 - column1), Math.abs(row2 - row1));
    let last: JOVec2 | null = null;
    for (let i = 0; i <= steps; i++) {
      const share = steps ? i / steps : 0;
      const column = Math.round(column1 + (column2 - column1) * share);
      const row = Math.round(row1 + (row2 - row1) * share);
      if (this.isBlock(column, row)) return last && this.cellPoint2Map(last);
      (last ??= new JOVec2()).set(column, row);
    }
    return null;
  }

  /** Whether the straight way between two cells is free, and cuts the corner of no blocked one. */
  canreachCorner(column1: number, row1: number, column2: number, row2: number): boolean {
    const steps = Math.max(Math.abs(column2 - column1), Math.abs(row2 - row1));
    let column = column1;
    let row = row1;
    for (let i = 1; i <= steps; i++) {
      const nextColumn = Math.round(column1 + ((column2 - column1) * i) / steps);
      const nextRow = Math.round(row1 + ((row2 - row1) * i) / steps);
      if (this.isBlock(nextColumn, nextRow)) return false;
      const diagonal = nextColumn !== column && nextRow !== row;
      if (diagonal && (this.isBlock(column, nextRow) || this.isBlock(nextColumn, row))) return false;
      column = nextColumn;
      row = nextRow;
    }
    return !this.isBlock(column2, row2);
  }

  getStepLen(): number {
    return this.cellSize;
  }

  private columnAt(x: number) {
    return Math.floor((x - this.originX) / this.cellSize);
  }

  private rowAt(z: number) {
    return Math.floor((z - this.originY) / this.cellSize);
  }
}
