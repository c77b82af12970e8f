import { askServer } from '../../../core/orders';
import { ifStillHere } from '../../../core/whereabouts';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import {
  type MailSimple,
  ReqMailDeleteMsg,
  ReqMailDetailMsg,
  ReqMailItemsMsg,
  ReqMailListMsg,
  ReqMailReadAllMsg,
  ResMailDeleteStatusMsg,
  ResMailDetailMsg,
  ResMailItemStatusMsg,
  ResMailSimpleListMsg,
} from '../../../protocol/mail';
import { DataNode } from '../dataNode';

/** What a mail's `isAttachment` says. */
export const Attachment = { none: 0, waiting: 1, claimed: 2 } as const;

const READ = 1;

const isWaiting = (mail: MailSimple) => mail.isAttachment === Attachment.waiting;

/** The player's mail. */
export class MailDataNode extends DataNode {
  /** The kind of mails that is open; nothing while the kinds are listed. 0 is a kind. */
  m_type: number | undefined;
  private mails: MailSimple[] = [];

  init(): void {
    this.on(ResMailSimpleListMsg, ({ simples }) => {
      this.mails = simples;
    });
    this.on(ResMailDetailMsg, ({ detail }) => {
      const mail = this.find(detail.mailId);
      if (mail) mail.isRead = READ;
    });
    this.on(ResMailItemStatusMsg, ({ mailIds }) => {
      for (const mail of this.mails.filter(({ mailId }) => mailIds.includes(mailId))) {
        mail.isAttachment = Attachment.claimed;
        mail.isRead = READ;
      }
    });
    this.on(ResMailDeleteStatusMsg, ({ mailIds }) => {
      this.mails = this.mails.filter(({ mailId }) => !mailIds.includes(mailId));
    });
  }

  override getData(): MailSimple[] {
    return this.mails;
  }

  find(mailId: bigint): MailSimple | undefined {
    return this.mails.find(mail => mail.mailId === mailId);
  }

  /** Mails that wait for the player: to be read, or with something to claim. */
  get MailNum(): number {
    return this.mails.filter(mail => !mail.isRead || isWaiting(mail)).length;
  }

  /** Of the mails in view, those that are read and hold nothing more. */
  get canDeleteMails(): bigint[] {
    return this.idsInView(mail => !!mail.isRead && !isWaiting(mail));
  }

  /** Of the mails in view, those with something to claim. */
  get MailIdsHasItem(): bigint[] {
    return this.idsInView(isWaiting);
  }

  dispatch(): void {
    this.notify();
  }

  /** Opens a mail, unless `owner` has left before its text comes, or the player has tapped another. */
  ReqGetMail(mailId: bigint, owner: object): void {
    const open = ifStillHere(({ detail }: ResMailDetailMsg) => {
      const mail = this.find(detail.mailId);
      if (mail) services.openDialog(DialogWindowType.EmailItemDialog, { args: detail, others: mail });
    });
    const isIt = ({ detail }: ResMailDetailMsg) => detail.mailId === mailId;
    askServer(owner, new ReqMailDetailMsg({ mailId }), ResMailDetailMsg, open, isIt);
  }

  ReqGetMailItems(mailIds: readonly bigint[]): void {
    this.send(new ReqMailItemsMsg({ mailIds: [...mailIds] }));
  }

  ReqDeleteMail(mailIds: readonly bigint[]): void {
    this.send(new ReqMailDeleteMsg({ mailIds: [...mailIds] }));
  }

  ReqReadAllMail(): void {
    this.send(new ReqMailReadAllMsg());
    this.send(new ReqMailListMsg());
  }

  private idsInView(test: (mail: MailSimple) => boolean): bigint[] {
    return this.mails
      .filter(mail => (this.m_type === undefined || mail.gmMailType === this.m_type) && test(mail))
      .map(mail => mail.mailId);
  }
}
