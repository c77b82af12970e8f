import { services } from '../../../framework/services';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { InnerActivityProtoMgr } from '../../config/activities/innerActivityProtoMgr';
import { getSimpleItems } from '../../text/simpleItems';
import {
  InnerActivityId,
  type InnerActivityInfo,
  type InnerActivityMisInfo,
  InnerState,
} from './innerActivityInfo';

/** What the weekly pack offers to a player who lacks one of its items. */
export interface InsufficientRewardCom {
  /** 1 when there is an offer. */
  readonly ctrlIndex: number;
  readonly rewards: readonly SimpleItem[];
  /** Tenths of the full price. */
  readonly discount: number;
}

/** The mission type of the packs. */
export const PACKS = 0;

const tables = InnerActivityProtoMgr.Instance.everyWeekPack;
export const rowOf = ({ mId }: InnerActivityMisInfo) => tables.getEveryWeekPackCfg(mId);
export const isBought = (pack: InnerActivityMisInfo) => pack.getBtnProgressState() === InnerState.done;

/** Of each chain the pack that comes next, or its last one when that is bought. */
export function getTasks(missions: readonly InnerActivityMisInfo[]): InnerActivityMisInfo[] {
  return missions
    .filter(pack => pack.canGetBtnProgress() || (isBought(pack) && rowOf(pack)?.q_next_id === 0))
    .sort((a, b) => {
      const [first, second] = [rowOf(a), rowOf(b)];
      return (first && second && first.q_type - second.q_type) || a.mId - b.mId;
    });
}

export const isOnDevEveryWeekPack = (itemIds: readonly number[]): boolean => tables.isEveryWeekPack(itemIds);

/** Finds the pack to offer to a player who lacks an item. */
export function reqRewardsData(itemId: number, callback: (offer: InsufficientRewardCom) => void): void {
  const node = services.data.InnerActivity;
  const record = () => node.getData().getActivityInfo(InnerActivityId.weekPack);
  const answer = () => {
    const info = record();
    if (info) callback(offerFor(itemId, info));
  };
  if (record()) answer();
  else node.reqInnerActivityDetail(InnerActivityId.weekPack, answer);
}

function offerFor(itemId: number, info: InnerActivityInfo): InsufficientRewardCom {
  const link = tables.getEveryWeekPackReward(itemId);
  const pack = getTasks(info.getMissions(PACKS))
    .filter(one => !isBought(one))
    .map(rowOf)
    .find(row => row && row.q_type === link?.q_id);
  return link && pack
    ? { ctrlIndex: 1, discount: link.q_discount, rewards: getSimpleItems(pack.q_reward) }
    : { ctrlIndex: 0, discount: 0, rewards: [] };
}
