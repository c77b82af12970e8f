import { SHEET_END } from '../sheets';
import { jsonSheetTexts, pageRows, sheetTexts } from './content';
import { type Language, translator } from './languages';

/** Tables that come with the page, because the login screen needs them. */
const PAGE = ['q_login_desc', 'q_artres_preload', 'q_translate'];
/** Tables with files of their own. */
const FILES: Readonly<Record<string, readonly string[]>> = { 'godstory.ss': ['q_godstory_desc'] };
const MAIN = 'data.ss';

/** A file of tables, in the form in which the game loads it. */
export function dataSheet(file: string, language: Language): string | undefined {
  const elsewhere = [...PAGE, ...Object.values(FILES).flat()];
  const isInFile = (table: string) =>
    file === MAIN ? !elsewhere.includes(table) : FILES[file].includes(table);
  if (file !== MAIN && !Object.hasOwn(FILES, file)) return undefined;
  const sheets = [...sheetTexts(translator(language))].filter(([table]) => isInFile(table));
  return [...sheets.map(([, text]) => text), ...(file === MAIN ? jsonSheetTexts() : [])].join(SHEET_END);
}

export function pageTables(language: Language): Record<string, object> {
  const translate = translator(language);
  return Object.fromEntries(PAGE.map(table => [table, pageRows(table, translate)]));
}
