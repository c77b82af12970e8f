/*
 * Writes one sheet of 20,000 made-up items, then fifteen times makes q_item forget its rows, loads
 * that sheet into loadedTables, asks for one row and then for all. Each step is timed apart, and
 * the median of its fifteen times is reported.
 */
import { writeSheet } from '../../sandbox/sheets';
import { type Item, q_item } from '../../src/data/config/itemTables';
import { loadedTables } from '../../src/framework/loadedTables';

const ROWS = 20_000;

/** The largest table that the game has: cutting its file, finding its rows for the first question, making them all. */
export async function run(): Promise<Record<string, number>> {
  const items = Array.from({ length: ROWS }, (_, id): Partial<Item> => {
    return {
      q_id: id,
      q_name: `Item ${id}`,
      q_type: id % 26,
      q_icon_id: `icon_${id}`,
      q_dropid: '101,102,103',
    };
  });
  const file = writeSheet(q_item, items);
  const cut: number[] = [];
  const read: number[] = [];
  const made: number[] = [];
  for (let i = 0; i < 15; i++) {
    q_item.forget();
    cut.push(timed(() => loadedTables.addSheets(file)));
    read.push(timed(() => q_item.get(1)));
    made.push(timed(() => q_item.values()));
  }
  return {
    'cut the file': median(cut),
    [`first question to a table of ${ROWS} rows`]: median(read),
    'make all its rows': median(made),
  };
}

function timed(work: () => unknown): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

/**
 * Sorts the given array in place. Fifteen times give index 15 >> 1 = 7, the true middle; an empty
 * array would give undefined.
 */
const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1];
