/*
 * Makes the camp war's page and dialogs known to the screen registry and opens the entry dialog on
 * a server notice. Each screen is given as a function around a dynamic import, so loading this
 * module doesn't load the screens' own code.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import type { CampCity } from '../../../data/nodes/campWar/campRecords';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import type { ResCrossSvsEndPanelInfoMsg } from '../../../protocol/campWar';
import { openDialog } from '../../framework/openDialog';
import { registerDialog, registerPage } from '../../framework/registry';
import { serverPanels } from '../../framework/serverPanels';

/**
 * Merges into the shared DialogArgs interface, so that openDialog can check what these dialogs are
 * given. It exists for the type checker alone.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.CampCityChallengeDlg]: readonly [CampCity];
    /** "1" tells of the camps, "2" of the final battle. */
    [Type.CampEnterDlg]: readonly [{ addParam: string }];
    [Type.CampFinalsResult]: ResCrossSvsEndPanelInfoMsg;
  }
}

const CAMP_WAR = 204;

// The notice is wrapped in an array because the dialog's arguments are a tuple, which CampEnterDlg
// takes apart in fill.
serverPanels.set(CAMP_WAR, notice => openDialog(Type.CampEnterDlg, [notice]));

/**
 * Named loaders for modules that hold more than one screen or are long-lived names; repeated
 * imports of one path give the same module.
 */
const campPage = () => import('./campPage');
const notices = () => import('./notices');
const standings = () => import('./standings');

registerPage(PageUIType.campWar, () => campPage().then(m => m.CampPage), { moneys: [DIAMONDS, -38, -36] });
registerDialog(Type.CampCityChallengeDlg, () =>
  import('./cityChallengeDlg').then(m => m.CampCityChallengeDlg),
);
registerDialog(Type.CampGodReliveDlg, () => import('./godReliveDlg').then(m => m.CampGodReliveDlg));
registerDialog(Type.CampDefenseDlg, () => import('./defenseDlg').then(m => m.CampDefenseDlg));
registerDialog(Type.CampEnergyBuyDlg, () => import('./energyBuyDlg').then(m => m.CampEnergyBuyDlg));
registerDialog(Type.CampRewardDlg, () => import('./rewardDlg').then(m => m.CampRewardDlg));
registerDialog(Type.CampJournalDlg, () => import('./journalDlg').then(m => m.CampJournalDlg));
registerDialog(Type.CampEnterDlg, () => notices().then(m => m.CampEnterDlg));
registerDialog(Type.EventNodeDlg, () => notices().then(m => m.EventNodeDlg));
registerDialog(Type.CampFinalsResult, () => standings().then(m => m.CampFinalsResult));
registerDialog(Type.CampSituationDlg, () => standings().then(m => m.CampSituationDlg));
registerDialog(Type.CampSimpleDlg, () => standings().then(m => m.CampSimpleDlg));
