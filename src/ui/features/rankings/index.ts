import type { PageUIType } from '../../framework/pageUIType';
import { registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface PageArgs {
    /** The `RankKind` that is shown first. It also chooses the tabs. */
    [PageUIType.rank]: number;
  }
}

registerTabPage('RankPage', () => import('./rankPage').then(m => m.RankPage));
