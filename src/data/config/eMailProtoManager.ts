import { H5Console } from '../../framework/h5Console';
import { num, type Row, table, txt } from './table';

/** Templates of mails, whose texts have places for a mail's parameters. */
export const q_mail = table('q_mail', { q_id: num, q_title: txt, q_content: txt });
export type MailTemplate = Row<typeof q_mail>;

export class EMailProtoManager {
  static readonly Instance = new EMailProtoManager();

  getProto(id: number): MailTemplate | undefined {
    const template = q_mail.get(id);
    if (!template) H5Console.error(`q_mail has no row ${id}`);
    return template;
  }
}
