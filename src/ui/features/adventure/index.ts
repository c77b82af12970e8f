import { PageUIType } from '../../framework/pageUIType';
import { registerPage, registerTabPage } from '../../framework/registry';

registerPage(PageUIType.adventureMain, () => import('./adventureMain').then(m => m.Page_AdventuerMain));
registerTabPage('AdventureMain', () => import('./adventureMain').then(m => m.AdventureMain));
