/*
 * Declares the request for a player's profile and its reply; their ids, 103240 and 103140, lie in
 * the same range as those in player.ts, so a new id has to be checked against both.
 */
import { RoleSimpleBean } from './roleRecords';
import { ConstellationShowBean, DefenceGod, DragonOtherBean, HolyBean } from './shownRecords';
import { i32, i64, list, msg, place, rec } from './wire';

export class GodTroop extends rec({ index: place, fightPower: i64, hide: i32, gods: list(DefenceGod) }) {}
export class ReqPlayerInfoMsg extends msg(103240, { playerId: i64, serverId: i32, type: i32 }) {}
/**
 * Gods come in two places with the same record: arenaGods holds them directly, while those of a
 * troop are under troops[i].gods.
 */
export class ResPlayerInfoMsg extends msg(103140, {
  playerId: i64,
  roleInfo: RoleSimpleBean,
  arenaGods: list(DefenceGod),
  holies: list(HolyBean),
  constellations: list(ConstellationShowBean),
  dragons: list(DragonOtherBean),
  titleModelId: i32,
  troops: list(GodTroop),
}) {}
