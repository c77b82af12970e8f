/*
 * Registers the voyage page and its dialogs, each with a loader that imports its module on demand.
 * This module has to be imported once for that effect before the screens can be opened through the
 * registry. The declaration adds the argument types of these dialogs to the framework's
 * DialogArgs.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import type { SailFightTeamParam } from '../../../data/nodes/voyage/sailFights';
import type { SailEvent } from '../../../data/nodes/voyage/sailRecords';
import type { ShipPart } from '../../../data/nodes/voyage/shipPart';
import type { ModeData } from '../../../data/replays/resultData';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * This merging exists for the type checker alone and leaves nothing at run time. Dialogs without
 * an argument, such as BoatInfoDlg, have no entry.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.PartInfoDlg]: ShipPart;
    [Type.RobDetailDlg]: SailEvent;
    [Type.BossDlg]: SailEvent;
    /** A box on the sea, or the id of one that is no event. */
    [Type.BoxDlg]: SailEvent | number;
    [Type.SailFightTeamDlg]: SailFightTeamParam;
    /** A `SailFightContext` with its record. */
    [Type.SailHurtRecordDlg]: ModeData;
  }
}

// The dynamic import runs when the loader is called, and further calls get the module already
// loaded.
registerPage(PageUIType.voyage, () => import('./onePieceMain').then(m => m.OnePieceMain), {
  isStill: true,
  moneys: [DIAMONDS, -39, -40],
});
registerDialog(Type.BoatInfoDlg, () => import('./boatInfoDlg').then(m => m.BoatInfoDlg));
registerDialog(Type.PartInfoDlg, () => import('./partInfoDlg').then(m => m.PartInfoDlg));
// The key and the class differ in name here, as they do for the record and reward dialogs below.
registerDialog(Type.RobDetailDlg, () => import('./robDlg').then(m => m.RobDlg));
registerDialog(Type.SailFightTeamDlg, () => import('./sailFightTeamDlg').then(m => m.SailFightTeamDlg));
registerDialog(Type.BoatRecordDlg, () => import('./recordDlg').then(m => m.RecordDlg));
registerDialog(Type.SailHurtRecordDlg, () => import('./sailHurtRecordDlg').then(m => m.SailHurtRecordDlg));
registerDialog(Type.BoatRewardDlg, () => import('./rewardDlg').then(m => m.RewardDlg));
registerDialog(Type.BossDlg, () => import('./bossDlg').then(m => m.BossDlg));
registerDialog(Type.BoxDlg, () => import('./boxDlg').then(m => m.BoxDlg));
registerDialog(Type.TreasureDlg, () => import('./treasureDlg').then(m => m.TreasureDlg));
