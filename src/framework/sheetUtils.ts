/** One row of a table: a number or a text for each column. */
export type SheetRow = Record<string, number | string | undefined>;

/** A table whose rows are made one by one. */
export interface OpenTable {
  keys: string[];
  row(key: string): object;
}

const SHEET_END = '\f';
const SECTION_END = '\v';
const FIELD_END = '`';

/**
 * Reads the files that hold the configuration tables. Form feeds part a file into sheets, vertical tabs a sheet
 * into sections and backticks a section into fields. The sections are: header (name, key column, kind), column
 * names, number flags, abbreviations, then one for each row.
 */
export class SheetUtils {
  /** Cuts a file into its sheets, by name. They stay texts until somebody needs them. */
  static splitDataSS_v2(text: string): Record<string, string> {
    const sheets: Record<string, string> = Object.create(null);
    for (const sheet of text.split(SHEET_END)) {
      const nameEnd = sheet.indexOf(FIELD_END);
      if (nameEnd > 0) sheets[sheet.slice(0, nameEnd)] = sheet;
    }
    return sheets;
  }

  /**
   * The rows of a sheet by the value of its key column, or the value of a JSON sheet. Fails for a JSON sheet that
   * is not valid. The caller names the type, which the file can't prove.
   */
  static parseSheet2<T = Record<string, SheetRow>>(sheet: string): T {
    const json = jsonOf(sheet);
    if (json !== undefined) return JSON.parse(json);
    const { keys, row } = SheetUtils.openTable(sheet);
    const table: Record<string, object> = Object.create(null);
    for (const key of keys) table[key] = row(key);
    return table as T;
  }

  /** Finds the rows of a sheet without making them: most of a large table is never looked at. */
  static openTable(sheet: string): OpenTable {
    const json = jsonOf(sheet);
    if (json !== undefined) return SheetUtils.openRows(JSON.parse(json));

    const [header, names = '', flags = '', tokens = '', ...texts] = sheet.split(SECTION_END);
    const columns = names.split(FIELD_END);
    const isNumber = flags.split(FIELD_END).map(flag => flag === '1');
    const cellValue = (text: string, column: number) => (isNumber[column] ? Number(text) : text);
    const keyColumn = columns.indexOf(header.split(FIELD_END)[1]);
    const expand = expander(tokens);
    // filling a copy takes half the time of adding the cells one by one
    const blank: SheetRow = Object.fromEntries(columns.map((name, i) => [name, isNumber[i] ? 0 : '']));
    const rows: Record<string, string> = Object.create(null);
    for (const text of texts) {
      const row = expand(text);
      const key = String(cellValue(cellOf(row, keyColumn), keyColumn));
      // A file that was cut off ends in a part of a row, whose key may even be that of another.
      if (key in rows && row.split(FIELD_END).length < columns.length) continue;
      rows[key] = row;
    }
    const read = (text: string) => {
      const cells = text.split(FIELD_END);
      const row = { ...blank };
      for (let i = 0; i < columns.length; i++) row[columns[i]] = cellValue(cells[i], i);
      return row;
    };
    return { keys: Object.keys(rows), row: key => read(rows[key]) };
  }

  /** Whether the last sheet of a file ends within its value, before its rows, or in the shortest row of all. */
  static isCutOff(sheet: string): boolean {
    const json = jsonOf(sheet);
    if (json !== undefined) return !isJson(json);
    const sections = sheet.split(SECTION_END);
    const expand = expander(sections[3] ?? '');
    const widths = sections.slice(4).map(row => expand(row).split(FIELD_END).length);
    const last = widths.pop() ?? 0;
    // Some files leave out what is empty at the end of a row, or end the last one with a tab.
    const isPart = widths.length > 0 && widths.every(width => width > last) && sections.at(-1) !== '';
    return sections.length < 4 || isPart;
  }

  /** The same for rows that are there already. */
  static openRows(rows: object): OpenTable {
    return { keys: Object.keys(rows), row: key => rows[key as keyof typeof rows] };
  }
}

/** The text of a sheet that is one JSON value. */
function jsonOf(sheet: string): string | undefined {
  const [header, json = ''] = sheet.split(SECTION_END, 2);
  return header.split(FIELD_END)[2] === 'json' ? json : undefined;
}

function isJson(text: string) {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
}

/** One cell of a row, without cutting the others. */
function cellOf(row: string, column: number) {
  let start = 0;
  for (let i = 0; i < column; i++) start = row.indexOf(FIELD_END, start) + 1 || row.length;
  const end = row.indexOf(FIELD_END, start);
  return end < 0 ? row.slice(start) : row.slice(start, end);
}

/**
 * Undoes the abbreviations of a sheet: a digit for their width, then each text beside its token. The last one
 * goes first, and an earlier one may replace a part of what it brought.
 */
function expander(tokens: string) {
  const width = Number(tokens[0]);
  const pairs: [text: string, token: string][] = [];
  for (let i = 1; i + 2 * width <= tokens.length && width > 0; i += 2 * width) {
    pairs.unshift([tokens.slice(i, i + width), tokens.slice(i + width, i + 2 * width)]);
  }
  return (row: string) => pairs.reduce((text, [full, token]) => text.split(token).join(full), row);
}
