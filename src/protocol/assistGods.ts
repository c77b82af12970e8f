/*
 * Sends and reports chosen gods under a `key` and `skey`, which all three messages carry. `godId`
 * is a list despite its name, and 310210 pairs with 310110.
 */
import { chosen, claim, i32, i64, list, msg, str } from './wire';
import { SglZoneAbilityBean, SglZoneGodElfInfo } from './zoneRecords';

export class ReqChooseAssisGodMsg extends claim(310210, {
  key: str,
  skey: list(i32),
  godId: chosen(list(i64)),
}) {}
export class ResChooseAssisGodMsg extends msg(310110, { key: str, skey: list(i32), godId: list(i64) }) {}
export class ResAssisGodsInfoMsg extends msg(310100, {
  key: str,
  skey: list(i32),
  flg: i32,
  fAbilitys: list(SglZoneAbilityBean),
  abilitys: list(SglZoneGodElfInfo),
  godIds: list(i64),
}) {}
