/*
 * Registers the mail tab page and the single mail's dialog. Each module is imported only when its
 * loader runs, and the dialog's argument is typed as `MailDetail`.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import type { MailDetail } from '../../../protocol/mail';
import { registerDialog, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** `others` is the mail's summary. */
    [Type.EmailItemDialog]: MailDetail;
  }
}

registerTabPage('SociEmail', () => import('./sociEmail').then(m => m.SociEmail));
registerDialog(Type.EmailItemDialog, () => import('./emailItemDialog').then(m => m.EmailItemDialog));
