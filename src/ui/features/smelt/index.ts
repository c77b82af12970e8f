/*
 * Registers the smelting page, its tabs and its dialogs, and declares which arguments each dialog
 * takes. The screens are imported inside callbacks, so loading this module doesn't load them; each
 * callback picks the class out of its module.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { USUAL_MONEYS } from '../../framework/pages/frameRules';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';
import type { PutInArgs } from './putInTips';

declare module '../../framework/screenArgs' {
  // Merges with the interface in screenArgs. The imports in it are types and load nothing at run
  // time.
  interface DialogArgs {
    [Type.SmeltTips]: import('./smeltTips').SmeltTipsArgs;
    /** The item chosen so far, 0 for none. */
    [Type.SmeltOccaputionBuffDlg]: readonly [chosen: number];
    [Type.ArmSelectItemDialog]: readonly [chosen: number];
    [Type.ArmCompoundPutInTips]: PutInArgs<import('../../../protocol/itemRecords').ItemInfo>;
    [Type.SkinCompPutInTips]: PutInArgs<import('../../../protocol/roleRecords').GodSkinBean>;
    /**
     * Called once for each reply, before the rewards are shown, even if the dialog has been closed
     * by then.
     */
    [Type.ArmOneKeyCompound]: readonly [afterEachResult: () => void];
  }
}

/**
 * Two dialogs live in this module; importing it a second time yields the same instance.
 */
const charms = () => import('./charmDialogs');
const putIn = () => import('./putInTips');

registerPage(PageUIType.smelt, () => import('./pageSmelt').then(m => m.Page_Smelt), {
  // Tabs count from 0, so 1 is ArmCompound, which also shows the item that its dialogs offer for
  // raising the chance.
  moneys: tab => (tab === 1 ? [DIAMONDS, GOLD, 1500500175] : USUAL_MONEYS),
});
registerTabPage('Smelt', () => import('./smelt').then(m => m.Smelt));
registerTabPage('ArmCompound', () => import('./armCompound').then(m => m.ArmCompound));
registerTabPage('SkinCompound', () => import('./skinCompound').then(m => m.SkinCompound));
registerDialog(Type.SmeltTips, () => import('./smeltTips').then(m => m.SmeltTips));
registerDialog(Type.SmeltOccaputionBuffDlg, () => charms().then(m => m.SmeltOccaputionBuffDlg));
registerDialog(Type.ArmSelectItemDialog, () => charms().then(m => m.ArmSelectItemDialog));
registerDialog(Type.ArmCompoundPutInTips, () => putIn().then(m => m.ArmCompoundPutInTips));
registerDialog(Type.SkinCompPutInTips, () => putIn().then(m => m.SkinCompPutInTips));
registerDialog(Type.ArmOneKeyCompound, () => import('./armOneKeyCompound').then(m => m.ArmOneKeyCompound));
