import { DialogWindowType } from '../../framework/dialogTypes';
import { PageUIType } from '../../framework/pageUIType';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { lang } from '../../framework/utils/lang';
import { closeDialogByType, closeSome } from '../dialogs';

/** The loading screen among the covers. */
const LOADING = 1;

/** Asks the player how to go on without a connection. Whoever closes the dialog in any other way tries again. */
export function askToReconnect(question: string, answer: (choice: 'again' | 'leave') => void): void {
  const again = () => {
    answer('again');
    closeReconnectQuestion();
  };
  services.openDialog(DialogWindowType.ConfirmDialog, {
    isModal: true,
    sortingTop: true,
    others: {
      title: lang('201'),
      content: lang(question),
      bt_left: { title: lang('465'), callback: () => answer('leave') },
      bt_right: { title: lang('466') },
    },
    callback: again,
    hideHandler: () => answer('again'),
    forceRunHandler: true,
  });
}

export function closeReconnectQuestion(): void {
  closeDialogByType(DialogWindowType.ConfirmDialog);
}

/** The loading screen, which only the one who put it there takes off. */
export function coverScreen(on: boolean): void {
  services.modalWait(on, on ? lang('ReLink_2') : null, { channel: LOADING });
}

/** Closes what the player has open, but for this question. */
export function closeScreens(): void {
  closeSome([DialogWindowType.ConfirmDialog]);
  services.sendUIMsg(UIMsgType.closePage);
  services.sendUIMsg(UIMsgType.closePage, PageUIType.main);
  services.sendUIMsg(UIMsgType.closePage, PageUIType.mainCity);
}
