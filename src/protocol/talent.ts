import { TalentAttrBean } from './godRecords';
import { i32, i64, list, msg } from './wire';

export class ResGodTalentFillMsg extends msg(239101, {
  godId: i64,
  slotId: i32,
  exp: i32,
  mid: i32,
  attrs: list(TalentAttrBean),
  crit: i32,
}) {}
export class ResGodTalentBreakMsg extends msg(239102, { godId: i64, slotId: i32, level: i32 }) {}
export class ResGodTalentTransformMsg extends msg(239103, { godId: i64, slotId: i32, modelId: i32 }) {}
export class ResGodTalentSaveMsg extends msg(239104, { godId: i64, slotId: i32, modelId: i32 }) {}
export class ResGodTalentFreeUseMsg extends msg(239105, { godId: i64, slotId: i32, modelId: i32 }) {}
export class ResGodTalentUseBookMsg extends msg(239106, { godId: i64, slotId: i32, modelId: i32 }) {}
export class ResGodTalentResolveMsg extends msg(239107, { godId: i64, slotId: i32 }) {}
export class ResGodTalentResetMsg extends msg(239108, { godId: i64 }) {}
