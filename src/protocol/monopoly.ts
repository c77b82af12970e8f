/*
 * Declares the messages for throwing dice, choosing a face and reading past records within an
 * activity; all five messages carry the activityId that ties them to it.
 */
import { ValueItemInfo } from './itemRecords';
import { amount, chosen, i32, i64, list, msg, payment, rec } from './wire';

export class MonopolyDiceInfo extends rec({
  randStep1: i32,
  randStep2: i32,
  startPosId: i32,
  endPosId: i32,
  items: list(ValueItemInfo),
}) {}
/**
 * A single request carries a count, and the reply, 421101, holds a list of steps, so a reader has
 * to loop over stepInfos rather than expect one entry.
 */
export class ReqMonopolyThrowDiceMsg extends payment(421201, { activityId: i64, count: amount }) {}
export class ResMonopolyThrowDiceMsg extends msg(421101, {
  activityId: i64,
  stepInfos: list(MonopolyDiceInfo),
}) {}
export class MonopolyDiceRecordInfo extends rec({ eventId: i32, items: list(ValueItemInfo) }) {}
export class ReqMonopolyGetRecordInfosMsg extends msg(421204, { activityId: i64 }) {}
export class ResMonopolyGetRecordInfosMsg extends msg(421104, {
  activityId: i64,
  recordInfos: list(MonopolyDiceRecordInfo),
}) {}
export class ReqMonopolyChooseDiceMsg extends payment(421202, { activityId: i64, face: chosen(i32) }) {}
