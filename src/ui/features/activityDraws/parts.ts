import type { CostInfo } from '../../../data/config/gods/costs';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { textAt } from '../../../data/nodes/activities/widgetParams';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { toNumber, warpWords } from '../../../framework/utils/text';
import type { Loader } from '../../../platform/kit/loader';
import type { TextField } from '../../../platform/text/textField';
import type { ResWidgetParamsChangeMsg, WidgetInfo } from '../../../protocol/activities';
import type { GiftReward } from '../../framework/icons/rewardList';
import { openDialog } from '../../framework/openDialog';
import { showPriceNumber } from '../../framework/utils/itemTexts';

// What the games share.

/** For titles that bring a picture of their own. */
export const clearBackground = (): void => services.sendUIMsg(UIMsgType.background, '', { ignoreAnim: true });

/** The action that loads a widget's picture. */
export const intoPicture =
  (loader: Loader) =>
  ({ params }: WidgetInfo): void => {
    loader.url = params[0] ?? '';
  };

/** The new parameters of one widget in a change. */
export const changesOf = (
  { widgetParamChange }: ResWidgetParamsChangeMsg,
  widgetId: number | undefined,
): string[] =>
  widgetParamChange
    .filter(change => change.widgetId === widgetId)
    .flatMap(({ paramChangeInfo }) => paramChangeInfo.map(({ param }) => param));

/** The first parameter with the second filled in. */
export const countText = (widgets: readonly WidgetInfo[], ctrlIndex: number): string =>
  warpWords(textAt(widgets, ctrlIndex), textAt(widgets, ctrlIndex, 1));

export function showRewardWindow(rewards: readonly GiftReward[], onClose?: () => void): void {
  openDialog(DialogWindowType.GetGiftTip, rewards, { hideHandler: onClose ?? null, forceRunHandler: true });
}

export function showCost(icon: Loader, count: TextField, cost: CostInfo | undefined): void {
  icon.url = cost ? itemIconUrl(cost.id) : '';
  showPriceNumber(count, cost);
}

/** Somebody's recent prize, "name,item,count". The name may hold commas. */
export function winOf(text: string): { name: string; itemId: number; count: number } {
  const fields = text.split(',');
  const [itemId, count] = fields.splice(-2).map(toNumber);
  return { name: fields.join(','), itemId, count };
}
