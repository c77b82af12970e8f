import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { CONFIRMED } from '../../common/askFirst';
import { alert } from '../../framework/alerts';

/** Pages of a button's `m_color`. */
export const Color = { gold: 0, blue: 1, grey: 2 } as const;

/** Deletes these mails, and none that came since, if the player says yes to the text of this key. */
export function askToDelete(question: string, mailIds: readonly bigint[]): void {
  const answered = (code: number) => {
    if (code === CONFIRMED) services.data.MailNode.ReqDeleteMail(mailIds);
  };
  alert(lang(question), answered, { okTitle: lang('sure'), cancelTitle: lang('cancel') });
}
