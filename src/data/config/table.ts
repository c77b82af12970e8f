import { I18nMgr } from '../../core/i18nMgr';
import { H5Console } from '../../framework/h5Console';
import { loadedTables } from '../../framework/loadedTables';

interface Column {
  readonly holds: 'number' | 'string';
  readonly numbered?: boolean;
  readonly localized?: boolean;
}

/** A column of numbers. */
export const num = { holds: 'number' } as const;
/** A column of texts. A list stays a text: whoever uses it splits it. */
export const txt = { holds: 'string' } as const;
/** A column of texts whose language markers are replaced while reading. */
export const loc = { holds: 'string', localized: true } as const;
/** Columns that count up: `q_attrs: numbered(txt)` stands for q_attrs1, q_attrs2 and so on. */
export const numbered = <C extends Column>(column: C) => ({ ...column, numbered: true }) as const;

export type Columns = Record<string, Column>;

/** What a row with these columns holds. Rows may be written: fights rewrite some on purpose. */
export type RowOf<C extends Columns> = {
  -readonly [N in keyof C as C[N] extends { numbered: true } ? `${N & string}${number}` : N]: Cell<C[N]>;
};
type Cell<C extends Column> = C['holds'] extends 'number' ? number : string;

/** A row of a declared table: `type Item = Row<typeof q_item>`. */
export type Row<T extends { values(): readonly object[] }> = ReturnType<T['values']>[number];

/** An id as messages, rows and texts hold it. */
export type Id = number | string | bigint;

interface Reading<K, R> {
  /** The key under which a row is stored; without this the number that its key in the sheet denotes. */
  key?: (inSheet: string) => K;
  /** Sees every row before it is stored. What gives false is left out. */
  each?: (row: R) => unknown;
  /** Its keys are levels: `find` gives whoever has risen above the last one what that grants. A newer server knows more. */
  levels?: true;
  /** What the log says of the table when it wasn't loaded. Without this it stays silent. */
  missing?: (table: string) => string;
}

/**
 * One configuration table. It is read when it is first asked for and never again: what wasn't loaded by then
 * stays empty. A key that no row has gives nothing.
 */
export class Table<K, R extends object> {
  private held?: Map<K, HeldRow<R>>;
  private list?: readonly R[];

  constructor(
    readonly name: string,
    readonly columns: Columns,
    private readonly how: Reading<K, R>,
  ) {
    all.push(this);
  }

  /** The row of exactly this key: a text finds no row whose key is a number. */
  readonly get = (key: K): R | undefined => (Number.isNaN(key) ? undefined : this.rows.get(key)?.row);

  /** The row whose key is the number that the id denotes. */
  readonly find = (id: Id | undefined): R | undefined =>
    this.get(Number(id) as K) ?? this.lastBelow(Number(id));

  /**
   * The same for who draws it: for an unknown id a row of empty texts and zeros, so that nothing stays of what the view
   * showed before.
   */
  readonly drawn = (id: Id | undefined): R => this.find(id) ?? this.blank();

  /** All rows: whole-number keys first and rising, then the others as in the sheet. */
  values(): readonly R[] {
    this.list ??= Array.from(this.rows.values(), held => held.row);
    return this.list;
  }

  keys(): K[] {
    return [...this.rows.keys()];
  }

  containsKey(key: K): boolean {
    return this.get(key) !== undefined;
  }

  size(): number {
    return this.rows.size;
  }

  /** Runs in the order of `values`, until a step gives false. */
  forEach(step: (key: K, row: R) => unknown): void {
    for (const [key, held] of this.rows) if (step(key, held.row) === false) return;
  }

  /** What follows from the rows (a list, groups, the highest level), worked out when it is first asked for. */
  derive<T>(work: (rows: readonly R[]) => T): () => T {
    let from: readonly R[] | undefined;
    let result: T;
    return () => {
      const rows = this.values();
      if (from !== rows) {
        from = rows;
        result = work(rows);
      }
      return result;
    };
  }

  /** Takes back what was written into rows that came from a sheet. */
  restore(): void {
    for (const held of this.held?.values() ?? []) held.forget();
    this.list = undefined;
  }

  forget(): void {
    this.held = this.list = undefined;
  }

  private blank(): R {
    const [sample = {}] = this.values();
    const cells = Object.entries(this.columns).flatMap(([name, { holds, numbered }]) =>
      (numbered ? countingUp(name, sample) : [name]).map(cell => [cell, holds === 'number' ? 0 : '']),
    );
    return Object.fromEntries(cells);
  }

  private lastBelow(level: number): R | undefined {
    return this.how.levels && level > Math.max(...(this.keys() as number[]))
      ? this.values().at(-1)
      : undefined;
  }

  private get rows() {
    this.held ??= this.read();
    return this.held;
  }

  private read(): Map<K, HeldRow<R>> {
    const rows = new Map<K, HeldRow<R>>();
    const loaded = loadedTables.take(this.name);
    if (!loaded) {
      if (this.how.missing) H5Console.error(this.how.missing(this.name));
      return rows;
    }
    const { key = Number as unknown as (inSheet: string) => K, each } = this.how;
    const [first] = loaded.keys;
    const mend = this.mender(first === undefined ? {} : loaded.row(first));
    // An object lists whole-number keys first, in rising order.
    for (const inSheet of loaded.keys) {
      const held = new HeldRow<R>(() => mend(loaded.row(inSheet)));
      try {
        if (each?.(held.row) !== false) rows.set(key(inSheet), held);
      } catch (error) {
        H5Console.error(`Row ${inSheet} of ${this.name} can't be read:`, error);
      }
    }
    return rows;
  }

  /**
   * Makes rows hold what their type says, whatever a sheet leaves out or flags as numbers. The first row tells
   * which columns need it: as a rule only those to be translated.
   */
  private mender(first: object): (row: object) => R {
    const sample = first as Record<string, unknown>;
    const mends = Object.entries(this.columns).flatMap(([name, column]) =>
      (column.numbered ? countingUp(name, first) : [name])
        .filter(cell => column.localized || typeof sample[cell] !== column.holds)
        .map(cell => ({
          cell,
          mended: column.localized ? translated : column.holds === 'number' ? asNumber : asText,
        })),
    );
    return row => {
      const cells = row as Record<string, unknown>;
      for (const { cell, mended } of mends) cells[cell] = mended(cells[cell]);
      return row as R;
    };
  }
}

/** A row that is made when somebody looks at it, and then stays. */
class HeldRow<R> {
  private made?: R;

  constructor(private readonly make: () => R) {}

  get row(): R {
    this.made ??= this.make();
    return this.made;
  }

  forget(): void {
    this.made = undefined;
  }
}

const asNumber = (value: unknown) => Number(value ?? 0);
const asText = (value: unknown) => String(value ?? '');
const translated = (value: unknown) => I18nMgr.Instance.parseLocName(asText(value));

const countingUp = (stem: string, row: object) =>
  Object.keys(row).filter(name => name.startsWith(stem) && /^\d+$/.test(name.slice(stem.length)));

const all: { forget(): void }[] = [];

/** Forgets every row, so that the next question reads again. Only tests need it. */
export function resetTables(): void {
  for (const one of all) one.forget();
}

/**
 * Declares a table: its name and the columns that the client reads, the sheet's key first.
 *
 *     export const q_legion = table('q_legion', { q_id: num, q_map_name: loc, q_atrrs: txt });
 *     q_legion.get(3)?.q_atrrs
 */
export function table<C extends Columns, K = number>(
  name: string,
  columns: C,
  how: Reading<K, RowOf<C>> = {},
) {
  return new Table<K, RowOf<C>>(name, columns, how);
}

/** Declares a table whose keys are texts. */
export function textTable<C extends Columns>(name: string, columns: C, how: Reading<string, RowOf<C>> = {}) {
  return table<C, string>(name, columns, { key: inSheet => inSheet, ...how });
}

/** Rows by what they have in common, each group in reading order. */
export function groupBy<R, G>(rows: readonly R[], common: (row: R) => G): ReadonlyMap<G, readonly R[]> {
  const groups = new Map<G, R[]>();
  for (const row of rows) {
    const group = groups.get(common(row));
    if (group) group.push(row);
    else groups.set(common(row), [row]);
  }
  return groups;
}
