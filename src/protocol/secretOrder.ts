/*
 * Declares the messages of a reward order split into pages: a panel is read by type and page, and
 * rewards are claimed singly or together. Both claim replies return full reward records, which can
 * replace the old ones by modelId.
 */
import { claim, i32, i64, list, msg, place, rec } from './wire';

/**
 * Keeps two separate marks, obtain and extarObtain, so one being set says nothing about the other.
 */
export class SecretRewardBean extends rec({ modelId: i32, obtain: i32, extarObtain: i32 }) {}
export class ReqSecretPanelMsg extends msg(207201, { type: i32, page: place }) {}
/** `remainTime` is how long the order still runs, in milliseconds. */
export class ResSecretPanelMsg extends msg(207101, {
  type: i32,
  score: i32,
  remainTime: i64,
  rewards: list(SecretRewardBean),
  open: i32,
  page: place,
  configVersion: i32,
}) {}
export class ReqSecretOneKeyRewardMsg extends claim(207203, { type: i32, page: place }) {}
export class ResSecretOneKeyRewardMsg extends msg(207103, {
  type: i32,
  page: place,
  rewards: list(SecretRewardBean),
}) {}
export class ReqSecretRewardMsg extends claim(207202, {
  type: i32,
  page: place,
  modelId: i32,
  rewardType: i32,
}) {}
/**
 * type comes back but page does not, so the receiver has to find the reward by modelId or remember
 * the page it asked for.
 */
export class ResSecretRewardMsg extends msg(207102, { type: i32, reward: SecretRewardBean }) {}
export class ResSecretLockUpdateMsg extends msg(207104, { type: i32, page: place }) {}
