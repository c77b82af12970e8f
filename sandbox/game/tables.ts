import { loadedTables } from '../../src/framework/loadedTables';
import { dataSheet } from '../content';

/** Lets the server read the tables as the client does, and count with the same rules. */
export function openTables(): void {
  loadedTables.addSheets(dataSheet('data.ss', 'en')!);
}
