import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResMailSimpleListMsg } from '../../../protocol/mail';
import type { Offer } from '../../framework/offers';

/** Deletes these mails, and none that came since, if the player says yes to the text of this key. */
export const deletion = (question: string, mailIds: readonly bigint[]): Offer => ({
  told: ResMailSimpleListMsg,
  whyNot: !mailIds.length && lang('mailNothingToDelete'),
  question: lang(question),
  yes: lang('sure'),
  does: () => services.data.MailNode.ReqDeleteMail(mailIds),
});
