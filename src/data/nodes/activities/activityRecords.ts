/*
 * Turns the comma-separated texts of activity widgets into records that can be shown: rewards,
 * heroes, probabilities, prices and filled-in texts. The number parsing is left to the shared text
 * helpers, and the position of a number decides its meaning. Item texts all end in one builder,
 * which also makes the item inside a probability record. Sortable rows share a base class that
 * holds only their place in the list.
 */
import { services } from '../../../framework/services';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import type { ActivityMissionInfo, WidgetInfo } from '../../../protocol/activities';
import { SimpleItem } from '../../../protocol/itemRecords';
import { warpWords3 } from '../../text/placeholders';
import { RewardType } from './activityKinds';
import { paramsAt } from './widgetParams';

// What the texts of widgets say, as records.

const PRODUCT_WIDGET = 1200;

/** An item or a hero, see `RewardType`. */
export type ActItem = SimpleItem & { type: number };

/**
 * BigInt throws on NaN, infinity and fractions, so a count that isn't finite becomes 0 and the
 * rest is cut: 3.7 gives 3n.
 */
const itemOf = (type = 0, itemModelId = 0, count = 0): ActItem =>
  Object.assign(
    new SimpleItem({ itemModelId, num: BigInt(Number.isFinite(count) ? Math.trunc(count) : 0) }),
    { type },
  );

/** "type,id,count", or "id,count" for an item. */
export function parseItem(text: string): ActItem {
  const numbers = GetNumArray(text);
  // "2,15,3" keeps its own type 2, while "15,3" gets the item type. Numbers after the third are
  // ignored.
  return numbers.length > 2 ? itemOf(...numbers) : itemOf(RewardType.item, ...numbers);
}

export const parseItems = (texts: readonly string[]): ActItem[] => texts.map(parseItem);

/** Whether money buys the mission. */
export const isRechargeMission = (widgets: readonly WidgetInfo[] | null | undefined): boolean =>
  GetNumArray(paramsAt(widgets ?? [], PRODUCT_WIDGET)[0])[0] > 0;

/** The mark of a reward, by its position from 0. The text counts from 1: "position,mark;position,mark". */
export const getItemTargetIndex = (position: number, targets: string | null | undefined): number =>
  numberPairs(targets).find(([place]) => place - 1 === position)?.[1] ?? 0;

/** The first parameter, with the others in its placeholders. */
export const getDynamicText = ([template, ...values]: readonly string[]): string =>
  warpWords3(template, values);

/**
 * Gives an empty list while the activity isn't known. The array is new, but the missions in it are
 * the node's own objects.
 */
export const getBodyMissions = (activityId: bigint, modelType: number): ActivityMissionInfo[] =>
  services.data.ActivityNode.GetActivityInfoByID(activityId)?.missions.filter(
    mission => mission.modelType === modelType,
  ) ?? [];

/** A row that the server may move in its list. */
export class ActBodyBase {
  sortPriority = 0;
  sortIndex = 0;

  setSort(priority: number, index: number): void {
    this.sortPriority = priority;
    this.sortIndex = index;
  }
}

type Sorted = Pick<ActBodyBase, 'sortPriority' | 'sortIndex'>;
/**
 * The higher priority comes first, and the lower index decides a tie: (1,0), (5,2), (5,1) as
 * priority and index sort to (5,1), (5,2), (1,0).
 */
export const bodySort = (a: Sorted, b: Sorted): number =>
  b.sortPriority - a.sortPriority || a.sortIndex - b.sortIndex;

export interface ActRangeInfo {
  min: number;
  max: number;
}

export class ActItemInfo {
  type: number;
  mid: number;
  num: number;
  rate: number;

  /**
   * A short row is filled up with 0, so [1, 20, 5] has rate 0.
   */
  constructor([type = 0, mid = 0, num = 0, rate = 0]: readonly number[]) {
    this.type = type;
    this.mid = mid;
    this.num = num;
    this.rate = rate;
  }
}

/** "hero,star" */
export class ActGodSimInfo {
  modelId: number;
  star: number;

  constructor(text = '') {
    const [modelId = 0, star = 0] = GetNumArray(text);
    this.modelId = modelId;
    this.star = star;
  }
}

/** "type,id,count,probability" */
export class ActSimProbability {
  type?: number;
  item?: ActItem;
  probability?: number;

  constructor(text = '') {
    // Empty text leaves the fields undefined, for setInfo to fill later.
    if (!text) return;
    const [type, id, count, probability] = GetNumArray(text);
    this.type = type;
    this.item = itemOf(type, id, count);
    this.probability = probability;
  }

  setInfo(type: number, item: SimpleItem, probability: number): void {
    Object.assign(this, { type, item, probability });
  }
}

/** "type,id,count,probability,index" */
export class ActItemProbability extends ActSimProbability {
  index?: number;

  constructor(text = '') {
    super(text);
    // The base class keeps no fifth number, so the text is parsed again: "1,20,5,300,4" gives
    // index 4, and four numbers give undefined.
    this.index = GetNumArray(text)[4];
  }

  override setInfo(type: number, item: SimpleItem, probability: number, index?: number): void {
    super.setInfo(type, item, probability);
    // Leaving out the index clears the earlier one.
    this.index = index;
  }
}
