import { groupBy } from '../../../data/config/table';
import type { MailSimple } from '../../../protocol/mail';

/** The mails of one `gmMailType`. The first stands for them all. */
export type MailKind = readonly MailSimple[];

export const hasUnread = (kind: MailKind): boolean => kind.some(mail => !mail.isRead);

const newest = (kind: MailKind) => kind.reduce((time, mail) => Math.max(time, Number(mail.sendTime)), 0);

/** Mails by kind. Among kinds as among mails the unread come first, then the newest. */
export function kindsOf(mails: readonly MailSimple[]): MailKind[] {
  const sorted = mails.toSorted((a, b) => a.isRead - b.isRead || Number(b.sendTime - a.sendTime));
  return [...groupBy(sorted, mail => mail.gmMailType).values()].sort(
    (a, b) =>
      Number(hasUnread(b)) - Number(hasUnread(a)) ||
      newest(b) - newest(a) ||
      a[0].gmMailType - b[0].gmMailType,
  );
}
