/*
 * Covers composing and wearing equipment, equipment souls, and the magic weapons, secret weapons
 * and slots of a god. Requests that compose, upgrade, transform or reset are built with payment;
 * those that put on, take off, activate or save are built with claim. An answer's code is its
 * request's minus 100, as with 190205 and 190105. Weapon and slot answers return the bean itself,
 * so the client can replace its copy and need not work out the change.
 */
import { GodSlotBean, MagicweaponBean, SecretweaponBean } from './godRecords';
import { ItemInfo, SimpleItem } from './itemRecords';
import { amount, chosen, claim, i32, i64, list, msg, payment, place, rec, steps } from './wire';

// Equipment

export class ReqGodEquipToJobMsg extends payment(190210, {
  itemModelId: i32,
  num: amount,
  targetModelId: i32,
  buffItemId: i32,
  buffItemNum: amount,
}) {}
/**
 * Repeats the item and the number but not targetModelId or the buff item. A client that wants to
 * show those has to keep its request.
 */
export class ResGodEquipToJobMsg extends msg(190110, {
  itemModelId: i32,
  num: i32,
  equips: list(ItemInfo),
}) {}
/**
 * Has to stand above ReqGodEquipUpgradeMsg: the field table there is evaluated when that class is
 * defined, and using a class before its own definition throws.
 */
export class ConsumeItem extends rec({ itemModelId: i32, num: i32 }) {}
export class ReqGodEquipUpgradeMsg extends payment(190207, {
  godId: i64,
  itemModelId: i32,
  consumeItems: chosen(list(ConsumeItem)),
}) {}
export class ResGodEquipUpgradeMsg extends msg(190107, {
  godId: i64,
  itemModelId: i32,
  equips: list(ItemInfo),
}) {}
export class ReqGodEquipCompoundMsg extends payment(190205, { itemModelId: i32, num: amount }) {}
export class ResGodEquipCompoundMsg extends msg(190105, {
  itemModelId: i32,
  num: i32,
  equips: list(ItemInfo),
}) {}
/**
 * Unlike ReqGodEquipToJobMsg this has no targetModelId. The buff item and its number are sent side
 * by side in both.
 */
export class ReqGodEquipJobCompoundMsg extends payment(190211, {
  itemModelId: i32,
  num: amount,
  buffItemId: i32,
  buffItemNum: amount,
}) {}
export class ResGodEquipJobCompoundMsg extends msg(190111, {
  itemModelId: i32,
  num: i32,
  equips: list(ItemInfo),
}) {}
export class ReqGodEquipOnekeyCompoundMsg extends payment(190206, { slot: place }) {}
export class ResGodEquipOnekeyCompoundMsg extends msg(190106, { slot: i32, equips: list(ItemInfo) }) {}
export class ReqGodEquipOnekeyInlayMsg extends claim(190202, { godId: i64 }) {}
/**
 * itemModelId is a list here, though the answer to a single inlay uses the same name for one
 * number.
 */
export class ResGodEquipOnekeyInlayMsg extends msg(190102, { godId: i64, itemModelId: list(i32) }) {}
export class ReqGodEquipInlayMsg extends claim(190201, { godId: i64, itemModelId: i32, part: place }) {}
export class ResGodEquipInlayMsg extends msg(190101, { godId: i64, itemModelId: i32 }) {}
export class ReqGodEquipDemountMsg extends claim(190203, { godId: i64, part: place }) {}
/**
 * Gives the item and not the part, so the client has to find the freed part through the item or
 * its own request.
 */
export class ResGodEquipDemountMsg extends msg(190103, { godId: i64, itemModelId: i32 }) {}
export class ReqGodEquipOnkeyDemountMsg extends claim(190204, { godId: i64 }) {}
export class ResGodEquipOnkeyDemountMsg extends msg(190104, { godId: i64 }) {}
export class ReqGodEquipInfoMsg extends msg(190208, {}) {}
export class GodEquipComposeCount extends rec({ itemModelId: i32, count: i32 }) {}
export class ResGodEquipInfoMsg extends msg(190108, { composeCounts: list(GodEquipComposeCount) }) {}

// Equipment soul

export class EquipSoulInfo extends rec({ modelId: i32, level: place }) {}
export class ResEquipSoulInfoMsg extends msg(131100, { soulInfos: list(EquipSoulInfo) }) {}
export class ResSoulMsg extends msg(131101, { soulInfos: list(EquipSoulInfo) }) {}

// Magic and secret weapons, slots

export class ReqGodMagicActivateMsg extends claim(193201, { godId: i64 }) {}
export class ResGodMagicActivateMsg extends msg(193101, { godId: i64, magicweapon: MagicweaponBean }) {}
export class ReqGodMagicUpgradeMsg extends payment(193202, { godId: i64, lock: chosen(i32) }) {}
export class ResGodMagicUpgradeMsg extends msg(193102, { godId: i64, magicweapon: MagicweaponBean }) {}
export class ReqGodMagicTransformMsg extends payment(193203, { godId: i64 }) {}
/**
 * The bean has separate fields for an unsaved affix and its attributes, so one answer can hold a
 * new result beside the one in force until ReqGodMagicSaveMsg settles it.
 */
export class ResGodMagicTransformMsg extends msg(193103, { godId: i64, magicweapon: MagicweaponBean }) {}
export class ReqGodMagicSaveMsg extends claim(193204, { godId: i64 }) {}
export class ResGodMagicSaveMsg extends msg(193104, { godId: i64, magicweapon: MagicweaponBean }) {}
export class ReqGodMagicResetMsg extends payment(193205, { godId: i64 }) {}
export class ResGodMagicResetMsg extends msg(193105, {
  godId: i64,
  magicweapon: MagicweaponBean,
  items: list(SimpleItem),
}) {}
export class ReqGodSecretActivateMsg extends claim(193206, { godId: i64 }) {}
/**
 * This weapon has no saving stage, and its bean has no unsaved fields: it holds just lvId and
 * skillLv.
 */
export class ResGodSecretActivateMsg extends msg(193106, { godId: i64, secretweapon: SecretweaponBean }) {}
export class ReqGodSecretUpgradeMsg extends payment(193207, { godId: i64 }) {}
export class ResGodSecretUpgradeMsg extends msg(193107, { godId: i64, secretweapon: SecretweaponBean }) {}
export class ReqGodSecretResetMsg extends payment(193208, { godId: i64 }) {}
export class ResGodSecretResetMsg extends msg(193108, {
  godId: i64,
  secretweapon: SecretweaponBean,
  items: list(SimpleItem),
}) {}
/** `level` says by how many. */
export class ReqGodSlotUpgradeMsg extends payment(193209, { godId: i64, slotId: i32, level: steps }) {}
/**
 * A slot at level 4 that is to reach 9 is asked for with level 5, which is a difference. The level
 * inside this bean is declared as a place instead, so it must not be added to the old one.
 */
export class ResGodSlotUpgradeMsg extends msg(193109, { godId: i64, slot: GodSlotBean }) {}
export class ReqGodSlotResetMsg extends payment(193210, { godId: i64 }) {}
/**
 * An upgrade names one slotId, but a reset goes by god, so a list of slots comes back together
 * with the items.
 */
export class ResGodSlotResetMsg extends msg(193110, {
  godId: i64,
  slots: list(GodSlotBean),
  items: list(SimpleItem),
}) {}
export class ReqGodArtifactCompoundMsg extends payment(190209, { itemModelId: i32, num: amount }) {}
export class ResGodArtifactCompoundMsg extends msg(190109, { items: list(ItemInfo) }) {}
