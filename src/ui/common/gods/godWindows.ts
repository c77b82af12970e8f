/*
 * Implements the `GodWindows` interface of the data layer with the dialogs and tips of the UI.
 * Some entries are the opening functions themselves; the others turn the caller's arguments into
 * the form that a dialog expects. Data code can thus open windows through the interface alone,
 * without importing the UI.
 */
import { closeDialogByType } from '../../../core/dialogs';
import { tellWithResult } from '../../../core/whereabouts';
import type { GodWindows } from '../../../data/gods/godWindows';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { sum } from '../../../framework/mathUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { openDialog } from '../../framework/openDialog';
import { AttackTip } from '../../framework/tips/attackTip';
import { openGodDetailDlg } from '../../framework/utils/heroDialogs';
import { openPotenLvUpDlg, openPotenSkillActDlg } from '../../framework/utils/uiOpeners';
import { compGetRewardsDlg, openGetGodSkinDlg } from './godDialogs';

export const godWindows: GodWindows = {
  openGodDetailDlg,
  openGetGodSkinDlg,
  openPotenLvUpDlg,
  openPotenSkillActDlg,
  closePotenSwitchDlg: () => closeDialogByType(Type.PotenSwitchDlg),
  openSkillInfoPanel: (skill, others) => openDialog(Type.SkillInfoPanel, skill, { others }),
  // A missing `skey` is passed on as null, so the dialog needs to tell only one kind of absence.
  openAssisGodsDlg: (key, skey) => openDialog(Type.AssisGodWnd, key, { others: skey ?? null, isModal: true }),
  showPowerGain: tellWithResult(gains => AttackTip.Instance.performDisplay(sum(gains))),
  showAutoDecomposed: items =>
    compGetRewardsDlg(items, undefined, warpColorStr(GlobalConst.ORANGE, lang('103030'))),
  showSimulatedDraw: ({ type, count, rollItems }, lastcount, onClose) =>
    openDialog(Type.DrawResultDlg, rollItems, {
      bgType: 3,
      bgAlpha: 0.95,
      scaleTween: false,
      hasD3effect: true,
      others: { type, count, simulate: true, lastcount },
      // The wrapper keeps whatever the dialog passes to its hide handler away from `onClose`.
      hideHandler: () => onClose(),
    }),
};
