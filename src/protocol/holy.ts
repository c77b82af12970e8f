/*
 * Declares the messages that list, improve and reset hallows. ResHolyInfoMsg brings every
 * HolyBean, and later answers name one by holyModelId with just the value that changed, so the
 * receiver must hold the list and patch it. Upgrading, staging, refining and halo changes are
 * payments, while activating the spirit and resetting are claims.
 */
import { HolyBean } from './shownRecords';
import { claim, i32, list, msg, payment, place } from './wire';

export class ReqHolyInfoMsg extends msg(192201, {}) {}
export class ResHolyInfoMsg extends msg(192101, { holies: list(HolyBean) }) {}
/**
 * Nothing requests this, as there is no 192202, and it brings only the id. The starting values of
 * the new entry have to come from elsewhere.
 */
export class ResHolyUnlockMsg extends msg(192102, { holyModelId: i32 }) {}
export class ReqHolyUpgradeMsg extends payment(192203, { holyModelId: i32 }) {}
export class ResHolyUpgradeMsg extends msg(192103, { holyModelId: i32, level: place }) {}
export class ReqHolyUpStageMsg extends payment(192204, { holyModelId: i32 }) {}
export class ResHolyUpStageMsg extends msg(192104, { holyModelId: i32, stage: i32 }) {}
export class ReqHolyRefineMsg extends payment(192205, { holyModelId: i32 }) {}
export class ResHolyRefineMsg extends msg(192105, { holyModelId: i32, count: i32 }) {}
export class ReqHolySpiritActiveMsg extends claim(192206, { holyModelId: i32 }) {}
/**
 * This level belongs to the spirit. ResHolyUpgradeMsg and ResHaloUpdateMsg also call their value
 * level, so the three must be stored apart.
 */
export class ResHolySpiritActiveMsg extends msg(192106, { holyModelId: i32, level: place }) {}
export class ReqHaloUpdateMsg extends payment(192207, { holyModelId: i32, haloModelId: i32 }) {}
export class ResHaloUpdateMsg extends msg(192107, { holyModelId: i32, haloModelId: i32, level: place }) {}
export class ReqHolyResetMsg extends claim(192208, { holyModelId: i32 }) {}
export class ResHolyResetMsg extends msg(192108, { holyModelId: i32 }) {}
/** Puts the hallow on, or takes it off if the troop carries it. */
export class ReqGodTroopEditHolyMsg extends payment(115235, { index: place, holyModelId: i32 }) {}
