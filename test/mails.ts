import {
  ReqMailDetailMsg,
  ReqMailListMsg,
  ResMailDetailMsg,
  ResMailSimpleListMsg,
} from '../src/protocol/mail';
import { only, type Visitor } from './visitor';

/** What a visitor has in his mailbox. If the question itself brings something, the list comes once more, with it. */
export const mailsOf = (visitor: Visitor) =>
  only(visitor.ask(new ReqMailListMsg()), ResMailSimpleListMsg).at(-1)!.simples;

/** The things in one of them, as "item,count;item,count". */
export function parcelOf(visitor: Visitor, { mailId }: { mailId: bigint }): string {
  const [{ detail }] = only(visitor.ask(new ReqMailDetailMsg({ mailId })), ResMailDetailMsg);
  return detail.items.map(({ itemModelId, num }) => `${itemModelId},${num}`).join(';');
}
