import { GetNumArray } from '../../../framework/utils/text';
import type { ActivityDetailInfo, ActivityInfo } from '../../../protocol/activities';
import { AwaitedNode } from '../awaitedNode';

/** The activities that run. */
export class NewActivityNode extends AwaitedNode {
  readonly m_redPoint: ReadonlyMap<bigint, number> = new Map();
  messageHandler(_message: object): void {}
  readonly ServerTargetTask?: { readonly moneyType: number };
  /** The running activity that gives an item, 0 for none. */
  getWayActivityID(_itemId: number): bigint {
    return 0n;
  }
  getActivityIdByType(_type: string): bigint | undefined {
    return undefined;
  }
  _getIdByName(_name: string): bigint | undefined {
    return undefined;
  }
  /** The function that stands for "more events", 0 for none. */
  getActKey(): number {
    return 0;
  }
  ReqActivityInfo(_id: bigint, _done: (info: ActivityDetailInfo) => void): void {}
  // activities that others know by name
  readonly SevenDTargetID?: bigint;
  readonly TargetTaskMergeId?: bigint;
  readonly ServerTargetTaskMergeId?: bigint;
  GetActivityInfoByID(_activityId: bigint): ActivityDetailInfo | undefined {
    return undefined;
  }
  GetActivitiesByPanel(_functionId: number): readonly ActivityInfo[] | undefined {
    return undefined;
  }
  /** 0 for a panel without a list; 3 if one of its activities belongs to both others, 2 if to the first; else 1. */
  actIsOpen(panelId: number, first = 0, second = 0): number {
    const owners = this.GetActivitiesByPanel(panelId)?.map(({ belongPanel }) => GetNumArray(belongPanel));
    if (!owners) return 0;
    const ofFirst = first > 0 ? owners.filter(panels => panels.includes(first)) : [];
    if (second > 0 && ofFirst.some(panels => panels.includes(second))) return 3;
    return ofFirst.length ? 2 : 1;
  }
  HasActivityByPanel(_functionId: number): boolean {
    return false;
  }
  /** The activity for which an icon of the main page stands. */
  getActTopInfoByKey(_functionId: number): ActivityInfo | undefined {
    return undefined;
  }
  GetRedPoint(_activityId: bigint | undefined): number {
    return 0;
  }
  isTargetOpen(_functionId: number): boolean {
    return false;
  }
  getActTapIndex(_functionId: number): number {
    return -1;
  }

  getActIdsByType(_type: string): readonly bigint[] | undefined {
    return undefined;
  }
  GetActivities(): readonly ActivityInfo[] {
    return [];
  }
}
