import { PageUIType } from '../../framework/pageUIType';
import { registerPage, registerTabPage } from '../../framework/registry';

registerPage(PageUIType.soulFerry, () => import('./soulFerryMain').then(m => m.Page_SoulFerry));
registerTabPage('SoulFerryMain', () => import('./soulFerryMain').then(m => m.SoulFerryMain));
