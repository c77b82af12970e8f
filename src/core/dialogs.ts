import type { DialogType } from '../framework/dialogTypes';
import { DialogWindowType } from '../framework/dialogTypes';
import { services } from '../framework/services';
import { UIMsgType } from '../framework/uiMsgType';

export function closeDialogByType(type: DialogType): void {
  services.sendUIMsg(UIMsgType.closeDialog, type);
}

/** Closes every dialog, and the page. */
export function closeAll(): void {
  services.sendUIMsg(UIMsgType.closeAll);
}

export function closeSome(typesToKeep: readonly DialogType[]): void {
  services.sendUIMsg(UIMsgType.closeDialogs, typesToKeep);
}

export function openRealNameDialog(): void {
  services.openDialog(DialogWindowType.RealNameAuthDlg, { isModal: true });
}

export function closeRealNameDialog(): void {
  closeDialogByType(DialogWindowType.RealNameAuthDlg);
}
