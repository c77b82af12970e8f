/*
 * Registers two pages with loaders, so that their modules are imported on demand.
 */
import { PageUIType } from '../../framework/pageUIType';
import { registerPage } from '../framework/registry';

registerPage(PageUIType.main, () => import('./pageMainCmd').then(m => m.PageMainCmd));
registerPage(PageUIType.mainCity, () => import('./city/newMainCity').then(m => m.NewMainCity));
