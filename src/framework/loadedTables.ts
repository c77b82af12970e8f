import { H5Console } from './h5Console';
import { type OpenTable, SheetUtils } from './sheetUtils';

/**
 * Configuration tables that were loaded and not yet read, by name. They come from the host page and from data
 * sheets; each is taken once, by whoever keeps its rows. A sheet stays text until somebody asks for it.
 */
class LoadedTables {
  private readonly sheets = new Map<string, string>();
  private readonly contents = new Map<string, object>();

  /** Keeps every sheet of a data-sheet file. Gives their names. */
  addSheets(file: string): string[] {
    const sheets = Object.entries(SheetUtils.splitDataSS_v2(file));
    for (const [name, text] of sheets) {
      this.contents.delete(name);
      this.sheets.set(name, text);
    }
    return sheets.map(([name]) => name);
  }

  set(name: string, content: object): void {
    this.sheets.delete(name);
    this.contents.set(name, content);
  }

  /** Rows by key for a table, any value for a sheet of JSON, nothing for what isn't there. */
  get(name: string): object | undefined {
    const text = this.sheets.get(name);
    if (text !== undefined) {
      this.sheets.delete(name);
      const content = readable(name, () => SheetUtils.parseSheet2<object>(text));
      if (content) this.contents.set(name, content);
    }
    return this.contents.get(name);
  }

  /** Hands a table over and forgets it. */
  take(name: string): OpenTable | undefined {
    const text = this.sheets.get(name);
    const content = this.contents.get(name);
    this.sheets.delete(name);
    this.contents.delete(name);
    if (text !== undefined) return readable(name, () => SheetUtils.openTable(text));
    return content && SheetUtils.openRows(content);
  }

  clear(): void {
    this.sheets.clear();
    this.contents.clear();
  }
}

export const loadedTables = new LoadedTables();

/** A sheet that is broken counts as missing. */
function readable<T>(name: string, read: () => T): T | undefined {
  try {
    return read();
  } catch (error) {
    H5Console.error(`The sheet ${name} can't be read:`, error);
    return undefined;
  }
}
