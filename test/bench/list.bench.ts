/*
 * Puts a virtual list and a plain one with the same kind of row on one page, to set their costs
 * side by side. They share one renderer, but the virtual list gets 10,000 rows and the plain one
 * 200. A fill is timed as a single assignment of the row count, scrolling as a loop that sets a
 * position and steps the clock.
 */
import { clock } from '../../src/platform/clock';
import { createView } from '../../src/platform/kit/build';
import { definePackage } from '../../src/platform/kit/package';
import { stage } from '../../src/platform/node';

const Bench = definePackage('ListBench', 'lstbench', {
  Page: {
    size: [720, 1280],
    children: [
      ['rows', 'list', { x: 0, y: 0, w: 720, h: 1280, item: 'ListBench/Row', virtual: true }],
      ['all', 'list', { x: 0, y: 0, w: 720, h: 1280, item: 'ListBench/Row' }],
    ],
  },
  Row: {
    size: [720, 100],
    children: [
      ['bg', 'loader', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 8, y: 8, w: 84, h: 84 }],
      ['name', 'text', { x: 110, y: 12, w: 300, h: 30 }],
      ['count', 'text', { x: 110, y: 52, w: 300, h: 30 }],
      ['buy', 'button', { right: 16, center: 'y' }],
    ],
  },
});

const rowCount = 10000;
const frames = 1000;

/** A list of 10,000 rows: its filling, and 1000 frames of scrolling through 20 rows and through all. */
export async function run(): Promise<Record<string, number>> {
  const { m_rows: list, m_all: all } = stage.add(createView(Bench, 'Page'));
  list.itemRenderer = (index, row) => {
    // Children come in the order in which `Row` defines them, with `bg` skipped, so a change of
    // order there has to be followed here.
    const [, icon, name, count, buy] = row.children;
    Object.assign(icon, { url: `icon_${index % 50}.png` });
    Object.assign(name, { text: `Row ${index}` });
    Object.assign(count, { text: String(index * 7) });
    Object.assign(buy, { title: 'Buy' });
  };
  all.itemRenderer = list.itemRenderer;
  const results: Record<string, number> = {};
  const measure = (name: string, work: () => void) => {
    const start = performance.now();
    work();
    results[name] = performance.now() - start;
  };
  // With 2 px a frame the last position is 1998, and a new row appears only once in 50 frames.
  // With 1000 px just 280 of the 1280 px in view stay, so most rows change in each frame. The
  // range is 998,720 px long: frame 999 would be at 999,000 and wraps to 280.
  const scroll = (step: number) => () => {
    for (let frame = 0; frame < frames; frame++) {
      list.scrollPane.posY = (frame * step) % (rowCount * 100 - 1280);
      clock.step(16);
    }
  };
  measure('fill 10,000 virtual rows', () => {
    list.numItems = rowCount;
  });
  measure('1000 frames, 2 px each', scroll(2));
  measure('1000 frames, 10 rows each', scroll(1000));
  measure('fill 200 plain rows', () => {
    all.numItems = 200;
  });
  stage.removeChildren();
  return results;
}
