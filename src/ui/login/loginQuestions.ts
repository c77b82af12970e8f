/*
 * Puts questions with two buttons to the player, all in a dialog of one type. The exported
 * functions gather the texts and buttons, and `ask` opens the dialog with a callback that closes
 * it and then acts.
 */
import { closeDialogByType } from '../../core/dialogs';
import { DialogWindowType } from '../../framework/dialogTypes';
import { services } from '../../framework/services';
import { lang } from '../../framework/utils/lang';
import type { DialogOptions } from '../framework/openDialog';

const { ConfirmDialog } = DialogWindowType;

function ask(others: object, onRight: () => void, settings: DialogOptions = {}): void {
  const callback = () => {
    // Closed first, because closing goes by type: a question opened by `onRight` could be closed
    // along with this one.
    closeDialogByType(ConfirmDialog);
    onRight();
  };
  services.openDialog(ConfirmDialog, { isModal: true, others, callback, ...settings });
}

/** Asks with texts of these keys. */
export function openConfirmDialog(title: string, content: string, onYes: () => void, yes = '469'): void {
  const bt_left = { title: lang('468') };
  ask({ title: lang(title), content: lang(content), bt_left, bt_right: { title: lang(yes) } }, onYes);
}

/** Names what is gone after a yes. */
export function askBeforeLoss(name: string, onYes: () => void): void {
  const content = `${lang('goneForGood', name)}\n\n${lang('goOnThen')}`;
  const bt_left = { title: lang('468') };
  ask({ title: lang('201'), content, bt_left, bt_right: { title: lang('469') } }, onYes);
}

/** The game server doesn't let the account in. */
export function askAfterRefusal(why: string, leave: () => void, tryAgain: () => void): void {
  // Here the left button acts too; in the other questions it has a title and no callback.
  const bt_left = { title: lang('465'), callback: leave };
  const others = {
    title: lang('201'),
    content: why,
    bt_left,
    bt_right: { title: lang('466') },
    hideClose: true,
  };
  ask(others, tryAgain, { sortingTop: true });
}
