/*
 * Describes owned dragons: activating, feeding, raising stars and skills, choosing those that
 * fight, and pairing gods with training slots. 244105 brings full `DragonBean` records, and the
 * later answers replace parts of one, found by `dragonId`.
 */
import { DragonSkillBean } from './shownRecords';
import { amount, i32, i64, list, msg, payment, place, rec, setting } from './wire';

export class ReqDragonSkillUpMsg extends payment(244204, { dragonId: i32, skillId: i32 }) {}
export class ResDragonSkillUpMsg extends msg(244104, { dragonId: i32, skillInfos: list(DragonSkillBean) }) {}
export class DragonTrainBean extends rec({ trainId: i32, godId: i64 }) {}
export class DragonBean extends rec({
  dragonId: i32,
  stars: i32,
  level: place,
  exp: i32,
  fightPower: i32,
  skillInfos: list(DragonSkillBean),
  trainInfos: list(DragonTrainBean),
}) {}
export class ResDragonGetInfosMsg extends msg(244105, { dragonInfos: list(DragonBean) }) {}
/**
 * Carries no `dragonId`, so the changed slots have to be found by `trainId` among the `trainInfos`
 * of the loaded dragons.
 */
export class ResDragonTrainChangeMsg extends msg(244141, { trainInfos: list(DragonTrainBean) }) {}
/**
 * Both fields are lists, `troopId` included. The answer 244106 returns `fightDragons` alone, so
 * the sender must remember which troops it asked for.
 */
export class ReqDragonFightSetMsg extends msg(244206, { troopId: list(i32), fightDragons: list(i32) }) {}
export class ResDragonFightSetMsg extends msg(244106, { fightDragons: list(i32) }) {}
export class ReqDragonOpenPanelMsg extends msg(244201, {}) {}
export class ReqDragonActivateMsg extends payment(244202, { dragonId: i32 }) {}
export class ResDragonActivateMsg extends msg(244102, { dragonId: i32, dragonInfo: DragonBean }) {}
export class ReqDragonFeedMsg extends payment(244203, { dragonId: i32, modelId: i32, num: amount }) {}
export class ResDragonFeedMsg extends msg(244103, { dragonId: i32, exp: i32, level: place }) {}
export class ReqDragonStarsUpMsg extends payment(244207, { dragonId: i32 }) {}
/**
 * Includes `exp` and `level` beside `stars`, so a receiver should store all three together;
 * updating the stars alone would leave old progress on display.
 */
export class ResDragonStarsUpMsg extends msg(244107, { dragonId: i32, exp: i32, level: place, stars: i32 }) {}
export class ReqDragonActivateTrainMsg extends payment(244208, { trainId: i32 }) {}
export class ResDragonActivateTrainMsg extends msg(244108, { trainInfo: DragonTrainBean }) {}
/**
 * Sends the whole slot record, the same type the server uses, so both `trainId` and `godId` have
 * to be filled in.
 */
export class ReqDragonTrainMsg extends setting(244209, { trainInfo: DragonTrainBean }) {}
export class ResDragonFightPowerChangeMsg extends msg(244110, { dragonId: i32, fightPower: i32 }) {}
