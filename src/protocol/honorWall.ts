/*
 * Declares the messages for a wall of cups, a player's own with its level rewards and that of
 * another player.
 */
import { claim, i32, i64, list, msg, place, rec } from './wire';

export class HonorWallCupBean extends rec({ cupId: i32, time: i64 }) {}
export class ReqHonorWallInfoMsg extends msg(233201, {}) {}
export class ResHonorWallInfoMsg extends msg(233101, {
  cups: list(HonorWallCupBean),
  cupExp: i32,
  level: place,
}) {}
export class ReqHonorWallRewardMsg extends claim(233202, { level: place }) {}
export class ResHonorWallRewardMsg extends msg(233102, { level: place }) {}
/**
 * Brings the new cup but no cupExp or level, so totals from ResHonorWallInfoMsg are not refreshed
 * by it.
 */
export class ResHonorWallUnlockMsg extends msg(233103, { cup: HonorWallCupBean }) {}
/** The wall of somebody else. */
export class ReqOtherHonorWallMsg extends msg(233204, { roleId: i64 }) {}
/**
 * Unlike the player's own wall, this has no level; only cupExp is given.
 */
export class ResOtherHonorWallMsg extends msg(233104, {
  roleId: i64,
  cups: list(HonorWallCupBean),
  cupExp: i32,
}) {}
