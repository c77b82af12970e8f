/*
 * Describes what is reported about a fight, from entry to end. The entry message lists the
 * fighters' abilities, the running report adds damage per unit, and the end report adds a summary
 * per unit on top of both. The entries of these separate lists share fightUId, which is the field
 * to join them by.
 */
import { PlayerAbilityInfo } from './roleRecords';
import { i8, i32, i64, list, msg, place, rec, report } from './wire';

export class SglFightUnitAttInfo extends rec({
  troopIndex: place,
  fightUId: i64,
  ability: PlayerAbilityInfo,
}) {}
export class ReqSglEnterZoneFightMsg extends msg(102200, {
  sglzoneModelId: i32,
  fighterAtts: list(SglFightUnitAttInfo),
}) {}
export class SglFightUnitDmgInfo extends rec({ fightUId: i64, maxDmg: i64, dmgAtk: i64 }) {}
export class ReqSglFightingAbilityMsg extends report(102201, {
  fighterAtts: list(SglFightUnitAttInfo),
  maxDmgInfo: list(SglFightUnitDmgInfo),
}) {}
export class SglFightUnitSummaryInfo extends rec({
  fightDuration: i32,
  fightUId: i64,
  dmgAll: i64,
  dead: i32,
}) {}
export class ReqSglEndZoneFightMsg extends report(102250, {
  sglzoneModelId: i32,
  fighterAtts: list(SglFightUnitAttInfo),
  fightSummary: list(SglFightUnitSummaryInfo),
  maxDmgInfo: list(SglFightUnitDmgInfo),
}) {}
export class SglFightSummaryInfo extends rec({
  fightDuration: i32,
  fuSummaryInfo: list(SglFightUnitSummaryInfo),
}) {}
export class SglAttackInfo extends rec({ targetId: i64, damage: i64 }) {}
export class SglSkillFightInfo extends rec({
  skillModelId: i32,
  attackInfos: list(SglAttackInfo),
  timestamp: i64,
}) {}
export class SglBuffFightInfo extends rec({
  buffModelId: i32,
  bufFromType: i8,
  sourceModelId: i32,
  attackInfo: list(SglAttackInfo),
  timestamp: i64,
  duration: i32,
}) {}
/**
 * Keeps four lists so that what the role did and what was done to it stay apart. Each side is
 * split again into skills and buffs, which have different records.
 */
export class SglRoleFightInfo extends rec({
  roleId: i64,
  skillFights: list(SglSkillFightInfo),
  buffFight: list(SglBuffFightInfo),
  beAttackedSkill: list(SglSkillFightInfo),
  beAttackedBuff: list(SglBuffFightInfo),
}) {}
