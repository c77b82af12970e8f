/*
 * Defines nested records, with no message ids of their own, that describe gods, constellations,
 * holies and dragons for display. Each `extends` clause runs while the module loads, so a record
 * has to stand above those that embed it.
 */
import { GodInfo } from './godRecords';
import { i8, i16, i32, i64, list, place, rec } from './wire';

export class SimpleGodShowBean extends rec({
  godId: i64,
  modelId: i32,
  starCnt: i8,
  reincarnateLv: i8,
  level: i16,
  breakcnt: place,
}) {}
/**
 * Repeats the six fields of SimpleGodShowBean with the same types and adds three, so a change to a
 * shared field has to be made in both to keep them alike.
 */
export class SimpleTroopGodShowBean extends rec({
  godId: i64,
  modelId: i32,
  starCnt: i8,
  reincarnateLv: i8,
  level: i16,
  breakcnt: place,
  skinMid: i32,
  godFightPower: i32,
  pos: i32,
}) {}
export class ConstellationShowBean extends rec({
  modelId: i32,
  level: place,
  stage: i32,
  simpleGod: list(SimpleGodShowBean),
}) {}
export class HolyHaloBean extends rec({ modelId: i32, level: place }) {}
export class HolyBean extends rec({
  modelId: i32,
  halos: list(HolyHaloBean),
  level: place,
  stage: i32,
  count: i32,
  spiritLvl: i32,
}) {}
export class DragonSkillBean extends rec({ skillId: i32, level: place }) {}
export class DragonTrainOtherBean extends rec({ trainId: i32, godSimple: list(SimpleGodShowBean) }) {}
export class DragonOtherBean extends rec({
  dragonId: i32,
  stars: i32,
  level: place,
  fightPower: i32,
  skillInfos: list(DragonSkillBean),
  trainInfos: list(DragonTrainOtherBean),
}) {}
export class DefenceGod extends rec({ troopPos: i32, godDetailInfo: GodInfo }) {}
