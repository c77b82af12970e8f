import { GodArmBean, GodInfo, GodPictorialInfo } from './godRecords';
import { SimpleItem } from './itemRecords';
import { i8, i32, i64, list, msg, rec } from './wire';

// Arms

export class GodArmGroup extends rec({ modelId: list(i32), compoundModelId: i32 }) {}
export class ReqGodArmCompoundMsg extends msg(227203, { modelIds: list(i32), compoundModelId: i32 }) {}
export class ResGodArmCompoundMsg extends msg(227103, { modelId: i32, items: list(SimpleItem) }) {}
export class ResGodArmOneKeyCompMsg extends msg(227104, {
  modelIds: list(i32),
  items: list(SimpleItem),
  status: list(i32),
}) {}
export class ResGodArmOnekeyInlayMsg extends msg(227108, { godId: i64, godArms: list(GodArmBean) }) {}
export class ResGodArmBaptizeMsg extends msg(227101, { targetId: i64 }) {}
export class ResGodArmEnchantmentMsg extends msg(227102, { targetId: i64 }) {}
export class ResGodArmEnchantmentSaveMsg extends msg(227105, { targetId: i64 }) {}
export class ResGodArmInlayMsg extends msg(227106, {}) {}
export class ResGodArmUnloadMsg extends msg(227107, {}) {}
export class ResGodArmOnekeyUnloadMsg extends msg(227109, {}) {}
export class ResGodArmSaveMsg extends msg(227110, {}) {}

// Runes and transfer

export class ReqGodHighTransferMsg extends msg(226204, { godId: i64, costGodIds: list(i64) }) {}
export class ReqGodTransferMsg extends msg(226202, { godId: i64, costGodIds: list(i64) }) {}
export class RuneSelect extends rec({ star: i8, modelId: i32 }) {}
export class ReqSelectRuneMsg extends msg(226201, { godId: i64, runes: list(RuneSelect) }) {}
export class ResGodBackMsg extends msg(226103, { state: i32, godId: i64, items: list(SimpleItem) }) {}
export class ResGodTransferMsg extends msg(226102, {
  state: i32,
  godId: i64,
  costGodIds: list(i64),
  detail: list(GodInfo),
  pictorial: list(GodPictorialInfo),
  items: list(SimpleItem),
}) {}
export class ResSelectRuneMsg extends msg(226101, { godId: i64, runes: list(RuneSelect) }) {}
