import { services } from '../framework/services';
import { UIMsgType } from '../framework/uiMsgType';

/** The dialog that asks a question with two answers. */
export const CONFIRMATION = 79;
const REAL_NAME = 28;

export function closeDialogByType(type: number): void {
  services.sendUIMsg(UIMsgType.closeDialog, type);
}

/** Closes every dialog, and the page. */
export function closeAll(): void {
  services.sendUIMsg(UIMsgType.closeAll);
}

export function closeSome(typesToKeep: readonly number[]): void {
  services.sendUIMsg(UIMsgType.closeDialogs, typesToKeep);
}

export function openRealNameDialog(): void {
  services.openDialog(REAL_NAME, { isModal: true });
}

export function closeRealNameDialog(): void {
  closeDialogByType(REAL_NAME);
}
