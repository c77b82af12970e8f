import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { PageUIType } from '../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** What the grab has brought. */
    [Type.GrabResultWindow]: readonly import('../../../protocol/itemRecords').ItemInfo[];
  }
}

registerPage(PageUIType.soulFerry, () => import('./soulFerryMain').then(m => m.Page_SoulFerry));
registerTabPage('SoulFerryMain', () => import('./soulFerryMain').then(m => m.SoulFerryMain));
registerDialog(Type.GrabResultWindow, () => import('./grabResultWindow').then(m => m.GrabResultWindow));
