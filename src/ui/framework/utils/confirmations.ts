import { closeDialogByType } from '../../../core/dialogs';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { openDialog } from '../openDialog';

// Questions and notices that many screens share.

/**
 * Asks before something is done. `price` is the item to pay with, 0 for none; `cost` -1 without a price lets the
 * text show items. The dialog closes before `onConfirm` runs.
 */
export function confirmDialog(
  content: string,
  onConfirm?: (() => void) | null,
  isModal = true,
  price = 0,
  cost = 0,
  title: string | null = null,
  others: unknown = null,
): void {
  const callback = () => {
    closeDialogByType(DialogWindowType.ConfirmDialog);
    onConfirm?.();
  };
  const args = { type: price, cost, tips: content, title };
  openDialog(DialogWindowType.ConfirmDialog, args, { callback, isModal, others });
}

/** Marks, as its `others`, the question whether to leave a fight. */
export const LEAVING = 'leaving';

/** What diamonds are spent on. Each is asked for, or not, on its own. */
export type Spending = 'shopRefresh' | 'tribute' | 'vipGift' | 'sweep' | 'entry' | `draw ${number | bigint}`;

/** The price that the player has agreed to pay without a question, until he leaves. Who agreed to 30 hasn't agreed to 100. */
const agreed = new Map<Spending, number>();
MsgDispatcher.Instance.addListener(Message.CHANGE_ACCOUNT, agreed, () => agreed.clear());

export const getSpendDiamondConfirm = (kind: Spending, cost: number): boolean =>
  cost > (agreed.get(kind) ?? 0);

export function setSpendDiamondConfirm(asks: boolean, kind: Spending, cost: number): void {
  if (asks) agreed.delete(kind);
  else agreed.set(kind, cost);
}

/** Asks before diamonds are spent, unless the player wants no more questions of this kind. For the `question` of an offer. */
export function spendDiamondConfirm(cost: number, kind: Spending, onConfirm: () => void, text: string): void {
  if (getSpendDiamondConfirm(kind, cost))
    openDialog(DialogWindowType.SpendDiamondConfirm, { type: kind, cost, msg: text, cb: onConfirm });
  else onConfirm();
}

/** Tells why a server can't be entered. */
export const enterGameFailTip = (text: string): void => services.floatTip(text);

/** Tells when a function opens. */
export function showFuncOpenTip(functionId: number): void {
  if (functionId) H5Console.warn(`Function ${functionId} isn't open for this player`);
  openDialog(DialogWindowType.FuncOpenTip, functionId);
}

/** Explains a screen: by the number of its help, with values for its first section, or with a title and a text. */
export function showHelpDialog(help: number, values?: readonly unknown[]): void;
export function showHelpDialog(help: null, title: string, text: string): void;
export function showHelpDialog(
  help: number | null,
  first?: string | readonly unknown[],
  text?: string,
): void {
  // The dialog takes a list of values for each section.
  const others = help === null ? [first, text] : first && [first];
  openDialog(DialogWindowType.FullScreenHelpCmd, help, { others: others ?? null, isModal: true });
}
