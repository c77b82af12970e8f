import type { Size } from '../box';
import type { DisplayNode } from '../node';
import { partingGap } from './partingGap';

/** Down or right in one line, in a grid that goes down, or in pages that stand side by side. */
export type RowFlow = 'down' | 'right' | 'grid' | 'pages';

export interface RowRules {
  flow: RowFlow;
  /** Rows across the flow; 0 for one, or in grids and pages for as many as fit. */
  columns: number;
  columnGap: number;
  lineGap: number;
  /** Where rows stand that don't fill the view. */
  align: 'left' | 'center' | 'right';
  valign: 'top' | 'middle' | 'bottom';
  margin: readonly [left: number, top: number, right: number, bottom: number];
  /** Invisible rows take no room. */
  foldHidden: boolean;
  /** If there are more than fit, the view's edge parts one, so that players see it. */
  partsLast: boolean;
}

export const plainRules: Readonly<RowRules> = {
  flow: 'down',
  columns: 0,
  columnGap: 0,
  lineGap: 0,
  align: 'left',
  valign: 'top',
  margin: [0, 0, 0, 0],
  foldHidden: false,
  partsLast: false,
};

const before = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

export const goesRight = (flow: RowFlow): boolean => flow === 'right' || flow === 'pages';

/** Room before content that is smaller than the view. */
export function spare(view: number, content: number, where: keyof typeof before): number {
  return Math.max(view - content, 0) * before[where];
}

/** How many rows of a size stand side by side, and below one another in a page. */
export function cellsOf(rules: RowRules, view: Size, cell: Size): { across: number; down: number } {
  const { flow, columns, columnGap, lineGap, margin } = rules;
  const howMany = (room: number, size: number, gap: number) =>
    Math.max(Math.floor((room + gap + 0.01) / (size + gap || 1)), 1);
  const across = columns || howMany(view.width - margin[0] - margin[2], cell.width, columnGap);
  if (flow === 'pages')
    return { across, down: howMany(view.height - margin[1] - margin[3], cell.height, lineGap) };
  return flow === 'grid' ? { across, down: 1 } : { across: columns || 1, down: 1 };
}

/** Places rows of any sizes one after the other and gives the size of the whole content. */
export function placeRows(children: readonly DisplayNode[], rules: RowRules, view: Size): Size {
  const rows = rules.foldHidden ? children.filter(c => c.visible) : children;
  if (rules.flow === 'pages') return placePages(rows, rules, view);
  const [left, top, right, bottom] = rules.margin;
  const sideways = rules.flow === 'right';
  const inner = { width: view.width - left - right, height: view.height - top - bottom };
  const lines = breakLines(rows, rules, inner.width);
  const sizes = lines.map(line => measureLine(line, rules, sideways));
  const usualGap = sideways ? rules.columnGap : rules.lineGap;
  const along = sideways ? 'width' : 'height';
  const gap = rules.partsLast
    ? partingGap(
        sizes.map(size => size[along]),
        usualGap,
        view[along] - (sideways ? left : top),
      )
    : usualGap;
  const width = sideways ? sum(sizes, 'width', gap) : Math.max(0, ...sizes.map(size => size.width));
  const height = sideways ? Math.max(0, ...sizes.map(size => size.height)) : sum(sizes, 'height', gap);

  let x = left + (sideways ? spare(inner.width, width, rules.align) : 0);
  let y = top + (sideways ? 0 : spare(inner.height, height, rules.valign));
  lines.forEach((line, i) => {
    if (sideways) y = top + spare(inner.height, sizes[i].height, rules.valign);
    else x = left + spare(inner.width, sizes[i].width, rules.align);
    for (const row of line) {
      place(row, x, y);
      if (sideways) y += row.height + rules.lineGap;
      else x += row.width + rules.columnGap;
    }
    if (sideways) x += sizes[i].width + gap;
    else y += sizes[i].height + gap;
  });
  return { width: width + left + right, height: height + top + bottom };
}

/** Puts a row's top left corner at a point, whatever its x and y name. */
export function place(row: DisplayNode, x: number, y: number): void {
  const { anchored } = row;
  row.setPosition(x + (anchored ? row.pivotX * row.width : 0), y + (anchored ? row.pivotY * row.height : 0));
}

function placePages(rows: readonly DisplayNode[], rules: RowRules, view: Size): Size {
  if (!rows.length) return { width: 0, height: 0 };
  const { across, down } = cellsOf(rules, view, rows[0]);
  const perPage = across * down;
  const [left, top] = rules.margin;
  rows.forEach((row, i) => {
    const slot = i % perPage;
    const x = Math.floor(i / perPage) * view.width + (slot % across) * (row.width + rules.columnGap);
    place(row, left + x, top + Math.floor(slot / across) * (row.height + rules.lineGap));
  });
  return { width: Math.ceil(rows.length / perPage) * view.width, height: view.height };
}

function breakLines(rows: readonly DisplayNode[], rules: RowRules, room: number): DisplayNode[][] {
  const lines: DisplayNode[][] = [];
  const byWidth = rules.flow === 'grid' && !rules.columns;
  const most = byWidth ? Infinity : rules.columns || 1;
  let filled = 0;
  for (const row of rows) {
    const line = lines.at(-1);
    if (line && line.length < most && (!byWidth || filled + row.width <= room + 0.01)) {
      line.push(row);
    } else {
      lines.push([row]);
      filled = 0;
    }
    filled += row.width + rules.columnGap;
  }
  return lines;
}

function measureLine(line: readonly DisplayNode[], rules: RowRules, sideways: boolean): Size {
  const widest = Math.max(...line.map(row => row.width));
  const highest = Math.max(...line.map(row => row.height));
  return sideways
    ? { width: widest, height: sum(line, 'height', rules.lineGap) }
    : { width: sum(line, 'width', rules.columnGap), height: highest };
}

function sum(parts: readonly Size[], side: 'width' | 'height', gap: number): number {
  return parts.reduce((all, part) => all + part[side], 0) + Math.max(parts.length - 1, 0) * gap;
}
