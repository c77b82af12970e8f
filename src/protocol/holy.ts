import { i32, list, msg, str } from './wire';

export class ResHolyInfoMsg extends msg(192101, { holies: list(str) }) {}
export class ResHolyUnlockMsg extends msg(192102, { holyModelId: i32 }) {}
export class ResHolyUpgradeMsg extends msg(192103, { holyModelId: i32, level: i32 }) {}
export class ResHolyUpStageMsg extends msg(192104, { holyModelId: i32, stage: i32 }) {}
export class ResHolyRefineMsg extends msg(192105, { holyModelId: i32, count: i32 }) {}
export class ResHolySpiritActiveMsg extends msg(192106, { holyModelId: i32, level: i32 }) {}
export class ResHaloUpdateMsg extends msg(192107, { holyModelId: i32, haloModelId: i32, level: i32 }) {}
export class ResHolyResetMsg extends msg(192108, {}) {}
export class ResEnemyFightInfoMsg extends msg(192109, { enemyFightInfo: list(str) }) {}
