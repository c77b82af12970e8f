/*
 * Connects the `services` slots to one `UISystem`, made anew on each call, and to the shared UI
 * state, so that code which imports only `services` reaches them.
 */
import { services } from '../../framework/services';
import { skins } from '../../platform/kit/skins';
import { getDialogWindowVO } from './descriptors';
import { link_Click } from './links';
import { theme } from './theme';
import { ModalWait } from './uiNav';
import { uiState } from './uiState';
import { UISystem } from './uiSystem';

/** Fills the slots through which the layers below ask for pages and dialogs. */
export function offerUI(): void {
  skins.define(theme);
  const uiSystem = new UISystem();
  services.uiSystem = uiSystem;
  services.sendUIMsg = (code, first, second) => uiSystem.notifyView(code, first, second);
  services.uiState = uiState;
  services.modalWait = ModalWait;
  services.openLink = (link, shown) => link_Click(link, shown);
  // Looks up `sendUIMsg` at call time, so a function put into that slot later gets the dialogs
  // too; `settings` win over equally named fields of the descriptor.
  services.openDialog = (type, settings) =>
    services.sendUIMsg(5, Object.assign(getDialogWindowVO(type), settings));
}
