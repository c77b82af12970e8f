/*
 * Lays out the bytes of the messages around a zone fight: abilities and elfs, entering and
 * leaving, the end record, the end panels, and monsters with their hit points. The end panels
 * build on one status record, to which some add awards and experience, and most are followed by a
 * list of dynamic zone infos. What the client reports, such as the end record and damage to
 * monsters, is made by `report` and so expects no answer.
 */
import { claim, i32, i64, list, msg, payment, rec, report, str } from './wire';
import {
  DynamicSglZoneInfo,
  SglZoneAbilityBean,
  SglZoneAwardItem,
  SglZoneFightAffectAttInfo,
  SglZoneGodElfGroup,
  SglZoneGodElfInfo,
  SglZonePlayerElfInfo,
} from './zoneRecords';

export class ReqSglZoneGodsAbilityMsg extends msg(253206, { zoneModelId: i32, godids: list(i64) }) {}
export class ResSglZoneGodsAbilityMsg extends msg(253106, {
  zoneModelId: i32,
  ability: list(SglZoneAbilityBean),
}) {}
export class ReqSaveSglZoneGodsAbilityMsg extends msg(253205, {
  zoneModelId: i32,
  ability: list(SglZoneAbilityBean),
}) {}
export class ResSglZonePlayerAbilityMsg extends msg(253107, {
  zoneModelId: i32,
  abilityList: list(SglZoneAbilityBean),
}) {}
/**
 * Has the same fields as `ResSglZonePlayerAbilityMsg` except for the name of the list, `ability`
 * instead of `abilityList`. Code that handles both can't read the list under one name.
 */
export class ResSglZoneFightGodAbilityMsg extends msg(253130, {
  zoneModelId: i32,
  ability: list(SglZoneAbilityBean),
}) {}
export class ResSglPlayerElfsMsg extends msg(253150, {
  zoneModelId: i32,
  subModelId: i32,
  playerElfs: list(SglZonePlayerElfInfo),
}) {}
export class ResSglGodElfsMsg extends msg(253151, {
  zoneModelId: i32,
  subModelId: i32,
  groups: list(SglZoneGodElfGroup),
}) {}
/**
 * `affectAttInfo` is a single record, not a list, so it is on the wire each time. An object made
 * without it gets a new one filled with zeros, never undefined.
 */
export class ResSglGodElfsSglZoneFightInfoMsg extends msg(253152, {
  zoneModelId: i32,
  subModelId: i32,
  affectAttInfo: SglZoneFightAffectAttInfo,
  godElfs: list(SglZoneGodElfInfo),
  fightAbilitys: list(SglZoneAbilityBean),
}) {}
/**
 * The parameters are texts whatever they mean, so numbers have to be turned into strings before
 * they are put here.
 */
export class SglZoneEndRecord extends rec({ key: str, paramList: list(str) }) {}
export class ReqSglZoneEndRecordMsg extends report(253210, {
  zoneModelId: i32,
  endType: i32,
  endInfos: list(SglZoneEndRecord),
}) {}
export class BaseEndPanelStatus extends rec({ status: i32, zoneModelId: i32, subModelId: i32 }) {}
/** `panelInfo` is the status itself; the panels with items hold it as `panelInfo.endStatus`. */
export class ResEndPanelBaseMsg extends msg(253180, {
  panelInfo: BaseEndPanelStatus,
  dynamicInfos: list(DynamicSglZoneInfo),
}) {}
/**
 * Stands in the middle of two messages, before `dynamicInfos`. A field added here would make older
 * clients read that list from the wrong byte.
 */
export class EndPanelItems extends rec({ endStatus: BaseEndPanelStatus, awards: list(SglZoneAwardItem) }) {}
export class ResEndPanelItemsMsg extends msg(253181, {
  panelInfo: EndPanelItems,
  dynamicInfos: list(DynamicSglZoneInfo),
}) {}
export class SglZoneGodExp extends rec({ godId: i64, exp: i64 }) {}
/**
 * Starts with the same two fields as `EndPanelItems`, yet it is a class of its own: a change to
 * one of them doesn't reach the other.
 */
export class EndPanelItemsGods extends rec({
  endStatus: BaseEndPanelStatus,
  awards: list(SglZoneAwardItem),
  godsExp: list(SglZoneGodExp),
}) {}
export class ResEndPanelItemsGodsMsg extends msg(253182, {
  panelInfo: EndPanelItemsGods,
  dynamicInfos: list(DynamicSglZoneInfo),
}) {}
/**
 * Here `godsExp` belongs to the message and comes after `dynamicInfos`, while
 * `ResEndPanelItemsGodsMsg` has it inside `panelInfo`.
 */
export class ResEndPanelBecomeStrongMsg extends msg(253183, {
  panelInfo: BaseEndPanelStatus,
  dynamicInfos: list(DynamicSglZoneInfo),
  godsExp: list(SglZoneGodExp),
}) {}
export class ReqArenaRankPanelItemsMsg extends msg(253284, {}) {}
/**
 * Has the same body as `ResEndPanelItemsMsg`, but its own id, which pairs it with the request:
 * 253284 - 253184 = 100.
 */
export class ResArenaRankPanelItemsMsg extends msg(253184, {
  panelInfo: EndPanelItems,
  dynamicInfos: list(DynamicSglZoneInfo),
}) {}
/**
 * Without fields, any two of these are equal, so a second tap is held back until the first is
 * handled.
 */
export class ReqEnterSglZoneMsg extends payment(253201, {}) {}
export class ResEnterSglZoneMsg extends msg(253101, { zoneModelId: i32, subModelId: i32 }) {}
export class ReqSvrFightSglZoneMsg extends claim(253202, {}) {}
export class ResOnEnterSglZoneMsg extends msg(253103, { zoneModelId: i32, subModelId: i32 }) {}
export class ResSglZoneCountDownMsg extends msg(253104, { countDown: i32 }) {}
export class ReqCountDownOverSglZoneMsg extends msg(253208, {}) {}
export class ReqSglZoneFailMsg extends msg(253209, { typeValue: i32 }) {}
export class ReqLeaveSglZoneMsg extends msg(253211, {}) {}
export class ResLeaveSglZoneMsg extends msg(253111, { zoneModelId: i32 }) {}
export class ReqGetArenaRankHigUpAwardMsg extends report(253212, {}) {}

// Monsters

export class MonCombinMId extends rec({ monModelId: i32, lvAttrId: i32, zoneFactorId: i32 }) {}
/**
 * Each entry takes 8 + 12 + 8 + 8 = 36 bytes, so a list of three monsters takes 2 + 108 = 110.
 */
export class SglMonWithHpInfo extends rec({
  monsterId: i64,
  monCombinMId: MonCombinMId,
  maxHp: i64,
  hp: i64,
}) {}
export class ResGenSglMonWithHpMsg extends msg(114151, { sglmonWithHp: list(SglMonWithHpInfo) }) {}
/**
 * `dmgCnt` has 64 bits and must be a bigint; it isn't capped as a 32-bit field is.
 */
export class ReqSglHurtMonsterMsg extends report(114201, { dmgMonsterId: i64, dmgCnt: i64, duration: i32 }) {}

// Letting the server fight

export class ReqBreakFightFlgMsg extends payment(253213, { zoneModelId: i32, flg: i32 }) {}
/**
 * Carries the same two fields as its request, so a handler can take the zone and the flag from the
 * answer alone.
 */
export class ResBreakFightFlgMsg extends msg(253113, { zoneModelId: i32, flg: i32 }) {}
