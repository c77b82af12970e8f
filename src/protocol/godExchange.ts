/*
 * Handles the exchange of a god: a payment request names the god, the result gives a godId with a
 * modelId, and a claim confirms or cancels by godId.
 */
import { GodInfo, GodPictorialInfo } from './godRecords';
import { claim, i32, i64, list, msg, payment } from './wire';

export class ResExchangeNewGodDetailInfoMsg extends msg(213102, {
  detail: list(GodInfo),
  pictorial: list(GodPictorialInfo),
}) {}
export class ReqGodConfirmExchangeMsg extends claim(213201, { godId: i64 }) {}
export class ReqCancelExchangeMsg extends claim(213203, { godId: i64 }) {}
export class ReqGodExchangeMsg extends payment(213204, { godId: i64 }) {}
export class ResLastExchangeResultMsg extends msg(213104, { godId: i64, modelId: i32 }) {}
