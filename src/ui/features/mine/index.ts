/*
 * Registers the mine screens with loaders that import each module when it is needed; `MainMine`
 * serves both as a page of its own and as a tab.
 */
import { ResPath } from '../../../core/resPath';
import type { MineUpLvItemInfo } from '../../../data/nodes/copies/mineUpLvItemInfo';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /**
     * The dialog can be opened with null, with an empty tuple or with a list of changes, so it has
     * to cope without them.
     */
    [Type.MineUpLevelDlg]: readonly [changes?: readonly MineUpLvItemInfo[]] | null;
  }
}

registerPage(PageUIType.mine, () => import('./mainMine').then(m => m.MainMine), {
  background: ResPath.getBgUrlByName('ck_bg'),
});
registerTabPage('MainMine', () => import('./mainMine').then(m => m.MainMine));
registerDialog(Type.MineListDlg, () => import('./mineListDlg').then(m => m.MineListDlg));
registerDialog(Type.MineLogDlg, () => import('./mineLogDlg').then(m => m.MineLogDlg));
registerDialog(Type.MineUpLevelDlg, () => import('./mineUpLevelDlg').then(m => m.MineUpLevelDlg));
