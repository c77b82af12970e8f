import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { hasBanUIDialogsOnGuide } from '../dialogs/guideBan';
import { openDialog } from '../openDialog';

type Cost = readonly [itemId: number, count: number];
type OnShort = (...answer: never[]) => void;
type Answer<T> = (isEnough: boolean, missing?: number) => T;

/**
 * Asks whether the player has what an action costs, and tells him what is missing. Costs are given one by one or as
 * one list; a function among them is for the dialog that tells.
 */
export function checkItemsEnough<T>(
  caller: object | null,
  answer: Answer<T>,
  _flag: boolean,
  ...costs: readonly (Cost | readonly Cost[] | OnShort)[]
): T {
  const onShort = costs.find(cost => typeof cost === 'function');
  const given = costs.filter(cost => typeof cost !== 'function');
  const pairs = given.flatMap(cost => (isList(cost) ? cost : [cost]));
  const items = ItemProtoManager.Instance;
  // Items come before currencies, whose ids are negative.
  const missing = pairs
    .toSorted(([a], [b]) => b - a)
    .find(([id, count]) => items.getBagNumByMid(id) < Number(count));
  if (!missing) return answer.call(caller, true);
  showInsufficientTip(missing[0], onShort ?? null);
  return answer.call(caller, false, missing[0]);
}

const isList = (cost: Cost | readonly Cost[]): cost is readonly Cost[] => Array.isArray(cost[0]);

/** Tells that the player has too little of an item, and where he gets more; that he learns after the tutorial. */
export function showInsufficientTip(
  id: number,
  callback: OnShort | null = null,
  _flag = false,
  from = '',
): void {
  const items = ItemProtoManager.Instance;
  const { InsufficientTip } = DialogWindowType;
  if (items.getItemGetWays(id).length && !hasBanUIDialogsOnGuide(InsufficientTip)) {
    openDialog(InsufficientTip, [id], { scaleTween: true, others: 0, callback, from });
    return;
  }
  const item = q_item.find(id);
  if (item) services.floatTip(lang('lacktips_4', item.q_name));
}
