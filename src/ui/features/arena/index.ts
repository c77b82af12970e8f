/*
 * Registers the arena's pages and its dialog under their types. Each has a loader with a dynamic
 * import, so the module behind it is fetched when the loader runs and not together with this one.
 */
import { ResPath } from '../../../core/resPath';
import { DIAMONDS } from '../../../data/config/currencies';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Merged into the framework's `PageArgs`, which gives the arena page's argument its type.
 */
declare module '../../framework/screenArgs' {
  interface PageArgs {
    /** The `ArenaTab`. The first comes with the list of opponents. */
    [PageUIType.arenaHall]: number;
  }
}

registerPage(PageUIType.arenaHall, () => import('./arenaMain').then(m => m.ArenaMain), {
  background: null,
  moneys: [DIAMONDS, -6],
});
registerPage(PageUIType.arena, () => import('./hall/hallPages').then(m => m.Page_Arena), { moneys: [] });
registerPage(PageUIType.crossSports, () => import('./hall/hallPages').then(m => m.Page_Cross_Sports), {
  background: `${ResPath.CommonUIPath}kfzc_bg_pc.jpg`,
  moneys: [],
});
registerDialog(DialogWindowType.ArenaFightWindow, () =>
  import('./arenaFightWindow').then(m => m.ArenaFightWindow),
);
