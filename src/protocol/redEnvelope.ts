import { i32, i64, list, msg, rec, str } from './wire';

export class RedEnvelopeSimpleInfo extends rec({ redEnvelopeId: i64, senderName: str, status: i32 }) {}
export class ResAvailableRedEnvelopeMsg extends msg(179103, { RedEnvelopes: list(RedEnvelopeSimpleInfo) }) {}
export class DetailRow extends rec({ name: str, diamond: i32, time: i32 }) {}
export class RedEnvelopeDetailInfo extends rec({
  redEnvelopeId: i64,
  senderName: str,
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
