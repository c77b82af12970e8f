/** One row of a table: a number or a text for each column. */
export type SheetRow = Record<string, number | string | undefined>;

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
    const [header, names = '', flags = '', tokens = '', ...rows] = sheet.split(SECTION_END);
    const [, keyColumn, kind] = header.split(FIELD_END);
    if (kind === 'json') return JSON.parse(names);

    const columns = names.split(FIELD_END);
    const isNumber = flags.split(FIELD_END).map(flag => flag === '1');
    const expand = expander(tokens);
    const table: Record<string, SheetRow> = Object.create(null);
    for (const text of rows) {
      const values = expand(text).split(FIELD_END);
      const row: SheetRow = {};
      columns.forEach((column, i) => {
        row[column] = isNumber[i] ? Number(values[i]) : values[i];
      });
      table[String(row[keyColumn])] = row;
    }
    return table as T;
  }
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
