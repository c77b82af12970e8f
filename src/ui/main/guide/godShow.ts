import { DialogWindowType } from '../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';
import type { GuideGodShowDlg } from './guideGodShowDlg';

/** Shows a hero on the whole screen. 1 to 5 tell which one. */
export function openGuideGodShowDlg(showType: number): void {
  openDialog<GuideGodShowDlg>(DialogWindowType.GuideGodShowDlg, [showType], { isModal: true });
}
