import { loadedTables } from '../../src/framework/loadedTables';
import { dataSheet } from '../content';
import type { Language } from '../content/languages';

let spoken: Language = 'en';

/** Lets the server read the tables as the client does, and count with the same rules. Its own texts come from them, too. */
export function openTables(language = spoken): void {
  spoken = language;
  loadedTables.addSheets(dataSheet('data.ss', language)!);
}
