import { type ActItem, parseItem } from '../../../../data/nodes/activities/activityRecords';
import type { ActButtonInfo } from '../../../../data/nodes/activities/buttonInfo';
import {
  buttonAt,
  numberAt,
  paramsAt,
  textAt,
  widgetAt,
} from '../../../../data/nodes/activities/widgetParams';
import { GetNumArray, numberPairs } from '../../../../framework/utils/text';
import type { ActivityMissionInfo } from '../../../../protocol/activities';
import { BEST_GRID, type CardPrize } from './flopItem';

// What the missions of the card game say.

export const CardMission = { bestItem: 2044, floor: 2045, buttons: 2046 } as const;
export const FloorWidget = {
  title: 1,
  number: 2,
  cost: 3,
  items: 4,
  button: 5,
  flipped: 6,
  lastFlipped: 7,
} as const;

/** A grand prize that the player may play for. */
export interface BestItem {
  /** Of its mission. */
  index: number;
  /** The floors on which it can be chosen. */
  belong: readonly number[];
  item: CardPrize;
  /** How often it has been won, and may be. */
  curProgress: number;
  maxProgress: number;
}

export interface Floor {
  number: number;
  title: string;
  cost: ActItem;
  items: readonly CardPrize[];
  button?: ActButtonInfo;
  /** The grid id under each card that has been turned. */
  flipped: ReadonlyMap<number, number>;
  /** The widget whose changes tell of turned cards. */
  flipWidgetId?: number;
}

export function bestItemOf({ index, widgets }: ActivityMissionInfo): BestItem {
  const [, itemModelId, num] = GetNumArray(textAt(widgets, 2));
  return {
    index,
    belong: GetNumArray(textAt(widgets, 1)),
    item: { itemModelId, num, gridId: BEST_GRID },
    curProgress: numberAt(widgets, 3),
    maxProgress: numberAt(widgets, 3, 1),
  };
}

export function floorOf(mission: ActivityMissionInfo): Floor {
  const { widgets } = mission;
  return {
    number: numberAt(widgets, FloorWidget.number),
    title: textAt(widgets, FloorWidget.title),
    cost: parseItem(textAt(widgets, FloorWidget.cost)),
    items: paramsAt(widgets, FloorWidget.items)
      .map(GetNumArray)
      .map(([, itemModelId, num, , gridId]) => ({ itemModelId, num, gridId })),
    button: buttonAt(mission, FloorWidget.button),
    flipped: new Map(
      numberPairs(textAt(widgets, FloorWidget.flipped, 1)).map(([card, grid]) => [card, grid]),
    ),
    flipWidgetId: widgetAt(widgets, FloorWidget.lastFlipped)?.widgetId,
  };
}
