import { writeSheet } from '../sandbox/sheets';
import { GameConfig } from '../src/core/gameConfig';
import type { Table } from '../src/data/config/table';
import type { DataSystem } from '../src/data/dataSystem';
import { offerPrices } from '../src/data/offerPrices';
import { offerTables } from '../src/data/offerTables';
import { type Cfg, cfg } from '../src/framework/cfg';
import { loadedTables } from '../src/framework/loadedTables';
import { services } from '../src/framework/services';

/** Gives a table these rows, by the way on which real ones come: written as a data sheet and read when needed. */
export function given<K, R extends object>(table: Table<K, R>, rows: readonly Partial<R>[]): void {
  loadedTables.addSheets(writeSheet(table, rows));
  table.forget();
}

/** Start-up settings, and what follows from them; those of the test before are gone. */
export function givenCfg(settings: Cfg): void {
  for (const name of Object.keys(cfg)) delete cfg[name as keyof Cfg];
  Object.assign(cfg, settings);
  GameConfig.readSettings();
}

/** Some of the player's data, and some fields of each record. */
type SomeData = {
  [K in keyof DataSystem]?: DataSystem[K] extends (...args: never[]) => unknown
    ? DataSystem[K]
    : Partial<DataSystem[K]>;
};

/** A client in English whose player has only the data that the test names. Gives the tips that float up. */
export function givenClient(data: SomeData = {}, settings: Cfg = { language: 'en' }): string[] {
  const tips: string[] = [];
  givenCfg(settings);
  offerTables();
  offerPrices();
  services.texts.read_q_lang();
  services.config = GameConfig;
  services.data = data as DataSystem;
  services.floatTip = text => tips.push(text);
  services.showWaiting = () => {};
  services.isGuiding = () => false;
  services.loadViews = async () => false;
  services.fileVersions = () => null;
  GameConfig.ios_pay_enabled = true;
  return tips;
}
