/*
 * Declares a pet record and the message that lists pets beside one followModelId, which is an i32
 * like modelId and not an i64 petId.
 */
import { i32, i64, list, msg, rec } from './wire';

export class PetInfo extends rec({
  petId: i64,
  modelId: i32,
  skillModelId: i32,
  receiveTime: i64,
  receiveCount: i32,
}) {}
export class ResPetInfoMsg extends msg(194101, { petInfos: list(PetInfo), followModelId: i32 }) {}
