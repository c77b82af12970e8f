import { ResPath } from '../../../core/resPath';
import { GiftPackProtoManager } from '../../../data/config/giftPackProtoManager';
import { numberPairs } from '../../../framework/utils/text';

/** Pages of a button's colour. */
export const Look = { gold: 0, blue: 1, grey: 3 } as const;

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

export const shareRewards = (entry: number): number[][] =>
  numberPairs(GiftPackProtoManager.Instance.GetShareProto(entry)?.q_value);
