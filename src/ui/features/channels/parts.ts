/*
 * Function numbers, the path for pictures and the lookup of share rewards that the channel dialogs
 * have in common.
 */
import { ResPath } from '../../../core/resPath';
import { q_share } from '../../../data/config/sharingTables';
import { numberPairs } from '../../../framework/utils/text';

export const ChannelFunction = {
  pinning: 1201,
  authorize: 1806,
  shareTasks: 1809,
  discord: 1811,
  vipService: 1816,
  publicAccount: 1817,
  bigPlayers: 13004,
  bind: 14003,
  vipLine: 14004,
  group: 14005,
} as const;

export const art = (name: string): string => ResPath.UIPath + name;

/**
 * An entry without a row hands undefined to numberPairs instead of throwing.
 */
export const shareRewards = (entry: number): number[][] => numberPairs(q_share.find(entry)?.q_value);
