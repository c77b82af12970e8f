/*
 * Registers the dragon screens under the types by which they are opened, and declares the
 * arguments that go with those types. Each screen is given as a function with a dynamic import, so
 * that its code can load when the function is first called rather than with this module.
 */
import type { DragonTrain } from '../../../data/config/holyLand/dragonTables';
import type { DragonMainInfoParam } from '../../../data/nodes/holyLand/dragonMainInfo';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import type { DragonTrainBean } from '../../../protocol/dragons';
import type { ShownDragon } from '../../common/dragons/dragonDialogs';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

/**
 * Adds to the argument types of the framework by declaration merging. The tuples must match what
 * the dialog's fill takes apart, as [dragonId, stars] does in DragonGrowPreDlg. The inline
 * import() types vanish when compiled and so don't pull the dialogs in.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.UpStarSuccessDlg]: [dragonId: number, stars: number];
    [Type.DragonGrowPreDlg]: [dragonId: number, stars: number];
    [Type.DragonSkillUpLvDlg]: import('./skillUpLvDlg').SkillUpLvArgs;
    [Type.DragonTrainSelDlg]: [slot: DragonTrain, record: DragonTrainBean];
    [Type.DragonSkillPreDlg]: [places: readonly (ShownDragon | null | undefined)[]];
    [Type.FightDragonDlg]: import('./fightDialogs').FightDragonArgs;
  }
  interface PageArgs {
    [PageUIType.dragons]: DragonMainInfoParam;
  }
}

/**
 * Two dialogs share each of these modules. A module is evaluated once, so the second dialog finds
 * it loaded.
 */
const previews = () => import('./previewDialogs');
const fights = () => import('./fightDialogs');

registerTabPage('DragonEnter', () => import('./dragonEnter').then(m => m.DragonEnter));
// DragonMain makes its own HeadContent and sends its own background picture when displayed, which
// is what these two options go with.
registerPage(PageUIType.dragons, () => import('./dragonMain').then(m => m.DragonMain), {
  background: null,
  hasOwnHead: true,
});
registerDialog(Type.UpStarSuccessDlg, () => import('./upStarSuccessDlg').then(m => m.UpStarSuccessDlg));
registerDialog(Type.DragonSkillUpLvDlg, () => import('./skillUpLvDlg').then(m => m.DragonSkillUpLvDlg));
registerDialog(Type.DragonTrainSelDlg, () => import('./trainSelDlg').then(m => m.DragonTrainSelDlg));
// Has no entry in DialogArgs, since it reads what it shows from the player's own dragons.
registerDialog(Type.DragonAllAttrsDlg, () => previews().then(m => m.DragonAllAttrsDlg));
registerDialog(Type.DragonGrowPreDlg, () => previews().then(m => m.DragonGrowPreDlg));
registerDialog(Type.DragonSkillPreDlg, () => fights().then(m => m.DragonSkillPreDlg));
registerDialog(Type.FightDragonDlg, () => fights().then(m => m.FightDragonDlg));
