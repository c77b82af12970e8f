import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { registerDialog, registerPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The plunder; none is a defeat. The page to which links lead back goes in `others`. */
    [Type.GrabResultWindow]: readonly ItemInfo[];
    [Type.FightPKCmd]: import('./fightPKCmd').fightDataNode;
  }
}

registerPage(PageUIType.soulFerry, () => import('./soulFerryMain').then(m => m.SoulFerryMain), {
  isStill: true,
});
registerDialog(Type.GrabResultWindow, () => import('./grabResultWindow').then(m => m.GrabResultWindow));
registerDialog(Type.FightPKCmd, () => import('./fightPKCmd').then(m => m.FightPKCmd));
