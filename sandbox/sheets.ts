import type { Table } from '../src/data/config/table';

type Cell = number | string;

/** What the sheets of a file are joined by. */
export const SHEET_END = '\f';

/**
 * A table as a data sheet. Columns are those that its declaration names and any other that a row holds; what a row
 * leaves out is 0 or the empty text.
 */
export function writeSheet<K, R extends object>(table: Table<K, R>, rows: readonly Partial<R>[]): string {
  const declared = Object.keys(table.columns).filter(name => !table.columns[name].numbered);
  const names = [...new Set([...declared, ...rows.flatMap(row => Object.keys(row))])];
  const cells = rows as readonly Partial<Record<string, Cell>>[];
  const holds = (name: string) => table.columns[name]?.holds ?? typeof cells.find(row => name in row)?.[name];
  const sections = [
    [table.name, names[0], ''],
    names,
    names.map(name => (holds(name) === 'number' ? 1 : 0)),
    [],
    ...cells.map(row => names.map(name => row[name] ?? '')),
  ];
  return sections.map(fields => fields.join('`')).join('\v');
}

/** A value that is no table, as a data sheet. */
export const writeJsonSheet = (name: string, value: object) => `${name}\`\`json\v${JSON.stringify(value)}`;
