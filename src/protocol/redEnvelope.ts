/*
 * Declares a short record of a red envelope, the message that lists such records, and a longer
 * record with its rows in detail.
 */
import { i32, i64, list, msg, rec, str, words } from './wire';

export class RedEnvelopeSimpleInfo extends rec({ redEnvelopeId: i64, senderName: words, status: i32 }) {}
/**
 * RedEnvelopes starts with a capital, as Type does in the detailed record; property names are
 * case-sensitive, so redEnvelopes would read undefined.
 */
export class ResAvailableRedEnvelopeMsg extends msg(179103, { RedEnvelopes: list(RedEnvelopeSimpleInfo) }) {}
export class DetailRow extends rec({ name: words, diamond: i32, time: i32 }) {}
export class RedEnvelopeDetailInfo extends rec({
  redEnvelopeId: i64,
  senderName: words,
  Type: i32,
  message: str,
  status: i32,
  avatar: i32,
  avatarFrame: i32,
  diamond: i32,
  totalCount: i32,
  remainCount: i32,
  detail: list(DetailRow),
}) {}
