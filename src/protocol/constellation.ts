/*
 * Describes reading and changing constellations. Info and unlock requests have an answer numbered
 * 100 lower (242201 and 242101, 242202 and 242102); the later requests have no such partner, and
 * 242108 carries one whole changed record.
 */
import { claim, i32, i64, list, msg, payment, place, rec } from './wire';

/**
 * Must stay above the answers that use it: their `extends` clauses read this class while the
 * module loads, and reading it before its declaration throws a ReferenceError.
 */
export class ConstellationBean extends rec({ modelId: i32, level: place, stage: i32, godId: i64 }) {}
export class ReqConstellationInfoMsg extends msg(242201, {}) {}
export class ResConstellationInfoMsg extends msg(242101, { constellations: list(ConstellationBean) }) {}
export class ReqConstellationUnlockMsg extends payment(242202, { modelId: i32 }) {}
export class ResConstellationUnlockMsg extends msg(242102, { constellation: ConstellationBean }) {}
export class ReqConstellationUpgradeMsg extends payment(242203, { modelId: i32 }) {}
export class ReqConstellationUpStageMsg extends payment(242204, { modelId: i32 }) {}
export class ReqConstellationResetMsg extends payment(242205, { modelId: i32 }) {}
export class ReqConstellationBindMsg extends claim(242206, { modelId: i32, godId: i64 }) {}
export class ReqConstellationUnbindMsg extends claim(242207, { modelId: i32 }) {}
export class ResConstellationChangeMsg extends msg(242108, { constellation: ConstellationBean }) {}
