import type { DialogType } from '../../framework/dialogTypes';
import { services } from '../../framework/services';
import { UIMsgType } from '../../framework/uiMsgType';
import { getDialogWindowVO } from './descriptors';
import type { DialogWindowVO } from './dialogVo';
import type { ArgsOfDialog } from './screenArgs';

export type DialogOptions = Partial<Omit<DialogWindowVO, 'type' | 'args'>>;
type Handed<Args> = null extends Args
  ? [args?: Args, options?: DialogOptions]
  : [args: Args, options?: DialogOptions];

/** Opens a dialog with the arguments that its feature has declared in `DialogArgs`. */
export function openDialog<Type extends DialogType>(
  type: Type,
  ...[args, options]: Handed<ArgsOfDialog<Type>>
): void {
  openAnyDialog(type, args, options);
}

/** For those who got the dialog and its arguments together, where only one who knows both can check them. */
export function openAnyDialog(type: DialogType, args: unknown = null, options?: DialogOptions): void {
  services.sendUIMsg(UIMsgType.openDialog, Object.assign(getDialogWindowVO(type), { args }, options));
}
