/*
 * Declares the messages for filling, breaking, transforming and resetting the talents of a god.
 * Every request addresses a slot by godId and slotId, and each answer has the id of its request
 * less 100, as 239201 and 239101 do. Saving and free use are claims; the other requests are
 * payments.
 */
import { GodTalentBean, TalentAttrBean } from './godRecords';
import { claim, i32, i64, list, msg, payment, place } from './wire';

export class ReqGodTalentFillMsg extends payment(239201, { godId: i64, slotId: i32, mid: i32 }) {}
export class ResGodTalentFillMsg extends msg(239101, {
  godId: i64,
  slotId: i32,
  exp: i32,
  mid: i32,
  attrs: list(TalentAttrBean),
  crit: i32,
}) {}
export class ReqGodTalentBreakMsg extends payment(239202, { godId: i64, slotId: i32 }) {}
export class ResGodTalentBreakMsg extends msg(239102, { godId: i64, slotId: i32, level: place }) {}
export class ReqGodTalentTransformMsg extends payment(239203, { godId: i64, slotId: i32 }) {}
/**
 * Has the same shape as the save answer 239104, so the id has to be checked to tell a transformed
 * talent from a saved one.
 */
export class ResGodTalentTransformMsg extends msg(239103, { godId: i64, slotId: i32, modelId: i32 }) {}
export class ReqGodTalentSaveMsg extends claim(239204, { godId: i64, slotId: i32 }) {}
export class ResGodTalentSaveMsg extends msg(239104, { godId: i64, slotId: i32, modelId: i32 }) {}
export class ReqGodTalentFreeUseMsg extends claim(239205, { godId: i64, slotId: i32 }) {}
export class ResGodTalentFreeUseMsg extends msg(239105, { godId: i64, slotId: i32, modelId: i32 }) {}
export class ReqGodTalentUseBookMsg extends payment(239206, { godId: i64, slotId: i32, modelId: i32 }) {}
export class ResGodTalentUseBookMsg extends msg(239106, { godId: i64, slotId: i32, modelId: i32 }) {}
export class ReqGodTalentResolveMsg extends payment(239207, { godId: i64, slotId: i32 }) {}
export class ResGodTalentResolveMsg extends msg(239107, { godId: i64, slotId: i32, talent: GodTalentBean }) {}
export class ReqGodTalentResetMsg extends payment(239208, { godId: i64, slotId: i32 }) {}
/**
 * The request names one slot, but this answer has no slotId and brings a list, so a receiver has
 * to update from the list and not just the slot it asked for.
 */
export class ResGodTalentResetMsg extends msg(239108, { godId: i64, talents: list(GodTalentBean) }) {}
