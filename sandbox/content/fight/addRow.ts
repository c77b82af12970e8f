import type { Table } from '../../../src/data/config/table';
import { rows } from '../content';

const lastIds = new Map<string, number>();

/** Adds a row under the table's next number from `first` on, and gives that number. */
export function addRow<R extends { q_id: number }>(
  table: Table<number, R>,
  first: number,
  row: Partial<NoInfer<R>>,
): number {
  const q_id = (lastIds.get(table.name) ?? first - 1) + 1;
  lastIds.set(table.name, q_id);
  rows(table, [{ ...row, q_id }]);
  return q_id;
}
