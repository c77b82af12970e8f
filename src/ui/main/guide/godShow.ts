import { DialogWindowType } from '../../../framework/dialogTypes';
import { openDialog } from '../../framework/openDialog';

/** Shows a hero on the whole screen. 1 to 5 tell which one. */
export function openGuideGodShowDlg(showType: number): void {
  openDialog(DialogWindowType.GuideGodShowDlg, [showType], { isModal: true });
}
