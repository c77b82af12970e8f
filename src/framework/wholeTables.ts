import { SheetUtils } from './sheetUtils';

/** Nobody can play without these. They lie in the main file of tables, far from one another. */
const NEEDED = [
  'q_lang',
  'q_item',
  'q_mapbase',
  'q_god',
  'q_luckdraw',
  'q_expedition_main',
  'q_skill',
  'q_guide',
];
const MAIN_FILE = /\bdata\.ss/;

/** Fails for a file of tables that was cut off, as while it is uploaded, and for any other file in its place. */
export function needWholeTables(text: string, address: string): void {
  const sheets = SheetUtils.splitDataSS_v2(text);
  const names = Object.keys(sheets);
  const missing = names.length && MAIN_FILE.test(address) ? NEEDED.filter(name => !(name in sheets)) : [];
  if (missing.length) throw new Error(`the tables ${missing} are missing`);
  const last = names.at(-1);
  if (!last || SheetUtils.isCutOff(sheets[last])) throw new Error(`the tables end within ${last}`);
}
