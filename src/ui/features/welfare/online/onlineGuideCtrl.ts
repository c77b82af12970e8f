/*
 * Hands the opening of OnlineGuideDlg to announce as an 'offer' instead of opening it directly,
 * and ignores every other dialog type.
 */
import { announce } from '../../../../core/announcements';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { openDialog } from '../../../framework/openDialog';

/** Shows dialogs that lead to an offer. */
export const OnlineGuideCtrl = {
  Inst: {
    addTopInfo(dialogType: number): void {
      if (dialogType !== DialogWindowType.OnlineGuideDlg) return;
      announce('offer', () => openDialog(dialogType, null, { isModal: true }), dialogType);
    },
  },
};
