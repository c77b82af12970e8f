/*
 * Reads and edits the controls of an activity, whose settings are lists of strings. The readers
 * build on one another: a widget is found by its control index, then its parameters, then one text
 * or number, and a missing step gives an empty value instead of an error. The draw helpers use the
 * same chain on a mission, while changeParam is the one function here that alters a list, in
 * place.
 */
import { GetNumArray, toNumber } from '../../../framework/utils/text';
import type {
  ActivityDetailInfo,
  ActivityMissionInfo,
  ParamChangeInfo,
  WidgetInfo,
} from '../../../protocol/activities';
import { type ActButtonInfo, getActButtonInfo } from './buttonInfo';

/**
 * An index with this value adds to the end, so it has to be tested before the other negative ones.
 */
const APPEND = -128;

export const widgetAt = (widgets: readonly WidgetInfo[], ctrlIndex: number): WidgetInfo | undefined =>
  widgets.find(widget => widget.ctrlIndex === ctrlIndex);

/** None for a widget that isn't there. */
export const paramsAt = (widgets: readonly WidgetInfo[], ctrlIndex: number): readonly string[] =>
  widgetAt(widgets, ctrlIndex)?.params ?? [];

export const textAt = (widgets: readonly WidgetInfo[], ctrlIndex: number, position = 0): string =>
  paramsAt(widgets, ctrlIndex)[position] ?? '';

/** The number in one of a widget's parameters; 0 when there is none. */
export const numberAt = (widgets: readonly WidgetInfo[], ctrlIndex: number, position = 0): number =>
  toNumber(textAt(widgets, ctrlIndex, position));

export function buttonAt(
  mission: ActivityMissionInfo | undefined,
  ctrlIndex: number,
): ActButtonInfo | undefined {
  const button = mission && widgetAt(mission.widgets, ctrlIndex);
  return button && getActButtonInfo(mission, button);
}

export const allWidgets = ({ activityWidgets, missions }: ActivityDetailInfo): WidgetInfo[] => [
  ...activityWidgets,
  ...missions.flatMap(mission => mission.widgets),
];

/** The activity's own widget of this id, else that of the last mission that has one. */
export function findWidget(
  { activityWidgets, missions }: ActivityDetailInfo,
  widgetId: number,
): { widget?: WidgetInfo; mission?: ActivityMissionInfo } {
  // An id found among the activity's own widgets comes back without a mission.
  const isIt = (widget: WidgetInfo) => widget.widgetId === widgetId;
  const own = activityWidgets.find(isIt);
  if (own) return { widget: own };
  const mission = missions.findLast(({ widgets }) => widgets.some(isIt));
  return { widget: mission?.widgets.find(isIt), mission };
}

/**
 * Index 2 replaces the parameter at position 2, and -2 removes it, so that later ones move down.
 */
export function changeParam(params: string[], { index, param }: ParamChangeInfo): void {
  if (index === APPEND) params.push(param);
  else if (index < 0) params.splice(-index, 1);
  else {
    // With one parameter and index 3, two empty texts are added first, which leaves no holes in
    // the list.
    while (params.length < index) params.push('');
    params[index] = param;
  }
}

const Draw = { cost: 1, points: 2, cardType: 10, itemsLeft: 11 } as const;

/** What a draw of a server target costs, and in which currency. */
export function drawCostOf({ widgets }: ActivityMissionInfo): { moneyType: number; cost: number } {
  // The first number is skipped: 5, 2 and 30 mean a cost of 30 in currency 2.
  const [, moneyType = 0, cost = 0] = GetNumArray(paramsAt(widgets, Draw.cost)[0]);
  return { moneyType, cost };
}

/**
 * A missing card type counts as 1 and so blocks the draw, while missing points count as 0.
 */
export function isDrawReady(mission: ActivityMissionInfo): boolean {
  const value = (ctrlIndex: number): string | undefined => paramsAt(mission.widgets, ctrlIndex)[1];
  return (
    toNumber(value(Draw.cardType) ?? 1) === 0 &&
    !!value(Draw.itemsLeft) &&
    toNumber(value(Draw.points) ?? 0) >= drawCostOf(mission).cost
  );
}
