/*
 * Declares the mail messages, in which a light list is loaded first and a single mail is fetched
 * in full by mailId. Claiming and deleting work on lists of ids, and their answers return ids
 * only.
 */
import { claim, i32, i64, list, msg, rec, str, words } from './wire';

export class MailSimple extends rec({
  mailId: i64,
  sendTime: i64,
  isRead: i32,
  isAttachment: i32,
  tempId: i32,
  params: list(str),
  mailType: i32,
  title: str,
  content: str,
  gmMailType: i32,
}) {}
export class AttachmentItem extends rec({ itemModelId: i32, num: i64 }) {}
/**
 * The attachments themselves appear only here. In turn isRead and isAttachment exist only in
 * MailSimple, so keep that record after loading the detail.
 */
export class MailDetail extends rec({
  mailId: i64,
  senderId: i64,
  senderName: words,
  sendTime: i64,
  endTime: i64,
  tempId: i32,
  params: list(str),
  items: list(AttachmentItem),
  mailType: i32,
  title: str,
  content: str,
  gmMailType: i32,
}) {}
export class ReqMailListMsg extends msg(112201, {}) {}
export class ResMailSimpleListMsg extends msg(112102, { simples: list(MailSimple) }) {}
export class ReqMailDetailMsg extends msg(112203, { mailId: i64 }) {}
export class ResMailDetailMsg extends msg(112103, { detail: MailDetail }) {}
/** Claims the attachments of these mails. */
export class ReqMailItemsMsg extends claim(112204, { mailIds: list(i64) }) {}
/**
 * Mark as claimed the mails listed here, not those that were requested, as the two lists need not
 * agree.
 */
export class ResMailItemStatusMsg extends msg(112104, { mailIds: list(i64) }) {}
export class ReqMailDeleteMsg extends claim(112205, { mailIds: list(i64) }) {}
export class ResMailDeleteStatusMsg extends msg(112105, { mailIds: list(i64) }) {}
export class ReqMailReadAllMsg extends msg(112206, {}) {}
