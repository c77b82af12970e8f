import { AwaitedNode } from '../awaitedNode';

/** The player's mail. */
export class MailDataNode extends AwaitedNode {
  /** Mails that wait for the player. */
  readonly MailNum: number = 0;
  /** The kind of mails that is open, 0 for none. */
  m_type = 0;
}
