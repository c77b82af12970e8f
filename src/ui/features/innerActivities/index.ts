/*
 * Registers two pages by type, each with a loader that imports its module on demand; sevenDays
 * also gets frame rules.
 */
import { PageUIType } from '../../../framework/pageUIType';
import { registerPage } from '../../framework/registry';
import { sevenDayRules } from './frameRules';

const hub = () => import('./innerActivityMain');
registerPage(PageUIType.sevenDays, () => import('./pageActivity').then(m => m.Page_Activity), sevenDayRules);
registerPage(PageUIType.innerActivities, () => hub().then(m => m.InnerActivityMain));
