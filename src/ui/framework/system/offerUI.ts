import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { skins } from '../../../platform/kit/skins';
import { getDialogWindowVO } from '../descriptors';
import { DialogWindowType } from '../dialogTypes';
import { openDialog } from '../openDialog';
import { PageUIType } from '../pageUIType';
import { pages, registerPage } from '../registry';
import { theme } from '../theme';
import { RiseTextTip } from '../tips/riseTextTip';
import { useFontFile } from '../utils/appLook';
import { link_Click } from '../utils/links';
import { ModalWait } from '../utils/uiNav';
import { uiState } from '../utils/uiState';
import { registerKitExtensions } from '../widgets/kitExtensions';
import { UISystem } from './uiSystem';

/** Fills the slots through which the layers below ask for pages and dialogs. */
export function offerUI(): void {
  skins.define(theme);
  registerKitExtensions();
  useFontFile();
  if (!pages.has(PageUIType.frame))
    registerPage(PageUIType.frame, () => import('../pages/pageCmd').then(m => m.PageCmd));
  const uiSystem = new UISystem();
  services.uiSystem = uiSystem;
  services.sendUIMsg = (code, first, second) => uiSystem.notifyView(code, first, second);
  services.uiState = uiState;
  // The tutorial comes with the game.
  services.isGuiding = () => false;
  services.modalWait = ModalWait;
  services.floatTip = text => RiseTextTip.Instance.performDisplay(text);
  services.openLink = (link, shown) => link_Click(link, shown);
  services.alert = (text, { onOk, title, okTitle, ...how } = {}) => {
    const args = { msg: text, title, okTitle, buttonType: 1, showClose: true, ...how };
    const call = (code: number) => {
      if (code === 2) onOk?.();
    };
    openDialog(DialogWindowType.AlertOKDialog, { ...args, call }, { isModal: true, ...how });
  };
  services.openDialog = (type, settings) =>
    services.sendUIMsg(UIMsgType.openDialog, Object.assign(getDialogWindowVO(type), settings));
}
