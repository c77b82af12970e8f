/*
 * Declares the messages for god troops: numbered troops, saved troops with names, and the choice
 * of gods that fight or defend in a zone. Numbered troops are addressed by index and saved ones by
 * troopId, so a handler for one kind cannot serve the other. Edits of both kinds are answered with
 * the resulting data, while other messages bring lists of troops.
 */
import { claim, i8, i32, i64, list, msg, payment, place, rec, setting, words } from './wire';
import { SglZoneAbilityBean, SglZoneDragonBean, SglZoneGodElfInfo, SglZoneHolyInfo } from './zoneRecords';

/**
 * Has the fields of GodTroopInfoBean except hide, so storing an edit over a full entry would lose
 * the hide value unless it is kept.
 */
export class GodTroopEdit extends rec({ index: place, godIds: list(i64), holyModelId: i32 }) {}
/** `godIds` go by place, 0 for an empty one. */
export class GodTroopInfoBean extends rec({ index: place, godIds: list(i64), hide: i32, holyModelId: i32 }) {}
/**
 * Edits one troop; 115234 sends the same three fields as a list to edit several in one message.
 */
export class ReqEditGodTroopMsg extends setting(115264, {
  index: place,
  godIds: list(i64),
  holyModelId: i32,
}) {}
export class ResEditGodTroopMsg extends msg(115164, { index: place, godIds: list(i64), holyModelId: i32 }) {}
export class PreGoodTroop extends rec({ troopId: i64, name: words, godIds: list(i64) }) {}
/**
 * Built from payment, while renaming a saved troop through 115239 is a setting that leaves the
 * gods out.
 */
export class ReqEditPreGodTroopMsg extends payment(115221, {
  troopId: i64,
  name: words,
  godIds: list(i64),
}) {}
export class ResEditPreGodTroopMsg extends msg(115121, { troop: PreGoodTroop }) {}
export class GodTroopShowInfo extends rec({
  elfInfo: SglZoneGodElfInfo,
  pos: i8,
  zoneAttr: list(SglZoneAbilityBean),
}) {}
export class GodTroopShowGroup extends rec({
  troopIndex: place,
  showInfo: list(GodTroopShowInfo),
  holyInfo: list(SglZoneHolyInfo),
  dragons: list(SglZoneDragonBean),
}) {}
export class ResZoneFightSelectorMsg extends msg(115150, {
  zoneModelId: i32,
  groups: list(GodTroopShowGroup),
}) {}
export class ReqSelectZoneDefendGodsMsg extends msg(115255, { zoneModelId: i32, troopIndex: place }) {}
/**
 * Does not return the troopIndex of the request, so the answer can be matched by zoneModelId
 * alone.
 */
export class ResSelectZoneDefendGodsMsg extends msg(115155, { zoneModelId: i32, godIds: list(i64) }) {}
/**
 * In each troop, godIds of 5, 0 and 7 leave the second place empty. Filtering out the 0 would move
 * 7 from the third place to the second.
 */
export class ResGodTroopInfosMsg extends msg(115133, { troops: list(GodTroopInfoBean) }) {}
export class ReqEditGodTroopGroupMsg extends setting(115234, { troops: list(GodTroopEdit) }) {}
export class ResEditGodTroopGroupMsg extends msg(115134, { troops: list(GodTroopEdit) }) {}
export class ResGodTroopEditHolyMsg extends msg(115135, { index: place, state: i32, holyModelId: i32 }) {}
export class SpecialGodTroop extends rec({ index: place, godIds: list(i64) }) {}
export class ResGodTroopSpecialMsg extends msg(115136, { troops: list(SpecialGodTroop) }) {}
export class ResPreGodTroopInfosMsg extends msg(115137, { troops: list(PreGoodTroop) }) {}
/**
 * Has the same shape as ResPreGodTroopInfosMsg, so the id alone tells them apart. The entries to
 * change are found by troopId.
 */
export class ResPreGodTroopChangeInfosMsg extends msg(115138, { troops: list(PreGoodTroop) }) {}
export class ReqEditPreGodTroopNameMsg extends setting(115239, { troopId: i64, name: words }) {}
export class ResEditPreGodTroopNameMsg extends msg(115139, { troopId: i64, name: words }) {}
export class ReqRemovePreGodTroopMsg extends msg(115240, { troopId: i64 }) {}
export class ResRemovePreGodTroopMsg extends msg(115140, { troopId: i64 }) {}
export class ReqTopPreGodTroopMsg extends msg(115241, { troopId: i64 }) {}
export class ResTopPreGodTroopMsg extends msg(115141, { troopId: i64 }) {}
/**
 * A claim, while the defending request 115255 with the same fields is a plain msg. Its id less 100
 * is 115142, so the fighting gods in 115143 do not pair with it by number.
 */
export class ReqSelectZoneFightGodsMsg extends claim(115242, { zoneModelId: i32, troopIndex: place }) {}
/** `gods` are the ids of the fighting gods by place, 0 for an empty one. */
export class ResZoneFightGodsMsg extends msg(115143, { zoneModelId: i32, gods: list(i64) }) {}
export class ResZoneDefendSelectorMsg extends msg(115144, { zoneModelId: i32, troopIndex: place }) {}
