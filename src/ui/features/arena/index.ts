import { DIAMONDS } from '../../../data/config/currencies';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface PageArgs {
    /** The `ArenaTab`. The first comes with the list of opponents. */
    [PageUIType.arenaHall]: number;
  }
}

registerPage(PageUIType.arenaHall, () => import('./pageArenaCmd').then(m => m.Page_ArenaCmd), {
  moneys: [DIAMONDS, -6],
});
registerPage(PageUIType.arena, () => import('./hall/hallPages').then(m => m.Page_Arena), { moneys: [] });
registerPage(PageUIType.crossSports, () => import('./hall/hallPages').then(m => m.Page_Cross_Sports), {
  moneys: [],
});
registerTabPage('ArenaMain', () => import('./arenaMain').then(m => m.ArenaMain));
registerDialog(DialogWindowType.ArenaFightWindow, () =>
  import('./arenaFightWindow').then(m => m.ArenaFightWindow),
);
