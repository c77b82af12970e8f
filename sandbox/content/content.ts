import type { Table } from '../../src/data/config/table';
import { clashes } from '../clashes';
import { writeJsonSheet, writeSheet } from '../sheets';

type Row = Record<string, number | string>;

interface Sheet {
  table: Table<unknown, object>;
  rows: Map<string, Row>;
}

const sheets = new Map<string, Sheet>();

/**
 * Adds rows to a table, from whichever file they belong to. A column that the table doesn't have is an error, what a
 * row leaves out is 0 or empty.
 *
 *     rows(q_item, [{ q_id: 1001, q_name: 'Apple', q_quality: 1 }]);
 */
export function rows<K, R extends object>(table: Table<K, R>, added: readonly Partial<NoInfer<R>>[]): void {
  const sheet = sheetOf(table);
  const [key] = Object.keys(table.columns);
  for (const row of added as readonly Row[]) {
    const id = String(row[key]);
    const other = sheet.rows.get(id);
    if (other)
      clashes.push(
        `${table.name} has two rows ${id}: ${wordsOf(other, key)}, ${wordsOf(row, key)}${freeAfter(sheet, id)}`,
      );
    else sheet.rows.set(id, row);
  }
}

/** Of a list whose rows have numbers. */
function freeAfter({ rows }: Sheet, id: string): string {
  let next = Number(id);
  while (rows.has(String(next))) next++;
  return next ? `. ${next} is free` : '';
}

/** By which its author finds a row. */
const wordsOf = (row: Row, key: string) =>
  Object.entries(row).find(([name, cell]) => name !== key && cell && typeof cell === 'string')?.[1] ??
  'no text';

/** What has been added to a table. Ask for it when everybody has. */
export const rowsOf = (table: { readonly name: string }): readonly Row[] => [
  ...(sheets.get(table.name)?.rows.values() ?? []),
];

function sheetOf<K, R extends object>(table: Table<K, R>): Sheet {
  let sheet = sheets.get(table.name);
  if (!sheet)
    sheets.set(table.name, (sheet = { table: table as unknown as Table<unknown, object>, rows: new Map() }));
  return sheet;
}

const jsonSheets = new Map<string, () => object>();

/** Adds a sheet that is one JSON value. It is made when it is first asked for. */
export function jsonSheet(name: string, make: () => object): void {
  let value: object | undefined;
  jsonSheets.set(name, () => (value ??= make()));
}

export const jsonSheetTexts = () => [...jsonSheets].map(([name, value]) => writeJsonSheet(name, value()));

type Translate = (text: string) => string;

/** Every table that has rows, with its texts in a language. */
export function sheetTexts(translate: Translate): Map<string, string> {
  return new Map(
    [...sheets].map(([name, sheet]) => [
      name,
      writeSheet(sheet.table, Object.values(translated(sheet, translate))),
    ]),
  );
}

/** The rows of a table by key, as the page gives them to the client. */
export function pageRows(name: string, translate: Translate): Record<string, Row> {
  const sheet = sheets.get(name);
  return sheet ? translated(sheet, translate) : {};
}

/** All but the keys, some of which look like words. */
function translated({ table, rows }: Sheet, translate: Translate): Record<string, Row> {
  const [key] = Object.keys(table.columns);
  const inLanguage = ([name, cell]: [string, number | string]) =>
    [name, name !== key && typeof cell === 'string' ? translate(cell) : cell] as const;
  return Object.fromEntries(
    [...rows].map(([id, row]) => [id, Object.fromEntries(Object.entries(row).map(inLanguage))]),
  );
}

/** 1, 2, and so on. */
export const upTo = (last: number): number[] => Array.from({ length: last }, (_, i) => i + 1);
