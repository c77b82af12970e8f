import { PageUIType } from '../../framework/pageUIType';
import { registerPage, registerTabPage } from '../../framework/registry';

const hub = () => import('./innerActivityMain');
registerPage(PageUIType.sevenDays, () => import('./pageActivity').then(m => m.Page_Activity));
registerPage(PageUIType.innerActivities, () => hub().then(m => m.Page_InnerActivityMain));
registerTabPage('InnerActivityMain', () => hub().then(m => m.InnerActivityMain));
