import { services } from '../framework/services';
import { UIMsgType } from '../framework/uiMsgType';

/** The dialog that asks a question with two answers. */
export const CONFIRMATION = 79;
const REAL_NAME = 28;

export function openRealNameDialog(): void {
  services.openDialog(REAL_NAME, { isModal: true });
}

export function closeRealNameDialog(): void {
  services.sendUIMsg(UIMsgType.closeDialog, REAL_NAME);
}
