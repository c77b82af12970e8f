import { DialogWindowType } from '../../framework/dialogTypes';
import type { PageUIType } from '../../framework/pageUIType';
import { registerDialog, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface PageArgs {
    /** The `ArenaTab`. The first comes with the list of opponents. */
    [PageUIType.arenaHall]: number;
  }
}

registerTabPage('ArenaMain', () => import('./arenaMain').then(m => m.ArenaMain));
registerDialog(DialogWindowType.ArenaFightWindow, () =>
  import('./arenaFightWindow').then(m => m.ArenaFightWindow),
);
