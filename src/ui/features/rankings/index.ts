import { PageUIType } from '../../../framework/pageUIType';
import { registerPage } from '../../framework/registry';
import { rankRules } from './frameRules';

declare module '../../framework/screenArgs' {
  interface PageArgs {
    /** The `RankKind` that is shown first. It also chooses the tabs. */
    [PageUIType.rank]: number;
  }
}

registerPage(PageUIType.rank, () => import('./rankPage').then(m => m.RankPage), rankRules);
