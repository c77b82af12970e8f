import type { Area, Size } from '../box';
import type { DisplayNode } from '../node';
import type { Component } from './component';
import { Lines } from './lines';
import { partingGap } from './partingGap';
import { cellsOf, goesRight, place, type RowRules, spare } from './rowLayout';
import type { ScrollPane } from './scrollPane';

/** What a virtual list does for the rows in view. */
export interface RowKeeper<Row> {
  readonly list: DisplayNode & { readonly rules: Readonly<RowRules>; readonly scrollPane: ScrollPane };
  /** Address of the component that shows an item. */
  addressOf(item: number): string;
  /** A row of that component: one of the free ones, or one from the pool. */
  takeRow(address: string, free: Row[]): Row;
  drawRow(item: number, row: Row): void;
  /** The row no longer shows its item, but may show another one next. */
  rowLeft(item: number, row: Row): void;
  /** Takes the row out of the list and keeps it for later. */
  keepRow(row: Row): void;
}

/** More lines than any view holds: ends the walk when rows have no size. */
const mostLines = 500;

/**
 * The rows in view of a long or endless list: whatever the list's length, work is done for them only.
 * Places are numbered from 0; in a list that loops, without end in both directions, and each shows the
 * item that its number leaves over.
 */
export class VisibleRows<Row extends Component> {
  private readonly lines = new Lines();
  private rows = new Map<number, Row>();
  private count = 0;
  private usual: Size = { width: 0, height: 0 };
  private usualAddress: string | undefined;
  private across = 1;
  private perLine = 1;

  private readonly list: RowKeeper<Row>['list'];

  constructor(private readonly keeper: RowKeeper<Row>) {
    this.list = keeper.list;
  }

  /** Takes over the number of items, the rules and the size of the view, whose edge parts a row with `partsLast`. */
  reset(count: number, partsLast: boolean): void {
    const { list, lines } = this;
    const { flow, columnGap, lineGap, margin } = list.rules;
    this.count = count;
    if (count) this.measureUsual();
    const { across, down } = cellsOf(list.rules, list, this.usual);
    this.across = across;
    this.perLine = across * down;
    lines.looping = list.scrollPane.looping && count > 0;
    const lineCount = Math.ceil(count / this.perLine);
    // By the usual size: if that of each row counted, those that a player reads would move when another comes.
    const gapFor = (size: number, gap: number, view: number) =>
      partsLast ? partingGap(Array(Math.min(lineCount, mostLines)).fill(size), gap, view) : gap;
    const { width, height } = this.usual;
    if (flow === 'pages') lines.reset(lineCount, list.width, 0);
    else if (flow === 'right')
      lines.reset(lineCount, width, gapFor(width, columnGap, list.width - margin[0]));
    else lines.reset(lineCount, height, gapFor(height, lineGap, list.height - margin[1]));
  }

  get contentSize(): Size {
    const { rules, width, height } = this.list;
    const [left, top, right, bottom] = rules.margin;
    if (rules.flow === 'pages') return { width: this.lines.total, height };
    return goesRight(rules.flow)
      ? { width: this.lines.total + left + right, height }
      : { width, height: this.lines.total + top + bottom };
  }

  /** Brings the rows in line with the scroll position; `redraw` also fills those that stay. */
  draw(redraw: boolean): void {
    const { lines, perLine } = this;
    let [from, to] = this.window();
    const first = lines.at(from);
    const free = this.release(first * perLine, (lines.at(to) + 1) * perLine);
    const rows = new Map<number, Row>();
    for (let line = first; line < first + mostLines && this.exists(line); line++) {
      const start = lines.start(line);
      if (line > first && start >= to) break;
      const isNew = !this.rows.has(line * perLine);
      const grown = lines.measured(line, this.drawLine(line, rows, free, redraw));
      // A row that comes in above the view must not push away what the player looks at.
      if (!grown || !isNew || start >= from) continue;
      this.shift(grown);
      from += grown;
      to += grown;
    }
    for (const [cell, row] of this.rows) {
      if (rows.has(cell)) continue;
      this.keeper.rowLeft(this.itemAt(cell), row);
      free.push(row);
    }
    this.rows = rows;
    for (const row of free) this.keeper.keepRow(row);
    this.placeAll();
    // The first row may turn out so short that another one is seen above it.
    if (lines.at(from) < first) this.draw(false);
  }

  clear(): void {
    for (const [cell, row] of this.rows) {
      this.keeper.rowLeft(this.itemAt(cell), row);
      this.keeper.keepRow(row);
    }
    this.rows.clear();
  }

  /** The item that a row shows; -1 for a stranger. */
  itemOf(row: Row): number {
    for (const [cell, shown] of this.rows) if (shown === row) return this.itemAt(cell);
    return -1;
  }

  rowOf(item: number): Row | undefined {
    for (const [cell, row] of this.rows) if (this.itemAt(cell) === item) return row;
    return undefined;
  }

  /** The item at the start of the view; -1 when there is none. */
  get firstItem(): number {
    return this.count ? this.itemAt(this.lines.at(this.window()[0]) * this.perLine) : -1;
  }

  /** Where an item stands in the content; in a loop, where it stands nearest to the view. */
  areaOf(item: number): Area {
    const line = Math.floor(item / this.perLine);
    const period = this.lines.total + this.lines.gap;
    const rounds = this.lines.looping ? Math.round((this.window()[0] - this.lines.start(line)) / period) : 0;
    const lineCount = Math.ceil(this.count / this.perLine);
    return this.placeOf((line + rounds * lineCount) * this.perLine + (item % this.perLine));
  }

  private exists(line: number): boolean {
    return this.count > 0 && (this.lines.looping || line * this.perLine < this.count);
  }

  private itemAt(cell: number): number {
    const all = Math.ceil(this.count / this.perLine) * this.perLine;
    return this.lines.looping ? ((cell % all) + all) % all : cell;
  }

  /** Start and end of the view, counted from the first line. */
  private window(): [from: number, to: number] {
    const { rules, scrollPane, width, height } = this.list;
    if (rules.flow === 'pages') return [scrollPane.posX, scrollPane.posX + width];
    return goesRight(rules.flow)
      ? [scrollPane.posX - rules.margin[0], scrollPane.posX - rules.margin[0] + width]
      : [scrollPane.posY - rules.margin[1], scrollPane.posY - rules.margin[1] + height];
  }

  private shift(way: number): void {
    if (goesRight(this.list.rules.flow)) this.list.scrollPane.shift(way, 0);
    else this.list.scrollPane.shift(0, way);
  }

  private release(fromCell: number, toCell: number): Row[] {
    const free: Row[] = [];
    for (const [cell, row] of this.rows) {
      if (cell >= fromCell && cell < toCell) continue;
      this.rows.delete(cell);
      this.keeper.rowLeft(this.itemAt(cell), row);
      free.push(row);
    }
    return free;
  }

  /** Fills the rows of a line and gives its size along the flow. */
  private drawLine(line: number, rows: Map<number, Row>, free: Row[], redraw: boolean): number {
    const { rules } = this.list;
    let size = 0;
    for (let cell = line * this.perLine; cell < (line + 1) * this.perLine; cell++) {
      const item = this.itemAt(cell);
      if (item >= this.count) break;
      const row = this.rowFor(cell, item, free, redraw);
      rows.set(cell, row);
      if (row.visible || !rules.foldHidden)
        size = Math.max(size, goesRight(rules.flow) ? row.width : row.height);
    }
    if (rules.flow === 'pages') return this.list.width;
    return size || -this.lines.gap;
  }

  private rowFor(cell: number, item: number, free: Row[], redraw: boolean): Row {
    const { keeper } = this;
    const shown = this.rows.get(cell);
    if (shown && !redraw) return shown;
    if (shown) free.unshift(shown);
    const row = keeper.takeRow(keeper.addressOf(item), free);
    if (shown && shown !== row) keeper.rowLeft(item, shown);
    if (!row.parent) this.list.add(row);
    keeper.drawRow(item, row);
    return row;
  }

  private measureUsual(): void {
    const address = this.keeper.addressOf(0);
    if (address === this.usualAddress) return;
    const row = this.keeper.takeRow(address, []);
    this.usualAddress = address;
    this.usual = { width: row.width, height: row.height };
    this.keeper.keepRow(row);
  }

  /** Puts the rows where they belong, in the order of their items. */
  private placeAll(): void {
    let index = 0;
    for (const [cell, row] of this.rows) {
      const { x, y } = this.placeOf(cell);
      place(row, x, y);
      this.list.setChildIndex(row, index++);
    }
  }

  private placeOf(cell: number): Area {
    const { lines, perLine, across, usual } = this;
    const { flow, columnGap, lineGap, align, valign, margin } = this.list.rules;
    const line = Math.floor(cell / perLine);
    const slot = cell - line * perLine;
    const start = lines.start(line);
    const width = this.list.width - margin[0] - margin[2];
    const height = this.list.height - margin[1] - margin[3];
    const columnWidth = usual.width + columnGap;
    const lineHeight = usual.height + lineGap;
    const area = { x: margin[0], y: margin[1], width: usual.width, height: usual.height };
    if (flow === 'pages') {
      area.x += start + (slot % across) * columnWidth;
      area.y += Math.floor(slot / across) * lineHeight;
    } else if (flow === 'right') {
      area.x += start + (lines.looping ? 0 : spare(width, lines.total, align));
      area.y += slot * lineHeight + spare(height, perLine * lineHeight - lineGap, valign);
      area.width = lines.size(line);
    } else {
      area.x += slot * columnWidth + spare(width, perLine * columnWidth - columnGap, align);
      area.y += start + (lines.looping ? 0 : spare(height, lines.total, valign));
      area.height = lines.size(line);
    }
    return area;
  }
}
