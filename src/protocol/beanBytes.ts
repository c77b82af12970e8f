import { ByteBuffer } from '../framework/byteBuffer';
import { H5Console } from '../framework/h5Console';
import {
  BRCastleViewBean,
  BRFriendHelpTroopBean,
  BRFriendHelpTroopLeaveBean,
  BRGuildRankBean,
  BRMineDetailBean,
  BRMoveCityBean,
  BRMoveCityCastleChangeBean,
  BRPlayInfosBean,
  BRResourceChangeBean,
  BRRogueViewBean,
  BRRoleRankBean,
  BRRoleRKDRankBean,
  BRTypeBuffsBean,
  DefenceViewBean,
  OccupierBean,
  TroopBeHelpBean,
  TroopFightingBean,
  TroopInMapBean,
  TroopMarchingBean,
  TroopMiningBean,
} from './battleRoyale';
import { GuildHelpBean, GuildRedPacketBean } from './guildHelp';
import { GuildSimpleBean, RoleSimpleBean } from './roleRecords';
import type { RecordClass, WireRecord } from './wire';

/*
 * Some records travel as a list of bytes inside another one, and a number beside the bytes tells their class.
 * Here are the classes by that number. A number that is missing carries nothing to read.
 */

/** `ChatInfoBean.beanBytes` by `subtype`. */
export const chatBeans = new Map<number, RecordClass>([
  [2, GuildRedPacketBean],
  [5, GuildHelpBean],
]);

/** `TroopTaskBean.beanBytes` by `flg`. */
export const troopTaskBeans = new Map<number, RecordClass>([
  [0, TroopMarchingBean],
  [1, TroopMiningBean],
  [2, TroopBeHelpBean],
  [4, TroopFightingBean],
]);

/** `BRViewDynamicBean.beanBytes` by `flg`, for what stands on the map. */
export const mapViewBeans = new Map<number, RecordClass>([
  [20, BRCastleViewBean],
  [21, RoleSimpleBean],
  [22, GuildSimpleBean],
  [23, DefenceViewBean],
  [24, BRMoveCityBean],
  [26, OccupierBean],
  [29, TroopInMapBean],
  [36, BRRogueViewBean],
  [101, BRMineDetailBean],
]);

/** `BRViewDynamicBean.beanBytes` by `flg`, for the player's own castle. */
export const castleInfoBeans = new Map<number, RecordClass>([
  [10, BRResourceChangeBean],
  [11, BRFriendHelpTroopBean],
  [12, BRFriendHelpTroopLeaveBean],
  [13, BRMoveCityCastleChangeBean],
  [14, BRTypeBuffsBean],
  [15, BRPlayInfosBean],
]);

/** The entries of `ResBRRankMsg` by its `flg`. */
export const royaleRankBeans = new Map<number, RecordClass>([
  [0, BRRoleRankBean],
  [1, BRGuildRankBean],
  [2, BRRoleRKDRankBean],
  [3, BRGuildRankBean],
]);

/**
 * Reads a record from a list of bytes. Nothing comes of an empty list, of an absent class or of a record that is cut short:
 * the others of its message still count.
 */
export function decodeBean<R extends WireRecord>(bytes: readonly number[], type: RecordClass<R> | undefined) {
  if (!type || !bytes.length) return undefined;
  try {
    return new type(new ByteBuffer(Uint8Array.from(bytes)));
  } catch {
    H5Console.log(`A packed ${type.name} can't be read`);
    return undefined;
  }
}

/** Writes a record as the list of bytes that `decodeBean` reads. */
export function encodeBean(record: WireRecord) {
  const buffer = new ByteBuffer();
  record.write(buffer);
  return Array.from(new Int8Array(buffer.bytes));
}
