import { ItemInfo } from './itemRecords';
import { i32, i64, list, msg, rec } from './wire';

// Equipment

export class ReqGodEquipToJobMsg extends msg(190210, {
  itemModelId: i32,
  num: i32,
  targetModelId: i32,
  buffItemId: i32,
  buffItemNum: i32,
}) {}
export class ConsumeItem extends rec({ itemModelId: i32, num: i32 }) {}
export class ReqGodEquipUpgradeMsg extends msg(190207, {
  godId: i64,
  itemModelId: i32,
  consumeItems: list(ConsumeItem),
}) {}
export class ResGodEquipCompoundMsg extends msg(190105, {
  itemModelId: i32,
  num: i32,
  equips: list(ItemInfo),
}) {}
export class ResGodEquipJobCompoundMsg extends msg(190111, {
  itemModelId: i32,
  num: i32,
  equips: list(ItemInfo),
}) {}
export class ResGodEquipOnekeyCompoundMsg extends msg(190106, { slot: i32, equips: list(ItemInfo) }) {}
export class ResGodEquipOnekeyInlayMsg extends msg(190102, { godId: i64, itemModelId: list(i32) }) {}
export class ResGodEquipToJobMsg extends msg(190110, {
  itemModelId: i32,
  num: i32,
  equips: list(ItemInfo),
}) {}
export class ResGodEquipUpgradeMsg extends msg(190107, {
  godId: i64,
  itemModelId: i32,
  equips: list(ItemInfo),
}) {}
export class ResGodEquipInlayMsg extends msg(190101, {}) {}
export class ResGodEquipDemountMsg extends msg(190103, {}) {}
export class ResGodEquipOnkeyDemountMsg extends msg(190104, {}) {}
export class ResGodEquipInfoMsg extends msg(190108, {}) {}

// Equipment soul

export class EquipSoulInfo extends rec({}) {}
export class ResEquipSoulInfoMsg extends msg(131100, { soulInfos: list(EquipSoulInfo) }) {}
export class ResSoulMsg extends msg(131101, { soulInfos: list(EquipSoulInfo) }) {}

// Magic and secret weapons, slots

export class ResGodMagicActivateMsg extends msg(193101, {}) {}
export class ResGodMagicUpgradeMsg extends msg(193102, {}) {}
export class ResGodMagicTransformMsg extends msg(193103, {}) {}
export class ResGodMagicSaveMsg extends msg(193104, {}) {}
export class ResGodMagicResetMsg extends msg(193105, {}) {}
export class ResGodSecretActivateMsg extends msg(193106, {}) {}
export class ResGodSecretUpgradeMsg extends msg(193107, { godId: i64 }) {}
export class ResGodSecretResetMsg extends msg(193108, { godId: i64 }) {}
export class ResGodSlotUpgradeMsg extends msg(193109, {}) {}
export class ResGodSlotResetMsg extends msg(193110, {}) {}
