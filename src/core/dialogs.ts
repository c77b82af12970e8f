import type { DialogType } from '../framework/dialogTypes';
import { DialogWindowType } from '../framework/dialogTypes';
import { services } from '../framework/services';
import { UIMsgType } from '../framework/uiMsgType';
import { GameUtils } from '../framework/utils/gameUtils';

export function closeDialogByType(type: DialogType): void {
  services.sendUIMsg(UIMsgType.closeDialog, type);
}

/** What closes the dialog of a type that is open now, once a reply comes. One opened since about something else stays. */
export function closerOf(type: DialogType): () => void {
  const opening = GameUtils.dialogWindow?.openingOf(type);
  return () => {
    if (opening && GameUtils.dialogWindow?.openingOf(type)?.isLike(opening)) closeDialogByType(type);
  };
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
